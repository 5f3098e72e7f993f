/*
 * Supplies the texts of the reward hall in two languages and the goods that each step previews.
 * The goods are written into one table while the module loads, under keys made of a box number and
 * a step counted from 1. Cells look their goods up by that key, so the order of each list is the
 * order of the steps. The box numbers come from the ladders, which ties previews and claims
 * together.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { ladders, SIGN_DAYS } from './ladders.ts';
import { WEEK_CARD } from './weekCard.ts';

/**
 * Both languages need the same keys and the same number of {} places, as the views fill them
 * without knowing the language.
 */
const texts = defineTexts({
  en_us: {
    hall_title: 'Rewards',
    hall_login: 'Visits',
    hall_online: 'Time',
    hall_bank: 'Bank',
    hall_sign: 'Seals',
    hall_landing: 'Welcome',
    hall_week_card: 'Week card',
    hall_tomorrow: 'Come back tomorrow for more',
    hall_landing_over: 'All seven are yours. Good to have you here!',
    hall_next_step: 'Next reward: {}',
    hall_login_note: 'A gift for each day on which you visit',
    hall_online_note: 'Gifts for the time that you spend here today',
    hall_next_pack: 'The next gift opens in {}',
    hall_minutes: '{} min',
    hall_level: 'Level {}',
    hall_plan_days: 'By days',
    hall_plan_levels: 'By levels',
    hall_plan_feats: 'By feats',
    hall_feats: '{} feats',
    hall_invest: 'Invest {} jade',
    hall_invest_ask: 'Invest {} jade? It pays back more than that, step by step.',
    hall_terms: 'From VIP {} on',
    hall_buy_card: 'Get the card',
    hall_row_title: 'Day after day',
    hall_row: 'In a row',
    hall_sign_entry: 'Sign in',
    hall_stone: 'Stones',
    hall_stone_note: 'Every boss you beat cracks the stones of the day',
    hall_stone_need: '{} {boss|bosses}',
    hall_stone_left: 'Bosses until the next stone breaks: {}',
    hall_stone_break: 'Break it open',
    hall_parcel: 'Parcel',
  },
  de_de: {
    hall_title: 'Prämien',
    hall_login: 'Besuche',
    hall_online: 'Zeit',
    hall_bank: 'Bank',
    hall_sign: 'Siegel',
    hall_landing: 'Willkommen',
    hall_week_card: 'Wochenkarte',
    hall_tomorrow: 'Komm morgen wieder, es gibt mehr',
    hall_landing_over: 'Alle sieben sind dein. Schön, dass du da bist!',
    hall_next_step: 'Nächste Belohnung: {}',
    hall_login_note: 'Ein Geschenk für jeden Tag, an dem du da bist',
    hall_online_note: 'Geschenke für die Zeit, die du heute hier bist',
    hall_next_pack: 'Das nächste Geschenk öffnet in {}',
    hall_minutes: '{} Min.',
    hall_level: 'Stufe {}',
    hall_plan_days: 'Nach Tagen',
    hall_plan_levels: 'Nach Stufen',
    hall_plan_feats: 'Nach Taten',
    hall_feats: '{} Taten',
    hall_invest: '{} Jade anlegen',
    hall_invest_ask: '{} Jade anlegen? Schritt für Schritt kommt mehr zurück.',
    hall_terms: 'Ab VIP {}',
    hall_buy_card: 'Karte holen',
    hall_row_title: 'Tag um Tag',
    hall_row: 'In Folge',
    hall_sign_entry: 'Tagessiegel',
    hall_stone: 'Steine',
    hall_stone_note: 'Jeder besiegte Boss bekommt die Steine des Tages weiter auf',
    hall_stone_need: '{} {Boss|Bosse}',
    hall_stone_left: 'Bosse bis zum nächsten Stein: {}',
    hall_stone_break: 'Aufbrechen',
    hall_parcel: 'Paket',
  },
});

/**
 * Adds these keys to the shared type, so a new text has to be entered in the tables above and
 * nowhere else.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const { TID_JADE_ID, TID_GOLD_ID, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO } = StaticData;

const previewtemp: Record<string, string> = {};
/**
 * The third entry of the login box becomes the key box_3 with the value "tid,20". Calling this
 * twice for one type would overwrite the earlier entries.
 */
