import type { Visit } from './Visit.ts';

const LINK = '?startAs=day:10,chapter:60';

/** Wears a dark cloth, sends a suit into the fight, turns dark there and back, and wears the cloth after a reload. */
export default async function night(visit: Visit): Promise<void> {
  await visit.arrive(LINK);
  await visit.agree();
  await openCloths(visit);
  await visit.tap('turnedBtn');
  await visit.gone('turnedBtn');
  await visit.picture('cloth');
  await visit.tap('suitBtn');
  await visit.tap('DarkBattleViewBtn');
  await visit.tap('seatList.children.1');
  await visit.picture('places');
  await visit.tap('closeBtn');
  await visit.read('battleLabel', /1\/3/);
  await visit.tap('closeBtn');
  await visit.read('equipGroup', /^/);
  await visit.tap('closeBtn');

  // Skills that are called stand above those that are cast by hand.
  await visit.tap('switchBtn');
  await visit.read('skillGroup.children.0', /^/);
  let last = 0;
  while (await visit.sees(`skillGroup.children.${last + 1}`)) last++;
  await visit.tap(`skillGroup.children.${last}`);
  await visit.read('skillList.children.0.cdLab', /^1?\d$/);
  await visit.picture('dark');
  await visit.hurry(4);
  await visit.gone('skillList.children.0.cdLab');
  await visit.picture('back');

  // Whoever fights by hand still does, and finds the dock behind the switch.
  await visit.arrive(LINK);
  await visit.tap('switchBtn');
  await openCloths(visit);
  if (await visit.sees('turnedBtn')) throw new Error('The cloth is not worn any more');
}

async function openCloths(visit: Visit): Promise<void> {
  await visit.tap('nineBtn');
  await visit.tap('nineBtn');
  await visit.tap('darkClothBtn');
  await visit.read('sceneView.nameLab', /Raven Silk/);
}
