/** Companion lines and the families of their skins. */
export const ImmortalSonType = {
  MOUNT: 31,
  FERE: 43,
  FERE_FIGHT: 431,
  PET: 47,
  PET_EVO: 471,
  PET_GOD: 472,
  FIRE: 91,
  SWORD: 124,
} as const;
