/*
 * Builds the suit's rows from one list of three pieces, so that goods, templates, attributes and
 * offers stay in step. The rows refer to each other by id: a ware names its template in utid, a
 * template its attributes in attrid, and an offer its ware in itemid. Ids of offers and attributes
 * are counted from a piece's position in the list, so reordering the pieces moves them.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { wholeWorth, worth } from '#content/worth';
import { ShopType } from '#core/shop/rules';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { ARTIFACT, FASHION, WINGS } from './pieces.ts';

const { CP_SUIT_EQUID_TID: SWORD, CP_SUIT_FASHION_TID: ROBE, CP_SUIT_WING_TID: PAIR } = StaticData;
const { COUPLE_SUIT, FASHION: FASHIONS, WEAPON_SKIN, WING_SKIN } = MasterType;

const STARS = 10;
const STAR_PRICE = 300;
/** The pieces themselves can be raised, with more of their like. */
const GRADES = 5;
export const COUPLE_COINS = 21;
const LIKE_PRICE = 90;

/**
 * The stars take the ids from attributes + 1 to + 10. The pieces start at + 100, clear of them, so
 * more than 99 stars would run into the pieces.
 */
const attributes = reserveIds('attrtemp', 'couple suit');
const offers = reserveIds('shoptemp', 'couple suit');
/** Where the attributes of the pieces begin, two for each. */
const OF_PIECES = attributes + 100;
const SOURCE = 'Marriage';
const BY_GOODS = -2;

interface Piece {
  tid: number;
  name: string;
  icon: string;
  desc: string;
  template: number;
  /** The look: its part of the figure, and its model. */
  part: number;
  model: number;
  skin?: true;
}

/**
 * Same order as suitGoods in pieces.ts: sword, robe, wings.
 */
const pieces: readonly Piece[] = [
  {
    tid: SWORD,
    name: 'Mandarin Sword',
    icon: 'relic-blade',
    desc: 'One of a pair.',
    template: upgradeId(WEAPON_SKIN, ARTIFACT.skin, 1),
    part: 210_001,
    model: 10_027,
    skin: true,
  },
  {
    tid: ROBE,
    name: 'Mandarin Robe',
    icon: 'ample-dress',
    desc: 'Embroidered by the other one.',
    template: upgradeId(FASHIONS, FASHION, 1),
    part: 210_002,
    model: 20_027,
  },
  {
    tid: PAIR,
    name: 'Mandarin Wings',
    icon: 'heart-wings',
    desc: 'Fly side by side, or not at all.',
    template: upgradeId(WING_SKIN, WINGS.skin, 1),
    part: 210_003,
    model: 30_027,
    skin: true,
  },
];

/**
 * The suit's cost is written "0,300", and suitStars in growth.ts reads the second number as the
 * price of a star. A piece instead costs goods of its own tid.
 */
export const suitTemplates: Row[] = [
  {
    tid: upgradeId(COUPLE_SUIT, 1, 1),
    name: 'Mandarin Suit',
    maxgrade: STARS,
    cost: `0,${STAR_PRICE}`,
    attrid: attributes,
  },
  ...pieces.map(({ tid, name, template, model, skin }, index) => ({
    tid: template,
    name,
    qua: 7,
    star: 7,
    sort: 50,
    maxgrade: GRADES,
    desc: SOURCE,
    cost: String(tid),
    attrid: OF_PIECES + 2 * index,
    ...(skin
      ? { needgp: BY_GOODS, p1: 1, p5: `||${model}`, p6: `||${SOURCE}` }
      : { p1: 1, p2: 5, p5: model, p7: 0 }),
  })),
];

/**
 * starsGive looks a row up at attrid plus the stars, hence the + 1: no stars have no row. The
 * worth climbs from 240 at the first star to 600 at the tenth. The pieces' rows lie at attributes
 * + 101, + 103 and + 105.
 */
export const suitAttributes: Row[] = [
  ...Array.from({ length: STARS }, (_, index) => ({
    tid: attributes + index + 1,
    ...wholeWorth(240 + 40 * index),
  })),
  ...pieces.map((_, index) => ({ tid: OF_PIECES + 2 * index + 1, ...worth(20) })),
];

export const suitWares: Row[] = pieces.map(({ tid, name, icon, desc, template, part, model, skin }) => ({
  tid,
  name,
  icon,
  qua: 7,
  desc,
  outsrc: SOURCE,
  utid: template,
  p7: `${part},${model}`,
  ...(skin && { p8: 2 }),
}));

/** More of their like, for those who have them. */
export const suitOffers: Row[] = pieces.map(({ tid }, index) => ({
  tid: offers + index,
  type: ShopType.NONE,
  itemid: tid,
  count: 1,
  price: LIKE_PRICE,
  moneytype: COUPLE_COINS,
}));

/**
 * Keyed by the ware's tid. The shopid must be counted just as in suitOffers, or the way to buy
 * would lead to another offer.
 */
export const suitOutputs = Object.fromEntries(
  pieces.map(({ tid }, index) => [
    tid,
    {
      way: [{ name: 'Mandarin Suit', frame: 'CpSuitPopUI' }],
      shopid: offers + index,
      price: LIKE_PRICE,
    },
  ]),
);
