/*
 * Plays the gift screen in a running test game. Charges are set on the server's record and
 * announced on the client, then the lit tabs, the red dot and the bag are compared.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { TopButtonType } from '#core/tables/TopButtonType';
import { TopToolsBar } from '#hud/top/TopToolsBar';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { role } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import { PETALS } from '../tokens/sample.ts';

/**
 * In the order of the gifts, so that bit 0 of the taken mask belongs to oneTabBtn.
 */
const TABS = ['oneTabBtn', 'twoTabBtn', 'threeTabBtn'] as const;

/**
 * A part that isn't there counts as unlit.
 */
const isLit = (game: TestGame, name: string) => !!(game.part(name) as { icon?: unknown } | undefined)?.icon;
const lit = (game: TestGame) => TABS.filter((name) => isLit(game, name));

/**
 * Takes the new total, not an amount to add. The first wait lets the change reach the client
 * before the event makes listeners look at it.
 */
async function recharge(game: TestGame, charge: number): Promise<void> {
  role.change(game.player, { charge });
  await game.advance(100);
  DispatcherManager.dispatch(GEvent.RECHARGE_CHANGE);
  await game.advance(100);
}

it('gives each gift once, as soon as enough was recharged', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  await recharge(game, 59);
  expect(RedPointUtils.checkMarryGift()).toBe(false);
  await game.open('CpActivityFrame');
  expect([lit(game), (game.part('depBtn') as { label?: string })?.label]).toEqual([[], 'Get It']);
  await recharge(game, 1000);
  expect([lit(game), RedPointUtils.checkMarryGift()]).toEqual([[...TABS], true]);
  // Counted before the press, so that the difference is what the first gift brought: its 20
  // PETALS.
  const before = held(game.player, PETALS);
  await game.press('depBtn');
  expect([lit(game), held(game.player, PETALS) - before]).toEqual([['twoTabBtn', 'threeTabBtn'], 20]);
  expect([game.part('depBtn'), !!game.part('getImg')]).toEqual([undefined, true]);
  // Only the one between them is left.
  game.receive(Incoming.ActivityMsgProxy.marryGiftInfo, { receive: 0b101 });
  expect(lit(game)).toEqual(['twoTabBtn']);
  // With all three bits set nothing is left to take, and the top button has to go.
  game.receive(Incoming.ActivityMsgProxy.marryGiftInfo, { receive: 0b111 });
  await game.advance(100);
  expect(TopToolsBar.instance.getBtnByType(TopButtonType.MARRY)?.stage ?? null).toBeNull();
});

it('counts jade only where the server says so', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  await recharge(game, 0);
  App.playerVo.fjade = 700;
  expect(RedPointUtils.checkMarryGift()).toBe(false);
  // Grade 2 is the one that isWithJade asks for. With a charge of 0, the 700 jade then reaches the
  // first gift alone.
  Object.assign(TemplateManager.getSwitchObjById(1054)!, { grade: 2 });
  expect(RedPointUtils.checkMarryGift()).toBe(true);
  await game.open('CpActivityFrame');
  expect(lit(game)).toEqual(['oneTabBtn']);
});
