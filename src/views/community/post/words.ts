// The labels of a post that is drawn in full. Pictures to be shared have them in Chinese, whatever the language
// of the page.
import { t, tIn, type CatalogKey } from '@/i18n'

export function postWords(isPicture = false) {
  const say = (key: CatalogKey) => (isPicture ? tIn('zh', key) : t(key))
  return {
    answer: say('app.a'),
    how: say('app.howdidIdo'),
    used: say('app.whatspecificcontentfromthecoursedidIapply'),
    learned: say('app.whatIlearnedinpractice'),
    advice: say('app.mysuggestions'),
    by: say('app.by3'),
    leader: say('app.leader3'),
    case: say('app.cases'),
    work: say('app.mywork'),
    homework: say('app.reflect_2'),
    groupSeminar: say('app.panel_discussion'),
    invited: say('app.invitedyoutoateam'),
    lesson: say(isPicture ? 'app.skills' : 'app.lesson'),
  }
}

export type PostWords = ReturnType<typeof postWords>
