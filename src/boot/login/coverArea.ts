import type { Bitmap, Container } from '#engine';

/** Centres a picture on what it lies in, large enough to cover an area around the same centre. */
export function coverArea(picture: Bitmap, around: Container, width: number, height: number): void {
  const { texture } = picture;
  if (!texture) return;
  const scale = Math.max(width / texture.width, height / texture.height);
  picture.width = texture.width * scale;
  picture.height = texture.height * scale;
  picture.x = (around.width - picture.width) / 2;
  picture.y = (around.height - picture.height) / 2;
}
