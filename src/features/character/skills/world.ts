import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { MasterType } from '#core/tables/MasterType';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { Measure } from '#core/tasks/deeds';
import { GoalType } from '#core/tasks/goalTypes';
import { lessonTask } from '#core/tasks/sample/lessons';
import { give } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { growthBook } from '#server/core/growthBook';
import { role, tellAttributes } from '#server/core/records';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import type { SkillEntry } from './ActSkillInfo.ts';
import { skillGoal } from './goal.ts';
import { activeSkills, type Learnt } from './growth.ts';
import { CLOSED, EMPTY, opensFor, SLOT_LEVELS } from './slots.ts';

const { SkillMsgProxy: In } = Incoming;
const { SkillMsgProxy: Ask } = Outgoing;

/** What the lesson of the skills begins with. */
const LESSON_POINTS = 300;
/** Levels by which each VIP grade lets a player learn a skill before its time. */
const EARLY = 2;

const skills = slice('skills', () => ({
  learnt: {} as Learnt,
  slots: SLOT_LEVELS.map((): number => CLOSED),
  /** Skills that wait for the player to learn them. */
  ready: {} as Record<string, number>,
}));

const book = growthBook(activeSkills, {
  state: (player) => skills(player).learnt,
  write: (player, levels) => {
    for (const [skill, lv] of Object.entries(levels)) skills(player).learnt[skill] = { lv };
    tellSkills(player, Object.keys(levels));
    // The client takes the new strength into the fight with the slots.
    tellSlots(player);
  },
  deed: Deed.SKILL,
});

const actives = Object.values(templates.upgradetemp ?? {}).filter(
  ({ tid }) => UpgradeTemplate.getMasterTypeByTid(tid) === MasterType.ACTIVE_SKILL,
);
const subType = ({ tid }: UpgradeTemp) => UpgradeTemplate.getSubTypeByTid(tid);
const byStrength = actives.toSorted((a, b) => (b.sort ?? 0) - (a.sort ?? 0)).map(subType);

export default defineWorld({
  requests: {
    ...book.requests,
    [Ask.sendOneKeyUpActSkill]: (player) => {
      book.raiseAll(
        player,
        skills(player).slots.filter((skill) => skill > 0),
        { each: Number.POSITIVE_INFINITY, past: true },
      );
    },
    [Ask.sendSkillAutoInlay]: (player) => {
      openSlots(player);
      const best = byStrength.filter((skill) => skills(player).learnt[skill]);
      place(player, (slots) => slots.map((skill) => (skill === CLOSED ? CLOSED : (best.shift() ?? EMPTY))));
      tellSlots(player);
    },
    [Ask.message31003]: (player, skill) => {
      if (!skills(player).ready[whole(skill)]) return;
      learn(player, [whole(skill)]);
      tellNews(player, [whole(skill)]);
    },
    [Ask.message31004]: (player, skill, slot) => {
      const [chosen, index] = [whole(skill, 1), whole(slot, 0, SLOT_LEVELS.length - 1)];
      openSlots(player);
      if (!skills(player).learnt[chosen] || skills(player).slots[index] === CLOSED) return;
      // A skill lies in one slot only: it changes places with what was there.
      place(player, (slots) =>
        slots.map((old, i) => (i === index ? chosen : old === chosen ? slots[index] : old)),
      );
      tellSlots(player);
    },
  },

  login: {
    // Before the attributes are told, which count the skills.
    time: catchUp,
    counters: (player) => {
      const { learnt, ready } = skills(player);
      tellSkills(player, Object.keys(learnt));
      player.send(In.skillActive, ready);
      tellSlots(player);
    },
  },

  /** Players practise the skills they fight with. */
  grown: (player) => {
    catchUp(player);
    book.grown(
      player,
      skills(player).slots.filter((skill) => skill > 0),
    );
  },

  attributes: book.attributes,
  goalDays: { [GoalType.SKILLS]: skillGoal },
  measures: {
    [Measure.SKILLS]: (player) => Object.keys(skills(player).learnt).length,
    [Measure.SKILL_LEVELS]: (player) =>
      Object.values(skills(player).learnt).reduce((sum, skill) => sum + (skill?.lv ?? 0), 0),
  },

  claimed: {
    // Whoever is to raise a skill next shall not have to wait for the points.
    turnup: (player, { tid }) => {
      if (tid === lessonTask.skill - 1)
        give(player, { tid: StaticData.TID_FAIRYISM_ID, count: LESSON_POINTS });
    },
  },

  deeds: (player, kind, count) => {
    if (kind !== Deed.KILL) return;
    give(player, { tid: StaticData.TID_FAIRYISM_ID, count: count * insightOf(role(player).chapter) });
    const { due, isNews } = catchUp(player);
    if (isNews) tellNews(player, due);
  },
});

