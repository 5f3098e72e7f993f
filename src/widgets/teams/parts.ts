/*
 * Registers four classes under the names by which skins ask for them, in `is` or `itemRenderer`,
 * and adds the same names to the engine's part types.
 */
import { registerPart } from '#engine';
import { GuestItem } from './GuestItem.ts';
import { OpenTeamItem } from './OpenTeamItem.ts';
import { PlayerSeat } from './PlayerSeat.ts';
import { TeamPanel } from './TeamPanel.ts';

/**
 * The shorthand makes the class name the registered name: renaming a class means changing the
 * skins too.
 */
const parts = { GuestItem, OpenTeamItem, PlayerSeat, TeamPanel };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
