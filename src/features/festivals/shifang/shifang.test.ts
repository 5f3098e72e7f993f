/*
 * Plays the pagoda through a started game, with the client's state in `App.shifang` and the
 * world's answers checked against each other. Some tests hand messages straight to the client,
 * others press the parts of the open window or send the operations themselves. Which door hides
 * the prize is left to chance, so the tests open doors until the floor changes or all twelve are
 * sent, and count from what really happened.
 */
import { expect, it, vi } from 'vitest';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { Button } from '#engine';
import { held } from '#server/core/bag';
import { runActivity } from '#test/runActivity';
import { startGame } from '#test/startGame';
import { DOORS, Op, pagoda } from './activities.ts';
import { CHAPTER, KEY, pools, prizes } from './sample.ts';

const In = Incoming.ShiFangMsgProxy;
const send = Outgoing.FunnyMsgProxy.sendReceiveReward;
const { TID_JADE_ID, TID_STAR_1 } = StaticData;

it('keeps what a message leaves out', async () => {
  const game = await startGame();
  const { shifang } = App;
  expect([
    shifang.getLv(),
    shifang.getRewardByIndex(5),
    shifang.isCanChange(),
    shifang.getIconType(),
  ]).toEqual([...[1, 0, false, 1]]);
  game.receive(In.infoUpdate, { tid: 3012, lv: 2, cgted: { 3: 1201 } });
  // Only the score comes here, so floor, prize and open doors have to survive from the message
  // before.
  game.receive(In.infoUpdate, { score: 240 });
  expect([shifang.bigReward, shifang.getLv(), shifang.getRewardByIndex(3), shifang.score]).toEqual([
    3012, 2, 1201, 240,
  ]);
  // With a prize set this is true even though door 3 is open; without one, as at the start, it is
  // false.
  expect(shifang.isCanChange()).toBe(true);

  const heard = vi.fn();
  DispatcherManager.addListener(GEvent.BEST_REW_GOODS_UPDATE, heard);
  // A count alone must not raise the event: the world sends just that at each login, and the prize
  // would be shown again.
  game.receive(In.bigRewardUpdate, { big: 1 });
  expect([shifang.gotBig, heard.mock.calls.length]).toEqual([1, 0]);
  game.receive(In.bigRewardUpdate, { tid: TID_JADE_ID });
  expect(heard.mock.lastCall?.[0]).toEqual([expect.objectContaining({ tid: TID_JADE_ID, count: 1 })]);
});

it('refuses what is over', async () => {
  const game = await startGame({ startAs: { chapter: CHAPTER } });
  const notices = vi.spyOn(App.msgtip, 'show');
  // The run ended five seconds ago. The window still opens, but both buttons should answer with a
  // notice, which makes the two calls, and no choice of prizes appears.
  await runActivity(game, pagoda, { p3: KEY.tid, endTime: App.clock.serverSecond - 5 });
  const frame = await game.open<{ expired: boolean }>(UIConst.SHIFANG);
  await game.press('addImg');
  await game.press('rankBtn');
  expect([frame.expired, notices.mock.calls.length, game.part('pickBox')]).toEqual([true, 2, undefined]);
});

