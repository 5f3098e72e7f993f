/*
 * Plays the way of a prize from the spin to the address, with client and server running together.
 * The tests put a prize on the wheel by setting `act.p2` on the server, then move the clock or cut
 * the connection to see whether the form asks, waits or thanks at the right moment. The clock
 * matters throughout: a run can be open, over but still shown, gone, or back as the next run.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { TextInput } from '#engine';
import { booksOf } from '#server/core/activityBook';
import { startGame, type TestGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import { postWheel, waitingBag } from './activities.ts';
import type { EntityRecordFrame } from './EntityRecordFrame.ts';
import { EntityRewardPopUI } from './EntityRewardPopUI.ts';
import { PANDA } from './goods.ts';

const { sendEntityPost, sendSuperTurn2 } = Outgoing.FunnyMsgProxy;

const wheelOf = ({ player }: TestGame) =>
  booksOf(player.game).find(({ row }) => row.type === postWheel.type)!;

it('asks where to send what was won, and tells the server alone', async () => {
  const game = await startGame({ startAs: { day: 9, chapter: 60 } });
  const frame = await game.open<EntityRecordFrame>('EntityRecordFrame', 0);
  const record = frame.record!;
  expect(record.bagList[0].getGoods()[0].tid).toBe(PANDA);
  const form = () => game.part('submitBtn');
  const wheel = wheelOf(game);

  // Whatever the wheel brings, the panda has been won, too.
  await game.press('turnBtn');
  // Sector 1 is the first bag, since `waitingBag` subtracts one: the panda at index 0.
  wheel.change(game.player, ({ act }) => {
    act.p2 = 1;
  });
  await game.advance(300);
  // The client knows of the prize already, but the wheel is still turning, so `askAddress` holds
  // the form back.
  expect([waitingBag(record)?.id, form()]).toEqual([record.bagList[0].id, undefined]);
  await game.advance(6000);
  // The children are copied first, because disposing a frame can change the list while the loop
  // walks it.
  for (const one of [...App.layer.topLayer.children]) if (one instanceof TreasureResultFrame) one.dispose();
  expect(form()).toBeDefined();

  const tip = vi.spyOn(App.msgtip, 'show');
  // Each tip shows which gate stopped the form. With '1234' the phone is empty too, yet the
  // complaint is about the first number, as the gates are checked in order. A leading space fails
  // because the pattern is anchored, and 13 digits are one too many.
  const cases: [qq: string, phone: string, tip: string][] = [
    ['', '', 'supervip03'],
    ['1234', '', 'supervip04'],
    [' 12345', '', 'supervip04'],
    ['1234567890123', '', 'supervip04'],
    ['12345', 'none', 'entityDraw08'],
    ['12345', '13800001234', 'supervip06'],
  ];
  for (const [qq, phone, key] of cases) {
    (game.part('qqTxt') as TextInput).text = qq;
    (game.part('phoneTxt') as TextInput).text = phone;
    await game.press('submitBtn');
    expect(tip.mock.lastCall?.[0]).toBe(Language.getString(key as 'supervip03'));
  }
  // The five refused attempts have sent nothing. `levelId` tells the server which prize the
  // address is for.
  expect(game.sent).toEqual([
    [sendEntityPost, { qqcode: '12345', phone: '13800001234', levelId: record.bagList[0].id }],
  ]);
  // The server has cleared the sector, and closing the form has reset `isShow`; left at true, it
  // would keep the wheel from asking again.
  expect([waitingBag(record), form(), App.entityReward.isShow]).toEqual([undefined, undefined, false]);
  expect(JSON.stringify([App.entityReward, game.warnings])).not.toContain('13800001234');
  await game.press('turnBtn');
  expect(game.sent.filter(([id]) => id === sendSuperTurn2)).toEqual([]);

  // Who wins in the last hour has another day to answer.
  wheel.change(game.player, ({ act }) => {
    act.p2 = 1;
  });
  // `moveBy` takes milliseconds, the clock counts seconds: with 3600 seconds left, this moves 3660
  // seconds on, one minute past the end.
  game.world.game.moveBy((record.endTime - App.clock.serverSecond + 60) * 1000);
  await game.advance(300);
  const [last] = App.funny.running(postWheel);
  // The run is over but stays listed for the extra day in which it is shown, with its prize still
  // waiting.
  expect([last?.isExpired, last && waitingBag(last)?.id]).toEqual([true, record.bagList[0].id]);
  for (const one of [...App.layer.topLayer.children]) if (one instanceof EntityRewardPopUI) one.dispose();
  frame.dispose();
  // The dot stays lit without a form or an open run, because a waiting bag alone is enough for it.
  expect([form(), App.funny.isLit(postWheel)]).toEqual([undefined, true]);
  await game.open('EntityRecordFrame', 0);
  await game.advance(300);
  expect(form()).toBeDefined();

  // Who doesn't is asked again once the wheel is back.
  game.world.game.moveBy((last.startTime + 14 * DAY_SECONDS - App.clock.serverSecond + 60) * 1000);
  await game.advance(1000);
  // Runs start 14 days apart. The server keeps the sector outside the run, so the new wheel asks
  // for the same bag.
  expect(App.funny.running(postWheel).map((next) => waitingBag(next)?.id)).toEqual([record.bagList[0].id]);
});

/** Something was won, and the form asks where to send it. */
async function askedForAddress() {
  // No spin is needed here: the prize waits before the frame opens, so `initData` brings up the
  // form by itself.
  const game = await startGame({ startAs: { day: 9, chapter: 60 } });
  wheelOf(game).change(game.player, ({ act }) => {
    act.p2 = 1;
  });
  await game.advance(300);
  const { record } = await game.open<EntityRecordFrame>('EntityRecordFrame', 0);
  await game.advance(300);
  const submit = async () => {
    (game.part('qqTxt') as TextInput).text = '12345';
    (game.part('phoneTxt') as TextInput).text = '13800001234';
    await game.press('submitBtn');
  };
  // Spying on a method that is already spied on gives back the same mock, so calls from an earlier
  // test have to be cleared before thanks are counted.
  const tip = vi.spyOn(App.msgtip, 'show').mockClear();
  const thanks = () => tip.mock.calls.filter(([text]) => text === Language.getString('supervip06')).length;
  return { game, record: record!, submit, thanks };
}

