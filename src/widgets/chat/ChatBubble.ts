import { Group, type Size } from '#engine';
import { ImageIcon } from '../base/ImageIcon.ts';

/** Bubbles are drawn larger than they are shown. */
const DENSITY = 0.6;
const PICTURE = 360;
/** Where the picture can be stretched: between tail and ornament. */
const INNER = { x: 40, y: 39, width: 260, height: 2 } as const;
/** The end of the picture with the ornament. */
const END = PICTURE - INNER.x - INNER.width;

/**
 * The ground of somebody's words, of any size. Where the picture is too long it is cut, and not squeezed: two windows
 * show its beginning and its end.
 */
export class ChatBubble extends Group {
  private readonly pictures = [0, 1].map(() => {
    const part = this.addChild(new Group());
    part.clip = true;
    return part.addChild(Object.assign(new ImageIcon(), { nineSlice: INNER }));
  });

  set source(source: string) {
    for (const picture of this.pictures) picture.source = source;
  }

  /** The tail points to the left, or to the right. */
  fit({ width, height }: Size, toRight: boolean): void {
    const [wide, high] = [width / DENSITY, height / DENSITY];
    const picture = Math.max(wide, PICTURE);
    const parts = [
      { from: 0, long: wide - END, shift: 0 },
      { from: wide - END, long: END, shift: END - picture },
    ];
    for (const [index, { from, long, shift }] of parts.entries()) {
      Object.assign(this.pictures[index], { width: picture, height: high, x: shift });
      Object.assign(this.getChildAt(index)!, { x: from, width: long, height: high });
    }
    Object.assign(this, { scaleX: toRight ? -DENSITY : DENSITY, scaleY: DENSITY, x: toRight ? width : 0 });
  }
}
