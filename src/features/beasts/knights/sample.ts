/*
 * Builds the sample content for knights out of one handwritten table of three orders with eight
 * knights each. The table is flattened into one list that numbers the knights from 1 to 24, and
 * templates, attributes, goods, pictures, drop chapters and German phrases are all derived from
 * that list. Numbers and goods ids follow from positions, so moving or inserting an entry gives
 * the later ones other ids.
 */
import { grades, type Row, reserveIds, upgradeId } from '#content/define';
import { worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';

/**
 * A knight has rows under two of these, KNIGHT_CARD with one per star and KNIGHT_ENTRY with a
 * single one; KNIGHT_TYPE holds the levels of the orders.
 */
const { KNIGHT_CARD, KNIGHT_ENTRY, KNIGHT_TYPE } = MasterType;

/**
 * The last two belong together: desc is the English line and saying is used as its German
 * translation. The words for model and standard are bare; the prefixes knight_ and standard- are
 * added further down.
 */
type Knight = readonly [
  name: string,
  german: string,
  model: string,
  standard: string,
  desc: string,
  saying: string,
];

/**
 * Apart from the list of knights, these fields are copied onto each knight of the order, so a
 * change here reaches all eight of them.
 */
interface Order {
  /**
   * Goes into the goods ids as well as the templates. Types 1 to 3 give ids from 391,300,001 to
   * 393,300,008; a type 4 would start at 394,300,001, which is where the masks in sampleCards.ts
   * begin.
   */
  type: number;
  name: string;
  german: string;
  qua: number;
  /** The chapter whose bosses begin to leave its standards. */
  from: number;
  /** Equal parts that a knight gives at first. */
  units: number;
  /** Souls that the first levels cost. */
  price: number;
  /** What they carry. */
  weapon: string;
  /**
   * The place in this list counts. Each step moves the first drop four chapters on, so the
   * Ferrymen run from chapter 48 to 76, and the last entry is the one that stays hidden until
   * found.
   */
  knights: readonly Knight[];
}

/** The goods ids carry the order in their third digit. */
const GOODS = 390_300_000;
const MILLION = 1_000_000;

/**
 * In the entries, as const gives the four spread words a fixed length, so that each entry checks
 * as a Knight of six parts.
 */
const orders: readonly Order[] = [
  {
    type: 1,
    name: 'Gatekeepers',
    german: 'Torwachen',
    qua: 3,
    from: StaticData.KNIGHT_CH,
    units: 4.4,
    price: 1,
    weapon: '30004',
    knights: [
      [
        ...(['Ox Who Holds', 'Ochs, der hält', 'holder', 'ox'] as const),
        'He once held a door shut for three winters.',
        'Er hielt einst drei Winter lang eine Tür zu.',
      ],
      [
        ...(['Granny Portcullis', 'Oma Fallgatter', 'soup', 'soup'] as const),
        'Nobody passes without soup.',
        'Ohne Suppe kommt keiner vorbei.',
      ],
      [
        ...(['Iron Plum', 'Eiserne Pflaume', 'plum', 'plum'] as const),
        'She blossoms in armour only.',
        'Sie blüht nur in Rüstung.',
      ],
      [
        ...(['Polite Wall', 'Höfliche Wand', 'wall', 'wall'] as const),
        'He says sorry before you run into him.',
        'Er entschuldigt sich, bevor du gegen ihn rennst.',
      ],
      [
        ...(['Sister Left', 'Schwester Links', 'left', 'left'] as const),
        'Her shield covers you. Her elbow does not.',
        'Ihr Schild schützt dich. Ihr Ellbogen nicht.',
      ],
      [
        ...(['Brother Right', 'Bruder Rechts', 'right', 'right'] as const),
        'He is always right. Ask his sister.',
        'Er steht immer richtig. Frag seine Schwester.',
      ],
      [
        ...(['Captain Key', 'Hauptfrau Schlüssel', 'bolt', 'key'] as const),
        'She locks the gate and loses the enemy.',
        'Sie schließt das Tor und verliert den Feind.',
      ],
      [
        ...(['Last Gate West', 'Letztes Westtor', 'west', 'gate'] as const),
        'Some say he is the gate.',
        'Manche sagen, er ist das Tor.',
      ],
    ],
  },
  {
    type: 2,
    name: 'Ferrymen',
    german: 'Fährleute',
    qua: 4,
    from: 48,
    units: 4.8,
    price: 2,
    weapon: '30012',
    knights: [
      [
        ...(['Old Reed', 'Altes Schilf', 'reed', 'reed'] as const),
        'He rows slowly and arrives first.',
        'Er rudert langsam und kommt zuerst an.',
      ],
      [
        ...(['Ma of Nine Oars', 'Ma mit neun Rudern', 'oars', 'boat'] as const),
        'Two for the boat, seven for pirates.',
        'Zwei fürs Boot, sieben für Piraten.',
      ],
      [
        ...(['Heron Lin', 'Reiher Lin', 'lin', 'heron'] as const),
        'Stands on one leg until the fight is worth the other.',
        'Steht auf einem Bein, bis der Kampf das andere wert ist.',
      ],
      [
        ...(['Rain Collector', 'Regensammlerin', 'rain', 'rain'] as const),
        'She lends clouds and wants them back full.',
        'Sie verleiht Wolken und will sie voll zurück.',
      ],
      [
        ...(['Duck Marshal', 'Entenmarschall', 'marshal', 'duck'] as const),
        'His army follows him in a line.',
        'Sein Heer folgt ihm im Gänsemarsch.',
      ],
      [
        ...(['Bridge Sleeper', 'Brückenschläfer', 'sleeper', 'bridge'] as const),
        'Wake him only for tolls or trolls.',
        'Weck ihn nur für Zoll oder Trolle.',
      ],
      [
        ...(['Lady Downstream', 'Dame Stromab', 'stream', 'wave'] as const),
        'Everything comes to her in the end.',
        'Am Ende kommt alles zu ihr.',
      ],
      [
        ...(['He Who Paid', 'Der bezahlt hat', 'toll', 'coin'] as const),
        'The river still owes him change.',
        'Der Fluss schuldet ihm noch Wechselgeld.',
      ],
    ],
  },
  {
    type: 3,
    name: 'Lamplighters',
    german: 'Lichthüter',
    qua: 5,
    from: 90,
    units: 5.2,
    price: 3,
    weapon: '30021',
    knights: [
      [
        ...(['Little Wick', 'Kleiner Docht', 'wick', 'wick'] as const),
        'Short, and quickly lit.',
        'Kurz, und schnell entflammt.',
      ],
      [
        ...(['Professor Moth', 'Professor Motte', 'moth', 'moth'] as const),
        'Has proved three times that fire is hot.',
        'Hat dreimal bewiesen, dass Feuer heiß ist.',
      ],
      [
        ...(['Auntie Dusk', 'Tante Dämmerung', 'dusk', 'dusk'] as const),
        'She calls everybody in for supper.',
        'Sie ruft alle zum Abendessen herein.',
      ],
      [
        ...(['Candle Thief', 'Kerzendieb', 'thief', 'thief'] as const),
        'He only borrows the light.',
        'Er leiht sich nur das Licht.',
      ],
      [
        ...(['Midnight Sparrow', 'Mitternachtsspatz', 'midnight', 'sparrow'] as const),
        'Sings when nobody asked.',
        'Singt, wenn keiner gefragt hat.',
      ],
      [
        ...(['Master Half Moon', 'Meister Halbmond', 'half', 'half'] as const),
        'He teaches half, and you learn all of it.',
        'Er lehrt die Hälfte, und du lernst alles.',
      ],
      [
        ...(['Empress of Embers', 'Kaiserin der Glut', 'cinder', 'embers'] as const),
        'Never say that she has cooled down.',
        'Sag nie, sie sei abgekühlt.',
      ],
      [
        ...(['Morning Itself', 'Der Morgen selbst', 'morning', 'morning'] as const),
        'Comes late, and everybody is glad.',
        'Kommt spät, und alle freuen sich.',
      ],
    ],
  },
];

/**
 * The order is spread first so that the knight's own name and german replace those of the order.
 * The running number is given in a second pass, because it needs the index over all orders: Old
 * Reed has place 0 in order 2, index 8 in the whole list, and so becomes knight 9 with goods
 * 392,300,001.
 */
const knights = orders
  .flatMap(({ knights: own, ...order }) =>
    own.map(([name, german, model, standard, desc, saying], place) => ({
      ...order,
      place,
      name,
      german,
      model: `knight_${model}`,
      standard,
      desc,
      saying,
      /** The last one of an order shows only once his standard is found. */
      hide: place === own.length - 1 ? 1 : 0,
      goods: GOODS + MILLION * order.type + place + 1,
    })),
  )
  .map((knight, index) => ({ ...knight, knight: index + 1 }));

/**
 * Start of the id range for attribute rows. Knight n uses this plus n - 1, both in the templates
 * and in knightAttributes; the two must keep the same offset or knights point to the wrong row.
 */
const attributes = reserveIds('attrtemp', 'knights');

/**
 * STAR_COSTS needs an entry for each of these, since the templates read it by star index and would
 * otherwise write undefined into the cost.
 */
const STARS = 10;
/**
 * Ten stars of ten levels let a knight reach level 100. The template ids below step by a literal
 * 10, which has to change along with this.
 */
const LEVELS_A_STAR = 10;
/**
 * The last level of an order asks for 32 * 20 = 640 levels, out of the 800 that eight knights can
 * reach together.
 */
const TYPE_LEVELS = 20;
/** Levels of its knights that each level of an order asks for. */
const STEP = 32;
/** What a level of an order adds, in tenths of a percent. */
const BONUS = 10;
/** Standards that a star takes, by the present one: the same as in the configuration. */
const STAR_COSTS = [1, 1, 2, 2, 3, 3, 4, 4, 5, 5];

/**
 * A knight has one KNIGHT_CARD row per star, filed under the first level of that star. For star
 * index 3 this is grade 31 with p1 4, maxgrade 40 and a cost of two standards. The order rows
 * state their bonus twice, as p2 in tenths of a percent for each level and as the total in the
 * text: level 20 reads +20%, which holds while BONUS is 10.
 */
export const knightTemplates: Row[] = [
  ...knights.flatMap(({ knight, name, desc, qua, type, price, goods, model, weapon }) =>
    Array.from({ length: STARS }, (_, star) => ({
      tid: upgradeId(KNIGHT_CARD, knight, 10 * star + 1),
      name,
      desc,
      qua,
      sort: knight,
      attrid: attributes + knight - 1,
      p1: star + 1,
      p2: LEVELS_A_STAR * (star + 1),
      maxgrade: LEVELS_A_STAR * (star + 1),
      p4: type,
      p5: price,
      p6: `${model},${weapon}`,
      cost: `${goods},${STAR_COSTS[star]}`,
    })),
  ),
  ...knights.map(({ knight, name, desc, qua, goods, hide }) => ({
    tid: upgradeId(KNIGHT_ENTRY, knight, 1),
    name,
    desc,
    qua,
    cost: `${goods}`,
    hide,
  })),
  ...orders.flatMap(({ type, name, qua }) =>
    grades([KNIGHT_TYPE, type], 1, TYPE_LEVELS, (level) => ({
      name,
      desc: `All attributes +${level}%`,
      qua,
      p1: STEP * level,
      p2: BONUS,
    })),
  ),
];

/**
 * Index 0 is knight 1, so these ids meet the attrid of the templates. Knights of one order have
 * equal units and differ only in their row.
 */
export const knightAttributes: Row[] = knights.map(({ units }, index) => ({
  tid: attributes + index,
  ...worth(units),
}));

/**
 * p2 grows with the units of the order and is rounded to a whole number: 7 * 4.4 = 30.8 gives 31
 * for Gatekeepers, 7 * 5.2 = 36.4 gives 36 for Lamplighters.
 */
export const knightGoods: Row[] = knights.map(({ name, desc, qua, standard, type, units, goods }) => ({
  tid: goods,
  name: `Standard of ${name}`,
  icon: `standard-${standard}`,
  qua,
  desc,
  p2: Math.round(7 * units),
  p7: `69,${type}`,
}));

/**
 * Maps the paths of icons to the pictures that stand in for them. The three standards at the end
 * are one for each order, in the order of their types, and each must be a standard that a knight
 * of the table has.
 */
export const knightPictures: Record<string, string> = Object.fromEntries([
  ...knights.flatMap(({ knight, standard }) => {
    const picture = `icons/standard-${standard}.png`;
    return [
      [`icons/knighthead/${upgradeId(KNIGHT_CARD, knight, 1)}.png`, picture],
      [`icons/card/standard-${standard}.png`, picture],
    ];
  }),
  ...['gate', 'wave', 'wick'].map((standard, index) => [
    `icons/knight/${index + 1}.png`,
    `icons/standard-${standard}.png`,
  ]),
]);

/** What bosses leave, with the chapter from which on they do. */
export const standardTrail = knights.map(({ goods, from, place }) => ({
  tid: goods,
  from: from + 4 * place,
}));

/**
 * The two patterns with {} have to keep the wording of the texts built above for goods and order
 * levels. Texts are the keys, so if two entries shared an English text, the later translation
 * would replace the earlier one.
 */
export const knightPhrases: Record<string, string> = Object.fromEntries([
  ['Standard of {}', 'Standarte „{}“'],
  ['All attributes +{}%', 'Alle Werte +{}%'],
  ...orders.map(({ name, german }) => [name, german]),
  ...knights.flatMap(({ name, german, desc, saying }) => [
    [name, german],
    [desc, saying],
  ]),
]);
