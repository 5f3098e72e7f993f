/*
 * Checks the bounties from two sides. The first group runs the client against a server that
 * records requests and answers nothing, so a test feeds in each message itself and looks at
 * `game.sent`, at notices and at the views. The second group plays in the sample world, where
 * requests are really carried out and jade, goods and tasks are read from the server's side. Both
 * share `game`, which is set anew before each test, and time passes through `game.advance`.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { rolls } from '#scene/battle/rolls';
import { held } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { Alert } from '#widgets/dialogs/Alert';
import type { Bounty } from './bounties.ts';
import { checkPayTaskRedPoint } from './isDue.ts';
import type { PayTaskItem } from './PayTaskItem.ts';
import { PayTaskMsgProxy } from './PayTaskMsgProxy.ts';
import type { PayTaskView } from './PayTaskView.ts';
import type { SetTaskView } from './SetTaskView.ts';
import { tasksOf } from './sample/board.ts';

const { PayTaskMsgProxy: In } = Incoming;
const { PayTaskMsgProxy: Out } = Outgoing;
const ME = 7;
const WHETSTONE = StaticData.TID_GOODS_2;

let game: TestGame;

/**
 * A function, because the tables are there only after a game has started. Templates are picked by
 * their place in each table: the first two acts, the first errand and the first duel. A reordered
 * table would change what the tests mean.
 */
const templates = () => {
  const [[hunt, greatHunt], [stones], [duel]] = [
    App.paytask.actTask,
    App.paytask.collectTask,
    App.paytask.fightTask,
  ].map((table) => Object.values(table));
  return { hunt, greatHunt, stones, duel };
};
/**
 * The text of the latest notice. It stays until another replaces it, so a test should provoke a
 * different one to prove that something new was said.
 */
const notice = () => App.msgtip.msgTxt.text;
async function open<View>(tab: string): Promise<View> {
  const { currView } = await game.open<TabFrame>(tab);
  // Without a layout pass the lists have no row renderers yet, and a tap on a row would find
  // nothing.
  game.stage.layoutNow();
  return currView as View;
}

