/*
 * Builds the sample content for two card collections, masks and shadows, which share one shape:
 * two groups of six cards with levels paid in a food and stars paid in copies of the card. made()
 * turns a collection into templates, attributes, goods, pictures, drop chapters and phrases, and
 * the exports below join the results of both. Ids come from the position of a card, so the order
 * of the lists must stay as it is for existing cards.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';

/**
 * The picture is a bare file name: it serves as the icon of the goods and, with folder and ending
 * added, as the card's image. As with knights, saying is the German for desc.
 */
type Card = readonly [name: string, german: string, picture: string, desc: string, saying: string];

interface Collection {
  /**
   * Levels and stars of a card are filed under two masters with the same card number, this one for
   * levels and starMaster for stars.
   */
  master: number;
  starMaster: number;
  /** Its cards' goods count on from here, and this raises them. */
  goods: number;
  /**
   * Goods that levels are paid with. The template names just the id, without a count; how much is
   * needed comes from price.
   */
  food: number;
  /** How dear levels are, as its cards' templates say it. */
  price: string;
  /** The chapter whose bosses begin to leave them. */
  from: number;
  /**
   * Quality of the first three places in a group; the other three get one more, so masks have 4
   * and 5, shadows 5 and 6.
   */
  qua: number;
  /**
   * Strength of the first place. It grows by a fifth per place, so the sixth card has double: 1.6
   * becomes 3.2 for masks and 2.4 becomes 4.8 for shadows.
   */
  units: number;
  /** The place of cards that show only once they are found. */
  secret?: number;
  /** Gods or light, demons or shadow. */
  groups: readonly (readonly Card[])[];
}

/**
 * Exported together with OIL because world.ts drops both and hands them out. Their ids lie apart
 * from those of the cards, which start with 394 and 395.
 */
export const PAINT = 396_400_001;
export const OIL = 396_400_002;

/**
 * Has no secret place, so none of its cards is hidden.
 */
const masks: Collection = {
  master: MasterType.KNIGHT_COLLECTION_CARD,
  starMaster: MasterType.KNIGHT_COLLECTION_STAR,
  // The fifth number of the second group counts, in ten thousandths.
  goods: 394_300_001,
  food: PAINT,
  price: '1|0,0,0,0,50000',
  from: 36,
  qua: 4,
  units: 1.6,
  groups: [
    [
      [
        'Laughing Thunder',
        'Lachender Donner',
        'mask-thunder',
        'You hear the joke first, and then the bang.',
        'Erst hörst du den Witz, dann den Knall.',
      ],
      [
        'Rice Mother',
        'Reismutter',
        'mask-rice',
        'No play begins before everybody has eaten.',
        'Kein Stück beginnt, ehe alle gegessen haben.',
      ],
      [
        'Lord of Small Luck',
        'Herr des kleinen Glücks',
        'mask-luck',
        'He finds your other sock.',
        'Er findet deine andere Socke.',
      ],
      [
        'Tea Immortal',
        'Teeunsterblicher',
        'mask-tea',
        'Four hundred years old, three of them awake.',
        'Vierhundert Jahre alt, drei davon wach.',
      ],
      [
        'Kind Judge',
        'Gütiger Richter',
        'mask-judge',
        'Sees by night what the day hides.',
        'Sieht nachts, was der Tag verbirgt.',
      ],
      [
        'Aunt North Wind',
        'Tante Nordwind',
        'mask-wind',
        'She has come to take your hat.',
        'Sie ist wegen deines Hutes hier.',
      ],
    ],
    [
      ['Grin of the Well', 'Brunnengrinsen', 'mask-well', 'It smiled back.', 'Es hat zurückgelächelt.'],
      ['Broken Umbrella', 'Kaputter Schirm', 'mask-umbrella', 'Rains on the inside.', 'Regnet nach innen.'],
      [
        'Tax Collector',
        'Steuereintreiber',
        'mask-taxes',
        'The audience always boos. He counts that, too.',
        'Das Publikum buht immer. Auch das zählt er.',
      ],
      [
        'Bald Comet',
        'Kahler Komet',
        'mask-comet',
        'He left his tail at home.',
        'Er ließ seinen Schweif daheim.',
      ],
      [
        'Mosquito Mother',
        'Mückenmutter',
        'mask-mosquito',
        'Her solo lasts all night.',
        'Ihr Solo dauert die ganze Nacht.',
      ],
      [
        'Prince Soot',
        'Prinz Ruß',
        'mask-soot',
        'Whatever he touches needs a bath.',
        'Was er anfasst, braucht ein Bad.',
      ],
    ],
  ],
};

