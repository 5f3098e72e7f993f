/*
 * Handles what happens to a player's goods on the server: requests to use, sell, wear, store,
 * smelt and make them, and the upkeep at login and by the clock. Requests carry raw values, so
 * each handler passes ids and counts through `whole` or `record` and looks the stack up among the
 * player's own before it acts. Recipes and effects are left to the sample modules, while wearing
 * and smelting are done here. Worn pieces then feed the attributes, a measure and what is shown of
 * the player.
 */
import { isPlain, swordOf } from '#content/looks';
import { suitGates } from '#core/companions/suit';
import { Bag, wornBag } from '#core/goods/bags';
import { type Amount, amountsOf, type Cost } from '#core/goods/enough';
import { purseField } from '#core/goods/money';
import { addAttributes } from '#core/growth/attributes';
import { seededRandom } from '#core/seededRandom';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Measure } from '#core/tasks/deeds';
import {
  discard,
  dropExpired,
  give,
  goodsTemplate,
  hasRoom,
  isKept,
  move,
  type Stack,
  stackIn,
  stacksOf,
  takeFrom,
  tellBags,
} from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { raiserOf } from '#server/core/growthBook';
import { looks, rebirth, role, tellAttributes } from '#server/core/records';
import { roadDrops } from '#server/core/roadDrops';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { record, whole } from '#server/values';
import { DRAGON_KEY } from './sample/boxes.ts';
import { gearFor } from './sample/gear.ts';
import { savings, showcase, welcomeGoods } from './sample/gifts.ts';
import { compose, exchange, raiseWorn } from './sample/trade.ts';
import { type Use, useGoods } from './sample/uses.ts';

declare module '#server/defineWorld' {
  // The first feature that has a kind in `uses` answers for it, ahead of the built-in boxes and
  // looks.
  interface WorldFeature {
    /** What using goods does, by their kind (goods id / 100000). Answers false when they can't be used now. */
    uses?: Record<number, (player: Player, use: Use) => boolean>;
    /** Runs as a player smelts pieces, which are still there. */
    smelted?: (player: Player, pieces: readonly Stack[]) => void;
    /** What every new player finds in the bag. */
    welcome?: Cost;
  }
}

const { GoodsMsgProxy: Ask, CommonMsgProxy: AskCommon } = Outgoing;
const { operateResult, composeResult } = Incoming.CommonMsgProxy;

const EQUIPMENT = 2;
/**
 * The sword must stay the first kind in that array, since `showSword` and `wear` compare with it.
 */
const [SWORD] = GoodsSonList.EQUIP_TYPE_ARRAY;
const STORE = 1;
/** The warehouse takes items and boxes. */
const STORED = [3, 5];
const SMELTED = 5;
const MINUTE = 60_000;
/** So many groups of foes have left what lies in the bag of a player who starts further on. */
const FIGHTS = 30;

const gifts = slice('gifts', () => ({ welcomed: false }));

/**
 * For 301901601 this gives 3019, and `masterOf` below gives 3, which is among `STORED`.
 */
const kindOf = (tid: number) => Math.floor(tid / 100_000);
const masterOf = (tid: number) => Math.floor(tid / 100_000_000);

