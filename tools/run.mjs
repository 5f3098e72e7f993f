// Runs a TypeScript program of this project on Node: `node tools/run.mjs tools/start.ts …arguments`. Installs the
// packages first. Vite joins the program into one file, so that `import.meta.glob` collects features the same way as in
// the browser. When that fails, since some file is broken, Vite loads the files one by one: slower, but each program
// can go on without what it leaves out.
import { mkdirSync, rmSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { ownPlaces } from './ownPlaces.mjs';
import { ensurePackages, root } from './setup.mjs';

ensurePackages();
const { build, createServer, createServerModuleRunner } = await import('vite');
const [file, ...args] = process.argv.slice(2);
const path = resolve(root, file);

async function joined() {
  const folder = join(root, `.cache/run-${process.pid}`);
  process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
  mkdirSync(folder, { recursive: true });
  await build({
    root,
    logLevel: 'silent',
    plugins: [ownPlaces],
    build: {
      ssr: path,
      outDir: folder,
      emptyOutDir: false,
      copyPublicDir: false,
      minify: false,
      sourcemap: true,
      reportCompressedSize: false,
      rolldownOptions: {
        treeshake: false,
        output: { entryFileNames: 'program.mjs', codeSplitting: false, keepNames: true },
      },
    },
  });
  process.setSourceMapsEnabled(true);
  // Packages load before all code that is joined, and PixiJS reads this while it loads.
  if (typeof navigator === 'undefined')
    Object.defineProperty(globalThis, 'navigator', { value: { userAgent: 'node' }, configurable: true });
  return import(pathToFileURL(join(folder, 'program.mjs')).href);
}

async function oneByOne() {
  const vite = await createServer({
    root,
    appType: 'custom',
    logLevel: 'warn',
    server: { middlewareMode: true, ws: false, hmr: false, watch: null },
    optimizeDeps: { noDiscovery: true, include: [] },
  });
  const runner = createServerModuleRunner(vite.environments.ssr, { hmr: false });
  return runner.import(path);
}

try {
  const program = await joined().catch((error) => {
    console.error(`${error.message}\nThe files are loaded one by one.`);
    return oneByOne();
  });
  // A program that goes on serving keeps the process alive by itself.
  await program.main(...args);
} catch (error) {
  console.error(error);
  process.exit(1);
}
