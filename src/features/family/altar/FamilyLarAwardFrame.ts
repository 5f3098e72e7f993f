/*
 * Shows the week's offering rewards as a sorted list. Opening the popup and an altar update both
 * lead to `updateList`, which rebuilds the rows from `weekRewards` and swaps them into the one
 * collection that the list is bound to.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { WeekAward } from './WeekAwardItem.ts';
import { weekRewards } from './weekRewards.ts';
import './parts.ts';

/** Claimable, out of reach, claimed: in this order they stand. */
const STATUS = { claimable: 0, open: 1, claimed: 2 } as const;

/** The rewards of this week's offerings. */
export class FamilyLarAwardFrame extends PopUI {
  declare awardList: List;
  private readonly awards = new ArrayCollection<WeekAward>([]);

  override initView(): void {
    this.awardList.dataProvider = this.awards;
  }

  override initEvent(): void {
    this.listen(GEvent.FAMILYLAR_INFO_UPDATE, this.updateList);
  }

  override initData(): void {
    this.updateList();
  }

  private updateList(): void {
    // Outside a family the rows stay as they were.
    if (!App.family.info.isJoin) return;
    const rows = weekRewards().steps.map(({ index, need, state }) => ({
      index: index + 1,
      value: need,
      status: STATUS[state],
    }));
    // Needs of 10 (claimed), 20 (claimable) and 30 (open) come out as 20, 30, 10.
    this.awards.replaceAll(rows.sort((a, b) => a.status - b.status || a.value - b.value));
  }
}
