/*
 * Tests the red bags of the chat. The first half plays the server by hand: it feeds in bags,
 * counts and answers, taps, and reads the notice and the requests sent. The second half runs the
 * sample world, where bags appear by themselves, shares are paid in gold and other people open
 * bags as well. The helpers rely on the window opened last being on top, and on the list of sent
 * messages being emptied between steps.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { type RedBag, RedBagType } from '#core/chat/RedBagInfo';
import { StaticData } from '#core/tables/StaticData';
import type { Button } from '#engine';
import { BottomToolsBar } from '#hud/bottom/BottomToolsBar';
import { held, pay } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { reachVip, tellVip } from '#server/core/vip';
import { startGame, type TestGame } from '#test/startGame';
import type { OpenRedBagFrame } from './OpenRedBagFrame.ts';
import type { RedBagsView } from './RedBagsView.ts';
import type { RedBagVipFrame } from './RedBagVipFrame.ts';
import type { SendRedBagFrame } from './SendRedBagFrame.ts';
import { luck } from './sample/chatBags.ts';
import { BagNotice } from './sample/notices.ts';

const [OPEN, SEND] = [30179, 31173];
const { SYSTEM, PLAYER } = RedBagType;
const GOLD = StaticData.TID_POINT_ID;

/**
 * The values of the requests of one kind, without their id, so a request for bag 7 gives [[7]].
 * `splice` empties the list as well: each call tells only what was sent since the last one.
 */
const asked = (game: TestGame, request = OPEN) =>
  game.sent.splice(0).flatMap(([id, ...values]) => (id === request ? [values] : []));
const notice = () => App.msgtip.msgTxt.text;
/**
 * The window opened last. The type is only claimed by the caller, and nothing checks it.
 */
const top = <T>() => App.layer.topLayer.children.at(-1) as T;
const nameOf = (popup?: object) => popup?.constructor.name;

/**
 * Puts one bag with id 7 into the client and opens its window. The fields given replace the
 * defaults: a fresh bag with 5 of 9 shares left.
 */
async function openBag(game: TestGame, bag: Partial<RedBag>): Promise<OpenRedBagFrame> {
  game.receive(569, [{ id: 7, time: App.clock.serverSecond, shares: 9, left: 5, ...bag }]);
  return show(game);
}

async function show(game: TestGame): Promise<OpenRedBagFrame> {
  const { closedBag, redBagList } = App.chat.redbagInfo;
  // The bag that can still be opened is preferred. If none can, the first one is shown all the
  // same, so that the refusals can be tested.
  await App.ui.popupByName(null, 'OpenRedBagFrame', closedBag ?? Object.values(redBagList)[0]);
  // What opening the window has sent is dropped, so `asked` sees only what the taps cause.
  game.sent.length = 0;
  return top<OpenRedBagFrame>();
}

const hoursAgo = (hours: number) => App.clock.serverSecond - hours * 3600;

// Each row has the notice, the bag and the counts. The bags are functions because `hoursAgo` needs
// the clock of a game that starts only inside the test. An hour ends a system bag, but not a
// player's. With 5 tries used, a bag that needs 100 Gold complains of the Gold, so that is checked
// before the tries.
it.each([
  ['No system red bags left today', () => ({ type: SYSTEM }), { redosrpn: 10 }],
  ['This red bag has expired', () => ({ type: SYSTEM, time: hoursAgo(1) }), {}],
  ['You have received your share', () => ({ type: SYSTEM, maon: 1, left: 0 }), {}],
  ['All shares have been opened', () => ({ type: PLAYER, left: 0 }), {}],
  ['Hold more Gold to open this red bag', () => ({ type: PLAYER, consume: 100, maon: 5 }), {}],
  ['No tries left for this red bag', () => ({ type: PLAYER, consume: 50, maon: 5 }), {}],
  ['', () => ({ type: PLAYER, consume: 50, maon: 4, time: hoursAgo(1) }), {}],
])('tells why a bag stays closed: %s', async (why, bag, counts) => {
  const game = await startGame();
  // Between the 50 and the 100 that the bags ask for, so one requirement is met and the other is
  // not.
  App.playerVo.point = 60;
  game.receive(570, counts);
  await openBag(game, bag());
  game.tap('openBtn');
  expect([notice(), asked(game)]).toEqual([why, why ? [] : [[7]]]);
});

