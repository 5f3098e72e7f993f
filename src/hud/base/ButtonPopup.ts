import { StageManager } from '#core/time/StageManager';
import { type Group, tiles } from '#engine';
import { BarPopup } from './BarPopup.ts';

const BUTTON = 58;
const GAP = 6;
const CELL = BUTTON + GAP;
const MARGIN = 13;
const MOST_COLUMNS = 3;
/** How far the popup reaches over the button that opened it. */
const OVERLAP = 29;
/** Above and below the buttons together. */
const ROOM = 39;

/** Buttons in a grid above the button that opened them: up to three side by side, as the screen has room. */
export class ButtonPopup extends BarPopup {
  declare btnGroup: Group;
  columnNum = 0;
  rowNum = 0;

  /** Takes the upper left corner of the button, on the stage. */
  override preData(point?: { x: number; y: number }, ..._more: unknown[]): void {
    if (!point) return;
    this.bottom = StageManager.stageHeight - point.y - OVERLAP;
    this.x = point.x;
    this.arrange();
  }

  /** Runs again whenever buttons have come or gone. */
  protected arrange(): void {
    const count = this.btnGroup.children.filter((button) => button.includeInLayout).length;
    const room = StageManager.stageWidth - this.x - MARGIN;
    const most = Math.max(1, Math.min(Math.floor(room / CELL), MOST_COLUMNS, count));
    this.rowNum = Math.ceil(count / most);
    // Rows of one length, as far as that goes.
    this.columnNum = Math.max(1, Math.ceil(count / this.rowNum));
    this.width = this.columnNum * CELL + 2 * MARGIN;
    this.height = this.rowNum * CELL + ROOM;
    // At the very edge there is no room for one column.
    this.x = Math.min(this.x, StageManager.stageWidth - this.width);
    this.btnGroup.layout = tiles({
      columns: this.columnNum,
      columnWidth: BUTTON,
      rowHeight: BUTTON,
      gap: GAP,
    });
  }
}
