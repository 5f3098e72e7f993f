/*
 * Holds the words for the first skill and the great skill in two languages and exports them as
 * content.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    first_skill_title: 'Your hands remember',
    first_skill_take: 'Take it',
    great_skill_now: 'Now! Release your great art',
  },
  de_de: {
    first_skill_title: 'Deine Hände erinnern sich',
    first_skill_take: 'Nimm sie an',
    great_skill_now: 'Jetzt! Entfessle deine große Kunst',
  },
});

declare module '#core/text/textKeys' {
  // Declaration merging adds these keys to TextKeys, so no second list is needed.
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
