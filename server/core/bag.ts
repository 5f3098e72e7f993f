import { Bag } from '#core/goods/bags';
import { type Amount, amountsOf, type Cost, shortOf } from '#core/goods/enough';
import { purseField } from '#core/goods/money';
import { BAG_SIZES, BAGS } from '#core/player/bags';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { ItemTemp } from '#core/tables/templates';
import { slice } from '../defineWorld.ts';
import { flaws } from '../flaws.ts';
import type { Player } from '../Player.ts';
import { whole } from '../values.ts';
import { riseLevel } from './levels.ts';
import { comesByMail, sendLeft } from './mailBook.ts';
import { counters, role } from './records.ts';
import { templates } from './templates.ts';

declare module '../defineWorld.ts' {
  interface WorldFeature {
    /** What a new piece has of its own, such as the random attributes of a rune, by master type (goods id / 100000000). */
    born?: Record<number, (player: Player, tid: number) => Partial<Stack>>;
    /** Runs after goods of a master type were given. */
    came?: Record<number, (player: Player) => void>;
    /** The pieces that a player has said to keep, by their ids. */
    kept?: (player: Player) => readonly number[];
    /** Money that the feature keeps itself, by its goods. */
    purses?: Record<number, Purse>;
    /** Hears what players pay. */
    spent?: (player: Player, amounts: readonly Amount[]) => void;
  }
}

/** How much there is of some money, and what takes or adds some. */
export interface Purse {
  held(player: Player): number;
  add(player: Player, amount: number): void;
}

const In = Incoming.GoodsMsgProxy;

/** One stack, as the client knows it. */
export interface Stack {
  id: number;
  tid: number;
  count: number;
  btype: number;
  /** The second at which it expires. */
  endTime?: number;
  /** Soul crystals: who wears it, its place there, its age, and what it is worth. */
  soul?: number;
  subType?: number;
  year?: number;
  step?: number;
  fight?: number;
  [field: `p${number}`]: number | string;
}

/** What a piece has of its own: random attributes, an end, what its owner has made of it. */
export type Marks = Omit<Partial<Stack>, 'id' | 'tid' | 'count' | 'btype'>;

/** Goods of which each piece has a cell and a history of its own. */
const SINGLE = [2, 7, 10, 11, 14];

const masterType = (tid: number) => Math.floor(tid / 100_000_000);

/** A goods template. Those that `lasts` are gone after so many seconds. */
export function goodsTemplate(tid: number): (ItemTemp & { lasts?: number }) | undefined {
  return templates.itemtemp?.[tid];
}

/** Names goods that somebody promises or hands out and that no template describes: a player would get nothing. */
export function checkGoods(who: string, goods: Cost | undefined): void {
  const unknown = amountsOf(goods, 1).filter(({ tid }) => !goodsTemplate(tid));
  if (unknown.length)
    flaws.report(
      `${who} gives goods that don't exist: ${unknown.map(({ tid }) => tid).join(', ')}`,
      new Error('They were named here'),
    );
}

const bags = slice('bag', () => ({
  lastId: 0,
  stacks: {} as Record<string, Stack>,
  /** What found no cell. It comes as soon as there is room. */
  waiting: [] as { tid: number; count: number; marks?: Marks }[],
}));

/** The player's stacks: all, or those of one bag. */
export function stacksOf(player: Player, bag?: number): Stack[] {
  const stacks = Object.values(bags(player).stacks);
  return bag === undefined ? stacks : stacks.filter(({ btype }) => btype === bag);
}

/** A stack that the player holds in a bag; nothing for one that is gone, which a second tap may still name. */
export function stackIn(player: Player, bag: number, id: number): Stack | undefined {
  const stack = bags(player).stacks[id];
  return stack?.btype === bag ? stack : undefined;
}

