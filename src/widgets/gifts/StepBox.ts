import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import type { RewardStep } from '#core/growth/rewardSteps';
import type { StepState } from '#core/growth/StepState';
import { sendOnce } from '#core/net/sendOnce';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, type DisplayObject, Events, type Image, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { GoodsBox } from './GoodsBox.ts';

interface StepLook {
  /** What a step brings, or its key in `previewtemp`. */
  preview: (index: number) => string | readonly GoodsInfo[];
  /** In place of the chests. */
  picture?: string;
  /** What stands under a box; its need without it. */
  label?: (step: RewardStep) => string;
}

interface Claim {
  claim: (index: number) => void;
  /** The events of the answer. */
  answer: readonly string[];
}

/** In place of the claim: a popup that shows what a box holds, and claims it itself. */
interface Opening {
  open: (step: RewardStep) => void;
}

/** How the steps of a way are rewarded. */
export type StepRewards = StepLook & (Claim | Opening);

const PICTURES: Record<StepState, string> = {
  open: 'relic/chest.png',
  claimable: 'relic/chest.png',
  claimed: 'relic/chest.png',
};

/** A box of a `StepBar`, or one alone: it shows what is in it, and once the player is there it gives it. */
export class StepBox extends BaseItemRenderer<(RewardStep & { rewards: StepRewards }) | undefined> {
  declare boxImg: Image;
  declare getImg: DisplayObject;
  declare redImg: DisplayObject;
  declare needLab: Label;
  declare boxBtn: Button;

  override initEvent(): void {
    this.boxBtn.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  override dataChanged(): void {
    const { data, initFinish } = this;
    if (!initFinish || !data) return;
    const { state, need, rewards } = data;
    this.boxImg.source = rewards.picture ?? PICTURES[state];
    this.boxImg.alpha = state === 'open' ? 0.75 : 1;
    this.needLab.text = rewards.label?.(data) ?? NumberUtil.goodsCount(need);
    showPart(this.getImg, state === 'claimed');
    showDot(this.redImg, state === 'claimable');
  }

  private __tapHandler(): void {
    const { data } = this;
    if (!data) return;
    const { rewards, index, state } = data;
    const preview = rewards.preview(index);
    const goods = typeof preview === 'string' ? TemplateManager.getPreviewGInfoByKey(preview) : preview;
    if (state === 'claimed' || (state === 'open' && 'claim' in rewards)) GObj.create(GoodsBox).show(goods);
    else if ('open' in rewards) rewards.open(data);
    else
      withBagRoom(
        goods,
        () => void sendOnce(this, () => rewards.claim(index), rewards.answer, { isQuick: true }),
      );
  }
}
