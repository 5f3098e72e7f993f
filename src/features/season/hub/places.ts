import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { recordOf } from '../core/records.ts';

export const HUB = 'SeasonFrame';

/** What a place of the season is called, what lies there, and the screen or tab behind it. */
interface Place {
  label:
    | 'season_login'
    | 'season_sign'
    | 'season_copy'
    | 'season_boss'
    | 'season_charge'
    | 'season_shop'
    | 'season_tasks'
    | 'season_order'
    | 'season_rank';
  relic: string;
  opens: string;
}

const order: Place = { label: 'season_order', relic: 'banner', opens: 'SeasonWarRewardView' };

/** By the types of their records, in the order in which they stand on the season's screen. */
const PLACES: readonly (readonly [type: number, place: Place])[] = [
  [30513, { label: 'season_login', relic: 'gift', opens: 'SeasonLoginFrame' }],
  [30514, { label: 'season_sign', relic: 'wax-seal', opens: 'SeasonSignFrame' }],
  [30520, order],
  [30530, order],
  [30515, { label: 'season_copy', relic: 'cloud', opens: 'SeasonCopyView' }],
  [30516, { label: 'season_boss', relic: 'horn', opens: 'SeasonBossView' }],
  [30519, { label: 'season_tasks', relic: 'scrolls', opens: 'SeasonTaskFrame' }],
  [30518, { label: 'season_shop', relic: 'purse', opens: 'SeasonShopFrame' }],
  [30517, { label: 'season_charge', relic: 'chest', opens: 'SeasonChargeFrame' }],
  [30521, { label: 'season_rank', relic: 'crown', opens: 'SeasonRankFrame' }],
];
const places = new Map(PLACES);
const CHARGE = 30517;

export const placeOf = ({ type }: FunnyVo): Place | undefined => places.get(type);

/** What lies there, by the type of the record or a name that the server gives. */
export const pictureOf = (name: number | string): string =>
  `relic/${places.get(Number(name))?.relic ?? name}.png`;

/** The records of the places that are there now. */
export function openPlaces(): FunnyVo[] {
  const found = new Map<string, FunnyVo>();
  for (const [type, { opens }] of PLACES) {
    const record = recordOf(type);
    if (record?.isExist) found.set(opens, record);
  }
  return [...found.values()];
}

/** Whether something waits there. What recharging has brought only this screen tells. */
export const isWaiting = (record: FunnyVo): boolean =>
  App.funny.checkSeasonBtnRedPoint(record) || (record.type === CHARGE && record.hasReceiveBag);

/** Leads there, and afterwards back to the season. */
export function enterPlace(record: FunnyVo): void {
  const place = placeOf(record);
  if (place) App.ui.openObiterClose(place.opens, HUB);
}
