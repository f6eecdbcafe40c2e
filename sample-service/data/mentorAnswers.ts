// What the mentor knows to say: an answer to the question that opens a subject, and one to what the learner
// tells then. Texts are Markdown.

export interface Both {
  /**
   * Both languages are required, so the compiler reports a text that lacks one of them. Whoever
   * changes an answer has to change it in both, as nothing compares what they say.
   */
  zh: string
  /**
   * The longer texts are template strings that start at the left margin on purpose. A template
   * keeps its indentation, and in Markdown four spaces after a blank line turn a paragraph into a
   * code block. The blank lines count as well: they separate paragraphs, lists and quotations.
   */
  en: string
}

/**
 * One row of what the mentor knows. It has no id of its own: its index in `subjects` is what a
 * conversation stores. `signs` holds stems and spellings, not whole words: `critici[sz]` covers
 * criticise, criticize and criticism, and `one.on.one` takes a hyphen or a space. `\blate\b` is
 * bounded so that "later" and "template" don't count. The Chinese words stand without `\b`, which
 * knows only Latin letters, digits and the underscore as parts of a word. The patterns have no `g`
 * flag, so testing one leaves no position behind for the next test.
 */
export interface Subject {
  /**
   * Becomes the topic of a conversation, so it has to make sense on its own, without the learner's
   * question beside it. The question about someone who keeps missing deadlines, for instance, is
   * listed under "Talking about missed deadlines".
   */
  name: Both
  /** The words by which the mentor knows it. */
  signs: RegExp
  answers: [Both, Both]
  /** Lessons that go deeper. */
  lessons: string[]
}

/**
 * Add new subjects at the end. Conversations keep the index, and `mentor.ts` names 0, 2 and 1
 * directly: a row inserted at the front would turn the talk about deadlines into one about the new
 * subject, with its topic, answer and lessons. The signs of different rows overlap, so one
 * sentence can fit several: "My boss criticized me in a meeting" matches feedback, getting others
 * on board and meetings. A word added to one pattern should therefore be tried against the others.
 * Entries in `lessons` are plain strings that the compiler can't check against real lessons.
 */
