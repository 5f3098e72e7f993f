/*
 * Plays whole matches through the real client and the sample server, moving the game's time
 * forward instead of waiting. The helper enter starts a player with a known configuration, and
 * fight goes on from there until the match on the map has begun. The tests then check what was
 * sent, what is shown and what the server holds: a full match, a reloaded page, the conditions of
 * the start button, the choice of sides and leaving early. The waits follow the steps of the
 * search and the countdown, so a tap placed too early would meet a screen that isn't ready.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { Button } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { SceneType } from '#scene/SceneType';
import { held } from '#server/core/bag';
import { enterRoom, warOf } from '#server/core/rooms';
import type { Player } from '#server/Player';
import { startGame } from '#test/startGame';
import { kin } from '../../family/state/sample/families.ts';
import { friendBook } from '../../social/friends/sample/book.ts';
import { FairylandSkillPopUi } from './popups/FairylandSkillPopUi.ts';
import { Kind } from './rules.ts';
import { matchOf, search } from './sample/matches.ts';
import { FAIRYLAND_MAP } from './scene.ts';

const { FairylandMsgProxy: Ask } = Outgoing;
const { FairylandMsgProxy: Tell } = Incoming;
/**
 * Length of a match in seconds. It goes into the configuration below and sets how far the first
 * test moves the time, so both stay equal.
 */
const LASTS = 60;

afterEach(() => vi.restoreAllMocks());

const enter = async () => {
  // The player starts well advanced, as the feature's gates ask for a reached day and an open
  // switch before the frame opens.
  const game = await startGame({ startAs: { day: 20, chapter: 60, fairyland: 1 } });
  game.receive(Incoming.CommonMsgProxy.configTemp, {
    FAIRYLAND_COMMON_NUM: `60,2,${LASTS},0,0,0,0,0,1000`,
  });
  return game;
};

/** Looks for a match, and is there once it has begun. */
const fight = async () => {
  // The order counts: the frame has to be open before its button can be tapped, the search and the
  // wait take up to the 15 seconds, and the last 7 seconds let the match begin on the loaded map.
  const game = await enter();
  await game.open(UIConst.FAIRYLAND);
  await game.advance(1100);
  game.tap('startBtn');
  await game.advance(15_000);
  await game.until(() => App.scene.sceneType === SceneType.FAIRYLAND, 'the map');
  await game.advance(7000);
  return game;
};

it('leads through a match, with its skills, and home again', async () => {
  const game = await fight();
  expect(App.barrage.curType).toBe(5);
  // Kept here because the warriors' kills and scores are read from it once the time of the match
  // has run out.
  const war = warOf(game.player)!;
  // Who has just stood up can't be chosen.
  const [enemy] = App.fairyland.getEnemyList();
  // The protection lasts 5 more seconds by the client's clock, so it still holds when the choice
  // is dispatched on the next line.
  Object.assign(enemy, { buffType: 3, buffTime: App.clock.serverSecond + 5 });
  DispatcherManager.dispatch(GEvent.MAP_SELECTED_FOE, enemy);
  expect(App.player.playerHandler?.selectedFoe?.data).not.toBe(enemy);
  // After a lost connection all are told again: who has fallen meanwhile lies there.
  const [, other] = Object.values(App.fairyland.roleDic);
  // Only the health is changed in the repeated message. The expectation reads it from the record
  // taken before, so it also shows that the known record is updated and not just replaced by a new
  // one.
  const { id, driver, attr } = other;
  game.receive(Incoming.MapMsgProxy.mapAddRole, [{ id, driver, attr: { ...attr, lefthp: 0 } }]);
  expect(other.attr.lefthp).toBe(0);
  // The net costs nothing while there is nobody to catch.
  const jade = held(game.player, StaticData.TID_JADE_ID);
  App.socket.sendArgs(Ask.sendFairylandSkill, 3);
  await game.advance(100);
  // The first value rules out another explanation: with more than 50 jade in hand, the unchanged
  // amount can't come from the player being too poor to pay.
  expect([jade > 50, held(game.player, StaticData.TID_JADE_ID)]).toEqual([true, jade]);
  // Emptied so that the skill requested directly above isn't counted among those the popup sends.
  game.sent.length = 0;
  // A skill asks for battle points, and then for two seconds of patience.
  const skills = () => game.sent.filter(([id]) => id === Ask.sendFairylandSkill).length;
  App.ui.popup(null, FairylandSkillPopUi);
  await game.advance(300);
  // Sets the player's own battle points the way the server would, by a partial update for this one
  // user.
  const points = (an: number) =>
    game.receive(Tell.fairylandBattleInfoUpdate, { users: { [game.player.id]: { an } } });
  points(0);
  game.tap('castList.1.useBtn');
  expect(skills()).toBe(0);
  points(99);
  // Two taps in the same moment, with points enough for the skill: the second one falls into the
  // waiting time, so a single message goes out.
  game.tap('castList.1.useBtn');
  game.tap('castList.1.useBtn');
  expect(skills()).toBe(1);
  game.tap('closeBtn');
  game.tap('statBtn');
  // Moves the time by 60 * 1000 milliseconds, the whole length of a match, so that it is surely
  // over afterwards.
  await game.advance(LASTS * 1000);
  const own = war.warriors.get(game.player.id)!;
  // Warriors without a player behind them, which leaves the test's own player out of the count of
  // kills for both sides.
  const others = [...war.warriors.values()].filter(({ player }) => !player);
  // Both camps have fought, led by the client or by the server.
  const kills = [1, 2].map((side) => others.some((one) => one.side === side && one.kills > 0));
  // The count of 1 means that this match has used up one of the two the day started with.
  expect([kills, own.score > 0, App.fairyland.fairylandCount]).toEqual([[true, true], true, 1]);
  expect(game.textOf('redLab')).toBe(App.fairyland.redScore.toLocaleString('en-US'));
  game.tap('sureBtn');
  await game.advance(3000);
  await game.until(() => App.scene.sceneType === SceneType.CHAPTER, 'the way home');
  expect([RedPointUtils.checkFairylandTaskRedPoint(), game.warnings]).toEqual([true, []]);
  // Comments and lists of the match stay behind.
  expect([App.barrage.curType, game.part('rankList')]).toEqual([0, undefined]);
});

