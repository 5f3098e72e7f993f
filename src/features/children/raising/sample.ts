/*
 * Two hand-written lists, of skills and of children, are turned into the rows the game reads:
 * templates, attributes, goods, where goods come from, book recipes, pictures and German phrases.
 * Places in the lists become the numbers of skills and children, and fixed offsets turn these into
 * ids, so rows find each other by arithmetic alone. Moving an entry therefore changes its ids and
 * whatever is stored under its number; new ones belong at the end. The English text stands in the
 * rows and is also the key of its translation, so both must be built from the same words.
 */
import { grades, type Row, reserveIds, upgradeId } from '#content/define';
import { worth } from '#content/worth';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import type { Output } from '#widgets/dialogs/outputs';

const { CHILD, CHILD_AGE, CHILD_SKILL, CHILD_GROWTH } = MasterType;

/** The first chapter after the god script has opened the nursery. */
export const CHILDREN_FROM = 61;

/**
 * Cards take the numbers right above this base, cakes and ribbons 21 and 22, books 31 to 33. A
 * kind of 21 or more would run into them.
 */
const GOODS = 398_900_000;
/**
 * Sparky, kind 3, has the card 398900003. The server goes the other way by comparing a card with
 * the cost of each look.
 */
export const cardOf = (kind: number): number => GOODS + kind;
/** What children live on, what they fly, and what they read. */
export const CAKE = GOODS + 21;
export const RIBBON = GOODS + 22;
/** The chapters from which on bosses leave them; they come from each other, too. */
export const BOOKS = [
  { tid: GOODS + 31, from: CHILDREN_FROM },
  { tid: GOODS + 32, from: 100 },
  { tid: GOODS + 33, from: 170 },
] as const;
/**
 * How many books of one sort make one of the next.
 */
const BOUND = 3;

type Words = readonly [english: string, german: string];

/**
 * The place in the list below, counted from 1, is the number by which children name a skill.
 */
interface Skill {
  name: Words;
  /**
   * File name of the picture. It is linked to the skill's number in childPictures.
   */
  sign: string;
  /**
   * Decides which book raises the skill. QUALITY_8 makes it a fixed one, with a single grade and
   * no cost.
   */
  quality: number;
  /** Shares of what it gives. */
  gives: Row;
  /** What a fixed one does. */
  effect?: Words;
}

const { QUALITY_4: GOOD, QUALITY_5: FINE, QUALITY_6: RARE, QUALITY_8: FIXED } = GoodsQuality;

/** By their numbers, from 1 on. All of them give some life: a book raises small numbers too little to be seen. */
const SKILLS: readonly Skill[] = [
  {
    name: ['Big Appetite', 'Großer Hunger'],
    sign: 'bowl-of-rice',
    quality: GOOD,
    gives: { hp: 900, p1: 48 },
  },
  {
    name: ['Quick Feet', 'Flinke Füße'],
    sign: 'barefoot',
    quality: GOOD,
    gives: { hp: 300, dodge: 12, p1: 48 },
  },
  {
    name: ['Loud Voice', 'Laute Stimme'],
    sign: 'shouting',
    quality: GOOD,
    gives: { hp: 300, atk: 12, atkmax: 12, p1: 48 },
  },
  {
    name: ['Climbing Trees', 'Auf Bäume klettern'],
    sign: 'oak',
    quality: FINE,
    gives: { hp: 300, hit: 18, p1: 66 },
  },
  {
    name: ['Hide and Seek', 'Versteckspiel'],
    sign: 'hidden',
    quality: FINE,
    gives: { hp: 300, def: 18, p1: 66 },
  },
  {
    name: ['Stone Skipping', 'Steine hüpfen lassen'],
    sign: 'stone-pile',
    quality: FINE,
    gives: { hp: 300, crit: 18, p1: 66 },
  },
  {
    name: ['Puddle Dance', 'Pfützentanz'],
    sign: 'droplets',
    quality: RARE,
    gives: { hp: 1350, recr: 12, p1: 96 },
  },
  {
    name: ['Calling Clouds', 'Wolken rufen'],
    sign: 'fluffy-cloud',
    quality: RARE,
    gives: { hp: 300, atk: 21, atkmax: 27, p1: 96 },
  },
  {
    name: ['Lullaby', 'Schlaflied'],
    sign: 'night-sleep',
    quality: FIXED,
    gives: { hp: 2700, def: 36, p1: 180 },
    effect: [
      'Whoever hears it sleeps well and wakes up stronger: 2,700 HP and 36 Defence.',
      'Wer es hört, schläft gut und erwacht stärker: 2.700 Leben und 36 Abwehr.',
    ],
  },
  {
    name: ['First Firework', 'Erstes Feuerwerk'],
    sign: 'firework-rocket',
    quality: FINE,
    gives: { hp: 300, crit: 21, p1: 78 },
  },
  {
    name: ['Dragon Kite', 'Drachen am Himmel'],
    sign: 'kite',
    quality: RARE,
    gives: { hp: 300, atk: 24, atkmax: 30, p1: 108 },
  },
  {
    name: ['Drum Roll', 'Trommelwirbel'],
    sign: 'drum',
    quality: FINE,
    gives: { hp: 300, redef: 21, p1: 78 },
  },
  {
    name: ['Summer Storm', 'Sommergewitter'],
    sign: 'lightning-storm',
    quality: RARE,
    gives: { hp: 300, atk: 24, atkmax: 30, p1: 108 },
  },
];

