import type { Visit } from './Visit.ts';

/** What can fail on the way into the game fails once; each time a button leads on. */
export default async function hindrances(visit: Visit): Promise<void> {
  visit.expected.push(/did not load|failed|Failed to (load|fetch)|get ver|SyntaxError|no texts|log-in/);
  await visit.arrive('no-such-page');
  const { faults, game } = visit.world;

  // The page loads itself anew, and in the end leaves it to the player.
  faults.add({ path: '/assets/index-', kind: 'missing', times: 1 });
  faults.add({ path: '/assets/webLoader-', kind: 'missing', times: 3 });
  await visit.arrive();
  await visit.page.click('#start button');
  await visit.page.waitForFunction(() => window.eyes);

  // The page tells of the tenth failure, and asks anew.
  faults.add({ path: '/ver/get', kind: 'html', times: 11 });
  faults.add({ path: 'loading.res', kind: 'missing', times: 1 });
  await visit.arrive();
  await visit.tap('confirmBtn');
  await visit.agree();

  faults.add({ path: '/assets/game-', kind: 'missing', times: 1 });
  await visit.tap('startGameBtn');
  await visit.type('nickNameTxt', 'Crane_2');
  await visit.tap('enterGameBtn');
  await visit.tap('lotteryRoadBtn');
  await visit.tap('clickImg');
  // Only a new page loads code anew.
  await visit.tap('confirmBtn');

  faults.add({ path: 'temp_md5', kind: 'html', times: 1 });
  faults.add({ path: 'tempInfos2', kind: 'missing', times: 1 });
  await visit.tap('startGameBtn');
  await visit.tap('confirmBtn');
  await visit.tap('confirmBtn');
  for (let waited = 0; !game.players.online().length; waited += 50) {
    if (waited > 20_000) throw new Error('Nobody has reached the game');
    await new Promise((next) => setTimeout(next, 50));
  }
}
