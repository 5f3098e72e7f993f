/**
 * So often one can go back without a tap in between, until the browser leaves the page after all. In a fight every second
 * time only closes the question that the one before has asked.
 */
const STEPS = 8;

const stepsHere = () => Number((globalThis.history?.state as { steps?: number } | null)?.steps) || 0;

let steps = 0;
let heard: (() => void) | undefined;
/** No tap has begun since then. The one that has let go, such as on a question's button, clicks only after that. */
let hasLetGo = false;

/** Browsers pass by entries that were made on a page which nobody has tapped yet, and leave it. */
function tapped(): void {
  while (steps < STEPS) history.pushState({ steps: ++steps }, '');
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
      addEventListener('pointerdown', () => (hasLetGo = false), true);
      addEventListener('click', () => hasLetGo || tapped());
      // Whoever has come by the start page may go back before the first tap in the game.
      if (navigator.userActivation?.hasBeenActive) tapped();
    }
    heard = call;
  },

  /** Next time it leaves the page, unless the player taps something before. */
  letGo(): void {
    const back = stepsHere();
    steps = 0;
    hasLetGo = true;
    if (back) history.go(-back);
  },
};
