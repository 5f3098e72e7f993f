import type { Gate } from '#core/gates/passes';
import { type Candidate, fillSlots } from '#core/growth/fillSlots';
import type { GalleryLook } from '../../bodies/GalleryCell.ts';

/** Somebody or something that the player can take into a fight, as its card shows it. */
export interface Fighter extends Candidate {
  look: GalleryLook;
}

/** A place in the fight. */
export interface Seat {
  /** Who stands there; 0 for nobody. */
  who: number;
  /** Where it isn't open to all. */
  gate?: Gate;
  /** What opens it, in a few words. */
  opens?: string;
}

/** A kind of places in the fight, and who can stand there. */
export interface Seats {
  /** In their order; the first one is number 1. */
  seats(): readonly Seat[];
  fighters(): readonly Fighter[];
  /** The sign of a free one: who could stand there. */
  sign: string;
  /** The request that places somebody. Whoever stood there leaves. */
  place(seat: number, who: number): void;
  /** A place may be left vacant again: the player can place nobody, 0. */
  vacates?: boolean;
  /** Raised once that is done, and when something else has changed who can stand there. */
  event: string | readonly string[];
}

const isOpen = ({ gate }: Seat) => gate?.test() ?? true;

/** Who would make the line-up stronger, and where: in a free place, or in that of somebody weaker. */
export function strongerOnes(row: Seats): { seat: number; who: number }[] {
  const open = row.seats().flatMap((seat, index) => (isOpen(seat) ? { ...seat, seat: index + 1 } : []));
  const { slots } = fillSlots(
    open.map(({ seat }) => seat),
    row.fighters(),
  );
  const best = Object.values(slots);
  const left = open.filter(({ who }) => !best.includes(who));
  const fresh = best.filter((who) => !open.some((seat) => seat.who === who));
  return fresh.map((who, index) => ({ seat: left[index].seat, who }));
}
