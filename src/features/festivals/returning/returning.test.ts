/*
 * Plays a return from both ends: `startGame` gives a client with a server's world behind it, the
 * tests press buttons or send messages, and then compare `gobackVo`, the lit tabs, what was sent
 * and the mails. The helpers read the shared `game`, so each test sets it before using them. The
 * first two tests set up their state by hand, the others start with `returning`, the days of
 * absence. Answers take time, hence `advance` or `until` between many an action and its check.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { amountsOf } from '#core/goods/enough';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { Button } from '#engine';
import { ChargeSubject, chargeOrder } from '#platform/game/chargeOrder';
import { held } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { countDeed } from '#server/core/taskBook';
import { lastOrder, payOut } from '#server/platform/orders';
import { playChannel } from '#server/platform/playChannel';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { ShareMsgProxy } from '../../sharing/hub/ShareMsgProxy.ts';
import { GoBackMsgProxy } from './GoBackMsgProxy.ts';
import { giftLetter, letter } from './notices.ts';
import { packOrder } from './returns.ts';
import { buried, comebackGift, LASTS, previews, tasks } from './sample.ts';

const In = Incoming.GoBackMsgProxy;
const Out = Outgoing.GoBackMsgProxy;
const FRAME = 'GoBackFrame';
/**
 * In the order of the tabs in feature.ts, since `showTab` takes an index. The page that shares
 * comes after these, at index 5.
 */
const PAGES = ['Login', 'Treasure', 'Task', 'Charge', 'Buy'];

let game: TestGame;
// One test switches to the channel `demo`; this call without a name keeps that from reaching the
// next test.
afterEach(() => playChannel());

const vo = () => App.goback.gobackVo;
const isLit = (name: string) => !!(game.part(name) as Button).icon;
/**
 * Opens the frame only if it isn't there yet, so that one test can go from page to page. The view
 * is imported on demand, so its class is awaited before anything on it is pressed.
 */
const show = async (page: string) => {
  const frame = (App.ui.getUIById(FRAME) ?? (await game.open(FRAME))) as TabFrame;
  frame.showTab(PAGES.indexOf(page));
  await game.until(() => frame.currView?.constructor.name === `GoBack${page}View`, page);
  await game.advance(300);
};

it('keeps what the server tells, and sends no claim while nothing is on', async () => {
  game = await startGame();
  const notices = vi.spyOn(App.msgtip, 'show');
  const heard = vi.fn();
  DispatcherManager.addListener(GEvent.GOBACK_INFO, heard);
  GoBackMsgProxy.getLoginReward(2);
  expect([game.sent, notices.mock.lastCall?.[0]]).toEqual([[], Language.getString('public035')]);
  game.receive(In.gobakBuyInfo, { directCount: 5 });
  game.receive(In.gobakBuyInfo, {});
  // The second message had no `directCount`: the 5 must stay, though the event is heard both
  // times.
  expect([vo().buy, heard.mock.calls.length]).toEqual([5, 2]);
  GoBackMsgProxy.getBuyReward(4);
  expect(game.sent).toEqual([[Out.getBuyReward, 1, 4]]);
  // Levels 1 to 4 have previews of type 538 + level, so 1 gives 539 and 3 gives 541. Levels 0 and
  // 5 lie outside and must give none.
  const types = [0, 1, 3, 5].map((level) => {
    vo().level = level;
    return App.goback.getPreViewType();
  });
  expect(types).toEqual([undefined, 539, 541, undefined]);
});

it('lists of each kind of task the first one that is open', async () => {
  game = await startGame();
  const task = (tid: number, type: number, p1: number, p2 = 0, isComp = 0) =>
    ({ tid, isComp, hasTemplate: true, taskTemplate: { tid, type, p1, p2 } }) as unknown as TaskVO;
  // At level 3, task 11 is passed over for its `p2` of 1, 16 because it is complete, and 18
  // because it belongs to level 2. 12 hides 15, as both are of type 2, until 12 is complete.
  const all = [
    ...[task(11, 2, 3, 1), task(12, 2, 3), task(15, 2, 3)],
    ...[task(16, 3, 3, 0, 1), task(17, 3, 3), task(18, 4, 2)],
  ];
  Object.assign(App.task.gobackTaskDict, Object.fromEntries(all.map((one) => [one.tid, one])));
  vo().level = 3;
  const listed = () => App.goback.gobackTask.map(({ tid }) => tid);
  expect(listed()).toEqual([12, 17]);
  all[1].isComp = 1;
  expect(listed()).toEqual([15, 17]);
});

