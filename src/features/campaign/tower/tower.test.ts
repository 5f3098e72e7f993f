/*
 * Tests the towers mostly by playing them in a started game: taps on parts found by id, game time
 * moved on in steps, and then a look at the campaign data. Page and challenge arithmetic is
 * checked directly. `play` starts a game from a given state and gathers the tips it shows; most
 * tests begin with it.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { FightAnimationFrame } from '#widgets/fights/FightAnimationFrame';
import { CopyTab } from '../hub/copyTab.ts';
import type { AnimalsTowerChallengeView } from './AnimalsTowerChallengeView.ts';
import { pageOf, remainCount } from './rules.ts';
import { FLAME_WARES } from './scene.ts';
import { fightAtOnce } from './tries.ts';

let game: TestGame;
const tips: string[] = [];

/**
 * The spy replaces the display of tips, so their texts land in `tips`. The array is emptied in
 * place because it is a shared constant.
 */
async function play(start: object): Promise<void> {
  game = await startGame({ startAs: start as never });
  tips.length = 0;
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
}

// Without this a mocked `totalCap` of 100 would leave the player weak in the tests that follow.
beforeEach(() => vi.restoreAllMocks());

// With 45 cleared the next floor is 46, on page 3, and 45 - 40 = 5 lie behind. With 60 the next
// floor would fall on page 4, but the last page is 3, shown with its 20 floors done.
it.each([
  [0, 60, 1, 0],
  [20, 60, 2, 0],
  [45, 60, 3, 5],
  [60, 60, 3, 20],
])(
  'with %i of %i floors cleared shows page %i, %i of it behind the player',
  (cleared, floors, page, passed) => {
    expect(pageOf(cleared, floors)).toEqual({ page, passed });
  },
);

it('never counts challenges below none', async () => {
  game = await startGame();
  // Two free challenges and one extra make 3; nine used ones would make -6, which is raised to 0.
  expect([remainCount({}, 1, 1), remainCount({ mc1_1: 9 }, 1, 1)]).toEqual([3, 0]);
});

it('wins a floor on its map and comes back to the tower', async () => {
  await play({ chapter: 60, tower: 3 });
  const cleared = () => Number(App.campaign.animalDatas.cg_1);
  await game.open(UIConst.CAMPAIGN, CopyTab.BEASTS);
  await game.advance(300);
  game.tap(findPart(game.stage, 'itemList.0.challengeBtn')!);
  // Looked up anew at each call, because the tower's screen goes away for the fight and opens
  // again afterwards.
  const view = () =>
    App.ui.getUIById(UIConst.ANIMALS_TOWER) as unknown as AnimalsTowerChallengeView | undefined;
  await game.until(view, 'the tower');
  await game.advance(300);
  // With three floors cleared, the first cell is behind the player and the tenth lies beyond floor
  // 4, the next one; each tap gives its own tip.
  game.tap(findPart(game.stage, 'floorList.0')!);
  game.tap(findPart(game.stage, 'floorList.9')!);
  expect(tips).toEqual(['Already cleared', 'Clear the earlier floors first']);
  // Strong as the player is, a map would be a waste of time.
  expect(view()?.grindBtn.visible).toBe(true);
  // At this power the floor is no longer an easy win, so the challenge leads to the map of tower
  // 1, 55010.
  vi.spyOn(App.player, 'totalCap', 'get').mockReturnValue(100);
  game.receive(829, {});
  game.tap(view()!.challengeBtn);
  await game.until(() => App.scene.mapId === 55_010, 'the map');
  // Runs at most 240 steps of 500 and confirms whatever notice comes up, until the player has left
  // the map.
  for (let i = 0; i < 240 && App.scene.mapId === 55_010; i++) {
    await game.advance(500);
    const confirm = findPart(game.stage, 'confirmBtn');
    if (confirm) game.tap(confirm);
  }
  await game.until(view, 'the tower to open again');
  // Three floors have become four, and one challenge has been used.
  expect([cleared(), App.campaign.animalDatas.mc1_1]).toEqual([4, 1]);
});

it('wins at once what is no match, with each prize in its turn, and pays once', async () => {
  await play({ chapter: 100, tower: 0 });
  const view = await game.open<AnimalsTowerChallengeView>(UIConst.ANIMALS_TOWER, 0);
  await game.advance(300);
  game.tap(view.grindBtn);
  await game.advance(100);
  const duel = findPart(game.stage, 'receiveBtn')!;
  // The victory is not counted before the prizes are tapped; a missing entry means 0.
  expect(App.campaign.animalDatas.cg_1 ?? 0).toBe(0);
  game.tap(duel);
  await game.until(() => App.campaign.animalDatas.cg_1 === 1, 'the floor');
  // A second tap must neither count another floor nor keep the duel on the screen.
  game.tap(duel);
  await game.advance(2000);
  expect([App.campaign.animalDatas.cg_1, findPart(game.stage, 'receiveBtn')]).toEqual([1, undefined]);
});

