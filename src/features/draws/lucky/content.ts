/*
 * Defines the game's texts in English and German, adds their keys to the known text keys, and
 * builds a preview entry from the sample prizes, whose goods are joined by bars in their given
 * order.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { prizes } from './sample.ts';

const texts = defineTexts({
  en_us: {
    lucky_entry: 'Mimic',
    lucky_title: "The Mimic's Game",
    luckyDraw03: 'Every draw wins a prize.',
    publicProb: 'The best ones are rare.',
  },
  de_de: {
    lucky_entry: 'Mimik',
    lucky_title: 'Das Spiel der Mimik',
    luckyDraw03: 'Jede Ziehung gewinnt.',
    publicProb: 'Das Beste ist selten.',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates: { previewtemp: { '82_1': prizes.map(({ goods }) => goods).join('|') } },
});
