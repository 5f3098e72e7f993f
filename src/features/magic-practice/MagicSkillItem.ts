/*
 * Draws a skill as a ring with icon, quality and lock, and opens its explanation on a tap. The
 * base class calls a skill known through an active layer, while the passive kind looks at the
 * skill's own grade and adds a dot when it can be raised. Both take their look from lookOf, which
 * asks isKnown, so overriding that one method changes the lock.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { canRaise } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Events, registerPart } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { RingCell } from '#widgets/bodies/RingCell';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { layersOf, layerTemplate, practiceSkills, stageLayers } from './growth.ts';
import { branchStages } from './MagicPracticeManager.ts';
import { MagicSkillAttrPopUI } from './MagicSkillAttrPopUI.ts';

/** A skill that a layer brings: a tap explains it. */
export class MagicSkillItem extends RingCell<UpgradeTemp> {
  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => {
      // An empty cell has no template to explain, so a tap on it does nothing.
      if (this.data) App.ui.popup(UIConst.MAGIC_PRACTICE, MagicSkillAttrPopUI, null, this.data.tid);
    });
    // The template in the cell stays the same when a layer or skill rises, yet its look depends on
    // the player's records, so it is redrawn on these events.
    this.listen(
      [GEvent.MAGIC_PRACTICE_STAGE_UPDATE, GEvent.MAGIC_PRACTICE_PASS_SKILL_UPDATE],
      this.dataChanged,
    );
  }

  protected override lookOf({ tid, qua }: UpgradeTemp): CellLook {
    const skill = UpgradeTemplate.getSubTypeByTid(tid);
    return { icon: IconManager.getMpSkillIcon(skill), quality: qua, locked: !this.isKnown(skill) };
  }

  protected isKnown(skill: number): boolean {
    const { magicPractice } = App;
    // Layers up to the grade of the stage are active: at grade 2, layers 1 and 2 count and 3
    // doesn't. A layer without p5 gives NaN, which equals no skill.
    return branchStages().some((stage) =>
      layersOf(stage).some(
        (layer) =>
          layer <= stageLayers.grade(magicPractice, stage) &&
          Number(layerTemplate(stage, layer)?.p5) === skill,
      ),
    );
  }
}

/** One that is learnt by itself, once its layer has come far enough. */
export class MagicPassiveSkillItem extends MagicSkillItem {
  protected override lookOf(template: UpgradeTemp): CellLook {
    const skill = UpgradeTemplate.getSubTypeByTid(template.tid);
    return { ...super.lookOf(template), dot: canRaise(practiceSkills, skill) };
  }

  protected override isKnown(skill: number): boolean {
    // Having the layer isn't enough here: the skill must have been learnt itself, to grade 1 at
    // least.
    return practiceSkills.grade(App.magicPractice, skill) > 0;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    MagicSkillItem: MagicSkillItem;
    MagicPassiveSkillItem: MagicPassiveSkillItem;
  }
}

// Registration happens when the module loads. MagicStageView imports it for that effect alone, and
// without that import nothing there would register these parts.
registerPart('MagicSkillItem', MagicSkillItem);
registerPart('MagicPassiveSkillItem', MagicPassiveSkillItem);
