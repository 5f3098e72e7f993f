import { plentyAt, valueAt } from '#content/powers';
import type { Amount } from '#core/goods/enough';
import type { Rolls } from '#core/seededRandom';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { StaticData } from '#core/tables/StaticData';
import type { ItemTemp } from '#core/tables/templates';
import type { Player } from '../Player.ts';
import { role } from './records.ts';
import { templates } from './templates.ts';

/** Goods that a feature lets foes leave. */
export interface Drop {
  /** One of these at a time. */
  goods: readonly number[];
  /** From this chapter on, and up to that one. */
  from: number;
  to?: number;
  /** How often, in percent, a group of foes on the road leaves it, and the boss of a chapter. See `SPARING`. */
  road?: number;
  boss?: number;
  count?: number;
}

declare module '../defineWorld.ts' {
  interface WorldFeature {
    /** What the foes of the chapters leave besides coins, gear and materials. */
    drops?: readonly Drop[];
    /** How many more coins they leave this player, in tenths of a percent. */
    coins?: (player: Player) => number;
  }
}

/** Goods are of a kind, by the first digits of their ids. */
const kindOf = ({ tid }: ItemTemp) => Math.floor(tid / 100_000);
const BOX = 5001;
const SPIRIT_STONES = 3001;

/** How often gear of the qualities from 1 on falls, compared with each other. */
const QUALITIES = [30, 30, 20, 11, 6, 2.5, 0.4, 0.1];
/**
 * The odds of a `Drop` shrink to this share in later chapters. More kinds of goods fall there, while the power that is
 * needed rises as evenly as before: with full odds players would soon be far too strong for the road. Goods that only one
 * chapter leaves keep their odds.
 */
const SPARING = [
  [1, 1],
  [25, 1],
  [45, 0.65],
  [100, 0.55],
  [130, 0.25],
  [180, 0.1],
  [240, 0.08],
  [400, 0.08],
] as const;
/** Each chapter makes good gear a little more likely. */
const BETTER = 0.01;

const items = Object.values(templates.itemtemp ?? {});
const ofKind = (...kinds: readonly number[]) => items.filter((item) => kinds.includes(kindOf(item)));
const boxes = ofKind(BOX);
/** Goods that fall everywhere, the best ones as often as the others. */
export const common = [
  ...ofKind(SPIRIT_STONES),
  ...items.filter(({ tid }) => tid === StaticData.TID_GOODS_2),
];
export const isCommon = (goods: number): boolean => common.some(({ tid }) => tid === goods);
const gear = new Map(GoodsSonList.EQUIP_TYPE_ARRAY.map((kind) => [kind, ofKind(kind)]));

/**
 * Goods of which better ones join the others from chapter to chapter, those of the lowest chapter first. However many
 * there are, one falls as often as `odds` say.
 */
export function risingDrops(
  goods: readonly { tid: number; from: number }[],
  odds: Pick<Drop, 'road' | 'boss' | 'count'>,
): Drop[] {
  const rising = goods.toSorted((a, b) => a.from - b.from);
  return rising.map(({ from }, index) => ({
    goods: rising.slice(0, index + 1).map(({ tid }) => tid),
    from,
    to: (rising[index + 1]?.from ?? Number.POSITIVE_INFINITY) - 1,
    ...odds,
  }));
}

/**
 * One of each for sure when it first can fall, those of the same chapter so many `apart`: what takes a whole set would never
 * begin by luck.
 */
export const firstDrops = (goods: readonly { tid: number; from: number }[], apart = 1): Drop[] =>
  goods.map(({ tid, from }, index) => {
    const chapter = from + apart * goods.slice(0, index).filter((other) => other.from === from).length;
    return { goods: [tid], from: chapter, to: chapter, boss: 100 };
  });

/** What a group of foes leaves behind: coins, often a piece of gear, now and then more. */
export function roadDrops(player: Player, rolls: Rolls): Amount[] {
  const { chapter } = role(player);
  const coins = {
    tid: StaticData.TID_GOLD_ID,
    count: withBonus(player, (60 + 12 * chapter) * rolls.between(0.8, 1.2)),
  };
  const goods = [coins];
  if (rolls.chance(55)) goods.push(one(gearDrop(player, chapter, rolls)));
  if (rolls.chance(25)) goods.push(many(chapter, pick(common, rolls)?.tid, 1 + rolls.index(3)));
  if (rolls.chance(6)) goods.push(one(pick(boxes, rolls)));
  return [...goods, ...featureDrops(player, chapter, rolls, 'road')].filter(({ tid }) => tid);
}

