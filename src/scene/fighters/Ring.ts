import { GMath } from '#core/text/GMath';
import { distanceOf, moveTo } from '../approach.ts';
import type { PathPoint } from '../MapData.ts';

interface Place {
  readonly x: number;
  readonly y: number;
}

interface Attacker extends Place {
  readonly isDie: boolean;
  readonly selectedFoe: object | null;
}

/** Degrees around somebody, from his right on. Whoever stands at his side hides less of him than one before him. */
const SEATS = [0, 180, 50, 130, -50, -130, 90, -90] as const;

/** The places around a fighter. Each attacker has one of his own, so that all of them can be seen. */
export class Ring {
  private static readonly rings = new WeakMap<object, Ring>();
  private readonly seats = new Map<number, Attacker>();

  static around(foe: object): Ring {
    const ring = Ring.rings.get(foe) ?? new Ring(foe);
    Ring.rings.set(foe, ring);
    return ring;
  }

  private constructor(private readonly foe: object) {}

  has(attacker: Attacker): boolean {
    return [...this.seats.values()].includes(attacker);
  }

  /** The free place that is nearest to the attacker, if there is one. */
  take(attacker: Attacker, foe: Place, distance: number): PathPoint | undefined {
    for (const [seat, holder] of this.seats) {
      if (holder === attacker || holder.isDie || holder.selectedFoe !== this.foe) this.seats.delete(seat);
    }
    const [nearest] = SEATS.filter((seat) => !this.seats.has(seat))
      .map((seat) => {
        const place = { x: foe.x + GMath.cos(seat) * distance, y: foe.y + GMath.sin(seat) * distance };
        return { seat, ...place, way: distanceOf(attacker, place) };
      })
      .sort((one, other) => one.way - other.way);
    if (!nearest) return undefined;
    this.seats.set(nearest.seat, attacker);
    return moveTo(nearest.x, nearest.y, nearest.way);
  }
}
