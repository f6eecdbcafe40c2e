import type {
  VideoCombinationItem,
  VideoCombinationPlusItem,
  VideoItem,
} from '../../../../src/views/lesson/blocks/videos/types'
import { ToolbarCode } from '../../../../src/core/service/kinds'
import { cover, inLang } from '../../../values'
import type { ItemFamily, SampleItem } from './types'

const TALK = '/storage/media/talk.webp'

const talk: SampleItem<VideoItem> = {
  lessonWorkshopId: 'video-talk',
  toolbarCode: ToolbarCode.Video,
  title: inLang({ zh: '一次反馈谈话', en: 'A feedback talk' }),
  videoExtId: 'video-talk',
  videoBaseId: 'talk',
  videoBases: [
    { videoBaseId: 'talk', vType: 1, coverImg: TALK },
    { videoBaseId: 'talk-english', vType: 2, coverImg: TALK },
    { videoBaseId: 'talk-dubbed', vType: 3, coverImg: TALK },
  ],
  coverImg: TALK,
  intro: inLang({
    zh: '<p>陈也约周晓谈周一的会。两分钟，三步，一次停顿。</p>',
    en: '<p>Chen Ye talks with Zhou Xiao about Monday’s meeting. Two minutes, three steps, one pause.</p>',
  }),
  authorIntro: [
    {
      intro: inLang({
        zh: '<p><b>陈也</b>，产品部经理。</p>',
        en: '<p><b>Chen Ye</b>, manager in the product department.</p>',
      }),
    },
  ],
  transcript: inLang({
    zh: '<p>“周一的会，你晚到了十分钟。”</p><p>“客户等着，所以报价没谈到。”</p><p>“当时是什么情况？”</p>',
    en: '<p>“You came ten minutes late on Monday.”</p><p>“The client was waiting, so we never got to the price.”</p><p>“What happened?”</p>',
  }),
}

const bareVideo: SampleItem<VideoItem> = {
  lessonWorkshopId: 'video-bare',
  toolbarCode: ToolbarCode.Video,
  name: inLang({ zh: '没有简介的视频', en: 'A video without a word about it' }),
  videoExtId: 'video-bare',
  videoBases: [{ videoBaseId: 'talk-bare', vType: 1 }],
  intro: {},
}

const stages = [
  { id: 'difficulty', name: inLang({ zh: '没人敢说话的会', en: 'A silent meeting' }) },
  { id: 'advice', name: inLang({ zh: '教练怎么看', en: 'What a coach sees' }) },
  { id: 'practice', name: inLang({ zh: '再开一次', en: 'The next meeting' }) },
]

const series: SampleItem<VideoCombinationItem> = {
  lessonWorkshopId: 'videos-meeting',
  toolbarCode: ToolbarCode.VideoCombination,
  title: inLang({ zh: '一场会，三段视频', en: 'One meeting in three videos' }),
  videoExtId: 'video-meeting',
  videoGroupExtId: 'videos-meeting',
  videos: stages.map(({ id, name }) => ({ videoBaseId: `meeting-${id}`, name, coverImg: cover(id) })),
}

const seriesPlus: SampleItem<VideoCombinationPlusItem> = {
  lessonWorkshopId: 'videos-handover',
  toolbarCode: ToolbarCode.VideoCombinationPlus,
  videos: stages.map(({ id, name }) => ({
    videoExtId: `handover-${id}`,
    title: name,
    name,
    coverImg: cover(id),
  })),
}

export const videos: ItemFamily = {
  name: inLang({ zh: '视频', en: 'Videos' }),
  items: [talk, bareVideo, series, seriesPlus],
}
