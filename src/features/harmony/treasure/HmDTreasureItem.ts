import type { GoodsInfo } from '#core/data/GoodsInfo';
import { neighbour } from '#core/neighbours';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { type DisplayObject, Events } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { HarmonyMsgProxy } from '../state/HarmonyMsgProxy.ts';
import { TreasureOp } from './tiers.ts';

const bags = neighbour('goods', { showGoodsDetails: (_goods: GoodsInfo, _fromBag: boolean): void => {} });

/** A reward of the track. */
export interface TreasureReward {
  info: GoodsInfo;
  /** 1 once it was taken. */
  status: number;
  /** Its line is open to the player. */
  isClick: boolean;
  isCan: boolean;
  /** The threshold of its tier, and its line. */
  p1: number;
  p2: number;
}

/** A reward of the track: a tap takes it, or shows what it is. */
export class HmDTreasureItem extends BaseItemRenderer<TreasureReward | undefined> {
  declare itemView: GoodsItemView;
  declare getImg: DisplayObject;
  declare lockImg: DisplayObject;
  declare redImg: DisplayObject;

  override initView(): void {
    // The cell as a whole is tapped.
    this.itemView.touchEnabled = this.itemView.touchChildren = false;
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.tapped, this);
  }

  protected override draw(data: TreasureReward): void {
    const { info, status, isClick, isCan } = data;
    this.itemView.data = info;
    this.getImg.visible = status === 1;
    this.lockImg.visible = !isClick;
    this.redImg.visible = isCan;
  }

  private tapped(): void {
    if (!this.data) return;
    const { info, isClick, isCan, p1, p2 } = this.data;
    const send = () => HarmonyMsgProxy.sendGetGiftBag(TreasureOp.ONE, p1, p2);
    if (!isClick || !isCan) bags.showGoodsDetails(info, false);
    else withBagRoom([info], () => void sendOnce(this, send, GEvent.HARMONY_TREASURE_INFO));
  }
}
