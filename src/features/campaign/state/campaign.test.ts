/*
 * Checks how campaign state answers the server and the player, on a game started afresh before
 * each test. Messages go in through game.receive under their number, and the tests then read the
 * manager's lists, the team record and the events raised. The tests of a fight's end call
 * resultCamp directly and watch which popup opens and when the player is led home. Time passes
 * through game.advance, so countdowns are checked to the second. The last test replaces the whole
 * campaign service with a plain object.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { arenaMap } from '#content/maps';
import { App, provide } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { enterMap } from '#scene/enterMap';
import type { MapData } from '#scene/MapData';
import { chapterBossMapId } from '#scene/mapIds';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import type { CampaignManager } from './CampaignManager.ts';
import type { ResultsCpFrame } from './results/ResultsCpFrame.ts';

let game: TestGame;
/**
 * Taken before each test. A test that starts a second game doesn't renew it, and goes through
 * App.campaign instead.
 */
let campaign: CampaignManager;

beforeEach(async () => {
  game = await startGame();
  campaign = App.campaign;
});

/** Bosses as the template files hold them. */
const table = (...rows: { tid: number; [field: string]: unknown }[]) =>
  Object.fromEntries(rows.map((row) => [row.tid, { name: 'Boss', ...row }]));

/** The events that are raised while something runs, with what a screen would read then. */
function eventsOf<T>(names: readonly string[], read: () => T, run: () => void): [string, T][] {
  const heard: [string, T][] = [];
  // The pairs are kept because removal needs the same function that was added. Reading inside the
  // listener catches the state at the moment of the event, not after the run.
  const listeners = names.map((name) => [name, () => heard.push([name, read()])] as const);
  for (const [name, listener] of listeners) DispatcherManager.addListener(name, listener);
  run();
  for (const [name, listener] of listeners) DispatcherManager.removeListener(name, listener);
  return heard;
}

describe('bosses', () => {
  it('knows what the server said before a list was first read', () => {
    // The other tables are spread in first, so that just the one under test is replaced.
    TemplateManager.set({
      ...TemplateManager.allTemplateData,
      oneboss: table({ tid: 501, atkCo: 0 }, { tid: 502, atkCo: 7 }, { tid: 503 }),
    });
    game.receive(16, [
      { tid: 502, atkno: 2, h: 900 },
      { tid: 503, atkno: 0 },
    ]);
    // Carries nothing but life for 502, so the 2 challenges told before must survive the merge.
    game.receive(16, [{ tid: 502, h: 300 }]);
    expect(campaign.getBossById(502)).toBeUndefined();
    const list = campaign.oneBossList;
    // 501 has no word from the server and an atkCo of 0, which counts as none, so the default
    // applies. For 502 the server's 2 beats the template's 7. For 503 the server's 0 is a real
    // value and must not fall back to the default.
    expect(list.map(({ type, atkno, h }) => [type, atkno, h])).toEqual([
      [5, StaticData.ONE_BOSS_NUM, 0],
      [5, 2, 300],
      [5, 0, 0],
    ]);
    // Once the list exists, a message changes the entries in place: screens that hold the list see
    // the news, and the array stays the same.
    game.receive(16, [{ tid: 501, atkno: 1, fn: 'Li' }]);
    expect([list[0].atkno, campaign.getBossById(501)?.fn]).toEqual([1, 'Li']);
    expect(campaign.oneBossList).toBe(list);
  });

  it('hears how they stand now when their screen asks', async () => {
    game = await startGame({ startAs: { level: 30 } });
    let told = 0;
    DispatcherManager.addListener(GEvent.CAMP_INFO_UPDATE, () => told++);
    CommonMsgProxy.getUiData(UIConst.BOSS);
    await game.until(() => told > 0, 'the bosses');
  });

  it('leaves a copy out for good that was switched off when the list was first read', () => {
    TemplateManager.set({
      ...TemplateManager.allTemplateData,
      mtcamp: table(
        { tid: 3, type: 8, conval: 1 },
        { tid: 1, type: 7, conval: 9 },
        { tid: 2, type: 9, conval: 4 },
      ),
    });
    // Null closes switch 1006, which drops the type 8 copy although its conval of 1 would put it
    // first. The others follow by conval, 4 before 9, not by tid.
    game.receive(80, { 1006: null });
    expect(campaign.mtcampList.map(({ tid, type }) => [tid, type])).toEqual([
      [2, 9],
      [1, 7],
    ]);
    // The list was built at the first read, so opening the switch later doesn't bring the copy
    // back.
    game.receive(80, { 1006: { grade: 0 } });
    expect(campaign.mtcampList).toHaveLength(2);
  });

  it('lists each tower by its first floor and finds any floor', () => {
    const floor = (tid: number, sonType: number, grade: number) => ({ tid, sonType, grade });
    TemplateManager.set({
      ...TemplateManager.allTemplateData,
      animalboss: table(floor(101, 1, 1), floor(102, 1, 2), floor(201, 2, 1)),
    });
    expect(campaign.animalSceneList.map(({ tid }) => tid)).toEqual([101, 201]);
    // The dictionary is keyed by sonType, then by grade: [1][2] is the second floor of the first
    // tower.
    expect([campaign.animalBossDict[1][2].tid, campaign.animalBossDict[2][1].tid]).toEqual([102, 201]);
  });

  // Multiples of 20 are the edge. 20 levels in chapter 1 count as 20, because the finished chapter
  // holds until the player moves on; in chapter 2 the same 20 count as 0. 45 in chapter 3 leaves
  // 45 % 20 = 5.
  it.each([
    [0, 1, 0],
    [7, 1, 7],
    [20, 1, 20],
    [20, 2, 0],
    [45, 3, 5],
    [40, 2, 20],
  ])('of %i season levels in chapter %i counts %i within the chapter', (p1, p2, level) => {
    campaign.seasonCopyFunnyVo = { id: 1, actData: { p1, p2 } };
    expect(campaign.seasonInfo.currLevel).toBe(level);
  });
});

