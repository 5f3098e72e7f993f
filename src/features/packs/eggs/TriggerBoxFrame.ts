/*
 * Lists the triggered boxes that are on offer and closes itself when the last one goes. preData
 * turns the index it was opened with into a box id, and showBoxes rebuilds the list from boxesNow
 * at the start, on both update events and when preData comes again. The id in first keeps the
 * chosen box on top through each rebuild.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { inTime } from '#core/time/inTime';
import { later } from '#core/time/later';
import { ArrayCollection, type Group, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { endBelow } from '#widgets/base/endBelow';
import { boxesNow } from './triggers.ts';

/** Boxes that something has triggered. The one that was asked for comes first. */
export class TriggerBoxFrame extends BaseUI {
  declare boxList: List;
  declare sheet: Group;
  /** There are hardly ever two of them. */
  readonly isShort = true;
  private readonly boxes = new ArrayCollection<FunnyVo>();
  private first = 0;

  override preData(index?: unknown): void {
    // An id still fits when the list changes, an index would not. A missing index means the first
    // box, and 0 stands for no box.
    this.first = boxesNow()[Number(index) || 0]?.id ?? 0;
    // Before the view is ready nothing is drawn here; initData does it then.
    if (this.initFinish) this.showBoxes();
  }

  override initView(): void {
    this.boxList.dataProvider = this.boxes;
    endBelow(this, true);
  }

  override initEvent(): void {
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.showBoxes);
  }

  override initData(): void {
    this.showBoxes();
  }

  /** Each goes with its time, and the frame with the last of them. */
  readonly showBoxes = inTime(this, () => {
    const boxes = boxesNow();
    // Read before replaceAll puts the new boxes in. Going from one box to none closes the frame,
    // while a frame opened with none stays and shows its empty text.
    const before = this.boxes.source;
    const isLast = before.length > 0 && !boxes.length;
    // A single box that was not taken is enough for the tip.
    const isMissed = before.some(({ bagList: [bag] }) => bag?.status !== BagStatus.DONE);
    const isFirst = ({ id }: FunnyVo) => id === this.first;
    this.boxes.replaceAll([...boxes.filter(isFirst), ...boxes.filter((box) => !isFirst(box))]);
    if (!isLast) return;
    if (isMissed) msgTip(Language.getString('s4'));
    later(this, 0, () => GObj.disposeObject(this));
  });
}
