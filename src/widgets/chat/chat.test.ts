/*
 * Plays two scenes in a started game. In one, emoticons are built for each tab and tapped, and the
 * messages sent are compared; in the other, a chat panel follows its newest line unless the reader
 * has scrolled up. Game time moves only where the scenes advance it.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { ChatManager } from '#core/chat/ChatManager';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { Channel } from '#core/chat/channels';
import { GObj } from '#core/GObj';
import type { Scroller } from '#engine';
import { startGame } from '#test/startGame';
import { ChatPanel } from './ChatPanel.ts';
import { EmoticonItemView } from './EmoticonItemView.ts';
import { emoticonsOf } from './emoticonTabs.ts';

it('offers the emoticons of a tab, and says the one that is tapped where the panel is open', async () => {
  const game = await startGame();
  // The one owned emoticon has the key 4, which gives the last tab its single cell and the code
  // below its ending _4.
  Object.assign(App.playerVo, { chapter: 5, grade: 10, emoticon: { 4: 1 } });
  game.receive(80, { 1095: { grade: 0, start: 0, end: 0 } });
  // The selected button equals familyBtn, so the tapped cell picks the family channel, the 13 in
  // the messages.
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
    // Emptied before each tap, so that the result holds only what this tap has sent.
    game.sent.length = 0;
    cell.data = tabs[tab][index];
    game.tap(cell);
    return game.sent;
  };
  // Tab 1 needs VIP 2 and tab 3 is for celebrities. The player passes neither gate, so nothing is
  // sent.
  expect([tap(1), tap(3)]).toEqual([[], []]);
  expect(tap(4)).toEqual([[32, 13, null, null, '##_5_1_4']]);
  await game.advance(6000);
  // Index 2 is the third cell, and its code ends in 3 because the numbers of a set begin at 1.
  expect(tap(0, 2)).toEqual([[32, 13, null, null, '##_1_3']]);
});

it('shows the newest line also when it takes the place of the oldest, but to nobody who reads above', async () => {
  const game = await startGame({ startAs: { chapter: 60, day: 3 } });
  const friend = await game.friend();
  game.stage.addChild(Object.assign(GObj.create(ChatPanel), { width: 420, height: 440 }));
  await game.advance(100);
  const scroller = game.part('chatScroller') as Scroller;
  const says = async (words: number) => {
    friend.does(() => ChatMsgProxy.sendChatMsg(Channel.WORLD, `Who comes along? ${'Today '.repeat(words)}`));
    await game.advance(11_000);
  };
  for (let line = 0; line < ChatManager.MAX_NUM_20; line++) await says(line);
  await says(30);
  expect(scroller.maxScrollV - scroller.scrollV).toBe(0);
  // Well above the end, the check against maxScrollV - 1 fails, so a line that comes into the full
  // list must leave this position alone.
  scroller.scrollV = 40;
  await says(30);
  expect(scroller.scrollV).toBe(40);
});