/**
 * Without a growth the child gets no growth rows and does not appear in that line. Everything else
 * is required.
 */
interface Child {
  name: Words;
  title: Words;
  /**
   * Part of the file names of the portrait and the card's icon, and of the p5 of the look.
   */
  model: string;
  /**
   * Sets more than the colour: the worth of the look, the power of the talent and some numbers of
   * the age and the card rise with it.
   */
  quality: number;
  /**
   * Numbers from SKILLS, in the order in which the child's page lists them.
   */
  skills: readonly number[];
  talent: Words;
  /** What it gives while the child stands by, in tenths of a percent of what all children lend to the couple's skill. */
  lends: number;
  /**
   * The picture of the talent. It is taken from the same folder as those of the skills.
   */
  sign: string;
  /** The gift that grows with it, and the skills that come with that, each from a grade on. */
  growth?: { name: Words; skills: readonly (readonly [from: number, skill: number])[] };
  /** Nobody knows of it before its card is there. */
  secret?: true;
}

/**
 * The place gives the kind, which the player's records use as a key. Skills 10 to 13 are named
 * only under a growth, which is what gives them their lower top.
 */
const CHILDREN: readonly Child[] = [
  {
    name: ['Dumpling', 'Klößchen'],
    title: ['Always asks for seconds', 'Nimmt immer Nachschlag'],
    model: 'dumpling',
    quality: GOOD,
    skills: [1, 3, 4],
    talent: ['Full Belly', 'Voller Bauch'],
    lends: 400,
    sign: 'dumpling-bao',
  },
  {
    name: ['Little Willow', 'Weidchen'],
    title: ['Talks to frogs', 'Spricht mit Fröschen'],
    model: 'willow',
    quality: GOOD,
    skills: [2, 1, 5],
    talent: ['Green Thumb', 'Grüner Daumen'],
    lends: 400,
    sign: 'frog',
  },
  {
    name: ['Sparky', 'Fünkchen'],
    title: ['Has never sat still', 'Saß noch nie still'],
    model: 'spark',
    quality: FINE,
    skills: [3, 6, 4],
    talent: ['Warm Hands', 'Warme Hände'],
    lends: 600,
    sign: 'small-fire',
    growth: {
      name: ['Playing with Fire', 'Spiel mit dem Feuer'],
      skills: [
        [1, 10],
        [4, 11],
      ],
    },
  },
  {
    name: ['Drizzle', 'Nieselchen'],
    title: ['Brings the rain along', 'Bringt den Regen mit'],
    model: 'drizzle',
    quality: FINE,
    skills: [2, 5, 7],
    talent: ['Wet Socks', 'Nasse Socken'],
    lends: 600,
    sign: 'raining',
  },
  {
    name: ['Little Thunder', 'Donnerchen'],
    title: ['Snores louder than any storm', 'Schnarcht lauter als jeder Sturm'],
    model: 'thunder',
    quality: RARE,
    skills: [3, 6, 8],
    talent: ['Rumbling Tummy', 'Magengrollen'],
    lends: 900,
    sign: 'lightning-trio',
    growth: {
      name: ['The First Rumble', 'Das erste Grollen'],
      skills: [
        [1, 12],
        [4, 13],
      ],
    },
  },
  {
    name: ['Moonbeam', 'Mondchen'],
    title: ['Fell asleep on a cloud', 'Schlief auf einer Wolke ein'],
    model: 'moon',
    quality: GoodsQuality.QUALITY_7,
    skills: [9, 7, 8],
    talent: ['Silver Dreams', 'Silberträume'],
    lends: 1300,
    sign: 'moon',
    secret: true,
  },
];

