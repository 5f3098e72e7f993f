/*
 * Plays the relic popup in a running test game. The first test wakes the left relic, raises it
 * once and then runs out of dust; the second opens a relic as the chat would send it. Both go
 * through openRelic(), which waits until the popup is ready.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { startGame, type TestGame } from '#test/startGame';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { LEFT, RIGHT, relics } from './relics.ts';
import type { SpecialEquipPop } from './SpecialEquipPop.ts';

/**
 * Reads both goods from the template, as strings or numbers alike, so that the test checks the
 * same fields that the cost uses.
 */
const goodsOf = (relic: number) => {
  const { p1, cost } = templateOf(relics, relic) ?? {};
  return { seal: Number(p1), dust: Number(cost) };
};

async function openRelic(game: TestGame, shown: unknown): Promise<SpecialEquipPop> {
  const view = (await App.ui.popupByName(UIConst.ROLE, 'SpecialEquipPop', shown)) as SpecialEquipPop;
  await game.until(() => view.initFinish, 'the relic');
  return view;
}

it('is awakened by one thing and raised by another', async () => {
  // One seal and one dust: just enough for waking the relic and for one grade more.
  const game = await startGame({ startAs: { goods: '397800002x1|397800003x1' } });
  expect(goodsOf(LEFT)).toEqual({ seal: 397_800_002, dust: 397_800_003 });
  const view = await openRelic(game, LEFT);
  // One red point for each relic. Only the left one may light up, as the bag holds nothing for the
  // right.
  const dots = () => [LEFT, RIGHT].map((relic) => RedPointUtils.checkSpeciaEquipByType(relic));
  expect([view.advanceBtn.label, ...dots()]).toEqual(['Activate', true, false]);
  // Forgets what was sent while the game started, so that the list below holds just the request of
  // this tap.
  game.sent.length = 0;
  const { atk } = App.player.playerAttrsInfo;
  game.tap(view.advanceBtn);
  await game.until(() => App.player.speciaEquipInfo[LEFT] === 1, 'the relic');
  await game.advance(50);
  // The seal is spent, yet the point stays lit, since the one dust pays for grade 2.
  expect([game.sent, view.advanceBtn.label, dots()[0]]).toEqual([
    [[Outgoing.PlayerMsgProxy.specialEuipAdvance, LEFT]],
    'Upgrade',
    true,
  ]);
  expect(App.player.playerAttrsInfo.atk).toBeGreaterThan(atk as number);
  await game.advance(500);
  game.tap(view.advanceBtn);
  await game.until(() => App.player.speciaEquipInfo[LEFT] === 2, 'the next grade');
  await game.advance(50);
  // Replaced only now, when the dust is gone: the third tap has to end in this alert, with the id
  // of the dust, instead of a request.
  const shown = vi.spyOn(OutputAlert, 'show').mockImplementation(() => {});
  game.tap(view.advanceBtn);
  // The point goes out as well, because grade 2 cannot be paid any more.
  expect([shown.mock.calls, dots()[0]]).toEqual([[[goodsOf(LEFT).dust, 1]], false]);
  shown.mockRestore();
});

it("shows somebody else's relic without a way to raise it, or to boast of it", async () => {
  const game = await startGame();
  // The player has no such relic, so a +7 on the label can only come from the object passed in.
  const view = await openRelic(game, { mt: 86, st: RIGHT, gr: 7, cap: 320, pro: 'Both relics at +3' });
  expect([view.isShowEquip, view.statusLab.text, view.suitLab.text]).toEqual([
    true,
    '+7',
    'Both relics at +3',
  ]);
  expect([view.ownGroup.visible, view.showBtn.visible]).toEqual([false, false]);
});
