/*
 * Plays sharing through a started game, from taps on the screen to the messages that leave and the
 * state that comes back. The first tests feed server messages in by hand and look at what is sent,
 * so they fix the client alone. The group on the sample world lets the sample server answer, and
 * checks that counts and rewards agree on both sides. Both kinds read the log game.sent, which the
 * helpers empty as they go, so the order of taps and checks matters.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { App } from '#core/App';
import { contributedTable } from '#core/contributions';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { attributesAt } from '#core/growth/attributes';
import { ChannelType } from '#core/tables/ChannelType';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { role, tellAttributes } from '#server/core/records';
import type { Player } from '#server/Player';
import { makeOrder, payOut } from '#server/platform/orders';
import { playChannel } from '#server/platform/playChannel';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import type { RankRow } from '#widgets/goals/RankRow';
import { GobackShareView } from './GobackShareView.ts';
import { InviteRankPopUi } from './InviteRankPopUi.ts';
import { ShareMsgProxy, type ShareState } from './ShareMsgProxy.ts';
import { arrive, sharing } from './sample/book.ts';

const { ShareMsgProxy: Out } = Outgoing;
const SHARES = Out.reportShare;
/**
 * Must match the FRESH that the client uses, 15 minutes, or the test of old lists jumps by the
 * wrong time.
 */
const FRESH = 900_000;
const DAY = 86_400_000;
const TOKENS = 301_901_617;
const BRIDLE = 397_200_003;

// A test may choose a channel of its own, and calling this without arguments keeps that choice
// from reaching the next test.
afterEach(() => playChannel());

/**
 * Pushes a piece of state as if the server had sent it. Pieces are merged: fields that are left
 * out keep their earlier values, which several tests rely on.
 */
const tell = (game: TestGame, state: ShareState) =>
  game.receive(Incoming.ShareMsgProxy.sharedInfoUpdate, state);
const notice = () => App.msgtip.msgTxt.text;
/**
 * Empties the whole log, also of messages with other ids, and returns those asked for. A second
 * call therefore sees just what was sent since the first.
 */
const sentBy = (game: TestGame, ...ids: readonly number[]) =>
  game.sent.splice(0).filter(([id]) => ids.includes(id));

/** Somebody is about to pay so much. */
const order = (player: Player, yuan: number) =>
  (makeOrder(player, 1, yuan, 100 * yuan) as { cp_orderno: string }).cp_orderno;

async function openTab(game: TestGame, id: string): Promise<void> {
  await game.open(id);
  // Time for the requests that the opening itself makes; they are then thrown away, so that a test
  // counts its own messages.
  await game.advance(100);
  game.sent.length = 0;
}

it('tells the server of each share once, with what it was for', async () => {
  playChannel('demo');
  const game = await startGame();
  App.playerVo.uid = 7;
  game.sent.length = 0;
  // Runs one act, gives the channel time to answer, and returns the reports that came of it.
  const shared = async (act: () => void) => {
    act();
    await game.advance(100);
    return sentBy(game, SHARES);
  };
  const raise = (payload: object) => DispatcherManager.dispatch(GEvent.SHARED_SUCCESS, payload);
  // A share without a type is reported with null in its place, followed by the uid of the player.
  expect(await shared(() => App.share.share())).toEqual([[SHARES, null, 7]]);
  expect(await shared(() => App.share.share({ type: 6 }))).toEqual([[SHARES, 6, 7]]);
  // The card brings its values as text: '7' and '4' arrive as the numbers 7 and 4, and parm is
  // added at the end.
  expect(await shared(() => raise({ shareUID: '7', shareType: '4', parm: 12 }))).toEqual([
    [SHARES, 4, 7, 12],
  ]);
  // The game was started without a card.
  expect(await shared(() => raise({ shareUID: undefined, shareType: '', parm: undefined }))).toEqual([]);
});

