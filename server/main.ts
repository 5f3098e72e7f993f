import { drawAhead } from '#content/index';
import { freePort } from '../tools/setup.mjs';
import { startWorld } from './World.ts';
import { worldArguments } from './worldArguments.ts';

/** `node tools/run.mjs server/main.ts` serves the sample world, with the client that stands in `dist/`. */
export async function main(...args: string[]): Promise<void> {
  const port = await freePort(8080);
  const { url } = await startWorld({
    port,
    host: process.env.HOST,
    origins: process.env.ORIGINS?.split(','),
    dataFile: `.cache/world-${port}.jsonl`,
    ...worldArguments(args),
  });
  console.log(`The sample world is open: ${url}`);
  void drawAhead();
}
