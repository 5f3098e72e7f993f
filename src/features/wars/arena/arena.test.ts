/*
 * Plays the arena and the cross-server ladder through a simulated game, from pure calculations
 * such as stages and pairings up to whole fights, finals and mails. Most tests start a game, act
 * by tapping or sending requests, let the clock advance, and then compare what the client shows
 * with what the sample server's records hold. The running game sits in one shared variable that
 * each such test sets anew before anything reads it. Messages are sometimes fed straight to the
 * client, and server functions called directly, to reach states that play would bring about
 * slowly.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { Channel } from '#core/chat/channels';
import { WORD } from '#core/common/word';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { BattleRobotHandler } from '#scene/fighters/BattleRobotHandler';
import { RobotVO } from '#scene/fighters/RobotVO';
import { held } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { Alert } from '#widgets/dialogs/Alert';
import { mirrorFight } from '../../campaign/mirror/mirrorFights.ts';
import { sportsTabs } from '../hub/sportsTabs.ts';
import { ArenaMsgProxy } from './ArenaMsgProxy.ts';
import { fightsOf } from './finals/pairs.ts';
import { enterRing } from './ladder/CrossArenaMatchFrame.ts';
import type { MapCrossArenaObiter } from './map/MapCrossArenaObiter.ts';
import { CrossOp, type Finalist, Result, Status } from './protocol.ts';
import { fightPreview } from './rules.ts';
import { challenge, duelist, endDuel } from './sample/duels.ts';
import { finalsOf, rivalIn } from './sample/finals.ts';
import { endFight, enterFight } from './sample/ladder.ts';
import { phaseAt } from './sample/period.ts';
import { phaseOf } from './sample/phase.ts';
import { climber } from './sample/season.ts';
import { CROSS_ARENA_MAP } from './scene.ts';

const { ArenaMsgProxy: In } = Incoming;
const { ArenaMsgProxy: Out } = Outgoing;
const HOUR = 3600;
const DAY = 24 * HOUR;
/** A Monday, 0 o'clock on the servers. */
const MONDAY = 1_699_804_800;

/**
 * Shared by the helpers below, which read it at each call. A test that reloads the page has to
 * assign the new game here, or run and closeResult would go on with the old one.
 */
let game: TestGame;
// Spies on App objects and on the clock would otherwise outlive their test and falsify the next
// one.
afterEach(() => vi.restoreAllMocks());

/** Lets the game run until something is there. */
async function run(found: () => unknown, seconds = 90): Promise<void> {
  // Steps of 500 ms, so the default of 90 seconds means at most 180 steps. The loop stops at the
  // first success, which keeps the game close to the moment that was waited for.
  for (let i = 0; i < 2 * seconds && !found(); i++) await game.advance(500);
  // Asks once more, so a condition with side effects runs again even after it has succeeded.
  // Running out of steps fails here instead of in some later line.
  expect(found()).toBeTruthy();
}

/** Closes what tells of a fight, once it is there. */
function closeResult(): true {
  const confirm = findPart(game.stage, 'confirmBtn');
  if (confirm) game.tap(confirm);
  // True whether or not there was a button, so that the call can stand before && inside a
  // condition for run and be repeated at every step.
  return true;
}

/**
 * There may be no such window while a fight is on, which is why conditions that wait for it use
 * hub()?. in spite of the cast.
 */
const hub = () => App.ui.getUIById(UIConst.SPORTS) as unknown as TabFrame;

