/** Tries that come back one by one, as they stood at some moment. */
export interface Refill {
  count: number;
  /** Once there are so many, none come back. */
  most: number;
  /** The second from which the next one is waited for; 0 reads as now. */
  since: number;
  /** Seconds until one is back. */
  period: number;
}

/**
 * How many there are now, since when the next one is on its way, and the seconds until it is back; 0 when all are there.
 * Whoever takes one keeps the new count and `since`.
 */
export function refill(
  { count, most, since, period }: Refill,
  now: number,
): { count: number; since: number; left: number } {
  const start = since || now;
  const back = Math.max(0, Math.floor((now - start) / period));
  if (count + back >= most) return { count: Math.max(count, most), since: now, left: 0 };
  const next = start + back * period;
  return { count: count + back, since: next, left: next + period - now };
}
