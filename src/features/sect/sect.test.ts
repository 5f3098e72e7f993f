/*
 * Plays the sect features through the real client against a test server in the same process. A
 * test starts a game on a chosen day, often writes straight into the server's records to reach a
 * rare state, then taps buttons or sends requests and moves the clock with game.advance. What
 * follows is checked on both sides: in App.martialArt and on the screen, or in the records and
 * mails of the player. Changes made to the records reach the client only with the next answer,
 * hence the requests that follow them.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { taskLessons } from '#core/tasks/sample/lessons';
import { Language } from '#core/text/Language';
import type { List } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { rolls } from '#scene/battle/rolls';
import { mailBook } from '#server/core/mailBook';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { MartialArtMsgProxy } from './state/MartialArtMsgProxy.ts';
import { Duty, type Opponent, Seat } from './state/protocol.ts';
import { winSeatFight } from './state/sample/contest.ts';
import { disciple, registry, sectOf } from './state/sample/sects.ts';
import { Letter } from './state/sample/templates.ts';
import { sectWarOver } from './state/world.ts';

/**
 * Moves the clock second by second until the condition holds, at most 90 times unless told
 * otherwise. Running out of time is no failure here, so the line after a call has to notice it.
 */
const wait = async (game: TestGame, isThere: () => unknown, seconds = 90) => {
  for (let second = 0; second < seconds && !isThere(); second++) await game.advance(1000);
};

it('joins a sect for life, rises at once, and is paid once a day', async () => {
  const game = await startGame({ startAs: { day: 2, chapter: 16 } });
  // Makes the player a newcomer in the server's records, whatever the start has put there.
  Object.assign(disciple(game.player), { sect: 0, grade: 1, feats: 0, merit: 0 });
  MartialArtMsgProxy.info();
  await game.advance(100);
  expect(RedPointUtils.checkMartialArt()).toBe(true);
  await game.open(UIConst.MARTIALART);
  game.tap('joinBtn2');
  await game.advance(500);
  game.tap('yesBtn');
  await game.advance(2000);
  expect([App.martialArt.info.fid, App.playerVo.fid]).toEqual([2, 2]);
  // A second choice is refused: the player asks for sect 3 and stays in 2.
  MartialArtMsgProxy.join(3);
  await game.advance(100);
  expect(App.martialArt.info.fid).toBe(2);
  expect(game.textOf('titleLab')).toBe('Sword Sect');
  // The head seats are fought for from the third day on.
  game.tap('headBtn');
  await game.advance(1000);
  expect(App.ui.getUIById(UIConst.LEADER)).toBeUndefined();

  // Both values are read before the rise, to compare with them afterwards.
  const { cap } = App.player.playerAttrsInfo;
  const merit = App.martialArt.info.fm;
  // Each request is sent twice, and only the first may count: the grade goes from 1 to 2 and no
  // further, and the daily pay of 30 comes once.
  for (let press = 0; press < 2; press++) {
    MartialArtMsgProxy.prestigeUp();
    MartialArtMsgProxy.dayfeat();
  }
  await game.advance(500);
  expect([App.martialArt.info.fgrade, App.martialArt.dayfeat]).toEqual([2, 1]);
  expect(App.player.playerAttrsInfo.cap).toBeGreaterThan(cap);
  // What the second grade is paid.
  expect(App.martialArt.info.fm).toBe(merit + 30);
  expect(game.warnings).toEqual([]);
});

