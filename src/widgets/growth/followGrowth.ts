import type { Growth } from '#core/growth/Growth';

interface Listener {
  listen(names: readonly string[], listener: () => void): void;
}

const heard = new WeakMap<Listener, Set<string>>();

/** Lets a view redraw with a growth. It may follow one after the other, and hears each event once. */
export function followGrowth(view: Listener, { event }: Growth, redraw: () => void): void {
  const known = heard.get(view) ?? new Set();
  const events = [event].flat().filter((name) => !known.has(name));
  heard.set(view, new Set([...known, ...events]));
  view.listen(events, redraw);
}
