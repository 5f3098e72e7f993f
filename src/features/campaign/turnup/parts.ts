/*
 * Registers two components under the names that skins use for them, and adds the same names to the
 * engine's type of known parts.
 */
import { registerPart } from '#engine';
import { TurnupBossStageItem } from './TurnupBossStageItem.ts';
import { VipBossCrossRecordView } from './VipBossCrossRecordView.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    TurnupBossStageItem: TurnupBossStageItem;
    VipBossCrossRecordView: VipBossCrossRecordView;
  }
}

registerPart('TurnupBossStageItem', TurnupBossStageItem);
registerPart('VipBossCrossRecordView', VipBossCrossRecordView);
