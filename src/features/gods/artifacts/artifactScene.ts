/*
 * Describes a god's artifact for the large figure view, with its step and power once it is
 * activated.
 */
import { App } from '#core/App';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import type { Scene } from '#widgets/figure/SceneView';
import { artifactOf, godTemplate } from '../core/gods.ts';

/** The artifact of a god in large, with its power. */
export function artifactScene(god: number): Scene {
  // Templates and steps go by the artifact's number, while the power below is asked for by the
  // god's.
  const artifact = artifactOf(god);
  const { name, p5 } = godTemplate(MasterType.GOD_ARTIFACT, artifact) ?? {};
  const { [artifact]: step = 0 } = App.godwill.grStepDic;
  // Step 0 means not activated: another note, and no power.
  return {
    name,
    relic: String(p5 ?? ''),
    scale: 0.82,
    note: step ? Language.getString('gods_step_power', step) : Language.getString('public010'),
    value: step ? App.godwill.calGodArtifactStepCap(god) : '',
  };
}
