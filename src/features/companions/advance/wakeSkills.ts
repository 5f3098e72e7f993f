/** A skill that wakes as a companion advances. */
export interface WakeSkill {
  /** The companion type. */
  subType: number;
  /** The skin. */
  sonType: number;
  /** The advance that wakes it. */
  grade: number;
}

export const WAKE_QUALITY = 5;
