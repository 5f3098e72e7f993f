/*
 * Plays the friends feature through started games: taps on parts, messages fed in with
 * game.receive, and requests read back from game.sent. The first tests supply the server's answers
 * by hand and check what is asked for and shown; the later ones let made-up people or a second
 * role answer. Order counts, since asked() empties the record of sent messages and notice() reads
 * the label as it stands.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { words } from '#core/chat/sample/words';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { FriendChatItemView } from './FriendChatItemView.ts';
import type { FriendChatView } from './FriendChatView.ts';
import type { FriendFrame } from './FriendFrame.ts';
import type { FriendListItem } from './FriendListItem.ts';
import type { FriendListView } from './FriendListView.ts';

/**
 * ASK goes out, with an operation of FriendOp as its first value. The other three are messages
 * that the tests feed in.
 */
const ASK = 30127;
const LISTS = 31045;
const TALKS = 31046;
const SETTINGS = 71;

const MEI = { uid: 7, name: 'Mei', grade: 30 };
/**
 * People with ids in a row: people(5, 41) gives 41 to 45, named P41 to P45.
 */
const people = (count: number, first = 1) =>
  Array.from({ length: count }, (_, index) => ({ uid: first + index, name: `P${first + index}` }));

/**
 * Raises the chapter to FRIEND_CH first, since the frame is tied to it, but never lowers it.
 * Whatever opening the tab has sent is dropped, so a test sees only its own requests.
 */
async function openFriends(game: TestGame, tab: number): Promise<FriendFrame> {
  App.playerVo.chapter = Math.max(App.playerVo.chapter, StaticData.FRIEND_CH);
  const frame = await game.open<FriendFrame>('FriendFrame', tab);
  await game.until(() => frame.currView, 'the tab');
  await game.advance(100);
  game.sent.length = 0;
  return frame;
}

/**
 * The role values are set before talkTo, which can refuse a player. The popup is then found by
 * identity of its info, so a caller must pass the very object that the talk is opened with, not a
 * copy. Requests made by opening are dropped.
 */
async function talkTo(game: TestGame, player: object): Promise<FriendChatView> {
  Object.assign(App.playerVo, { chapter: 20, grade: 50, uid: 1 });
  game.receive(80, { 1095: { grade: 0, start: 0, end: 0 }, 1093: { grade: 0, start: 0, end: 0 } });
  App.friendSys.talkTo(player as typeof MEI);
  const view = await talkWith(game, player);
  game.sent.length = 0;
  return view;
}

/** The popup, once it stands. */
const talkWith = (game: TestGame, player: object): Promise<FriendChatView> =>
  game.until(
    () =>
      App.layer.topLayer.children.find(
        (child): child is FriendChatView => (child as Partial<FriendChatView>).info === player,
      ),
    'the talk',
  );

/**
 * Takes the requests since the last call and drops the message number: [ASK, 2, 2, 20] becomes [2,
 * 2, 20]. Other messages are thrown away with them.
 */
const asked = (game: TestGame) =>
  game.sent.splice(0).flatMap(([id, ...values]) => (id === ASK ? [values] : []));
const notice = () => App.msgtip.msgTxt.text;

it('asks for all friends once, and again after a break of the connection', async () => {
  const game = await startGame();
  game.sent.length = 0;
  // Two questions before any list is there cause one request, BEGIN, and both are answered with
  // false meanwhile.
  expect([App.friendSys.isMax(false), App.friendSys.isShield(7)]).toEqual([false, false]);
  expect(asked(game)).toEqual([[10]]);
  DispatcherManager.dispatch(KsEvent.GAME_RECONNECTION);
  expect(asked(game)).toEqual([[10]]);
  game.receive(LISTS, { kind: 1, list: [], page: 1, number: 20 });
  // A count of 20 is full for this player. With false the check stays silent; without an argument
  // it also shows the notice.
  expect([App.friendSys.isMax(false), notice()]).toEqual([true, '']);
  App.friendSys.isMax();
  expect(notice()).toContain('Rebirth');
});

