/*
 * Holds sample tables, cases and tips. Plain tables are written as rows of language pairs, which
 * rows() turns into the nested cells of a table record; one table is a ready piece of HTML
 * instead. Cases and tips hold a list of typed pieces, in which a table or even another case can
 * sit. The family exported at the end is what lessons.ts searches and shows.
 */
import {
  MaterialType,
  type CaseItem,
  type TableItem,
  type TablePlusItem,
  type TableRecord,
  type TipsItem,
} from '../../../../src/views/lesson/blocks/material/types'
import { ToolbarCode } from '../../../../src/core/service/kinds'
import { cover, inLang } from '../../../values'
import type { ItemFamily, SampleItem } from './types'

type Text = Parameters<typeof inLang>[0]
/**
 * Each argument is a row and each entry a cell. An empty string is passed on as it is, without
 * inLang; a pair of two empty texts is an object and so does go through inLang. The call
 * rows([''], [{ zh: '先说事实', en: 'First the facts' }]) gives two entries in froms with one cell
 * each, the first of them ''.
 */
const rows = (...texts: (Text | '')[][]): Pick<TableRecord, 'froms'> => ({
  froms: texts.map((row) => ({ content: row.map((text) => ({ content: text && inLang(text) })) })),
})

/**
 * Has one empty cell in its third row and a last row that is empty throughout, so both cases can
 * be seen in one table.
 */
const wideTable: SampleItem<TableItem> = {
  lessonWorkshopId: 'table-sentences',
  toolbarCode: ToolbarCode.Table,
  heading: inLang({ zh: '同一件事的三种说法', en: 'Three ways to say one thing' }),
  ...rows(
    [
      { zh: '场合', en: 'Situation' },
      { zh: '评价', en: 'Judgement' },
      { zh: '事实', en: 'Fact' },
    ],
    [
      { zh: '会议', en: 'A meeting' },
      { zh: '你对会议不上心。', en: 'You don’t care about our meetings.' },
      { zh: '周一的会，你晚到了十分钟。', en: 'You came ten minutes late on Monday.' },
    ],
    [
      { zh: '报告', en: 'A report' },
      { zh: '', en: '' },
      { zh: '第三页的数字和附表差两千元。', en: 'The figure on page 3 is 2,000 yuan off the appendix.' },
    ],
    ['', '', ''],
  ),
}

const narrowTable: SampleItem<TableItem> = {
  lessonWorkshopId: 'table-time',
  toolbarCode: ToolbarCode.Table,
  ...rows(
    [
      { zh: '什么时候', en: 'When' },
      { zh: '谈多久', en: 'How long' },
    ],
    [
      { zh: '当天或第二天', en: 'The same day or the next' },
      { zh: '二十分钟以内', en: 'Twenty minutes at most' },
    ],
  ),
}

const oneColumn: SampleItem<TableItem> = {
  lessonWorkshopId: 'table-one-column',
  toolbarCode: ToolbarCode.Table,
  ...rows([''], [{ zh: '先说事实', en: 'First the facts' }], [{ zh: '再说影响', en: 'Then their effect' }]),
}

/**
 * Unlike the others, this table is one HTML string with its own width and alignment, so rows() has
 * no part in it. A row added in one language has to be added to the other by hand.
 */
const markupTable: SampleItem<TablePlusItem> = {
  lessonWorkshopId: 'table-plan',
  toolbarCode: ToolbarCode.TablePlus,
  title: inLang({ zh: '四周练习表', en: 'Four weeks of practice' }),
  intro: inLang({ zh: '每周只练一件事。', en: 'One thing each week.' }),
  content: inLang({
    zh: '<table style="width: 200px"><tr><th style="text-align: left">周</th><th>练什么</th><th>和谁</th></tr><tr><td>一</td><td>只说事实</td><td>最熟的同事</td></tr><tr><td>二</td><td>说出影响</td><td>团队成员</td></tr><tr><td>三</td><td>停五秒</td><td>团队成员</td></tr><tr><td>四</td><td>请对方说办法</td><td>最难谈的人</td></tr></table>',
    en: '<table style="width: 200px"><tr><th style="text-align: left">Week</th><th>Practise</th><th>With</th></tr><tr><td>1</td><td>Facts only</td><td>A close colleague</td></tr><tr><td>2</td><td>Name the effect</td><td>Someone in your team</td></tr><tr><td>3</td><td>Five seconds of silence</td><td>Someone in your team</td></tr><tr><td>4</td><td>Ask for a way forward</td><td>The most difficult person</td></tr></table>',
  }),
}