// The words stand in the order of the states, from -1 down to -8. A system bag has nothing to say
// to the last four.
it.each([
  [SYSTEM, ['expired', 'No system', 'received your share', 'All shares', '', '', '', '']],
  [
    PLAYER,
    ['expired', 'No tries', 'received your share', 'All shares', 'more Gold', 'level', 'VIP', 'later'],
  ],
])('reads the answers of the server for type %i', async (type, words) => {
  const game = await startGame();
  const frame = await openBag(game, { type, maon: 1 });
  // The bag starts with one try. A player's bag counts one more for each of the first four
  // answers, up to 5, and then stays there; a system bag remains at 1.
  const tries: unknown[] = [];
  for (const [index, word] of words.entries()) {
    // Cleared each time, or the notice of the answer before could pass for this one.
    App.msgtip.msgTxt.text = '';
    game.receive(571, { state: -1 - index });
    expect(notice()).toContain(word);
    if (!word) expect(notice()).toBe('');
    tries.push(frame.info.maon);
  }
  // What came too early, or without the grade, was no try; more than the limit are not counted.
  expect(tries).toEqual(type === PLAYER ? [2, 3, 4, 5, 5, 5, 5, 5] : words.map(() => 1));
  expect(frame.disposed).toBe(false);
});

it('opens a bag once, and once more when no answer has come', async () => {
  const game = await startGame();
  const frame = await openBag(game, { type: SYSTEM });
  // Two taps in a row must send one request. The try is counted at once, before any answer, which
  // is why `closedBag` is empty by then.
  game.tap('openBtn');
  game.tap('openBtn');
  expect([asked(game), frame.info.maon, App.chat.redbagInfo.closedBag]).toEqual([[[7]], 1, undefined]);
  // After five and a half seconds without an answer the same bag may be asked for again.
  await game.advance(5500);
  game.tap('openBtn');
  expect(asked(game)).toEqual([[7]]);
});

it('shows a share, and what a VIP grade means for it', async () => {
  const game = await startGame();
  const frame = await openBag(game, { type: SYSTEM });
  const bag = frame.info;
  // This tap sets `maon` to 1. The answer for a player without a grade sets it back to 0, as part
  // of the share is still to be had.
  game.tap('openBtn');
  game.receive(570, { totalOrd: 5, totalSpec: 1200 });
  game.receive(571, { state: 2, msg: '31', vipGrade: 0 });
  const result = top<RedBagVipFrame>();
  // Reads the labels anew on each call, so the same window can be compared before and after the
  // grade changes.
  const words = () => {
    const { descLab, noteLab2, totalLab, confirmBtn, goodsItem } = result;
    return [descLab, noteLab2, totalLab, confirmBtn.labelDisplay, { text: goodsItem.data?.count }].map(
      (label) => label?.text,
    );
  };
  // The rest waits in the bag.
  expect([nameOf(result), frame.disposed, bag.maon]).toEqual(['RedBagVipFrame', true, 0]);
  expect(words()).toEqual([
    'Reach VIP 4 to keep the whole share',
    'VIP 4 receives the whole share',
    '1,200',
    'Recharge',
    31,
  ]);
  // The grade rises while the result is open, and its words have to follow without a new window.
  game.receive(31102, { vipGrade: 4 });
  expect(words().slice(0, 4)).toEqual([
    'VIP 4: you keep the whole share',
    'Thanks to your VIP grade!',
    '1,200',
    'Confirm',
  ]);
  // With the grade reached, the button closes the window and opens no other.
  game.tap('confirmBtn');
  expect([result.disposed, App.ui.isOpening]).toEqual([true, false]);
});

it('shows names and wishes as they were typed', async () => {
  const game = await startGame();
  // Markup, something like JSON and a placeholder in brackets: all of it has to appear as plain
  // text.
  const [name, words] = ['<b>Mei', '{"ac":1} [gid] 9000001'];
  const frame = await openBag(game, { type: PLAYER, name, words, firsts: [{ name: '<i>Bao', count: 4 }] });
  // The list makes its rows during layout, so without this there would be no first share to read.
  game.stage.layoutNow();
  const [first] = frame.shareList.children as unknown as { nameLab: { text: string } }[];
  expect([frame.nameLab.text, frame.wordsLab.text, first.nameLab.text]).toEqual([name, words, '<i>Bao']);
});

