/*
 * Binds the gear master popup to two god pet growths, the master's and the pieces'; all other
 * behaviour is inherited.
 */
import type { Growth } from '#core/growth/Growth';
import { GearMasterPopup } from '#widgets/tips/GearPopup';
import { godPetEquip, godPetMaster } from '../core/growth/godPets.ts';

/** The master of what god pets wear. */
export class ImmPetEquipTips extends GearMasterPopup {
  protected override readonly growth = godPetMaster as Growth;
  protected override readonly pieces = godPetEquip as Growth;
}
