// What learners say about the talk of the sample lessons.
import { cover, day, inLang } from '../values'
import { chen, lin, wang, zhou, type Person } from './people'
import { giverOf, type StoredPost } from './posts'

/**
 * The order matters: the first comment becomes the one with `isEssence` 1, and ids, numbers and
 * dates follow from the position.
 */
const comments: { by: Person; zh: string; en: string; aha?: Person[] }[] = [
  {
    by: zhou,
    zh: '第二次停顿的时候，我差点替他说出来。',
    en: 'At the second pause I nearly answered for him.',
    aha: [wang, lin],
  },
  {
    by: chen,
    zh: '请留意她的身体：说事实的时候往后坐，问问题的时候往前靠。',
    en: 'Watch how she sits: back for the facts, forward for the question.',
    aha: [zhou],
  },
  {
    by: lin,
    zh: '只有两分钟，可是一个“你总是”都没有。',
    en: 'Only two minutes, and not one “you always”.',
  },
  {
    by: wang,
    zh: '看完以后找个同事，把这段谈话演一遍，比再看三遍有用。',
    en: 'Act it out with a colleague. That helps more than watching it three times.',
    aha: [lin, chen],
  },
]

/**
 * The `incId` of the first comment; the four count down from 3000 to 2997, as their dates go back
 * from 20 to 23 days ago.
 */
const NEWEST = 3000
const lesson = {
  lessonCode: 'lesson-feedback',
  lessonExtId: 'lesson-feedback',
  versionId: '1',
  name: inLang({ zh: '如何给出建设性反馈', en: 'How to give constructive feedback' }),
}
const video = {
  videoExtId: 'video-talk',
  title: inLang({ zh: '一次反馈谈话', en: 'A feedback talk' }),
  coverImg: cover('video-talk'),
}

/**
 * `lesson` and `video` are the same two objects in every post, so changing one through a post
 * would change it for the others. `places` holds the video's id, not the lesson's. A comment
 * without `aha` gets an empty list.
 */
export const videoCommentsData = {
  videoPosts: comments.map(({ by, zh, en, aha = [] }, i): StoredPost => ({
    userId: by.userId,
    ugcId: `video-post-${i + 1}`,
    type: 21,
    sourceType: 1401,
    incId: NEWEST - i,
    isEssence: i ? 2 : 1,
    isAnonymous: 2,
    shareContent: inLang({ zh, en }),
    addTime: day(-20 - i, '20:15'),
    ahaUsers: aha.map(giverOf),
    finalResourcesInfo: { lesson, video },
    places: [video.videoExtId],
  })),
}
