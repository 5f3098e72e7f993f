/*
 * Draws one reward and turns a tap into a claim or a look at the goods. Drawing and tapping both
 * ask the track for the state, so the cell keeps none of its own and shows a change once it is
 * drawn again.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { neighbour } from '#core/neighbours';
import { type DisplayObject, Events } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import type { BaseItemView } from '../goods/BaseItemView.ts';
import type { TrackReward } from './Track.ts';

const goods = neighbour('goods', { showGoodsDetails: (_goods: GoodsInfo, _fromBag: boolean): void => {} });

/** A reward of a track: a tap claims it as soon as that is possible, and shows its details otherwise. */
export class TrackCell extends BaseItemRenderer<TrackReward> {
  declare item: BaseItemView;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  protected override draw(data: TrackReward): void {
    const { info, track, grade, line, isClick } = data;
    const state = track.state(grade, line);
    this.item.data = info;
    // In the column of the next great reward `isClick` is false: a claimable reward gets no red
    // point there, and a tap opens its details.
    this.item.showRedPoint = isClick && state === 'claimable';
    this.getImg.visible = state === 'claimed';
  }

  private __tapHandler(): void {
    if (!this.data) return;
    const { info, track, grade, line, isClick } = this.data;
    if (isClick && track.state(grade, line) === 'claimable') track.claim(grade, line);
    else goods.showGoodsDetails(info, false);
  }
}
