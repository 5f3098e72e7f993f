import type { Label } from '#engine';

/**
 * Draws a line of text smaller when it is wider than its room. A name for which `least` of its size is still too wide ends
 * in dots.
 */
export function shrinkToFit(label: Label, room: number, least = 0): void {
  if (least) {
    label.maxLines = 1;
    label.maxWidth = room / least;
  }
  label.scaleX = label.scaleY = Math.min(1, room / (label.textWidth || 1));
}
