// What colleagues say under lessons, videos and the topics of the campus, of camps, lessons and plans.
import { inLang, past } from '../values'
import { chen, lin, peopleData, wang, zhou } from './people'
import { giverOf, type StoredPost } from './posts'

/** By the id of the topic, lesson, video or community */
const SAID: Record<string, [zh: string, en: string][]> = {
  'lesson-one-on-one': [
    [
      '把“最近怎么样”换成“这周最卡的是哪件事”，半小时不够用了。',
      'I replaced “How are things?” by “Where are you stuck?”, and half an hour was too short.',
    ],
    ['固定在周四下午，谁也不许占。', 'Thursday afternoon, and nobody may book over it.'],
  ],
  'lesson-review': [
    [
      '先说结果，他明显松了一口气，后面聊得很深。',
      'I gave the result first. He was relieved, and we had a real talk.',
    ],
    ['开场白写了四版，最后用了最短的那版。', 'Four drafts of my opening line. I used the shortest.'],
  ],
  'article-listening': [
    [
      '三个问题抄在便签上了，开会前看一眼。',
      'The three questions are on a note now. One look before each meeting.',
    ],
  ],
  'lesson-first-team': [
    [
      '第一个月什么都没改，只问了三十次“为什么这样做”。',
      'I changed nothing in my first month. I asked thirty times why we do it that way.',
    ],
    ['“不做什么”那张清单，比“做什么”有用。', 'The list of what not to do was the useful one.'],
  ],
  'munity-topic-team': [
    [
      '带团队半年，最有用的习惯是周五写三行总结。',
      'Half a year as a manager. My best habit: three lines every Friday.',
    ],
  ],
  'video-feedback': [
    [
      '他十点那次一对一没看手机，我数了，一次都没有。',
      'He never looked at his phone in that one-on-one. I counted.',
    ],
    [
      '客户改主意那段，我会先去找组里的人，而不是先回邮件。',
      'When the client changed his mind, I would have gone to the team before I answered.',
    ],
  ],
  'video-pause': [
    ['我自己试了一次，五秒真的很长。', 'I tried it myself. Five seconds are really long.'],
    [
      '注意他停的时候手里没有东西，也没有看表。',
      'Notice that he holds nothing while he waits, and doesn’t look at the clock.',
    ],
  ],
  'theme-meetings': [
    [
      '我把座位从长桌换成一圈，第一次有人抢着说。',
      'We moved from a long table into a circle, and for the first time people wanted to speak.',
    ],
    [
      '主持人轮流当，安静的人一主持就有话说。',
      'We take turns in the chair. The quiet ones find their voice there.',
    ],
  ],
  'theme-doubts': [
    [
      '我也想过。后来发现讨厌的不是带人，是开会。',
      'So did I. It turned out that I disliked the meetings, not the people.',
    ],
  ],
  'team-one-on-ones': [
    [
      '我的开场：“这周有什么事你一直没机会说？”',
      'My opening line: “What have you had no chance to say this week?”',
    ],
    ['换成散步谈，果然不尬了。', 'We walked while we talked, and the awkward silence was gone.'],
  ],
  'team-fewer-meetings': [
    [
      '取消了周三的进度会，改成一页文档。没有人问它去哪儿了。',
      'I dropped Wednesday’s status meeting for one page of text. Nobody has asked for it.',
    ],
    ['我删的是我自己发起的那个，有点心疼。', 'The one I cancelled was my own. It hurt a little.'],
  ],
  'theme-camp-silence': [
    [
      '别问“有没有问题”，问“哪一步最没把握”。',
      'Don’t ask whether there are problems. Ask which step feels least safe.',
    ],
    [
      '先说一件我自己没做好的事，他就接着说了。',
      'I told him first what I had got wrong, and he went on from there.',
    ],
  ],
  'theme-camp-old-peers': [
    [
      '我第一天就说开了：“关系没变，责任变了。”',
      'I said it on day one: we are still friends, but my job has changed.',
    ],
    ['请他当半年的顾问，反而帮了我大忙。', 'I asked him to advise me for half a year. It was my best idea.'],
  ],
  'theme-camp-first-week': [
    ['和每个人喝了一次咖啡，什么也没改。', 'A coffee with everybody, and I changed nothing.'],
    ['列了一张单子：哪些事以后不归我做。', 'I made a list of what is no longer mine to do.'],
    ['太急着改流程，第二周全改回去了。', 'I changed our process at once, and changed it back in week two.'],
  ],
  'theme-camp-overtime': [['我先走，大家才敢走。', 'Since I leave on time, the others dare to.']],
  'theme-camp-hiring': [
    [
      '提前写好五个问题，紧张就少一半。',
      'Five questions written down beforehand, and half the nerves are gone.',
    ],
  ],
  'theme-camp-morning': [
    [
      '今天的难题：两位骨干都想带同一个项目。',
      'Today’s problem: two of my best people want the same project.',
    ],
    [
      '先让他们各说一个对方适合的理由，有意思。',
      'Let each give a reason for the other. It gets interesting.',
    ],
  ],
  'theme-cameras': [
    ['小会开，大会不开。十个人以上，看脸也记不住。', 'On in small rounds, off in large ones.'],
    [
      '家里有小孩的同事说，不强求就是最大的体贴。',
      'Colleagues with small children thank us for not insisting.',
    ],
  ],
  'theme-distance': [
    [
      '配一个同城的伙伴，每周一起吃一次午饭。',
      'Give them a partner in the same city, and lunch once a week.',
    ],
  ],
  'theme-no-problem': [
    ['请他用自己的话说一遍，再定第一步。', 'Ask for it in their own words, then agree on the first step.'],
    ['我改问：“明天上午你先做什么？”', 'I now ask: “What will you do first tomorrow morning?”'],
  ],
  'theme-on-the-spot': [
    ['好的当场说，难的隔一晚再说。', 'Good news at once. Hard news after a night’s sleep.'],
    ['超过三天就别说了，对方已经不记得细节。', 'After three days nobody remembers the details.'],
  ],
  'theme-last-praise': [
    [
      '“你把客户的原话写进了方案第一行，他们当场就点头了。”',
      '“You put the client’s own words into the first line, and they nodded at once.”',
    ],
  ],
  'theme-upwards': [['先说我需要什么，再说他可以怎么帮。', 'First what I need, then how my boss can help.']],
  'theme-first-sentence': [
    ['“我想说说周一的会，现在方便吗？”', '“Can we talk about Monday’s meeting? Is now a good time?”'],
    ['“有一件小事，说完我们一起想办法。”', '“It is a small thing. Let’s find a way together.”'],
  ],
  'theme-remote-feedback': [
    ['打电话，不打字。文字会比本意重。', 'Call, don’t type. Words weigh more in writing.'],
  ],
  'theme-lunch': [
    ['和隔壁组的人，第二天他就知道该问谁了。', 'With the team next door: now she knows whom to ask.'],
  ],
  'theme-silent': [
    [
      '不正常也不奇怪。我约他每天下班前问我一个问题。',
      'Neither normal nor strange. Mine now asks me one question every evening.',
    ],
  ],
}

