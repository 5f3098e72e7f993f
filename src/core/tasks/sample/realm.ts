/*
 * Builds the rows of the realm's main line, one for each id from `FIRST_REALM_TASK` to `LAST`
 * apart from those in `KEPT`. An id takes its goal from `PLACED`, or else from `IN_TURN` by its
 * remainder, and its place in the line sets the reward and, where the goal names none, the count.
 * `realmTaskAt` goes the other way, from a chapter to an id, so that world.ts can move a grown
 * role along the line. Both read `KEPT` and `LAST`, and have to agree on them, or a player would
 * be offered an id without a row.
 */
import type { Row } from '#content/define';
import { StaticData } from '../../tables/StaticData.ts';
import { Deed, Measure } from '../deeds.ts';
import { lessonTask } from './lessons.ts';
import { way } from './ways.ts';

/**
 * Once the opening is over, world.ts offers this task, and it takes a `turnup` id from here
 * upwards as a sign that the line has begun.
 */
export const FIRST_REALM_TASK = lessonTask.firstBoss;
/**
 * Inclusive. `realmTaskAt` stays at this id however far the chapter goes.
 */
const LAST = 14_320;
/** Tasks that open screens of their own. */
const KEPT = [14_005, 14_030];
/**
 * The `taskType` by which the client tells this line from the other tasks that come under
 * `turnup`.
 */
const MAIN_LINE = 5;

/** The task that players of a chapter have come to: one a chapter, once the lessons are over. */
export function realmTaskAt(chapter: number): number {
  // Chapters beyond the one that the task `lessonTask.automatic` asks for, which is `TASK_AUTO_ID
  // + 2`. Up to there it is 0, and the player starts at the first task and gets the lessons.
  const past = Math.max(0, chapter - StaticData.TASK_AUTO_ID - 2);
  // One chapter beyond gives 14_010 + 1 = 14_011.
  const tid = past ? Math.min(lessonTask.automatic + past, LAST) : FIRST_REALM_TASK;
  // A kept id has no row, so the next one stands in: 20 chapters beyond give 14_030 and thus
  // 14_031, the same as 21 do. One step is enough as long as no two kept ids are neighbours and
  // `LAST` isn't kept.
  return KEPT.includes(tid) ? tid + 1 : tid;
}

/**
 * What a task asks for, without its id and reward, so that one goal can stand at several places of
 * the line.
 */
interface Goal {
  /**
   * From `Deed`, counted as it happens, or from `Measure`, a value read from the player's state.
   */
  type: number;
  /**
   * Gets the final `maxValue`. Titles that spell out their number ignore it and have to be changed
   * together with `maxValue`.
   */
  title: (count: number) => string;
  /**
   * A number from `way`. It needs an entry in the table `jumps`.
   */
  p4: number;
  /**
   * Left out, the count grows with the place in the line: see `realmTasks`.
   */
  maxValue?: number;
}

/**
 * For 1 the phrase `one` stands alone, so it brings its own article: 'a gem', but '3 gems'.
 */
const times = (count: number, one: string, many: string) => (count === 1 ? one : `${count} ${many}`);