it('lists each friend once, and asks for the next page at the end', async () => {
  const game = await startGame();
  const { currView } = await openFriends(game, 0);
  const { friendScroller } = currView as unknown as FriendListView;
  const names = () => {
    game.stage.layoutNow();
    return friendScroller.viewport!.children.map((row) => (row as never as FriendListItem).nameLab.text);
  };
  // Twenty entries with id 1 twice: the first one stays, so 19 rows are left and nobody is called
  // Twice.
  game.receive(LISTS, { kind: 1, list: [...people(19), { uid: 1, name: 'Twice' }], page: 1, number: 45 });
  expect(names()).toEqual(people(19).map(({ name }) => name));
  await game.advance(100);
  game.sent.length = 0;
  const toEnd = () => {
    // Back to the top first, so that reaching the end is a movement even when the list already
    // stands there.
    friendScroller.scrollV = 0;
    friendScroller.scrollV = friendScroller.maxScrollV;
    return asked(game);
  };
  // Page 2 may be asked for again as long as no answer has come. The same page then arrives twice,
  // and its 20 people are added once: 19 + 20 = 39.
  expect([toEnd(), toEnd()]).toEqual([[[2, 2, 20]], [[2, 2, 20]]]);
  // Both are answered.
  for (let time = 0; time < 2; time++)
    game.receive(LISTS, { kind: 1, list: people(20, 21), page: 2, number: 45 });
  game.stage.layoutNow();
  expect([names().length, toEnd()]).toEqual([39, [[2, 3, 20]]]);
  game.receive(LISTS, { kind: 1, list: people(5, 41), page: 3, number: 45 });
  game.stage.layoutNow();
  // There are 44 rows for a stated number of 45, because of the double entry. Still no fourth page
  // is asked for, as three pages of 20 cover 45.
  expect([names().length, toEnd()]).toEqual([44, []]);
});

it('offers others, and makes friends of all of them while there is room', async () => {
  const game = await startGame();
  await openFriends(game, 1);
  game.tap('changeBtn');
  // Op 4 asks for new suggestions.
  expect([asked(game), notice()]).toEqual([[[4, null, null, '']], 'No players to recommend at the moment']);
  game.tap('onekeyBtn');
  game.receive(LISTS, { kind: 2, list: people(3) });
  game.receive(LISTS, { kind: 1, list: [], page: 1, number: 20 });
  game.tap('onekeyBtn');
  // Neither the tap on an empty list nor the one with a full friend list has sent anything.
  expect([asked(game), notice()]).toEqual([[], 'Your friend list is full. Rebirth raises the limit.']);
  game.receive(LISTS, { kind: 1, list: [], page: 1, number: 19 });
  game.tap('onekeyBtn');
  game.tap('onekeyBtn');
  // With 19 friends there is room again. All three ids go out in one request, although only one
  // place is free, and the second tap sends nothing. The rows stay, so one of them can still be
  // added by itself.
  expect(asked(game)).toEqual([[1, null, null, '1,2,3']]);
  game.tap('playerList.1.addBtn');
  expect(asked(game)).toEqual([[1, null, null, '2']]);
});

// The kinds 1 to 3 belong to the tabs 0 to 2, hence kind - 1 below. A friend is removed by op 5
// and a stranger blocked by op 6, while a suggestion is dropped without a request.
it.each([
  ['a friend', 1, [5, 7]],
  ['a suggestion, which only the list knows', 2, undefined],
  ['a stranger, who is blocked', 3, [6, null, null, '7']],
])('deletes %s once the player is sure', async (_who, kind, request) => {
  const game = await startGame();
  await openFriends(game, kind - 1);
  game.receive(LISTS, { kind, list: [MEI], page: 1, number: 1 });
  game.stage.layoutNow();
  game.tap(kind === 1 ? 'friendScroller.viewport.0.nameLab' : 'playerList.0.nameLab');
  game.tap('deleteBtn');
  // The menu closes on the tap, and nothing is sent before the question is answered.
  expect([asked(game), findPart(game.stage, 'deleteBtn')]).toEqual([[], undefined]);
  game.tap('yesBtn');
  expect(asked(game)).toEqual(request ? [request] : []);
  expect(App.friendSys.friendRecommendList).toEqual([]);
});

it('blocks the strangers who are there when the player says yes', async () => {
  const game = await startGame();
  await openFriends(game, 2);
  game.tap('shieldBtn');
  expect(notice()).toBe('There are no strangers');
  game.receive(LISTS, { kind: 3, list: people(2) });
  game.tap('shieldBtn');
  game.receive(LISTS, { kind: 3, list: people(2, 2) });
  game.tap('yesBtn');
  // The list changed from 1, 2 to 2, 3 while the question stood open. The ids are read at the yes,
  // so 1 is not blocked.
  expect(asked(game)).toEqual([[6, null, null, '2,3']]);
});

