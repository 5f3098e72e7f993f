/** The name of a place: how far it reaches to each side of the place's middle, and from where to where below it. */
export interface NameBelow {
  half: number;
  top: number;
  bottom: number;
}

/** The part of a way that lies within a name, from 0 at its beginning to 1 at its end. */
function covered(from: number[], to: number[], [x, y]: number[], { half, top, bottom }: NameBelow) {
  let [enters, leaves] = [0, 1];
  const sides = [
    [from[0], to[0], x - half, x + half],
    [from[1], to[1], y + top, y + bottom],
  ];
  for (const [begin, end, low, high] of sides) {
    const length = end - begin;
    if (!length) {
      if (begin < low || begin > high) return undefined;
      continue;
    }
    const crossings = [(low - begin) / length, (high - begin) / length];
    enters = Math.max(enters, Math.min(...crossings));
    leaves = Math.min(leaves, Math.max(...crossings));
  }
  return enters < leaves ? { enters, leaves } : undefined;
}

/**
 * A way from place to place, `x, y` in turn, as the data of a `Path`. Where it would cross the name below one of the
 * two, it begins or ends there.
 */
export function clearWay(places: readonly number[], name: NameBelow): string {
  const points = Array.from({ length: places.length / 2 }, (_, index) =>
    places.slice(2 * index, 2 * index + 2),
  );
  return points
    .slice(1)
    .map((to, index) => {
      const from = points[index];
      const begin = covered(from, to, from, name)?.leaves ?? 0;
      const end = covered(from, to, to, name)?.enters ?? 1;
      const at = (share: number) => from.map((value, axis) => Math.round(value + share * (to[axis] - value)));
      return begin < end ? `M${at(begin).join(' ')} L${at(end).join(' ')}` : '';
    })
    .join(' ');
}