it('provokes somebody, and comes back with merit, feats and a score', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60 } });
  // A fixed seed makes the fight run the same way every time.
  rolls.seed = 1;
  App.scene.enterWorld();
  await game.until(() => App.scene.mapId, 'the map');
  // Kept to recognise the return from the fight, which takes place on another map.
  const home = App.scene.mapId;
  await game.open(UIConst.PROVOKE);
  // Places count from 0, so this waits for the third opponent.
  await wait(game, () => game.part('opponentList.2'));
  // Copied as numbers before the fight, since the object itself may change with the answers.
  const { feats, fm } = App.martialArt.info;
  game.tap('opponentList.0.fightBtn');
  await wait(game, () => App.scene.mapId === StaticData.MIRROR_MAP_ID);
  await wait(game, () => game.part('confirmBtn'));
  expect(game.textOf('descLab')).toMatch(/^Score \+10/);
  game.tap('confirmBtn');
  await wait(game, () => App.scene.mapId === home && game.part('opponentList.2'));
  // The first opponent brings 10 points of score, 6 feats and 12 merit, and one of the tries is
  // used, which leaves 9.
  expect(App.martialArt.info).toMatchObject({ score: 10, foct: 9, feats: feats + 6, fm: fm + 12 });
  // A second report of the same fight brings nothing.
  MartialArtMsgProxy.fought(2, 1);
  // Gives the repeated report time to be answered; otherwise the score would be unchanged for the
  // wrong reason.
  await game.advance(200);
  expect(App.martialArt.info.score).toBe(10);
  expect(game.textOf('logLab1')).toContain(App.playerVo.name);
  expect(game.warnings).toEqual([]);
});

// Each row names what happens during a fight, the score it must end with and whether the player is
// told that it was decided meanwhile. A win brings 10 and a lost fight 0; only a reload loses the
// fight and says so.
it.each<[what: string, score: number, says: boolean, meanwhile: (game: TestGame) => unknown]>([
  ['goes on while its page is read', 10, false, () => MartialArtMsgProxy.provoke()],
  [
    'goes on after a lost connection',
    10,
    false,
    (game) => game.loseConnection().then(() => MartialArtMsgProxy.members()),
  ],
  [
    'is won, also if nobody hears of it before the connection is back',
    10,
    false,
    async (game) => {
      // Requests are silenced before the result is confirmed, and the connection is dropped only
      // after that. The win must count nevertheless.
      game.silence('requests');
      await wait(game, () => game.part('confirmBtn'));
      await game.press('confirmBtn');
      await wait(game, () => game.part('opponentList.2'));
      await game.loseConnection();
    },
  ],
  ['is lost for whoever leaves', 0, false, () => App.scene.enterChapter()],
  ['is lost with the page', 0, true, (game) => startGame({ reload: game })],
])('a provocation %s', async (_what, score, says, meanwhile) => {
  const game = await startGame({ startAs: { day: 10, chapter: 60 } });
  rolls.seed = 1;
  App.scene.enterWorld();
  await game.until(() => App.scene.mapId, 'the map');
  const home = App.scene.mapId;
  await game.open(UIConst.PROVOKE);
  await wait(game, () => game.part('opponentList.2'));
  game.tap('opponentList.0.fightBtn');
  await wait(game, () => App.scene.mapId === StaticData.MIRROR_MAP_ID);
  // The fight has to be under way before it is disturbed.
  await game.advance(1500);
  await meanwhile(game);
  // Set only after the disturbance, so tips from before it are not counted.
  const tips = vi.spyOn(App.msgtip, 'show');
  // Some fights end with the result window and others lead straight home, so either is enough.
  await wait(game, () => App.scene.mapId === home || game.part('confirmBtn'), 60);
  MartialArtMsgProxy.provoke();
  await game.advance(500);
  const own = disciple(game.player);
  // Whatever happened, no opponent is left open and the log has exactly one entry, for a lost
  // fight too.
  expect([own.score, own.fight.uid, own.log.length]).toEqual([score, 0, 1]);
  expect(tips.mock.calls.flat().includes(Language.getString('fight_over_meanwhile'))).toBe(says);
});

it('is worth more to provoke the stronger, also for whoever is stronger than all', async () => {
  // Chapter 300 makes the player stronger than everybody on offer.
  const game = await startGame({ startAs: { day: 10, chapter: 300 } });
  let opponents: readonly { cap: number; lv: number }[] = [];
  // Keeps the latest list that the event delivers, as no page is open here to show it.
  DispatcherManager.addListener(GEvent.MARTIALT_PROVOKE, (list: typeof opponents) => {
    opponents = list;
  });
  // Several draws are tried, so one lucky list does not pass the test.
  for (let time = 0; time < 5; time++) {
    MartialArtMsgProxy.newOpponents();
    await game.advance(100);
    // The list is copied before sorting, because sort would reorder the received one. From the
    // weakest to the strongest the factors must be 1, 1.5 and 2.5.
    expect([...opponents].sort((a, b) => a.cap - b.cap).map(({ lv }) => lv)).toEqual([1, 1.5, 2.5]);
  }
});