it('says so when the bag has gone before the tap', async () => {
  const game = await startGame();
  // No bag is passed, as when it has vanished meanwhile. The window must give its notice and not
  // leave the screen covered.
  await App.ui.popupByName(null, 'OpenRedBagFrame', undefined);
  expect([notice(), App.layer.topLayer.isCovered]).toEqual(['This red bag has expired', false]);
  expect(game.warnings).toEqual([]);
});

// With the sample world

const isLit = () => !!BottomToolsBar.instance.redEnvelopesBtn?.isVisible;

it('pays a share of the house once, and keeps the luck', async () => {
  const game = await startGame({ startAs: { chapter: 20, vip: 4 } });
  const info = App.chat.redbagInfo;
  const house = await game.until(
    () => Object.values(info.redBagList).find((bag) => bag.type === SYSTEM),
    'a bag',
  );
  const before = App.playerVo.point;
  await App.ui.popupByName(null, 'OpenRedBagFrame', house);
  game.tap('openBtn');
  await game.advance(100);
  // The amount arrives as text, as '31' does above, so it is converted before it is added to the
  // Gold.
  const won = Number(info.msg);
  expect([won > 0, App.playerVo.point, info.sysCount, info.totalSpec]).toEqual([true, before + won, 1, won]);
  expect(nameOf(top())).toBe('RedBagVipFrame');
  expect(info.vipNotices[0]).toBe(`[${game.player.name}] keeps a whole share: ${won} Gold`);
  // Whoever asks again, whatever his screen says, gets nothing.
  game.world.game.answer(game.player, OPEN, [house.id]);
  await game.advance(100);
  // -3 is `State.HAD`: the server refuses a second share, and the Gold stays as it was.
  expect([info.state, App.playerVo.point]).toEqual([-3, before + won]);

  // After a reload the client knows nothing of its own, so these counts must come from the server.
  await startGame({ reload: game });
  const { redBagList, sysCount, totalSpec } = App.chat.redbagInfo;
  expect([redBagList[house.id].maon, sysCount, totalSpec]).toEqual([1, 1, won]);
});

it('keeps the other half of a share for a higher VIP grade, without a dot until then', async () => {
  const game = await startGame({ startAs: { chapter: 20, vip: 0 } });
  const { redbagInfo: info } = App.chat;
  const { player } = game;
  // Asks the server directly, past the checks of the window, and returns the bag as the client has
  // it afterwards.
  const ask = async (bag: RedBag) => {
    game.world.game.answer(player, OPEN, [bag.id]);
    await game.advance(100);
    return info.redBagList[bag.id];
  };
  let bag: RedBag;
  // A lucky share is doubled instead, and leaves nothing: then the next one is tried.
  do {
    // Half an hour on, new bags of the house can be there, and the loop tries the latest until one
    // leaves a half behind.
    game.world.game.moveBy(1800_000);
    await game.advance(10_000);
    const bags = Object.values(info.redBagList).filter(({ type }) => type === SYSTEM);
    bag = await ask(bags.at(-1)!);
  } while (!bag.waits);
  // The rest waits for VIP 4. Until then the bag is not reported as waiting, although `maon` is 0.
  expect([bag.waits, bag.maon, info.isWaiting(bag)]).toEqual([4, 0, false]);
  // Taken after the first half was paid, so `rest` below holds the second half alone.
  const [before, opened, first] = [held(player, GOLD), info.sysCount, Number(info.msg)];
  await ask(bag);
  expect([info.state, held(player, GOLD)]).toEqual([-3, before]);

  reachVip(player, 4);
  tellVip(player);
  await game.advance(100);
  expect(info.isWaiting(info.redBagList[bag.id])).toBe(true);
  // Asked twice, though only the first may pay: a second payment would make `rest` too large.
  for (const _ of [1, 2]) await ask(bag);
  const rest = held(player, GOLD) - before;
  // A share of an odd number splits unevenly: 31 gives 16 and then 15, one less. The second half
  // does not count as another opened bag either.
  expect([rest === first || rest === first - 1, info.sysCount]).toEqual([true, opened]);
});

