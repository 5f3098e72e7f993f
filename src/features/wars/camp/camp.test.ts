/*
 * Plays the camp through from a started game: buttons are pressed, game time is moved on by hand,
 * and the results are read from `App.ac` and from the requests in `game.sent`. Messages handed to
 * `game.receive` stand for answers of the server, while the long test runs against the server's
 * own room. That test is one chain of call, help, fight, box and log, so its steps can't be
 * reordered. The others each start a game of their own.
 */
import { expect, it, vi } from 'vitest';
import { bonusOf, starShare } from '#activities/called/bonus';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Incoming, Outgoing } from '#core/tables/messages';
import { Deed } from '#core/tasks/deeds';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { starShare as starShareOf } from '#server/core/calledBosses';
import { roomOf } from '#server/core/rooms';
import { counted } from '#test/counted';
import { findPart } from '#test/eyes';
import { startGame } from '#test/startGame';
import { ActiveCampBossTvo } from './ActiveCampBossTvo.ts';
import { ActiveCampMsgProxy } from './ActiveCampMsgProxy.ts';
import { awardOf } from './ActiveRankItem.ts';
import { CAMP_FRAME, CAMP_MAP_ID, campBoss, campBosses, Preview } from './rules.ts';
import { DRUMSTICK } from './sample.ts';

const { ActiveCampMsgProxy: Tell } = Incoming;
const { ActiveCampMsgProxy: Ask } = Outgoing;
/**
 * Chapter 180 lies above the 40 that opens the camp and above the 45 that Bell Eater is made for.
 */
const hunter = { day: 20, chapter: 180, family: 10 } as never;

it('knows whether a boss still stands', async () => {
  const game = await startGame();
  const now = App.clock.serverSecond;
  // Lays a state and a time of calling over the first boss. A fallen one (2) still exists after
  // 9000 seconds, since its box may be waiting, but a living one (1) is gone at 7200 seconds
  // exactly and there at 7199.
  const exists = (state: number, time: number) =>
    Object.assign(new ActiveCampBossTvo(campBoss(1)), { state, time }).isExist;
  expect([
    exists(2, now - 9000),
    exists(0, now - 60),
    exists(1, 0),
    exists(1, now - 7200),
    exists(1, now - 7199),
  ]).toEqual([true, false, false, false, true]);
  // Each caller's boss has a ranking of its own, and a kind that nobody knows changes nothing.
  const one = { userId: 5, nickname: 'Li', damage: 7 };
  // The second message has no `myScore`, so `playerDamage` has to read 0 and not the 3 of the
  // message before, while the list of caller 5 stays.
  game.receive(Tell.acbossDamageRank, { summoner: 5, rank: [one], myScore: 3 });
  game.receive(Tell.acbossDamageRank, { summoner: 6, rank: [] });
  expect([App.ac.damageList[5], App.ac.playerDamage]).toEqual([[one], 0]);
  game.receive(Tell.acbossCall, { myNpcInfos: { tid: 77, state: 1 } });
  expect(App.ac.bossInfo[77]).toBeUndefined();
});

