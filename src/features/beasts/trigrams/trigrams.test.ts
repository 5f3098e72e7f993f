/*
 * Plays the paintings through a started game with its test server, pressing buttons and checking
 * what is sent, shown and kept. The first test follows one painting from its first scrap to its
 * own star, the second the order in which paintings and exchange pages open, the third which
 * painting greets the player. Client and server keep records of their own, and the second test
 * relies on the two differing.
 */
import { expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { ShopMsgProxy } from '#core/shop/ShopMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import type { List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held } from '#server/core/bag';
import { attributesOf } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import type { SealedBookFrame } from '../../character/skills/SealedBookFrame.ts';
import type { EightTrigramsView } from './EightTrigramsView.ts';
import { EXCHANGE } from './exchange.ts';
import { eightTrigrams } from './growth.ts';
import { allScraps, INK, paperTrail } from './sample.ts';

const { getPartUpg, getPartStar, getGroupUpg } = Outgoing.EightTrigramsMsgProxy;
const { etPartUpgrade } = Incoming.EightTrigramsMsgProxy;
/**
 * Groups count from 1, in the order of the list in sample.ts.
 */
const [VILLAGE, MARKET, PALACE] = [1, 2, 3];
/**
 * Has to equal LEVELS in sample.ts, or the painting is not complete exactly where the second test
 * expects it.
 */
const TOP = 100;

/** Levels of a painting whose last piece lacks so many. */
const levelsOf = (group: number, lacking = 0) =>
  Object.fromEntries(
    eightTrigrams.groups.members(group).map((part, place) => [part, place === 7 ? TOP - lacking : TOP]),
  );

/**
 * The tab's view is imported on demand, so time moves on before currView is read.
 */
async function openPaintings(game: TestGame): Promise<EightTrigramsView> {
  const frame = await game.open<SealedBookFrame>('EightTrigramsView');
  await game.advance(500);
  return frame.currView as EightTrigramsView;
}

test('each scrap lifts a lid, and with all of them the painting is there', async () => {
  const game = await startGame({ startAs: { chapter: 40 } });
  const tips: string[] = [];
  // Tips are collected here instead of being shown, so the test can read the last one.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  const pieces = eightTrigrams.groups.members(VILLAGE);
  expect(RedPointUtils.checkEightTrigramsToggleBtn()).toBe(false);
  give(game.player, [
    { tid: allScraps[0], count: 1 },
    { tid: INK, count: 1 },
  ]);
  await game.advance(100);
  expect(RedPointUtils.checkEightTrigramsToggleBtn()).toBe(true);

  const view = await openPaintings(game);
  // A function, because the lids must be read anew after each step. Alpha 0 is a lifted lid, 1 a
  // closed one.
  const lids = () => view.maskGroup.children.map(({ alpha }) => alpha);
  await game.press('partList.0');
  const { atk } = attributesOf(game.player);
  // The same button sends three different requests in this test: a star while the piece is
  // missing, a level once it is found, and the painting's own star when no piece is chosen.
  await game.press('upgradeBtn');
  expect([game.sent, lids()]).toEqual([[[getPartStar, 1, pieces[0]]], [0, 1, 1, 1, 1, 1, 1, 1]]);
  expect(attributesOf(game.player).atk).toBeGreaterThan(atk);
  // There is one of each.
  give(game.player, { tid: allScraps[0], count: 1 });
  await game.advance(100);
  // A star has only one grade, so a second copy of the scrap has nothing left to raise.
  expect(RedPointUtils.checkEightTrigramsPartStar(pieces[0])).toBe(false);
  await game.press('upgradeBtn');
  // The press uses up the one ink that was given, which leaves the next press without any.
  expect([game.sent.at(-1), held(game.player, INK)]).toEqual([[getPartUpg, 1, pieces[0]], 0]);
  // The piece stays beside the ways to more ink, until the player follows one.
  await game.press('upgradeBtn');
  expect(game.part('starView')).toBeDefined();
  DispatcherManager.dispatch(GEvent.OUTPUT_CLOSE);
  expect(game.part('starView')).toBeUndefined();

  await game.press('upgradeBtn');
  // With one piece of eight found, the painting itself cannot be raised yet and the button only
  // gives the reason.
  expect(tips.at(-1)).toBe(Language.getString('paintings_behind'));
  for (const [place, part] of pieces.entries()) {
    // The first piece was found above through the button.
    if (!place) continue;
    give(game.player, { tid: allScraps[place], count: 1 });
    // Sent past the view, to show that the lids follow the server's answers and not just the
    // presses.
    App.socket.sendArgs(getPartStar, 1, part);
  }
  await game.advance(100);
  expect(lids()).toEqual(pieces.map(() => 0));
  await game.press('upgradeBtn');
  expect([game.sent.at(-1), App.eightTrigramsManager.getTotalLevel(VILLAGE)]).toEqual([
    [getGroupUpg, 1, VILLAGE],
    1,
  ]);
  expect(game.warnings).toEqual([]);
});

test('a complete painting uncovers the next one, and opens its page of the exchange', async () => {
  const game = await startGame({ startAs: { chapter: 40 } });
  const { eightTrigramsManager: manager } = App;
  // The sum is 799 of 800 here, so a single missing level keeps the painting incomplete. The next
  // message brings it to 800.
  game.receive(etPartUpgrade, levelsOf(VILLAGE, 1));
  expect(manager.isLastGradeMax(VILLAGE)).toBe(false);
  game.receive(etPartUpgrade, levelsOf(VILLAGE));
  // There is no group 9, and a painting without pieces must not count as complete.
  expect([manager.isLastGradeMax(VILLAGE), manager.isLastGradeMax(9)]).toEqual([true, false]);

  await game.open(EXCHANGE, PALACE);
  await game.advance(300);
  const pages = game.part('pageList') as List;
  // The third painting was asked for but is still covered, as the second is not complete. It has
  // no page, and the first is chosen instead.
  expect([pages.dataProvider?.source, pages.selectedIndex]).toEqual([[VILLAGE, MARKET], 0]);
  const [first, second] = App.shop.eightTrigramsGoods[VILLAGE];
  expect(first.sort).toBeGreaterThan(second.sort ?? 0);

  // The server has its own opinion of how far the painting is.
  give(
    game.player,
    paperTrail.map(({ tid }) => ({ tid, count: 50 })),
  );
  // Buys the first ware of a page, which is a scrap, and returns how many of it the player then
  // holds: 1 if the server agreed, 0 if it refused.
  const buy = async (page: number) => {
    const [{ tid, itemid }] = App.shop.eightTrigramsGoods[page];
    ShopMsgProxy.sendShopBuyGoods(tid, 1);
    await game.advance(100);
    return held(game.player, itemid);
  };
  await game.advance(100);
  // Paper that buys a scrap calls, from outside to the page of its painting.
  expect([RedPointUtils.checkEightTrigramsToggleBtn(), game.part('pageList.0.redPointImg')]).toEqual([
    true,
    expect.anything(),
  ]);
  // The levels above were only told to the client. The server still takes the first painting for
  // incomplete, so it sells from page one and refuses page two, though the paper would do for
  // both.
  expect([await buy(VILLAGE), await buy(MARKET)]).toEqual([1, 0]);

  // Nobody pays for a scrap that he has found.
  give(game.player, { tid: second.itemid, count: 1 });
  ShopMsgProxy.sendShopBuyGoods(second.tid, 1);
  await game.advance(100);
  // Still the one that was given: the purchase added nothing.
  expect(held(game.player, second.itemid)).toBe(1);
});

test('the paintings open where the player is with the fairy', async () => {
  // From so late a start the first painting is already complete, yet with the fairy at 0 the page
  // opens there all the same.
  const game = await startGame({ startAs: { chapter: 230 } });
  App.askFairy.lv = 0;
  const view = await openPaintings(game);
  expect([view.group, App.eightTrigramsManager.isLastGradeMax(VILLAGE)]).toEqual([VILLAGE, true]);
  await game.press('closeBtn');
  // The page is closed first, because initData picks the painting when the view is opened.
  App.askFairy.lv = PALACE;
  expect((await openPaintings(game)).group).toBe(PALACE);
  await game.press('exchangeBtn');
  await game.until(() => game.part('pageList'), 'the exchange');
  const pages = game.part('pageList') as List;
  // All three paintings are uncovered here, so the third has a page, at index 2, and the button
  // leads right to it.
  expect([pages.dataProvider?.length, pages.selectedIndex]).toEqual([3, 2]);
});
