/*
 * Builds the sample content of the exclusive cards from one list. Templates, attributes, goods,
 * shop wares and phrases are all derived from cards, mostly by position: the index gives the goods
 * id, the attribute id and, plus one, the card number. The order of the list is therefore part of
 * the data, and the tests count on it too.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { worth } from '#content/worth';
import { ShopType } from '#core/shop/rules';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { silkOf } from '../../character/fashion/sample/fashions.ts';
import { shelf } from '../../shops/frame/goods.ts';

const { EXCLUSIVE_CARD, EXCLUSIVE_CARD_RANK, FASHION, WEAPON_SKIN, WING_SKIN } = MasterType;

/** People by whom the card was made for; nobody stands for whoever plays. */
interface Card {
  /**
   * 1 shows the owner in full dress, 2 a saying, and 3 the first of the looks, as figureOf tells
   * them apart.
   */
  group: number;
  name: string;
  german: string;
  owner: string;
  sex?: 1 | 2;
  vip?: number;
  /**
   * Picks the attribute units from UNITS and sets the shop price, so a quality outside 5 to 8
   * needs an entry there first.
   */
  qua: number;
  /** Looks that belong to it, by their master types. */
  looks?: readonly (readonly [master: number, part: number])[];
  /**
   * English must come first: the pair goes unchanged into the phrases as key and translation, and
   * its first half becomes the description.
   */
  saying?: readonly [english: string, german: string];
  /** In currency units, where it has a bundle. */
  price?: number;
  /**
   * Keeps the card out of openCards and soldCards. It still gets its number, goods id and rows, so
   * those after it do not move.
   */
  hide?: 1;
}

/** Robe, weapon and wings of one make. */
const dress = (part: number) =>
  [
    [FASHION, part],
    [WEAPON_SKIN, part],
    [WING_SKIN, part],
  ] as const;

