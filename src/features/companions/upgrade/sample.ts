/*
 * Builds sample data for the lessons of five companion lines: skills, fetters, the goods that
 * teach, and their pictures. `lessons` is the one source. The upgrade templates point to attribute
 * rows by id, and both sides work out that id with the same two functions, so they stay together.
 * The position of a line in `lessons` goes into the ids of its goods and attributes, and the
 * position of a skill into its place, level and picture.
 */
import { grades, type Row, reserveIds, upgradeId } from '#content/define';
import { instead, wholeWorth, worth } from '#content/worth';
import { LINES } from '#core/companions/lines';
import { times } from '#core/growth/gives';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { leftFrom } from '../core/sample/companions.ts';

interface Lessons {
  /**
   * Finds the line's master types in `LINES`, from which the ids of its skills and fetters are
   * made.
   */
  type: number;
  /** What its companions learn by. */
  goods: { name: string; icon: string; desc: string };
  /** The chapter from which on foes leave it. */
  from: number;
  /**
   * Six to be learnt one after the other, and one that comes with all of them. Each level of the first ones gives a little
   * that only such companions can give.
   */
  skills: readonly (readonly [name: string, icon: string, desc: string, gives?: Row])[];
  /** The attribute that this line is good for. */
  own: string;
  /** What the last skill adds to that, in thousandths: fury, luck, or harder blows. */
  last: Row;
  /** And what each grade of its fetters does. */
  fetter: Readonly<Record<string, number>>;
}

/**
 * Order counts here. A line put in between shifts the goods ids of those after it. Within a line,
 * the first six skills take their levels from `LEVELS` and the seventh finds none there, which
 * makes it the special one. Its attributes come from `own` and `last`, so a fourth entry on it
 * would not be read.
 */
