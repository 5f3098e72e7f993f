import { registerPart } from '#engine';
import { StarRow } from '#widgets/base/StarRow';

/** Of the ellipse on which the middles of the stars lie. */
const RADII = { x: 184, y: 100 } as const;

/** Stars around something, from above on. */
export class StarRing extends StarRow {
  protected override placeOf(place: number): { x: number; y: number } {
    const angle = (place / this.places) * 2 * Math.PI - Math.PI / 2;
    return { x: RADII.x * (1 + Math.cos(angle)), y: RADII.y * (1 + Math.sin(angle)) };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    StarRing: StarRing;
  }
}

registerPart('StarRing', StarRing);
