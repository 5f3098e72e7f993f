/*
 * Feeds the cooldown display and tap check of FormSkillBtn from the flash feature's cdtime, and
 * starts playFlashSkill.
 */
import { neighbour } from '#core/neighbours';
import { FormSkillBtn } from './FormSkillBtn.ts';

const flash = neighbour('flash', { cdtime: 0 });

/** Takes the flash form. */
export class FlashBtn extends FormSkillBtn {
  protected override get readyAt(): number {
    return flash.cdtime;
  }

  protected override takeForm(): void {
    this._skillAi.playFlashSkill();
  }
}
