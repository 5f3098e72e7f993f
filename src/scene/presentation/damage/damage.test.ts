/*
 * Checks damage numbers from the call on DamageAction to the views on the stage: which look a set
 * of flags gets, how the value is written, where the number stands, and when it comes and goes.
 * Before each test a game is started, the looks are set and a map is entered. Pictures are faked
 * there, so most tests need no loaded sheet; the last one brings the real lookup back and fakes
 * the loader instead.
 */
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { App } from '#core/App';
import { LoaderManager } from '#core/loading/LoaderManager';
import type { LoaderVO } from '#core/loading/LoaderVO';
import { GConfig } from '#core/tables/GConfig';
import { setMarks } from '#core/text/marked';
import { type Bitmap, type Container, Texture } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { DamageFlag } from '../../battle/DamageFlag.ts';
import { DamageAction } from '../DamageAction.ts';
import { DamageSheet } from './DamageSheet.ts';
import type { DamageView } from './DamageView.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
  // Each character is a picture as wide as its code, so that a view tells what it shows.
  vi.spyOn(DamageSheet.prototype, 'get').mockImplementation((character) =>
    Texture.from({ width: character.charCodeAt(0), height: 20 }),
  );
  // A key may be one flag or a sum of flags. A sum with a look of its own is found before the
  // order below is asked.
  GConfig.$DAMAGE_CONFIG = {
    0: { sheet: 'plain' },
    [DamageFlag.MISS]: { sheet: 'plain', word: 'miss' },
    [DamageFlag.CRIT]: { sheet: 'plain', view: 'crit', mark: '+' },
    [DamageFlag.PET]: { sheet: 'plain', mark: 'M' },
    [DamageFlag.PET + DamageFlag.CRIT]: { sheet: 'plain', mark: 'B' },
    [DamageFlag.INVULNERABLE]: { sheet: 'plain', mark: '-' },
  };
  // FERE stands here without a look, so that the fallback to DAMAGE_DEFAULT is reached.
  GConfig.$DAMAGE_ORDER = [
    DamageFlag.MISS,
    DamageFlag.INVULNERABLE,
    DamageFlag.FERE,
    DamageFlag.CRIT,
    DamageFlag.PET,
  ];
  GConfig.DAMAGE_DEFAULT = 0;
  GConfig.DAMAGE_MULTIPLE = 1;
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
});

const numbers = () => (App.avatarLayer.children.at(-1) as Container).children as readonly DamageView[];
/**
 * A reused view keeps spare digits hidden after a longer number, so only the visible ones count.
 */
const digits = (view: DamageView) => (view.children as readonly Bitmap[]).filter(({ visible }) => visible);
/**
 * Turns widths back into characters. A word is one picture, as wide as the code of its first
 * letter, hence 'm' for 'miss'.
 */
const read = () =>
  numbers().map((view) =>
    digits(view)
      .map(({ texture }) => String.fromCharCode(texture!.width))
      .join(''),
  );

it.each([
  { kind: 0, shows: '123' },
  { kind: DamageFlag.MISS, shows: 'm' },
  { kind: DamageFlag.CRIT, shows: '+123' },
  { kind: DamageFlag.CRIT + DamageFlag.PET, shows: 'B123' },
  { kind: DamageFlag.CRIT + DamageFlag.PET + DamageFlag.REALM, shows: '+123' },
  { kind: DamageFlag.INVULNERABLE, shows: '-123' },
  // The first flag has no look, and the later ones don't count.
  { kind: DamageFlag.FERE + DamageFlag.PET, shows: '123' },
  { kind: DamageFlag.SUIT, shows: undefined },
])('shows damage of the kind $kind as $shows', ({ kind, shows }) => {
  DamageAction.do(kind, 123, 100, 100);
  expect(read()).toEqual(shows === undefined ? [] : [shows]);
});

// Digits beyond the third are cut off, not rounded: 124,999 times 10 is 1,249,990 and reads 1.24M,
// not 1.25M.
it('multiplies what it shows, and shortens what would be too wide', () => {
  GConfig.DAMAGE_MULTIPLE = 10;
  for (const value of [123, 1240, 41_800, 124_999, 98_765_432_100]) DamageAction.do(0, value, 100, 100);
  expect(read()).toEqual(['1,230', '12.4K', '418K', '1.24M', '987B']);
});

