import { App } from '#core/App';
import { starGrades } from '../core/gods.ts';
import { artifactSteps } from '../core/growth/artifacts.ts';

/** What an artifact takes next: its activation, stars, a step, or nothing any more. */
export type ArtifactPhase = 'activation' | 'stars' | 'step' | 'top';

export function phaseOf(artifact: number): ArtifactPhase {
  const { grStepDic, grGradeDic } = App.godwill;
  const { [artifact]: step = 0 } = grStepDic;
  const { [artifact]: stars = 0 } = grGradeDic;
  const { perStep, top } = starGrades(artifact);
  const isLast = step >= artifactSteps.top(artifact);
  if (!step) return 'activation';
  if (isLast && stars >= top) return 'top';
  return !isLast && stars >= step * perStep ? 'step' : 'stars';
}
