import { registerPart } from '#engine';
import { StarRow } from '#widgets/base/StarRow';

const RADIUS = 104;

/** Stars in a half circle, from the left over the top. */
export class StarArc extends StarRow {
  protected override placeOf(place: number): { x: number; y: number } {
    const angle = Math.PI * (1 + place / (this.places - 1));
    return { x: RADIUS * (1 + Math.cos(angle)), y: RADIUS * (1 + Math.sin(angle)) };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    StarArc: StarArc;
  }
}

registerPart('StarArc', StarArc);
