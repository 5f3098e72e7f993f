import { type MapData, type Row, reserveIds, sequence } from '#content/define';
import { arenaMap } from '#content/maps';
import { StaticData } from '#core/tables/StaticData';
import { BOSSES, PLACES, Preview, SCORE, tower, WUSHEN_MAP, WUSHEN_MAP_ID } from './rules.ts';

const { TID_JADE_ID: JADE, TID_GOLD_ID: COINS, TID_POINT_ID: GOLD, EUQIP_EVO, ENCHANT_STONE } = StaticData;
const { FENG_HUANG_HUO, IMM_41 } = StaticData;

const NAMES = ['War God of the Gate', 'War God of the Stairs', 'War God of the Bell'] as const;
export const MODELS = ['boss_tiger_5', 'boss_bear_7', 'boss_dragon_5'] as const;

const STARTS = 6;
const REACH = 260;

const attributes = reserveIds('attrtemp', 'league tower');
const firstBoss = reserveIds('wushenboss', 'league tower');

/** Only the first one says where the fights are, and what all storeys count from. */
export const bosses: Row[] = sequence(firstBoss, BOSSES, (index) => ({
  name: NAMES[index],
  res: MODELS[index],
  mapid: WUSHEN_MAP_ID,
  attrid: attributes,
}));

/** Its fighters begin at places around the boss. */
function ringMap(): MapData {
  const map = arenaMap(WUSHEN_MAP_ID, WUSHEN_MAP);
  const [boss] = map.role.nodes[0].paths;
  const starts = Array.from({ length: STARTS }, (_, index) => {
    const angle = ((index + 0.5) / STARTS) * Math.PI * 2;
    return {
      x: Math.round(boss.x + REACH * Math.cos(angle)),
      y: Math.round(boss.y + 0.6 * REACH * Math.sin(angle)),
    };
  });
  return { ...map, role: { nodes: starts.map((start) => ({ paths: [start, boss] })) } };
}
export const bossMap = ringMap();

/** Life of the boss on a storey, as the tower shows it. */
export const lifeOn = (storey: number): number => 200_000 + 20_000 * storey;
export const storeys: Row[] = sequence(attributes + 1, tower.storeys, (index) => ({ hp: lifeOn(index + 1) }));

const previews = (type: number, count: number, goods: (id: number) => string): Record<string, string> =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`${type}_${index + 1}`, goods(index + 1)]));

/** Every fifth storey has something better. */
export const storeyGoods = (storey: number): string =>
  storey % 5
    ? `${SCORE},${4 + storey}|${COINS},${2000 + 200 * storey}`
    : `${SCORE},${10 + 2 * storey}|${EUQIP_EVO},${storey / 5}|${ENCHANT_STONE},${storey}`;

/** What every fight brings, however it ends. */
export const fightGoods = `${SCORE},5|${COINS},3000`;

const TREASURES = [
  `${GOLD},80|${SCORE},100|${ENCHANT_STONE},20`,
  `${GOLD},200|${SCORE},200|${FENG_HUANG_HUO},5`,
  `${GOLD},100|${SCORE},150|${EUQIP_EVO},6`,
];
export const TREASURE_KINDS = TREASURES.length;
export const treasureGoods = (kind: number): string => TREASURES[kind - 1];

export const playerPrize = (place: number): string =>
  `${SCORE},${Math.round(320 / (place + 1))}|${JADE},${Math.round(160 / (place + 1))}`;
/** For everybody who has fought for one of the first leagues. */
export const PRIZED_LEAGUES = 3;
export const leaguePrize = (place: number): string => `${SCORE},${120 / place}|${IMM_41},${6 / place}`;

/** What a peach of a grade is worth. */
export const peachGoods = (grade: number): string =>
  `${SCORE},${6 * grade}|${COINS},${2500 * grade}|${GOLD},${3 * grade}`;

export const leaguePreviews: Record<string, string> = {
  ...previews(Preview.STOREY, tower.storeys, storeyGoods),
  ...previews(Preview.TREASURE, TREASURE_KINDS, treasureGoods),
  ...previews(Preview.PLAYERS, PLACES, playerPrize),
  ...previews(Preview.LEAGUES, PRIZED_LEAGUES, leaguePrize),
};

const firstLetter = reserveIds('noticetemp', 'league');
export const placeLetter = { title: firstLetter, text: firstLetter + 1 };
export const leagueLetter = { title: firstLetter, text: firstLetter + 2 };
export const letters: Row[] = [
  'The climb is over',
  'You hold place {0} among all who have climbed the tower.',
  'Your league holds place {0} in the tower. This is your share.',
].map((text, index) => ({ tid: firstLetter + index, text }));

/** What the seats are called, by their numbers. */
export const TITLES = ['Master', 'Vice Master', 'Left Guardian', 'Right Guardian', 'Flag Bearer'] as const;
