/*
 * Shows up to ten drawn goods as cards that fly in one after another, then closes itself. The skin
 * gives the mask and the card group; `initView` makes the hidden cards and the movie, and
 * `initData` fades the mask in and starts the chain in `takeCard`. Ten cards take about 1300 + 10
 * * 100 + 2000 = 4300 ms.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { neighbour } from '#core/neighbours';
import { LayerManager } from '#core/screens/LayerManager';
import { later } from '#core/time/later';
import { type DisplayObject, Events, type Group, Tween } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import type { MeanEffect } from '../base/MeanEffect.ts';
import { GoodsItemView } from '../goods/GoodsItemView.ts';

/**
 * A flag shared with other code: raised in the constructor, not in `show`, and lowered in
 * `dispose`. Whoever makes the effect must therefore see that it gets disposed.
 */
const wealthDish = neighbour('wealthDish', { isplayingTenEffect: false as boolean });

/**
 * Places count from the middle column: card 7 lands at x = (2 - 2) * 90 = 0 and y = 90, card 0 at
 * x = -180 and y = 0.
 */
const [CARDS, IN_ROW, GAP] = [10, 5, 90];
const BEGINNING = { x: 0, y: 200, scaleX: 0.2, scaleY: 0.2 } as const;
const [FADE, FLIGHT, LOOK, INTERVAL] = [1300, 100, 2000, 100];
const USUAL = 'zhaohuan';

/** Where a card lands, from the middle of all. */
const placeOf = (index: number) => ({
  x: ((index % IN_ROW) - (IN_ROW - 1) / 2) * GAP,
  y: Math.floor(index / IN_ROW) * GAP,
});

/**
 * What a draw has brought, up to ten goods, comes flying into two rows. It closes by itself:
 *
 *     new CardDrawEffect(goods).show();
 */
export class CardDrawEffect extends BaseUI {
  declare maskImg: DisplayObject;
  declare cardGroup: Group;
  /** Runs as it closes. */
  over: (() => void) | null = null;
  private readonly cardIds: readonly GoodsInfo[];
  private readonly cards: GoodsItemView[] = [];
  private movie: MeanEffect | null = null;

  constructor(
    cardIds: readonly GoodsInfo[],
    private readonly effectKey = USUAL,
  ) {
    super('CardDrawEffect');
    this.cardIds = cardIds.slice(0, CARDS);
    this.horizontalCenter = this.verticalCenter = 0;
    wealthDish.isplayingTenEffect = true;
  }

  show(): void {
    this.completeSkin();
    LayerManager.instance.addToLayer(this, LayerManager.STAGE_TOP, LayerManager.ALPHA_BLOCKGOUND);
  }

  override initView(): void {
    // There are ten views even for fewer goods. Those left over hold null and stay hidden, as
    // `takeCard` stops at the length of `cardIds`.
    for (let index = 0; index < CARDS; index++) {
      const card = this.cardGroup.addChild(GObj.create(GoodsItemView));
      card.data = this.cardIds[index] ?? null;
      card.visible = false;
      this.cards.push(card);
    }
    const movie = this.addChild(App.uiEffFactory.getUIEffect(this.effectKey, INTERVAL, 1));
    Object.assign(movie, { horizontalCenter: 0, verticalCenter: -35 });
    movie.addEventListener(Events.COMPLETE, () => {
      movie.visible = false;
    });
    this.movie = movie;
  }

  override initData(): void {
    this.maskImg.alpha = 0;
    Tween.get(this.maskImg).to({ alpha: 1 }, FADE);
    later(this, FADE, () => this.takeCard(0));
  }

  private takeCard(index: number): void {
    // With no goods this holds at index 0, so the effect still closes after the fade and the look.
    if (index === this.cardIds.length) {
      later(this, LOOK, () => this.dispose());
      return;
    }
    const card = this.cards[index];
    Object.assign(card, BEGINNING, { visible: true });
    Tween.get(card)
      .to({ ...placeOf(index), scaleX: 1, scaleY: 1 }, FLIGHT)
      .call(() => this.takeCard(index + 1));
  }

  override dispose(): void {
    // Without this a second call would run `over` again, and could lower the flag while another
    // effect plays.
    if (this.destory) return;
    wealthDish.isplayingTenEffect = false;
    this.movie?.dispose();
    for (const card of this.cards) GObj.disposeObject(card);
    const { over } = this;
    super.dispose();
    // Runs last, so `over` may start the next effect: its constructor raises the flag after this
    // one has lowered it.
    over?.();
  }
}
