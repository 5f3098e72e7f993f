import { afterEach, expect, test, vi } from 'vitest';
import { backButton } from './backButton.ts';

afterEach(() => vi.unstubAllGlobals());

/** A page with entries of its own, the last of which is open. */
function openPage(states: unknown[]) {
  let at = states.length - 1;
  let moved = () => {};
  const history = {
    get state() {
      return states[at];
    },
    pushState: (state: unknown) => void states.splice(++at, Infinity, state),
    go: (way: number) => {
      at += way;
      moved();
    },
  };
  vi.stubGlobal('history', history);
  vi.stubGlobal('addEventListener', (type: string, call: () => void) => {
    if (type === 'popstate') moved = call;
  });
  vi.stubGlobal('navigator', { userActivation: { hasBeenActive: true } });
  return { back: () => history.go(-1), place: () => at };
}

test('"Back" belongs to the game from its first moment on, and on the start page to the browser', () => {
  // A reload has kept what the game before has made.
  const { back, place } = openPage([null, { steps: 1 }, { steps: 2 }]);
  backButton.letGo();
  expect(place()).toBe(0);

  const heard = vi.fn();
  backButton.listen(heard);
  for (let times = 0; times < 6; times++) back();
  expect(heard).toHaveBeenCalledTimes(6);
  expect(place()).toBeGreaterThan(0);
  backButton.letGo();
  expect([place(), heard.mock.calls.length]).toEqual([0, 6]);
});
