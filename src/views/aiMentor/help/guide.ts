// How a review goes, told in three steps with one worked example.

interface GuideStep {
  /**
   * Written out by hand, from '01' to '03', and not derived from the position: a step put in
   * between means renumbering those after it.
   */
  badge: string
  title: string
  /** A leading sentence may stand out. */
  paragraphs: { emphasis?: string; text: string }[]
  /** What is said in the example, by turns; the mentor speaks Markdown. */
  talk: { by: 'learner' | 'mentor'; text: string }[]
}

// Laid out as a report is.
const SAMPLE_SUMMARY = `好，那我帮你把这一单完整地收一收。

**先说你这次最亮的地方——**

价格谈不动的时候，你没有在数字上继续拉扯，而是先弄清了对方真正担心的事。

**能力：影响他人**

这项能力的标准是这么写的：理解对方的处境和利益，找到双方都能接受的做法，推动事情向前。

关于这项能力，我是这么看的——你用一个小范围的试点，把“同不同意”变成了“先试试看”。这次我们没有聊到试点之后怎么跟进，所以这部分先不下判断。

**技能：识别对方的真实需求**

这项技能要求在提出方案之前，先了解对方为什么这么想。

- 你单独找运营负责人聊，问出了旺季交付的担心。
- 你请当事人在会上讲出缺货的损失，让采购经理自己改变了看法。

**这次没碰到的技能：** 处理多方分歧，适合几个部门意见不一致的时候。

> “他们真正担心的是旺季交付，不是单价。”

**推荐工具：**《谈判准备清单》

这份小结只是一个起点，你随时可以补充或者纠正我。

如果还想往下聊，我们可以接着看看：试点达标以后，你打算怎么谈全年合同？`

/**
 * The talks of the three steps are one conversation, read in this order. The second ends with the
 * learner accepting the offer of a summary, and the third consists of that summary alone.
 * SAMPLE_SUMMARY draws on the earlier turns: the regional trial, the worry about peak-season
 * delivery, the purchasing manager who gave way. It even quotes a learner's sentence word for
 * word, so whoever changes a turn has to change the summary along with it.
 */
export const GUIDE_STEPS: GuideStep[] = [
  {
    badge: '01',
    title: '先说一件真实经历',
    paragraphs: [
      {
        text: '选一件你最近亲自参与的工作经历，可以是让你印象深刻的，也可以是你卡住了的。从“发生了什么”开始说就好。',
      },
      {
        emphasis: '复盘不是考试，也不是能力测评。',
        text: '不用准备材料，也不用组织漂亮的答案，跟着导师的问题往下聊就行。',
      },
    ],
    talk: [
      {
        by: 'learner',
        text: '上个月和一个老客户谈年度合同，对方一上来就要求降价 15%，谈了两轮都僵着。后来我提议先拿一个区域做试点，事情才往前走了。',
      },
    ],
  },
  {
    badge: '02',
    title: '跟着追问，讲清具体动作',
    paragraphs: [
      {
        text: '按当时真实的情况回答。如果某个动作说得比较笼统，就补上：和谁、做了什么、为什么这么做、之后有什么变化。不用一次说全，一问一答慢慢来。',
      },
    ],
    talk: [
      { by: 'mentor', text: '从僵局走到试点，这一步很关键。提出试点之前，你做了什么准备？' },
      { by: 'learner', text: '我先找客户的运营负责人聊了一次，才知道他们真正担心的是旺季交付，不是单价。' },
      { by: 'mentor', text: '你绕开了价格，先去弄清对方担心什么。这个发现，你是怎么带回谈判桌的？' },
      { by: 'learner', text: '我把旺季的交付承诺写成了三条，建议先在华东跑两个月，数据达标再签全年。' },
      { by: 'mentor', text: '三条承诺加一个期限，对方容易点头。当时会上有人反对吗？' },
      { by: 'learner', text: '采购经理还是想先谈价格。我请运营负责人讲了去年缺货的损失，他就同意先试了。' },
      {
        by: 'mentor',
        text: '让当事人自己说出损失，比你来说更有力量。细节已经很清楚了，要不要我帮你整理一份小结？',
      },
      { by: 'learner', text: '好，整理一下吧。' },
    ],
  },
  {
    badge: '03',
    title: '一起回顾，形成自己的认识',
    paragraphs: [
      {
        text: '一次复盘通常需要 10 到 30 轮对话。细节聊清楚之后，导师会和你一起回看关键的动作、判断和结果，你不需要提前总结。',
      },
    ],
    talk: [{ by: 'mentor', text: SAMPLE_SUMMARY }],
  },
]
