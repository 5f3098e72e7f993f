/*
 * Plays the league in a started game and checks what the client then knows and shows. Some cases
 * hand the client a message with game.receive, which tests how it merges and reads data; others
 * press parts and let time pass, so that the request, the answer and the redraw all take part.
 * Each case puts its own game into the shared variable before it uses it, so the cases don't
 * depend on their order.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { Button } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { counted } from '#test/counted';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { Duty } from '../../sect/state/protocol.ts';
import type { LingXiaoLeagueFrame } from './LingXiaoLeagueFrame.ts';
import { RIPE, SCORE, Seat, WUSHEN_MAP_ID } from './rules.ts';
import { climbOf, mayClaim } from './sample/climb.ts';
import type { MapWuShenBossObiter } from './tower/MapWuShenBossObiter.ts';
import { Climb } from './WulinLeagueManager.ts';
import { WulinLeagueMsgProxy } from './WulinLeagueMsgProxy.ts';

let game: TestGame;
// Takes the spies off App.msgtip again; a case below counts exactly two tips and must not inherit
// calls.
beforeEach(() => vi.restoreAllMocks());

const grown = { day: 10, chapter: 60 } as never;
/**
 * The same player with league: 1, which makes him the master, as the check of isMaster below
 * confirms.
 */
const master = { day: 10, chapter: 60, league: 1 } as never;

it('keeps what messages leave out, and takes the last of two masters', async () => {
  game = await startGame();
  const { wulinLeague: league } = App;
  game.receive(260, { et: 900, storey: 7, my_storey: 4, num: 3 });
  // Carries num alone: it goes from 3 to 2, while the other three values must stay.
  game.receive(260, { num: 2 });
  expect(league.wuShenTowerInfo).toMatchObject({ et: 900, storey: 7, my_storey: 4, num: 2 });
  // The uids run from 1 to 4 in this order, so the two masters are 1 and 4.
  const seats = [Seat.MASTER, Seat.MATE, Seat.FLAG, Seat.MASTER].map((type, index) => ({
    type,
    uid: index + 1,
  }));
  game.receive(275, seats);
  // A shorter list is laid over the kept one by position and not by seat: uid 9 takes the first
  // place from uid 1, although it is a mate and uid 2 has that seat too. The places behind it
  // stay.
  game.receive(275, [{ type: Seat.MATE, uid: 9 }]);
  expect([league.masterInfo.uid, league.flagInfo.uid]).toEqual([4, 3]);
  expect(league.memberList.memberList.map(({ uid }) => uid)).toEqual([9, 2, 3, 4]);
  // Empty entries are dropped and the order of the rest is kept. A count of 0 is no reason to drop
  // a row.
  game.receive(276, { list: [null, { type: 2, count: 1 }, undefined, { type: 1, count: 0 }], notice: ['x'] });
  expect(league.plist.map(({ type }) => type)).toEqual([2, 1]);
  // All four keys are there although g_1 and g_3 alone were sent, and a foreign key adds nothing.
  game.receive(290, { g_1: 1, g_3: 0, other: 5 });
  expect(Object.keys(league.buffInfo)).toEqual(['1', '2', '3', '4']);
});

// The next storey is my_storey + 1. From 4 that is 5: a boss on 5 is still to be fought, a boss on
// 7 means that 5 has fallen and can be claimed. At the top the storey stays 30 and doesn't become
// 31.
it.each([
  [4, 5, { state: Climb.CHALLENGE, storey: 5 }],
  [4, 7, { state: Climb.CLAIM, storey: 5 }],
  [0, 1, { state: Climb.CHALLENGE, storey: 1 }],
  [30, 31, { state: Climb.DONE, storey: 30 }],
])('on storey %i, with the boss on %i', async (my_storey, storey, climb) => {
  game = await startGame();
  game.receive(260, { my_storey, storey });
  expect(App.wulinLeague.climb()).toEqual(climb);
});

