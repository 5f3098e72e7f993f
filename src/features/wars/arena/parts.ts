/*
 * Registers the arena's item classes with the engine as the module loads, and adds the same names
 * to the engine's PartKinds type, both from one table, so a new part needs just an import and an
 * entry there.
 */
import { registerPart } from '#engine';
import { ArenaRankItem } from './duels/ArenaRankItem.ts';
import { ArenaRivalItem } from './duels/ArenaRivalItem.ts';
import { CrossArenaFinalsItem } from './finals/CrossArenaFinalsItem.ts';
import { CrossArenaFinalsPlayer } from './finals/CrossArenaFinalsPlayer.ts';
import { CrossArenaRewardItem } from './finals/CrossArenaRewardItem.ts';
import { CrossArenaHistoryItem, CrossArenaRecordItem } from './records/CrossArenaHistoryItem.ts';
import { CrossArenaRankItem } from './records/CrossArenaRankItem.ts';
import { CrossArenaTopItem } from './records/CrossArenaTopItem.ts';

const parts = {
  ArenaRankItem,
  ArenaRivalItem,
  CrossArenaFinalsItem,
  CrossArenaFinalsPlayer,
  CrossArenaHistoryItem,
  CrossArenaRankItem,
  CrossArenaRecordItem,
  CrossArenaRewardItem,
  CrossArenaTopItem,
};

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

// Object.entries gives its keys as plain strings, hence the cast back to the names of the table.
for (const [name, part] of Object.entries(parts)) registerPart(name as keyof Parts, part);
