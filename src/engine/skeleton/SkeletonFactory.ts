import type { Texture } from '../display/index.ts';
import { checkAtlas, checkSkeleton } from './checkSkeleton.ts';
import type { SkeletonData } from './SkeletonData.ts';
import { SkeletonDisplay } from './SkeletonDisplay.ts';

/** Keeps parsed skeletons and atlases by name, and builds displays from those of one name. */
export class SkeletonFactory {
  private readonly skeletons = new Map<string, SkeletonData>();
  private readonly atlases = new Map<string, Map<string, Texture>>();

  /** Throws when the data can't be played. */
  parseSkeleton(json: unknown, name: string): void {
    this.skeletons.set(name, checkSkeleton(json));
  }

  /** The texture stays with the caller, who frees it after the last display is gone. */
  parseAtlas(json: unknown, texture: Texture, name: string): void {
    const { frames } = checkAtlas(json);
    const atlas = new Map<string, Texture>();
    for (const [frame, { x, y, w, h, offX, offY, sourceW, sourceH }] of Object.entries(frames))
      atlas.set(frame, texture.subTexture(x, y, w, h, offX, offY, sourceW, sourceH));
    this.removeAtlas(name);
    this.atlases.set(name, atlas);
  }

  /** A new figure, or nothing when no such armature has been parsed. */
  buildDisplay(armature: string, name: string): SkeletonDisplay | null {
    const data = this.skeletons.get(name)?.armatures[armature];
    if (!data) return null;
    const atlas = this.atlases.get(name);
    return new SkeletonDisplay(data, (picture) => atlas?.get(picture));
  }

  removeSkeleton(name: string): void {
    this.skeletons.delete(name);
  }

  removeAtlas(name: string): void {
    for (const texture of this.atlases.get(name)?.values() ?? []) texture.dispose();
    this.atlases.delete(name);
  }

  clear(): void {
    this.skeletons.clear();
    for (const name of [...this.atlases.keys()]) this.removeAtlas(name);
  }
}
