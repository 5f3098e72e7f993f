/*
 * Draws one gift record of a list as title, goods and button, and claims it on a tap. The base
 * class does the work; the subclasses give the kind, which the rules take together with the
 * record's index, and the daily one also its own titles. ROW_EVENTS redraw the row through
 * dataChanged, so the tap handler itself changes nothing on it.
 */
import { goodsList } from '#core/data/goodsList';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  parseMarkup,
} from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDue } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { type GiftRecord, goodsTextOf, type RowGiftKind } from './rowGifts.ts';
import { canTakeRow, claimRow, isReached, isTaken, levelFor, needOf, ROW_EVENTS } from './rules.ts';

/** A gift in a list, with what it is for. */
abstract class GiftRow extends BaseItemRenderer<GiftRecord | undefined> {
  declare titleTxt: Label;
  declare getBtn: Button;
  declare itemGroup: List;
  declare getImg: DisplayObject;
  protected abstract readonly kind: RowGiftKind;

  override initView(): void {
    this.titleTxt.text = Language.getString('preview1');
    this.getBtn.label = Language.getString('104');
  }

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen(ROW_EVENTS, this.dataChanged);
  }

  protected titleOf(index: number): string {
    return Language.getString('qqhall_growtitle', levelFor(this.kind, index));
  }

  override dataChanged(): void {
    const { data, kind, getBtn } = this;
    // The row keeps what it showed until its parts are ready, while it has no record, or if the
    // award is not exactly two pieces around one '|'. An award 'a|b' gives 2 and is drawn, 'a'
    // gives 1 and is not.
    if (!this.initFinish || !data || data.award.split('|').length !== 2) return;
    const { index } = data;
    // A taken mark counts only together with a reached goal; otherwise the button stays.
    const hasTaken = isReached(kind, index) && isTaken(kind, index);
    const isOpen = canTakeRow(kind, index);
    this.titleTxt.textFlow = parseMarkup(this.titleOf(index));
    this.itemGroup.dataProvider = new ArrayCollection(goodsList(goodsTextOf(data)));
    showPart(this.getImg, hasTaken);
    showPart(getBtn, !hasTaken);
    showDue(getBtn, isOpen);
    this.skinState = hasTaken || isOpen ? 'reached' : undefined;
  }

  private __getHandler(): void {
    const { data, kind } = this;
    if (!data) return;
    const { index } = data;
    const goods = goodsList(goodsTextOf(data));
    // The button shows on unreached rows too, so the goal is checked first and a tap there gets
    // only a message. Bag room matters after both checks.
    if (!isReached(kind, index)) msgTip(Language.getString('funny2'));
    else if (isTaken(kind, index)) msgTip(Language.getString('platform1'));
    else
      withBagRoom(
        goods,
        () => void sendOnce(this, () => claimRow(kind, index), ROW_EVENTS[0], { isQuick: true }),
      );
  }
}

/** Of the hall, for a level that the player has reached. */
export class GrowGiftItem extends GiftRow {
  protected override readonly kind = 'grow';
}

/** The same for blue diamonds. */
export class GradeGiftItem extends GiftRow {
  protected override readonly kind = 'grade';
}

/** What a blue diamond finds on each day. */
export class DayGiftItem extends GiftRow {
  protected override readonly kind = 'day';

  protected override titleOf(index: number): string {
    const need = needOf(index);
    // A need holds either a grade or a type. Type 2 picks the year text, another type the luxury
    // text.
    if ('grade' in need) return Language.getString('gamehall_day_grade', need.grade);
    return Language.getString(need.type === 2 ? 'gamehall_day_year' : 'gamehall_day_luxury');
  }
}
