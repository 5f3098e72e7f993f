/** An event that many ask for in a row. Runs on Node and in a page. */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { clock } from '#engine';
import type { Figure } from '#engine/bench/compare';
import { scriptOnly } from '#engine/bench/scriptOnly';
import { startGame } from '#widgets/bench/startGame';

const REQUESTS = 50;

/**
 * Every request uses the same event name as its key, and its callback raises that event once. The
 * listener counts the raises, so fifty callbacks that all run give 50, against a bound of 1.
 */
export async function bench(): Promise<Figure[]> {
  const stage = await startGame();
  return scriptOnly(async () => {
    let value = 0;
    DispatcherManager.addListener(GEvent.FUNNY_TEMP_UPDATE, () => value++);
    for (let i = 0; i < REQUESTS; i++) {
      App.rq.addQueue(GEvent.FUNNY_TEMP_UPDATE, () => DispatcherManager.dispatch(GEvent.FUNNY_TEMP_UPDATE));
    }
    // The clock moves on before value is read, so callbacks that wait for it are counted too.
    clock.advance(1000);
    stage.dispose();
    return [{ name: '50 requests to raise an event, and how often it is raised', value, unit: '', bound: 1 }];
  });
}
