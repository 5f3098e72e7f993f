import { GObj } from '#core/GObj';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { victoryRewards } from '../state/rules.ts';

/** What a sweep has brought. */
export class ProvokeSweepFrame extends PopUI {
  declare medalLab: Label;
  declare prestigeLab: Label;
  declare scoreLab: Label;
  declare confirmBtn: Button;
  private reward: ReturnType<typeof victoryRewards> | null = null;

  override preData(reward?: ReturnType<typeof victoryRewards>): void {
    if (reward) this.reward = reward;
    if (this.initFinish) this.initData();
  }

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, () => GObj.disposeObject(this), this);
  }

  override initData(): void {
    this.scoreLab.text = Language.getString('martialart103', this.reward?.score ?? 0);
    if (!this.reward) return;
    this.medalLab.text = Language.getString('426_1', this.reward.medal);
    this.prestigeLab.text = Language.getString('426_1', this.reward.prestige);
  }
}
