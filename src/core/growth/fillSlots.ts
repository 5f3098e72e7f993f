/** Somebody who can stand in a place. */
export interface Candidate {
  id: number;
  power: number;
}

export interface Filling {
  /** By the keys of the places, as a request sends it. */
  slots: Record<string, number>;
  /** Others would stand there than do now. For the button that fills all places, and its red dot. */
  changes: boolean;
}

/** The strongest for the open places, in their order; of equal ones the smaller id. What is in a place now may stay. */
export function fillSlots(
  open: readonly (number | string)[],
  candidates: readonly Candidate[],
  now: Readonly<Record<string, number | undefined>> = {},
): Filling {
  const best = [...candidates].sort((a, b) => b.power - a.power || a.id - b.id).slice(0, open.length);
  const standing = new Set(open.map((place) => now[place]));
  return {
    slots: Object.fromEntries(best.map(({ id }, index) => [open[index], id])),
    changes: best.some(({ id }) => !standing.has(id)),
  };
}
