/*
 * Tests the backlog at both ends. The first test feeds a raw message to the client and reads the
 * list made from it; the second lets a day pass on the test server, opens the page and takes
 * everything back with its button.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { startGame } from '#test/startGame';
import type { TurnpAllFrame } from '../ladders/TurnpAllFrame.ts';
import { turnupTabs } from '../ladders/turnupTabs.ts';
import type { FindBackView } from './FindBackView.ts';

const { message976: MISSED } = Incoming.FindBackMsgProxy;

it('lists by kind what was missed, with the goods added up', async () => {
  const game = await startGame();
  const one = (tid: number, count: number) => ({ tid, count });
  // Covers three cases at once: kind 4 has no reward and is dropped, tid 100 occurs twice and
  // becomes 2 + 5 = 7, and the goods of kind 3 come out ordered by tid although 200 was sent
  // first.
  game.receive(MISSED, {
    5: { reward: [one(300, 1)], htc: 1 },
    3: { reward: [one(200, 1), one(100, 2), one(100, 5)], htc: 4 },
    4: { reward: [], htc: 2 },
  });
  expect(App.findBack.findBackData).toEqual([
    { type: 3, reward: [one(100, 7), one(200, 1)], htc: 4 },
    { type: 5, reward: [one(300, 1)], htc: 1 },
  ]);
  game.receive(MISSED, {});
  expect(App.findBack.findBackData).toEqual([]);
});

it('brings back what a day without sweeps has cost', async () => {
  const game = await startGame({ startAs: { chapter: 20 } });
  expect(RedPointUtils.checkFindBack()).toBe(false);
  const { game: server } = game.player;
  // All dayEnds contributions run before the first newDay one, so what was left undone is noted
  // before the new day begins.
  for (const field of ['dayEnds', 'newDay'] as const)
    for (const run of server.contributions(field)) run(game.player);
  await game.until(() => RedPointUtils.checkFindBack(), 'what was missed');
  const frame = await game.open<TurnpAllFrame>(UIConst.TURNPALL, turnupTabs.findBack.index);
  const page = frame.currView as unknown as FindBackView;
  const { gold } = App.playerVo;
  // Forgets what was sent while the page opened, so the check below looks only at messages from
  // here on.
  game.sent.length = 0;
  game.tap(page.receiveBtn);
  await game.until(() => !RedPointUtils.checkFindBack(), 'all of it');
  expect(game.sent).toContainEqual([Outgoing.FindBackMsgProxy.sendFindBack, 1]);
  expect([page.receiveBtn.visible, App.playerVo.gold > gold]).toEqual([false, true]);
});
