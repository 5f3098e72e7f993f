/*
 * Makes the two bigshot item renderers known to the engine by name, with matching entries in its
 * type of part kinds.
 */
import { registerPart } from '#engine';
import { BigShotExchangeItem } from './BigShotExchangeItem.ts';
import { BigShotRankItem } from './BigShotRankItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    BigShotExchangeItem: BigShotExchangeItem;
    BigShotRankItem: BigShotRankItem;
  }
}

registerPart('BigShotExchangeItem', BigShotExchangeItem);
registerPart('BigShotRankItem', BigShotRankItem);
