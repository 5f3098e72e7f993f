/*
 * Supplies the data of the hall: texts in English and German, template rows for rewards, peak
 * grades, the voucher and its sale, and the pictures of the perks. The rows are built once, when
 * the module loads, from the lists of time cards and the constants. Several parts are joined by
 * position or by a number in a key, so the order of those lists matters.
 */
import { defineContent, defineTexts, grades, type KeysOf, type Row, reserveIds } from '#content/define';
import { ShopType } from '#core/shop/rules';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { PeakPerk } from './peak.ts';
import { TIME_CARDS, timeCards } from './timeCards.ts';

/**
 * The numbers in a perk's key are the type and id that signs uses for its picture, so
 * card_perk_1_3 goes with '1_3'. A {} is filled with a value, and the pair in {day|days} holds the
 * forms for one and for several, which each language words itself.
 */
const texts = defineTexts({
  en_us: {
    privileges_entry: 'Privileges',
    privilege_title: 'Privileges',
    privilege_entry: 'Cards',
    privilege_tab: 'Privileges',
    privilege_goods: 'With the card',
    privilege_yours: 'This card is yours',
    card_perk_1_1: 'Sweep the material dungeons',
    card_perk_1_2: 'Sweep the team dungeons',
    card_perk_1_3: '{}% more coins, also while you are away',
    card_perk_1_4: 'Beat fallen realm bosses again at once',
    card_perk_2_1: 'Lasts {} {day|days}',
    card_perk_2_2: 'Never ends',
    card_perk_2_3: '{} jade a day',
    card_perk_2_4: '{} jade in all',
    card_perk_3_5: 'Be taken to realm bosses',
    card_perk_3_6: 'Be taken to devil bosses',
    card_perk_3_7: 'Be taken to palace bosses',
    card_perk_3_8: 'Be taken to dragon mines',
    card_perk_3_9: 'Be taken to the great arena',
    card_perk_3_10: "Be taken to your family's boss",
    time_tab: 'Time cards',
    time_week: 'Week Card',
    time_month: 'Month Card',
    time_lasting: 'Lasting Card',
    time_goods: 'On each day',
    time_taken: "You have today's jade",
    peak_tab: 'Peak',
    peak_once: 'At once',
    peak_perk_1: 'Coins',
    peak_perk_2: 'Attack',
    peak_perk_3: 'Life',
  },
  de_de: {
    privileges_entry: 'Vorrechte',
    privilege_title: 'Vorrechte',
    privilege_entry: 'Karten',
    privilege_tab: 'Vorrechte',
    privilege_goods: 'Mit der Karte',
    privilege_yours: 'Diese Karte gehört dir',
    card_perk_1_1: 'Materialverliese überspringen',
    card_perk_1_2: 'Gruppenverliese überspringen',
    card_perk_1_3: '{}% mehr Münzen, auch während du weg bist',
    card_perk_1_4: 'Gefallene Reichsbosse sofort noch einmal besiegen',
    card_perk_2_1: 'Gilt {} {Tag|Tage}',
    card_perk_2_2: 'Endet nie',
    card_perk_2_3: 'Jeden Tag {} Jade',
    card_perk_2_4: 'Zusammen {} Jade',
    card_perk_3_5: 'Zu Reichsbossen gebracht werden',
    card_perk_3_6: 'Zu Teufelsbossen gebracht werden',
    card_perk_3_7: 'Zu Palastbossen gebracht werden',
    card_perk_3_8: 'Zu Drachenminen gebracht werden',
    card_perk_3_9: 'In die große Arena gebracht werden',
    card_perk_3_10: 'Zum Boss der Familie gebracht werden',
    time_tab: 'Zeitkarten',
    time_week: 'Wochenkarte',
    time_month: 'Monatskarte',
    time_lasting: 'Dauerkarte',
    time_goods: 'An jedem Tag',
    time_taken: 'Die Jade von heute hast du',
    peak_tab: 'Gipfel',
    peak_once: 'Sofort',
    peak_perk_1: 'Münzen',
    peak_perk_2: 'Angriff',
    peak_perk_3: 'Leben',
  },
});

