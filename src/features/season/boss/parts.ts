/*
 * Registers the two row renderers under the names that boss.skin.tsx uses as itemRenderer, and
 * makes those names known to the type checker.
 */
import { registerPart } from '#engine';
import { SeasonBossAwardItem } from './SeasonBossAwardItem.ts';
import { SeasonBossStageItem } from './SeasonBossStageItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    SeasonBossAwardItem: SeasonBossAwardItem;
    SeasonBossStageItem: SeasonBossStageItem;
  }
}

registerPart('SeasonBossAwardItem', SeasonBossAwardItem);
registerPart('SeasonBossStageItem', SeasonBossStageItem);
