/*
 * Checks the suit from its sums to the screen: the cart alone, then buying and raising through the
 * popup, the shop's rule for further pieces, the line about the partner, and the closing of the
 * popup. Tests start a game of their own and compare what the client shows or sends with what the
 * player holds on the server. The amounts rest on configured prices of 520, 1314 and 888 with 200
 * off, so a change of that configuration changes them all.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { moneyGoods } from '#core/goods/money';
import { BAG_SIZES } from '#core/player/bags';
import { ShopMsgProxy } from '#core/shop/ShopMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { give, held } from '#server/core/bag';
import { raisePart } from '#server/core/growthBook';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { weapons } from '../../companions/core/companions.ts';
import { ARTIFACT } from './pieces.ts';
import { COUPLE_COINS, suitOffers } from './sample.ts';
import { suitCart } from './suitCart.ts';

const GOLD = StaticData.TID_POINT_ID;
const NAMES = 'CpSuitPopUI';

/**
 * The popup's code is loaded on demand, so the list is awaited before the further 300 are let
 * pass. Pressing a piece any earlier could find nothing there.
 */
async function openSuit(game: TestGame): Promise<void> {
  await game.open(UIConst.CPFRAME);
  await game.press('cpsuitBtn');
  await game.until(() => findPart(game.stage, 'pieceList'), NAMES);
  await game.advance(300);
}

it('takes the discount off what is bought now, once enough was spent in all', async () => {
  await startGame({ startAs: {} });
  const [none, two] = [
    [false, false, false],
    [true, true, false],
  ];
  // All three pieces come to 520 + 1314 + 888 = 2722. Whoever owns the first two pays 888 - 200 =
  // 688 for the last. In the final case 1834 is spent, but nothing is bought, so there is nothing
  // to take the discount off.
  const cases = [
    [none, [true, false, false], { parts: [1], spent: 520, discount: 0, total: 520 }],
    [none, [true, true, true], { parts: [1, 2, 3], spent: 2722, discount: 200, total: 2522 }],
    // Owned pieces count, and are not paid again.
    [two, [true, false, true], { parts: [3], spent: 2722, discount: 200, total: 688 }],
    [two, [], { parts: [], spent: 1834, discount: 0, total: 0 }],
  ] as const;
  for (const [owned, ticked, cart] of cases) expect(suitCart(owned, ticked)).toEqual(cart);
});

it('sells the chosen pieces at the price on show, puts them to use, and raises the complete suit', async () => {
  // Married for 0 days, the player has the partner that a first piece requires, but not yet the
  // suit that world.ts hands over from 10 days on.
  const game = await startGame({ startAs: { chapter: 60, married: 0 } });
  await openSuit(game);
  // What is put to use at once needs no room in the bag.
  const { itemBagSize } = BAG_SIZES;
  BAG_SIZES.itemBagSize = 0;
  // The sizes are shared by whoever imports them, so they are put back even when an expectation
  // fails.
  onTestFinished(() => {
    BAG_SIZES.itemBagSize = itemBagSize;
  });
  await game.hold(GOLD, 1587);
  await game.press('buyBtn');
  // Without a chosen piece the button sends no request.
  expect(game.sent).toEqual([]);
  await game.press('pieceList.0');
  await game.press('pieceList.2');
  await game.press('buyBtn');
  // 520 and 888 come to 1408, which is enough for the discount.
  expect(game.sent).toContainEqual([Outgoing.CpMsgProxy.buyCpsuit, [1, 3]]);
  const { cpSuitInfo } = App.cp;
  // The sword and the wings cost 1408 - 200 = 1208, which leaves 379, too little for the robe.
  expect([cpSuitInfo.getBuyStatus(), held(game.player, GOLD)]).toEqual([[1, 0, 1], 1587 - 1208]);

  // Without the gold nothing goes out.
  const tips = vi.spyOn(App.msgtip, 'show').mockReturnValue(undefined as never);
  await game.press('pieceList.1');
  await game.press('buyBtn');
  expect([game.sent, tips.mock.calls[0][0]]).toEqual([[], Language.getString('8')]);
  // The robe costs 1314 - 200 = 1114, since the owned pieces count towards the discount. The other
  // 300 pay for one star.
  await game.hold(GOLD, 1114 + 300);
  await game.press('buyBtn');
  expect([cpSuitInfo.allBuy, held(game.player, GOLD)]).toEqual([true, 300]);
  // Taken after the last piece is bought, so that the difference below comes from the star alone.
  const power = App.player.playerAttrsInfo.cap;
  await game.advance(200);
  await game.press('upstarBtn');
  expect([cpSuitInfo.grade, held(game.player, GOLD)]).toEqual([1, 0]);
  expect(App.player.playerAttrsInfo.cap - power).toBe(cpSuitInfo.cp);
});

it('more of its pieces are only for those who have them', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  const [{ tid: offer, itemid: sword }] = suitOffers;
  const buy = async () => {
    // Enough for one offer at 90, so the first attempt fails for want of the piece and not of
    // money.
    await game.hold(Number(moneyGoods(COUPLE_COINS)), 100);
    ShopMsgProxy.sendShopBuyGoods(Number(offer), 1);
    await game.advance(300);
    return held(game.player, Number(sword));
  };
  expect(await buy()).toBe(0);
  give(game.player, { tid: Number(sword), count: 1 });
  // The server judges ownership by the grade of the skin and not by the bag, so it is this raise
  // that opens the offer.
  raisePart(game.player, weapons.raise, ARTIFACT.skin);
  expect(await buy()).toBe(1);
});

it("names the partner's pieces, and the stars of both once these are complete", async () => {
  const game = await startGame({ startAs: { chapter: 60, married: 20 } });
  await openSuit(game);
  const line = (info: object) => {
    game.receive(Incoming.CpMsgProxy.updateCpsuit, info);
    return game.textOf('cpCond');
  };
  // With 2 of 3 pieces the line counts pieces; from 3 on it speaks of stars.
  expect(line({ grade: 3, cb: 2, cs: 0 })).toMatch(/^Couple suit 2\/3: /);
  expect(line({ cb: 3, cs: 2 })).toMatch(/^Couple suit star 2: /);
});

it('outlives the tap that has opened it, and closes with the next way to other goods', async () => {
  const game = await startGame({ startAs: { chapter: 60, married: 0 } });
  await App.ui.popupByName(UIConst.CPFRAME, NAMES);
  // This event stands for the tap that opened the popup and must be passed over. The wait after it
  // gives a popup that did close the time to vanish, or the check could pass too early.
  DispatcherManager.dispatch(GEvent.OUTPUT_CLOSE);
  await game.advance(300);
  expect(findPart(game.stage, 'pieceList')).toBeDefined();
  DispatcherManager.dispatch(GEvent.OUTPUT_CLOSE);
  await game.advance(300);
  expect(findPart(game.stage, 'pieceList')).toBeUndefined();
});