it('rewards days, tasks, packs and a dig, each once', async () => {
  game = await startGame({ startAs: { day: 30, chapter: 30, returning: 21 } });
  // 21 days lie between the thresholds 15 and 30, hence level 2. The day of the return already
  // counts as one log-in and one dig.
  expect([vo().level, vo().days, vo().digs]).toEqual([2, 1, 1]);
  const notices = vi.spyOn(App.msgtip, 'show');
  const tabs = () => PAGES.filter((page) => isLit(`GoBack${page}ViewBtn`));
  await show('Login');
  expect(tabs()).toEqual(['Login', 'Treasure', 'Buy']);
  // Day 2 isn't reached yet: a notice comes and `days_award` stays 0. Day 1 then sets bit 0, which
  // makes it 1.
  GoBackMsgProxy.getLoginReward(2);
  await game.advance(100);
  expect([vo().days_award, notices.mock.calls.length]).toEqual([0, 1]);
  await game.press('itemList.0.getBtn');
  expect([vo().days_award, game.sent[0]]).toEqual([1, [Out.getLoginReward, null, 1]]);

  await show('Treasure');
  await game.press('digBtn');
  expect([vo().digs, vo().found.length]).toEqual([0, 1]);
  await game.advance(6000);
  await game.press('confirmBtn');

  await show('Buy');
  await game.press('itemList.0.buyBtn');
  // Pack 1 sets bit 0 of `buy`; with the day claimed and the dig used up as well, no tab is lit.
  expect([vo().buy, tabs()]).toEqual([1, []]);
  // The same claim once more, straight over the socket and past the proxy, so that it is the
  // server that has to refuse it.
  App.socket.sendArgs(Out.getBuyReward, 1, 2);
  await game.advance(100);
  expect(vo().buy).toBe(1);

  const share = async () => {
    // 6 is the type that world.ts takes for a share of the return. The second share must add no
    // stones.
    DispatcherManager.dispatch(GEvent.SHARED_SUCCESS, { shareType: 6, shareUID: game.player.id });
    await game.advance(100);
    return held(game.player, StaticData.ENCHANT_STONE);
  };
  const once = await share();
  expect([once > 0, vo().shared, (await share()) - once]).toEqual([true, 1, 0]);

  const [first] = tasks.filter(({ p1 }) => p1 === 2);
  // 1000 is beyond the steps 2, 6 and 15, so all three are finished at once. The list shows one of
  // them at a time, and the third one turned in reaches the first box.
  countDeed(game.player, [Number(first.type)], 1000);
  await show('Task');
  expect([App.goback.gobackTask[0].tid, tabs()]).toEqual([first.tid, ['Task']]);
  for (let turned = 1; turned <= 3; turned++) {
    await game.press('itemList.0.actionBtn');
    expect(vo().tasks).toBe(turned);
  }
  await game.press('stepBar.boxGroup.children.0.boxBtn');
  await game.press('getBtn');
  expect([game.sent, vo().task_award]).toEqual([[[Out.getTaskReward, null, 1]], 1]);
});

it('counts what is recharged, and forgets nothing that was earned', async () => {
  game = await startGame({ startAs: { day: 30, chapter: 30, returning: 7 } });
  await show('Buy');
  chargeOrder(6, ChargeSubject.OFFER, packOrder(2));
  await game.advance(100);
  const order = lastOrder(game.player) ?? '';
  payOut(game.world.game, order);
  // Paid out twice on purpose: `charge` must be 6 and not 12. Pack 2 sets bit 1, so `buy` is 2.
  payOut(game.world.game, order);
  await game.advance(100);
  expect([vo().buy, vo().charge]).toEqual([2, 6]);

  // All steps of a task are done, and none is turned in: together they open a box.
  const [{ type }] = tasks;
  countDeed(game.player, [Number(type)], 1000);
  App.socket.leave();
  // Ten days end the old time and are themselves an absence of level 1, so the old return is
  // settled and a new one begins in the same step.
  game.world.game.moveBy(LASTS * DAY_SECONDS * 1000);
  game = await startGame({ reload: game });
  const goods = mailBook(game.player)
    .mails.filter(({ title }) => title === String(letter.title))
    .flatMap((mail) => mail.goods);
  // Away for so long, he is welcomed anew.
  expect([vo().level, vo().days, vo().charge, vo().buy]).toEqual([1, 1, 0, 0]);
  const done = tasks.filter((task) => task.p1 === 1 && task.type === type).map(({ p3 }) => String(p3));
  // The first day, the amount of 6, the first box, the free pack, and then the rewards of the
  // three finished tasks themselves.
  const earned = ['537_1_1', '538_1', '539_1', '1225_1', ...done].map((key) => previews[key]).join('|');
  // And one of the things that the fox had buried for him.
  const withFound = buried.map(([found]) => new Set(amountsOf(`${earned}|${found}`)));
  // The find is left to chance, so the mail need only match one of the possible ones; sets leave
  // the order aside.
  expect(withFound).toContainEqual(new Set(goods));
});

it('closes when its time is over', async () => {
  game = await startGame({ startAs: { day: 30, chapter: 30, returning: 7 } });
  await show('Login');
  // The server's message alone closes the frame, though `end_time` still lies ahead.
  game.receive(In.gobakcInfo, { open: 0 });
  await game.advance(300);
  expect(App.ui.getUIById(FRAME)).toBeUndefined();
});

it('sends a gift to whoever says where to, once for each return', async () => {
  playChannel('demo');
  game = await startGame({ startAs: { day: 30, chapter: 30, returning: 7 } });
  const frame = (await game.open(FRAME)) as unknown as TabFrame;
  const gifts = () => mailBook(game.player).mails.filter(({ title }) => title === String(giftLetter.title));
  frame.showTab(PAGES.length);
  await game.until(() => game.part('giftBtn'), 'the page that shares');
  // Whoever shares first has the gift still before him.
  await game.press('shareBtn');
  expect([vo().shared, game.part('giftBtn')]).toEqual([1, undefined]);
  await game.advance(200);
  await game.press('shareBtn');
  const input = await game.until(() => game.part('qqInput'), 'the question');
  Object.assign(input, { text: '1234567' });
  await game.press('sureBtn');
  expect([vo().gifted, game.part('shareBtn')]).toEqual([1, undefined]);
  // Sent a second time without the page, whose button is gone: there must still be just one mail.
  ShareMsgProxy.sendGobackSharePlayerInfo({ qqcode: '1234567' });
  await game.advance(100);
  expect(gifts().map(({ goods }) => goods)).toEqual([amountsOf(comebackGift)]);
});
