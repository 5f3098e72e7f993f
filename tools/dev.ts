import { createServer } from 'vite';
import { drawAhead } from '#content/index';
import { startWorld } from '#server/World';
import { freePort } from './setup.mjs';

const USUAL_PORT = 8080;

/** `npm run dev`: the game from its sources, reloaded as they change, with the sample world. */
export async function main(): Promise<void> {
  const port = await freePort(USUAL_PORT);
  const vite = await createServer({
    cacheDir: `.cache/vite-dev-${port}`,
    server: { middlewareMode: true, hmr: { port: await freePort(0) } },
  });
  const { url } = await startWorld({
    port,
    dataFile: `.cache/world-${port}.jsonl`,
    masters: true,
    serveClient: vite.middlewares,
  });
  console.log(`\nThe game is open: ${url}`);
  void drawAhead();
}
