import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { msgTip } from '#core/globals';
import { hasBit } from '#core/hasBit';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { awardOf, goalCounts } from './records.ts';

/** A goal of the day: its index, and the goods that it brings. */
export interface DayGoal {
  award: string;
}

/** So many shares in a day, and what they bring. */
export class ShareItem extends ClaimRow<DayGoal | undefined> {
  private counts: readonly number[] = [];

  override initView(): void {
    this.counts = goalCounts();
  }

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.SHARED_INFO_UPDATE, this.dataChanged);
  }

  protected override get goal(): Goal | undefined {
    const award = awardOf(this.data?.award);
    if (!award) return undefined;
    const { index, goods } = award;
    const { allSharedCount: count, getBit } = App.share.vo;
    const need = this.counts[index] ?? 0;
    return {
      title: Language.getString(count < need ? 'share.itemTitle2' : 'share.itemTitle1', need, count, need),
      progress: count,
      target: need,
      claimed: hasBit(getBit, index),
      goods: goodsList(goods),
      claim: (row) =>
        void sendOnce(row, () => App.share.getReward(index), GEvent.SHARED_INFO_UPDATE, { isQuick: true }),
      go: () => msgTip(Language.getString('funny2')),
    };
  }

  /** The title has the numbers already, and the button claims or says why not. */
  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish) return;
    this.proLab.text = '';
    this.onlyClaims();
  }
}