/** How much the player can pay with. What is worn or lies in the warehouse pays nothing. */
export function held(player: Player, tid: number): number {
  const money = purseOf(player, tid);
  if (money) return money.held(player);
  return stacksOf(player, Bag.MAIN)
    .filter((stack) => stack.tid === tid)
    .reduce((sum, { count }) => sum + count, 0);
}

/**
 * What changes hands. Counts may come from outside: a part of a piece, or less than none of it, would be a gift to
 * whoever pays.
 */
function wholeAmounts(cost: Cost | undefined, times: number): Amount[] {
  whole(times);
  if (typeof cost === 'object') for (const { count } of [cost].flat()) whole(count);
  return amountsOf(cost, times).map(({ tid, count }) => ({ tid, count: whole(count) }));
}

/** Takes a cost, all of it or, where anything lacks, nothing. Answers whether it was paid. */
export function pay(player: Player, cost: Cost | undefined, times = 1): boolean {
  const amounts = wholeAmounts(cost, times);
  if (shortOf(amounts, 1, (tid) => held(player, tid))) return false;
  const changed: Stack[] = [];
  for (const { tid, count } of amounts) {
    const money = purseOf(player, tid);
    if (money) money.add(player, -count);
    else changed.push(...takeGoods(player, tid, count));
  }
  tell(player, changed);
  if (amounts.length) for (const spent of player.game.contributions('spent')) spent(player, amounts);
  return true;
}

/**
 * Hands out goods and money. With `show` the player sees them one by one. What the caller puts to use at once says so by
 * `used`: it needs no cell, and is there also when the bag is full.
 */
export function give(
  player: Player,
  goods: Cost | undefined,
  { show = false, times = 1, used = false } = {},
): void {
  const given = wholeAmounts(goods, times);
  checkGoods('The server', given);
  if (comesByMail(player)) {
    sendLeft(player, given);
    return;
  }
  const changed: Stack[] = [];
  for (const { tid, count } of given) {
    const money = purseOf(player, tid);
    if (money) money.add(player, count);
    else changed.push(...stow(player, tid, count, { used, isNew: true }));
  }
  tell(player, changed);
  if (show) player.send(In.goodsWon, given);
  const kinds = new Set(given.map(({ tid }) => masterType(tid)));
  for (const came of player.game.contributions('came')) for (const kind of kinds) came[kind]?.(player);
}

/** What a unit of real money buys elsewhere. */
const JADE_A_UNIT = 10;

/** What was paid for in vain, twice or too late: its price comes back as jade. */
export function payBack(player: Player, price: number): void {
  give(player, { tid: StaticData.TID_JADE_ID, count: JADE_A_UNIT * price }, { show: true });
}

/** Hands over a piece that somebody has had before, with what tells it from its like. */
export function handOver(player: Player, tid: number, marks: Marks): void {
  tell(player, stow(player, tid, 1, { marks }));
  player.send(In.goodsWon, [{ tid, count: 1 }]);
}

/** What tells a piece from its like, for `handOver`. */
export function marksOf({ id, tid, count, btype, ...marks }: Stack): Marks {
  return marks;
}

/** Takes some of one stack, whichever bag holds it. */
export function takeFrom(player: Player, stack: Stack, count = 1): void {
  stack.count -= count;
  if (stack.count <= 0) remove(player, stack);
  tell(player, [stack]);
}

/** Takes whole stacks away. The client sees it as one change. */
export function discard(player: Player, stacks: readonly Stack[]): void {
  for (const stack of stacks) remove(player, stack);
  tell(player, stacks);
}

/** Turns a piece into another one, where it lies. */
export function become(player: Player, stack: Stack, tid: number): void {
  rewrite(player, [stack], { tid });
}

/** Changes what pieces say of themselves. The client sees it as one change. */
export function rewrite(player: Player, stacks: readonly Stack[], fields: Partial<Stack>): void {
  for (const stack of stacks) Object.assign(stack, fields);
  tell(player, stacks);
}

