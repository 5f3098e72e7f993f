import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { msgTip } from '#core/globals';
import { Bag } from '#core/goods/bags';
import { Language } from '#core/text/Language';
import { Events, type Image } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { GoodsMsgProxy } from '../goods/GoodsMsgProxy.ts';
import { slotArt } from './slots.ts';

/** A place for gear: the worn piece, whose details a tap opens, or an empty one, which a tap fills from the bag. */
export class RoleEquipItem extends BaseUI {
  declare slotImg: Image;
  declare item: GoodsItemView;

  constructor(readonly sonType: number) {
    super();
  }

  get data(): GoodsInfo | null {
    return this.item.data;
  }

  set data(piece: GoodsInfo | undefined | null) {
    this.item.data = piece;
    this.slotImg.visible = !piece;
  }

  override initView(): void {
    this.slotImg.source = slotArt[this.sonType];
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  /** A worn piece answers the tap itself. */
  private __tapHandler(): void {
    if (this.data) return;
    const piece = App.goods.searchMoreEquip(this.sonType);
    if (piece) GoodsMsgProxy.movieItem(piece.btype, Bag.EQUIPMENT, piece.id);
    else msgTip(Language.getString('role_no_piece'));
  }
}
