/** Whether a bit of a mask is set, counted from 0. The sign of a 32-bit word is its bit 31. */
export function hasBit(mask: number, index: number): boolean {
  const unsigned = mask < 0 ? mask + 2 ** 32 : mask;
  return Math.floor(unsigned / 2 ** index) % 2 === 1;
}

/** The mask with more bits set. */
export function withBits(mask: number, indexes: readonly number[]): number {
  return indexes.reduce((all, index) => (hasBit(all, index) ? all : all + 2 ** index), mask);
}
