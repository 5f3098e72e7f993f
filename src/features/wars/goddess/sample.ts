/*
 * Builds the sample data of the feature from one hand-written list of goddesses. The list is
 * numbered first, and from the numbered form come the rows for growth, attributes and goods, the
 * pictures and the German phrases. Since they share the same ids and English texts, the tables fit
 * together without being written out by hand. growth.ts reads the rows back, splitting the lists
 * in p5 and p6 at their commas.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { evenWorth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';

const { GODDESS_BODY, GODDESS_SKILL, GODDESS_EQUIPMENT } = MasterType;

/**
 * The order counts: the first word goes into the rows, and the pair as a whole serves as key and
 * value in goddessPhrases.
 */
type Words = readonly [english: string, german: string];

interface Goddess {
  name: Words;
  /** What she is offered. */
  gift: Words;
  giftDesc: Words;
  giftIcon: string;
  /** Her stages, from the first one on. */
  stages: readonly Words[];
  /**
   * What the skill gives is spread into its attribute record as it stands.
   */
  skill: { name: Words; desc: Words; sign: string; gives: Row };
  /** What she wears: the thing, and its picture. */
  pieces: readonly (readonly [name: Words, art: string])[];
}

/** Levels of a stage, of a step, and of a skill. */
const [STAGE, STEP, SKILL] = [100, 5, 9];

/**
 * The place in this list makes the ids of goddess, gift and pieces, so new entries belong at the
 * end. Each goddess needs nine stages to fit StageRow, and no more than four pieces, or the ids
 * would collide. Stage names can't contain a comma. German piece names are in lower case because
 * they follow the material directly, as in "Holzkamm".
 */
const all: readonly Goddess[] = [
  {
    name: ['Moon Goddess', 'Mondgöttin'],
    gift: ['Moon Dew', 'Mondtau'],
    giftDesc: [
      'Collected on tiptoe, before the rabbits wake up.',
      'Auf Zehenspitzen gesammelt, bevor die Hasen aufwachen.',
    ],
    giftIcon: 'droplets',
    stages: [
      ['New Moon', 'Neumond'],
      ['Sickle', 'Sichel'],
      ['Half Moon', 'Halbmond'],
      ['Round Cheek', 'Runde Wange'],
      ['Full Moon', 'Vollmond'],
      ['Harvest Moon', 'Erntemond'],
      ['Silver Tide', 'Silberflut'],
      ['Moonbow', 'Mondbogen'],
      ['Endless Night', 'Endlose Nacht'],
    ],
    skill: {
      name: ['Lullaby', 'Wiegenlied'],
      sign: 'night-sleep',
      gives: { dodge: 4 },
      desc: [
        'Foes yawn in the middle of a blow. You step aside.',
        'Gegner gähnen mitten im Hieb. Du trittst zur Seite.',
      ],
    },
    pieces: [
      [['Comb', 'kamm'], 'comb'],
      [['Mirror', 'spiegel'], 'mirror-mirror'],
      [['Flute', 'flöte'], 'flute'],
      [['Earring', 'ohrring'], 'drop-earrings'],
    ],
  },
  {
    name: ['Sun Goddess', 'Sonnengöttin'],
    gift: ['Sun Honey', 'Sonnenhonig'],
    giftDesc: ['Never set. Neither did the bees.', 'Geht nie unter. Die Bienen auch nicht.'],
    giftIcon: 'honey-jar',
    stages: [
      ['First Light', 'Erstes Licht'],
      ['Dawn', 'Morgenrot'],
      ['Morning', 'Vormittag'],
      ['Noon', 'Mittag'],
      ['Midsummer', 'Mittsommer'],
      ['Golden Hour', 'Goldene Stunde'],
      ['Evening Blaze', 'Abendglut'],
      ['Crown of Rays', 'Strahlenkrone'],
      ['Endless Day', 'Endloser Tag'],
    ],
    skill: {
      name: ['Wake-up Call', 'Weckruf'],
      sign: 'sunrise',
      gives: { crit: 4 },
      desc: [
        'Straight into the eyes of whoever oversleeps.',
        'Direkt in die Augen von jedem, der verschläft.',
      ],
    },
    pieces: [
      [['Crown', 'krone'], 'crown'],
      [['Fan', 'fächer'], 'handheld-fan'],
      [['Drum', 'trommel'], 'drum'],
      [['Ring', 'ring'], 'big-diamond-ring'],
    ],
  },
];

/** What pieces are made of, from step to step. */
const MATERIALS: readonly Words[] = [
  ['Wooden', 'Holz'],
  ['Copper', 'Kupfer'],
  ['Silver', 'Silber'],
  ['Golden', 'Gold'],
  ['Jade', 'Jade'],
  ['Pearl', 'Perlen'],
  ['Amber', 'Bernstein'],
  ['Starlit', 'Sternen'],
  ['Heavenly', 'Himmels'],
];

export const GODDESS_FROM = StaticData.FAIRYLAND_CH;
export const STARDUST = 389_730_001;
const GIFTS = 389_731_001;
/**
 * Goddess 1 has the gift 389731001, goddess 2 the next id.
 */
