/*
 * Checks in a started game how a payment, a passing day and a message change what `App.vip`
 * answers, and what single grades may do.
 */
import { expect, it, vi } from 'vitest';
import { earnVip } from '#server/core/vip';
import { startGame } from '#test/startGame';
import { App } from '../App.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { GEvent } from '../tables/GEvent.ts';

it('rises with what the player pays, and rewards the first recharge on three days', async () => {
  const game = await startGame({ startAs: {} });
  expect(App.vip.vipInfo).toMatchObject({ vipGrade: 0, vipGp: 0 });
  expect([App.vip.hasFirstCharge, App.vip.checkFirstCharge(1)]).toEqual([false, false]);

  const heard = vi.fn();
  DispatcherManager.addListener(GEvent.VIP_INFO_UPDATE, heard);
  earnVip(game.player, 70);
  await game.advance(100);
  expect(App.vip.vipInfo).toMatchObject({ vipGrade: 4, vipGp: 70 });
  // One payment tells the listeners once, though grade and points both change.
  expect(heard).toHaveBeenCalledTimes(1);
  expect([1, 2].map((day) => App.vip.checkFirstCharge(day))).toEqual([true, false]);

  // 86,400,000 ms are one day, so the reward of day 2 opens while day 3 stays shut.
  game.player.game.moveBy(86_400_000);
  await game.advance(100);
  expect([1, 2, 3].map((day) => App.vip.checkFirstCharge(day))).toEqual([true, true, false]);
  // 2 ** 4 sets bit 4 alone, so grade 4 counts as rewarded and grade 3 does not.
  game.receive(31102, { firsrtChargeState: 1, vipaward: 2 ** 4 });
  expect([App.vip.checkFirstCharge(1), App.vip.isVipReward(4), App.vip.isVipReward(3)]).toEqual([
    false,
    true,
    false,
  ]);
});

it('knows what each grade may do', async () => {
  await startGame();
  const { vip } = App;
  expect([3, 7, 99].map((grade) => vip.getPrivilegeByVipGradeAndType(grade, 60))).toEqual([0, 1, 0]);
  // This agrees with the line above: type 60 gives 0 at grade 3 and 1 at grade 7.
  expect([vip.getMinVipGradeByType(60), vip.getMinVipGradeByType(999)]).toEqual([7, 0]);
  expect(vip.getPrivilegeByVipGrade(102)).toEqual({ 7: 200, 19: 4, 21: 2 });
});
