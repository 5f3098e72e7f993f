/*
 * Keeps the children of each player on the server. Four growth books, for looks, ages, growth and
 * skills, handle the raising, and their writes end in changeChildren, which works out the list of
 * children and the lent power anew and passes them on with the changed fields. Standing by and
 * renaming alter the list first and then go the same way. Lessons take a detour through teach,
 * which adds their power.
 */
import { addAttributes, partsOf, templateOf } from '#core/growth/attributes';
import { firstOf, secondOf } from '#core/growth/pairs';
import { LONGEST_NAME } from '#core/player/followerNames';
import { chapterOfRival } from '#core/ranks/world';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import type { AttrTemp } from '#core/tables/templates';
import { growthBook } from '#server/core/growthBook';
import { joinRequests } from '#server/core/joinRequests';
import { role, tellAttributes } from '#server/core/records';
import { risingDrops } from '#server/core/roadDrops';
import { templates } from '#server/core/templates';
import { defineWorld, mirror } from '#server/defineWorld';
import { Code, nameFault } from '#server/names';
import type { Player } from '#server/Player';
import { text, whole } from '#server/values';
import { ChildInfo, type ChildRecord, type Grades, type Lessons } from './ChildInfo.ts';
import {
  childAges,
  childAgesAtOnce,
  childGrowth,
  childLooks,
  childSkills,
  fixedSkills,
  lentPower,
  powerOf,
  skillPowerOf,
} from './growth.ts';
import { BOOKS, CAKE, CHILDREN_FROM, RIBBON } from './sample.ts';

/**
 * The first argument of a rename says what is renamed, and this value means a child.
 */
const OWN_CHILD = 4;

export const children = mirror('children', Incoming.ChildMsgProxy.childInfoUpdate, () => ({
  ...new ChildInfo(),
}));

/** Writes down what has changed, with all that follows from it. */
export function changeChildren(player: Player, fields: Partial<ChildInfo>): void {
  // The new fields go into the record first, because childOf and lentPower read from it.
  const record = Object.assign(children(player), fields);
  // Kinds that are not activated yield nothing and drop out, so the list holds activated children
  // in the order of their kinds.
  const childList = partsOf(childLooks).flatMap((kind) => childOf(player, kind) ?? []);
  children.change(player, { ...fields, childList, shareCap: lentPower(record, record.fed) });
}

/** A child as others see it, once it is activated. */
function childOf(player: Player, kind: number): ChildRecord | undefined {
  const record = children(player);
  if (!childLooks.grade(record, kind)) return undefined;
  const tid = Number(templateOf(childLooks, kind)?.cost);
  // Position and name live only in this list. Without carrying them over, any change would make
  // the children forget them.
  const known = record.childList.find((child) => child.tid === tid);
  return { ...known, tid, cap: Math.round(powerOf(record, kind)) };
}

const gradeBook = (
  growth: typeof childLooks,
  field: 'upGradeInfo' | 'childGrowInfo',
  ways?: [typeof childLooks],
) =>
  growthBook(growth, {
    state: children,
    ways,
    // The field is replaced as a whole, so the old grades are spread in first; otherwise the other
    // children would lose theirs.
    write: (player, grades) => changeChildren(player, { [field]: { ...children(player)[field], ...grades } }),
  });

const ages = gradeBook(childAges, 'upGradeInfo', [childAgesAtOnce]);
const growths = gradeBook(childGrowth, 'childGrowInfo');

