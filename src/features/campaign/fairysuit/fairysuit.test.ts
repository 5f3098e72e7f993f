/*
 * Plays the climb against the test server: how levels are counted per chapter, whether the advised
 * power is enough, when the tab calls, and one full round from fight to sweep. Changes are made on
 * the server's record, and the tests let game time pass before they read the client's copy.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UIConst } from '#core/tables/UIConst';
import type { Button } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { enterMap } from '#scene/enterMap';
import { roomOf } from '#server/core/rooms';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { CopyTab } from '../hub/copyTab.ts';
import { bossAt, isNextDue, powerOf } from './rules.ts';
import { climbs } from './world.ts';

/**
 * Kept from one row to the next by the counting test alone; the others start a game of their own.
 */
let game: TestGame;

beforeEach(() => vi.restoreAllMocks());

// Level, chapter, cleared in it. Level 15 in chapter 2 has the 10 levels of chapter 1 behind it,
// which leaves 5.
it.each([
  [0, 1, 0],
  [10, 1, 10],
  [10, 2, 0],
  [15, 2, 5],
])('counts level %i in chapter %i as %i cleared there', async (level, chapter, cleared) => {
  game ??= await startGame();
  game.receive(1013, { level, chapter });
  expect(App.campaign.fairyCamInfo.currLevel).toBe(cleared);
});

it.each([
  { chapter: 16, share: 1, won: 1 },
  { chapter: 50, share: 1, won: 1 },
  { chapter: 16, share: 0.5, won: 0 },
])(
  'the power advised is what it takes: $share of it in chapter $chapter',
  async ({ chapter, share, won }) => {
    game = await startGame({ startAs: { chapter } });
    const power = App.player.totalCap / share;
    // The index counts from 0 and levels from 1, so it equals the levels cleared before that boss:
    // index 11 is level 12, with 11 cleared, in chapter 2. At a share of 0.5 the search goes up to
    // twice the player's power.
    const level = TemplateManager.getFairyBossList().findLastIndex((boss) => powerOf(boss) <= power);
    climbs.change(game.player, { level, chapter: Math.floor(level / 10) + 1 });
    await game.advance(300);
    expect(isNextDue()).toBe(!!won);
    enterMap(bossAt(level + 1)?.mapid ?? 0);
    await game.until(() => roomOf(game.player), 'the fight');
    const room = roomOf(game.player)!;
    // At most 120 steps, so a fight without end fails the check below instead of hanging the test.
    for (let i = 0; i < 120 && room.isFighting(game.player); i++) await game.advance(500);
    expect([room.isFighting(game.player), climbs(game.player).level]).toEqual([false, level + won]);
  },
);

it('calls to each level that is within reach, once a task has led to the first', async () => {
  game = await startGame({ startAs: { chapter: 60, climb: 0 } as never });
  await game.open(UIConst.CAMPAIGN);
  const isLit = () => (game.part('fairySuitBtn') as Button).icon !== null;
  const before = isLit();
  // One cleared level is enough: the tab's own rule stays silent at level 0, even with the first
  // boss within reach.
  climbs.change(game.player, { level: 1 });
  await game.advance(300);
  expect([before, isLit()]).toEqual([false, true]);
});

it('wins a level on its map, goes on to the next chapter, and sweeps once a day', async () => {
  // Level 19 means chapter 2 with 9 cleared, so the next fight is level 20, the last of its
  // chapter, on map 54_010.
  game = await startGame({ startAs: { chapter: 60, climb: 19 } as never });
  const tips: string[] = [];
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  const info = App.campaign.fairyCamInfo;
  await game.open(UIConst.CAMPAIGN, CopyTab.FAIRY_SUIT);
  await game.advance(200);
  game.tap(findPart(game.stage, 'levelList.0')!);
  expect(tips).toEqual(['Already cleared']);
  game.tap('challengeBtn');
  await game.advance(300);
  // The first tap opened the popup; this one hits the popup's button of the same id.
  game.tap('challengeBtn');
  await game.advance(1500);
  await game.until(() => App.scene.mapId === 54_010, 'the map');
  for (let i = 0; i < 240 && App.scene.mapId === 54_010; i++) {
    await game.advance(500);
    const confirm = findPart(game.stage, 'confirmBtn');
    if (confirm) game.tap(confirm);
  }
  await game.until(() => App.ui.getUIById(UIConst.CAMPAIGN), 'the climb to open again');
  // The clouds between the maps drift away.
  await game.advance(1500);
  expect([info.level, info.chapter, RedPointUtils.checkFairySuitCamNextChapter()]).toEqual([20, 2, true]);
  // What was won may still lie over the button for a moment.
  for (let i = 0; i < 10 && info.chapter === 2; i++) {
    // Further taps do no harm, since the view asks for the next chapter only while the present one
    // is done.
    game.tap('currView.nextBtn');
    await game.advance(500);
  }
  expect(info.chapter).toBe(3);
  expect([RedPointUtils.checkFairySuitCamNextChapter(), RedPointUtils.checkFairySuitCamRidePoint()]).toEqual([
    false,
    true,
  ]);
  game.tap('currView.sweepBtn');
  await game.advance(300);
  game.tap('sweepBtn');
  await game.until(() => info.sweep === 1, 'the sweep');
  expect(RedPointUtils.checkFairySuitCamRidePoint()).toBe(false);
});
