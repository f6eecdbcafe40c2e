import type { ImageItem } from '../../../../src/views/lesson/blocks/pictures/types'
import { ToolbarCode } from '../../../../src/core/kinds'
import { cover, inLang } from '../../../values'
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
  ossImage: cover('questions'),
  name: 'questions.svg',
}

const missingPicture: SampleItem<ImageItem> = {
  lessonWorkshopId: 'picture-missing',
  toolbarCode: ToolbarCode.Image,
  ossImage: '/storage/lessons/gone.png',
  note: inLang({ zh: '这张图片已经不在了', en: 'This picture is gone' }),
}

export const pictures: ItemFamily = {
  name: inLang({ zh: '图片', en: 'Pictures' }),
  items: [picture, knowledgeCard, missingPicture],
}
