/*
 * Fills a popup with the companion from the first day's gifts: its figure, its name, its power one
 * star on, and that power in percent of the present one. Everything is worked out once in initData
 * from the templates and App.imm.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { fightOf } from '#features/character/goods/equipment';
import { PopUI } from '#widgets/base/PopUI';
import type { PowerView } from '#widgets/base/PowerView';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { companionName, keyOfDay, Prize } from './firstCharge.ts';

/** The companion of the first recharge, one star on. */
export class FirstChargeNextLevelPreView extends PopUI {
  declare nameLab: Label;
  declare fightView: PowerView;
  /** How much stronger it is then, in percent of what it is. */
  declare numView: Label;

  override initData(): void {
    const companion = TemplateManager.getPreviewGInfoByKey(keyOfDay(1))[Prize.COMPANION];
    if (!companion) return;
    const pet = UpgradeTemplate.getSubTypeByTid(companion.templateInfo?.utid ?? 0);
    const next = App.imm.getFirstChargeNLCap(pet);
    // If fightOf yields 0, the present power comes from the same calculation as the next one, with
    // 0 as its second argument.
    const now = fightOf(companion) || App.imm.getFirstChargeNLCap(pet, 0);
    setScene(this, { figure: { [AvatarConsts.PART_BODY]: `pet_nezhaB${StaticData.SEX_BOY}` } });
    this.nameLab.text = companionName(companion);
    this.fightView.update(next);
    // A next power of 1200 against 1000 now gives 120. With 0 there is no sensible quotient, so
    // the line below hides the label.
    this.numView.text = Language.getString('charge_percent', Math.round((100 * next) / now));
    showPart(this.numView, now > 0);
  }
}
