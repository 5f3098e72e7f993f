/*
 * Prints timings and asserts nothing. Fresh games alternate between a map row with bars set to 0
 * and an empty row, and each times 200 received messages (a) against 200 plain GOODS_UPDATE
 * dispatches (b).
 */
import { it } from 'vitest';
import { chapterMap } from '#content/maps';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { startGame } from '#test/startGame';
it('x', async () => {
  for (const bars of [0, 1, 0, 1, 0, 1]) {
    const game = await startGame({ startAs: { chapter: 8, level: 40 } });
    App.scene.watched = false;
    App.scene.$enter({ data: { ...chapterMap(100_002), nodes: {} } as never, row: bars ? {} : { bars: 0 } as never });
    await game.advance(500);
    const t = performance.now();
    // Ids run from 5000 to 5199, so no message repeats an item.
    for (let i = 0; i < 200; i++) game.receive(31009, [{ id: 5000 + i, tid: 500103501, count: 1 }]);
    const a = performance.now() - t;
    const t2 = performance.now();
    for (let i = 0; i < 200; i++) DispatcherManager.dispatch(GEvent.GOODS_UPDATE, []);
    const b = performance.now() - t2;
    await game.advance(100);
    console.log('bars', bars, a.toFixed(1), b.toFixed(1));
  }
});
