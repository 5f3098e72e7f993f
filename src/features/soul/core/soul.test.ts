/*
 * Checks what the client makes of its souls through `App.soul`. The first tests set the state by
 * hand and ask the questions that views ask. The later ones feed in server messages and look at
 * what is merged, kept or dropped. A game is started before each test, and a few templates are put
 * in for suits, guides and rises.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { upgradeId } from '#content/define';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { startGame, type TestGame } from '#test/startGame';

const { SOUL_GUIDE, SOUL_GUIDE_SUIT, SOUL_UP } = MasterType;
const TOKEN = 301_901_601;
/**
 * Places 1 to 3 stand for the guides 41 to 43, which is how `gradeDic` names them below.
 */
const guide = (place: number) => upgradeId(SOUL_GUIDE, 40 + place, 1);
const SUIT = upgradeId(SOUL_GUIDE_SUIT, 31, 1);

/**
 * Keyed by `tid`, so of two templates with the same id the later one wins.
 */
const put = (templates: UpgradeTemp[]) =>
  TemplateManager.upgradeTempCate.setup(Object.fromEntries(templates.map((one) => [one.tid, one])));

let game: TestGame;

beforeEach(async () => {
  game = await startGame();
  // One suit of three hidden guides, each with its own token as cost. The rise 44 has no template
  // for level 2, and its `p6` is a list in text at level 1 but a bare number at level 3, so both
  // shapes are tried.
  put([
    { tid: SUIT, maxgrade: 5, p5: [1, 2, 3].map(guide).join() },
    ...[1, 2, 3].map((part) => ({ tid: guide(part), hide: 1, cost: String(TOKEN + part) })),
    { tid: upgradeId(SOUL_UP, 44, 1), p6: '11,12' },
    { tid: upgradeId(SOUL_UP, 44, 3), p6: 13 },
  ]);
});

it('counts the pills of the soul on show', () => {
  const { info } = App.soul;
  info.soulListVO[1].pill2Num = 6;
  info.soulForceIndex = 1;
  // The index counts from 0, so 1 is the second soul, whose 6 pills were just set. There is no
  // kind 4, and the answer is undefined rather than 0.
  expect([1, 2, 4].map((kind) => App.soul.getSoulForcePillNum(kind))).toEqual([0, 6, undefined]);
  // One past the last soul: the answer has to be 0, not an error.
  info.soulForceIndex = info.soulListVO.length;
  expect(App.soul.getSoulForcePillNum(2)).toBe(0);
});

it('counts the guides that are ready for the next grade of their suit', () => {
  const { gradeDic, suitGradeDic } = App.soul.soulGuideInfo;
  expect(App.soul.getCanUpPartNum(SUIT)).toBe(0);
  Object.assign(gradeDic, { 41: 3, 42: 3, 43: 2 });
  suitGradeDic[31] = 2;
  // The suit is at 2 and goes to 3 next. Two guides have reached 3 and the third has not.
  expect(App.soul.getCanUpPartNum(SUIT)).toBe(2);
  // 5 is the `maxgrade` from the setup, so there is no next grade to be ready for.
  suitGradeDic[31] = 5;
  expect(App.soul.getCanUpPartNum(SUIT)).toBe(0);
});

it('hides a suit until the player has one of its guides, or what brings it', () => {
  const suit = TemplateManager.upgradeTempCate.getGradeTempByTId(SUIT) as UpgradeTemp;
  expect(App.soul.isHideSuit(suit)).toBe(true);
  // With two guides instead of three the suit shows, though the player still has nothing.
  expect(App.soul.isHideSuit({ ...suit, p5: `${guide(1)},${guide(2)}` })).toBe(false);
  App.soul.soulGuideInfo.gradeDic[43] = 1;
  expect(App.soul.isHideSuit(suit)).toBe(false);
  App.soul.soulGuideInfo.gradeDic[43] = 0;
  // The player now holds one token of the second guide and no other goods. Being able to pay for a
  // guide is enough to show the suit.
  App.goods.getGoodsCount = (tid) => Number(tid === TOKEN + 2);
  expect(App.soul.isHideSuit(suit)).toBe(false);
});

it('lists the skills of all levels that a rise has had', () => {
  expect(App.soul.getSoulUpSkillList(44)).toEqual([]);
  App.soul.soulUpDic[44] = 3;
  // Level 3 brings 11 and 12 from level 1 and 13 from its own template, as numbers. The level
  // without a template is passed over.
  expect(App.soul.getSoulUpSkillList(44)).toEqual([11, 12, 13]);
});

