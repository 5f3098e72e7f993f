/*
 * Defines the titles in short lists and turns the joined list into template rows, goods, pictures
 * and ways to get them. A title's tid ties these together: its attribute row lies at a reserved
 * base plus tid, its scroll at GOODS plus tid, and the scroll's p1 leads back to the tid. The
 * server's world.ts reads the same list for goals, days and lessons, so a change here alters the
 * rules of play too. Ids must not repeat across the lists.
 */
import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { GoalType } from '#core/tasks/goalTypes';

/** What a title asks for. It comes by itself as soon as that is reached. */
export type Goal = readonly [kind: 'chapter' | 'vip', need: number];

/**
 * A title with a goal is handed out by the server when the goal is met, and one with from or won
 * has a scroll. One with none of these has no goods and has to be given by code such as lendTitle.
 */
interface Title {
  tid: number;
  name: string;
  desc: string;
  group: number;
  quality: number;
  icon: string;
  goal?: Goal;
  /** Given by goods that bosses leave from this chapter on. */
  from?: number;
  /** Given by goods that a contest brings. */
  won?: true;
  /** It is worn for so many days. */
  days?: number;
  /** What it gives, where that isn't known by its quality; and how much more foes teach, in tenths of a percent. */
  worth?: number;
  lessons?: number;
  secret?: true;
}

/**
 * These numbers go into showgroup. A group may draw on more than one list: the goals stand among
 * RANKS and the parents among TREASURES.
 */
const RANKS = 1;
const NOBLES = 2;
const SECTS = 3;
const TRIALS = 4;
const ROAD = 5;
const TREASURES = 6;
const SEASONS = 7;

const {
  APPELL_ARENA,
  APPELL_CAP,
  APPELL_CELESTIAL,
  APPELL_CHILD,
  APPELL_COMBAT,
  APPELL_DEMONTOWER,
  APPELL_DIVINE,
  APPELL_EQUI,
  APPELL_FERE,
  APPELL_FIRE,
  APPELL_GODWILL,
  APPELL_GRADE,
  APPELL_MOUNT,
  APPELL_PET,
  APPELL_PK,
  APPELL_SOUL,
  APPELL_WINGS,
  APPELL_ZEDLING,
} = StaticData;

/** First places of the rankings. */
const ranks: readonly Title[] = (
  [
    [APPELL_ARENA, 'Unbeaten', 'crossed-swords'],
    [APPELL_CAP, 'Peerless', 'crown'],
    [APPELL_CELESTIAL, 'Star Reader', 'star-formation'],
    [APPELL_CHILD, 'Proud Parent', 'baby-face'],
    [APPELL_COMBAT, 'Talisman Lord', 'scroll-unfurled'],
    [APPELL_DEMONTOWER, 'Tower Breaker', 'pagoda'],
    [APPELL_DIVINE, 'Divine Smith', 'anvil'],
    [APPELL_EQUI, 'Iron Heart', 'breastplate'],
    [APPELL_FERE, 'True Friend', 'shaking-hands'],
    [APPELL_FIRE, 'Flame Keeper', 'flame'],
    [APPELL_GODWILL, 'Heard by Gods', 'prayer'],
    [APPELL_GRADE, 'First Pilgrim', 'mountain-road'],
    [APPELL_MOUNT, 'Wind Rider', 'horse-head'],
    [APPELL_PET, 'Beast Whisperer', 'paw'],
    [APPELL_PK, 'Arch Mage', 'magic-swirl'],
    [APPELL_SOUL, 'Soul Warden', 'soul'],
    [APPELL_WINGS, 'Sky Dancer', 'feathered-wing'],
    [APPELL_ZEDLING, 'Sword Sage', 'sword-array'],
  ] as const
).map(([tid, name, icon]) => ({
  tid,
  name,
  icon,
  desc: 'First place of its ranking',
  group: RANKS,
  quality: 6,
  // That of the arena comes with the prizes of a day.
  ...(tid === APPELL_ARENA ? { won: true as const } : { days: 7 }),
}));

const nobles: readonly Title[] = [
  'Silk Guest',
  'Jade Guest',
  'Golden Guest',
  'Palace Friend',
  'Court Star',
  'Dragon Kin',
].map((name, index) => {
  // Steps of two from VIP 4: index 3 gives VIP 10, the id APPELL_VIP_4 + 6 and quality 5.
  const vip = 4 + 2 * index;
  return {
    tid: StaticData.APPELL_VIP_4 + 2 * index,
    name,
    desc: `VIP ${vip}`,
    group: NOBLES,
    quality: 2 + index,
    icon: 'queen-crown',
    goal: ['vip', vip],
  };
});

/**
 * The order of MARTIALT_APPELL decides everything here: each run of three ids is one sect, from
 * elder to disciple. Index 4, for instance, is 'Sword Master' with quality 5, worth 100 and
 * lessons 75. The names suffice for nine ids.
 */
