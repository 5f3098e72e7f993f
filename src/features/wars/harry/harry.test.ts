/*
 * Plays the war of the sects through a running game and compares what the client shows with what
 * the server keeps. Most cases start a game with startGame, get into the war through the sports
 * screen or by a direct request for its map, and let time pass until a condition holds. The
 * client's side is read from App.harry and the red points, the server's from warOf, mailBook and
 * throneOf, and game.sent tells which requests went out. The shorter cases feed in messages with
 * game.receive, and the last one checks the plain rules with no game at all.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { Button } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { MapMsgProxy } from '#scene/MapMsgProxy';
import { SceneType } from '#scene/SceneType';
import { mailBook } from '#server/core/mailBook';
import { tellAttributes } from '#server/core/records';
import { warOf } from '#server/core/rooms';
import { startGame, type TestGame } from '#test/startGame';
import type { MapHarryObiter } from './map/MapHarryObiter.ts';
import './parts.ts';
import { HarryRankFrame } from './popups/HarryRankFrame.ts';
import { DayReward, type HarryVO, isExposed, NodeType, nextWave, Side } from './rules.ts';
import { throneOf } from './sample/reign.ts';

const { HarryMsgProxy: Ask, HarryManager: AskThrone } = Outgoing;
const { HarryMsgProxy: Tell } = Incoming;
/**
 * The tab of the sports screen where the cases find enterBtn, joinBtn and worshipBtn.
 */
const HUB_TAB = 2;
/**
 * In milliseconds, the longest that fightUntil waits, which makes 50 steps of 5000. The third case
 * also uses it as a single leap past the end of a war.
 */
const LASTS = 250_000;

/** Lets the war go on until something has come true. */
async function fightUntil(game: TestGame, isTrue: () => boolean): Promise<void> {
  // The condition is looked at before each step, so one that already holds costs no time, and one
  // that comes true is noticed up to five seconds late. The check below then fails the case if
  // time ran out first.
  for (let passed = 0; passed < LASTS && !isTrue(); passed += 5000) await game.advance(5000);
  expect(isTrue()).toBe(true);
}

const grown = { day: 20, chapter: 40 };

it('leads through a war, in which blows open boxes, to the throne', async () => {
  const game = await startGame({ startAs: { ...grown, sect: 1, harry: 1 } });
  await game.open(UIConst.SPORTS, HUB_TAB);
  await game.advance(500);
  // With a war to enter, the hub offers no bowing, and nothing has been earned yet for the day.
  expect([game.part('worshipBtn'), App.harry.harryVo.dbval]).toEqual([undefined, DayReward.NONE]);
  game.tap('enterBtn');
  await game.until(() => App.scene.sceneType === SceneType.SECT_BATTLE, 'the map');
  await game.advance(1000);
  // The server's record of the same war, needed below because it knows the side of each warrior.
  const war = warOf(game.player)!;
  const obiter = App.scene.scene?.obiter as MapHarryObiter;
  // The score is missing until the first message about it, hence the zero. 100 is also the score
  // whose box is asked for below.
  await fightUntil(game, () => (App.harry.harryScoreVo.tsc ?? 0) >= 100);
  // Attackers are no foes of each other, whatever their sects.
  const friends = Object.values(obiter.roleDict).filter((role) => !obiter.isFoe(role));
  // The ids on the map may be strings while the warriors are kept under numbers, hence the
  // conversion.
  expect(friends.every(({ data }) => war.warriors.get(Number(data!.id))!.side === Side.ATTACK)).toBe(true);
  await game.press('boxBtn');
  await game.until(() => game.part('boxList.0.actionBtn'), 'the boxes');
  await game.press('boxList.0.actionBtn');
  // The fight goes on and may send requests of its own, so this one only has to be among them.
  expect(game.sent).toContainEqual([Ask.getScoreBox, null, 100]);
  expect(game.part('boxList.0.actionBtn')).toBeUndefined();
  game.tap('closeBtn');
  await fightUntil(game, () => !App.harry.start);
  // The zeros stand in for results that never came, so that the expectation below fails instead of
  // the destructuring. Both values are kept to be compared with the throne and the ranking later.
  const { fid = 0, place = 0 } = App.harry.harryResultsVo ?? {};
  expect([fid > 0, place > 0, mailBook(game.player).mails.length > 0]).toEqual([true, true, true]);
  await game.advance(500);
  game.tap('confirmBtn');
  await game.advance(3000);
  await game.until(() => App.scene.sceneType === SceneType.CHAPTER, 'the way home');
  // The war has left its winner, its ranking, and the day's reward.
  expect([App.harry.defFid, RedPointUtils.checkHarryDayReward()]).toEqual([fid, true]);
  await game.open(UIConst.SPORTS, HUB_TAB);
  await game.advance(500);
  await game.press('joinBtn');
  // The place told at the end of the war has to be the same as the one in the ranking that joinBtn
  // leads to.
  expect(App.rank.getData(RankType.harry_uscore)?.order).toBe(place);
  await game.press('getBtn');
  // Taking the reward sends one request and puts out the red point that was lit when the war
  // ended.
  expect([game.sent, RedPointUtils.checkHarryDayReward()]).toEqual([[[Ask.getDay]], false]);
  expect(game.warnings).toEqual([]);
});