/**
 * Used by the case and again by the case inside the tips, so an edit changes both.
 */
const caseText = inLang({
  zh: '<p>周晓的团队里，有人连续三次没有更新项目表。他写了三行字，约了第二天上午十五分钟。</p><p>“这个月三次周会之前，项目表都没有更新。采购因此订错了一批料。你看怎么办？”</p>',
  en: '<p>In Zhou Xiao’s team, somebody had failed to update the project sheet three times. He wrote three lines and asked for fifteen minutes the next morning.</p><p>“Before three meetings this month the sheet was out of date. Purchasing ordered the wrong material because of it. What can we do?”</p>',
})

/**
 * The type of a piece decides the shape of its content: a string for Text, an object with ossImage
 * for Picture, the result of rows() for Table.
 */
const example: SampleItem<CaseItem> = {
  lessonWorkshopId: 'case-project-sheet',
  toolbarCode: ToolbarCode.Case,
  material: [
    { type: MaterialType.Text, content: caseText },
    { type: MaterialType.Picture, content: { ossImage: cover('project'), name: 'project.jpg' } },
    {
      type: MaterialType.Table,
      content: rows(
        [
          { zh: '以前', en: 'Before' },
          { zh: '以后', en: 'After' },
        ],
        [
          { zh: '周会当天更新', en: 'Updated on the day' },
          { zh: '前一天下班前更新', en: 'Updated the evening before' },
        ],
      ),
    },
  ],
}

/**
 * The last piece is a case within the tips. Its content is an object with a material list of its
 * own, so code that walks through the pieces has to go down a level there.
 */
const tips: SampleItem<TipsItem> = {
  lessonWorkshopId: 'tips-remote',
  toolbarCode: ToolbarCode.Tips,
  showStyle: 3,
  customName: inLang({ zh: '小贴士', en: 'Tips' }),
  name: inLang({ zh: '<b>异地的同事怎么谈？</b>', en: '<b>What about colleagues far away?</b>' }),
  material: [
    {
      type: MaterialType.Text,
      content: inLang({
        zh: '<p>打开摄像头。先问对方现在方不方便，旁边有没有人。</p><p>停顿要比面对面更长：网络会吃掉一秒。</p><p>谈完当天发一句话，写清楚下一步和时间。</p>',
        en: '<p>Turn the camera on. Ask first whether this is a good moment, and whether anybody is listening.</p><p>Pause longer than face to face: the line swallows a second.</p><p>Send one sentence the same day with the next step and its date.</p>',
      }),
    },
    {
      type: MaterialType.Picture,
      content: {
        ossImage: cover('remote'),
        note: inLang({ zh: '镜头与眼睛同高', en: 'Camera at eye level' }),
      },
    },
    {
      type: MaterialType.Case,
      content: { material: [{ type: MaterialType.Text, content: caseText }] },
    },
  ],
}

const openTips: SampleItem<TipsItem> = {
  lessonWorkshopId: 'tips-goals',
  toolbarCode: ToolbarCode.Tips,
  showStyle: 2,
  customName: inLang({ zh: '学习目标', en: 'Learning Objectives' }),
  material: [
    {
      type: MaterialType.Text,
      content: inLang({
        zh: '<ul><li>分得清事实和评价</li><li>能用一句话说出影响</li></ul>',
        en: '<ul><li>Tell facts from judgements</li><li>Name an effect in one sentence</li></ul>',
      }),
    },
  ],
}

/**
 * An item has to be in this list for an [item] line to find it. The order here is the order in the
 * workbook's section.
 */
export const material: ItemFamily = {
  name: inLang({ zh: '表格与案例', en: 'Tables and cases' }),
  items: [openTips, wideTable, narrowTable, oneColumn, markupTable, example, tips],
}
