import type { Texture } from '#engine';
import { AvatarPart } from '#widgets/figure/AvatarPart';

/** A body on a map. After-images show what it last drew, where it was drawn. */
export class BodyPart extends AvatarPart {
  get ghost(): Texture | null {
    return this.texture;
  }

  /** In pixels of the map. The body lies in a stack that is mirrored, and that in the figure. */
  get gx(): number {
    return (this.figure?.x ?? 0) + this.x * this.gscaleX;
  }

  get gy(): number {
    return (this.figure?.y ?? 0) + this.y;
  }

  /** −1 when it is mirrored. */
  get gscaleX(): number {
    return this.parent?.scaleX ?? 1;
  }

  private get figure() {
    return this.parent?.parent;
  }
}
