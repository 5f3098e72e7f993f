/*
 * Lists the rewards for the egg's score and lets the player claim them. The list is filled from
 * eggRewards and again at every update, so a claimed reward moves to the end once the server has
 * answered.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { type EggReward, eggRewards } from './activities.ts';
import { LuckyEggsMsgProxy } from './LuckyEggsMsgProxy.ts';

/** What the growth of the egg brings. */
export class LuckyEggRewardPopui extends PopUI {
  declare itemGroup: List;
  private readonly rewards = new ArrayCollection<EggReward>();

  override initView(): void {
    // The class stands further down, which works because this runs only after the whole module has
    // loaded.
    this.itemGroup.itemRenderer = LuckyEggRewardItem;
    this.itemGroup.dataProvider = this.rewards;
  }

  override initEvent(): void {
    this.listen(GEvent.LUCKY_EGGS_UPDATE, this.initData);
  }

  override initData(): void {
    this.rewards.replaceAll(eggRewards());
  }
}

class LuckyEggRewardItem extends ClaimRow<EggReward | undefined> {
  protected override get goal(): Goal | undefined {
    const { data } = this;
    // A row may have no data yet, and then has no goal.
    if (!data) return undefined;
    const { bvo, index, status } = data;
    const target = bvo.conditionList[0]?.value ?? 0;
    // Progress stops at the target: a score of 130 shows as 100 of 100.
    return {
      title: Language.getString('421', target),
      progress: Math.min(App.luckyEggs.luckyEggsVO.score, target),
      target,
      claimed: !!status,
      goods: bvo.getGoods(),
      // The index counts from 1, as eggRewards numbers them before sorting, so it isn't the row's
      // place in the list.
      claim: (row) =>
        void sendOnce(row, () => LuckyEggsMsgProxy.sendLuckyEggsReward(index), GEvent.LUCKY_EGGS_UPDATE, {
          isQuick: true,
        }),
    };
  }
}
