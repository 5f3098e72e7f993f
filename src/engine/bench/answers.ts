import { transport } from '../net/transport.ts';

let awaited = 0;

/** Counts the calls whose answers are still awaited. */
function counted<T extends unknown[], R>(call: (...args: T) => Promise<R>): (...args: T) => Promise<R> {
  return async (...args) => {
    awaited++;
    try {
      return await call(...args);
    } finally {
      awaited--;
    }
  };
}

transport.http = counted(transport.http);
if (typeof createImageBitmap !== 'undefined')
  globalThis.createImageBitmap = counted(createImageBitmap) as typeof createImageBitmap;

/**
 * Waits for all files and pictures that were asked for, and for what these ask for in turn. The clock of a bench
 * would run ahead of them and give them up.
 */
export async function answers(): Promise<void> {
  for (let quiet = 0; quiet < 2; quiet = awaited ? 0 : quiet + 1)
    await new Promise((next) => setTimeout(next, 5));
}
