// Posts of every kind, their replies and Aha, and who follows whom.
import type { PostLesson, UgcRecord } from '../../src/components/post/types'
import { cover, inLang, past } from '../values'
import { chen, lin, wang, zhou, type Person } from './people'

/** What a viewer gets beside the record: `feed.ts` works it out from the people and the place. */
type Shown =
  | ('displayName' | 'realname' | 'userName' | 'userAvatarUrl' | 'studentId' | 'enterpriseUserId')
  | (
      | 'enterpriseId'
      | 'enterpriseName'
      | 'department'
      | 'position'
      | 'toUserData'
      | 'essenceMentorDisplayName'
      | 'isTop'
    )

/**
 * Omit comes first so that enterpriseName can come back below as an optional field with a meaning
 * of its own. The other names in Shown, such as displayName or isTop, can't be stored here: they
 * depend on the person or on the place where the post is read.
 */
export interface StoredPost extends Omit<UgcRecord, Shown> {
  /**
   * The writer's id, and the only link to the person. It is also kept when isAnonymous is 1, so
   * the stored record still names the writer.
   */
  userId: string
  /** The company in which it was written; by default the writer's first one */
  enterpriseName?: string
  /** In whose feeds it stands: communities, groups, themes, lessons, tools ... */
  places: string[]
  /**
   * Ids of the places in which the post is pinned, each in the same form as in `places`. A list is
   * needed because one post can stand in several feeds and be pinned in just one of them; absent
   * means pinned nowhere.
   */
  pinnedIn?: string[]
  /** Who has recommended it. */
  featuredBy?: string
  /** Without a time of their own, they came with the post. */
  ahaUsers?: { userId: string; isMentor: number; addTime?: string }[]
}

/**
 * makePosts puts this id into the places of every draft. postBy doesn't: a post made there stands
 * only in the place it is given, unless `more` brings a list of its own.
 */
export const HOME_COMMUNITY = 'munity-east'
/** Where Zhou's posts stand as well. */
export const SOUTH_COMMUNITY = 'munity-south'

/**
 * Turns a person into an entry of ahaUsers. Only `wang` gets isMentor 1, everybody else 0, unlike
 * isEssence and isAnonymous, which use 2 as their default. No addTime is set, so these Aha count
 * as having come with the post.
 */
export const giverOf = ({ userId }: Person) => ({ userId, isMentor: userId === wang.userId ? 1 : 0 })

/**
 * Several drafts hold this same object, so a change to it shows in all of them. The draft of type
 * 28 needs another lessonType and resourceType and therefore spreads it into a copy first. It must
 * stand above `topic`, which reads topicName while the module loads.
 */
const lesson: PostLesson = {
  lessonCode: 'lesson-feedback',
  versionId: '1',
  lessonExtId: 'lesson-feedback',
  resourceType: 1401,
  lessonType: 1,
  title: inLang({ zh: '如何给出建设性反馈', en: 'How to give constructive feedback' }),
  name: inLang({ zh: '如何给出建设性反馈', en: 'How to give constructive feedback' }),
  topicName: inLang({ zh: '反馈与辅导', en: 'Feedback and coaching' }),
  ossImageUrl: cover('lesson-feedback'),
}
/**
 * discussionMessage in seminars.ts writes the ids camp-managers and plan-managers out again, so a
 * change here has to be made there too.
 */
const learningPlan = {
  activityId: 'camp-managers',
  planPathId: 'path-week-1',
  planExtId: 'plan-managers',
  resourceType: 1601,
  name: inLang({ zh: '新任经理特训营', en: 'New Managers Camp' }),
}
/**
 * Spread into a draft, this puts activityId and activityName on the post itself. The drafts of
 * type 19 and 30 carry the whole learningPlan in finalResourcesInfo besides; those of type 20 and
 * 27 have only these two fields.
 */
const camp = { activityId: learningPlan.activityId, activityName: learningPlan.name }
/**
 * Takes its name from the lesson, so both show the same topic. It isn't attached to a draft
 * directly but goes into sourceData.
 */
const topic = { topicExtId: 'topic-feedback', resourceType: 1501, name: lesson.topicName }
/**
 * The draft of type 25 uses toolExtId as its oneId, which makes it one of the post's places.
 * previews.ts has an entry under the same id, so the two must change together.
 */
