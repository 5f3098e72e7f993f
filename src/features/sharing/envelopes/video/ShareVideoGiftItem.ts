/*
 * Shows a gift as a row with its price on the button and the number left in its title. The row is
 * a `BagRow` whose `goal` has no progress to reach, and it is drawn again when the event's data or
 * the player's purchases change.
 */
import { BagRow, moneyText } from '#activities/BagRow';
import { buyBag } from '#activities/bags';
import { msgTip } from '#core/globals';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Goal } from '#widgets/goals/ClaimRow';

/** A gift that can be bought some times. Of one that is sold out the button says so. */
export class ShareVideoGiftItem extends BagRow {
  override initEvent(): void {
    super.initEvent();
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.dataChanged);
  }

  protected override get goal(): Goal | undefined {
    const { data: bag } = this;
    if (!bag) return undefined;
    const left = bag.totalGet - bag.haveGet;
    // Serves as both `claim` and `go`, so a tap does the same whichever the row calls. With 3 of 3
    // bought, `left` is 0 and just a tip appears.
    const buy = () => (left > 0 ? buyBag(this, bag) : msgTip(Language.getString('sharevideo19')));
    return {
      title: Language.getString('sharevideo9', left > 0 ? Color.B_S : Color.C_S, left, bag.totalGet),
      progress: 0,
      target: 0,
      goods: bag.getGoods(),
      claim: buy,
      go: buy,
    };
  }

  override dataChanged(): void {
    super.dataChanged();
    // Without its parts or its data the row has nothing to set below.
    if (!this.initFinish || !this.data) return;
    this.proBar.visible = false;
    this.actionBtn.label = Language.getString('privilege69', moneyText(this.data.totalFinish));
  }
}
