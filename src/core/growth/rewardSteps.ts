import { hasBit } from '../hasBit.ts';
import type { StepState } from './StepState.ts';

export interface RewardStep {
  /** Counted from 0. */
  index: number;
  /** The value that it takes. */
  need: number;
  state: StepState;
}

export interface RewardSteps {
  steps: readonly RewardStep[];
  /** The places of those whose rewards wait. */
  claimable: readonly number[];
  /** The one to show where there is room for one: the first that waits, else the first ahead, else the last. */
  next: RewardStep | undefined;
  value: number;
}

/**
 * Rewards along the way, as a screen, its red dot and the server see them: what each takes, how far the player is, and
 * which were claimed, as a mask or by a test.
 */
export function rewardSteps(
  needs: readonly number[],
  value: number,
  claimed: number | ((index: number) => boolean),
): RewardSteps {
  const isClaimed = typeof claimed === 'number' ? (index: number) => hasBit(claimed, index) : claimed;
  const steps = needs.map((need, index): RewardStep => {
    const reached = value >= need ? 'claimable' : 'open';
    return { index, need, state: isClaimed(index) ? 'claimed' : reached };
  });
  const first = (state: StepState) => steps.find((step) => step.state === state);
  return {
    steps,
    claimable: steps.filter(({ state }) => state === 'claimable').map(({ index }) => index),
    next: first('claimable') ?? first('open') ?? steps.at(-1),
    value,
  };
}
