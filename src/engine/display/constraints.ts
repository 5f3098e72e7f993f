import type { DisplayObject } from './DisplayObject.ts';
import type { Size } from './Rect.ts';

/** Where an object wants to be in its parent, and how large. A parent that has a size sees to it. */
export interface Constraints {
  left: number | undefined;
  right: number | undefined;
  top: number | undefined;
  bottom: number | undefined;
  /** Distance of the two centres. */
  horizontalCenter: number | undefined;
  verticalCenter: number | undefined;
  /** Share of the parent's size, 0 to 100. */
  percentWidth: number | undefined;
  percentHeight: number | undefined;
  minWidth: number | undefined;
  maxWidth: number | undefined;
  minHeight: number | undefined;
  maxHeight: number | undefined;
}

/** All fields from the start, so that all have one form: each layout reads hundreds of them. */
export const unconstrained = (): Constraints => ({
  left: undefined,
  right: undefined,
  top: undefined,
  bottom: undefined,
  horizontalCenter: undefined,
  verticalCenter: undefined,
  percentWidth: undefined,
  percentHeight: undefined,
  minWidth: undefined,
  maxWidth: undefined,
  minHeight: undefined,
  maxHeight: undefined,
});

export const constraintNames = Object.keys(unconstrained()) as readonly (keyof Constraints)[];

export function clamp(value: number, min = 0, max = Infinity): number {
  return Math.max(min, Math.min(max, value));
}

/** The size that the constraints of one axis fix; nothing when the object keeps its own. */
function stretched(room: number, start?: number, end?: number, percent?: number): number | undefined {
  if (percent !== undefined) return (room * percent) / 100;
  return start !== undefined && end !== undefined ? Math.max(0, room - start - end) : undefined;
}

/** Where an object of this size begins; nothing when it stays where it is. */
function placed(
  room: number,
  size: number,
  start?: number,
  end?: number,
  centre?: number,
): number | undefined {
  if (centre !== undefined) return (room - size) / 2 + centre;
  if (start !== undefined) return start;
  return end === undefined ? undefined : room - size - end;
}

/** Puts a child where its constraints want it in a parent of this size. */
export function constrain(child: DisplayObject, width: number, height: number): void {
  const { layoutWishes } = child;
  // What is hidden for good, such as a tab that nobody has opened, needs no place.
  if (!layoutWishes || !(child.includeInLayout || child.visible)) return;
  const { left, right, top, bottom, horizontalCenter, verticalCenter } = layoutWishes;
  child.setLayoutSize(
    stretched(width, left, right, layoutWishes.percentWidth),
    stretched(height, top, bottom, layoutWishes.percentHeight),
  );
  child.setLayoutPosition(
    placed(width, child.outerWidth, left, right, horizontalCenter),
    placed(height, child.outerHeight, top, bottom, verticalCenter),
  );
}

/** The room that a child with constraints asks for along one axis, or without them where it ends. */
function reach(
  position: number,
  size: number,
  start?: number,
  end?: number,
  centre?: number,
): [start: number, end: number] {
  if (centre !== undefined) return [0, size + 2 * Math.abs(centre)];
  if (start !== undefined || end !== undefined) return [0, (start ?? 0) + size + (end ?? 0)];
  return [position, position + size];
}

/** The size of a container that just holds these children and its own origin. */
export function measureChildren(children: readonly DisplayObject[]): Size {
  let minX = 0;
  let maxX = 0;
  let minY = 0;
  let maxY = 0;
  for (const child of children) {
    if (!child.includeInLayout) continue;
    const size = child.preferredSize;
    const { layoutWishes } = child;
    const [x1, x2] = reach(
      child.outerX,
      size.width,
      layoutWishes?.left,
      layoutWishes?.right,
      layoutWishes?.horizontalCenter,
    );
    const [y1, y2] = reach(
      child.outerY,
      size.height,
      layoutWishes?.top,
      layoutWishes?.bottom,
      layoutWishes?.verticalCenter,
    );
    minX = Math.min(minX, x1);
    maxX = Math.max(maxX, x2);
    minY = Math.min(minY, y1);
    maxY = Math.max(maxY, y2);
  }
  return { width: maxX - minX, height: maxY - minY };
}
