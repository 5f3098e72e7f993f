/*
 * Registers SeasonRankItem with the engine, as a type and as a class.
 */
import { registerPart } from '#engine';
import { SeasonRankItem } from './SeasonRankItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    SeasonRankItem: SeasonRankItem;
  }
}

registerPart('SeasonRankItem', SeasonRankItem);
