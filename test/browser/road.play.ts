import type { Visit } from './Visit.ts';

const PATIENCE = 20_000;

/** From the start page into the game: once as somebody new, then as somebody who comes back. */
export default async function road(visit: Visit): Promise<void> {
  await visit.arrive();
  await visit.agree();
  await visit.tap('startGameBtn');
  await visit.type('nickNameTxt', 'Crane_1');
  await visit.tap('enterGameBtn');
  await visit.tap('lotteryRoadBtn');
  await visit.tap('clickImg');
  const made = await playing(visit);
  if (made.name !== 'Crane_1') throw new Error(`The role is called ${made.name}`);

  await visit.arrive();
  await visit.tap('startGameBtn');
  if ((await playing(visit, made.session)).id !== made.id) throw new Error('Another role came back');
}

/** Who stands in the game, once somebody does by another connection than the last. */
async function playing({ world }: Visit, last?: object) {
  for (let waited = 0; waited < PATIENCE; waited += 50) {
    const [player] = world.game.players.online();
    if (player && player.session !== last)
      return { id: player.id, name: player.name, session: player.session };
    await new Promise((next) => setTimeout(next, 50));
  }
  throw new Error('Nobody has reached the game');
}
