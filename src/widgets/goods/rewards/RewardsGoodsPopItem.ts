import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { later } from '#core/time/later';
import { Events, motion } from '#engine';
import { BaseItemRenderer } from '../../base/BaseItemRenderer.ts';
import type { BaseItemView } from '../BaseItemView.ts';
import { FittedEffect } from '../FittedEffect.ts';

const BURST = 'ship_beatk';
const INTERVAL = 100;
/** The light reaches a little beyond the row. */
const REACH = { left: -10, right: -10, top: -10, bottom: -10 };
/** Goods must not stay hidden because their burst did not load. */
const PATIENCE = 1200;

/** Goods that come out of a burst of light. */
export class RewardsGoodsPopItem extends BaseItemRenderer<GoodsInfo | null> {
  declare baseItemView: BaseItemView;
  private effect: FittedEffect | null = null;

  override initView(): void {
    this.baseItemView.visible = false;
    this.effect = this.addChild(Object.assign(GObj.create(FittedEffect), REACH));
  }

  protected override draw(data: GoodsInfo): void {
    this.baseItemView.data = data;
    this.effect?.once(Events.COMPLETE, this.reveal, this);
    this.effect?.play(BURST, INTERVAL, 1);
    later(this, PATIENCE, () => this.reveal());
  }

  private reveal(): void {
    GObj.disposeObject(this.effect);
    this.effect = null;
    this.baseItemView.visible = true;
  }
}

/** One of many: nobody has the time for a burst each. */
export class QuickRewardItem extends RewardsGoodsPopItem {
  override initView(): void {}

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    this.baseItemView.data = this.data;
    motion.come(this, { scale: 0.6, alpha: 0 }, { ms: 140 });
  }
}
