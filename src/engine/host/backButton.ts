/**
 * So often one can go back without a tap in between, until the browser leaves the page after all. After the first tap it is
 * enough to close what that has opened, and to hear that the next one leaves.
 */
const STEPS = { least: 2, most: 8 };

let steps = 0;
let heard: (() => void) | undefined;

const stepsHere = () => Number((history.state as { steps?: number } | null)?.steps) || 0;

/** Browsers pass by entries that were made without a tap, and leave the page. */
function tapped(): void {
  const wanted = Math.min(Math.max(steps + 1, STEPS.least), STEPS.most);
  while (steps < wanted) history.pushState({ steps: ++steps }, '');
}

function moved(): void {
  const before = steps;
  steps = stepsHere();
  if (steps < before) heard?.();
}

/** The browser's way back: a button, or on many phones a pull from the edge. */
export const backButton = {
  /** From now on it does this, and no longer leaves the page. */
  listen(call: () => void): void {
    if (typeof history === 'undefined') return;
    if (!heard) {
      // A reload keeps the steps that were there.
      steps = stepsHere();
      addEventListener('popstate', moved);
      addEventListener('click', tapped);
    }
    heard = call;
  },

  /** Next time it leaves the page, unless the player taps something before. */
  letGo(): void {
    const back = steps;
    steps = 0;
    if (back) history.go(-back);
  },
};
