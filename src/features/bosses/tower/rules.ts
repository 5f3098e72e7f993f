import { StaticData } from '#core/tables/StaticData';

/** The type of the maps on which floors are won. */
export const TOWER_MAP = 5;

/** What the tower is asked, beside the boxes along the way. */
export const TowerOp = { FIGHT: 3, PASSED: 4, RAID: 5, WIN: 6 } as const;

/** So many times as strong as a floor asks for, and it is won without its map. */
export const SUPERIOR = 2.25;

/** The boxes along the way, by their kind. */
export const BOX = 101;

/** What a raid brings for each floor. */
export const RAID = `${StaticData.TID_GOLD_ID},15000|301701601,2|101101401,5000`;

/** The previews of mounts that wait on floors. */
export const MOUNTS = 60;
