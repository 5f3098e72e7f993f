/*
 * Gathers the tower's tables, maps and texts into one contribution. The rows come from sample.ts,
 * and the phrases translate the names of the guards given there.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { swordBosses, swordBoxes, swordMaps, swordPowers } from './sample.ts';

/**
 * Both languages carry the same keys, and the {} are filled in the order of the arguments:
 * sword_best takes the name first, then the floor.
 */
const texts = defineTexts({
  en_us: {
    sword_best: 'Highest: {}, floor {}',
    sword_cleared: 'Floors cleared',
    sword_count: 'Challenges {}/{}',
    sword_floors: 'Floors',
    sword_merit: 'Merit',
    sword_popular: 'Best company: {}',
    sword_reward: 'Great reward on floor {}',
    sword_start: 'On our way …',
    sword_tab: 'Swords',
  },
  de_de: {
    sword_best: 'Am höchsten: {}, Etage {}',
    sword_cleared: 'Etagen geschafft',
    sword_count: 'Versuche {}/{}',
    sword_floors: 'Etagen',
    sword_merit: 'Verdienst',
    sword_popular: 'Beste Begleitung: {}',
    sword_reward: 'Großer Preis auf Etage {}',
    sword_start: 'Gleich geht’s los …',
    sword_tab: 'Klingen',
  },
});

/**
 * Merges these keys into TextKeys, so the type of known keys grows with the table above.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The phrases are keyed by the English name, so renaming a guard in sample.ts needs the same
 * change here.
 */
export default defineContent({
  templates: { swordboss: swordBosses, attrtemp: swordPowers, previewtemp: swordBoxes },
  maps: swordMaps,
  phrases: {
    de_de: {
      'Rust Ghost': 'Rostgeist',
      'Edge Fox': 'Schneidenfuchs',
      'Hilt Golem': 'Heftgolem',
      'Sheath Snake': 'Scheidenschlange',
      'Nine-Blade Demon': 'Neunklingendämon',
    },
  },
  texts,
});
