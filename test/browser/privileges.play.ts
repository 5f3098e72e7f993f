import { cards } from '#server/core/records';
import { roomOf } from '#server/core/rooms';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const PACE = 20;
const ROLE = '?startAs=day:5,chapter:60,rebirth:3';

/** Somebody buys a card and takes its goods, tries out another, and is led to a fight by it: all of it stays. */
export default async function privileges(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  await visit.read('headItem', /^/);
  const [player] = visit.world.game.players.online();

  // At the left until a card is held, then among the offers
  await openHall(visit);
  await visit.tap('currView.expBtn');
  await visit.read('currView.timeLabel');
  await visit.tap('currView.btn_1');
  await visit.tap('currView.buyBtn');
  await visit.page.getByRole('button', { name: 'Pretend to pay' }).click({ force: true });
  await until(() => cards(player).o2, 'the gold card');
  await visit.press('currView.buyBtn', () => cards(player).c2);

  await visit.tap('currView.btn_0');
  await visit.tap('currView.itemList.2.checkBox');
  await visit.tap('closeBtn');
  await visit.hurry(PACE);
  await visit.tap('goBtn');
  await until(() => !!roomOf(player), 'the fight', 30);
  // He came from the road, and goes on there.
  await until(() => !roomOf(player), 'the end of the fight', 120);
  await visit.read('headItem', /^/);

  await visit.arrive(ROLE);
  await visit.read('headItem', /^/);
  await visit.tap('buttons.allBtns.zhigou_all');
  await openHall(visit);
  await visit.read('currView.timeLabel');
  await visit.tap('currView.btn_1');
  await visit.read('currView.gotImg');
  await visit.checkBooks();
}

async function openHall(visit: Visit): Promise<void> {
  await visit.tap('buttons.allBtns.privilege_hall');
  await visit.tap('privilegeBtn');
  await visit.read('currView.face', /^/);
}
