import { getUrlParameter } from '#boot/tavrel';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { isopen } from '#core/gates/switches';
import { ChannelType } from '#core/tables/ChannelType';
import { ConfigConst } from '#core/tables/ConfigConst';
import { DateUtil } from '#core/text/DateUtil';
import { WxGameUtil } from '#platform/game/WxGameUtil';

const USUAL = 80_000;
const SUPER_VIPS = 1073;

const settingOf = (name: string): string | undefined =>
  TemplateManager.getConfigValue(name + getUrlParameter('zoneKey'));

/** What a player must have recharged in all. */
export const superVipThreshold = (): number =>
  parseNotation(settingOf(ConfigConst.SUPERVIP_OPEN_CHARGE_), 'numbers')[0] || USUAL;

/** Where those who have are looked after: a line, and a name at WeChat. */
export const superVipContacts = (): string[] => (settingOf(ConfigConst.SUPERVIP_) ?? '').split(',');

export const isSuperVip = (): boolean => Number(App.playerVo.allRmb) >= superVipThreshold();

export const hasSuperVips = (): boolean => isopen(SUPER_VIPS) && !WxGameUtil.isHideInIOS();

/** Three channels have thresholds under names of their own. */
const VIP_THRESHOLDS = {
  [ChannelType.KELB_JZY]: ConfigConst.SUPERVIP_OPEN_CHARGE_JZY,
  [ChannelType.KELB_DW]: ConfigConst.SUPERVIP_OPEN_CHARGE_DW,
  [ChannelType.KELB_FY]: ConfigConst.SUPERVIP_OPEN_CHARGE_FY,
} as Record<string, string | undefined>;

/** One channel counts the days of its server, the others what the player has paid. */
export function checkSuperVipCh(): boolean {
  if (!hasSuperVips()) return false;
  const zone = getUrlParameter('zoneKey');
  const setting = VIP_THRESHOLDS[zone] ?? ConfigConst.SUPERVIP_OPEN_CHARGE_ + zone;
  const [threshold] = parseNotation(TemplateManager.getConfigValue(setting), 'numbers');
  if (threshold === undefined) return false;
  return (App.tavrelSDK.is188JZY() ? DateUtil.getDayNumber2() : App.playerVo.allRmb) >= threshold;
}
