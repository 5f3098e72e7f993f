import { availableParallelism } from 'node:os';
import { defineConfig } from 'vitest/config';
import type { InlineConfig } from 'vitest/node';
import { clientScripts } from './tools/clientScripts.ts';
import { secondTries } from './tools/secondTries.ts';
import { testCode } from './tools/testCode.ts';

/**
 * The server without a client: what it lacks would be there if others had loaded it. And tests of what is asked for once in a
 * program's life. All others share the loaded code, for to load it takes longer than most of them.
 */
const APART = [
  'server/alone.test.ts',
  'src/boot/start/adapters/adapters.test.ts',
  'src/boot/start/start.test.ts',
  'src/core/loading/loading.test.ts',
  'src/engine/net/net.test.ts',
  'src/engine/sound/audio.test.ts',
];

const { plugin: scripts, name } = clientScripts();

export default defineConfig(async () => ({
  plugins: [scripts],
  cacheDir: '.cache/vite',
  build: {
    target: 'es2022',
    // The page of credits leads there.
    license: { fileName: 'licenses.txt' },
    // The whole game is one script, in kilobytes.
    chunkSizeWarningLimit: 3000,
    rolldownOptions: {
      // A screen that another one needs comes with that one: `clientScripts` sees to it.
      checks: { ineffectiveDynamicImport: false },
      output: {
        // The game looks classes up by name, so minifying must leave names alone.
        keepNames: true,
        // Each script holds what it needs, as `clientScripts` finds it.
        codeSplitting: {
          includeDependenciesRecursively: false,
          groups: [{ name, debugName: 'client scripts' }],
        },
      },
    },
  },
  test: {
    // The process that leads them rests most of the time.
    maxWorkers: availableParallelism(),
    reporters: ['default', secondTries],
    // Builds and the game itself need none of it.
    sequence: process.env.VITEST ? { sequencer: (await import('./tools/longFirst.ts')).LongFirst } : {},
    projects: process.env.VITEST ? projects() : [],
  },
}));

function projects() {
  const include = ['{src,content,server,tools,test}/**/*.test.ts'];
  const hour = ['test/hour/*.test.ts'];
  const setup = './test/setup.ts';
  // Whole games hang on art and answers that arrive in an order of their own. In CI they have a second try with other
  // luck: a fault shows again.
  const retry = process.env.CI ? 1 : 0;
  const project = (name: string, test: InlineConfig) => ({
    plugins: [testCode],
    test: {
      name,
      // Whole games start in these tests, and machines are busy.
      testTimeout: 180_000,
      hookTimeout: 180_000,
      ...test,
    },
  });
  return [
    project('apart', { include: APART, setupFiles: [setup] }),
    project('shared', {
      include,
      exclude: [...APART, ...hour],
      setupFiles: [setup, './test/eachFile.ts'],
      isolate: false,
      retry,
    }),
    project('hour', { include: hour, setupFiles: [setup, './test/hour/luck.ts'], retry }),
  ];
}
