/*
 * Runs stories in a started test game and checks what the player sees, which events go out and in
 * what order, and what becomes of bars and fight. Before each test the game starts anew, a map is
 * entered and three small stories replace the real ones: one with a silent node in the middle, one
 * with a single line, one without words. `events` collects UI events and finished stories in one
 * list, so their order can be compared.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { endPlay } from '#core/common/endPlay';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import type { Label } from '#engine';
import { MainToolBar } from '#hud/main/MainToolBar';
import { TaskBar } from '#hud/task/TaskBar';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { type DialogNode, StoryInfo } from './StoryInfo.ts';

const say = (text: string): DialogNode => ({ type: 1, name: 'Heron', head: 'head/1_6', side: 'left', text });

let game: TestGame;
let events: string[];
const ended = (name: string) => () => events.push(name);
const words = () => (findPart(game.stage, 'textLab') as Label | undefined)?.text;
const tap = () => game.tap(findPart(game.stage, 'textLab')!);

beforeEach(async () => {
  game = await startGame();
  App.scene.watched = false;
  enter(7001);
  StoryInfo.setup({
    talk: { nodes: [say('One.'), { type: 2 }, say('Two.')] },
    other: { nodes: [say('Three.')] },
    mute: { type: 3, nvalue: 5, nodes: [{ type: 2 }, { type: 9 }] },
  });
  events = [];
  for (const name of [GEvent.UI_OUT, GEvent.UI_ENTER]) {
    DispatcherManager.addListener(name, () => events.push(name));
  }
});

/**
 * The hook above may use this although it is defined later, because hooks run only after the whole
 * module has been evaluated.
 */
const enter = (mapId: number, bars?: 0) =>
  App.scene.$enter({ data: { mapId, w: 2000, h: 2000 }, row: { bars } });

// The node of type 2 between the lines is skipped, so 'Two.' follows 'One.' directly. At the end
// UI_ENTER stands before 'talk', because the story is cleaned up before its callback runs.
it('tells letter by letter; a tap completes the words, the next one goes on', async () => {
  App.story.playStory('talk', ended('talk'));
  expect(words()).toBe('');
  tap();
  expect(words()).toBe('One.');
  tap();
  await game.advance(500);
  expect(words()).toBe('Two.');
  expect(events).toEqual([GEvent.UI_OUT]);
  tap();
  expect([words(), ...events]).toEqual([undefined, GEvent.UI_OUT, GEvent.UI_ENTER, 'talk']);
});

it('waits for whoever reads, and goes on by itself where tasks run by themselves, or nobody is there', async () => {
  App.story.playStory('talk', ended('talk'));
  await game.advance(55_000);
  expect(words()).toBe('One.');
  // The same words that stood for 55 seconds now move on within 10, with nothing changed but this
  // getter.
  const isRunning = vi.spyOn(TaskBar.instance, 'autoTaskSelected', 'get').mockReturnValue(true);
  await game.advance(10_000);
  expect(words()).toBe('Two.');
  await game.advance(11_000);
  expect(events.at(-1)).toBe('talk');
  isRunning.mockRestore();
});

it('goes on for nobody while a notice stops the game', async () => {
  App.story.playStory('talk', ended('talk'));
  endPlay('Over');
  await game.advance(30_000);
  expect(words()).toBe('One.');
});

it('completes the story that plays before another one begins, and hears no second call for the same', () => {
  App.story.playStory('talk', ended('talk'));
  App.story.playStory('talk', ended('never'));
  App.story.playStory('other', ended('other'));
  game.tap(findPart(game.stage, 'skipBtn')!);
  expect(events.filter((name) => !name.startsWith('UI'))).toEqual(['talk', 'other']);
  // The name is refused only while that story plays; skipping has cleared it, so it starts again.
  App.story.playStory('other');
  expect(App.story.storyInfo.currNameId).toBe('other');
});

it('catches a tap that comes too late for its last words, and none of whoever has waited', async () => {
  await game.advance(100);
  const { bagBtn } = MainToolBar.instance;
  App.story.playStory('other');
  game.tap(findPart(game.stage, 'skipBtn')!);
  // Many tap through the words in such a rhythm.
  await game.advance(600);
  // The cover lies there for 1000 ms after the story ends: this tap at 600 is swallowed, the one
  // at 1100 reaches the button.
  const late = game.stage.tap(bagBtn);
  await game.advance(500);
  expect([late, game.stage.tap(bagBtn)]).toEqual([false, true]);
});

