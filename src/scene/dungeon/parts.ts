/*
 * Registers the row classes under the names that skins use in `itemRenderer` and `is`, for the
 * type checker too.
 */
import { registerPart } from '#engine';
import { BossItem } from './BossItem.ts';
import { EnemyItem } from './EnemyItem.ts';
import { FighterItem } from './FighterItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    BossItem: BossItem;
    EnemyItem: EnemyItem;
    FighterItem: FighterItem;
  }
}

registerPart('BossItem', BossItem);
registerPart('EnemyItem', EnemyItem);
registerPart('FighterItem', FighterItem);
