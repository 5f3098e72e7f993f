interface Place {
  x: number;
  y: number;
}

/** The part of a pixel that a view has gone further than it shows. */
interface Fraction extends Place {
  shownX: number;
  shownY: number;
}

const fractions = new WeakMap<Place, Fraction>();

/**
 * Moves a view by a step. On some devices views stand on whole pixels only; what a step loses by that is added to the
 * next one, so that slow ways lead somewhere, too.
 */
export function stepView(view: Place, dx: number, dy: number): void {
  const fraction = fractions.get(view);
  // Whoever placed the view anew has no part in the old fraction.
  const x = view.x + dx + (fraction?.shownX === view.x ? fraction.x : 0);
  const y = view.y + dy + (fraction?.shownY === view.y ? fraction.y : 0);
  view.x = x;
  view.y = y;
  if (view.x === x && view.y === y) {
    if (fraction) fractions.delete(view);
    return;
  }
  const rest = fraction ?? { x: 0, y: 0, shownX: 0, shownY: 0 };
  rest.x = x - view.x;
  rest.y = y - view.y;
  rest.shownX = view.x;
  rest.shownY = view.y;
  if (!fraction) fractions.set(view, rest);
}