const goals = {
  wear: {
    type: Deed.WEAR,
    title: () => 'Put on better gear',
    p4: way.gear,
    // How soon the next one is found is up to luck.
    maxValue: 1,
  },
  chapterBoss: {
    type: Deed.CHAPTER_BOSS,
    title: (n) => `Beat ${times(n, 'the master of a chapter', 'chapter masters')}`,
    p4: way.chapterBoss,
  },
  skill: { type: Deed.SKILL, title: (n) => `Raise skills ${times(n, 'once', 'times')}`, p4: way.skills },
  bigSkill: {
    type: Deed.BIG_SKILL,
    // Names no count although `maxValue` is left open: its place is among the first 15 rows, where
    // the count is 1.
    title: () => 'Fill the gauge and release your great art',
    p4: way.road,
  },
  strengthen: {
    type: Deed.STRENGTHEN,
    title: (n) => `Strengthen your gear ${times(n, 'once', 'times')}`,
    p4: way.forge,
    maxValue: 3,
  },
  gems: {
    type: Deed.GEM,
    title: (n) => `Set ${times(n, 'a gem', 'gems')} into your gear`,
    p4: way.gems,
    maxValue: 1,
  },
  mount: { type: Measure.MOUNT_PILLS, title: () => 'Feed your mount a pill', p4: way.mounts, maxValue: 1 },
  collection: {
    type: Measure.COLLECTION,
    title: () => 'Raise a suit of your collection',
    p4: way.collection,
    maxValue: 1,
  },
  fashion: { type: Measure.FASHIONS, title: () => 'Make a fashion', p4: way.fashion, maxValue: 1 },
  sect: { type: Measure.PRESTIGE, title: () => 'Join a sect', p4: way.sect, maxValue: 1 },
  provoke: {
    type: Deed.PROVOKE,
    title: () => 'Provoke somebody of another sect',
    p4: way.provoke,
    maxValue: 1,
  },
  prestige: {
    type: Measure.PRESTIGE,
    // The same measure as in `sect`, which is content with 1.
    title: () => 'Raise your prestige to grade 2',
    p4: way.prestige,
    maxValue: 2,
  },
  family: { type: Measure.FAMILY, title: () => 'Join a family', p4: way.family, maxValue: 1 },
  immortalSuit: {
    type: Measure.IMMORTAL_SUIT,
    title: () => 'Raise a part of the immortal suit',
    p4: way.immortalSuit,
    maxValue: 1,
  },
  rebirth: { type: Measure.REBIRTH, title: () => 'Be reborn', p4: way.rebirth, maxValue: 1 },
  bigSkills: {
    type: Measure.BIG_SKILLS,
    title: () => 'Learn another great art',
    p4: way.bigSkills,
    maxValue: 2,
  },
  teamCopy: {
    type: Measure.TEAM_COPY,
    title: () => 'Fight through waves with a team',
    p4: way.teamCopy,
    maxValue: 1,
  },
  petLevel: { type: Measure.PET_LEVEL, title: () => 'Raise your pets to level 2', p4: way.pets, maxValue: 2 },
  partnerLevel: {
    type: Measure.PARTNER_LEVEL,
    title: () => 'Raise your partners to level 2',
    p4: way.partners,
    maxValue: 2,
  },
  secondPet: { type: Measure.PETS, title: () => 'Win a second pet', p4: way.pets, maxValue: 2 },
  thirdPet: { type: Measure.PETS, title: () => 'Win a third pet', p4: way.pets, maxValue: 3 },
  cardTrial: {
    type: Measure.CARD_TRIAL,
    title: () => 'Try out the Silver Card',
    p4: way.cards,
    maxValue: 1,
  },
  godScript: {
    type: Measure.GOD_SCRIPT,
    title: () => 'Read four levels of the script of the gods',
    p4: way.godScript,
    maxValue: 4,
  },
  realm: { type: Measure.REALM, title: () => 'Rise to the next realm', p4: way.realm, maxValue: 1 },
  demonTower: {
    type: Measure.DEMON_TOWER,
    title: () => 'Clear a floor of the tower of demons',
    p4: way.demonTower,
    maxValue: 1,
  },
  stores: {
    type: Deed.STORES,
    title: () => 'Fight in the trials for materials',
    p4: way.stores,
    maxValue: 1,
  },
  dish: { type: Deed.DRAW, title: () => 'Draw a prize from the Dish', p4: way.dish, maxValue: 1 },
  tales: { type: Deed.TALE, title: () => 'Defeat a boss of tales', p4: way.tales, maxValue: 1 },
  petStar: { type: Measure.PET_STARS, title: () => 'Raise a pet to three stars', p4: way.pets, maxValue: 3 },
} satisfies Record<string, Goal>;

/**
 * `Measure.CHAPTERS` is the role's chapter less one, so reaching chapter 12 means a value of 11.
 * The title names the chapter itself and therefore ignores the count.
 */
function toChapter(chapter: number): Goal {
  const title = () => `Fight your way to chapter ${chapter}`;
  return { type: Measure.CHAPTERS, title, p4: way.road, maxValue: chapter - 1 };
}

function toAchievementGrade(grade: number): Goal {
  const title = () => `Reach grade ${grade} with your deeds`;
  return { type: Measure.ACHIEVEMENT, title, p4: way.achievements, maxValue: grade };
}

function fairyLevels(count: number): Goal {
  const title = () => `Clear ${times(count, 'a level', 'levels')} of the climb`;
  return { type: Measure.FAIRY_CLIMB, title, p4: way.fairyClimb, maxValue: count };
}

/**
 * Speaks of a single master, which holds because both of its places are among the first 15 rows.
 */
const masterHere: Goal = { ...goals.chapterBoss, title: () => 'Beat the master of the chapter' };

