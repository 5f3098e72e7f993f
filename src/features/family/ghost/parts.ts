/*
 * Registers the strikers' ranking row under its name and makes that name typed.
 */
import { registerPart } from '#engine';
import { FamilyGhostAtkRankItem } from './FamilyGhostAtkRankItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    FamilyGhostAtkRankItem: FamilyGhostAtkRankItem;
  }
}

registerPart('FamilyGhostAtkRankItem', FamilyGhostAtkRankItem);
