import type { DisplayObject } from '#engine';

/** Shows a part, or hides it so that those around it close up. */
export function showPart(part: DisplayObject, shown: boolean): void {
  part.visible = part.includeInLayout = shown;
}