describe('with a server that only hears', () => {
  // The values set here are the limits the cases play against: a power of 100, a VIP grade of 5,
  // 1000 jade and three challenges. The function returned at the end is run by Vitest after each
  // test and takes the spies away.
  beforeEach(async () => {
    game = await startGame();
    App.playerVo.uid = ME;
    Object.assign(App.playerVo, { name: 'Li', fjade: 1000 });
    // A Monday after the opening, on the twentieth day.
    App.playerVo.openServerTime = App.clock.serverTime - 20 * 86_400_000;
    vi.spyOn(standing, 'vip').mockReturnValue(5);
    vi.spyOn(standing, 'power').mockReturnValue(100);
    App.campaign.taleNum = 3;
    game.receive(80, { 1144: { grade: 0 } });
    return () => vi.restoreAllMocks();
  });

  // Ids count from 1 in the order given, and a task's own fields override the defaults. There is
  // no `r` in the message, so the player's own bounties stay as an earlier message left them.
  const board = (...tasks: Partial<Bounty>[]) =>
    game.receive(In.message1104, {
      i: tasks.map((task, index) => ({ id: index + 1, uid: 0, c: 2, ...task })),
      bgc: 5,
      bsc: 3,
    });

  it('keeps what a message lacks, and changes single bounties where they stand', () => {
    const heard: unknown[] = [];
    DispatcherManager.addListener(GEvent.PAYTASK_UPDATE_ITEM, (task?: Bounty) => heard.push(task?.id));
    const { hunt } = templates();
    // An empty board brings no news, though the message holds a bounty of the player's own.
    game.receive(In.message1104, { i: [], r: [{ id: 9, tid: hunt.tid, lt: 5 }], bsc: 1 });
    expect(App.paytask.newtask).toBe(false);
    // Two tasks arrive and count as news. The length of `r` is still 1, which shows that a missing
    // list does not empty the stored one.
    board({ tid: hunt.tid }, { tid: hunt.tid });
    expect([App.paytask.newtask, App.paytask.taskInfo.r?.length]).toEqual([true, 1]);

    // News are news once, and none while the board is closed.
    App.paytask.newtask = false;
    // One task fewer than before: the board has changed, but there is nothing new on it.
    board({ tid: hunt.tid });
    expect(App.paytask.newtask).toBe(false);
    game.receive(In.message1105, { bt: 4 });
    expect(App.paytask.newtask).toBe(true);
    // Only whoever may take one is called.
    const isCalled = [5, 1].map((grade) => {
      vi.spyOn(standing, 'vip').mockReturnValue(grade);
      return checkPayTaskRedPoint();
    });
    expect(isCalled).toEqual([true, false]);
    // Taking the entry away clears the news, and bringing it back does not revive them.
    game.receive(80, { 1144: null });
    expect(App.paytask.newtask).toBe(false);
    game.receive(80, { 1144: { grade: 0 } });
    expect(App.paytask.newtask).toBe(false);

    // The earlier messages were heard too; emptying the array keeps just the two that follow.
    heard.length = 0;
    game.receive(In.message1104, { z: { id: 1, tid: hunt.tid, sc: 1 } });
    // Id 33 is not on the list. The event goes out for it all the same, but the list still holds
    // the one task, so an unknown bounty is not added by a single update.
    game.receive(In.message1104, { z: { id: 33, tid: hunt.tid, sc: 1 } });
    expect([heard, App.paytask.taskInfo.i?.map(({ id, sc }) => [id, sc])]).toEqual([[1, 33], [[1, 1]]]);
  });

  it('tells of others’ bounties in the chat and in a dialog', () => {
    game.receive(In.message1105, { bt: 2, rel: 'Mei', rec: 'Bo', kname: 'Hu' });
    const text = 'Bo fulfilled the bounty of Mei on Hu!';
    expect(App.chat.chatList.at(-1)).toMatchObject({ text, op: 2, urt: 1, head: 9990 });
    expect(Alert.instance.contextLab.text).toBe(text);
    expect(App.paytask.newtask).toBe(false);
  });

  /** Whose it is, how far, and what a tap brings: a request, or a notice. */
  it.each<[string, (t: ReturnType<typeof templates>) => Partial<Bounty>, unknown]>([
    ['an act', ({ hunt }) => ({ tid: hunt.tid }), [Out.receiveTask, null, null, null, '1']],
    [
      'more acts than challenges',
      ({ hunt }) => ({ tid: hunt.tid, c: 4 }),
      'You have no Shura challenges left',
    ],
    ['an act for the reborn', ({ greatHunt }) => ({ tid: greatHunt.tid }), 'Your rebirth grade is too low'],
    ['goods that lack', ({ stones }) => ({ tid: stones.tid }), 'You do not have enough Whetstone'],
    ['a stronger target', ({ duel }) => ({ tid: duel.tid, kuid: 8, kcap: 101 }), 'Needs power 101'],
    [
      'the player himself',
      ({ duel }) => ({ tid: duel.tid, kuid: ME, kcap: 101 }),
      'You cannot fight yourself',
    ],
    [
      'a weaker target',
      ({ duel }) => ({ tid: duel.tid, kuid: 8, kcap: 9 }),
      [Out.receiveTask, null, null, null, '1'],
    ],
    ['an act taken', ({ hunt }) => ({ tid: hunt.tid, ruid: ME, sc: 1 }), 44],
    [
      'an act done',
      ({ hunt }) => ({ tid: hunt.tid, ruid: ME, sc: 2 }),
      [Out.getAwardTask, 2, null, null, { id: 1 }],
    ],
    ['goods to hand in', ({ stones }) => ({ tid: stones.tid, ruid: ME, c: 9 }), 'Not enough items'],
    [
      'a reward',
      ({ stones }) => ({ tid: stones.tid, ruid: ME, s: 1 }),
      [Out.getAwardTask, 2, null, null, { id: 1 }],
    ],
    ['a fight taken', ({ duel }) => ({ tid: duel.tid, ruid: ME }), [Out.checkTask, 2, null, null, { id: 1 }]],
  ])('leads on from %s', async (_what, task, expected) => {
    const skip = vi.spyOn(TaskHelp, 'skip').mockImplementation(() => {});
    // The templates are looked up here, inside the test, because the table of cases is built
    // before any game exists. `ct` is now, so the time of a taken bounty has not run out.
    board({ ct: App.clock.serverSecond, ...task(templates()) });
    await open('PayTaskView');
    // Opening the view may have sent something; what counts starts with the tap.
    game.sent.length = 0;
    game.tap('taskList.0.taskBtn');
    // The second tap proves that a request goes out once while its answer is pending.
    game.tap('taskList.0.taskBtn');
    // Three possible outcomes in order: the first request, the place the player was led to, or the
    // notice. A request is expected as an array, so the count must be 1 for those cases and 0 for
    // the others.
    const led = game.sent[0] ?? skip.mock.lastCall?.[0] ?? notice();
    expect([led, game.sent.length]).toEqual([expected, Array.isArray(expected) ? 1 : 0]);
  });

  it('runs a clock from the moment a bounty is taken, and refuses what comes after its end', async () => {
    const { stones } = templates();
    game.receive(Incoming.GoodsMsgProxy.goodsUpdate, [{ id: 1, tid: WHETSTONE, count: 50, btype: 1 }]);
    board({ tid: stones.tid });
    const { taskList } = await open<PayTaskView>('PayTaskView');
    const row = () => taskList.getRendererAt(0) as PayTaskItem;
    // Three seconds pass to show that no clock runs on a bounty nobody has taken.
    await game.advance(3000);
    expect([row().timeLab.visible, row().taskBtn.icon]).toEqual([false, null]);

    // The end is `ct` plus `exp`, so this puts it five seconds from now: with an `exp` of 3600 the
    // bounty counts as taken 3595 seconds ago.
    const ct = App.clock.serverSecond + 5 - stones.exp;
    game.receive(In.message1104, { z: { id: 1, uid: 0, c: 2, tid: stones.tid, ruid: ME, ct } });
    game.stage.layoutNow();
    expect([row().timeLab.text, row().taskBtn.icon !== null]).toEqual(['Time left: 00:05', true]);
    await game.advance(2000);
    expect(row().timeLab.text).toBe('Time left: 00:03');
    // Two seconds have gone already, so these four bring the clock one second past the end.
    await game.advance(4000);
    expect([row().timeLab.text, row().taskBtn.icon]).toEqual(['Time is up', null]);
    game.tap('taskList.0.taskBtn');
    expect(notice()).toBe('The time for this bounty is over');
  });

  it('lists what waits first, and nothing of others', async () => {
    const { hunt, stones } = templates();
    const { tid } = hunt;
    board(
      { tid: stones.tid },
      { tid, ruid: 8 },
      { tid, ruid: ME, s: 2 },
      { tid },
      { tid: stones.tid, ruid: ME },
      { tid, ruid: ME, s: 1, sc: 2 },
      { tid: 12 },
    );
    const { taskList, heldLab } = await open<PayTaskView>('PayTaskView');
    const listed = (taskList.dataProvider?.source ?? []) as Bounty[];
    // A finished bounty comes first, then one under way, then the open ones, and the rewarded one
    // last. Id 2 belongs to player 8 and is left out, as is id 7 with its tid of 12.
    expect(listed.map(({ id }) => id)).toEqual([6, 5, 4, 1, 3]);
    // Ids 5 and 6 are held; the rewarded id 3 no longer counts.
    expect([heldLab.text, App.paytask.getCurrTaskNum()]).toEqual(['Bounties held: 2/2', 2]);
    expect(checkPayTaskRedPoint()).toBe(true);
    // The server now opens today, before the day the board begins, so the red dot goes out
    // although a reward is waiting.
    App.playerVo.openServerTime = App.clock.serverTime;
    expect(checkPayTaskRedPoint()).toBe(false);
  });

  it('knows what has changed out of sight', async () => {
    const { tid } = templates().hunt;
    // Twelve rows are more than fit in sight, so the last has no renderer when its update arrives.
    board(...Array.from({ length: 12 }, () => ({ tid, ruid: ME })));
    const { taskList, heldLab } = await open<PayTaskView>('PayTaskView');
    expect(taskList.getRendererAt(11)).toBeUndefined();
    game.receive(In.message1104, { z: { id: 12, uid: 0, c: 2, tid, ruid: ME, s: 2 } });
    // Twelve rows of 126 each, enough to bring the last one into view. Its renderer is then filled
    // from data that changed while it was away. One of the twelve is rewarded, hence 11 held.
    taskList.scrollV = 12 * 126;
    game.stage.layoutNow();
    const { doneImg } = taskList.getRendererAt(11) as PayTaskItem;
    expect([doneImg.visible, heldLab.text]).toEqual([true, 'Bounties held: 11/2']);
  });

  it('publishes for the price of the count, after what may stand in the way', async () => {
    const { hunt } = templates();
    board();
    const view = await open<SetTaskView>('SetTaskView');
    game.tap('setBtn');
    expect(notice()).toBe('Choose a task first');
    game.tap('tempList.1');
    // The refused row leaves the selection at -1, so nothing was chosen by the tap.
    expect([notice(), view.tempList.selectedIndex]).toEqual(['Your rebirth grade is too low', -1]);
    game.tap('tempList.0');
    // One more than the three challenges set up before the test, so the price is shown but
    // publishing is refused.
    view.countPicker.selectedCount = 4;
    expect([view.priceLab.text, view.tempBtn.label]).toEqual([String(4 * hunt.fj), hunt.title]);
    game.tap('setBtn');
    expect(notice()).toBe('You have fewer challenges left than that');
    view.countPicker.selectedCount = 3;
    // One jade short of the price; the increment below makes it exact, and that is enough.
    App.playerVo.fjade = 3 * hunt.fj - 1;
    game.tap('setBtn');
    expect(notice()).toBe('Not enough Jade');
    App.playerVo.fjade++;
    game.sent.length = 0;
    game.tap('setBtn');
    // Tapped twice, yet the expectation below has a single request.
    game.tap('setBtn');
    expect(game.sent).toEqual([[Out.setTask, 1, hunt.tid, 3]]);

    // Published, it can only be taken back; taken, not even that.
    const own = { id: 5, tid: hunt.tid, uid: ME, c: 3, lt: 9 };
    // `lt` marks the bounty as published, which turns the same button into the one that withdraws,
    // after a confirmation.
    game.receive(In.message1104, { r: [own], bsc: 2 });
    game.tap('setBtn');
    game.tap(Alert.instance.yesBtn);
    expect(game.sent.at(-1)).toEqual([Out.setTask, 2, null, null, { id: 5 }]);
    game.receive(In.message1104, { r: [{ ...own, ruid: 8, rname: 'Mei', ct: App.clock.serverSecond }] });
    expect([view.setBtn.visible, view.takenImg.visible, view.takerLab.text]).toEqual([false, true, 'Mei']);
  });

  it.each([
    ['on a Monday before the opening', 9 * 3600],
    ['at the end of the day', 22 * 3600],
  ])('publishes nothing %s, of whatever kind', async (_when, second) => {
    // `midnightTime` is in seconds and `serverTime` in milliseconds, hence the factor. Nine
    // o'clock is second 32400 of the day and ten in the evening is 79200.
    App.clock.serverTime = 1000 * (App.clock.midnightTime + second);
    board();
    const view = await open<SetTaskView>('SetTaskView');
    const visible = [view.setBtn.visible];
    // Changing the kind repaints the whole view, so this shows that the button does not come back
    // with it.
    game.tap('kindList.1');
    visible.push(view.setBtn.visible);
    expect(visible).toEqual([false, false]);
  });

  it('sends the victim that was chosen, and nobody once another name stands there', async () => {
    const { duel } = templates();
    board();
    const view = await open<SetTaskView>('SetTaskView');
    game.tap('kindList.2');
    // Sets the text and raises the change event as typing does, then searches. The fifth entry of
    // a request is its parameters, so the result is either what was asked for or the notice that
    // refused it.
    const type = (name: string) => {
      view.nameInput.text = name;
      view.nameInput.dispatch('change');
      game.sent.length = 0;
      game.tap('searchBtn');
      return game.sent[0]?.[4] ?? notice();
    };
    // "Li" is the player's own name, but the check for a full name comes earlier and gives the
    // notice.
    expect([type(''), type('Mei'), type('Li')]).toEqual([
      'Enter a player name',
      'Enter the full name, for example S12.Name',
      'Enter the full name, for example S12.Name',
    ]);
    expect(type('S1.Mei')).toEqual({ id: duel.tid, n: 'S1.Mei' });
    game.receive(In.message1107, { l: [] });
    expect(notice()).toBe('No player found');

    // The weaker player is listed first on purpose. The tap on the first row below yields "Mei 2",
    // so the window puts the stronger one on top.
    const found = [1, 2].map((uid) => ({ uid, name: `Mei ${uid}`, cap: 100 * uid }));
    game.receive(In.message1107, { l: found });
    // The window opens some time after the message, so the test waits until it is the topmost
    // child.
    await game.until(
      () => App.layer.topLayer.children.at(-1)?.constructor.name === 'SetTaskSearchView',
      'them',
    );
    game.stage.layoutNow();
    game.tap('playerList.0.sureBtn');
    expect([view.nameInput.text, view.powerLab.text]).toEqual(['Mei 2', 'Power 200']);
    game.sent.length = 0;
    // "Mei 1" was among those found, but typing a name is not choosing a player: the target is
    // dropped and nothing is sent.
    view.nameInput.text = 'Mei 1';
    view.nameInput.dispatch('change');
    game.tap('setBtn');
    expect([game.sent, notice()]).toEqual([[], 'Search for a target first']);
    // Chooses a player the way the search window does, by the event alone. The request then
    // carries the price in the third place and his uid at the end.
    DispatcherManager.dispatch(GEvent.PAYTASK_UPDATE_C, found[0]);
    game.tap('setBtn');
    expect(game.sent).toEqual([[Out.setTask, 1, duel.tid, duel.fj, { uid: 1 }]]);
  });

  it('can be tapped again after every refusal, and keeps an opponent for whom there is no way', async () => {
    const { duel } = templates();
    board({ tid: duel.tid, ruid: ME, ct: App.clock.serverSecond });
    await open('PayTaskView');
    game.sent.length = 0;
    game.tap('taskList.0.taskBtn');
    // The refusal releases the button, so the next tap sends a second request.
    game.receive(In.message1106, { code: 7 });
    expect(notice()).toBe('This bounty no longer exists');
    game.tap('taskList.0.taskBtn');
    expect(game.sent).toHaveLength(2);

    const enter = vi.spyOn(App.scene, 'enter').mockReturnValue();
    // As long as the scene cannot switch, the opponent is stored but the map is not entered and
    // the window stays open.
    const isFree = vi.spyOn(App.scene, 'isCanSwitc').mockReturnValue(false);
    game.receive(In.message1107, { i: { uid: 8, name: 'Mei', attr: { hp: 50, atk: 3 } } });
    const [opponent] = App.paytask.pvos;
    expect([opponent.name, opponent.type, opponent.attr.lefthp]).toEqual(['Mei', 6, 50]);
    expect([enter.mock.calls, App.ui.existUI]).toEqual([[], true]);
    isFree.mockReturnValue(true);
    game.receive(In.message1107, { i: { uid: 9, name: 'Bo', attr: {} } });
    expect([enter.mock.lastCall, App.ui.existUI]).toEqual([[StaticData.PAYTASK_MAP_ID], false]);
    // The second opponent has replaced the first and was not added to him.
    expect(App.paytask.pvos.map(({ name }) => name)).toEqual(['Bo']);
  });
});

