import type { ImageItem } from '../../../../src/views/lesson/blocks/pictures/types'
import { ToolbarCode } from '../../../../src/core/kinds'
import { card, cover, inLang } from '../../../values'
import type { ItemFamily, SampleItem } from './types'

const picture: SampleItem<ImageItem> = {
  lessonWorkshopId: 'picture-meeting',
  toolbarCode: ToolbarCode.Image,
  ossImage: cover('meeting'),
  name: 'meeting.svg',
  note: inLang({
    zh: '面谈时坐成直角，比面对面轻松。',
    en: 'Sitting at a right angle feels easier than face to face.',
  }),
}

const knowledgeCard: SampleItem<ImageItem> = {
  lessonWorkshopId: 'card-questions',
  toolbarCode: ToolbarCode.Image,
  style: 2,
  ossImage: inLang({
    zh: card(
      '开口之前，先问自己',
      '是我亲眼看到的吗？',
      '换一个人也会这样说吗？',
      '能说出哪一天、哪一句吗？',
    ),
    en: card('Before you speak', 'Did I see it myself?', 'Would others say the same?', 'Can I name the day?'),
  }),
  name: 'questions.svg',
}

const missingPicture: SampleItem<ImageItem> = {
  lessonWorkshopId: 'picture-missing',
  toolbarCode: ToolbarCode.Image,
  note: inLang({ zh: '图片还没有上传', en: 'This picture hasn’t been uploaded yet' }),
}

export const pictures: ItemFamily = {
  name: inLang({ zh: '图片', en: 'Pictures' }),
  items: [picture, knowledgeCard, missingPicture],
}