it('shows no prizes of another victory while a slow line still has to count the last one', async () => {
  await play({ chapter: 100, tower: 0 });
  const view = await game.open<AnimalsTowerChallengeView>(UIConst.ANIMALS_TOWER, 0);
  await game.advance(300);
  // Answers now take longer than the 600 + 600 + 300 that pass after the first tap. The floor is
  // therefore still uncounted when the button is pressed again, and no new duel may appear until
  // the count has arrived.
  game.slow(3000);
  await game.press('grindBtn');
  const duel = game.part('receiveBtn')!;
  game.tap(duel);
  await game.advance(600);
  game.tap(duel);
  await game.advance(600);
  game.tap(view.grindBtn);
  await game.advance(300);
  expect([App.campaign.animalDatas.cg_1 ?? 0, game.part('receiveBtn')]).toEqual([0, undefined]);
  await game.advance(3000);
  expect(App.campaign.animalDatas.cg_1).toBe(1);
  await game.press('grindBtn');
  expect(game.part('receiveBtn')).toBeDefined();
});

it('says that the tower is climbed once its last prizes have been seen', async () => {
  // One floor short of the 60, so that the next victory is the last.
  await play({ chapter: 300, level: 300, tower: 59 });
  await game.open(UIConst.ANIMALS_TOWER, 0);
  await game.advance(300);
  await game.press('grindBtn');
  const duel = game.part('receiveBtn')!;
  game.tap(duel);
  await game.until(() => App.campaign.animalDatas.cg_1 === 60, 'the floor');
  await game.advance(1000);
  // The floor is already counted here, yet the notice has to wait for the tap that ends the
  // prizes.
  expect(game.part('confirmBtn')).toBeUndefined();
  game.tap(duel);
  await game.until(() => game.part('confirmBtn'), 'the notice');
});

it('the tower of the partners can be climbed by whoever has one that fights', async () => {
  await play({ chapter: 150, day: 20, companions: 5 });
  fightAtOnce(4);
  await game.until(() => App.campaign.animalDatas.cg_4 === 1, 'the floor');
});

it('calls back after the last prize, and again when the player leaves', async () => {
  await play({ chapter: 10 });
  const [won, left] = [vi.fn(), vi.fn()];
  // Three prizes, parted by bars. After 700 none of the callbacks has run, after 1900 the one for
  // the victory has, and the one for leaving follows later without a tap.
  FightAnimationFrame.show('Fox', 10, 100, '300100005,2|300100006,1|500100004,1', won, null, left);
  await game.advance(700);
  expect(won).not.toHaveBeenCalled();
  await game.advance(1200);
  expect([won.mock.calls.length, left.mock.calls.length]).toEqual([1, 0]);
  await game.advance(12_000);
  expect([won.mock.calls.length, left.mock.calls.length]).toEqual([1, 1]);
});

it('sweeps a climbed tower once a day, after which no dot is left there', async () => {
  // Twenty cleared floors are just enough for a sweep.
  await play({ chapter: 60, tower: 20 });
  await game.open(UIConst.CAMPAIGN, CopyTab.BEASTS);
  expect(RedPointUtils.checkAnimalTowerMopRedPoint(1)).toBe(true);
  await game.advance(300);
  // Takes the first sweep button found among three rows, so the test does not depend on the order
  // of the list.
  game.tap([0, 1, 2].map((row) => findPart(game.stage, `itemList.${row}.mopBtn`)).find(Boolean)!);
  await game.until(() => App.campaign.animalDatas.mc2_1 === 1, 'the sweep');
  expect(App.campaign.mopRewardDatas.length).toBeGreaterThan(0);
  // The sweep dot goes out because the day's sweep is used; the challenge dot is off from 20
  // floors on.
  expect([
    RedPointUtils.checkAnimalTowerMopRedPoint(1),
    RedPointUtils.checkAnimalTowerChalRedPoint(1),
  ]).toEqual([false, false]);
});

it('sells what makes flames stronger beside their tower', async () => {
  await play({ chapter: 300, level: 450 });
  await game.open(UIConst.CAMPAIGN, CopyTab.BEASTS);
  await game.advance(300);
  const offers = [...Array(9).keys()].map((row) => findPart(game.stage, `itemList.${row}.buyBtn`));
  game.tap(offers.find(Boolean)!);
  await game.advance(300);
  // The first ware's goods and amount are read from the shop, so the check holds if the sample
  // changes.
  const { itemid, count } = App.shop.getShopGoodsByShopId(FLAME_WARES[0])!;
  const before = App.goods.getGoodsCount(itemid);
  game.tap(findPart(game.stage, 'shelf.itemList.0.buyBtn')!);
  await game.advance(300);
  game.tap(findPart(game.stage, 'buyBtn')!);
  await game.until(() => App.goods.getGoodsCount(itemid) === before + count, 'the goods');
});

it('counts no challenges where a tower can be climbed on, and calls whoever is strong enough', async () => {
  await play({ chapter: 100, tower: 20 });
  // Towers 1 and 2 have the 20 floors that a later tower may require. The three used challenges of
  // tower 3 must not matter, since it counts none.
  game.receive(829, { cg_1: 20, cg_2: 20, cg_3: 3, mc1_3: 3 });
  const shows = async (index: number) => {
    App.ui.closeAll();
    await game.open(UIConst.ANIMALS_TOWER, index);
    await game.advance(300);
    return [!!findPart(game.stage, 'vipLab'), RedPointUtils.checkAnimalTowerChalRedPoint(index + 1)];
  };
  // Index 2 is tower 3: no label for challenges left, but a dot, until the power drops to 100.
  // Tower 1 does show the label.
  expect(await shows(2)).toEqual([false, true]);
  vi.spyOn(App.player, 'totalCap', 'get').mockReturnValue(100);
  expect(await shows(2)).toEqual([false, false]);
  expect((await shows(0))[0]).toBe(true);
});
