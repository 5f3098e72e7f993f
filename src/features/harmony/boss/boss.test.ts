/*
 * Plays the boss of harmony through a started game: what messages change, why an attack is
 * refused, a whole fight with its reward, what onlookers are told, and what a new day does with
 * rankings and unclaimed rewards. Some tests feed messages in by hand to reach a state exactly;
 * others let the server side of the game answer and move its clock. The order of steps within a
 * test matters, since each one builds on the state left by the step before.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { LEFT } from '#activities/sample';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { amountsOf } from '#core/goods/enough';
import { rankingOf } from '#core/ranks/world';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { UIConst } from '#core/tables/UIConst';
import { Deed } from '#core/tasks/deeds';
import { DateUtil } from '#core/text/DateUtil';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { mailBook } from '#server/core/mailBook';
import type { MapRoom } from '#server/core/mapRoom';
import { enterRoom } from '#server/core/rooms';
import { counted } from '#test/counted';
import { findPart } from '#test/eyes';
import { startGame } from '#test/startGame';
import type { HarmonyBoss } from '../state/HarmonyManager.ts';
import { HarmonyMsgProxy } from '../state/HarmonyMsgProxy.ts';
import { DAMAGE_UNIT, HARMONY_MAP_ID, HarmonyRank, hours, purchases, stagePreview } from './rules.ts';
import { damageStages } from './stages.ts';
import world from './world.ts';

/**
 * Both tables use the same key, so they get short names: Tell for what the server says, Ask for
 * what the client sends.
 */
const { HarmonyMsgProxy: Tell } = Incoming;
const { HarmonyMsgProxy: Ask } = Outgoing;

// One test replaces the midnight of DateUtil; without this the next ones would run with that false
// day.
beforeEach(() => vi.restoreAllMocks());

it('keeps what a message leaves out, and shows damage in short', async () => {
  const game = await startGame();
  const { harmony } = App;
  const heard: string[] = [];
  for (const event of [GEvent.HARMONY_RB, GEvent.HARMONY_PANEL_INFO, GEvent.HARMONY_RED_BAG])
    DispatcherManager.addListener(event, () => heard.push(event));
  game.receive(Tell.harmonySelfMsg, { count: 4, redBagStatus: 1 });
  // A null leaves the count at 4, and as the status of the red bag isn't in this message,
  // HARMONY_RB is heard only once.
  game.receive(Tell.harmonySelfMsg, { count: null });
  expect([harmony.dsaInfo.count, harmony.dsaInfo.isGet, heard]).toEqual([
    ...[4, 1, [GEvent.HARMONY_RB, GEvent.HARMONY_PANEL_INFO, GEvent.HARMONY_PANEL_INFO]],
  ]);
  game.receive(Tell.harmonySendRed, { status: 1, uid: 7, n: 'Li', s: 2, v: null });
  expect([harmony.kingUid, harmony.sender]).toEqual([7, '{"n":"Li","s":2,"v":null}']);
  expect([purchases(0), purchases(7)]).toEqual([
    { limit: 0, price: 50 },
    { limit: 2, price: 50 },
  ]);
  // Open stages by what they ask for, then the claimed ones.
  game.receive(Tell.harmonyBossUpdate, { bossstage: 5 });
  // 5 is 101 in binary, one bit for each claimed stage: 0 and 2 are claimed and go behind 1, 3 and
  // 4.
  expect(damageStages().map(({ itemIndex }) => itemIndex)).toEqual([1, 3, 4, 0, 2]);
});

