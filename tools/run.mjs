// Runs a TypeScript program of this project on Node: `node tools/run.mjs tools/start.ts …arguments`. Vite loads it,
// so that `import.meta.glob` collects features the same way as in the browser. Installs the packages first.
import { resolve } from 'node:path';
import { ensurePackages, root } from './setup.mjs';

ensurePackages();
const { createServer, createServerModuleRunner } = await import('vite');
const [file, ...args] = process.argv.slice(2);
const vite = await createServer({
  root,
  appType: 'custom',
  logLevel: 'warn',
  server: { middlewareMode: true, ws: false, hmr: false, watch: null },
  optimizeDeps: { noDiscovery: true, include: [] },
});
const runner = createServerModuleRunner(vite.environments.ssr, { hmr: false });
try {
  const program = await runner.import(resolve(root, file));
  // A program that goes on serving keeps the process alive by itself.
  await program.main(...args);
} catch (error) {
  console.error(error);
  process.exit(1);
}
