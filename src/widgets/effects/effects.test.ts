/*
 * Drives effect widgets in a started game and looks at what they show: places, sizes, texts, and
 * the layer that holds them. Textures made on the spot with known sizes stand for loaded pictures,
 * so the expected positions can be worked out by hand. Tests let time pass with game.advance.
 */
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GObj } from '#core/GObj';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { EffectData } from '#core/tables/EffectData';
import { IconCache } from '#core/visual/IconCache';
import { Bitmap, clock, Events, type Label, resources, Texture } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { BitmapNumberManager } from './BitmapNumberManager.ts';
import { CoolingCircle } from './CoolingCircle.ts';
import { ItemShowTween } from './ItemShowTween.ts';
import { NewGoodsUIEffect } from './NewGoodsUIEffect.ts';
import { NumberView } from './NumberView.ts';
import { ProgressBar_develop } from './ProgressBar_develop.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});

/** Animations arrive at once, eight frames of 80 × 40. */
function withAnimations(): void {
  vi.spyOn(IconCache.instance, 'getIcon').mockImplementation((url, answer, receiver) =>
    answer?.call(receiver, Texture.from({ width: 640, height: 40 }), url),
  );
}

it('writes numbers with the pictures of a font, as soon as they are there', () => {
  const view = new NumberView();
  const strip = vi.spyOn(resources, 'get').mockReturnValue(undefined);
  view.setNumber(128, BitmapNumberType.VIP_TYPE);
  expect(view.numChildren).toBe(0);

  strip.mockReturnValue(Texture.from({ width: 360, height: 20 }) as never);
  view.setNumber('1?2', BitmapNumberType.VIP_TYPE, -4);
  // The strip holds 20 characters, so a cell is 360 / 20 = 18 wide, and with the gap of −4 the
  // second picture stands at 18 − 4 = 14. The question mark has no picture and takes no room. The
  // height is that of the strip, 20, and not the 28 of the font table.
  expect(view.children.map(({ x, height }) => [x, height])).toEqual([
    [0, 20],
    [14, 20],
  ]);
  const { instance } = BitmapNumberManager;
  expect(instance.getNumberView(BitmapNumberType.VIP_TYPE, '', 0, view)).toBe(view);
  expect(view.numChildren).toBe(2);
  expect(instance.getNumberView('chalk', '7')).toBeUndefined();
  expect(game.warnings.at(-1)).toContain('chalk');
});

it.each([
  { percent: 0, quarters: [] },
  { percent: 25, quarters: ['right above'] },
  { percent: 75, quarters: ['right above', 'right below', 'left below'] },
  { percent: 100, quarters: ['right above', 'right below', 'left below', 'left above'] },
])('uncovers $percent% of a picture clockwise', ({ percent, quarters }) => {
  const cover = new CoolingCircle();
  cover.setTarget(new Bitmap(Texture.from({ width: 60, height: 60 })));
  game.stage.addChild(cover);
  cover.progress = percent;
  // One point well inside each quarter of the 60 × 60 picture; the cover is hit where the picture
  // is uncovered.
  const places = {
    'right above': [50, 10],
    'right below': [50, 50],
    'left below': [10, 50],
    'left above': [10, 10],
  };
  const seen = Object.entries(places).filter(([, [x, y]]) => cover.hitTestPoint(x, y));
  expect(seen.map(([place]) => place)).toEqual(quarters);
});

it('rolls a bar to its value, and over the end for a new level', async () => {
  const bar = new ProgressBar_develop();
  const seen: number[] = [];
  const roll = async (grade: number, value: number) => {
    seen.length = 0;
    bar.grade = grade;
    bar.targetValue = value;
    while (bar.isPlaying) {
      await game.advance(17);
      seen.push(bar.value);
    }
  };
  await roll(2, 40);
  expect(bar.value).toBe(40);
  await roll(2, 70);
  // The way of 30 from 40 to 70 takes ten steps of 3, so the first one shows 43.
  expect([seen.length, seen[0], bar.value]).toEqual([10, 43, 70]);
  await roll(3, 20);
  // A higher grade fills the bar to 100 first and then shows the 20 of the new level.
  expect([Math.max(...seen), seen.at(-1)]).toEqual([100, 20]);
  await roll(3, 5);
  expect(seen).toEqual([5]);
  bar.init();
  bar.targetValue = 60;
  expect(bar.value).toBe(60);
});

