/*
 * Loads map tiles for the cache it extends and sorts the answers: a record with data is stored,
 * one without is disposed and its address marked as failed.
 */
import { LoaderManager } from '#core/loading/LoaderManager';
import type { LoaderVO } from '#core/loading/LoaderVO';
import { ResCache } from '#core/loading/ResCache';
import { instanceOf } from '#core/services';
import { LoaderConst } from '#core/tables/LoaderConst';
import type { Texture } from '#engine';

export type TilePicture = LoaderVO<Texture, string>;

/** The tiles of the maps, by address. */
export class TileCache extends ResCache<TilePicture> {
  static get instance(): TileCache {
    return instanceOf(TileCache);
  }

  end(): void {
    this.dispose();
  }

  protected override loaderRes(url: string): void {
    // The address also goes along as the argument, and comes back as `record.args`; `BgTile`
    // compares it with the address it wants.
    LoaderManager.load(url, this.__loadComplete, this, LoaderConst.PRIORITY_DEFAULT, url);
  }

  protected override __loadComplete(record: TilePicture): void {
    const url = record.args as string;
    if (record.data) {
      this.store(url, record);
      return;
    }
    // The address was read before this, so `fail` does not depend on a disposed record.
    record.dispose();
    this.fail(url);
  }
}