const cards: readonly Card[] = [
  {
    group: 1,
    name: 'A Face Like Yours',
    german: 'Ein Gesicht wie deins',
    owner: '',
    qua: 7,
    looks: dress(9),
    price: 30,
  },
  {
    group: 1,
    name: 'Lady of the Courtyard',
    german: 'Herrin des Hofs',
    owner: 'SilentPlum',
    sex: 2,
    vip: 6,
    qua: 6,
    looks: dress(3),
    price: 12,
  },
  {
    group: 1,
    name: 'Sun at Harvest',
    german: 'Sonne der Ernte',
    owner: 'GoldenTiger',
    sex: 1,
    vip: 4,
    qua: 6,
    looks: dress(4),
    price: 12,
  },
  {
    group: 1,
    name: 'Keeper of Lanterns',
    german: 'Hüter der Laternen',
    owner: 'RisingFalcon',
    sex: 1,
    vip: 8,
    qua: 7,
    looks: dress(5),
    price: 30,
  },
  {
    group: 1,
    name: 'Friend of Carps',
    german: 'Freundin der Karpfen',
    owner: 'MistyIris',
    sex: 2,
    vip: 7,
    qua: 7,
    looks: dress(6),
    price: 30,
  },
  {
    group: 1,
    name: 'Crane in Snow',
    german: 'Kranich im Schnee',
    owner: 'WinterSwan',
    sex: 2,
    vip: 2,
    qua: 5,
    looks: dress(7),
  },
  {
    group: 1,
    name: 'Night Fisher',
    german: 'Nachtfischer',
    owner: 'JadeRiver',
    sex: 1,
    vip: 1,
    qua: 5,
    looks: dress(8),
  },
  {
    group: 1,
    name: 'Somebody to Come',
    german: 'Jemand, der noch kommt',
    owner: 'HiddenSword',
    sex: 1,
    vip: 8,
    qua: 8,
    looks: dress(10),
    hide: 1,
  },

  {
    group: 2,
    name: 'Letter to Nobody',
    german: 'Brief an niemand',
    owner: 'LunarPearl',
    sex: 2,
    vip: 5,
    qua: 6,
    saying: ['“I never lose. I collect lessons.”', '„Ich verliere nie. Ich sammle Lehren.“'],
  },
  {
    group: 2,
    name: 'Note on the Door',
    german: 'Zettel an der Tür',
    owner: 'DistantOak',
    sex: 1,
    vip: 3,
    qua: 5,
    saying: ['“Back soon. If not, wait longer.”', '„Bin gleich zurück. Wenn nicht, warte länger.“'],
  },
  {
    group: 2,
    name: 'Recipe for Courage',
    german: 'Rezept für Mut',
    owner: 'AmberFinch',
    sex: 2,
    vip: 2,
    qua: 5,
    saying: ['“Two cups of tea. The rest is talk.”', '„Zwei Tassen Tee. Der Rest ist Gerede.“'],
  },
  {
    group: 2,
    name: 'Last Word',
    german: 'Letztes Wort',
    owner: 'CrimsonStorm',
    sex: 1,
    vip: 7,
    qua: 7,
    saying: ['“Please remind me of it later.”', '„Bitte erinnert mich später daran.“'],
  },

  {
    group: 3,
    name: 'Borrowed Blade',
    german: 'Geborgte Klinge',
    owner: 'AzureWolf',
    sex: 1,
    vip: 3,
    qua: 5,
    looks: [[WEAPON_SKIN, 7]],
  },
  {
    group: 3,
    name: 'Wings on Loan',
    german: 'Flügel auf Zeit',
    owner: 'GentleWind',
    sex: 2,
    vip: 4,
    qua: 6,
    looks: [[WING_SKIN, 8]],
  },
  {
    group: 3,
    name: 'Ember to Share',
    german: 'Glut zum Teilen',
    owner: 'SilverRaven',
    sex: 1,
    vip: 5,
    qua: 6,
    looks: [[WEAPON_SKIN, 9]],
    price: 12,
  },
  {
    group: 3,
    name: 'Piece of the Sky',
    german: 'Ein Stück Himmel',
    owner: 'WinterPeony',
    sex: 2,
    vip: 8,
    qua: 7,
    looks: [[WING_SKIN, 10]],
    price: 30,
  },
  {
    group: 3,
    name: 'Thunder in a Box',
    german: 'Donner in der Schachtel',
    owner: 'SilentSummit',
    sex: 1,
    vip: 6,
    qua: 7,
    looks: [[WEAPON_SKIN, 501]],
  },
  {
    group: 3,
    name: 'Souvenir of a Storm',
    german: 'Mitbringsel vom Sturm',
    owner: 'JadeWillow',
    sex: 2,
    vip: 6,
    qua: 7,
    looks: [[WING_SKIN, 505]],
  },
  {
    group: 3,
    name: 'Unreturned Needle',
    german: 'Nie zurückgegebene Nadel',
    owner: 'AmberStone',
    sex: 1,
    vip: 2,
    qua: 5,
    looks: [[WEAPON_SKIN, 604]],
  },
  {
    group: 3,
    name: 'Moth for the Road',
    german: 'Motte für unterwegs',
    owner: 'MistyPearl',
    sex: 2,
    vip: 1,
    qua: 5,
    looks: [[WING_SKIN, 504]],
  },
];

const TOP = 10;
const GOODS = 301_300_001;
/** Parts that a grade gives, by quality. */
const UNITS: Record<number, number> = { 5: 10.5, 6: 16, 7: 21, 8: 30 };

/**
 * Cards take the ids from here on by index, and the two bonuses sit at 100 and 101, which leaves
 * room for 100 cards before they collide.
 */
const attributes = reserveIds('attrtemp', 'exclusive cards');
/** For each grade of an owner's VIP, and for each fan. */
export const bonusAttributes = [attributes + 100, attributes + 101];

/**
 * The second card has 301300001 + 1 = 301300002. A card put in the middle of the list shifts the
 * ids of all later ones, and cardGoods[6] in the shop would then mean another card.
 */
export const cardGoods: readonly number[] = cards.map((_, index) => GOODS + index);
/** Those that can be had by now. */
export const openCards = cards.flatMap(({ hide }, index) => (hide ? [] : index + 1));
/** Those that the shop sells: nobody sells the player's own one. */
export const soldCards = cards.flatMap(({ owner, hide }, index) => (owner && !hide ? cardGoods[index] : []));
/** The card that everybody has as his own. */
export const OWN = cards.findIndex(({ owner }) => !owner) + 1;

/**
 * The card and its rank row share this number under two master types, which is what ties an owner
 * to a card.
 */
const idOf = (master: number, index: number) => upgradeId(master, index + 1, 1);