it('lets things fly to their places, and calls when they are there', async () => {
  const picture = game.stage.addChild(new Bitmap(Texture.from({ width: 40, height: 40 })));
  const arrived = vi.fn();
  const flight = new ItemShowTween();
  const param = { bPos: { x: 5 }, bScale: 0, ePos: { x: 100, y: 50 }, layout: 200, duration: 300 };
  flight.registerTween(picture, { ...param, needAnchorCenter: true, callFunc: arrived, callParam: [3] });
  flight.show();
  // Before time passes the start values hold: x comes from bPos, the missing y stays 0, the scale
  // is 1 although bScale is 0, and centring the anchor gives 40 / 2 = 20.
  expect([picture.x, picture.y, picture.scaleX, picture.alpha, picture.anchorX]).toEqual([5, 0, 1, 0, 20]);
  await game.advance(600);
  expect([picture.x, picture.y, picture.alpha]).toEqual([100, 50, 1]);
  expect(arrived).toHaveBeenCalledExactlyOnceWith(3);
});

it('plays a burst once over everything, always the same one', async () => {
  withAnimations();
  const { topLayer } = App.layer;
  const burst = () => App.uiEffFactory.showEffect(EffectData.BIG_AWARD_MC, 100, 40, -210);
  burst();
  const [effect] = topLayer.children;
  expect([effect.horizontalCenter, effect.verticalCenter]).toEqual([40, -210]);
  await game.advance(500);
  // The second call restarts the same effect, and its pace and place are ignored. Eight frames of
  // 100 ms last 800 ms: 1000 ms after the first call it still shows, since 500 have passed from
  // the restart, and 400 later, at 900, it is gone.
  App.uiEffFactory.showEffect(EffectData.BIG_AWARD_MC, 900, 0, 0);
  await game.advance(500);
  expect([topLayer.children, effect.horizontalCenter]).toEqual([[effect], 40]);
  await game.advance(400);
  expect(topLayer.numChildren).toBe(0);
});

it('sinks an animated button about its middle while it is pressed', () => {
  withAnimations();
  const button = game.stage.addChild(App.uiEffFactory.getEffectButton(EffectData.RANK_BTN));
  Object.assign(button, { x: 100, y: 60 });
  const tapped = vi.fn();
  button.addEventListener(Events.TOUCH_TAP, tapped);
  game.stage.touch('begin', 120, 70);
  // Scaled by 0.95 the 80 × 40 picture loses 4 and 2; half of each, 2 and 1, is added to x and y,
  // so that the middle stays put.
  expect([button.scaleX, button.x, button.y]).toEqual([0.95, 102, 61]);
  game.stage.touch('end', 120, 70);
  expect([button.scaleX, button.x, button.y, tapped.mock.calls.length]).toEqual([1, 100, 60, 1]);
});

// The colour is held between two ends: 1 takes that of 2, 9 takes that of 5, and 3 keeps its own.
it.each([
  [1, GoodsQuality.QUALITY_2],
  [3, GoodsQuality.QUALITY_3],
  [5, GoodsQuality.QUALITY_5],
  [9, GoodsQuality.QUALITY_5],
])('goods of quality %i fly to their row in the colour of quality %i', async (quality, colour) => {
  vi.spyOn(resources, 'getAsync').mockReturnValue(undefined);
  const { topLayer } = App.layer;
  const flight = GObj.create(NewGoodsUIEffect);
  flight.start('Lotus', quality, 3, 0, 300, 0);
  const texts = (flight.children[1] as unknown as { children: Label[] }).children;
  expect(texts.map(({ text }) => text)).toEqual(['You got', 'Lotus ×3']);
  expect(texts[1].textColor).toBe(GoodsQuality.getColorByQuality(colour));
  expect(flight.y).toBe(600);
  await game.advance(900);
  expect(flight.y).toBeLessThan(345);
  expect(topLayer.numChildren).toBe(1);
  await game.advance(500);
  expect(topLayer.numChildren).toBe(0);
  expect(GObj.create(NewGoodsUIEffect)).toBe(flight);
  GObj.disposeObject(flight);
});

it('goods that were won fly as fast on a machine that draws slowly', async () => {
  const usual = clock.frameRate;
  // The clock is shared, so its rate is put back even when the test fails.
  onTestFinished(() => {
    clock.frameRate = usual;
  });
  clock.frameRate = 6;
  GObj.create(NewGoodsUIEffect).start('Lotus', 1, 3, 0, 300, 0);
  // At 6 frames a second a frame takes about 167 ms. The flight must still be over after 1500 ms,
  // so it has to go by time and not by a count of frames.
  await game.advance(1500);
  expect(App.layer.topLayer.numChildren).toBe(0);
});
