/*
 * Draws a part of an awakening as a named cell with its icon, level, lock and dot, and opens the
 * popup that raises it. The cell holds nothing but the part's number; the rest is read anew from
 * the template and App.flash.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { Events, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { awakenings } from '../core/growth/awakening.ts';
import { FlashAwakePartPopui } from './FlashAwakePartPopui.ts';
import { NamedCell } from './NamedCell.ts';

/** One of the four parts that awaken a form, by its number. A tap explains and raises it. */
export class FlashPartItem extends NamedCell<number> {
  override initEvent(): void {
    // Reads the number at the tap, so a cell that has been given another part opens the right one.
    this.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.FLASH, FlashAwakePartPopui, this.data),
    );
    // Goods are among these because the dot may depend on what the player owns.
    this.listen(
      [GEvent.FLASH_UP, GEvent.FLASH_MAIN, GEvent.FLASH_GOD_ITEM, GEvent.GOODS_UPDATE],
      this.dataChanged,
    );
  }

  protected override nameOf(part: number): string {
    return templateOf(awakenings, part)?.name ?? '';
  }

  protected override lookOf(part: number): CellLook {
    // A part without a template still gets a cell, with tid 0 and quality 1.
    const { tid = 0, qua = 1 } = templateOf(awakenings, part) ?? {};
    const level = App.flash.getGodItemLv(part);
    // Level 0 means not opened: the lock shows, and the grade stays empty.
    return {
      icon: IconManager.getGodItemSource(tid),
      quality: qua,
      locked: !level,
      grade: level ? Language.getString('skill117', level) : '',
      dot: RedPointUtils.checkGodItemRedPoint(part),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    FlashPartItem: FlashPartItem;
  }
}

// Runs on import. FlashAwakeView imports this module just for that, so that its list can find the
// cell by name.
registerPart('FlashPartItem', FlashPartItem);