// The place is the remainder of the uid by the number of places: 7 % 3 = 1, 10 % 3 = 1 and 9 % 3 =
// 0.
it.each([
  [7, 1],
  [10, 1],
  [9, 0],
])('lets player %i begin at place %i of three around the boss', async (uid, place) => {
  game = await startGame();
  // The import at the top brings the type alone; the class itself is loaded here, after the game
  // has started.
  const { MapWuShenBossObiter } = await import('./tower/MapWuShenBossObiter.ts');
  const map = new MapWuShenBossObiter();
  const handler = { data: { uid }, initPos: vi.fn() };
  // There are no places yet, so this call must do nothing. The one recorded call has to come from
  // the second attempt.
  map.initPlayerPoint(handler as never);
  map.initPoint = [0, 1, 2].map((x) => ({ x, y: 5 }));
  map.initPlayerPoint(handler as never);
  expect(handler.initPos.mock.calls).toEqual([[place, 5]]);
});

it('leads up to the boss by claims, and fights it with others', async () => {
  game = await startGame({ startAs: grown });
  const { wuShenTowerInfo: tower } = App.wulinLeague;
  expect(RedPointUtils.checkWushenChallenge()).toBe(true);
  await game.open(UIConst.LINGXIAO, 3);
  await game.advance(300);
  const score = () => App.shop.getMoneyByMoneyTid(SCORE);
  const before = score();
  // Each press claims one storey. The limit of 30 ends the loop even if the state should stay on
  // CLAIM.
  for (let i = 0; i < 30 && App.wulinLeague.climb().state === Climb.CLAIM; i++) {
    await game.press('challengeBtn');
  }
  await game.advance(500);
  // With all claims made, the player stands one storey below the boss, which is where a challenge
  // begins.
  expect([tower.my_storey, score() > before]).toEqual([tower.storey! - 1, true]);

  const storey = tower.storey!;
  const life = tower.boss_hp!;
  await game.press('challengeBtn');
  await game.until(() => App.scene.mapId === WUSHEN_MAP_ID, 'the boss');
  const map = App.scene.scene?.obiter as unknown as MapWuShenBossObiter;
  const blows = map.atkCount;
  // The blow bears the player's own uid and must count once. Nothing is awaited since blows was
  // read, so no other blow can get in between.
  game.receive(Incoming.MapMsgProxy.mapBossAttack, { u: 5, d: [{ id: App.playerVo.uid, l: 500 }] });
  expect(map.atkCount).toBe(blows + 1);
  // Waits for the list of the result, up to 80 steps of a second, since the length of the fight
  // isn't fixed.
  for (let second = 0; second < 80 && !findPart(game.stage, 'rowList'); second++) await game.advance(1000);
  expect([tower.num, tower.reply_time! > App.clock.serverSecond]).toEqual([4, true]);
  // Either the boss has fallen and the storey has risen, or it has lost life. A life that was
  // negative before the fight is accepted as well.
  expect(tower.storey! > storey || tower.boss_hp! < life || life < 0).toBe(true);
  expect(counted(Deed.BOSS)).toBe(1);
  await game.press('confirmBtn');
  await game.advance(1000);
  await game.until(() => !!App.ui.getUIById(UIConst.LINGXIAO), 'the way back');
  await game.until(() => !!findPart(game.stage, 'rankBtn'), 'the tower');
  await game.press('rankBtn');
  expect(game.textOf('myScoreTxt')).not.toBe('My score: 0');
});

it('is as hard for whoever comes to a stronger friend, and leaves him his whole time', async () => {
  game = await startGame({ startAs: grown });
  const friend = await game.friend({ day: 10, chapter: 200 });
  await game.open(UIConst.LINGXIAO, 3);
  await game.advance(300);
  while (App.wulinLeague.climb().state === Climb.CLAIM) await game.press('challengeBtn');
  const { my_storey: cleared = 0 } = App.wulinLeague.wuShenTowerInfo;
  // This is the friend's own record, and it is written in place, so both start from the same
  // cleared storey in spite of their different chapters.
  const climbed = climbOf(friend.player).own;
  climbed.storey = cleared;
  friend.send(Outgoing.MapMsgProxy.mapEnter, WUSHEN_MAP_ID, 0, 0);
  // Gives the friend a head start of 15 seconds on the boss before the player joins.
  await game.advance(15_000);
  await game.press('challengeBtn');
  for (let second = 0; second < 40 && !findPart(game.stage, 'rowList'); second++) await game.advance(1000);
  expect(App.wulinLeague.wuShenTowerInfo.my_storey).toBe(cleared + 1);
  // The friend's time was over before: the storey's reward still waits for him.
  expect([climbed.storey, mayClaim(friend.player)]).toEqual([cleared, true]);
});

