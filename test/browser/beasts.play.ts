import type { Player } from '#server/Player';
import { drawsLeft } from '../../src/features/beasts/control-soul/world.ts';
import { ofQuality } from '../../src/features/beasts/fairy/sample/items.ts';
import type { Visit } from './Visit.ts';

/** Of these a merge keeps two attributes. */
const [LANTERN, FLUTE] = ofQuality(4);
/** No season keeper has come to this player yet, but what they have lost lies in the bag. */
const LINK = `?startAs=day:10,chapter:48,elves:3000,seasons:1,kites:5,goods:${LANTERN}|${FLUTE}`;
const PARTS = 6;
/** The button that calls the animals, after those of the war ship and of the gods. */
const CALL = 'skillGroup.children.2';
/** Time that is moved by hand passes evenly, however busy the machine is. */
const PACE = 2;

/**
 * Feeds a beast until it takes on another shape, wakes an animal that then helps in the fight, draws all that hangs in
 * the wind, and merges fairy items with two locks. A reload forgets none of it.
 */
export default async function beasts(visit: Visit): Promise<void> {
  await visit.arrive(LINK);
  await visit.agree();
  await feed(visit);
  await wake(visit);
  await emptyTheWind(visit);
  const made = await merge(visit);

  await visit.arrive(LINK);
  await openBeasts(visit);
  await visit.read('nameLab', /River Snake/);
  await visit.read('skillList.0.cell.textLab', /Learnt/);
  await visit.hurry(PACE);
  await visit.tap('closeBtn');
  await openAnimals(visit);
  // The screen opens on somebody who waits to be woken.
  await visit.tap('itemList.0');
  await visit.read('sceneView.noteLab', /Lv\.1/);
  await visit.tap('closeBtn');
  await openWind(visit);
  await visit.read('sceneView.valueLab', new RegExp(`^${drawsLeft(playerOf(visit))}$`));
  await visit.tap('closeBtn');
  await openMerge(visit);
  await visit.tap('goodsItem1');
  await tapItem(visit, made.name, 'item');
  // What was kept has risen with its item.
  await visit.read('nextAttrLab', new RegExp(made.kept.join('\n').replace(/\+\d+/g, '\\+\\d+')));
}

function playerOf(visit: Visit): Player {
  const [player] = visit.world.game.players.online();
  return player;
}

async function openBeasts(visit: Visit): Promise<void> {
  await visit.tap('knightBtn');
  await visit.tap('animalsBtn');
}

async function feed(visit: Visit): Promise<void> {
  await openBeasts(visit);
  await visit.hurry(PACE);
  await drink(visit, /Leaping Carp/);
  await visit.tap('skillList.0');
  await visit.tap('upBtn');
  await visit.gone('upBtn');
  await visit.tap('closeBtn');
  await drink(visit, /River Snake/);
  await visit.picture('beast');
  await visit.tap('closeBtn');
}

/** Kept under the finger, it drinks star by star. */
async function drink(visit: Visit, shape: RegExp): Promise<void> {
  await visit.tap('upgradeBtn');
  await visit.page.mouse.down();
  await visit.read('nameLab', shape);
  await visit.page.mouse.up();
}

async function openAnimals(visit: Visit): Promise<void> {
  await visit.tap('flashBtn');
  await visit.tap('mythicalAni');
}

async function wake(visit: Visit): Promise<void> {
  await openAnimals(visit);
  await visit.tap('stopAniBox');
  for (let part = 0; part < PARTS; part++) {
    await visit.tap(`_partVec.${part}.parent`);
    await visit.tap('upgradeBtn');
    await visit.read('nameLab', /Lv\.1/);
    await visit.tap('closeBtn');
    await visit.gone('upgradeBtn');
  }
  await visit.tap('activeBtn');
  await visit.tap('goBtn');
  await visit.tap('battleGroup.bestBtn');
  await visit.read('descLab', /1\/3/);
  await visit.tap('closeBtn');
  await visit.gone('battleGroup');
  await visit.picture('animal');
  await visit.tap('closeBtn');
  // It comes when it is called, if the fight hasn't done so before. Then its skill needs a rest.
  await visit.tap('switchBtn');
  await visit.tap(CALL);
  await visit.read(`${CALL}.cdLab`, /^\d+$/);
  await visit.picture('fight');
  await visit.tap('switchBtn');
}

async function openWind(visit: Visit): Promise<void> {
  await visit.tap('soulBtn');
  await visit.tap('controlSoulBtn');
  await visit.tap('tabGroup.children.1');
}

async function emptyTheWind(visit: Visit): Promise<void> {
  await openWind(visit);
  const player = playerOf(visit);
  const all = drawsLeft(player);
  while (drawsLeft(player) >= 10) {
    const before = drawsLeft(player);
    await visit.press('tenBtn.drawBtn', () => drawsLeft(player) < before);
    await visit.read('sceneView.valueLab', new RegExp(`^${drawsLeft(player)}$`));
  }
  await visit.press('oneBtn.drawBtn', () => drawsLeft(player) === all);
  await visit.picture('turned');
  await visit.tap('refreshHandBtn');
  await visit.press('oneBtn.drawBtn', () => drawsLeft(player) < all);
  await visit.picture('wind');
  await visit.tap('closeBtn');
}

async function openMerge(visit: Visit): Promise<void> {
  await visit.tap('roleBtn');
  await visit.tap('meridianBtn');
  await visit.tap('tabGroup.children.2');
  await visit.tap('tabGroup.children.1');
}

/** Taps a part of an item in the list. Meanwhile time stands still, since what the road brings moves the others. */
async function tapItem(visit: Visit, name: RegExp, part: string): Promise<void> {
  await visit.read('itemList.0.goodsName');
  await visit.hurry(0);
  let row = 0;
  while (!name.test(await visit.read(`itemList.${row}.goodsName`))) row++;
  await visit.tap(`itemList.${row}.${part}`);
  await visit.hurry(PACE);
}

async function merge(visit: Visit): Promise<{ name: RegExp; kept: string[] }> {
  await openMerge(visit);
  for (const [item, name] of [
    ['goodsItem1', /Lantern/],
    ['goodsItem2', /Flute/],
  ] as const) {
    await visit.tap(item);
    await tapItem(visit, name, 'checkBox');
    await visit.tap('sureBtn');
    await visit.gone('sureBtn');
  }
  await visit.tap('selBtn1');
  const kept = [];
  for (const row of [0, 1]) {
    await visit.tap(`itemList.${row}.ckBtn`);
    kept.push(await visit.read(`itemList.${row}.textLab`));
  }
  await visit.picture('locks');
  await visit.tap('sureBtn');
  await visit.gone('sureBtn');
  await visit.tap('currView.currView.mergeBtn');
  await visit.tap('mergeItem');
  await visit.read('capLabel', /[1-9]/);
  const name = await visit.read('nameLabel');
  await visit.picture('merged');
  return { name: new RegExp(name), kept };
}
