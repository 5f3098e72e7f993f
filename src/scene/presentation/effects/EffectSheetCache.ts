/*
 * Loads an effect sheet in two steps, the description first and then the picture, and stores the
 * two as one EffectSheetData. The record of the description travels as the argument of the
 * picture's request, so that the second callback has both records and the key. If either step
 * fails, the records are disposed of and the key fails. Callers of `getEffectSheet` wait in
 * `awaited` and are told once, whichever way it ends.
 */
import { LoaderManager } from '#core/loading/LoaderManager';
import type { LoaderVO } from '#core/loading/LoaderVO';
import { ResCache } from '#core/loading/ResCache';
import { instanceOf } from '#core/services';
import { ComConst } from '#core/tables/ComConst';
import { FileConst } from '#core/tables/FileConst';
import { LoaderConst } from '#core/tables/LoaderConst';
import { PathConst } from '#core/tables/PathConst';
import type { Texture } from '#engine';
import { type EffectDescription, EffectSheetData } from './EffectSheetData.ts';

type DescriptionRecord = LoaderVO<EffectDescription, string>;

/** The effect sheets by name. Those of effects that ask to be kept stay; the others go when nobody shows them. */
export class EffectSheetCache extends ResCache<EffectSheetData> {
  private readonly awaited = new Map<string, (() => void)[]>();

  static get instance(): EffectSheetCache {
    return instanceOf(EffectSheetCache);
  }

  end(): void {
    this.dispose();
  }

  /** Loads a sheet before anybody shows it. Calls back when that is done, or can't be. */
  getEffectSheet(url: string, complete: () => void, receiver?: unknown): void {
    // The key is the bare file name: `a/b/slash.png` gives `slash`, and a plain `slash` stays as
    // it is.
    const key = url.slice(url.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
    const call = () => complete.call(receiver);
    this.awaited.set(key, [...(this.awaited.get(key) ?? []), call]);
    // A key that has already failed is answered at once, before this method returns.
    if (this.failed.has(key)) this.settle(key);
    else this.getDisplay(key, () => this.settle(key));
  }

  /** A sheet that is not temporary counts as one that somebody always shows. */
  override setTempCache(key: string, temporary: boolean): void {
    // Only a change of the setting touches the count, so that saying the same thing twice adds or
    // drops nothing. A key without a setting counts as temporary.
    const kept = this.temporary.get(key) === false;
    super.setTempCache(key, temporary);
    if (temporary && kept) this.delCache(key);
    if (!temporary && !kept) this.addCache(key);
  }

  protected override loaderRes(key: string): void {
    const address = addressOf(key) + FileConst.json;
    LoaderManager.load(address, this.__loadComplete, this, LoaderConst.PRIORITY_HIGHT, key);
  }

  protected override __loadComplete(record: DescriptionRecord): void {
    const key = record.args as string;
    const address = addressOf(key) + FileConst.png;
    // Without directions there would be nothing for EffectSheetData to cut, so such a file counts
    // as failed.
    if (record.data?.directions)
      LoaderManager.load(address, this.__pngLoadComplet, this, LoaderConst.PRIORITY_HIGHT, record);
    else this.giveUp(key, record);
  }

  protected override __pngLoadComplet(picture: LoaderVO<Texture, DescriptionRecord>): void {
    const record = picture.args as DescriptionRecord;
    const key = record.args as string;
    // A stored sheet owns both records and disposes of them in its `recycle`; otherwise `giveUp`
    // has to do it.
    if (picture.data && record.data) this.store(key, new EffectSheetData(key, record.data, record, picture));
    else this.giveUp(key, record, picture);
  }

  private giveUp(key: string, ...records: { dispose(): void }[]): void {
    for (const record of records) record.dispose();
    this.fail(key);
  }

  protected override fail(key: string): void {
    super.fail(key);
    this.settle(key);
  }

  private settle(key: string): void {
    const calls = this.awaited.get(key) ?? [];
    // Removed before the calls, so that a callback that asks for the same key again starts a new
    // list and doesn't lose it here.
    this.awaited.delete(key);
    for (const call of calls) call();
  }
}

const addressOf = (key: string) => ComConst.RES_URL + PathConst.PATH_EFFECT + key;
