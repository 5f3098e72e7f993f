/*
 * Turns one handwritten list of artifacts into the table rows, goods, pictures and translations
 * that the mines need. The list passes through a numbering step first, and the exports are all
 * built from its result, so an artifact, its skill, its pieces and their goods agree on their
 * numbers. Those numbers follow from the position in the list: a new artifact belongs at the end,
 * because inserting or moving one renumbers those behind it, and saved levels would then belong to
 * other things.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { evenWorth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';

const { DRAGON_ARTIFACT, DRAGON_ARTIFACT_ITEM, DRAGON_ARTIFACT_ADVANCE } = MasterType;
/**
 * The two groups decide p1 of an artifact's row. ESSENCE is the goods that raising an artifact
 * costs, whichever artifact it is.
 */
const { DRAGON_ARTIFACT_TYPE_1: SHARED, DRAGON_ARTIFACT_TYPE_2: OWN, DRAGON_YGJH: ESSENCE } = StaticData;

/**
 * The English half goes into the rows and is also the key under which the German half is found, so
 * both have to stay together.
 */
type Words = readonly [english: string, german: string];
/**
 * The art is the name of a picture in the relic folder, without its ending.
 */
type Piece = readonly [name: Words, art: string];

/**
 * One entry of the list. Its quality also passes to its skill, its pieces and their goods, so it
 * is set once here.
 */
interface Artifact {
  name: Words;
  art: string;
  qua: number;
  group: number;
  /** Never taken apart. */
  whole?: true;
  /**
   * What it gives is meant for one level, and the growth rules multiply it by the level of the
   * skill. Where counts is left out, 0 goes into p1 of the skill's row. The sign names a picture
   * in the skill folder.
   */
  skill: { name: Words; says: Words; sign: string; gives: Row; counts?: 1 | 2 | 3 | 4 };
  /**
   * Exactly three, since the numbering of the pieces relies on it.
   */
  pieces: readonly [Piece, Piece, Piece];
}

/**
 * The lower top holds for pieces and skills alike, the higher one for the artifacts themselves.
 */
const [LEVELS, PIECE_LEVELS] = [20, 10];

/**
 * Only the kind of companion is filled in here. The two empty braces stay in the text, first for
 * the bonus and then for the number of companions, and both languages keep that order.
 */
const perCompanion = (many: string, german: string): Words => [
  `Critical hits in the mines: +{} for each of your {} ${many}.`,
  `Kritische Treffer in den Minen: je +{} für deine {} ${german}.`,
];

/** What dragons have left in their mines when they moved out. All of it is far too large. */
const all: readonly Artifact[] = [
  {
    name: ['Lost Slippers', 'Verlorene Pantoffeln'],
    art: 'slippers',
    qua: 4,
    group: SHARED,
    whole: true,
    skill: {
      name: ['Something to Chew', 'Was zum Kauen'],
      sign: 'paw',
      counts: 1,
      says: perCompanion('pets', 'Tiere'),
      gives: { critpluspet: 2 },
    },
    pieces: [
      [['Slipper Sole', 'Pantoffelsohle'], 'rolled-cloth'],
      [['Slipper Fluff', 'Pantoffelflausch'], 'wool'],
      [['Slipper Seam', 'Pantoffelnaht'], 'sewing-string'],
    ],
  },
  {
    name: ['Tea for Two', 'Tee für zwei'],
    art: 'teapot',
    qua: 4,
    group: SHARED,
    skill: {
      name: ['Good Company', 'Gute Gesellschaft'],
      sign: 'teapot-leaves',
      counts: 2,
      says: perCompanion('partners', 'Gefährten'),
      gives: { critplusfere: 2 },
    },
    pieces: [
      [['Second Cup', 'Zweite Tasse'], 'coffee-cup'],
      [['Cold Tea Leaves', 'Kalte Teeblätter'], 'three-leaves'],
      [['Shovel for Sugar', 'Zuckerschaufel'], 'spoon'],
    ],
  },
  {
    name: ['Reading Lamp', 'Leselampe'],
    art: 'magic-lamp',
    qua: 5,
    group: SHARED,
    skill: {
      name: ['One More Page', 'Nur noch eine Seite'],
      sign: 'candle-flame',
      counts: 3,
      says: perCompanion('fires', 'Feuer'),
      gives: { critplusfire: 2 },
    },
    pieces: [
      [['Rope for a Wick', 'Ein Tau als Docht'], 'candle-flame'],
      [['Barrel of Lamp Oil', 'Ein Fass Lampenöl'], 'barrel'],
      [['Unread Book', 'Ungelesenes Buch'], 'book-cover'],
    ],
  },
  {
    name: ['Claw Grinder', 'Krallenschleifer'],
    art: 'stone-wheel',
    qua: 5,
    group: SHARED,
    skill: {
      name: ['Fresh Edge', 'Frisch geschliffen'],
      sign: 'crossed-swords',
      counts: 4,
      says: perCompanion('flying swords', 'Flugschwerter'),
      gives: { critplusblade: 2 },
    },
    pieces: [
      [['Rough Stone', 'Rauer Stein'], 'stone-block'],
      [['Bent Crank', 'Krumme Kurbel'], 'wood-stick'],
      [['Claw Clippings', 'Krallenreste'], 'claws'],
    ],
  },
  {
    name: ['Toothpick', 'Zahnstocher'],
    art: 'bone-knife',
    qua: 6,
    group: OWN,
    skill: {
      name: ['Good Manners', 'Gute Manieren'],
      sign: 'pointy-sword',
      gives: { fortwaratk: 2 },
      says: ['You strike {}% harder in the mines.', 'Du schlägst in den Minen {}% härter zu.'],
    },
    pieces: [
      [['The Sharp End', 'Das spitze Ende'], 'stiletto'],
      [['The Other End', 'Das andere Ende'], 'wood-beam'],
      [['Old Toothbrush', 'Alte Zahnbürste'], 'toothbrush'],
    ],
  },
  {
    name: ['Nap Blanket', 'Nickerchendecke'],
    art: 'blanket',
    qua: 6,
    group: OWN,
    skill: {
      name: ['Five More Minutes', 'Noch fünf Minuten'],
      sign: 'night-sleep',
      gives: { fortwardef: 2 },
      says: ['Your hide is {}% thicker in the mines.', 'Deine Haut ist in den Minen {}% dicker.'],
    },
    pieces: [
      [['Hill of a Pillow', 'Ein Hügel von Kissen'], 'pillow'],
      [['Loose Thread', 'Loser Faden'], 'sewing-needle'],
      [['Patch with a Burn', 'Flicken mit Brandloch'], 'ribbon'],
    ],
  },
];

