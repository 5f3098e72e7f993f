import { App } from '#core/App';
import { ConfigConst } from '#core/tables/ConfigConst';

/** One platform has packs of its own. */
export const packSetting = (): string =>
  App.tavrelSDK.isWeiXin() ? ConfigConst.VALUE_PACK_PREVIEW_TOSK_WXXYX : ConfigConst.VALUE_PACK_PREVIEW;
