import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { RAT_PLACES, RatPreview } from './scene.ts';

const { TID_JADE_ID: JADE, TID_GOLD_ID: COINS, TID_POINT_ID: POINTS, EUQIP_EVO, ENCHANT_STONE } = StaticData;

/** What a fight brings in which so many rats have run away or fallen. */
export const lootOf = (level: number): string => {
  const great = Math.floor(level / 5);
  return `${COINS},${1200 * level}|${ENCHANT_STONE},${Math.ceil(level / 2)}${great ? `|${EUQIP_EVO},${great}` : ''}`;
};

/** For the thresholds of the day's damage, in their order. */
const DAMAGE = [
  `${COINS},5000|${POINTS},10`,
  `${ENCHANT_STONE},4|${JADE},10`,
  `${EUQIP_EVO},1|${JADE},15`,
  `${EUQIP_EVO},2|${JADE},20`,
  `${EUQIP_EVO},3|${JADE},30`,
];

/** For the first three, and the rest of the twenty. */
const WEEK = [80, 60, 45, 30, 15];
export const prizeOf = (place: number): string => {
  const prize = WEEK[place <= 3 ? place - 1 : place <= 10 ? 3 : 4];
  return `${JADE},${prize}|${COINS},${400 * prize}`;
};

export const previews = Object.fromEntries([
  ...DAMAGE.map((goods, index) => [`${RatPreview.DAMAGE}_${index + 1}`, goods]),
  ...Array.from({ length: RAT_PLACES }, (_, index) => [
    `${RatPreview.RANK}_${index + 1}`,
    prizeOf(index + 1),
  ]),
]);

const firstLetter = reserveIds('noticetemp', 'gold_rat');
export const letter = { title: firstLetter, text: firstLetter + 1 };
export const letters: Row[] = [
  'The gold rat',
  'It has left the land, and you hold place {0} of its hunters.',
].map((text, index) => ({ tid: firstLetter + index, text }));
