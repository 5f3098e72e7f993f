/*
 * Shows the gifts of the ceremony with one button for the gift that is due. `due` picks the first
 * claimable bag, both for drawing and at the moment of the tap, so a tap acts on the current
 * record.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { claimBag } from '#activities/bags';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { ArrayCollection, type Button, type DisplayObject, Events, type List } from '#engine';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { CeremonyDay } from './SevenDayCeremonyItem.ts';

/** Seven gifts for seven visits. */
export class SevenDayCeremonyView extends ActivityPage {
  declare itemList: List;
  declare getBtn: Button;
  declare getImg: DisplayObject;
  private readonly days = new ArrayCollection<CeremonyDay>();

  override initView(): void {
    super.initView();
    this.itemList.dataProvider = this.days;
  }

  override initEvent(): void {
    super.initEvent();
    this.getBtn.addEventListener(Events.TOUCH_TAP, () => {
      const bag = this.record && due(this.record);
      if (bag) claimBag(this, bag);
    });
  }

  protected override draw(record: FunnyVo): void {
    const isDue = !!due(record);
    // New objects each time, since the cells read the status of their bag only when their data
    // changes.
    this.days.replaceAll(record.bagList.map((_, index) => ({ index: index + 1 })));
    showPart(this.getBtn, isDue);
    showDot(this.getBtn, isDue);
    // Compares with the start of the next day by the server's clock. If the activity ends before
    // that, there is no tomorrow to wait for.
    const hasTomorrow = record.endTime >= dayStart(App.clock.serverSecond) + DAY_SECONDS;
    const isAhead = record.bagList.some(({ status }) => status === BagStatus.UNMET);
    // Needs `isDue` to be false, so it never stands beside the button.
    showPart(this.getImg, !isDue && isAhead && hasTomorrow);
  }
}

const due = ({ bagList }: FunnyVo) => bagList.find(({ status }) => status === BagStatus.CLAIMABLE);