export default defineWorld({
  /** Chests fall everywhere. */
  drops: [{ goods: [DRAGON_KEY], from: 1, boss: 15 }],

  requests: {
    [Ask.useGoods]: (player, id, count, choice) => {
      // Goes before the lookup, so that a stack whose time has run out can't be used any more.
      dropExpired(player);
      const stack = stackIn(player, Bag.MAIN, whole(id));
      if (stack)
        useGoods(
          player,
          stack,
          whole(count, 1),
          [choice ?? []].flat().map((one) => whole(one)),
        );
    },
    [Ask.sellGoods]: (player, id, count) => {
      const stack = stackIn(player, Bag.MAIN, whole(id));
      if (!stack) return;
      if (isKept(player, stack)) {
        player.notice('goods_kept');
        return;
      }
      // Whoever asks to sell 10 of a stack of 4 sells 4, and is paid for 4.
      const sold = Math.min(whole(count, 1), stack.count);
      takeFrom(player, stack, sold);
      give(
        player,
        { tid: StaticData.TID_GOLD_ID, count: goodsTemplate(stack.tid)?.revGold ?? 0 },
        { times: sold },
      );
    },
    // The target bag decides in `wear` whether this puts a piece on or takes it off.
    [Ask.movieItem]: (player, from, to, id) => {
      const stack = stackIn(player, whole(from), whole(id));
      if (stack) wear(player, stack, whole(to));
    },
    [Ask.sendHouseData]: (player, op, id) => {
      const [from, to] = op === STORE ? [Bag.MAIN, Bag.WAREHOUSE] : [Bag.WAREHOUSE, Bag.MAIN];
      const stack = stackIn(player, from, whole(id));
      // This local `isKept` hides the imported one, which guards selling. Here it means that the
      // goods are of a sort for the warehouse, and it holds in both directions.
      const isKept = stack && STORED.includes(masterOf(stack.tid));
      if (isKept && hasRoom(player, stack.tid, to)) move(player, [stack, to]);
    },
    [Ask.sendSmeltingEquip]: (player, pieces) => smelt(player, piecesOf(player, pieces)),
    [Ask.sendBaseCompose]: (player, recipe, count, recipes) => {
      // Either one recipe with its count, or a record of recipe id to count. Keys of a record are
      // strings, hence `Number` below.
      const chosen = recipe ? [[recipe, count]] : Object.entries(record(recipes));
      // Uses `map` and not `some`, so that every recipe is tried even after one has succeeded. The
      // answer is 1 as soon as one of them did.
      const done = chosen.map(([id, times]) => compose(player, whole(Number(id)), whole(times, 1)));
      player.send(composeResult, { res: done.includes(true) ? 1 : 0 });
    },
    [Ask.sendMulticolorCompose]: (player, recipe) => raiseWorn(player, whole(recipe)),
    // The count follows from the price: 60 offered at a unit price of 20 buys 3, and a price that
    // doesn't divide evenly buys nothing.
    [AskCommon.conversionGoods]: (player, price, tid, money) =>
      exchange(player, whole(price, 1), whole(tid), money),
  },

  login: {
    bag: (player) => {
      // The order matters: expired goods go first, money moves to the purse, gifts come in, and
      // `tellBags` at the end reports the result of it all.
      dropExpired(player);
      putIntoPurse(player);
      if (!gifts(player).welcomed) {
        gifts(player).welcomed = true;
        for (const goods of [welcomeGoods, ...player.game.contributions('welcome')]) give(player, goods);
      }
      tellBags(player);
    },
  },

  setup: (game) => {
    // Covers players who stay online; the others lose expired goods when they log in.
    game.clock.every(MINUTE, () => game.players.online().forEach(dropExpired));
  },

  attributes: (player) => {
    // `cap` needs its 0, because the loop adds to it directly. It sums `p2` of the worn pieces,
    // and a missing one counts as 0.
    const sum: Record<string, number> = { cap: 0 };
    const worn = [Bag.EQUIPMENT, Bag.COLOR_EQUIPMENT, Bag.IMMORTAL_EQUIPMENT];
    for (const { tid } of worn.flatMap((bag) => stacksOf(player, bag))) {
      const { p1 = 0, p2 } = goodsTemplate(tid) ?? {};
      sum.cap += Number(p2) || 0;
      addAttributes(sum, templates.attrtemp?.[p1]);
    }
    return sum;
  },

  measures: {
    [Measure.GEAR_QUALITY]: (player) =>
      stacksOf(player, Bag.EQUIPMENT).reduce((sum, { tid }) => sum + (goodsTemplate(tid)?.qua ?? 0), 0),
  },

  shown: (player) => ({ equip: { worn: stacksOf(player, Bag.EQUIPMENT).map(({ tid }) => tid) } }),

  shownOfMadeUp: ({ strength }, level) => {
    // Rounds up, so a strength of 0.5 gives quality 3 and 0.51 gives 4.
    const quality = Math.ceil(strength * 6);
    return { equip: { worn: GoodsSonList.EQUIP_TYPE_ARRAY.map((kind) => gearFor(kind, level, quality)) } };
  },

  /** Gear from the road, much of it good, and what the last fights have left in the bag. */
  grown: (player) => {
    const { chapter } = role(player);
    // Seeded by the chapter, so the rolls for the drops don't depend on chance at the time of the
    // call.
    const rolls = seededRandom(chapter);
    // Chapter 130 gives quality 4, and from chapter 300 on it stays at 7.
    wearAll(player, Math.min(2 + Math.floor(chapter / 60), 7));
    give(player, savings(chapter));
    // Nobody in chapter 1 gets drops; from chapter 31 on it is the full 30.
    for (let fight = 0; fight < Math.min(chapter - 1, FIGHTS); fight++)
      give(player, roadDrops(player, rolls));
  },

  starts: {
    /** `gear:5` puts on a piece of that quality in every place, and `gear:0` takes all off. */
    gear: (player, quality) => wearAll(player, whole(Number(quality), 0, 8)),
    /** `goods:301901601x5|200101010`, or `goods:all` for something of everything. */
    goods: (player, text) => {
      // `301901601x5|200101010` becomes `301901601,5|200101010`, which `amountsOf` can read.
      // Entries that fail `isReal` are dropped and the rest is still given.
      if (text === 'all') give(player, showcase(role(player).grade));
      else give(player, amountsOf(text.replaceAll('x', ',')).filter(isReal));
    },
  },
});

/** Older records hold some money as goods, with which nobody could pay. */
function putIntoPurse(player: Player): void {
  // `filter` makes a list of its own, so discarding stacks inside the loop can't make it skip one.
  for (const stack of stacksOf(player, Bag.MAIN).filter(({ tid }) => purseField(tid))) {
    give(player, { tid: stack.tid, count: stack.count });
    discard(player, [stack]);
  }
}

