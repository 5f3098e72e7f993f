import { amountsOf, type Cost, enough } from '#core/goods/enough';
import { HELD_EVENTS } from '#core/goods/held';
import { purseField } from '#core/goods/money';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import type { CostLine } from '../dialogs/CostLine.ts';
import { showPart } from '../dialogs/showPart.ts';

interface Offer {
  label: string;
  /** Goods for it, and the money that buys it without them. */
  goods: Cost;
  money?: Cost;
  /** Beside the price in money: what is special about it. */
  tag?: string;
  /** A draw that must be earned first, and isn't yet, or whose time is over. */
  waits?: boolean;
  draw: (price: Cost) => void;
}

/** A draw with its price: goods, or money while they lack. Gold pays with money; jade has the goods, and rests without them. */
export class DrawButton extends BaseUI {
  declare costLine: CostLine;
  declare drawBtn: Button;
  declare tagGroup: DisplayObject;
  declare tagLab: Label;
  /** The width of its button, where it is the one thing to do. */
  broad = 0;
  /** It stands beside the one thing to do. */
  minor = false;
  private offer: Offer | null = null;

  show(offer: Offer): void {
    this.offer = offer;
    this.completeSkin();
    this.drawBtn.label = offer.label;
    this.update();
  }

  override initView(): void {
    if (this.broad) this.drawBtn.width = this.broad;
  }

  override initEvent(): void {
    this.drawBtn.addEventListener(Events.TOUCH_TAP, () => this.offer?.draw(this.price));
    this.listen(HELD_EVENTS, this.update);
  }

  /** While its button rests, a tap there is one on the whole, which a page can answer with the reason. */
  protected override takesTouchAt(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  private get price(): Cost {
    const { goods = '', money } = this.offer ?? {};
    return money === undefined || enough(goods) ? goods : money;
  }

  private update(): void {
    const { offer, price, costLine, drawBtn, tagLab } = this;
    if (!offer) return;
    const isPaid = amountsOf(price).some(({ tid }) => purseField(tid));
    drawBtn.kind = offer.waits ? 'plain' : isPaid ? 'gold' : this.minor ? 'plain' : 'primary';
    drawBtn.skinState = offer.waits ? 'later' : undefined;
    costLine.cost = price;
    tagLab.text = (price === offer.money && offer.tag) || '';
    showPart(this.tagGroup, !!tagLab.text);
  }
}
