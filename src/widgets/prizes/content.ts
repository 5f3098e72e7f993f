/*
 * Supplies the prize widgets' English and German texts and eight quality card frames, and merges
 * the text keys into `TextKeys`, so that code can name them type-checked.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: { card_open: 'Turn Your Card ({})', card_title: 'Your Luck', prizes_won: 'Your Prizes' },
  de_de: { card_open: 'Karte aufdecken ({})', card_title: 'Dein Glück', prizes_won: 'Deine Preise' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  frames: Array.from({ length: 8 }, (_, index) => `goods_json.quality_card_${index + 1}_png`),
});
