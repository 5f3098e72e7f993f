import { engineLog } from '../events/engineLog.ts';

const PAUSE = 250;
/** It waits for each answer, so that nothing piles up behind a slow page. */
const TICKS = `onmessage = () => setTimeout(() => postMessage(0), ${PAUSE})`;

/**
 * Calls back a few times a second as long as nobody sees the page: browsers ask for no frames then, and let its timers
 * wait for up to a minute. Those of a worker go on.
 */
export function whileHidden(tick: () => void): void {
  if (typeof document === 'undefined' || typeof Worker === 'undefined') return;
  let worker: Worker | undefined;
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) worker ??= startTicking(tick);
    else {
      worker?.terminate();
      worker = undefined;
    }
  });
}

function startTicking(tick: () => void): Worker | undefined {
  try {
    const worker = new Worker(`data:text/javascript,${encodeURIComponent(TICKS)}`);
    worker.onmessage = () => {
      tick();
      worker.postMessage(0);
    };
    worker.postMessage(0);
    return worker;
  } catch (error) {
    // Some hosts allow none.
    engineLog.warn('The game rests while its page is hidden.', error);
    return undefined;
  }
}
