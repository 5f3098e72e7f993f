import type { Placement } from './SkeletonData.ts';

/** Where a bone or picture is in the armature's own space. */
export interface Transform {
  x: number;
  y: number;
  rotation: number;
  scaleX: number;
  scaleY: number;
}

export const ROOT: Readonly<Transform> = { x: 0, y: 0, rotation: 0, scaleX: 1, scaleY: 1 };

/**
 * Sets `out` to the place that `child` has relative to `parent`. Turns and scales are handed down each for themselves,
 * so a turned child of an unevenly scaled bone is not sheared.
 */
export function place(out: Transform, parent: Readonly<Transform>, child: Placement): void {
  const { x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1 } = child;
  const angle = (parent.rotation * Math.PI) / 180;
  const cos = Math.cos(angle);
  const sin = Math.sin(angle);
  const right = x * parent.scaleX;
  const down = y * parent.scaleY;
  out.x = parent.x + right * cos - down * sin;
  out.y = parent.y + right * sin + down * cos;
  // In a mirrored parent a turn goes the other way.
  out.rotation = parent.rotation + rotation * Math.sign(parent.scaleX * parent.scaleY || 1);
  out.scaleX = parent.scaleX * scaleX;
  out.scaleY = parent.scaleY * scaleY;
}
