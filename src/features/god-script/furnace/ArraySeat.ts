import { registerPart } from '#engine';
import { PlayerSeat } from '#widgets/teams/PlayerSeat';

/** Stands in the land instead of on a card. */
export class ArraySeat extends PlayerSeat {}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ArraySeat: ArraySeat;
  }
}

registerPart('ArraySeat', ArraySeat);
