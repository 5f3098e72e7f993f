/*
 * Registers the item classes of the goal days with the engine and tells its type `PartKinds` of
 * them. Both are derived from the table `parts`, so a class added there is known under the same
 * name to skins and to the type checker.
 */
import { registerPart } from '#engine';
import { GoalAwardItem } from './GoalAwardItem.ts';
import { GoalCompetitionItem } from './GoalCompetitionItem.ts';
import { GoalDayItem } from './GoalDayItem.ts';
import { GoalRankItemRenderer } from './GoalRankItemRenderer.ts';
import { GoalTreasuryItem } from './GoalTreasuryItem.ts';

const parts = { GoalAwardItem, GoalCompetitionItem, GoalDayItem, GoalRankItemRenderer, GoalTreasuryItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
