/*
 * Supplies the data behind the festival grounds: texts in two languages, places of icons, pictures
 * and a list of prizes. The texts are defined first and then handed to `defineContent` with the
 * rest; feature entries, skins and the world's activities refer to them by key. A group's number
 * ties the parts together: its place, its `btn` picture and its `festival_group_` name share it,
 * and activities carry it in `p3`. What belongs to a single activity is keyed by `godGift.type` or
 * `market.type` instead, and so follows `activities.ts`.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { godGift, market } from './activities.ts';
import { GOD_GIFT_JUMP } from './jumps.ts';

/**
 * Both languages hold the same keys, so a new text goes into both. `festival_story` speaks of four
 * festivals, as many as `ACTIVITY_ENTRY` has places; a fifth place would make that sentence wrong.
 */
const texts = defineTexts({
  en_us: {
    festival_day: 'Holiday',
    festival_entry: 'Event',
    festival_luck: 'Luck',
    festival_alert: 'It has begun',
    festival_all: 'At the lake',
    festival_bosses: 'Defeat bosses',
    festival_drum_goals: 'Drum Hunt',
    festival_drums: 'Drums',
    festival_elders: 'For old hands',
    festival_exchange: 'Exchange',
    festival_fans: 'Fans',
    festival_feast: 'Feast',
    festival_god_gift: 'Gift',
    festival_god_name: 'God of Wealth',
    festival_god_story: 'The god of wealth passes by, and his sleeves are heavy.',
    festival_group_1: 'Lotus Night',
    festival_group_2: 'Drum Days',
    festival_group_3: "Patrons' Feast",
    festival_group_4: 'Fan Market',
    festival_kills: 'Defeat monsters',
    festival_lotus: 'Lotus',
    festival_lotus_goals: 'Lotus Hunt',
    festival_market: 'Market',
    festival_none: 'The lanterns are being lit. Come back tomorrow.',
    festival_patrons: 'Thanks to patrons',
    festival_prizes: 'To be won this week',
    festival_recharge: 'Recharge',
    festival_story:
      'Four festivals take turns on the lake. Whoever hunts and trades there goes home with more than lanterns.',
    festival_theme: 'What is on?',
    festival_title: 'Festivals',
    festival_visit: 'To the festivals',
  },
  de_de: {
    festival_day: 'Feiertag',
    festival_entry: 'Ereignis',
    festival_luck: 'Glück',
    festival_alert: 'Es geht los',
    festival_all: 'Am See',
    festival_bosses: 'Besiege Bosse',
    festival_drum_goals: 'Trommeljagd',
    festival_drums: 'Trommeln',
    festival_elders: 'Für alte Hasen',
    festival_exchange: 'Tausch',
    festival_fans: 'Fächer',
    festival_feast: 'Festmahl',
    festival_god_gift: 'Gabe',
    festival_god_name: 'Gott des Reichtums',
    festival_god_story: 'Der Gott des Reichtums kommt vorbei, und seine Ärmel sind schwer.',
    festival_group_1: 'Lotusnacht',
    festival_group_2: 'Trommeltage',
    festival_group_3: 'Gönnerfest',
    festival_group_4: 'Fächermarkt',
    festival_kills: 'Besiege Monster',
    festival_lotus: 'Lotus',
    festival_lotus_goals: 'Lotusjagd',
    festival_market: 'Markt',
    festival_none: 'Die Laternen werden gerade angezündet. Komm morgen wieder.',
    festival_patrons: 'Dank den Gönnern',
    festival_prizes: 'Diese Woche zu gewinnen',
    festival_recharge: 'Lade auf',
    festival_story:
      'Vier Feste wechseln sich am See ab. Wer dort jagt und handelt, geht mit mehr als Laternen nach Hause.',
    festival_theme: 'Was ist los?',
    festival_title: 'Feste',
    festival_visit: 'Zu den Festen',
  },
});

declare module '#core/text/textKeys' {
  // `KeysOf` brings in the members, so the body stays empty. It has to be an interface, because a
  // type alias can't merge with the `TextKeys` of the module.
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The places are JSON strings because `entryLayout.ts` parses them out of the config. A group
 * without a place gets no icon and lights no dot on the grounds: holidays 5 to 10 have a button in
 * the bar, but no place here. The gift comes out under key 31003 with `gotype` 2401, the jump that
 * opens `CARD_SHOP`. Its `relic/31003.png` is the path that `getFunnyIconByTid` makes from the
 * type.
 */
export default defineContent({
  texts,
  config: {
    // Along the road of the picture behind them.
    ACTIVITY_ENTRY: JSON.stringify({
      1: { x: 51, y: 400 },
      2: { x: 281, y: 322 },
      3: { x: 61, y: 232 },
      4: { x: 271, y: 152 },
    }),
    ACTIVITY_ENTRY_2: JSON.stringify({ [godGift.type]: { x: 116, y: 70, gotype: GOD_GIFT_JUMP } }),
  },
  pictures: {
    'relic/funny_alert_bg.png': 'scene/peach-gate-lantern-alert.jpg',
    'icons/activityentry/bg1.png': 'scene/road_peach-pagoda-120.520-350.442-130.352-340.272-185.190.jpg',
    'icons/activityentry/btn1.png': 'relic/lotus.png',
    'icons/activityentry/btn2.png': 'relic/drum.png',
    'icons/activityentry/btn3.png': 'relic/dumplings.png',
    'icons/activityentry/btn4.png': 'relic/fan.png',
    [`icons/activityentry/${godGift.type}.png`]: 'relic/wealth-god.png',
    [`relic/${godGift.type}.png`]: 'relic/wealth-god.png',
    [`relic/${market.type}.png`]: 'relic/fan.png',
  },
  templates: {
    previewtemp: {
      festival_prizes: `${StaticData.TIPS_GOODS_102401601},100|500100003,1|500100004,1|390304601,1`,
    },
  },
});
