import { type Cost, enough } from '#core/goods/enough';
import { HELD_EVENTS } from '#core/goods/held';
import { type Button, Events } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import type { CostLine } from '../dialogs/CostLine.ts';

interface Offer {
  label: string;
  /** Goods for it, and the money that buys it without them. */
  goods: Cost;
  money?: Cost;
  draw: (price: Cost) => void;
}

/** A draw with its price: goods, or money while they lack. */
export class DrawButton extends BaseUI {
  declare costLine: CostLine;
  declare drawBtn: Button;
  private offer: Offer | null = null;

  show(offer: Offer): void {
    this.offer = offer;
    this.completeSkin();
    this.drawBtn.label = offer.label;
    this.update();
  }

  override initEvent(): void {
    this.drawBtn.addEventListener(Events.TOUCH_TAP, () => this.offer?.draw(this.price));
    this.listen(HELD_EVENTS, this.update);
  }

  private get price(): Cost {
    const { goods = '', money } = this.offer ?? {};
    return money === undefined || enough(goods) ? goods : money;
  }

  private update(): void {
    if (this.offer) this.costLine.cost = this.price;
  }
}
