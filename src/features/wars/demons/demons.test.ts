/*
 * Checks the week's phases and the odds as plain functions first, then plays the siege and the war
 * through a started game. Each played test picks its situation with the `ark` value passed to
 * `defender`: '0' finds the siege on, '1' finds supports open, '2' finds the war on with the
 * player ranked. The client is driven by pressing parts and advancing time, while the server's
 * room and players are reached directly to force what would take too long, such as the end of an
 * hour. The spies on shared objects are undone before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { Button } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { MapMsgProxy } from '#scene/MapMsgProxy';
import type { MapSharedObiter } from '#scene/observers/MapSharedObiter';
import { NOT_ADMITTED } from '#scene/waitingFight';
import type { Fighter } from '#server/core/mapFighters';
import type { RoomRow } from '#server/core/mapRoom';
import { roomOf, warOf } from '#server/core/rooms';
import { findPart } from '#test/eyes';
import { isLeft } from '#test/leftGoods';
import { startGame } from '#test/startGame';
import { GUST } from '../../beasts/control-soul/sample.ts';
import { familyOf, kin, release } from '../../family/state/sample/families.ts';
import { Op } from '../fairyland/rules.ts';
import { isOn, mondayOf, Phase, phaseTimes } from './phases.ts';
import { campOf, familyBonus, inspireBonus, oddsOf, WAVE_PREVIEW } from './rules.ts';
import { mayClaimWave } from './waveSteps.ts';

const { DemonsInvadeMsgProxy: Tell } = Incoming;
const { FairylandMsgProxy: AskFairyland } = Outgoing;
/**
 * The cast lets this small object pass as `startAs` whatever its declared type is, so the compiler
 * will not report a misspelt field here.
 */
const defender = (ark: string) => ({ day: 20, chapter: 100, family: 10, ark }) as never;

// `App` and `TemplateManager` are shared by all tests here, so a spy left on them would leak into
// the next one.
beforeEach(() => vi.restoreAllMocks());

it('divides the week', () => {
  const monday = mondayOf(1_790_000_000);
  // Seconds after Monday's midnight, in the order `phaseTimes` reads them: siege Thursday 20:00 to
  // 21:00, war Friday 20:00 to 21:00, weekend worship from Saturday 0:00 to the week's end, siege
  // news from Thursday 12:00, war news from Friday 12:00. For example, 331,200 is 3 days and 20
  // hours.
  const offsets = [331_200, 334_800, 417_600, 421_200, 432_000, 604_800, 302_400, 388_800];
  // Days count from 1 for Monday and hours may be fractions: `at(4, 20.5)` is Thursday 20:30.
  const at = (day: number, hour: number) => monday + (day - 1) * DAY_SECONDS + hour * 3600;
  const phasesAt = (now: number, more: object = {}) =>
    Object.values(Phase)
      .filter((phase) => isOn(phase, { now, offsets, ...more }))
      .sort();
  expect(phasesAt(at(4, 20.5))).toEqual([Phase.SIEGE]);
  // The seconds at which something begins or ends belong to neither.
  expect(phasesAt(at(4, 20))).toEqual([]);
  // The second that closes the siege also opens the supports, and both comparisons in `isOn` are
  // strict, so nothing is on.
  expect(phasesAt(at(4, 21))).toEqual([]);
  expect(phasesAt(at(5, 12))).toEqual([Phase.SUPPORT]);
  // Siege news would still be within their day, but `isOn` cuts them off at the siege's end on
  // Thursday 21:00. War news last until the war's end.
  expect(phasesAt(at(5, 12.5), { isNew: true })).toEqual([Phase.WAR_NEWS, Phase.SUPPORT]);
  expect(phasesAt(at(5, 20.5))).toEqual([Phase.WAR]);
  // Worship has two windows: on the weekend it runs from Saturday to the week's end, on other days
  // from Monday to Thursday noon.
  expect(phasesAt(at(7, 9))).toEqual([Phase.WORSHIP]);
  expect(phasesAt(at(2, 9))).toEqual([Phase.WORSHIP]);
  // A war that the server has moved keeps its length; one of last week counts for nothing.
  const moved = at(3, 20);
  // Only the start is moved, here to Wednesday 20:00. The length stays the configured difference
  // of 3600 seconds.
  expect(phaseTimes(Phase.WAR, { now: at(1, 1), offsets, moved })).toEqual([moved, moved + 3600]);
  expect(phaseTimes(Phase.WAR, { now: at(1, 1), offsets, moved: monday - 5 })).toEqual([
    at(5, 20),
    at(5, 21),
  ]);
});

