/*
 * Shows how many days in a row the player has come, and a list of seven daily rewards. It is built
 * anew from App.rewardHall on opening and after each update.
 */
import { App } from '#core/App';
import { hasBit } from '#core/hasBit';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { LandDay } from './ContinueLandItem.ts';

/** Gifts for days in a row. What is taken goes to the end. */
export class ContinueLandFrame extends BaseUI {
  declare dayLabel: Label;
  declare itemGroup: List;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initEvent(): void {
    this.listen(GEvent.CONTINUE_LAND_UPDATE, this.showDays);
  }

  override initData(): void {
    this.showDays();
  }

  private showDays(): void {
    const { cldays, claward } = App.rewardHall;
    this.dayLabel.text = Language.getString('public101', cldays || 0);
    // Days count from 1, their bits from 0.
    const days = Array.from(
      { length: 7 },
      (_, day): LandDay => ({ index: day + 1, state: hasBit(claward, day) }),
    );
    // false sorts before true, and equal ones keep their order: with days 1 and 3 taken the list
    // runs 2, 4, 5, 6, 7, 1, 3.
    this.itemGroup.dataProvider = new ArrayCollection(days.sort((a, b) => Number(a.state) - Number(b.state)));
  }
}
