/*
 * Builds the event's sample data by rule from a few short tables: guards, their maps and powers,
 * the spoils of each stage and the prizes of each wheel. Stages count from 0 to 49 through all
 * copies, and every id or key is derived from that number, so guards, maps and previews fit
 * together.
 */
import { type MapData, type Row, reserveIds, sequence } from '#content/define';
import { arenaMap } from '#content/maps';
import { powerAt } from '#content/powers';
import { StaticData } from '#core/tables/StaticData';
import { COPIES, MOUSE_MAP, prizeKey, SECOND, STAGES, spoilsKey } from './rules.ts';

/** Turns the wheels of cheese. Each copy's stages leave as many as its wheel takes. */
export const CRUMB = 306_701_601;

/** Who stands on the steps of a tunnel, and who at its end. */
const guards = [
  ['Crumb Counter', 'Krümelzähler', 'slime_2'],
  ['Sleepy Cat', 'Müde Katze', 'tiger_2'],
  ['Trap Setter', 'Fallensteller', 'spider_3'],
  ['Left Whisker', 'Linkes Barthaar', 'fox_3'],
  ['Right Whisker', 'Rechtes Barthaar', 'fox_4'],
  ['Rind Golem', 'Rindengolem', 'golem_4'],
  ['Pantry Ghost', 'Speisekammergeist', 'ghost_4'],
  ['Sack Carrier', 'Sackträger', 'ox_4'],
  ['Tail of the Boss', 'Schwanz des Chefs', 'snake_5'],
] as const;
/**
 * One for each copy, in order; he stands on its tenth stage, after the nine guards above.
 */
const masters = [
  ['Copper Mouse', 'Kupfermaus', 'boss_goldrat_3'],
  ['Silver Mouse', 'Silbermaus', 'boss_goldrat_4'],
  ['Mouse in Boots', 'Maus in Stiefeln', 'boss_goldrat_5'],
  ['Grandmother Mouse', 'Großmutter Maus', 'boss_goldrat_6'],
  ['Gold Mouse', 'Goldmaus', 'boss_goldrat_7'],
] as const;

const ALL = COPIES * STAGES;
const FIRST = 942_001;
const attributes = reserveIds('attrtemp', 'guards of the gold mouse');

/** By variants of the event: the chapter of the players who just beat the first guard, and how many come with each. */
const ROADS = [
  [22, 2],
  [50, 4.5],
] as const;
/**
 * Variant 1 runs from 22 to 22 + 2 * 49 = 120. Variant 2 starts at 50, and its half steps are
 * rounded: stage 1 gives 54.5 and so 55.
 */
export const madeFor = (variant: number, stage: number): number => {
  const [from, step] = ROADS[variant === SECOND ? 1 : 0];
  return Math.round(from + step * stage);
};

/**
 * The list of guards has no tenth entry, so stage 9 falls through to the first master and stage 49
 * to the fifth. A tenth guard would push the masters out.
 */
const whoAt = (stage: number) => guards[stage % STAGES] ?? masters[Math.floor(stage / STAGES)];

/**
 * The order counts, as guardOf finds a guard by his stage's place in the list.
 */
export const bosses: Row[] = sequence(FIRST, ALL, (stage) => {
  const [name, , res] = whoAt(stage);
  return { name, res, mapid: FIRST + stage, attrid: attributes + stage };
});

/** "stage,power" of all stages. */
export const powersOf = (variant: number): [stage: number, power: number][] =>
  Array.from({ length: ALL }, (_, stage) => [stage + 1, powerAt(madeFor(variant, stage))]);

/**
 * The keys are the same numbers as the guards' mapid, and MOUSE_MAP is the kind that the feature
 * registers.
 */
export const maps: Record<number, MapData> = Object.fromEntries(
  Array.from({ length: ALL }, (_, stage) => [FIRST + stage, arenaMap(FIRST + stage, MOUSE_MAP)]),
);

const { ENCHANT_STONE, EUQIP_EVO, FENG_HUANG_HUO, IMM_41, TID_GOLD_ID, TID_JADE_ID } = StaticData;
const { TID_GOODS_1, TID_GOODS_2 } = StaticData;
const GOODS = [TID_GOODS_2, TID_GOODS_1, ENCHANT_STONE] as const;

/**
 * Stage 13 is in copy 2: it leaves 2 crumbs, 2 of TID_GOODS_1 (13 % 3 is 1) and 1200 of
 * TID_GOLD_ID. A master leaves EUQIP_EVO instead of the changing goods.
 */
const spoils = Array.from({ length: ALL }, (_, stage) => {
  const copy = Math.floor(stage / STAGES) + 1;
  const goods = stage % STAGES === STAGES - 1 ? `${EUQIP_EVO},${copy}` : `${GOODS[stage % 3]},${copy}`;
  return [spoilsKey(stage), `${CRUMB},${copy}|${goods}|${TID_GOLD_ID},${600 * copy}`];
});

/** The wedges of a wheel, for its copy. */
const wedges = (worth: number): string[] => [
  `${TID_JADE_ID},${20 * worth}`,
  `${TID_GOLD_ID},${3000 * worth}`,
  `${TID_GOODS_2},${3 * worth}`,
  `${ENCHANT_STONE},${worth}`,
  `${TID_GOODS_1},${2 * worth}`,
  `${FENG_HUANG_HUO},${Math.ceil(worth / 3)}`,
  `${TID_GOLD_ID},${5000 * worth}`,
  `${IMM_41},${2 * worth}`,
  `${EUQIP_EVO},${worth}`,
  `${TID_GOODS_2},${5 * worth}`,
];

/**
 * Worth is index + variant, so copy 1 of the second variant has the prizes of copy 2 in the first.
 * There must be as many wedges as STAGES, since the wheel asks for places 1 to 10.
 */
const prizes = [1, SECOND].flatMap((variant) =>
  Array.from({ length: COPIES }, (_, index) =>
    wedges(index + variant).map((goods, place) => [prizeKey(variant, index + 1, place + 1), goods]),
  ).flat(),
);

/**
 * Spoils and prizes can share one table because their keys begin differently, with 609 and 605.
 */
export const previews: Record<string, string> = Object.fromEntries([...spoils, ...prizes]);

export const phrases: Record<string, string> = Object.fromEntries(
  [...guards, ...masters].map(([name, german]) => [name, german]),
);