/** Moves stacks into other bags, where they join their like. The client sees it as one change. */
export function move(player: Player, ...moves: readonly (readonly [stack: Stack, bag: number])[]): void {
  const changed = moves.flatMap(([stack, bag]) => {
    const like = joinable(player, stack.tid, bag, stack.endTime);
    if (!like) {
      stack.btype = bag;
      return [stack];
    }
    like.count += stack.count;
    remove(player, stack);
    return [stack, like];
  });
  tell(player, changed);
}

/** Takes one of some goods out of the main bag and sets it where it belongs, with what says so. */
export function setInto(player: Player, tid: number, bag: number, place: Partial<Stack>): boolean {
  const taken = takeGoods(player, tid, 1);
  if (!taken.length) return false;
  const stack = { ...place, id: ++bags(player).lastId, tid, count: 1, btype: bag };
  bags(player).stacks[stack.id] = stack;
  tell(player, [...taken, stack]);
  return true;
}

/** Brings what was set somewhere back into the main bag. */
export function takeOut(player: Player, stack: Stack): void {
  const { tid, count } = stack;
  remove(player, stack);
  tell(player, [stack, ...stow(player, tid, count)]);
}

/** Whether a bag has a cell for these goods. */
export function hasRoom(player: Player, tid: number, bag: number = Bag.MAIN): boolean {
  const kind = BAGS[masterType(tid)];
  if (bag === Bag.WAREHOUSE) return stacksOf(player, bag).length < BAG_SIZES.houseBagSize;
  if (bag !== Bag.MAIN || !kind) return true;
  const taken = stacksOf(player, bag).filter((stack) => kind.holds.includes(masterType(stack.tid)));
  return taken.length < BAG_SIZES[kind.size];
}

/** Takes away what has expired. */
export function dropExpired(player: Player): void {
  const now = player.game.clock.second();
  const isOver = ({ endTime }: Pick<Stack, 'endTime'>) => !!endTime && endTime <= now;
  if (Object.values(bags.seen(player).stacks).some(isOver)) discard(player, stacksOf(player).filter(isOver));
}

/** Sends all bags, as a log-in does. */
export function tellBags(player: Player): void {
  const all = Object.values(Bag).map((bag) => [bag, stacksOf(player, bag)]);
  player.send(In.message31008, Object.fromEntries(all));
}

/** Tells the client what changed. Cells that became free go to what waits for one. */
function tell(player: Player, changed: readonly Stack[]): void {
  const all = [...changed, ...welcomeWaiting(player)];
  if (all.length) player.send(In.goodsUpdate, [...new Set(all)]);
}

function welcomeWaiting(player: Player): Stack[] {
  const bag = bags(player);
  return bag.waiting.splice(0).flatMap(({ tid, count, marks }) => stow(player, tid, count, { marks }));
}

/** Puts goods into the main bag, as new ones unless they have marks already. Answers the stacks that changed. */
function stow(
  player: Player,
  tid: number,
  count: number,
  { marks, used = false, isNew = false }: { marks?: Marks; used?: boolean; isNew?: boolean } = {},
): Stack[] {
  const bag = bags(player);
  const { lasts } = goodsTemplate(tid) ?? {};
  const endTime = lasts && player.game.clock.second() + lasts;
  const single = SINGLE.includes(masterType(tid));
  const like = joinable(player, tid, Bag.MAIN, endTime);
  if (like) {
    like.count += count;
    return [like];
  }
  const changed: Stack[] = [];
  while (count > 0 && (used || hasRoom(player, tid) || (isNew && makeRoom(player, tid, changed)))) {
    const stack: Stack = { id: ++bag.lastId, tid, count: single ? 1 : count, btype: Bag.MAIN };
    if (endTime) stack.endTime = endTime;
    if (single) Object.assign(stack, marks ?? traitsOf(player, tid));
    bag.stacks[stack.id] = stack;
    changed.push(stack);
    count -= stack.count;
  }
  // A piece that was somebody's before is paid for: it comes before all that is found on the road.
  if (count > 0 && marks) bag.waiting.unshift({ tid, count, marks });
  else if (count > 0) letWait(player, tid, count);
  return changed;
}

