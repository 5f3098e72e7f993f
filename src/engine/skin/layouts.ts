/** Room kept free inside a container: one number for all sides, or each side by name. */
export type Padding = number | { left?: number; right?: number; top?: number; bottom?: number };

interface LayoutOptions {
  padding?: Padding;
  /** Only the rows in view exist. */
  virtual?: boolean;
}

export interface RowsOptions extends LayoutOptions {
  gap?: number;
  align?: 'left' | 'center' | 'right' | 'justify';
  /** Where the rows stand when the container is higher than they are. */
  justify?: 'top' | 'middle' | 'bottom';
}

export interface ColumnsOptions extends LayoutOptions {
  gap?: number;
  align?: 'top' | 'middle' | 'bottom' | 'justify';
  /** Where the columns stand when the container is wider than they are. */
  justify?: 'left' | 'center' | 'right';
}

export interface TilesOptions extends LayoutOptions {
  /** Tiles side by side; without it as many as fit. */
  columns?: number;
  columnWidth?: number;
  rowHeight?: number;
  /** Both gaps at once. */
  gap?: number;
  rowGap?: number;
  columnGap?: number;
  /** Where the tiles stand when the container is wider than they are. */
  align?: 'left' | 'center' | 'right';
}

export type RowsLayout = RowsOptions & { kind: 'rows' };
export type ColumnsLayout = ColumnsOptions & { kind: 'columns' };
export type TileLayout = TilesOptions & { kind: 'tiles' };
/** How a group places its children. Plain data: it stands in skins, and every group takes a copy of its own. */
export type Layout = RowsLayout | ColumnsLayout | TileLayout;

/** One under the other. */
export function rows(options: RowsOptions = {}): RowsLayout {
  return { kind: 'rows', ...options };
}

/** Side by side. */
export function columns(options: ColumnsOptions = {}): ColumnsLayout {
  return { kind: 'columns', ...options };
}

/** In a grid, row by row. */
export function tiles(options: TilesOptions = {}): TileLayout {
  return { kind: 'tiles', ...options };
}
