import { App } from '#core/App';
import { type Group, motion, type Rectangle, tiles } from '#engine';
import { BarPopup } from '../base/BarPopup.ts';
import type { EntryBtn } from '../base/EntryBtn.ts';
import { familyOf } from '../base/families.ts';

const CELL = 62;
const MARGIN = 9;
/** From the upper edge of the group's plaque to the ground. */
const BELOW = 75;
/** Beyond so many buttons there are more columns. */
const FEW = 16;
const COLUMNS = { few: 4, many: 6 };
/** As far as the ground may reach, off the left edge of the bar: the column at the right stays free. */
const ROOM = { left: 22, column: 94, right: 412 };
/** From the edge of the ground to the middle of its notch. */
const NOTCH = 28;
const OPENS = 160;
const SMALL = 0.92;

/** Shows the buttons of a group below the group's own button: the very buttons that live in the bar. */
export class TopButtonGroup extends BarPopup {
  declare btnGroup: Group;
  declare notchImg: Rectangle;
  groupType = '';
  /** The middle of the group's plaque, on the stage. */
  private plaqueX = 0;

  /** Takes the upper left corner of the group's button, on the stage. */
  override preData(point?: { x: number; y: number }, type = ''): void {
    if (!point) return;
    this.groupType = type;
    // The bar's point leaves out how far its buttons have slid.
    const { x, y } = App.topToolsBar.getBtnByType(type)?.localToGlobal(0, 0) ?? point;
    this.plaqueX = x + CELL / 2;
    this.y = y + BELOW;
    this.palette = familyOf(type) ?? '';
    App.topToolsBar.popup = this;
    for (const button of App.topToolsBar.insideButtons(type)) this.btnGroup.addChild(button);
    this.light(true);
    this.refresh();
    // It grows out of its notch.
    const offCentre = this.notchImg.x - this.width / 2;
    const look = { scale: SMALL, x: offCentre * (1 - SMALL), y: (-this.height / 2) * (1 - SMALL), alpha: 0 };
    motion.come(this, look, { ms: OPENS });
  }

  override initEvent(): void {
    this.btnGroup.addEventListener('touchTap', this.dispose, this);
  }

  /** Runs when buttons have come or gone. */
  refresh(): void {
    const count = this.btnGroup.numChildren;
    if (!count) {
      this.dispose();
      return;
    }
    const columns = Math.min(count, count > FEW ? COLUMNS.many : COLUMNS.few);
    this.btnGroup.layout = tiles({ columns, columnWidth: CELL, rowHeight: CELL });
    this.width = columns * CELL + 2 * MARGIN;
    this.height = Math.ceil(count / columns) * CELL + 2 * MARGIN;
    const bar = App.topToolsBar.localToGlobal(0, 0).x;
    // Beside the column at the left, as far as the notch allows.
    const left = Math.min(Math.max(this.plaqueX - this.width / 2, bar + ROOM.column), this.plaqueX - NOTCH);
    this.x = Math.max(bar + ROOM.left, Math.min(left, bar + ROOM.right - this.width));
    this.notchImg.x = this.plaqueX - this.x;
  }

  /** The buttons go on living in the bar. */
  protected override ending(): void {
    this.btnGroup.removeChildren();
    this.light(false);
    if (App.topToolsBar.popup === this) App.topToolsBar.popup = null;
    super.ending();
  }

  /** The group's plaque glows while its buttons are out. */
  private light(isOpen: boolean): void {
    const button: EntryBtn | undefined = App.topToolsBar.getBtnByType(this.groupType);
    if (button && !button.disposed) button.isBtnMc = isOpen || !!button.entry.effect;
  }
}
