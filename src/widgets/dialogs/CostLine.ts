import { type Amount, amountsOf, type Cost, enough } from '#core/goods/enough';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { purseField } from '#core/goods/money';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, Events, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { OutputAlert } from './OutputAlert.ts';

/** What something costs: held and needed, red when short. A tap shows where to get it. */
export class CostLine extends BaseUI {
  declare costList: List;
  private readonly amounts = new ArrayCollection<Amount>();

  /** Follows the bag and the purse from then on. */
  set cost(cost: Cost | undefined) {
    this.amounts.replaceAll(amountsOf(cost));
  }

  override initView(): void {
    this.costList.dataProvider = this.amounts;
  }

  override initEvent(): void {
    this.listen(HELD_EVENTS, () => this.amounts.refresh());
  }
}

export class CostItem extends BaseItemRenderer<Amount> {
  declare costIcon: ImageIcon;
  declare costLab: Label;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  protected override draw(data: Amount): void {
    const { tid, count } = data;
    const need = NumberUtil.goodsCount(count);
    this.costIcon.source = IconManager.getSmallIcon(tid);
    // What the purse holds stands at the top of the screen.
    this.costLab.text = purseField(tid)
      ? need
      : Language.getString('public022', NumberUtil.goodsCount(heldCount(tid)), need);
    this.costLab.textColor = enough(data) ? Color.xebe6d5 : Color.C;
  }

  private __tapHandler(): void {
    const { tid, count } = this.data;
    OutputAlert.show(tid, Math.max(count - heldCount(tid), 1));
  }
}