it('reckons odds and bonuses', async () => {
  await startGame();
  // Places 1 and 4 are red, 2 and 3 are blue.
  const odds = (...caps: number[]) =>
    [1, 2].map((camp) =>
      oddsOf(
        camp,
        caps.map((cap) => ({ cap })),
      ),
    );
  // Red has 2000 and blue 1000. Red pays 1 + 0.5 ** 0.33, about 1.795, cut to 1.79; for blue 2 **
  // 0.33 exceeds 1 and is capped, which gives 2.
  expect(odds(2000, 1000)).toEqual([1.79, 2]);
  expect(odds(500, 500)).toEqual([2, 2]);
  // A camp without an opponent pays back just the stake, and a camp whose total is 0 has no odds
  // at all.
  expect(odds(500, 0)).toEqual([1, 0]);
  expect(odds()).toEqual([0, 0]);
  // The player himself does not count, so one member adds nothing. Four members add no more than
  // two, because the configured maximum is reached.
  expect([0, 1, 2, 4].map(familyBonus)).toEqual([0, 0, 50, 50]);
  expect(inspireBonus(3)).toBe(150);
});

it('holds the ark with the family, wave after wave', async () => {
  const game = await startGame({ startAs: defender('0') });
  const { demonsInvade: ark } = App;
  expect([ark.getTypeStatus(Phase.SIEGE), ark.isDoFamilyDelete()]).toEqual([true, true]);
  await game.open(UIConst.DEMONS_INVADE);
  await game.advance(500);
  await game.press('goBtn');
  await game.until(() => App.scene.mapId === StaticData.DEMONS_INVADE_MAP_ID, 'the ark');
  await game.advance(2000);
  const { pveInfo } = ark;
  expect([pveInfo.curLevel, pveInfo.maxNum, pveInfo.familyNum > 1]).toEqual([1, 3, true]);
  // Read before the inspiration, so that the bonus for relatives, which is already in it, drops
  // out of the difference below.
  const bonus = App.player.playerAttrsInfo.hurtadd;
  await game.press('privateInspireBtn');
  await game.press('inspireBtn');
  await game.advance(300);
  // This matches one inspiration: `inspireBonus(1)` is 50 percent, which the map's `hurtAdd`
  // multiplies by 10.
  expect(App.player.playerAttrsInfo.hurtadd - bonus).toBe(500);
  // Waves fall in game time, so the loop advances by seconds and stops at wave 6. The limit of 90
  // keeps a stuck fight from looping forever.
  for (let i = 0; i < 90 && pveInfo.curLevel < 6; i++) await game.advance(1000);
  // What five waves bring waits already.
  expect([pveInfo.curLevel, ark.info.wave, mayClaimWave()]).toEqual([6, 5, true]);

  // The hour is over.
  const room = roomOf(game.player) as unknown as { endsAt: number; row: RoomRow };
  // A time long past makes the room end without waiting out the hour.
  room.endsAt = 1;
  for (let i = 0; i < 10 && !findPart(game.stage, 'countLab'); i++) await game.advance(500);
  // The wave still being fought does not count as cleared.
  expect(game.textOf('countLab')).toBe(`Waves cleared: ${pveInfo.curLevel - 1}`);
  expect(ark.pveRank.some(({ name }) => name === App.playerVo.name)).toBe(true);
  await game.advance(14_000);
  expect([App.scene.mapId === StaticData.DEMONS_INVADE_MAP_ID, ark.info.status2]).toEqual([false, 1]);

  // The week ends, and nobody has fetched it: something that nothing else leaves. A relative comes back days later.
  const { getPreviewByTypeId } = TemplateManager;
  // The mocked preview below uses the step's place as the count. Five waves reach only the first
  // step, hence one piece.
  const reward = { tid: GUST, count: 1 };
  vi.spyOn(TemplateManager, 'getPreviewByTypeId').mockImplementation((type, index) =>
    type === WAVE_PREVIEW ? `${reward.tid},${index}` : getPreviewByTypeId(type, index),
  );
  const relative = (await game.friend()).player;
  kin(relative).family = kin(game.player).family;
  // He must be gone before the week turns, so that his reward can only reach him when he connects
  // again.
  game.world.game.left(relative);
  // Whoever is sent away takes along what he has held.
  const former = (await game.friend({}, 'Morning Drum')).player;
  kin(former).family = kin(game.player).family;
  // Leaving the family settles his claim at once, while the week is still running.
  release(game.player, familyOf(game.player)!, former.id);
  expect(isLeft(former, reward)).toBe(true);
  game.world.game.left(former);
  // The two best of the realm lead the camps, and one of them wins.
  const heroes = [game.player, relative];
  // Reporting the strikes straight to the room's handler puts both players into the ranking
  // without a fight. The casts allow objects that hold just the fields given here.
  for (const player of heroes)
    room.row.struck?.(player, { player } as never, { attr: { maxhp: 1 } } as never, 1000, 1000);
  const { clock } = game.world.game;
  // Moves to the coming Monday's midnight. The difference is in seconds and `moveBy` takes
  // milliseconds.
  game.world.game.moveBy((mondayOf(clock.second()) + 7 * DAY_SECONDS - clock.second()) * 1000);
  await game.advance(1000);
  // The new week starts with no waves held, and the unclaimed reward of the old one has been left
  // for the player.
  expect([ark.info.wave, isLeft(game.player, reward)]).toEqual([0, true]);
  // He is worshipped in the new week, too, in which he has done nothing yet.
  expect([ark.info.status, heroes.map(({ id }) => id)]).toEqual([
    1,
    expect.arrayContaining([ark.worshipObj.uid]),
  ]);
  game.world.game.moveBy(3 * DAY_SECONDS * 1000);
  // Connecting is what hands the relative his reward. The connection is a dummy whose `send` and
  // `close` do nothing.
  game.world.game.connect(game.world.game.players.issueKey(relative), { send: () => {}, close: () => {} });
  expect(isLeft(relative, reward)).toBe(true);
  expect(game.warnings).toEqual([]);
});