export const giftOf = (goddess: number): number => GIFTS + goddess - 1;

/**
 * Offsets from this start: goddesses from 1, skills from 11, levels of pieces from 101 to 145.
 * More than ten goddesses would run into the skills.
 */
const attributes = reserveIds('attrtemp', 'goddesses');
const OF_SKILLS = attributes + 10;
/** Each level of a piece has a record of its own, counted on from here. */
const OF_PIECES = attributes + 100;
/**
 * 5 * 9 = 45. It has to stay a multiple of SKILL, since the skill rows divide by it to get their
 * number of names.
 */
const PIECE_LEVELS = STEP * MATERIALS.length;

/**
 * Four ids are set aside for each goddess: the first has pieces 1 to 4, the second 5 to 8. A fifth
 * piece of the first would also get 5.
 */
const numbered = all.map((goddess, index) => ({
  ...goddess,
  id: index + 1,
  pieces: goddess.pieces.map(([name, art], place) => ({
    id: 4 * index + place + 1,
    name,
    art,
    steps: MATERIALS.map(([english, german]): Words => [`${english} ${name[0]}`, `${german}${name[1]}`]),
  })),
}));

const english = (words: readonly Words[]) => words.map(([text]) => text).join(',');

/**
 * A skill has 9 levels and 5 names, which makes 45, the level that mayLearn compares with the
 * lowest piece. This is needed for the last step: pieces at 45 count as stage 8, so skill level 8
 * gets no further by stage alone. All pieces share one attrid, to which growth.ts adds the level.
 */
export const goddessTemplates: Row[] = numbered.flatMap(({ id, name, stages, skill, pieces }) => [
  {
    tid: upgradeId(GODDESS_BODY, id, 1),
    name: name[0],
    qua: 6,
    sort: id,
    maxgrade: STAGE,
    attrid: attributes + id,
    cost: `${giftOf(id)},1`,
    p5: english(stages),
    p6: pieces.map((piece) => piece.id).join(','),
  },
  {
    tid: upgradeId(GODDESS_SKILL, id, 1),
    name: skill.name[0],
    desc: skill.desc[0],
    qua: 6,
    maxgrade: SKILL,
    attrid: OF_SKILLS + id,
    // As many names as its grades take to come to the last level of the pieces.
    p5: Array.from({ length: PIECE_LEVELS / SKILL }, () => skill.name[0]).join(','),
  },
  ...pieces.map(({ id: piece, steps }) => ({
    tid: upgradeId(GODDESS_EQUIPMENT, piece, 1),
    name: steps[0][0],
    qua: 5,
    maxgrade: STEP,
    attrid: OF_PIECES,
    cost: String(STARDUST),
    p2: id,
    p5: english(steps),
  })),
]);

/**
 * The worth of a piece's record rises evenly, from 1.4 at level 1 to 63 at level 45. Record and
 * level have to agree, hence index + 1.
 */
export const goddessAttributes: Row[] = [
  ...numbered.flatMap(({ id, skill }) => [
    { tid: attributes + id, ...evenWorth(5.2) },
    { tid: OF_SKILLS + id, ...skill.gives },
  ]),
  ...Array.from({ length: PIECE_LEVELS }, (_, index) => ({
    tid: OF_PIECES + index + 1,
    ...evenWorth(1.4 * (index + 1)),
  })),
];

/**
 * The ids are those named in the cost of the rows above. Names and descriptions are in English and
 * must match the keys of goddessPhrases letter by letter.
 */
export const goddessGoods: Row[] = [
  {
    tid: STARDUST,
    name: 'Stardust',
    icon: 'pollen-dust',
    qua: 4,
    desc: 'Goddesses wear it. Housekeepers fear it.',
  },
  ...numbered.map(({ id, gift, giftDesc, giftIcon }) => ({
    tid: giftOf(id),
    name: gift[0],
    icon: giftIcon,
    qua: 5,
    desc: giftDesc[0],
  })),
];

/**
 * Maps the path that the game asks for, such as the one in GoddessWarSkillPopUI, to the picture
 * that is there.
 */
export const goddessPictures: Record<string, string> = Object.fromEntries(
  numbered.flatMap(({ id, skill, pieces }) => [
    [`icons/goddessskill/${id}.png`, `icons/skill/${skill.sign}.png`],
    ...pieces.map(({ id: piece, art }) => [`icons/goddessequipshow/${piece}.png`, `relic/${art}.png`]),
  ]),
);

/**
 * Word pairs become entries directly. If an English text occurs twice, the later German one wins.
 */
export const goddessPhrases: Record<string, string> = Object.fromEntries([
  ['Stardust', 'Sternenstaub'],
  ['Goddesses wear it. Housekeepers fear it.', 'Göttinnen tragen ihn. Haushälter fürchten ihn.'],
  ...numbered.flatMap(({ name, gift, giftDesc, stages, skill, pieces }) => [
    ...[name, gift, giftDesc, skill.name, skill.desc, ...stages],
    ...pieces.flatMap(({ steps }) => steps),
  ]),
]);
