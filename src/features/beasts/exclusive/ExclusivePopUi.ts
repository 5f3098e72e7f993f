/*
 * The popup in which a single card is activated and then raised grade by grade. The card given to
 * draw is remembered, and events redraw from it: a change of cards redraws everything, a change of
 * goods just the cost. Both updates wait until the parts are set up and a card is known.
 */
import { GoodsInfo } from '#core/data/GoodsInfo';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GObj } from '#core/GObj';
import { heldCount } from '#core/goods/held';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { ImageDatas } from '#core/tables/ImageDatas';
import { Language } from '#core/text/Language';
import { type Image, type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import '../GainsView.ts';
import type { GainsView } from '../GainsView.ts';
import type { ExclusiveVo } from './ExclusiveVo.ts';
import { figureOf } from './figures.ts';
import { cardGives, cardPower } from './gives.ts';
import { exclusiveCards } from './growth.ts';

/** Activates a card, and raises it. */
export class ExclusivePopUi extends PopUI {
  declare gainsView: GainsView;
  declare stepImg: Image;
  declare maxLab: Label;
  declare costItem: GoodsItemView;
  declare costLab: Label;
  declare upgradeBtn: RaiseButton;
  private currVo: ExclusiveVo | null = null;

  protected override draw(card?: ExclusiveVo): void {
    // A call without a card redraws the last one.
    if (card) this.currVo = card;
    this.updateView();
  }

  override initView(): void {
    this.stepImg.source = ImageDatas.EXCLUSIVE_STEP;
    this.gainsView.head('store100', 'tendons04');
    this.maxLab.text = Language.getString('soul68');
    this.upgradeBtn.label = Language.getString('public103');
  }

  override initEvent(): void {
    this.listen(GEvent.EXCLUSIVE_INFO_UPDATE, this.updateView);
    this.listen(GEvent.GOODS_UPDATE, this.updateCost);
  }

  /**
   * Taken from the template id, as the growth knows a card by its sub type; 0 stands in while
   * there is no card.
   */
  private get subType(): number {
    return UpgradeTemplate.getSubTypeByTid(this.currVo?.temp.tid ?? 0);
  }

  private get currGrade(): number {
    return this.currVo?.grade ?? 0;
  }

  private get maxGrade(): number {
    return this.currVo?.temp.maxgrade ?? 0;
  }

  private updateView(): void {
    const { currVo: card, currGrade, maxGrade } = this;
    if (!this.initFinish || !card) return;
    // A card that is not active shows the figures of grade 1 as a preview, with a note that says
    // so.
    const shown = Math.max(currGrade, 1);
    // A template without a top grade counts as 0, so such a card is at its top from the start.
    const isTop = currGrade >= maxGrade;
    setScene(this, {
      name: card.temp.name,
      note: currGrade ? Language.getString('465', currGrade) : Language.getString('power_preview'),
      value: cardPower(card, shown),
      figure: figureOf(card),
    });
    // At grade 3 of 5 the gains of 3 stand beside those of 4. At the top there is no next grade to
    // compare with.
    this.gainsView.show(cardGives(card, shown), isTop ? undefined : cardGives(card, currGrade + 1));
    this.upgradeBtn.raise(exclusiveCards, this.subType);
    // Button and cost make way for the label of the top grade, so one or the other is seen.
    for (const part of [this.upgradeBtn, this.costItem, this.costLab]) showPart(part, !isTop);
    showPart(this.maxLab, isTop);
    this.updateCost();
  }

  /**
   * Also runs by itself when goods change, and therefore repeats the checks of updateView.
   */
  private updateCost(): void {
    if (!this.initFinish || !this.currVo) return;
    // Parsing stops at the first character that is no digit, so a cost of "501,1" yields the goods
    // id 501.
    const tid = Number.parseInt(String(this.currVo.temp.cost), 10);
    const held = heldCount(tid);
    this.costItem.data = Object.assign(GObj.create(GoodsInfo), { tid });
    // The amount asked for is a fixed 1, so holding a single piece is enough to change the colour.
    const cost = Language.getString('nineimmortal17', held > 0 ? Color.B_S : Color.C_S, held, 1);
    this.costLab.textFlow = parseMarkup(cost);
  }
}
