import { picture } from './picture.ts';
import { ColorMatrixFilter as PixiFilter } from './pixi.ts';

/** Changes colours: rows for red, green, blue and alpha, each with four factors and an offset of 0 to 255. */
export class ColorMatrixFilter {
  private values: number[];
  private made: PixiFilter | null = null;

  constructor(matrix: readonly number[] = [1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0]) {
    this.values = [...matrix];
  }

  get matrix(): number[] {
    return this.values;
  }

  /** All views that share the filter follow. A change within the list shows when the list is set again. */
  set matrix(matrix: readonly number[]) {
    this.values = [...matrix];
    this.update();
  }

  /** Made when first shown: its shader needs a browser. */
  get pixi(): PixiFilter {
    if (!this.made) {
      this.made = new PixiFilter();
      this.update();
    }
    return this.made;
  }

  private update(): void {
    if (!this.made) return;
    // PixiJS counts the offsets from 0 to 1.
    this.made.matrix = this.values.map((value, i) =>
      i % 5 === 4 ? value / 255 : value,
    ) as PixiFilter['matrix'];
    picture.changed = true;
  }
}
