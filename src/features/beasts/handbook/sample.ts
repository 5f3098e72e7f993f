/*
 * Builds the sample handbook from one nested table, in which sets hold skills and skills hold
 * plants. The table is flattened into herbs and skills, where each entry gets its numbers from its
 * place, and the rows, pictures and phrases are derived from these flat lists. The links between
 * rows therefore rest on position: moving a plant renumbers it and its neighbours, and each set
 * has to keep two skills of three plants.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';

const { HANDBOOK_CARD, HANDBOOK_SET, HANDBOOK_SET_SKILL } = MasterType;

/**
 * desc and saying are the same line in English and in German.
 */
type Herb = readonly [name: string, german: string, icon: string, desc: string, saying: string];
type Skill = readonly [name: string, german: string, sign: string, herbs: readonly Herb[]];

interface Meadow {
  name: string;
  german: string;
  sign: string;
  /**
   * One quality for each skill, by its place: in the Meadow the first three plants get 3 and the
   * last three 4.
   */
  qualities: readonly [number, number];
  /** The chapters whose bosses begin to leave its plants, from the first to the last. */
  from: readonly [number, number];
  skills: readonly Skill[];
}

/** Each half of a set belongs to a skill. */
const sets: readonly Meadow[] = [
  {
    name: 'Meadow',
    german: 'Wiese',
    sign: 'sunflower',
    qualities: [3, 4],
    from: [26, 45],
    skills: [
      [
        ...(['Warm Hay', 'Warmes Heu', 'wheat'] as const),
        [
          [
            'Clover of Monday',
            'Montagsklee',
            'clover',
            'Lucky, but only until Tuesday.',
            'Bringt Glück, aber nur bis Dienstag.',
          ],
          [
            'Daisy of Maybe',
            'Vielleichtblume',
            'herb-daisy',
            'It always ends on “maybe”.',
            'Sie endet immer mit „vielleicht“.',
          ],
          [
            'Sighing Dandelion',
            'Seufzender Löwenzahn',
            'herb-dandelion-flower',
            'Makes a wish whenever you breathe.',
            'Wünscht sich was, sobald du atmest.',
          ],
        ],
      ],
      [
        ...(['Long Stalks', 'Lange Halme', 'reed'] as const),
        [
          [
            'Gossip Reed',
            'Tratschrohr',
            'herb-reed',
            'Knows what the wind has heard.',
            'Weiß, was der Wind gehört hat.',
          ],
          [
            'Barefoot Wheat',
            'Barfußweizen',
            'herb-wheat',
            'Tickles whoever runs through it.',
            'Kitzelt, wer hindurchläuft.',
          ],
          [
            'Proud Sunflower',
            'Stolze Sonnenblume',
            'herb-sunflower',
            'The sun turns towards it.',
            'Die Sonne dreht sich nach ihr um.',
          ],
        ],
      ],
    ],
  },
  {
    name: 'Forest',
    german: 'Wald',
    sign: 'oak-leaf',
    qualities: [5, 6],
    from: [52, 110],
    skills: [
      [
        ...(['Deep Shade', 'Tiefer Schatten', 'fern'] as const),
        [
          [
            'Oak of Few Words',
            'Wortkarge Eiche',
            'herb-oak-leaf',
            'Its one word takes a century.',
            'Ihr einziges Wort dauert hundert Jahre.',
          ],
          ['Ginkgo Fan', 'Ginkgofächer', 'herb-ginkgo-leaf', 'Cools tempers, too.', 'Kühlt auch Gemüter.'],
          [
            'Shy Fern',
            'Schüchterner Farn',
            'herb-fern',
            'Rolls up when it is praised.',
            'Rollt sich ein, wenn man es lobt.',
          ],
        ],
      ],
      [
        ...(['After the Rain', 'Nach dem Regen', 'mushrooms'] as const),
        [
          [
            'Midnight Berry',
            'Mitternachtsbeere',
            'herb-elderberry',
            'Sweet at night, sour by day.',
            'Nachts süß, am Tage sauer.',
          ],
          [
            'Umbrella Cap',
            'Schirmling',
            'herb-mushroom-gills',
            'Ants book it weeks ahead.',
            'Ameisen buchen ihn Wochen im Voraus.',
          ],
          [
            'Dotted Warning',
            'Gepunktete Warnung',
            'herb-spotted-mushroom',
            'Each dot is one more reason not to.',
            'Jeder Punkt ist ein Grund mehr dagegen.',
          ],
        ],
      ],
    ],
  },
  {
    name: 'Dreams',
    german: 'Träume',
    sign: 'flower-twirl',
    qualities: [7, 8],
    from: [130, 260],
    skills: [
      [
        ...(['Strange Scent', 'Fremder Duft', 'flower-pot'] as const),
        [
          [
            'Candle Tulip',
            'Kerzentulpe',
            'herb-fire-flower',
            'Read by it, but not for too long.',
            'Zum Lesen gut, nur nicht zu lange.',
          ],
          [
            'Flown Flower',
            'Entflogene Blume',
            'herb-butterfly-flower',
            'Press it quickly.',
            'Schnell pressen.',
          ],
          [
            'Potted Appetite',
            'Appetit im Topf',
            'herb-carnivorous-plant',
            'Water it. From afar.',
            'Gieß sie. Aus der Ferne.',
          ],
        ],
      ],
      [
        ...(['Slow Dance', 'Langsamer Tanz', 'flower-twirl'] as const),
        [
          [
            'Comet Petals',
            'Kometenblüte',
            'herb-vanilla-flower',
            'Blooms once in seventy years, for an hour.',
            'Blüht alle siebzig Jahre, für eine Stunde.',
          ],
          [
            'Whirl of Mist',
            'Nebelwirbel',
            'herb-twirly-flower',
            'It turns when nobody dances.',
            'Sie dreht sich, wenn keiner tanzt.',
          ],
          [
            'Tree That Looks Back',
            'Baum, der zurückschaut',
            'herb-tree-face',
            'Only one leaf was taken. It counts them.',
            'Nur ein Blatt wurde genommen. Er zählt sie.',
          ],
        ],
      ],
    ],
  },
];

