/*
 * Draws one kind of daily goods of the card and lets the player take it. The item's data is only
 * the number of the place; goods and count are read from the card's state at each drawing and each
 * tap. A claim changes nothing here: the item is drawn anew when one of the card's events arrives.
 */
import { buyBag } from '#activities/bags';
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDue } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { GoodsItemRenderer } from '#widgets/goods/GoodsItemRenderer';
import { tenTemplate } from './card.ts';

const { TEN_PRIVILEGE_INFO, TEN_PRIVILEGE_EXPIRE, TEN_PRIVILEGE_REWARD_INFO } = GEvent;

/** One of the places of the card, from which goods are taken piece by piece. */
export class TenPrivilegeRewardItem extends BaseItemRenderer<number> {
  declare itemView: GoodsItemRenderer;
  declare haveLab: Label;
  declare getBtn: Button;

  override initView(): void {
    this.getBtn.label = Language.getString('104');
  }

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen([TEN_PRIVILEGE_INFO, TEN_PRIVILEGE_EXPIRE, TEN_PRIVILEGE_REWARD_INFO], this.dataChanged);
  }

  override dataChanged(): void {
    const card = App.privilege.tenPrivilegeVo;
    const place = card?.goodsMap[this.data];
    // Events can arrive before the skin is ready or while there is no card; the item then stays as
    // it is.
    if (!this.initFinish || !card || !place) return;
    this.itemView.data = this.goodsOf(place.tid);
    const color = card.isOver ? Color.C : Color.B;
    // The most that a day has, by grade: 3 at grade 2, for example.
    const most = tenTemplate(card.grade)?.p3 ?? 0;
    this.haveLab.textFlow = Language.getFlow('privilege66', color, place.count, most);
    showDue(this.getBtn, card.endTime > App.clock.serverSecond && place.count > 0);
  }

  /**
   * Always a single piece, for the picture and for the check of the bag; how many are left stands
   * in `haveLab`.
   */
  private goodsOf(tid: number): GoodsInfo {
    const goods = GObj.create(GoodsInfo);
    return Object.assign(goods, { tid, count: 1 });
  }

  private __getHandler(): void {
    const card = App.privilege.tenPrivilegeVo;
    if (!card) return;
    const { tid = 0, count = 0 } = card.goodsMap[this.data] ?? {};
    // Asked before the count, so that an expired card leads to the offer even if pieces are left.
    if (card.isOver) this.offer();
    else if (count <= 0) msgTip(Language.getString('privilege68'));
    else {
      const claim = () => PlayerMsgProxy.sendTenPrivilege(this.data);
      // The claim goes out only from this callback, once the bag has room for the piece.
      withBagRoom(
        [this.goodsOf(tid)],
        () => void sendOnce(this, claim, TEN_PRIVILEGE_REWARD_INFO, { isQuick: true }),
      );
    }
  }

  private offer(): void {
    const offer = App.funny.tenPrivilegeVo;
    if (!offer?.isExist) msgTip(Language.getString('public035'));
    else Alert.show(Language.getString('privilege67'), null, null, () => buyBag(this, offer.bagList[0]));
  }
}
