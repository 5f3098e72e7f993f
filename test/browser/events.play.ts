/*
 * Claims a festival goal, trades the points away and takes a prize of the treasure race, then
 * reloads and looks for the traces of both. Points are checked in the player's bag on the server,
 * the rest on the screen. The exchange depends on the claim before it, since it spends the points
 * gained there.
 */
import { StaticData } from '#core/tables/StaticData';
import { held } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const ROLE = '?startAs=chapter:40';
const POINTS = StaticData.TIPS_GOODS_102401601;

/** Festivals and the race for treasure: what was reached is claimed, traded and won, and still there the next time. */
export default async function events(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  await visit.read('headItem', /^/);
  const [player] = visit.world.game.players.online();
  const points = () => held(player, POINTS);

  await visit.tap('buttons.allBtns.activity_entry');
  await visit.tap('iconGroup.children.0');
  await visit.tap('bagList.0.actionBtn');
  // An exact count: the claim must give 20 points to a bag that held none, and the exchange below
  // must use up all 20.
  await until(() => points() === 20, 'the points of the first goal');
  await visit.tap('tabGroup.children.1');
  await visit.read('bagList.0.actionBtn', /Exchange/);
  await visit.tap('bagList.0.actionBtn');
  await until(() => points() === 0, 'the exchange');
  await visit.tap('closeBtn');

  await visit.tap('buttons.allBtns.zhigou_all');
  await visit.tap('buttons.allBtns.treasure_heaven');
  // The deeds are done inside a turn of the game while the race is already open, so the label has
  // to follow a change made on the server.
  player.game.turns.run('a hunt', () => deed(player, Deed.BOSS, 10));
  await visit.read('myGoldLab', /1\d\d/);
  await visit.tap('boxBtn_1');
  await visit.tap('getBtn');
  await visit.read('getImg_1', /^/);

  await visit.arrive(ROLE);
  await visit.read('headItem', /^/);
  await visit.tap('buttons.allBtns.activity_entry');
  await visit.tap('iconGroup.children.0');
  // What is done has gone to the end.
  await visit.read('bagList.0.proLab', /\/10$/);
  await visit.tap('closeBtn');
  await visit.tap('buttons.allBtns.zhigou_all');
  await visit.tap('buttons.allBtns.treasure_heaven');
  await visit.read('getImg_1', /^/);
  await visit.checkBooks();
}
