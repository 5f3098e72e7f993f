/*
 * Shows the offers of an exchange activity two to a row, each row on its own board, with the time
 * left. The first draw builds boards and cells from the number of bags; later draws only hand the
 * cells new data. The heartbeat refreshes the time between draws.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { GObj } from '#core/GObj';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Group, Image, type Label } from '#engine';
import { HoildayExchangeItem } from './HoildayExchangeItem.ts';

const COLUMNS = 2;
const CELL = { width: 222, height: 158 } as const;
/** The board that the offers of a row stand on. */
const SHELF = { width: 444, height: 16, top: 136 } as const;

/** Offers side by side on shelves, and how long they stand there. */
export class HoildayExchangeView extends ActivityPage {
  declare contentGroup: Group;
  declare timeLab: Label;
  private readonly cells: HoildayExchangeItem[] = [];

  override initEvent(): void {
    super.initEvent();
    this.listen(KsEvent.HEARTBEAT, this.showTime);
  }

  protected override draw({ bagList }: FunnyVo): void {
    if (!this.cells.length) this.build(bagList.length);
    for (const [index, cell] of this.cells.entries()) cell.data = bagList[index];
    this.showTime();
  }

  /**
   * All boards are added before the first cell, so they lie beneath the offers. Five offers need
   * three boards; the offer at index 3 stands at x 222, y 158, and its board at y 158 + 136 = 294.
   */
  private build(offers: number): void {
    for (let row = 0; row < Math.ceil(offers / COLUMNS); row++) {
      const shelf = this.contentGroup.addChild(new Image());
      shelf.source = 'funny_json.funny_turntable_board_png';
      Object.assign(shelf, { width: SHELF.width, height: SHELF.height, y: row * CELL.height + SHELF.top });
    }
    for (let index = 0; index < offers; index++) {
      const cell = this.contentGroup.addChild(GObj.create(HoildayExchangeItem));
      cell.x = (index % COLUMNS) * CELL.width;
      cell.y = Math.floor(index / COLUMNS) * CELL.height;
      this.cells.push(cell);
    }
  }

  /**
   * A heartbeat may come before there is a record or the page is ready, hence the guard. Zero
   * seconds still show as time left; only a negative rest switches to the other text.
   */
  private showTime(): void {
    const { record } = this;
    if (!record || !this.initFinish) return;
    const left = record.residueTime;
    this.timeLab.text =
      left < 0
        ? Language.getString('public035')
        : Language.getString('sign2', DateUtil.formatDateBySec4(left));
  }
}
