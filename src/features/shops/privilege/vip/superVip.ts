import { getUrlParameter } from '#boot/tavrel';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { isopen } from '#core/gates/switches';
import { ConfigConst } from '#core/tables/ConfigConst';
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
