/*
 * Holds colour matrices and, for all but the gold one, a ready filter built when the class loads.
 * Views share these filter objects, so writing to the matrix of one would recolour whatever shows
 * it.
 */
import { ColorMatrixFilter } from '#engine';

const SAME_ALPHA = [0, 0, 0, 1, 0];

/** Colours of whoever is hit or stands under a spell. Each filter is made once, for all views. @protocol */
export class FilterHelp {
  /**
   * Red and green gain 255 and are full whatever they were; blue gains 166.
   */
  static readonly goldMatrix = [1, 0, 0, 0, 255, 0, 1, 0, 0, 255, 0, 0, 1, 0, 166, ...SAME_ALPHA];
  /**
   * The rows of green and blue are all 0, so only red is left, raised by 180.
   */
  static readonly bruiseRed = [1, 0, 0, 0, 180, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, ...SAME_ALPHA];
  static readonly bruiseWhite = [1, 0, 0, 0, 170, 0, 1, 0, 0, 170, 0, 0, 1, 0, 170, ...SAME_ALPHA];
  static readonly damageWhite = [1, 0, 0, 0, 255, 0, 1, 0, 0, 255, 0, 0, 1, 0, 255, ...SAME_ALPHA];
  static readonly buffMatrix1 = [0.98, 0, 0, 0, 80, 0, 0.28, 0, 0, 0, 0, 0, 0.21, 0, 0, ...SAME_ALPHA];
  static readonly buffMatrix2 = [0.64, 0, 0, 0, 100, 0, 0.48, 0, 0, 100, 0, 0, 0.95, 0, 100, ...SAME_ALPHA];
  static readonly buffMatrix4 = [0.06, 0, 0, 0, 0, 0, 0.65, 0, 0, 0, 0, 0, 0.02, 0, 0, ...SAME_ALPHA];

  /**
   * Static fields are set in order, so the matrices must stand above the filters that read them.
   */
  static readonly bruiseRedFilter = new ColorMatrixFilter(FilterHelp.bruiseRed);
  static readonly bruiseWhiteFilter = new ColorMatrixFilter(FilterHelp.bruiseWhite);
  static readonly damageWhiteFilter = new ColorMatrixFilter(FilterHelp.damageWhite);
  static readonly buffFilter1 = new ColorMatrixFilter(FilterHelp.buffMatrix1);
  static readonly buffFilter2 = new ColorMatrixFilter(FilterHelp.buffMatrix2);
  static readonly buffFilter4 = new ColorMatrixFilter(FilterHelp.buffMatrix4);
}
