/*
 * Drives the client's chat in a game that is started afresh before each test. Server messages are
 * pushed in with `game.receive`, and the tests read what `App.chat` makes of them or which events
 * come of it. In the other direction they call `ChatMsgProxy` or `ChatInput` and look at
 * `game.sent` or at the words collected. Tests that need a role further on replace `game` with one
 * begun from `startAs`, and wait for the server's answers. Listeners and spies have to be in place
 * before the message that they watch.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { ChatVO } from '#core/player/ChatVO';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { parseMarkup } from '#engine';
import { TavrelSDKManager } from '#platform/game/TavrelSDKManager';
import { give } from '#server/core/bag';
import { role } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import { ChatInput } from './ChatInput.ts';
import { ChatMsgProxy } from './ChatMsgProxy.ts';
import { Channel } from './channels.ts';

let game: TestGame;

beforeEach(async () => {
  game = await startGame();
});

/**
 * A world line by player 7 unless the fields say otherwise; what neither names keeps the default
 * of `ChatVO`.
 */
const line = (fields: Partial<ChatVO>) => Object.assign(new ChatVO(), { uid: 7, op: 2 }, fields);
/**
 * Joins the text of the parsed runs, so that comparisons see what a reader sees, without font tags
 * and with escaped characters turned back.
 */
const shown = (text: string) =>
  parseMarkup(text)
    .map((run) => run.text)
    .join('');
const open = (...ids: number[]) =>
  game.receive(80, Object.fromEntries(ids.map((id) => [id, { grade: 0, start: 0, end: 0 }])));

it('sends lines by their channel, and tells the platform of those that it may hear', () => {
  const reportChat = vi.spyOn(TavrelSDKManager.prototype, 'reportChat').mockImplementation(() => {});
  const said = vi.fn();
  DispatcherManager.addListener(GEvent.CHAT_SEND, said);
  ChatMsgProxy.sendChatMsg(Channel.FAMILY, 'tea?');
  expect(App.chat.alreadySendOnceChat).toBe(false);
  ChatMsgProxy.sendChatMsg(Channel.WORLD, 'hello');
  // The family line goes out as message 32 and the world line as 9997, both with the channel
  // second and the words last. Two lines were sent, yet the listener below hears one event.
  expect(game.sent).toEqual([
    [32, 13, null, null, 'tea?'],
    [9997, 2, null, null, 'hello'],
  ]);
  expect([said.mock.calls.length, App.chat.alreadySendOnceChat]).toEqual([1, true]);
  expect(reportChat.mock.calls).toEqual([
    ['tea?', 13],
    ['hello', 2],
  ]);

  // Clears the spy first, so that the count covers this one line. The fields stay on
  // `App.playerVo` between calls: the `isforb` case still has grade 200 from the call before, so
  // its 0 can't come from the grade.
  const reports = (player: object) => {
    Object.assign(App.playerVo, player);
    reportChat.mockClear();
    ChatMsgProxy.sendChatMsg(8, 'hm');
    return reportChat.mock.calls.length;
  };
  open(78);
  // Once 78 is open, grade 199 is too low for a report and 200 is enough.
  expect([199, 200].map((grade) => reports({ grade }))).toEqual([0, 1]);
  expect(reports({ isforb: 1 })).toBe(0);
  // The spy sits on the prototype, which outlives this game, so later tests would meet the mock.
  reportChat.mockRestore();
});

it('takes nothing that a player typed for a notice, a record or markup', () => {
  const heard: ChatVO[] = [];
  DispatcherManager.addListener(GEvent.CHAT_UPDATE, (said: ChatVO) => heard.push(said));
  // The first is the real tid of a sample notice, the second looks like a whole record. Typed on
  // channel 2 both stay words, with `urt` 0 and the speaker's own name; on channel 1 the same
  // number turns into the notice about the password, and a record replaces the channel and text of
  // the line that carried it.
  const typed = ['9000003', '{"ac":1,"urt":1,"name":"The House"}', '<b>[name]</b>'];
  game.receive(21, [
    ...typed.map((text) => ({ op: 2, uid: 7, name: 'Mei', text })),
    { op: 1, text: '9000003' },
    { op: 1, text: '{"ac":1,"op":16,"text":"Rest"}' },
  ]);
  expect(heard.slice(0, 3).map(({ text, urt, name }) => [text, urt, name])).toEqual(
    typed.map((text) => [text, 0, 'Mei']),
  );
  expect(shown(App.chat.getFormatBulletinString(heard[2]))).toBe('<b>[name]</b>');
  expect(heard[3].text).toMatch(/password/);
  expect([heard[4].op, heard[4].text]).toEqual([16, 'Rest']);
});

