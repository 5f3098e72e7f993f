/*
 * Plays the packs through a started game, from the press of a button to what the server keeps in
 * its books. All tests share one game and build on each other: the last one presses a button in
 * the frame that the second left open, and expects mail only for the team whose bonus was not yet
 * claimed. They must therefore run in this order.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { BagStatus } from '#activities/records';
import { LEFT } from '#activities/sample';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { endRuns } from '#server/core/activityBook';
import { held } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { startGame, type TestGame } from '#test/startGame';
import { JOINS, TEAM, teamBuy, workFunny } from './activities.ts';
import world from './world.ts';

const JADE = StaticData.TID_JADE_ID;

let game: TestGame;
beforeAll(async () => {
  // Day 30 is in a run of both: the work fair is on its second day (29 and 30), the teams on their
  // first (30 and 31).
  game = await startGame({ startAs: { day: 30, chapter: 60 } });
});

async function show(frame: string, tab = 0): Promise<void> {
  App.ui.closeAll();
  await game.open(frame, tab);
  await game.advance(300);
}

it('gives what costs nothing, and orders the rest', async () => {
  const [, small] = App.funny.running(workFunny)[0].bagList;
  await show('WorkFunnyFrame');
  await game.press('bagList.1.actionBtn');
  // The order counts in hundredths, so the price of 6 becomes 600.
  expect(game.sent).toContainEqual([
    Outgoing.PlayerMsgProxy.sendCreatCharge,
    { total_fee: 600, subject: ChargeSubject.BAG, levelId: small.id },
  ]);
  // The titles stand in the record, counted from 1.
  await show('WorkFunnyFrame', 1);
  expect(game.textOf('bagList.1.titleLab')).toBe('Good Hinges');
  for (const tab of [0, 1]) {
    await show('WorkFunnyFrame', tab);
    await game.press('bagList.0.actionBtn');
    await game.advance(500);
  }
  // The packs that cost money are still unbought here, so only the free ones can have lit the dot.
  expect(RedPointUtils.checkWorkRp()).toBe(false);
  App.ui.closeAll();
});

it('fills the team of whoever has bought a pack, and has something for all of it', async () => {
  const bags = () => App.funny.running(teamBuy)[0].bagList;
  await game.hold(JADE, 100);
  await show('TeamBuyFrame');
  await game.press('bagList.0.actionBtn');
  await game.until(() => bags()[0].status === BagStatus.DONE, 'the pack');
  // The pack costs 60 of the 100 jade. The record holds each pack followed by its bonus, so index
  // 1 is the bonus of pack 0, though the frame shows both as one row.
  expect([held(game.player, JADE), bags()[1].status]).toEqual([40, BagStatus.UNMET]);
  // The player is a member from the start, so this waits one interval longer than the team needs.
  await game.advance(1000 * JOINS * TEAM);
  expect(bags()[1].status).toBe(BagStatus.CLAIMABLE);
  await game.press('bagList.0.bonusBtn');
  await game.until(() => bags()[1].status === BagStatus.DONE, 'what all of them get');
});

it('brings what a team gets to those who have not come back for it', async () => {
  const [{ bagList, endTime }] = App.funny.running(teamBuy);
  await game.hold(JADE, 180);
  await game.press('bagList.1.actionBtn');
  await game.until(() => bagList[2].status === BagStatus.DONE, 'the second pack');
  // A minute past the end, without playing through the days between.
  vi.spyOn(game.world.game.clock, 'second').mockReturnValue(endTime + 60);
  // The second pass must not send the same mail again.
  for (let day = 0; day < 2; day++) endRuns(game.player, world.activities);
  vi.restoreAllMocks();
  const mails = mailBook(game.player).mails.filter(({ title }) => title === LEFT.title);
  expect(mails.map(({ goods }) => goods.map(({ tid }) => tid))).toEqual([
    bagList[3].rewardList.map(({ tempId }) => tempId),
  ]);
});
