/*
 * Plays the spirit root and the notice about great players through a started game, from the
 * server's deeds to the texts on the screen. Both tests share one game, so the second finds the
 * player as the first has left him.
 */
import { beforeAll, expect, it } from 'vitest';
import { App } from '#core/App';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Deed, deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import world from './world.ts';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ startAs: { day: 1, chapter: 12 } });
});

it('offers the better root for a day, and keeps it for good once somebody has recharged', async () => {
  const worth = () => [world.experience?.(game.player), world.coins?.(game.player)];
  const offered = () => [App.playerVo.lgInfo.isOpen, App.playerVo.lgInfo.hasPrivilege];
  expect([worth(), offered()]).toEqual([
    [0, 0],
    [false, false],
  ]);
  // The chapter has to be set before the deed: the deed opens the root only if it finds the
  // chapter reached.
  role.change(game.player, { chapter: StaticData.LINGGEN_ALERT_CHAPTER });
  deed(game.player, Deed.CHAPTER_BOSS);
  await game.advance(300);
  expect([worth(), offered()]).toEqual([
    [100, 200],
    [true, false],
  ]);
  await game.open('LingGenFrame');
  expect(game.textOf('leftDesc')).toMatch(/10%.*20%/);
  expect(game.textOf('countLab')).not.toBe('');
  // Recharging while the offer runs earns the better root, so the worth rises from 100 and 200 to
  // 300 and 500 tenths of a percent.
  deed(game.player, Deed.CHARGE, 6);
  await game.advance(300);
  expect([worth(), offered()]).toEqual([
    [300, 500],
    [true, true],
  ]);
});

it('tells of the great for two seconds, and of nobody not at all', async () => {
  const tell = async (news: object) => {
    game.receive(Incoming.ActivityMsgProxy.higherUpsBehaviorInfo, news);
    await game.advance(500);
    return game.textOf('textLab');
  };
  const host = { uid: 7, name: 'Evening Bell', head: 2, sex: 1, vip: 8 };
  expect(await tell({ ...host, ActionType: 'no_such_text' })).toBeUndefined();
  expect(await tell({ ...host, ActionType: 'noble_charge' })).toContain('Evening Bell');
  // With the 500 inside tell, 2500 have passed, which is more than the 2000 for which the notice
  // stays.
  await game.advance(2000);
  expect(game.part('textLab')).toBeUndefined();
  // A name is no markup.
  expect(await tell({ ...host, name: '<b>Bell', ActionType: 'noble_charge' })).toContain('<b>Bell');
});