it('says why nobody fights now', async () => {
  const game = await startGame();
  const [from, , blocked] = hours();
  // Puts midnight so that it is now 60 seconds after the first hour, whatever the real time of
  // day.
  vi.spyOn(DateUtil, 'curDateZero').mockReturnValue(App.clock.serverSecond - from - 60);
  await game.open(UIConst.HARMONY_BOSS);
  const boss = { id: 1, hp: 50, initHp: 300, count: 2 };
  const tips = vi.spyOn(App.msgtip, 'show');
  // Sends a boss with the given change and a refresh `left` seconds ahead, then presses attack if
  // the button is there. The answer is the start of the countdown if one is shown, else the tip.
  // Ten characters are just enough for "Revives in" and cut off the running time.
  const refusal = async (change: object, use = 1, left = 9000) => {
    App.flash.use = use;
    game.receive(Tell.harmonyBossUpdate, {
      bossInfo: { ...boss, x: App.clock.serverSecond + left, ...change },
    });
    await game.advance(100);
    tips.mockClear();
    if (findPart(game.stage, 'atkBtn')) await game.press('atkBtn');
    return findPart(game.stage, 'timeLab') ? game.textOf('timeLab')?.slice(0, 10) : tips.mock.calls[0]?.[0];
  };
  expect(await refusal({}, 0)).toBe('Choose a transformation first');
  expect(await refusal({ count: 0 })).toBe('No attacks left');
  // 50 of 300 is 16.67 percent, rounded down.
  expect(game.textOf('rateLab')).toBe('16%');
  expect(await refusal({ hp: 0 })).toBe('Revives in');
  // It rests before its refresh.
  expect(await refusal({}, 1, blocked)).toBe('Revives in');
  // The fresh player's limit is 0, so the tip comes before any dialog about the price.
  await game.press('addBtn');
  expect(tips).toHaveBeenCalledWith('Your VIP grade allows no more purchases');
});

it('is fought by gods, keeps its wounds, and pays for the damage of the day', async () => {
  const game = await startGame({ startAs: { day: 40, chapter: 300, family: 5 } as never });
  const { harmony } = App;
  App.flash.use ||= 1;
  expect(harmony.checkHarmonyBtn()).toBe(true);
  await game.open(UIConst.HARMONY_BOSS);
  await game.advance(500);
  // Kept from before the fight, to see at the end that the boss has not been healed.
  const life = harmony.bossInfo?.hp ?? 0;
  await game.press('atkBtn');
  await game.until(() => App.scene.mapId === HARMONY_MAP_ID, 'the boss');
  await game.advance(4000);
  expect([harmony.bossInfo?.count, App.scene.isHarmonyCopy()]).toEqual([3, true]);
  await game.press('mvpBtn');
  // It counts with each blow, also for whoever leaves before the end.
  await game.advance(5000);
  // Asks for the damage in the middle of the fight, without waiting for its end.
  HarmonyMsgProxy.sendHarmonyBoss(1);
  await game.advance(200);
  expect(harmony.damage).toBeGreaterThan(0);
  // What the ranking of the fight says is counted already.
  expect(damageStages()[0].curr / harmony.damage).toBeLessThan(1.5);
  // Waits for the closing dialog, at most 80 seconds of game time; a dialog that fails to come
  // shows up in the press further down.
  for (let i = 0; i < 80 && !findPart(game.stage, 'confirmBtn'); i++) await game.advance(1000);
  expect(harmony.damage).toBeGreaterThan(100_000_000);
  expect(counted(Deed.BOSS)).toBe(1);
  expect(App.rank.getData(RankType.boss_damage)?.list[0]?.head).toBeGreaterThan(0);
  await game.press('confirmBtn');
  for (let i = 0; i < 30 && !App.ui.getUIById(UIConst.HARMONY_BOSS); i++) await game.advance(500);
  await game.advance(1500);
  // Inside the map the count was still 3; back on the page the attack is used up and 2 remain.
  expect([harmony.bossInfo?.count, (harmony.bossInfo?.hp ?? 0) < life]).toEqual([2, true]);
  await game.press('stageBtn');
  await game.press('itemList.0.getBtn');
  // Row 0 asks for stage 1, and the lowest bit of bossstage is set afterwards.
  expect(game.sent).toContainEqual([Ask.sendHarmonyBossStage, 1]);
  await game.advance(300);
  expect(harmony.bossstage).toBe(1);
  expect(game.warnings).toEqual([]);
});

