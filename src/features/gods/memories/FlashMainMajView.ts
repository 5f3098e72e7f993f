/*
 * Shows the strike of one form: the form's body in the scene, the battle skill with icon, name and
 * grade, and a button that plays the effect. Drawing stops early when the skill has no template.
 * The effect is made on the first tap, kept in a field for later taps, and disposed together with
 * the popup.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GObj } from '#core/GObj';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type Button, Events, type Group, type Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { PopUI } from '#widgets/base/PopUI';
import { setScene } from '#widgets/figure/SceneView';
import { bodyOf, formTemplate } from '../core/forms.ts';

/** What is shown of the strike. */
const STRIKE = 951;
const INTERVAL = 100;
const LARGE = 2;

/** The strike of a form in words, and to be seen. */
export class FlashMainMajView extends PopUI {
  declare playBtn: Button;
  declare effectGroup: Group;
  declare skillIcon: ImageIcon;
  declare skillName: Label;
  declare gradeLab: Label;
  declare currLab: Label;
  declare currAttrLab: Label;
  private effect: MeanEffect | null = null;

  override initEvent(): void {
    this.playBtn.addEventListener(Events.TOUCH_TAP, this.play, this);
  }

  protected override draw(skill: number, form: number): void {
    const template = formTemplate(MasterType.FEATURE_BATTLE_SKILL, skill);
    if (!template) return;
    const level = App.flash.getUpLv(form);
    // Level 0 is looked up as level 1, so the body can be seen before the form has been raised.
    const body = formTemplate(MasterType.FLASH_COMPANION, form, Math.max(level, 1));
    if (body) setScene(this, { figure: { [AvatarConsts.PART_BODY]: bodyOf(body) } });
    this.skillIcon.source = IconManager.getFlashIcon(UpgradeTemplate.getSonTypeByTid(template.tid));
    this.skillName.text = template.name ?? '';
    // With a maxgrade of 5, level 4 prints 4 and level 5 prints MAX. Without a maxgrade the limit
    // is 0, and level 0 already counts as the top.
    const isTop = level >= (template.maxgrade ?? 0);
    this.gradeLab.text = Language.getString('public013', isTop ? 'MAX' : level);
    this.currLab.text = Language.getString('imm37');
    this.currAttrLab.text = Language.getString('flash_desc_9');
  }

  override dispose(): void {
    if (this.disposed) return;
    GObj.disposeObject(this.effect);
    super.dispose();
  }

  private play(): void {
    // Without a row or an attack this ends before the button is hidden, so the button stays
    // usable.
    const { attack } = StaticData.SKILL_INFO[STRIKE] ?? {};
    if (!attack) return;
    this.playBtn.visible = false;
    // The listener added on the first run is still attached and has hidden the effect, so a later
    // run shows it again and adds no second listener.
    if (this.effect) {
      this.effect.visible = true;
      this.effect.play(1);
      return;
    }
    const effect = App.uiEffFactory.getUIEffect(attack, INTERVAL, 1);
    this.effect = effect;
    effect.scaleX = effect.scaleY = LARGE;
    effect.addEventListener(Events.COMPLETE, () => {
      effect.visible = false;
      this.playBtn.visible = true;
    });
    this.effectGroup.addChild(effect);
  }
}