/**
 * The secret place is counted from 0 within a group, so 5 hides the sixth card of both: Dragon of
 * One Stroke and Choir of Seven Heads.
 */
const shadows: Collection = {
  master: MasterType.DIFF_GOD_CARD,
  starMaster: MasterType.DIFF_GOD_STAR,
  goods: 395_300_001,
  food: OIL,
  price: '3',
  from: 72,
  qua: 5,
  units: 2.4,
  secret: 5,
  groups: [
    [
      [
        'Paper Crane',
        'Papierkranich',
        'screen-crane',
        'Folded from a letter that came back.',
        'Gefaltet aus einem Brief, der zurückkam.',
      ],
      [
        'Moon Hare',
        'Mondhase',
        'screen-hare',
        'Late every month, by one day.',
        'Jeden Monat einen Tag zu spät.',
      ],
      [
        'Runaway Kite',
        'Ausgerissener Drachen',
        'screen-kite',
        'Somewhere a child still holds the string.',
        'Irgendwo hält ein Kind noch die Schnur.',
      ],
      [
        'Tiger in Two Acts',
        'Tiger in zwei Akten',
        'screen-tiger',
        'He roars in the first and bows in the second.',
        'Im ersten brüllt er, im zweiten verbeugt er sich.',
      ],
      [
        'Stag of Lanterns',
        'Laternenhirsch',
        'screen-stag',
        'One light on each antler.',
        'Auf jedem Ende ein Licht.',
      ],
      [
        'Dragon of One Stroke',
        'Drache in einem Strich',
        'screen-dragon',
        'The painter never lifted his brush.',
        'Der Maler hob nie den Pinsel.',
      ],
    ],
    [
      [
        'Fox at the Curtain',
        'Fuchs am Vorhang',
        'screen-fox',
        'She knows how it ends.',
        'Sie weiß, wie es ausgeht.',
      ],
      [
        'Owl Critic',
        'Eulenkritiker',
        'screen-owl',
        'Asks one question, all evening.',
        'Stellt den ganzen Abend eine Frage.',
      ],
      [
        'Puller of Strings',
        'Fadenzieherin',
        'screen-spider',
        'All the others hang on hers.',
        'An ihren hängen alle anderen.',
      ],
      [
        'Wolf Offstage',
        'Wolf hinter der Bühne',
        'screen-wolf',
        'Only his howl is in the play.',
        'Im Stück kommt nur sein Heulen vor.',
      ],
      ['Uncle Bat', 'Onkel Fledermaus', 'screen-bat', 'He saw it upside down.', 'Er sah es verkehrt herum.'],
      [
        'Choir of Seven Heads',
        'Chor der sieben Köpfe',
        'screen-hydra',
        'Two of them are out of tune.',
        'Zwei davon singen falsch.',
      ],
    ],
  ],
};

/**
 * With the ten entries of STAR_COSTS this lets a card reach level 100.
 */
const LEVELS_A_STAR = 10;
/** Cards that each star takes. */
const STAR_COSTS = [1, 1, 2, 2, 3, 3, 4, 4, 5, 5];

/**
 * First lists all cards with their derived numbers, then makes each kind of row from that one
 * list, so that ids agree between templates, attributes, goods and pictures.
 */
