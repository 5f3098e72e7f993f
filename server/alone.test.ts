import { afterAll, expect, it, vi } from 'vitest';
import { game as sample } from '#content/load';
import { reseed, seededRandom } from '#core/seededRandom';
import { Outgoing } from '#core/tables/messages';
import { GameServer } from './GameServer.ts';
import type { StartAs } from './startAs.ts';
import { unpackMessage } from './wire.ts';

const NOON = new Date('2027-03-01T12:30:00+08:00');
const ROLES: StartAs[] = [
  { day: 8, chapter: 60, vip: 3 },
  { day: 30, chapter: 200, vip: 6, companions: 8, goods: 'all' },
];
const { mapEnter, mapExit } = Outgoing.MapMsgProxy;

/** All that a new world tells some players: at the log-in, on each of its maps, and to plain requests. */
function all(): Record<string, unknown[]> {
  vi.useFakeTimers({ now: NOON });
  const rolls = seededRandom(1);
  const random = vi.spyOn(Math, 'random').mockImplementation(() => rolls.roll());
  /** What was reckoned once for both takes no luck the second time. */
  const anew = () => {
    rolls.seed = 1;
    reseed();
  };
  anew();
  const game = new GameServer();
  const said: Record<string, unknown[]> = {};
  for (const [index, startAs] of ROLES.entries()) {
    let told: unknown[] = [];
    anew();
    const player = game.createRole(130, `Alone${index}`, 1, startAs);
    const hear = (frame: Uint8Array) => void told.push(unpackMessage(frame));
    const enter = () => game.connect(game.players.issueKey(player), { send: hear, close() {} })!;
    let session = enter();
    const keep = (what: string) => {
      if (told.length) said[`${JSON.stringify(startAs)} ${what}`] = told;
      told = [];
    };
    keep('log-in');
    const ask = (id: number, ...values: unknown[]) => {
      anew();
      if (!player.session) session = enter();
      session.receive(id, values);
      vi.advanceTimersByTime(1000);
      keep(`${id} ${values}`);
    };
    for (const map of Object.keys(sample.world.maps).map(Number)) {
      ask(mapEnter, map, 0, 0);
      ask(mapExit);
    }
    const requests = game.contributions('requests').flatMap((table) => Object.keys(table).map(Number));
    for (const id of requests) for (const values of [[], [1], [2, 1]]) ask(id, ...values);
  }
  game.stop();
  random.mockRestore();
  vi.useRealTimers();
  return said;
}

afterAll(() => vi.restoreAllMocks());

/** Orders have names that nobody can guess. */
const comparable = (told: unknown) => JSON.stringify(told)?.replace(/"\d+\.[\w-]{16}"/g, '""');

/**
 * In tests both sides share a process, and with it whatever modules keep: constants, templates, texts, what features
 * contribute. The real server starts alone, and must say the same there.
 */
it('says alone what it says beside a client', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const alone = all();
  // The client must not have been loaded until now.
  const { startGame } = await import('../test/startGame.ts');
  await startGame();
  const beside = all();
  const differs = Object.keys({ ...alone, ...beside }).filter(
    (what) => comparable(alone[what]) !== comparable(beside[what]),
  );
  expect(Object.keys(alone).length).toBeGreaterThan(1000);
  expect(differs).toEqual([]);
});