export const lessons: readonly Lessons[] = [
  {
    type: MasterType.PET,
    goods: {
      name: 'Dried Fish',
      icon: 'fishbone',
      desc: 'For one more try at the trick.',
    },
    from: 9,
    skills: [
      ['Playful Nip', 'fangs', 'It means well. The other side disagrees.', { petreal: 4 }],
      ['Warm Fur', 'animal-hide', 'Whoever sleeps beside it wakes up stronger.', { deftranspetdam: 2 }],
      ['Keen Nose', 'sniffing-dog', 'Finds the soft spot, and dinner.', { hittranspetdam: 2 }],
      ['Moon Howl', 'wolf-howl', 'The whole valley joins in.', { crittranspetdam: 2 }],
      ['Pounce', 'claw-slashes', 'First the shadow, then the pet.', { dodgetranspetdam: 2 }],
      ['Old Friend', 'paw-print', 'Has seen every trick, and most of them twice.', { petdamper5level: 1 }],
      ['One Heart', 'hearts', 'You no longer need to call.'],
    ],
    own: 'petdam',
    last: { petfury: 200 },
    fetter: { petredefp: 10 },
  },
  {
    type: MasterType.PARTNER,
    goods: {
      name: 'Book of Poems',
      icon: 'open-book',
      desc: 'Read aloud, it teaches both of you something.',
    },
    from: 11,
    skills: [
      ['Morning Tea', 'teapot', 'Two cups before the fight, two after.', { ferefulldampre: 5 }],
      ['Shared Umbrella', 'umbrella', 'Half of the rain for each.', { superfereresist: 5 }],
      ['Second Opinion', 'conversation', 'Usually the better one.', { ferehittodampre: 5 }],
      ['Paper Crane', 'paper-crane', 'Carries a word, and an edge.', { ferecritodampre: 5 }],
      ['Firm Handshake', 'shaking-hands', 'Some promises can be felt for days.', { fereatktodampre: 1 }],
      ['Long Walk', 'stone-path', 'The road is shorter for two.', { feredamper5level: 1 }],
      ['Side by Side', 'linked-rings', 'Nobody gets behind you any more.'],
    ],
    own: 'feredam',
    last: { ferefury: 200 },
    fetter: { fereredefp: 10 },
  },
  {
    type: MasterType.FIRE,
    goods: {
      name: 'Small Bellows',
      icon: 'bellows',
      desc: 'Blow gently. Flames are vain.',
    },
    from: 30,
    skills: [
      ['First Spark', 'small-fire', 'Everybody starts small.'],
      ['Warm Hands', 'glowing-hands', 'Never cold again, and never late.'],
      ['Ember Rain', 'burning-embers', 'Bring no paper umbrella.'],
      ['Fire Ring', 'fire-ring', 'Step in. Others will not.', { skfireres: 5 }],
      ['Smoke Veil', 'steam-blast', 'Gone before the cough.'],
      ['Sunrise', 'sunrise', 'It gets up before you do.'],
      ['Never Out', 'candle-flame', 'Not in the rain, nor in the wind. Even your blows throw sparks.'],
    ],
    own: 'firedam',
    last: { firedamup: 100, firestrike: 1 },
    fetter: { firedamup: 5 },
  },
  {
    type: MasterType.ZEDLING,
    goods: {
      name: 'Practice Blade',
      icon: 'broadsword',
      desc: 'Blunt, patient and full of notches.',
    },
    from: 45,
    skills: [
      ['Clean Cut', 'sword-slice', 'The apple notices later.', { bladereal: 50 }],
      ['Cold Iron', 'ice-bolt', 'Sharper in winter.', { bladetak: 5 }],
      ['Mirror Edge', 'mirror-mirror', 'Shows the foe what is coming.', { flyswordresist: 5 }],
      ['Split Wind', 'wind-slap', 'Half of it goes around you.'],
      ['Broken Guard', 'slashed-shield', 'There was a shield here.', { bladeredefp: 5 }],
      ['Sword Circle', 'sword-array', 'All of them, all at once.', { bladedamper5level: 1 }],
      ['At Rest', 'katana', 'The best blade stays where it is.'],
    ],
    own: 'bladedam',
    last: { blade10dam: 2000 },
    fetter: { blade2dam: 100, blade5dam: 100, bladetoboss: 5 },
  },
  {
    type: MasterType.SPIRIT,
    goods: {
      name: 'Singing Bowl',
      icon: 'bubbling-bowl',
      desc: 'One tone, and nobody says a word until it ends.',
    },
    from: 34,
    skills: [
      ['Soft Light', 'sparkles', 'You see your hand, and the foe sees nothing.'],
      ['Still Water', 'droplets', 'It shows your face, and no worry on it.'],
      ['Cool Breath', 'wind-hole', 'Just enough wind to think.'],
      ['Second Sight', 'third-eye', 'It looks behind you, so that you need not.'],
      ['Drifting Veil', 'cloudy-fork', 'Blows go through it, and come out lost.', { originresist: 50 }],
      ['Old Song', 'musical-notes', 'Stones hum along.', { originreal: 50 }],
      ['One Breath', 'yin-yang', 'You breathe in, it breathes out.'],
    ],
    own: 'origindam',
    last: { origincrite: 50, origincridam: 500 },
    fetter: { originatk: 10 },
  },
];

/**
 * The first of a run of ids, one for each line in order: pets get 399800001 and zedlings, fourth
 * in the list, 399800004.
 */
const GOODS = 399_800_001;
/**
 * The start of the attribute ids; the blocks below are counted from here.
 */
const attributes = reserveIds('attrtemp', 'companion skills and fetters');
/** Of the companion, from the first lesson on. */
const LEVELS = [1, 8, 18, 30, 45, 65];
/** Stars of all skins together, for one fetter after the other. */
const STARS = [3, 8, 15, 25, 40, 60, 80, 100, 130, 160, 200, 250];

/**
 * A type without lessons gives an index of -1, and so the id just before the run, which belongs to
 * none of these goods.
 */
export const skillGoodsOf = (type: number): number => GOODS + lessons.findIndex((line) => line.type === type);

/** The place of the skill that comes with all others. */
export const specialOf = (type: number): number =>
  lessons.find((line) => line.type === type)?.skills.length ?? 0;

/** In units of `worth`: a level of a skill, the one that has no levels, and for so many stars a fetter. */
const UNITS = { skill: 10, special: 56, stars: 0.75 };

