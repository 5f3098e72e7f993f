/*
 * Brings the texts, letter templates, dice source and unlock chapter of the festival into the
 * game's content. The constant `CHAPTER` feeds the top bar entry, the screen check and the boss
 * hint alike, so they cannot drift apart. The German phrases are looked up by their English
 * sentence, which makes that wording a key as well as a text.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { anyBoss } from '#content/outputs';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import type { Output } from '#widgets/dialogs/outputs';
import { DICE } from './activities.ts';
import { letters } from './notices.ts';

/**
 * A pair of braces is the slot for a number, so each language needs it in the same keys:
 * `valentines_count` and `valentines_layer_done`.
 */
const texts = defineTexts({
  en_us: {
    valentines_entry: 'Hearts',
    valentines_title: 'Road of Two Hearts',
    valentines_rules:
      'Throw the dice and walk. What lies where you stop is yours. At the end of each layer a present waits, and behind the last one a gate.',
    valentines_roll: 'Throw',
    valentines_gate: 'Open the Gate',
    valentines_end: 'The Gate Is Open',
    valentines_gate_help: 'The higher, the more',
    valentines_more: 'Throw Many',
    valentines_cost: 'One die a throw',
    valentines_count: 'Dice: {}',
    valentines_dice: 'Get Dice',
    valentines_rewards: 'Presents',
    valentines_ranking: 'Ranking',
    valentines_layer: 'Layer',
    valentines_layer_done: 'Layer {} lies behind you',
  },
  de_de: {
    valentines_entry: 'Herzen',
    valentines_title: 'Weg der zwei Herzen',
    valentines_rules:
      'Würfle und geh. Was dort liegt, wo du stehen bleibst, gehört dir. Am Ende jeder Ebene wartet ein Geschenk, und hinter der letzten ein Tor.',
    valentines_roll: 'Würfeln',
    valentines_gate: 'Tor öffnen',
    valentines_end: 'Das Tor ist offen',
    valentines_gate_help: 'Je höher, desto mehr',
    valentines_more: 'Oft würfeln',
    valentines_cost: 'Ein Würfel pro Wurf',
    valentines_count: 'Würfel: {}',
    valentines_dice: 'Mehr Würfel',
    valentines_rewards: 'Geschenke',
    valentines_ranking: 'Rangliste',
    valentines_layer: 'Ebene',
    valentines_layer_done: 'Ebene {} liegt hinter dir',
  },
});

/**
 * Adds the keys above to the known text keys, so that a label naming a missing one fails type
 * checking.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** From this chapter on players hear of it. */
const CHAPTER = 8;

/**
 * Serves as the description and, further down, as the key of its German phrase.
 */
const WAY = 'Some bosses leave one while the road of two hearts is open';
const output: Output = { desc: WAY, way: [anyBoss(CHAPTER)] };

/**
 * The two letter sentences among the phrases repeat those in notices.ts. They must agree to the
 * letter, the `{0}` for the place included, or the German wording is no longer found.
 */
export default defineContent({
  texts,
  templates: { noticetemp: letters },
  json: { output_json: { [DICE]: output } },
  constants: {
    StaticData: {
      TOPTOOL_BAR_CONF: { [TopButtonType.VALENTINES]: { chapter: CHAPTER } },
      FRAME_CHAPTER_CHECK: { [UIConst.VALENTINES]: CHAPTER },
    },
  },
  phrases: {
    de_de: {
      [WAY]: 'Manche Bosse lassen einen liegen, solange der Weg der zwei Herzen offen ist',
      'The road of two hearts': 'Der Weg der zwei Herzen',
      'The lanterns along the road are out. You came {0}. of all who walked it. This comes with it.':
        'Die Laternen am Weg sind aus. Du bist als {0}. von allen angekommen, die ihn gegangen sind. Das hier kommt damit.',
    },
  },
});
