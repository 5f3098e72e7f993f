import { type Amount, amountsOf, type Cost, enough } from '#core/goods/enough';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { purseField } from '#core/goods/money';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, Button, Events, type Label, type List } from '#engine';
import type { ButtonKind } from '#engine/ui/Button';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { RaiseButton } from '../growth/RaiseButton.ts';
import { OutputAlert } from './OutputAlert.ts';

interface Price extends Amount {
  partly?: boolean;
  isTag?: boolean;
}

/** How far up from it the button is looked for that takes what it names. */
const NEAR = 2;
/** What takes it is the main button, or else that of a row. */
const PAYERS: readonly (readonly ButtonKind[])[] = [
  ['main', 'primary'],
  ['gold', 'smallPrimary'],
];

/**
 * What something costs: held and needed, red when short. A tap shows where to get it. The one button beside it is bright
 * only while the cost is covered.
 */
export class CostLine extends BaseUI {
  declare costList: List;
  /** Part of it already leads on, as with points on the way to a level: red is only what the player has nothing of. */
  partly = false;
  private readonly amounts = new ArrayCollection<Price>();

  /** Follows the bag and the purse from then on. */
  set cost(cost: Cost | undefined) {
    this.show(cost, false);
  }

  /** The same as the tag of a ware: the price alone, since what is held would read as what is left of it. */
  set price(price: Cost | undefined) {
    this.show(price, true);
  }

  override get visible(): boolean {
    return super.visible;
  }

  /** Hidden while the next one is free. */
  override set visible(visible: boolean) {
    super.visible = visible;
    this.showWhetherNow();
  }

  override initView(): void {
    this.costList.dataProvider = this.amounts;
  }

  override initEvent(): void {
    this.listen(HELD_EVENTS, () => {
      this.amounts.refresh();
      this.showWhetherNow();
    });
    this.showWhetherNow();
  }

  private show(cost: Cost | undefined, isTag: boolean): void {
    const { partly } = this;
    this.amounts.replaceAll(amountsOf(cost).map((amount) => ({ ...amount, partly, isTag })));
    this.showWhetherNow();
  }

  private showWhetherNow(): void {
    if (!this.initFinish) return;
    const { payer } = this;
    if (payer) payer.skinState = this.visible && !enough(this.amounts.source) ? 'later' : undefined;
  }

  private get payer(): Button | undefined {
    for (const kinds of PAYERS) {
      let group = this.parent;
      for (let up = 0; group && up < NEAR; up++, group = group.parent) {
        const buttons = group.children.filter((part) => part instanceof Button && kinds.includes(part.kind));
        const [button] = buttons as Button[];
        // One that raises things knows by itself how far the goods go.
        if (button) return buttons.length > 1 || button instanceof RaiseButton ? undefined : button;
      }
    }
    return undefined;
  }
}

export class CostItem extends BaseItemRenderer<Price> {
  declare costIcon: ImageIcon;
  declare costLab: Label;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  protected override draw(data: Price): void {
    const { tid, count, partly, isTag } = data;
    const need = NumberUtil.goodsCount(count);
    this.costIcon.source = IconManager.getSmallIcon(tid);
    // What the purse holds stands at the top of the screen.
    this.costLab.text =
      isTag || purseField(tid)
        ? need
        : Language.getString('public022', NumberUtil.goodsCount(heldCount(tid)), need);
    this.costLab.textColor = enough(data) || (partly && heldCount(tid) > 0) ? Color.xebe6d5 : Color.C;
  }

  private __tapHandler(): void {
    const { tid, count } = this.data;
    OutputAlert.show(tid, Math.max(count - heldCount(tid), 1));
  }
}