/** The boss of a chapter leaves good gear, and a box. */
function sureDrops(player: Player, rolls: Rolls, chapter = role(player).chapter): Amount[] {
  return [
    { tid: StaticData.TID_GOLD_ID, count: withBonus(player, 800 + 150 * chapter) },
    one(gearDrop(player, chapter, rolls, 3)),
    one(gearDrop(player, chapter, rolls, 2)),
    one(pick(boxes, rolls)),
    many(chapter, pick(common, rolls)?.tid, 3),
  ].filter(({ tid }) => tid);
}

/** The same with what features have him leave now and then. */
export function bossDrops(player: Player, rolls: Rolls): Amount[] {
  const { chapter } = role(player);
  const more = featureDrops(player, chapter, rolls, 'boss').filter(({ tid }) => tid);
  return [...sureDrops(player, rolls), ...more];
}

/** What comes of a chapter that the player leaps over: what its boss always leaves, and what features begin with there. */
export function leaptDrops(player: Player, rolls: Rolls, chapter: number): Amount[] {
  const firsts = featureDrops(player, chapter, rolls, 'boss', isFirst).filter(({ tid }) => tid);
  return [...sureDrops(player, rolls, chapter), ...firsts];
}

/** The boss of this chapter alone leaves it for sure. */
const isFirst = ({ from, to, boss }: Drop) => from === to && boss === 100;

/** So many coins, and what cards and the like add to them. */
export function withBonus(player: Player, coins: number): number {
  const bonus = player.game.contributions('coins').reduce((sum, more) => sum + more(player), 0);
  return Math.round(coins * (1 + bonus / 1000));
}

/** Hundreds of features leave something. */
const joined = new WeakMap<object, readonly Drop[]>();

function allDrops({ game }: Player): readonly Drop[] {
  const drops = game.contributions('drops');
  const all = joined.get(drops) ?? drops.flat();
  joined.set(drops, all);
  return all;
}

function featureDrops(
  player: Player,
  chapter: number,
  rolls: Rolls,
  foe: 'road' | 'boss',
  isLeft: (drop: Drop) => boolean = () => true,
): Amount[] {
  const share = valueAt(SPARING, chapter);
  return allDrops(player)
    .filter(isLeft)
    .filter(({ from, to = Number.POSITIVE_INFINITY }) => from <= chapter && chapter <= to)
    .filter((drop) => rolls.chance((drop[foe] ?? 0) * (drop.from === drop.to ? 1 : share)))
    .map(({ goods, count = 1 }) => many(chapter, pick(goods, rolls), count));
}

/** A piece for any slot that the player can just wear. */
function gearDrop(player: Player, chapter: number, rolls: Rolls, least = 1): ItemTemp | undefined {
  const { grade } = role(player);
  const pieces = [...gear.values()][rolls.index(gear.size)].filter(
    ({ needgrade = 0, step }) => needgrade <= grade && !step,
  );
  const level = Math.max(...pieces.map(({ needgrade = 0 }) => needgrade));
  const quality = qualityOf(rolls, least, chapter);
  return pieces.find(({ needgrade = 0, qua }) => needgrade === level && qua === quality);
}

function qualityOf(rolls: Rolls, least: number, chapter: number): number {
  const weights = QUALITIES.map((weight, index) =>
    index + 1 < least ? 0 : weight * (1 + BETTER * chapter * index),
  );
  const sums = weights.map((_, index) => weights.slice(0, index + 1).reduce((sum, weight) => sum + weight));
  const roll = rolls.roll(sums.at(-1));
  return 1 + sums.findIndex((sum) => roll < sum);
}

const pick = <T>(list: readonly T[], rolls: Rolls): T | undefined => list[rolls.index(list.length)];
const one = (item: ItemTemp | undefined): Amount => ({ tid: item?.tid ?? 0, count: 1 });
/** What is raised with it costs more from chapter to chapter. */
const many = (chapter: number, tid = 0, count = 1): Amount => ({
  tid,
  count: Math.round(count * plentyAt(chapter)),
});
