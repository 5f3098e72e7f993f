/*
 * Tests the shared bosses both as data and as a player meets them. The first cases read tables and
 * lookups through App.shura alone; the later ones open the page with play(), press its buttons and
 * compare what the client holds afterwards. play() leaves its game in the module variable, so each
 * test goes on with the one it started. Tips land in an array, where a refusal can be counted or
 * read.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { cards } from '#server/core/records';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { marketPrice } from '../../shops/frame/goods.ts';
import { SHURA_PAGE, SPOILS } from './rules.ts';
import type { ShuraFrame } from './ShuraFrame.ts';

let game: TestGame;
const tips: string[] = [];

/**
 * Starts a game at the given chapter and hands back the page on show. The tips are emptied here
 * because their array outlives a single test.
 */
async function play(chapter: number): Promise<ShuraFrame> {
  game = await startGame({ startAs: { chapter } });
  tips.length = 0;
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  const frame = await game.open<TabFrame>(UIConst.BOSS, SHURA_PAGE);
  await game.advance(300);
  return frame.currView as unknown as ShuraFrame;
}

// Takes the spy off App.msgtip again before the next test.
beforeEach(() => vi.restoreAllMocks());

it('wins no less from a harder one', async () => {
  await startGame({ startAs: { chapter: 60 } });
  const worth = App.shura.subBossList.map(({ tid }) =>
    amountsOf(TemplateManager.getPreviewByTypeId(SPOILS, tid) ?? '').reduce(
      (sum, { tid: goods, count }) => sum + count * (marketPrice(goods, 'gold') ?? 0),
      0,
    ),
  );
  // Sorts a copy, so the order of the list itself stays for the comparison. Equal worths pass,
  // while 5 followed by 3 would fail.
  expect(worth).toEqual([...worth].sort((one, other) => one - other));
});

it('finds for any of a group the first who fights for it', async () => {
  game = await startGame();
  const { masBossList, subBossList } = App.shura;
  expect(masBossList.every(({ tid }) => tid % 1000 === 0)).toBe(true);
  const [, second] = subBossList;
  const of = (tid: number) => App.shura.getSubBossByTid(tid)?.tid;
  // The master and the second of a group both lead to its first; an id without a group gives
  // undefined.
  expect([of(masBossList[0].tid), of(second.tid), of(7000)]).toEqual([
    subBossList[0].tid,
    subBossList[0].tid,
    undefined,
  ]);
});

it('fights a boss with others, after which it is down for everybody', async () => {
  const page = await play(100);
  const boss = page.btnList.selectedItem as { tid: number; fn: string };
  expect([RedPointUtils.checkShuraBossRedPoint(), page.restoreTxt.visible]).toEqual([true, false]);
  await game.press('goBtn');
  await game.until(() => App.scene.mapId === boss.tid * 10, 'the boss');
  for (let second = 0; second < 100 && !findPart(game.stage, 'confirmBtn'); second++)
    await game.advance(1000);
  await game.press('confirmBtn');
  await game.advance(1000);
  await game.until(() => App.ui.getUIById(UIConst.BOSS), 'the way back');
  await game.advance(500);
  // Entering has cost one challenge, and the winner's name has reached the boss that the page
  // still lists.
  expect([boss.fn, App.campaign.taleNum]).toEqual([App.playerVo.name, 9]);
  // It stays down for 600 seconds, of which a few have passed by now.
  expect(game.textOf('revivalTxt')).toMatch(/09:|10:/);
  await game.press('goBtn');
  // Another try at a boss that is down brings one tip and costs nothing.
  expect([tips.length, App.campaign.taleNum]).toEqual([1, 9]);
  // In ten minutes it stands again.
  await game.advance(1000);
  // Two seconds more than the 600 for which it is down.
  game.world.game.moveBy(602_000);
  await game.advance(2000);
  expect(findPart(game.stage, 'revivalTxt')).toBeUndefined();
});

it('lets holders of the card win at once, for as many challenges as they choose', async () => {
  await play(70);
  // Without o3 the world refuses to sweep.
  cards.change(game.player, { o3: true });
  await game.advance(1200);
  const before = App.campaign.taleNum;
  await game.press('sweepBtn');
  await game.press('picker.addBtn');
  await game.press('sweepBtn');
  // The picker begins at one and was raised once, so two challenges are gone.
  expect(App.campaign.taleNum).toBe(before - 2);
  await game.advance(1200);
  await game.press('sweepBtn');
  expect(tips.at(-1)).toMatch(/wait/);
});