const tool = {
  toolExtId: 'tool-one-on-one',
  category: 2,
  name: inLang({ zh: '一对一面谈检查表', en: 'One-on-one checklist' }),
  avatar: cover('tool-one-on-one'),
}
/**
 * videoExtId serves as a place for the draft of type 21 and as a key in previews.ts, so it has to
 * stay the same in both.
 */
const video = {
  videoExtId: 'video-feedback',
  title: inLang({ zh: '经理的一天', en: 'A manager’s day' }),
  coverImg: cover('video-feedback'),
}
/**
 * Picks just two ids from the plan. Spreading the whole plan would replace the topic's
 * resourceType 1501 with 1601 and its name with that of the camp.
 */
const sourceData = { ...topic, activityId: learningPlan.activityId, planExtId: learningPlan.planExtId }
/**
 * Here themeId and oneId are the same. Posts are placed by the oneId that the draft repeats, not
 * by the theme inside finalResourcesInfo.
 */
const reflection = {
  themeId: 'theme-feedback',
  oneId: 'theme-feedback',
  type: 3,
  title: inLang({ zh: '你最近一次给出的反馈是什么？', en: 'What feedback did you give last?' }),
  lessonFrameId: 'frame-1',
}
/**
 * Here the two ids differ: the post on this debate gets the place debate-review-1, from oneId, and
 * never debate-review. Whoever looks for its posts by place needs the oneId.
 */
const debate = {
  themeId: 'debate-review',
  oneId: 'debate-review-1',
  type: 6,
  title: inLang({
    zh: '绩效面谈，应该先谈分数还是先谈成长？',
    en: 'In a review, do you start with the score or with growth?',
  }),
}
/**
 * Two drafts refer to this case. They set no oneId, and makePosts doesn't look at tramxCase, so
 * lcaseId is not among their places; the case of a post can only be found through
 * finalResourcesInfo.
 */
export const handoverCase = {
  lcaseId: 'case-handover',
  casename: inLang({
    zh: '骨干提离职，我先做错了什么',
    en: 'My best engineer resigned. What I got wrong first',
  }),
  coverUrl: cover('case-handover'),
}
/**
 * Found like handoverCase, through finalResourcesInfo.tramxCase and not through places. One draft
 * uses it.
 */
export const meetingCase = {
  lcaseId: 'case-meeting',
  casename: inLang({
    zh: '把周会从九十分钟改成二十五分钟',
    en: 'A weekly meeting, cut from 90 minutes to 25',
  }),
  coverUrl: cover('case-meeting'),
}
/**
 * Each name serves twice, as the fileName and as the key from which cover makes the address; the
 * order of the arguments is the order of the pictures.
 */
const pictures = (...names: string[]) => names.map((name) => ({ fileName: name, fileUrl: cover(name) }))
/**
 * Encoding keeps a name with spaces, slashes or Chinese characters within one segment of the path;
 * one-on-one.png passes unchanged. The result is a bare string, whereas `pictures` gives objects.
 * The draft of type 31 puts such a string into finalSharePictures, so readers of that field meet
 * both shapes.
 */
const homeworkFile = (name: string) => `/storage/drawn/diytaskAnswer/${encodeURIComponent(name)}`

/** A post of somebody in one place. `incId` gives its order. */
export const postBy = (
  by: Person,
  place: string,
  incId: number,
  text: Record<'zh' | 'en', string>,
  more: Partial<StoredPost> = {},
): StoredPost => ({
  userId: by.userId,
  ugcId: `post-${incId}`,
  type: 1,
  incId,
  isEssence: 2,
  isAnonymous: 2,
  shareContent: inLang(text),
  addTime: past(2, '12:10'),
  places: [place],
  ...more,
})

/**
 * The id is always that of `lin`; only the visible name varies, so that each language can have its
 * own spelling. Pass no other person's name, or text and id would point to different people. The
 * result is markup, and the name goes into it as it stands.
 */
const mention = (name: string) =>
  `<span class="qvx_mention_user" euId="${lin.enterpriseUserId}">@${name}&nbsp;</span>`

/**
 * Shorthand from which makePosts builds full records. The fields declared here are used up there;
 * whatever comes from StoredPost is laid over the defaults, with the exception of `places`, which
 * is always worked out anew.
 */