function letWait(player: Player, tid: number, count: number): void {
  const { waiting } = bags(player);
  const like = waiting.find((other) => other.tid === tid && !other.marks);
  if (like) like.count += count;
  else waiting.push({ tid, count });
}

/** Runes, soul crystals and what fairies lose come and come, and few are used up. */
const PLENTY = [7, 10, 14];

const powerOf = ({ fight, p7 }: Stack): number => Number(fight ?? p7) || 0;

/** Where their bag is full, one of those that there are most of waits in place of a rarer one. */
function makeRoom(player: Player, tid: number, changed: Stack[]): boolean {
  const kind = masterType(tid);
  if (!PLENTY.includes(kind)) return false;
  const alike = stacksOf(player, Bag.MAIN).filter((stack) => masterType(stack.tid) === kind);
  const counts = new Map<number, number>();
  for (const stack of alike) counts.set(stack.tid, (counts.get(stack.tid) ?? 0) + 1);
  const [[most, count] = [0, 0]] = [...counts].sort((a, b) => b[1] - a[1]);
  if (count <= (counts.get(tid) ?? 0) + 1) return false;
  const [least] = alike
    .filter((stack) => stack.tid === most && !isKept(player, stack))
    .sort((a, b) => powerOf(a) - powerOf(b));
  if (!least) return false;
  remove(player, least);
  changed.push(least);
  letWait(player, most, 1);
  return true;
}

/** Whether the player has said to keep this piece. */
export const isKept = (player: Player, { id }: Stack): boolean =>
  player.game.contributions('kept').some((kept) => kept(player).includes(id));

/** What a new piece is born with. */
export function traitsOf(player: Player, tid: number): Marks | undefined {
  const master = masterType(tid);
  return player.game
    .contributions('born')
    .find((kinds) => kinds[master])
    ?.[master](player, tid);
}

function remove(player: Player, stack: Stack): void {
  stack.count = 0;
  delete bags(player).stacks[stack.id];
}

/** The stack in a bag that takes more of these goods. */
function joinable(player: Player, tid: number, bag: number, endTime?: number): Stack | undefined {
  if (SINGLE.includes(masterType(tid))) return undefined;
  return stacksOf(player, bag).find((stack) => stack.tid === tid && stack.endTime === endTime);
}

/** Takes goods out of the main bag, those that expire first. */
function takeGoods(player: Player, tid: number, count: number): Stack[] {
  const changed: Stack[] = [];
  const last = (stack: Stack) => stack.endTime ?? Number.POSITIVE_INFINITY;
  const stacks = stacksOf(player, Bag.MAIN).filter((stack) => stack.tid === tid);
  for (const stack of stacks.sort((a, b) => (last(a) < last(b) ? -1 : 1))) {
    if (count <= 0) break;
    const taken = Math.min(count, stack.count);
    count -= taken;
    stack.count -= taken;
    if (!stack.count) remove(player, stack);
    changed.push(stack);
  }
  return changed;
}

type Field = NonNullable<ReturnType<typeof purseField>>;

/** Where some money lies; nothing for goods that lie in a bag. */
function purseOf(player: Player, tid: number): Purse | undefined {
  const field = purseField(tid);
  return field
    ? ownPurse(field)
    : player.game.contributions('purses').find((purses) => Object.hasOwn(purses, tid))?.[tid];
}

/** Some money lies in the main record, other in the counters. */
function ownPurse(field: Field): Purse {
  const recordOf = (player: Player) => (field in role(player) ? role : counters);
  const amountOf = (player: Player) =>
    (recordOf(player)(player) as Partial<Record<Field, number>>)[field] ?? 0;
  return {
    held: amountOf,
    add(player, amount) {
      recordOf(player).change(player, { [field]: amountOf(player) + amount });
      if (field === 'gp') riseLevel(player);
    },
  };
}
