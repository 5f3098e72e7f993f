/*
 * Loads the three files of one armature, reads them into a skeleton factory and builds figures
 * from it. The files may come in any order; reading starts when the third is there, and the
 * callback follows only if it succeeds. The item owns files and factory until it is disposed of.
 */
import { LoaderManager } from '#core/loading/LoaderManager';
import type { LoaderVO } from '#core/loading/LoaderVO';
import { GConfig } from '#core/tables/GConfig';
import { GConst } from '#core/tables/GConst';
import { LoaderConst } from '#core/tables/LoaderConst';
import { zup } from '#core/zup';
import { type SkeletonDisplay, SkeletonFactory, type Texture } from '#engine';

type File = LoaderVO<unknown, number>;
type Complete = (name: string) => void;

/** One armature: its folder holds the skeleton, the picture of all its parts, and where they lie in it. */
export class BonesCacheItem {
  loaded = false;
  destory = false;
  private name = '';
  private complete: Complete | null = null;
  private thisObj: unknown = null;
  private readonly files: File[] = [];
  private factory: SkeletonFactory | null = null;

  /** All has come, but it is no armature. */
  get isBroken(): boolean {
    return this.loaded && !this.factory;
  }

  /** Calls back when everything is there; one that has a name already only does that. */
  load(name: string, complete: Complete, thisObj?: unknown): void {
    // While the files are still on their way a second call does nothing, and its callback is
    // dropped: the first one reports for all.
    if (this.name) {
      if (this.factory) complete.call(thisObj, name);
      return;
    }
    this.name = name;
    this.complete = complete;
    this.thisObj = thisObj;
    const { BONES_DATA_FILE, BONES_TEXTURE_FILE, BONES_TEXTURE_DATA_FILE } = GConfig;
    for (const [index, file] of [BONES_DATA_FILE, BONES_TEXTURE_FILE, BONES_TEXTURE_DATA_FILE].entries()) {
      const url = name + GConst.STR_DIR + file;
      // The index travels with the file as its args and decides its place, which the reading
      // relies on.
      LoaderManager.load(url, this.__fileLoaded, this, LoaderConst.PRIORITY_DEFAULT, index);
    }
  }

  /** One more figure of this armature. */
  getBonesDisplay(): SkeletonDisplay | null {
    return this.factory?.buildDisplay(GConfig.BONES_AVATAR, this.name) ?? null;
  }

  dispose(): void {
    if (this.destory) return;
    this.destory = true;
    this.loaded = false;
    this.complete = this.thisObj = null;
    this.factory?.clear();
    this.factory = null;
    // Places of files that haven't come are empty, hence the question mark.
    for (const file of this.files) file?.dispose();
    this.files.length = 0;
  }

  private __fileLoaded(file: File): void {
    // A file that arrives after disposal has no owner left, so it is released at once.
    if (this.destory) {
      file.dispose();
      return;
    }
    this.files[file.args as number] = file;
    // The length won't do: if the last file comes first, it is 3 with only one file there.
    if (this.files.filter(Boolean).length < 3) return;
    // Set before reading, so that a failure leaves the item loaded without a factory, which is
    // what isBroken looks for.
    this.loaded = true;
    try {
      this.parse();
    } catch (error) {
      zup.warn(`${this.name} is no armature.`, error);
      return;
    }
    this.complete?.call(this.thisObj, this.name);
  }

  private parse(): void {
    const [skeleton, picture, atlas] = this.files.map(({ data }) => data);
    const factory = new SkeletonFactory();
    factory.parseSkeleton(skeleton, this.name);
    factory.parseAtlas(atlas, picture as Texture, this.name);
    // Kept only after both steps have succeeded; a half-read factory is never used.
    this.factory = factory;
  }
}
