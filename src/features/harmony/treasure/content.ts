/*
 * Contributes the texts, reward previews, letter and settings of the treasure track, gathering the
 * tables that sample.ts builds.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { treasureLetters, treasurePhrases, treasurePreviews, treasureTiers } from './sample.ts';

const texts = defineTexts({
  en_us: {
    harmony_music: 'Music of Harmony',
    harmony_treasure: 'Treasure',
    harmony_unlock: 'Deluxe line',
    harmony_great_ahead: 'Yours at once and at the next great tier',
  },
  de_de: {
    harmony_music: 'Musik der Harmonie',
    harmony_treasure: 'Schatz',
    harmony_unlock: 'Edle Reihe',
    harmony_great_ahead: 'Gleich und auf der nächsten großen Stufe',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Order matters in the config pair: tiers.ts reads 68 as the price and the second number, 10 here,
 * as the count of tiers.
 */
export default defineContent({
  texts,
  templates: { previewtemp: treasurePreviews, noticetemp: treasureLetters },
  config: { HARMONY_TREASURE: [68, treasureTiers] },
  phrases: { de_de: treasurePhrases },
});
