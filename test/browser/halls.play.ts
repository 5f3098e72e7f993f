/*
 * Plays a first payment and a membership through the page, and lets the player's records on the
 * server decide when each has counted. The gifts of both are taken on the way, and a second
 * arrival by the same link looks for the first one again.
 */
import { ChannelType } from '#core/tables/ChannelType';
import { firstCharge } from '#server/core/vip';
import { standingAt } from '#server/platform/vouched';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const ROLE = 'startAs=day:1,chapter:3';

/** At the game hall somebody recharges for the first time, becomes a member there, and takes what both bring. */
export default async function halls(visit: Visit): Promise<void> {
  await visit.arrive(`?${ROLE}&zoneKey=${ChannelType.QQHALL}`);
  await visit.agree();
  await visit.read('headItem', /^/);
  const [player] = visit.world.game.players.online();
  // These answers are buttons of the page itself, found by role and name. `force` skips
  // Playwright's own checks that a button can be clicked.
  const answer = (name: string) => visit.page.getByRole('button', { name }).click({ force: true });

  await visit.tap('firstChargeBtn');
  await visit.tap('moneyBtnGroup.0.buyBtn');
  await answer('Pretend to pay');
  await visit.press('getBtn', () => firstCharge(player).firsrtChargeState === 1);
  await visit.tap('closeBtn');

  await visit.tap('buttons.allBtns.wanba_all');
  await visit.tap('buttons.allBtns.blue_diamond');
  await visit.tap('newGiftBtn');
  await visit.tap('buyBlueNormalBtn');
  await answer('Yes');
  // The gift is tapped only once the server knows of the membership.
  await until(() => standingAt(player).diamond === 1, 'the diamond');
  await visit.tap('currView.getBtn');
  await visit.read('currView.getImg');
  await visit.checkBooks();

  await visit.arrive(`?${ROLE}&zoneKey=${ChannelType.QQHALL}`);
  await visit.read('headItem', /^/);
  await visit.tap('firstChargeBtn');
  await visit.read('getImg');
}
