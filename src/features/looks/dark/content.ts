/*
 * Gathers what the dark series adds to the game's content: templates, skill data, pictures,
 * phrases and its own texts in two languages. The tables come from the sample module and are only
 * put under their names here, while the texts are written out in place.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { darkAttributes, darkCasts, darkGoods, darkPhrases, darkPictures, darkTemplates } from './sample.ts';

/**
 * Both languages carry the same keys. The braces take the value given with the key, so 2 yields
 * "must have grade 2".
 */
const texts = defineTexts({
  en_us: {
    dark_fight: 'In battle',
    dark_form: 'Dark Form',
    dark_form_note: 'Each suit in battle lends it a skill',
    dark_form_rules:
      'In a fight, its button stands on the skill bar. For some seconds you are the night itself, and each suit here has a blow of its own. Then the night rests.',
    dark_power_held: 'Dark Power',
    dark_suits: 'Dark Suits',
    dark_suit_waits: 'Cloth, weapon and wings must have grade {}',
  },
  de_de: {
    dark_fight: 'Im Kampf',
    dark_form: 'Dunkle Gestalt',
    dark_form_note: 'Jedes Set im Kampf leiht ihr eine Kunst',
    dark_form_rules:
      'Im Kampf steht ihr Knopf in der Leiste der Künste. Für einige Sekunden bist du die Nacht selbst, und jedes Set hier hat einen eigenen Hieb. Dann ruht die Nacht.',
    dark_power_held: 'Nachtkraft',
    dark_suits: 'Dunkle Sets',
    dark_suit_waits: 'Gewand, Waffe und Schwingen brauchen Grad {}',
  },
});

/**
 * Lets the type checker accept these keys wherever a text key is wanted; a key added above joins
 * by itself.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  templates: { upgradetemp: darkTemplates, attrtemp: darkAttributes, itemtemp: darkGoods },
  constants: { StaticData: { SKILL_INFO: darkCasts, DARK_FORM_DAMAGE: { level: 1000, power: 2 } } },
  pictures: darkPictures,
  phrases: { de_de: darkPhrases },
  texts,
});
