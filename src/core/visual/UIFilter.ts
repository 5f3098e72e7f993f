import { ColorMatrixFilter } from '#engine';

const SHADE = [0.2, 0.26, 0.08, 0, 0];

/** Filters of the screens. @protocol */
export class UIFilter {
  private static readonly dark = new ColorMatrixFilter([...SHADE, ...SHADE, ...SHADE, 0, 0, 0, 1, 0]);

  /** For what is over, or not yet to be had: dark and without colour. */
  static getDarkFilter(): ColorMatrixFilter {
    return UIFilter.dark;
  }
}
