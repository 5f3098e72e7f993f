import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';

/** What changes how far children are, and how far they could be. */
export const CHILD_EVENTS = [
  ...HELD_EVENTS,
  GEvent.CHILD_GROW_UPDATE,
  GEvent.CHILD_INFO_UPDATE,
  GEvent.CHILD_SKILL_UPGRADE,
  GEvent.CHILD_SKIN_UPGRADE,
  GEvent.CHILD_UPGRADE,
];
