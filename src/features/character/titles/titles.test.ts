/*
 * Plays the titles through a whole game, client and server together: scrolls from the bag, wearing
 * and raising, goals of the road, terms that run out, listing, and the head that ten titles bring.
 * The steps act on one side and then wait until the client's templates or playerVo show the
 * result. The ids come from sample.ts, so the chapters, days and needs used here must agree with
 * it.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { Bag } from '#core/goods/bags';
import { Deed } from '#core/tasks/deeds';
import { enterChapter } from '#core/tasks/world';
import type { Button, DisplayObject } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { deed } from '#server/core/deed';
import { templates } from '#server/core/templates';
import { startGame, type TestGame } from '#test/startGame';
import type { AppellItem } from './AppellItem.ts';
import { isListed } from './AppellManager.ts';
import type { AppellView } from './AppellView.ts';
import { scrollOf, titles } from './sample.ts';
import { lendTitle } from './world.ts';

const [TEA_TASTER, SECRET, TIMED, WANDERER] = [501, 504, 601, 401];
const DAY = 86_400_000;
const titleOf = (tid: number) => TemplateManager.getAppellTempById(tid)!;

/**
 * The view is loaded on demand, so the frame may be open before currView has its list. The 4 is
 * the index of the tab in feature.ts.
 */
async function openTitles(game: TestGame): Promise<AppellView> {
  await game.open('PersonalFrame', 4);
  return game.until(() => {
    const frame = App.ui.getUIById('PersonalFrame') as unknown as { currView?: AppellView };
    return frame?.currView?.titleList ? frame.currView : null;
  }, 'the titles');
}

it('gives a title for its goods, wears it, and raises it by more of them', async () => {
  const game = await startGame({ startAs: { chapter: 7, goods: `${scrollOf(TEA_TASTER)}x2` } });
  const page = await openTitles(game);
  const row = () => page.titleList.getRendererAt(0) as AppellItem & DisplayObject;
  const tap = (button: Button) => game.tap(button);
  game.stage.layoutNow();
  expect([row().data.tid, RedPointUtils.checkAppellActive(titleOf(TEA_TASTER))]).toEqual([TEA_TASTER, true]);

  // The same button does three things in turn: it spends a scroll to gain the title, then wears
  // it, and at the end takes it off.
  tap(row().wearBtn);
  await game.until(() => titleOf(TEA_TASTER).isact === 1, 'the title');
  tap(row().wearBtn);
  await game.until(() => App.playerVo.apid === TEA_TASTER, 'its wearer');
  // Taken at grade 1; the second grade adds the title's attributes once more.
  const { hp } = App.player.playerAttrsInfo;
  tap(row().switchBtn);
  await game.advance(200);
  tap(row().gradeBtn);
  await game.until(() => titleOf(TEA_TASTER).grade === 2, 'the second grade');
  expect(App.player.playerAttrsInfo.hp).toBeGreaterThan(hp);
  // Raising a worn title puts its new grade on the player too, and with both scrolls spent nothing
  // is left to raise it with.
  expect([App.playerVo.apgrade, RedPointUtils.checkAppellUpgrade(titleOf(TEA_TASTER))]).toEqual([2, false]);
  tap(row().wearBtn);
  await game.until(() => !App.playerVo.apid, 'no title');
  expect(game.warnings).toEqual([]);
});

it('lets a title be read right from the bag', async () => {
  const game = await startGame({ startAs: { chapter: 7, goods: `${scrollOf(TEA_TASTER)}x1` } });
  const [scroll] = App.goods.getGoodsListByTypes([5], Bag.MAIN).filter(({ sonType }) => sonType === 5009);
  App.goods.showGoodsDetails(scroll);
  await game.until(() => game.part('useBtn'), 'its details');
  game.tap('useBtn');
  await game.until(() => titleOf(TEA_TASTER).isact === 1, 'the title');
});

it('gives titles of the road by themselves, and takes back those of a season', async () => {
  const game = await startGame({ startAs: { chapter: 5, goods: `${scrollOf(TIMED)}x1` } });
  // In chapter 5 only four chapters are finished, one short of Wanderer's need.
  expect([titleOf(WANDERER).isact, titleOf(WANDERER).value]).toEqual([0, 4]);
  enterChapter(game.player, 6);
  // The server looks at the goals again when it hears of this deed.
  deed(game.player, Deed.RISE);
  await game.until(() => titleOf(WANDERER).isact === 1, 'the title of the road');
  expect(titleOf(WANDERER).value).toBe(5);
  const page = await openTitles(game);
  game.stage.layoutNow();
  const row = () => page.titleList.getRendererAt(0) as AppellItem & DisplayObject;
  game.tap(row().wearBtn);
  await game.until(() => titleOf(TIMED).isact === 1, 'the title');
  game.tap(row().wearBtn);
  await game.until(() => App.playerVo.apid === TIMED, 'its wearer');
  // One minute past the seven days, because the server looks for expired titles once a minute.
  game.player.game.moveBy(7 * DAY + 60_000);
  await game.until(() => titleOf(TIMED).isact === 0, 'its end');
  expect(App.playerVo.apid).toBe(0);
});

it('lists secret titles only for those who could have them, and others by their channel', async () => {
  await startGame({ startAs: { chapter: 7 } });
  expect(isListed(titleOf(SECRET), '')).toBe(false);
  const plain = titleOf(TEA_TASTER);
  expect(isListed({ ...plain, showsn: 'moon,sun' }, 'sun')).toBe(true);
  expect(isListed({ ...plain, showsn: 'moon' }, 'sun')).toBe(false);
  expect(isListed({ ...titleOf(SECRET), isact: 1 }, '')).toBe(true);
  // A hide of 2 keeps even an owned title off the list, unlike the 1 of the secret one.
  expect(isListed({ ...plain, isact: 1, hide: 2 }, '')).toBe(false);
});

it('brings a head to whoever holds ten titles', async () => {
  const game = await startGame({ startAs: { chapter: 7 } });
  const bearer = Object.values(templates.upgradetemp!).find(({ name }) => name === 'Bearer of Names')!;
  const owned = () => App.playerVo.head[UpgradeTemplate.getSubTypeByTid(bearer.tid)];
  const lend = async (from: number, to: number) => {
    for (const { tid } of titles.slice(from, to)) lendTitle(game.player, tid);
    deed(game.player, Deed.KILL);
    await game.advance(100);
  };
  // The road has brought him one.
  await lend(0, 8);
  // Eight lent titles and Wanderer, which chapter 7 has brought, make nine; the next one makes
  // ten.
  expect(owned()).toBeUndefined();
  await lend(8, 9);
  expect(owned()).toBe(1);
});
