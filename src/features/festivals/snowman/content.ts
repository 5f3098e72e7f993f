/*
 * Gathers the fixed content of the snow man and the feast of lights: interface texts in two
 * languages, the two items, the feast's tasks and points, the letters, and the chapter that opens
 * buttons and frames. Two ways of translating meet here. Interface texts are looked up by key,
 * while names, descriptions, task titles and letters are English phrases that serve as keys of the
 * German table themselves. Ids and the chapter come from `sample.ts`, so the world's drops and
 * prices speak of the same items. All of it leaves through the one definition at the end.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { anyBoss } from '#content/outputs';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import type { Output } from '#widgets/dialogs/outputs';
import { notices } from './notices.ts';
import { CHAPTER, feastPoints, feastTasks, SNOWBALL, WAX } from './sample.ts';

/**
 * Both languages carry the same keys, and a translation must keep the number and order of the `{}`
 * slots: `snowman_next` has the amount first and the name of the part second. German writes
 * singular and plural as `{Schneeball|Schneebälle}` right after the number. `snowman_parts` is one
 * text cut by bars, with ten names in each language, as many as there are boxes, so a part added
 * or dropped in one language shifts the names behind it.
 */
const texts = defineTexts({
  en_us: {
    snowman_all: 'All players gave {} {}',
    snowman_entry: 'Snow Man',
    snowman_title: 'Snow Man',
    snowman_active: 'Build',
    snowman_gift: 'Gifts',
    snowman_group: 'Together',
    snowman_rank: 'Ranking',
    snowman_help: 'How To',
    snowman_direct: 'Baskets',
    snowman_add_up: 'Thanks',
    snowman_name: 'Mister Frost',
    snowman_unit: 'Snowballs',
    snowman_throw: 'Throw {} Snowballs',
    snowman_next: '{} more for: {}',
    snowman_parts: 'Feet|Belly|Head|Eyes|Nose|Buttons|Arms|Scarf|Hat|Lantern',
    snowman_rules:
      'Bosses leave snowballs.{}Throw them, and he grows. With every tenth he gets something to wear, and a box opens for everybody on the server.{}Keep the hat for last.',
    snowman_gift_rules: 'For what you have thrown yourself. Take one of the three.',
    snowman_given: 'Snowballs thrown',
    snowman_group_rules: 'The more snow all of you throw, the more there is to buy.',
    snowman_direct_rules: 'Somebody has left baskets at the edge of the snow.',
    snowman_basket_free: 'Somebody Forgot This',
    snowman_basket_small: 'Small Basket',
    snowman_basket_large: 'Large Basket',
    snowman_basket_sledge: 'A Whole Sledge',
    snowman_add_up_rules: 'Whoever recharges while it snows finds something here.',
    snowman_charge: 'Recharged',
    group_buy_closed: 'Opens at {}',
    group_buy_from: 'Opens at {}',
    holiday_entry: 'Candles',
    holiday_hall_entry: 'Lights',
    holiday_tasks: 'Candles',
    holiday_points: '{} Sparks',
    holiday_gain: '+{}',
    holiday_tasks_rules: 'Every task gives sparks. Every candle needs some.',
    holiday_group: 'Lamp Shop',
    holiday_group_rules: 'The more lamps burn, the more the shop puts out.',
    holiday_turntable: 'Wheel of Lights',
    holiday_turntable_rules: 'Eight prizes, and each is won once. The first turn is free.',
    holiday_turn: 'Turn',
    holiday_recycle: 'Wax',
    holiday_recycle_rules: 'Bosses have a lot of candle ends. Nobody knows why.',
  },
  de_de: {
    snowman_all: 'Alle Spieler gaben {} {}',
    snowman_entry: 'Schnee',
    snowman_title: 'Schneemann',
    snowman_active: 'Bauen',
    snowman_gift: 'Geschenke',
    snowman_group: 'Gemeinsam',
    snowman_rank: 'Rangliste',
    snowman_help: 'So geht es',
    snowman_direct: 'Körbe',
    snowman_add_up: 'Danke',
    snowman_name: 'Meister Frost',
    snowman_unit: 'Schneebälle',
    snowman_throw: '{} {Schneeball|Schneebälle} werfen',
    snowman_next: 'Noch {} für: {}',
    snowman_parts: 'Füße|Bauch|Kopf|Augen|Nase|Knöpfe|Arme|Schal|Hut|Laterne',
    snowman_rules:
      'Bosse lassen Schneebälle liegen.{}Wirf sie, und er wächst. Mit jedem Zehntel bekommt er etwas anzuziehen, und für alle auf dem Server öffnet sich eine Kiste.{}Den Hut bekommt er spät.',
    snowman_gift_rules: 'Für das, was du selbst geworfen hast. Nimm eines von dreien.',
    snowman_given: 'Geworfene Schneebälle',
    snowman_group_rules: 'Je mehr Schnee ihr alle werft, desto mehr gibt es zu kaufen.',
    snowman_direct_rules: 'Jemand hat am Rand des Schnees Körbe abgestellt.',
    snowman_basket_free: 'Hat jemand vergessen',
    snowman_basket_small: 'Kleiner Korb',
    snowman_basket_large: 'Großer Korb',
    snowman_basket_sledge: 'Ein ganzer Schlitten',
    snowman_add_up_rules: 'Wer auflädt, solange es schneit, findet hier etwas.',
    snowman_charge: 'Aufgeladen',
    group_buy_closed: 'Öffnet bei {}',
    group_buy_from: 'Öffnet bei {}',
    holiday_entry: 'Kerzen',
    holiday_hall_entry: 'Lichter',
    holiday_tasks: 'Kerzen',
    holiday_points: '{} {Funke|Funken}',
    holiday_gain: '+{}',
    holiday_tasks_rules: 'Jede Aufgabe gibt Funken. Jede Kerze braucht welche.',
    holiday_group: 'Lampenladen',
    holiday_group_rules: 'Je mehr Lampen brennen, desto mehr stellt der Laden heraus.',
    holiday_turntable: 'Lichterrad',
    holiday_turntable_rules: 'Acht Preise, und jeden gewinnt man einmal. Die erste Drehung ist umsonst.',
    holiday_turn: 'Drehen',
    holiday_recycle: 'Wachs',
    holiday_recycle_rules: 'Bosse haben viele Kerzenstummel. Niemand weiß, warum.',
  },
});

