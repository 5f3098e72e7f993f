/*
 * Plays a customer through the shop and the VIP screens, and checks the purchases both on the
 * screen and in the server's records. Counts and levels are taken before a step and compared after
 * it, so the play does not depend on where they start. The level reached on the first arrival is
 * looked for again on the second.
 */
import { ShopType } from '#core/shop/rules';
import { role } from '#server/core/records';
import type { Player } from '#server/Player';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const ROLE = '?startAs=chapter:60,vip:3';

/**
 * Gives the type of the shop's records as this play reads them: the first number of each pair in
 * "bought" is summed as a count, and "levels" goes by the type of shop.
 */
const trade = (player: Player) =>
  player.slice('shop', () => ({
    bought: {} as Record<string, [number, number]>,
    levels: {} as Record<number, number>,
  }));

/** Buying at three stalls, filling a level, recharging and taking the gift of a VIP grade: all of it stays. */
export default async function shops(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  await visit.read('headItem', /^/);
  const [player] = visit.world.game.players.online();
  const bought = () => Object.values(trade(player).bought).reduce((sum, [count]) => sum + count, 0);
  const level = () => trade(player).levels[ShopType.JADE];

  await visit.tap('buttons.allBtns.shop_top');
  await visit.tap('offerItem.buyBtn');
  await visit.tap('countPicker.addBtn');
  await visit.tap('buyBtn');
  await visit.gone('countPicker');

  await visit.openTab('propsBtn4');
  const before = bought();
  await visit.tap('itemList.0.buyBtn');
  await visit.tap('buyBtn');
  await until(() => bought() > before, 'the goods of the realms');

  await visit.openTab('propsBtn1');
  const reached = level();
  // One purchase is missing, so the next one fills the level from 7 to 8. The gift is taken after
  // 8/8 is seen, and raises the level by one.
  await visit.read('progressLab', /7\/8/);
  await visit.tap('itemList.5.buyBtn');
  await visit.tap('buyBtn');
  await visit.read('progressLab', /8\/8/);
  await visit.tap('currView.getBtn');
  await until(() => level() === reached + 1, 'the gift of the level');
  await visit.tap('closeBtn');

  await visit.tap('vipBtn');
  await visit.tap('VipViewBtn');
  await visit.tap('receiveBtn');
  await visit.read('receivedImg', /^/);
  await visit.tap('RechargeViewBtn');
  // Copied out before paying, so that the 30 points can be told from those held already.
  const { vipGp } = role(player);
  await visit.tap('buygoldList.1.buyBtn');
  await visit.page.getByRole('button', { name: 'Pretend to pay' }).click({ force: true });
  await until(() => role(player).vipGp === vipGp + 30, 'the payment');
  await visit.read('vipGradeView1', /4/);
  await visit.tap('todayBtn');

  await visit.arrive(ROLE);
  await visit.read('headItem', /^/);
  await visit.tap('buttons.allBtns.shop_top');
  await visit.openTab('propsBtn1');
  await visit.read('gradeLab', new RegExp(`${reached + 1}$`));
  await visit.tap('closeBtn');
  await visit.tap('vipBtn');
  // The link still says vip:3, so a 4 here comes from the payment made before.
  await visit.read('vipGradeView1', /4/);
  await visit.checkBooks();
}
