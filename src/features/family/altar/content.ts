/*
 * Defines the altar's texts in English and German under the same keys. Callers fill the braces in
 * order: 'Today {}/{}' with 3 left of 5 reads 'Today 3/5', so a translation has to keep the order
 * of the values.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    family_altar_felt: 'You feel it up to grade {} so far: a grade more every 10 chapters.',
    family_altar_gives: 'Strength',
    family_altar_raise: 'Raise the altar',
    family_gift_left: 'Today {}/{}',
    family_gift_worth: '+{}',
    family_treasury_holds: 'For the next grade: {} / {}',
    family_week: 'Offered this week: {}',
    family_week_all: 'Rewards',
  },
  de_de: {
    family_altar_felt: 'Du spürst ihn bisher bis Grad {}: alle 10 Kapitel einen mehr.',
    family_altar_gives: 'Stärke',
    family_altar_raise: 'Altar aufwerten',
    family_gift_left: 'Heute {}/{}',
    family_gift_worth: '+{}',
    family_treasury_holds: 'Für den nächsten Grad: {} / {}',
    family_week: 'Diese Woche geopfert: {}',
    family_week_all: 'Belohnungen',
  },
});

/**
 * Derives the key type from the texts above, so a new key needs no second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
