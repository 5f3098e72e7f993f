import { readdirSync, rmSync } from 'node:fs';
import { join, relative } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build, type Plugin } from 'vite';
import { ownPlaces } from './ownPlaces.mjs';
import { root } from './setup.mjs';

const ROOMS = ['src', 'server', 'content', 'test', 'tools'];
const folder = join(root, `.cache/tests-${process.pid}`);
/** One file loads in a third of the time that its hundreds of modules take. */
const PIXI = pathToFileURL(join(root, 'node_modules/pixi.js/dist/pixi.min.mjs')).href;

const isTest = (file: string) => file.endsWith('.test.ts');
const isCode = (file: string) => /\.tsx?$/.test(file) && !/\.d\.m?ts$/.test(file) && !isTest(file);

/** File by file, so that tests share each module with the game. */
async function compile(): Promise<void> {
  process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
  const files = ROOMS.flatMap((room) =>
    readdirSync(join(root, room), { recursive: true, encoding: 'utf8' }).map((file) => join(room, file)),
  );
  await build({
    root,
    configFile: false,
    logLevel: 'warn',
    plugins: [ownPlaces],
    build: {
      ssr: true,
      outDir: folder,
      copyPublicDir: false,
      minify: false,
      sourcemap: 'hidden',
      reportCompressedSize: false,
      rolldownOptions: {
        input: files.filter(isCode),
        treeshake: false,
        external: /^vitest/,
        output: {
          preserveModules: true,
          preserveModulesRoot: root,
          entryFileNames: '[name].mjs',
          sourcemapExcludeSources: true,
          keepNames: true,
          paths: { 'pixi.js': PIXI },
        },
      },
    },
  });
}

let compiled: Promise<void> | undefined;

/**
 * Vitest compiles each file by itself when it is asked for, and eight processes would wait for the one that does so. The
 * game's code is compiled at once instead, in a few seconds, and Node loads it without help. Only the tests are left to
 * Vitest, and all that is watched while somebody changes it.
 */
export const testCode: Plugin = {
  name: 'test-code',
  enforce: 'pre',
  async configureVitest({ vitest }) {
    if (vitest.config.watch) return;
    compiled ??= compile();
    await compiled;
  },
  config: () => ({ test: { server: { deps: { external: [/\/\.cache\/tests-\d+\//] } } } }),
  async resolveId(source, importer, options) {
    // What nobody imports are files that run for each test file anew.
    if (!compiled || !importer || !(isTest(importer) || isCode(importer))) return undefined;
    const found = await this.resolve(source, importer, { ...options, skipSelf: true });
    const file = found && relative(root, found.id);
    const isOwn = file && isCode(file) && ROOMS.includes(file.split('/')[0]);
    return isOwn ? join(folder, file.replace(/\.tsx?$/, '.mjs')) : found;
  },
};
