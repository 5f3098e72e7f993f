const SIZE = 20;

/** Colour matrices: rows for red, green, blue and alpha, each with four factors and an offset of 0 to 255. */
export class ColorMatrixUtil {
  static readonly initMatrix: readonly number[] = [
    1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0,
  ];
  static readonly nullMatrix: readonly number[] = new Array(SIZE).fill(0);

  /** A full matrix: what is missing comes from the one that changes nothing. */
  static format(matrix?: readonly number[] | null): number[] {
    return ColorMatrixUtil.initMatrix.map((value, index) => matrix?.[index] ?? value);
  }

  /** What leads from the first to the second. */
  static differ(from?: readonly number[] | null, to?: readonly number[] | null): number[] {
    const start = ColorMatrixUtil.format(from);
    return ColorMatrixUtil.format(to).map((value, index) => value - start[index]);
  }
}
