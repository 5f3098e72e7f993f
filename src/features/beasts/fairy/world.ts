import { Bag } from '#core/goods/bags';
import { addAttributes } from '#core/growth/attributes';
import { type Rolls, seededRandom } from '#core/seededRandom';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import {
  discard,
  give,
  goodsTemplate,
  hasRoom,
  pay,
  rewrite,
  type Stack,
  stackIn,
  stacksOf,
} from '#server/core/bag';
import { counters, role, tellAttributes } from '#server/core/records';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, whole } from '#server/values';
import { FairyOp } from './FairyOp.ts';
import { itemGives } from './gives.ts';
import { FAIRY, idsOf, LOCKED, lockLimit, lockPrice, meltPoints, nextQuality, slotsOf } from './merging.ts';
import {
  FAIRY_CHAPTER,
  fairyTrail,
  ofQuality,
  raiseRoll,
  rollAttributes,
  rollPower,
} from './sample/items.ts';

const { FairyMsgProxy: Tell } = Incoming;
const { FairyMsgProxy: Ask } = Outgoing;

const state = slice('fairyItems', () => ({
  /** The ids of the items in battle, by their seats. */
  seats: {} as Record<number, number>,
  seed: 0,
  /** The newest item that the automatic merge knows, and the one that waits there for another. */
  newest: 0,
  waiting: 0,
}));

const SEATS = Number(templates.configtemp?.[ConfigConst.GOBLIN_MAX_SEAT]?.value);

/** So many items a role that starts further on has at most. */
const MOST_GROWN = 14;

const isFairy = ({ tid }: Stack) => Math.floor(tid / 100_000_000) === FAIRY;
const qualityOf = ({ tid }: Stack) => goodsTemplate(tid)?.qua ?? 0;
const isLocked = ({ p2 }: Stack) => p2 === LOCKED;

/** The key of a text that says why nothing was done. */
type Refusal = TextKey | undefined;

/** Runs with the player's own luck, which goes on where it stood. */
function withLuck<T>(player: Player, use: (rolls: Rolls) => T): T {
  const record = state(player);
  const rolls = seededRandom(record.seed || player.id);
  const result = use(rolls);
  record.seed = rolls.seed;
  return result;
}

/** What tells an item from its like. */
const traits = (tid: number, attributes: readonly number[]): Partial<Stack> => ({
  p4: Number(goodsTemplate(tid)?.p2) + attributes.reduce((sum, id) => sum + rollPower(id), 0),
  p5: attributes.join(),
});

const born = (player: Player, tid: number): Partial<Stack> =>
  withLuck(player, ({ index }) => traits(tid, rollAttributes(goodsTemplate(tid)?.qua ?? 0, index)));

// Battle seats

function tellSeats(player: Player): void {
  const { seats } = state(player);
  const records = Array.from({ length: SEATS }, (_, index) => {
    const item = stackIn(player, Bag.FAIRIES, seats[index + 1]);
    return [index + 1, { id: item?.id ?? 0, fid: item?.tid ?? 0, aid: idsOf(item?.p5), cap: item?.p4 ?? 0 }];
  });
  player.send(Tell.fairyBattleInfo, Object.fromEntries(records));
}

function seat(player: Player, place: number, id: number): Refusal {
  const { seats } = state(player);
  const item = id ? stackIn(player, Bag.MAIN, id) : undefined;
  const before = stackIn(player, Bag.FAIRIES, seats[place]);
  if (id ? !item || !isFairy(item) : !before) return 'fairy_gone';
  if (!item && before && !hasRoom(player, before.tid)) return 'fairy_bag_full';
  if (item) rewrite(player, [item], { btype: Bag.FAIRIES });
  if (before) rewrite(player, [before], { btype: Bag.MAIN });
  seats[place] = id;
  // Whatever was good enough for a seat waits for no merge.
  if (state(player).waiting === id) state(player).waiting = 0;
  tellSeats(player);
  tellAttributes(player);
}

