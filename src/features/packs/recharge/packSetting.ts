import { words } from '#activities/words';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

/** One platform has packs of its own. */
export const packSetting = (): string =>
  App.tavrelSDK.isWeiXin() ? ConfigConst.VALUE_PACK_PREVIEW_TOSK_WXXYX : ConfigConst.VALUE_PACK_PREVIEW;

/** The title of a pack, in words or by the key of a text. */
export const packTitle = (index: number, titles: string = ConfigConst.zero_title): string =>
  words(TemplateManager.getConfigValue(titles).split(',')[index]);
