/*
 * Puts the great looks and their arts into one content definition: templates, attributes, goods,
 * configuration, constants, pictures and texts. The records come from the sample modules, while
 * the interface texts stand here in English and German. The texts serve twice, as data in the
 * definition and as the source of the typed keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { artAttributes, artConfig, artGoods, artPictures, artTemplates, herdCasts } from './sample/arts.ts';
import { greatAttributes, greatGoods, greatTemplates } from './sample/greats.ts';
import { phrases_de } from './sample/phrases_de.ts';

/**
 * Both languages hold the same keys, and a new text needs an entry in each. A `{}` marks where a
 * value goes: `looks_need` with 3 reads "Needs 3 of them". A translation has to keep the mark, or
 * the number is lost, though it may stand elsewhere in the sentence.
 */
const texts = defineTexts({
  en_us: {
    looks_nine: 'The Nine',
    looks_immortals: 'Immortals',
    looks_mounts: 'Mounts',
    looks_knives: 'Knives',
    looks_wings: 'Wings',
    looks_cloths: 'Robes',
    looks_art: 'Art',
    looks_medicine: 'Medicine',
    looks_rules: 'Rules',
    looks_rules_nine:
      'Each of the nine immortals takes one of its seals a grade. Whoever stands in the ranking of one is worshipped by others, and each worship makes it stronger. What they eat helps the one that eats it.',
    looks_mash: 'Mash {}',
    looks_oats: 'Oats {}',
    looks_need: 'Needs {} of them',
    looks_talent_before: 'First comes the talent before it',
    looks_art_strength: 'Strength',
    looks_art_skill: 'Strikes along with every blow of yours',
    looks_art_talent: 'Makes you stronger with every grade',
    looks_art_slot: 'What lies here lends its power to the art',
    looks_art_shrine: 'An immortal that lies here lends its power to the art',
    looks_in_slot: 'In it: {}',
    looks_nothing_fits: 'You have nothing that fits',
  },
  de_de: {
    looks_nine: 'Die Neun',
    looks_immortals: 'Unsterbliche',
    looks_mounts: 'Reittiere',
    looks_knives: 'Messer',
    looks_wings: 'Flügel',
    looks_cloths: 'Gewänder',
    looks_art: 'Kunst',
    looks_medicine: 'Medizin',
    looks_rules: 'Regeln',
    looks_rules_nine:
      'Jeder der neun Unsterblichen braucht für jeden Grad eines seiner Siegel. Wer in einer Rangliste steht, wird von anderen verehrt, und jede Verehrung stärkt ihn. Was einer isst, hilft ihm allein.',
    looks_mash: 'Brei {}',
    looks_oats: 'Hafer {}',
    looks_need: 'Braucht {} davon',
    looks_talent_before: 'Erst kommt das Talent davor',
    looks_art_strength: 'Stärke',
    looks_art_skill: 'Schlägt mit jedem deiner Hiebe zu',
    looks_art_talent: 'Macht dich mit jedem Grad stärker',
    looks_art_slot: 'Was hier liegt, leiht der Kunst seine Kraft',
    looks_art_shrine: 'Liegt hier ein Unsterblicher, leiht er der Kunst seine Kraft',
    looks_in_slot: 'Darin: {}',
    looks_nothing_fits: 'Du hast nichts, was passt',
  },
});

/**
 * Merges the keys of the table above into the shared interface, so a key renamed there changes the
 * type as well and its typed uses have to follow.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Great looks and arts share the same three tables, so their records are joined here. `phrases`
 * brings German alone, whereas `texts` brings both languages.
 */
export default defineContent({
  templates: {
    upgradetemp: [...greatTemplates, ...artTemplates],
    attrtemp: [...greatAttributes, ...artAttributes],
    itemtemp: [...greatGoods, ...artGoods],
  },
  config: artConfig,
  constants: { StaticData: { RELIC_DAMAGE: { base: 20, factor: 0.02 }, SKILL_INFO: herdCasts } },
  pictures: artPictures,
  phrases: { de_de: phrases_de },
  texts,
});