it('marks numbers as the language of the player does', () => {
  setMarks(',.');
  // The marks outlive a test, so they are set back even if an expectation fails.
  onTestFinished(() => setMarks());
  for (const value of [1230, 12_400]) DamageAction.do(0, value, 100, 100);
  expect(read()).toEqual(['1.230', '12,4K']);
});

it('stands with its middle over the victim, and beside those that came just before', () => {
  DamageAction.do(0, 11, 100, 100);
  DamageAction.do(0, 11, 100, 100);
  DamageAction.do(0, 11, 300, 100);
  const [first, second, other] = numbers();
  const [left, right] = digits(first);
  expect(Math.round((left.x + right.x + right.width) / 2)).toBe(0);
  // The first stands half its height of 20 above the point, hence 90. The third is 200 pixels
  // away, too far to be pushed aside by numbers 98 wide.
  expect([first.x, first.y, other.x]).toEqual([100, 90, 300]);
  expect([second.x, second.y]).not.toEqual([100, 100]);
});

it('leaves the face of its victim free', () => {
  const heady = 90;
  for (let i = 0; i < 9; i++) DamageAction.do(0, 11, 250, 400, { heady });
  // The head ends at 400 - 90 = 310. A number is over the face if its lower edge lies below that
  // and its side comes within 20 pixels of the middle.
  const overFace = numbers().filter(
    ({ x, y, room }) => y + room.height / 2 > 400 - heady && Math.abs(x - 250) < room.width / 2 + 20,
  );
  expect(overFace).toEqual([]);
});

it('stays in sight over somebody at the edge of the stage', () => {
  // Both points are 10 pixels from an edge, but half of the number is 49 wide, so it must be moved
  // inwards.
  for (const x of [10, game.stage.stageWidth - 10]) DamageAction.do(0, 11, x, 100, { heady: 90 });
  const cut = numbers().filter(
    ({ x, room }) => x < room.width / 2 || x > game.stage.stageWidth - room.width / 2,
  );
  expect(cut).toEqual([]);
});

it.each([
  { kind: 0, frames: 42 },
  { kind: DamageFlag.CRIT, frames: 87 },
])('of the kind $kind is gone after $frames frames', ({ kind, frames }) => {
  DamageAction.do(kind, 5, 100, 100);
  const [view] = numbers();
  // One update short of the end, the view must still be there; the next one removes it.
  for (let frame = 1; frame < frames; frame++) view.update();
  expect(numbers()).toEqual([view]);
  view.update();
  expect(numbers()).toEqual([]);
  DamageAction.do(kind, 7, 250, 60);
  // The same view again, as new.
  expect(numbers()[0]).toMatchObject({ x: 250, alpha: 1 });
});

it('comes later, but not on another map', async () => {
  DamageAction.delayDo(0, 5, 100, 100, 300);
  await game.advance(200);
  expect(read()).toEqual([]);
  await game.advance(200);
  expect(read()).toEqual(['5']);
  DamageAction.delayDo(0, 5, 100, 100, 300);
  // The second number is still waiting when the map changes. The empty list also needs the first
  // one to be gone.
  App.scene.$enter({ data: { mapId: 7002, w: 2000, h: 2000 } });
  await game.advance(400);
  expect(read()).toEqual([]);
});

it('has its digits as soon as they can be had, if they could not at first', () => {
  vi.mocked(DamageSheet.prototype.get).mockRestore();
  GConfig.$DAMAGE_CONFIG = { 0: { sheet: 'late' } };
  let isAway = true;
  const loads = vi.spyOn(LoaderManager, 'load');
  onTestFinished(() => loads.mockRestore());
  // Answers within the call itself, so a sheet that asks again has its pictures before get()
  // returns. The args must be handed back, as the frames are read from them when the picture is
  // cut.
  loads.mockImplementation((url, complete, receiver, _priority, args) => {
    const frames = Object.fromEntries([...'0123456789'].map((digit) => [digit, { x: 0, y: 0, w: 9, h: 20 }]));
    const found = url.endsWith('json') ? { frames } : Texture.from({ width: 90, height: 20 });
    const record = { url, args, data: isAway ? undefined : found, dispose() {} };
    complete?.call(receiver, record as unknown as LoaderVO<never, never>);
  });
  DamageAction.do(0, 5, 100, 100);
  expect(numbers()).toEqual([]);
  isAway = false;
  DamageAction.do(0, 5, 100, 100);
  expect(numbers()).toHaveLength(1);
});
