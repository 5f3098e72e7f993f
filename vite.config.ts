import { defineConfig } from 'vitest/config';

export default defineConfig({
  cacheDir: '.cache/vite',
  // The game looks classes up by name, so minifying must leave names alone.
  build: { target: 'es2022', rolldownOptions: { output: { keepNames: true } } },
  test: {
    include: ['{src,content,server,tools,test}/**/*.test.ts'],
    setupFiles: ['./test/setup.ts'],
    // One file loads in a quarter of the time that its hundreds of modules take, once for each test file.
    alias: { 'pixi.js': new URL('node_modules/pixi.js/dist/pixi.min.mjs', import.meta.url).pathname },
  },
});
