/*
 * Registers the row classes of this feature with the engine under their own names as soon as the
 * module is imported, and tells the type system about the same names.
 */
import { registerPart } from '#engine';
import { FairylandPlayerItem } from './hud/FairylandPlayerView.ts';
import { FairylandTowerItem } from './hud/FairylandTowerView.ts';
import { FairylandWaitItem } from './hud/FairylandWaitView.ts';
import { FairylandEnemyItem } from './popups/FairylandEnemyPopUi.ts';
import { FairylandRewardItem } from './popups/FairylandRewardPopUi.ts';
import { FairylandSkillItem } from './popups/FairylandSkillPopUi.ts';
import { FairylandScoreItem } from './results/FairylandScorePopUi.ts';
import { FairylandAtkRankItem, FairylandOverItem } from './results/rows.ts';
import { SeatRow } from './SeatRow.ts';

const parts = {
  FairylandAtkRankItem,
  FairylandEnemyItem,
  FairylandOverItem,
  FairylandPlayerItem,
  FairylandRewardItem,
  FairylandScoreItem,
  FairylandSkillItem,
  FairylandTowerItem,
  FairylandWaitItem,
  SeatRow,
};
/**
 * Maps each name to the instance type of its class, so an entry added to parts is typed and
 * registered without another change.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, part] of Object.entries(parts)) registerPart(name, part);