it('says that a share did not go out, but on channels of their own some count at once', async () => {
  let asked = 0;
  // Counts the call and refuses it: the counter goes up before the comparison, so it is at least 1
  // and never below 0.
  const ask = async () => ++asked < 0;
  playChannel('demo', {}, { ask });
  const refused = await startGame();
  App.share.share({ shortcut: true });
  // The player is told by an alert, which appears after the refusal has come back, hence the wait.
  await refused.until(() => Alert.instance.parent, 'the failure');
  playChannel(ChannelType.AWY, {}, { ask });
  const game = await startGame();
  App.playerVo.uid = 7;
  expect([App.share.isShare, App.share.canShare]).toEqual([true, true]);
  game.sent.length = 0;
  const view = game.stage.addChild(GObj.create(GobackShareView));
  game.tap(view.shareBtn);
  // Read right after the tap with no time passed: the report of type 6 is out although the channel
  // refuses, and the channel was asked once.
  expect([sentBy(game, SHARES), asked]).toEqual([[[SHARES, 6, 7]], 1]);
  App.share.share();
  expect(asked).toBe(2);
});

it('asks for its lists when they are missing or old, and opens on the day once the beast is here', async () => {
  const game = await startGame();
  const lists = [Out.requestShareTask, Out.receiveShareRedbag, Out.requestShareRank];
  // Closes everything first, so that the frame is built anew and decides again on its tab and its
  // requests. The log is emptied after the closing and before the opening.
  const open = async () => {
    App.ui.closeAll();
    await game.advance(300);
    game.sent.length = 0;
    const frame = await game.open<{ tabIndex: number } & object>(UIConst.SHARE);
    return [frame.tabIndex, sentBy(game, ...lists).map(([id]) => id)];
  };
  // Nothing is known yet, so the beast tab is in front and the three lists are asked for in this
  // order.
  expect(await open()).toEqual([0, lists]);
  // These two messages fill the lists and mark the beast as taken. From now on the lists count as
  // new.
  tell(game, { redbagList: [], shareTasks: { task: {}, finish: {} }, dogzShareVo: { ina: 1 } });
  game.receive(Incoming.RankMsgProxy.generalRankUpdate, { rankType: 'share_invite', rank: [] });
  // Index 2 is the day, counted with the beast as 0 although its button is gone. Fresh lists are
  // not asked for again.
  expect(await open()).toEqual([2, []]);
  expect(findPart(game.stage, 'dogzShareBtn')).toBeUndefined();
  // One second past the limit, so the three lists are old together.
  await game.advance(FRESH + 1000);
  expect(await open()).toEqual([2, lists]);
});

it('shows the beast with the power that it brings', async () => {
  const game = await startGame();
  await openTab(game, 'DogzShareView');
  game.tap('showBtn');
  const beast = 3;
  // The expected power is worked out from the table of mounts, for the first level, so the test
  // follows a change of the values there.
  const brings = attributesAt(contributedTable('growth').mounts, beast, 1)?.p1;
  expect(game.textOf('powerView.capView')).toBe(String(brings));
});

it('takes the friends of the player from his values', async () => {
  const game = await startGame();
  let told = 0;
  DispatcherManager.addListener(GEvent.SHARE_DOGZ_UPDATE, () => told++);
  const take = (values: object) => game.receive(Incoming.PlayerMsgProxy.typeValueUpdate, values);
  // With in at 0 nobody is told, and ind stays 0 although 3 was sent.
  take({ in: 0, ind: 3 });
  expect([told, App.share.dogzShareVo.ind]).toEqual([0, 0]);
  take({ in: 3 });
  expect([told, RedPointUtils.checkShareDogzRedPoint()]).toEqual([1, true]);
  // Taking the beast puts out the dot, while the friends counted before are kept.
  tell(game, { dogzShareVo: { ina: 1 } });
  expect([App.share.dogzShareVo.in, RedPointUtils.checkShareDogzRedPoint()]).toEqual([3, false]);
});

