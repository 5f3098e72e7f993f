import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';
import type { SkillAttackVO } from '#scene/battle/SkillAttackVO';
import { BaseSkillBtn } from './BaseSkillBtn.ts';

/** A skill that changes the player's form. The form's own feature knows until when it lasts and cools down. */
export abstract class FormSkillBtn extends BaseSkillBtn {
  /** The server's time at which the form can be taken again. */
  protected abstract get readyAt(): number;
  /** The whole cooldown, as it was when the button last saw it begin. */
  private whole = 0;

  protected abstract takeForm(skill: SkillAttackVO): void;

  protected override refresh(): void {
    const left = Math.max(this.readyAt - App.clock.serverTime, 0);
    this.isCd = left > 0;
    this.whole = this.isCd ? Math.max(this.whole, left) : 0;
    this.cover.progress = this.isCd ? left / this.whole : 0;
    this.cover.showTime(left);
  }

  protected override __tapHandler(): void {
    const skill = this._skillData;
    if (!skill) return;
    const refusal = App.playerVo.isBs ? 'flash55' : this.readyAt > App.clock.serverTime ? 'godwill29' : null;
    if (refusal) msgTip(Language.getString(refusal));
    else this.takeForm(skill);
  }
}
