import { ComConst } from '#core/tables/ComConst';
import { GConfig } from '#core/tables/GConfig';
import { GConst } from '#core/tables/GConst';

/** Where the tiles of a picture lie. */
export function folderOf(resId: number | string): string {
  return ComConst.RES_URL + GConfig.PATH_MAP + resId + GConst.STR_DIR;
}