function seatsGive(player: Player): Record<string, number> {
  const sum: Record<string, number> = { cap: 0 };
  for (const { tid, p4, p5 } of stacksOf(player, Bag.FAIRIES)) {
    addAttributes(sum, itemGives(tid, idsOf(p5)));
    sum.cap += Number(p4) || 0;
  }
  return sum;
}

// Merging and melting

/** The items of these ids, if all of them still lie in the bag. */
function itemsOf(player: Player, ids: readonly number[]): Stack[] | undefined {
  const items = [...new Set(ids)].flatMap((id) => stackIn(player, Bag.MAIN, id) ?? []).filter(isFairy);
  return items.length === ids.length ? items : undefined;
}

function listOf(value: unknown): number[] {
  if (!Array.isArray(value) || value.length > 1000) throw new BadRequest('expected a list');
  return value.map((one) => whole(one));
}

/** Two items become one, in the place of the first. */
function join(player: Player, into: Stack, other: Stack, kept: readonly number[] = []): void {
  const quality = nextQuality(qualityOf(into));
  // What is kept rises with its item. As it was it would be worth less than what luck brings.
  const risen = kept.map((id) => raiseRoll(id, quality - qualityOf(into)));
  const made = withLuck(player, ({ index }) => {
    const goods = ofQuality(quality);
    const tid = goods[index(goods.length)];
    return { tid, p2: 0, ...traits(tid, rollAttributes(quality, index, risen, slotsOf(quality))) };
  });
  rewrite(player, [into], made);
  discard(player, [other]);
}

function merge(player: Player, ids: readonly [number, number], kept: readonly number[]): Refusal {
  const [left, right] = itemsOf(player, ids) ?? [];
  if (!left || !right) return 'fairy_gone';
  if (isLocked(left) || isLocked(right)) return 'fairy_29';
  const quality = qualityOf(left);
  if (quality !== qualityOf(right)) return 'fairy_same';
  const own = [left, right].flatMap(({ p5 }) => idsOf(p5));
  const isFair =
    kept.length <= lockLimit(quality) &&
    new Set(kept).size === kept.length &&
    kept.every((id) => own.includes(id));
  if (!isFair) return 'fairy_15';
  if (!pay(player, { tid: StaticData.TID_JADE_ID, count: lockPrice(kept.length) })) return 'moneyType6';
  join(player, left, right, kept);
  player.send(Tell.fairyMergeInfo, { fid: left.tid, aid: idsOf(left.p5), cap: left.p4 });
}

/** Merges items two by two, as long as that makes better ones. Answers those. */
function mergeAll(player: Player, items: readonly Stack[]): Stack[] {
  const waiting = new Map<number, Stack>();
  const made: Stack[] = [];
  for (const item of items) {
    const quality = qualityOf(item);
    if (nextQuality(quality) === quality) continue;
    const other = waiting.get(quality);
    if (!other) waiting.set(quality, item);
    else {
      waiting.delete(quality);
      // The later one goes on: whoever has chosen the other one sees that it is gone.
      join(player, item, other);
      made.push(item);
    }
  }
  return made;
}

/** Items that have come since the last look. */
function newItems(player: Player): Stack[] {
  const own = state(player);
  const items = stacksOf(player, Bag.MAIN).filter((item) => isFairy(item) && item.id > own.newest);
  own.newest = Math.max(own.newest, ...items.map(({ id }) => id));
  return items;
}

/** From now on items of a quality merge as they come. Those that are there already stay. */
function keepMerging(player: Player, fairyauto: number): void {
  counters.change(player, { fairyauto });
  newItems(player);
  state(player).waiting = 0;
}

/** What the player wants merged without being asked. */
function mergeArrived(player: Player): void {
  const { fairyauto } = counters(player);
  if (!fairyauto) return;
  const own = state(player);
  const isMeant = (item: Stack | undefined) => !!item && !isLocked(item) && qualityOf(item) === fairyauto;
  for (const item of newItems(player).filter(isMeant)) {
    const other = stackIn(player, Bag.MAIN, own.waiting);
    if (other && isMeant(other)) {
      join(player, item, other);
      own.waiting = 0;
    } else own.waiting = item.id;
  }
}