it('pays a goal of the day when it is reached, and says so before', async () => {
  const game = await startGame();
  await openTab(game, 'ShareDayView');
  // getBit holds one bit for each goal: 1 is binary 001, so the first goal is claimed and has lost
  // its button. Three shares reach the second goal but not the third.
  tell(game, { vo: { allSharedCount: 3, getBit: 1 } });
  expect(findPart(game.stage, 'goalList.0.actionBtn')).toBeUndefined();
  game.tap('goalList.2.actionBtn');
  expect([notice(), sentBy(game, Out.getReward)]).toEqual(['Not reached yet', []]);
  // Two quick taps must send a single claim, for the goal with index 1.
  game.tap('goalList.1.actionBtn');
  game.tap('goalList.1.actionBtn');
  expect(sentBy(game, Out.getReward)).toEqual([[Out.getReward, null, 1]]);
  // The server has not answered the claim, so the goal still counts as waiting.
  expect(RedPointUtils.checkShareDayRedPoint()).toBe(true);
  // 7 is binary 111, so the three goals are claimed and just the reward of the day is left to keep
  // the dot lit.
  tell(game, { vo: { allSharedCount: 5, getBit: 7 } });
  game.tap('dayBox.boxBtn');
  expect(sentBy(game, Out.getDayShareReward)).toHaveLength(1);
  // Sends one field alone; the dot goes out because the count and the bits from before are kept.
  tell(game, { vo: { dayReward: 1 } });
  expect(RedPointUtils.checkShareDayRedPoint()).toBe(false);
});

it('claims a task that is done, and shares for any other', async () => {
  playChannel('demo');
  const game = await startGame();
  await openTab(game, 'ShareGiftView');
  // Task 1 is claimed, task 2 is done at 10 and task 3 is still under way at 49.
  tell(game, { shareTasks: { task: { 2: 10, 3: 49 }, finish: { 1: 1 } } });
  // What can be claimed stands first, what was claimed last.
  game.tap('taskList.0.actionBtn');
  expect(sentBy(game, Out.requestShareTask)).toEqual([[Out.requestShareTask, 2, 2]]);
  App.playerVo.uid = 7;
  // This row is not done, so its button shares instead of claiming, and one report leaves.
  game.tap('taskList.1.actionBtn');
  await game.advance(100);
  expect(sentBy(game, SHARES)).toHaveLength(1);
});

describe('a friend’s recharge', () => {
  // The first bag pays: 648 brings 3240 points, five times the amount, and 65 for VIP. An amount
  // of 100 has no rebate, so both labels stay blank, and the bag with id 0 sends nothing.
  it.each([
    [7, 648, ['+3240', 'VIP +65'], [[Out.receiveShareRedbag, 2, 7]]],
    [0, 100, ['', ''], []],
  ])('bag %i for %i', async (id, m, rebate, sent) => {
    const game = await startGame();
    await openTab(game, 'ShareRedbagView');
    expect(findPart(game.stage, 'emptyGroup')).toBeDefined();
    // The name holds a tag on purpose: it must appear as it was typed and not be read as markup.
    tell(game, { redbagList: [{ id, m, s: 'S1', n: '<b>Mei' }] });
    // The rows are built by the layout, so it has to run before their labels can be read.
    game.stage.layoutNow();
    const texts = (...names: string[]) =>
      names.map((name) => (findPart(game.stage, `bagList.0.${name}`) as { text?: string } | undefined)?.text);
    expect([findPart(game.stage, 'emptyGroup'), ...texts('nameLab')]).toEqual([undefined, '<b>Mei']);
    expect(texts('pointLab', 'vipLab')).toEqual(rebate);
    // A tap on the row asks first, and the claim goes out after the yes.
    game.tap('bagList.0.nameLab');
    game.tap('yesBtn');
    expect(sentBy(game, Out.receiveShareRedbag)).toEqual(sent);
  });
});

