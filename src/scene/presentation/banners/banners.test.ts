/*
 * Plays the cover of a map change and the banners in a started game. Time moves by game.advance in
 * milliseconds, or by calling update() frame by frame where the exact frame counts. Pictures come
 * when a test answers for IconCache, so late and outdated answers can be tried.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { IconCache } from '#core/visual/IconCache';
import { Texture } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { MapSwitchEffect } from '../MapSwitchEffect.ts';
import { CloudEffect } from './CloudEffect.ts';
import { MainBossChapterEffect } from './MainBossChapterEffect.ts';
import { MapBossEnterEffect } from './MapBossEnterEffect.ts';
import { MapEndEffect } from './MapEndEffect.ts';
import { MapName } from './MapName.ts';
import { PetSkillEffect } from './PetSkillEffect.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
});

describe('the cover of a map change', () => {
  it('closes, stays, and opens again', async () => {
    const cover = GObj.create(MapSwitchEffect);
    const [covered, open, second] = [vi.fn(), vi.fn(), vi.fn()];
    cover.switchout(covered);
    // Dropped, because the cover is already at work; its callback must stay silent to the end.
    cover.switchout(second);
    await game.advance(400);
    expect(covered).not.toHaveBeenCalled();
    // Far beyond the 500 ms of closing: the cover stays shut until switchover() and doesn't call
    // again.
    await game.advance(5000);
    expect(covered).toHaveBeenCalledTimes(1);
    expect(cover.density).toBe(1);

    cover.switchover(open);
    await game.advance(300);
    expect([cover.playing, open.mock.calls.length]).toEqual([true, 0]);
    // 500 ms in all, past the 400 that opening takes, so stop() has run.
    await game.advance(200);
    expect([cover.playing, cover.parent, open.mock.calls.length]).toEqual([false, null, 1]);
    expect(second).not.toHaveBeenCalled();
  });
});

describe('the last words of a map', () => {
  it('appear line by line and lead home', async () => {
    // Replaced, so that the map changes when the test enters one itself.
    const home = vi.spyOn(App.scene, 'enterChapter').mockImplementation(() => {});
    const words = new MapEndEffect();
    words.show('Once|there was|a fox');
    // The first child is the dark ground; the lines follow it.
    const lines = () => words.children.slice(1).map(({ alpha }) => Math.round(alpha * 100) / 100);
    for (let frame = 0; frame < 70; frame++) words.update();
    // After 70 frames the second line, which starts at 60, is at (70 - 60) / 20 = 0.5, and the
    // third waits for 120.
    expect(lines()).toEqual([1, 0.5, 0]);
    // Three lines take 3 * 60 frames and rest for 120, so frame 299 is the last before waking up.
    for (let frame = 70; frame < 299; frame++) words.update();
    expect([words.disposed, home.mock.calls]).toEqual([false, []]);
    words.update();
    // Less than the 5000 ms it waits at most, so what ends it below is the new map, with a fade of
    // 500 ms.
    await game.advance(1000);
    expect([words.disposed, home.mock.calls]).toEqual([false, [[false]]]);
    App.scene.$enter({ data: { mapId: 7002, w: 2000, h: 2000 } });
    await game.advance(1000);
    expect(words.disposed).toBe(true);
  });

  it('go on with each tap', () => {
    const home = vi.spyOn(App.scene, 'enterChapter').mockImplementation(() => {});
    const words = new MapEndEffect();
    words.show('Once|there was|a fox');
    // Two taps for three lines: the frame jumps to 60, then to 120, where the last line begins.
    for (const _line of words.children.slice(2)) game.tap(words);
    words.update();
    expect(words.children.at(-1)!.alpha).toBeGreaterThan(0);
    expect(home).not.toHaveBeenCalled();
    game.tap(words);
    // One tap too many: wakeUp() runs once, however often it is asked for.
    game.tap(words);
    expect(home).toHaveBeenCalledTimes(1);
  });

  it('lead home at once when there are none', () => {
    const home = vi.spyOn(App.scene, 'enterChapter').mockImplementation(() => {});
    new MapEndEffect().show('');
    expect(home).toHaveBeenCalledTimes(1);
  });
});

it('says the name of the newest map only', async () => {
  const answers: Record<string, () => void> = {};
  vi.spyOn(IconCache.instance, 'getIcon').mockImplementation((url, answer, receiver) => {
    // Kept by file name, so the test picks which picture arrives first.
    answers[/(\w+)\.png/.exec(url)?.[1] ?? ''] = () =>
      answer?.call(receiver, Texture.from({ width: 90, height: 40 }), url);
  });
  const banner = MapName.instance;
  MapName.show({ nameicon: 'Old_Town' });
  MapName.show({ nameicon: 'New_Town' });
  answers.Old_Town();
  expect(banner.stage).toBeNull();
  answers.New_Town();
  expect(banner.stage).not.toBeNull();
  // The script hides the name at frame 141, well within this time.
  await game.advance(4000);
  expect(banner.stage).toBeNull();
  // The same name once more needs no answer.
  MapName.show({ nameicon: 'New_Town' });
  expect(banner.stage).not.toBeNull();
});

it('lets clouds drift over the map that they were made for', async () => {
  const answers: (() => void)[] = [];
  vi.spyOn(IconCache.instance, 'getIcon').mockImplementation((url, answer, receiver) => {
    answers.push(() => answer?.call(receiver, Texture.from({ width: 90, height: 40 }), url));
  });
  const cloud = new CloudEffect();
  cloud.start(400, 300, 500, 2);
  const late = new CloudEffect();
  late.start(400, 300);
  answers[0]();
  // The point is the middle of a picture of 90 by 40: 400 - 45 and 300 - 20. The end moves as
  // well, from 500 to 455.
  expect(cloud).toMatchObject({ x: 355, y: 280 });
  await game.advance(500);
  expect([cloud.disposed, cloud.x > 400]).toEqual([false, true]);
  await game.advance(1500);
  expect(cloud.disposed).toBe(true);
  App.scene.$enter({ data: { mapId: 7002, w: 2000, h: 2000 } });
  // The cloud left with its map before its picture came, and the late answer doesn't bring it
  // back.
  answers[1]();
  expect(late.disposed).toBe(true);
});

it('tells of companions in the first chapters', async () => {
  const over = vi.fn();
  App.playerVo.chapter = 20;
  new PetSkillEffect().show(over);
  await game.advance(5000);
  expect(over).toHaveBeenCalledTimes(1);
  // Chapter 20 is the last that tells; from 21 on show() returns without a callback, so the count
  // stays at one.
  App.playerVo.chapter = 21;
  new PetSkillEffect().show(over);
  await game.advance(5000);
  expect(over).toHaveBeenCalledTimes(1);
});

it('announces bosses, and is gone', async () => {
  const over = vi.fn();
  const shown = App.layer.topLayer.numChildren;
  MainBossChapterEffect.show();
  MapBossEnterEffect.show(over);
  // A banner takes 150 + 1000 + 150 ms: both stand at 500 and are gone by 2000.
  await game.advance(500);
  expect(App.layer.topLayer.numChildren).toBe(shown + 2);
  await game.advance(1500);
  expect([App.layer.topLayer.numChildren, over.mock.calls.length]).toEqual([shown, 1]);
});
