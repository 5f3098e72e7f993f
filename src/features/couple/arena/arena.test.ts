/*
 * Tests the arena from both ends. The first group feeds hand-written messages to the client and
 * looks at its data, its popups and what it sends. The larger group plays as a married couple
 * against a server in the same process, whose clock the tests can push forward by hours or weeks.
 * The last two tests work on the server's records directly: scores across two servers, and prizes
 * after a long absence. Where a fight would lead to a map, gotoMap is replaced by a stub, so the
 * arena's screens can be read right after it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { WEEK_SECONDS } from '#core/time/windowState';
import { mailBook } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { part, wed } from '../core/sample/couples.ts';
import { CpArenaMsgProxy } from './CpArenaMsgProxy.ts';
import { CpArenaRankPopUi } from './CpArenaRankPopUi.ts';
import { checkCpArenaRedPoint } from './isDue.ts';
import { arenaWindow, Op, untilOpening } from './rules.ts';
import { arena, couplesOf, enter, isOwn, season } from './sample/season.ts';
import { coupleLetter } from './sample/templates.ts';

/**
 * The names of messages in both directions: In for what a test feeds to the client, Out for what
 * it expects in game.sent.
 */
const { CpArenaMsgProxy: In } = Incoming;
const { CpArenaMsgProxy: Out } = Outgoing;
const HOUR = 3600;

/**
 * Made anew by each test or its beforeEach, so that no score or message is carried over.
 */
let game: TestGame;
afterEach(() => {
  // The stubs for gotoMap are laid over App, which the tests share; without this they would reach
  // into the next test.
  vi.restoreAllMocks();
});

describe('what the server tells', () => {
  beforeEach(async () => {
    game = await startGame();
  });

  // Fighter 9 arrives before the challenge and must be gone once it is sent. An end without
  // fighters doesn't open the map. Fighter 2 comes twice under different keys and counts once, so
  // the sides are [1] and [2, 3], and the map is entered a single time.
  it('gathers the fighters of one challenge, and enters the map with the last of them', () => {
    const gotoMap = vi.spyOn(App.cpArena, 'gotoMap').mockReturnValue();
    const fighter = (uid: number) => ({ uid, name: `P${uid}`, attr: { hp: 50, atk: 3 } });
    game.receive(In.message1092, { player: { r1: fighter(9) } });
    CpArenaMsgProxy.sendCpArenaFight(4);
    expect(game.sent).toEqual([[Out.sendCpArenaFight, null, 4]]);
    game.receive(In.message1092, { end: 1 });
    game.receive(In.message1092, { player: { p: fighter(1), r1: fighter(2) } });
    expect(gotoMap).not.toHaveBeenCalled();
    game.receive(In.message1092, { player: { r2: fighter(3), again: fighter(2) }, end: 1 });
    const ids = (isRival: boolean) => App.cpArena.sideOf(isRival).map(({ id }) => id);
    expect([ids(false), ids(true), gotoMap.mock.calls.length]).toEqual([[1], [2, 3], 1]);
    // The plain hp and atk of the message show up as lefthp and atkmax in the record.
    expect(App.cpArena.roleList[0].attr).toMatchObject({ lefthp: 50, atkmax: 3 });
  });

  // The second message carries neither a rank nor a place: the list becomes empty and the order 0,
  // yet the page remains the same object, so whoever holds it sees the new content.
  it('keeps a page of a ranking, and fills it anew', () => {
    const type = 'couples_sport_rank_1';
    game.receive(In.cpRankUpdateData, { type, myrank: 2, rank: [{ name1: 'Li', name2: 'Mei', score: 9 }] });
    const page = App.cpArena.getData(type)!;
    expect(page.list).toMatchObject([{ rank: 1, type, name2: 'Mei', score: 9 }]);
    game.receive(In.cpRankUpdateData, { type, d1: { name: 'Li' }, d2: { name: 'Bo' }, tk: { 3: 5 } });
    expect(App.cpArena.getData(type)).toBe(page);
    expect([page.list, page.order, page.cpRole1.name, page.cpRole2.name]).toEqual([[], 0, 'Li', 'Bo']);
  });

  it('names nobody for half a couple, and asks for a known ranking only when it is old', async () => {
    const open = () => App.ui.popup(null, CpArenaRankPopUi);
    const popup = open();
    game.receive(In.cpRankUpdateData, {
      type: 'couples_sport_rank_1',
      rank: [{ name1: 'Li', name2: 'Mei', score: 90 }, { name1: 'Bo' }],
    });
    await game.advance(100);
    const names = [0, 1].map((row) => game.textOf(`rankList.${row}.nameLab`));
    expect([popup.titleLab.text, ...names]).toEqual(['Couples', 'Li & Mei', 'Vacant']);
    popup.dispose();
    // Reopened shortly after the first request, the popup sends nothing. After another 301 seconds
    // it asks again, which makes two requests for three openings.
    open().dispose();
    await game.advance(301_000);
    open();
    expect(game.sent.filter(([, type]) => type === RankType.COUPLES_SPORT_RANK)).toHaveLength(2);
  });

  it('asks for a ranking on show anew once a week is over or a score has changed', async () => {
    App.ui.popup(null, CpArenaRankPopUi);
    // Puts the page back to a score of 550 and forgets what was sent before, so the count holds
    // just the requests caused by the news.
    const asked = (news: object) => {
      game.receive(In.cpRankUpdateData, { type: 'couples_sport_rank_1', score: 550 });
      game.sent.length = 0;
      game.receive(In.cpArenaInfoUpdate, news);
      return game.sent.length;
    };
    // The third case follows a score of 600 and still expects no request: news are compared with
    // the score of the page, not with the news before. The last one changes t and has to ask
    // again.
    const now = App.clock.serverSecond;
    expect([{ cspoint: 550 }, { cspoint: 600 }, { cspoint: 550 }, { t: now + 1 }].map(asked)).toEqual([
      0, 1, 0, 1,
    ]);
  });
});

