/*
 * Builds the mountain's sample tables from one list of names, in periods of seven lords with a
 * master each. The list is flattened into `days`, and a lord's position there gives his day, tid,
 * map, attributes and spoils. Lords, powers, spoils and maps must therefore walk `days` in the
 * same order, and a lord put in between shifts all who follow.
 */
import { type MapData, type Row, reserveIds, sequence } from '#content/define';
import { arenaMap } from '#content/maps';
import { powerAt } from '#content/powers';
import { StaticData } from '#core/tables/StaticData';
import { MOUNTAIN_MAP, SPOILS } from './rules.ts';

interface Lord {
  name: string;
  german: string;
  model: string;
}

const lord = (name: string, german: string, model: string): Lord => ({ name, german, model });

/** By periods; each day one more of them comes. */
const periods: readonly { master: Lord; lords: readonly Lord[] }[] = [
  {
    master: lord('Foot of the Mountain', 'Am Fuß des Berges', 'boss_bear_4'),
    lords: [
      lord('Toll Boar', 'Zolleber', 'boar_2'),
      lord('Second-Best Wolf', 'Zweitbester Wolf', 'wolf_3'),
      lord('Moss Sleeper', 'Moosschläfer', 'turtle_3'),
      lord('Echo Fox', 'Echofuchs', 'fox_4'),
      lord('Stair Counter', 'Stufenzähler', 'crane_3'),
      lord('Tired Golem', 'Müder Golem', 'golem_4'),
      lord('Gate Bear', 'Torbär', 'boss_bear_5'),
    ],
  },
  {
    master: lord('Clouded Steps', 'Wolkenstufen', 'boss_qilin_5'),
    lords: [
      lord('Fog Merchant', 'Nebelhändler', 'ghost_4'),
      lord('Left Rabbit', 'Linker Hase', 'rabbit_4'),
      lord('Right Rabbit', 'Rechter Hase', 'rabbit_6'),
      lord('Borrowed Tiger', 'Geliehener Tiger', 'tiger_5'),
      lord('Rope Spider', 'Seilspinne', 'spider_4'),
      lord('Unpaid Guard', 'Unbezahlter Wächter', 'demon_4'),
      lord('Qilin of the Steps', 'Qilin der Stufen', 'boss_qilin_5'),
    ],
  },
  {
    master: lord('Burning Summit', 'Brennender Gipfel', 'boss_dragon_7'),
    lords: [
      lord('Soot Lion', 'Rußlöwe', 'lion_5'),
      lord('Ember Ox', 'Glutochse', 'ox_5'),
      lord('Candle Ghost', 'Kerzengeist', 'ghost_5'),
      lord('Smoke Snake', 'Rauchschlange', 'snake_6'),
      lord('Ash General', 'Aschegeneral', 'demon_6'),
      lord('Last Witness', 'Letzter Zeuge', 'boss_phoenix_6'),
      lord('Flame Mountain Dragon', 'Drache des Flammenbergs', 'boss_dragon_7'),
    ],
  },
];

/**
 * Must equal the number of lords in each period: `spoils` finds the last lord by it, and
 * `recommended` the first one of a period.
 */
const WEEK = 7;
/**
 * A tid is 71_000 plus 1000 per earlier period plus the day. The days run on across periods, so
 * period 2 begins with 71_000 + 1000 + 8 = 72_008.
 */
const PERIOD = 1000;
const FIRST = 71_000;
const DAY = 6;
/** Tries of a day. */
const TRIES = 3;
/** Whoever has this VIP grade wins without going there, by periods. */
export const SPARED = [4, 5, 6] as const;

/**
 * The first of the ids for `powers`. A lord and his row meet because both add the same index to
 * it.
 */
const attributes = reserveIds('attrtemp', 'lords of the mountain');
/**
 * Maps count by day alone, without the period: the lord 72_008 is fought on map 71_008.
 */
const mapOf = (day: number) => FIRST + day;

/**
 * Day 1 gives chapter 16, day 7 gives 16 + 8 * 6 = 64, and day 21 gives 176.
 */
const ROAD = { from: 16, step: 8 };
/** The chapter that players have come to by a day. */
export const madeFor = (day: number): number => ROAD.from + ROAD.step * (day - 1);

/**
 * Here `index` starts again at 0 in each period, unlike the position in this list: Fog Merchant
 * has period 1 and index 0, but position 7.
 */
const days = periods.flatMap(({ lords }, period) => lords.map((one, index) => ({ ...one, period, index })));

/** The first of each thousand is the master of a period, and the others count by the days of the server. */
export const lords: Row[] = [
  ...periods.map(({ master }, period) => ({
    tid: FIRST + PERIOD * period,
    type: period + 1,
    pre: period + 1,
    name: master.name,
    res: master.model,
  })),
  ...days.map(({ name, model, period }, index) => ({
    tid: FIRST + PERIOD * period + index + 1,
    type: period + 1,
    pre: period + 1,
    name,
    res: model,
    icon: model,
    con: DAY,
    conval: index + 1,
    mapid: mapOf(index + 1),
    attrid: attributes + index,
    atkCo: TRIES,
  })),
];

/**
 * For day 8 madeFor is 72, so hp is 20_000 + 1500 * 72 = 128_000, and p3 is 5, the VIP grade of
 * the second period.
 */
export const powers: Row[] = sequence(attributes, days.length, (index) => ({
  hp: 20_000 + 1500 * madeFor(index + 1),
  p1: powerAt(madeFor(index + 1)),
  p3: SPARED[days[index].period],
}));

/** By periods, what their first lord asks for. */
export const recommended = periods.map((_, period) => powerAt(madeFor(WEEK * period + 1)));

const { ENCHANT_STONE, EUQIP_EVO, IMM_41, TID_GOLD_ID, TID_GOODS_1, TID_GOODS_2 } = StaticData;
/**
 * Taken in turn within a period: index 4 starts over with TID_GOODS_2.
 */
const GOODS = [TID_GOODS_2, TID_GOODS_1, ENCHANT_STONE, IMM_41] as const;

/**
 * The keys repeat the tid formula of `lords` and must change with it. Day 8 has place 7: its key
 * is "3_72008", and it brings 2 + 2 * 1 = 4 of TID_GOODS_2 and 1500 + 500 * 7 = 5000 of
 * TID_GOLD_ID.
 */
export const spoils: Record<string, string> = Object.fromEntries(
  days.map(({ period, index }, place) => {
    // The last lord of a period gives EUQIP_EVO in place of the goods in turn: 2, 3 and 4 pieces
    // by periods.
    const isLast = index === WEEK - 1;
    const goods = isLast ? `${EUQIP_EVO},${2 + period}` : `${GOODS[index % GOODS.length]},${2 + 2 * period}`;
    return [
      `${SPOILS}_${FIRST + PERIOD * period + place + 1}`,
      `${goods}|${TID_GOLD_ID},${1500 + 500 * place}`,
    ];
  }),
);

/**
 * The keys are the `mapid` values of the lords, one map for each day.
 */
export const maps: Record<number, MapData> = Object.fromEntries(
  days.map((_, index) => [mapOf(index + 1), arenaMap(mapOf(index + 1), MOUNTAIN_MAP)]),
);

/**
 * The English name is the key, so two lords of the same name would share the later one's
 * translation.
 */
export const phrases: Record<string, string> = Object.fromEntries(
  periods.flatMap(({ master, lords }) => [master, ...lords].map(({ name, german }) => [name, german])),
);
