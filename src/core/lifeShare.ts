/** Life in percent. The dead have 0, and whoever lives at least 1. */
export function lifeShare(life: number, full: number): number {
  if (!(life > 0) || !(full > 0)) return 0;
  return Math.min(100, Math.max(1, Math.round((100 * life) / full)));
}
