/**
 * Directions, parts and poses of the figures. Opposite directions differ by 4. Only the five up to `T_T` are drawn;
 * those from `L_T` on face left and mirror their right twin.
 */
export const AvatarConsts = {
  B_B: 1,
  R_B: 2,
  R_R: 3,
  R_T: 4,
  T_T: 5,
  L_T: 6,
  L_L: 7,
  L_B: 8,
  DIR_NUM: 8,

  PART_BODY: 'body',
  PART_WEAPON: 'weapon',
  PART_WING: 'wing',
  PART_MOUNT: 'mount',
  PART_SOUL: 'soul',
  PART_CLOAK: 'cloak',

  ACTION_STAND: 'stand',
  ACTION_WALK: 'run',
  ACTION_ATTACK: 'attack',
  ACTION_ATTACK_III: 'attack3',
  ACTION_ROTATE: 'rotate',
  ACTION_HIT: 'hit',
  ACTION_DIE: 'die',

  /** Milliseconds until a role, or a monster, ends its attack. */
  TIME_ATTACK: 600,
  TIME_ATTACK_NPC: 800,
} as const;
