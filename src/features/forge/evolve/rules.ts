/*
 * Answers what can be evolved or made now, for the red dots and for StoreUpView. The golden rules
 * build on each other: canMakeGolden looks up one slot, hasStar tries the slots of a star, and
 * hasTurn the stars of a turn. Their answers come from storeUpPointDict and not from the bag, so
 * they are as fresh as that table. The evolution rules ask canRaise instead.
 */
import { App } from '#core/App';
import { standing, turnOf } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { canRaise } from '#core/growth/raiseState';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { SLOTS } from '../core/slots.ts';
import { SWITCHES } from '../core/storeTabs.ts';
import { evolution, evolutionMaster } from './evolution.ts';

/** The rebirth turns of which the player can make golden pieces. Those beyond the peak come with it. */
export function goldenTurns(): number[] {
  const isPeak = turnOf(standing.rebirth()) > MaxLevel.REVOLVE_LEFE_NORMAL_STEP;
  // Object keys are strings, hence Number; whole-number keys come in rising order, so the turns do
  // too.
  const turns = Object.keys(App.store.storeUpLvDict).map(Number);
  return turns.filter((turn) => isPeak || turn <= MaxLevel.REVOLVE_LEFE_NORMAL_STEP);
}

/**
 * A turn without an entry has no stars.
 */
export const goldenStarsOf = (turn: number): number[] =>
  Object.keys(App.store.storeUpLvDict[turn] ?? {}).map(Number);

/** Whether a golden piece can be made now. */
export const canMakeGolden = (turn: number, star: number, slot: number): boolean =>
  !!App.store.storeUpPointDict[`${turn}_${star}_${slot}`];

const hasStar = (turn: number, star: number) => SLOTS.some((slot) => canMakeGolden(turn, star, slot));
const hasTurn = (turn: number) => goldenStarsOf(turn).some((star) => hasStar(turn, star));

export const evolutionRules: Partial<RedPointRules> = {
  checkStoreEvoRpByType: (slot) => canRaise(evolution, slot),
  checkStoreEvoMasRp: () => canRaise(evolutionMaster, 1),
  // The master or a single slot is enough to light the tab, provided its switch is open.
  checkStoreEvoRp: () =>
    isopen(SWITCHES.evolution) &&
    (canRaise(evolutionMaster, 1) || SLOTS.some((slot) => canRaise(evolution, slot))),
  // A shut switch or too low a chapter ends the test before the turns are searched.
  checkStoreUpRedPoint: () =>
    isopen(SWITCHES.goldenStars) && standing.chapter() >= StaticData.STARUP_CH && goldenTurns().some(hasTurn),
  checkStoreUpStepRedPoint: hasTurn,
  checkStoreUpStarRedPoint: hasStar,
};
