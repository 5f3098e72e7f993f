import type { Visit } from './Visit.ts';

/** The first minutes of a new player: the dream, the awakening, and the first master. */
export default async function opening(visit: Visit): Promise<void> {
  await visit.arrive();
  await visit.agree();
  await visit.tap('startGameBtn');
  await visit.type('nickNameTxt', 'Crane_3');
  await visit.page.keyboard.press('Enter');
  await visit.tap('lotteryRoadBtn');
  await visit.tap('clickImg');

  await visit.read('intoWorldBtn');
  await visit.hurry(6);
  await visit.tap('intoWorldBtn');
  await listen(visit, /river of stars/);
  await visit.tap('takeBtn');
  await visit.tap('skillList.0');
  await listen(visit, /last of my strength/);
  await listen(visit, /never find the way/);

  await listen(visit, /talk in your sleep/);
  // Nothing covers the first fight later on.
  await visit.tap('receiveBtn');
  await visit.read('titleTxt', /first boss/);
  await visit.read('infoGroup.parent.descTxt', /Challenge/);
  await visit.tap('infoGroup');
  await listen(visit, /master of the orchards/);
  await visit.read('titleTxt', /first boss/);
}

/** Hears how a story begins, and has heard enough. */
async function listen(visit: Visit, words: RegExp): Promise<void> {
  await visit.read('textLab', words);
  await visit.tap('skipBtn');
}
