import { registerPart } from '#engine';
import { StarRow } from '#widgets/base/StarRow';

/** Of the ellipse whose upper half the stars follow. */
const RADII = { x: 142, y: 168 } as const;
/** How far from the horizon the first and the last star stand. */
const MARGIN = 0.12;

/** Stars over somebody's head. */
export class StarArch extends StarRow {
  protected override placeOf(place: number): { x: number; y: number } {
    const angle = Math.PI * (1 + MARGIN + ((1 - 2 * MARGIN) * place) / Math.max(this.places - 1, 1));
    return { x: RADII.x * (1 + Math.cos(angle)), y: RADII.y * (1 + Math.sin(angle)) };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    StarArch: StarArch;
  }
}

registerPart('StarArch', StarArch);
