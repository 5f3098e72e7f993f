/*
 * Makes the row and seat classes known under the names that skins use, at run time and to the type
 * checker. The frames import this module for that effect alone, and a new part needs both entries.
 */
import { registerPart } from '#engine';
import { HeadFightItem } from './HeadFightItem.ts';
import { IntoDiscipleItem } from './IntoDiscipleItem.ts';
import { LeaderSeat } from './LeaderSeat.ts';
import { MartialArtWealthItem } from './MartialArtWealthItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    HeadFightItem: HeadFightItem;
    IntoDiscipleItem: IntoDiscipleItem;
    LeaderSeat: LeaderSeat;
    MartialArtWealthItem: MartialArtWealthItem;
  }
}

registerPart('HeadFightItem', HeadFightItem);
registerPart('IntoDiscipleItem', IntoDiscipleItem);
registerPart('LeaderSeat', LeaderSeat);
registerPart('MartialArtWealthItem', MartialArtWealthItem);
