import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { NowNext } from '#widgets/growth/NowNext';
import { artifactSkillLevel, godTemplate } from '../core/gods.ts';
import { artifactSteps } from '../core/growth/artifacts.ts';
import { artifactScene } from './artifactScene.ts';

/** The step that an artifact takes: what it gave before and gives from now on, and what its skill learns. */
export class GodArtifactLevelPopUI extends PopUI {
  declare nowNext: NowNext;
  declare skillLab: Label;

  /** Opened with the god's template and the step before. */
  protected override draw(temp: UpgradeTemp, before: number): void {
    const artifact = Number(temp.p3);
    setScene(this, {
      ...artifactScene(UpgradeTemplate.getSubTypeByTid(temp.tid)),
      note: Language.getString('gods_next_step', before + 1),
      value: '',
    });
    // It stays at the step before, whenever the answer comes.
    this.nowNext.follow({ ...artifactSteps, grade: () => before }, artifact, { lines: 3 });
    const [old, level] = [before, before + 1].map((step) => artifactSkillLevel(artifact, step));
    const skill = godTemplate(MasterType.GOD_ARTIFACT_SKILL, artifact, level);
    showPart(this.skillLab, level > old);
    this.skillLab.text = Language.getString('gods_artifact_learns', skill?.name ?? '', skill?.desc ?? '');
  }
}
