import { GEvent } from '#core/tables/GEvent';

/** After these anything about the hallows may look otherwise. */
export const HALLOW_EVENTS = [
  GEvent.HALLOW_SELF,
  GEvent.HALLOW_PART,
  GEvent.HALLOW_TOTAL,
  GEvent.GOODS_UPDATE,
];
