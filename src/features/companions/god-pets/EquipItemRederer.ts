/*
 * Draws one equipment slot from its template: the cell gets icon, quality, grade and dot, while
 * the label tells either the tower floor still needed or the piece's name. Grades and tower level
 * live in `App`, not in the template, so the slot redraws on the gear events even though its data
 * stays the same. Loading the module also registers the class as a part, which is why a view may
 * import it for that effect alone.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { type Label, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import { GEAR_EVENTS } from './gods.ts';

const QUALITY = 5;

/** A slot for what god pets wear: its piece, or the floor of the tower that opens it. */
export class EquipItemRederer extends BaseItemRenderer<UpgradeTemp> {
  declare cell: GrowthCell;
  declare condLabel: Label;

  override initEvent(): void {
    this.listen(GEAR_EVENTS, this.dataChanged);
  }

  protected override draw(data: UpgradeTemp): void {
    const slot = UpgradeTemplate.getSubTypeByTid(data.tid);
    const grade = App.imm.godPetGradeinfo[slot] ?? 0;
    // A missing or non-numeric `p1` becomes floor 0. With `p1` at 30, level 29 is still locked and
    // level 30 is open.
    const floor = Number(data.p1) || 0;
    const locked = App.campaign.godPetAnimalLevel < floor;
    this.cell.look = {
      icon: IconManager.getGodPetEquip(grade && !locked ? slot : `type_${slot}`),
      quality: grade ? QUALITY : 1,
      locked,
      grade: grade && !locked ? Language.getString('public028', grade) : '',
      dot: RedPointUtils.checkGodPetEquipTemp(data),
    };
    this.condLabel.text = locked ? Language.getString('immpet24', floor) : (data.name ?? '');
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    EquipItemRederer: EquipItemRederer;
  }
}

registerPart('EquipItemRederer', EquipItemRederer);