it('goes on without whoever leaves, and pays him in the end', async () => {
  const game = await startGame({ startAs: { ...grown, sect: 1, harry: 1 } });
  await game.open(UIConst.SPORTS, HUB_TAB);
  await game.advance(500);
  game.tap('enterBtn');
  await game.until(() => App.scene.sceneType === SceneType.SECT_BATTLE, 'the map');
  await fightUntil(game, () => App.harry.start);
  // Leaves the map in the middle of the war, without waiting for any results.
  App.scene.scene!.exit();
  await game.advance(3000);
  await game.until(() => App.scene.sceneType === SceneType.CHAPTER, 'the way home');
  // It goes on for whoever comes back.
  expect(App.harry.start).toBe(true);
  // Counted only after leaving, so that an earlier letter can't end the wait below. The new letter
  // has to come although the player is no longer on the map.
  const letters = mailBook(game.player).mails.length;
  await fightUntil(game, () => mailBook(game.player).mails.length > letters);
  expect(RedPointUtils.checkHarryDayReward()).toBe(true);
});

it('has another war for whoever comes when the first one of its hours is over', async () => {
  const game = await startGame({ startAs: { ...grown, sect: 1, harry: 1 } });
  const friend = await game.friend({ sect: 2 });
  // The friend asks for the map directly, which starts a war that the player himself takes no part
  // in.
  friend.does(() => MapMsgProxy.mapEnter(StaticData.HARRY_MAP_ID, 0, 0));
  await game.advance(1000);
  expect(warOf(friend.player)?.isOver).toBe(false);
  await game.advance(LASTS);
  // The gate is open once the second in nsecs has come. With nsecs at 500 it is closed at 499 and
  // open at 500, and a message without nsecs counts as open.
  const isOpen = ({ nsecs = 0 }: { nsecs?: number }) => nsecs <= App.clock.serverSecond;
  // Whoever fought has to wait for the next hours, while the one who stayed away may still enter.
  expect([friend.told<HarryVO>(Tell.grid)!, App.harry.harryVo].map(isOpen)).toEqual([false, true]);
  await game.open(UIConst.SPORTS, HUB_TAB);
  await game.advance(500);
  game.tap('enterBtn');
  await game.until(() => App.scene.sceneType === SceneType.SECT_BATTLE, 'the map');
});

it('leaves his own war to whoever came for the last seconds of another one', async () => {
  const game = await startGame({ startAs: { ...grown, sect: 1, harry: 1 } });
  const friend = await game.friend({ sect: 2 });
  friend.does(() => MapMsgProxy.mapEnter(StaticData.HARRY_MAP_ID, 0, 0));
  await game.advance(1000);
  const war = warOf(friend.player)!;
  await game.advance(60_000);
  // Moves the end to 30 after the war's own clock, so that the player arrives just before it is
  // over.
  war.endsAt = war.now + 30;
  MapMsgProxy.mapEnter(StaticData.HARRY_MAP_ID, 0, 0);
  await game.advance(1000);
  // The latecomer joins the running war and gets no new one.
  expect([warOf(game.player) === war, war.isOver]).toEqual([true, false]);
  await fightUntil(game, () => war.isOver);
  const isOpen = ({ nsecs = 0 }: { nsecs?: number }) => nsecs <= App.clock.serverSecond;
  // Those last seconds don't use up his turn: the friend, who was there from the start, is shut
  // out, and the player isn't.
  expect([friend.told<HarryVO>(Tell.grid)!, App.harry.harryVo].map(isOpen)).toEqual([false, true]);
});

it('calls to the first war of a day as it begins', async () => {
  const game = await startGame({ startAs: { ...grown, sect: 1 } });
  await game.open(UIConst.SPORTS, HUB_TAB);
  const begins = App.clock.serverSecond + 10;
  // The opening lies ten seconds ahead, so the red point is still out. The eleven seconds below
  // carry the clock past it with no further message.
  game.receive(Tell.grid, { secs: begins - 5, nsecs: begins });
  expect(RedPointUtils.checkHarryOpen()).toBe(false);
  await game.advance(11_000);
  const isLit = () => (game.part('enterBtn') as Button).icon !== null;
  expect(isLit()).toBe(true);
  // A reward already claimed puts the sign out, although the war is still open.
  game.receive(Tell.boxRes, { dbval: DayReward.CLAIMED });
  expect(isLit()).toBe(false);
});

