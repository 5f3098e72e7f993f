/*
 * Makes `BattleSeats` usable as a part in skins, by type and at run time.
 */
import { defineFeature } from '#core/contributions';
import { registerPart } from '#engine';
import { BattleSeats } from './BattleSeats.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    BattleSeats: BattleSeats;
  }
}

registerPart('BattleSeats', BattleSeats);

export default defineFeature({});
