import { ComConst } from '../tables/ComConst.ts';
import { GConfig } from '../tables/GConfig.ts';
import { MaxLevel } from '../tables/MaxLevel.ts';
import { PlayerAttribute } from '../tables/PlayerAttribute.ts';
import { SoundIds } from '../tables/SoundIds.ts';
import { StaticData } from '../tables/StaticData.ts';
import { UIConst } from '../tables/UIConst.ts';
import { Language } from '../text/Language.ts';
import type { NestedTexts } from '../text/TextTable.ts';

/** The resource "config_data_json": new values for members of the constant tables. */
export interface ConfigData {
  StaticData?: Record<string, unknown>;
  MaxLevel?: Record<string, unknown>;
  GConfig?: Record<string, unknown>;
  SoundIds?: Record<string, unknown>;
}

/** In the review build the knights open late, whatever the deployment says. */
const REVIEW_KNIGHT_CHAPTER = 60;

/** The texts that name the attributes. Rules ask these tables, too, which attributes there are. */
const ATTRIBUTE_TEXTS = {
  ATTR_NAMES: 'attr_name',
  ATTR_RATE_NAMES: 'attr_rate_name',
  ATTR_COLOR: 'attr_color',
  QUA_NAME: 'qua_name',
} as const;

/**
 * Fills the constant tables. The client does so once, before the first screen opens and when the language table is there;
 * the sample server as it starts, since it reckons by the same rules.
 */
export function $configDataInit(
  data: ConfigData | undefined,
  textOf: (key: keyof NestedTexts) => unknown = (key) => Language.getString(key),
): void {
  Object.assign(StaticData, data?.StaticData);
  StaticData.SKILL_INFO_COMMON_LENGTH = StaticData.SKILL_INFO_COMMON?.length ?? 0;
  Object.assign(MaxLevel, data?.MaxLevel);
  Object.assign(GConfig, data?.GConfig);
  Object.assign(SoundIds, data?.SoundIds);
  if (ComConst.IS_WX_AUDIT) StaticData.KNIGHT_CH = REVIEW_KNIGHT_CHAPTER;
  for (const [table, key] of Object.entries(ATTRIBUTE_TEXTS))
    Object.assign(PlayerAttribute, { [table]: textOf(key) });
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