describe('in the sample world', () => {
  const JADE = 101201601;
  const start = { day: 40, chapter: 120, vip: 6, goods: `${WHETSTONE}x100` };

  beforeEach(async () => {
    game = await startGame({ startAs: start });
  });

  // Read from the player's bag on the server, so it shows what was really paid and not what the
  // client displays.
  const jade = () => held(game.player, JADE);
  // Finds an open task of the template in the realm. The assertion at the end assumes that the
  // sample board offers one; otherwise the test fails at its first use.
  const offer = (tid: number) => tasksOf(game.player.realm).find((task) => task.tid === tid && !task.ruid)!;

  it('pays for a bounty once, and brings what others have gathered', async () => {
    const { stones, hunt } = templates();
    const before = [jade(), held(game.player, WHETSTONE)];
    PayTaskMsgProxy.setTask(1, stones.tid, 10);
    // The same request again while the first still stands. The price is taken once: 10 times `fj`,
    // and one publication fewer is left.
    PayTaskMsgProxy.setTask(1, stones.tid, 10);
    await game.advance(100);
    expect([before[0] - jade(), App.paytask.taskInfo.bsc]).toEqual([10 * stones.fj, 2]);
    expect(App.paytask.getOneMyTaskByType(2)).toMatchObject({ c: 10, uid: game.player.id });
    // After 70 seconds someone in the sample world has brought the goods: the place for this kind
    // is free again and the ten pieces are in the bag.
    await game.advance(70_000);
    expect(App.paytask.getOneMyTaskByType(2)).toEqual({});
    expect(held(game.player, WHETSTONE) - before[1]).toBe(10);

    // What nobody has taken yet can be taken back.
    const rich = jade();
    PayTaskMsgProxy.setTask(1, hunt.tid, 2);
    await game.advance(100);
    PayTaskMsgProxy.setTask(2, null, null, { id: App.paytask.getOneMyTaskByType(1).id! });
    await game.advance(100);
    // The jade is back at its former amount, so withdrawing returns the whole price.
    expect([jade(), notice()]).toEqual([rich, 'Bounty withdrawn']);
  });

  it('reminds of new bounties until the player sees them', async () => {
    // A function, because the clock moves on between the rounds and each needs the next midnight.
    const midnight = () => game.player.game.clock.today() + 86_400;
    await game.open('PayTaskFrame');
    const lit = [checkPayTaskRedPoint()];
    for (const isOpen of [true, false]) {
      if (!isOpen) App.ui.closeAll();
      // Goes to two seconds before midnight; the five seconds that follow reach three seconds into
      // the new day.
      game.world.game.moveBy((midnight() - game.player.game.clock.second() - 2) * 1000);
      await game.advance(5000);
      lit.push(checkPayTaskRedPoint());
    }
    // Dark at the start and after a midnight with the board open, lit after one with the board
    // closed.
    expect(lit).toEqual([false, false, true]);
  });

  it('pays the taker once, for goods as for deeds, and remembers it all', async () => {
    const { stones, hunt } = templates();
    const [errand, act] = [offer(stones.tid), offer(hunt.tid)];
    PayTaskMsgProxy.receiveTask(errand.id);
    PayTaskMsgProxy.receiveTask(act.id);
    await game.advance(100);
    expect([App.paytask.getCurrTaskNum(), App.paytask.taskInfo.bgc]).toEqual([2, 3]);
    // The errand is handed in by request and the act is done by a deed. Both rewards are fetched
    // only after the reload, which proves that the progress was saved.
    PayTaskMsgProxy.getAwardTask(1, { id: errand.id });
    deed(game.player, Deed.BOSS, act.c);
    await game.advance(100);
    expect(checkPayTaskRedPoint()).toBe(true);

    game = await startGame({ reload: game });
    await game.advance(100);
    const before = jade();
    // The errand is claimed twice, yet the sum below contains its reward once.
    for (const id of [errand.id, errand.id, act.id]) PayTaskMsgProxy.getAwardTask(2, { id });
    await game.advance(100);
    // Takes the number after the last comma of `a` as the pay for one piece. At 5 a piece, a count
    // of 10 brings 50.
    const wages = ({ a }: { a: string }) => Number(a.split(',').at(-1));
    expect(jade() - before).toBe(wages(stones) * errand.c! + wages(hunt) * act.c!);
    expect(App.paytask.getCurrTaskNum()).toBe(0);
  });

  it('leaves what a player asks for to the others who are there, and shows it to them first', async () => {
    const friend = await game.friend(start);
    const { stones } = templates();
    friend.does(() => PayTaskMsgProxy.setTask(1, stones.tid, 10));
    // Longer than the 70 seconds in which the player's own errand was fulfilled above, and still
    // the friend's bounty is untaken and first on the list.
    await game.advance(120_000);
    const view = await open<PayTaskView>('PayTaskView');
    const [first] = (view.taskList.dataProvider as { source: { uid: number; ruid?: number }[] }).source;
    expect([first.uid, first.ruid]).toEqual([friend.player.id, undefined]);
  });

  it('tells a publisher that another player has done it, so that he may publish the next one', async () => {
    const { hunt } = templates();
    const friend = await game.friend(start, 'SuLing');
    PayTaskMsgProxy.setTask(1, hunt.tid, 2);
    await game.advance(100);
    const { id } = App.paytask.getOneMyTaskByType(1);
    friend.does(() => PayTaskMsgProxy.receiveTask(id!));
    // Two deeds match the count of 2, so the bounty is complete without the friend claiming
    // anything.
    deed(friend.player, Deed.BOSS, 2);
    await game.advance(100);
    // The empty object means that this kind is free for another bounty.
    expect([App.paytask.getOneMyTaskByType(1), notice()]).toEqual([{}, 'Bounty fulfilled']);
  });

  it('refuses whoever comes too late, and shows what is left', async () => {
    const { id } = offer(templates().stones.tid);
    const task = tasksOf(game.player.realm).find((one) => one.id === id)!;
    // Changes the server's task directly and sends no message, so the client still believes it to
    // be open when it asks.
    Object.assign(task, { ruid: 8, rname: 'Mei', ct: App.clock.serverSecond });
    PayTaskMsgProxy.receiveTask(id);
    await game.advance(100);
    expect(notice()).toBe('Somebody has already taken this bounty');
    // After the refusal the task has left the list, and the number of bounties to take is still 5
    // because the attempt was not counted.
    expect([App.paytask.taskInfo.i?.some((one) => one.id === id), App.paytask.taskInfo.bgc]).toEqual([
      false,
      5,
    ]);
  });

  it('reckons the price of a fight itself, and finds its target by name', async () => {
    const { duel } = templates();
    const [found] = await new Promise<{ uid: number }[]>((done) => {
      // The listener is in place before the request goes out, and time has to advance inside the
      // promise for the answer to arrive.
      App.socket.addEventListener(In.message1107, ({ l }: { l: { uid: number }[] }) => done(l), {});
      PayTaskMsgProxy.checkTask(1, null, { id: duel.tid, n: 's1.' });
      void game.advance(100);
    });
    const before = jade();
    // The price sent is 0, yet the expectation is `duel.fj`, so a client cannot set its own price.
    PayTaskMsgProxy.setTask(1, duel.tid, 0, { uid: found.uid });
    await game.advance(100);
    expect([before - jade(), App.paytask.getOneMyTaskByType(3).kuid]).toEqual([duel.fj, found.uid]);
  });

  it('fights the target on a map of its own, and leads back to the reward', async () => {
    // A fixed seed makes the fight run the same way each time; the test depends on the player
    // winning it.
    rolls.seed = 1;
    App.scene.watched = false;
    App.scene.enterWorld();
    await game.until(() => App.scene.mapId, 'the map');
    const home = App.scene.mapId;
    const { id } = offer(templates().duel.tid);
    // Steps through at most 60 seconds of game time and stops on the wanted map. Running out of
    // time raises no error here, so it shows up in the expectations that follow.
    const until = async (mapId: number) => {
      for (let second = 0; second < 60 && App.scene.mapId !== mapId; second++) await game.advance(1000);
    };
    PayTaskMsgProxy.receiveTask(id);
    PayTaskMsgProxy.checkTask(2, null, { id });
    await until(StaticData.PAYTASK_MAP_ID);
    expect(App.paytask.pvos).toHaveLength(1);
    await until(home);
    await game.until(() => App.ui.getUIById('PayTaskFrame'), 'the board');
    await game.advance(100);
    // State 1 is done but not yet rewarded: the victory was recorded before the player came back
    // to the board.
    expect(App.paytask.taskInfo.i?.find((task) => task.id === id)?.s).toBe(1);
    // Nobody wins twice.
    PayTaskMsgProxy.getAwardTask(2, { id });
    // Reports another victory after the reward was fetched. The state remains 2, so the bounty
    // does not fall back to done and cannot pay again.
    PayTaskMsgProxy.fightOver(1);
    await game.advance(100);
    expect([App.paytask.taskInfo.i?.find((task) => task.id === id)?.s, game.warnings]).toEqual([2, []]);
  });
});
