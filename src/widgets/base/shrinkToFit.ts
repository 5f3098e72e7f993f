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

/** Of the size, on two lines. */
const SMALL = 0.7;

/** The same for a strip with some height: a name that is too long for a line at `least` of its size takes two. */
export function shrinkToStrip(label: Label, room: number, least: number): void {
  label.maxLines = 0;
  label.maxWidth = undefined;
  const isLong = label.textWidth * least > room;
  if (!isLong) {
    shrinkToFit(label, room, least);
    return;
  }
  label.textAlign = 'center';
  label.lineSpacing = -2;
  label.maxLines = 2;
  label.maxWidth = room / SMALL;
  label.scaleX = label.scaleY = SMALL;
}
