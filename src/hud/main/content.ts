/*
 * Supplies the labels of the bars in English and German under the same keys, and sets one
 * constant. The dock's skin and its table of doors refer to these keys by name.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    bar_bag: 'Bag',
    bar_charge_card: 'You hold a recharge card',
    bar_companions: 'Companions',
    bar_first_charge: 'First gift',
    bar_forge: 'Forge',
    bar_god_script: 'Scripts',
    bar_role: 'Character',
    bar_smelt_all: 'Smelt all',
  },
  de_de: {
    bar_bag: 'Tasche',
    bar_charge_card: 'Du hast eine Aufladekarte',
    bar_companions: 'Gefährten',
    bar_first_charge: 'Erstgabe',
    bar_forge: 'Schmiede',
    bar_god_script: 'Schriften',
    bar_role: 'Figur',
    bar_smelt_all: 'Schmelzen',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * MainToolBar tests for a chapter above BIG_SKILL_CH, so with 0 the skill is open from chapter 1.
 */
export default defineContent({
  // The first big skill is known from the start, and the first hour asks for it.
  constants: { StaticData: { BIG_SKILL_CH: 0 } },
  texts,
});
