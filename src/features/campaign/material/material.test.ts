/*
 * Plays the copies of materials through the real screen against a game started in the test, and
 * checks the rules directly where no screen is needed. Most cases begin with play, which starts
 * the game, catches the tips and opens the tab. Power and experience are then set on the client's
 * side to reach a certain level, while purchases, sweeps and victories go through the server's
 * code.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { UIConst } from '#core/tables/UIConst';
import { held } from '#server/core/bag';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { Alert } from '#widgets/dialogs/Alert';
import { CopyTab } from '../hub/copyTab.ts';
import type { CampVO } from '../state/CampVO.ts';
import type { CampaignItemView } from './CampaignItemView.ts';
import { earningsAt, isDue, isForSale, levelAt, SOUL, spoilsOf } from './rules.ts';

let game: TestGame;
/**
 * Collects the tips in the order in which they appear; play empties it for a new game.
 */
let tips: string[];

async function play(chapter: number, more: object = {}): Promise<void> {
  game = await startGame({ startAs: { chapter, ...more } as never });
  tips = [];
  // The spy has to be in place before the screen opens, so that no tip from then on is missed.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  await game.open(UIConst.CAMPAIGN, CopyTab.MATERIAL);
  await game.advance(200);
}

const rowOf = (place: number) => findPart(game.stage, `itemList.${place}`) as CampaignItemView;
/**
 * The tries left, then the tries bought.
 */
const counts = ({ atkno, buyno }: CampVO) => [atkno, buyno];

// Without this, a mocked totalCap would give its power to the next case as well.
beforeEach(() => vi.restoreAllMocks());

it('leads to the map of a copy, pays the victory, and comes back to the same tab', async () => {
  await play(30);
  const row = rowOf(0);
  const { tid, type, templateInfo } = row.data;
  const before = App.campaign.materialCounterpartExpInfo[type];
  game.tap(row.doBtn);
  await game.until(() => App.scene.mapId === templateInfo?.mapid, 'the map');
  // Gives the fight up to 240 steps of 500 ms, two minutes of game time, and taps confirmBtn
  // whenever it turns up so that a dialog can't hold up the way back.
  for (let i = 0; i < 240 && App.scene.mapId === templateInfo?.mapid; i++) {
    await game.advance(500);
    const confirm = findPart(game.stage, 'confirmBtn');
    if (confirm) game.tap(confirm);
  }
  const hub = await game.until(() => App.ui.getUIById(UIConst.CAMPAIGN), 'the trials to open again');
  expect((hub as unknown as TabFrame).tabIndex).toBe(CopyTab.MATERIAL);
  // A copy starts the day with two tries, and the victory has used one.
  expect(App.campaign.getBossById(tid)?.atkno).toBe(1);
  expect(App.campaign.materialCounterpartExpInfo[type]).toBeGreaterThan(before);
});

it.each(['itemList.0.numBtn', 'fastBuyBtn'])(
  'asks anew when the last purchase by %s was on its way and has raised the price',
  async (button) => {
    await play(30, { vip: 5 });
    // With answers a second late, the second question is asked while the first purchase is still
    // under way, and so names the old price.
    game.slow(1000);
    game.tap(button);
    game.tap(Alert.instance.yesBtn);
    game.tap(button);
    const question = Alert.instance.contextLab.text;
    // Lets the first purchase arrive before the jade is noted, so that a later difference could
    // come from the second one alone.
    await game.advance(1500);
    const jade = App.playerVo.fjade;
    game.tap(Alert.instance.yesBtn);
    await game.advance(1500);
    // Agreeing to the outdated price costs nothing; a new question with another text takes its
    // place.
    expect([App.playerVo.fjade, Alert.instance.contextLab.text === question]).toEqual([jade, false]);
  },
);

it('sells one more try for each copy, and sweeps what is left', async () => {
  await play(30, { vip: 5 });
  const open = App.campaign.mtcampList.filter((copy) => App.campaign.checkMaterialChallenge(copy));
  const jade = App.playerVo.fjade;
  game.tap('fastBuyBtn');
  game.tap(Alert.instance.yesBtn);
  await game.until(() => open.every(({ buyno }) => buyno === 1), 'the purchases');
  // Two tries to begin with and one bought make three, with one purchase on record.
  expect(open.map(counts)).toEqual(open.map(() => [3, 1]));
  // The first purchase of a copy costs 20 jade.
  expect(App.playerVo.fjade).toBe(jade - 20 * open.length);
  const weak = vi.spyOn(App.player, 'totalCap', 'get').mockReturnValue(1);
  // Kept because the experience is overwritten on the client below, and the real sweep needs the
  // true levels back.
  const levels = { ...App.campaign.materialCounterpartExpInfo };
  // Copies of higher levels ask for power.
  for (const { type } of open) App.campaign.materialCounterpartExpInfo[type] = 1e9;
  await game.press('sweepBtn');
  expect(tips.at(-1)).toMatch(/power is still too low/);
  weak.mockRestore();
  Object.assign(App.campaign.materialCounterpartExpInfo, levels);
  game.tap('sweepBtn');
  await game.until(() => open.every(({ atkno }) => atkno === 0), 'the sweep');
  game.tap('sweepBtn');
  await game.until(() => tips.at(-1) === 'No challenges left', 'the refusal');
});