export const subjects: Subject[] = [
  {
    name: { zh: '和总是拖延的下属谈一谈', en: 'Talking about missed deadlines' },
    signs: /拖延|拖拉|延期|晚交|迟到|截止|没按时|deadline|\blate\b|overdue|procrastinat|delay/i,
    lessons: ['lesson-feedback'],
    answers: [
      {
        zh: `先约一个不被打扰的时间，只谈最近的一件事，别把旧账一起翻出来。可以分三步说：

1. **说你看到的**：“周三要交的方案，周五下午才到。”
2. **说它的影响**：“客户评审因此推迟了两天。”
3. **请他先说**：“当时发生了什么？”

问完停一下，等他说完。拖延常常只是结果：任务太大、标准不清，或者他在等别人。知道是哪一种，才知道该帮什么。

你打算谈的是哪一次？当时的时间和标准，有写下来吗？`,
        en: `Find a quiet moment and talk about one recent case, not the whole history. Three steps help:

1. **What you saw:** "The proposal was due on Wednesday and came on Friday afternoon."
2. **What it caused:** "The client's review moved by two days."
3. **Their side first:** "What happened?"

Then pause and let them finish. Lateness is often a symptom: the task is too big, the standard is unclear, or they are waiting for someone else. Once you know which, you know how to help.

Which case would you start with? Were the date and the standard written down?`,
      },
      {
        zh: `明白了。那就让谈话落在一个小约定上，可以这样收尾：

> “下一份初稿，你什么时候能给我看一半？卡住了当天告诉我就行，不用等到截止日。”

关键是两点：**中途看一次**，而不是到期才看；**约好卡住时怎么办**，让求助变得容易。他第一次做到的时候，记得当面说一句。

如果约定了还是没做到，你希望下一次谈话怎么开始？`,
        en: `I see. Then end the talk with one small agreement:

> "When could you show me half of the next draft? If you get stuck, tell me the same day. Don't wait for the deadline."

Two things make it work: **a look halfway** instead of only at the end, and **a plan for getting stuck**, so that asking for help is easy. When it works for the first time, say so.

If the agreement isn't kept, how would you like to open the next conversation?`,
      },
    ],
  },
  {
    name: { zh: '把反馈说到对方听得进去', en: 'Feedback that can be heard' },
    signs: /反馈|批评|指责|指出|得罪|feedback|critici[sz]|blam/i,
    lessons: ['lesson-feedback', 'article-listening'],
    answers: [
      {
        zh: `好的反馈只讲一件事，对方听完知道下一步做什么。开口之前，先写三行字：

- **事实**：摄像机能拍到的部分，不用“总是”“态度”这类词
- **影响**：因此发生了什么，对谁
- **办法**：下次怎么做，最好先问他的想法

比如：“昨天评审时，你打断了小陈两次，他后面的数据没有讲完。下次我们怎么让每个人都讲完？”

你想反馈的那件事，只说事实，一句话怎么说？`,
        en: `Good feedback is about one thing, and afterwards the other person knows what to do next. Write three lines before you speak:

- **Fact:** what a camera would have recorded, without "always" or "attitude"
- **Effect:** what happened because of it, and to whom
- **Way forward:** what to do next time, ideally in their words

For example: "In yesterday's review you interrupted Chen twice, and he never got to his last figures. How can we make sure that everyone finishes next time?"

What would you like to say? Try the fact alone, in one sentence.`,
      },
      {
        zh: `可以从这里开始。说之前再检查一遍：**删掉形容词，把猜测换成问题**。“你不重视”是猜测，“你当时是怎么考虑的？”才是问题。

先征得同意，再开口：

> “我想和你聊聊昨天的评审，十分钟，现在方便吗？”

他如果辩解，先别反驳，说一句“我想听完整”。人觉得自己被听见了，才会开始想办法。

你最担心他会有什么反应？`,
        en: `You can start from there. Check it once more: **take out the adjectives and turn guesses into questions.** "You don't care" is a guess. "What were you thinking at that moment?" is a question.

Ask before you begin:

> "I'd like to talk about yesterday's review. Ten minutes. Is now a good time?"

If they defend themselves, don't argue. Say "I'd like to hear all of it." People look for solutions once they feel heard.

Which reaction worries you most?`,
      },
    ],
  },
  {
    name: { zh: '开好一对一', en: 'Better one-on-ones' },
    signs: /一对一|1对1|1 ?on ?1|one.on.one|1:1/i,
    lessons: ['lesson-one-on-one'],
    answers: [
      {
        zh: `一对一是对方的时间，不是你的进度会。半小时可以这样用：

1. **前十分钟归他**：“这周你最想聊什么？”
2. **中间十分钟看一个难点**：“你试过什么？还差什么？”
3. **最后几分钟约一件小事**：谁，做什么，哪天

进度用文字同步，见面只谈写不清楚的事。他如果总说“没什么”，就问得具体一点：“这周哪件事比你想的更费劲？”

你们现在的一对一，大多是谁在说话？`,
        en: `A one-on-one is their time, not your status meeting. Half an hour could go like this:

1. **The first ten minutes are theirs:** "What would you like to talk about?"
2. **Ten minutes for one difficulty:** "What have you tried? What is missing?"
3. **The last minutes for one small step:** who, what, by when

Share progress in writing and keep the meeting for what is hard to write down. If the answer is always "all fine", ask something specific: "What was harder than expected this week?"

Who does most of the talking at the moment?`,
      },
      {
        zh: `那下一次只改一个地方：**问完以后，沉默五秒**。不补充，不举例。大多数人会在第四秒开口，说的往往是真正在意的事。

结束时记两行字：他在意什么，你答应了什么。下次见面，先从你答应的那件事说起。信任就是这样攒起来的。

下一次一对一是哪天？你想先问哪个问题？`,
        en: `Then change just one thing next time: **after your question, stay silent for five seconds.** Don't explain, don't give examples. Most people begin to speak in the fourth second, and often about what really matters to them.

Write down two lines at the end: what they care about, and what you promised. Start the next meeting with your promise. That is how trust grows.

When is your next one-on-one, and which question comes first?`,
      },
    ],
  },
  {
    name: { zh: '准备一次绩效面谈', en: 'Preparing a performance review' },
    signs: /绩效|考核|评级|打分|performance|rating|appraisal/i,
    lessons: ['lesson-review'],
    answers: [
      {
        zh: `绩效面谈最怕绕弯子。对方进门时最想知道的是结果，所以**先说结果，再谈原因，最后谈成长**：

1. 第一分钟就把结论说清楚
2. 用两三件具体的事说明为什么，好的和不足的都要有
3. 问他：“和你自己的判断，哪里不一样？”
4. 一起定下季度要练的**一件**事

结果不理想的话，说完停一停。先接住情绪，再谈办法。

这次面谈，哪句话你觉得最难说出口？`,
        en: `The worst thing in a review is a long way round. People come in wanting to know the result, so **begin with the result, then the reasons, then growth**:

1. Say the conclusion within the first minute
2. Explain it with two or three concrete cases, good ones and weak ones
3. Ask: "Where do you see it differently?"
4. Agree on **one** thing to practise next quarter

If the result is disappointing, pause after saying it. Make room for the feelings first, then look for a way.

Which sentence will be the hardest for you to say?`,
      },
      {
        zh: `难说的话，越短越好：

> “这次的结果是‘待改进’，主要因为两个项目都没有按期上线。我想先听听你的看法。”

后面不要接“但是”，也不用马上安慰。他不同意，就请他举例，你记下来，说好哪天答复。当天再发几行文字，写清结论和约定，免得两个人记得不一样。

下个季度，你最想看到他在哪件事上有变化？`,
        en: `The harder the message, the shorter the sentence:

> "Your result this time is 'needs improvement', mainly because both projects launched late. I'd like to hear how you see it."

No "but" after it, and no quick comfort. If they disagree, ask for examples, write them down and say when you will reply. Send a few lines the same day with the result and what you agreed, so that you both remember the same thing.

Where would you most like to see a change next quarter?`,
      },
    ],
  },
  {
    name: { zh: '把事情交出去', en: 'Letting go of tasks' },
    signs: /授权|放手|交办|分配任务|亲力亲为|不放心|delegat|micromanag|let(ting)? go of/i,
    lessons: ['lesson-first-team'],
    answers: [
      {
        zh: `放不下手，往往是因为只交出了任务，没有交代标准。下次交办，把四件事说清楚：

- **结果**：做成什么样算好
- **边界**：时间、预算，哪些事要先问你
- **权限**：哪些他可以自己决定
- **检查点**：哪天一起看一次

然后请他用自己的话说一遍。从一件做错了也能补救的事开始，比一下子交出大项目更稳。

你手上哪件事，别人其实能做到八成好？`,
        en: `Letting go is hard when we hand over a task without a standard. Next time, make four things clear:

- **Result:** what good looks like
- **Limits:** time, budget, and what needs your word first
- **Freedom:** what they can decide alone
- **Checkpoint:** the day you look at it together

Then ask them to say it back in their own words. Start with something that can be repaired if it goes wrong.

Which of your tasks could somebody else do eighty percent as well?`,
      },
      {
        zh: `就从它开始。交出去以后，最难的是忍住不插手。他来问你怎么办，先反问一句：

> “你倾向哪个办法？为什么？”

只要能达到结果，哪怕和你的做法不一样，也让他去做。出了小错，一起看流程哪里可以补，别把事情收回来。收回一次，他就会等你收第二次。

第一个检查点，你准备放在哪天？`,
        en: `Start with that one. The hardest part comes afterwards: not stepping in. When they ask you what to do, ask back first:

> "Which way do you lean, and why?"

If their way leads to the result, let them take it, even if it isn't yours. After a small mistake, look at what the process was missing, and leave the task with them. Take it back once, and they will wait for you to do it again.

Which day will the first checkpoint be?`,
      },
    ],
  },
  {
    name: { zh: '第一次带团队', en: 'Leading a team for the first time' },
    signs:
      /刚当|刚升|新任|新经理|晋升|第一次带|以前的同事|new manager|first team|promoted|former (peers|colleagues)/i,
    lessons: ['lesson-first-team', 'lesson-one-on-one'],
    answers: [
      {
        zh: `恭喜，也理解你的不自在。从同事变成经理，关系一定会变，说开比装作没变更好。头三十天，做三件事就够了：

1. **和每个人聊半小时**：“什么该保留？什么让你费劲？”
2. **和上级对齐**：三个月后，怎样算你做得好
3. **解决一件大家都抱怨的小事**

先别急着改流程，也不必继续当最能干的那个人。现在，团队的成绩就是你的成绩。

团队里，哪一段关系让你最不好开口？`,
        en: `Congratulations, and it is normal to feel awkward. Relationships change when a colleague becomes the manager. Saying so is better than pretending. Three things are enough for the first thirty days:

1. **Half an hour with everyone:** "What should stay? What makes your work harder than it needs to be?"
2. **Agree with your own manager** on what success means after three months
3. **Fix one small thing** that everybody complains about

Don't rebuild the processes yet, and don't try to remain the best expert. The team's results are yours now.

Which relationship is the hardest to talk about?`,
      },
      {
        zh: `可以单独约他，直接把这份别扭说出来：

> “我们以前是搭档，现在我多了一个角色。有些决定得由我来做，但我希望你还会对我说真话。你希望我怎么和你配合？”

如果他也争取过这个位置，承认这一点，不用道歉，也不用给好处来补偿。交给他一件真正重要、又能发挥所长的事，比安慰更管用。

你想在什么时候、什么场合和他谈？`,
        en: `Meet them alone and name what is awkward:

> "We used to be partners, and now I have another role as well. Some decisions are mine, but I hope you'll keep telling me the truth. How would you like us to work together?"

If they wanted the job too, acknowledge it. No apology, no favours to make up for it. Something important that uses their strengths says more than comfort.

When and where would you like to talk?`,
      },
    ],
  },
  {
    name: { zh: '团队里有人起了冲突', en: 'Conflict in the team' },
    signs: /冲突|矛盾|吵|不和|互相|针对|conflict|argu(e|ing|ment)|fight|get along/i,
    lessons: ['article-listening'],
    answers: [
      {
        zh: `两个人起了冲突，先别急着当裁判。可以分三步：

1. **分别听**：各聊二十分钟，只问“发生了什么”“你需要什么”
2. **找共同点**：多数时候双方要的结果一样，分歧在做法或分工
3. **一起谈**：先说共同的目标，再请每人说一件自己可以调整的事

谈的时候盯住事情：怎么交接，按什么标准，谁来决定。性格改不了，约定可以改。

他们争的那件事，表面上是什么？背后又可能是什么？`,
        en: `When two people clash, don't rush to be the judge. Take three steps:

1. **Listen to each alone:** twenty minutes, only "What happened?" and "What do you need?"
2. **Find what they share:** usually both want the same result and differ on the way or on who does what
3. **Talk together:** begin with the shared goal, then ask each for one thing they could change

Stay with the work: handovers, standards, who decides. Characters don't change, agreements do.

What are they arguing about on the surface, and what might lie underneath?`,
      },
      {
        zh: `那一起谈的时候，开场只定一件事：

> “你们都希望这个版本按时上线。今天只说清楚一点：需求变更由谁拍板，多久答复。”

请每个人先复述对方的意思，对方点头了，再说自己的。最后把约定写成两三条，一周后一起回看。谁说了伤人的话，当场停下来，私下再谈。

如果只能先定一条约定，你会选哪一条？`,
        en: `Then open the joint talk with one question only:

> "You both want this version out on time. Today we settle one thing: who decides on changes, and how fast."

Each of them first repeats what the other has said, and goes on only after a nod. Write down two or three agreements and look at them again in a week. If somebody gets hurtful, stop and continue in private.

If you could have just one agreement, which would it be?`,
      },
    ],
  },
  {
    name: { zh: '下属提不起劲', en: 'Somebody has lost their drive' },
    signs: /动力|积极性|提不起|躺平|士气|敷衍|倦怠|motivat|morale|disengaged|lost interest|burn(t|ed)? ?out/i,
    lessons: ['lesson-one-on-one'],
    answers: [
      {
        zh: `提不起劲，通常是三样东西里缺了一样：**有没有选择，能不能进步，有没有人在乎**。先别急着激励，找他聊聊：

- “最近哪件事让你有点成就感？”
- “哪件事你一看到就想往后放？”
- “如果能换掉工作里的一成，你会换什么？”

听完再给一个小改变：换一项任务，多一点决定权，或者让他看到成果用在了哪里。

他是从什么时候开始变的？那前后发生过什么？`,
        en: `When someone loses their drive, one of three things is usually missing: **choice, progress, or the feeling that somebody cares.** Before you try to motivate them, ask:

- "What gave you a sense of achievement lately?"
- "What do you put off as soon as you see it?"
- "If you could swap a tenth of your work, what would go?"

Then offer one small change: another task, more say, or a chance to see what their work is used for.

When did it begin, and what happened around that time?`,
      },
      {
        zh: `这个时间点很可能就是线索。把你的观察说出来，先不下结论：

> “这两个月你在会上说得少了。我不确定是什么原因，想听听你最近怎么样。”

如果是累了，先减负，再谈目标。如果是看不到前景，就一起写下未来半年他想学会的一件事，安排到真实的工作里。承诺可以少，但要做到。

你手上有哪件事，可以让他多做一点主？`,
        en: `That moment may well be the clue. Say what you have noticed, without a conclusion:

> "You've said less in meetings these two months. I don't know why, and I'd like to hear how you are."

If they are exhausted, take work away first and talk about goals later. If they see no future, write down one thing they want to learn in the next six months and make it part of their real work. Promise little, and keep it.

Where could you give them more of a say?`,
      },
    ],
  },
  {
    name: { zh: '推动别人配合', en: 'Getting others on board' },
    signs:
      /跨部门|不配合|协作|其他部门|上级|领导|老板|说服|my boss|my manager|stakeholder|other (team|department)|persuade|convince/i,
    lessons: ['article-listening'],
    answers: [
      {
        zh: `推不动，多半不是道理不够，而是**你的急事不在他的清单上**。换到他的位置，想三个问题：

1. 他今年最看重什么？
2. 配合你，他要付出什么？
3. 怎样让他少花力气，或者也有收获？

然后带一个**小而具体的请求**去谈。“能不能借小周两个半天，帮我们看一下接口？”比“请大力支持”容易答应得多。

你最需要谁点头？他现在最头疼的事是什么？`,
        en: `Usually the reasons are good enough, but **what is urgent for you isn't on their list.** Take their place for a moment:

1. What matters most to them this year?
2. What does it cost them to help you?
3. How could it cost less, or bring them something too?

Then come with **a small, concrete request.** "Could we have Zhou for two half days to look at the interface?" is easier to accept than "We need your full support."

Whose yes do you need most, and what is their biggest headache right now?`,
      },
      {
        zh: `那就把你的请求，接到他的难题上：

> “你们在压投诉量。这个改动上线以后，重复来电应该会少一些。我需要两个半天，最晚下周三。可以吗？”

他说没有资源，就问：“什么条件下可以？”把“不行”变成条件。谈了两次还没有结果，再请双方上级一起排优先级，而且提前告诉他，别让他意外。

这个请求，还能缩到多小？`,
        en: `Then tie your request to their headache:

> "You want fewer complaints. This change should save some of the repeated calls. I need two half days, by next Wednesday. Would that work?"

If there are no resources, ask: "Under what conditions could it work?" That turns a no into terms. After two talks without a result, let both managers set the priority together, and tell your counterpart beforehand.

How small could you make the request?`,
      },
    ],
  },
  {
    name: { zh: '让会议开得有用', en: 'Meetings that decide something' },
    signs: /会议|开会|周会|例会|没人说话|没人发言|meeting/i,
    lessons: ['article-listening'],
    answers: [
      {
        zh: `开会之前，先补全这句话：**“散会的时候，我们要决定____。”**写不出来，就发文字，不开会。

确实需要讨论的话：

1. 提前一天发材料，开场安静看五分钟
2. 先请资历浅的人说，你最后说
3. 每人写下一个担心，再一起讨论
4. 留三分钟定下：谁，做什么，哪天

最近那次会，本来要决定的是什么？`,
        en: `Before the meeting, complete this sentence: **"When we leave, we will have decided ____."** If you can't, write a message instead.

If it does need a discussion:

1. Send the material a day before, and begin with five minutes of silent reading
2. Let the junior people speak first and yourself last
3. Have everyone write down one worry, then discuss
4. Keep three minutes for who does what by when

What was the last meeting supposed to decide?`,
      },
      {
        zh: `下次就从开场的第一句话改起：

> “今天只决定一件事：先做哪个功能。我想先听反对的理由。”

有人说了不同意见，先谢谢他，再问一句“还有吗？”大家都在看，你怎么对待第一个说实话的人。散会十分钟内，把决定发出去，三行就够。

谁平时说得少，其实最了解情况？`,
        en: `Next time, change the first sentence:

> "Today we decide one thing: which feature comes first. I'd like to hear the reasons against it first."

When somebody disagrees, thank them and ask "What else?" Everyone is watching how you treat the first honest person. Send the decision within ten minutes. Three lines will do.

Who says little but knows the situation best?`,
      },
    ],
  },
  {
    name: { zh: '事情多得做不完', en: 'Too much on the plate' },
    signs:
      /太忙|加班|做不完|压力|优先级|时间不够|累|too (busy|much)|overload|overwhelm|overtime|priorit|stress/i,
    lessons: ['lesson-first-team'],
    answers: [
      {
        zh: `事情做不完的时候，要减的是事情，不是睡眠。拿张纸，把手上的事分成三栏：

- **只有我能做**
- **别人做到八成就行**
- **不做也没人发现**

第三栏今天就停，第二栏这周交出去一件，再给第一栏留两段不被打断的时间，每段九十分钟。接新任务时，问上级一句：“那我们先放下哪一件？”

这周最占你时间的三件事是什么？`,
        en: `When there is too much to do, cut tasks, not sleep. Take a sheet of paper with three columns:

- **Only I can do it**
- **Eighty percent by somebody else is fine**
- **Nobody would notice if it stopped**

Stop the third column today, hand over one item of the second this week, and keep two blocks of ninety quiet minutes for the first. When new work arrives, ask your manager: "Which one do we put down for it?"

Which three things take most of your time this week?`,
      },
      {
        zh: `三件里挑一件，今天就处理：停掉，交出去，或者约一个更晚的日期。和上级谈，带着选择去：

> “这三件事，这个月只能做好两件。我建议先放下报表改版，您看行吗？”

如果你已经好几周睡不好、提不起精神，先照顾自己，也可以找医生或者公司的员工援助聊聊。这和能力没有关系。

你准备先放下哪一件？`,
        en: `Pick one of them and settle it today: stop it, hand it over, or agree on a later date. Go to your manager with a choice:

> "We can do two of these three well this month. I suggest we put down the new report layout. Do you agree?"

If you have slept badly or felt empty for weeks, look after yourself first, and talk to a doctor or your company's support line. It has nothing to do with ability.

Which one will you put down?`,
      },
    ],
  },
  {
    name: { zh: '骨干提出离职', en: 'A key person wants to leave' },
    signs: /离职|辞职|跳槽|挽留|走人|resign|quit|leaving the (team|company)|wants to leave|retain/i,
    lessons: ['lesson-one-on-one'],
    answers: [
      {
        zh: `先别急着加条件。骨干开口的时候，往往已经想了几个月。第一次谈话只做一件事：**弄清真正的原因**。

- “是什么让你开始考虑离开的？”
- “新机会里，最吸引你的是哪一点？”
- “有没有哪件事早点变了，你就不会看机会？”

听完，告诉他你哪天答复。不当场许诺，也不让他内疚。

在他开口之前，有没有什么信号，你当时没太在意？`,
        en: `Don't start with a counter-offer. When key people say it aloud, they have often thought about it for months. The first talk has one purpose: **to understand the real reason.**

- "What made you start thinking about leaving?"
- "What attracts you most about the new job?"
- "Is there anything that would have kept you from looking, had it changed earlier?"

Then say when you will come back to them. No promises on the spot, and no guilt.

Looking back, was there a sign that you didn't take seriously at the time?`,
      },
      {
        zh: `这个信号值得记下来，它也可能出现在别人身上。

对他，就看原因能不能在两周内真正改变。能，写清楚谁来改、哪天改好。不能，就体面地送别，好好交接，以后常联系。

对留下来的人，这周就聊一次：

> “他要离开了，工作会这样安排。你最近怎么样？有什么是我该早点知道的？”

团队里，你上一次和最看重的人好好聊天，是什么时候？`,
        en: `Remember that sign. You may see it in others too.

As for them, ask whether the reason can really change within two weeks. If so, write down who changes what, and by when. If not, part well: a good handover, kind words, and stay in touch.

Talk to those who stay this week:

> "He is leaving, and this is how we'll share the work. How are you? Is there anything I should have known earlier?"

When did you last have a real talk with the person you rely on most?`,
      },
    ],
  },
]

