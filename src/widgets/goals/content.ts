/*
 * Holds the words of the rankings and tracks in two languages, and adds their keys to the shared
 * key type.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * RankBoard passes the missing amount first and the name second, so both languages need the two
 * `{}` of `rank_ahead` in that order.
 */
const texts = defineTexts({
  en_us: {
    track_grade: 'Grade',
    rank_ahead: '{} more to overtake {}',
    rank_none: 'Nobody has a place here yet',
    rank_worship: 'Pay respect',
    rank_has_changed: 'Somebody else stands there by now',
    goal_claimed: 'Claimed',
  },
  de_de: {
    track_grade: 'Rang',
    rank_ahead: 'Noch {}, um {} zu überholen',
    rank_none: 'Hier hat noch niemand einen Platz',
    rank_worship: 'Ehre erweisen',
    rank_has_changed: 'Dort steht inzwischen jemand anderes',
    goal_claimed: 'Erhalten',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
