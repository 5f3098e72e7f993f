/*
 * Supplies the three emblem captions in English and German, and adds their keys to the text keys
 * that the program knows.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    emblem_of_grade: 'Earned by the family',
    emblem_of_money: 'For a little luxury',
    emblem_used: 'Your emblem',
  },
  de_de: {
    emblem_of_grade: 'Von der Familie verdient',
    emblem_of_money: 'Ein wenig Luxus',
    emblem_used: 'Euer Wappen',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
