import { looks } from '#server/core/records';
import type { Visit } from './Visit.ts';

/** A day on which the great looks are open, with seals for the first of the nine immortals and reins for a mount. */
const LINK = '?startAs=day:8,chapter:15,goods:397900001x2|397900301x1';

/** Activates, raises and wears a great look, worships who leads its ranking, rides, and looks the same after a reload. */
export default async function legends(visit: Visit): Promise<void> {
  await visit.arrive(LINK);
  await visit.agree();
  await visit.tap('nineBtn');
  await visit.read('sceneView.nameLab', /Thunder Oath/);
  await visit.tap('stepBtn');
  await visit.read('stepBtn', /Upgrade/);
  await visit.tap('stepBtn');
  await visit.tap('upgradeBtn');
  await visit.tap('closeBtn');
  await visit.read('sceneView.noteLab', /\+2/);
  await visit.tap('wearBtn');
  await visit.gone('wearBtn');
  await visit.picture('immortal');

  await visit.tap('pageBtn2');
  await visit.tap('firstPlace.worshipBtn');
  await visit.read('firstPlace.noteLab', /4/);
  await visit.picture('worship');

  await visit.tap('tenMountBtn');
  await visit.read('sceneView.nameLab', /Temple Guardian/);
  await visit.tap('stepBtn');
  await visit.tap('wearBtn');
  await visit.gone('wearBtn');
  await visit.tap('closeBtn');
  await visit.picture('map');

  await visit.arrive(LINK);
  await visit.tap('nineBtn');
  await visit.read('sceneView.noteLab', /\+2/);
  const [player] = visit.world.game.players.online();
  const { m, w } = looks(player);
  if (w !== '10502' || m !== '40516') throw new Error(`The player carries ${w} and rides ${m}`);
}
