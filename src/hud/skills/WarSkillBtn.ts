/*
 * Extends the called skill button with the ship's grade and map. While the grade is 0, the lock
 * shows, the seconds are hidden and the cover stays full.
 */
import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { type SkillAttackVO, SkillFamily } from '#scene/battle/SkillAttackVO';
import { CalledSkillBtn } from './CalledSkillBtn.ts';

/**
 * Answers while no family is provided, and its grade of 0 keeps the skill locked.
 */
const family = neighbour('family', { shipInfo: { grade: 0 } });

/** The skill of the family's war ship. It can only be called on the map of the ships. */
export class WarSkillBtn extends CalledSkillBtn {
  protected override readonly kind = SkillFamily.WAR_SHIP;
  protected override readonly coolingText = 'familywarship31';

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.FAMILY_WAR_SHIP_SKILL, this.redraw);
  }

  override updateData(): void {
    super.updateData();
    const isOpen = family.shipInfo.grade > 0;
    this.lockImg.visible = !isOpen;
    this.cdLab.visible = isOpen;
  }

  protected override refusal(skill: SkillAttackVO) {
    const refusal = super.refusal(skill);
    // Only flash55 outranks the lock. Any other refusal, such as one for cooling down, gives way
    // to skill060 while the grade is 0.
    return refusal !== 'flash55' && family.shipInfo.grade <= 0 ? 'skill060' : refusal;
  }

  protected override refresh(skill: SkillAttackVO): void {
    if (family.shipInfo.grade > 0) super.refresh(skill);
    else this.cover.progress = 1;
  }

  protected override __tapHandler(): void {
    if (App.skill.isWarShipScene) super.__tapHandler();
  }
}