it('calls a boss, has the family help, and opens the box that it leaves', async () => {
  const game = await startGame({ startAs: hunter });
  const { ac } = App;
  expect([App.goods.getGoodsCount(DRUMSTICK), RedPointUtils.checkActiveCall()]).toEqual([3, true]);
  // A tier includes its last place: 3 still wins 200, 4 and 10 both win 120, and 51 is past the
  // last tier.
  expect([3, 4, 10, 51].map((place) => awardOf(place)[0]?.count)).toEqual([200, 120, 120, undefined]);
  await game.open(CAMP_FRAME);
  await game.advance(500);
  await game.press('bossList.0.callBtn');
  await game.press('yesBtn');
  await game.advance(300);
  // Bell Eater costs one drumstick, so two of the three are left.
  const boss = ac.bossInfo[1];
  expect([boss.isExist, boss.life, ac.countInfo.summon_count, App.goods.getGoodsCount(DRUMSTICK)]).toEqual([
    ...[true, 100, 2, 2],
  ]);

  await game.press('bossList.0.helpBtn');
  expect(game.sent).toEqual([[Ask.askForHelp, 8, 1]]);
  // Set up only after the first request, so the tip found below belongs to the second press.
  const tips = vi.spyOn(App.msgtip, 'show');
  await game.press('bossList.0.helpBtn');
  expect([tips.mock.calls.at(-1)?.[0], game.sent]).toEqual([
    'You have just asked for help. Please wait.',
    [],
  ]);
  // The player hasn't fought yet, so what the boss loses in these 20 seconds comes from helpers.
  await game.advance(20_000);
  expect(boss.life).toBeLessThan(100);

  await game.press('bossList.0.challengeBtn');
  await game.until(() => App.scene.mapId === CAMP_MAP_ID, 'the clearing');
  await game.advance(3000);
  expect([ac.countInfo.atk_count, ac.lastTime > App.clock.serverSecond]).toEqual([9, true]);
  // It has one point of life left.
  const room = roomOf(game.player!) as unknown as { foes: { attr: { lefthp: number } }[] };
  // Set in the server's room, so that the length of the fight doesn't hang on the player's
  // strength.
  room.foes[0].attr.lefthp = 1;
  // Gives up after 30 steps of a second; if the boss hasn't fallen by then, the next check fails
  // instead of the loop running on.
  for (let i = 0; i < 30 && !findPart(game.stage, 'confirmBtn'); i++) await game.advance(1000);
  expect([boss.state, counted(Deed.BOSS)]).toEqual([2, 1]);
  await game.press('confirmBtn');
  for (let i = 0; i < 30 && !App.ui.getUIById(CAMP_FRAME); i++) await game.advance(500);
  await game.advance(1500);
  // Read after the fight has paid, so that the difference below is the box alone: 40 * (3 * 1 - 1)
  // = 80 for a boss of one drumstick.
  const money = ac.money;
  expect(money).toBeGreaterThan(5);
  await game.press('bossList.0.rewardBtn');
  await game.press('getBtn');
  await game.advance(300);
  expect([boss.isExist, ac.money - money, ac.recordList.length]).toEqual([false, 80, 0]);
  // The log stays empty until it is asked for, and it comes newest first: the fall before the
  // call.
  ActiveCampMsgProxy.getRecord();
  await game.advance(300);
  expect(ac.recordList.slice(0, 2).map(({ type }) => type)).toEqual(['fell', 'call']);
  expect(game.warnings).toEqual([]);
});

it('lists who needs help, and asks for the next challenge once it should be back', async () => {
  const game = await startGame({ startAs: hunter });
  const { ac } = App;
  await game.open(CAMP_FRAME, 1);
  await game.advance(500);
  // Both sides reckon alike what is favoured.
  const favours = App.funny.activeBossVo;
  const share = starShare(bonusOf(favours));
  // `share > 0` keeps two zeros from passing as agreement.
  expect([share > 0, starShareOf(game.player, String(favours?.p4))]).toEqual([true, share]);
  expect(ac.helped.length).toBeGreaterThan(0);
  const [helped] = ac.helpList;
  const left = (countDown: number) => {
    // Moves the time of calling so that `countDown` seconds remain. `helped` follows at the next
    // read: 0 seconds left still counts, -1 doesn't.
    helped.time = App.clock.serverSecond + countDown - ac.countInfo.bossLifeTime;
    return ac.helped.includes(helped);
  };
  expect([left(0), left(-1)]).toEqual([true, false]);

  // Drops the requests made on opening; the two silent seconds then show that the counts aren't
  // polled.
  game.sent.length = 0;
  await game.advance(2000);
  expect(game.sent).toEqual([]);
  // The challenge is due in 3 seconds and 5 pass in all, yet exactly one request for the counts
  // may go out.
  game.receive(Tell.acCountUpdate, { atk_count: 3, time: App.clock.serverSecond + 3 });
  await game.advance(1000);
  expect(game.textOf('recoveryLab')).toMatch(/^Next challenge in 00:00:0/);
  await game.advance(4000);
  expect(game.sent).toEqual([[Ask.getCountInfo, 10]]);
});

it('gives more for a drumstick at the bosses that take more of them', async () => {
  await startGame();
  const stones = campBosses().map(({ price, grade = 0 }) => {
    const [, stone] = TemplateManager.getPreviewGInfo(Preview.CALLER, grade);
    // The price is "count,goods", and `parseInt` stops at the comma, which leaves the number of
    // drumsticks.
    return stone.count / Number.parseInt(price, 10);
  });
  // The set drops equal values, so this holds only if the shares rise strictly: 2, 2.5, 2.67,
  // 2.75.
  expect(stones).toEqual([...new Set(stones)].sort((one, other) => one - other));
});
