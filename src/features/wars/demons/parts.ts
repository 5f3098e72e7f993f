/*
 * Registers the feature's parts with the engine as soon as it is imported, under their class
 * names.
 */
import { registerPart } from '#engine';
import { DemonsInvadeArkRankItem, DemonsInvadeOverItem } from './DefenderItem.ts';
import { DemonsIPvpRankItem } from './DemonsIPvpRankPopUi.ts';
import { InvadeStageItem } from './InvadeStageItem.ts';

const parts = { DemonsIPvpRankItem, DemonsInvadeArkRankItem, DemonsInvadeOverItem, InvadeStageItem };

/**
 * Derived from `parts`, so a new entry there is typed too.
 */
type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);
