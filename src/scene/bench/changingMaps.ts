/**
 * What stays behind when a player goes from map to map. Needs a page that the sample world serves, of a Chromium that
 * was started with `--js-flags=--expose-gc --enable-precise-memory-info`.
 */
import { App } from '#core/App';
import { GcManager } from '#core/loading/GcManager';
import { clock, type Stage } from '#engine';
import { answers } from '#engine/bench/answers';
import type { Figure } from '#engine/bench/compare';
import { scriptOnly } from '#engine/bench/scriptOnly';
import { startGame } from '#widgets/bench/startGame';
import type { MapData } from '../MapData.ts';

const VISITS = 50;
/** For a good while the browser still compiles, and pictures are seen for the first time. */
const WARM_UP = 3;
/** Tables grow by leaps, once in a while; what is really left behind shows in each round. */
const ROUNDS = 3;
const MAPS = 3;

declare const gc: () => void;

const map = (number: number): MapData => ({
  mapId: 100_000 + number,
  resId: number,
  w: 2048,
  h: 2048,
  layers: [{ resId: number, w: 2048, h: 2048 }],
  role: { nodes: [{ id: 1, paths: [{ x: 900, y: 900 }] }] },
  nodes: {
    1: {
      id: 1,
      monsters: Array.from({ length: 6 }, (_, i) => ({
        id: i + 1,
        model: `7000${number}`,
        paths: [{ x: 800 + i * 40, y: 850 }],
      })),
    },
  },
});
const nowhere: MapData = { mapId: 7000, w: 2048, h: 2048 };

/** Fights on maps by turns. */
async function visit(count: number): Promise<void> {
  for (let i = 0; i < count; i++) {
    App.scene.$enter({ data: map(1 + (i % MAPS)) });
    for (let second = 0; second < 3; second++) {
      clock.advance(1000);
      await answers();
    }
  }
  App.scene.$enter({ data: nowhere });
}

async function heap(stage: Stage): Promise<number> {
  for (let i = 0; i < 4; i++) {
    // Caches free what nobody uses, and PixiJS tidies up every half minute, when it draws.
    GcManager.instance.execGC();
    stage.invalidateLayout();
    clock.advance(31_000);
    await answers();
  }
  gc();
  gc();
  return (performance as unknown as { memory: { usedJSHeapSize: number } }).memory.usedJSHeapSize;
}

/** Entries of the sheet caches that nobody shows, now that there is no map. */
function unused(): number {
  return [App.avatarCache, App.effectCache]
    .map((cache) => {
      const entries = Reflect.get(cache, '_pools') as Map<string, unknown>;
      const users = Reflect.get(cache, 'users') as Map<string, number>;
      return [...entries.keys()].filter((key) => !users.has(key)).length;
    })
    .reduce((sum, count) => sum + count, 0);
}

export async function bench(): Promise<Figure[]> {
  const stage = await startGame();
  return scriptOnly(async () => {
    // For PixiJS, too, the minutes are those of the engine's clock.
    performance.now = () => clock.now();
    try {
      const sizes: number[] = [];
      for (let round = 0; round <= WARM_UP + ROUNDS; round++) {
        await visit(VISITS);
        sizes.push(await heap(stage));
      }
      const kept = sizes.slice(-ROUNDS).map((size, round) => size - sizes[WARM_UP + round]);
      kept.sort((a, b) => a - b);
      return [
        { name: 'memory kept after 50 maps', value: kept[ROUNDS >> 1] / 1024, unit: 'KB', bound: 400 },
        { name: 'sheets in the caches that nobody shows', value: unused(), unit: '', bound: 0 },
      ];
    } finally {
      Reflect.deleteProperty(performance, 'now');
      stage.dispose();
    }
  });
}
