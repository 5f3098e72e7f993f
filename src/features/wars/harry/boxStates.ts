import { App } from '#core/App';
import { type RewardStep, rewardSteps } from '#core/growth/rewardSteps';
import { boxScores } from './rules.ts';

/** How the boxes of the player's score stand. */
export const boxStates = (): readonly RewardStep[] =>
  rewardSteps(boxScores(), App.harry.harryScoreVo.tsc ?? 0, App.harry.harryBoxRes).steps;