it('leads home whoever was without connection when the hour was over', async () => {
  const game = await startGame({ startAs: defender('0') });
  App.scene.enter(StaticData.DEMONS_INVADE_MAP_ID);
  await game.advance(5000);
  await game.loseConnection(async () => {
    // The hour ends while the client is cut off, so it cannot hear of it and has to find its way
    // home after reconnecting.
    (roomOf(game.player) as unknown as { endsAt: number }).endsAt = 1;
    await game.advance(2000);
  });
  await game.advance(8000);
  expect(App.scene.mapId).toBe(App.scene.getMapIdByChapter());
});

it('lets whoever has fallen and lost the connection fight on, against the wave that his family has come to', async () => {
  const game = await startGame({ startAs: defender('0') });
  const friend = await game.friend();
  // Both must share a family to defend the same ark.
  kin(friend.player).family = kin(game.player).family;
  App.scene.enter(StaticData.DEMONS_INVADE_MAP_ID);
  friend.does(() => MapMsgProxy.mapEnter(StaticData.DEMONS_INVADE_MAP_ID, 0, 0));
  await game.advance(5000);
  const room = roomOf(game.player) as unknown as { fighters: Map<number, Fighter>; foes: { id: number }[] };
  const own = room.fighters.get(game.player.id)!;
  // With one life left the next hit fells him, so the loop below is short.
  own.life = 1;
  for (let i = 0; i < 40 && own.life > 0; i++) await game.advance(1000);
  // Remembered to prove later that a foe from before the break does not linger on the client's
  // map.
  const [before] = room.foes;
  await game.loseConnection(() => game.advance(12_000));
  // Read only after the connection is back, so the later growth shows that he deals damage again,
  // not what happened during the break.
  const { damage } = own;
  await game.advance(8000);
  const { roleDict, _nodeDict: bosses } = App.scene.scene!.obiter as unknown as MapSharedObiter & {
    _nodeDict: object;
  };
  // The old foe must be gone and the relative visible, which shows that the map was rebuilt from
  // the room's present state.
  expect([Object.keys(bosses).includes(String(before.id)), friend.player.id in roleDict]).toEqual([
    false,
    true,
  ]);
  expect(own.damage).toBeGreaterThan(damage);

  // Whoever is sent away meanwhile goes home.
  release(game.player, familyOf(game.player)!, friend.player.id);
  expect([roomOf(friend.player), friend.heard.some(([id]) => id === NOT_ADMITTED)]).toEqual([
    undefined,
    true,
  ]);
});

