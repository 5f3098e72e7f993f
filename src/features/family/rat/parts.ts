/*
 * Registers two list rows under the names that the skins give as itemRenderer, and makes those
 * names known to the compiler.
 */
import { registerPart } from '#engine';
import { GoldRatRankItem } from './GoldRatRankItem.ts';
import { GoldRatRewardItem } from './GoldRatRewardItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    GoldRatRankItem: GoldRatRankItem;
    GoldRatRewardItem: GoldRatRewardItem;
  }
}

registerPart('GoldRatRankItem', GoldRatRankItem);
registerPart('GoldRatRewardItem', GoldRatRewardItem);