interface Draft extends Partial<StoredPost> {
  /**
   * Must be the object exported by people.ts and not a copy, since makePosts compares it with
   * `zhou` by identity to add the southern community.
   */
  by: Person
  /**
   * May be empty for posts whose content sits in finalResourcesInfo or elsewhere. makePosts tests
   * only this field: if it is empty, shareContent is empty in both languages, whatever `en` says.
   */
  zh: string
  en: string
  /**
   * Who gave an Aha, in the order in which ahaUsers will list them. Without it the post gets an
   * empty list, not a missing one.
   */
  aha?: Person[]
  /** `to`: which of the replies before it is answered, counted from 0. */
  replies?: { by: Person; zh: string; en: string; to?: number }[]
}

// The newest first.
const drafts: Draft[] = [
  {
    by: chen,
    type: 1,
    pinnedIn: [HOME_COMMUNITY],
    zh: '这周试着先讲事实再讲影响，同事第一次没有马上反驳我，而是问我希望他怎么做。',
    en: 'This week I tried facts first, then the effect. For the first time my colleague didn’t argue but asked what I would like him to do.',
    finalSharePictures: pictures('notes', 'whiteboard', 'coffee'),
    aha: [zhou, lin],
    replies: [
      { by: lin, zh: '先问再说，很受用。', en: 'Ask first, then speak: very useful.' },
      { by: wang, zh: '可以把那句话写下来，下次照着练。', en: 'Write that sentence down and practise it.' },
      { by: zhou, zh: '我明天就试。', en: 'I’ll try that tomorrow.', to: 1 },
      { by: chen, zh: '欢迎回来说说结果！', en: 'Tell us how it goes!', to: 2 },
    ],
  },
  {
    by: zhou,
    type: 17,
    sideType: 2,
    oneId: debate.oneId,
    zh: '先谈成长，分数自然有解释。',
    en: 'Start with growth, and the score explains itself.',
    finalResourcesInfo: { theme: debate },
    aha: [wang],
    replies: [{ by: chen, zh: '可大家只想先知道分数。', en: 'But everybody wants to hear the score first.' }],
  },
  {
    by: lin,
    type: 17,
    oneId: reflection.oneId,
    zh: '我告诉小许：“周一的会你晚到了十分钟，客户等了我们。”他当场就提出以后提前出发。',
    en: 'I told Xu: “You were ten minutes late on Monday, and the client had to wait.” He offered at once to leave earlier.',
    finalResourcesInfo: { theme: reflection, lesson },
    isEssence: 1,
    featuredBy: wang.userId,
    aha: [chen, wang],
    replies: [
      { by: chen, zh: '没有一个字在评价他，厉害。', en: 'Not a word of judgement. Well done!' },
      { by: lin, zh: '稿子改了三遍。', en: 'It took three drafts.', to: 0 },
      {
        by: zhou,
        zh: `${mention('林一')}他提前出发以后，客户还说了谢谢。`,
        en: `${mention('Lin Yi')}He leaves earlier now, and the client has thanked us.`,
      },
    ],
  },
  {
    by: wang,
    type: 2,
    isEssence: 1,
    featuredBy: wang.userId,
    zh: '<p>很多人把反馈当成评价。试着在开口前问自己三个问题：</p><ol><li>我看到了什么？</li><li>它带来了什么影响？</li><li>我希望接下来怎样？</li></ol><p>三个问题都答得出来，再去约谈。答不出来，就先去收集事实。</p><p>我刚做经理的时候，总想一次把所有问题说完，结果对方只记住了我的语气。后来我给自己定了一条规矩：一次只谈一件事，谈完先听对方说两分钟。</p><p>慢一点，反而更快。</p>',
    en: '<p>Many people take feedback for a verdict. Before you speak, ask yourself three questions:</p><ol><li>What did I see?</li><li>What was its effect?</li><li>What do I hope for next?</li></ol><p>If you can answer all three, ask for the talk. If not, collect facts first.</p><p>As a new manager I wanted to say everything at once, and all people remembered was my tone. So I made a rule: one thing at a time, and then listen for two minutes.</p><p>Slower is faster.</p>',
    finalResourcesInfo: { lesson },
    aha: [lin, chen, zhou],
  },
  {
    by: chen,
    type: 3,
    zh: '对方一听到反馈就解释，我该打断吗？',
    en: 'Somebody explains himself as soon as I give feedback. Do I interrupt?',
    finalResourcesInfo: { lesson },
    replies: [{ by: wang, zh: '先听完，再问一句“接下来呢？”', en: 'Hear him out, then ask: “And next?”' }],
  },
  {
    by: zhou,
    type: 19,
    ...camp,
    oneId: 'theme-role',
    zh: '做了经理之后，最难放下的是自己动手。',
    en: 'The hardest thing to let go of as a manager was doing it myself.',
    finalResourcesInfo: {
      theme: {
        themeId: 'theme-role',
        oneId: 'theme-role',
        type: 3,
        title: inLang({ zh: '从骨干到经理，你放下了什么？', en: 'What did you let go of?' }),
      },
      learningPlan,
    },
  },
  {
    by: chen,
    type: 1,
    zh: '每次开会都是我在说，怎么让大家开口？',
    en: 'I do all the talking in our meetings. How do I get others to speak?',
    sharePicture: cover('meeting-room'),
    finalResourcesInfo: {
      munityTheme: {
        themeId: 'theme-meetings',
        type: 1,
        themename: inLang({ zh: '怎样开一个有人说话的会', en: 'Meetings in which people speak' }),
      },
    },
    replies: [
      { by: zhou, zh: '先让每个人写一分钟，再轮流说。', en: 'Let everybody write for a minute first.' },
    ],
  },
  {
    by: wang,
    type: 1,
    zh: '把上周直播的片段放上来，没赶上的同学可以看看。',
    en: 'Here is a piece of last week’s session for all who missed it.',
    shareVideo: '/storage/media/talk.mp4',
    shareVideoCover: cover('session'),
    finalResourcesInfo: {
      munityTheme: {
        themeId: 'theme-sessions',
        type: 5,
        themename: inLang({ zh: '直播回顾', en: 'Sessions' }),
      },
    },
  },
  {
    by: lin,
    type: 20,
    ...camp,
    zh: '',
    en: '',
    finalResourcesInfo: {
      diytask: {
        title: inLang({ zh: '我的第一次一对一', en: 'My first one-on-one' }),
        answer: inLang({
          zh: '提前一天发了三个问题，谈了四十分钟，最后约好两周后再聊。',
          en: 'I sent three questions a day ahead, we talked for forty minutes and agreed to meet again in two weeks.',
        }),
        filesUrl: [homeworkFile('one-on-one.png')],
        imagesUrl: [homeworkFile('whiteboard.png')],
      },
    },
  },
  {
    by: chen,
    type: 21,
    sourceType: 1401,
    oneId: video.videoExtId,
    zh: '视频里第二次谈话的停顿特别好，学会闭嘴真难。',
    en: 'The pause in the second talk is great. Keeping quiet is hard.',
    finalResourcesInfo: { lesson, video },
  },
  {
    by: zhou,
    type: 22,
    oneId: 'seminar-newcomers',
    zh: '带新人最怕什么都想教，结果他什么都没记住。',
    en: 'The danger with newcomers: you teach everything, and nothing stays.',
    finalResourcesInfo: {
      sourceData,
      unitSeminar: {
        seminarId: 'seminar-newcomers',
        title: inLang({ zh: '带新人的难处', en: 'What is hard about new team members' }),
        avatar: cover('seminar-newcomers'),
      },
    },
  },
  {
    by: wang,
    type: 23,
    oneId: 'sub-newcomers-1',
    zh: '我们组约明晚七点，地点见研讨安排。',
    en: 'Our group meets tomorrow at seven; the place stands in the plan.',
  },
  {
    by: lin,
    type: 25,
    sourceType: 1401,
    oneId: tool.toolExtId,
    zh: '检查表第四条提醒了我：别把一对一开成汇报会。',
    en: 'Item four reminded me: a one-on-one is no status meeting.',
    finalResourcesInfo: { resourceType: 1401, lesson, unitTool: tool },
  },
  {
    by: chen,
    type: 27,
    ...camp,
    zh: '',
    en: '',
    // What it says is in the answer to the task (tasks.ts).
    oneId: 'tool-task-one-on-ones',
  },
  {
    by: wang,
    type: 28,
    zh: '推荐先读这一节，再来做本周的练习。',
    en: 'Read this section first, then do this week’s exercise.',
    finalResourcesInfo: { lesson: { ...lesson, lessonType: 2, resourceType: 1402 } },
  },
  {
    by: zhou,
    type: 29,
    zh: '',
    en: '',
    finalResourcesInfo: {
      munityTheme: {
        themeId: 'team-early-birds',
        type: 3,
        themename: inLang({ zh: '早起读书小队', en: 'Early Readers' }),
      },
    },
  },
  {
    by: chen,
    type: 30,
    ...camp,
    zh: '',
    en: '',
    finalResourcesInfo: {
      munityTheme: {
        themeId: 'team-fewer-meetings',
        type: 3,
        themename: inLang({ zh: '少开一个会', en: 'One Meeting Less' }),
      },
      learningPlan,
      userThemeAction: {
        name: chen.realname,
        job: chen.position,
        contentHow: inLang({
          zh: '把每周例会改成先写后说，每人三分钟，主持人轮换。',
          en: 'Our weekly meeting now starts in writing; everybody has three minutes, and the chair rotates.',
        }),
        contentUtilize: inLang({
          zh: '“事实、影响、期望”三步。',
          en: 'The three steps: facts, effect, wish.',
        }),
        contentResult: inLang({
          zh: '会议从九十分钟缩到五十分钟，新人也开始发言了。',
          en: 'Fifty minutes instead of ninety, and the newcomers speak up.',
        }),
        contentAdvice: inLang({
          zh: '先坚持三周再评价。',
          en: 'Keep it up for three weeks before you judge.',
        }),
      },
    },
  },
  {
    by: lin,
    type: 31,
    zh: '我们组的案例：一次跨部门延期是怎么被救回来的。',
    en: 'Our case: how a delay between departments was made good.',
    finalSharePictures: [homeworkFile('case-report.png')],
    finalResourcesInfo: {
      userMembers: [chen, lin, wang].map(({ displayName, enterpriseUserId }, i) => ({
        displayName,
        enterpriseUserId,
        isCreater: i ? 2 : 1,
      })),
      munityTheme: {
        themeId: 'team-fewer-meetings',
        type: 3,
        themename: inLang({ zh: '少开一个会', en: 'One Meeting Less' }),
      },
    },
  },
  {
    by: wang,
    type: 32,
    zh: '这个案例值得每个新任经理读一遍。',
    en: 'Every new manager should read this case.',
    finalResourcesInfo: { tramxCase: handoverCase },
  },
  {
    by: zhou,
    type: 1,
    isAnonymous: 1,
    zh: '我其实不想做经理了，有人也这样想过吗？',
    en: 'I don’t think I want to be a manager any more. Has anybody else felt like that?',
    aha: [lin, wang],
    replies: [{ by: wang, zh: '想过。欢迎私下聊聊。', en: 'I have. Let’s talk.' }],
  },
  {
    by: chen,
    type: 1,
    zh: '<span class="qvx_mention_user" euId="eu-wangjin">@王瑾&nbsp;</span>上次推荐的书读完了，附上笔记。',
    en: '<span class="qvx_mention_user" euId="eu-wangjin">@Wang Jin&nbsp;</span>I have read the book you recommended. Here are my notes.',
    finalShareFiles: [
      {
        fileName: inLang({ zh: '读书笔记.png', en: 'Reading notes.png' }),
        fileUrl: '/storage/drawn/notes/reading-notes.png',
      },
    ],
  },
  {
    by: lin,
    type: 32,
    zh: '“哪件事让你最泄气”，这个问题我下周就用。',
    en: '“What has worn you out?” I’ll ask that next week.',
    finalResourcesInfo: { tramxCase: handoverCase },
    aha: [zhou],
  },
  {
    by: zhou,
    type: 32,
    zh: '我们组也试了二十五分钟，第一周就有人提前到。',
    en: 'We tried 25 minutes too. In the first week people came early.',
    finalResourcesInfo: { tramxCase: meetingCase },
    replies: [{ by: chen, zh: '站着开效果更好。', en: 'It works even better standing up.' }],
  },
]

