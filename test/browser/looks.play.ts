import { AvatarConsts } from '#core/tables/AvatarConsts';
import { looks } from '#server/core/records';
import type { Visit } from './Visit.ts';

/** A role with silk for a fashion, a blade, a bridle and two pills. */
const LINK = '?startAs=chapter:9,goods:397100003x5|397300003x1|397200004x1|315101601x2';

/** The blade as somebody carries it who is a man. */
const WEAPON = '100041';

/** Makes a fashion and wears it, takes up a new weapon, finds a mount and rides it, feeds it, and looks the same after a reload. */
export default async function dress(visit: Visit): Promise<void> {
  await visit.arrive(LINK);
  await visit.agree();
  await visit.tap('roleBtn');
  await visit.tap('fashionBtn');
  await visit.read('sceneView.nameLab', /Willow Wayfarer/);
  await visit.tap('itemList.children.1');
  await visit.read('sceneView.nameLab', /Plum Courtyard/);
  await visit.tap('activationBtn');
  await visit.read('wearBtn', /Wear/);
  await visit.tap('wearBtn');
  await visit.read('wearBtn', /Take off/);
  await visit.picture('fashion');
  // What can be activated lies on top.
  await visit.tap('soldierBtn');
  await visit.read('sceneView.nameLab', /Plum Branch/);
  await visit.tap('activationBtn');
  await visit.read('activationBtn', /Upgrade/);
  await visit.picture('weapon');
  await visit.tap('closeBtn');

  await visit.tap('talismanBtn');
  await visit.tap('itemList.children.1');
  await visit.read('sceneView.nameLab', /Old Moss/);
  await visit.tap('activationBtn');
  await visit.read('wearBtn', /Ride/);
  await visit.tap('wearBtn');
  await visit.gone('wearBtn');
  await visit.tap('pillBtn');
  await visit.tap('allUseBtn');
  await visit.read('useedTxt', /2\/5/);
  await visit.tap('closeBtn');
  await visit.picture('mount');
  await visit.tap('closeBtn');
  await visit.gone('pctPillBtn');
  await visit.wears(AvatarConsts.PART_WEAPON, WEAPON);
  await visit.picture('map');

  await visit.arrive(LINK);
  await visit.wears(AvatarConsts.PART_WEAPON, WEAPON);
  await visit.tap('roleBtn');
  await visit.tap('fashionBtn');
  await visit.read('sceneView.nameLab', /Plum Courtyard/);
  const [player] = visit.world.game.players.online();
  const { b, m, w } = looks(player);
  if (b !== '20004' || m !== '40008' || w !== '10004')
    throw new Error(`The player wears ${b}, rides ${m} and carries ${w}`);
}