it('thanks nobody for an address that the connection has lost', async () => {
  const { game, submit, thanks } = await askedForAddress();
  game.silence('requests');
  await submit();
  // After the reconnection the same bag still waits, which tells `settle` that the address has not
  // arrived: the form stays open and thanks nobody.
  await game.loseConnection();
  expect([thanks(), !!game.part('submitBtn')]).toEqual([0, true]);
  await submit();
  expect([thanks(), game.part('submitBtn')]).toEqual([1, undefined]);
});

// Before the end, the address is lost and `settle` later finds no wheel; after it, `submit` finds
// none straight away. Both ways lead to `entrust`, which sends once connected and thanks without
// waiting for proof.
it.each(['before', 'after'])('takes an address that is sent just %s the wheel goes', async (when) => {
  const { game, record, submit, thanks } = await askedForAddress();
  const goTo = (second: number) => game.world.game.moveBy((second - App.clock.serverSecond) * 1000);
  goTo(record.showEnd - 60);
  await game.advance(1000);
  if (when === 'before') {
    game.silence('requests');
    await submit();
    await game.loseConnection(() => goTo(record.showEnd + 60));
  } else {
    goTo(record.showEnd + 60);
    await game.advance(1000);
    // It says that the event is over.
    await game.press('noBtn');
    await submit();
  }
  expect([App.funny.running(postWheel), thanks(), !!game.part('submitBtn')]).toEqual([[], 1, false]);
  goTo(record.startTime + 14 * DAY_SECONDS + 60);
  await game.advance(1000);
  // One wheel is back and nothing waits on it, so the address did reach the server while there was
  // no wheel. Otherwise the bag would have returned, as in the first test.
  expect(App.funny.running(postWheel).map(waitingBag)).toEqual([undefined]);
});
