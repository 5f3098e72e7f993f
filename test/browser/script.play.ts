import type { Visit } from './Visit.ts';

/** The first food is on the fire, and five stand in the array. */
const LINK = '?startAs=day:10,chapter:60,godScript:4,furnace:1,array:5';

/** Takes a food out of the furnace, joins the array, and finds it grown after a reload. */
export default async function script(visit: Visit): Promise<void> {
  await visit.arrive(LINK);
  await visit.agree();
  await visit.tap('godScriptBtn');
  await visit.tap('blastFurnaceBtn');
  // A slow machine may come too late to see it cook.
  await visit.read('culProLab', /Time left|Finished/);
  await visit.tap('getBtn');
  await visit.gone('culPro');
  await visit.picture('furnace');
  await visit.tap('closeBtn');

  await visit.tap('godScriptBtn');
  await visit.tap('polySpiritBtn');
  await visit.tap('polyBtn');
  await visit.read('costItem', /30/);
  await visit.picture('joined');
  await visit.tap('costItem');
  await visit.gone('costItem');
  const grade = await visit.read('lvLab', /1/);
  await visit.tap('closeBtn');

  await visit.arrive(LINK);
  await visit.tap('godScriptBtn');
  await visit.tap('polySpiritBtn');
  await visit.read('lvLab', new RegExp(`^${grade}$`));
}