const sects: readonly Title[] = Object.values(StaticData.MARTIALT_APPELL).map((tid, index) => ({
  tid,
  name: `${['Cloud', 'Sword', 'Moon'][Math.floor(index / 3)]} ${['Elder', 'Master', 'Disciple'][index % 3]}`,
  desc: 'A place of honour in the sect',
  group: SECTS,
  quality: 6 - (index % 3),
  icon: ['cloud-ring', 'broadsword', 'moon'][Math.floor(index / 3)],
  won: true,
  days: 7,
  worth: [150, 100, 60][index % 3],
  lessons: [150, 75, 0][index % 3],
}));

/**
 * Night Guard has a scroll; those of the magic practice have none and run for seven days. Quality
 * follows the place in the joined list: 3 for the first, then 4, 5, 6 and at most 7.
 */
const trials: readonly Title[] = [
  {
    tid: StaticData.HARRY_APPELL_ID,
    name: 'Night Guard',
    desc: 'Defend the realm',
    icon: 'lantern-flame',
    won: true as const,
  },
  ...StaticData.MAGIC_PRACTICE_APPELL.map((tid, index) => ({
    tid,
    name: ['Adept', 'Mystic', 'Oracle', 'Enlightened'][index],
    // The first three stages have no ranking.
    desc: `First place in stage ${4 + index} of the magic practice`,
    icon: 'magic-gate',
    days: 7,
  })),
].map((title, index) => ({ ...title, group: TRIALS, quality: 3 + Math.min(index, 4) }));

/**
 * The need counts finished chapters, since the server compares it with the current chapter less
 * one: Wanderer, with a need of 5, is due from chapter 6 on.
 */
const road: readonly Title[] = (
  [
    [401, 'Wanderer', 5, 'walking-boot'],
    [402, 'Pathfinder', 15, 'treasure-map'],
    [403, 'Bridge Crosser', 30, 'stone-bridge'],
    [404, 'Cloud Walker', 60, 'cloud-ring'],
    [405, 'Peak Seeker', 100, 'mountains'],
    [406, 'Far Thunder', 160, 'lightning-trio'],
    [407, 'Heaven Bound', 240, 'sunrise'],
  ] as const
).map(([tid, name, need, icon], index) => ({
  tid,
  name,
  icon,
  desc: 'Chapters that lie behind you',
  group: ROAD,
  quality: 1 + index,
  goal: ['chapter', need],
}));

const treasures: readonly Title[] = [
  { tid: 501, name: 'Tea Taster', icon: 'teapot-leaves', from: 8, quality: 3 },
  { tid: 502, name: 'Moon Gazer', icon: 'moon', from: 35, quality: 4 },
  { tid: 503, name: 'Lotus Heart', icon: 'lotus-flower', from: 75, quality: 5 },
  { tid: 504, name: 'Dragon Rider', icon: 'dragon-head', from: 150, quality: 7, secret: true as const },
].map((title) => ({ ...title, group: TREASURES, desc: `Bosses from chapter ${title.from} on` }));

const seasons: readonly Title[] = [
  { tid: 601, name: 'Spring Guest', icon: 'flower-twirl', from: 12, days: 7, quality: 4 },
  { tid: 602, name: 'Lantern Friend', icon: 'paper-lantern', from: 50, days: 7, quality: 5 },
].map((title) => ({ ...title, group: SEASONS, desc: `Bosses from chapter ${title.from} on` }));

const GOALS = 700;
/** What the first in a goal of a new server's first days is called. */
export const goalTitle = (type: number) => GOALS + type;

const goals: readonly Title[] = (
  [
    [GoalType.CHAPTERS, 'First Footprint', 'footprint'],
    [GoalType.STRENGTHENING, 'First Hammer', 'claw-hammer'],
    [GoalType.GEMS, 'Gem Hunter', 'gems'],
    [GoalType.SKILLS, 'Quick Learner', 'book-cover'],
    [GoalType.LEVEL, 'High Climber', 'mountain-climbing'],
    [GoalType.STARS, 'Star Catcher', 'falling-star'],
    [GoalType.POWER, 'First Flame', 'flaming-trident'],
  ] as const
).map(([type, name, icon]) => ({
  tid: goalTitle(type),
  name,
  icon,
  desc: 'First place on a day of goals',
  group: RANKS,
  quality: 5,
  won: true,
}));

/** For those who have woken many children. */
const parents: readonly Title[] = (
  [
    [801, 'Sleepless', 'baby-bottle', 3],
    [802, 'Full House', 'family-house', 5],
    [803, 'Village Elder', 'family-tree', 6],
  ] as const
).map(([tid, name, icon, quality]) => ({
  tid,
  name,
  icon,
  quality,
  group: TREASURES,
  won: true,
  desc: 'Children of the lotus',
}));