describe('what the client makes of the ladder', () => {
  beforeEach(async () => {
    game = await startGame();
    // Gives the thresholds their own values here: stage 1 from 0, stage 2 from 100, stage 5 from
    // 1000. The numbers expected below depend on them.
    App.config.update({ CROSS_ARENA_SCORE: '0,100,300,600,1000' });
  });

  it('finds the stage of a score, what the next one takes, and the choice of a round', () => {
    const info = App.arena.crossArenaVo;
    // 99 is still below the second threshold, 100 reaches it exactly, and 5000 lies beyond the
    // last one and stays at stage 5.
    expect([99, 100, 5000].map((score) => info.getStageByScore(score))).toEqual([1, 2, 5]);
    // Object.assign changes the shared info itself, and the getter is read right after each
    // change. Stage 1 needs 100, stage 4 needs 1000, and stage 5 has nothing above it, which gives
    // 0.
    const targets = [1, 4, 5].map((stage) => Object.assign(info, { stage }).targetScore);
    expect(targets).toEqual([100, 1000, 0]);
    // One decimal digit for each round, the first round in the ones: 305 holds 5 for round 1, 0
    // for round 2 and 3 for round 3. Round 0 reads the same digit as round 1.
    info.support = 305;
    expect([1, 2, 3, 0].map((round) => Object.assign(info, { round }).roundSupport)).toEqual([5, 0, 3, 5]);
  });

  it('says once that the finals begin, until the hour of their beginning is over', async () => {
    const show = vi.spyOn(Alert, 'show2').mockReturnValue(undefined as never);
    App.playerVo.chapter = 40;
    const told = vi.spyOn(App.clock, 'serverSecond', 'get');
    // Sets the clock first and then delivers the status, since the message is what sets off the
    // check. The result is the number of alerts so far, not those of this call.
    const at = (hour: number) => {
      told.mockReturnValue(MONDAY + hour * HOUR);
      game.receive(In.crossArenaInfo, { status: Status.FINALS });
      return show.mock.calls.length;
    };
    // The order matters, as the count adds up from left to right: at 13 o'clock the hour is over
    // and nothing shows, at 12:30 the alert comes, and the message at 11 adds no second one.
    expect([at(13), at(12.5), at(11)]).toEqual([0, 1, 1]);
  });

  it('pairs the best with the last, and knows who has fallen in which round', () => {
    // Here r is the round that a finalist has come to, and lost says that he fell in it.
    const one = (u: number, r: number, lost = false): Finalist => ({ u, name: `P${u}`, cap: 1, r, lost });
    const group = { o: [one(1, 2), one(2, 2, true), one(3, 1, true), one(4, 1, true)] };
    // A minus marks the loser of that round. Player 2 has lost, but in round 2, so he appears as 2
    // in the first round and as -2 in the second.
    const idsIn = (round: number) =>
      fightsOf(group, 2, round, 0).map(({ players }) => players.map(({ u, lost }) => (lost ? -u : u)));
    expect([idsIn(1), idsIn(2)]).toEqual([
      [
        [1, -4],
        [2, -3],
      ],
      [[1, -2]],
    ]);
    // With 4 as the choice made, the first fight offers the choices 3 and 4 and the second offers
    // none, though both carry the chosen number.
    expect(fightsOf(group, 2, 1, 4).map(({ choices, chosen }) => [choices, chosen])).toEqual([
      [[3, 4], 4],
      [undefined, 4],
    ]);
  });
});

// Each row gives the seconds since Monday 0 o'clock, the expected phase, and the second at which
// it ends. tt is 2 while the ladder is open and 1 before 9 and after 23 o'clock. The finals count
// as round 1 from Saturday 0 o'clock, and from 12 o'clock on a round takes two hours, so 16
// o'clock falls into round 3, which ends at 18.
it.each([
  ['Monday, before the ladder opens', 8 * HOUR, Status.LADDER, 1, 0, 9 * HOUR],
  ['Wednesday noon', 2 * DAY + 12 * HOUR, Status.LADDER, 2, 0, 2 * DAY + 23 * HOUR],
  ['Friday night', 4 * DAY + 23.5 * HOUR, Status.LADDER, 1, 0, 5 * DAY],
  ['Saturday morning', 5 * DAY + HOUR, Status.FINALS, 0, 1, 5 * DAY + 12 * HOUR],
  ['the third round', 5 * DAY + 16 * HOUR, Status.FINALS, 0, 3, 5 * DAY + 18 * HOUR],
  ['Sunday', 6 * DAY + HOUR, Status.OVER, 0, 5, 7 * DAY],
])('has its week: %s', (_when, passed, status, tt, round, until) => {
  // The second argument lies one day before this Monday, in the week before, and that makes this
  // week period 2.
  const phase = phaseAt(MONDAY + passed, MONDAY - DAY);
  expect(phase).toMatchObject({ period: 2, status, tt, round, time: MONDAY + until });
});

