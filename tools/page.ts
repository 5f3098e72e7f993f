import { rmSync } from 'node:fs';
import { resolve } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import { build } from 'vite';
import { folderHandler } from '#server/files';
import { type RunningWorld, startWorld } from '#server/World';
import { ensureChromium, root } from './setup.mjs';

/** Drawing without a graphics card. */
const DRAWING = ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'];

export function openBrowser(...flags: string[]): Promise<Browser> {
  return chromium.launch({ executablePath: ensureChromium(), args: [...DRAWING, ...flags] });
}

/** Builds one page of the workshop in a place of its own, and serves it with a world that nobody else plays in. */
export async function servePage(page: string): Promise<RunningWorld> {
  const folder = resolve(root, `.cache/page-${process.pid}`);
  process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
  await build({
    root,
    logLevel: 'warn',
    build: { outDir: folder, minify: false, rolldownOptions: { input: resolve(root, page) } },
  });
  return startWorld({ port: 0, serveClient: folderHandler(folder) });
}