it('takes supports for a camp while the odds are open', async () => {
  const game = await startGame({ startAs: defender('1') });
  const { info } = App.demonsInvade;
  await game.open(UIConst.DEMONS_INVADE, 1);
  await game.advance(500);
  const tips = vi.spyOn(App.msgtip, 'show');
  await game.press('supprtBtn1');
  await game.advance(300);
  // One support now stands on red, and four remain.
  expect([tips.mock.calls.at(-1)?.[0], info.myRed, info.canCount]).toEqual(['Placing your support…', 1, 4]);
  const odds = App.demonsInvade.getOddsNum(1);
  expect(odds).toBeGreaterThan(1);
  // The label reckons with a stake of 1000: odds of 1.79 would read as 1,790.
  const payout = Math.trunc(1000 * odds).toLocaleString('en-US');
  expect(game.textOf('rewardLab1')).toContain(`Payout ${payout} (odds ${odds})`);
  // Fed in as a server message, so the supports need not be used up one by one.
  game.receive(Tell.demonsIPlayer, { canCount: 0 });
  await game.advance(100);
  await game.press('supprtBtn2');
  // Nothing was sent, so the client itself refuses when no supports are left.
  expect([tips.mock.calls.at(-1)?.[0], game.sent]).toEqual(['No supports left', []]);
});

it('leads who is ranked into the war', async () => {
  const game = await startGame({ startAs: defender('2') });
  const { demonsInvade: war } = App;
  // Being ranked matters here: an `order` of 0 would keep the war from lighting the red point.
  expect([war.info.order! > 0, RedPointUtils.checkDemonsInvadePvpRedPoint()]).toEqual([true, true]);
  await game.open(UIConst.DEMONS_INVADE, 1);
  await game.advance(500);
  const tips = vi.spyOn(App.msgtip, 'show');
  await game.press('supprtBtn1');
  expect(tips.mock.calls.at(-1)?.[0]).toBe('Supports are closed during the war');
  const match = AskFairyland.sendFairylandMatchingInfo;
  await game.press('goBtn');
  expect(game.sent).toContainEqual([match, Op.START, 3]);
  await game.advance(300);
  expect([game.textOf('beginTLab'), (game.part('goBtn') as Button).label]).toEqual([
    'Matching... 0s',
    'Cancel',
  ]);
  // The same button cancels while matching runs. It is then pressed once more to show that a new
  // search can follow a cancelled one.
  await game.press('goBtn');
  expect(game.sent).toContainEqual([match, Op.CANCEL, 3]);
  await game.advance(300);
  await game.press('goBtn');
  // Finding an opponent takes game time, so up to 40 seconds are allowed before the map must have
  // changed.
  for (let i = 0; i < 40 && App.scene.mapId !== StaticData.DEMONS_INVADE_PVP_MAP_ID; i++)
    await game.advance(1000);
  expect(App.scene.mapId).toBe(StaticData.DEMONS_INVADE_PVP_MAP_ID);
  // He fights for the camp under which he is listed.
  expect(warOf(game.player)?.warriors.get(game.player.id)?.side).toBe(campOf(war.info.order!));
});
