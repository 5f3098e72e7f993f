/*
 * Plays the bowl and the lottery through a started game, with purchases, friends and moved clocks.
 * The tests up to the one about unfetched days share one game and build on each other: the
 * purchase and the numbers of the first two are what later ones fill, draw and send. They must run
 * in this order and not alone. The last three start a game of their own.
 */
import { beforeAll, expect, it } from 'vitest';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { List } from '#engine';
import { mailBook } from '#server/core/mailBook';
import { lastOrder, payOut } from '#server/platform/orders';
import { isLeft } from '#test/leftGoods';
import { startGame, type TestGame } from '#test/startGame';
import type { FunnyFrame } from '../../events/hall/FunnyFrame.ts';
import { PLENTY } from '../wheels/activities.ts';
import { cornucopia, lottery } from './activities.ts';
import type { Winner } from './CornucopiaMsgProxy.ts';
import type { CornucopiaView } from './CornucopiaView.ts';
import type { LotteryView } from './LotteryView.ts';

const JADE = StaticData.TID_JADE_ID;
/** One number in five wins. */
const FRIENDS = ['Ash', 'Birch', 'Cedar', 'Hazel', 'Larch', 'Maple', 'Rowan', 'Yew'];

let game: TestGame;
// Started once for all, not before each test, since the days have to pass in one and the same
// game.
beforeAll(async () => {
  game = await startGame({ startAs: { day: 12, chapter: 60 } });
});

const open = async (type: number) =>
  (await game.open<FunnyFrame>(UIConst.FUNNY, type, true, PLENTY)).currView as unknown;

it('fills day by day once it was bought', async () => {
  const view = (await open(cornucopia.type)) as CornucopiaView;
  expect(view.btn_get.visible).toBe(false);
  await game.press('btn_active');
  await game.press('buyBtn');
  // The tap only places an order; the bowl counts as bought when the order is paid.
  payOut(game.world.game, lastOrder(game.player) ?? '');
  await game.advance(300);
  const record = App.funny.getFunnyDataByType(cornucopia.type);
  expect(record?.actData).toMatchObject({ p1: 1, p2: 1 });
  // Reads the same record again at each call, so it also shows the claim made further down.
  const states = () => record?.bagList.map(({ status }) => status);
  expect(states()).toEqual([BagStatus.CLAIMABLE, 0, 0, 0]);
  await game.press('closeBtn');
  const before = heldCount(JADE);
  await game.press('btn_get');
  expect([heldCount(JADE) - before, states()?.[0]]).toEqual([300, BagStatus.DONE]);
});

it('gives everybody a number, which wins or at least thanks', async () => {
  await game.press('closeBtn');
  const view = (await open(lottery.type)) as LotteryView;
  await game.press('btn_get');
  expect(view.txt_num.text).toMatch(/^\d{6}$/);
  expect(view.btn_get.visible).toBe(false);
  // The first bag is the one that gives out the number; friends claim it by the same id.
  const [{ id }] = App.funny.getFunnyDataByType(lottery.type)?.bagList ?? [];
  // Eight friends and the player make nine numbers in the draw.
  for (const name of FRIENDS) {
    const friend = await game.friend({}, name);
    friend.does(() => FunnyMsgProxy.sendReceiveReward(id));
    friend.leave();
  }
});

async function nextDays(count: number): Promise<void> {
  const { clock } = game.world.game;
  // Goes to one second past midnight. At ten in the morning, with a count of 1, that is 86400 -
  // 36000 + 1 = 50401 seconds, and moveBy wants them in milliseconds.
  game.world.game.moveBy((clock.today() + count * DAY_SECONDS - clock.second() + 1) * 1000);
  await game.advance(1000);
}

it('goes on at midnight, when the numbers are drawn', async () => {
  await nextDays(1);
  const bags = (type: number) => App.funny.getFunnyDataByType(type)?.bagList ?? [];
  expect(bags(cornucopia.type)[1].status).toBe(BagStatus.CLAIMABLE);
  // Thanks or prize, but never both: the page looks for a single waiting bag.
  expect(bags(lottery.type).filter(({ status }) => status === BagStatus.CLAIMABLE)).toHaveLength(1);
});

it('names the winners of the last draw, friends among them', async () => {
  const winners = async () => {
    await game.press('recordBtn');
    const { dataProvider } = game.part('list_record') as List;
    const others = (dataProvider?.source ?? []) as Winner[];
    const names = [game.textOf('txt_name1'), ...others.map(({ name }) => name)];
    // The label has words around the number, so only the digits are taken. Number drops leading
    // zeros, which makes it comparable with a score.
    const best = Number(game.textOf('txt_num1')?.match(/\d+/)?.[0]);
    await game.press('closeBtn');
    return {
      names,
      digits: new Set([best, ...others.map(({ score }) => score)].map((number) => number % 5)),
    };
  };
  // One number in five wins, so all winners leave the same remainder by 5, as 100003 and 100008
  // both leave 3. The set then has one member, and the player's prize must be claimable exactly
  // when the own number leaves it too.
  const { names, digits } = await winners();
  const great = App.funny.getFunnyDataByType(lottery.type)?.bagList[2];
  const own = Number(App.funny.getFunnyDataByType(lottery.type)?.actData.p4);
  expect([digits.size, digits.has(own % 5)]).toEqual([1, great?.status === BagStatus.CLAIMABLE]);
  // Nobody else has won.
  const players = [...FRIENDS, game.player.name];
  expect([names.length > 0, names.filter((name) => !players.includes(name ?? ''))]).toEqual([true, []]);
});