function rewards(type: number, goods: readonly (readonly [tid: number, count: number])[]): void {
  for (const [index, [tid, count]] of goods.entries())
    previewtemp[`${type}_${index + 1}`] = `${tid},${count}`;
}

// One entry for each of the seven log-in days that RewardHallLoginQevItem asks for by number.
rewards(ladders.login.box, [
  [TID_GOLD_ID, 5000],
  [TID_GOODS_2, 10],
  [TID_JADE_ID, 20],
  [ENCHANT_STONE, 2],
  [TID_GOODS_2, 20],
  [TID_STAR_1, 1],
  [TID_JADE_ID, 60],
]);
rewards(ladders.online.box, [
  [TID_GOLD_ID, 2000],
  [TID_GOODS_2, 5],
  [ENCHANT_STONE, 1],
  [TID_JADE_ID, 10],
  [TID_STAR_1, 1],
]);
// Three entries, to match the three pictures that StoneCell picks by the index of the cell.
rewards(ladders.wealth.box, [
  [TID_JADE_ID, 20],
  [TID_JADE_ID, 50],
  [TID_JADE_ID, 120],
]);
// Seven entries, as hall_landing_over speaks of seven gifts.
rewards(ladders.landing.box, [
  [TID_JADE_ID, 50],
  [TID_GOODS_2, 30],
  [ENCHANT_STONE, 3],
  [TID_JADE_ID, 80],
  [TID_STAR_1, 2],
  [TID_GOODS_2, 60],
  [EUQIP_EVO, 5],
]);
/** For days in a row. */
const CONTINUE_LAND = 534;
rewards(CONTINUE_LAND, [
  [TID_GOLD_ID, 2000],
  [TID_GOODS_2, 5],
  [ENCHANT_STONE, 1],
  [TID_GOODS_2, 10],
  [TID_JADE_ID, 20],
  [TID_GOODS_2, 15],
  [TID_STAR_1, 1],
]);
/**
 * The length of this list is also the length of the cycle below, so another entry would shift all
 * later weeks.
 */
const daily = [
  [TID_GOLD_ID, 3000],
  [TID_GOODS_2, 5],
  [ENCHANT_STONE, 1],
  [TID_JADE_ID, 10],
  [TID_GOLD_ID, 6000],
  [TID_GOODS_2, 10],
  [TID_STAR_1, 1],
] as const;
/** Each week brings the same, and more of it. */
rewards(
  ladders.sign.box,
  Array.from({ length: SIGN_DAYS }, (_, index) => {
    // Index 8 is the ninth day: 8 % 7 picks the second entry, 5 pieces, and the whole part of 8 /
    // 7 is 1, so the count is 5 * 2 = 10.
    const [tid, count] = daily[index % daily.length];
    return [tid, count * (1 + Math.trunc(index / daily.length))] as const;
  }),
);
// These add up to 1100 jade. hall_invest_ask promises more back than is paid, so the price of the
// plan has to stay below that sum.
rewards(
  ladders.bankgold.box,
  [100, 100, 120, 140, 160, 180, 300].map((count) => [TID_JADE_ID, count] as const),
);
// Eight steps, 2700 jade in all.
rewards(
  ladders.bankgrow.box,
  [150, 200, 250, 300, 350, 400, 450, 600].map((count) => [TID_JADE_ID, count] as const),
);
// Six steps, 5000 jade in all.
rewards(
  ladders.bankgrow1.box,
  [400, 600, 800, 900, 1000, 1300].map((count) => [TID_JADE_ID, count] as const),
);
// Written directly, because rewards() puts a single kind of goods under a key and here two are
// joined by "|". Day 1 has 50 jade and 10 of the other goods, day 7 has 110 and 70.
for (let day = 1; day <= 7; day++)
  previewtemp[`${WEEK_CARD}_${day}`] = `${TID_JADE_ID},${40 + 10 * day}|${TID_GOODS_2},${10 * day}`;

export default defineContent({ texts, templates: { previewtemp } });
