import { ComConst } from '../tables/ComConst.ts';
import { GConfig } from '../tables/GConfig.ts';
import { MaxLevel } from '../tables/MaxLevel.ts';
import { PlayerAttribute } from '../tables/PlayerAttribute.ts';
import { SoundIds } from '../tables/SoundIds.ts';
import { StaticData } from '../tables/StaticData.ts';
import { UIConst } from '../tables/UIConst.ts';
import { Language } from '../text/Language.ts';

/** The resource "config_data_json": new values for members of the constant tables. */
export interface ConfigData {
  StaticData?: Record<string, unknown>;
  MaxLevel?: Record<string, unknown>;
  GConfig?: Record<string, unknown>;
  SoundIds?: Record<string, unknown>;
}

/** In the review build the knights open late, whatever the deployment says. */
const REVIEW_KNIGHT_CHAPTER = 60;

/**
 * Fills the constant tables once, before the first screen opens. The language table must be there: it names the
 * attributes.
 */
export function $configDataInit(data: ConfigData | undefined): void {
  Object.assign(StaticData, data?.StaticData);
  StaticData.SKILL_INFO_COMMON_LENGTH = StaticData.SKILL_INFO_COMMON?.length ?? 0;
  Object.assign(MaxLevel, data?.MaxLevel);
  Object.assign(GConfig, data?.GConfig);
  Object.assign(SoundIds, data?.SoundIds);
  if (ComConst.IS_WX_AUDIT) StaticData.KNIGHT_CH = REVIEW_KNIGHT_CHAPTER;

  PlayerAttribute.ATTR_NAMES = Language.getString('attr_name');
  PlayerAttribute.ATTR_RATE_NAMES = Language.getString('attr_rate_name');
  PlayerAttribute.ATTR_COLOR = Language.getString('attr_color');
  PlayerAttribute.QUA_NAME = Language.getString('qua_name');

  Object.assign(StaticData.FRAME_CHAPTER_CHECK, frameChapters());
}

/** The chapters from which screens open. */
function frameChapters(): Record<string, number> {
  return {
    [UIConst.CAMPAIGN]: StaticData.DEMON_SUP_TOWER_CH,
    [UIConst.MARTIALART]: StaticData.MARTIALART_CH,
    [UIConst.MARTIALARTSELF]: StaticData.MARTIALART_CH,
    [UIConst.LEADER]: StaticData.MARTIALART_CH,
    [UIConst.PROVOKE]: StaticData.MARTIALART_CH,
    [UIConst.HARRY]: StaticData.HARRY_CH,
    [UIConst.STORE]: StaticData.STORE_CH,
    [UIConst.BAG]: StaticData.BAG_CH,
    [UIConst.ROLE]: StaticData.ROLE_CH,
    [UIConst.SKILL]: StaticData.SKILL_CH,
    [UIConst.SHOP]: StaticData.SHOP_CH,
    [UIConst.RANK]: StaticData.RANK_CH,
    [UIConst.EMAIL]: StaticData.EMAIL_CH,
    [UIConst.TASK]: StaticData.TASK_CH,
    [UIConst.SMELTING]: StaticData.SMELTING_CH,
    [UIConst.CHAT]: StaticData.CHAT_FRAME_CH,
    [UIConst.ARENA]: StaticData.ARENA_CH,
    [UIConst.VIP]: StaticData.VIP_CH,
    [UIConst.REWARDHALL]: StaticData.REWARDHALL_CH,
    [UIConst.MOUNT]: StaticData.MOUNT_CH,
    [UIConst.RECHARGEGIFT]: StaticData.RECHARGEGIFT,
    [UIConst.KNIGHT]: StaticData.KNIGHT_CH,
    [UIConst.TURNPALL]: StaticData.TURNUP_CH,
    [UIConst.SEALEDBOOK]: StaticData.SEALEDBOOK_CH,
  };
}
