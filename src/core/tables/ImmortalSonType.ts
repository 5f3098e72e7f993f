/**
 * Families of skins. Each companion line has a block of a thousand, in which a family is a step; `familyOf` tells the
 * family of a skin.
 */
export const ImmortalSonType = {
  FERE_BASE: 1000,
  FERE: 1000,
  /** Partners who fight by themselves. */
  FERE_FIGHT: 1001,
  PET_BASE: 2000,
  PET: 2000,
  PET_EVO: 2001,
  PET_GOD: 2002,
  FIRE_BASE: 3000,
  FIRE: 3000,
  SWORD_BASE: 4000,
  SWORD: 4000,
  MOUNT_BASE: 5000,
  MOUNT: 5000,
} as const;