/** What a child has learnt, with the power of it. */
function teach(
  player: Player,
  lessons: readonly (readonly [kind: number, skill: number, grade: number])[],
): void {
  const record = children(player);
  const skillUpGradeInfo = { ...record.skillUpGradeInfo };
  // Shares the new lessons with the line above, so skillPowerOf sees each lesson as soon as it is
  // entered.
  const changed = { ...record, skillUpGradeInfo };
  for (const [kind, skill, grade] of lessons) {
    const known: Lessons = { ...skillUpGradeInfo[`cs_${kind}`], [`actg_${skill}`]: grade };
    // Must come before the power is asked for, which is read through the shared record.
    skillUpGradeInfo[`cs_${kind}`] = known;
    known[`scap_${skill}`] = skillPowerOf(changed, kind, skill);
    // Added up from the single powers and not from the old cap, so repeating a lesson counts
    // nothing twice. Powers of 48 and 66 give 114.
    known.cap = Object.entries(known)
      .filter(([name]) => name.startsWith('scap_'))
      .reduce((sum, [, power]) => sum + power, 0);
  }
  changeChildren(player, { skillUpGradeInfo });
}

const skills = growthBook(childSkills, {
  state: children,
  // The books know a lesson by one number, from which 30010 becomes kind 3 and skill 10.
  write: (player, grades) =>
    teach(
      player,
      Object.entries(grades).map(([part, grade]) => [firstOf(Number(part)), secondOf(Number(part)), grade]),
    ),
});

const looks = growthBook(childLooks, {
  state: children,
  write(player, grades) {
    // Taken before the change, to tell later which kinds are new.
    const { skinUpGradeInfo: before } = children(player);
    changeChildren(player, { skinUpGradeInfo: { ...before, ...grades } });
    const born = Object.keys(grades)
      .map(Number)
      .filter((kind) => !before[kind]);
    // Fixed skills cost nothing and are learnt with the activation. Further grades of the look
    // don't teach them again.
    const fixed = born.flatMap((kind) => fixedSkills(kind).map((skill) => [kind, skill, 1] as const));
    if (fixed.length) teach(player, fixed);
  },
});

const books = [looks, ages, growths, skills];

/** The talent of the child that stands by. */
function talentOf(player: Player): AttrTemp | undefined {
  // Without a child standing by there is no template either, and the lookup ends in undefined.
  const by = children(player).childList.find(({ position }) => position);
  const child = by && kindOfCard(by.tid);
  return templates.attrtemp?.[Number(child && templateOf(childLooks, child)?.p2)];
}

export const kindOfCard = (tid: number): number | undefined =>
  partsOf(childLooks).find((kind) => Number(templateOf(childLooks, kind)?.cost) === tid);

/** One child at a time stands by. */
export function standBy(player: Player, kind: number): void {
  const { childList } = children(player);
  // Leaves the one that stands by now in place if the wanted child is not activated.
  if (!childOf(player, kind)) {
    player.notice('childage13');
    return;
  }
  // Every position is written, so the former child steps back in the same move.
  children(player).childList = childList.map((child) => ({
    ...child,
    position: kindOfCard(child.tid) === kind ? 1 : 0,
  }));
  // No field of its own, but this rebuilds the list with the new positions and sends it.
  changeChildren(player, {});
  // The talent belongs to the player's attributes, which have just changed with it.
  tellAttributes(player);
}

function rename(player: Player, kind: number, name: string): void {
  const fault = nameFault(name, LONGEST_NAME);
  const { childList } = children(player);
  const child = childList.find(({ tid }) => kindOfCard(tid) === kind);
  // A forbidden word has its own notice. Other faults and a child that is not there share the
  // second.
  if (fault || !child) player.notice(fault === Code.FORBIDDEN_WORD ? 'rename103' : 'rename108');
  else {
    child.name = name;
    changeChildren(player, {});
  }
  // Answers in either case, and a faulty name comes before a missing child.
  player.send(Incoming.ImmortalMsgProxy.immRenameUpdate, {
    code: fault ?? (child ? Code.DONE : Code.NOT_NOW),
  });
}

/** From one child to the next, for those who start further on. */
const CHAPTERS_A_CHILD = 25;

