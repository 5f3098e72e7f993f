/*
 * Plays one training from the closed place to the child's return, through the real popups and the
 * sample server. The card is bought first, since without it the place stays closed and the dot
 * dark. Then the child is sent off, and the server's clock is moved on to see the goods arrive.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { makeOrder, payOut } from '#server/platform/orders';
import { startGame } from '#test/startGame';

it('has a child train while the card lasts, and come back with goods', async () => {
  const game = await startGame({ startAs: { chapter: 61, child: 2 } });
  const stones = () => held(game.player, StaticData.ENCHANT_STONE);
  expect([App.child.getChildAloneOpen(1), RedPointUtils.checkTenPrivilegeChildPoint()]).toEqual([
    'Needs the card of ten gifts',
    false,
  ]);
  // Without an offer the list is empty and this destructuring throws, which ends the test here.
  const [{ id }] = App.funny.tenPrivilegeVo?.bagList ?? [];
  const order = makeOrder(game.player, ChargeSubject.BAG, id, 3000) as { cp_orderno: string };
  payOut(game.world.game, order.cp_orderno);
  await game.advance(700);
  expect(RedPointUtils.checkTenPrivilegeChildPoint()).toBe(true);

  await game.open('TenPrivilegeView');
  await game.advance(700);
  await game.press('childBtn');
  await game.press('itemList.0');
  await game.press('itemList.1.checkBox');
  await game.press('sureBtn');
  expect(App.privilege.childAlone.type_1).toMatchObject({ sonTypes: [2], count1: 1, isRed: false });
  expect([App.child.getChildAloneBySonType(2), RedPointUtils.checkTenPrivilegeChildPoint()]).toEqual([
    true,
    false,
  ]);

  // Nobody is in two places, and another place asks for more.
  const before = stones();
  // Eight hours in milliseconds, as long as one training lasts.
  game.world.game.moveBy(8 * 3_600_000);
  await game.advance(700);
  expect([stones() - before, App.privilege.childAlone.type_1?.son]).toEqual([1, 0]);
});
