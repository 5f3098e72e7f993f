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

/** Each child has a place of its own. */
export interface SpotsOptions extends LayoutOptions {
  /** The middle of each child, x and y in turn. Children beyond the last place begin anew. */
  at: readonly number[];
  gap?: number;
  align?: undefined;
}

/** Around an ellipse as large as the container. None stands right above or below the middle. */
export interface RingOptions extends LayoutOptions {
  /** But for the first one, which stands above it: so both sides of an odd number are alike. */
  crowned?: boolean;
  gap?: undefined;
  align?: undefined;
}

export type RowsLayout = RowsOptions & { kind: 'rows' };
export type ColumnsLayout = ColumnsOptions & { kind: 'columns' };
export type TileLayout = TilesOptions & { kind: 'tiles' };
export type SpotsLayout = SpotsOptions & { kind: 'spots' };
export type RingLayout = RingOptions & { kind: 'ring' };
/** How a group places its children. Plain data: it stands in skins, and every group takes a copy of its own. */
export type Layout = RowsLayout | ColumnsLayout | TileLayout | SpotsLayout | RingLayout;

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

/** At given places: on a ring, along a road. */
export function spots(at: readonly number[]): SpotsLayout {
  return { kind: 'spots', at };
}

/** Around an ellipse, clockwise from the place left of the top. */
export function ring(options: RingOptions = {}): RingLayout {
  return { kind: 'ring', ...options };
}