/** When no subject fits: first to understand, then to sort what was said. */
export const openAnswers: Both[] = [
  {
    zh: `我想先听清楚，再和你一起想办法。说说最近的一次就好：

- 当时有谁在场，发生了什么？
- 你做了什么，对方是什么反应？
- 如果重来一次，你最希望哪里不一样？

不用组织语言，想到哪里说到哪里。`,
    en: `I'd like to understand first, and then look for a way together. Just tell me about the latest time:

- Who was there, and what happened?
- What did you do, and how did they react?
- If you could do it again, what should be different?

No need to put it well. Start anywhere.`,
  },
  {
    zh: `谢谢你告诉我这些。这里面好像有两件事：**事情要往前走**，**关系也不想受伤**。先把它们分开想：

1. 事情上，今天就能做完的最小一步是什么？
2. 关系上，对方最在意的可能是什么？直接问他，比猜要快。

这两件里，哪一件更让你放不下？`,
    en: `Thank you for telling me. There seem to be two things in it: **the work has to move on**, and **the relationship shouldn't suffer.** Take them apart:

1. For the work, what is the smallest step that you can finish today?
2. For the relationship, what may matter most to the other person? Asking is faster than guessing.

Which of the two is harder to let go of?`,
  },
]

/** When the subject has been talked through; the last one comes again. */
export const closingAnswers: Both[] = [
  {
    zh: `聊到这里，线索已经很清楚了。带走一个小动作就好：**这周内**找个时间，把你刚才想到的第一句话说出口，再留意对方的反应。

要不要我把这次聊的整理成一份小结？`,
    en: `The picture is quite clear by now. Take one small step with you: **this week**, say the first sentence that you have just thought of, and watch what happens.

Shall I put our conversation into a short summary?`,
  },
  {
    zh: `这一点很重要，说明你已经在看对方，而不只是看事情。

想继续的话，把当时的原话告诉我，我们一句一句地改。想先停在这里，我就整理一份小结给你。`,
    en: `That matters. It shows that you are looking at the person, not only at the problem.

If you'd like to go on, tell me the exact words, and we'll rework them sentence by sentence. If this is a good place to stop, I can write you a summary.`,
  },
]
