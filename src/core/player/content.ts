/*
 * Contributes ten level templates and three messages in English and German, two of which the bag
 * table names for full bags.
 */
import { defineContent, defineTexts, grades, type KeysOf } from '#content/define';

const LEVELS = 10;

const texts = defineTexts({
  en_us: {
    equip_bag_full: 'Your equipment bag is full',
    fairy_bag_full: 'Your bag of fairy items is full',
    nothing_to_smelt: 'There is nothing to smelt',
  },
  de_de: {
    equip_bag_full: 'Deine Ausrüstungstasche ist voll',
    fairy_bag_full: 'Deine Tasche für Feendinge ist voll',
    nothing_to_smelt: 'Es gibt nichts einzuschmelzen',
  },
});

/**
 * Merging the keys into the shared interface makes them known to the compiler.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  // All levels lie on one curve.
  templates: { upgradetemp: grades(LEVELS, 1, 1, () => ({ name: 'Level' })) },
  texts,
});
