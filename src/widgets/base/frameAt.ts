/** The frame to show after this time, or −1 once all loops have run. Without loops there is no end. */
export function frameAt(elapsed: number, interval: number, frames: number, loops = 0): number {
  const index = Math.trunc(elapsed / interval);
  return loops > 0 && index >= frames * loops ? -1 : index % frames;
}
