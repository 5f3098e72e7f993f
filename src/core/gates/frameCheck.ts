/*
 * Turns the threshold tables of StaticData into gates for a screen or one of its tabs. The answer
 * comes either through passes, which tells the player why not, or by running the bare tests in
 * silence.
 */
import { StaticData } from '../tables/StaticData.ts';
import { UIConst } from '../tables/UIConst.ts';
import { DateUtil } from '../text/DateUtil.ts';
import { chapter, waivable } from './gates.ts';
import { type Gate, gate, passes } from './passes.ts';
import { realmName } from './realmName.ts';
import { firstGradeOf, standing } from './standing.ts';

/** Whether a screen is open to the player. If not, the player reads why. */
export function openFrameCheck(id: string): boolean {
  return passes(...frameGates(id));
}

/** The same without a word. */
export function isFrameOpen(id: string): boolean {
  return frameGates(id).every(({ test }) => test());
}

function frameGates(id: string): Gate[] {
  // A screen absent from a table has a need of 0 there.
  const { FRAME_CHAPTER_CHECK, FRAME_TURNUP_CHECK, FRAME_RELIFE_CHECK } = StaticData;
  const chapterGate = chapter(FRAME_CHAPTER_CHECK?.[id] ?? 0);
  return [
    id === UIConst.TURNPALL ? waivable('checkMount', chapterGate) : chapterGate,
    realm(FRAME_TURNUP_CHECK?.[id] ?? 0),
    turn(FRAME_RELIFE_CHECK?.[id] ?? 0),
  ];
}

/** Whether a tab of a screen is open to the player. */
export function openViewCheck(id: string, tab: number, notify = true): boolean {
  // The lists are read one place further on than the tab: tab 0 takes entry 1.
  const chapterNeed = StaticData.FRAME_CHAPTER_GROUP?.[id]?.[tab + 1] ?? 0;
  const dayNeed = StaticData.FRAME_DAYNUMBER_GROUP?.[id]?.[tab + 1] ?? 0;
  const gates = [
    chapter(chapterNeed, 'public065'),
    gate(() => DateUtil.getDayNumber2() >= dayNeed, '493', dayNeed),
  ];
  return notify ? passes(...gates) : gates.every(({ test }) => test());
}

function realm(need: number): Gate {
  return gate(() => standing.realm() >= need, 'public062', realmName(need));
}

function turn(need: number): Gate {
  // A need of 0 passes before firstGradeOf is asked. For turn 2 that grade is 4, so grade 3 is
  // refused.
  return gate(() => !need || standing.rebirth() >= firstGradeOf(need), '412', need);
}