it('says in private what is typed, and shows it as it was typed', async () => {
  const game = await startGame();
  const view = await talkTo(game, MEI);
  const say = (text: string) => {
    view.sendLab.text = text;
    game.tap(view.sendBtn);
    return asked(game);
  };
  // A line that goes out empties the field; the next one is held back until CHAT_INTERVAL seconds
  // have passed. After that, the same text is still refused.
  expect([say('<b>hi</b>'), view.sendLab.text]).toEqual([[[7, 7, null, '<b>hi</b>']], '']);
  expect([say('more'), notice()]).toEqual([[], expect.stringContaining('Please wait')]);
  await game.advance(1000 * StaticData.CHAT_INTERVAL);
  expect([say('<b>hi</b>'), notice()]).toEqual([[], 'Please do not send the same message again']);
  game.tap('emoticonBtn');
  game.stage.layoutNow();
  game.tap('emoticonGsprite.itemList.0');
  // An emoticon is sent by the tap itself, without the send button, and closes the panel.
  expect([asked(game), view.emoticonGsprite.visible]).toEqual([[[7, 7, null, '##_1_1']], false]);

  // Markup, a bare number, JSON and a bracketed word must all appear as plain text. The last two
  // stand on either side of LONGEST_LINE: 38 letters stay as they are, 39 get dots.
  const typed = ['<b>oh</b>', '9000001', '{"ac":1}', '[gid]', 'x'.repeat(38), 'y'.repeat(39)];
  const looks: unknown[] = [];
  DispatcherManager.addListener(GEvent.FRIEND_CHAT_LOOK, (partner: unknown) => looks.push(partner));
  game.receive(TALKS, { uid: 7, player: { name: 'Mei Lin' }, list: typed.map((text) => ({ ...MEI, text })) });
  await game.advance(100);
  const texts = view.chatList.children.map((row) => (row as never as FriendChatItemView).textLab.text);
  expect(texts).toEqual([...typed.slice(0, 5), `${'y'.repeat(39)}...`]);
  // The name that comes with the talk replaces the one it was opened with, and the look is
  // announced once for the whole list.
  expect([view.titleLab.text, looks]).toEqual(['Mei Lin', [expect.objectContaining({ uid: 7 })]]);
  expect(view.chatScroller.scrollV).toBe(view.chatScroller.maxScrollV);

  // Whoever else writes doesn't change the talk that is open.
  game.receive(TALKS, { uid: 8 });
  game.receive(TALKS, { uid: 8, list: [] });
  expect([asked(game), view.chatList.children.length]).toEqual([[], typed.length]);
  // An update without a list only says that something is new, so the open talk asks for its lines
  // with op 9.
  game.receive(TALKS, { uid: 7 });
  expect(asked(game)).toEqual([[9, 7]]);
});

it('mutes a partner by the list of the blocked, and keeps one talk open', async () => {
  const game = await startGame();
  const view = await talkTo(game, MEI);
  game.tap('shieldBtn');
  expect([asked(game), notice()]).toEqual([[[8, 7]], 'Blocking…']);
  // The picture follows the list of the blocked that comes from the server.
  game.receive(SETTINGS, { blacklist: [{ uid: 7, name: 'Mei' }] });
  expect(view.shieldImg.source).toBe('friendsys_json.FriendSys_shutup_png');
  game.tap('shieldBtn');
  expect(notice()).toBe('Unblocking…');
  // An unsent text is kept for its partner: it is back when the talk with Mei is opened again
  // after the one with Bao.
  view.sendLab.text = 'See you at the';
  await talkTo(game, { uid: 8, name: 'Bao' });
  expect(view.disposed).toBe(true);
  expect((await talkTo(game, MEI)).sendLab.text).toBe('See you at the');
  await talkTo(game, { uid: 8, name: 'Bao' });
  StaticData.FRIEND_CHAT_VIP = 3;
  App.friendSys.talkTo(MEI);
  // The refused call leaves the talk with 8 as it was.
  expect([asked(game), App.friendSys.chaterUid, notice()]).toEqual([[], 8, 'Reach VIP 3 to chat in private']);
});

it('lights the way to whoever has written, until the player looks', async () => {
  const game = await startGame({ startAs: { chapter: 20, friends: 3 } });
  await game.until(() => App.friendSys.friendNum === 3, 'the friends');
  const [writer] = App.friendSys.friendList;
  // The first of the three friends has written by the time the list is there.
  expect([writer.unread, App.friendSys.hasUnread()]).toEqual([1, true]);
  await openFriends(game, 0);
  game.tap('friendScroller.viewport.0.talkBtn');
  await talkWith(game, writer);
  await game.advance(100);
  expect([writer.unread, App.friendSys.hasUnread()]).toEqual([0, false]);
  // A new start on the same world shows that the server has noted the look, not just the client.
  const again = await startGame({ reload: game });
  await again.until(() => App.friendSys.friendNum === 3, 'the friends');
  expect(App.friendSys.hasUnread()).toBe(false);
});

