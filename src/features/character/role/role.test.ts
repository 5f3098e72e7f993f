/*
 * Plays the role screen through a started game: gear put on with one tap, a dot that follows the
 * goods, and the conditions for a door and a tab. The first two tests open the real frame and wait
 * for its page, while the others ask `roleDoors` and `roleTabs` directly. Each test starts a game
 * of its own, with the state that it needs.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { isThere } from '#hud/base/doors';
import { startGame } from '#test/startGame';
import { bigSkillScrolls } from '../skills/sample/greater.ts';
import type { RoleEquipmentView } from './RoleEquipmentView.ts';
import type { RoleFrame } from './RoleFrame.ts';
import { roleDoors } from './roleDoors.ts';
import { roleTabs } from './roleTabs.ts';

it('puts on the best piece for every place with one tap, and the power runs up', async () => {
  const game = await startGame({ startAs: { level: 60, goods: 'all' } });
  const frame = await game.open<RoleFrame>(UIConst.ROLE);
  const page = await game.until(() => frame.currView as RoleEquipmentView | null, 'the page');
  // Counts the places that hold a piece; a place without data is empty.
  const worn = () => Object.values(page.equipDir).filter(({ data }) => data).length;
  const before = page.shownPower;
  expect([worn(), page.oneKeyIntensifyBtn.icon !== null, before]).toEqual([0, true, App.player.totalCap]);

  game.tap(page.oneKeyIntensifyBtn);
  await game.until(() => worn() === 10, 'the gear');
  // Long enough for the number to have left its old value, too short for it to arrive. That is why
  // it must lie strictly between the old and the new power.
  await game.advance(100);
  expect(page.shownPower).toBeGreaterThan(before);
  expect(page.shownPower).toBeLessThan(App.player.totalCap);
  await game.advance(600);
  expect([page.shownPower, page.oneKeyIntensifyBtn.icon]).toEqual([App.player.totalCap, null]);

  // Forgets the messages so far, so that the second tap is judged alone: with nothing better to
  // put on, it must send none.
  game.sent.length = 0;
  game.tap(page.oneKeyIntensifyBtn);
  expect(game.sent).toEqual([]);
});

it('lights up the ways on it by themselves, as goods come and go', async () => {
  const game = await startGame({ startAs: { chapter: 11 } });
  const [, { tid }] = bigSkillScrolls;
  const frame = await game.open<RoleFrame>(UIConst.ROLE);
  const page = await game.until(() => frame.currView as RoleEquipmentView | null, 'the page');
  // Sets the count and gives the dot time to follow, without opening the page again.
  const litWith = async (count: number) => {
    await game.hold(tid, count);
    await game.advance(300);
    return page.bigSkillBtn.icon !== null;
  };
  // The calls run from left to right, so the last one shows that the dot goes out again.
  expect([await litWith(0), await litWith(1), await litWith(0)]).toEqual([false, true, false]);
});

it.each([
  [4, false],
  [StaticData.IMMORTAL_SUIT, true],
])('in chapter %i the way to the great suits is there: %s', async (chapter, isOpen) => {
  await startGame({ startAs: { chapter } });
  expect(isThere(roleDoors.godSuitBtn)).toBe(isOpen);
});

// Day 5 with VIP 0 meets neither condition, day 20 meets the one on days, and VIP 7 opens the ring
// although it is still day 5.
it.each([
  ['closed', 5, 0, false],
  ['open with the server days', 20, 0, true],
  ['open to noble players', 5, 7, true],
])('the ring is %s', async (_what, day, vip, isThere) => {
  // In here `isThere` is the expected value from the table, not the imported function.
  await startGame({ startAs: { day, vip } });
  expect(roleTabs.ring.gates().every(({ test }) => test())).toBe(isThere);
});
