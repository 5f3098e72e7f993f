import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';
import { now } from '#engine';
import { NEVER_CAST, type SkillAttackVO } from '#scene/battle/SkillAttackVO';
import { BaseSkillBtn } from './BaseSkillBtn.ts';

/** A skill that the player calls: the next attack casts it, unless something speaks against it. */
export abstract class CalledSkillBtn extends BaseSkillBtn {
  /** The kind under which the skill manager keeps the record. */
  protected abstract readonly kind: number;
  /** What the player reads while the skill cools down. */
  protected readonly coolingText: 'godwill29' | 'familywarship31' = 'godwill29';

  override updateView(): void {
    this._skillData = App.skill.getSkillVo()[this.kind] ?? null;
  }

  /** The key of the text that says why the skill can't be called now. */
  protected refusal(skill: SkillAttackVO): 'flash55' | 'skill060' | 'godwill29' | 'familywarship31' | null {
    if (App.playerVo.isBs) return 'flash55';
    const isAsked = this._skillAi.skillList.includes(skill.id);
    return timeLeft(skill) > 0 || isAsked ? this.coolingText : null;
  }

  protected override refresh(skill: SkillAttackVO): void {
    const left = timeLeft(skill);
    this.cover.progress = left / (1000 * skill.cd);
    this.cover.showTime(left);
    if (left <= 0) this.isCd = false;
  }

  protected override __tapHandler(): void {
    const skill = this._skillData;
    if (!skill) return;
    const refusal = this.refusal(skill);
    if (refusal) {
      msgTip(Language.getString(refusal));
      return;
    }
    skill.atkcd = 1000 * skill.cd;
    this.isCd = true;
    this.refresh(skill);
    this._skillAi.addSkill(skill.id);
  }
}

function timeLeft({ atkTime }: SkillAttackVO): number {
  return atkTime === NEVER_CAST ? 0 : atkTime - now();
}