/** Practice points that a foe of a chapter leaves. */
function insightOf(chapter: number): number {
  return 3 + Math.floor(chapter / 5);
}

/** Gives the player what the level and the VIP grade have opened meanwhile. */
function catchUp(player: Player): { due: number[]; isNews: boolean } {
  const { grade, vipGrade } = role(player);
  const { learnt, ready } = skills(player);
  const reachedBy = (level: number) =>
    actives.filter((skill) => !learnt[subType(skill)] && (skill.needgrade ?? 0) <= level).map(subType);
  const due = reachedBy(grade);
  const hasOpened = openSlots(player);
  learn(player, due);
  const early = reachedBy(grade + EARLY * vipGrade).filter((skill) => !ready[skill]);
  for (const skill of early) ready[skill] = 1;
  return { due, isNews: hasOpened || due.length + early.length > 0 };
}

function learn(player: Player, due: readonly number[]): void {
  const { learnt, ready } = skills(player);
  for (const skill of due) {
    learnt[skill] = { lv: 1 };
    if (ready[skill]) ready[skill] = 0;
  }
  fillEmpty(player);
}

/** Answers whether there is a new place. */
function openSlots(player: Player): boolean {
  const { grade, vipGrade } = role(player);
  const isDue = (skill: number, slot: number) => skill === CLOSED && opensFor(slot, grade, vipGrade);
  const hasOpened = skills(player).slots.some(isDue);
  place(player, (slots) => slots.map((skill, slot) => (isDue(skill, slot) ? EMPTY : skill)));
  return hasOpened;
}

/** Puts the best free skills into the empty slots. Which ones give way to better ones is for the player to say. */
function fillEmpty(player: Player): void {
  place(player, (slots) => {
    const free = byStrength.filter((skill) => skills(player).learnt[skill] && !slots.includes(skill));
    return slots.map((skill) => (skill === EMPTY ? (free.shift() ?? EMPTY) : skill));
  });
}

function place(player: Player, change: (slots: readonly number[]) => number[]): void {
  skills(player).slots = change(skills(player).slots);
}

function tellNews(player: Player, learnt: readonly number[]): void {
  if (learnt.length) tellSkills(player, learnt.map(String));
  player.send(In.skillActive, skills(player).ready);
  tellSlots(player);
  tellAttributes(player);
}

function tellSlots(player: Player): void {
  player.send(In.skillMountInfo, skills(player).slots);
}

function tellSkills(player: Player, changed: readonly string[]): void {
  const entries = changed.map((skill) => [skill, entryOf(skill, skills(player).learnt[skill]?.lv ?? 0)]);
  player.send(In.actSkillInfo, { cap: book.power(player), ...Object.fromEntries(entries) });
}

/** A skill grows stronger by a hundredth of its damage with each level. */
function entryOf(skill: string, lv: number): SkillEntry {
  const { p1, p2 } = actives.find((template) => subType(template) === Number(skill)) ?? {};
  const grown = (value: unknown) => Math.round(Number(value) * (1 + (lv - 1) / 100));
  return { lv, p1: grown(p1), p2: grown(p2) };
}
