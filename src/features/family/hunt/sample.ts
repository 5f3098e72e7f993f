import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { HUNT_BOX, HUNT_MAP_ID, HUNT_PLACES, quarryType } from './scene.ts';

const { TID_JADE_ID: JADE, TID_GOLD_ID: COINS, TID_POINT_ID: POINTS, EUQIP_EVO, ENCHANT_STONE } = StaticData;

/** What runs on the hunting ground: what each leaves to all hunters (`pre`), and what it counts (`grade`). */
export const quarry: Row[] = [
  { name: 'Bristleback', res: 'boar_5', grade: 10, pre: `${COINS},1500|${ENCHANT_STONE},1` },
  { name: 'Moss Bear', res: 'bear_4', grade: 20, pre: `${COINS},2500|${ENCHANT_STONE},2` },
  { name: 'Ember Tiger', res: 'boss_tiger_5', grade: 40, pre: `${COINS},4000|${EUQIP_EVO},1|${POINTS},5` },
].map((beast, index) => ({
  tid: HUNT_MAP_ID + index,
  type: quarryType(index),
  mapid: HUNT_MAP_ID,
  ...beast,
}));

/** For the first three, and the rest of the twenty. */
const WEEK = [80, 60, 45, 30, 15];
const prizeOf = (place: number) => WEEK[place <= 3 ? place - 1 : place <= 10 ? 3 : 4];

export const previews = Object.fromEntries(
  Array.from({ length: HUNT_PLACES }, (_, index) => [
    `${HUNT_BOX}_${index + 1}`,
    `${JADE},${prizeOf(index + 1)}|${ENCHANT_STONE},${prizeOf(index + 1) / 5}`,
  ]),
);

const firstLetter = reserveIds('noticetemp', 'family_hunt');
export const letter = { title: firstLetter, text: firstLetter + 1 };
export const letters: Row[] = ['The hunt', 'This week your family has hunted its way to place {0}.'].map(
  (text, index) => ({ tid: firstLetter + index, text }),
);
