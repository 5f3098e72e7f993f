/*
 * Builds the rows, attribute records, goods, call tasks, looks, pictures and translations for the
 * gods, their clothes, their artifacts and the skill that calls them. The lists `gods`, `PIECES`,
 * `ARTIFACTS` and `CALLS` are the source, and the place in a list gives the number that ties
 * everything together. `godTemplates` names attribute records by number and `godAttributes` writes
 * them, both counting from the same constants. `sealOf` and `tasksOfCall` give other modules the
 * numbers of a god's seal and tasks.
 */
import { cast, picturesOf, REACH } from '#content/cast';
import { grades, type Row, reserveIds, upgradeId } from '#content/define';
import { worth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';

const { GOD, GOD_STEP, GOD_EQUIPMENT, GOD_WILL_SKILL, GOD_BATTLE_SKILL, FEATURE_BATTLE_SKILL } = MasterType;

/** The chapter that opens the gods. */
export const GODS_CHAPTER = 38;

interface God {
  name: string;
  german: string;
  /** Names his figure, in `content/art/gods.ts`, and his signs. */
  word: string;
  sign: string;
  qua: number;
  /** The chapter in which he can be called, and from which bosses leave his seals. */
  from: number;
  /** Shown only once he has come. */
  hide?: 1;
  /**
   * Has to agree with `ARTIFACTS`, whose entries belong to the gods 3, 5 and 7 in this order. Left
   * out, it becomes 0 in the template.
   */
  artifact?: number;
  skill: readonly [name: string, german: string];
}

/**
 * The place is the god's number, from 1 on. `ARTIFACTS` and the forms point to gods by that
 * number, so a god put in before others would shift what belongs to them.
 */
export const gods: readonly God[] = [
  {
    name: 'Storm Marshal',
    german: 'Sturmmarschall',
    word: 'storm',
    sign: 'thunder-blade',
    qua: 3,
    from: GODS_CHAPTER,
    skill: ['Rolling Thunder', 'Rollender Donner'],
  },
  {
    name: 'Well Lady',
    german: 'Brunnenherrin',
    word: 'well',
    sign: 'water-fountain',
    qua: 3,
    from: 46,
    skill: ['Cold Spring', 'Kalte Quelle'],
  },
  {
    name: 'Dawn Keeper',
    german: 'Hüter der Frühe',
    word: 'dawn',
    sign: 'heaven-gate',
    qua: 4,
    from: 62,
    artifact: 1,
    skill: ['First Light', 'Erstes Licht'],
  },
  {
    name: 'River Judge',
    german: 'Flussrichter',
    word: 'river',
    sign: 'gavel',
    qua: 4,
    from: 85,
    skill: ['Last Word', 'Letztes Wort'],
  },
  {
    name: 'Star Weaver',
    german: 'Sternweberin',
    word: 'star',
    sign: 'star-formation',
    qua: 5,
    from: 115,
    artifact: 2,
    skill: ['Falling Threads', 'Fallende Fäden'],
  },
  {
    name: 'Ember King',
    german: 'Glutkönig',
    word: 'ember',
    sign: 'burning-embers',
    qua: 5,
    from: 150,
    skill: ['Hearth of War', 'Herd des Krieges'],
  },
  {
    name: 'Jade Archer',
    german: 'Jadeschützin',
    word: 'jade',
    sign: 'pocket-bow',
    qua: 6,
    from: 190,
    artifact: 3,
    skill: ['Green Rain', 'Grüner Regen'],
  },
  {
    name: 'The Nameless',
    german: 'Der Namenlose',
    word: 'nameless',
    sign: 'cloak',
    qua: 7,
    from: 240,
    hide: 1,
    skill: ['Silence', 'Stille'],
  },
];
const numbered = gods.map((god, index) => ({ ...god, god: index + 1 }));

export const sealOf = (god: number): number => 389_100_000 + god;
export const INCENSE = 389_200_001;

/**
 * The place makes the number of the piece, from 1 on, and its attribute records, from offset 0 on.
 * The second set of records begins ten further, so ten pieces are the most that fit.
 */
const PIECES = [
  { name: 'Crown', german: 'Krone', icon: 'imperial-crown', tid: 389_200_011 },
  { name: 'Mantle', german: 'Mantel', icon: 'robe', tid: 389_200_012 },
  { name: 'Girdle', german: 'Gürtel', icon: 'black-belt', tid: 389_200_013 },
  { name: 'Bracers', german: 'Armschienen', icon: 'bracers', tid: 389_200_014 },
  { name: 'Boots', german: 'Stiefel', icon: 'boots', tid: 389_200_015 },
  { name: 'Halo', german: 'Heiligenschein', icon: 'halo', tid: 389_200_016 },
];
export const pieceGoods = PIECES.map(({ tid }) => tid);

const ARTIFACTS = [
  {
    name: 'Lantern of Mornings',
    german: 'Laterne der Morgen',
    icon: 'lantern',
    relic: 'lantern',
    god: 3,
    tid: 389_200_021,
    desc: 'It has never gone out.',
    de: 'Sie ist nie erloschen.',
  },
  {
    name: 'Loom of Heaven',
    german: 'Webstuhl des Himmels',
    icon: 'sewing-string',
    relic: 'loom',
    god: 5,
    tid: 389_200_022,
    desc: 'Every thread is somebody.',
    de: 'Jeder Faden ist jemand.',
  },
  {
    name: 'Bow of the First Reed',
    german: 'Bogen aus dem ersten Schilf',
    icon: 'high-shot',
    god: 7,
    relic: 'bow',
    tid: 389_200_023,
    desc: 'It only misses on purpose.',
    de: 'Er verfehlt nur mit Absicht.',
  },
];
/**
 * Shards take the chapter of the artifact's god, which gives 62, 115 and 190.
 */
export const artifactGoods = ARTIFACTS.map(({ tid, god }) => ({ tid, from: gods[god - 1].from }));
export const ARTIFACT_STAR = 389_200_031;
export const ARTIFACT_STEP = 389_200_032;

const STEPS = 10;
const CULTURE = 100;
const LEVELS = 20;
/** Stars of an artifact's step, and its steps. */
const [STARS, ARTIFACT_STEPS] = [10, 10];
/** The steps that raise the skill of an artifact, from its first level on. */
const SKILL_STEPS = [1, 3, 5, 7, 9];
/** From this level on it makes the god himself stronger. */
const DOUBLES = 4;

const attributes = reserveIds('attrtemp', 'gods');
/**
 * With eight gods, six pieces and three artifacts the offsets in use are 11 to 18, 31 to 38, 50 to
 * 55 and 60 to 65, 71 to 78, and from 100 on a block of 20 for each artifact. More than 19 gods
 * would make culture run into the steps.
 */
const [CULTURES, STEPPED, WORN, TOLD, ARTIFACTS_FROM] = [10, 30, 50, 70, 100].map(
  (first) => attributes + first,
);
/** An artifact's records: its step after the first one, its star after the third, and the skill's from the fifth on. */
const artifactAttributes = (artifact: number) => ARTIFACTS_FROM + 20 * (artifact - 1);

/** How strong a god is beside the first ones. */
const strength = (qua: number) => 0.5 + qua / 8;

/** The gods that make the skill rise, its seconds, and what it is called. */
const CALLS = [
  [1, 8, 'Call to the Gods', 'Ruf an die Götter'],
  [2, 10, 'Two Answer', 'Zwei antworten'],
  [3, 12, 'Chorus of Three', 'Chor der Drei'],
  [5, 14, 'Court of Five', 'Hof der Fünf'],
  [7, 16, 'Open Heaven', 'Offener Himmel'],
] as const;
/**
 * The five grades lead to the battle skills 871 to 875, in the templates, looks and pictures
 * alike. The strikes of the forms lie under the same master from 921 on.
 */
const FIRST_CALL = 871;
/**
 * The rows and `godPhrases` both call this, so that the key of the translation is exactly the text
 * in the row.
 */
const callDesc = (seconds: number) => `The gods fight beside you for ${seconds} seconds`;

const FIGHTS = 'Strikes along with {}% of your strength, for {} seconds';

/** What the levels of an artifact's skill are called, and what they do. */
const SKILLS = [
  ['Spark', 'Funke', 'His battle skill becomes stronger', 'Seine Kampfkunst wird stärker'],
  ['Glow', 'Glühen', 'The artifact answers to its name', 'Das Artefakt hört auf seinen Namen'],
  ['Beam', 'Strahl', 'Whoever looks into it sees home', 'Wer hineinsieht, sieht sein Zuhause'],
  [
    'Blaze',
    'Lohe',
    'It gives the attributes of the god once more',
    'Es gibt die Werte des Gottes noch einmal',
  ],
  ['Sunrise', 'Aufgang', 'Nothing is left to wish for', 'Es bleibt nichts zu wünschen'],
] as const;

/**
 * In a god's own row `p1` is 3 for odd numbers and 2 for even ones. `p4` runs through 2, 3, 4, 1
 * and then begins again, and the step row repeats it, so the two formulas have to stay alike. The
 * battle skill's `p1` grows with quality: 60 for a quality of 3, 100 for 7.
 */
export const godTemplates: Row[] = [
  ...numbered.flatMap(({ god, name, word, qua, from, hide = 0, artifact = 0, skill }) => [
    {
      tid: upgradeId(GOD, god, 1),
      name,
      qua,
      hide,
      sort: god,
      maxgrade: CULTURE,
      attrid: CULTURES + god,
      cost: String(INCENSE),
      // Some of his skills have one value, others two.
      needgrade: from,
      p1: 2 + (god % 2),
      p3: artifact,
      p4: 1 + (god % 4),
      p5: `god_${word}`,
    },
    {
      tid: upgradeId(GOD_STEP, god, 1),
      name,
      qua,
      maxgrade: STEPS,
      attrid: STEPPED + god,
      cost: String(sealOf(god)),
      p2: god,
      p4: 1 + (god % 4),
    },
    {
      tid: upgradeId(GOD_BATTLE_SKILL, god, 1),
      name: skill[0],
      desc: FIGHTS,
      maxgrade: STEPS,
      attrid: TOLD + god,
      p1: 30 + 10 * qua,
      p2: 0,
    },
  ]),
  ...PIECES.map(({ name, tid }, index) => ({
    tid: upgradeId(GOD_EQUIPMENT, index + 1, 1),
    name,
    qua: 5,
    maxgrade: LEVELS,
    cost: String(tid),
    attrid: WORN + index,
    p1: WORN + 10 + index,
  })),
  ...grades(GOD_WILL_SKILL, 1, CALLS.length, (grade) => {
    // Grades count from 1 and the list from 0. Grade 4 needs five gods, lasts 14 seconds and leads
    // to battle skill 874.
    const [need, seconds, name] = CALLS[grade - 1];
    return { name, desc: callDesc(seconds), qua: 6, p1: need, p2: FIRST_CALL + grade - 1, p3: seconds };
  }),
  ...CALLS.map(([, , name], index) => ({
    tid: upgradeId(FEATURE_BATTLE_SKILL, FIRST_CALL + index, 1),
    name,
    qua: 6,
    p1: 1200 + 100 * index,
    p2: 500 + 500 * index,
    p4: 60,
    p5: REACH,
  })),
  ...ARTIFACTS.flatMap(({ name, desc, tid, god, relic }, index) => {
    const artifact = index + 1;
    // The step row names `first`, the star row `first + 2` and the fourth level of the skill
    // `first + 4`. `godAttributes` puts the values one further each time.
    const first = artifactAttributes(artifact);
    const { qua } = gods[god - 1];
    // The lists in `p5` come out as 10, 20 and so on up to 100 for the stars, and as 2, 4 and so
    // on up to 20 for the steps. The skill's levels stand at the steps 1, 3, 5, 7 and 9. `p6` is
    // 100 at level 4 and 200 at level 5, and `attrid` is written at level 4 alone; otherwise the
    // spread of false adds no key.
    return [
      {
        tid: upgradeId(MasterType.GOD_ARTIFACT, artifact, 1),
        name,
        desc,
        qua,
        maxgrade: 1,
        cost: `${tid},3`,
        attrid: first,
        p5: relic,
      },
      {
        tid: upgradeId(MasterType.GOD_ARTIFACT_STAR, artifact, 1),
        name,
        qua,
        cost: String(ARTIFACT_STAR),
        attrid: first + 2,
        p6: 1,
        p5: Array.from({ length: ARTIFACT_STEPS }, (_, step) => STARS * (step + 1)).join(','),
      },
      {
        tid: upgradeId(MasterType.GOD_ARTIFACT_STEP, artifact, 1),
        name,
        qua,
        maxgrade: ARTIFACT_STEPS,
        cost: String(ARTIFACT_STEP),
        attrid: first,
        p5: Array.from({ length: ARTIFACT_STEPS }, (_, step) => 2 * (step + 1)).join(','),
      },
      ...grades([MasterType.GOD_ARTIFACT_SKILL, artifact], 1, SKILL_STEPS.length, (level) => ({
        name: SKILLS[level - 1][0],
        desc: SKILLS[level - 1][2],
        maxgrade: SKILL_STEPS.length,
        qua,
        p1: 10 * artifact + 10,
        p2: 10 * artifact,
        p5: SKILL_STEPS[level - 1],
        ...(level >= DOUBLES && { p6: 100 * (level - DOUBLES + 1) }),
        ...(level === DOUBLES && { attrid: first + 4 }),
      })),
    ];
  }),
];

/**
 * A quality of 4 gives 0.6 units, one of 6 gives 0.75. The god's own culture and the fourth level
 * of his artifact's skill both use this, so that the level really gives the same once more.
 */
const cultureOf = (god: number) => worth(0.6 * strength(gods[god - 1].qua));
/**
 * Comes to 40, 45 and 50 units for the three artifacts, whose gods have the qualities 4, 5 and 6.
 */
const artifactWorth = (god: number) => worth(40 * strength(gods[god - 1].qua));

/**
 * `crit` is written after the worth and would replace one in it: the step record of god 3 has a
 * `crit` of 3.
 */
export const godAttributes: Row[] = [
  ...numbered.flatMap(({ god, qua, skill }) => [
    { tid: CULTURES + god, ...cultureOf(god) },
    { tid: STEPPED + god, ...worth(53 * strength(qua)), crit: god },
    { tid: TOLD + god, desc: `${skill[0]}|` },
  ]),
  ...PIECES.flatMap((_, index) => [
    { tid: WORN + index, ...worth(0.3) },
    { tid: WORN + 10 + index, ...worth(0.2) },
  ]),
  ...ARTIFACTS.flatMap(({ god }, index) => {
    const first = artifactAttributes(index + 1);
    return [
      { tid: first, p1: 0 },
      { tid: first + 1, ...artifactWorth(god) },
      { tid: first + 3, ...cultureOf(god) },
      { tid: first + 5, ...cultureOf(god) },
    ];
  }),
];

/**
 * Kept as constants because `godPhrases` needs the same words as keys.
 */
const SEAL = 'Broken only once, by the one whom it names.';
const PIECE = 'Gods grow into their clothes, too.';

/**
 * A seal's `utid` is the step row of its god, from which `useSeal` finds the god again. Names put
 * together here, such as `Seal: ` and the god, have a pattern with `{}` in `godPhrases`, so a
 * changed prefix has to be changed there too.
 */
export const godGoods: Row[] = [
  ...numbered.map(({ god, name, sign, qua, word }) => ({
    tid: sealOf(god),
    name: `Seal: ${name}`,
    icon: sign,
    qua,
    desc: SEAL,
    outsrc: 'Chapter bosses',
    p1: god,
    p7: `210013,god_${word}`,
    p8: 2,
    utid: upgradeId(GOD_STEP, god, 1),
  })),
  {
    tid: INCENSE,
    name: 'Incense of Dawn',
    icon: 'incense',
    qua: 4,
    desc: 'Heaven has a nose for good manners.',
  },
  ...PIECES.map(({ tid, name, icon }) => ({
    tid,
    name: `Gold: ${name}`,
    icon,
    qua: 5,
    desc: PIECE,
  })),
  ...ARTIFACTS.map(({ tid, name, icon, god, desc }) => ({
    tid,
    name: `Shard: ${name}`,
    icon,
    qua: gods[god - 1].qua,
    desc,
  })),
  { tid: ARTIFACT_STAR, name: 'Star Dust', icon: 'powder', qua: 5, desc: 'Sweep it up before it dreams.' },
  {
    tid: ARTIFACT_STEP,
    name: 'Rung of Heaven',
    icon: 'ladder',
    qua: 6,
    desc: 'The ladder is longer than it looks.',
  },
];

// Calls: what the player does so that a god answers

const tasks = reserveIds('tasktemp', 'god calls');
/**
 * `maxValue` is the amount for god 1, and `callTasks` scales it for the others. A deed with `p3`
 * is paid out of the bag in `claim`. Ten deeds fit before the numbers would run into those of the
 * next god.
 */
const DEEDS = [
  { title: 'Beat bosses', german: 'Besiege Bosse', type: Deed.BOSS, maxValue: 8, p4: way.chapterBoss },
  { title: 'Drive off monsters', german: 'Vertreibe Monster', type: Deed.STAGE, maxValue: 30, p4: way.road },
  // Counted by what lies in the bag.
  {
    title: 'Bring incense',
    german: 'Bringe Räucherwerk',
    type: 0,
    maxValue: 10,
    p3: INCENSE,
    p4: way.chapterBoss,
  },
];

/**
 * The factor is 1 for god 1 and 1.5 for god 3, who asks for 12 bosses, 45 monsters and 15 incense.
 * For god 2 the products 37.5 and 12.5 are rounded to 38 and 13. `p2` is the key under which
 * `claim` marks a task as rewarded, 30 to 32 for god 3, so it has to be unique among all gods.
 */
export const callTasks: Row[] = numbered
  .filter(({ hide }) => !hide)
  .flatMap(({ god }) =>
    DEEDS.map(({ german, maxValue, ...task }, index) => ({
      tid: tasks + 10 * god + index,
      ...task,
      taskType: 0,
      maxValue: Math.round(maxValue * (0.75 + god / 4)),
      gold: 2000 * god,
      p1: god,
      p2: 10 * god + index,
    })),
  );
/**
 * Goes by the god in `p1`. The hidden god 8 has no tasks and gives an empty list.
 */
export const tasksOfCall = (call: number): number[] =>
  callTasks.filter(({ p1 }) => p1 === call).map(({ tid }) => Number(tid));

/**
 * Asks for the effects `swords_gold_1` to `swords_gold_5`; a sixth entry in `CALLS` would need one
 * more.
 */
export const godLooks = Object.fromEntries(
  CALLS.map((_, index) => [
    FIRST_CALL + index,
    cast({
      attack: `swords_gold_${index + 1}`,
      bruise: 'hit_thunder_2',
      stage: 2,
      stageDelay: 120,
      shakeRate: 20,
    }),
  ]),
);

const sign = (name: string) => `icons/skill/${name}.png`;
/**
 * A god's sign serves in three folders under his number. It is renamed to `own` because `sign` is
 * the helper that makes the path.
 */
export const godPictures: Record<string, string> = Object.fromEntries([
  ...numbered.flatMap(({ god, sign: own }) =>
    ['godwill', 'godwillskill', 'godwillcall'].map((folder) => [`icons/${folder}/${god}.png`, sign(own)]),
  ),
  ...ARTIFACTS.map(({ icon }, index) => [`icons/godartifactskill/${index + 1}.png`, sign(icon)]),
  ...CALLS.flatMap((_, index) => picturesOf(FEATURE_BATTLE_SKILL, FIRST_CALL + index, 'angel-outfit')),
]);

/**
 * Names in the lists bring their German along, while goods that are written out in `godGoods` need
 * their lines at the end. The call texts are made from the same seconds as in the rows, so a
 * changed duration stays translated.
 */
export const godPhrases: Record<string, string> = {
  ...Object.fromEntries(
    gods.flatMap(({ name, german, skill }) => [
      [name, german],
      [skill[0], skill[1]],
    ]),
  ),
  'Seal: {}': 'Siegel „{}“',
  ...Object.fromEntries(PIECES.map(({ name, german }) => [name, german])),
  'Gold: {}': '{} aus Gold',
  ...Object.fromEntries(
    ARTIFACTS.flatMap(({ name, german, desc, de }) => [
      [name, german],
      [desc, de],
    ]),
  ),
  'Shard: {}': 'Splitter „{}“',
  ...Object.fromEntries(
    CALLS.flatMap(([, seconds, name, german]) => [
      [name, german],
      [callDesc(seconds), `Die Götter kämpfen ${seconds} Sekunden neben dir`],
    ]),
  ),
  ...Object.fromEntries(
    SKILLS.flatMap(([name, german, desc, de]) => [
      [name, german],
      [desc, de],
    ]),
  ),
  ...Object.fromEntries(DEEDS.map(({ title, german }) => [title, german])),
  [FIGHTS]: 'Schlägt mit {}% deiner Stärke zu, {} Sekunden lang',
  [SEAL]: 'Nur einmal gebrochen, von dem, den es nennt.',
  [PIECE]: 'Auch Götter wachsen in ihre Kleider hinein.',
  'Incense of Dawn': 'Dämmerweihrauch',
  'Heaven has a nose for good manners.': 'Der Himmel hat eine Nase für gute Manieren.',
  'Star Dust': 'Sternenstaub',
  'Sweep it up before it dreams.': 'Feg ihn auf, bevor er träumt.',
  'Rung of Heaven': 'Himmelssprosse',
  'The ladder is longer than it looks.': 'Die Leiter ist länger, als sie aussieht.',
};
