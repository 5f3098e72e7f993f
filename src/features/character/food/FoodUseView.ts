/*
 * Shows a single food in a popup and lets the player eat one or as many as possible. The number of
 * the food comes in through draw and is kept, so that later food and goods events can redraw the
 * same food without being told which.
 */
import { GoodsQuality } from '#core/data/GoodsQuality';
import { goodsList } from '#core/data/goodsList';
import { heldCount } from '#core/goods/held';
import { attributesAt, templateOf } from '#core/growth/attributes';
import { headroom } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { attackMean, attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { foods } from './food.ts';

/** A food on the table: how many were eaten of those that may be, and what each adds. */
export class FoodUseView extends PopUI {
  declare goodsItem: GoodsItemView;
  declare nameTxt: Label;
  declare descTxt: Label;
  declare useedTxt: Label;
  declare haveTxt: Label;
  declare attrsTxt: Label;
  declare useBtn: RaiseButton;
  declare allUseBtn: RaiseButton;
  private food = 0;

  protected override draw(food: number): void {
    this.food = food;
    this.listen([GEvent.EAT_FOOD_UPDATE, GEvent.GOODS_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { food } = this;
    // Events may call this before the view is built or a food is set; 0 stands for no food.
    if (!this.initFinish || !food) return;
    const { grade, limit } = headroom(foods, food);
    const [served] = goodsList(`${templateOf(foods, food)?.cost},1`);
    this.goodsItem.data = served;
    this.nameTxt.text = served.templateInfo?.name ?? '';
    this.nameTxt.textColor = GoodsQuality.getColorByQuality(served.quality);
    this.descTxt.text = served.templateInfo?.desc ?? '';
    this.useedTxt.text = Language.getString('imm5', grade, limit);
    this.haveTxt.text = Language.getString('414', heldCount(served.tid));
    const now = attributeLines(attributesAt(foods, food, grade), { attack: attackMean });
    // The lines are taken from the next grade, so attributes show even when nothing was eaten yet.
    // The present value is matched by index and falls back to 0, as in "+0  →  +5". At the limit
    // the arrow and the next value are left out.
    this.attrsTxt.text = attributeLines(attributesAt(foods, food, grade + 1), { attack: attackMean })
      .map((line, index) => {
        const next = grade < limit ? `  →  +${shownValue(line)}` : '';
        return `${line.name} +${now[index] ? shownValue(now[index]) : 0}${next}`;
      })
      .join('\n');
    // The 1 holds this button to a single serving, while the one below passes no number.
    this.useBtn.raise(foods, food, 1);
    this.allUseBtn.raise(foods, food);
  }
}
