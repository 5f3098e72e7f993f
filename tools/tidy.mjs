// `npm run tidy <folder> …` formats what stands there, and mends what the linter can.
import { spawnSync } from 'node:child_process';
import { ensurePackages, root } from './setup.mjs';

ensurePackages();
const folders = process.argv.slice(2);
const biome = ['node_modules/@biomejs/biome/bin/biome', 'check', '--write', ...folders];
process.exitCode = spawnSync(process.execPath, biome, { cwd: root, stdio: 'inherit' }).status ?? 1;
