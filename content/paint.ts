import { ArtStore, type Order } from './store.ts';

/** The process behind a `Painter`: draws what it is told, and answers the bytes or null. */
export function main(): void {
  const store = new ArtStore();
  process.on('disconnect', () => process.exit());
  process.on('message', async (order: Order) => {
    // It may have been drawn since somebody asked for it: for others, or with what belongs to it.
    const file =
      (await store.stored(order)) ??
      (await store.draw(order).catch((error) => console.error(`${order.path} can't be drawn:`, error)));
    process.send!(file ?? null);
    // Pictures are large, and nobody sees from here how large.
    globalThis.gc?.();
  });
}
