/*
 * Shows the text of an array's skill and plays its animation on request. The emperor's array takes
 * its skill from the current stage of the flame, others from their template. The play button
 * appears only for a skill that SkillShow has, hides while it plays and returns on the COMPLETE
 * event.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { Events } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { SkillShow, skillNumber } from '../upgrade/SkillShow.ts';
import { skillIcon } from '../upgrade/skillTexts.ts';
import { emperorSkill } from './emperor.ts';

/** The first stage of the emperor's flame is of this quality, and each further one of the next. */
const FIRST_QUALITY = 3;

/** What an array does in fights, and how that looks. */
export class ImmJIanSkillPopUi extends SkillPopup<UpgradeTemp> {
  /**
   * One player serves every press of the button and is disposed with the popup.
   */
  private readonly effect = new SkillShow();

  override initEvent(): void {
    this.upBtn.addEventListener(Events.TOUCH_TAP, this.play, this);
    this.effect.addEventListener(Events.COMPLETE, () => showPart(this.upBtn, true));
  }

  override removeEvent(): void {
    this.effect.dispose();
  }

  override updateView(): void {
    super.updateView();
    this.upBtn.labelKey = 'arts_play';
    // Comes after the base update and is decided anew for each template.
    showPart(this.upBtn, SkillShow.has(this.skill));
  }

  protected override textsOf(template: UpgradeTemp): SkillTexts {
    const { tid, name = '', desc = '' } = template;
    const texts = { name, caption: Language.getString('imm133'), effect: desc };
    if (!isEmperor(template)) {
      const icon = SkillShow.has(this.skill) ? skillIcon(this.skill) : null;
      return { ...texts, icon, quality: UpgradeTemplate.getQualityByTid(tid) };
    }
    // Before the first stage is reached, the texts of stage 1 are shown.
    const stage = App.imm._emperorFireLv || 1;
    const own = emperorSkill(stage);
    // The stage's own values are spread last and so win over those of the template. A stage
    // without a skill keeps the plain texts.
    return own.skill ? { ...texts, ...own, quality: FIRST_QUALITY + stage } : texts;
  }

  /**
   * Both the button and the animation ask here, so they agree on the skill.
   */
  private get skill(): number {
    const { _skillVo } = this;
    return _skillVo && isEmperor(_skillVo)
      ? emperorSkill(App.imm._emperorFireLv).skill
      : skillNumber(_skillVo);
  }

  private play(): void {
    // Centred by the size of the popup at the time of the press.
    this.addChild(Object.assign(this.effect, { x: this.width / 2, y: this.height / 2 }));
    this.effect.show(this.skill);
    showPart(this.upBtn, false);
  }
}

const isEmperor = ({ tid }: UpgradeTemp) => UpgradeTemplate.getMasterTypeByTid(tid) === MasterType.FIRE_ARRAY;
