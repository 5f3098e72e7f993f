/*
 * Plays one long scenario in a started game: ten notes, the points they bring, the free and paid
 * rewards, and then direct checks of the tier functions. The steps build on each other, since
 * goods, points and claims carry over.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { Incoming, Outgoing } from '#core/tables/messages';
import { findPart } from '#test/eyes';
import { startGame } from '#test/startGame';
import { HarmonyGoods } from '../state/goods.ts';
import { canTake, Line, nextGreat, paidRewards, tierAt, tiersOf } from '../treasure/tiers.ts';

const { HarmonyMsgProxy: Tell } = Incoming;
const { HarmonyMsgProxy: Ask } = Outgoing;

it('plays notes that bring prizes, and points for the treasure', async () => {
  const game = await startGame({ startAs: { day: 40, chapter: 300 } as never });
  const { hmtreasureInfo: treasure, drawInfo } = App.harmony;
  const tips = vi.spyOn(App.msgtip, 'show');
  // Nine REED are just the price of ten notes, so the labels read 9/1 and 9/9 before the draw and
  // 0/1 after it.
  await game.hold(HarmonyGoods.REED, 9);
  await game.open('HarmonyDrawView');
  expect([game.textOf('costLab1'), game.textOf('costLab2')]).toEqual(['9/1', '9/9']);
  await game.press('effctChecbox');
  await game.press('tenBtn');
  // Ten notes at 10 points each make 100.
  await game.until(() => treasure.gp === 100, 'points');
  // Ten notes always reach the next line.
  expect([drawInfo.step, drawInfo.won?.length, drawInfo.won?.[0][0]]).toEqual([2, 10, 1]);
  await game.advance(500);
  expect(game.textOf('costLab1')).toBe('0/1');
  App.ui.close('HarmonyTreasureFrame');
  await game.advance(500);

  // What the points have reached can be taken, the paid line once it was bought.
  await game.open('HmDrawTreasureView');
  await game.advance(500);
  const [first, second] = tiersOf(Line.FREE);
  expect([canTake(first, Line.FREE, treasure), canTake(first, Line.PAID, treasure)]).toEqual([true, false]);
  await game.press('itemList.0.itemGroup1.0');
  await game.advance(300);
  expect(game.sent).toContainEqual([Ask.sendGetGiftBag, 1, first.threshold, Line.FREE]);
  // A claim is kept as 1 under the threshold with the ending _0 for the free line.
  expect(treasure[`${first.threshold}_0`]).toBe(1);
  // This button takes the second free tier. Pressed again it finds nothing left and shows the tip.
  await game.press('getbtn');
  await game.advance(300);
  expect([treasure[`${second.threshold}_0`], findPart(game.stage, 'unlockbtn')?.visible]).toEqual([1, true]);
  await game.press('getbtn');
  expect(tips).toHaveBeenLastCalledWith('Nothing to claim yet');
  game.receive(Tell.harmonyTreasureInfo, { on: 1, endTime: App.clock.serverSecond - 1 });
  await game.advance(100);
  expect([canTake(first, Line.PAID, treasure), findPart(game.stage, 'unlockbtn')]).toEqual([true, undefined]);
  expect(game.warnings).toEqual([]);

  // Great tiers at 150, 480 and 1250 points.
  const tiers = tiersOf(Line.PAID);
  // Rows and points both move the search on. Three rows pass the tier at 150; 480 points still
  // give 480, while 481 give 1250. Beyond the last great tier there is none.
  const ahead = (rows: number, gp: number) => nextGreat(tiers, rows, { gp })?.threshold;
  expect([ahead(0, 0), ahead(3, 0), ahead(0, 480), ahead(0, 481), ahead(10, 0)]).toEqual([
    ...[150, 480, 480, 1250, undefined],
  ]);
  // The first sum stays at 1500 whatever the points, while the second grows with them.
  const jade = (gp: number) => {
    const { all, great } = paidRewards(tiers, { gp });
    return [all, great].map((goods) => goods.find(({ tid }) => tid === 101_201_601)?.count);
  };
  expect([jade(50), jade(200), jade(2000)]).toEqual([
    [1500, 200],
    [1500, 500],
    [1500, 1100],
  ]);
  // An unknown tier comes back as an empty one, not as undefined.
  expect(tierAt(99, Line.FREE)).toEqual({ tier: 99, threshold: 0, great: false, goods: '' });
});
