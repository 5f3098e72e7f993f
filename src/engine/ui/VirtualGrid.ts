import type { Layout } from '../skin/layouts.ts';
import { type Place, type Size, sidesOf, tileColumns, tileGaps } from './arrange.ts';

/**
 * Where the items of a virtual list stand, without the items: all are as large as the first, so any place can be
 * computed and only the rows in view need to exist.
 */
export class VirtualGrid {
  readonly contentWidth: number;
  readonly contentHeight: number;
  private readonly columns: number;
  private readonly left: number;
  private readonly top: number;
  private readonly stepX: number;
  private readonly stepY: number;

  constructor(
    layout: Layout,
    private readonly count: number,
    private readonly cell: Size,
    private readonly view: Size,
  ) {
    const { left, right, top, bottom } = sidesOf(layout.padding);
    const innerWidth = view.width - left - right;
    const gap = layout.gap ?? 0;
    let { columnGap, rowGap } = { columnGap: gap, rowGap: gap };
    let indent = 0;
    if (layout.kind === 'tiles') {
      const width = layout.columnWidth ?? cell.width;
      this.cell = { width, height: layout.rowHeight ?? cell.height };
      ({ columnGap, rowGap } = tileGaps(layout));
      this.columns = tileColumns(layout, width, innerWidth);
      const used = Math.min(this.columns, count) * (width + columnGap) - columnGap;
      const free = Math.max(innerWidth - used, 0);
      indent = layout.align === 'center' ? free / 2 : layout.align === 'right' ? free : 0;
    } else {
      this.columns = layout.kind === 'rows' ? 1 : Number.POSITIVE_INFINITY;
      // Rows that fill the width, as they do in a list that isn't virtual.
      if (layout.align === 'justify')
        this.cell =
          layout.kind === 'rows'
            ? { width: innerWidth, height: cell.height }
            : { width: cell.width, height: view.height - top - bottom };
    }
    this.left = left + indent;
    this.top = top;
    this.stepX = this.cell.width + columnGap;
    this.stepY = this.cell.height + rowGap;
    const across = Math.min(this.columns, count);
    const down = count ? Math.ceil(count / this.columns) : 0;
    this.contentWidth = left + right + Math.max(across * this.stepX - columnGap, 0);
    this.contentHeight = top + bottom + Math.max(down * this.stepY - rowGap, 0);
  }

  placeOf(index: number): Required<Place> {
    const column = index % this.columns;
    const row = Math.floor(index / this.columns);
    return { x: this.left + column * this.stepX, y: this.top + row * this.stepY, ...this.cell };
  }

  /** The first item in view and the one after the last. */
  range(scrollH: number, scrollV: number): [from: number, to: number] {
    if (!this.count) return [0, 0];
    // A single line of columns moves sideways; everything else is cut by rows.
    const sideways = this.columns === Number.POSITIVE_INFINITY;
    const step = sideways ? this.stepX : this.stepY;
    const start = sideways ? scrollH - this.left : scrollV - this.top;
    const length = sideways ? this.view.width : this.view.height;
    const perLine = sideways ? 1 : this.columns;
    const first = Math.max(Math.floor(start / (step || 1)), 0);
    const last = Math.ceil((start + length) / (step || 1));
    return [Math.min(first * perLine, this.count), Math.min(Math.max(last * perLine, 0), this.count)];
  }
}
