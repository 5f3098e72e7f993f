/*
 * Makes the row known by name, both to the compiler and at runtime.
 */
import { registerPart } from '#engine';
import { FamilyRankItem } from './FamilyRankItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    FamilyRankItem: FamilyRankItem;
  }
}

registerPart('FamilyRankItem', FamilyRankItem);
