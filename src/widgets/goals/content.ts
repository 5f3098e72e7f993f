import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: { track_grade: 'Grade', track_great: 'Next great reward' },
  de_de: { track_grade: 'Rang', track_great: 'Nächste große Belohnung' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
