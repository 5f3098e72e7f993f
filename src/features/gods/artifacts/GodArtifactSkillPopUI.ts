/*
 * Lists the levels of an artifact's skill and locks those not yet reached. Opening and every
 * artifact event lead to `updateSkillTemp`, which refills the one collection that the list was
 * given in `initView`.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { ArrayCollection, type Label, type List } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import { godTemplate } from '../core/gods.ts';
import type { ArtifactSkill } from './GodArtifactSkillItem.ts';
import './GodArtifactSkillItem.ts';

const { GOD_ARTIFACT_SKILL } = MasterType;

/** All that the artifact of a god learns with its steps. Opened with the god's template. */
export class GodArtifactSkillPopUI extends PopUI {
  declare skillIcon: ImageIcon;
  declare skillName: Label;
  declare skillType: Label;
  declare itemList: List;
  private readonly levels = new ArrayCollection<ArtifactSkill>([]);
  private temp: UpgradeTemp | undefined;

  override initView(): void {
    this.itemList.dataProvider = this.levels;
  }

  override initEvent(): void {
    this.listen(GEvent.GOD_ARTIFAC_INFO, this.updateSkillTemp);
  }

  protected override draw(temp?: UpgradeTemp): void {
    this.temp = temp;
    this.updateSkillTemp();
  }

  private updateSkillTemp(): void {
    // An artifact event may come before a template has been set.
    if (!this.temp) return;
    const artifact = Number(this.temp.p3);
    const first = godTemplate(GOD_ARTIFACT_SKILL, artifact);
    this.skillIcon.source = IconManager.getGodArtifactSkillIcon(String(artifact));
    this.skillName.text = first?.name ?? '';
    this.skillType.text = first?.desc ?? '';
    const reached = App.godwill.getGodArtifactSkillLevel(this.temp);
    // The head of the window already describes the first level, so the list starts at 2. A
    // `maxgrade` of 5 gives 2, 3, 4 and 5; a missing one, or 1, leaves the list empty.
    const further = Array.from({ length: Math.max((first?.maxgrade ?? 1) - 1, 0) }, (_, index) => index + 2);
    this.levels.replaceAll(
      further.flatMap((level) => {
        // Levels without a template are left out. With level 3 reached, 2 and 3 are open and 4 is
        // locked.
        const skillTemp = godTemplate(GOD_ARTIFACT_SKILL, artifact, level);
        return skillTemp ? { skillTemp, lock: reached < level } : [];
      }),
    );
  }
}
