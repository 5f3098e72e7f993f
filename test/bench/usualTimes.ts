import type { Figure } from '../../src/engine/bench/compare.ts';
import { smallWorld, USUAL_TURN } from '../../src/engine/bench/smallWorld.ts';
import { workOf } from './workOf.ts';

const PAUSE = 250;
const WARM_UP = 20;
/** Before the measurement, and after it: some are short. */
const TURNS = 5;
/** Milliseconds that went into the yardstick. */
let spent = 0;

/** Milliseconds that this thread has worked, without what `usualTimes` itself does beside a measurement. */
export const ownWork = () => workOf() - spent;

/**
 * Measures, and answers all times as a usual machine would show them. What the same small work takes meanwhile, again and
 * again, says how much slower this one is just then.
 */
export async function usualTimes(measure: () => Promise<Figure[]>): Promise<Figure[]> {
  const world = smallWorld();
  const turns: number[] = [];
  const turn = () => {
    const start = workOf();
    world();
    const time = workOf() - start;
    turns.push(time);
    spent += time;
  };
  const some = async (count: number) => {
    for (let i = 0; i < count; i++) {
      turn();
      await new Promise((next) => setImmediate(next));
    }
  };
  await some(WARM_UP);
  turns.length = 0;
  await some(TURNS);
  const timer = setInterval(turn, PAUSE);
  const figures = await measure().finally(() => clearInterval(timer));
  await some(TURNS);
  const slowness = turns.sort((a, b) => a - b)[turns.length >> 1] / USUAL_TURN;
  return figures.map((figure) =>
    figure.unit === 's' || figure.unit === 'ms' ? { ...figure, value: figure.value / slowness } : figure,
  );
}
