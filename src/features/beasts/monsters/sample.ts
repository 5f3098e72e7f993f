/*
 * Builds the sample content of the monsters: their numbers, templates, attributes, goods, pictures
 * and German phrases. Nearly all of it is derived from `kinds`, where position matters, since the
 * place of a type and of a monster within it makes their numbers. `monsters` flattens that table
 * once, and the lists of rows below are worked out from it when the module loads. The templates
 * point to attribute rows by number, so both lists have to use the same offsets.
 */
import { grades, type Row, reserveIds, upgradeId } from '#content/define';
import { worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';

const {
  MONSTER_COLLECTION_LEVEL: LEVELS,
  MONSTER_COLLECTION_STAR: STARS,
  MONSTER_COLLECTION_TYPE: TYPES,
} = MasterType;

/** The chapter in which somebody first scratches at the door. */
export const MONSTERS_FROM = 44;

const HOUR = 3600;
/** From when to when parades of made-up people are on the road, in seconds of the day. */
export const paradeHours = [8, 12.5, 18, 21].map((hour) => [hour * HOUR, (hour + 0.5) * HOUR] as const);

type Monster = readonly [
  name: string,
  german: string,
  picture: string,
  qua: number,
  desc: string,
  saying: string,
];

interface Kind {
  name: string;
  german: string;
  sign: string;
  monsters: readonly Monster[];
}

/**
 * The order here is part of the data. A monster put in the middle pushes the numbers of those
 * behind it up by one, and their cards with them, so new ones belong at the end of their type. A
 * new type also needs its own entry in `BONUSES`, at the same position.
 */
const kinds: readonly Kind[] = [
  {
    name: 'Fire',
    german: 'Feuer',
    sign: 'flame',
    monsters: [
      [
        ...(['Matchstick', 'Streichholz', 'match', 3] as const),
        'He is afraid of the dark, so he brings light.',
        'Er fürchtet sich im Dunkeln, darum bringt er Licht mit.',
      ],
      [
        ...(['Hot Potato', 'Heiße Kartoffel', 'potato', 3] as const),
        'Nobody has held him for long.',
        'Niemand hat ihn je lange gehalten.',
      ],
      [
        ...(['Stove Toad', 'Ofenkröte', 'toad', 4] as const),
        'She swallows coal and burps warmth.',
        'Sie schluckt Kohle und rülpst Wärme.',
      ],
      [
        ...(['Chili Imp', 'Chilikobold', 'chili', 4] as const),
        'His kisses burn twice.',
        'Seine Küsse brennen zweimal.',
      ],
      [
        ...(['Granny Ash', 'Oma Asche', 'ash', 5] as const),
        'She remembers every fire by its first name.',
        'Sie kennt jedes Feuer noch beim Vornamen.',
      ],
      [
        ...(['Lava Calf', 'Lavakalb', 'calf', 6] as const),
        'It gives hot chocolate.',
        'Es gibt heiße Schokolade.',
      ],
      [
        ...(['Sun Eater', 'Sonnenfresser', 'sun', 7] as const),
        'One bite each evening. By morning he is sorry.',
        'Jeden Abend ein Bissen. Am Morgen tut es ihm leid.',
      ],
    ],
  },
  {
    name: 'Water',
    german: 'Wasser',
    sign: 'drop',
    monsters: [
      [
        ...(['Puddle', 'Pfütze', 'puddle', 3] as const),
        'Usually you step into him. He steps into you.',
        'Sonst tritt man hinein. Er tritt zurück.',
      ],
      [
        ...(['Wet Sock', 'Nasse Socke', 'sock', 3] as const),
        'Somewhere somebody misses her.',
        'Irgendwo vermisst sie jemand.',
      ],
      [
        ...(['Shy Glacier', 'Scheuer Gletscher', 'glacier', 4] as const),
        'He moves a step a year, and always back.',
        'Er geht einen Schritt im Jahr, und immer zurück.',
      ],
      [
        ...(['Teapot Kraken', 'Teekannenkrake', 'kraken', 4] as const),
        'She pours eight cups at once.',
        'Sie schenkt acht Tassen auf einmal ein.',
      ],
      [
        ...(['Bubble Baron', 'Blasenbaron', 'baron', 5] as const),
        'His whole realm would fit into a bathtub. It does.',
        'Sein ganzes Reich passte in eine Wanne. Da ist es auch.',
      ],
      [
        ...(['Island Whale', 'Inselwal', 'whale', 6] as const),
        'Two sailors have built a hut on him. He likes the company.',
        'Zwei Matrosen haben auf ihm eine Hütte gebaut. Er mag Gesellschaft.',
      ],
      [
        ...(['Deep Lamp', 'Tiefseelampe', 'lantern', 7] as const),
        'Follow the light. Or rather, do not.',
        'Folge dem Licht. Oder lieber doch nicht.',
      ],
    ],
  },
  {
    name: 'Wind',
    german: 'Wind',
    sign: 'whirlwind',
    monsters: [
      [
        ...(['Dust Bunny', 'Staubhase', 'dust', 3] as const),
        'Lives under your bed and pays no rent.',
        'Wohnt unter deinem Bett und zahlt keine Miete.',
      ],
      [
        ...(['Sneeze', 'Nieser', 'sneeze', 4] as const),
        'Bless him, and quickly.',
        'Wünsch ihm Gesundheit, und zwar schnell.',
      ],
      [
        ...(['Weather Hen', 'Wetterhenne', 'hen', 4] as const),
        'She always knows where from, and never where to.',
        'Sie weiß immer, woher, und nie, wohin.',
      ],
      [
        ...(['Whistle Owl', 'Pfeifeule', 'owl', 5] as const),
        'She whistles at night, and all the dogs come.',
        'Nachts pfeift sie, und alle Hunde kommen.',
      ],
      [
        ...(['Count Dandelion', 'Graf Pusteblume', 'dandelion', 6] as const),
        'He loses his head over every breeze.',
        'Er verliert bei jedem Lüftchen den Kopf.',
      ],
      [
        ...(['Storm in Socks', 'Sturm auf Socken', 'storm', 7] as const),
        'Thunder, but he is considerate.',
        'Donner, aber rücksichtsvoll.',
      ],
    ],
  },
];

/** The monsters of a type count on from its hundred. */
const HUNDRED = 100;
const GOODS = 393_100_000;

/**
 * The first Water monster has index 1 and place 0, which makes it monster 201 with the card
 * 393100201. The index that the rows below use is another one: it runs on through all types.
 */
export const monsters = kinds.flatMap(({ monsters: own }, index) =>
  own.map(([name, german, picture, qua, desc, saying], place) => ({
    name,
    german,
    picture,
    qua,
    desc,
    saying,
    place,
    type: index + 1,
    monster: HUNDRED * (index + 1) + place + 1,
    goods: GOODS + HUNDRED * (index + 1) + place + 1,
  })),
);

/** What comes to the door for a cake, the great ones only for the other; and what all of them eat. */
export const HONEY_CAKE = 393_200_001;
/**
 * The numbers of cakes and mash begin at 393200001, well above the cards, which end at 393100306.
 */
export const MOON_CAKE = 393_200_002;
export const MASH = 393_200_003;

/**
 * With 20 stars of ten levels each, a monster can reach level 200.
 */
const LAST_STAR = 20;
const LEVELS_A_STAR = 10;
const TYPE_LEVELS = 20;
/** What each level of a type adds to its monsters, in tenths of a percent. */
const BONUS = 10;
/** The names of these bonuses, by type. */
const BONUSES = ['rndsdresist', 'rndcdresist', 'furydodge'] as const;

/**
 * One reserved block holds three groups. Rows for the levels start at 0 and those for the stars at
 * 100, both counted by the running index of the monster, so there is room for a hundred monsters
 * before the groups collide.
 */
const attributes = reserveIds('attrtemp', 'monsters');
const [ofStars, ofTypes] = [100, 200];
/**
 * Each type has 50 numbers to itself: type 1 starts at 250 and type 2 at 300. The rows lie one
 * above the start for level 1, up to 20 above it for level 20.
 */
const typeAttributes = (type: number): number => attributes + ofTypes + 50 * type;

/** The level that all monsters of a type have together before it has one itself. */
const thresholdOf = (level: number): number => 2 * level ** 2 + 10 * level;

/** Equal parts that a monster gives with each level, and so many times as much with each star. */
const unitsOf = (qua: number): number => 0.65 * 1.1 ** (qua - 3);
/**
 * For quality 3 a level gives 0.65 units and a star 16.25. Every step of quality adds a tenth, so
 * quality 7 comes to about 0.95 a level.
 */
const STAR_WORTH = 25;

/**
 * Monsters get one row for their levels and one for their stars, both for grade 1, while a type
 * gets a row for each of its 20 levels. The thresholds stand in the first row of the type alone,
 * as pairs from 1,12 and 2,28 up to 20,1000. Mash costs two less than the quality, so a level
 * takes 1 at quality 3 and 5 at quality 7; a star takes one card of the monster.
 */
export const monsterTemplates: Row[] = [
  ...monsters.flatMap(({ monster, name, desc, qua, type, place, goods }, index) => {
    // Shared by both rows, so that levels and stars agree on the type in `p4` and the monster in
    // `p6`.
    const both = { name, desc, qua, p4: type, p6: monster, sort: place + 1 };
    return [
      {
        tid: upgradeId(LEVELS, monster, 1),
        ...both,
        attrid: attributes + index,
        cost: `${MASH},${qua - 2}`,
      },
      {
        tid: upgradeId(STARS, monster, 1),
        ...both,
        attrid: attributes + ofStars + index,
        p2: LEVELS_A_STAR,
        maxgrade: LAST_STAR,
        cost: `${goods},1`,
      },
    ];
  }),
  ...kinds.flatMap(({ name }, index) =>
    grades([TYPES, index + 1], 1, TYPE_LEVELS, (level) => ({
      name,
      desc: `${name} monsters +${(BONUS * level) / 10}%`,
      p1: index + 1,
      ...(level === 1 && {
        attrid: typeAttributes(index + 1),
        p6: Array.from({ length: TYPE_LEVELS }, (_, at) => `${at + 1},${thresholdOf(at + 1)}`).join('|'),
      }),
    })),
  ),
];

/**
 * The counterpart of the `attrid` values above, with the same offsets. Bonuses are in tenths of a
 * percent: level 5 of a type has 50, which its description shows as 5%.
 */
export const monsterAttributes: Row[] = [
  ...monsters.flatMap(({ qua }, index) => [
    { tid: attributes + index, ...worth(unitsOf(qua)) },
    { tid: attributes + ofStars + index, ...worth(STAR_WORTH * unitsOf(qua)) },
  ]),
  ...BONUSES.flatMap((bonus, index) =>
    Array.from({ length: TYPE_LEVELS }, (_, at) => ({
      tid: typeAttributes(index + 1) + at + 1,
      [bonus]: BONUS * (at + 1),
    })),
  ),
];

/** What they say on parade, in either language. */
const SHOUTS = [
  ['Make way for my master!', 'Platz da für meinen Meister!'],
  ['I smell beans!', 'Ich rieche Bohnen!'],
  ['Left! The other left!', 'Links! Das andere Links!'],
  ['Mum! I am famous!', 'Mama! Ich bin berühmt!'],
  ['Who stepped on my tail?', 'Wer steht auf meinem Schwanz?'],
  ['Are we there yet?', 'Sind wir bald da?'],
  ['So many people today.', 'So viele Leute heute.'],
] as const;
/**
 * The bar separates the shouts, so none of them may contain one.
 */
export const monsterShouts: string = SHOUTS.map(([english]) => english).join('|');

/** Goods with this look show the monster in their details. */
const MONSTER_LOOK = 210015;

/**
 * A card carries its monster in `p1`. The value in `p2` is worth seven stars, rounded: 7 × 25 ×
 * 0.65 is 113.75, so a card of quality 3 shows 114.
 */
export const monsterGoods: Row[] = [
  ...monsters.map(({ goods, name, desc, qua, picture, monster }) => ({
    tid: goods,
    name,
    desc,
    qua,
    icon: `monster-${picture}`,
    p1: monster,
    p7: `${MONSTER_LOOK}`,
    p2: Math.round(7 * STAR_WORTH * unitsOf(qua)),
  })),
  {
    tid: HONEY_CAKE,
    name: 'Honey Cake',
    icon: 'honey-cake',
    qua: 4,
    desc: 'Put it before the door, knock, and step aside.',
  },
  {
    tid: MOON_CAKE,
    name: 'Moon Cake',
    icon: 'moon-cake',
    qua: 6,
    desc: 'The great ones get out of bed for nothing less.',
  },
  {
    tid: MASH,
    name: 'Monster Mash',
    icon: 'monster-mash',
    qua: 4,
    desc: 'Nobody asks what is in it. Everybody asks for more.',
  },
];

/**
 * Maps the paths that are asked for by number to the pictures that are drawn by name. Each monster
 * needs two, one of them asleep, and each type takes its sign.
 */
export const monsterPictures: Record<string, string> = Object.fromEntries([
  ...monsters.flatMap(({ monster, picture }) => [
    [`icons/monster/${monster}.png`, `relic/monster-${picture}.png`],
    [`icons/blackmonster/${monster}.png`, `relic/asleep-${picture}.png`],
  ]),
  ...kinds.map(({ sign }, index) => [`icons/monstertype/${index + 1}.png`, `icons/sign/${sign}.png`]),
]);

/**
 * English text is the key, so it has to match the rows above to the letter. Names and sayings of
 * monsters come from the same table and can't drift apart, but the texts of cakes and mash are
 * written out twice and must be changed in both places. The pattern with braces covers the
 * descriptions of all type levels, such as Fire monsters +5%.
 */
export const monsterPhrases: Record<string, string> = Object.fromEntries([
  ['{} monsters +{}%', '{}monster +{}%'],
  ['Honey Cake', 'Honigkuchen'],
  [
    'Put it before the door, knock, and step aside.',
    'Leg ihn vor die Tür, klopf an und geh einen Schritt zur Seite.',
  ],
  ['Moon Cake', 'Mondkuchen'],
  ['The great ones get out of bed for nothing less.', 'Für weniger stehen die Großen nicht auf.'],
  ['Monster Mash', 'Monstermus'],
  [
    'Nobody asks what is in it. Everybody asks for more.',
    'Keiner fragt, was drin ist. Alle fragen nach mehr.',
  ],
  ...SHOUTS,
  ...kinds.map(({ name, german }) => [name, german]),
  ...monsters.flatMap(({ name, german, desc, saying }) => [
    [name, german],
    [desc, saying],
  ]),
]);
