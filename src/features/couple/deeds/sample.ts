/*
 * Defines the deeds of couples as sample content and derives from two lists what client and server
 * need: task rows, reward boxes and groups of ids. Lasting and daily deeds are joined into one
 * list, and a deed's position there gives both its task id and the number of its box. Everything
 * further down therefore has to be computed from that same list. The world reads the groups to
 * offer tasks, share progress and pay rewards.
 */
import { type Row, reserveIds } from '#content/define';
import { Deed, Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { LOTUS, THREAD } from '../ring/sample.ts';
import { COINS, keepsakeOf, PETALS } from '../tokens/sample.ts';
import { coupleWay } from './ways.ts';

/** Where two stand together, beside what everybody can measure. */
export const CoupleMeasure = { DAYS: 1841, RING: 1842, TOKENS: 1843, WAVES: 1844 } as const;

/** Some stay until they are done, others come anew each day. */
export const LASTING = 11;
export const DAILY = 12;

/** Its reward box, by the kind that opens it. */
export const BOXES = { [LASTING]: 90, [DAILY]: 91 } as const;

interface Deeds {
  title: string;
  type: number;
  goal: number;
  /**
   * The way to where the deed is done, from way or coupleWay. The couple's own ways need a
   * matching jump in the feature.
   */
  p4: number;
  /** Each of the two has to reach the goal, and not both together. */
  each?: true;
  /**
   * Pairs of goods and count, joined later into the text of the box.
   */
  brings: readonly (readonly [tid: number, count: number])[];
}

const [KNOT, UMBRELLA, FAN] = [1, 2, 3].map(keepsakeOf);

const daily: readonly Deeds[] = [
  {
    title: 'Defeat 300 foes, the two of you',
    type: Deed.KILL,
    goal: 300,
    p4: way.road,
    brings: [
      [PETALS, 3],
      [COINS, 5],
    ],
  },
  {
    title: 'Win 6 boss fights, the two of you',
    type: Deed.BOSS,
    goal: 6,
    p4: way.chapterBoss,
    brings: [
      [LOTUS, 2],
      [COINS, 5],
    ],
  },
];

/**
 * Order carries meaning: made-up partners advance more slowly the further down a deed stands, and
 * the tests take the first two by position.
 */
const lasting: readonly Deeds[] = [
  {
    title: 'Win 40 boss fights, the two of you',
    type: Deed.BOSS,
    goal: 40,
    p4: way.chapterBoss,
    brings: [
      [KNOT, 1],
      [PETALS, 10],
    ],
  },
  {
    title: 'Be married for 3 days',
    type: CoupleMeasure.DAYS,
    goal: 3,
    p4: coupleWay.time,
    each: true,
    brings: [
      [KNOT, 1],
      [LOTUS, 5],
    ],
  },
  {
    title: 'Hold the bridge for 10 waves',
    type: CoupleMeasure.WAVES,
    goal: 10,
    p4: coupleWay.copy,
    each: true,
    brings: [
      [UMBRELLA, 1],
      [THREAD, 5],
    ],
  },
  {
    title: 'Bring the ring to grade 5',
    type: CoupleMeasure.RING,
    goal: 5,
    p4: coupleWay.ring,
    each: true,
    brings: [
      [UMBRELLA, 1],
      [THREAD, 10],
    ],
  },
  {
    title: 'Raise all tokens to level 20',
    type: CoupleMeasure.TOKENS,
    goal: 20,
    p4: coupleWay.tokens,
    each: true,
    brings: [
      [KNOT, 2],
      [COINS, 30],
    ],
  },
  {
    title: 'Leave 100 chapters behind, each of you',
    type: Measure.CHAPTERS,
    goal: 100,
    p4: way.chapterBoss,
    each: true,
    brings: [
      [FAN, 1],
      [COINS, 40],
    ],
  },
  {
    title: 'Defeat 20,000 foes, the two of you',
    type: Deed.KILL,
    goal: 20_000,
    p4: way.road,
    brings: [
      [UMBRELLA, 2],
      [PETALS, 30],
    ],
  },
  {
    title: 'Be married for 30 days',
    type: CoupleMeasure.DAYS,
    goal: 30,
    p4: coupleWay.time,
    each: true,
    brings: [
      [FAN, 2],
      [COINS, 100],
    ],
  },
];

/**
 * The ids run on from here without gaps, so a deed put in the middle shifts the id and box number
 * of each one after it.
 */
const first = reserveIds('tasktemp', 'couple deeds');
/**
 * Lasting deeds come first, with positions 0 to 7, and the daily ones follow at 8 and 9.
 */
const all = [
  ...lasting.map((deed) => ({ ...deed, taskType: LASTING })),
  ...daily.map((deed) => ({ ...deed, taskType: DAILY })),
];

/**
 * The number p2 counts from 1 over both kinds together, so the first daily deed has 9 and not 1.
 * The server finds a task again by its kind and this number when a box is opened.
 */
export const deedTasks: (Row & { tid: number })[] = all.map(({ title, type, goal, p4, taskType }, index) => ({
  tid: first + index,
  title,
  type,
  taskType,
  maxValue: goal,
  p2: String(index + 1),
  p4,
}));

/**
 * The key is the box of the kind and the deed's number, the value its goods as text. The first
 * lasting deed gives 90_1 with KNOT,1|PETALS,10, where the names stand for their ids. The server
 * builds the same key when it pays, so both have to change together.
 */
export const deedBoxes: Record<string, string> = Object.fromEntries(
  all.map(({ taskType, brings }, index) => [
    `${BOXES[taskType as keyof typeof BOXES]}_${index + 1}`,
    brings.map((one) => one.join(',')).join('|'),
  ]),
);

/**
 * Keeps the order of the joined list and turns positions into ids; those of another kind yield an
 * empty array, which flatMap drops.
 */
const idsOf = (kind: number) =>
  all.flatMap(({ taskType }, index) => (taskType === kind ? first + index : []));
export const lastingDeeds = idsOf(LASTING);
export const dailyDeeds = idsOf(DAILY);
/** Those that each of the two has to do. */
export const deedsOfEach = new Set(all.flatMap(({ each }, index) => (each ? first + index : [])));
