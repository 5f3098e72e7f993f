import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { ConfigConst } from '#core/tables/ConfigConst';
import { isRed } from '#redpoint/anyRed';
import { AREAS } from './areas.ts';

/** Seconds after the last challenge of its holder in which nobody comes again. */
export const challengePause = (): number =>
  Number(TemplateManager.getConfigValue(ConfigConst.HARMONY_CIRCLE_CONFIG)) || 0;

/** The area has brought something while the player was away. */
export const checkHarmonyOffLineRP = (): boolean => App.harmony.dsaInfo.offline === 1;

/** Its holder isn't stronger than the player, who may challenge him now. */
function isHolderWeaker(): boolean {
  const { kingInfo: king, count, ct } = App.harmony.dsaInfo;
  if (!king || count <= 0 || String(king.uid) === String(App.playerVo.uid)) return false;
  return standing.power() >= (king.cap ?? 0) && App.clock.hasCome(ct + challengePause());
}

/** The player can enter, or something waits for him there. */
export function isAreaDue(): boolean {
  const { harmony } = App;
  const { io, count } = harmony.dsaInfo;
  if (io !== 1) return count > 0 && harmony.checkHarmonyBtn();
  const isPartDue = Object.entries(AREAS).some(
    ([type, { dots = [] }]) => isopen(harmony.opTypeDir[Number(type)], false) && dots.some(isRed),
  );
  return isPartDue || checkHarmonyOffLineRP() || isHolderWeaker();
}
