/*
 * Plays the talisman page and the guessing game, keeping three texts from the screen: the
 * talisman's name before smelting, the name of the shape and the score of the guesses. After a
 * second arrival by the same link it opens both screens again and holds them against these texts.
 * The name must have changed, while shape and score must be as they were.
 */
import type { Visit } from './Visit.ts';

const LINK = '?startAs=day:10,chapter:60,talisman:6';

/**
 * Smelts the talisman and wears another shape of it, wins guesses against a flame, and finds all of it after a reload.
 */
export default async function talismans(visit: Visit): Promise<void> {
  await visit.arrive(LINK);
  await visit.agree();
  await openTalisman(visit);
  const asleep = await visit.read('sceneView.nameLab', /Star/);
  await visit.tap('oneKeyBtn');
  await visit.read('nowNext.nowLab', /Grade/);
  await visit.tap('pageBtn2');
  await visit.tap('itemList.children.1');
  const shape = await visit.read('sceneView.nameLab', /Drum/);
  await visit.tap('activeBtn');
  await visit.tap('wearBtn');
  await visit.gone('wearBtn');
  await visit.picture('shape');
  await visit.tap('closeBtn');

  await openGame(visit);
  for (const guess of [1, 2]) {
    await visit.tap('certainlyWinBtn');
    // The count must begin with 1/ after the first sure win and with 2/ after the second, so a
    // press that did nothing is noticed.
    await visit.read('feelTxt', new RegExp(`^${guess}/`));
  }
  await visit.tap('fistBtn');
  await visit.read('resultLab', /win/);
  await visit.picture('guess');
  const feel = await visit.read('feelTxt');
  await visit.tap('closeBtn');

  await visit.arrive(LINK);
  await openTalisman(visit);
  const smelted = await visit.read('sceneView.nameLab', /Star/);
  if (smelted === asleep) throw new Error(`The talisman is still at ${smelted}`);
  await visit.tap('pageBtn3');
  await visit.read('sceneView.nameLab', new RegExp(shape));
  await visit.tap('closeBtn');
  await openGame(visit);
  // Anchored at both ends, so that a score of 2/5 is not taken for 12/5.
  await visit.read('feelTxt', new RegExp(`^${feel}$`));
}

async function openTalisman(visit: Visit): Promise<void> {
  await visit.tap('talismanBtn');
  await visit.tap('combatBtn');
}

async function openGame(visit: Visit): Promise<void> {
  await visit.tap('buttons.allBtns.companions_all');
  await visit.tap('buttons.allBtns.mora');
}
