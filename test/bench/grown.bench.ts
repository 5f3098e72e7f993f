import { execFileSync } from 'node:child_process';
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import type { Figure } from '../../src/engine/bench/compare.ts';
import { buildClient } from '../../tools/client.ts';
import { startGame } from '../startGame.ts';
import { copyWithFeatures } from './madeUp.ts';
import { bench as road } from './road.bench.ts';
import { ownWork, usualTimes } from './usualTimes.ts';

const MORE = 300;
const FIGURES = 'figures.json';
const STARTS = 12;

/** Whether there is room for several times as many features: the figures of a copy of this game that has them. */
export async function bench(): Promise<Figure[]> {
  const folder = join(tmpdir(), `grown-${process.pid}`);
  try {
    copyWithFeatures(folder, MORE);
    // The program below, as the copy has it.
    const program = ['tools/run.mjs', 'test/bench/grown.bench.ts'];
    execFileSync(process.execPath, program, { cwd: folder, stdio: ['ignore', 'ignore', 'inherit'] });
    const figures: Figure[] = JSON.parse(readFileSync(join(folder, FIGURES), 'utf8'));
    return figures.map((figure) => ({ ...figure, name: `${MORE} more features: ${figure.name}` }));
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

export async function main(): Promise<void> {
  const figures = [...(await usualTimes(buildTime)), ...(await road()), ...(await usualTimes(startTime))];
  writeFileSync(FIGURES, JSON.stringify(figures));
  process.exit();
}

/** By the work of all threads. */
async function buildTime(): Promise<Figure[]> {
  const start = process.cpuUsage();
  await buildClient(resolve('dist'));
  const { user, system } = process.cpuUsage(start);
  return [{ name: 'building the client', value: (user + system) / 1e6, unit: 's', bound: 20 }];
}

async function startTime(): Promise<Figure[]> {
  const times: number[] = [];
  for (let count = 0; count < STARTS; count++) {
    const start = ownWork();
    await startGame();
    times.push(ownWork() - start);
  }
  // They are real ones only if the last of them opens and shows its rows.
  const game = await startGame({ startAs: { chapter: 30 } });
  await game.open(`MadeUp${MORE}Frame`);
  game.tap('stepList');
  const value = times.sort((a, b) => a - b)[STARTS >> 2];
  return [{ name: 'startGame in a test', value, unit: 'ms', bound: 160 }];
}
