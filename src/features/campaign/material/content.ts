/*
 * Gathers the data behind the copies of materials: templates, spoils and maps built in the sample,
 * lists of power, the bonus for rebirths, and texts in two languages. The rules read the lists
 * back from the configuration by place or by grade, so their order matters. Both languages hold
 * the same text keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { materialCopies, materialMaps, materialSpoils } from './sample.ts';

const texts = defineTexts({
  en_us: {
    copy_materials: 'Materials',
    copy_level: 'Lv. {}',
    copy_bonus: 'Loot +{}%',
    copy_bonus_next: 'From rebirth {}: loot +{}%',
    copy_left: '{} left',
    copy_weak: 'Your power is still too low to sweep what is left',
  },
  de_de: {
    copy_materials: 'Material',
    copy_level: 'St. {}',
    copy_bonus: 'Beute +{}%',
    copy_bonus_next: 'Ab Wiedergeburt {}: +{}%',
    copy_left: 'noch {}',
    copy_weak: 'Für den Rest reicht deine Kraft noch nicht',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Grades run from 0 to 29. Grades 0 to 3 give a bonus of 1, grade 4 gives 2 and grade 29 gives 10.
 */
const REBIRTHS = 30;

/**
 * powerNeed reads the lists of power by place. At level 4 a sweep looks at place 3, which is
 * 20,000 for materials, and a fight at place 4, which is 40,000.
 */
export default defineContent({
  templates: {
    mtcamp: materialCopies,
    previewtemp: { ...materialSpoils, '402_9': '300100005,2|300100006,1|500100004,1' },
  },
  maps: materialMaps,
  config: {
    // By the levels of the copies: whoever raises them has grown as well.
    MATERIAL_COMBAT_CAPABILITY: [0, 0, 0, 20_000, 40_000, 60_000],
    CASTING_SPIRIT: [40_000, 40_000, 40_000, 50_000, 70_000, 90_000],
    WAR_SPIRIT: [60_000, 60_000, 60_000, 70_000, 90_000, 120_000],
    FEATS_EARNINGS_ADD: Array.from({ length: REBIRTHS }, (_, grade) => [
      grade,
      1 + Math.floor(Math.max(0, grade - 1) / 3),
    ]),
  },
  phrases: {
    de_de: {
      'Fight in the trials for materials': 'Kämpf in den Prüfungen um Material',
      'Whetstone Cave': 'Wetzsteinhöhle',
      'Library of Dust': 'Staubige Bibliothek',
      'Herb Valley': 'Kräutertal',
      'Soul Lake': 'Seelensee',
      'War Barrow': 'Kriegsgrab',
    },
  },
  texts,
});