// Bars part the entries and commas the fields. In '5|6,x,2' the entry 5 has no further fields and
// gets 0 for both; in the entry 6 the x is no number and becomes 0, while e is 2.
it.each([
  ['', 648, { id: 648, p: 2000, e: 30_000 }],
  ['', 100, undefined],
  ['5|6,x,2', 5, { id: 5, p: 0, e: 0 }],
  ['5|6,x,2', 6, { id: 6, p: 0, e: 2 }],
])('reads the rebates %j once: %i brings %j', async (text, money, rebate) => {
  await startGame();
  TemplateManager.setConfigValue(ConfigConst.SHARE_REDBAG, text);
  expect(App.share.getRebateByMoney(money)).toEqual(rebate);
  // A change after the first reading has no effect, as the rebates are kept. The text under test
  // must therefore be set before the first question.
  TemplateManager.setConfigValue(ConfigConst.SHARE_REDBAG, '1,1,1');
  expect(App.share.getRebateByMoney(money)).toEqual(rebate);
});

it('shows places with their own rewards, and who has left without a name', async () => {
  const game = await startGame();
  // The ranking arrives before the popup opens. The places are chosen for their differences: 3
  // shows no number as text, 4 has an empty name and no score, 99 lies beyond the rewards.
  game.receive(Incoming.RankMsgProxy.generalRankUpdate, {
    rankType: 'share_invite',
    rank: [
      { rank: 3, name: 'Mei', score: 5 },
      { rank: 4, name: '' },
      { rank: 99, name: 'Last' },
    ],
    myrank: 4,
  });
  const popup = App.ui.popup(null, InviteRankPopUi) as InviteRankPopUi;
  // Renderers exist only after a layout, and the next line asks for them.
  game.stage.layoutNow();
  const rows = [0, 1, 2].map((place) => popup.rankList.getRendererAt(place) as unknown as RankRow);
  expect(
    rows.map(({ rankLab, nameLab, valueLab, goodsList }) => [
      rankLab.text,
      nameLab.text,
      valueLab.text,
      goodsList?.dataProvider?.length,
    ]),
  ).toEqual([
    ['', 'Mei', '5 friends', 2],
    ['4', '--', '0 friends', 2],
    ['99', 'Last', '0 friends', 0],
  ]);
});

// Both limits are tried from both sides: 4 and 13 digits are refused, 5 and 12 are taken. A letter
// among the digits is refused with the same words as a wrong length.
it.each([
  ['', 'Please enter your contact number'],
  ['1234', 'A contact number has 5 to 12 digits'],
  ['1234567890123', 'A contact number has 5 to 12 digits'],
  ['12a456', 'A contact number has 5 to 12 digits'],
  ['12345', undefined],
  ['123456789012', undefined],
])('takes the number %j of a returning player', async (text, refusal) => {
  const game = await startGame();
  const popup = await App.ui.popupByName(null, 'GobackPlayerInfoPop');
  game.sent.length = 0;
  Object.assign(findPart(game.stage, 'qqInput') ?? {}, { text });
  game.tap('sureBtn');
  // A refusal leaves the popup open so that the number can be corrected; an accepted number is
  // sent as text and closes it.
  if (refusal) expect([notice(), game.sent, popup?.disposed]).toEqual([refusal, [], false]);
  else
    expect([game.sent, popup?.disposed]).toEqual([[[Out.sendGobackSharePlayerInfo, { qqcode: text }]], true]);
});