// The window lasts from hour 20 to hour 22. Each row gives the seconds passed since the start of
// the week and the expected count. Inside the window it is negative, the time since the opening;
// at hour 23 it points to next week: 7 days + 20 h - 23 h.
it.each([
  ['an hour before', 20 * HOUR - HOUR, HOUR],
  ['at the very second', 20 * HOUR, 0],
  ['an hour after', 21 * HOUR, -HOUR],
  ['after the end', 23 * HOUR, WEEK_SECONDS - 3 * HOUR],
])('counts to the next opening: %s', async (_when, passed, left) => {
  game = await startGame();
  App.config.update({ COUPLES_SPORT_TIME: `${20 * HOUR},${22 * HOUR}` });
  expect(untilOpening(1_700_000_000, 1_700_000_000 + passed)).toBe(left);
});

describe('a couple in the arena', () => {
  const state = () => App.cpArena.info;
  beforeEach(async () => {
    game = await startGame({ startAs: { day: 20, chapter: 90, married: 3, cpArena: 1 } });
  });

  // Enters by tapping through the client. Within this group the name hides the imported enter,
  // which the last two tests call to write into the server's records directly.
  async function enter(): Promise<void> {
    await game.open('CpArenaView');
    game.tap('goBtn');
    await game.advance(100);
  }

  /** Opens a fight and reports how it has ended. */
  async function fight(won: 0 | 1, rivals = Object.values(App.cpArena.cpDict)[0].id): Promise<void> {
    // The order is that of a real fight: challenge, first hit, some time, result. A result without
    // a challenge before it counts for nothing, as a test below shows.
    CpArenaMsgProxy.sendCpArenaFight(rivals);
    CpArenaMsgProxy.sendCpArenaOp(Op.FIRST_HIT);
    await game.advance(2000);
    CpArenaMsgProxy.sendCpArenaOver(won);
    await game.advance(100);
  }

  it('enters, and finds five couples and a reward', async () => {
    // The mark is due before the couple has entered; at a score of 0 the first reward can already
    // be claimed, and the claim raises a from 0 to 1.
    expect(checkCpArenaRedPoint()).toBe(true);
    await enter();
    expect(Object.keys(App.cpArena.cpDict)).toHaveLength(5);
    expect(state()).toMatchObject({ ir: 1, nc: 5, mypoint: 0, s: 1, a: 0 });
    game.tap('rewardBtn');
    await game.advance(100);
    game.tap('danList.0.actionBtn');
    await game.advance(100);
    expect(state()).toMatchObject({ s: 1, a: 1 });
  });

  it('is no longer called to a gate that has closed', async () => {
    await game.open('CpArenaView');
    const isCalled = () => !!game.part('goBtn');
    const before = isCalled();
    // The clock jumps by what is left of the window, from seconds to milliseconds. Two more
    // seconds let a heartbeat notice it and take goBtn away.
    const { left } = arenaWindow(state().t, App.clock.serverSecond);
    game.world.game.moveBy(left * 1000);
    await game.advance(2000);
    expect([before, isCalled()]).toEqual([true, false]);
  });

  it('counts each fight once, and only what it has begun', async () => {
    vi.spyOn(App.cpArena, 'gotoMap').mockReturnValue();
    await enter();
    // Read before the fight, while the list still holds the couple that fight() picks by default.
    const [{ gain }] = Object.values(App.cpArena.cpDict);
    // This result has no fight, and the one after the victory repeats a fight already counted. So
    // the gain is added once to the 500 a couple begins with, and half of it, rounded, to the own
    // score.
    CpArenaMsgProxy.sendCpArenaOver(1);
    await fight(1);
    CpArenaMsgProxy.sendCpArenaOver(1);
    await game.advance(100);
    expect(state()).toMatchObject({ nc: 4, cspoint: 500 + gain, mypoint: Math.round(gain / 2) });
    await fight(0);
    expect(state()).toMatchObject({ nc: 3, cspoint: 500 + gain });
    // Two hours bring back one challenge: 3 become 4 of 5.
    await game.advance(2 * HOUR * 1000);
    // What began meanwhile may have led elsewhere.
    App.ui.closeAll();
    await game.open('CpArenaView');
    expect(game.textOf('triesView.countLab')).toBe('Challenges: 4/5');
  });

  it('names the new score in a ranking that has been seen before the victory', async () => {
    vi.spyOn(App.cpArena, 'gotoMap').mockReturnValue();
    await enter();
    await game.press('rankBtn');
    expect(game.textOf('myRankLab')).toMatch(/Couple score: 500$/);
    await fight(1);
    await game.advance(100);
    expect(game.textOf('myRankLab')).toMatch(
      new RegExp(`Couple rank: ${state().csrank} .* ${state().cspoint}$`),
    );
    // Makes sure that the score has moved; otherwise the pattern above would also match the old
    // 500.
    expect(state().cspoint).toBeGreaterThan(500);
  });

  it.each([
    ['over two who part', (_own: Player, rival: Player) => part(rival), { cspoint: 550, mypoint: 25 }],
    // Alone he would never have beaten them.
    ['for himself, whose partner leaves', (own: Player) => part(own), { mypoint: 25, gcs: 0 }],
  ])('counts a victory as the fight began: %s', async (_what, meanwhile, told) => {
    // The row's function runs between the first hit and the result, and the victory must still be
    // worth what it was at the start: a gain of 50, hence 550 for the couple and 25 for the
    // player. In the second case the player has no couple left, and only his own score is kept.
    vi.spyOn(App.cpArena, 'gotoMap').mockReturnValue();
    const strong = { chapter: 160, cpArena: 1 };
    const two = [await game.friend(strong), await game.friend(strong, 'Plum Rain')];
    wed(two[0].player, two[1].player.id);
    for (const one of two) one.does(() => CpArenaMsgProxy.sendCpArenaOp(Op.ENTER));
    await enter();
    const [{ player: rival }] = two;
    // Written straight into the server's record, so that the chosen couple stands among the rivals
    // instead of others.
    arena(game.player).rivals = [rival.id];
    CpArenaMsgProxy.sendCpArenaFight(rival.id);
    CpArenaMsgProxy.sendCpArenaOp(Op.FIRST_HIT);
    await game.advance(4000);
    meanwhile(game.player, rival);
    CpArenaMsgProxy.sendCpArenaOver(1);
    await game.advance(100);
    expect(state()).toMatchObject({ nc: 4, ...told });
  });

  it('refreshes the rivals for nothing once in a while, and for jade at any time', async () => {
    // A refresh costs 20 here: the first is free, the second takes the jade from 30 to 10, and the
    // third can't be paid and must not be sent.
    role.change(game.player, { fjade: 30 });
    await enter();
    game.tap('refreshBtn');
    // The wait lets the answer and the heartbeat set isFree to false; a tap before that would take
    // the free way again.
    await game.advance(1000);
    game.tap('refreshBtn');
    game.tap(Alert.instance.yesBtn);
    await game.advance(100);
    expect(App.playerVo.fjade).toBe(10);
    game.sent.length = 0;
    game.tap('refreshBtn');
    game.tap(Alert.instance.yesBtn);
    expect(game.sent).toEqual([]);
  });

  it('sends prizes for the places of a week by mail, and begins the next one at 0', async () => {
    vi.spyOn(App.cpArena, 'gotoMap').mockReturnValue();
    await enter();
    await fight(1);
    // Moves the clock on by a full week. The state asked for afterwards belongs to a new season,
    // with ir, score and rank at 0.
    game.player.game.moveBy(WEEK_SECONDS * 1000);
    await game.advance(1000);
    CpArenaMsgProxy.sendCpArenaOp(Op.STATE);
    await game.advance(100);
    expect(state()).toMatchObject({ ir: 0, mypoint: 0, csrank: 0 });
    expect(mailBook(game.player).mails.length).toBeGreaterThan(1);
  });

  it('shows the wall to whoever is left, and gives the next couple a new beginning', async () => {
    await enter();
    // Ends the marriage on the server while the view is open. The news must turn its face to the
    // wall without reopening it.
    part(game.player);
    await game.advance(100);
    const shown = ['listGroup', 'goBtn', 'wallBtn'].map((name) => !!game.part(name));
    expect([...shown, state().ir]).toEqual([false, false, true, 0]);
  });
});

