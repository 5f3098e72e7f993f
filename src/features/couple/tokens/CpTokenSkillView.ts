/*
 * Fills a skill popup with the couple's skill and lets the player watch it. The template from
 * coupleSkill gives icon, name and quality, skillWords writes the effect, and whether the tokens
 * are active decides the note, the caption's colour and the stated need. The play button is shown
 * only if SkillShow has something for the skill.
 */
import { App } from '#core/App';
import { Color } from '#core/tables/Color';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { Events } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { SkillPopup, type SkillTexts } from '#widgets/tips/SkillPopup';
import { SkillShow } from '../../companions/upgrade/SkillShow.ts';
import { coupleSkill, skillWords } from './skill.ts';

/** The skills that can be played, by the growth system that brings them. */
const SKILLS: Readonly<Record<number, number>> = { [MasterType.COUPLE_TOKEN_KIND]: 451 };

/** The skill that two have in every fight: what it does, and what it looks like. */
export class CpTokenSkillView extends SkillPopup<number> {
  private readonly effect = new SkillShow();

  override initEvent(): void {
    this.upBtn.addEventListener(Events.TOUCH_TAP, this.play, this);
  }

  override updateView(): void {
    super.updateView();
    this.capLabel.textColor = App.cp.checkCpTokenIsActive() ? Color.B : Color.C;
    this.upBtn.labelKey = 'arts_play';
    showPart(this.upBtn, SkillShow.has(this.skill));
  }

  protected override textsOf(): SkillTexts | undefined {
    const skill = coupleSkill();
    const isActive = App.cp.checkCpTokenIsActive();
    return (
      skill && {
        icon: IconManager.getSkillIconById(skill.tid),
        quality: skill.qua,
        name: skill.name ?? '',
        note: Language.getString(isActive ? 'public009' : 'public010'),
        caption: Language.getString('imm37'),
        effect: skillWords(skill),
        needs: isActive ? '' : Language.getString('cpToken1'),
      }
    );
  }

  /**
   * COUPLE_TOKEN_KIND gives 451; a value without an entry, or no value, gives 0, and that 0 goes
   * on to SkillShow.
   */
  private get skill(): number {
    return SKILLS[this._skillVo ?? 0] ?? 0;
  }

  private play(): void {
    this.addChild(this.effect);
    // One effect serves every tap, so its place is taken anew from the popup's size at that
    // moment.
    Object.assign(this.effect, { x: this.width / 2, y: this.height / 2 });
    this.effect.show(this.skill);
  }
}