function melt(player: Player, ids: readonly number[]): Refusal {
  const items = itemsOf(player, ids);
  if (!items) return 'fairy_gone';
  const free = items.filter((item) => !isLocked(item));
  if (!free.length) return 'fairy_29';
  const count = free.reduce((sum, item) => sum + meltPoints(qualityOf(item)), 0);
  discard(player, free);
  give(player, { tid: StaticData.TID_POINT_ID, count }, { show: true });
}

type Operation = (player: Player, first: unknown, second: unknown, list: unknown) => Refusal;

const operations: Record<number, Operation> = {
  [FairyOp.SEAT]: (player, place, id) => seat(player, whole(place, 1, SEATS), whole(id)),
  [FairyOp.MERGE]: (player, left, right, kept) =>
    merge(player, [whole(left, 1), whole(right, 1)], listOf(kept)),
  [FairyOp.MELT]: (player, _first, _second, ids) => melt(player, listOf(ids)),
  [FairyOp.KEEP_MERGING]: (player, _first, _second, qualities) => {
    const [quality = 0] = listOf(qualities);
    keepMerging(player, quality);
  },
  [FairyOp.MERGE_ALL]: (player, _first, _second, ids) => {
    const items = itemsOf(player, listOf(ids));
    if (!items) return 'fairy_gone';
    const made = mergeAll(
      player,
      items.filter((item) => !isLocked(item)),
    );
    if (!made.length) return 'fairy_no_pair';
    player.send(
      Incoming.GoodsMsgProxy.goodsWon,
      made.map(({ tid }) => ({ tid, count: 1 })),
    );
  },
  [FairyOp.LOCK]: (player, id) => {
    const [item] = itemsOf(player, [whole(id, 1)]) ?? [];
    if (!item) return 'fairy_gone';
    rewrite(player, [item], { p2: isLocked(item) ? 0 : LOCKED });
  },
};

export default defineWorld({
  requests: {
    [Ask.sendMergeInfo]: (player, op, first, second, list) => {
      const refusal = operations[whole(op, 1, FairyOp.LOCK)](player, first, second, list);
      if (refusal) player.notice(refusal);
    },
  },
  born: { [FAIRY]: born },
  came: { [FAIRY]: mergeArrived },
  kept: (player) =>
    stacksOf(player, Bag.MAIN)
      .filter((item) => isFairy(item) && isLocked(item))
      .map(({ id }) => id),
  login: { counters: tellSeats },
  attributes: seatsGive,
  drops: fairyTrail.map(({ quality, from }, index) => ({
    goods: ofQuality(quality),
    from,
    to: (fairyTrail[index + 1]?.from ?? Number.POSITIVE_INFINITY) - 1,
    boss: 60,
    road: 0.5,
  })),
  grown(player) {
    const { chapter } = role(player);
    const found = fairyTrail.filter(({ from }) => from < chapter);
    const best = found.at(-1);
    if (!best) return;
    // Whoever has just found the first of a quality still has those before.
    const count = Math.min(MOST_GROWN, SEATS + Math.floor((chapter - FAIRY_CHAPTER) / 10));
    for (let index = 0; index < count; index++) {
      const { quality } = index < (chapter - best.from) / 10 ? best : (found.at(-2) ?? best);
      const goods = ofQuality(quality);
      give(player, { tid: goods[index % goods.length], count: 1 });
    }
    const strongest = stacksOf(player, Bag.MAIN)
      .filter(isFairy)
      .sort((a, b) => Number(b.p4) - Number(a.p4));
    for (const [index, { id }] of strongest.slice(0, SEATS).entries()) seat(player, index + 1, id);
  },
  starts: {
    /** `fairies:3` gives three of each quality. */
    fairies: (player, text) => {
      for (const { quality } of fairyTrail)
        for (const tid of ofQuality(quality).slice(0, whole(Number(text), 1, 9)))
          give(player, { tid, count: 1 });
    },
  },
});