/** Anybody can write an address. */
function isReal({ tid, count }: Amount): boolean {
  return (!!goodsTemplate(tid) || !!purseField(tid)) && count > 0 && count <= 1e9;
}

/** The equipment that a request lists, each piece in a record of its own: stack id to count. */
function piecesOf(player: Player, pieces: unknown): Stack[] {
  // A set, so a piece listed twice is smelted once. The counts in the records are ignored: the
  // whole stack goes. Anything but an array yields no pieces.
  const ids = new Set((Array.isArray(pieces) ? pieces : []).flatMap((piece) => Object.keys(record(piece))));
  // Looks only in the main bag, which keeps worn and stored pieces out of the smelting.
  return stacksOf(player, Bag.MAIN).filter(
    ({ id, tid }) => ids.has(String(id)) && masterOf(tid) === EQUIPMENT,
  );
}

/** Dresses a player who starts further on. What was worn is gone. */
function wearAll(player: Player, quality: number): void {
  discard(player, stacksOf(player, Bag.EQUIPMENT));
  // Quality 0 leaves nothing to loop over, so the old gear is only taken off.
  for (const kind of quality ? GoodsSonList.EQUIP_TYPE_ARRAY : []) {
    const tid = gearFor(kind, role(player).grade, quality);
    give(player, { tid, count: 1 });
    // `give` puts the piece into the main bag, so it has to be found again by its goods id. An
    // equal piece that lay there before may be the one that is worn.
    const piece = stacksOf(player, Bag.MAIN).find((stack) => stack.tid === tid);
    if (piece) move(player, [piece, Bag.EQUIPMENT]);
  }
  showSword(player);
}

/** The worn sword is seen in the hand, unless another look lies over it. */
function showSword(player: Player): void {
  const sword = stacksOf(player, Bag.EQUIPMENT).find(({ tid }) => kindOf(tid) === SWORD);
  const w = sword ? swordOf(Number(goodsTemplate(sword.tid)?.qua)) : '';
  // The record is changed only when the look really differs.
  if (isPlain(looks(player).w) && looks(player).w !== w) looks.change(player, { w });
}

/** Puts a piece on, in exchange for the worn one of its kind, or takes it off. */
function wear(player: Player, stack: Stack, to: number): void {
  const kind = kindOf(stack.tid);
  if (to === Bag.MAIN) {
    // Without room the piece stays on, and neither look nor attributes are told anew.
    if (!hasRoom(player, stack.tid)) return;
    move(player, [stack, Bag.MAIN]);
  } else {
    const { needgrade = 0, step = 0 } = goodsTemplate(stack.tid) ?? {};
    // `to` comes from the request, so it must be the very bag where this kind is worn.
    const fits = stack.btype === Bag.MAIN && masterOf(stack.tid) === EQUIPMENT && to === wornBag(kind);
    if (!fits || needgrade > role(player).grade || step > rebirth(player)[1]) return;
    if (!suitGates(kind, raiserOf(player)).every(({ test }) => test())) return;
    // Read before the move, or the new piece would be among those to take off.
    const worn = stacksOf(player, to).filter(({ tid }) => kindOf(tid) === kind);
    // Both directions go in one call, and the bag isn't checked for room: the new piece leaves it
    // as the old one comes in.
    move(player, [stack, to], ...worn.map((piece) => [piece, Bag.MAIN] as const));
    // Counts as a deed only when the new piece is stronger than what it replaces. An empty place
    // counts too, as `every` is true for an empty list; equal power doesn't.
    if (worn.every((piece) => powerOf(piece) < powerOf(stack))) deed(player, Deed.WEAR);
  }
  if (kind === SWORD) showSword(player);
  tellAttributes(player);
}

function powerOf({ tid }: Stack): number {
  return Number(goodsTemplate(tid)?.p2) || 0;
}

function smelt(player: Player, pieces: readonly Stack[]): void {
  const { TID_EXP_ID, TID_GOLD_ID, TID_GOODS_2, TID_JADE_ID } = StaticData;
  // Worked out per stack: two pieces with a `revGold` of 30 bring 60 gold.
  const gains = pieces.flatMap(({ tid, count }) => {
    const { revexp = 0, revGold = 0, revStone = 0, revjade = 0 } = goodsTemplate(tid) ?? {};
    return [
      { tid: TID_EXP_ID, count: revexp * count },
      { tid: TID_GOLD_ID, count: revGold * count },
      { tid: TID_GOODS_2, count: revStone * count },
      { tid: TID_JADE_ID, count: revjade * count },
    ];
  });
  // Must run before `discard`, since features are promised pieces that are still there.
  for (const smelted of player.game.contributions('smelted')) smelted(player, pieces);
  // The pieces leave before the gains arrive, so the gains can use their places.
  discard(player, pieces);
  give(player, gains);
  // Smelting nothing is no deed, but the client still gets its answer, with 0.
  if (pieces.length) deed(player, Deed.SMELT, pieces.length);
  player.send(operateResult, { c: SMELTED, r: pieces.length });
}