function made({ master, starMaster, goods, food, price, from, qua, units, secret, groups }: Collection) {
  // The master in the name keeps the ranges of the two collections apart. Cards count from 1, so
  // the first attribute row is this plus 1; templates and attributes below both add the card
  // number.
  const attributes = reserveIds('attrtemp', `collection ${master}`);
  // Numbers the cards through both groups, which works only while the groups are equally long. Tax
  // Collector, at place 2 of the second group, becomes card 6 + 2 + 1 = 9 with goods 394,300,009.
  // With groups of six and four, the second group would start at card 5 and clash with the first.
  const all = groups.flatMap((group, side) =>
    group.map(([name, german, picture, desc, saying], place) => ({
      name,
      german,
      picture,
      desc,
      saying,
      place,
      group: side + 1,
      card: side * group.length + place + 1,
      tid: goods + side * group.length + place,
      /** Later ones are a little better. */
      units: units * (1 + place / 5),
      qua: qua + Math.floor(place / 3),
    })),
  );
  // Each card gets one row for its levels and then one per entry of STAR_COSTS. The star rows cost
  // copies of the card itself and raise its highest level by ten: the tenth star of Laughing
  // Thunder costs five of goods 394,300,001 and allows level 100.
  const templates: Row[] = all.flatMap(({ card, name, desc, group, place, tid, ...one }) => [
    {
      tid: upgradeId(master, card, 1),
      name,
      desc,
      qua: one.qua,
      sort: card,
      cost: `${food}`,
      attrid: attributes + card,
      p5: price,
      p7: group,
      hide: place === secret ? 1 : 0,
    },
    ...STAR_COSTS.map((count, star) => ({
      tid: upgradeId(starMaster, card, star + 1),
      name,
      qua: one.qua,
      cost: `${tid},${count}`,
      p1: Math.round(7 * one.units),
      p2: LEVELS_A_STAR * (star + 1),
      maxgrade: LEVELS_A_STAR * (star + 1),
    })),
  ]);
  // The trail keeps the order of the cards, since world.ts takes the index in it plus 1 as the
  // card number. Both groups open at the same pace, twelve chapters per place: masks from 36 to
  // 96, shadows from 72 to 132.
  return {
    templates,
    all,
    attributes: all.map((one): Row => ({ tid: attributes + one.card, ...worth(one.units) })),
    goods: all.map(
      ({ tid, name, desc, picture, qua: rare }): Row => ({ tid, name, icon: picture, qua: rare, desc }),
    ),
    pictures: all.map(({ card, picture }) => [
      `icons/collknighthead/${upgradeId(master, card, 1)}.png`,
      `icons/${picture}.png`,
    ]),
    trail: all.map(({ tid, place }) => ({ tid, from: from + 12 * place })),
    phrases: all.flatMap(({ name, german, desc, saying }) => [
      [name, german],
      [desc, saying],
    ]),
  };
}

/**
 * Masks come first and shadows second; maskTrail and shadowTrail are taken apart by that order.
 */
const both = [masks, shadows].map(made);

export const collectionTemplates: Row[] = both.flatMap(({ templates }) => templates);
export const collectionAttributes: Row[] = both.flatMap(({ attributes }) => attributes);
export const collectionPictures = Object.fromEntries(both.flatMap(({ pictures }) => pictures));
/**
 * The foods are not among the cards, so their texts are translated separately in foodPhrases.
 */
export const collectionPhrases = Object.fromEntries(both.flatMap(({ phrases }) => phrases));
/** By collection what bosses leave, with the chapter from which on they do. */
export const [maskTrail, shadowTrail] = both.map(({ trail }) => trail);

/**
 * The foods are written by hand after the goods of the cards, and their ids must be the ones that
 * the templates name as cost.
 */
export const collectionGoods: Row[] = [
  ...both.flatMap(({ goods }) => goods),
  {
    tid: PAINT,
    name: 'Grease Paint',
    icon: 'paint-brush',
    qua: 4,
    desc: 'Masks are never finished, only tired of it.',
  },
  {
    tid: OIL,
    name: 'Lamp Oil',
    icon: 'oil-can',
    qua: 5,
    desc: 'No light, no shadow.',
  },
];

/**
 * The keys must match name and desc of the two foods letter for letter.
 */
export const foodPhrases: Record<string, string> = {
  'Grease Paint': 'Schminke',
  'Masks are never finished, only tired of it.': 'Masken sind nie fertig, nur müde davon.',
  'Lamp Oil': 'Lampenöl',
  'No light, no shadow.': 'Ohne Licht kein Schatten.',
};
