// `npm run check <folder> …` formats nothing and reports only what concerns the folders: lint, import rules, types, tests,
// whether looks and classes know the same parts and every text exists in each language, whether the screens that their
// features register open, hear their buttons and close, and whether red dots name what changes them.
import { spawn } from 'node:child_process';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';
import { stripVTControlCharacters } from 'node:util';
import { ensurePackages, root } from './setup.mjs';

ensurePackages();
const folders = process.argv.slice(2).map((folder) => relative(root, resolve(folder)));
if (!folders.length) {
  console.error('Which folder? npm run check src/features/goals/achievement');
  process.exit(2);
}

/** Tests are found by a part of their path, and "test" alone is in each of them. */
const testsIn = (path) => (statSync(join(root, path)).isDirectory() ? `${path}/` : path);

/** The features with screens that lie in the folders, or that these are part of. */
const featuresWithScreens = readdirSync(join(root, 'src'), { recursive: true })
  .filter((file) => file.endsWith('/feature.ts'))
  .map((file) => join('src', file))
  .filter((file) => folders.some((folder) => within(file, folder) || within(folder, dirname(file))))
  .filter((file) => /\b(frames|popups|tabs)\b/.test(readFileSync(join(root, file), 'utf8')))
  .map(dirname);

function within(path, folder) {
  return `${path}/`.startsWith(`${folder}/`);
}

function run(name, ...args) {
  return new Promise((done) => {
    const env = { ...process.env, FORCE_COLOR: '0', SCREENS_OF: featuresWithScreens.join(' ') };
    const child = spawn(process.execPath, args, { cwd: root, env });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (data) => (output += data));
    child.on('close', (code) => done({ name, output: stripVTControlCharacters(output), failed: code !== 0 }));
  });
}

/** The compiler sees the whole game; what it says of other folders is theirs. */
async function types() {
  const result = await run('types', 'node_modules/typescript/bin/tsc', '-p', '.', '--pretty', 'false');
  const blocks = result.output
    .split(/\n(?=\S)/)
    .filter((block) => folders.some((folder) => block.startsWith(folder)));
  return { ...result, output: blocks.join('\n'), failed: blocks.length > 0 };
}

/** What was said while all went well, each thing once: its writer reads it before others do. */
function warningsIn(output) {
  if (/Found \d+ (warning|info)/.test(output)) return output.trim();
  const said = [...output.matchAll(/^stderr \| .*\n([\s\S]*?)\n\n/gm)].map(([, text]) => text);
  return [...new Set(said)].join('\n');
}

const tests = [
  ...folders.map(testsIn),
  'test/skins.test.ts',
  'test/screens/names.test.ts',
  'content/languages.test.ts',
];
if (featuresWithScreens.length)
  tests.push(...['share1', 'presses', 'changes', 'bars'].map((name) => `test/screens/${name}.test.ts`));

const results = await Promise.all([
  run('lint', 'node_modules/@biomejs/biome/bin/biome', 'check', '--colors=off', ...folders),
  ...folders.map((folder) => run('imports', 'tools/rooms.mjs', folder)),
  types(),
  run('tests', 'node_modules/vitest/vitest.mjs', 'run', '--passWithNoTests', ...tests),
]);
for (const { name, output, failed } of results) {
  const said = failed ? output.trim() : warningsIn(output);
  console.log(`${failed ? '✗' : '✓'} ${name}${said && `\n${said}\n`}`);
}
process.exitCode = results.some(({ failed }) => failed) ? 1 : 0;
