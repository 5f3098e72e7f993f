/** What a hit was, and the kinds of damage numbers: bits of one unsigned set. */
export const DamageFlag = {
  MISS: 1,
  /** The elements of a transformed fighter. */
  METEOR: 2,
  ICE: 4,
  THUNDER: 8,
  POISON: 16384,
  /** Transformed by the dark series. */
  DARK_FORM: 16,
  CRIT: 64,
  /** The immortal companion's share. */
  FERE: 128,
  /** Life that the player regains. */
  REGAIN: 256,
  /** What the player takes. */
  TAKEN: 1024,
  PET: 2048,
  /** The realm's skill, whose share is `enc`. */
  REALM: 4096,
  FIRE: 8192,
  SWORD: 32768,
  MOUNT: 65536,
  COMBAT: 262144,
  SOUL: 1048576,
  SPIRIT: 2097152,
  WAR_SHIP: 4194304,
  GOD_WILL: 8388608,
  KNIFE: 16777216,
  WING: 33554432,
  SUIT: 67108864,
  /** The value of the hit is no damage. */
  SPECIAL: 536870912,
  MYTHICAL: 1073741824,
  INVULNERABLE: 2147483648,
} as const;

/** The kind of number for what others do, whatever it was. It lies above all flags. */
export const OF_OTHERS = 2 ** 32;

/** Whether a set has a flag. The highest one makes plain bit operations negative. */
export function hasFlag(flags: number, flag: number): boolean {
  return (flags & flag) !== 0;
}

export function withFlag(flags: number, flag: number): number {
  return (flags | flag) >>> 0;
}