it('fills notices and tokens in one pass, whatever the names in them look like', () => {
  const notices = TemplateManager.allTemplateData?.noticetemp ?? {};
  notices[5] = { tid: 5, text: '{0} and {1}, {0}: [name]' };
  // The parameters look like a token and a placeholder themselves. The first {0} becomes the
  // literal "[name]" and {1} becomes "{0}<i>", neither of which is filled again; the second {0} of
  // the template stays as it is. The template's own [name] gives the name in brackets,
  // "[[count]]", and the count of 9 shows up nowhere.
  const said = line({ uid: 0, op: 1, name: '[count]', count: 9, text: '5', params: ['[name]', '{0}<i>'] });
  App.chat.checkACChat(said);
  expect(shown(App.chat.getFormatBulletinString(said))).toBe('[name] and {0}<i>, {0}: [[count]]');
});

const whetstone = 313201601;

// An unknown `gid`, a duty without a sect in `fid`, and an unknown token all give the empty text.
// The name is coloured on channel 1 and plain on channel 2.
it.each<[token: string, fields: Partial<ChatVO>, text: string]>([
  ['[name]', { name: 'Li', op: 1 }, "<font color='#0088a1'>[Li]</font>"],
  ['[name]', { name: 'Li' }, '[Li]'],
  ['[gid]', { gid: whetstone }, '[Whetstone]'],
  ['[gid]', { gid: 1 }, ''],
  ['[duty]', { fid: 1, duty: 109 }, '[Sect Leader]'],
  ['[duty]', { duty: 109 }, ''],
  ['[apid1]', { apid: 5 }, '[Hero - ]'],
  ['[bname]', { bname: 'Boar', bqua: 2 }, '[Boar]'],
  ['[other]', { name: 'Li' }, ''],
])('renders %s of %o', (token, fields, text) => {
  Object.assign(TemplateManager.allTemplateData ?? {}, { appelltemp: { 5: { tid: 5, name: 'Hero' } } });
  const markup = App.chat.getReplaceString(token, line(fields));
  // A row that expects a tag compares the raw markup, since `shown` would drop the colour that it
  // is about.
  expect(text.startsWith('<') ? markup : shown(markup)).toBe(text);
});

it('shows an emoticon only as a whole line, and only to whom has the set', () => {
  const picture = (text: string, vip = 0) => App.chat.getEmoticonPathStr(line({ text, vip }));
  // Only a text that equals a known code is a picture: words before it or a number beyond the set
  // make it plain text. The second set asks for VIP 2, so grade 1 gets nothing from the same code.
  expect(['##_1_3', 'oh ##_1_3', '##_1_99'].map((text) => picture(text))).toEqual(['1_3', '', '']);
  expect([1, 2].map((vip) => picture('##_2_1_5', vip))).toEqual(['', '2_1_5']);
});