it('fills to the end, though the sale is over before', async () => {
  // The third midnight since the purchase, so this is the fourth day and all bags are filled. The
  // first was fetched at the start and is 2, the others wait at 1.
  await nextDays(2);
  const record = App.funny.getFunnyDataByType(cornucopia.type);
  expect([record?.isExpired, record?.bagList.map(({ status }) => status)]).toEqual([true, [2, 1, 1, 1]]);
  const before = heldCount(JADE);
  // Sent directly, without the page, for the fourth day.
  FunnyMsgProxy.sendCornucopia(record?.bagList[3].id ?? 0);
  await game.advance(300);
  expect(heldCount(JADE) - before).toBe(300);
});

it('sends the days that nobody has fetched', async () => {
  await nextDays(2);
  // What the second and third day bring, as the first and the fourth were fetched above.
  const left = [
    { tid: JADE, count: 400 },
    { tid: StaticData.ENCHANT_STONE, count: 10 },
    { tid: StaticData.TID_STAR_1, count: 5 },
  ];
  expect(isLeft(game.player, left)).toBe(true);
});

it('promises nothing any more once the sale is over to whoever has bought nothing', async () => {
  game = await startGame({ startAs: { day: 12, chapter: 60 } });
  await open(cornucopia.type);
  await game.advance(300);
  // Asks whether the parts can be found at all, once before the end and once after it.
  const promises = () => ['prizeLab', 'txt_desc', 'btn_active'].map((part) => !!game.part(part));
  expect(promises()).toEqual([true, true, true]);
  const { endTime = 0 } = App.funny.getFunnyDataByType(cornucopia.type) ?? {};
  // Stops five seconds before the end. The eight seconds that follow then cross it while the page
  // is open, which is what has to hide the parts.
  game.world.game.moveBy((endTime - App.clock.serverSecond - 5) * 1000);
  await game.advance(8000);
  expect(promises()).toEqual([false, false, false]);
});

it('keeps none of its days from whoever pays late, or twice', async () => {
  game = await startGame({ startAs: { day: 13, chapter: 60 } });
  await open(cornucopia.type);
  await game.press('btn_active');
  // Three orders are placed before any is paid. Each is kept, because lastOrder gives only the
  // latest.
  const orders: string[] = [];
  for (let count = 0; count < 3; count++) {
    await game.press('buyBtn');
    orders.push(lastOrder(game.player) ?? '');
  }
  // Pays the oldest open order and returns how much jade arrives at once.
  const paid = async () => {
    const before = heldCount(JADE);
    payOut(game.world.game, orders.shift() ?? '');
    await game.advance(300);
    return heldCount(JADE) - before;
  };
  // The last day on which it is on show: the first purchase waits in the bowl.
  await nextDays(3);
  // The first payment fills the bowl and brings nothing by itself. The second finds it bought
  // already and brings the jade of all days at once: 300 for the first, 300 for the last and 400
  // for those between.
  expect([await paid(), await paid()]).toEqual([0, 1000]);
  await nextDays(1);
  // The first purchase was never fetched, so its whole 1000 is left over when the bowl is gone.
  expect(isLeft(game.player, [{ tid: JADE, count: 1000 }])).toBe(true);
  // The third order is paid only now and still brings everything.
  expect(await paid()).toBe(1000);
  await nextDays(5);
  // None of the late payments may count as a purchase on the record that is there by now.
  expect(App.funny.getFunnyDataByType(cornucopia.type)?.actData.p1).toBeUndefined();
});

it('draws also for whoever comes back only during the next lottery', async () => {
  game = await startGame({ startAs: { day: 12, chapter: 60 } });
  const [{ id }] = App.funny.getFunnyDataByType(lottery.type)?.bagList ?? [];
  const friends = [await game.friend(), await game.friend({}, 'Reed')];
  // Only the first friend takes a number; the other is there for comparison.
  friends[0].does(() => FunnyMsgProxy.sendReceiveReward(id));
  for (const friend of friends) friend.leave();
  // Both are away for ten days, over the draw and what follows it.
  game.world.game.moveBy(10 * DAY_SECONDS * 1000);
  for (const friend of friends) friend.enter();
  const [own, other] = friends.map(({ player }) =>
    mailBook(player)
      .mails.flatMap(({ goods }) => goods)
      .reduce((sum, { count }) => sum + count, 0),
  );
  // Mail that both receive cancels out in the difference. What remains comes from the number,
  // whether it won or not, so the test holds for either outcome.
  expect(own - other).toBeGreaterThanOrEqual(20);
});
