import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { Color } from '#core/tables/Color';
import { Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import { now } from '#engine';
import { NEVER_CAST, type SkillAttackVO, SkillFamily } from '#scene/battle/SkillAttackVO';
import { BaseSkillBtn } from './BaseSkillBtn.ts';

const USED = 2;

/** Calls the mythical animals. They stay for a while, and only then begins the rest of the cycle. */
export class MythicalAnBtn extends BaseSkillBtn {
  /** Milliseconds that the animals stay, and milliseconds until they can be called again. */
  private _time = 0;
  private _cd = 0;

  override updateView(): void {
    this._skillData = this._skillAi.skillDict[SkillFamily.MYTHICAL] ?? null;
  }

  protected override refresh(skill: SkillAttackVO): void {
    const rest = 1000 * (skill.cd - skill.p3);
    // Without a first call there is no cycle yet.
    const isCalled = skill.atkTime > 0 && skill.atkTime !== NEVER_CAST;
    this._time = isCalled ? skill.atkTime - now() : 0;
    this._cd = isCalled ? this._time + rest : 0;
    this.isCd = this._cd > 0;
    if (this._time > 0) this.cover.showTime(this._time, Color.B);
    else this.cover.showTime(this._cd, Color.C);
    this.cover.progress = this._time > 0 ? 0 : this._cd / rest;
  }

  protected override __tapHandler(): void {
    const skill = this._skillData;
    if (!skill) return;
    this.refresh(skill);
    const refusal = App.playerVo.isBs ? 'flash55' : this.isCd ? 'godwill29' : null;
    if (refusal) {
      msgTip(Language.getString(refusal));
      return;
    }
    skill.atkcd = 1000 * skill.p3;
    skill.atkTime = now() + skill.atkcd;
    this.refresh(skill);
    this._skillAi.addSkill(skill.id);
    App.socket.sendArgs(Outgoing.MythicalMsgProxy.requestGo, USED);
  }
}
