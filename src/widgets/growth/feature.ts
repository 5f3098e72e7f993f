/*
 * Makes the growth widgets available to skins by name. Loading the module runs the registrations,
 * which tie each name to its class, while the type declaration tells the compiler the same names.
 */
import { defineFeature } from '#core/contributions';
import { registerPart } from '#engine';
import { GrowthCell } from './GrowthCell.ts';
import { LevelBar } from './LevelBar.ts';
import { LookButton } from './looks/LookButton.ts';
import { LookLineup } from './looks/LookLineup.ts';
import { NowNext } from './NowNext.ts';
import { RaiseAllButton } from './RaiseAllButton.ts';
import { RaiseButton } from './RaiseButton.ts';
import { StoreIconItem } from './StoreIconItem.ts';
import { WarOrderButton } from './WarOrderButton.ts';

/**
 * Types only, with no effect at run time: a new widget needs its entry here and a `registerPart`
 * call under the same name.
 */
declare module '#engine/ui/parts' {
  interface PartKinds {
    GrowthCell: GrowthCell;
    LevelBar: LevelBar;
    LookButton: LookButton;
    LookLineup: LookLineup;
    NowNext: NowNext;
    RaiseAllButton: RaiseAllButton;
    RaiseButton: RaiseButton;
    StoreIconItem: StoreIconItem;
    WarOrderButton: WarOrderButton;
  }
}

registerPart('GrowthCell', GrowthCell);
registerPart('LevelBar', LevelBar);
registerPart('LookButton', LookButton);
registerPart('LookLineup', LookLineup);
registerPart('NowNext', NowNext);
registerPart('RaiseAllButton', RaiseAllButton);
registerPart('RaiseButton', RaiseButton);
registerPart('StoreIconItem', StoreIconItem);
registerPart('WarOrderButton', WarOrderButton);

/**
 * Contributes nothing itself; the work is done by the calls above when the module is imported.
 */
export default defineFeature({});