/**
 * Must equal the length of the tuple in Artifact. With a smaller number the pieces of neighbouring
 * artifacts would share numbers.
 */
const PIECES = 3;
/**
 * The goods of the pieces follow from here without gaps: six artifacts with three pieces each take
 * the numbers up to 389750018.
 */
const FIRST_PIECE = 389_750_001;
const OF_PIECE: Words = [
  'From the household of a dragon. Nobody has missed it yet.',
  'Aus dem Haushalt eines Drachen. Noch hat es keiner vermisst.',
];

/**
 * The start of a reserved range that three kinds of rows share: artifacts from 1 on, the pieces at
 * 100, skills from 201 on.
 */
const attributes = reserveIds('attrtemp', 'dragonArtifacts');
/**
 * With a hundred artifacts the last of them would land on the row of the pieces, so the list has
 * to stay shorter than that.
 */
const [OF_PIECES, OF_SKILLS] = [attributes + 100, attributes + 200];

/**
 * Numbers start at 1, not at 0.
 */
const numbered = all.map((artifact, index) => ({
  ...artifact,
  id: index + 1,
  pieces: artifact.pieces.map(([name, art], place) => {
    // The third piece of the second artifact gets 1 * 3 + 2 + 1 = 6, and its goods 389750001 + 6 -
    // 1 = 389750006. The skill of that artifact then lists 4,5,6 in p5, which ties the pieces to
    // it.
    const piece = index * PIECES + place + 1;
    return { piece, name, art, tid: FIRST_PIECE + piece - 1 };
  }),
}));

// An artifact and its skill have the same number.
export const artifactTemplates: Row[] = numbered.flatMap(
  ({ id, name, art, qua, group, whole, skill, pieces }) => [
    {
      tid: upgradeId(DRAGON_ARTIFACT, id, 1),
      name: name[0],
      qua,
      sort: id,
      maxgrade: LEVELS,
      attrid: attributes + id,
      cost: String(ESSENCE),
      p1: group,
      p2: id,
      p3: whole ? '' : 1,
      p6: art,
    },
    {
      tid: upgradeId(DRAGON_ARTIFACT_ADVANCE, id, 1),
      name: skill.name[0],
      qua,
      maxgrade: PIECE_LEVELS,
      attrid: OF_SKILLS + id,
      p1: skill.counts ?? 0,
      p5: pieces.map(({ piece }) => piece).join(','),
    },
    ...pieces.map(({ piece, name: called, tid }) => ({
      tid: upgradeId(DRAGON_ARTIFACT_ITEM, piece, 1),
      name: called[0],
      qua,
      maxgrade: PIECE_LEVELS,
      attrid: OF_PIECES,
      cost: String(tid),
    })),
  ],
);

/**
 * All pieces share one row, while each artifact and each skill has its own. The skill of the fifth
 * artifact stands at attributes + 205 and gives fortwaratk 2, which strengthInMines later sums up.
 */
export const artifactAttributes: Row[] = [
  { tid: OF_PIECES, ...evenWorth(4) },
  ...numbered.flatMap(({ id, skill }) => [
    { tid: attributes + id, ...evenWorth(10) },
    { tid: OF_SKILLS + id, desc: skill.says[0], ...skill.gives },
  ]),
];

/** The pieces as goods, which a summon brings. */
export const artifactPieces = numbered.flatMap(({ qua, pieces }) => pieces.map(({ tid }) => ({ tid, qua })));
/**
 * The tid is the one that the cost of the piece names, so these goods are what raising the piece
 * uses up.
 */
export const artifactGoods: Row[] = numbered.flatMap(({ qua, pieces }) =>
  pieces.map(({ tid, name, art }) => ({ tid, name: name[0], icon: art, qua, desc: OF_PIECE[0] })),
);

/**
 * The key is the path that gets asked for, the value the picture that stands there. For the second
 * artifact, icons/dragonskill/2.png shows teapot-leaves, and its first piece, number 4, shows
 * coffee-cup.
 */
export const artifactPictures: Record<string, string> = Object.fromEntries(
  numbered.flatMap(({ id, skill, pieces }) => [
    [`icons/dragonskill/${id}.png`, `icons/skill/${skill.sign}.png`],
    ...pieces.map(({ piece, art }) => [`icons/dragonitem/${piece}.png`, `relic/${art}.png`]),
  ]),
);

/**
 * Pairs of English and German become a dictionary. If two entries had the same English words, the
 * later German would win, so equal names need equal translations.
 */
export const artifactPhrases: Record<string, string> = Object.fromEntries([
  OF_PIECE,
  ...numbered.flatMap(({ name, skill, pieces }) => [
    ...[name, skill.name, skill.says],
    ...pieces.map((piece) => piece.name),
  ]),
]);
