import { App } from '#core/App';
import { localStore } from '#engine';

const BEGUN = 'first_run';

/** The player has entered the first run. Whoever leaves it doesn't begin it again. */
export function beginFirstRun(): void {
  localStore.set(BEGUN, String(App.playerVo.uid));
}

export const hasBegunFirstRun = (): boolean => localStore.get(BEGUN) === String(App.playerVo.uid);