it('leads a reloaded page back into its match, and offers the next one when that is over', async () => {
  let game = await enter();
  await game.open(UIConst.FAIRYLAND);
  await game.advance(1100);
  game.tap('startBtn');
  await game.advance(15_000);
  await game.until(() => App.scene.sceneType === SceneType.FAIRYLAND, 'the map');
  await game.advance(7000);
  // From here on the variable holds the new page; the old one must not be used any more, which is
  // why it is declared with let.
  game = await startGame({ reload: game });
  App.scene.enterWorld();
  await game.until(() => App.scene.sceneType === SceneType.FAIRYLAND, 'the map again');
  await game.advance(3000);
  // Exactly one entry is expected: coming back must not add the player a second time.
  expect(warOf(game.player)?.players).toEqual([game.player]);
  expect(game.warnings).toEqual([]);

  App.socket.leave();
  await game.advance(100);
  // Moves the server's time 700 seconds on while the client is away, far beyond the 60 of the
  // match, so the player returns to find it finished.
  game.world.game.moveBy(700_000);
  game = await startGame({ reload: game });
  App.scene.enterWorld();
  await game.until(() => App.scene.sceneType === SceneType.CHAPTER, 'the road');
  expect([warOf(game.player), matchOf(game.player), App.fairyland.fairylandCount]).toEqual([
    undefined,
    undefined,
    1,
  ]);
});

it('asks the server for a match only when one can begin', async () => {
  const game = await enter();
  await game.open(UIConst.FAIRYLAND);
  await game.advance(1100);
  // Takes the first argument of each request for a match, in the order they were sent.
  const asked = () => game.sent.filter(([id]) => id === Ask.sendFairylandMatchingInfo).map((call) => call[1]);
  const lit: boolean[] = [];
  const ways: boolean[] = [];
  // Sets one situation, lets 6 seconds pass and notes both signs before tapping, since the tap
  // itself changes the state. Whatever a call leaves out stays as the previous one set it, so the
  // order of the calls matters.
  const press = async (config: object, state: object) => {
    game.receive(Incoming.CommonMsgProxy.configTemp, config);
    Object.assign(App.fairyland, state);
    await game.advance(6000);
    lit.push(!!(game.part('startBtn') as Button).icon);
    ways.push(RedPointUtils.checkFairylandRedPoint());
    game.tap('startBtn');
  };
  // Others come one by one, so that the search lasts.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const now = App.clock.serverSecond;
  const open = { FAIRYLAND_TIME: '0,86399' };
  // Each call up to the third has one obstacle: the wrong hours, no matches left, then a checkTime
  // still 1000 seconds ahead. None of them may send anything.
  await press({ FAIRYLAND_TIME: '1,2' }, {});
  await press(open, { fairylandCount: 0 });
  await press({}, { fairylandCount: 2, checkTime: now + 1000 });
  expect(asked()).toEqual([]);
  await press({}, { checkTime: 0 });
  await press({}, { code: 2 });
  // An idle player's tap sends 1. With the code at 2 the button is unlit but still answers, and
  // sends 2.
  expect(asked()).toEqual([1, 2]);
  expect(lit).toEqual([false, false, false, true, false]);
  // The way there is lit as the button is.
  expect(ways).toEqual(lit);
});

it('lets friends who look for a match together stand side by side, and strangers against each other', async () => {
  const game = await enter();
  const players: Player[] = [];
  for (const name of ['First', 'Friend', 'Stranger']) players.push((await game.friend({}, name)).player);
  // All three get the same family, so that only the friendship can tell two of them apart.
  for (const player of players) kin(player).family = '';
  // The friendship is entered in just one of the two books, that of the second player.
  friendBook(players[1]).friends.push(players[0].id);
  for (const player of players) search(player, Kind.BATTLE);
  await game.advance(20_000);
  const sides = players.map((player) => {
    enterRoom(player, FAIRYLAND_MAP, 5, 5);
    return warOf(player)?.warriors.get(player.id)?.side;
  });
  // Had no war come about, all three sides would be undefined: this line would hold, but the next
  // one would fail.
  expect(sides[1]).toBe(sides[0]);
  expect(sides[2]).not.toBe(sides[0]);
});

it('tells whoever wants to leave a match that it takes one of the day', async () => {
  const game = await fight();
  const before = App.fairyland.fairylandCount;
  App.scene.scene?.obiter?.askToLeave();
  await game.advance(500);
  expect(game.textOf('contextLab')).toMatch(/takes one of today’s matches/);
  game.tap('yesBtn');
  await game.advance(1000);
  // The count is compared with its value before leaving, as leaving has to be what lowers it from
  // 2 to 1.
  expect([before, App.fairyland.fairylandCount]).toEqual([2, 1]);
});