it('sweeps for VIPs what is weaker, and sells another try to whoever has none', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, vip: 20 } });
  SwitchHelps.switchByCondType(12);
  await wait(game, () => game.part('opponentList.2'));
  // The second one is mostly weaker, but not always.
  const offered = () => (game.part('opponentList') as List).dataProvider!.source as Opponent[];
  // Asks for new opponents until the second one is no stronger than the player, up to 30 times.
  // offered reads the list anew each time, since every answer changes it.
  for (let time = 0; time < 30 && offered()[1].cap > App.player.totalCap; time++) {
    MartialArtMsgProxy.newOpponents();
    await game.advance(300);
  }
  // Read after the draws and just before the sweep. The first opponent brings 12 merit, so the
  // second has to bring 12 × 1.5 = 18.
  const { fm } = App.martialArt.info;
  game.tap('opponentList.1.sweepBtn');
  await game.advance(500);
  // The second one is worth half as much again.
  expect([game.textOf('medalLab'), App.martialArt.info.fm]).toEqual(['+18', fm + 18]);
  game.tap('confirmBtn');
  await game.advance(500);
  const [one] = offered();
  // Feeds the client a list of its own: the same opponent once with a strength of 1 and once with
  // 1e12. One is surely weaker and the other surely stronger, so only the first may offer a sweep.
  game.receive(Incoming.MartialArtMsgProxy.martialtProvoke, {
    list: [1, 1e12].map((cap) => ({ ...one, cap })),
  });
  await game.advance(100);
  expect([0, 1].map((place) => !!game.part(`opponentList.${place}.sweepBtn`))).toEqual([true, false]);

  // No tries are left, and the wait for the next one starts now, so none comes back during the
  // test.
  disciple(game.player).tries = 0;
  disciple(game.player).since = game.player.game.clock.second();
  MartialArtMsgProxy.info();
  await game.advance(100);
  // Set only on the client, and more than the 250 that the question names.
  App.playerVo.fjade = 1000;
  game.tap('opponentList.0.fightBtn');
  await game.advance(500);
  expect(Alert.instance.contextLab.text).toContain('250 Jade');
  // Declines, so nothing is bought.
  game.tap('noBtn');
  App.ui.close(UIConst.SPORTS);
  await game.advance(1000);
  // The way there came from the sect.
  expect(App.ui.getUIById(UIConst.MARTIALARTSELF)).toBeDefined();
  expect(game.warnings).toEqual([]);
});

it('fights for the head seat on its day, and leads the sect for a week', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60 } });
  rolls.seed = 1;
  App.scene.enterWorld();
  await game.until(() => App.scene.mapId, 'the map');
  const home = App.scene.mapId;
  await game.open(UIConst.LEADER);
  // The first part goes through a whole fight with real taps; the second sets the standings by
  // hand.
  game.tap('challengeBtn');
  await wait(game, () => App.scene.mapId === StaticData.MIRROR_MAP_ID);
  await wait(game, () => game.part('confirmBtn'));
  game.tap('confirmBtn');
  await wait(game, () => App.scene.mapId === home && game.part('challengeBtn'));
  // A uid of 0 means that no fight is open any more.
  expect(disciple(game.player).fight.uid).toBe(0);

  // With 99 wins the player leads the ranking, without having to fight for them.
  Object.assign(registry(game.player.realm), { contest: 1, wins: { [game.player.id]: 99 } });
  MartialArtMsgProxy.members();
  MartialArtMsgProxy.factionDutyRank();
  await game.advance(200);
  // This object is read again further down after new answers. The test therefore also relies on
  // the client filling the same object and not replacing it.
  const { memberList } = App.martialArt;
  expect([memberList.status, memberList.myrank, App.martialArt.dutyRankInfo?.myscore]).toEqual([
    Seat.CONTEST,
    1,
    99,
  ]);
  // With 300 seconds left the last call has passed, so the tap must not open the search; headCell
  // would be a part of it.
  memberList.dutytime = App.clock.serverSecond + 300;
  game.tap('challengeBtn');
  await game.advance(200);
  expect(game.part('headCell')).toBeUndefined();

  // On the next day the contest is over. The question for the members is what shows the new head.
  game.player.openServerOnDay(11);
  MartialArtMsgProxy.members();
  await game.advance(200);
  expect([memberList.status, memberList.dumap[Duty.HEAD], App.martialArt.isHead]).toEqual([
    Seat.HELD,
    game.player.id,
    true,
  ]);
  // The newest mail brings the reward for the seat.
  expect(mailBook(game.player).mails.at(-1)?.goods).toHaveLength(1);
  expect(game.warnings).toEqual([]);
});