// The first two are turned away in playStory before any event goes out. 'mute' does start, runs
// out of nodes at once and sends UI_ENTER before UI_OUT, so Hush must not take the bars on that
// late UI_OUT.
it.each([
  ['nobody has written', 'missing', false],
  ['the review build leaves out', 'talk', true],
  ['has no words', 'mute', false],
])('a story that %s is over at once, with all bars in place', (_, name, isReview) => {
  StaticData.BANSHU = isReview;
  const callback = vi.fn();
  App.story.playStory(name, callback);
  expect(callback).toHaveBeenCalledTimes(1);
  expect([!!MainToolBar.instance.parent, App.scene.scene?.pause, words()]).toEqual([true, false, undefined]);
});

it('takes bars and fight away, and brings them back as the present map wants them', async () => {
  const standing = () => [!!MainToolBar.instance.parent, App.scene.scene?.pause];
  await game.advance(100);
  App.story.playStory('talk');
  expect([...standing(), App.layer.toolsLayer.visible]).toEqual([false, true, false]);
  enter(7002);
  await game.advance(100);
  expect(standing()).toEqual([false, true]);
  App.story.skipStory();
  expect([...standing(), App.layer.toolsLayer.visible]).toEqual([true, false, true]);

  App.story.playStory('talk');
  enter(7003, 0);
  await game.advance(100);
  // Hush forgot the bars it had taken when the map changed, so ending the story brings none of
  // them back onto a map that wants none.
  App.story.skipStory();
  expect(standing()).toEqual([false, false]);

  // A story that begins as the player arrives leaves the bars of the last map alone.
  enter(7001);
  await game.advance(100);
  const tell = () => App.story.playStory('talk');
  DispatcherManager.addListener(GEvent.SCENE_SWITCH, tell);
  enter(7003, 0);
  DispatcherManager.removeListener(GEvent.SCENE_SWITCH, tell);
  await game.advance(100);
  expect(standing()).toEqual([false, true]);
  App.story.skipStory();
  expect(standing()).toEqual([false, false]);
});

// Bars go away as with any story, but pause stays false throughout.
it('holds up nobody with what is told in passing', async () => {
  StoryInfo.setup({ tale: { passing: true, nodes: [say('Wings!')] } });
  await game.advance(100);
  App.story.playStory('tale');
  expect([!!MainToolBar.instance.parent, App.scene.scene?.pause]).toEqual([false, false]);
  App.story.skipStory();
  expect([!!MainToolBar.instance.parent, App.scene.scene?.pause]).toEqual([true, false]);
});

it('tells on the road beyond what a master leaves behind, once, and of none that was passed by', () => {
  const { playerVo, story } = App;
  StoryInfo.setup({ master_4: { nodes: [say('Wings!')] }, master_9: { nodes: [say('Clouds.')] } });
  // Only the step from 4 to 5 moves on by exactly one chapter. Staying gives nothing, and from 9
  // to 12 the check 12 - 1 = 9 fails, so master_9 remains untold although it exists.
  const told = [4, 4, 5, 5, 9, 12].map((chapter, place) => {
    playerVo.chapter = chapter;
    enter(7001 + (place % 2));
    const { currNameId } = story.storyInfo;
    story.skipStory();
    return currNameId;
  });
  expect(told).toEqual([null, null, 'master_4', null, null, null]);
});

it('tells it to whoever still reads a page once he has closed it', async () => {
  StoryInfo.setup({ master_4: { nodes: [say('Wings!')] } });
  const frame = vi.spyOn(App.ui, 'existUI', 'get').mockReturnValue(true);
  for (const [place, chapter] of [4, 5].entries()) {
    App.playerVo.chapter = chapter;
    enter(7001 + place);
  }
  // The tale was queued on entering chapter 5 and stays queued while a page is open; a later
  // heartbeat tries again, without another change of map.
  await game.advance(3000);
  expect(App.story.storyInfo.currNameId).toBeNull();
  frame.mockReturnValue(false);
  await game.advance(3000);
  expect(App.story.storyInfo.currNameId).toBe('master_4');
});
