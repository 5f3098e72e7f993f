/*
 * Fits the shared popup of a piece to the equipment of battle partners, by naming its growth and
 * its icon.
 */
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { IconManager } from '#widgets/base/IconManager';
import { PiecePopup } from '#widgets/tips/GearPopup';
import { battleEquip } from '../core/growth/battle.ts';

/** A piece that a partner wears who fights by herself. */
export class ImmortalBattleEquipView extends PiecePopup {
  protected override readonly growth = battleEquip as Growth;

  /**
   * A piece without a template asks for the icon of tid 0 instead of failing.
   */
  protected override iconOf(piece: number): string {
    return IconManager.getImmBattleIcon(
      UpgradeTemplate.getIconIdByTid(templateOf(battleEquip, piece)?.tid ?? 0),
    );
  }
}
