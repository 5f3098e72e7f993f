import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { countdown } from '#core/time/later';
import { ArrayCollection, type Button, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { canTakeVipGift, takeVipGift, VIP_GIFT_EVENTS, vipGift } from './gifts.ts';

/** Everybody has this grade, and its gift. */
const FIRST = 0;
/** Seconds after which it goes by itself: the fight waits for it. */
const STAYS = 15;

/** Welcomes a newcomer with the gift that waits for him. Whoever leaves it finds it among the honours. */
export class NewComerGetVipPopui extends PopUI {
  declare goodsList: List;
  declare receiveBtn: Button;
  declare timeLab: Label;

  override initEvent(): void {
    this.onTap(this.receiveBtn, () => takeVipGift(this, FIRST));
    this.listen(VIP_GIFT_EVENTS, () => {
      if (!canTakeVipGift(FIRST)) this.dispose();
    });
  }

  override initData(): void {
    this.goodsList.dataProvider = new ArrayCollection(vipGift(FIRST));
    const tell = (left: number) => {
      this.timeLab.text = Language.getString('vip_welcome_time', left);
    };
    countdown(this, App.clock.serverSecond + STAYS, tell, () => this.dispose());
  }
}
