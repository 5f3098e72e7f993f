import { Image } from '#engine';

/** A picture that lies on the ground, with its middle between somebody's feet. */
export function groundMark(source: string): Image {
  const mark = new Image();
  mark.source = source;
  mark.x = -mark.width / 2;
  mark.y = -mark.height / 2;
  return mark;
}