it('asks for one page of friends after the other', async () => {
  const game = await startGame();
  await game.open('RedExcractView');
  await game.advance(100);
  // The page is the third entry of the message, after the id and the 0 that marks a question for
  // the list.
  const pages = () => sentBy(game, Out.sendRedExcract).map(([, , page]) => page);
  // Plays the server: ten friends whose uids begin at ten times the page, so 10 to 19 for page 1,
  // and no friend comes twice.
  const answer = async (pageNum: number) => {
    const data = Array.from({ length: 10 }, (_, index) => ({ uid: 10 * pageNum + index, name: 'Friend' }));
    tell(game, { redExcractVo: { pageNum, totalPage: 3, data, money: 250 } });
    await game.advance(100);
  };
  const toEnd = () => {
    const scroller = findPart(game.stage, 'friendScroller') as unknown as {
      scrollH: number;
      maxScrollH: number;
    };
    // Back to the start first, so that reaching the end is a change even if the list already stood
    // there.
    scroller.scrollH = 0;
    scroller.scrollH = scroller.maxScrollH;
    return pages();
  };
  expect(pages()).toEqual([1]);
  await answer(1);
  // The second arrival at the end comes before the answer and must not ask for page 2 again.
  expect([toEnd(), toEnd()]).toEqual([[2], []]);
  await answer(2);
  expect(toEnd()).toEqual([3]);
  await answer(3);
  // Page 3 of 3 is the last, so nothing more is asked, and the three pages add up to 30 friends.
  expect([toEnd(), App.share.redExcractVo.data?.length]).toEqual([[], 30]);
  App.ui.closeAll();
  await game.advance(300);
  // Closing drops the gathered friends; otherwise a new opening would start with old rows.
  expect(App.share.redExcractVo.data).toBeUndefined();
});

