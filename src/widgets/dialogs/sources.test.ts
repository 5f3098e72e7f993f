/*
 * Checks the sample content as a whole rather than single functions. One test gathers all that
 * players pay with and follows every way that outputOf names, to see that it exists and yields the
 * goods. The other works out when event goods arrive by mail and whether an event takes them then.
 * Faults are collected as readable lines and compared with an empty list, so that one run names
 * them all.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { game as sample } from '#content/load';
import { App } from '#core/App';
import { contributedTable, contributions } from '#core/contributions';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { partsOf, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { priceOf, ShopType } from '#core/shop/rules';
import { StaticData } from '#core/tables/StaticData';
import type { ShopTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { way } from '#core/tasks/sample/ways';
import { resources } from '#engine';
import { type ActivityBook, booksOf } from '#server/core/activityBook';
import { held } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { drawCosts } from '#server/core/drawBook';
import { raiserOf } from '#server/core/growthBook';
import { isCommon } from '#server/core/roadDrops';
import { startGame, type TestGame } from '#test/startGame';
import { stalls } from '../../features/shops/frame/stalls.ts';
import { offerOf, outputOf, type Way } from './outputs.ts';

afterEach(() => void vi.restoreAllMocks());

/** What fights take. */
const { KILL_BOSS_TOKEN, SOUTH_RELIC_SOMMON, SOUTH_RELIC_HIGHER } = StaticData;
const FIGHTS = [KILL_BOSS_TOKEN, SOUTH_RELIC_SOMMON, SOUTH_RELIC_HIGHER];

const wares = Object.values(sample.world.templates.shoptemp) as unknown as ShopTemp[];
const shopsByTab: Record<string, number | undefined> = {
  PropsShopView: ShopType.PROPS,
  BlackShopView: ShopType.BLACK,
};

/** All that players pay with, and for what. */
function costsIn(game: TestGame): Map<number, string> {
  const costs = new Map<number, string>();
  const who = raiserOf(game.player);
  const growths = contributions('growth').flatMap((table) => Object.entries(table as Record<string, Growth>));
  for (const [name, growth] of growths)
    for (const part of partsOf(growth)) {
      if (templateOf(growth, part)?.hide) continue;
      const top = growth.top(part);
      // Tries a few grades in place of all: the first two, the middle and the last step, so 0, 1,
      // 5 and 9 for a top of 10. The set drops doubles, and the check below drops grades outside
      // the range, as with a top of 0 or 1.
      for (const grade of new Set([0, 1, Math.floor(top / 2), top - 1]))
        if (grade >= 0 && grade < top)
          for (const { tid } of amountsOf(growth.cost(part, grade, who))) costs.set(tid, name);
    }
  for (const goods of wares) costs.set(priceOf(goods).tid, `shop ${goods.type}`);
  // Comes after growths and shops, and a later use replaces an earlier one. Goods that a growth
  // takes too thus count as 'draws', which isTool in the mail test asks for.
  for (const { tid } of drawCosts(game.player)) costs.set(tid, 'draws');
  for (const tid of FIGHTS) costs.set(tid, 'fights');
  return costs;
}

/** All that some dozens of bosses bring, whichever they are, while every event runs. */
function findsOf({ player }: TestGame): Set<number> {
  const goods = Object.keys(sample.world.templates.itemtemp).map(Number);
  // The player may hold some goods from the start, so only a rise counts as a find.
  const before = goods.map((tid) => held(player, tid));
  player.game.turns.run('fights', () => deed(player, Deed.BOSS, 200));
  return new Set(goods.filter((tid, index) => held(player, tid) > before[index]));
}