export const children = CHILDREN.map((child, index) => ({ ...child, kind: index + 1 }));

/**
 * Twelve grades make a year, so the ages end at 96.
 */
const YEARS = 8;
/**
 * Skills that come with a growth stop at GROWTH_TOP instead of SKILL_TOP, since they can't outgrow
 * the gift that brings them.
 */
const [LOOK_TOP, SKILL_TOP, GROWTH_TOP] = [10, 20, 8];

const attributes = reserveIds('attrtemp', 'children');
/** Where what a child has in each line begins. */
const at = (kind: number) => attributes + 100 * kind;
/**
 * Offsets within the hundred of a child. For kind 3 the look's row lies at 301, the age's at 311,
 * the growth's at 320 and the talent's at 330, all counted from the reserved start.
 */
const [AGE, GROWTH, TALENT] = [10, 20, 30];
/**
 * Skills begin behind the hundreds of the children. There is room for seven kinds: the look of an
 * eighth would lie at 801, where the first skill is.
 */
const SKILL = attributes + 800;

/**
 * Skills are referred to by the template of their first grade.
 */
const skillId = (skill: number) => upgradeId(CHILD_SKILL, skill, 1);
/**
 * True for a skill that any child gets through growth, at whatever grade it comes.
 */
const isGrown = (skill: number) =>
  children.some(({ growth }) => growth?.skills.some(([, one]) => one === skill));
/**
 * The steps above GOOD pick the book. Both ends are held, so a lower quality takes the first book
 * and a higher one the last, instead of reaching outside the list.
 */
const bookFor = (quality: number) => BOOKS[Math.min(Math.max(quality - GOOD, 0), BOOKS.length - 1)].tid;

/**
 * Look, age and skill have one row each with a top grade; growth has a row for each grade, because
 * price and skills change with it. Grade 4 costs 6 ribbons and asks for 48 months. Its p6 lists
 * what has come so far: for Sparky skill 10 alone up to grade 3, then 10 and 11. The look's cost
 * is the child's card, by which the server recognises a child, so no two kinds may share one.
 */
export const childTemplates: Row[] = [
  ...children.flatMap(
    ({ kind, name: [name], title: [desc], model, quality: qua, skills, growth, secret }) => [
      {
        tid: upgradeId(CHILD, kind, 1),
        name,
        desc,
        qua,
        hide: secret ? 1 : 0,
        cost: String(cardOf(kind)),
        maxgrade: LOOK_TOP,
        attrid: at(kind),
        p2: at(kind) + TALENT,
        p5: `child_${model}`,
        p6: skills.map(skillId).join(),
        ...(growth && { p7: kind }),
      },
      {
        tid: upgradeId(CHILD_AGE, kind, 1),
        name,
        qua,
        cost: String(CAKE),
        maxgrade: 12 * YEARS,
        attrid: at(kind) + AGE,
        p5: 100 + 30 * (qua - GOOD),
      },
      ...(growth
        ? grades([CHILD_GROWTH, kind], 1, GROWTH_TOP, (grade) => ({
            name: growth.name[0],
            qua,
            cost: `${RIBBON},${2 + grade}`,
            maxgrade: GROWTH_TOP,
            attrid: at(kind) + GROWTH,
            p1: 12 * grade,
            p7: kind,
            p6: growth.skills.flatMap(([from, skill]) => (from <= grade ? skillId(skill) : [])).join(),
          }))
        : []),
    ],
  ),
  ...SKILLS.map(({ name: [name], quality: qua }, index) => ({
    tid: skillId(index + 1),
    name,
    qua,
    attrid: SKILL + index + 1,
    ...(qua === FIXED
      ? { maxgrade: 1 }
      : { maxgrade: isGrown(index + 1) ? GROWTH_TOP : SKILL_TOP, cost: String(bookFor(qua)) }),
  })),
];

