/*
 * Builds the default goals as JSON strings and the level rewards as a table of keys. Goods are
 * written as `id,amount` joined by `|`. First kills are computed: index 0 gives boss 61001 with 50
 * jade, 5 stones, 1 star and a sum of 0, which means no limit; index 5 gives 66001 with 175 jade,
 * 20 stones, 6 stars and 20 rewards for all.
 */
import { StaticData } from '#core/tables/StaticData';

/**
 * Short names for the ids that go into the goods strings below. In levelRewards the stones are
 * used at even places, so `1 + place / 2` stays whole: place 0 gives 1 stone and place 2 gives 2.
 */
const {
  ENCHANT_STONE: STONE,
  EUQIP_EVO,
  FENG_HUANG_HUO,
  IMM_41,
  TID_FASHION_ID: CLOTH,
  TID_GOLD_ID: COINS,
  TID_JADE_ID: JADE,
  TID_STAR_1: STAR,
} = StaticData;

/** Goals by their numbers, from 1 on. */
const numbered = <Goal extends object>(goals: readonly Goal[]): string =>
  JSON.stringify(Object.fromEntries(goals.map((goal, index) => [index + 1, goal])));

/**
 * Turns pairs into goals with target and rewardStr, which needOf and goodsOf read where c and ward
 * are absent. The first pair of new_server_1 becomes goal 1 with a target of 1000.
 */
const stages = (goals: readonly (readonly [target: number, rewardStr: string])[]): string =>
  numbered(goals.map(([target, rewardStr]) => ({ target, rewardStr })));

/** The bosses of tales: one of each group, and of the later ones only so many rewards. */
const firstKills = Object.fromEntries(
  [0, 300, 200, 100, 50, 20].map((sum, index) => [
    (61 + index) * 1000 + 1,
    { ward: `${JADE},${50 + 25 * index}|${STONE},${5 + 3 * index}|${STAR},${1 + index}`, sum },
  ]),
);

/** The first goals are within reach in the first hour. */
export const settings = {
  open_carnival_boss: JSON.stringify(firstKills),
  open_carnival_equip: numbered([
    { ward: `${COINS},5000|${STONE},2`, c: 4, p: 2 },
    { ward: `${COINS},10000|${STONE},4`, c: 8, p: 3 },
    { ward: `${JADE},60|${STONE},8`, c: 8, p: 4, sum: 500 },
    { ward: `${JADE},120|${EUQIP_EVO},2`, c: 10, p: 5, sum: 200 },
    { ward: `${JADE},200|${STAR},3`, c: 10, p: 6, sum: 50 },
  ]),
  open_carnival_godequip: numbered([
    { ward: `${JADE},50|${EUQIP_EVO},1`, c: 1, p: 1 },
    { ward: `${JADE},100|${EUQIP_EVO},2`, c: 4, p: 1, sum: 300 },
    { ward: `${JADE},150|${EUQIP_EVO},4`, c: 8, p: 1, sum: 100 },
  ]),
  open_carnival_suiquip: numbered(
    [30, 60, 90, 120, 150, 200].map((jade, index) => ({ ward: `${JADE},${jade}|${CLOTH},${5 + 3 * index}` })),
  ),
  open_carnival_faction: JSON.stringify({ ward: `${JADE},100|${STONE},6|${CLOTH},10` }),
  open_carnival_sanjie: JSON.stringify({ ward: `${JADE},150|${STAR},2|${IMM_41},5` }),
  open_carnival_kill: numbered([
    { c: 5, ward: `${COINS},10000|${STONE},2` },
    { c: 15, ward: `${JADE},60|${STONE},4` },
    { c: 40, ward: `${JADE},120|${FENG_HUANG_HUO},2` },
    { c: 80, ward: `${JADE},200|${STAR},2` },
  ]),
  new_server_1: stages([
    [1000, `${COINS},5000|${STONE},1`],
    [2500, `${COINS},20000|${STONE},3`],
    [5000, `${JADE},80|${EUQIP_EVO},1`],
    [10_000, `${JADE},150|${STAR},2`],
  ]),
  new_server_2: stages([
    [300, `${COINS},5000|${STONE},1`],
    [1500, `${COINS},20000|${IMM_41},2`],
    [5000, `${CLOTH},10|${EUQIP_EVO},1`],
    [15_000, `${FENG_HUANG_HUO},5|${STAR},2`],
  ]),
  new_server_3: stages([
    [10, `${COINS},5000|${STONE},1`],
    [50, `${COINS},20000|${STONE},3`],
    [150, `${JADE},100|${EUQIP_EVO},1`],
  ]),
  new_server_4: [10, 20, 30, 45, 60, 80, 100, 120],
};

/** For everybody, and for owners of the gold card. */
export const levelRewards: Record<string, string> = Object.fromEntries(
  settings.new_server_4.flatMap((_, place) => [
    [`156_${place + 1}_0`, place % 2 ? `${JADE},${10 + 5 * place}` : `${STONE},${1 + place / 2}`],
    [`156_${place + 1}_1`, place % 2 ? `${EUQIP_EVO},1` : `${JADE},${30 + 10 * place}`],
  ]),
);
