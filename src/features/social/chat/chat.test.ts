/*
 * Plays the chat through a started game: taps and typed words go in, and what is checked is the
 * messages sent, the lines on show and the dots. Messages of the server are handed in by number
 * with receive, and time passes only when a test advances it. Most tests open the frame through
 * openChat, which also sets up the player. Where sent is emptied first, the messages of opening
 * would otherwise spoil the comparison.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { ChatVO } from '#core/player/ChatVO';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import type { Button } from '#engine';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { part } from '../../couple/core/sample/couples.ts';
import { familyOf, release } from '../../family/state/sample/families.ts';
import type { FriendChatView } from '../friends/FriendChatView.ts';
import type { ChatFrame } from './ChatFrame.ts';
import type { ChatItemView } from './ChatItemView.ts';
import type { ChatListView } from './ChatListView.ts';

const CHAPTER = 10;

/**
 * Opens the chat on a tab for a player with uid 1, so that the lines of Mei, uid 7, come from
 * somebody else. The tab is loaded on demand, hence the wait for currView before anything is
 * looked at.
 */
async function openChat(game: TestGame, tab = 0): Promise<{ frame: ChatFrame; view: ChatListView }> {
  Object.assign(App.playerVo, { chapter: CHAPTER, grade: 50, uid: 1 });
  game.receive(80, { 1095: { grade: 0, start: 0, end: 0 }, 1093: { grade: 0, start: 0, end: 0 } });
  const frame = await game.open<ChatFrame>(UIConst.CHAT, tab);
  const view = (await game.until(() => frame.currView, 'the tab')) as ChatListView;
  await game.advance(100);
  return { frame, view };
}

/**
 * Hands in lines by Mei with vip 3 and grade 300. Fields given by a test come last and win, as vip
 * 0 does below.
 */
const said = (game: TestGame, ...lines: Partial<ChatVO>[]) =>
  game.receive(
    21,
    lines.map((line) => ({ op: 2, uid: 7, name: 'Mei', vip: 3, grade: 300, ...line })),
  );
/**
 * The words the list holds, also those of rows that are scrolled out of sight.
 */
const texts = (view: ChatListView) =>
  ((view.chatList.dataProvider?.source ?? []) as ChatVO[]).map(({ text }) => text);
const rowOf = (view: ChatListView, index: number) =>
  view.chatList.getRendererAt(index) as unknown as ChatItemView;

it('says what is typed where the tab is', async () => {
  const game = await startGame();
  const { frame } = await openChat(game);
  const say = (text: string) => {
    frame.sendLab.text = text;
    game.tap('sendBtn');
  };
  game.sent.length = 0;
  // Blanks alone must not be sent: the comparison below has no message for them.
  say('  ');
  say('Hello');
  // Time enough between two lines for a wait after speaking to be over.
  await game.advance(6000);
  frame.showTab(1);
  say('Psst');
  // The tab decides the message: the world speaks by 9997 with 2, the realm by 32 with 8. Others
  // that went out meanwhile are filtered away.
  expect(game.sent.filter(([id]) => id === 9997 || id === 32)).toEqual([
    [9997, 2, null, null, 'Hello'],
    [32, 8, null, null, 'Psst'],
  ]);
  expect(frame.sendLab.text).toBe('');
  // Pictures have a wait of their own.
  game.tap('emoticonBtn');
  // The panel has just opened; its rows must be laid out before one can be tapped.
  game.stage.layoutNow();
  game.tap('emoticonGsprite.itemList.0');
  // A picture travels as text, the way words do on this tab, and the panel closes behind it.
  expect([game.sent.at(-1), frame.emoticonGsprite.visible]).toEqual([[32, 8, null, null, '##_1_1'], false]);
  // Tab 2 has the news, where nothing can be said.
  frame.showTab(2);
  expect(frame.inputGroup.visible).toBe(false);
});

it('shows the words as they were typed, whatever they look like', async () => {
  const game = await startGame();
  const { view } = await openChat(game);
  // Samples that would change if they were taken for a number, for JSON, for a placeholder or for
  // markup. They must come out letter by letter.
  const typed = ['9000001', '{"ac":1,"name":"The House"}', '[gid]', '<b>oh</b>', "'{}'"];
  said(game, ...typed.map((text) => ({ text, name: '<i>[name]' })));
  await game.advance(200);
  expect(typed.map((_, index) => rowOf(view, index).textLab.text)).toEqual(typed);
  expect(rowOf(view, 0).nameLab.text).toBe('<i>[name]');
});

