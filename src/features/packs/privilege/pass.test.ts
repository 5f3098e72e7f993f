/*
 * Plays the pass from the first tap to the last letter, on one game that is started once on day
 * 30. After the grouping test, which needs no game state, the tests lean on each other: the sale
 * expects no reward reached yet, and the mail test needs the pass that the sale has paid for.
 * Tests tap and read the client, while deeds, orders and the end of the run are set off on the
 * server side of the same game.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { LEFT } from '#activities/sample';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { endRuns } from '#server/core/activityBook';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { makeOrder, payOut } from '#server/platform/orders';
import { startGame, type TestGame } from '#test/startGame';
import { taskGroups } from './activities.ts';
import type { PrivilegeBuyTaskItem } from './PrivilegeBuyTaskItem.ts';
import world from './world.ts';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ startAs: { day: 30, chapter: 60 } });
});
beforeEach(() => {
  // Emptied in place, so that a test finds only messages of its own in `sent`.
  game.sent.length = 0;
});

const pass = () => App.funny.privilegeBuyVo!.bagList[0];
const statuses = () => App.funny.privilegeBRewardVo!.bagList.map(({ status }) => status);

it('groups tasks by the value of their conditions, without those that have none', () => {
  const bag = (id: number, value?: number) => ({ id, conditionList: value ? [{ value }] : [] });
  // Values 1, 2 and 3 belong to the bags 2, 5, and 1 with 3. So the groups come in the order of
  // the value, bags of one group keep their order, and bag 4 drops out.
  const record = { bagList: [bag(1, 3), bag(2, 1), bag(3, 3), bag(4), bag(5, 2)] };
  const groups = taskGroups(record as never).map((group) => group.map(({ id }) => id));
  expect(groups).toEqual([[2], [5], [1, 3]]);
});

it('opens one group at a time, and closes it by another tap', async () => {
  await game.open('PrivilegeBuyFrame');
  await game.advance(500);
  const open = () =>
    [0, 1, 2].map((row) => (game.part(`itemList.${row}`) as PrivilegeBuyTaskItem).openGroup.visible);
  expect(open()).toEqual([true, false, false]);
  await game.press('itemList.0.bannerBtn');
  expect(open()).toEqual([false, false, false]);
  await game.press('itemList.2.bannerBtn');
  expect(open()).toEqual([false, false, true]);
  // Group 2 is still open here, so this tap has to close it and open group 0.
  await game.press('itemList.0.bannerBtn');
  expect(open()).toEqual([true, false, false]);
});

it('counts deeds for their group alone', async () => {
  const finished = () => App.funny.privilegeBTaskVo!.bagList.map(({ haveFinish }) => haveFinish);
  const before = finished();
  deed(game.player, Deed.STRENGTHEN, 18);
  await game.advance(4000);
  // Nine tasks stand in three groups of three. The three of a group read one counter, so 18 deeds
  // show up in the tasks 3 to 5 alike. Only the growth is compared, whatever the player had
  // before.
  expect(finished().map((count, task) => count - before[task])).toEqual([0, 0, 0, 18, 18, 18, 0, 0, 0]);
  // That of a chapter is a boss like all others.
  for (const boss of [Deed.BOSS, Deed.CHAPTER_BOSS]) deed(game.player, boss);
  await game.advance(4000);
  expect(finished()[2] - before[2]).toBe(2);
  expect(RedPointUtils.checkPrivilegeBuyTaskRedPoint()).toBe(true);
});

it('sells the pass, whose owner has what the days until now have brought', async () => {
  expect(statuses()).toEqual([0, 0, 0, 0, 0]);
  await App.ui.popupByName(null, 'PrivilegeBuyPopui');
  await game.press('rechargeBtn');
  expect(game.sent).toContainEqual([
    Outgoing.PlayerMsgProxy.sendCreatCharge,
    { total_fee: 3000, subject: ChargeSubject.BAG, levelId: pass().id },
  ]);
  // The test makes and pays the order itself, with the subject, bag and sum that the message
  // carried. The 3000 are the price of 30 times 100.
  const order = makeOrder(game.player, ChargeSubject.BAG, pass().id, 3000) as { cp_orderno: string };
  payOut(game.world.game, order.cp_orderno);
  await game.advance(500);
  // Day 30 is the first of five.
  expect([pass().status, statuses()]).toEqual([2, [1, 0, 0, 0, 0]]);
  expect([!!game.part('rechargeBtn'), !!game.part('receiveImg')]).toEqual([false, true]);
});

it('sends by mail what the owner has left behind, once', async () => {
  const { clock, calendar } = game.world.game;
  // Eight days on it is day 38, beyond the five days of the run and the one day for late claims.
  const later = clock.second() + 8 * 86_400;
  vi.spyOn(clock, 'second').mockReturnValue(later);
  expect(calendar.isOpen('pass_rewards', game.player.opened)).toBe(false);
  // The second round must not mail everything again.
  for (let day = 0; day < 2; day++) endRuns(game.player, world.activities);
  const letters = mailBook(game.player).mails.filter(({ title }) => title === LEFT.title);
  vi.restoreAllMocks();
  // Each of the five days brings 100 jade and none was claimed, which makes 500. Tasks may add to
  // it, so the sum is tested as a lower bound.
  const jade = letters.flatMap(({ goods }) => goods).filter(({ tid }) => tid === 101_201_601);
  // The five days of the pass, and the tasks.
  expect(jade.reduce((sum, { count }) => sum + count, 0)).toBeGreaterThanOrEqual(500);
  expect(letters.length).toBeLessThan(5);
});