it('is answered by made-up players', async () => {
  const game = await startGame({ startAs: { chapter: 20, friends: 0 } });
  const { friendSys } = App;
  await game.until(() => friendSys.friendRecommendList.length, 'suggestions');
  await openFriends(game, 1);
  const [{ uid }] = friendSys.friendRecommendList;
  game.tap('playerList.0.addBtn');
  // Long enough for the greeting, which a first new friend sends after 2500 milliseconds and which
  // makes the talk unread.
  await game.advance(4000);
  expect([friendSys.isFriend(uid), friendSys.friendNum, friendSys.hasUnread()]).toEqual([true, 1, true]);
  expect(friendSys.friendRecommendList.map((one) => one.uid)).not.toContain(uid);

  const view = await talkTo(game, friendSys.friendList[0]);
  view.sendLab.text = 'Which gear is best?';
  game.tap(view.sendBtn);
  await game.advance(4000);
  // The skipped first line is that greeting. The reply is drawn at random, so it is only checked
  // to be one of words.answer.
  const [, own, reply] = friendSys.chatInfo;
  expect([own.text, own.name]).toEqual(['Which gear is best?', game.player.name]);
  expect([reply.uid, words.answer]).toEqual([uid, expect.arrayContaining([reply.text])]);
});

it('is written to by somebody kind, and by somebody rude until he is blocked', async () => {
  const game = await startGame({ startAs: { chapter: 20, friends: 0 } });
  const { friendSys } = App;
  await game.until(() => friendSys.friendRecommendList.length, 'suggestions');
  // Visits come every 90 seconds, so 200 hold two of them: the kind one, then the rude one, who
  // stands first because he wrote last.
  await game.advance(200_000);
  expect(friendSys.friendStrangeList).toHaveLength(2);
  const [rude] = friendSys.friendStrangeList;
  const view = await talkTo(game, rude);
  game.tap(view.shieldBtn);
  await game.advance(200_000);
  expect(friendSys.isShield(rude.uid)).toBe(true);
  // The third visit fell into this time. It would have brought words.rude[1], but hear is not
  // called for somebody who is blocked.
  expect(friendSys.chatInfo.map(({ text }) => text)).toEqual([words.rude[0]]);
  // Whoever is blocked hears nothing, either.
  view.sendLab.text = 'And?';
  game.tap(view.sendBtn);
  await game.advance(100);
  expect([friendSys.chatInfo.length, notice()]).toEqual([1, expect.stringContaining('Unblock')]);
});

it('brings two players together, and keeps those apart who want that', async () => {
  const game = await startGame({ startAs: { chapter: 20, friends: 0 } });
  const { game: server } = game.world;
  // Yun has no client of his own. His requests are handed straight to the server in asks.
  const yun = server.createRole(1, 'Yun', 2, { chapter: 30, friends: 0 });
  const asks = async (...values: unknown[]) => {
    server.answer(yun, ASK, values);
    await game.advance(100);
  };
  const { friendSys } = App;
  await asks(1, null, null, String(game.player.id));
  // Friendship goes one way: Yun has the player as a friend, while the player finds him among the
  // strangers until he adds him too.
  expect([friendSys.friendStrangeList.map(({ name }) => name), friendSys.hasUnread(), notice()]).toEqual([
    ['Yun'],
    true,
    'Yun has made friends with you',
  ]);
  await asks(7, game.player.id, null, 'Psst');
  expect(friendSys.hasUnread()).toBe(true);

  server.players.rename(yun, 'Yun the Wise');
  const view = await talkTo(game, friendSys.friendStrangeList[0]);
  await game.advance(100);
  // The book keeps ids, not names, so the talk shows the new name even for a line said before.
  expect([view.titleLab.text, friendSys.chatInfo[0].text]).toEqual(['Yun the Wise', 'Psst']);
  await asks(7, game.player.id, null, 'Are you there?');
  expect(friendSys.chatInfo).toHaveLength(2);
  await asks(8, game.player.id);
  view.sendLab.text = 'Here I am';
  game.tap(view.sendBtn);
  await game.advance(100);
  // Yun has blocked the player, so the line is refused and doesn't enter the player's own talk
  // either.
  expect([friendSys.chatInfo.length, notice()]).toEqual([2, 'Yun the Wise takes no messages from you']);
  game.tap(view.shieldBtn);
  await game.advance(100);
  await asks(7, game.player.id, null, 'Hello?');
  // Now the player blocks as well, and what Yun says neither arrives nor lights a dot.
  expect([friendSys.chatInfo.length, friendSys.hasUnread()]).toEqual([2, false]);
});

// 38 is the value of LONGEST_LINE.
it('has no made-up line that would be shown cut', () => {
  expect(
    Object.values(words)
      .flat()
      .filter(({ length }) => length > 38),
  ).toEqual([]);
});