it('leaves out whom the player does not want to hear, but never the own lines or the house', () => {
  App.playerVo.uid = 1;
  // The null entry in the list has to be passed over without harm.
  game.receive(71, { fbid: 1, pb200: 1, blacklist: [{ uid: 7, name: 'Mei' }, null] });
  // The speaker here only just passes, with VIP 2 and grade 200, so each variation below fails for
  // a single reason: the blacklist, the VIP grade or the level.
  const hidden = (fields: Partial<ChatVO>) =>
    App.chat.checkIsInstall(line({ uid: 8, vip: 2, grade: 200, ...fields }));
  expect([{}, { uid: 7 }, { vip: 1 }, { grade: 199 }].map(hidden)).toEqual([false, true, true, true]);
  // All four have VIP 0 and grade 1, which would hide anybody else. The player's own uid, uid 0,
  // `urt` 1 and the marriage channel each spare a line.
  const spared = [{ uid: 1 }, { uid: 0 }, { urt: 1 }, { op: Channel.MARRIAGE }].map((who) => ({
    vip: 0,
    grade: 1,
    ...who,
  }));
  expect(spared.map(hidden)).toEqual([false, false, false, false]);
  // The blacklist holds in a circle too: this line would pass by VIP and grade.
  expect(hidden({ uid: 7, op: Channel.FAMILY })).toBe(true);

  // A line of a blocked player is kept but not counted as unread. Once the list is emptied it
  // counts, without being sent again.
  game.receive(21, [{ op: 8, uid: 7, vip: 9, grade: 300, text: 'psst' }]);
  expect(App.chat.isLocalChatHaveUnreadMsg()).toBe(false);
  game.receive(71, { blacklist: [] });
  expect([App.chat.blacklistNum, App.chat.isLocalChatHaveUnreadMsg()]).toEqual([0, true]);
  // Settings that a message doesn't name stay as they were: `closeUnderVip2State` is still 1 from
  // the first message.
  game.receive(71, { auto_agree: 1 });
  expect([App.chat.closeUnderVip2State, App.player.isTeam]).toEqual([1, true]);
});

it('keeps as many lines as a tab shows', () => {
  game.receive(
    21,
    Array.from({ length: 25 }, (_, index) => ({ op: 2, uid: 7, text: String(index) })),
  );
  expect(App.chat.chatList.map(({ text }) => Number(text))).toEqual(
    Array.from({ length: 20 }, (_, index) => index + 5),
  );
});

it('hears what is said in the same second as all that a full tab has, and none of it twice', () => {
  const talk = Array.from({ length: 25 }, (_, index) => line({ text: `${index}`, rtime: 100 }));
  game.receive(21, talk);
  game.receive(21, talk);
  expect(App.chat.chatList.map(({ text }) => text)).toEqual(talk.slice(5).map(({ text }) => text));
});

it('has no old lines come back as the newest when the connection was lost', () => {
  const talk = Array.from({ length: 20 }, (_, index) => line({ text: `${index}`, rtime: 100 + index }));
  const news = line({ op: Channel.WORLD_NEWS, uid: 0, text: 'news', rtime: 130 });
  const missed = line({ text: 'missed', rtime: 140 });
  game.receive(21, talk);
  game.receive(21, [news]);
  // The news aren't the players', who hear their own last lines again.
  game.receive(21, [...talk.slice(1), missed]);
  game.receive(21, [...talk.slice(1), missed]);
  expect(App.chat.chatList.map(({ text }) => text)).toEqual([
    ...talk.slice(2).map(({ text }) => text),
    'news',
    'missed',
  ]);
});

it('lets a panel speak only as often, and as far, as it may', async () => {
  const sent: string[] = [];
  const input = new ChatInput();
  // Empties the tip before each try, so that a tip from the try before isn't read as the answer to
  // this one.
  const type = (text: string) => {
    App.msgtip.msgTxt.text = '';
    const done = input.submit(text, (words) => sent.push(words));
    return [done, App.msgtip.msgTxt.text];
  };
  expect(type('hi')).toEqual([false, 'Chat is closed at the moment']);
  open(1095);
  expect(type('hi')).toEqual([false, 'Reach chapter 5 to unlock this feature']);
  App.playerVo.chapter = 5;
  expect(type('hi')).toEqual([false, 'Reach level 10 and VIP 0 to chat']);
  App.playerVo.grade = 10;
  expect(type('hi')).toEqual([true, '']);
  expect(type('ho')).toEqual([false, 'Please wait 5 seconds before the next message']);
  // Longer than the wait of 5 seconds, so the next refusal can only be about the repetition. "ho"
  // then passes at once: a refused line neither starts the wait nor counts as the last message.
  await game.advance(6000);
  expect(type('hi')).toEqual([false, 'Please do not send the same message again']);
  expect(type('ho')).toEqual([true, '']);
  expect(sent).toEqual(['hi', 'ho']);
});

