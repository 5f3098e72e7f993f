import { ImageIcon } from './ImageIcon.ts';

/** A picture by texture, key or address, placed by code. */
export class BitmapIcon extends ImageIcon {}
