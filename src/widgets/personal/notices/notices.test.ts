/*
 * Checks the notices inside a started game, new for each test: the order of pictures in the news
 * column, when the bulletin is asked for again, and where the boss shortcuts lead. Pictures,
 * server messages, time and taps come from the test itself.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { StaticData } from '#core/tables/StaticData';
import { IconCache } from '#core/visual/IconCache';
import { type DisplayObject, Texture } from '#engine';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { BossSuppressPopui } from './BossSuppressPopui.ts';
import { BulletinFrame } from './BulletinFrame.ts';
import type { PictureColumn } from './PictureColumn.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});

it('puts announcements under each other in their order, whatever order they load in', async () => {
  const arrive = new Map<string, (width: number, height: number) => void>();
  // Keeps each answer back under its file name, so that the test decides when a picture arrives
  // and how large it is.
  vi.spyOn(IconCache.instance, 'getIcon').mockImplementation((url, answer, receiver) => {
    arrive.set(url.slice(url.lastIndexOf('/') + 1), (width, height) =>
      answer?.call(receiver, Texture.from({ width, height }), url),
    );
  });
  SwitchHelps.openAnnounce();
  const column = (await game.until(() => findPart(game.stage, 'column'), 'the news')) as PictureColumn;
  const places = () => column.children.map(({ y, height }) => [y, height]);
  // The column is 436 wide. Picture 3 fits and stays 100 high; picture 1 is scaled by 436 / 872 =
  // 0.5, from 200 to 100. Picture 2 never arrives and stays 0 high, so both it and picture 3 start
  // at 100.
  arrive.get('3.png')!(400, 100);
  arrive.get('1.png')!(872, 200);
  expect(places()).toEqual([
    [0, 100],
    [100, 0],
    [100, 100],
  ]);
});

it('asks for the bulletin again after five minutes', async () => {
  const bulletins = () => game.sent.filter(([id]) => id === 30093).length;
  const open = () => App.ui.popup(null, BulletinFrame);
  // Set beforehand, so that the check below proves that opening clears it.
  App.common.bulletinInfo.f = true;
  const frame = open();
  expect([bulletins(), App.common.bulletinInfo.f, frame.titleLab.text]).toEqual([1, false, '']);
  game.receive(132, { t: 'News', c: 'All <b>quiet</b>' });
  expect([frame.titleLab.text, frame.descLab.text]).toEqual(['News', 'All <b>quiet</b>']);
  frame.dispose();
  // After 299 seconds the bulletin is within the limit of 300 and no request goes out; 2 more
  // seconds make 301, and the next opening asks again.
  await game.advance(299_000);
  const again = open();
  expect([bulletins(), again.titleLab.text]).toEqual([1, 'News']);
  again.dispose();
  await game.advance(2000);
  open();
  expect(bulletins()).toBe(2);
});

it('leads a weak player to where power comes from, and lets him choose again where that is closed', () => {
  const went: unknown[] = [];
  vi.spyOn(SwitchHelps, 'gotoByGoodsOperateType').mockImplementation((type) => void went.push(type));
  // The first entry has both op and task, to show that op wins; the second has neither.
  StaticData.BOSS_SUP = { 2: [{ name: 'forge', op: 7, task: 3 }, { name: 'rest' }] };
  const popup = App.ui.popup(null, BossSuppressPopui, 2);
  game.stage.layoutNow();
  expect(popup.descLab.text).toBe('The boss suppresses you. Raise these to fight back:');
  expect(popup.btnList.numChildren).toBe(2);
  game.tap(popup.btnList.getChildAt(0) as DisplayObject);
  // The tap passes on 7 and leaves the popup open, so another way can be picked.
  expect([went, popup.destory]).toEqual([[7], false]);
});
