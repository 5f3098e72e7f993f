/*
 * Gathers what the furnace and the array need as data: templates, configuration, help texts and
 * the words of both languages. The recipes, attributes and menu come from the sample module and
 * are only put under their table names here.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { HelpType } from '#core/tables/HelpType';
import {
  arrayAttributes,
  arrayTemplates,
  furnaceMenu,
  furnacePhrases,
  furnaceRecipes,
  furnaceWords,
} from './sample.ts';

/**
 * Both languages carry the same keys, and a new text belongs in both. The {} in furnace_for takes
 * the name of the food.
 */
const texts = defineTexts({
  en_us: {
    array_title: 'Array of Spirits',
    array_join: 'Join the array',
    array_close: 'Tap to close',
    array_called: 'Your call is out. Others come one by one.',
    furnace_time: 'Cooks for',
    furnace_for: 'On the fire: {}',
    furnace_help: 'Take what your family brings, and it is ready sooner.',
    furnace_enough: 'You hold as much of these as you may eat for now',
    furnace_cold: 'This is no longer on the fire',
  },
  de_de: {
    array_title: 'Geisterfeld',
    array_join: 'Feld verbinden',
    array_close: 'Tippe zum Schließen',
    array_called: 'Dein Ruf ist draußen. Andere kommen nach und nach.',
    furnace_time: 'Kocht',
    furnace_for: 'Auf dem Feuer: {}',
    furnace_help: 'Nimm, was deine Familie bringt, und es ist früher fertig.',
    furnace_enough: 'Davon hast du so viel, wie du zurzeit essen darfst',
    furnace_cold: 'Das steht nicht mehr auf dem Feuer',
  },
});

/**
 * Adds the keys above to the known text keys by interface merging. It exists for the type checker
 * alone.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The help text spells out five places and three joins a day, while the code takes them from
 * POLY_SPIRIT_NUM and god_seat_poly_condition_count. A change there has to be repeated in both
 * languages here.
 */
export default defineContent({
  templates: {
    upgradetemp: [...furnaceRecipes, ...arrayTemplates],
    attrtemp: arrayAttributes,
  },
  config: {
    god_seat_food_alchemy_sontype: furnaceMenu,
    god_seat_food_alchemy_decs: furnaceWords,
  },
  json: {
    desc_json: {
      [HelpType.POLY_SPIRIT_DESC]:
        'Five spirits make an array. Invite others to the empty places. Once all five are there, join them: the array grows by a grade, strengthens you for good and leaves some jade behind. You can do that three times a day.',
    },
    'desc_json@de_de': {
      [HelpType.POLY_SPIRIT_DESC]:
        'Fünf Geister bilden ein Feld. Lade andere auf die leeren Plätze ein. Sind alle fünf da, verbinde sie: Das Feld steigt um einen Grad, stärkt dich für immer und hinterlässt etwas Jade. Das geht dreimal am Tag.',
    },
  },
  phrases: { de_de: furnacePhrases },
  texts,
});
