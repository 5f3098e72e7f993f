/*
 * Registers two item renderers with the engine under string names, and merges their types into
 * PartKinds so the compiler knows them.
 */
import { registerPart } from '#engine';
import { FamilyBossItem } from './FamilyBossItem.ts';
import { FamilyObiterRankItem } from './FamilyObiterRankItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    FamilyBossItem: FamilyBossItem;
    FamilyObiterRankItem: FamilyObiterRankItem;
  }
}

registerPart('FamilyBossItem', FamilyBossItem);
registerPart('FamilyObiterRankItem', FamilyObiterRankItem);