// With lost requests the line has to be sent again; with lost answers the server may have it
// already, and sending it again must not show it twice.
it.each(['requests', 'answers'] as const)(
  'says a line once when the connection loses its %s',
  async (lost) => {
    game = await startGame({ startAs: { chapter: 6, level: 30 } });
    game.silence(lost);
    new ChatInput().submit('Hello', (words) => ChatMsgProxy.sendChatMsg(Channel.WORLD, words));
    await game.advance(200);
    await game.loseConnection();
    expect(App.chat.chatList.filter(({ text }) => text === 'Hello')).toHaveLength(1);
  },
);

it('keeps what others show of themselves, section by section', () => {
  const events: string[] = [];
  for (const name of [GEvent.OTHER_CP_OTHER_INFO, GEvent.OTHER_CP_RING_INFO, GEvent.UPDATE_OTHER_INFO])
    DispatcherManager.addListener(name, () => events.push(name));
  // Without `clickuserid` nobody can be filed, and no event is raised. The next message raises one
  // for its `player` section and one for the whole, but none for rings.
  game.receive(593, { player: { name: 'Nobody' } });
  game.receive(593, { clickuserid: 9, intime: 50, player: { name: 'Mei' }, godwillstage: [{ grade: 2 }] });
  expect(events).toEqual([GEvent.OTHER_CP_OTHER_INFO, GEvent.UPDATE_OTHER_INFO]);
  const mei = App.chat.playerInfoList[9];
  // Only the sections that came are stamped, each with the message's `intime`.
  expect([mei.basicInfo.name, mei.updateTime]).toEqual(['Mei', { player: 50, godwillstage: 50 }]);
});

it('has the server speak for players by its own books', async () => {
  game = await startGame({ startAs: { chapter: 6, level: 30, vip: 3 } });
  const said = () => App.chat.chatList.at(-1);
  ChatMsgProxy.sendChatMsg(Channel.WORLD, ' Hello ');
  const line = await game.until(said, 'the line');
  expect(line).toMatchObject({ name: 'Wandering Cloud', text: 'Hello', grade: 30, vip: 3, urt: 0 });
  expect(App.chat.isChatHaveUnreadMsg()).toBe(false);

  // A made-up player answers, and can be looked at and blocked.
  await game.advance(4000);
  const other = await game.until(() => said() !== line && said(), 'an answer');
  // The wrong name is sent on purpose: the blacklist that comes back has the name that belongs to
  // the uid.
  ChatMsgProxy.sendAddBlackList({ uid: other.uid, name: 'Somebody else' });
  await game.until(() => App.chat.blacklist[other.uid] === other.name, 'the black list');
  App.socket.sendArgs(Outgoing.CpMsgProxy.sendAskForOthersInfo, String(other.uid));
  const card = await game.until(() => App.chat.playerInfoList[other.uid], 'the card');
  expect(Object.keys(card.updateTime)).toContain('child');

  role.change(game.player, { isforb: 1 });
  ChatMsgProxy.sendChatMsg(Channel.LOCAL, 'Anybody?');
  await game.until(() => App.msgtip.msgTxt.text === 'You may chat again tomorrow', 'the refusal');
  expect(App.chat.localChatList).toEqual([]);

  await startGame({ reload: game });
  // The refused line is not among them. The blocked player's line is, since blocking doesn't take
  // lines out of the tab, and both come back as read.
  expect(App.chat.chatList.map(({ text, read }) => [text, read])).toEqual([
    ['Hello', true],
    [other.text, true],
  ]);
});

it('tells of horns as they come, and takes one for what is shown by it', async () => {
  game = await startGame({ startAs: { chapter: 60, vip: 0, knights: 1 } });
  // The start may bring horns of its own, so the test compares with this count: two are given, and
  // one goes when the card is shown.
  const before = App.chat.horn;
  give(game.player, { tid: StaticData.TID_HORN_ID, count: 2 });
  await game.advance(200);
  expect(App.chat.horn).toBe(before + 2);
  const [card] = Object.keys(App.knight.collKnightInfo);
  ChatMsgProxy.sendItemShow({ mt: MasterType.KNIGHT_COLLECTION_CARD, st: Number(card), gr: 1 });
  await game.until(() => App.chat.horn === before + 1, 'the horn to be gone');
});