it('shows whoever looks on how it stands with the boss while others fight it', async () => {
  const game = await startGame({ startAs: { day: 40, chapter: 300 } });
  const friend = await game.friend();
  const passer = await game.friend({}, 'Reed');
  App.flash.use ||= 1;
  await game.open(UIConst.HARMONY_BOSS);
  await game.advance(500);
  const before = App.harmony.bossInfo!;
  // The friend enters the room on the server side, so his blows need no second screen.
  const room = enterRoom(friend.player, HARMONY_MAP_ID, 0, 0) as MapRoom;
  // Hits for a share of the full life and gives the message 300 milliseconds to arrive.
  const strike = async (share: number) => {
    room.hit(friend.player, 10 * HARMONY_MAP_ID + 1, 1, share * before.initHp);
    await game.advance(300);
  };
  await strike(0.2);
  // A fifth of the life is struck off; asking for a little less, 0.15, leaves room for differences
  // in the count.
  expect(App.harmony.bossInfo!.hp).toBeLessThan(before.hp - 0.15 * before.initHp);
  expect(game.textOf('rankNLab')).toContain(friend.player.name);
  // The server may have begun anew meanwhile, and then knows of nobody who looks on.
  game.sent.length = 0;
  await game.loseConnection();
  expect(game.sent).toContainEqual([Ask.sendHarmonyBoss, 1]);
  // On the road nobody needs its wounds, but all hear when it is down, and when it is back.
  const life = () => passer.told<{ bossInfo: HarmonyBoss }>(Tell.harmonyBossUpdate)?.bossInfo.hp;
  // The passer hasn't opened the page: the blow before told him nothing, and his last news is
  // still the life from the start.
  expect(life()).toBe(before.hp);
  await strike(1);
  expect(life()).toBe(0);
  expect([game.part('atkBtn'), game.textOf('timeLab')]).toEqual([
    undefined,
    expect.stringContaining('Revives in'),
  ]);
  // Half an hour and one second, given in milliseconds; by then the boss is back.
  game.player.game.moveBy(1_801_000);
  await game.advance(300);
  expect(life()).toBeGreaterThan(0);
});

it('ranks nobody lower than by a fight of the day in which all have seen him', async () => {
  const game = await startGame({ startAs: { chapter: 300, day: 20 } });
  const server = game.world.game;
  // Moves the server to one minute after today's first hour, forwards or backwards, because the
  // room needs an open fight.
  server.moveBy(1000 * (server.clock.today() + hours()[0] + 60 - server.clock.second()));
  const { player } = await game.friend();
  const room = enterRoom(player, HARMONY_MAP_ID, 0, 0) as MapRoom;
  // Gives the others in the room time to do damage that can be compared.
  await game.advance(50_000);
  const seen = room.ranking(player).list.filter(({ uid }) => uid !== player.id);
  const { list } = rankingOf(player, HarmonyRank.PERSONS);
  expect(seen).toHaveLength(3);
  // The score of the fight may have a fraction, so it is rounded down before it is held against
  // the ranking of the day.
  for (const { uid, score = 0 } of seen)
    expect(list.find((one) => one.uid === uid)?.score).toBeGreaterThanOrEqual(Math.floor(score));
});

it('remembers over night who was best', async () => {
  const game = await startGame({ startAs: { day: 40, chapter: 300 } });
  const { player, advance } = game;
  const absent = await game.friend();
  // Both get their damage written straight into their records, with the player 5 units ahead, so
  // no fight is needed to know who was best.
  for (const [one, units] of [
    [player, 60],
    [absent.player, 55],
  ] as const)
    one.slice('harmonyBoss', () => ({ damage: 0 })).damage = units * DAMAGE_UNIT;
  absent.leave();
  const bestOf = (ranking: string) => world.rankings?.[ranking](player).list[0]?.uid;
  // One minute after the next midnight.
  const morning = dayStart(player.game.clock.second()) + DAY_SECONDS + 60;
  player.game.moveBy((morning - player.game.clock.second()) * 1000);
  await advance(2000);
  expect(bestOf(HarmonyRank.LAST)).toBe(player.id);
  // The damage of yesterday has moved to the last round and no longer counts for the new day.
  expect(bestOf(HarmonyRank.PERSONS)).not.toBe(player.id);
  // Neither does he lead who has stayed away since.
  expect(bestOf(HarmonyRank.PERSONS)).not.toBe(absent.player.id);
});

it('sends by mail what the damage of a day has brought and nobody has fetched, once', async () => {
  const { player, advance } = await startGame({ startAs: { day: 40, chapter: 300 } });
  // Six units reach the stage that asks for 5. The first stage is claimed by message right after,
  // so that it has nothing left to send.
  player.slice('harmonyBoss', () => ({ damage: 0 })).damage = 6 * DAMAGE_UNIT;
  HarmonyMsgProxy.sendHarmonyBossStage(1);
  await advance(300);
  // Two new days in a row: the second must not send the same reward again.
  for (let day = 0; day < 2; day++) world.newDay?.(player);
  const letters = mailBook(player).mails.filter(({ title }) => title === LEFT.title);
  // One letter, with the goods of target 5 and nothing from the stage that was claimed.
  expect(letters.map(({ goods }) => goods)).toEqual([
    amountsOf(TemplateManager.getPreviewByKey(stagePreview(5))),
  ]);
});