/**
 * The incId of the first draft; each later one gets one less, so the 23 drafts run from 5000 down
 * to 4978. A post from postBy needs a higher incId to count as newer. A number from 1 to 23 would
 * also repeat a ugcId, as postBy builds that from incId while makePosts builds it from the
 * position.
 */
const NEWEST = 5000

/**
 * Runs once, while postsData is being built, so `drafts` and NEWEST must be initialised above that
 * point. It makes new records and leaves the drafts as they are, though nested objects such as
 * finalResourcesInfo stay shared with them.
 */
function makePosts(): StoredPost[] {
  // Filled from inside the map below, and therefore complete only when that map has gone through
  // all the drafts.
  const replies: StoredPost[] = []
  // Taking by, zh, en, aha and replies out here keeps them off the stored record, because
  // `details` is spread into it whole. A new field of Draft that isn't part of StoredPost has to
  // be taken out in the same way.
  const posts = drafts.map(({ by, zh, en, aha = [], replies: answers = [], ...details }, i): StoredPost => {
    // The id follows from the position: the third draft is post-3. A draft inserted at the top
    // renumbers all the others and their replies, so anything that names a post by id would then
    // mean another one.
    const ugcId = `post-${i + 1}`
    // Ids count from 1 but `to` from 0, hence the + 1. Under post-1, the third reply has `to: 1`
    // and so the parent post-1-reply-2, while its root remains post-1. The test is for undefined
    // because `to: 0` is valid and means the first reply. Replies copy the draft's type, not the
    // default, so a draft with replies must set one. Their hours start at 11:20, after the post's
    // 10:05, and stay within the day for up to 13 replies. Empty places keep them out of any
    // search by place.
    answers.forEach((answer, j) =>
      replies.push({
        userId: answer.by.userId,
        ugcId: `${ugcId}-reply-${j + 1}`,
        type: details.type!,
        rootUgcId: ugcId,
        parentUgcId: answer.to === undefined ? ugcId : `${ugcId}-reply-${answer.to + 1}`,
        isAnswer: details.type === 3 ? 1 : 2,
        shareContent: inLang(answer),
        addTime: past(i, `${11 + j}:20`),
        places: [],
      }),
    )
    // The order matters: defaults first, then the draft's own fields, then places, which a draft
    // can't override. The filter drops what doesn't apply. The debate post by `zhou` gets both
    // communities and debate-review-1; a plain post by `chen` without oneId or munityTheme gets
    // just the home community.
    return {
      userId: by.userId,
      ugcId,
      type: 1,
      incId: NEWEST - i,
      isEssence: 2,
      isAnonymous: 2,
      shareContent: zh && inLang({ zh, en }),
      addTime: past(i, '10:05'),
      ahaUsers: aha.map(giverOf),
      ...details,
      places: [
        HOME_COMMUNITY,
        by === zhou ? SOUTH_COMMUNITY : undefined,
        details.oneId,
        details.finalResourcesInfo?.munityTheme?.themeId,
      ].filter((place) => place !== undefined),
    }
  })
  // All posts come first, newest to oldest, then all replies grouped by post. Replies have no
  // incId, so sorting the whole list by it would not work; separate them by rootUgcId first.
  return [...posts, ...replies]
}

/**
 * A follow runs one way only: `lin` and `chen` need two entries to follow each other, and `zhou`
 * follows `lin` without being followed back. The casts give the empty likes list an element type
 * and let ahaLeft be read by any id. Test ahaLeft for undefined, not for a falsy value: the 0 of
 * `zhou` means none left, while a missing entry means the full number.
 */
export const postsData = {
  /** Posts and replies; replies name their `rootUgcId`. */
  posts: makePosts(),
  /** Who follows whom, by `userId`. */
  follows: [
    { from: lin.userId, to: chen.userId, addTime: past(40, '09:00') },
    { from: chen.userId, to: lin.userId, addTime: past(40, '09:00') },
    { from: zhou.userId, to: lin.userId, addTime: past(0, '10:20') },
  ],
  /** Who likes which reply. */
  likes: [] as { ugcId: string; userId: string }[],
  /** Aha left this month, by `userId`; who isn't here has the full number. */
  ahaLeft: { [lin.userId]: 4, [zhou.userId]: 0 } as Record<string, number>,
}
