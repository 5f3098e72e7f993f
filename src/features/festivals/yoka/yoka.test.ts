/*
 * Plays one path through the festival in a started game: a draw refused, a wish chosen, ten draws,
 * their prizes, then the ranking. The steps build on each other, since the wish unlocks the draw
 * and the draw spends the ribbons, so their order matters. The checks read the messages sent, the
 * record and what stands on the layers.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { Button } from '#engine';
import { held } from '#server/core/bag';
import { startGame } from '#test/startGame';
import { CardDrawEffect } from '#widgets/prizes/CardDrawEffect';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import { willow } from './activities.ts';
import { RIBBON, wishes } from './sample.ts';

it('draws for ribbons, but only once there is a wish', async () => {
  const game = await startGame({ startAs: { day: 4, chapter: 30 } });
  const notices = vi.spyOn(App.msgtip, 'show');
  await game.open('YokaFrame');
  await game.advance(300);
  const record = App.funny.yokaList[willow.type]!;
  const bag = record.bagList[0].id;
  // Exactly the price of the ten draws below, which is why none are left afterwards.
  await game.hold(RIBBON.tid, 10);
  // A button counts as lit while it has an icon; the light passes from the wish to the draw once a
  // wish is set.
  const lit = () => ['wishBtn', 'tenBtn.drawBtn'].map((name) => !!(game.part(name) as Button).icon);
  expect(lit()).toEqual([true, false]);
  await game.press('tenBtn.drawBtn');
  expect([game.sent, notices.mock.calls.length]).toEqual([[], 1]);

  // Confirming before anything is picked must send nothing. After a pick, the same button sends
  // the wish under op 3.
  await game.press('wishBtn');
  await game.press('sureBtn');
  expect(game.sent).toEqual([]);
  const wish = wishes.at(-1)?.tid;
  await game.press('pickBox');
  await game.press('sureBtn');
  expect(game.sent).toContainEqual([Outgoing.FunnyMsgProxy.sendOptionalGemSel, bag, { op: 3, itemId: wish }]);
  expect(record.actData.p3).toBe(wish);
  expect(lit()).toEqual([false, true]);

  await game.press('tenBtn.drawBtn');
  expect(game.sent).toContainEqual([Outgoing.FunnyMsgProxy.sendOptionalGemSel, bag, { op: 1, count: 10 }]);
  expect([record.actData.p1, App.funny.yokaScoreVo?.hasReceiveBag]).toEqual([10, true]);
  expect(held(game.player, RIBBON.tid)).toBe(0);
  // Ten prizes come as cards. Others may come by their places instead of as a list.
  const cards = () => App.layer.stageTopLayer.children.filter((one) => one instanceof CardDrawEffect).length;
  expect(cards()).toBe(1);
  await game.advance(9000);
  // These prizes are keyed by place, here 1, and must end in one result frame with no cards left.
  game.receive(Incoming.LuckyEggsMsgProxy.yokaLucky, { 1: { tid: RIBBON.tid, count: 1 } });
  await game.advance(6000);
  const results = App.layer.topLayer.children.filter((one) => one instanceof TreasureResultFrame);
  expect([cards(), results.length]).toEqual([0, 1]);

  // Nobody else has drawn, and each place asks for more than the one behind it.
  App.ui.closeAll();
  await game.open('YokaFrame', 1);
  await game.advance(500);
  expect([game.textOf('myRankLab'), game.textOf('aheadLab')]).toEqual([
    expect.stringContaining('20'),
    'Place 19: at least 20 points',
  ]);
  expect(game.textOf('rankList.0.valueLab')).toBe('From 200 points');
});
