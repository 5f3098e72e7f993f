import { copyFileSync, rmSync } from 'node:fs';
import { clock } from '#engine';
import { TEST_PLAYER } from '#server/platform/playChannel';
import { RecordFile } from '#server/RecordFile';
import { World } from '#server/World';
import { startGame, type TestGame } from '../startGame.ts';

/** The record of the moment, which the world has none of. */
const MOMENT = 'moment';

interface Moment {
  day: number;
  date: number;
}

/** Writes down the whole world as a day begins, so that other trials can go on from there. */
export function keepDay({ world }: TestGame, day: number, folder: string): void {
  const path = `${folder}/day-${day}`;
  rmSync(path, { force: true });
  const file = new RecordFile(path);
  const { records } = world.game;
  for (const key of records.keys(''))
    for (const part of ['', ...records.partsOf(key)]) file.put(key, part, records.textOf(key, part));
  file.set(MOMENT, { day, date: clock.date() } satisfies Moment);
  file.save();
}

/** Goes on with such a world. The player's device has forgotten what it was told. */
export async function openDay(path: string): Promise<{ day: number; game: TestGame }> {
  await startGame();
  const dataFile = `${path}.${process.pid}`;
  copyFileSync(path, dataFile);
  process.on('exit', () => rmSync(dataFile, { force: true }));
  const { day, date } = new RecordFile(dataFile).get<Moment>(MOMENT)!;
  clock.setDate(date);
  const world = new World({ clock, dataFile });
  const [player] = world.login.rolesOf(TEST_PLAYER);
  return { day, game: await startGame({ reload: { world, player } }) };
}
