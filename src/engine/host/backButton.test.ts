import { afterEach, expect, test, vi } from 'vitest';
import { backButton } from './backButton.ts';

afterEach(() => vi.unstubAllGlobals());

/** A page with entries of its own, the last of which is open. */
function openPage(states: unknown[]) {
  let at = states.length - 1;
  const hearing: Record<string, () => void> = {};
  const history = {
    get state() {
      return states[at];
    },
    pushState: (state: unknown) => void states.splice(++at, Infinity, state),
    go: (way: number) => {
      at += way;
      hearing.popstate?.();
    },
  };
  vi.stubGlobal('history', history);
  vi.stubGlobal('addEventListener', (type: string, call: () => void) => {
    hearing[type] = call;
  });
  vi.stubGlobal('navigator', { userActivation: { hasBeenActive: true } });
  /** What it does comes before its click. */
  const tap = (does?: () => void) => {
    hearing.pointerdown();
    does?.();
    hearing.click();
  };
  return { back: () => history.go(-1), place: () => at, tap };
}

test('"Back" belongs to the game from its first moment on, and on the start page to the browser', () => {
  // A reload has kept what the game before has made.
  const { back, place, tap } = openPage([null, { steps: 1 }, { steps: 2 }]);
  backButton.letGo();
  expect(place()).toBe(0);

  const heard = vi.fn();
  backButton.listen(heard);
  for (let times = 0; times < 6; times++) back();
  expect(heard).toHaveBeenCalledTimes(6);
  expect(place()).toBeGreaterThan(0);
  // "OK" to a question.
  tap(backButton.letGo);
  expect([place(), heard.mock.calls.length]).toEqual([0, 6]);
  tap();
  expect(place()).toBeGreaterThan(0);
});
