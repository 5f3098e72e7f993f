import type { Visit } from './Visit.ts';

const PACE = 6;

/** A character leads itself through two chapters: past the foes of the road, and past the master at its end. */
export default async function fight(visit: Visit): Promise<void> {
  await visit.arrive('?startAs=chapter:20,level:80');
  await visit.agree();
  await visit.read('levelTxt', /Chapter 20/);
  await lead(visit);
  await visit.tap('autoTaskBtn');
  await visit.tap('yesBtn');
  await visit.hurry(PACE);

  await visit.read('percentText', /^\d?\d\.\d\d%$/);
  await keep(visit, 'road');
  // Goods lie in a light of their own until somebody picks them up.
  await visit.read('light', /^$/);
  await keep(visit, 'goods');
  await visit.read('nameText', /King of the Thicket/);
  await keep(visit, 'master');
  await visit.read('titleLab', /Victory/);
  await keep(visit, 'victory');
  await visit.read('levelTxt', /Chapter 2[1-9]/);
  await visit.hurry(2 * PACE);
  await visit.read('levelTxt', /Chapter 2[2-9]/);
  await keep(visit, 'beyond');
}

/** Time stands still for a picture. */
async function keep(visit: Visit, moment: string): Promise<void> {
  await visit.hurry(0);
  await visit.picture(moment);
  await visit.hurry(PACE);
}

/** A finger on the map takes the character along; once it lets go, the fight goes on. */
async function lead(visit: Visit): Promise<void> {
  const { mouse } = visit.page;
  await mouse.move(250, 470);
  await mouse.down();
  await mouse.move(330, 440, { steps: 4 });
  await visit.read('knob', /^$/);
  await visit.picture('led');
  await mouse.up();
  await visit.gone('knob');
}
