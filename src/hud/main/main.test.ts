/*
 * Runs the dock inside a started test game and checks the big skill, the offer to smelt, the
 * recharge card and the level-up effect. Each test enters a map, dispatches the events that the
 * dock listens to, moves the game's clock on and then looks at the buttons, the queued skills or
 * the calls made. Spies stand in for the bag, the templates and the effects, so they have to be
 * undone between tests.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { chapterMap } from '#content/maps';
import { App, provide } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { PlayerSKillAI } from '#scene/battle/skills/PlayerSKillAI';
import type { MapData } from '#scene/MapData';
import { startGame, type TestGame } from '#test/startGame';
import { MainToolBar } from './MainToolBar.ts';

const FIRST_BIG_SKILL = 901;
const BY_HAND_MAP = 37;

let game: TestGame;

afterEach(() => {
  // Restoring mocks does not undo provide(), and an automatic run left in place would make later
  // tests smelt at once.
  vi.restoreAllMocks();
  Reflect.deleteProperty(App, 'taskBar');
});

/** On the road of a chapter, where nobody is to be fought. */
async function enter(startAs?: object, type?: number): Promise<MainToolBar> {
  // Without an argument the game starts with its defaults; an empty object is enough to start in
  // chapter 3 at level 20.
  game = await startGame(startAs && { startAs: { chapter: 3, level: 20, ...startAs } });
  App.scene.watched = false;
  // The type stands after the spread, so leaving it out replaces the map's own type with
  // undefined.
  App.scene.$enter({ data: { ...chapterMap(100_003), nodes: {}, type } as unknown as MapData });
  return MainToolBar.instance;
}

const { dispatch } = DispatcherManager;
const asked = () => [...PlayerSKillAI.instance.skillList];

it('gathers power for the big skill, and releases it a moment after the gauge is full', async () => {
  const bar = await enter({});
  dispatch(GEvent.MAP_SKILL_POWER, 70);
  await game.advance(2000);
  expect([bar.progress, asked()]).toEqual([70, []]);
  // 70 + 50 would be 120, but the setter caps the gauge at 100 and starts the wait of 1000 ms.
  dispatch(GEvent.MAP_SKILL_POWER, 50);
  expect(bar.progress).toBe(100);
  // 900 ms fall short of the wait, and the further 200 pass it.
  await game.advance(900);
  expect(asked()).toEqual([]);
  await game.advance(200);
  expect([bar.progress, asked()]).toEqual([0, [FIRST_BIG_SKILL]]);
});

// The first two cases return before a wait is started. In the lesson the wait does run, but its
// callback leaves the skill alone.
it.each([
  ['on maps where skills are left to the player', BY_HAND_MAP, true, false],
  ['against automatic skills', undefined, false, false],
  ['in its lesson', undefined, true, true],
])('leaves the big skill to a tap %s', async (_, mapType, isAuto, isTaught) => {
  const bar = await enter({}, mapType);
  App.player.isAuto = isAuto;
  bar.canForceToUseUniqueSkill = isTaught;
  // The gauge is still empty here, so this tap must do nothing.
  game.tap(bar.mapSkillBtn);
  dispatch(GEvent.MAP_SKILL_POWER, 100);
  await game.advance(3000);
  expect(asked()).toEqual([]);
  game.tap(bar.mapSkillBtn);
  // The tap before has set the gauge back to 0, so this one adds no second skill.
  game.tap(bar.mapSkillBtn);
  expect(asked()).toEqual([FIRST_BIG_SKILL]);
});

it('offers to smelt while the bag is nearly full, and does it at once in an automatic run', async () => {
  const bar = await enter();
  const free = vi.spyOn(App.player, 'emptyEquipBagSize', 'get');
  const smelt = vi.spyOn(App.goods, 'onekeySmeltingEquip').mockReturnValue();
  const withFree = async (cells: number) => {
    free.mockReturnValue(cells);
    dispatch(GEvent.GOODS_UPDATE, []);
    await game.advance(100);
    return bar.oneKeySmltingBtn.visible;
  };
  // The limit itself counts as nearly full: one cell more hides the button, exactly CHECK_BAG_SIZE
  // shows it.
  expect(await withFree(StaticData.CHECK_BAG_SIZE + 1)).toBe(false);
  expect(await withFree(StaticData.CHECK_BAG_SIZE)).toBe(true);
  game.tap(bar.oneKeySmltingBtn);
  // The bag holds nothing fit for smelting yet, so the tap ends in a message and not in a call.
  expect([smelt.mock.calls, App.msgtip.msgTxt.text]).toEqual([[], Language.getString('nothing_to_smelt')]);
  vi.spyOn(App.goods, 'getCanSmeltingEquip').mockReturnValue([new GoodsInfo()]);
  game.tap(bar.oneKeySmltingBtn);
  expect(smelt).toHaveBeenCalledTimes(1);

  provide({ taskBar: () => ({ autoTaskSelected: true }) });
  // In an automatic run the button stays hidden although no cell is free, and the second call
  // comes without a tap.
  expect(await withFree(0)).toBe(false);
  expect(smelt).toHaveBeenCalledTimes(2);
});

it('reminds of a recharge card once, and stops when the card is used', async () => {
  const bar = await enter();
  // p2 is the level from which the card can be used, here 10.
  vi.spyOn(TemplateManager, 'getGoodsTempsById').mockReturnValue({ tid: 1, p2: 10 } as never);
  const count = vi.spyOn(App.goods, 'getGoodsCount').mockReturnValue(1);
  const check = async (level: number) => {
    App.playerVo.grade = level;
    dispatch(GEvent.LEVEL_CHANGE);
    await game.advance(100);
    return bar.cardTips?.visible;
  };
  const reports = () => game.sent.filter(([id]) => id === Outgoing.ChatMsgProxy.sendCardTip);
  expect(await check(9)).toBe(false);
  expect(await check(10)).toBe(true);
  expect(await check(11)).toBe(true);
  // At level 11 the reminder is already visible, so checkChargeCard returns early and nothing is
  // sent again.
  expect(reports()).toEqual([[Outgoing.ChatMsgProxy.sendCardTip, { cstatus: 1 }]]);
  count.mockReturnValue(0);
  expect(await check(12)).toBe(false);
});

it('celebrates a new level around the fighter, and not over an open screen', async () => {
  await enter({});
  const celebrate = vi.spyOn(App.uiEffFactory, 'showEffect').mockReturnValue();
  const rise = async () => {
    App.playerVo.grade++;
    dispatch(GEvent.LEVEL_CHANGE);
    await game.advance(100);
    return celebrate.mock.calls.length;
  };
  expect(await rise()).toBe(1);
  await game.open(UIConst.BAG);
  // The count is still 1: the open bag keeps the second rise from showing the effect.
  expect(await rise()).toBe(1);
});
