/*
 * Follows one player through the life of the wheel: the granted spins are used up, twenty bosses
 * bring another, cards show their codes, and the records stay open after the last day. The steps
 * build on each other, as the spins, cards and clock left by one are the start of the next.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { give } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { startGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import { skyWheel } from './activities.ts';
import { TEA_CARD } from './goods.ts';
import type { SuperTurnFrame } from './SuperTurnFrame.ts';

it('spins as often as the server grants, and shows the codes of cards among the prizes', async () => {
  const game = await startGame({ startAs: { day: 9, chapter: 60 } });
  const frame = await game.open<SuperTurnFrame>(UIConst.SUPER_TURN, 0);
  const { superTurnVO: state } = App.superTurn;
  const spins = state.haveget;
  expect(spins).toBeGreaterThan(0);
  for (let left = spins; left > 0; left--) {
    game.tap('turnBtn');
    await game.advance(6000);
    const results = App.layer.topLayer.children.filter((one) => one instanceof TreasureResultFrame);
    // The server counts places from 1 and the ring from 0: a result of 7 is the prize at index 6.
    const place = state.result - 1;
    expect(results.map(({ goodsList }) => goodsList.dataProvider?.getItemAt(0))).toMatchObject([
      { tid: frame.machine.prizes[place].tid },
    ]);
    // Otherwise the next round would find the old window beside the new one.
    for (const one of results) one.dispose();
  }
  // With no spins left, a press must not send a request.
  await game.press('turnBtn');
  expect([game.sent, state.haveget]).toEqual([[], 0]);
  deed(game.player, Deed.BOSS, 20);
  await game.advance(300);
  expect(state.haveget).toBe(1);
  // Nobody has to be there for it: what isn't spun comes by mail in the end.
  const wheel = game.player.game.contributions('activities').flat();
  expect(wheel.find(({ row }) => row === skyWheel)?.settle(game.player)).toHaveLength(1);

  give(game.player, `${TEA_CARD},1`);
  await game.press('recordBtn');
  expect(game.sent).toContainEqual([Outgoing.FunnyMsgProxy.sendSuperTurnRecord, frame.record?.id, 0]);
  const code = game.textOf('itemList.0.accountLab');
  expect(code).toMatch(/TEA-\d{4}/);
  // A card keeps its code when another one is won.
  await game.press('closeBtn');
  give(game.player, `${TEA_CARD},1`);
  await game.press('recordBtn');
  // The newest card comes first, so the older one has moved from index 0 to 1 with its code
  // unchanged.
  expect([game.textOf('itemList.1.accountLab'), game.textOf('itemList.0.accountLab') === code]).toEqual([
    code,
    false,
  ]);

  // Also on the day after the last spin.
  await game.press('closeBtn');
  // Day 9 becomes day 13: the run of five days from day 8 is over, but it is still shown.
  game.world.game.moveBy(4 * 86_400_000);
  await game.advance(2000);
  expect([frame.disposed, frame.record?.isExpired]).toEqual([false, true]);
  await game.press('recordBtn');
  expect(game.textOf('itemList.0.accountLab')).toMatch(/TEA-\d{4}/);
});