describe('the arena of a server', () => {
  const state = () => App.arena.arenaVo;

  it('is refused to players without a sect', async () => {
    // The chapter is set so that the missing sect is what the tip has to name.
    game = await startGame({ startAs: { chapter: 40, sect: 0 } });
    const tip = vi.spyOn(App.msgtip, 'show');
    await game.open(UIConst.SPORTS, sportsTabs.arena.index);
    expect(hub().tabIndex).not.toBe(sportsTabs.arena.index);
    expect(String(tip.mock.calls[0]?.[0])).toContain('sect');
  });

  it('gives the place of whoever was beaten, once, and pays for it at night', async () => {
    game = await startGame({ startAs: { chapter: 60 } });
    // Keeps the fight from being played out, so that the test itself can report the result, and do
    // so twice.
    vi.spyOn(App.campaign, 'addRobot').mockReturnValue(undefined as never);
    await game.open(UIConst.SPORTS, sportsTabs.arena.index);
    await run(() => game.part('rivalList.3'));
    // Taken before the fight, because the list of rivals is a different one once the place has
    // changed. A rank of 0 stands for no place yet.
    const [best] = state().porson!;
    expect(state()).toMatchObject({ myRank: 0, count: StaticData.ARENA_FIGHT_COUNT });
    game.tap('rivalList.0.fightBtn');
    await game.advance(5000);
    // The second report has no open duel left to belong to. If it counted, the victories shown in
    // the chat below would be 2 instead of 1.
    for (let i = 0; i < 2; i++) ArenaMsgProxy.fought(Result.WON);
    await game.advance(100);
    expect(state()).toMatchObject({ myRank: best.rank, count: 9 });
    // The new rivals all stand higher than the place just won, since a lower number is a better
    // place.
    expect(state().porson?.every(({ rank }) => rank < best.rank)).toBe(true);
    // Whoever reads him in the chat sees how often he has won there.
    ChatMsgProxy.sendChatMsg(Channel.WORLD, 'Who is next?');
    await game.advance(100);
    expect(App.chat.chatList.at(-1)).toMatchObject({ text: 'Who is next?', ctzd: 1 });
    // Counted before the clock jumps. The move takes milliseconds, and the second that follows
    // lets the server notice that a night has passed.
    const letters = mailBook(game.player).mails.length;
    game.player.game.moveBy(DAY * 1000);
    await game.advance(1000);
    expect(mailBook(game.player).mails.length).toBeGreaterThan(letters);
  });

  it('counts a duel as lost whose page was lost, and says so', async () => {
    game = await startGame({ startAs: { chapter: 60 } });
    await game.open(UIConst.SPORTS, sportsTabs.arena.index);
    await run(() => game.part('rivalList.3'));
    game.tap('rivalList.3.fightBtn');
    await run(() => App.scene.mapId === StaticData.MIRROR_MAP_ID);
    await game.advance(2000);
    // The page goes away in the middle of the fight, so no result is ever reported. The server has
    // to settle the duel when the client asks again.
    game = await startGame({ reload: game });
    const tips = vi.spyOn(App.msgtip, 'show');
    // The first reward of a defeat is the yardstick: its kind and its amount are looked up, not
    // written down here.
    const [{ tid, count }] = amountsOf(TemplateManager.getPreviewByKey(fightPreview(false)));
    const before = held(game.player, tid);
    // Two requests, one tip and one payment: the duel must be settled by the first and be gone for
    // the second.
    for (let looks = 0; looks < 2; looks++) ArenaMsgProxy.getArenaInfo();
    await game.advance(100);
    expect(tips.mock.calls.map(([text]) => text)).toEqual([Language.getString('fight_over_meanwhile')]);
    expect(held(game.player, tid) - before).toBe(count);
  });

  it('leads to the fight, and back to the arena', async () => {
    game = await startGame({ startAs: { chapter: 60 } });
    // The button on the map tells of them before anybody looks.
    expect(App.arena.arenaVo.porson?.some((rival) => App.arena.canBeat(rival))).toBe(true);
    await game.open(UIConst.SPORTS, sportsTabs.arena.index);
    await run(() => game.part('rivalList.3'));
    game.tap('rivalList.3.fightBtn');
    await run(() => App.scene.mapId === StaticData.MIRROR_MAP_ID);
    // The result has to be closed before the way back opens, and since nobody knows when it
    // appears, every step tries.
    await run(() => closeResult() && hub()?.tabIndex === sportsTabs.arena.index);
  });

  it('brings challenges back one by one', async () => {
    game = await startGame({ startAs: { chapter: 60 } });
    await game.open(UIConst.SPORTS, sportsTabs.arena.index);
    await run(() => state().porson?.length);
    const now = App.clock.serverSecond;
    // A challenge takes 3600 seconds to come back. With 3610 gone, one is added to the 3, and the
    // 10 seconds left over count towards the next, so time becomes now - 10 rather than now.
    game.receive(In.arenaInfo, { count: 3, time: now - 3610 });
    await game.advance(1100);
    expect([state().count, state().time]).toEqual([4, now - 10]);
    expect(game.textOf('countLab')).toBe('4/10');
    // The way there is lit by the first one, also while nobody looks.
    game.tap('closeBtn');
    const [rival] = state().porson!;
    // Ten seconds are missing until the first challenge is back, and eleven pass below.
    game.receive(In.arenaInfo, { count: 0, time: App.clock.serverSecond - 3590 });
    // A power of 1 takes the rival's strength out of the question, so that the answer hangs on the
    // challenges alone.
    const isLit = () => App.arena.canBeat({ ...rival, cap: 1 });
    expect(isLit()).toBe(false);
    await game.advance(11_000);
    // With the window closed the count stays at 0. The light must therefore work out from the time
    // that a challenge is due.
    expect([isLit(), state().count]).toEqual([true, 0]);
  });
});

