/*
 * Checks how a ring is read from the server's fields, and that asking for another player stores
 * that player's ring by id.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { CpRingVO } from '#core/player/CpRingVO';
import { startGame } from '#test/startGame';
import { CpMsgProxy } from './CpMsgProxy.ts';

it('reads a ring by the names and texts of the server', () => {
  const ring = new CpRingVO().take({
    ringgrade: '12',
    atkper: '3',
    luckgrade: 4,
    cap: 700,
    skill: '{3=2,5=1}',
  });
  expect(ring).toMatchObject({ grade: 12, perAtk: 3, goodmanGrade: 4, cap: 700 });
  // An empty skill text leaves the grades read before in place, and the numeric id turns up as a
  // name in text.
  ring.take({ skill: '{}', gp_1: 9, myuserid: 8 });
  expect([ring.skillGrade[3], ring.skillGrade[5], ring.goodmanValue, ring.roleName]).toEqual([2, 1, 9, '8']);
});

it('asks for another player, and keeps the ring of each', async () => {
  const game = await startGame();
  CpMsgProxy.sendAskForOthersInfo(9);
  expect(game.sent).toEqual([[30081, 9]]);
  // Only an answer with a marry part brings a ring, so player 8 has none afterwards.
  game.receive(593, { clickuserid: 9, marry: { ringgrade: 2, wifename: 'Li' } });
  game.receive(593, { clickuserid: 8, player: { name: 'Yun' } });
  // The id came as a number and is looked up as text, which must find the same ring.
  expect(App.cp.getOtherRingInfo('9')).toMatchObject({ grade: 2, wifeName: 'Li' });
  expect([App.cp.getOtherRingInfo(8), App.chat.playerInfoList[9].cpInfo.grade]).toEqual([undefined, 2]);
});