describe('in the sample world', () => {
  it('counts a share, sends a friend after it, and pays each reward once', async () => {
    playChannel('demo');
    const game = await startGame({ startAs: { chapter: 10 } });
    const before = sharing(game.player).friends.length;
    await openTab(game, 'ShareDayView');
    game.tap('shareBtn');
    await game.advance(200);
    expect(App.share.vo.allSharedCount).toBe(1);
    const tokens = App.goods.getGoodsCount(TOKENS);
    // The same reward is claimed twice, and the sum below shows that it was paid once: 10 tokens
    // and not 20.
    for (let i = 0; i < 2; i++) {
      App.share.getReward(0);
      await game.advance(100);
    }
    expect(App.goods.getGoodsCount(TOKENS) - tokens).toBe(10);
    // The sample world sends the friend some time after the share, so the clock has to run on
    // before he is counted.
    await game.advance(20_000);
    expect([App.share.dogzShareVo.in - before, App.share.dogzShareVo.ind]).toEqual([1, 1]);
  });

  it('counts a share during which the connection was lost', async () => {
    playChannel('demo');
    const game = await startGame({ startAs: { chapter: 10 } });
    // The share happens while the connection is down. Its report must still reach the server
    // afterwards, and count once.
    await game.loseConnection(async () => {
      App.share.share();
      await game.advance(200);
    });
    expect(App.share.vo.allSharedCount).toBe(1);
  });

  it('begins the ranking anew with the week, also while it is open', async () => {
    playChannel('demo');
    // Starts on the last day of a week, so that moving the clock by one day begins a new one.
    const game = await startGame({ startAs: { day: 7, chapter: 10 } });
    for (const name of ['Mei', 'Bao']) arrive(game.player, (await game.friend({}, name)).player.id);
    await openTab(game, 'GodFriendView');
    await game.press('rankBtn');
    await game.until(() => findPart(game.stage, 'myScoreLab'), 'the ranking');
    expect(game.textOf('myScoreLab')).toBe('Invited: 2');
    // Moves the clock of the world while the popup stays open; the 5 seconds after it let the new
    // ranking arrive.
    game.world.game.clock.moveBy(DAY);
    await game.advance(5000);
    expect(game.textOf('myScoreLab')).toBe('Invited: 0');
  });

  it('pays once for friends who came, who help, and who brought red bags', async () => {
    const game = await startGame({ startAs: { chapter: 200, day: 20 } });
    const tokens = () => App.goods.getGoodsCount(TOKENS);
    // Read before the loop, because taking the tokens out changes this value.
    const full = App.share.redExcractVo.money ?? 0;
    const before = tokens();
    const bridles = App.goods.getGoodsCount(BRIDLE);
    expect([full > 0, RedPointUtils.checkGodHelpRedPoint()]).toEqual([true, true]);
    for (let i = 0; i < 2; i++) {
      ShareMsgProxy.sendRedExcract(1);
      ShareMsgProxy.getGodFriendReward(0);
      App.share.getDogzShareReward();
      await game.advance(100);
    }
    // The purse counts in hundredths of a token, so full / 100 tokens come from it; the other 20
    // are the reward for the helpers. A second payment in the loop would break the sum.
    expect(tokens() - before).toBe(full / 100 + 20);
    expect([App.goods.getGoodsCount(BRIDLE) - bridles, App.share.dogzShareVo.ina]).toEqual([1, 1]);
  });

  it('tells at once how far friends come, and at the log-in what waits', async () => {
    playChannel('demo');
    const game = await startGame({ startAs: { chapter: 1 } });
    const guest = (await game.friend()).player;
    // Calls by hand what the features of the sample server do when a guest comes by invitation.
    for (const invited of game.world.game.contributions('invited')) invited(game.player, guest);
    await openTab(game, 'GodFriendView');
    expect(game.textOf('valueLab')).toBe('0');
    // Changing the record does not tell anyone; the next line does that, and the player who
    // invited sees it without asking.
    role.change(guest, { chapter: 8, vipGrade: 3 });
    tellAttributes(guest);
    await game.advance(100);
    const { money } = App.share.redExcractVo;
    // One friend now helps, and his bag holds 1000, which is ten tokens.
    expect([game.textOf('valueLab'), money, RedPointUtils.checkGodHelpRedPoint()]).toEqual(['1', 1000, true]);
    expect(App.share.shareTasks.tasks.task[10]).toBe(1);

    // The friend pays while the player is away, so no message about the bag can reach this client
    // directly.
    await game.loseConnection(() => payOut(game.world.game, order(guest, 6)));
    sharing(game.player).all = 1;
    // A new client on the same world: what it knows of the bag and the task must have come with
    // the log-in.
    await startGame({ reload: game });
    expect([App.share.redbagList.list?.length, RedPointUtils.checkShareTaskRedPoint()]).toEqual([1, true]);
  });

  it('gives a part of what a friend pays who came by the link', async () => {
    playChannel('demo');
    const game = await startGame({ startAs: { day: 2 } });
    const { world, player } = game;
    // Speaks to the server as a browser would and reads the answer as JSON; the path carries the
    // step and its values.
    const login = async (path: string) =>
      JSON.parse(String((await world.get(`/client/${path}`, 'localhost', '10.0.0.9'))?.body));
    const { openid } = await login('recent?openid=friend-0123456789abcdef');
    // shareUID ties the newcomer to the player whose link he followed.
    const { u } = await login(`name?id=126&openid=${openid}&name=Newcomer&sex=2&shareUID=${player.id}`);
    const friend = world.game.players.get(Number(u));
    expect(sharing(player).friends).toEqual([friend?.id]);
    // Whoever invites himself is no friend.
    const again = await login(`name?id=130&openid=${openid}&name=Myself&sex=2&shareUID=${u}`);
    // The log-in itself succeeds, but the same openid on both sides makes no friendship.
    expect([again.c, sharing(friend!).friends]).toEqual([1, []]);

    payOut(world.game, order(friend!, 30));
    await game.advance(100);
    expect(App.share.redbagList.list).toMatchObject([{ n: 'Newcomer', m: 30 }]);
    // Taken before the bag is opened, so that the differences below hold just what the bag brings.
    const { point, vipGp } = { point: App.playerVo.point, vipGp: App.vip.vipInfo.vipGp };
    await openTab(game, 'ShareRedbagView');
    game.tap('bagList.0.nameLab');
    game.tap('yesBtn');
    await game.advance(100);
    // A payment of 30 brings 150 points, five times as much, and 3 for VIP, a tenth of it. The
    // opened bag has left the list.
    expect([App.share.redbagList.list, App.playerVo.point - point, App.vip.vipInfo.vipGp - vipGp]).toEqual([
      [],
      150,
      3,
    ]);
  });
});