test('whatever players pay with, they are told where it comes from, and get there', async () => {
  // A late chapter and opened features keep ways from failing just because the player has not got
  // that far.
  const game = await startGame({ startAs: { chapter: 100, day: 9 }, opensAll: true });
  vi.spyOn(resources, 'get').mockImplementation((key) => sample.world.json[key] as never);
  const drops = game.world.game.contributions('drops').flat();
  // The earliest chapter from which a boss drops the goods. Common ones fall from the first; 1e9
  // means that no drop names them.
  const leaves = (tid: number) =>
    Math.min(
      ...drops.filter(({ goods }) => goods.includes(tid)).map(({ from }) => from),
      isCommon(tid) ? 1 : 1e9,
    );

  // Tells what is wrong with a way, or undefined if it works. It reads found, which is only set
  // further down, so it must not be called before that.
  const faultOf = (tid: number, one: Way): string | undefined => {
    const { skipType, frame = '', chapter = 0 } = one;
    if (skipType === way.chapterBoss) {
      const from = leaves(tid);
      if (from > 1e8) return 'no boss leaves it';
      // A way may name a later chapter than needed but not an earlier one: goods that fall from 30
      // on are a fault with a way for 20.
      return chapter < from ? `falls from ${from}, not ${chapter}` : undefined;
    }
    if (skipType === way.anyBoss) return found.has(tid) ? undefined : 'no boss brings it';
    if (skipType) return contributedTable('jumps')[skipType] ? undefined : `no jump ${skipType}`;
    // A way to the shop without a tab means the first stall. Shops with screens of their own are
    // found by the screen's name.
    const shop = frame === UIConst.SHOP ? stalls[Number(one.tab) || 0].type : shopsByTab[frame];
    // It is not enough that the shop opens; it must sell these very goods.
    if (shop && !wares.some(({ type, itemid }) => type === shop && itemid === tid)) return `not in ${frame}`;
    return App.uiset.isRegistered(frame) || App.ui.hasPopup(frame) ? undefined : `no ${frame}`;
  };
  const costs = costsIn(game);
  const found = findsOf(game);
  // Items that nothing takes are checked as well, but only for ways that lead astray. Having no
  // source is a fault only for what somebody pays with.
  const all = new Set([...costs.keys(), ...Object.keys(sample.world.templates.itemtemp).map(Number)]);
  const faults = [...all].flatMap((tid) => {
    const output = outputOf(tid);
    const use = costs.get(tid);
    const name = `${tid} ${TemplateManager.getGoodsTempsById(tid)?.name} (${use ?? 'in the bag'})`;
    // Either a way or an offer will do as a source.
    if (use && !(output?.way?.length || (output && offerOf(tid, output)))) return `${name}: no source`;
    return (output?.way ?? []).flatMap((one) => faultOf(tid, one) ?? []).map((fault) => `${name}: ${fault}`);
  });
  expect(faults).toEqual([]);
});

/** Whether an event counts on that day of a server. */
function runsOn({ options: { runs } }: ActivityBook, day: number): boolean {
  if (!runs) return true;
  // Without a repeat the event runs once, as the remainder by infinity is the distance itself.
  // With first 3, days 2 and every 7 it runs on days 3, 4, 10 and 11.
  const { first = 1, days, every = Number.POSITIVE_INFINITY } = runs;
  return day >= first && (day - first) % every < days;
}

test('what only events take, and deeds earn, comes by mail while one takes it, or will in a moment', async () => {
  const game = await startGame({ startAs: { chapter: 100, day: 10 }, opensAll: true });
  const costs = costsIn(game);
  const draws = new Set(drawCosts(game.player).map(({ tid }) => tid));
  const books = booksOf(game.world.game);
  // An event takes goods either as a cost or, for those spent on draws, by a condition that names
  // them.
  const takes = (book: ActivityBook, tid: number) =>
    book
      .bags(game.player)
      .some(
        ({ cost, conditions = [] }) =>
          amountsOf(cost).some((one) => one.tid === tid) ||
          (draws.has(tid) && conditions.some(({ p1 }) => p1 === tid)),
      );
  const tools = books.flatMap((book) => {
    const goods = book.options.counts ? book.bags(game.player).flatMap((bag) => amountsOf(bag.goods)) : [];
    // Goods without a known cost pass too, since an event may be the only one to take them. Those
    // that growths, shops or fights take are left out, as they keep their use.
    const isTool = (tid: number) => (costs.get(tid) ?? 'draws') === 'draws';
    return [...new Set(goods.map(({ tid }) => tid))].filter(isTool).flatMap((tid) => {
      const takers = books.filter((one) => takes(one, tid));
      // Goods that no event takes are no tools and drop out here.
      return takers.length ? [{ book, tid, takers }] : [];
    });
  });
  const late = tools.filter(({ book: { options }, takers }) => {
    // The repeat defaults to 1 here and not to infinity as in runsOn, because 0 × infinity is NaN
    // and would spoil the first day below.
    const { first = 1, days, every = 1, shown = 0 } = options.runs ?? { days: 1 };
    // The days after each of the first three runs, put off by the days an event is still shown.
    // With first 3, days 2, every 7 and shown 1 these are 6, 13 and 20.
    const mailed = [0, 1, 2].map((run) => first + run * every + days + shown);
    const isSoonTaken = (day: number) =>
      [day, day + 1, day + 2].some((soon) => takers.some((taker) => runsOn(taker, soon)));
    return !mailed.every(isSoonTaken);
  });
  // Guards the check below, which would also pass if no tools were found at all.
  expect(tools.length).toBeGreaterThan(5);
  expect(
    late.map(({ book, tid }) => `${book.name}: ${TemplateManager.getGoodsTempsById(tid)?.name}`),
  ).toEqual([]);
});
