/*
 * Lists the goods in the manager's `rewardObj`, drawn at the start and again whenever
 * DARK_BOSS_REWARD comes.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** What the player has won on this visit. */
export class DarkWorldPvpRewardPopUI extends PopUI {
  declare rewardGroup: List;
  declare sureBtn: Button;
  private readonly won = new ArrayCollection<GoodsInfo>([]);

  override initView(): void {
    // Set once: later updates refill this same collection.
    this.rewardGroup.dataProvider = this.won;
  }

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
    this.listen(GEvent.DARK_BOSS_REWARD, this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const goods = Object.entries(App.darkWorldManager.rewardObj ?? {});
    // Turns the amounts into the notation that goodsList reads: { 3: 5, 7: 2 } becomes '3,5|7,2'.
    // The whole list is replaced, so nothing won before shows twice.
    this.won.replaceAll(goodsList(goods.map((amount) => amount.join()).join('|')));
  }
}
