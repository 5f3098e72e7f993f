import { App } from '#core/App';
import { shieldPlace } from '#core/screens/shieldPlace';
import { GuideConst } from '#core/tables/GuideConst';
import { later } from '#core/time/later';
import { type Group, Tween } from '#engine';
import { CardTab } from './CardTab.ts';
import { CARDS } from './cards.ts';
import { SupremeView } from './SupremeView.ts';

/** Where the cards of the ring stand, and how large. */
const FRONT = { x: 104, y: 0, scaleX: 1, scaleY: 1, alpha: 1 };
const ASIDE = { y: 20, scaleX: 0.8, scaleY: 0.9 };
const LEFT = { ...ASIDE, x: 0 };
const RIGHT = { ...ASIDE, x: 255 };
const OPACITY = 0.8;
/** Of a card that has moved to the left. */
const FADED = 0.3;
const TURN = 500;
/** Milliseconds until the cards have their buttons. */
const CARDS_READY = 50;

/** The privilege cards on a ring, one of them in front. */
export class SupremesView extends CardTab {
  /** The next news of the cards turns the ring on. */
  static nextIndex = false;

  declare cardGroup: Group;
  protected override readonly rows = CARDS;
  readonly cards = CARDS.map(({ kind }) => new SupremeView(kind));
  private taken = countTaken();

  override initView(): void {
    super.initView();
    for (const card of this.cards) this.cardGroup.addChild(card);
  }

  override initData(): void {
    this.currIndex = this.firstIndex();
    const [front, left, right] = this.places();
    Object.assign(front, FRONT);
    Object.assign(left, LEFT, { alpha: OPACITY });
    Object.assign(right, RIGHT, { alpha: OPACITY });
    this.cardGroup.setChildIndex(front, this.cards.length - 1);
    for (const card of this.cards) card.showWords(card === front);
    this.selectBtn();
    later(this, CARDS_READY, () => this.clearView());
    this.__updateState();
  }

  /** Whoever was sent here for a card finds it in front. */
  override preData(index?: unknown): void {
    if (typeof index === 'number') this.turnTo(index);
  }

  override dispose(): void {
    if (this.destory) return;
    App.guide.execute(GuideConst.TYPE_SUPREME, GuideConst.STEP_2);
    SupremesView.nextIndex = false;
    for (const card of this.cards) Tween.removeTweens(card);
    super.dispose();
  }

  /** The first card to care for: the silver one until its reward is taken, then the gold one. */
  private firstIndex(): number {
    const { isgetSilver, isgetGold, isgetPoint, isGold } = App.supreme.supremeVO;
    if (!isgetSilver) return 0;
    if (!isgetGold) return 1;
    return isgetPoint || isGold ? 2 : 0;
  }

  /** The card in front, and those at its left and right. */
  private places(): [SupremeView, SupremeView, SupremeView] {
    return [this.cards[this.currIndex], this.cards[this.beside(-1)], this.cards[this.beside(1)]];
  }

  protected override showCard(): void {
    const [front, left, right] = this.places();
    for (const card of this.cards) Tween.removeTweens(card);
    this.cardGroup.setChildIndex(left, 0);
    this.cardGroup.setChildIndex(front, this.cards.length - 1);
    left.alpha = 0;
    Tween.get(front)
      .to(FRONT, TURN)
      .call(() => this.clearView());
    Tween.get(left).to({ ...LEFT, alpha: FADED }, TURN);
    Tween.get(right).to({ ...RIGHT, alpha: OPACITY }, TURN);
    for (const card of this.cards) card.showWords(card === front, TURN);
    this.selectBtn();
  }

  /** Only the card in front can be tapped. */
  private selectBtn(): void {
    this.toggles.selectedIndex = this.currIndex;
    for (const [index, card] of this.cards.entries()) card.touchChildren = index === this.currIndex;
  }

  /** The card has arrived. */
  private clearView(): void {
    const { TYPE_SUPREME, STEP_1 } = GuideConst;
    App.guide.execute(TYPE_SUPREME, STEP_1, this.currIndex, this.cards[this.currIndex]);
  }

  override __updateState(): void {
    super.__updateState();
    const before = this.taken;
    this.taken = countTaken();
    // After a claim there is nothing left to do on the card. Older ones are told again with each log-in.
    if (!SupremesView.nextIndex && this.taken <= before) return;
    SupremesView.nextIndex = false;
    shieldPlace(this.cards[this.currIndex].buyBtn);
    this.turnTo(this.beside(1));
  }
}

const countTaken = () => CARDS.filter(({ taken }) => App.supreme.supremeVO[taken]).length;
