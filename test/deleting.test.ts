import { spawnSync } from 'node:child_process';
import { cpSync, rmSync, symlinkSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { expect, it } from 'vitest';

/** Features of all kinds, whose folders are all that there is of them. */
const FOLDERS = [
  'goals/achievement',
  'draws/godluck',
  'family/rat',
  'festivals/yoka',
  'mouse',
  'quiz/fairy',
  'soul/armour',
  'wars/camp',
  'wars/harry',
];
const COPY = resolve('.cache/deleting');

function run(...args: string[]): string {
  const { stdout, stderr } = spawnSync(process.execPath, args, { cwd: COPY, encoding: 'utf8' });
  return stdout + stderr;
}

// It compiles the game once more, and is asked for: DELETE=1 npx vitest run test/deleting
it.runIf(process.env.DELETE)('whoever deletes a folder has deleted the feature', { timeout: 600_000 }, () => {
  rmSync(COPY, { recursive: true, force: true });
  for (const part of [
    'src',
    'server',
    'content',
    'test',
    'tools',
    'package.json',
    'tsconfig.json',
    'vite.config.ts',
  ])
    cpSync(part, join(COPY, part), { recursive: true });
  symlinkSync(resolve('node_modules'), join(COPY, 'node_modules'));
  for (const folder of FOLDERS) rmSync(join(COPY, 'src/features', folder), { recursive: true });
  // Tests may play with all features.
  const faults = run('node_modules/typescript/bin/tsc', '-p', '.', '--pretty', 'false')
    .split('\n')
    .filter((line) => /error TS/.test(line) && !/^test\/|\.test\.ts/.test(line));
  expect(faults).toEqual([]);
  const played = run('node_modules/vitest/vitest.mjs', 'run', 'test/startGame.test.ts');
  expect(played).not.toMatch(/FAIL|both bring/);
  rmSync(COPY, { recursive: true });
});
