import { later } from '#core/time/later';
import { ArrayCollection, type Button, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { canTakeVipGift, takeVipGift, VIP_GIFT_EVENTS, vipGift } from './gifts.ts';

/** Everybody has this grade, and its gift. */
const FIRST = 0;
/** Milliseconds after which nobody seems to be there. The fight waits no longer. */
const ABSENT = 90_000;

/** Welcomes a newcomer with a gift. Nothing hurries his answer; what he leaves waits among the honours. */
export class NewComerGetVipPopui extends PopUI {
  declare goodsList: List;
  declare receiveBtn: Button;

  override initEvent(): void {
    this.onTap(this.receiveBtn, () => takeVipGift(this, FIRST));
    this.listen(VIP_GIFT_EVENTS, () => {
      if (!canTakeVipGift(FIRST)) this.dispose();
    });
  }

  override initData(): void {
    this.goodsList.dataProvider = new ArrayCollection(vipGift(FIRST));
    later(this, ABSENT, () => this.dispose());
  }
}