it('activates soul after soul with the years', () => {
  const years = [0, 999, 1000].map((year) => {
    App.soul.info.soulYear = year;
    return App.soul.activeSoulCount;
  });
  // The limit itself counts: 999 years are too few for the second soul and 1000 are enough.
  expect(years).toEqual([1, 1, 2]);
});

const { SoulMsgProxy: Tell } = Incoming;

it('keeps what a message about the souls leaves out, but for their attributes', () => {
  const { info } = App.soul;
  const heard = vi.fn();
  DispatcherManager.addListener(GEvent.SOUL_INFO_UPDATE, heard);
  // Keys end in the number of the soul from 1, so `y_2` lands in `soulListVO[1]`.
  game.receive(Tell.soulInfoUpdate, {
    y_2: 300,
    cap_2: 40,
    atk_2: 5,
    hp_2: 0,
    year: 300,
    linkCap: 90,
    lock: [7],
  });
  expect([info.soulListVO[1].fuseYear, info.soulListVO[1].souRingfightNum, info.soulYear]).toEqual([
    300, 40, 300,
  ]);
  expect([info.soulListVO[1].soulAttr.atk, App.soul.checkSoulItemLocl(7)]).toEqual([5, true]);
  game.receive(Tell.soulInfoUpdate, { y_2: 0, year: 400 });
  // A 0 for `y_2` does not replace the 300, while the total moves on to 400.
  expect([info.soulListVO[1].fuseYear, info.soulYear, info.fightNum]).toEqual([300, 400, 90]);
  // Attributes are replaced as a whole, so `atk` is gone after a message without it. The locks
  // stay, because `lock` was left out.
  expect([info.soulListVO[1].soulAttr.atk, App.soul.checkSoulItemLocl(7)]).toEqual([undefined, true]);
  // An empty list is not the same as none: it clears the locks.
  game.receive(Tell.soulInfoUpdate, { lock: [] });
  expect(App.soul.lockIdVec).toEqual([]);
  expect(heard).toHaveBeenCalledTimes(3);
});

it('never lets the force or a guide fall back to nothing', () => {
  const [, soul] = App.soul.info.soulListVO;
  game.receive(Tell.soulForceInfoUpdate, { g_2: 5, gp_2: 60, c_2: 3, s_2: 5 });
  // The 0 for the grade is ignored, yet the new pill count in the same message is taken.
  game.receive(Tell.soulForceInfoUpdate, { g_2: 0, j_2: 1 });
  expect([soul.grade, soul.gp, soul.pill1Num, soul.pill3Num, soul.status]).toEqual([5, 60, 3, 1, 5]);
  const { gradeDic, capDic } = App.soul.soulGuideInfo;
  game.receive(Tell.soulGuideInfoUpdate, { g_: { g_3: 2 }, scap_: { scap_3: 80, scap_7: 900 } });
  game.receive(Tell.soulGuideInfoUpdate, { g_: { g_3: 0 } });
  // Guide 7 has a power but no grade, so its 900 is dropped.
  expect([gradeDic, capDic]).toEqual([{ 3: 2 }, { 3: 80 }]);
});

it('counts the parts that are ready to evolve, and what armour and rings are worth together', () => {
  const { soulArwourInfo: armour } = App.soul;
  const parts = Array.from({ length: StaticData.SOUL_ARMOUR_MAXCOUNT }, (_, index) => index + 1);
  const grades = (grade: number) => Object.fromEntries(parts.map((part) => [`g_${part}`, grade]));
  game.receive(Tell.soulArmouAdvancedInfoUpdate, { ...grades(2), g_8: 1, cap: 100 });
  // `g_8` comes after the spread and wins, so seven parts stand at 2 and one at 1, which is not
  // enough to evolve.
  expect(App.soul.soulArmourEvolution(0, 1)).toBe(7);
  game.receive(Tell.soulArmouAdvancedInfoUpdate, { g_8: 2 });
  expect([App.soul.soulArmourEvolution(0, 1), App.soul.soulArmourEvolution(1, 1)]).toEqual([8, 0]);
  game.receive(Tell.soulArmouEvolutiondInfoUpdate, { ...grades(1), g_1: 2, cap: 30 });
  game.receive(Tell.soulArmouSkillInfoUpdate, { g: 1, cap: 5 });
  game.receive(Tell.soulRingAdvancedInfoUpdate, { g_2: 1, cap_2: 11 });
  // All eight parts have evolved beyond 0, but only the first is beyond 1.
  expect([App.soul.soulSuitProByGrade(0), App.soul.soulSuitProByGrade(1)]).toEqual([8, 1]);
  // The power of the rings joins that of the parts, 100 + 11, and the suit's joins that of the
  // evolution, 30 + 5.
  expect([armour.advanceAllCap, armour.evolveAllCap]).toEqual([111, 35]);
});
