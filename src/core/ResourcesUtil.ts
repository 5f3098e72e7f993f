import { FileConst } from './tables/FileConst.ts';
import { GConfig } from './tables/GConfig.ts';

/** Where skins stand in the theme. */
export class ResourcesUtil {
  static getSkinPath(screen: string): string {
    return GConfig.PATH_SKINS_UI + screen + FileConst.exml;
  }

  /** The skins of shared controls. */
  static getEuiSkinPath(name: string): string {
    return GConfig.PATH_SKINS + name + FileConst.exml;
  }
}
