import type { Direction } from '#widgets/figure/AvatarHelp';

const EIGHTH = Math.PI / 4;

/** The way that somebody looks, as a step of one pixel. */
export function headingOf(direction: Direction): { x: number; y: number } {
  // Direction 1 looks down, 3 to the right.
  const angle = (3 - direction) * EIGHTH;
  return { x: Math.cos(angle), y: Math.sin(angle) };
}
