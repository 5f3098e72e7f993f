import type { Label } from '#engine';

/** Draws a line of text smaller when it is wider than its room. */
export function shrinkToFit(label: Label, room: number): void {
  label.scaleX = label.scaleY = Math.min(1, room / (label.textWidth || 1));
}
