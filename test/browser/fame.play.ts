import { StaticData } from '#core/tables/StaticData';
import { give, held } from '#server/core/bag';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const ROLE = '?startAs=day:2,chapter:20,vip:5';
const JADE = StaticData.TID_JADE_ID;
const HOUR = 3_600_000;

/** An alert of the calendar leads to what has begun, and an investment pays back, also the next time. */
export default async function fame(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  await visit.read('headItem', /^/);
  const { game } = visit.world;
  const [player] = game.players.online();
  const jade = () => held(player, JADE);

  game.turns.run('a present', () => give(player, `${JADE},1000`));
  await visit.tap('buttons.allBtns.realm_all');
  await visit.tap('buttons.allBtns.celebrity');
  await visit.tap('CelebrityInvestViewBtn');
  const before = jade();
  await visit.tap('buyBtn');
  await visit.tap('yesBtn');
  await until(() => before - jade() === 300, 'the investment');
  await visit.tap('payoutList.0.actionBtn');
  await until(() => before - jade() === 240, 'the first payout');

  // At noon nothing calls; in the evening the palace does.
  game.moveBy(6 * HOUR);
  await visit.arrive(ROLE);
  await visit.read('descLab', /Jade Palace/);
  await visit.tap('goBtn');
  await visit.read('titleLab', /Boss/);
  await visit.tap('closeBtn');
  await visit.tap('buttons.allBtns.realm_all');
  await visit.tap('buttons.allBtns.celebrity');
  await visit.tap('CelebrityInvestViewBtn');
  await visit.read('hasBuyImg');
}
