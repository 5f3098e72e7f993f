/** A tile of the recharge screen. */
export interface ChargeTile {
  jade: number;
}

const JADE = 10;

/** What can be recharged, in currency units, and the jade that it brings. */
export const CHARGES: Record<string, ChargeTile> = Object.fromEntries(
  [6, 30, 68, 98, 198, 328, 648].map((price) => [price, { jade: price * JADE }]),
);
