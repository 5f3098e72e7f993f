import { Clip } from './clips.ts';
import { Graphics, type Container as PixiNode } from './pixi.ts';
import type { Rect } from './Rect.ts';

/** A clip in the pixels of the node that it hangs on. Moving it costs no new geometry. */
export class RectMask {
  private readonly shape = new Graphics().rect(0, 0, 1, 1).fill(0xffffff);
  private readonly clip = new Clip({ mask: this.shape });

  constructor(private readonly node: PixiNode) {
    hangOn(node, this.shape);
    node.addEffect(this.clip);
  }

  /** `stretchX` and `stretchY`: how much larger the node draws its own pixels. */
  update(rect: Rect, stretchX: number, stretchY: number): void {
    this.shape.position.set(rect.x / stretchX, rect.y / stretchY);
    this.shape.scale.set(rect.width / stretchX, rect.height / stretchY);
  }

  remove(): void {
    this.node.removeEffect(this.clip);
    this.shape.destroy();
  }
}

/** Lets a node follow another, behind its children. PixiJS otherwise warns of children of pictures. */
export function hangOn(node: PixiNode, follower: PixiNode): void {
  if (!node.allowChildren) node.allowChildren = true;
  node.addChild(follower);
}