function bundleOf(index: number, price: number): string {
  // Only the first look is examined, so a robe must lead the list, as dress() has it. At a price
  // of 12 the second card's bundle holds round(1.2) + 1 = 2 pieces, 240 jade and 12 silks for robe
  // 3; a card that leads with a weapon or wings gets no silk.
  const [robe] = cards[index].looks ?? [];
  return [
    [cardGoods[index], Math.round(price / 10) + 1],
    [StaticData.TID_JADE_ID, 20 * price],
    ...(robe?.[0] === FASHION ? [[silkOf(robe[1]), 12]] : []),
  ]
    .map((goods) => goods.join())
    .join('|');
}

/**
 * Makes two rows for each card: the card itself and its rank, which names the owner. In the rank,
 * p1 is 0 for the card of whoever plays, as isMadeFor reads it, and otherwise a negative number of
 * its own, such as -2 for the second card. Cards without a price get neither p7 nor p8.
 */
export const exclusiveTemplates: Row[] = cards.flatMap(
  ({ group, name, owner, sex = 1, vip = 0, qua, looks = [], saying, price, hide }, index) => [
    {
      tid: idOf(EXCLUSIVE_CARD, index),
      name,
      qua,
      sort: index + 1,
      maxgrade: TOP,
      cost: String(cardGoods[index]),
      p1: group,
      attrid: attributes + index,
      desc: saying?.[0] ?? '',
      ...(hide && { hide }),
      p6: looks.map(([master, part]) => upgradeId(master, part, 1)).join(),
      ...(price && { p7: price, p8: bundleOf(index, price) }),
    },
    { tid: idOf(EXCLUSIVE_CARD_RANK, index), p1: owner ? -1 - index : 0, p3: vip, p4: sex, p5: owner },
  ],
);

/**
 * The bonus rows count several times over, as bonusOf says: an owner with VIP 6 adds the first one
 * six times, and each counted fan adds the second once.
 */
export const exclusiveAttributes: Row[] = [
  ...cards.map(({ qua }, index) => ({ tid: attributes + index, ...worth(UNITS[qua]) })),
  { tid: bonusAttributes[0], ...worth(2) },
  { tid: bonusAttributes[1], ...worth(0.6) },
];

/**
 * Serves as the source text of the goods and as its key in the phrases, so both must use this
 * constant.
 */
const FROM = 'Exclusive shop';
/** Nobody shall buy a picture for the robe on it. */
const LOOKS_STAY = [
  'It makes you stronger. What it shows is not part of it.',
  'Sie macht dich stärker. Was sie zeigt, gehört nicht dazu.',
] as const;
export const exclusiveItems: Row[] = cards.map(({ name, owner, qua, saying }, index) => ({
  tid: cardGoods[index],
  name,
  qua,
  icon: saying ? 'scroll-quill' : 'portrait',
  outsrc: owner ? FROM : `Bosses from chapter ${StaticData.EXCLUSIVE_CH} on`,
  desc: saying?.[0] ?? LOOKS_STAY[0],
}));

/** The cheapest one is a gift, once a week. */
export const exclusiveGoods: Row[] = shelf(ShopType.EXCLUSIVE, 'exclusive', {
  money: 6,
  wares: soldCards.map((tid) => [tid, 1, 120 * (cards[tid - GOODS].qua - 4) ** 2 + 200] as const),
  // Only the seventh card gets the price of 0; for the others the false spreads to nothing. By the
  // formula above, quality 5 costs 120 × 1 + 200 = 320, quality 6 costs 680 and quality 7 costs
  // 1280. Taking GOODS from a tid gives back the card's index.
  row: (_place, [tid]) => ({ wmbc: 1, ...(tid === cardGoods[6] && { price: 0 }) }),
});

/**
 * The signs stand in the order of the groups: group 2 gets the scroll, from icons/sign while not
 * selected and from icons when selected.
 */
export const exclusivePictures: Record<string, string> = {
  ...Object.fromEntries(
    ['person', 'scroll-quill', 'kimono'].flatMap((sign, group) => [
      [`icons/exclusive/exclusive_nsel${group + 1}.png`, `icons/sign/${sign}.png`],
      [`icons/exclusive/exclusive_sel${group + 1}.png`, `icons/${sign}.png`],
    ]),
  ),
};

/**
 * Maps English to German. Cards without a saying add only their name, and of two equal English
 * texts the later translation would win.
 */
export const exclusivePhrases: Record<string, string> = Object.fromEntries([
  ...cards.flatMap(({ name, german, saying }) => [[name, german], ...(saying ? [saying] : [])]),
  [FROM, 'Kartenladen'],
  LOOKS_STAY,
]);
