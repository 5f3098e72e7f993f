import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: { runes_first: 'First rune', runes_second: 'Second rune' },
  de_de: { runes_first: 'Erste Rune', runes_second: 'Zweite Rune' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