it('hides the prize behind one of twelve doors, and then opens the next floor', async () => {
  const game = await startGame({ startAs: { day: 30, chapter: 30 } });
  const { shifang } = App;
  const isShown = (...names: string[]) => names.map((name) => !!game.part(name));
  await game.open(UIConst.SHIFANG);
  await game.advance(300);
  expect(isShown('goodsView', 'redPointImg', 'resetBtn')).toEqual([false, true, true]);
  // Having keys rules out that nothing was sent merely for want of one.
  const keys = held(game.player, KEY.tid);
  await game.press('itemGroup.4.doorBtn');
  // It asks for a prize first.
  expect([game.sent, keys > 0]).toEqual([[], true]);
  // Place 2 on the first floor is the jade, 200 pieces, which the count after the climb relies on.
  await game.press('itemList.0.goodsList.2.pickBox');
  await game.press('noBtn');
  expect([shifang.bigReward, game.sent]).toEqual([0, []]);
  // It is still ticked, and can be asked for again.
  await game.press('itemList.0.goodsList.2.pickBox');
  await game.press('yesBtn');
  expect([shifang.bigReward, !!game.part('pickBox')]).toEqual([TID_JADE_ID, false]);
  expect(isShown('redPointImg', 'resetBtn')).toEqual([false, true]);
  const lit = () => [0, 1].map((door) => !!(game.part(`itemGroup.${door}.doorBtn`) as Button).icon);
  expect(lit()).toEqual([true, false]);

  // Eleven other things can come first, the twelfth door has the prize.
  await game.hold(KEY.tid, DOORS + 1);
  const jade = held(game.player, TID_JADE_ID);
  let opened = 0;
  // The prize can come at any door, so the floor is looked at before each press. What was found
  // leaves the pool, so the twelfth door is certain at the latest.
  while (shifang.getLv() === 1 && opened < DOORS) {
    await game.press(`itemGroup.${opened++}.doorBtn`);
    expect(game.sent[0]?.slice(0, 3)).toEqual([send, App.funny.shiFangVo?.bagList[0].id, 1]);
    if (shifang.getLv() === 1) expect(isShown('resetBtn')).toEqual([false]);
  }
  expect([shifang.getLv(), shifang.gotBig, shifang.bigReward, shifang.isCanChange()]).toEqual([
    2,
    1,
    0,
    false,
  ]);
  expect(held(game.player, TID_JADE_ID) - jade).toBe(200);
  // On floor 1 each door brings 10, the winning one included, and the prize 50 more: found at the
  // fifth door, that makes 100.
  expect(shifang.score).toBe(10 * opened + 50);
  await game.advance(1000);
  await game.press('okBtn');
  expect(isShown('redPointImg')).toEqual([true]);
});

it('shows a prize once whose answer was lost with the connection', async () => {
  const game = await startGame({ startAs: { day: 30, chapter: 30 } });
  await game.open(UIConst.SHIFANG);
  await game.hold(KEY.tid, DOORS);
  const { shifang, funny } = App;
  const [bag] = funny.shiFangVo!.bagList;
  FunnyMsgProxy.sendReceiveReward(bag.id, 1, { op: Op.CHOOSE, tid: TID_JADE_ID });
  await game.advance(300);
  // The world goes on working, but the client no longer hears of it and stays on floor 1.
  game.silence('answers');
  // All twelve are sent blindly. Once the prize is found the world stands on floor 2, so the rest,
  // still sent for the first bag, just get the current state back and cost no key.
  for (let door = 1; door <= DOORS; door++) FunnyMsgProxy.sendReceiveReward(bag.id, 1, { op: Op.OPEN, door });
  await game.advance(300);
  expect(shifang.getLv()).toBe(1);
  await game.loseConnection();
  expect(shifang.getLv()).toBe(2);
  await game.press('okBtn');
  // The second login brings the same count of prizes, which must not open the popup again.
  await game.loseConnection();
  expect(game.part('okBtn')).toBeUndefined();
});

it('never shows a prize where something else was', () => {
  const ids = (goods: string) => goods.split('|').map((one) => Number(one.split(',')[0]));
  for (const [index, offered] of prizes.entries()) {
    const pool = ids(pools[`635_${index + 1}`]);
    // Eleven goods in the pool and four prizes must give fifteen different ids. The world strikes
    // found goods from the pool by id, so a repeated id would vanish twice, and an id shared with
    // a prize would make two finds look alike.
    expect([pool.length, new Set([...pool, ...ids(offered)]).size]).toEqual([
      DOORS - 1,
      DOORS - 1 + ids(offered).length,
    ]);
  }
  expect(ids(prizes[0])).toContain(TID_STAR_1);
});
