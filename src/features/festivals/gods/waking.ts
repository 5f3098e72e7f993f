import { GEvent } from '#core/tables/GEvent';

/** After these a member of a group may be awake. */
export const WAKING = [
  ...[GEvent.IMM_INFO_UPDATE, GEvent.SOUL_GUIDE_INFO_UPDATE, GEvent.SOUL_BONE_STEP_INFO],
  ...[GEvent.HANDBOOK_UPDATE, GEvent.KNIGHT_STAR_UPDATE, GEvent.GOD_WILL_INFO],
] as const;
