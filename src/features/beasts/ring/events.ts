import { GEvent } from '#core/tables/GEvent';

/** After these anything about the ring may look otherwise. */
export const RING_EVENTS = [GEvent.LORD_UPG, GEvent.LORD_TOTAL, GEvent.LORD_STAR_EAT, GEvent.GOODS_UPDATE];
