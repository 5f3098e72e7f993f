import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { gate } from '#core/gates/passes';
import { partsOf, templateOf } from '#core/growth/attributes';
import type { Growth, Raiser } from '#core/growth/Growth';
import { membersAbove } from '#core/growth/membersAbove';
import { player } from '#core/growth/raiseState';
import { type RewardSteps, rewardSteps } from '#core/growth/rewardSteps';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { UpgradeTemp } from '#core/tables/templates';
import { weapons, wings } from '../../companions/core/companions.ts';
import { fashions } from './fashions.ts';

type Grades = Record<string, number>;

/** A suit is a fashion, a weapon and wings. */
const KINDS: readonly Growth[] = [fashions.raise, weapons.raise, wings.raise];
/** The switch of the collection; its grade says how many boxes there are. */
export const COLLECTION = 1036;
const MANY_BOXES = -2;

export interface Member {
  temp: UpgradeTemp | undefined;
  /** The player's grade of it. */
  grade: number;
}

/** What a suit consists of, in the order of its kinds. */
export function membersOf(suit: number, who: Raiser = player): Member[] {
  const ids = parseNotation(templateOf(suits, suit)?.p6, 'numbers');
  return KINDS.map((growth, index) => {
    const part = UpgradeTemplate.getSubTypeByTid(ids[index] ?? 0);
    return { temp: templateOf(growth, part), grade: growth.grade(who.stateOf(growth), part) };
  });
}

/** The fashion that belongs to a suit. */
export function fashionOf(suit: number): number {
  const [tid = 0] = parseNotation(templateOf(suits, suit)?.p6, 'numbers');
  return UpgradeTemplate.getSubTypeByTid(tid);
}

export const reachOf = (suit: number, grade: number, who?: Raiser) =>
  membersAbove(
    membersOf(suit, who).map((member) => member.grade),
    grade + 1,
  );

/** After these a suit may rise. */
export const SUIT_EVENTS = [GEvent.SUIT_UPDATE, GEvent.FASHION_UPDATE, GEvent.IMM_INFO_UPDATE];

/** Suits rise once all of their members stand above them. */
export const suits: Growth<Grades> = {
  master: MasterType.LOOK_SUIT,
  state: () => App.player.suitInfo,
  grade: (grades, suit) => grades[suit] ?? 0,
  top: (suit) => templateOf(suits, suit)?.maxgrade ?? 0,
  cost: (suit, grade) =>
    grade ? { tid: Number(templateOf(suits, suit)?.cost), count: growthCurve('cost', grade) } : undefined,
  gates: (who, suit, grade) => [
    gate(() => reachOf(suit, grade, who).all, grade ? 'combination04' : 'combination05'),
  ],
  send: Outgoing.PlayerMsgProxy.sendSuitUp,
  event: SUIT_EVENTS,
};

/** By how much a fashion gives more while its suit is complete, as a factor. */
export function factorOf(fashion: number, grades: Grades): number {
  for (const suit of partsOf(suits)) {
    const rate = grades[`scapr_${suit}`] ?? 0;
    if (rate > 0 && fashionOf(suit) === fashion) return rate / 1000;
  }
  return 1;
}

/** The key of what a box for complete suits holds, in `previewtemp`. */
export const boxOf = (box: number) => `suit_box_${box}`;

/** The boxes for complete suits. A box that was taken has a 1 under its number. */
export function collectionSteps(grades: Grades, taken: Grades): RewardSteps {
  const boxes = TemplateManager.getSwitchObjById(COLLECTION)?.grade === MANY_BOXES ? 6 : 5;
  const complete = partsOf(suits).filter((suit) => suits.grade(grades, suit) > 0).length;
  const needs = Array.from({ length: boxes }, (_, index) => index + 1);
  return rewardSteps(needs, complete, (index) => taken[index + 1] === 1);
}
