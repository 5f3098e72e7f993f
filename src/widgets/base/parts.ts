/*
 * Registers widget classes under the names that skins use, as a side effect of being imported. One
 * table feeds both the registration and the engine's type of known parts, so the two can't drift
 * apart.
 */
import '#boot/look/familyPalettes';
import '#boot/look/inks';
import { registerPart } from '#engine';
import { BitmapIcon } from './BitmapIcon.ts';
import { GeneralStarView } from './GeneralStarView.ts';
import { HeadCell } from './HeadCell.ts';
import { ImageIcon } from './ImageIcon.ts';
import { PowerView } from './PowerView.ts';
import { StarRow } from './StarRow.ts';
import { TabLand } from './TabLand.ts';
import { TimeLabel } from './TimeLabel.ts';
import { VagueProgressBar } from './VagueProgressBar.ts';

/** What skins may name beside the engine's own parts. */
const parts = {
  BitmapIcon,
  GeneralStarView,
  HeadCell,
  ImageIcon,
  PowerView,
  StarRow,
  TabLand,
  TimeLabel,
  VagueProgressBar,
};

/**
 * Maps each name to what its class makes, not to the class itself.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
