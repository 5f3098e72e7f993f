/*
 * Draws one triggered box with picture, name, goods, price and the time it has left. Only the
 * first bag of the record is shown and bought. Each full redraw replaces the countdown, so that
 * the label follows the box the renderer holds now.
 */
import { showPrice } from '#activities/BagRow';
import { buyBag } from '#activities/bags';
import { bannerOf } from '#activities/banner';
import type { FunnyVo } from '#activities/FunnyVo';
import { words } from '#activities/words';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { countdown } from '#core/time/later';
import { ArrayCollection, type Button, Events, type Image, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { triggerBox } from './activities.ts';
import { endOf } from './triggers.ts';

/** A triggered box, what is in it, and how long it stays. */
export class TriggerBoxItem extends BaseItemRenderer<FunnyVo | undefined> {
  declare boxImg: Image;
  declare nameLab: Label;
  declare timeLab: Label;
  declare goodsList: List;
  declare buyBtn: Button;
  /**
   * Ends the running countdown; null until the first one starts.
   */
  private stopCount: (() => void) | null = null;

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => {
      const [bag] = this.data?.bagList ?? [];
      if (bag) buyBag(this, bag);
    });
  }

  override dataChanged(): void {
    const { data: box, initFinish } = this;
    const [bag] = box?.bagList ?? [];
    if (!initFinish || !box || !bag) return;
    this.boxImg.source = bannerOf(box);
    this.nameLab.text = words(bag.conditionList[0]?.p7);
    this.goodsList.dataProvider = new ArrayCollection(bag.getGoods());
    const price = triggerBox.price?.(bag);
    if (price) showPrice(this.buyBtn, price);
    // Otherwise the old count would go on writing into timeLab beside the new one.
    this.stopCount?.();
    // With p3 at 7200, endOf gives actData.p1 plus 7200 seconds; without p3 it gives the endTime
    // of the record.
    this.stopCount = countdown(this, endOf(box), (seconds) => {
      this.timeLab.text = Language.getString('public050', DateUtil.formatDateBySec4(seconds));
    });
  }
}