/**
 * The first text gets this number as its `incId` and each later one gets one less. The 44 texts
 * above thus run from 2000 down to 1957, and the text written first in `SAID` counts as the
 * newest. The numbers stay above zero as long as there are fewer than 2001 texts.
 */
const NEWEST = 2000
/**
 * Flattens first and numbers afterwards, so `i` runs through all topics and does not restart at
 * each. Take the text under munity-topic-team, where `i` is 7: it becomes theme-talk-8 with
 * `incId` 1993, gets 1 + 7 % 6 = 2 for past(), and the classmate at 35 modulo their number. Since
 * everything hangs on `i`, a text inserted in the middle shifts the id, author and date of all
 * later ones; added at the end, it leaves them alone. `classmates` must not be empty, or reading
 * `userId` from undefined throws while the module loads.
 */
const themeTalk = Object.entries(SAID)
  .flatMap(([themeId, said]) => said.map(([zh, en]) => ({ themeId, text: inLang({ zh, en }) })))
  .map(({ themeId, text }, i): StoredPost => ({
    userId: peopleData.classmates[(i * 5) % peopleData.classmates.length]!.userId,
    ugcId: `theme-talk-${i + 1}`,
    type: 1,
    incId: NEWEST - i,
    ...{ isEssence: 2, isAnonymous: 2 },
    shareContent: text,
    addTime: past(1 + (i % 6), '15:30'),
    ahaUsers: [wang, chen, zhou, lin].slice(i % 5).map(giverOf),
    places: [themeId],
  }))

/**
 * Posts are one flat list, so those of a topic are found through `places`, which holds the single
 * key from `SAID`. No type checks these keys, and a misspelt one yields posts that belong to no
 * topic. The number of Ahas goes round in fives: slice(i % 5) leaves four givers, then three, two,
 * one and none, so the fifth post, under article-listening, has an empty list. The dates go round
 * in sixes: the seventh post gets the same argument for past() as the first, so sorting by
 * `addTime` gives another order than sorting by `incId`.
 */
export const themeTalkData = { themeTalk }
