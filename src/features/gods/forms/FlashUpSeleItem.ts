/*
 * A row for one possible helper, showing his form cell, his name and whether he is chosen. The
 * tick is read from App.flash at every draw and never kept here, so it changes only once the
 * helper list there does.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { type CheckBox, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import { nameOf } from '../core/forms.ts';
import { formCell } from './FlashUpHelpItem.ts';

/** Somebody who could help a form. */
export interface Candidate {
  subType: number;
  /**
   * The form being helped, not the candidate's own; subType is the candidate.
   */
  mainType: number;
}

/** A candidate, ticked as long as he helps. */
export class FlashUpSeleItem extends BaseItemRenderer<Candidate> {
  declare cell: GrowthCell;
  declare nameLab: Label;
  declare checkBox: CheckBox;

  override initEvent(): void {
    // The candidate itself stays the same when helpers change, so the row must redraw on the
    // event.
    this.listen(GEvent.FLASH_UP, this.dataChanged);
  }

  protected override draw({ subType, mainType }: Candidate): void {
    const isChosen = App.flash.getHelpList(mainType).includes(subType);
    this.cell.look = { ...formCell(subType), worn: isChosen };
    this.nameLab.text = nameOf(MasterType.FLASH_COMPANION, subType);
    this.checkBox.selected = isChosen;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    FlashUpSeleItem: FlashUpSeleItem;
  }
}

registerPart('FlashUpSeleItem', FlashUpSeleItem);
