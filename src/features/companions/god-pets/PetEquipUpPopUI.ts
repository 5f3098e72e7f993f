/*
 * Binds the piece popup to the god pets' equipment growth. The icon is taken by the plain slot
 * number, without the `type_` form that the slot list uses for locked or ungraded slots.
 */
import type { Growth } from '#core/growth/Growth';
import { IconManager } from '#widgets/base/IconManager';
import { PiecePopup } from '#widgets/tips/GearPopup';
import { godPetEquip } from '../core/growth/godPets.ts';

/** Raises a piece that all god pets wear. */
export class PetEquipUpPopUI extends PiecePopup {
  protected override readonly growth = godPetEquip as Growth;

  protected override iconOf(slot: number): string {
    return IconManager.getGodPetEquip(slot);
  }
}
