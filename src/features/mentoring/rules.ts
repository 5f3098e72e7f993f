import { type RewardSteps, rewardSteps } from '#core/growth/rewardSteps';

/** Stages of growth as the configuration lists them: what each takes comes first. */
export type Stages = readonly (readonly number[])[] | undefined;

/** The rewards along a pupil's growth, for the pupil or for the mentor, with a mask of those taken. */
export function stagesOf(stages: Stages, growth = 0, taken = 0): RewardSteps {
  return rewardSteps(
    (stages ?? []).map(([need]) => need),
    growth,
    taken,
  );
}
