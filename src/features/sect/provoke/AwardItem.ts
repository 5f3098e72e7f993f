/*
 * Draws one box of the provocation awards and claims it. The box brings its index and the score it
 * needs; the player's score and claimed boxes are read from App.martialArt.info at each draw.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { hasBit } from '#core/hasBit';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { takeGoods } from '#widgets/dialogs/takeGoods';
import { MartialArtMsgProxy } from '../state/MartialArtMsgProxy.ts';
import { SCORE_BOX } from '../state/rules.ts';
import type { ScoreBox } from './MartialArtAwardFrame.ts';

/** A box that a score brings, once. */
export class AwardItem extends BaseItemRenderer<ScoreBox> {
  declare descLab: Label;
  declare goodsList: List;
  declare getBtn: Button;
  declare gotImg: DisplayObject;
  private readonly goods = new ArrayCollection<GoodsInfo>();

  override initView(): void {
    this.goodsList.dataProvider = this.goods;
  }

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
  }

  protected override draw({ score: need, index }: ScoreBox): void {
    const { score = 0, boxv = 0 } = App.martialArt.info;
    const isReached = score >= need;
    // Boxes count from 1 and bits from 0: a boxv of 5 means that boxes 1 and 3 are claimed.
    const isClaimed = hasBit(boxv, index - 1);
    const key = isReached ? 'martialart108' : 'martialart109';
    this.descLab.textFlow = Language.getFlow(key, score, need);
    this.goods.replaceAll(TemplateManager.getPreviewGInfo(SCORE_BOX, index));
    // A box out of reach shows neither button nor image, a reached one the button with its dot, a
    // claimed one only the image.
    showPart(this.getBtn, isReached && !isClaimed);
    showDot(this.getBtn, isReached && !isClaimed);
    showPart(this.gotImg, isClaimed);
  }

  private __getHandler(): void {
    // This is the score the box needs, not the player's: the request names the box by it instead
    // of by index.
    const { score } = this.data;
    takeGoods(this, this.goods.source, () => MartialArtMsgProxy.provokeBox(score), GEvent.MARTIALT_INFO);
  }
}
