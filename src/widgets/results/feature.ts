/*
 * Registers the goods cell and the row under the names that skins give as itemRenderer, and types
 * those names for the engine.
 */
import { defineFeature } from '#core/contributions';
import { registerPart } from '#engine';
import { ResultGoods } from './ResultGoods.ts';
import { ResultRow } from './ResultRow.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    ResultGoods: ResultGoods;
    ResultRow: ResultRow;
  }
}

registerPart('ResultGoods', ResultGoods);
registerPart('ResultRow', ResultRow);

export default defineFeature({});
