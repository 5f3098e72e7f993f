/*
 * Draws one prize that may be chosen for a floor and leads the player through choosing it. A tap
 * announces the goods id with OPTIONAL_GEM_SEL, on which the open cells set or clear their ticks,
 * and then asks for confirmation. Confirming sends the choice and dispatches SHIFANG_SELECT, which
 * closes ShiFangSelectPop; cancelling announces the prize that was in force before.
 */
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { gate, passes } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type CheckBox, Events } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { Op } from './activities.ts';

/** A prize to choose. */
export interface PrizeChoice {
  /** The bag that offers it. */
  id: number;
  goods: GoodsInfo;
  /** It can be chosen now. */
  open: boolean;
  /** It is ticked. */
  use: boolean;
}

export class ShiFangGoodsSelItem extends BaseItemRenderer<PrizeChoice | undefined> {
  declare item: GoodsItemView;
  declare pickBox: CheckBox;

  override initEvent(): void {
    // The tick follows data.use alone. With automatic toggling, a tap that __pickHandler turns
    // down would still change the box.
    this.pickBox.autoToggle = false;
    this.pickBox.addEventListener(Events.TOUCH_TAP, this.__pickHandler, this);
    this.listen(GEvent.OPTIONAL_GEM_SEL, this.__selectHandler);
  }

  override dataChanged(): void {
    const { data, initFinish } = this;
    if (!initFinish || !data) return;
    this.item.data = data.goods;
    this.pickBox.selected = data.use;
    // While no prize is chosen for the floor, each open and unticked cell has a dot.
    showDot(this.pickBox, data.open && !data.use && !App.shifang.bigReward);
    // Cells that are neither open nor ticked are dimmed, so the prize chosen on another floor
    // stands out in its row.
    this.alpha = data.open || data.use ? 1 : 0.55;
  }

  private __pickHandler(): void {
    const { data } = this;
    // What was ticked and not confirmed can be asked for again.
    if (!data?.open || (data.use && data.goods.tid === App.shifang.bigReward)) return;
    if (!passes(gate(() => !!App.funny.shiFangVo?.isProcessing, 's4'))) return;
    const { tid, name } = data.goods;
    DispatcherManager.dispatch(GEvent.OPTIONAL_GEM_SEL, tid);
    Alert.show2({
      text: Language.getString('shifang6', name),
      confirmCall: () => {
        // bigReward is read again here, since it may have changed while the question was open.
        if (tid !== App.shifang.bigReward)
          FunnyMsgProxy.sendReceiveReward(data.id, undefined, { op: Op.CHOOSE, tid });
        DispatcherManager.dispatch(GEvent.SHIFANG_SELECT);
      },
      cancelCall: () => DispatcherManager.dispatch(GEvent.OPTIONAL_GEM_SEL, App.shifang.bigReward),
    });
  }

  /** Of all that can be chosen, one is ticked. */
  private __selectHandler(tid?: number): void {
    const { data } = this;
    // Cells that aren't open keep their tick, which preserves the choices shown for other floors.
    // An id of 0, sent on cancelling when nothing was chosen yet, changes nothing either.
    if (!tid || !data?.open) return;
    data.use = data.goods.tid === tid;
    this.dataChanged();
  }
}
