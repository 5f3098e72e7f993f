/*
 * Shows a bookmark with its name and description and lets the player use one. draw() keeps the
 * goods handed in, and use() looks up the id of an owned item by their tid before it sends.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

/** A bookmark, which opens one of the tales again. */
export class TaleBookmarkPopUi extends PopUI {
  declare goodsItem: GoodsItemView;
  declare nameLab: Label;
  declare descLab: Label;
  declare useBtn: Button;
  private goods: GoodsInfo | null = null;

  protected override draw(goods: GoodsInfo): void {
    this.goods = goods;
    if (!goods) return;
    this.goodsItem.data = goods;
    this.nameLab.text = goods.templateInfo?.name ?? '';
    this.descLab.text = goods.templateInfo?.desc ?? '';
    // Someone who owns none can read the popup but not use it.
    this.useBtn.enabled = App.goods.getGoodsCount(goods.tid) > 0;
  }

  override initEvent(): void {
    this.useBtn.addEventListener(Events.TOUCH_TAP, this.use, this);
  }

  private use(): void {
    const id = App.goods.getGoodsIdByTid(this.goods?.tid ?? 0);
    const send = () => App.socket.sendArgs(Outgoing.GoodsMsgProxy.useGoods, id, 1);
    // An id of 0 or none sends nothing and leaves the popup open. Otherwise one item is used, and
    // the popup closes if sendOnce reports success.
    if (id && sendOnce(this, send, GEvent.TALE_INFO_UPDATE)) this.__closeHandler();
  }
}
