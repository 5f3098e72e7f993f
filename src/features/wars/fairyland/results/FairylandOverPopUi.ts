/*
 * Shows the result, the scores, the ranking and the goods of a finished match. The button and a
 * timer of 20 seconds both end in the close handler, and dispose is where the way home is taken.
 * The scores and standings come from App.fairyland, only the winner and the goods from the
 * message.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { MatchEnd } from '../FairylandMsgProxy.ts';

/** Milliseconds after which it leads home by itself. */
const STAYS = 20_000;

/** How a match has ended: who has done what, and what it has brought. It leads home, however it closes. */
export class FairylandOverPopUi extends PopUI {
  declare resultLab: Label;
  declare redLab: Label;
  declare blueLab: Label;
  declare rankList: List;
  declare rewardList: PreviewList;
  declare sureBtn: Button;
  private readonly wayHome = App.scene.wayHome();

  protected override draw(end: MatchEnd): void {
    const { camp, redScore, blueScore, userMsgList, rankSort } = App.fairyland;
    const { win, goods } = end;
    this.skinState = win === camp ? 'won' : undefined;
    // The winner is a camp number, with 0 for a draw, which is asked first: a draw is neither won
    // nor lost.
    const key = win === 0 ? 'fairyland_even' : win === camp ? 'fairyland_won' : 'fairyland_lost';
    this.resultLab.text = Language.getString(key);
    this.redLab.text = String(redScore);
    this.blueLab.text = String(blueScore);
    // Sorted as a copy, since sort would reorder the shared list itself.
    this.rankList.dataProvider = new ArrayCollection([...userMsgList].sort(rankSort));
    this.rewardList.goods = goods.map(({ tid, count }) => Object.assign(new GoodsInfo(), { tid, count }));
    later(this, STAYS, () => this.__closeHandler());
  }

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
  }

  override dispose(): void {
    // Several ways lead here, and this check lets wayHome run only once.
    if (this.disposed) return;
    super.dispose();
    this.wayHome();
  }
}
