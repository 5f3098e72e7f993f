/*
 * Builds the sample data of the cards from one short list of kinds. The list is flattened into
 * cards, and from these come the star rows, attributes, goods, pictures, German phrases and drop
 * lists, tied together by computed ids. A card's number is its place in the flattened list plus
 * one, so the order is part of the data: a card put into the middle renumbers those behind it.
 */
import { grades, type Row, reserveIds, upgradeId } from '#content/define';
import { wholeWorth, worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';

const { TALISMAN_CARD, AUXILIARY_TALISMAN_TYPE } = MasterType;

/**
 * Read by position. The second and the last entry are the German for name and desc, and slip picks
 * the picture.
 */
type Card = readonly [name: string, german: string, slip: string, desc: string, saying: string];

interface Kind {
  type: number;
  name: string;
  german: string;
  qua: number;
  /** The chapter whose bosses begin to leave its cards. */
  from: number;
  /** Equal parts that a card gives at first. Cheap paper grows faster. */
  units: number;
  /** Souls that the first levels cost. */
  price: number;
  cards: readonly Card[];
}

/** The goods ids carry the kind in their third digit. */
const GOODS = 390_100_000;
const MILLION = 1_000_000;
/**
 * Must be the same number as CHAOS in growth.ts, which keeps this kind from rising.
 */
const CHAOS = 5;

/**
 * The types run 1, 2, 3, 5, so a kind is told by its type and not by its place in the list.
 */
const kinds: readonly Kind[] = [
  {
    type: 1,
    name: 'Household',
    german: 'Haus',
    qua: 3,
    from: 27,
    units: 7,
    price: 1,
    cards: [
      [
        'Kettle That Listens',
        'Lauschender Kessel',
        'kettle',
        'It whistles before visitors come.',
        'Er pfeift, bevor Besuch kommt.',
      ],
      [
        'Broom of Small Winds',
        'Besen der kleinen Winde',
        'broom',
        'Sweeps out dust and minor demons.',
        'Fegt Staub und kleine Dämonen hinaus.',
      ],
      [
        'Lamp for the Late',
        'Lampe für Späte',
        'lantern',
        'Burns until everybody is home.',
        'Brennt, bis alle zu Hause sind.',
      ],
      [
        'Door That Knows You',
        'Tür, die dich kennt',
        'door',
        'Opens for friends, sticks for others.',
        'Öffnet Freunden, klemmt bei anderen.',
      ],
      [
        'Bowl Without End',
        'Schale ohne Ende',
        'bowl',
        'There is always one more spoonful.',
        'Ein Löffel geht immer noch.',
      ],
      [
        'One More Hour',
        'Noch eine Stunde',
        'bed',
        'Whoever sleeps under it wakes up stronger.',
        'Wer darunter schläft, wacht stärker auf.',
      ],
    ],
  },
  {
    type: 2,
    name: 'Weather',
    german: 'Wetter',
    qua: 4,
    from: 33,
    units: 17,
    price: 2,
    cards: [
      [
        'Borrowed Rain',
        'Geborgter Regen',
        'rain',
        'To be returned by autumn.',
        'Bis zum Herbst zurückzugeben.',
      ],
      [
        'Folded Wind',
        'Gefalteter Wind',
        'wind',
        'Unfold it away from your face.',
        'Nicht zum Gesicht hin entfalten.',
      ],
      [
        'Pocket Thunder',
        'Taschendonner',
        'thunder',
        'Count to three, then look surprised.',
        'Bis drei zählen, dann erstaunt schauen.',
      ],
      [
        'First Snow',
        'Erster Schnee',
        'snow',
        'Nobody fights while it falls.',
        'Solange er fällt, kämpft niemand.',
      ],
      [
        'Morning Fog',
        'Morgennebel',
        'fog',
        'Arrows do not know where you are, either.',
        'Auch Pfeile wissen nicht, wo du bist.',
      ],
      ['A Patch of Sun', 'Ein Fleck Sonne', 'sun', 'Cats come with it.', 'Katzen gehören dazu.'],
    ],
  },
  {
    type: 3,
    name: 'Roads',
    german: 'Wege',
    qua: 5,
    from: 60,
    units: 30,
    price: 3,
    cards: [
      [
        'Bridge for One',
        'Brücke für einen',
        'bridge',
        'Whoever follows you swims.',
        'Wer dir folgt, der schwimmt.',
      ],
      [
        'Left at the Pine',
        'Links an der Kiefer',
        'pine',
        'The pine moves. The advice stays true.',
        'Die Kiefer wandert. Der Rat bleibt richtig.',
      ],
      ['Stairs Going Up', 'Treppe nach oben', 'stairs', 'They only go up.', 'Sie führt nur nach oben.'],
      [
        'The Short Way Home',
        'Der kurze Heimweg',
        'home',
        'Three steps, from anywhere.',
        'Drei Schritte, von überall.',
      ],
      [
        'Sign of Two Minds',
        'Schild mit zwei Meinungen',
        'signpost',
        'Both ways are right. One is funnier.',
        'Beide Wege stimmen. Einer ist lustiger.',
      ],
    ],
  },
  {
    type: CHAOS,
    name: 'Chaos',
    german: 'Chaos',
    qua: 6,
    from: 110,
    units: 100,
    price: 5,
    cards: [
      [
        'Egg Before the World',
        'Ei vor der Welt',
        'egg',
        'Do not ask what laid it.',
        'Frag nicht, wer es gelegt hat.',
      ],
      [
        'Nobody’s Face',
        'Niemands Gesicht',
        'face',
        'It looks like you, from behind.',
        'Von hinten sieht es aus wie du.',
      ],
      [
        'The Patient Mouth',
        'Der geduldige Mund',
        'mouth',
        'It has eaten three calendars.',
        'Er hat drei Kalender gegessen.',
      ],
      [
        'Door to Nowhere',
        'Tür nach Nirgendwo',
        'portal',
        'Mind the step. There is none.',
        'Vorsicht, Stufe. Es gibt keine.',
      ],
    ],
  },
];

/**
 * The fields of the kind go in first, so that the card's own name and german replace those of the
 * kind. Goods are counted within the kind: the second household card gets 390,100,000 + 1,000,000
 * + 2 = 391,100,002.
 */
const cards = kinds.flatMap(({ cards: own, ...kind }) =>
  own.map(([name, german, slip, desc, saying], index) => ({
    ...kind,
    name,
    german,
    slip,
    desc,
    saying,
    goods: GOODS + MILLION * kind.type + index + 1,
  })),
);

const attributes = reserveIds('attrtemp', 'talisman cards');
/**
 * Cards take the ids from attributes on, one for each card, and the kinds lie a hundred apart
 * behind them: kind 2 at level 3 has attributes + 203. The ranges don't meet as long as there are
 * at most 100 cards, and 100 levels to a kind.
 */
const ofType = (type: number) => attributes + 100 * type;

/**
 * Ten stars of ten levels each bring a card to level 100. starCosts needs one entry for each star.
 */
const STARS = 10;
const LEVELS_A_STAR = 10;
/**
 * Level 20 asks for 500 card levels, which is just what the five road cards have together at level
 * 100. With more levels here, their kind could not reach its top.
 */
const TYPE_LEVELS = 20;
/** Levels of its cards that each level of a kind asks for. */
const STEP = 25;
/** Cards that a star takes, by the present one. */
export const starCosts = [1, 1, 2, 2, 3, 3, 4, 4, 5, 5];

/**
 * Two sorts of rows. A card has one row for each star, and its id carries the first level of that
 * star: the third star has 21 in its id, 3 in p1, 30 as its highest level and two cards as its
 * cost. A kind has one row for each level, with the sum of card levels that it asks for in p1, so
 * level 4 asks for 100.
 */
export const cardTemplates: Row[] = [
  ...cards.flatMap(({ name, desc, qua, type, price, goods }, index) =>
    Array.from({ length: STARS }, (_, star) => ({
      tid: upgradeId(TALISMAN_CARD, index + 1, 10 * star + 1),
      name,
      desc,
      qua,
      sort: index + 1,
      attrid: attributes + index,
      p1: star + 1,
      p2: LEVELS_A_STAR * (star + 1),
      maxgrade: LEVELS_A_STAR * (star + 1),
      p4: type,
      p5: price,
      cost: `${goods},${star ? starCosts[star] : 1}`,
    })),
  ),
  // Chaos has a name, and nothing to reach.
  ...kinds.flatMap(({ type, name, qua }) =>
    grades([AUXILIARY_TALISMAN_TYPE, type], 1, type === CHAOS ? 1 : TYPE_LEVELS, (level) => ({
      name,
      qua,
      attrid: ofType(type),
      p1: STEP * level,
    })),
  ),
];

/**
 * A card has a single row, found by its place. A kind has one for each level, growing in equal
 * steps: household at level 5 is worth 0.4 × 5 × 7 = 14 units.
 */
export const cardAttributes: Row[] = [
  ...cards.map(({ units }, index) => ({ tid: attributes + index, ...worth(units) })),
  ...kinds.flatMap(({ type, units }) =>
    Array.from({ length: TYPE_LEVELS }, (_, index) => ({
      tid: ofType(type) + index + 1,
      ...wholeWorth(0.4 * (index + 1) * units),
    })),
  ),
];

/**
 * p2 follows the units of the kind, from 49 for household to 700 for chaos, and p7 ends with the
 * kind's type.
 */
export const cardGoods: Row[] = cards.map(({ name, desc, qua, slip, type, units, goods }) => ({
  tid: goods,
  name,
  icon: `slip-${slip}`,
  qua,
  desc,
  p2: Math.round(7 * units),
  p7: `68,${type}`,
}));

/**
 * A picture is reached by two paths that lead to the same file: one has the id of the card's first
 * star row, the other the slip name that the goods row has as its icon.
 */
export const cardPictures: Record<string, string> = Object.fromEntries(
  cards.flatMap(({ slip }, index) => [
    [`icons/talismanauxhead/${upgradeId(TALISMAN_CARD, index + 1, 1)}.png`, `icons/slip-${slip}.png`],
    [`icons/card/slip-${slip}.png`, `icons/slip-${slip}.png`],
  ]),
);

export const chaosGoods = cards.filter(({ type }) => type === CHAOS).map(({ goods }) => goods);

/** What bosses leave, with the chapter from which on they do. */
export const cardTrail = cards.map(({ goods, from }) => ({ tid: goods, from }));
/**
 * The order counts, as the first three of these are what the first boss leaves.
 */
export const firstCards = cards.filter(({ type }) => type === 1).map(({ goods }) => goods);

/**
 * The English text is the key, so equal English texts share one translation, and the later one
 * wins.
 */
export const cardPhrases: Record<string, string> = Object.fromEntries([
  ...kinds.map(({ name, german }) => [name, german]),
  ...cards.flatMap(({ name, german, desc, saying }) => [
    [name, german],
    [desc, saying],
  ]),
]);
