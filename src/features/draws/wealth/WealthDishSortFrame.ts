/*
 * Shows one pool's ranking and the next reward for points in a popup. Drawing fixes the pool,
 * fills the board and then the stage; later updates from the server redraw only the stage. A claim
 * changes nothing here by itself: the new state arrives with the update event, and the goal is
 * worked out anew from App.wealthDish at each use.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { countdown } from '#core/time/later';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { RankBoard } from '#widgets/goals/RankBoard';
import { conditionScore, placePrize, stagesOf } from './rules.ts';
import { WealthDishMsgProxy } from './WealthDishMsgProxy.ts';

/** So many places show, also while nobody holds them. */
const max_count = 10;

/** Who has drawn most in a pool, and the rewards for one's own points there. */
export class WealthDishSortFrame extends PopUI {
  /**
   * These names match ids in the ranking skin. With declare no field is emitted, so the class
   * can't reset a part to undefined while it is constructed.
   */
  declare board: RankBoard;
  declare getBtn: Button;
  declare getImg: DisplayObject;
  declare scoreTxt: Label;
  declare descTxt_1: Label;
  declare rewardGroup: PreviewList;
  private wdtype = 1;
  /**
   * Does nothing at first, so that showEnd can call it before any countdown has begun.
   */
  private stopCount = () => {};

  protected override draw(pool?: unknown): void {
    // Set first, since the board's key, the prizes and the stage all read it. A missing or
    // unreadable pool, or 0, becomes 1.
    this.wdtype = Number(pool) || 1;
    this.completeSkin();
    this.board.show(`${RankType.wealth_dish}${this.wdtype}`, {
      places: max_count,
      value: (score) => Language.getString('421', score),
      goods: (place) => goodsList(placePrize(this.wdtype, place)),
    });
    this.showStage();
  }

  override initEvent(): void {
    this.listen(GEvent.WEALTH_DISH_UPDATE, this.showStage);
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
  }

  /**
   * The number of claimed rewards is also the index of the next one. With needs of 50, 100 and 200
   * and one claimed, the need is 100; with three claimed, isDone holds and the last need, 200,
   * stays on show. An empty list counts as done with a need of 0.
   */
  private get goal() {
    const needs = stagesOf(this.wdtype);
    const { award = 0, score = 0 } = App.wealthDish.getWealthdishVO(this.wdtype) ?? {};
    const isDone = award >= needs.length;
    const need = needs[isDone ? needs.length - 1 : award] ?? 0;
    const goods = TemplateManager.getPreviewGInfoByKey(`158_${this.wdtype}_${need}`);
    return { need, score, isDone, goods };
  }

  private showStage(): void {
    const { need, score, isDone, goods } = this.goal;
    showPart(this.getBtn, !isDone);
    showPart(this.getImg, isDone);
    this.getBtn.enabled = score >= need;
    showDot(this.getBtn, score >= need);
    const colour = score >= need ? Color.B_S : Color.C_S;
    this.scoreTxt.textFlow = Language.getFlow('wealthDisBox2', colour, score, need);
    this.rewardGroup.goods = goods;
    this.showEnd();
  }

  /** What the points are needed for, and how long they count. */
  private showEnd(): void {
    const { end = 0 } = App.wealthDish.getWealthdishVO(this.wdtype) ?? {};
    const least = Language.getString('wealthDisBox4', conditionScore);
    // Each update comes through here again, so the former countdown is stopped before another
    // writes to the same label.
    this.stopCount();
    this.stopCount = countdown(this, end, (left) => {
      const time = Language.getString('public050', DateUtil.formatDateBySec4(left));
      this.descTxt_1.text = left ? `${least} · ${time}` : least;
    });
  }

  private __getHandler(): void {
    const claim = () => WealthDishMsgProxy.getStageAward(this.wdtype);
    // The goods of the present goal are read at the tap, before the claim moves the goal on. Only
    // the pool is sent, not the stage.
    withBagRoom(this.goal.goods, () => void sendOnce(this, claim, GEvent.WEALTH_DISH_UPDATE));
  }
}
