/*
 * Tests the envelopes in two ways: with messages handed to the client one by one, and in the
 * sample world, where the server answers. For the first way `openTasks` starts the event, delivers
 * the tasks and opens the window. The sample world instead starts on a day of a run, and time is
 * moved on after each step so that answers can arrive.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { findPart } from '#test/eyes';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { redEnvelopes } from './activity.ts';
import { envelopeTasks } from './sample.ts';

const TELL = Incoming.RedEnvelopeMsgProxy.redenvelopeMoneyUpdate;
const [BOSSES, KILLS] = envelopeTasks.map(({ tid }) => Number(tid));

async function openTasks(game: TestGame, ...redEnvelope: object[]): Promise<void> {
  await runActivity(game, redEnvelopes);
  game.receive(Incoming.TaskMsgProxy.message4, { redEnvelope });
  await game.open('RedEnvelopeFrame');
  await game.advance(100);
  // Drops what opening the window has sent, so a test sees just the messages of its own taps.
  game.sent.length = 0;
}

it('says what an envelope held, and keeps it', async () => {
  const game = await startGame();
  // `getscore` comes in hundredths, so 150 is shown as 1.5.
  game.receive(TELL, { num: 2, getscore: 150 });
  expect(Alert.instance.contextLab.text).toBe('You found 1.5 Jade!');
  game.tap('yesBtn');
  // A message without `num` leaves no envelopes, and one without `getscore` opens no new dialog
  // and keeps the last find.
  game.receive(TELL, { score: 4 });
  const { num, score, redPagNum } = App.redEnvelop;
  expect([num, score, redPagNum, Alert.instance.parent]).toEqual([0, 4, 1.5, null]);
});

// Below grade 3 the tap brings a dialog and sends nothing; from 3 on it sends the claim and brings
// no dialog.
it.each([
  [2, []],
  [3, [[Outgoing.TaskMsgProxy.taskComplete, null, BOSSES]]],
])('at VIP grade %i a claim sends %j', async (vipGrade, sent) => {
  const game = await startGame();
  App.vip.vipInfo.vipGrade = vipGrade;
  // The boss task is done with 5 of 5, the other stands at 5 of 300, so there is one task to
  // claim.
  await openTasks(game, { tid: BOSSES, pro: 5 }, { tid: KILLS, pro: 5 });
  expect(RedPointUtils.checkRedEnvelope()).toBe(vipGrade > 2);
  game.tap('taskList.0.actionBtn');
  expect([game.sent, !!Alert.instance.parent]).toEqual([sent, !sent.length]);
});

it('in the sample world a task brings an envelope with jade, and what is left over comes by mail', async () => {
  const game = await startGame({ startAs: { day: 3, vip: 3 } });
  const { player } = game;
  deed(player, Deed.BOSS, 5);
  await game.advance(100);
  // Lowers the grade on the server and sends the claim past the window, so that the server's own
  // check has to refuse it.
  role(player).vipGrade = 2;
  App.socket.sendArgs(Outgoing.TaskMsgProxy.taskComplete, null, BOSSES);
  await game.advance(100);
  expect(App.redEnvelop.num).toBe(0);
  role(player).vipGrade = 3;
  await game.open('RedEnvelopeFrame');
  await game.advance(100);
  // There is no envelope yet, so this tap must not draw anything.
  game.tap('openBtn');
  await game.advance(100);
  expect(App.redEnvelop.score).toBe(0);
  game.tap('taskList.0.actionBtn');
  await game.advance(100);
  const jade = App.playerVo.fjade;
  // Two taps for a single envelope: the second must find none left, or `num` would fall below 0.
  // The score equals the Jade gained.
  game.tap('openBtn');
  game.tap('openBtn');
  await game.advance(100);
  const { num, score } = App.redEnvelop;
  expect([num, score > 0, App.playerVo.fjade - jade]).toEqual([0, true, score]);
  game.tap('yesBtn');

  // With the 5 from before this makes 30 boss fights, the goal of the task that brings two
  // envelopes.
  deed(player, Deed.BOSS, 25);
  await game.advance(100);
  game.tap('taskList.0.actionBtn');
  await game.advance(100);
  expect(App.redEnvelop.num).toBe(2);
  const letters = mailBook(player).mails.length;
  // Day 3 plus five is day 8. The run of days 3 to 5 is over by then, with two envelopes unopened.
  player.game.moveBy(5 * 86_400_000);
  await game.advance(1000);
  // Looks at the mails that came since, for one whose parameter is the count of 2.
  expect(
    mailBook(player)
      .mails.slice(letters)
      .map(({ params }) => params),
  ).toContainEqual([2]);
  // The window has closed with the end of the run.
  expect(findPart(game.stage, 'taskList')).toBeUndefined();
});

// Day 5 is the last of the run, so no new tasks follow it and the label counts to the end instead.
it.each([
  [4, 'New tasks in'],
  [5, 'The lanterns go out in'],
])('on day %i of the server it counts to what comes next', async (day, text) => {
  const game = await startGame({ startAs: { day, vip: 3 } });
  await game.open('RedEnvelopeFrame');
  await game.advance(100);
  expect(game.textOf('refreshLab')).toContain(text);
});