describe('teams', () => {
  const team = { teamId: 8, mapId: 3, playerList: [] };
  const events = [GEvent.GOD_SPIRIT_SELF_TEAM, GEvent.GOD_SPIRIT_TEAM, GEvent.GOD_SPIRIT_EXIT];
  const state = () => [campaign.psInfo.myTeamInfo?.teamId, campaign.psInfo.isQuick];

  it('takes the own team, then one made up by the server, then the rules', () => {
    const message = { myTeamInfo: team, fakeTeam: { ...team, teamId: 9 }, teamMax: 3 };
    // Both teams come in one message, yet the first event must still show team 8. The made-up team
    // then takes its place under the id '1', not the 9 that was sent, and sets isQuick.
    expect(eventsOf(events, state, () => game.receive(930, message))).toEqual([
      [GEvent.GOD_SPIRIT_SELF_TEAM, [8, false]],
      [GEvent.GOD_SPIRIT_SELF_TEAM, ['1', true]],
      [GEvent.GOD_SPIRIT_TEAM, ['1', true]],
    ]);
    expect(campaign.psInfo).toMatchObject({ teamMax: 3, myTeamInfo: { captain: 1 } });
    expect(campaign.psInfo).not.toHaveProperty('fakeTeam');
  });

  it.each([
    ['dissolved', 11, [undefined, false], [GEvent.GOD_SPIRIT_EXIT], 1],
    ['gone, but still asked for', 19, [undefined, true], [], 1],
    ['full', 3, [8, true], [], 0],
  ])('a team that is %s', (_what, result, after, raised, invitations) => {
    // Starts with a team and isQuick set, so that a result which clears either one shows.
    Object.assign(campaign.psInfo, { myTeamInfo: team, isQuick: true });
    // Puts in the invitation of team 5, which the result below names. Result 3 alone removes it.
    game.receive(934, { 5: { ...team, teamId: 5 } });
    const heard = eventsOf(events, state, () => game.receive(931, { result, teamId: 5 }));
    expect([state(), heard.map(([name]) => name)]).toEqual([after, raised]);
    expect(Object.keys(campaign.teamInviteListDict)).toHaveLength(invitations);
  });
});

