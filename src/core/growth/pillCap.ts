/** How a limit rises: from `base`, by `add` with every full `step` of a total grade, up to `most`. */
export interface CapRule {
  base: number;
  step: number;
  add: number;
  most?: number;
}

/** How many pills or foods may be taken, by the grades of all that they strengthen together. */
export function pillCap(
  total: number,
  { base, step, add, most = Number.POSITIVE_INFINITY }: CapRule,
): number {
  return Math.min(base + add * Math.floor(total / step || 0), most);
}
