import type { Texture } from './pixi.ts';

/** What is known about the drawn picture by all that draws into it. */
export const picture = {
  /** Whether anything has changed since the last frame. What changes a PixiJS node directly sets it. */
  changed: true,
  /** Textures that were cut anew, so that all that shows them has to look again. */
  cropped: new Set<Texture>(),
  wholePixels: false,
  /** Whether a picture may be a part of a texture that is sent to the graphics card piece by piece. */
  sharesTextures: false,
  /** Pixels of the screen for one of the stage, for text that wants to be sharp. */
  pixelRatio: 1,
};
