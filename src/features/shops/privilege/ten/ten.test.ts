import { expect, it } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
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

  await claim();
  game.tap('yesBtn');
  await game.advance(700);
  const [, asked] = game.sent.at(-1) ?? [];
  const { total_fee, levelId } = asked as { total_fee: number; levelId: number };
  expect([total_fee, levelId]).toEqual([3000, App.funny.tenPrivilegeVo?.bagList[0].id]);
  const order = makeOrder(game.player, ChargeSubject.BAG, levelId, total_fee) as { cp_orderno: string };
  payOut(game.world.game, order.cp_orderno);
  await game.advance(2000);
  expect([App.privilege.checkTenPrivilege(), RedPointUtils.checkTenPrivilegePoint()]).toEqual([true, true]);

  for (let tap = 0; tap < 4; tap++) await claim();
  // Foes leave some, too.
  expect(stones() - before).toBeGreaterThanOrEqual(2);
  expect(App.privilege.tenPrivilegeVo?.goodsMap[1]?.count).toBe(0);
});
