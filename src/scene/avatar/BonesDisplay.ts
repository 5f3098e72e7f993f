/*
 * Shows a standing figure whose armature comes from the shared BonesCache. Setting a folder
 * registers one user there, and changing it or disposing of the view gives that user back, so the
 * cache's count stays right.
 */
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { Container, type SkeletonDisplay } from '#engine';
import { BonesCache } from './BonesCache.ts';

/** Somebody on bones, who stands there. `source` is the folder of the armature. */
export class BonesDisplay extends Container {
  /** Nothing until the armature has come. */
  protected bones: SkeletonDisplay | null = null;
  private _source = '';

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  get source(): string {
    return this._source;
  }

  set source(folder: string | null | undefined) {
    const next = folder ?? '';
    if (next === this._source) return;
    // Must come before the new name is stored, because the old folder is given back by its name.
    this.release();
    this._source = next;
    if (next) BonesCache.instance.getBonesDisplay(next, true, this.__loaded, this);
  }

  override dispose(): void {
    if (this.disposed) return;
    this.release();
    super.dispose();
  }

  /** The armature is there. */
  protected begin(bones: SkeletonDisplay): void {
    bones.play(AvatarConsts.ACTION_STAND);
  }

  private __loaded(bones: SkeletonDisplay | null): void {
    if (!bones) return;
    this.bones = this.addChildAt(bones, 0);
    this.begin(bones);
  }

  private release(): void {
    // The same method and object as in the request, or the cache wouldn't find the waiting call to
    // cancel.
    if (this._source) BonesCache.instance.clearBonesDisplay(this._source, this.__loaded, this);
    this._source = '';
    this.bones?.dispose();
    this.bones = null;
  }
}
