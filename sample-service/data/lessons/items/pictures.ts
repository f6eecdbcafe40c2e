/*
 * Holds sample pictures, flash cards and pages to leaf through. They cover full items as well as
 * ones with parts left out, such as a picture without a file. The family exported at the end hands
 * them to lessons.ts, which looks them up by lessonWorkshopId and shows them all in one frame of
 * the workbook.
 */
import type { FlashCardItem, ImageItem, PagesItem } from '../../../../src/views/lesson/blocks/pictures/types'
import { ToolbarCode } from '../../../../src/core/service/kinds'
import { card, cover, inLang } from '../../../values'
import type { ItemFamily, SampleItem } from './types'

const picture: SampleItem<ImageItem> = {
  lessonWorkshopId: 'picture-meeting',
  toolbarCode: ToolbarCode.Image,
  ossImage: cover('meeting'),
  name: 'meeting.jpg',
  note: inLang({
    zh: '面谈时坐成直角，比面对面轻松。',
    en: 'Sitting at a right angle feels easier than face to face.',
  }),
}

/**
 * Both cards are made before inLang picks one, as they are its arguments. The lines differ in
 * length between the languages, so each has a card of its own.
 */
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
  name: 'questions.jpg',
}

/**
 * Has neither ossImage nor name, only the note: the case of a picture that isn't uploaded yet.
 */
const missingPicture: SampleItem<ImageItem> = {
  lessonWorkshopId: 'picture-missing',
  toolbarCode: ToolbarCode.Image,
  note: inLang({ zh: '图片还没有上传', en: 'This picture hasn’t been uploaded yet' }),
}

/**
 * Each entry is one card, with the question in content and the answer in contentBack, both as
 * HTML.
 */
const flashCards: SampleItem<FlashCardItem> = {
  lessonWorkshopId: 'cards-facts',
  toolbarCode: ToolbarCode.FlashCard,
  flashCardGroup: [
    {
      content: inLang({
        zh: '<p>“你总是不守时。”</p><p>是事实吗？</p>',
        en: '<p>“You’re always late.”</p><p>Is that a fact?</p>',
      }),
      contentBack: inLang({
        zh: '<p>不是。“总是”是评价。事实是：“这个月你晚到了三次。”<span class="citation">三次都有会议记录</span></p>',
        en: '<p>No. “Always” is a judgement. The fact is: “You came late three times this month.”<span class="citation">The minutes show all three</span></p>',
      }),
    },
    {
      content: inLang({ zh: '<p>对方沉默了，怎么办？</p>', en: '<p>They say nothing. What now?</p>' }),
      contentBack: inLang({ zh: '<p>再等五秒。</p>', en: '<p>Wait five more seconds.</p>' }),
    },
  ],
}

/**
 * The pages differ in what they have: the first a picture, note, title and text, the second a
 * video and a title, the third a text alone. The video's ids sit two levels down, in video.video.
 */
const pages: SampleItem<PagesItem> = {
  lessonWorkshopId: 'pages-steps',
  toolbarCode: ToolbarCode.Pages,
  title: inLang({ zh: '三步走一遍', en: 'The three steps' }),
  exts: [
    {
      ossImage: cover('facts'),
      note: inLang({ zh: '摄像机能拍到的', en: 'What a camera can see' }),
      title: inLang({ zh: '<p>事实</p>', en: '<p>Facts</p>' }),
      content: inLang({ zh: '<p>哪一天，哪件事，几分钟。</p>', en: '<p>Which day, what, how long.</p>' }),
    },
    {
      video: { video: { videoExtId: 'video-talk', coverImg: '/storage/media/talk.webp' } },
      title: inLang({ zh: '<p>影响</p>', en: '<p>Effect</p>' }),
    },
    {
      content: inLang({
        zh: '<p><b>办法</b>：由对方先说。</p>',
        en: '<p><b>Way forward</b>: theirs first.</p>',
      }),
    },
  ],
}

export const pictures: ItemFamily = {
  name: inLang({ zh: '图片与卡片', en: 'Pictures and cards' }),
  items: [picture, knowledgeCard, missingPicture, flashCards, pages],
}
