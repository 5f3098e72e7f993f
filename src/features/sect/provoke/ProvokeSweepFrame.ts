/*
 * Shows the score, medals and prestige that a sweep has brought, and closes on its button.
 * MartialArtProvokeView works out the reward and passes it in through preData before it opens the
 * popup.
 */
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

  protected override draw(reward?: ReturnType<typeof victoryRewards>): void {
    this.scoreLab.text = Language.getString('martialart103', reward?.score ?? 0);
    // Without a reward the score reads 0 and the other two labels stay as they are.
    if (!reward) return;
    this.medalLab.text = Language.getString('426_1', reward.medal);
    this.prestigeLab.text = Language.getString('426_1', reward.prestige);
  }

  override initEvent(): void {
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, () => GObj.disposeObject(this), this);
  }
}