/**
 * Types only: merging the keys into `TextKeys` lets the compiler check a label such as
 * `snowman_active` where a feature names it. A key removed above then fails to compile at its
 * users.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The sentence is both what players read and, as a computed key, its own entry in `de_de`.
 * Rewording it here therefore keeps the translation attached, which the literal phrases below
 * cannot do.
 */
const SNOW_WAY = 'Bosses leave some while the snow man is built';
const WAX_WAY = 'Bosses leave some during the feast of lights';
/**
 * Describes where an item comes from: one sentence, and a single way that leads to any boss, bound
 * to the same chapter as the buttons.
 */
const outputOf = (desc: string): Output => ({
  desc,
  way: [anyBoss(CHAPTER)],
});

/**
 * Name and description are looked up as phrases, so each has to stand in `de_de` letter by letter.
 */
const items = [
  {
    tid: SNOWBALL,
    name: 'Snowball',
    icon: 'snowflake-1',
    qua: 2,
    desc: 'Round, cold, and wants to be thrown.',
  },
  { tid: WAX, name: 'Candle End', icon: 'candle-holder', qua: 2, desc: 'It still smells of honey.' },
];

/**
 * The keys must equal the English source exactly, down to commas and full stops. The sources are
 * spread: items above, task titles in `sample.ts`, letters in `notices.ts`. `{0}` is the rank and
 * has to survive in the translation.
 */
const de_de = {
  Snowball: 'Schneeball',
  'Round, cold, and wants to be thrown.': 'Rund, kalt, und will geworfen werden.',
  'Candle End': 'Kerzenstummel',
  'It still smells of honey.': 'Er riecht noch nach Honig.',
  [SNOW_WAY]: 'Bosse lassen welche liegen, solange der Schneemann gebaut wird',
  [WAX_WAY]: 'Bosse lassen welche liegen, solange das Fest der Lichter dauert',
  'Win 5 boss fights': 'Gewinne 5 Bosskämpfe',
  'Beat 300 monsters': 'Besiege 300 Monster',
  'Smelt 20 pieces of gear': 'Schmilz 20 Ausrüstungsteile ein',
  'Strengthen gear 10 times': 'Verstärke 10-mal Ausrüstung',
  'Cast 10 great arts': 'Wirke 10 große Künste',
  'The snow man': 'Der Schneemann',
  'He has melted, but his hat is still here. You are number {0} of all who threw snow. This comes with it.':
    'Er ist geschmolzen, aber sein Hut ist noch da. Du bist Nummer {0} von allen, die Schnee geworfen haben. Das hier gehört dazu.',
  'He has melted. Your server is number {0} of all that built one. Everybody gets this for it.':
    'Er ist geschmolzen. Dein Server ist Nummer {0} von allen, die einen gebaut haben. Dafür bekommen alle das hier.',
};

const { SNOWMAN, HOLIDAY_S, HOLIDAYBUY } = TopButtonType;

/**
 * Buttons and frames get their chapter from the same constant in two tables. Raising only one
 * would show a button whose frame is still shut, or open a frame that has no button. The task rows
 * point to `previewtemp` by their `p3`, so `feastTasks` and `feastPoints` belong together.
 */
export default defineContent({
  templates: {
    itemtemp: items,
    tasktemp: feastTasks,
    previewtemp: feastPoints,
    noticetemp: notices,
  },
  constants: {
    StaticData: {
      TOPTOOL_BAR_CONF: Object.fromEntries(
        [SNOWMAN, HOLIDAY_S, HOLIDAYBUY].map((type) => [type, { chapter: CHAPTER }]),
      ),
      FRAME_CHAPTER_CHECK: { [UIConst.SNOW_MAN]: CHAPTER, HolidayFrame: CHAPTER },
    },
  },
  json: { output_json: { [SNOWBALL]: outputOf(SNOW_WAY), [WAX]: outputOf(WAX_WAY) } },
  texts,
  phrases: { de_de },
});