it.each([
  [4, 1],
  [5, 2],
])('pays on day %i of a server %i times what it shows, and says so', async (day, times) => {
  // Days 4 and 5 lie on either side of the change from single to double pay.
  await play(30, { vip: 5, day });
  // Read before the sweep, which brings the tries down to 0.
  const { atkno } = rowOf(0).data;
  // The count shown is for one victory without the doubling, which isShowDouble merely announces.
  const { tid, count, isShowDouble } = rowOf(0).item.data as GoodsInfo;
  expect(isShowDouble).toBe(times > 1);
  const before = held(game.player, tid);
  game.tap('sweepBtn');
  await game.until(() => held(game.player, tid) > before, 'the sweep');
  expect(held(game.player, tid) - before).toBe(count * atkno * times);
});

it('lets power alone decide from the third level on', async () => {
  await play(30);
  const copy = App.campaign.mtcampList[0];
  const may = (experience: number, power: number) => {
    App.campaign.materialCounterpartExpInfo[copy.type] = experience;
    vi.spyOn(App.player, 'totalCap', 'get').mockReturnValue(power);
    return App.campaign.checkMaterialChallenge(copy);
  };
  // With 100 experience the copy is at level 2, where its condition decides and a power of 0 will
  // do. With 600 it asks for exactly 20,000, so one less is refused.
  expect([may(100, 0), may(600, 19_999), may(600, 20_000)]).toEqual([true, false, true]);
  // Without the switch the copy falls back to its condition, and the same power of 0 is enough.
  vi.spyOn(TemplateManager, 'getSwitchObjById').mockReturnValue(undefined);
  expect(may(600, 0)).toBe(true);
});

it.each([
  ['a fight that asks for more', 0, 19_999, false],
  ['a fight that he is strong enough for', 0, 20_000, true],
  ['a sweep that asks for less', 8, 19_999, true],
])('sells a try only to whoever can use it: %s', async (_what, vip, power, isSold) => {
  await play(30, { vip });
  const [copy] = App.campaign.mtcampList;
  // Experience of 300 makes level 3: being listed reads place 2, which is 0, but a fight reads
  // place 3, which is 20,000. VIP 8 may sweep and so needs no more than the listing does.
  App.campaign.materialCounterpartExpInfo[copy.type] = 300;
  vi.spyOn(App.player, 'totalCap', 'get').mockReturnValue(power);
  expect([App.campaign.checkMaterialChallenge(copy), isForSale(copy)]).toEqual([true, isSold]);
});

it('calls to each copy that can be fought, also before it asks for power', async () => {
  await play(40);
  const lake = App.campaign.mtcampList.find(({ type }) => type === SOUL)!;
  const isCalled = (experience: number, power: number) => {
    App.campaign.materialCounterpartExpInfo[SOUL] = experience;
    vi.spyOn(App.player, 'totalCap', 'get').mockReturnValue(power);
    return [isDue(lake), App.campaign.isOpenToday(lake)];
  };
  // At level 1 a fight asks for no power, so a power of 1 is enough.
  expect(isCalled(0, 1)).toEqual([true, true]);
  // Level 2 is still listed by its condition, yet a fight already asks for 40,000. This player
  // can't sweep either, so both answers are no.
  expect(isCalled(100, 39_999)).toEqual([false, false]);
  expect(isCalled(100, 40_000)).toEqual([true, true]);
});

it.each([
  [undefined, 1],
  [0, 1],
  [50, 1],
  [100, 2],
  [299, 2],
  [300, 3],
  [5000, 5],
])('raises a copy by its experience: %s is level %s', async (experience, level) => {
  // The levels come from the tables that a started game has loaded; a game from an earlier case
  // serves as well.
  game ??= await startGame();
  expect(levelAt(7, experience)).toBe(level);
});

it('adds to the spoils by level and rebirth', async () => {
  game = await startGame();
  const copy = App.campaign.mtcampList[0].templateInfo;
  const count = (level: number, bonus: number) => spoilsOf(copy, level, bonus)[0].count;
  // Level 3 adds 50%, so 12 becomes 18. A bonus of 3 adds 20%, and 14.4 is rounded to 14.
  expect([count(1, 1), count(3, 1), count(1, 3)]).toEqual([12, 18, 14]);
  // The bonus rises at grades 4 and 7, so grade 0 waits for 4, and grade 4 has its 2 and waits for
  // 7.
  expect([earningsAt(0), earningsAt(4)]).toEqual([
    { level: 1, next: 4 },
    { level: 2, next: 7 },
  ]);
});
