/*
 * Puts a lock over a bag row while a gate of its bag fails. The shared base does all the work; the
 * subclasses only give it names of their own.
 */
import { BagRow } from '#activities/BagRow';
import { gatesOf } from '#activities/bags';
import { BagStatus } from '#activities/records';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { needOf } from './activities.ts';

/** A bag of a group buy. Until all together have come far enough it says what is missing. */
export abstract class GroupBuyItem extends BagRow {
  declare lockGroup: DisplayObject;
  declare lockLab: Label;

  override dataChanged(): void {
    super.dataChanged();
    const { data: bag, initFinish } = this;
    if (!initFinish || !bag) return;
    // A bag that was already bought stays open, whatever its gates say now.
    const isOpen = bag.status === BagStatus.DONE || gatesOf(bag).every(({ test }) => test());
    this.lockLab.text = Language.getString('group_buy_from', needOf(bag));
    showPart(this.lockGroup, !isOpen);
    if (isOpen) return;
    // The base row has just set these two, so they are hidden after it, not before.
    showPart(this.actionBtn, false);
    showPart(this.costLine, false);
  }
}

export class SnowManGroupBuyItem extends GroupBuyItem {}

export class HolidayGroupBuyItem extends GroupBuyItem {}
