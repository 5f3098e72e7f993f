/*
 * Supplies the hub's wording: a table of texts in two languages with the same keys, a few German
 * phrases and one chapter constant. The labels are the ones that the tabs in companionTabs.ts
 * name, and hub_together is the name shown on the hub's own scene. Everything leaves through the
 * one default export.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';

const texts = defineTexts({
  en_us: {
    companions_levels: 'Raise',
    companions_stars: 'Stars',
    companions_advance: 'Advance',
    companions_suit: 'Gear',
    companions_battle: 'Battle',
    companions_evolution: 'Evolve',
    companions_gods: 'God Pets',
    companions_arrays: 'Arrays',
    hub_together: 'Together',
  },
  de_de: {
    companions_levels: 'Stufe',
    companions_stars: 'Sterne',
    companions_advance: 'Aufstieg',
    companions_suit: 'Rüstung',
    companions_battle: 'Kampf',
    companions_evolution: 'Entwickeln',
    companions_gods: 'Göttertiere',
    companions_arrays: 'Felder',
    hub_together: 'Gemeinsam',
  },
});

/**
 * Merges the keys of the table into TextKeys, so a new text needs no second entry in a type.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The hub's chapter is taken from IMM_PET_CH, so it moves along when that constant changes.
 */
export default defineContent({
  texts,
  phrases: {
    de_de: {
      'Raise your pets to level 2': 'Bringe deine Tiere auf Stufe 2',
      'Raise your partners to level 2': 'Bringe deine Partner auf Stufe 2',
      'Win a second pet': 'Gewinne ein zweites Tier',
      'Win a third pet': 'Gewinne ein drittes Tier',
      'Raise a pet to three stars': 'Bringe ein Tier auf drei Sterne',
    },
  },
  constants: { StaticData: { FRAME_CHAPTER_CHECK: { [UIConst.CELESTIAL]: StaticData.IMM_PET_CH } } },
});
