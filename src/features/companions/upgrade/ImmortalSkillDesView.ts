/*
 * Fills the general skill popup with the fighting skill of a companion and turns its upgrade
 * button into a play button. The type is kept from draw on, because the texts and the icon depend
 * on it, while the effect to play comes from the template.
 */
import { companionBy } from '#core/companions/Companion';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { Events } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { SkillShow, skillNumber } from './SkillShow.ts';
import { fightSign } from './skillTexts.ts';

/** How a companion, or an array of them, takes part in fights; and what that looks like. */
export class ImmortalSkillDesView extends SkillPopup<UpgradeTemp> {
  private type = 0;
  private readonly effect = new SkillShow();

  protected override draw(type: number, template?: UpgradeTemp): void {
    // Stored before the base class draws, since textsOf reads it.
    this.type = type;
    super.draw(template);
  }

  override initEvent(): void {
    this.upBtn.addEventListener(Events.TOUCH_TAP, this.play, this);
  }

  override updateView(): void {
    super.updateView();
    // Set after the base update, so that the label and the visibility chosen here have the last
    // word.
    this.upBtn.labelKey = 'arts_play';
    showPart(this.upBtn, SkillShow.has(this.skill));
  }

  protected override textsOf(template: UpgradeTemp): SkillTexts {
    const { name = '', desc = '' } = template;
    const companion = companionBy(this.type);
    return {
      icon: fightSign(this.type),
      quality: UpgradeTemplate.getQualityByTid(template.tid),
      name,
      note: companion && Language.getString(companion.name),
      caption: Language.getString('imm133'),
      effect: companion ? Language.getString(`companions_fights_${this.type}`, name) : desc,
    };
  }

  private get skill(): number {
    return skillNumber(this._skillVo);
  }

  private play(): void {
    // The one effect object is used again for each play, centred on the popup's current size.
    this.addChild(this.effect);
    Object.assign(this.effect, { x: this.width / 2, y: this.height / 2 });
    this.effect.show(this.skill);
  }
}
