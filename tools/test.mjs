// `npm test`: types, lint, import rules, unit tests and the build side by side, then the game in a real browser.
import { spawn } from 'node:child_process';
import { ensureChromium, ensurePackages, root } from './setup.mjs';

ensurePackages();
ensureChromium();

const started = Date.now();
const outcome = { passed: 0, failed: 0 };

const isSecondTry = (line) => line.startsWith('Second try: ');

function run(...args) {
  const child = spawn(process.execPath, args, { cwd: root, env: { ...process.env, CI: 'true' } });
  return Object.assign(child, { begun: Date.now() });
}

function step(name, child) {
  return new Promise((done) => {
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (data) => (output += data));
    child.on('close', (code) => {
      outcome[code === 0 ? 'passed' : 'failed']++;
      console.log(`${code === 0 ? '✓' : '✗'} ${name} (${((Date.now() - child.begun) / 1000).toFixed(1)} s)`);
      const lines = output.trim().split('\n');
      // What passed only on a second try is worth a look.
      const named = lines.filter(isSecondTry);
      const others = lines.filter((line) => !isSecondTry(line));
      console.log([...others.slice(code === 0 ? -8 : -400), ...named].join('\n'), '\n');
      done(code === 0);
    });
  });
}

// It builds the game meanwhile, and plays once the processors are free.
const browser = run('tools/run.mjs', 'test/browser/run.ts', '--when-told');
const played = step('browser', browser);
await Promise.all([
  step('types', run('node_modules/typescript/bin/tsc', '-p', '.')),
  step('lint', run('node_modules/@biomejs/biome/bin/biome', 'ci', '--colors=off', '.')),
  step('imports', run('tools/rooms.mjs')),
  step('unit tests', run('node_modules/vitest/vitest.mjs', 'run')),
]);
browser.begun = Date.now();
// Where the build has failed nobody reads it.
browser.stdin.on('error', () => {}).end('Now');
await played;

console.log(`${outcome.passed} passed, ${outcome.failed} failed`);
console.log(`after ${((Date.now() - started) / 1000).toFixed(0)} s`);
process.exitCode = outcome.failed ? 1 : 0;