/**
 * The order matters to titles.test.ts, which lends the first nine and counts on none of them being
 * Wanderer.
 */
export const titles: readonly Title[] = [
  ...ranks,
  ...nobles,
  ...sects,
  ...trials,
  ...road,
  ...treasures,
  ...seasons,
  ...goals,
  ...parents,
];

/** Many a stranger on the road can have these: no first place, and nothing from beyond its early chapters. */
const FAR = 40;
/**
 * A title is judged by its own from, else by the need of its goal. Below 40 that leaves 401, 402
 * and 403 of the road, 501 and 502 of the treasures and 601 of the seasons.
 */
export const usualTitles = [...road, ...treasures, ...seasons]
  .filter(({ goal, from = goal?.[1] ?? 0 }) => from < FAR)
  .map(({ tid }) => tid);

/** Its goods give a title, and more of them raise it. */
const GOODS = 500_900_000;
/**
 * Tea Taster, 501, has the scroll 500900501. The ids have to keep their first digits 5009, by
 * which world.ts finds what using them does.
 */
export const scrollOf = (title: number) => GOODS + title;

const attributes = reserveIds('attrtemp', 'titles');
const isGiven = ({ from, won }: Title) => !!from || !!won;
/** From this quality on the highest grade moves. */
const MOVES_FROM = 4;

/**
 * Spreading false or undefined adds nothing, so columns that don't apply are left out. p6 names
 * the picture one quality up, capped at 7: Moon Gazer of quality 4 gets '1,1|5,moon_5', while
 * Dragon Rider stays at dragon-head_7.
 */
export const titleTemplates: Row[] = titles.map((title) => {
  const { tid, name, desc, group, quality, icon, goal, days, secret } = title;
  return {
    tid,
    name,
    desc,
    attrid: attributes + tid,
    showsn: 'all',
    showgroup: group,
    isopen: 1,
    hide: secret ? 1 : 0,
    ...(goal && { show: 1, p2: goal[1] }),
    ...(isGiven(title) && { p4: scrollOf(tid), p5: scrollOf(tid) }),
    ...(isGiven(title) && quality >= MOVES_FROM && { p6: `1,1|5,${icon}_${Math.min(quality + 1, 7)}` }),
    ...(days && { indate: 1 }),
  };
});

/** Those that are raised grow tenfold. */
export const titleAttributes: Row[] = titles.map((title) => {
  const { tid, quality, lessons } = title;
  // An explicit worth wins. Else Tea Taster, which has a scroll and quality 3, is worth 8 for each
  // grade: hp 120, atk 8, atkmax 10 and p1 64. Without a scroll the same quality would be worth
  // 36.
  const worth = title.worth ?? (isGiven(title) ? 4 * (quality - 1) : 4 * quality * quality);
  return {
    tid: attributes + tid,
    hp: 15 * worth,
    atk: worth,
    atkmax: Math.ceil(1.2 * worth),
    p1: 8 * worth,
    ...(lessons && { gpimprate: lessons }),
  };
});

const found = titles.filter(({ from }) => from);

/**
 * p1 must stay the title's tid: the server reads it when a scroll is used, and ChildBornBoxItem
 * reads it to show the icon.
 */
export const titleGoods: Row[] = titles.filter(isGiven).map(({ tid, name, quality }) => ({
  tid: scrollOf(tid),
  name: `Title: ${name}`,
  icon: 'tied-scroll',
  qua: quality,
  desc: 'Whoever reads it aloud is called so from then on.',
  p1: tid,
}));

const output = (desc: string, frame: string) => ({ desc, way: [{ name: desc, frame }] });

/**
 * Covers every title marked won. Those with from are left out, as titleTrail hands them to the
 * drops of bosses. The keys are ids of goods, not of titles.
 */
export const titleOutputs = Object.fromEntries([
  [scrollOf(APPELL_ARENA), output('The arena', 'ArenaView')],
  [scrollOf(StaticData.HARRY_APPELL_ID), output('War of the Sects', UIConst.HARRY)],
  ...goals.map(({ tid }) => [scrollOf(tid), output('Goals of the first days', UIConst.GOAL)]),
  ...sects.map(({ tid }) => [scrollOf(tid), output('The contest for the head seat', UIConst.LEADER)]),
  ...parents.map(({ tid }) => [scrollOf(tid), output('Children of the lotus', UIConst.CHILD_AGE)]),
]);

export const titlePictures = Object.fromEntries(
  titles.map(({ tid, icon, quality }) => [`icons/title/${tid}.png`, `icons/title/${icon}_${quality}.png`]),
);

/** The chapters from which on bosses leave titles. */
export const titleTrail = found.map(({ tid, from = 0 }) => ({ tid: scrollOf(tid), from }));