it('says that others have beaten the boss since the page opened, and offers its reward there', async () => {
  game = await startGame({ startAs: grown });
  await game.open(UIConst.LINGXIAO, 3);
  await game.advance(300);
  while (App.wulinLeague.climb().state === Climb.CLAIM) await game.press('challengeBtn');
  // Eight hours pass in the world while the page stays open, long enough for others to beat the
  // boss.
  game.world.game.moveBy(8 * 3_600_000);
  await game.advance(500);
  const tips = vi.spyOn(App.msgtip, 'show');
  // The page still offers the challenge of before. The press must end in the tip and in a claim,
  // with the button still there.
  await game.press('challengeBtn');
  await game.advance(2500);
  expect(tips).toHaveBeenCalledWith('Others have beaten this boss meanwhile. Claim its reward!');
  expect([App.wulinLeague.climb().state, !!game.part('challengeBtn')]).toEqual([Climb.CLAIM, true]);
});

it('sells challenges only to who lacks them, and can pay', async () => {
  game = await startGame({ startAs: grown });
  await game.open(UIConst.LINGXIAO, 3);
  await game.advance(300);
  const tips = vi.spyOn(App.msgtip, 'show');
  // Enough money, so that a refusal below can't come from a lack of it.
  App.playerVo.fjade = 10_000;
  await game.press('addBtn');
  expect(tips).toHaveBeenLastCalledWith('Your challenges are already full');
  // Now challenges are lacking, but the five purchases of the day are used up, so a second tip
  // follows.
  game.receive(260, { num: 2, today_buy_num: 5 });
  await game.press('addBtn');
  expect(tips).toHaveBeenCalledTimes(2);
  // One purchase is left, 5 - 4 = 1, and num is still 2 from the message before. The question
  // appears instead of a tip.
  game.receive(260, { today_buy_num: 4 });
  await game.press('addBtn');
  expect(Alert.instance.contextLab.text).toContain('(1/5)');
});

it('gives its master the weapon once a term, and everybody a red bag a day', async () => {
  game = await startGame({ startAs: master });
  const { wulinLeague: league } = App;
  expect([league.isMaster, league.canAct]).toEqual([true, 1]);
  await game.open(UIConst.LINGXIAO_LEAGUE);
  await game.advance(300);
  const weapon = league.getLingxiaoWeaponTid();
  const count = () => held(game.player, weapon);
  const had = count();
  await game.press('getBtn');
  // One more weapon in the bag, no claim left, and the weapon is gone from the page.
  expect([count() - had, league.canAct, league.isWeaponShown()]).toEqual([1, 0, false]);

  await game.open('TaiChenFrame');
  await game.advance(300);
  const gold = () => App.shop.getMoneyByMoneyTid(StaticData.TID_POINT_ID);
  const poor = gold();
  // The second figure is the mate, whose record is at index 1 of the member list.
  await game.press('figureBtn2');
  await game.press('openBtn');
  const mate = league.memberList.memberList[1];
  expect([gold() > poor, mate.bag, mate.got?.[0].name]).toEqual([true, 0, App.playerVo.name]);
});

// Neither player is a master, so the day makes the difference: 2 shows the weapon, 10 doesn't.
it('names a weapon for all in the first days, later for a master alone', async () => {
  game = await startGame({ startAs: { day: 2, chapter: 60 } as never });
  expect(App.wulinLeague.isWeaponShown()).toBe(true);
  game = await startGame({ startAs: grown });
  expect(App.wulinLeague.isWeaponShown()).toBe(false);
});