it('lets others open the bag that a player has put up, and gives the rest back', async () => {
  const game = await startGame({ startAs: { chapter: 60, vip: 5 } });
  const { player } = game;
  const before = held(player, GOLD);
  await App.ui.popupByName(null, 'RedBagListFrame');
  const view = await game.until(() => top<{ currView?: RedBagsView }>().currView, 'the list');
  game.tap(view.sendBtn);
  const send = top<SendRedBagFrame>();
  send.wordsInput.text = '<b>For you';
  game.tap(send.sendBtn);
  // The second tap must not put up another bag: one request is expected, and 2000 Gold are gone,
  // not 4000.
  game.tap(send.sendBtn);
  expect(asked(game, SEND)).toEqual([[2000, '<b>For you']]);
  await game.advance(100);
  const own = Object.values(App.chat.redbagInfo.redBagList).find(({ uid }) => uid === player.id);
  expect([send.disposed, held(player, GOLD), own?.words]).toEqual([true, before - 2000, '<b>For you']);

  // A minute in which the people of the sample world come and open some of the shares.
  await game.advance(60_000);
  const { left = 0, firsts = [] } = App.chat.redbagInfo.redBagList[own!.id];
  expect([left < 80, firsts.length > 0]).toEqual([true, true]);
  // Nobody comes any more, or all might be gone by the end.
  const comes = vi.spyOn(luck, 'chance').mockReturnValue(false);
  // An hour and a half ends the bag. What was not taken comes back by mail.
  game.world.game.moveBy(5400_000);
  await game.advance(10_000);
  comes.mockRestore();
  const mail = mailBook(player).mails.find(({ title }) => title === String(BagNotice.BACK));
  // The bag has left the list, and the Gold attached is the amount that the mail names.
  expect([App.chat.redbagInfo.redBagList[own!.id], mail?.goods]).toEqual([
    undefined,
    [{ tid: GOLD, count: mail?.params?.[0] }],
  ]);
});

it('takes nothing for a bag that may not be put up', async () => {
  const game = await startGame({ startAs: { chapter: 60, vip: 3 } });
  const { player } = game;
  const before = held(player, GOLD);
  const send = async () => {
    // Sent straight to the server, so that its own refusal is tested and not that of the window.
    game.world.game.answer(player, SEND, [2000, '']);
    await game.advance(100);
    return [notice(), held(player, GOLD)];
  };
  expect(await send()).toEqual(['You have put up all your red bags of today', before]);
  reachVip(player, 4);
  // Leaves 1999 Gold, one less than the bag costs: the grade is now enough, but the Gold is not.
  pay(player, { tid: GOLD, count: before - 1999 });
  expect((await send())[1]).toBe(1999);
  // Neither refusal may count as a bag put up.
  expect(App.chat.redbagInfo.apn).toBe(0);
});

it('comes to whoever may chat, as soon as he may', async () => {
  // One chapter short of the chat, so neither kind of bag may arrive, even after 20 seconds.
  const game = await startGame({ startAs: { chapter: StaticData.CHAT_CH - 1 } });
  const known = () => [Object.keys(App.chat.redbagInfo.redBagList).length, App.FlyRedBag.bags.length];
  await game.advance(20_000);
  expect(known()).toEqual([0, 0]);
  role.change(game.player, { chapter: StaticData.CHAT_CH });
  await game.advance(10_000);
  expect(known()).toEqual([2, 2]);
});

it('leads from the bar to a bag, and from there to the next, until none waits', async () => {
  const game = await startGame({ startAs: { chapter: 20 } });
  App.scene.watched = false;
  App.scene.enterWorld();
  while (!isLit()) await game.advance(100);
  // Counted before the first is opened, so that the loop goes through each bag once.
  const count = Object.keys(App.chat.redbagInfo.redBagList).length;
  for (let i = 0; i < count; i++) {
    game.tap(BottomToolsBar.instance.redEnvelopesBtn);
    await game.until(() => nameOf(top()) === 'OpenRedBagFrame', 'the envelope');
    game.tap('openBtn');
    await game.until(() => nameOf(top()) === 'RedBagVipFrame', 'the result');
    // The result has to be closed before the next tap on the bar, which then leads to another bag.
    game.tap(top<{ closeBtn: Button }>().closeBtn);
    await game.advance(100);
  }
  // Both bags are done, so the button in the bar is no longer lit.
  expect([count, isLit(), game.warnings]).toEqual([2, false, []]);
});
