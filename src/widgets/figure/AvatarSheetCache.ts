/*
 * Loads a sheet in two steps, the description first and then its picture, and stores both as one
 * `AvatarSheetVO`. The key travels as `args` of the first record, and that record as `args` of the
 * second, so several sheets can load at once without any state kept here.
 */
import { LoaderManager } from '#core/loading/LoaderManager';
import type { LoaderVO } from '#core/loading/LoaderVO';
import { ResCache } from '#core/loading/ResCache';
import { instanceOf } from '#core/services';
import { FileConst } from '#core/tables/FileConst';
import { LoaderConst } from '#core/tables/LoaderConst';
import type { Texture } from '#engine';
import { AvatarSheetVO, type SheetDescription } from './AvatarSheetVO.ts';

type DescriptionRecord = LoaderVO<SheetDescription, string>;

/** The sheets of avatars, by address without ending. They come before all else that waits to be loaded. */
export class AvatarSheetCache extends ResCache<AvatarSheetVO> {
  static get instance(): AvatarSheetCache {
    return instanceOf(AvatarSheetCache);
  }

  end(): void {
    this.dispose();
  }

  protected override loaderRes(key: string): void {
    LoaderManager.load(key + FileConst.json, this.__loadComplete, this, LoaderConst.PRIORITY_HIGHT, key);
  }

  protected override __loadComplete(record: DescriptionRecord): void {
    const key = record.args as string;
    // Without frames there is nothing to cut from a picture, so none is requested.
    if (record.data?.frames)
      LoaderManager.load(
        key + FileConst.png,
        this.__pngLoadComplet,
        this,
        LoaderConst.PRIORITY_HIGHT,
        record,
      );
    else this.giveUp(key, record);
  }

  protected override __pngLoadComplet(picture: LoaderVO<Texture, DescriptionRecord>): void {
    const record = picture.args as DescriptionRecord;
    const key = record.args as string;
    // From here on the sheet owns both records and disposes them with itself.
    if (picture.data && record.data) this.store(key, new AvatarSheetVO(key, record.data, record, picture));
    else this.giveUp(key, record, picture);
  }

  /**
   * Ends a load that failed at either step. No sheet exists to own the records, so they are
   * disposed here before the key is reported as failed.
   */
  private giveUp(key: string, ...records: { dispose(): void }[]): void {
    for (const record of records) record.dispose();
    this.fail(key);
  }
}
