/*
 * Gathers the event's texts, templates, maps and settings into one content definition. The rows
 * come from sample.ts and the counts from rules.ts, so that the data has the shape in which the
 * rules read it.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { UIConst } from '#core/tables/UIConst';
import { COPIES, SECOND } from './rules.ts';
import { bosses, CRUMB, madeFor, maps, phrases, powersOf, previews } from './sample.ts';

/**
 * Both languages need the same keys. The braces in mouse_sweep are the place for the VIP grade.
 */
const texts = defineTexts({
  en_us: {
    mouse_title: 'Gold Mouse',
    mouse_entry: 'Mouse',
    mouse_copies: 'Tunnels',
    mouse_wheels: 'Cheese',
    mouse_stage: 'Step',
    mouse_power: 'Power needed',
    mouse_sweep: 'VIP {} sends a cat',
    mouse_turn: 'Cut a piece',
  },
  de_de: {
    mouse_title: 'Goldmaus',
    mouse_entry: 'Maus',
    mouse_copies: 'Gänge',
    mouse_wheels: 'Käse',
    mouse_stage: 'Stufe',
    mouse_power: 'Nötige Kraft',
    mouse_sweep: 'VIP {} schickt eine Katze',
    mouse_turn: 'Stück abschneiden',
  },
});

/**
 * Makes the keys above known to the type checker wherever a text key is expected.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The two power lists belong to the event's variants, as powerOf picks them. A turn costs as many
 * crumbs as the copy's number, so 3 for copy 3. The chapter set for the frame is madeFor(1, 0),
 * which is 22.
 */
export default defineContent({
  texts,
  templates: {
    goldmousepveboss: bosses,
    previewtemp: previews,
    itemtemp: [
      {
        tid: CRUMB,
        name: 'Golden Crumb',
        icon: 'honey-cake',
        qua: 5,
        desc: 'Where there is one, there is a wheel of cheese.',
        outsrc: 'The tunnels of the gold mouse',
      },
    ],
  },
  maps,
  config: {
    GOLD_MOUSE_CAP_CONFIG: powersOf(1),
    GOLD_MOUSE_CAP_CONFIG_1: powersOf(SECOND),
    GOLD_MOUSE_DRAW_COST: Array.from({ length: COPIES }, (_, index) => [CRUMB, index + 1]),
  },
  constants: { StaticData: { FRAME_CHAPTER_CHECK: { [UIConst.GOLDEN_MOUSE]: madeFor(1, 0) } } },
  json: { output_json: { [CRUMB]: { way: [{ name: 'Gold mouse', frame: UIConst.GOLDEN_MOUSE }] } } },
  phrases: {
    de_de: {
      ...phrases,
      'Golden Crumb': 'Goldener Krümel',
      'Where there is one, there is a wheel of cheese.': 'Wo einer liegt, ist der Käselaib nicht weit.',
      'The tunnels of the gold mouse': 'Die Gänge der Goldmaus',
      'Gold mouse': 'Goldmaus',
    },
  },
});
