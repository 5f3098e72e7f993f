import { msgTip, toChars } from '#core/globals';
import { enough } from '#core/goods/enough';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Group, type Label, type TextInput } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { holdButton } from './holdButton.ts';
import { showPart } from './showPart.ts';

/** What one costs: goods or money by their id. */
export interface UnitPrice {
  tid: number;
  count: number;
}

const MOST = 9999;
/** Buttons for a single one, and those that name their step. */
const NARROW = 42;
const WIDE = 84;

/**
 * Lets the player choose how many, by buttons to hold and by typing, and shows for how much. Raises CHANGE. What is bid or
 * asked for something is chosen in the same way, in larger steps.
 */
export class CountPicker extends BaseUI {
  declare minBtn: Button;
  declare delBtn: Button;
  declare addBtn: Button;
  declare maxBtn: Button;
  declare countInput: TextInput;
  declare priceGroup: Group;
  declare moneyIcon: ImageIcon;
  declare priceLab: Label;

  /** Hears what the player has asked for when that is a bound or lies beyond one. */
  bounded: ((wanted: number) => void) | null = null;
  private least = 1;
  private most = MOST;
  private count = 1;
  private size = 1;
  private unitPrice: UnitPrice | null = null;

  /** By how much a tap changes the count. Where it is more than one, there are no buttons for ten of them. */
  get step(): number {
    return this.size;
  }

  set step(step: number) {
    if (step === this.size) return;
    this.size = step;
    if (this.initFinish) this.showSteps();
  }

  get minCount(): number {
    return this.least;
  }

  set minCount(count: number) {
    this.least = count;
    this.selectedCount = this.count;
  }

  get maxCount(): number {
    return this.most;
  }

  set maxCount(count: number) {
    this.most = count;
    this.selectedCount = this.count;
  }

  get selectedCount(): number {
    return this.count;
  }

  /** Stays within the bounds. */
  set selectedCount(count: number) {
    const before = this.count;
    this.count = Math.max(Math.min(Math.ceil(count), this.most), this.least);
    this.initData();
    if (this.count !== before) this.dispatch(Events.CHANGE);
  }

  get price(): UnitPrice | null {
    return this.unitPrice;
  }

  /** Without one, only the count shows. */
  set price(price: UnitPrice | null) {
    this.unitPrice = price;
    this.initData();
  }

  /** What all of them cost together. */
  get total(): UnitPrice {
    const { tid, count } = this.unitPrice ?? { tid: 0, count: 0 };
    return { tid, count: count * this.count };
  }

  override initView(): void {
    if (this.size !== 1) this.showSteps();
  }

  override initEvent(): void {
    const steps = [
      [this.minBtn, -10],
      [this.delBtn, -1],
      [this.addBtn, 1],
      [this.maxBtn, 10],
    ] as const;
    for (const [button, step] of steps) holdButton(button, () => this.choose(this.count + step * this.size));
    this.countInput.addEventListener(Events.FOCUS_IN, this.showCount, this);
    this.countInput.addEventListener(Events.CHANGE, this.__typedHandler, this);
    this.countInput.addEventListener(Events.FOCUS_OUT, this.__focusOutHandler, this);
    this.listen(GEvent.POINT_CHANGE, this.initData);
  }

  override initData(): void {
    if (!this.initFinish) return;
    // Money comes in all the time: what the player is typing stays.
    if (!this.countInput.focused) this.showCount();
    showPart(this.priceGroup, this.unitPrice !== null);
    if (!this.unitPrice) return;
    const { total } = this;
    this.moneyIcon.source = IconManager.getSmallIcon(total.tid);
    this.priceLab.text = toChars(total.count);
    this.priceLab.textColor = enough(total) ? Color.A : Color.C;
  }

  private showSteps(): void {
    const isSingle = this.size === 1;
    const step = isSingle ? '' : NumberUtil.goodsCount(this.size);
    const width = isSingle ? NARROW : WIDE;
    Object.assign(this.delBtn, { label: `−${step}`, width });
    Object.assign(this.addBtn, { label: `+${step}`, width });
    for (const button of [this.minBtn, this.maxBtn]) showPart(button, isSingle);
  }

  private choose(wanted: number): void {
    if (wanted <= this.least || wanted >= this.most) this.bounded?.(wanted);
    this.selectedCount = wanted;
  }

  private showCount(): void {
    const { count, countInput } = this;
    // What is typed has no marks.
    countInput.text = countInput.focused ? String(count) : toChars(count);
  }

  private __typedHandler(): void {
    const digits = this.countInput.text.replace(/\D/g, '');
    if (digits !== this.countInput.text) this.countInput.text = digits;
    // The price goes along: the next tap may buy. Who hears of bounds does so once all is typed.
    const { typed, least, most, bounded } = this;
    const isBetween = typed > least && typed < most;
    if (isBetween || (typed >= least && !bounded)) this.selectedCount = typed;
  }

  private get typed(): number {
    const { text } = this.countInput;
    return /^[1-9]\d*$/.test(text) ? Number(text) : Number.NaN;
  }

  /** The player has finished typing, or left the screen. */
  private __focusOutHandler(): void {
    if (!this.stage) return;
    const { typed } = this;
    if (Number.isNaN(typed)) msgTip(Language.getString('famadmin27_1'));
    else if (typed > this.most && !this.bounded) msgTip(Language.getString('shop9'));
    if (typed && typed !== this.count) this.choose(typed);
    else this.initData();
  }
}
