import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: { first_skill_title: 'Your hands remember', first_skill_take: 'Take it' },
  de_de: { first_skill_title: 'Deine Hände erinnern sich', first_skill_take: 'Nimm sie an' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
