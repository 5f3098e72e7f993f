/*
 * Plays the offering against a started game: a day's offering and the purchase it pays for, the
 * balance of the prices, the sorting of the wares into lines, and the reading of the daily limit.
 * The tests look at the shared App.family and the red dot rules as well as at the window itself.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { contributedTable } from '#core/contributions';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { attributesAt, partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { costOf } from '#core/growth/raiseState';
import { Incoming } from '#core/tables/messages';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { startGame } from '#test/startGame';
import { ownRows } from '#test/tables';
import { wholeLook } from '../../character/fashion/sample/fashions.ts';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { wares } from './sample.ts';
import { offeringsADay, tributeFor } from './wares.ts';

ownRows();

const FRAME = 'FamilyOfferFrame';
const CHEAPEST = 397_300_001;

it('takes one offering a day, whose tribute buys a look at once', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: 1 } });
  // The bars do so.
  FamilyMsgProxy.sendOfferShopGoods();
  // Both answers must be in before the rules are asked, since checkCanOffer is false without an
  // offer.
  FamilyMsgProxy.sendOfferInfo();
  await game.advance(100);
  expect([RedPointUtils.checkCanOffer(), RedPointUtils.checkOfferShopAll()]).toEqual([true, false]);
  await game.open(FRAME);
  await game.advance(200);
  await game.press('offerBtn');
  const { info } = App.family;
  expect(info.tributeCount).toBe(1);
  // At least 20, because the purchase below costs exactly that much.
  expect(info.tribute).toBeGreaterThanOrEqual(20);
  expect(game.textOf('lineList.0.textLab')).toBeDefined();
  expect([RedPointUtils.checkCanOffer(), RedPointUtils.checkOfferShopAll()]).toEqual([false, true]);
  // The count of 1 has reached the day's limit, so the second tap must send nothing.
  await game.press('offerBtn');
  expect(game.sent).toEqual([]);

  await game.press('shopBtn');
  // Read right before the tap, so that the differences belong to this one purchase.
  const [before, tribute] = [held(game.player, CHEAPEST), info.tribute];
  await game.press('chooseBtn');
  expect([held(game.player, CHEAPEST) - before, tribute - info.tribute]).toEqual([1, 20]);
});

it('asks for as much more tribute as a look gives', async () => {
  await startGame();
  // What is left of a silk becomes pills.
  const looks = Object.entries<Growth>(contributedTable('growth')).filter(([name]) => !/Pills$/.test(name));
  // Gathers, for each look on sale, what its first level gives per tribute. Values of 100 for 20
  // and 140 for 40 make 5 and 3.5, a ratio of about 1.43, which would still pass the bound of 1.5.
  const shares = looks.flatMap(([, growth]) =>
    partsOf(growth).flatMap((look) => {
      const [cost] = costOf(growth, look, 0);
      // An empty array drops looks that aren't sold here from the flattened result.
      if (!wares.includes(cost?.tid)) return [];
      expect(amountsOf(wholeLook(cost.tid))).toEqual([cost]);
      return Number(attributesAt(growth, look, 1)?.p1) / tributeFor(cost.tid);
    }),
  );
  // Fails if a ware belongs to no look, which the ratio alone wouldn't notice.
  expect(shares.length).toBe(wares.length);
  expect(Math.max(...shares) / Math.min(...shares)).toBeLessThan(1.5);
});

it('sorts wares by their lines, and sells nothing without a price', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, family: 1 } });
  const { info, offerShopList } = App.family;
  expect(offerShopList).toMatchObject({ TYPE_42: [], TYPE_129: [] });
  const goods = { [CHEAPEST + 2]: 1, [CHEAPEST]: 1, 104001601: 1, 5: 1 };
  game.receive(Incoming.FamilyMsgProxy.familyOfferShop, goods);
  expect(App.family.offerShopList).toMatchObject({ TYPE_42: [1, 3], TYPE_46: [], TYPE_129: [] });
  // Without a price this ware must not light the dot, although any tribute would cover 0. That
  // leaves the one at 21, so 20 is too little and 21 is enough.
  TemplateManager.getGoodsTempsById(CHEAPEST)!.p9 = 0;
  TemplateManager.getGoodsTempsById(CHEAPEST + 2)!.p9 = 21;
  const lit = [20, 21].map((tribute) => {
    info.tribute = tribute;
    return RedPointUtils.checkOfferShopByType(42);
  });
  expect(lit).toEqual([false, true]);
});

it.each([
  ['', 1],
  ['0', 1],
  ['2', 2],
])('reads "%s" as %i offerings a day', (value, count) => {
  // Only the next read gets this value. Both an empty setting and a zero must come out as one
  // offering.
  vi.spyOn(TemplateManager, 'getConfigValue').mockReturnValueOnce(value);
  expect(offeringsADay()).toBe(count);
});
