/*
 * Draws one recipe as a row with its result, its materials and a button, and sends the order to
 * bind. The row is drawn again at each GOODS_UPDATE, so the number on the button follows the
 * player's goods.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import type { ComposeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { canPay } from '#widgets/dialogs/canPay';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { GoodsMsgProxy } from '../../character/goods/GoodsMsgProxy.ts';
import { materialsOf } from '../../forge/core/ComposeManager.ts';

/** A book that can be bound. One press binds as many as there is paper for. */
export class ChildComposeItem extends BaseItemRenderer<ComposeTemp> {
  declare item: GoodsItemView;
  declare costLine: CostLine;
  declare mergeBtn: Button;

  override initEvent(): void {
    this.mergeBtn.addEventListener(Events.TOUCH_TAP, this.__mergeHandler, this);
    this.listen(GEvent.GOODS_UPDATE, this.dataChanged);
  }

  override dataChanged(): void {
    const { data } = this;
    // GOODS_UPDATE can come while the row has no recipe yet.
    if (!this.initFinish || !data) return;
    this.item.data = Object.assign(GObj.create(GoodsInfo), { tid: data.nmat, count: data.nct });
    this.costLine.cost = materialsOf(data);
    this.mergeBtn.label = Language.getString('children_bind', this.times);
    this.mergeBtn.skinState = App.compose.getCountByTemp(data) ? undefined : 'later';
  }

  /**
   * At least 1, so that a row without enough paper still names one binding: a count of 0 gives 1,
   * a count of 4 gives 4.
   */
  private get times(): number {
    return Math.max(App.compose.getCountByTemp(this.data), 1);
  }

  private __mergeHandler(): void {
    // Read once, so that the amount checked by canPay is also the amount sent.
    const { data, times } = this;
    if (!canPay(materialsOf(data), times)) return;
    sendOnce(this, () => GoodsMsgProxy.sendBaseCompose(data.tid, times), GEvent.COMPOSE_RESULT);
  }
}
