import { GEvent } from '#core/tables/GEvent';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  Tween,
} from '#engine';
import { isSold } from '#platform/game/isSold';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { CardFace } from './CardFace.ts';
import { goodsOf, labelCard, pressCard } from './CardTab.ts';
import { CARDS, type SupremeCard } from './cards.ts';
import { perkText } from './perks.ts';

/** One of the privilege cards: what it allows, what comes with it, and the button that buys it or takes that. */
export class SupremeView extends BaseUI {
  declare face: CardFace;
  /** All but the name that is to be read or tapped. */
  declare wordsGroup: DisplayObject;
  declare perksLab: Label;
  declare rewardList: List;
  declare buyBtn: Button;
  declare getImg: DisplayObject;
  private readonly card: SupremeCard;

  constructor(kind: number) {
    super('SupremeView');
    this.card = CARDS.find((card) => card.kind === kind) ?? CARDS[0];
  }

  override initView(): void {
    const { card } = this;
    this.face.show(card);
    this.perksLab.text = card.perks().slice(0, 2).map(perkText).join('\n');
    this.rewardList.dataProvider = new ArrayCollection(goodsOf(card));
  }

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => pressCard(this, this.card));
    this.listen([...this.card.events, GEvent.GOODS_UPDATE], this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  /** The card in front would cover half of the words of the others. */
  showWords(isShown: boolean, time = 0): void {
    this.completeSkin();
    for (const words of this.words) {
      Tween.removeTweens(words);
      if (time) Tween.get(words).to({ alpha: Number(isShown) }, time);
      else words.alpha = Number(isShown);
    }
  }

  override dispose(): void {
    if (this.destory) return;
    for (const words of this.words) Tween.removeTweens(words);
    super.dispose();
  }

  private get words(): DisplayObject[] {
    return [this.wordsGroup, this.face.nameLab];
  }

  private updateView(): void {
    const { card } = this;
    labelCard(this.buyBtn, card);
    showPart(this.buyBtn, card.isWaiting() || ((isSold() || !!card.hasVoucher?.()) && !card.isHeld()));
    showPart(this.getImg, card.isHeld() && !card.isWaiting());
  }
}