/**
 * Lends are tenths of a percent, so 400 reads as 40% and 1300 as 130%. Rows and phrases both call
 * this, which keeps the key of the translation equal to the text shown.
 */
const lendsEnglish = (lends: number) =>
  `While this child stands by, the couple's skill strikes with ${lends / 10}% of what all children lend it.`;
/**
 * The lends in the list are multiples of ten, so the number needs no decimal sign, which would
 * differ between the languages.
 */
const lendsGerman = (lends: number) =>
  `Steht dieses Kind bereit, schlägt die Kunst des Paares mit ${lends / 10}% dessen zu, was alle Kinder ihr leihen.`;

/**
 * Talents and fixed skills put name and sentence into one description with a bar between them, and
 * skillTexts.ts takes them apart there. The name itself must therefore contain no bar. A month of
 * age gives the same 25 life and 5 power to every child, whatever its quality.
 */
export const childAttributes: Row[] = [
  ...children.flatMap(({ kind, quality, talent: [talent], lends }) => [
    { tid: at(kind) + 1, ...worth(6 + 1.5 * (quality - GOOD)) },
    { tid: at(kind) + AGE + 1, hp: 25, p1: 5 },
    { tid: at(kind) + GROWTH, ...worth(9) },
    {
      tid: at(kind) + TALENT,
      childatk: lends,
      p1: 30 * (quality - 2),
      desc: `${talent}|${lendsEnglish(lends)}`,
    },
  ]),
  ...SKILLS.map(({ name: [name], gives, effect }, index) => ({
    tid: SKILL + index + 1,
    ...gives,
    desc: effect ? `${name}|${effect[0]}` : name,
  })),
];

/**
 * Keeps name and description in both languages. The rows take the English half later, the phrases
 * take the pair.
 */
const goods = (tid: number, name: Words, icon: string, qua: number, desc: Words) => ({
  tid,
  name,
  icon,
  qua,
  desc,
});
/**
 * Listed once for both goods and phrases, so a new material gets its row and its translation
 * together.
 */
const materials = [
  goods(CAKE, ['Honey Rice Cake', 'Honigreiskuchen'], 'mooncake', GOOD, [
    'One a month, and they grow like bamboo.',
    'Einer im Monat, und sie wachsen wie Bambus.',
  ]),
  goods(RIBBON, ['Kite Ribbon', 'Drachenband'], 'ribbon', FINE, [
    'Whoever holds the other end has to look up.',
    'Wer das andere Ende hält, muss nach oben schauen.',
  ]),
  goods(BOOKS[0].tid, ['Picture Book', 'Bilderbuch'], 'notebook', GOOD, [
    'The corners are chewed. That is a compliment.',
    'Die Ecken sind angekaut. Das ist ein Lob.',
  ]),
  goods(BOOKS[1].tid, ['Story Book', 'Geschichtenbuch'], 'open-book', FINE, [
    'One more page, then the light goes out.',
    'Noch eine Seite, dann geht das Licht aus.',
  ]),
  goods(BOOKS[2].tid, ['Book of Wonders', 'Buch der Wunder'], 'spell-book', RARE, [
    'Read it under the blanket, with a firefly.',
    'Man liest es unter der Decke, mit einem Glühwürmchen.',
  ]),
];

