/*
 * Ties the item classes of the campaign to the engine twice: the merged `PartKinds` interface
 * gives the type checker their names, and the loop at the end registers the classes at run time.
 */
import { registerPart } from '#engine';
import { FirstAwardItem, FunnyCopyAwardItem, SpeedTrophyItem } from './FunnyCopyAwardItem.ts';
import { FunnyCopyFastRankItem, FunnyCopyTrophyViewItem } from './FunnyCopyFastRankItem.ts';
import { FunnyCopyInviteInfoItem } from './FunnyCopyInviteInfoItem.ts';
import { FunnyCopyLuckCell } from './FunnyCopyLuckCell.ts';
import { FunnyCopyRankViewItem } from './FunnyCopyRankViewItem.ts';

const parts = {
  FirstAwardItem,
  FunnyCopyAwardItem,
  FunnyCopyFastRankItem,
  FunnyCopyInviteInfoItem,
  FunnyCopyLuckCell,
  FunnyCopyRankViewItem,
  FunnyCopyTrophyViewItem,
  SpeedTrophyItem,
};
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

// Names come from the keys above, so a renamed class also changes its registered name.
for (const [name, part] of Object.entries(parts)) registerPart(name as keyof Parts, part);
