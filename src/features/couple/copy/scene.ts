import { ownNumber } from '#core/reserve';
import { StaticData } from '#core/tables/StaticData';

/** The type of the map, and the map itself. */
export const CP_COPY_MAP = 922;
export const copyMap = CP_COPY_MAP * 1000 + 1;

/** Tells a player that his partner goes there, and waits for him. */
export const BRIDGE_CALL = ownNumber('message', 'call to the bridge of magpies');

/** Tries a day, and how many more can be had. */
export const DAILY_TRIES = 2;
export const MORE_TRIES = 3;
const PER_PURCHASE = 30;

/** What the next try costs when so many were bought today. */
export const tryPrice = (bought: number) => ({
  tid: StaticData.TID_POINT_ID,
  count: PER_PURCHASE * (bought + 1),
});

/** Seconds for all waves. */
export const LASTS = 300;