describe('the end of a fight', () => {
  // Without a template it needs no picture.
  const GOLD = 1;

  // The number after the screen is how many entries goodsList still holds. On the palace map a
  // victory opens nothing and keeps its goods; in the other rows the list ends up empty.
  it.each([
    ['a victory', 4, true, 'FightingWinFrame', 0],
    ['a victory on the palace map', 4, true, undefined, 1, StaticData.PALACE_BOSS_MAP_ID],
    ['a victory without goods', 4, false, undefined, 0],
    ['a defeat', 2, true, 'FightingLoseFrame', 0],
    ['a defeat with goods', 1, true, 'ResultsLoseFrame', 0],
    ['a defeat without goods', 1, false, undefined, 0],
    ['a defeat in the south relic', 3, true, 'ResoultSouthRelicFrame', 0],
  ])('%s', (_what, end, goods, screen, left, mapId = 5) => {
    vi.spyOn(App.scene, 'mapId', 'get').mockReturnValue(mapId);
    const popup = vi.spyOn(App.ui, 'popup');
    // The same goods twice: the palace row expects one entry, so amounts of one kind are added up.
    if (goods) {
      campaign.addCampGoods(GOLD, 5);
      campaign.addCampGoods(GOLD, 2);
    }
    campaign.resultCamp(end);
    expect(popup.mock.calls.map(([, type]) => type.name)).toEqual(screen ? [screen] : []);
    expect(campaign.goodsList).toHaveLength(left);
  });

  it('shows what a victory has brought, and leads home', async () => {
    game = await startGame({ startAs: {} });
    const home = vi.spyOn(App.scene, 'resultsReturn').mockReturnValue();
    const popup = vi.spyOn(App.ui, 'popup');
    App.campaign.addCampGoods(GOLD, 70);
    App.campaign.resultCamp(4);
    const shown = popup.mock.calls[0][2] as { won: boolean; goods: { count: number }[] };
    expect([shown.won, shown.goods.map(({ count }) => count)]).toEqual([true, [70]]);
    // The return comes ten seconds after the result: not yet at 9, once at 10.
    await game.advance(9000);
    expect(home).not.toHaveBeenCalled();
    await game.advance(1000);
    expect(home).toHaveBeenCalledOnce();
  });

  it.each([
    ['a defeat', 2],
    ['a victory', 4],
  ])('calls nobody back from the fight that follows %s', async (_what, end) => {
    App.scene.$enter({ data: arenaMap(900_001, 5) as MapData });
    App.campaign.addCampGoods(GOLD, 70);
    App.campaign.resultCamp(end);
    App.scene.$enter({ data: arenaMap(900_002, 5) as MapData });
    // Longer than the ten seconds of the countdown, so a return left over from the first map would
    // have fired by now.
    await game.advance(15_000);
    expect(App.scene.mapId).toBe(900_002);
  });

  it.each([
    ['shows a victory once the player has closed his bag', 4, true],
    ['shows a defeat once the player has closed his bag', 2, true],
    ['leads home behind the bag whoever has left', 4, false],
  ])('%s', async (_, end, reads) => {
    game = await startGame({ startAs: { chapter: 30 } });
    const mapId = chapterBossMapId(30);
    App.scene.enter(mapId);
    await game.until(() => App.scene.mapId === mapId, 'the map');
    await game.open('BagFrame');
    game.tap('countLab');
    App.campaign.addCampGoods(GOLD, 70);
    App.campaign.resultCamp(end);
    // While the bag is open the result stays hidden and the player stays on the map.
    await game.advance(5000);
    expect([findPart(game.stage, 'confirmBtn'), App.scene.mapId]).toEqual([undefined, mapId]);
    if (reads) {
      game.tap('closeBtn');
      await game.advance(1000);
      game.tap('confirmBtn');
    } else await game.advance(60_000);
    await game.advance(1000);
    expect([App.scene.mapId, App.ui.hasUI('BagFrame')]).toEqual([App.scene.getMapIdByChapter(), !reads]);
  });

  it('shows a couple how long their level stays on show, from the first moment on', async () => {
    game = await startGame({ startAs: {} });
    const home = vi.spyOn(App.scene, 'resultsReturn').mockReturnValue();
    const result = await game.open<ResultsCpFrame>(UIConst.CP_RESULTS);
    expect(result.confirmBtn.label).toBe(Language.getString('fightingwin001', 10));
    await game.advance(10_000);
    expect([App.ui.hasUI(UIConst.CP_RESULTS), home.mock.calls.length]).toEqual([false, 1]);
  });

  it('shows the beaten where to grow stronger', async () => {
    game = await startGame({ startAs: { chapter: 30 } });
    const [copy] = App.campaign.mtcampList;
    const mapId = copy.templateInfo?.mapid ?? 0;
    // Names the campaign screen as the one to come back to, which the way to the role screen must
    // override.
    enterMap(mapId, { back: [UIConst.CAMPAIGN] });
    await game.until(() => App.scene.mapId === mapId, 'the map');
    App.campaign.resultCamp(2);
    await game.advance(1500);
    game.tap('gearBtn');
    await game.advance(3000);
    expect(App.scene.mapId).not.toBe(mapId);
    await game.until(
      () => (App.ui.getUIById(UIConst.ROLE) as TabFrame | undefined)?.currView,
      'the way there',
    );
    // What the player came from would lie over it.
    expect([UIConst.ROLE, UIConst.CAMPAIGN].map((id) => App.ui.hasUI(id))).toEqual([true, false]);
  });
});

it('lights bosses that can be attacked now', async () => {
  await startGame({ startAs: { chapter: 30, level: 90 } });
  const now = App.clock.serverSecond;
  // Meets the level, 90 against 80, and its atktime lies two seconds back. The tale list gets a
  // copy, so later changes to this object don't reach it.
  const boss = { templateInfo: { con: 1, conval: 80 }, h: 5, atktime: now - 2, atkno: 1 };
  const ask = RedPointUtils.checkBossRedPoint;
  const bosses = { oneBossList: [boss], taleBossList: [{ ...boss }], mtcampList: [], taleNum: 0 };
  provide({ campaign: () => bosses as never });
  // The tale boss is just as ready, but taleNum is 0, so kind 2 stays dark. Without a kind, one
  // lit list is enough.
  expect([ask(1), ask(2), ask()]).toEqual([true, false, true]);
  // One second past atktime is still too early; two are enough.
  boss.atktime = now - 1;
  expect([ask(1), ask()]).toEqual([false, false]);
  bosses.taleNum = 1;
  expect([ask(2), ask()]).toEqual([true, true]);
  // Ready in time again, but 91 is above the player's level of 90.
  Object.assign(boss, { atktime: now - 2, templateInfo: { con: 1, conval: 91 } });
  expect(ask(1)).toBe(false);
});
