/*
 * Gathers what the activities add to the game's content: their own short texts in English and
 * German, the letters as `noticetemp` templates, and German phrases for those letters. Letters and
 * phrases come from the sample module.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letterPhrases, letters } from './sample.ts';

/**
 * Both languages need the same keys, but `{}` may stand elsewhere in each: "{} left" is "Noch {}"
 * in German.
 */
const texts = defineTexts({
  en_us: {
    activity_claimed: 'Claimed',
    activity_exchange: 'Exchange',
    activity_left: '{} left',
    activity_recharged: 'Recharged',
    activity_remind: 'Remind',
    activity_sells: 'On sale:',
    activity_wins: 'To win:',
    activity_worth: '{}× worth',
    track_now: 'Yours at once:',
    track_all: 'All that the advanced track brings:',
  },
  de_de: {
    activity_claimed: 'Erhalten',
    activity_exchange: 'Tauschen',
    activity_left: 'Noch {}',
    activity_recharged: 'Aufgeladen',
    activity_remind: 'Erinnern',
    activity_sells: 'Zu haben:',
    activity_wins: 'Zu gewinnen:',
    activity_worth: '{}-facher Wert',
    track_now: 'Bekommst du sofort:',
    track_all: 'Alles, was die erweiterte Spur bringt:',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates: { noticetemp: letters },
  phrases: { de_de: letterPhrases },
});
