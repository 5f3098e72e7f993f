/*
 * Plays the hub in a started game: tabs and switches, the toolbar's buttons, the lesson, limited
 * drops and the order of towers. Server messages are fed in by number with game.receive, and
 * results are read from the open frames or from App. Most cases begin with play, which starts a
 * game at a chapter and collects the tips shown.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { isFrameOpen } from '#core/gates/frameCheck';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { zup } from '#core/zup';
import type { DisplayObject } from '#engine';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { RightToolsBar } from '#hud/side/RightToolsBar';
import type { MapData } from '#scene/MapData';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { limitedDrop } from './activity.ts';
import { CampaignDisFrame } from './CampaignDisFrame.ts';
import type { CampaignFrame } from './CampaignFrame.ts';
import { NoviceBossCampBtn } from './NoviceBossCampBtn.ts';
import type { TowerEntry } from './towers.ts';

const ID = 900_001;

let game: TestGame;
const tips: string[] = [];

/**
 * The tips are emptied and the spy is set after the start, so messages from starting up don't
 * count.
 */
async function play(chapter: number): Promise<void> {
  game = await startGame({ startAs: { chapter } });
  tips.length = 0;
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
}

// Spies on shared objects would otherwise last into the next case.
beforeEach(() => vi.restoreAllMocks());

it('keeps the numbers of its tabs when some are switched off, and the old tab when one refuses', async () => {
  await play(StaticData.CAMPAIGN_CH);
  // Switches 6020 and 6021 belong to tabs 1 and 0, so two tabs before the material one vanish, yet
  // it must keep index 2.
  game.receive(80, { 6020: null, 6021: null });
  SwitchHelps.openCampaign(2);
  const hub = (await game.until(
    () => App.ui.getUIById(UIConst.CAMPAIGN),
    'the trials',
  )) as unknown as TabFrame;
  expect(hub.tabIndex).toBe(2);
  // Tab 1 has its switch back but still lacks its chapter: showTab must refuse with a tip and
  // leave tab 2 open.
  game.receive(80, { 6020: { grade: 30, start: 0, end: 0 } });
  hub.showTab(1);
  expect([hub.tabIndex, tips]).toEqual([
    2,
    [`Reach chapter ${App.campaign.fairyCamInfo.openChapter} to unlock this feature`],
  ]);
});

it('shows the ways to trials and bosses only to those who find something there', async () => {
  await play(5);
  expect(isFrameOpen(UIConst.BOSS)).toBe(true);
  expect([App.rightToolsBar.getBtnByType('boss'), App.rightToolsBar.getBtnByType('tower')]).toEqual([
    undefined,
    undefined,
  ]);
});

it('teaches the way to a material copy', async () => {
  await play(StaticData.CAMPAIGN_CH);
  App.scene.$enter({ data: chapterMap(100_003) as MapData });
  // Read anew at each call, because the arrow moves from button to button.
  const target = () => NoviceArrowManager.instance.arrowView?.target;
  App.guide.addNoviceClass(ID, NoviceBossCampBtn);
  App.guide.do(ID);
  await game.advance(100);
  expect(target()).toBe(RightToolsBar.instance.bossBtn);
  // What runs now may have opened by itself.
  App.ui.closeAll();
  game.tap(RightToolsBar.instance.bossBtn as DisplayObject);
  const trials = await game.until(() => App.ui.getUIById(UIConst.CAMPAIGN), 'the trials');
  // The first trial is another one: the way leads over the tab.
  const { campBtn } = trials as unknown as CampaignFrame;
  await game.until(() => target() === campBtn, 'the arrow at the tab');
  game.tap(campBtn as DisplayObject);
  // Long enough for MaterialFrame's settling delay, after which it points the lesson at the row's
  // button.
  await game.advance(1000);
  expect(target()?.name).toBe('doBtn');
  // Step 2 was set up with tap 'end', so this tap finishes the lesson.
  game.tap(target() as DisplayObject);
  expect(App.guide.isNoviceing).toBe(false);
});

it('tells what drops for a limited time at a place', async () => {
  await play(20);
  const warn = vi.spyOn(zup, 'warn').mockImplementation(() => {});
  const bag = (id: number, value: number) => ({
    id,
    sort: id,
    conditionList: [{ value }],
    rewardList: [{ tempId: 300100001 + id, count: id }],
  });
  const run = { type: limitedDrop.type, startTime: 0, endTime: 9e9, showStart: 0, showEnd: 9e9 };
  const popup = () => GObj.create(CampaignDisFrame);
  // Nothing runs yet, so this gives the first of the two warnings; place 18, which no bag names,
  // gives the second.
  popup().showByFunnyData(9);
  App.funny.take({ ...run, id: 1, bagList: [bag(1, 9), bag(2, 15)] } as never);
  // Records are kept by id, so this one stands beside the first instead of replacing it.
  App.funny.take({ ...run, id: 2, bagList: [bag(3, 9)] } as never);
  popup().showByFunnyData(18);
  expect(warn).toHaveBeenCalledTimes(2);
  expect([9, 15, 18].map(SwitchHelps.isOpenLimitDrop)).toEqual([true, true, false]);
  const shown = popup();
  shown.showByFunnyData(9);
  // Bags 1 and 3 both name place 9 and bring one reward each, though they come from different
  // records.
  expect(shown.goodsList.dataProvider?.length).toBe(2);
});

it('opens a tower of the beasts after those before it, and lists towers with floors left first', async () => {
  game = await startGame();
  const tower = (index: number): TowerEntry => {
    const passCount = Number(App.campaign.animalDatas[`cg_${index + 1}`] ?? 0);
    return { index, passCount, con: 0, conval: 0 };
  };
  const { isOpenAnimalsTower, sortAt } = App.campaign;
  // Builds the entries afresh, so each call sees the floors received so far.
  const open = () => [0, 1, 2].map((index) => isOpenAnimalsTower(tower(index)));
  expect(open()).toEqual([true, false, false]);
  // Twenty floors complete the first tower, which is what the second one waits for.
  game.receive(829, { cg_1: 20 });
  expect(open()).toEqual([true, true, false]);
  // Tower 1 is open with floors left (rank 0), tower 0 is done (rank 1) and tower 2 is closed
  // (rank 2).
  expect(
    [0, 1, 2]
      .map(tower)
      .sort(sortAt)
      .map(({ index }) => index),
  ).toEqual([1, 0, 2]);
  expect([
    App.campaign.isAtkAnimal(),
    App.campaign.isAnimalsTowerMop(1),
    App.campaign.isAnimalsTowerMop(2),
  ]).toEqual([true, true, false]);
});
