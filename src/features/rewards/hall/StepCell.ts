/*
 * Draws one step of a ladder from a title, its goods and a state. The cell decides nothing itself:
 * the data it is given says whether the step is open, claimable or claimed. Cells with more to
 * show extend it and call its dataChanged first.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import type { StepState } from '#core/growth/StepState';
import type { DisplayObject, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemRenderer } from '#widgets/goods/GoodsItemRenderer';

export interface StepData {
  title: string;
  goods: GoodsInfo | null;
  state: StepState;
}

/** A step of a way, with what it brings. */
export class StepCell extends BaseItemRenderer<StepData | undefined> {
  declare timeTxt: Label;
  declare item: GoodsItemRenderer;
  /** Lies over what is taken. */
  declare getImg: DisplayObject;
  declare iconDisplay: DisplayObject;
  /** Shines around what waits. */
  declare lightImg: DisplayObject;

  override dataChanged(): void {
    const { data, initFinish } = this;
    // Data can arrive before the parts exist, and a cell can be without data.
    if (!initFinish || !data) return;
    this.timeTxt.text = data.title;
    this.item.data = data.goods;
    // An open step has neither cover, light nor dot.
    showPart(this.getImg, data.state === 'claimed');
    showPart(this.lightImg, data.state === 'claimable');
    showDot(this.iconDisplay, data.state === 'claimable');
  }
}

/** For ways of few steps. */
export class LargeStepCell extends StepCell {}
