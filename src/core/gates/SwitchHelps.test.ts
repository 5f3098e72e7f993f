/*
 * Drives SwitchHelps against a hand-made player and compares two logs: the notices told and the
 * screens opened. Each test changes the player's records, the switches or the contributed
 * features, calls a way to a screen, and reads what arrived in the logs. The logs and the player
 * are shared by the tests, so the hook before each one empties the logs and puts back chapter,
 * opening time and rebirth records.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import en_us from '#content/texts/en_us';
import { provide } from '#core/App';
import { collectFeatures } from '#core/contributions';
import { $configDataInit } from '#core/data/configDataInit';
import { TemplateManager } from '#core/data/TemplateManager';
import { UIManager } from '#core/screens/UIManager';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ClockManager } from '#core/time/ClockManager';
import { SwitchHelps } from './SwitchHelps.ts';

/**
 * Milliseconds, the unit in which openServerTime is set from serverTime below.
 */
const DAY = 86_400_000;
const told: string[] = [];
/**
 * One entry for each call of UIManager.open, holding its whole argument list.
 */
const opened: unknown[][] = [];
const player = {
  playerVo: { chapter: 1, grade: 1, openServerTime: 0 },
  player: { turnupInfo: { grade: 0 }, revolveLifeInfo: { grade: 0, turnupNum: 0 }, totalCap: 0 },
  vip: { vipInfo: { vipGrade: 0 } },
  family: { info: { isJoin: false } },
  msgtip: { show: (text: string) => told.push(text) },
};

Language.init(en_us);

beforeEach(() => {
  // Emptied in place, because the notice function and the spy hold on to these very arrays.
  told.length = 0;
  opened.length = 0;
  // Each service hands out the same record on every ask, so a test can change a field later and
  // the gates see it.
  provide(Object.fromEntries(Object.entries(player).map(([name, record]) => [name, () => record])));
  collectFeatures({});
  TemplateManager.set({});
  $configDataInit(undefined);
  player.playerVo.chapter = 1;
  // A hundred days back, so that day gates with a lower need stand open unless a test moves the
  // date.
  player.playerVo.openServerTime = ClockManager.instance.serverTime - 100 * DAY;
  Object.assign(player.player, { revolveLifeInfo: { grade: 0, turnupNum: 0 }, turnupInfo: { grade: 0 } });
  // push returns the new length, which is above 0, so the replaced open records the call and
  // answers true.
  vi.spyOn(UIManager.instance, 'open').mockImplementation((...values) => opened.push(values) > 0);
});
afterEach(() => vi.restoreAllMocks());

/**
 * Adds to the switches already on: the battleship test turns on 1041, then 1088, and needs both
 * for its last step.
 */
const switchOn = (...ids: number[]) =>
  TemplateManager.changeSwitches(Object.fromEntries(ids.map((id) => [id, { grade: 1 }])));

test('the first closed gate tells why, and no further one is asked', () => {
  SwitchHelps.openStoreFrame(1);
  expect(told).toEqual([Language.getString('public044', StaticData.STORE_CH)]);
  player.playerVo.chapter = StaticData.GEM_CH;
  SwitchHelps.openStoreFrame(1);
  expect(opened).toEqual([[UIConst.STORE, 1]]);
  expect(told).toHaveLength(1);
});

test('a switch counts within its time only', () => {
  // In seconds, the unit of a switch's start and end. Switch 3 spans now, 2 starts 100 seconds
  // later, 4 ended a second ago, and 5 was never set.
  const now = ClockManager.instance.serverSecond;
  TemplateManager.changeSwitches({
    1: { grade: 0 },
    2: { grade: 0, start: now + 100 },
    3: { grade: 0, start: now - 100, end: now + 100 },
    4: { grade: 0, end: now - 1 },
  });
  expect([1, 2, 3, 4, 5].map((id) => SwitchHelps.isopen(id))).toEqual([true, false, true, false, false]);
  TemplateManager.changeSwitches({ 1: null });
  expect(SwitchHelps.isopen(1)).toBe(false);
});

// Four calls, each stopped one gate further on: switch 1041, the day, switch 1088, then the
// family.
test('the battleship asks switch, day, switch and family in this order', () => {
  SwitchHelps.openBattleshipFrame();
  switchOn(1041);
  player.playerVo.openServerTime = ClockManager.instance.serverTime;
  SwitchHelps.openBattleshipFrame();
  player.playerVo.openServerTime -= 100 * DAY;
  SwitchHelps.openBattleshipFrame();
  switchOn(1088);
  SwitchHelps.openBattleshipFrame();
  const closed = Language.getString('public066');
  const tooEarly = Language.getString('public082', StaticData.BATTLESHIP_DAY);
  expect(told).toEqual([closed, tooEarly, closed, Language.getString('dragoncraft52')]);
  expect(opened).toEqual([]);
});

test('screens ask for chapter, realm and rebirth turn; a feature may waive the chapter of the realm screen', () => {
  StaticData.FRAME_RELIFE_CHECK[UIConst.TURNPALL] = 2;
  expect(SwitchHelps.openFrameCheck(UIConst.TURNPALL)).toBe(false);
  collectFeatures({ '/src/features/x/feature.ts': { waivers: { checkMount: () => true } } });
  player.player.revolveLifeInfo.grade = 3;
  expect(SwitchHelps.openFrameCheck(UIConst.TURNPALL)).toBe(false);
  // Grade 4 is the first of turn 2, so grade 3 still falls short of the need set above.
  player.player.revolveLifeInfo.grade = 4;
  expect(SwitchHelps.openFrameCheck(UIConst.TURNPALL)).toBe(true);
  expect(told).toEqual([Language.getString('public044', StaticData.TURNUP_CH), Language.getString('412', 2)]);
});

test('a VIP grade opens the flash before its day and realm', () => {
  switchOn(1126);
  // Day 1000 and realm 12; the server is about 100 days old, so the day gate is the first to
  // refuse.
  TemplateManager.setConfigValue('OVERCOME_DISASTER_OPEN', '1000,12,6');
  SwitchHelps.openFlaash(1);
  player.vip.vipInfo.vipGrade = StaticData.FLASH_VIP;
  SwitchHelps.openFlaash(1);
  expect(told).toEqual([Language.getString('public082', 1000)]);
  expect(opened).toEqual([[UIConst.FLASH, 1]]);
});
