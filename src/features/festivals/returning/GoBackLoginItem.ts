/*
 * Draws one day of the log-in rewards and claims it. The row holds only the day's number; how many
 * days are reached and which are claimed comes from the shared `gobackVo`. A claim changes nothing
 * here by itself: the row is drawn again when GOBACK_INFO arrives.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate, passes } from '#core/gates/passes';
import { hasBit } from '#core/hasBit';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDue } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { GoBackMsgProxy } from './GoBackMsgProxy.ts';
import { Preview } from './returns.ts';

/** What a day brings. */
export class GoBackLoginItem extends BaseItemRenderer<number | undefined> {
  declare descLab: Label;
  declare goodsList: List;
  declare getBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen(GEvent.GOBACK_INFO, this.dataChanged);
  }

  override dataChanged(): void {
    // News may come before the skin is ready or the row has a day, and then there is nothing to
    // draw on.
    const { data: day, initFinish } = this;
    if (!initFinish || !day) return;
    const { days } = App.goback.gobackVo;
    const isReached = days >= day;
    this.skinState = isReached ? 'lit' : undefined;
    const color = isReached ? Color.B_S : Color.C_S;
    // With 5 days logged in, day 3 shows 3 of 3; with 2 it shows 2 of 3.
    this.descLab.textFlow = Language.getFlow('goback1', day, color, Math.min(days, day), day);
    const { goods, isClaimed } = this;
    this.goodsList.dataProvider = new ArrayCollection(goods);
    // The button also stands on days that aren't reached yet, which is why a tap has to check for
    // that.
    showPart(this.getBtn, !isClaimed);
    showPart(this.getImg, isClaimed);
    showDue(this.getBtn, isReached && !isClaimed);
  }

  private get goods() {
    // The key joins kind, level and day, so the same day can bring other goods at another level.
    return TemplateManager.getPreviewGInfoByKey(`${Preview.DAY}_${App.goback.gobackVo.level}_${this.data}`);
  }

  private get isClaimed(): boolean {
    // Day 1 is bit 0. A mask of 5, binary 101, means that days 1 and 3 are claimed.
    return hasBit(App.goback.gobackVo.days_award, (this.data ?? 0) - 1);
  }

  private __getHandler(): void {
    const { data: day = 0 } = this;
    // Checked at the tap, since the record may have changed after the row was drawn. Each gate
    // names the text for its own refusal.
    const mayClaim = passes(
      gate(() => !this.isClaimed, 'platform1'),
      gate(() => App.goback.gobackVo.days >= day, 'goback2', day),
    );
    const claim = () => GoBackMsgProxy.getLoginReward(day);
    if (mayClaim)
      withBagRoom(this.goods, () => void sendOnce(this, claim, GEvent.GOBACK_INFO, { isQuick: true }));
  }
}