it('adds up what both halves of a couple have won, also on two servers', async () => {
  const begins = { day: 20, chapter: 90, cpArena: 1 };
  game = await startGame({ startAs: begins });
  const abroad = game.world.game.createRole(2, 'FarAway', 2, begins);
  const two = [game.player, abroad];
  wed(game.player, abroad.id);
  // The halves have won 1000 and 4000. With the 500 at the start, both servers have to arrive at
  // 5500 for the couple.
  for (const [index, one] of two.entries()) {
    enter(one, two[1 - index].id);
    season(one).couple = [1000, 4000][index];
  }
  const scores = two.map((one) => couplesOf(one, season(one).week).find(isOwn(one))?.score);
  expect(scores).toEqual([5500, 5500]);
});

it('pays somebody who stays away for weeks by what both have won', () => {
  const server = new GameServer();
  const begins = { day: 20, chapter: 90, cpArena: 1 };
  const [one, other] = [1, 2].map((sex) => server.createRole(1, `Bell${sex}`, sex, begins));
  // Roles that nobody has ever played don't wait for weeks.
  for (const role of [one, other])
    server.connect(server.players.issueKey(role), { send: () => {}, close: () => {} })?.lost();
  // On a busy machine the second role is made a moment later.
  arena(other).own = arena(one).own;
  wed(one, other.id);
  enter(one, other.id);
  enter(other, one.id);
  // Only one half has won anything, yet the prize of the other must reflect it.
  season(one).couple = 50_000;
  // The first role's season is looked up in each of the three weeks, the second one's not until
  // all have passed. Just one letter for a couple's place may reach the latter, for place 1; the
  // two weeks without fights add none.
  for (let week = 0; week < 3; week++) {
    server.moveBy(WEEK_SECONDS * 1000);
    season(one);
  }
  season(other);
  server.stop();
  const places = mailBook(other).mails.filter(({ text }) => text === coupleLetter.text);
  expect(places.map(({ params }) => params)).toEqual([[1]]);
});