declare module '#core/text/textKeys' {
  // Makes these keys part of the shared type, so a new text has to be added above before typed
  // code can name it.
  interface TextKeys extends KeysOf<typeof texts> {}
}

const { TID_JADE_ID, TIPS_GOODS_340201502: VOUCHER } = StaticData;
/**
 * The kind of money in the shop row below. Jade as goods goes by TID_JADE_ID instead, and the two
 * numbers must not be mixed.
 */
const JADE = 6;

const PEAK_GRADES = 10;
/**
 * The needgp column runs 0, 200, 400 and so on to 1800 for grade 10, so the first grade asks for
 * no points.
 */
function peakGrade(grade: number): Row {
  // Joining the outer list by a bar turns each inner list into text with commas. Grade 3 thus
  // gives 150 for coins and 29 for both attack and life, each followed by 1, and needs 400 points.
  const perks = [
    [PeakPerk.COINS, 50 * grade, 1],
    [PeakPerk.ATTACK, 17 + 4 * grade, 1],
    [PeakPerk.LIFE, 17 + 4 * grade, 1],
  ];
  // A holder who comes every day rises about once a month.
  return { needgp: 200 * (grade - 1), p5: perks.join('|') };
}

/** Their signs, by type and id. */
const signs = {
  '1_1': 'magic-broom',
  '1_2': 'three-friends',
  '1_3': 'two-coins',
  '1_4': 'sprint',
  '2_1': 'hourglass',
  '2_2': 'infinity',
  '2_3': 'emerald',
  '2_4': 'gems',
  '3_5': 'crossed-swords',
  '3_6': 'devil-mask',
  '3_7': 'castle',
  '3_8': 'mining',
  '3_9': 'trophy-cup',
  '3_10': 'family-house',
};
/**
 * The place decides the file: the first sign becomes item1.png, the second item2.png. The order is
 * that of the texts peak_perk_1 to peak_perk_3: coins, attack, life.
 */
const peakSigns = ['two-coins', 'broadsword', 'hearts'];

/**
 * Each time card finds its jade in TIME_CARDS by its place, so both lists have to keep the same
 * order. The voucher's English name and description are also the keys of the German phrases, and
 * changing one without the other loses the translation.
 */
export default defineContent({
  templates: {
    previewtemp: Object.fromEntries(
      timeCards.map(({ reward }, place) => [reward, `${TID_JADE_ID},${TIME_CARDS[place].jade}`]),
    ),
    upgradetemp: grades(MasterType.PEAK_PRIVILEGE_GRADE, 1, PEAK_GRADES, peakGrade),
    itemtemp: [
      {
        tid: VOUCHER,
        name: 'Silver Card Voucher',
        icon: 'ticket',
        qua: 4,
        desc: 'The hall of privileges takes it in place of money.',
      },
    ],
    shoptemp: [
      {
        tid: reserveIds('shoptemp', 'privilege'),
        type: ShopType.PROPS,
        itemid: VOUCHER,
        count: 1,
        price: 300,
        moneytype: JADE,
        discount: 100,
        sort: 90,
      },
    ],
  },
  pictures: {
    ...Object.fromEntries(
      Object.entries(signs).map(([key, sign]) => [`icons/privilege/${key}.png`, `icons/sign/${sign}.png`]),
    ),
    ...Object.fromEntries(
      peakSigns.map((sign, index) => [`icons/peakprivilege/item${index + 1}.png`, `icons/sign/${sign}.png`]),
    ),
  },
  phrases: {
    de_de: {
      'Try out the Silver Card': 'Probiere die Silberkarte aus',
      'Silver Card Voucher': 'Gutschein für die Silberkarte',
      'The hall of privileges takes it in place of money.':
        'Die Halle der Vorrechte nimmt ihn an Geldes statt.',
    },
  },
  texts,
});