/** Tasks that stand where they do for a reason: most have a lesson. */
export const PLACED: Readonly<Record<number, Goal>> = {
  [FIRST_REALM_TASK]: { ...goals.chapterBoss, title: () => 'Win your first boss fight' },
  [lessonTask.wear]: goals.wear,
  [lessonTask.chapterBoss]: masterHere,
  [lessonTask.skill]: goals.skill,
  [lessonTask.bigSkill]: goals.bigSkill,
  [lessonTask.newPlot]: masterHere,
  [lessonTask.wearMore]: goals.wear,
  // Tasks can run by themselves from the first of these chapters on: the lesson comes with the second.
  [lessonTask.automatic - 1]: toChapter(StaticData.TASK_AUTO_ID),
  [lessonTask.automatic]: toChapter(StaticData.TASK_AUTO_ID + 2),
  [lessonTask.strengthen]: goals.strengthen,
  [lessonTask.mount]: goals.mount,
  // The first pet and the first partner come with a chapter.
  [lessonTask.petLevel - 1]: toChapter(StaticData.IMM_PET_CH),
  [lessonTask.petLevel]: goals.petLevel,
  [lessonTask.fashion]: goals.fashion,
  [lessonTask.partnerLevel - 1]: toChapter(StaticData.IMM_FERE_CH),
  [lessonTask.partnerLevel]: goals.partnerLevel,
  [lessonTask.secondPet]: goals.secondPet,
  [lessonTask.bigSkills]: goals.bigSkills,
  [lessonTask.collection]: goals.collection,
  [lessonTask.thirdPet]: goals.thirdPet,
  [lessonTask.rebirth]: goals.rebirth,
  [lessonTask.family]: goals.family,
  [lessonTask.gems]: goals.gems,
  [lessonTask.cardTrial]: goals.cardTrial,
  [lessonTask.godScript]: goals.godScript,
  [lessonTask.petStar]: goals.petStar,
  [lessonTask.teamCopy]: goals.teamCopy,
  [lessonTask.sect]: goals.sect,
  [lessonTask.provoke]: goals.provoke,
  [lessonTask.prestige]: goals.prestige,
  [lessonTask.fairyClimb]: fairyLevels(1),
  [lessonTask.immortalSuit]: goals.immortalSuit,
  // The steps and the enchanting of that suit open on the way there.
  [lessonTask.higherClimb]: fairyLevels(8),
  // Whoever was past these tasks before they stood there is led to the climb here.
  [lessonTask.prestige + 5]: fairyLevels(12),
  [lessonTask.realm]: goals.realm,
  [lessonTask.demonTower]: goals.demonTower,
  [lessonTask.stores]: goals.stores,
  [lessonTask.dish]: goals.dish,
  [lessonTask.tales]: goals.tales,
};
/** Afterwards the same kinds come in turn, and each round asks for another grade of achievements. */
const IN_TURN: ((round: number) => Goal)[] = [
  () => goals.wear,
  () => goals.skill,
  toAchievementGrade,
  () => goals.chapterBoss,
];

/** The main line of the realm. */
export function realmTasks(): Row[] {
  // The 1 is added because `LAST` has a row, too.
  const ids = Array.from({ length: LAST - FIRST_REALM_TASK + 1 }, (_, index) => FIRST_REALM_TASK + index);
  return ids
    .filter((tid) => !KEPT.includes(tid))
    .map((tid, index) => {
      // The round in which an id after the lessons falls: 14_011 to 14_014 are round 1, 14_015 to
      // 14_018 round 2. Achievements fall on the last id of a round, so 14_018 asks for grade 2.
      // For the ids of the lessons it would be 0 or less, but those are all placed or kept.
      const round = Math.ceil((tid - lessonTask.automatic) / IN_TURN.length);
      // The remainder comes from the id, not from the index. A placed task thus uses up the turn
      // of the kind it replaces, and placing another one doesn't shift the goals behind it.
      const goal = PLACED[tid] ?? IN_TURN[tid % IN_TURN.length](round);
      // Without a count of its own a goal asks for 1 in the first 15 rows, 2 in the next 15, and
      // for 5 from index 60 on. The index leaves out kept ids.
      const { type, title, p4, maxValue = 1 + Math.min(Math.floor(index / 15), 4) } = goal;
      // Gold in turn with jade-like points, which buy more.
      const reward = index % 3 === 2 ? { point: 20 + index } : { gold: 1000 + 250 * index };
      // Exactly one of `gold` and `point` is in the row: index 2 brings 22 points, index 3 brings
      // 1750 gold.
      return {
        tid,
        title: title(maxValue),
        taskType: MAIN_LINE,
        type,
        maxValue,
        needMinLevel: 0,
        p4,
        ...reward,
      };
    });
}
