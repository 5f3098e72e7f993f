import type { Growth } from '#core/growth/Growth';
import { IconManager } from '#widgets/base/IconManager';
import { GearMasterPopup, PiecePopup } from '#widgets/tips/GearPopup';
import { flameGear, flameMaster, masterSkill } from './flameGear.ts';

/** Raises a piece that the emperor's flame wears. */
export class ImmEmperorFireEquipUpPopUI extends PiecePopup {
  protected override readonly growth = flameGear as Growth;

  protected override iconOf(piece: number): string {
    return IconManager.getImmFireEquipShow(piece);
  }
}

/** The master of these pieces, and what he does for the flame. */
export class ImmEmperorFireSkillPopUI extends GearMasterPopup {
  protected override readonly growth = flameMaster as Growth;
  protected override readonly pieces = flameGear as Growth;

  protected override effectAt(master: number, grade: number): string {
    return `${masterSkill(grade)}<br>${super.effectAt(master, grade)}`;
  }
}