it('pays whoever has won the seat, also when nobody was there until the next contest was over', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60 } });
  const { mails } = mailBook(game.player);
  Object.assign(registry(game.player.realm), { contest: 1, wins: { [game.player.id]: 99 } });
  // Jumps from day 10 to day 18, past the end of the following contest, without a request in
  // between.
  game.player.openServerOnDay(18);
  // Counted before the request, so that only mails caused by it are compared. Exactly one must
  // come, with a parameter of 1 and one item.
  const before = mails.length;
  MartialArtMsgProxy.members();
  await game.advance(200);
  expect(mails.slice(before).map(({ params, goods }) => [params, goods.length])).toEqual([[[1], 1]]);
});

it('lets only the head choose disciples and share out spoils, each member one box', async () => {
  const game = await startGame({ startAs: { day: 12, chapter: 60, seat: Duty.HEAD } });
  const { memberList, info } = App.martialArt;
  const others = memberList.memberList.filter(({ uid }) => uid !== game.player.id);
  // Six are asked for, but only the first four get in; the others meet the limit.
  for (const { uid } of others.slice(0, 6)) MartialArtMsgProxy.factionElite(1, uid);
  // The head gives himself a box twice. One counts, so 11 are left and there is a single mail with
  // two items.
  for (let press = 0; press < 2; press++) MartialArtMsgProxy.factionWealth(game.player.id);
  await game.advance(200);
  expect(memberList.elite).toEqual(others.slice(0, 4).map(({ uid }) => uid));
  expect([memberList.win, memberList.assetc]).toEqual([info.fid, 11]);
  expect(mailBook(game.player).mails.filter(({ goods }) => goods.length === 2)).toHaveLength(1);

  // Takes the seat away on the server only. Both requests that follow must be refused there,
  // although the client has not heard of the change, and the numbers stay at 4 and 11.
  registry(game.player.realm).duties = {};
  MartialArtMsgProxy.factionElite(2, others[0].uid);
  MartialArtMsgProxy.factionWealth(others[0].uid);
  await game.advance(200);
  expect([memberList.elite.length, memberList.assetc]).toEqual([4, 11]);
});

it('points a newcomer to the gates of the sects, and is done with a tap', async () => {
  const game = await startGame({ startAs: { day: 2, chapter: 16, sect: 0 } });
  App.scene.enterWorld();
  await game.until(() => App.scene.mapId, 'the map');
  // A function, because the arrow may be another one, or none, each time it is asked.
  const arrow = () => NoviceArrowManager.instance.arrowView;
  App.guide.do(taskLessons.ID_JOIN_MARTIALART);
  await game.advance(500);
  await game.open(UIConst.MARTIALART);
  expect(arrow()?.target).toBe(game.part('joinBtn1'));
  game.tap('joinBtn1');
  await game.advance(500);
  expect(game.part('yesBtn')).toBeDefined();
  // After the tap there is no second step left for the guide to carry out.
  expect(App.guide.execute(GuideConst.TYPE_MARTIALART, GuideConst.STEP_2)).toBeFalsy();
});

