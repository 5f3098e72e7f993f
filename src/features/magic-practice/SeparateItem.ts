/*
 * Draws one row of the list of separations, in one of three states chosen by comparing the row's
 * index with `sepNum`, the count already made. The records come from SeparatePopUI, while the
 * count is read afresh from App.magicPractice at each draw, so a practice update has to draw the
 * row again although its record stays the same.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type DisplayObject, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { separating, WHOLE } from './growth.ts';
import type { SeparateRecord } from './SeparatePopUI.ts';

/** A separation: made, next, or still to come. */
export class SeparateItem extends BaseItemRenderer<SeparateRecord> {
  declare nameLab: Label;
  declare bonusLab: Label;
  declare stateLab: Label;
  declare doneImg: DisplayObject;
  declare separateBtn: RaiseButton;

  override initEvent(): void {
    this.separateBtn.raise(separating, WHOLE);
    this.listen(GEvent.MAGIC_PRACTICE_UPDATE, this.dataChanged);
  }

  /**
   * With `sepNum` at 2, rows 0 and 1 show the mark, row 2 the button and row 3 the VIP grade.
   * Without a `cfg` the button stays hidden even on the next row.
   */
  protected override draw({ index, cfg }: SeparateRecord): void {
    const { sepNum } = App.magicPractice.info;
    this.nameLab.text = Language.getString('magic_practice03', index + 1);
    this.bonusLab.text = cfg ? Language.getString('practice_richer', cfg.bonus) : '';
    this.stateLab.text = cfg ? Language.getString('seat_vip', cfg.vip) : '';
    showPart(this.doneImg, index < sepNum);
    showPart(this.separateBtn, !!cfg && index === sepNum);
    showPart(this.stateLab, index > sepNum);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SeparateItem: SeparateItem;
  }
}

registerPart('SeparateItem', SeparateItem);
