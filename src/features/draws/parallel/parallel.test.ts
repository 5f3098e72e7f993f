/*
 * Plays both lotteries from the client's buttons to the world and back. A fresh game is started
 * before each test, and `seen` waits for a draw, collects what the result frames show and closes
 * them. The moon is drawn from until its great prize falls; the gate is tapped with too few
 * points, with enough and during a running draw.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { startGame, type TestGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import type { FunnyFrame } from '../../events/hall/FunnyFrame.ts';
import type { ParalLellotteryView } from './ParalLellotteryView.ts';
import type { PracticeFairyLotteryView } from './PracticeFairyLotteryView.ts';

const { TID_JADE_ID: JADE, TIPS_GOODS_102401601: POINTS } = StaticData;
/**
 * Game time that a draw is given to play and open its result.
 */
const SPIN = 4000;

let game: TestGame;
beforeEach(async () => {
  game = await startGame({ startAs: { day: 5, chapter: 60 } });
});

/** What the last draw has won, once it was seen. */
async function seen(): Promise<{ tid: number }[]> {
  await game.advance(SPIN);
  const frames = App.layer.topLayer.children.filter((one) => one instanceof TreasureResultFrame);
  const won = frames.flatMap(({ goodsList }) => [
    ...((goodsList.dataProvider?.source ?? []) as { tid: number }[]),
  ]);
  // Frames left open would be counted again by the next call.
  for (const frame of frames) frame.dispose();
  return won;
}

it('brings the great prize with a full moon, of which there is one less then', async () => {
  // Enough for sixty draws of ten, though six of them already fill the moon.
  await game.hold(JADE, 540 * 60);
  const moon = await game.open<PracticeFairyLotteryView>('PracticeFairyLotteryView');
  const great = moon.machine.prizes[14].tid;
  const left = App.practicefairey.practiceFairyVo.greatAward;
  const won: number[] = [];
  // Ends with the sixth round at the latest, since sixty draws bring the great prize for certain.
  // Luck may bring it sooner.
  while (!won.includes(great)) {
    game.tap(moon.tenBtn.drawBtn);
    const prizes = await seen();
    expect(prizes).toHaveLength(10);
    won.push(...prizes.map(({ tid }) => tid));
  }
  // A round of ten may hold more than one great prize, so the stock is compared with the number
  // found. The moon is back at 0, whether it was full or the prize came early.
  const found = won.filter((tid) => tid === great).length;
  expect([App.practicefairey.practiceFairyVo.greatAward, moon.record?.p1]).toEqual([left - found, 0]);
});

it('plays between the worlds for points of the festival', async () => {
  // Thirty points pay for one draw and not for ten, which cost 280.
  await game.hold(POINTS, 30);
  const frame = await game.open<FunnyFrame>(UIConst.FUNNY, 1, false, 5);
  const gate = frame.currView as ParalLellotteryView;
  expect(gate.lastLab.text).toContain('5');
  // The button for ten can't be paid, and it must stay enabled all the same.
  game.tap(gate.tenBtn.drawBtn);
  expect(gate.tenBtn.drawBtn.enabled).toBe(true);
  const tip = vi.spyOn(App.msgtip, 'show');
  // The first tap starts a draw and shows no tip. The second falls into the running draw and gets
  // exactly one.
  game.tap(gate.oneBtn.drawBtn);
  expect(tip).not.toHaveBeenCalled();
  game.tap(gate.oneBtn.drawBtn);
  expect(tip.mock.calls.map(([text]) => text)).toEqual([Language.getString('holidayFunny11')]);
  // One prize and no points left show that the second tap drew nothing.
  expect([(await seen()).length, heldCount(POINTS)]).toEqual([1, 0]);
});