/**
 * These state the shape of the table above without enforcing it. A fourth plant in a set's first
 * skill would get card 4, the number already held by the first plant of the second skill.
 */
const CARDS_A_SKILL = 3;
const SKILLS_A_SET = 2;
const PER_SET = CARDS_A_SKILL * SKILLS_A_SET;
/** Grades and awakenings. */
const TOP = 20;
/** Parts that a grade gives, by quality. */
const UNITS: Record<number, number> = { 3: 21, 4: 21.4, 5: 21.8, 6: 22.2, 7: 22.6, 8: 23 };
/** Grades that two of the three cards need, for each level of their skill. */
const NEEDS = [1, 3, 5, 7, 10];

/**
 * Goods are numbered along with the cards: card 1 takes this very number, card 18 the one ending
 * in 018.
 */
const GOODS = 301_200_001;
/**
 * Start of the ids for attribute rows. Cards count from 1, so the first row lies one above it.
 */
const attributes = reserveIds('attrtemp', 'handbook');

/**
 * Both maps pass their index down, so that a plant knows its set, its half of the set and its
 * place in that half. For the first plant of the Forest's second skill these are 1, 1 and 0, which
 * gives skill 1 × 2 + 1 + 1 = 4.
 */
const herbs = sets.flatMap(({ skills, qualities, from }, set) =>
  skills.flatMap(([, , , own], half) =>
    own.map(([name, german, icon, desc, saying], place) => {
      // Runs from 0 at the first plant of a set to 1 at its last, which spreads the chapters
      // evenly over the range. The Meadow's second plant has 1/5, so it starts at 26 + 0.2 × 19 =
      // 29.8, rounded to chapter 30.
      const way = (half * CARDS_A_SKILL + place) / (PER_SET - 1);
      // Counts on through all sets from 1: the first plant of the Forest's second skill is 6 + 3 +
      // 0 + 1 = 10.
      const card = set * PER_SET + half * CARDS_A_SKILL + place + 1;
      return {
        name,
        german,
        icon,
        desc,
        saying,
        card,
        goods: GOODS + card - 1,
        skill: set * SKILLS_A_SET + half + 1,
        qua: qualities[half],
        from: Math.round(from[0] + way * (from[1] - from[0])),
      };
    }),
  ),
);

/**
 * Flattened in the same order as herbs, so index + 1 here is the skill number that the plants
 * carry.
 */