describe('the ladder', () => {
  const info = () => App.arena.crossArenaVo;

  async function open(status: number): Promise<void> {
    game = await startGame({ startAs: { chapter: 90, day: 20, ladder: status } });
    // Nothing lies over the finals.
    App.arena.prompt = true;
    App.ui.open(UIConst.SPORTS, sportsTabs.cross.index);
    await game.advance(1500);
  }

  it('finds somebody, fights him on the map, and brings points and a box', async () => {
    await open(Status.LADDER);
    expect(RedPointUtils.checkCrossArena()).toBe(true);
    // Copied out before the fight, because info() hands out the living object.
    const { cro1v1_score: before, count } = info();
    game.tap('startBtn');
    await run(() => App.scene.mapId === CROSS_ARENA_MAP);
    expect(info().matching).toBe(false);
    await run(() => info().log.length);
    const [{ r, a }] = info().log;
    // Who wins is left to the fight: r is 1 for a victory and 0 for a defeat, and the points in a
    // are added or taken away accordingly.
    expect(info().cro1v1_score).toBe(before + (r ? a : -a));
    expect([info().count, info().victory]).toEqual([count - 1, r]);
    // Told twice, it counts once.
    ArenaMsgProxy.crossArenaRequest(CrossOp.LADDER_OVER, Result.WON);
    await game.advance(100);
    expect(info().log).toHaveLength(1);
  });

  it('counts a victory that was won while nobody knew yet that the connection was lost', async () => {
    await open(Status.LADDER);
    ArenaMsgProxy.crossArenaRequest(CrossOp.SEARCH);
    // The server has answered a heartbeat, by whose silence the loss is noticed.
    await game.advance(5000);
    enterRing();
    await run(() => climber(game.player).fight.begun);
    const rival = () => (App.scene.scene!.obiter as MapCrossArenaObiter).getMonster() as BattleRobotHandler;
    await run(rival);
    // The socket stays open and raises no error, but whatever the client sends through it is
    // swallowed. Both fields are reached by Reflect because they are not open to the outside.
    Reflect.get(Reflect.get(game, 'wire'), 'socket').send = () => {};
    // The next hit decides the fight while the client still believes in its connection. What is
    // awaited is the server's own count, not the client's.
    rival().updateHp(1);
    await run(() => climber(game.player).victory === 1);
  });

  // With send silent the server doesn't hear the request, with onmessage silent the client doesn't
  // hear the answer. In the second case the server may have begun already, so asking again must
  // not cost a second try.
  it.each(['send', 'onmessage'])('begins once over a connection whose %s has gone silent', async (way) => {
    await open(Status.LADDER);
    const { tries } = climber(game.player);
    ArenaMsgProxy.crossArenaRequest(CrossOp.SEARCH);
    await game.advance(5000);
    Reflect.get(Reflect.get(game, 'wire'), 'socket')[way] = () => {};
    enterRing();
    await run(() => App.scene.mapId === CROSS_ARENA_MAP);
    await run(() => (App.scene.scene!.obiter as MapCrossArenaObiter).getMonster(), 30);
    expect([App.scene.mapId, climber(game.player).tries]).toEqual([CROSS_ARENA_MAP, tries - 1]);
  });

  it('goes on by itself while the player wants it to', async () => {
    await open(Status.LADDER);
    game.tap('autoBtn');
    await run(() => info().log.length);
    // The start button is not tapped again, only the result is closed. A second entry in the log
    // proves that the next search began by itself.
    await run(() => closeResult() && info().log.length > 1);
    expect(info().autoState).toBe(true);
  });

  it('plays its finals round by round, and pays for the right choice', async () => {
    await open(Status.FINALS);
    expect(info().group.map(({ o }) => o.length)).toEqual([16, 16, 16]);
    game.tap('pairList.0.leftBtn');
    await game.advance(100);
    expect(info().roundSupport).toBe(1);
    // A friend's cheers are heard by all.
    const [first] = info().group[0].o;
    // Read after the player's own choice has been counted, so that the difference below is the
    // friend's cheer alone.
    const cheers = info().getStandByUid(first.u);
    const friend = await game.friend({ ladder: Status.FINALS });
    friend.does(() => ArenaMsgProxy.crossArenaRequest(CrossOp.SUPPORT, 1));
    await game.advance(61_000);
    expect(info().getStandByUid(first.u)).toBe(cheers + 1);
    // Two hours are one round. Of the 16 in each group, 8 go on and carry r = 2.
    game.player.game.moveBy(2 * HOUR * 1000);
    await game.advance(61_000);
    expect(info().round).toBe(2);
    for (const { o } of info().group) expect(o.filter(({ r }) => r === 2)).toHaveLength(8);
  });

  it('tells both players of a fight in the finals how it has ended', async () => {
    await open(Status.FINALS);
    const { player } = game;
    const rival = player.game.createRole(1, 'Second Cloud', 1, {
      chapter: 90,
      day: 20,
      ladder: Status.FINALS,
    });
    const heard: unknown[] = [];
    // Stands in for a connected page: everything the server tells the rival ends up in heard.
    rival.session = { send: (_id: number, body: unknown) => void heard.push(body) } as never;
    const phase = phaseOf(player);
    // This is the server's own array, not a copy. The splices below replace one id by another, so
    // its length and all other pairings stay as they were.
    const { order } = finalsOf(player, phase.period, 0);
    // Both stand in the first group, the second one in the place of whom the first would have met.
    order.splice(0, 1, player.id);
    // rivalIn is asked after the player has taken his place, otherwise it would find no opponent
    // whose position the rival could take.
    order.splice(order.indexOf(rivalIn(player, phase)!), 1, rival.id);
    expect(rivalIn(rival, phase)).toBe(player.id);
    enterFight(player, true);
    await game.advance(2000);
    endFight(player, true, true);
    expect(heard).toContainEqual(['ladder_decided_lost', player.name]);
    // A decided fight leaves no opponent for this round, which is how a second try is ruled out.
    expect(rivalIn(rival, phase)).toBeUndefined();
  });

  it('gives nobody a second try in the finals, and begins none that its round would cut off', async () => {
    await open(Status.FINALS);
    const { player } = game;
    const phase = phaseOf(player);
    const finals = finalsOf(player, phase.period, 0);
    finals.order.splice(0, 1, player.id);
    // Tries to enter and tells whether the server has a fight running afterwards.
    const begins = () => {
      enterFight(player, true);
      return climber(player).fight.begun;
    };
    game.tap('recordBtn');
    await game.advance(300);
    // The records are opened while the fight is still undecided, so the list has to be empty at
    // first and fill by itself later.
    expect([begins(), game.part('recordList.0')]).toEqual([true, undefined]);
    // Its page never told how it has ended.
    await game.advance(30_000);
    // After 30 seconds without a result the fight counts as decided: there is no opponent any more
    // and nothing new begins.
    expect([begins(), rivalIn(player, phase)]).toEqual([false, undefined]);
    await game.advance(300);
    expect(game.textOf('recordList.0.descLab')).toContain(player.name);
    // Support comes too late for a fight that is over.
    ArenaMsgProxy.crossArenaRequest(CrossOp.SUPPORT, 1);
    await game.advance(100);
    expect(climber(player).support).toBe(0);
    // Wipes the decision, so that the refusal below can come from the time alone.
    finals.results = {};
    // Moves to 30 seconds before the end of the round. phase.time runs on the climber's shifted
    // clock, so the shift is taken off before the present second is. An opponent is there again,
    // yet no fight begins.
    game.player.game.moveBy((phase.time - climber(player).shift - player.game.clock.second() - 30) * 1000);
    expect([begins(), rivalIn(player, phase)]).toEqual([false, expect.any(Number)]);
  });

  it('shows who has won the season', async () => {
    await open(Status.OVER);
    await run(() => App.arena.top.length);
    expect(App.ui.getUIById(UIConst.CROSS_ARENA_TOP)).toBeTruthy();
    expect(App.arena.top.map(({ rank }) => rank)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
  });

  it('names the player’s place by its group, if he has one', async () => {
    await open(Status.LADDER);
    game.tap('rankBtn');
    await game.advance(300);
    game.tap('crosserviceBtn');
    const placeAt = (order: number) => {
      const rank = { type: RankType.cross_arena_server_rank, list: [], order };
      game.receive(In.message31059, { rank });
      return game.textOf('rankingLab')?.replace('My rank: ', '');
    };
    // Sixteen places to a group: 16 is the last of A, 17 the first of B, 48 the last of C. 49 lies
    // past the three groups, and 0 means no place.
    expect([16, 17, 48, 49, 0].map(placeAt)).toEqual([
      ...['Group A-16', 'Group B-1', 'Group C-16', 'Not ranked', 'Not ranked'],
    ]);
  });

  it('asks for the records of a group only when they are old', async () => {
    await open(Status.FINALS);
    // Empties the list in place, so that requests made while opening the window don't count.
    game.sent.length = 0;
    for (let i = 0; i < 2; i++) {
      game.tap('recordBtn');
      await game.advance(300);
      game.tap('closeBtn');
      await game.advance(100);
    }
    expect(
      game.sent.filter(([id, op]) => id === Out.crossArenaRequest && op === CrossOp.RECORDS),
    ).toHaveLength(1);
  });
});

it('says which place a victory has brought only once the server has counted it', async () => {
  game = await startGame({ startAs: { day: 10, chapter: 60 } });
  const text = () => mirrorFight(RobotVO.arena)?.wonText?.();
  const { arena } = App;
  arena.rival = { rank: 40 } as never;
  // The rival holds place 40. At 0 or 60 the player's own place doesn't show the victory yet and
  // the text stays empty, at 40 it has been counted, and at 12 he already stood higher and gains
  // nothing.
  const said = [0, 60, 40, 12].map((myRank) => {
    arena.arenaVo.myRank = myRank;
    return text();
  });
  expect(said).toEqual(['', '', 'Place 40 is yours!', 'You keep your place']);
});

it('tells whoever is beaten by another player, and everybody between the two places', async () => {
  game = await startGame({ startAs: { day: 10, chapter: 60 } });
  const friend = await game.friend({ day: 10, chapter: 60 }, 'SuLing');
  const tips = vi.spyOn(App.msgtip, 'show');
  const [first] = duelist(game.player).rivals;
  ArenaMsgProxy.challenge(first);
  await game.advance(5000);
  ArenaMsgProxy.fought(Result.WON);
  await game.advance(100);
  const place = App.arena.arenaVo.myRank ?? 0;
  // Overwrites the server's choice of rivals, so that the friend can challenge exactly this
  // player.
  duelist(friend.player).rivals = [game.player.id];
  friend.does(() => ArenaMsgProxy.challenge(game.player.id));
  await game.advance(5000);
  friend.does(() => ArenaMsgProxy.fought(Result.WON));
  await game.advance(100);
  // The beaten player moves down by one and doesn't receive the friend's old place: everybody
  // between the two moves down as well.
  expect(App.arena.arenaVo.myRank).toBe(place + 1);
  expect(tips).toHaveBeenCalledWith(`SuLing has beaten you in the arena. You now hold place ${place + 1}.`);

  // Whoever isn't there reads it when he comes back.
  friend.leave();
  duelist(game.player).rivals = [friend.player.id];
  // Called on the server directly, as the friend has no page open that could hear of it. The
  // player wins back his place, so the friend falls to place + 1, the same number as before.
  challenge(game.player, friend.player.id);
  await game.advance(2000);
  endDuel(game.player, true);
  friend.enter();
  await game.advance(300);
  expect(friend.heard).toContainEqual([WORD, ['arena_beaten', game.player.name, String(place + 1)]]);
});
