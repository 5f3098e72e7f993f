/** The types of the timed actions. */
export const ActionConst = {
  REPEL: 1,
  JUMP: 2,
  SPRINT: 3,
  FLASH: 4,
  DIE: 5,
  SHAKE: 6,
  BIG_SHAKE: 7,
  SLOW_DOWN: 8,
  SPEED_UP: 9,
  MOVE: 10,
  ACTION_TELEPORT: 11,
} as const;
