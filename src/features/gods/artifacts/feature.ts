import { defineFeature } from '#core/contributions';
import { canRaise } from '#core/growth/raiseState';
import { artifactStars, artifactSteps } from '../core/growth/artifacts.ts';

export default defineFeature({
  rules: {
    // A full step waits for the next one, and any other for stars: never for both.
    checkGodArtifac: (artifact) => canRaise(artifactSteps, artifact) || canRaise(artifactStars, artifact),
  },
  popups: {
    GodArtifactPopUI: () => import('./GodArtifactPopUI.ts'),
    GodWillBattleTip: () => import('./GodWillBattleTip.ts'),
    GodWillSkillPopUI: () => import('./GodWillSkillPopUI.ts'),
    GodWillTipPopUi: () => import('./GodWillTipPopUi.ts'),
  },
});