it('lets everybody bow once a day between the wars', async () => {
  const game = await startGame({ startAs: grown });
  expect(RedPointUtils.checkWorship()).toBe(true);
  await game.open(UIConst.SPORTS, HUB_TAB);
  await game.advance(500);
  // This start sets neither sect nor harry, and the hub has worshipBtn but no enterBtn. In the
  // first case it is the other way round.
  expect(game.part('enterBtn')).toBeUndefined();
  await game.press('worshipBtn');
  expect([game.sent, App.harry.harryVo.admire_num]).toEqual([[[AskThrone.sendWorship]], 2]);
  await game.press('worshipBtn');
  // The second press sends nothing. The list holds only what followed the latest press, so the
  // first bow is no longer in it.
  expect([game.sent, RedPointUtils.checkWorship()]).toEqual([[], false]);
  // A place in the war can't be had by asking for its map.
  App.socket.sendArgs(Ask.getScoreBox, null, 100);
  App.socket.sendArgs(Ask.getDay);
  await game.advance(300);
  expect([App.harry.harryBoxRes, App.harry.harryVo.dbval]).toEqual([0, DayReward.NONE]);
});

it('makes the winner stronger as soon as somebody else bows to him', async () => {
  const game = await startGame({ startAs: { ...grown, sect: 1 } });
  const friend = await game.friend();
  // Sets the player on the throne in the server's own record. His attributes are then told again
  // before cap is read, so that the rise measured below comes from the friend's bow and not from
  // the throne.
  Object.assign(throneOf(game.player.realm), { uid: game.player.id, fid: 1 });
  tellAttributes(game.player);
  await game.advance(100);
  const { cap } = App.player.playerAttrsInfo;
  friend.send(AskThrone.sendWorship);
  await game.advance(100);
  expect(App.player.playerAttrsInfo.cap).toBeGreaterThan(cap);
});

it('keeps what a message leaves out', async () => {
  const game = await startGame();
  game.receive(Tell.grid, { winner: { fid: 2, name: 'Bai Feng' }, dbval: 1 });
  // The winner is merged field by field: this message brings only a fid, so the name from the one
  // before stays.
  game.receive(Tell.grid, { winner: { fid: 3 } });
  expect([App.harry.harryVo.winner.name, App.harry.defFid]).toEqual(['Bai Feng', 3]);
  game.receive(Tell.boxRes, { boxv: 5, dbval: 0 });
  // Zeros change nothing either: boxv stays 5, and dbval stays 1 from the first message.
  game.receive(Tell.boxRes, { boxv: 0 });
  expect([App.harry.harryBoxRes, App.harry.harryVo.dbval]).toEqual([5, 1]);
  // Elsewhere the end of a war is no more than news.
  game.receive(Tell.results, { fid: 3 });
  expect([App.harry.harryResultsVo?.fid, !!App.ui.getUIById(UIConst.HARRY_RESULTS)]).toEqual([3, false]);
});

it('shows the next winner and asks for new rankings when a war ends elsewhere', async () => {
  const game = await startGame();
  game.receive(Tell.grid, { winner: { fid: 2 }, nsecs: 100 });
  App.ui.popup(null, HarryRankFrame);
  await game.advance(2000);
  // Forgets the requests made while the ranking opened, so that only later ones are counted.
  game.sent.length = 0;
  // With the same nsecs as before no war has ended, so nothing is asked for and the named sect
  // stays.
  game.receive(Tell.grid, { admire_num: 2, nsecs: 100 });
  await game.advance(2000);
  expect([game.sent, game.textOf('guardLab')]).toEqual([[], 'Winning sect: Sword Sect']);
  game.receive(Tell.grid, { winner: { fid: 3 }, nsecs: 200 });
  await game.advance(2000);
  expect([game.sent.length, game.textOf('guardLab')]).toEqual([1, 'Winning sect: Moon Sect']);
});

it('raises the fallen in waves, and keeps the throne behind its gate', () => {
  // Waves are 15 apart, counted from the last one. A fall at 114 still gets the wave at 115, but a
  // fall at 115 itself has to wait until 130.
  expect([nextWave(100, 100), nextWave(100, 114), nextWave(100, 115)]).toEqual([115, 115, 130]);
  const throne = { nodeType: NodeType.GUARD, side: Side.DEFEND };
  const gate = (side: number) => ({ nodeType: NodeType.GATE, side });
  // As long as the defenders hold the gate the throne can't be struck. Once the gate is on the
  // attackers' side it can.
  expect([Side.DEFEND, Side.ATTACK].map((side) => isExposed(throne, [gate(side), throne]))).toEqual([
    false,
    true,
  ]);
});
