/*
 * Fills two lists of goods from a record: above the one bag that is passed, or else the claimable
 * free ones, below the claimable paid ones.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { sumOf } from '#activities/PaidTrackPopup';
import { BagStatus } from '#activities/records';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { rowOf } from './activities.ts';
import { Row } from './orders.ts';

/** What was claimed, and below it what the paid line holds for the same levels. */
export class AdvanceShowPopUi extends PopUI {
  declare itemList1: List;
  declare itemList2: List;
  declare sureBtn: Button;

  protected override draw(record: FunnyVo, bag?: FunnyBagData): void {
    // Goes by the status alone, unlike `dueBags`, which leaves paid bags out until the line is
    // open. After a claim of all, the record must therefore show the state before it.
    const waiting = (row: number) =>
      record.bagList.filter((one) => one.status === BagStatus.CLAIMABLE && rowOf(one) === row);
    this.itemList1.dataProvider = new ArrayCollection(sumOf(bag ? [bag] : waiting(Row.FREE)));
    this.itemList2.dataProvider = new ArrayCollection(sumOf(waiting(Row.PAID)));
  }

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
  }
}
