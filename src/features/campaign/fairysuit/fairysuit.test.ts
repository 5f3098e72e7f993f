import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { CopyTab } from '../hub/copyTab.ts';

let game: TestGame;

beforeEach(() => vi.restoreAllMocks());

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

it('wins a level on its map, goes on to the next chapter, and sweeps once a day', async () => {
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
