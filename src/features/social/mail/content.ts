/*
 * Contributes what mail needs as plain data: its texts in two languages, its pictures and the
 * sample letters. Each key of the English table has its German counterpart, and a new one belongs
 * in both.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letters, lettersInGerman } from './sample/letters.ts';

const texts = defineTexts({
  en_us: {
    mail_title: 'Mail',
    mail_house: 'Letters',
    mail_masters: 'Game masters',
    mail_from_house: 'Letters for you',
    mail_from_masters: 'From the masters',
    mail_waiting: 'Letters with gifts:',
    mail_all_read: 'Nothing left to claim',
    mail_empty: 'No letters yet',
    mail_claim_all: 'Claim all',
    mail_clear: 'Tidy up',
    mail_clear_ask: 'Throw away all letters here that hold no goods?',
  },
  de_de: {
    mail_title: 'Post',
    mail_house: 'Briefe',
    mail_masters: 'Spielleiter',
    mail_from_house: 'Briefe für dich',
    mail_from_masters: 'Von der Leitung',
    mail_waiting: 'Briefe mit Geschenk:',
    mail_all_read: 'Nichts mehr abzuholen',
    mail_empty: 'Noch keine Briefe',
    mail_claim_all: 'Alles abholen',
    mail_clear: 'Aufräumen',
    mail_clear_ask: 'Alle Briefe hier wegwerfen, in denen keine Waren liegen?',
  },
});

/**
 * Makes the keys of the tables above known to the compiler as part of `TextKeys`.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The German phrases are looked up by the English sentence, not by id, so both must come from the
 * same words.
 */
export default defineContent({
  frames: ['email_json.email_img1_png', 'email_json.email_img3_png'],
  templates: { noticetemp: letters },
  phrases: { de_de: lettersInGerman },
  texts,
});
