/*
 * Plays through the companion screens with taps and waits, checking some results in the server's
 * own state and others on the screen. Sections start from the screen that the one before leaves
 * open, so their order matters. The shown power is read three times with the hub open: at the
 * start, after the pets are raised, and after the reload, where it must not have dropped.
 */
import { MasterType } from '#core/tables/MasterType';
import { Deed } from '#core/tasks/deeds';
import { deed } from '#server/core/deed';
import { GOODS, tokenOf } from '../../src/features/companions/core/sample/companions.ts';
import { MATERIALS } from '../../src/features/companions/core/sample/growths.ts';
import { lineOf } from '../../src/features/companions/core/sample/lineBooks.ts';
import { petsAtWork } from '../../src/features/companions/core/sample/work.ts';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

const { PARTNER, PET } = MasterType;
const PANDA = 5;
const FIGHTER = 501;

/** Food for the pets, three calls for a panda, and what evolves a pet. */
const BAG = [
  [GOODS[PET].food, 200],
  [tokenOf(PET, PANDA), 3],
  [MATERIALS.pearl, 40],
  [MATERIALS.horn, 10],
];
/**
 * Every pair becomes goods, an x and the count, and the pairs are joined by a bar, so the horns
 * end as their id followed by x10.
 */
const ROLE = `?startAs=day:10,chapter:60,goods:${BAG.map((goods) => goods.join('x')).join('|')}`;

/** Raises the pets in every way, wins a partner who fights, and finds both after a reload, one of them on the road. */
export default async function companions(visit: Visit): Promise<void> {
  await visit.arrive(ROLE);
  await visit.agree();
  await visit.read('headItem', /^/);
  const [player] = visit.world.game.players.online();
  // Looked up anew at each call, so the waits below see the current state, while values taken out
  // once, such as grade, stay as the old mark to compare with.
  const pets = () => lineOf(player, PET);
  await visit.tap('immBtn');
  const before = await power(visit);
  await visit.picture('hub');

  await visit.tap('celestialPetBtn');
  const { grade } = pets();
  await visit.hold('autoUpBtn');
  await until(() => pets().grade > grade, 'a higher level');

  await visit.tap('skinBtn');
  await visit.read('sceneView.nameLab', /Panda/);
  await visit.tap('starBtn');
  // Waiting for the new label keeps the second tap from landing on the button's earlier state.
  // That second tap is the one that brings the star to 2.
  await visit.read('starBtn', /Star Up/);
  await visit.tap('starBtn');
  await until(() => pets().sgradeDict[PANDA] === 2, 'the second star of the panda');
  await visit.picture('panda');
  // It takes nobody's place by itself.
  await visit.tap('doBtn');
  await until(() => pets().use === PANDA, 'the panda at the side of the player');
  await visit.tap('closeBtn');

  await visit.openTab('evoBtn');
  // Adds up the steps of all branches, so progress in whichever one counts: steps of 2 and 1 give
  // 3, and one more in either gives 4.
  const nodes = () => Object.values(pets().evoInfo).reduce((sum, steps) => sum + steps, 0);
  const evolved = nodes();
  await visit.tap('currView.evoBtn');
  await until(() => nodes() > evolved, 'another step of the evolution');

  await visit.openTab('mergeBtn');
  await visit.tap('pageBtn3');
  await visit.tap('workBtn');
  await until(() => petsAtWork(player) > 3, 'pets at work');
  await visit.picture('work');
  await visit.tap('closeBtn');
  const raised = await power(visit);
  if (raised <= before) throw new Error(`The companions' power went from ${before} to ${raised}`);

  await visit.tap('celestialPartnerBtn');
  await visit.tap('immGoBtn');
  await visit.tap('studyBtn');
  await visit.read('taskGroup.0', /^/);
  // What takes some days.
  for (const kind of [Deed.BOSS, Deed.STAGE, Deed.STRENGTHEN]) deed(player, kind, 40);
  for (const task of [0, 1, 2]) await visit.tap(`taskGroup.${task}.actionBtn`);
  await visit.tap('activeBtn');
  await until(() => lineOf(player, PARTNER).sgradeDict[FIGHTER] > 0, 'the partner who fights');
  await visit.picture('battle');

  await visit.arrive(ROLE);
  await visit.read('headItem', /^/);
  // Without a pet on the map the name is an empty string, which fails the pattern, so the wait
  // simply goes on.
  const isLed = async () => /Bamboo Panda/.test(await visit.page.evaluate(() => window.eyes.petOnMap()));
  await until(isLed, 'the panda on the road', 30);
  await visit.picture('road');
  await visit.tap('immBtn');
  // Equal power passes. The mark was taken before the partner joined, so it is a lower bound and
  // not the exact sum.
  if ((await power(visit)) < raised) throw new Error('The companions have lost power by the reload');
  await visit.tap('celestialPetBtn');
  await visit.openTab('mergeBtn');
  await visit.tap('pageBtn3');
  await visit.read('workLab', /^[4-9]\d* pets at work/);
  await visit.tap('closeBtn');
  await visit.tap('celestialPartnerBtn');
  await visit.openTab('battleBtn');
  await visit.read('sceneView.nameLab', /Iron Orchid/);
}

/** Of all companions, once it has stopped rolling up. */
async function power(visit: Visit): Promise<number> {
  // The pattern asks for a digit, so the first reading can't equal this empty start and at least
  // two are needed. Readings of 900, 1200 and 1200 end the wait at the third.
  let shown = '';
  await until(async () => {
    const last = shown;
    shown = await visit.read('sceneView.valueLab', /\d/);
    return shown === last;
  }, 'the power of all companions');
  // Drops separators before the conversion: 12,345 becomes 12345.
  return Number(shown.replace(/\D/g, ''));
}
