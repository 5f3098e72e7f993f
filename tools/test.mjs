// `npm test`: types, lint, import rules, unit tests and the build side by side, then the game in a real browser.
import { spawn } from 'node:child_process';
import { ensureChromium, ensurePackages, root } from './setup.mjs';

ensurePackages();
ensureChromium();

const started = Date.now();
const outcome = { passed: 0, failed: 0 };

const isSecondTry = (line) => line.startsWith('Second try: ');

function step(name, ...args) {
  const begun = Date.now();
  return new Promise((done) => {
    const child = spawn(process.execPath, args, { cwd: root, env: { ...process.env, CI: 'true' } });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (data) => (output += data));
    child.on('close', (code) => {
      outcome[code === 0 ? 'passed' : 'failed']++;
      console.log(`${code === 0 ? '✓' : '✗'} ${name} (${((Date.now() - begun) / 1000).toFixed(1)} s)`);
      const lines = output.trim().split('\n');
      // What passed only on a second try is worth a look.
      const named = lines.filter(isSecondTry);
      const others = lines.filter((line) => !isSecondTry(line));
      console.log([...others.slice(code === 0 ? -8 : -400), ...named].join('\n'), '\n');
      done(code === 0);
    });
  });
}

await Promise.all([
  step('types', 'node_modules/typescript/bin/tsc', '-p', '.'),
  step('lint', 'node_modules/@biomejs/biome/bin/biome', 'ci', '--colors=off', '.'),
  step('imports', 'tools/rooms.mjs'),
  step('unit tests', 'node_modules/vitest/vitest.mjs', 'run'),
]);
await step('browser', 'tools/run.mjs', 'test/browser/run.ts');

console.log(`${outcome.passed} passed, ${outcome.failed} failed`);
console.log(`after ${((Date.now() - started) / 1000).toFixed(0)} s`);
process.exitCode = outcome.failed ? 1 : 0;