const skills = sets.flatMap(({ skills: own, qualities }) =>
  own.map(([name, german, sign], half) => ({ name, german, sign, qua: qualities[half] })),
);

/**
 * A card has one row, at level 1, and its tid also names the card's picture.
 */
const cardIcon = (card: number) => upgradeId(HANDBOOK_CARD, card, 1);
/**
 * Joins numbers in a row with commas, the form parseNotation reads: listOf(4, 3) gives 4,5,6.
 */
const listOf = (first: number, count: number) =>
  Array.from({ length: count }, (_, index) => first + index).join();

/**
 * The same column differs by kind of row. p5 is the one skill of a card, but the list of cards for
 * a set or a skill; p6 lists the skills of a set, but the grades that a skill asks for level by
 * level. In a skill row p1 is how many cards must reach that grade, p2 the percent of the first
 * level and p3 that of each further one, so level 5 gives 5 + 5 × 4 = 25.
 */
export const handbookTemplates: Row[] = [
  ...herbs.map(({ name, desc, card, goods, skill, qua }) => ({
    tid: cardIcon(card),
    name,
    desc,
    qua,
    sort: card,
    maxgrade: TOP,
    cost: `${goods},1`,
    p5: skill,
    attrid: attributes + card,
  })),
  ...sets.map(({ name }, set) => ({
    tid: upgradeId(HANDBOOK_SET, set + 1, 1),
    name,
    p5: listOf(set * PER_SET + 1, PER_SET),
    p6: listOf(set * SKILLS_A_SET + 1, SKILLS_A_SET),
  })),
  ...skills.map(({ name, qua }, index) => ({
    tid: upgradeId(HANDBOOK_SET_SKILL, index + 1, 1),
    name,
    qua,
    p1: 2,
    p2: 5,
    p3: 5,
    p5: listOf(index * CARDS_A_SKILL + 1, CARDS_A_SKILL),
    p6: NEEDS.join(),
  })),
];

/**
 * Strength depends on quality alone, so the three plants of a skill are worth the same. A new
 * quality in the table needs an entry in UNITS as well.
 */
export const handbookAttributes: Row[] = herbs.map(({ card, qua }) => ({
  tid: attributes + card,
  ...worth(UNITS[qua]),
}));

/**
 * p1 leads from the goods back to their card, the way the card's cost leads to the goods. The
 * chapter in outsrc is the one herbTrail gives, so the text and the drops agree.
 */
export const handbookItems: Row[] = herbs.map(({ name, desc, icon, qua, goods, card, from }) => ({
  tid: goods,
  name,
  icon,
  qua,
  desc,
  p1: card,
  p7: '70',
  outsrc: `Bosses from chapter ${from} on`,
}));

/**
 * Each pair maps a path built from an id to the drawing used for it. Cards and skills share one
 * folder without clashing because their tids are built from different master types. Sets have two
 * pictures each, numbered from 1 as the sets are.
 */
export const handbookPictures: Record<string, string> = Object.fromEntries([
  ...herbs.map(({ card, icon }) => [`icons/handbook/${cardIcon(card)}.png`, `icons/${icon}.png`]),
  ...skills.map(({ sign }, index) => [
    `icons/handbook/${upgradeId(HANDBOOK_SET_SKILL, index + 1, 1)}.png`,
    `icons/skill/${sign}.png`,
  ]),
  ...sets.flatMap(({ sign }, set) => [
    [`icons/handbook/handbook_nsel${set + 1}.png`, `icons/sign/${sign}.png`],
    [`icons/handbook/handbook_sel${set + 1}.png`, `icons/${sign}.png`],
  ]),
]);

/** What bosses leave, with the chapter from which on they do. */
export const herbTrail = herbs.map(({ goods, from }) => ({ tid: goods, from }));
/** Cards by the chapter that has them. */
export const foundBy = (chapter: number): number[] =>
  herbs.flatMap(({ card, from }) => (from < chapter ? card : []));

/**
 * The English text itself is the key. Two entries with the same English text would share one
 * translation, the later one in this list.
 */
export const handbookPhrases: Record<string, string> = Object.fromEntries([
  ...sets.map(({ name, german }) => [name, german]),
  ...skills.map(({ name, german }) => [name, german]),
  ...herbs.flatMap(({ name, german, desc, saying }) => [
    [name, german],
    [desc, saying],
  ]),
]);