it('gives the head seat to whoever has won most, however many have come after him', async () => {
  const game = await startGame({ startAs: { day: StaticData.JIE_HUANG_DAY, chapter: 60, sect: 2 } });
  const friend = await game.friend({ sect: 2 });
  const { player } = game;
  const book = registry(player.realm);
  // Both start with 60 wins, and the player is shown as first. One more win makes 61 for the
  // friend and puts the player second.
  Object.assign(book, { contest: 0, wins: { [player.id]: 60, [friend.player.id]: 60 } });
  await game.open(UIConst.LEADER);
  await game.advance(300);
  // Read before the friend wins, to compare with the label that the open page then changes by
  // itself.
  const before = game.textOf('rankLab');
  winSeatFight(friend.player);
  await game.advance(300);
  // Whoever waits there for his next fight sees that he is no longer the first.
  expect([before, game.textOf('rankLab')]).toEqual([1, 2].map((rank) => expect.stringContaining(`${rank}`)));
  // Lists of the sect hold only those who were there last.
  book.roles[2] = [];
  MartialArtMsgProxy.factionDutyRank();
  await game.advance(100);
  const { myrank, rank = [] } = App.martialArt.dutyRankInfo ?? {};
  expect([myrank, rank[0].name]).toEqual([2, friend.player.name]);
  player.openServerOnDay(StaticData.JIE_HUANG_DAY + 1);
  MartialArtMsgProxy.members();
  await game.advance(100);
  expect(App.martialArt.memberList.chairmanVo?.name).toBe(friend.player.name);
  expect(mailBook(friend.player).mails.some(({ params }) => params?.[0] === 1)).toBe(true);
});

it('shares the spoils of a war among those who have fought, once a day, where the head is made up', async () => {
  const game = await startGame({ startAs: { day: 20, chapter: 60 } });
  const { player } = game;
  // Ends two wars on the same day with the player as the only fighter. The second must bring no
  // further mail, and no box may be left over.
  for (let war = 0; war < 2; war++) sectWarOver(player.realm, sectOf(player), [player]);
  const boxes = mailBook(player).mails.filter(({ title }) => title === Letter.spoils.title);
  expect([boxes.length, registry(player.realm).boxes[sectOf(player)]]).toEqual([1, 0]);
});

it('looks for one opponent, however often "Auto" is tapped', async () => {
  const game = await startGame({ startAs: { day: StaticData.JIE_HUANG_DAY, chapter: 60 } });
  // Set before the page opens, since LeaderMatchFrame takes the match function when it is
  // constructed.
  const search = vi.spyOn(MartialArtMsgProxy, 'match');
  await game.open(UIConst.LEADER);
  // Three taps switch the mode on, off and on again at 0, 500 and 1000 milliseconds. The wait of
  // the first would end at 3000 and that of the last at 4000, both before the final check, so a
  // timer that is not cancelled would show as a second search.
  for (let tap = 0; tap < 3; tap++) {
    game.tap('autoBtn');
    await game.advance(500);
  }
  await game.advance(4000);
  expect(search).toHaveBeenCalledTimes(1);
});

it('has disciples of a made-up head who have fought best for the seat, players among them', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60 } });
  const { player } = game;
  const { realm } = player;
  // Settles a contest in which the player has the given number of wins and tells whether this made
  // him a disciple. The records are set back on each call, so the second call decides the same
  // contest again.
  const choose = async (wins: number) => {
    Object.assign(registry(realm), { decided: 1, contest: 2, wins: { [player.id]: wins } });
    player.openServerOnDay(18);
    MartialArtMsgProxy.members();
    await game.advance(200);
    return App.martialArt.memberList.elite.includes(player.id);
  };
  // A single win is too little. As many as the third of the ranking must be enough, and that
  // number is taken from the ranking itself, not fixed here.
  expect(await choose(1)).toBe(false);
  MartialArtMsgProxy.factionDutyRank();
  await game.advance(200);
  const [, , third] = App.martialArt.dutyRankInfo?.rank ?? [];
  expect(await choose(third.score)).toBe(true);
});