/** The kinds that somebody has found by a chapter. Those whom nobody knows of stay away. */
function foundBy(chapter: number): number[] {
  const familiar = partsOf(childLooks).filter((kind) => !templateOf(childLooks, kind)?.hide);
  // Rounded up from the opening chapter: 61 gives none, 62 to 86 one, 87 two.
  return familiar.slice(0, Math.max(0, Math.ceil((chapter - CHILDREN_FROM) / CHAPTERS_A_CHILD)));
}

export default defineWorld({
  requests: joinRequests(...books),
  joins: {
    // Other kinds of renaming arrive by the same message and are left alone here.
    [Outgoing.ImmortalMsgProxy.sendImmRename](player, op, kind, name) {
      if (op === OWN_CHILD) rename(player, whole(kind, 1), text(name));
    },
  },
  login: {
    counters(player) {
      // The last birth is no news any more.
      const { born: _born, ...known } = children(player);
      player.send(Incoming.ChildMsgProxy.childInfoUpdate, known);
    },
  },

  attributes(player) {
    const sum: Record<string, number> = { cap: 0 };
    for (const book of books) addAttributes(sum, book.attributes(player));
    const talent = talentOf(player);
    addAttributes(sum, talent);
    // The talent's power stands in p1 and is added by hand. The sum starts with a cap of 0 so that
    // this works for players without children.
    sum.cap += talent?.p1 ?? 0;
    return sum;
  },

  ranks: {
    [RankType.rank_child]: (player) => children(player).childList.reduce((sum, { cap = 0 }) => sum + cap, 0),
  },

  /** On the card of a player stand the children that he has. */
  shown: (player) => ({ offspring: { goTotalList: children(player).childList } }),
  shownOfMadeUp: ({ strength }, _level, { day }) => {
    const kinds = foundBy(chapterOfRival(strength, day));
    const record = {
      ...new ChildInfo(),
      skinUpGradeInfo: Object.fromEntries(kinds.map((kind) => [kind, 1])),
    };
    // Made-up players have each kind at the first grade, without ages or lessons, so the cap is
    // computed from a record that holds nothing else.
    const goTotalList = kinds.map((kind) => ({
      tid: Number(templateOf(childLooks, kind)?.cost),
      cap: Math.round(powerOf(record, kind)),
    }));
    return { offspring: { goTotalList } };
  },

  grown(player) {
    // Players below the opening chapter count as standing at it, which gives no children, and
    // nothing is changed for them.
    const kinds = foundBy(Math.max(role(player).chapter, CHILDREN_FROM));
    if (!kinds.length) return;
    changeChildren(player, { isOpenFirst: true });
    // Looks come first, for the kinds found only. The other books then start from a record in
    // which these children are there.
    looks.grown(player, kinds);
    for (const book of [ages, growths, skills]) book.grown(player);
  },

  starts: {
    /** `child:3`: the first three kinds are activated, and have begun their ages. */
    child(player, count) {
      // A missing or unreadable count means one child. Six is the number of kinds, so the secret
      // one can be had this way too.
      const kinds = partsOf(childLooks).slice(0, whole(Number(count) || 1, 1, 6));
      const grades: Grades = Object.fromEntries(kinds.map((kind) => [kind, 1]));
      changeChildren(player, { skinUpGradeInfo: grades, upGradeInfo: grades, isOpenFirst: true });
      // The grades above were written without the book of looks, which would have taught the fixed
      // skills, so it is done here.
      teach(
        player,
        kinds.flatMap((kind) => fixedSkills(kind).map((skill) => [kind, skill, 1] as const)),
      );
    },
  },

  drops: [
    { goods: [CAKE], from: CHILDREN_FROM, road: 6, boss: 100, count: 4 },
    { goods: [RIBBON], from: CHILDREN_FROM, road: 2, boss: 60, count: 2 },
    ...risingDrops(
      BOOKS.map(({ tid, from }) => ({ tid, from })),
      { road: 4, boss: 80, count: 2 },
    ),
  ],
});