/**
 * Room for ten skills in each line. Places start at 1, so the first line uses offsets 1 to 7 and
 * the second 11 to 17.
 */
const SKILL_BLOCK = 10;
/**
 * Room for twenty grades in each line, of which twelve are used. More than twenty entries in
 * `STARS` would run into the next line's ids.
 */
const FETTER_BLOCK = 20;
const skillAttributes = (line: number, slot: number) => attributes + SKILL_BLOCK * line + slot;
/**
 * Fetters start behind the skill blocks of all lines. With five lines that is offset 50, so the
 * first line has 51 to 62 and the second 71 to 82. Another line moves all of them by ten.
 */
const fetterAttributes = (line: number, grade: number) =>
  attributes + SKILL_BLOCK * lessons.length + FETTER_BLOCK * line + grade;

const skillTemplates = lessons.flatMap(({ type, skills }, line) =>
  skills.map(([name, _icon, desc], index) => {
    // The seventh skill gets 0 here, and that is the mark `isSpecial` looks for in growth.ts. It
    // therefore has a single level and no cost, while the others ask for a companion of level 1,
    // 8, 18 and so on.
    const needgrade = LEVELS[index] ?? 0;
    // Quality climbs with the place, from 2 for the first skill to 7 for the sixth; the seventh
    // would be 8 and is held at 7.
    return {
      tid: upgradeId(LINES[type]?.skills ?? 0, index + 1, 1),
      name,
      desc,
      needgrade,
      qua: Math.min(index + 2, 7),
      maxgrade: needgrade ? MaxLevel.IMM_SKILL_MAX_LEVEL : 1,
      cost: needgrade ? String(skillGoodsOf(type)) : '',
      attrid: skillAttributes(line, index + 1),
    };
  }),
);

/**
 * A line without a master type for fetters gets no templates for them.
 */
const fetterTemplates = lessons.flatMap(({ type }, line) => {
  const { fetters } = LINES[type] ?? {};
  if (!fetters) return [];
  // Grades count from 1 and `STARS` from 0, hence the step back: grade 1 asks for 3 stars and
  // grade 12 for 250. They go into `p1`, the field from which the fetters' growth reads its goal.
  return grades(fetters, 1, STARS.length, (grade) => ({
    p1: STARS[grade - 1],
    attrid: fetterAttributes(line, grade),
  }));
});

/**
 * Three tables joined by ids. An ordinary skill is worth 10 units a level, and its own gift, if it
 * has one, is handed to `instead`. The special skill gets 56 units at once, shared between the
 * line's attribute and `last`. A fetter's worth follows its stars: 3 stars divided by 0.75 make 4
 * units for the first grade, 15 make 20 for the third. `times` gets the grade as its factor,
 * because a grade replaces the one before it.
 */
export const templates = {
  upgradetemp: [...skillTemplates, ...fetterTemplates],
  attrtemp: lessons.flatMap(({ own, last, fetter, skills }, line) => [
    ...skills.map(([, , , gives], index) => ({
      tid: skillAttributes(line, index + 1),
      ...(LEVELS[index]
        ? instead(worth(UNITS.skill, { [own]: 1 }), gives)
        : wholeWorth(UNITS.special, { [own]: 10, ...last })),
    })),
    // Each grade names all that the fetter gives.
    ...STARS.map((stars, index) => ({
      tid: fetterAttributes(line, index + 1),
      ...wholeWorth(stars / UNITS.stars, times(fetter, index + 1)),
    })),
  ]),
  itemtemp: lessons.map(({ type, goods, from }) => ({
    tid: skillGoodsOf(type),
    qua: 3,
    outsrc: leftFrom(from),
    ...goods,
  })),
};

/**
 * Maps the path of a skill's picture to a drawing from the common icons. The place is filled up to
 * three digits, so the seventh pet skill ends in `007.png` and shows `hearts`.
 */
export const pictures = Object.fromEntries(
  lessons.flatMap(({ type, skills }) =>
    skills.map(([, icon], index) => [
      `icons/imm/${LINES[type]?.skills}${String(index + 1).padStart(3, '0')}.png`,
      `icons/skill/${icon}.png`,
    ]),
  ),
);
