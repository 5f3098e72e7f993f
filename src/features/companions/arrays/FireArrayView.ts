/*
 * Shows the array of flames and the stage of the emperor's flame that it feeds. It keeps the
 * course of ArrayView and adds the stage in update and sceneOf, both of which read it from App.imm
 * at each redraw.
 */
import { App } from '#core/App';
import { EffectData } from '#core/tables/EffectData';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Laurels } from '#widgets/bodies/Laurels';
import { showPart } from '#widgets/dialogs/showPart';
import type { Scene } from '#widgets/figure/SceneView';
import { ArrayView } from './ArrayView.ts';
import { emperorModel, emperorSkill } from './emperor.ts';
import { ImmJIanSkillPopUi } from './ImmJIanSkillPopUi.ts';

/** The page with the array in which flames feed the emperor's. */
export class FireArrayView extends ArrayView {
  declare stageLab: Laurels;

  protected override readonly immMasType = MasterType.FIRE_ARRAY;

  protected override get effectName(): string {
    return EffectData.FIRE_ARRAY;
  }

  protected override showSkill(template: UpgradeTemp): void {
    App.ui.popup(UIConst.IMM_FIRE, ImmJIanSkillPopUi, null, template);
  }

  /**
   * The base goes first, as it refills the slots whose number is used as the last stage here.
   */
  protected override update(): void {
    super.update();
    const stage = App.imm._emperorFireLv;
    this.skillDesBtn.artImg.source = emperorSkill(stage).icon;
    // With 5 places, stage 3 gives the name of stage 4, while stage 5 gives false: the button
    // goes, the label moves down and the laurels show as won.
    const next = stage < this.slots.length && emperorSkill(stage + 1).name;
    // With all places taken there is nothing left to fill.
    showPart(this.onKeyBtn, !!next);
    this.stageLab.bottom = next ? 92 : 24;
    this.stageLab.won = !next;
    this.stageLab.text = next ? Language.getString('arrays_next', next) : Language.getString('imm21');
  }

  /** The great flame, as those in the array have made it grow. */
  protected override sceneOf(temp: UpgradeTemp | undefined): Scene {
    // At stage 0 the name comes from the array's template. The flame grows by an eighth of its
    // size per stage, so stage 4 is drawn at 1.5.
    const stage = App.imm._emperorFireLv;
    return {
      name: stage ? emperorSkill(stage).name : temp?.name,
      note: Language.getString('power_held'),
      value: App.imm._emperorFireCap,
      beast: emperorModel(stage),
      scale: 1 + stage / 8,
    };
  }
}
