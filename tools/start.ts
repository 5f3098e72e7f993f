import { spawn } from 'node:child_process';
import { rmSync } from 'node:fs';
import { drawAhead } from '#content/index';
import { folderHandler } from '#server/files';
import { startWorld } from '#server/World';
import { worldArguments } from '#server/worldArguments';
import { buildClient } from './client.ts';
import { freePort } from './setup.mjs';

const USUAL_PORT = 8080;

/**
 * `npm start`: builds the client, opens the sample world on this machine, and the game in a browser where there is
 * one. `--days=3` moves the world ahead. Each port keeps players of its own, so several worlds can run at once.
 */
export async function main(...args: string[]): Promise<void> {
  const port = await freePort(USUAL_PORT);
  const folder = `.cache/client-${port}`;
  process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => process.exit());

  console.log('Building the game …');
  void drawAhead();
  await buildClient(folder);
  const { url } = await startWorld({
    port,
    dataFile: `.cache/world-${port}.jsonl`,
    ...worldArguments(args),
    masters: true,
    serveClient: folderHandler(folder),
  });
  console.log(`\nThe game is open: ${url}\nCtrl+C ends it.`);
  if (!process.env.CI) openBrowser(url);
}

/** A machine without a browser has only the printed address. */
function openBrowser(url: string): void {
  const [command, ...args] =
    process.platform === 'darwin'
      ? ['open']
      : process.platform === 'win32'
        ? ['cmd', '/c', 'start', '']
        : ['xdg-open'];
  spawn(command, [...args, url], { stdio: 'ignore', detached: true })
    .on('error', () => {})
    .unref();
}