/**
 * One description for all cards; only the name on them differs.
 */
const CARD: Words = [
  'A lotus letter with a footprint, and a name.',
  'Ein Lotusbrief mit einem Fußabdruck und einem Namen.',
];

/**
 * The p1 of a card is the kind it belongs to. The name is put together here, so the phrases hold a
 * pattern with a gap for it instead of one entry for each child. For the materials, the English
 * halves replace the pairs that the rest of the record leaves out.
 */
export const childGoods: Row[] = [
  ...children.map(({ kind, name: [name], model, quality: qua }) => ({
    tid: cardOf(kind),
    name: `Letter from ${name}`,
    icon: `childhead/child_${model}`,
    qua,
    desc: CARD[0],
    p1: kind,
    p2: 120 + 60 * (qua - GOOD),
    p7: '210011',
  })),
  ...materials.map(({ name, desc, ...row }) => ({ ...row, name: name[0], desc: desc[0] })),
];

const LOTUS: Words = ['The lotus of the nursery', 'Der Lotus der Kinderstube'];

/**
 * One record shared by all cards. Changing it for one child would change it for the others.
 */
const fromLotus: Output = { desc: LOTUS[0], way: [{ name: LOTUS[0], frame: UIConst.CHILD_AGE }] };

/** Long before bosses leave the finer books, they can be bound. */
const BOUND_FROM: readonly Words[] = [
  ['Bind three Picture Books', 'Drei Bilderbücher binden'],
  ['Bind three Story Books', 'Drei Geschichtenbücher binden'],
];

/**
 * The index is shifted by one, since the first binding yields the second book. The first book
 * can't be bound and so gets no entry from here.
 */
export const childOutputs: Record<number, Output> = {
  ...Object.fromEntries(
    BOUND_FROM.map(([name], index) => [BOOKS[index + 1].tid, { way: [{ name, frame: 'ChildSkillView' }] }]),
  ),
  ...Object.fromEntries(children.map(({ kind }) => [cardOf(kind), fromLotus])),
};

/** Three books are bound to a finer one. The furnace has nothing to do with it. */
export const bookBinding: Row[] = BOOKS.slice(1).map(({ tid }, index) => ({
  tid: reserveIds('composetemp', 'picture books') + index,
  sort: index + 1,
  mtype: 1,
  p1: CHILD_SKILL,
  nmat: tid,
  nct: 1,
  mat1: BOOKS[index].tid,
  ct1: BOUND,
}));

/**
 * Maps the numbered path the game asks for to the file that is there: icons/childskill/1.png leads
 * to bowl-of-rice.png. Several numbers may share a file.
 */
export const childPictures: Record<string, string> = Object.fromEntries([
  ...children.flatMap(({ kind, model, sign }) => [
    [`icons/child/${kind}.png`, `portrait/child_${model}.png`],
    [`icons/childtalent/${kind}.png`, `icons/childskill/${sign}.png`],
  ]),
  ...SKILLS.map(({ sign }, index) => [`icons/childskill/${index + 1}.png`, `icons/childskill/${sign}.png`]),
]);

/**
 * A pair of words is already a key with its value, English first. Descriptions with a bar are
 * translated as a whole, so their key includes the name and the bar. A text that occurs twice
 * keeps the later translation.
 */
export const childPhrases: Record<string, string> = Object.fromEntries([
  ...children.flatMap(({ name, title, talent, lends, growth }) => [
    name,
    title,
    [`${talent[0]}|${lendsEnglish(lends)}`, `${talent[1]}|${lendsGerman(lends)}`],
    ...(growth ? [growth.name] : []),
  ]),
  ...SKILLS.flatMap(({ name, effect }) => [
    name,
    ...(effect ? [[`${name[0]}|${effect[0]}`, `${name[1]}|${effect[1]}`]] : []),
  ]),
  ...materials.flatMap(({ name, desc }) => [name, desc]),
  ['Letter from {}', 'Brief von {}'],
  CARD,
  LOTUS,
  ...BOUND_FROM,
]);