it('keeps so many lines, goes with the talk, and leaves readers in peace', async () => {
  const game = await startGame();
  const { view } = await openChat(game);
  said(game, ...Array.from({ length: 20 }, (_, index) => ({ text: `line ${index}` })));
  await game.advance(200);
  const { chatScroller: scroller } = view;
  expect(scroller.scrollV).toBe(scroller.maxScrollV);
  expect(App.chat.isChatHaveUnreadMsg()).toBe(false);

  // A line that is hidden still pushes the oldest one out.
  game.receive(71, { fbid: 1 });
  said(game, { text: 'too low', vip: 0 }, { text: 'last' });
  expect([texts(view).length, texts(view)[0], texts(view).at(-1)]).toEqual([20, 'line 1', 'last']);

  let read = 0;
  DispatcherManager.addListener(GEvent.READ_CHAT_MSG, () => read++);
  // Somebody has scrolled up to read: a call of scrollV leaves him at 0, but still tells once that
  // lines were read.
  scroller.scrollV = 0;
  view.scrollV();
  expect([scroller.scrollV, read]).toEqual([0, 1]);
  App.playerVo.urt = 1;
  view.scrollV(true);
  expect(scroller.scrollV).toBe(0);
});

it('leads from a line to its speaker, to what he shows, and to silence', async () => {
  const game = await startGame();
  const { view } = await openChat(game);
  // A line without words that carries a piece. Following its link opens the popup, which is loaded
  // first, hence the wait.
  said(game, { text: '', item: { mt: 24, st: 1, gr: 12, cap: 700 } });
  await game.advance(200);
  const row = rowOf(view, 0);
  row.textLab.dispatch('link', 'item');
  await game.until(() => findPart(game.stage, 'ownerLab'), 'the piece');
  game.tap('closeBtn');
  game.sent.length = 0;
  game.tap(row.shieldImg);
  game.tap('yesBtn');
  expect(game.sent).toEqual([[30076, { uid: 7, name: 'Mei' }]]);
  // The lines go when the server's list arrives with the speaker on it.
  game.receive(71, { blacklist: [{ uid: 7, name: 'Mei' }] });
  expect(texts(view)).toEqual([]);

  game.tap('installBtn');
  game.tap('blacklistBtn');
  game.stage.layoutNow();
  game.tap('nameList.0.cancelBtn');
  // The row showed 'Mei'; what is sent is the key she is listed under.
  expect(game.sent.at(-1)).toEqual([30194, '7']);
  game.tap('closeBtn');
  game.tap('checkCloseVip2Btn');
  expect(game.sent.at(-1)).toEqual([30058, 1, null, { fbid: 1 }]);
});

it('says by Enter only what is being written, not what was begun below', async () => {
  const game = await startGame();
  const { frame } = await openChat(game);
  // Two fields hold words at once: the chat's below and the friend's talk above it. Enter, key 13,
  // may send just the one that was tapped last, and the other draft has to survive.
  frame.sendLab.type('Hello, wor');
  App.friendSys.talkTo({ uid: 7, name: 'Mei' });
  const talk = await game.until(
    () => App.layer.topLayer.children.find((child): child is FriendChatView => 'info' in child),
    'the talk',
  );
  game.tap(talk.sendLab);
  talk.sendLab.type('Psst');
  game.sent.length = 0;
  DispatcherManager.dispatch(GEvent.KEYBOARD_KEYDOWN, { keyCode: 13 });
  expect([game.sent, frame.sendLab.text]).toEqual([[[30127, 7, 7, null, 'Psst']], 'Hello, wor']);

  // Where nobody could hear it, it stays to be sent later.
  talk.sendLab.type('Still there?');
  App.socket.leave();
  DispatcherManager.dispatch(GEvent.KEYBOARD_KEYDOWN, { keyCode: 13 });
  expect(talk.sendLab.text).toBe('Still there?');
});

it('leads back to the world once nobody hears the player on a tab any more', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: 1, married: 1 } });
  const own = familyOf(game.player)!;
  // Tabs that need company, each with what ends it: leaving the family for 3, parting for 5.
  // Afterwards the frame must stand on 0, the world.
  for (const [tab, leave] of [
    [3, () => release(game.player, own, game.player.id)],
    [5, () => part(game.player)],
  ] as const) {
    const frame = await game.open<ChatFrame>(UIConst.CHAT, tab);
    await game.advance(300);
    expect(frame.tabIndex).toBe(tab);
    leave();
    await game.advance(300);
    expect(frame.tabIndex).toBe(0);
    // The next round opens a frame of its own.
    frame.dispose();
  }
});

it('lights what is announced until it was read', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60 } });
  // Closes everything and opens the chat anew, so that the dot is worked out afresh and not left
  // over.
  const isLit = async () => {
    App.ui.closeAll();
    await game.open(UIConst.CHAT);
    await game.advance(300);
    return !!(findPart(game.stage, 'announceBtn') as Button).icon;
  };
  // Looked at twice, because opening the chat must not count as reading. The tap on the button
  // does.
  expect([await isLit(), await isLit()]).toEqual([true, true]);
  game.tap('announceBtn');
  await game.advance(300);
  expect(await isLit()).toBe(false);
});
