/*
 * Lets the player pick a quality, shows the cards that would be used up and sends them off
 * together. The chosen quality and the selected cards live in App.cardCombine: a CardAutoQualItem
 * writes the quality there and announces it, and the card list is then built anew. When the result
 * arrives, the choice is dropped and the qualities are read again.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { amountsOf } from '#core/goods/enough';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import './CardAutoQualItem.ts';
import { ALL_QUALITIES, type CardEntry } from './CardCombineManager.ts';
import { CardCombineMsgProxy } from './CardCombineMsgProxy.ts';
import './CardSelectItem.ts';
import { padded, pairedQualities, pairsOf } from './lists.ts';
import { Kind } from './rules.ts';

/** Combines all pairs of a quality at once. */
export class CardAutoPopui extends PopUI {
  declare quaList: List;
  declare cardList: List;
  declare countLab: Label;
  declare combineBtn: Button;
  private kind: number = Kind.SUPPORT;
  private readonly qualities = new ArrayCollection<number>([]);
  private readonly cards = new ArrayCollection<CardEntry | Record<string, never>>([]);

  /**
   * Without a kind the last one stays, at first Kind.SUPPORT.
   */
  protected override draw(kind?: number): void {
    if (kind) this.kind = kind;
    this.updateQualities();
  }

  override initView(): void {
    this.quaList.dataProvider = this.qualities;
    this.cardList.dataProvider = this.cards;
    // It only shows what will be taken.
    this.cardList.touchChildren = false;
  }

  override initEvent(): void {
    this.combineBtn.addEventListener(Events.TOUCH_TAP, this.__combineHandler, this);
    this.listen(GEvent.COMBINE_SELECT_QUAL, this.updateCards);
    this.listen(GEvent.COMBINE_GET_ITEM, this.updateQualities);
  }

  /**
   * Demons are offered only as a whole. The old quality is cleared before updateCards runs, or the
   * list would go on showing its pairs while nothing is selected.
   */
  private updateQualities(): void {
    if (!this.initFinish) return;
    const paired = this.kind === Kind.DEMON ? [] : pairedQualities(this.kind);
    this.qualities.replaceAll([ALL_QUALITIES, ...paired]);
    this.quaList.selectedIndex = -1;
    App.cardCombine.curQua = null;
    this.updateCards();
  }

  /**
   * Without a quality the list has no cards. Only selected cards are kept for sending, and two
   * make one: six cards are announced as three combinations.
   */
  private updateCards(): void {
    const { cardCombine } = App;
    const cards = cardCombine.curQua ? pairsOf(this.kind, cardCombine.curQua) : [];
    cardCombine.curSelectItem = cards.filter(({ isSelected }) => isSelected);
    this.cards.replaceAll(padded(cards));
    const { length } = cardCombine.curSelectItem;
    this.combineBtn.skinState = length ? undefined : 'later';
    this.countLab.text = length
      ? Language.getString('combine_count', length, length / 2)
      : Language.getString(cardCombine.curQua ? 'combine_no_pair' : 'combine_choose');
  }

  /**
   * The button can still be tapped in its 'later' state, so an empty selection is answered with
   * the reason.
   */
  private __combineHandler(): void {
    const { curSelectItem, curQua } = App.cardCombine;
    if (!curSelectItem.length) {
      msgTip(Language.getString(curQua ? 'combine_no_pair' : 'combine_choose'));
      return;
    }
    // Two cards of tid 7 and four of tid 8 are written as "7,2|8,4".
    const cards = amountsOf(curSelectItem.map(({ tid }) => ({ tid, count: 1 })));
    const text = cards.map(({ tid, count }) => `${tid},${count}`).join('|');
    sendOnce(this, () => CardCombineMsgProxy.requestAutoCombine(this.kind, text), GEvent.COMBINE_GET_ITEM);
  }
}
