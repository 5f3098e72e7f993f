import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { rebirth, role } from '#server/core/records';
import type { Player } from '#server/Player';

/** Whether a player is far enough for harmony, as the client's `checkHarmonyBtn` says. */
export function isHarmonyReady(player: Player): boolean {
  const needs = parseNotation(TemplateManager.getConfigValue(ConfigConst.OPEN_HARMONY), 'numbers');
  const [day = 0, rebirths = 0, vip = 0] = needs;
  return player.day >= day && (rebirth(player)[1] >= rebirths || role(player).vipGrade >= vip);
}
