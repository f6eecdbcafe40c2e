// Videos of topics and camps. Those of lessons stand in `lessons/items/`.
import type { VideoDetailRecord } from '../../src/components/player/types'
import { inLang } from '../values'

/**
 * One picture serves as the cover of the video and of both its versions.
 */
const TALK = '/storage/media/talk.webp'

/**
 * `videoBaseId` of a record names one of its own `videoBases`, here `day`, the first of the two.
 * The story of `topic-feedback` in topics.ts refers to this record by `videoExtId`, so that id has
 * to stay the same in both. `intro`, the author texts and `transcript` are HTML, the title is
 * plain text.
 */
const videos: VideoDetailRecord[] = [
  {
    videoExtId: 'video-feedback',
    videoBaseId: 'day',
    title: inLang({ zh: '经理的一天', en: 'A manager’s day' }),
    coverImg: TALK,
    videoBases: [
      { videoBaseId: 'day', vType: 1, coverImg: TALK },
      { videoBaseId: 'day-dubbed', vType: 3, coverImg: TALK },
    ],
    intro: inLang({
      zh: '<p>早上九点，收件箱里有四十二封邮件。十点，第一次一对一。十一点，客户改了主意。</p><p>这段视频跟着陈也走过普通的一天，只看三件事：他把时间给了谁，他把什么交了出去，他在哪里停下来听。</p><p>看的时候请记下：哪一刻你会做得不一样？</p>',
      en: '<p>At nine, forty-two mails are waiting. At ten comes the first one-on-one. At eleven, the client changes his mind.</p><p>The video follows Chen Ye through an ordinary day and looks at three things only: who gets his time, what he hands over, and where he stops to listen.</p><p>While you watch, write down at which moment you would have acted differently.</p>',
    }),
    authorIntro: [
      {
        intro: inLang({
          zh: '<p><b>王瑾</b>，负责华东区的新任经理课程。</p>',
          en: '<p><b>Wang Jin</b> runs the courses for new managers in East China.</p>',
        }),
      },
      {
        intro: inLang({
          zh: '<p><b>陈也</b>，产品部经理。</p>',
          en: '<p><b>Chen Ye</b>, manager in the product department.</p>',
        }),
      },
    ],
    transcript: inLang({
      zh: '<p>“今天你最想先谈哪一件？”</p>',
      en: '<p>“What would you like to talk about first?”</p>',
    }),
  },
]

/**
 * `closedVideos` holds bare ids, and an id may stand there without a record in `videos`.
 */
export const videosData = {
  videos,
  /** These are for members of other companies. */
  closedVideos: ['video-directors'],
}
