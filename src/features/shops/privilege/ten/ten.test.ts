/*
 * Plays the card through in a started game: bought and emptied on the screen, bought seven times
 * over, and left alone for a long time. Payment is done by making an order for the bag and paying
 * it out directly. The results are differences, before and after or between two players, so that
 * goods from elsewhere weigh as little as possible.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS } from '#core/time/dayStart';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { makeOrder, payOut } from '#server/platform/orders';
import { startGame } from '#test/startGame';

it('sells the card from its places, which then give their goods until nothing is left', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  await game.open('TenPrivilegeView');
  await game.advance(700);
  const stones = () => held(game.player, StaticData.ENCHANT_STONE);
  const before = stones();
  const claim = async () => {
    game.tap('itemList.0.getBtn');
    await game.advance(700);
  };

  // Without a card, the same button leads to a question first, and only the yes sends the order
  // that is read from the last message below.
  await claim();
  game.tap('yesBtn');
  await game.advance(700);
  const [, asked] = game.sent.at(-1) ?? [];
  const { total_fee, levelId } = asked as { total_fee: number; levelId: number };
  // The price of 30 in world.ts arrives here as 3000, a hundred times as much.
  expect([total_fee, levelId]).toEqual([3000, App.funny.tenPrivilegeVo?.bagList[0].id]);
  const order = makeOrder(game.player, ChargeSubject.BAG, levelId, total_fee) as { cp_orderno: string };
  payOut(game.world.game, order.cp_orderno);
  await game.advance(2000);
  expect([App.privilege.checkTenPrivilege(), RedPointUtils.checkTenPrivilegePoint()]).toEqual([true, true]);

  // More taps than the place needs: its count has to end at 0 and must not fall below it.
  for (let tap = 0; tap < 4; tap++) await claim();
  // Foes leave some, too.
  expect(stones() - before).toBeGreaterThanOrEqual(2);
  expect(App.privilege.tenPrivilegeVo?.goodsMap[1]?.count).toBe(0);
});

it('brings the jade of a grade once, however often the last one is extended', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  const jade = () => held(game.player, StaticData.TID_JADE_ID);
  const before = jade();
  for (let purchase = 0; purchase < 7; purchase++) {
    const order = makeOrder(game.player, ChargeSubject.BAG, App.funny.tenPrivilegeVo!.bagList[0].id, 3000);
    payOut(game.world.game, (order as { cp_orderno: string }).cp_orderno);
  }
  // The first five purchases each raise the grade and bring 4500 jade together. The sixth and
  // seventh only move the end, because the grade no longer rises.
  expect(jade() - before).toBe(300 + 600 + 900 + 1200 + 1500);
});

it('sends what the card has brought on days without a visit', async () => {
  const game = await startGame({ startAs: { chapter: 60 } });
  // The second friend buys nothing. Both are away for the same time, so the mails of this one show
  // what comes without a card, and the difference is what the card sent.
  const [holder, other] = [await game.friend(), await game.friend({}, 'Morning Bell')];
  const { player } = holder;
  const order = makeOrder(player, ChargeSubject.BAG, App.funny.tenPrivilegeVo!.bagList[0].id, 3000);
  payOut(player.game, (order as { cp_orderno: string }).cp_orderno);
  // One piece of place 4 is taken before leaving, so the first day must be sent without it.
  holder.does(() => PlayerMsgProxy.sendTenPrivilege(4));
  for (const friend of [holder, other]) friend.leave();
  game.world.game.moveBy(3000 * DAY_SECONDS);
  for (const friend of [holder, other]) friend.enter();
  await game.advance(500);
  const [sent, usual] = [holder, other].map((friend) =>
    mailBook(friend.player)
      .mails.flatMap(({ goods }) => goods)
      .reduce((sum, { tid, count }) => sum + (tid === StaticData.TID_STAR_1 ? count : 0), 0),
  );
  // Two a day, one of which is taken.
  expect(sent - usual).toBe(5);
});
