/*
 * Supplies the texts of the awakening in English and German, and its promises as config.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { promises } from './sample.ts';

const texts = defineTexts({
  en_us: {
    awake_pack_1: 'Pack 1',
    awake_pack_2: 'Pack 2',
    awake_pack_3: 'Pack 3',
    awake_title: 'Somebody Waits',
    awake_entry: 'Awaken',
    awake_chapter: 'Chapters on the way there',
    awake_power: 'Strong Start',
    awake_packs_desc: 'Only for new players, and only once.',
  },
  de_de: {
    awake_pack_1: 'Paket 1',
    awake_pack_2: 'Paket 2',
    awake_pack_3: 'Paket 3',
    awake_title: 'Jemand wartet',
    awake_entry: 'Erwachen',
    awake_chapter: 'Kapitel auf dem Weg dorthin',
    awake_power: 'Starker Start',
    awake_packs_desc: 'Nur für neue Spieler, und nur einmal.',
  },
});

/**
 * Makes the keys above known as text keys, without a second list to keep.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The manager finds a promise by its position, so reordering the rows would shift what `a_1`,
 * `a_2` and so on stand for.
 */
export default defineContent({ texts, config: { PREVIEW_REWARD: promises } });
