/*
 * Pages through privilege cards and serves the one button that acts on a card. Arrows and toggles
 * both end in `turnTo`, which keeps `currIndex` and the selected toggle in step and then has the
 * subclass draw through `showCard`. `labelCard` and `pressCard` branch on the same `isWaiting`, so
 * the button does what it says. Rows and toggles pair by index, so a subclass must supply at least
 * three rows.
 */
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Owner } from '#core/time/later';
import { type Button, Events, type ToggleButton, ToggleButtonGroup } from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { takeGoods } from '#widgets/dialogs/takeGoods';
import type { PrivilegeCard } from './cards.ts';

/** Cards of which one is in front: toggles name them, arrows lead from one to the next. */
export abstract class CardTab extends BaseUI {
  declare btn_0: ToggleButton;
  declare btn_1: ToggleButton;
  declare btn_2: ToggleButton;
  declare leftBtn: Button;
  declare rightBtn: Button;
  currIndex = 0;
  protected readonly toggles = new ToggleButtonGroup();
  protected abstract readonly rows: readonly PrivilegeCard[];

  override initView(): void {
    for (const [index, button] of this.buttons.entries()) {
      button.label = Language.getString(this.rows[index].name);
      this.toggles.addToggleButton(button);
    }
  }

  override initEvent(): void {
    this.leftBtn.addEventListener(Events.TOUCH_TAP, () => this.turnTo(this.beside(-1)));
    this.rightBtn.addEventListener(Events.TOUCH_TAP, () => this.turnTo(this.beside(1)));
    this.toggles.addEventListener(Events.CHANGE, () => this.turnTo(this.toggles.selectedIndex));
    // The events of the first row stand for those of the others, so the rows of one tab need to
    // share them for the dots to keep up.
    this.listen(this.rows[0].events, this.__updateState);
  }

  override dispose(): void {
    if (this.destory) return;
    this.toggles.dispose();
    super.dispose();
  }

  protected get card(): PrivilegeCard {
    return this.rows[this.currIndex];
  }

  protected beside(step: 1 | -1): number {
    const { length } = this.rows;
    // Adding the length keeps the sum from going negative: with three rows, -1 from 0 gives (0 - 1
    // + 3) % 3 = 2, and 1 from 2 gives 0.
    return (this.currIndex + step + length) % length;
  }

  turnTo(index: number): void {
    if (index === this.currIndex || !this.rows[index]) return;
    // Stored before the toggle is selected, so that a CHANGE raised by the selection comes back
    // here, finds the same index and stops.
    this.currIndex = index;
    this.toggles.selectedIndex = index;
    this.showCard();
  }

  /** Another card is in front. */
  protected abstract showCard(): void;

  __updateState(): void {
    for (const [index, button] of this.buttons.entries()) showDot(button, this.isRed(this.rows[index]));
  }

  protected isRed(card: PrivilegeCard): boolean {
    return card.isWaiting();
  }

  private get buttons(): ToggleButton[] {
    return [this.btn_0, this.btn_1, this.btn_2];
  }
}

export const goodsOf = ({ reward }: PrivilegeCard) => goodsList(TemplateManager.getPreviewByKey(reward));

/** Shows on the one button of a card what it does: take the goods, or buy the card. */
export function labelCard(button: Button, card: PrivilegeCard): void {
  const isWaiting = card.isWaiting();
  const price = TolvaneUtil.moneyText(card.price());
  button.kind = isWaiting ? 'main' : 'gold';
  // Waiting goods go before a voucher, and a voucher before the price.
  if (isWaiting) button.label = Language.getString('104');
  else if (card.hasVoucher?.()) button.label = Language.getString('supreme_voucher');
  else button.label = TolvaneUtil.tranString(Language.getString('privilege54', price));
  showDot(button, isWaiting);
}

/** Does it. */
export function pressCard(view: Owner, card: PrivilegeCard): void {
  // A new array, so adding the payment event leaves the card's own list alone.
  const answers = [...card.events, GEvent.PAY_SUCCESS];
  if (!card.isWaiting()) sendOnce(view, card.order, answers);
  else takeGoods(view, goodsOf(card), card.take, answers);
}