it('claims a treasure only while there is one', async () => {
  game = await startGame({ startAs: master });
  await game.open('PavilionFrame');
  await game.advance(300);
  const counts = () => App.wulinLeague.plist.map(({ count }) => count);
  // A master has the second treasure to claim, and this alone is enough for the red point.
  expect([counts(), RedPointUtils.checkPavilion()]).toEqual([[0, 1, 0], true]);
  game.receive(276, { list: [{ type: 2, count: 1 }], notice: [] });
  await game.advance(100);
  await game.press('getBtn');
  expect(counts()).toEqual([0, 0, 0]);
  expect(RedPointUtils.checkPavilion()).toBe(false);
  // All counts are 0 now, so the labels differ by taken: the second row has been claimed, the
  // others still lead to where they are won.
  const labels = [0, 1, 2].map((row) => (game.part(`rewardList.${row}.getBtn`) as Button).label);
  expect(labels).toEqual(['Win It', 'Claimed', 'Win It']);
});

it('names those who have taken a treasure since the log-in', async () => {
  game = await startGame({ startAs: grown });
  const friend = await game.friend(master);
  // The friend claims after the player's log-in. The page asks for the data when it opens, and the
  // line must be there afterwards.
  friend.send(Outgoing.WulinLeagueMsgProxy.sendPavilion, 0, 0, 2);
  await game.open('PavilionFrame');
  await game.advance(300);
  expect(App.wulinLeague.slist).toEqual([`${friend.player.name} has taken the League Treasure`]);
});

it('keeps the treasure of a seat that somebody else has won in the middle of the week', async () => {
  game = await startGame({ startAs: { day: 17, chapter: 60, sect: 1, seat: Duty.HEAD } as never });
  const { clock } = game.player.game;
  // Leaves one second of the day. At 10:00:00 that is 86,400 - 36,000 - 1 = 50,399 seconds ahead.
  game.player.game.moveBy(1000 * (clock.today() + DAY_SECONDS - clock.second() - 1));
  // Three seconds carry the game over midnight, where the seat is lost; the treasure earned with
  // it must remain.
  await game.advance(3000);
  expect([App.martialArt.isHead, App.wulinLeague.plist[0]]).toEqual([false, { type: 1, count: 1 }]);
  WulinLeagueMsgProxy.sendPavilion(1);
  await game.advance(300);
  expect(App.wulinLeague.plist[0].count).toBe(0);
});

it('calls to the pool when its peaches are ripe, though the server says nothing', async () => {
  game = await startGame({ startAs: grown });
  const { clock } = game.world.game;
  const ripe = (clock.today() + RIPE) * 1000;
  const frame = await game.open<LingXiaoLeagueFrame>(UIConst.LINGXIAO_LEAGUE);
  await game.advance(500);
  expect(frame.yuanjiBtn.icon).toBeNull();
  // Stops 3 seconds before the peaches are ripe, so the moment falls within the next 6 and the
  // page has to notice it by itself.
  clock.moveBy(ripe - clock.now() - 3000);
  await game.advance(6000);
  expect(frame.yuanjiBtn.icon).not.toBeNull();
});

it('sells no challenges once the last boss of the week has fallen', async () => {
  game = await startGame({ startAs: grown });
  await game.open(UIConst.LINGXIAO, 3);
  game.receive(260, { storey: 30, num: 2, today_buy_num: 0 });
  await game.advance(300);
  const isOffered = () => !!findPart(game.stage, 'addBtn');
  expect([isOffered(), game.textOf('bossStoreyTxt')]).toEqual([true, 'Unbeaten: floor 30 of 30']);
  // Carries the storey alone. Two challenges and all purchases are still there from the first
  // message, so the button can vanish only because 31 is past the last boss.
  game.receive(260, { storey: 31 });
  await game.advance(300);
  expect([isOffered(), game.textOf('bossStoreyTxt')]).toEqual([false, 'All 30 bosses are beaten']);
});
