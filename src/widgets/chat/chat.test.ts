import { expect, it } from 'vitest';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { startGame } from '#test/startGame';
import { EmoticonItemView } from './EmoticonItemView.ts';
import { emoticonsOf } from './emoticonTabs.ts';

it('offers the emoticons of a tab, and says the one that is tapped where the panel is open', async () => {
  const game = await startGame();
  Object.assign(App.playerVo, { chapter: 5, grade: 10, emoticon: { 4: 1 } });
  game.receive(80, { 1095: { grade: 0, start: 0, end: 0 } });
  const [taleBtn, familyBtn] = ['world', 'family'];
  const tabs = [0, 1, 2, 3, 4].map((tab) => emoticonsOf(tab, { taleBtn, familyBtn, selectedBtn: familyBtn }));
  expect(tabs.map((cells) => [cells.length, cells[0].needVipGrade])).toEqual([
    [22, 0],
    [21, 2],
    [17, 4],
    [17, 0],
    [1, 0],
  ]);

  const cell = GObj.create(EmoticonItemView);
  Object.assign(cell, { width: 104, height: 104 });
  game.stage.addChild(cell);
  const tap = (tab: number, index = 0) => {
    game.sent.length = 0;
    cell.data = tabs[tab][index];
    game.tap(cell);
    return game.sent;
  };
  expect([tap(1), tap(3)]).toEqual([[], []]);
  expect(tap(4)).toEqual([[32, 13, null, null, '##_5_1_4']]);
  await game.advance(6000);
  expect(tap(0, 2)).toEqual([[32, 13, null, null, '##_1_3']]);
});
