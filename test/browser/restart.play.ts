import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { rankingOf } from '#server/core/rooms';
import { until } from './until.ts';
import type { Visit } from './Visit.ts';

/** The server falls while somebody fights in the dark cave, and begins anew: he wins all the same, and pays for it once. */
export default async function restart(visit: Visit): Promise<void> {
  visit.expected.push(/ERR_CONNECTION|Failed to fetch|WebSocket|Not connected/);
  const dataFile = join(mkdtempSync(join(tmpdir(), 'world-')), 'world.jsonl');
  await visit.arrive('?startAs=day:3,chapter:60', { dataFile });
  await visit.agree();
  await visit.tap('bossBtn');
  await visit.openTab('darkCaveBtn');
  await visit.tap('currView.startBtn');
  await visit.gone('currView');
  // The first blows have fallen.
  await until(() => damageOf(visit) > 0, 'the fight');
  await visit.restartServer();
  await visit.hurry(10);
  await visit.read('currView.challengeLab', /1\/2/);
}

function damageOf({ world }: Visit): number {
  const [player] = world.game.players.online();
  return player ? rankingOf(player).score : 0;
}
