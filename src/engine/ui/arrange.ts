import type {
  ColumnsLayout,
  Layout,
  Padding,
  RingLayout,
  RowsLayout,
  SpotsLayout,
  TileLayout,
} from '../skin/layouts.ts';

/** What a layout needs to know of a child. Sizes are those on the screen, scale included. */
export interface Box {
  width: number;
  height: number;
  percentWidth?: number;
  percentHeight?: number;
  visible: boolean;
}

/** A child's place. A size is given only where the layout decides it. */
export interface Place {
  x: number;
  y: number;
  width?: number;
  height?: number;
}

export interface Size {
  width: number;
  height: number;
}

interface Sides {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

const NO_PADDING: Sides = { left: 0, right: 0, top: 0, bottom: 0 };

export function sidesOf(padding: Padding | undefined): Sides {
  if (!padding) return NO_PADDING;
  if (typeof padding !== 'number') return { ...NO_PADDING, ...padding };
  return { left: padding, right: padding, top: padding, bottom: padding };
}

/** The size that the children ask for. `width` matters to tiles alone: it says how many fit side by side. */
export function measureBoxes(layout: Layout, boxes: readonly Box[], width?: number): Size {
  if (layout.kind === 'spots') return measureSpots(layout, boxes);
  // It fills whatever room it is given.
  if (layout.kind === 'ring') return { width: 0, height: 0 };
  const { left, right, top, bottom } = sidesOf(layout.padding);
  const inner = layout.kind === 'tiles' ? measureTiles(layout, boxes, width) : measureLine(layout, boxes);
  return { width: inner.width + left + right, height: inner.height + top + bottom };
}

/** A place for each box, inside a container of the given size. */
export function placeBoxes(layout: Layout, boxes: readonly Box[], size: Size): Place[] {
  if (layout.kind === 'spots') return placeSpots(layout, boxes);
  if (layout.kind === 'ring') return placeRing(layout, boxes, size);
  const { left, right, top, bottom } = sidesOf(layout.padding);
  const inner = { width: size.width - left - right, height: size.height - top - bottom };
  const places = layout.kind === 'tiles' ? placeTiles(layout, boxes, inner) : placeLine(layout, boxes, inner);
  for (const place of places) {
    place.x += left;
    place.y += top;
  }
  return places;
}

/** Rows and columns are the same line of boxes, along the one axis or the other. */
const AXES = {
  rows: { along: 'height', across: 'width', alongPercent: 'percentHeight', acrossPercent: 'percentWidth' },
  columns: { along: 'width', across: 'height', alongPercent: 'percentWidth', acrossPercent: 'percentHeight' },
} as const;

/** The part of the free room that lies before the content. */
const SHARES = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1, justify: 0 } as const;

type LineLayout = RowsLayout | ColumnsLayout;

/** An invisible box keeps its place; one that was also made 0 wide (or high) closes up, its gap included. */
function isClosed(box: Box, length: number): boolean {
  return !box.visible && length === 0;
}

function gapsIn(boxes: readonly Box[], along: 'width' | 'height', gap: number): number {
  const open = boxes.filter((box) => !isClosed(box, box[along])).length;
  return gap * Math.max(open - 1, 0);
}

function measureLine(layout: LineLayout, boxes: readonly Box[]): Size {
  const { along, across } = AXES[layout.kind];
  let length = gapsIn(boxes, along, layout.gap ?? 0);
  let breadth = 0;
  for (const box of boxes) {
    length += box[along];
    breadth = Math.max(breadth, box[across]);
  }
  return along === 'width' ? { width: length, height: breadth } : { width: breadth, height: length };
}

function placeLine(layout: LineLayout, boxes: readonly Box[], inner: Size): Place[] {
  const { along, across, alongPercent, acrossPercent } = AXES[layout.kind];
  const gap = layout.gap ?? 0;
  let free = inner[along] - gapsIn(boxes, along, gap);
  let asked = 0;
  for (const box of boxes) {
    if (box[alongPercent] === undefined) free -= box[along];
    else asked += (inner[along] * box[alongPercent]) / 100;
  }
  // Percentages are of the whole room, and shrink together when the others leave less.
  const shrink = asked > Math.max(free, 0) ? Math.max(free, 0) / asked : 1;
  const align = layout.align ?? (layout.kind === 'rows' ? 'left' : 'top');
  let at = Math.max(free - asked * shrink, 0) * SHARES[layout.justify ?? 'left'];

  return boxes.map((box) => {
    const percent = box[alongPercent];
    const length = percent === undefined ? box[along] : ((inner[along] * percent) / 100) * shrink;
    const acrossShare = align === 'justify' ? 100 : box[acrossPercent];
    const breadth = acrossShare === undefined ? box[across] : (inner[across] * acrossShare) / 100;
    const offset = (inner[across] - breadth) * SHARES[align];
    const givenLength = percent === undefined ? undefined : length;
    const givenBreadth = acrossShare === undefined ? undefined : breadth;
    const place: Place =
      along === 'width'
        ? { x: at, y: offset, width: givenLength, height: givenBreadth }
        : { x: offset, y: at, width: givenBreadth, height: givenLength };
    if (!isClosed(box, length)) at += length + gap;
    return place;
  });
}

/** The cells of a tile layout: equal, and as large as the largest box unless the layout says how large. */
function tileCell(layout: TileLayout, boxes: readonly Box[]): Size {
  return {
    width: layout.columnWidth ?? boxes.reduce((most, box) => Math.max(most, box.width), 0),
    height: layout.rowHeight ?? boxes.reduce((most, box) => Math.max(most, box.height), 0),
  };
}

export function tileGaps(layout: TileLayout): { columnGap: number; rowGap: number } {
  const gap = layout.gap ?? 0;
  return { columnGap: layout.columnGap ?? gap, rowGap: layout.rowGap ?? gap };
}

export function tileColumns(layout: TileLayout, cellWidth: number, innerWidth: number | undefined): number {
  if (layout.columns) return layout.columns;
  if (innerWidth === undefined) return Number.POSITIVE_INFINITY;
  const { columnGap } = tileGaps(layout);
  return Math.max(Math.floor((innerWidth + columnGap) / (cellWidth + columnGap || 1)), 1);
}

function measureTiles(layout: TileLayout, boxes: readonly Box[], width?: number): Size {
  if (!boxes.length) return { width: 0, height: 0 };
  const { left, right } = sidesOf(layout.padding);
  const cell = tileCell(layout, boxes);
  const { columnGap, rowGap } = tileGaps(layout);
  const columns = tileColumns(layout, cell.width, width === undefined ? undefined : width - left - right);
  const across = Math.min(columns, boxes.length);
  const down = Math.ceil(boxes.length / columns);
  return {
    width: across * (cell.width + columnGap) - columnGap,
    height: Math.max(down, 1) * (cell.height + rowGap) - rowGap,
  };
}

function placeTiles(layout: TileLayout, boxes: readonly Box[], inner: Size): Place[] {
  const cell = tileCell(layout, boxes);
  const { columnGap, rowGap } = tileGaps(layout);
  const columns = tileColumns(layout, cell.width, inner.width);
  const used = Math.min(columns, boxes.length) * (cell.width + columnGap) - columnGap;
  const start = Math.max(inner.width - used, 0) * SHARES[layout.align ?? 'left'];
  return boxes.map((box, index) => ({
    x: start + (index % columns) * (cell.width + columnGap) + (cell.width - box.width) / 2,
    y: Math.floor(index / columns) * (cell.height + rowGap) + (cell.height - box.height) / 2,
  }));
}

function placeSpots({ at }: SpotsLayout, boxes: readonly Box[]): Place[] {
  return boxes.map(({ width, height }, index) => {
    const spot = (2 * index) % at.length;
    return { x: at[spot] - width / 2, y: at[spot + 1] - height / 2 };
  });
}

function measureSpots(layout: SpotsLayout, boxes: readonly Box[]): Size {
  const places = placeSpots(layout, boxes);
  return {
    width: places.reduce((most, { x }, i) => Math.max(most, x + boxes[i].width), 0),
    height: places.reduce((most, { y }, i) => Math.max(most, y + boxes[i].height), 0),
  };
}

function placeRing({ crowned }: RingLayout, boxes: readonly Box[], size: Size): Place[] {
  // Each side of the ring spreads its own boxes. The first one stands left of the top, the last ones go up to it again.
  const onLeft = Math.floor(boxes.length / 2);
  const onRight = boxes.length - onLeft;
  const first = Math.min(onLeft, 1);
  return boxes.map(({ width, height }, index) => {
    const isRight = index >= first && index < first + onRight;
    const fromTop = isRight ? index - first : (boxes.length - index) % boxes.length;
    const angle = crowned
      ? (2 * Math.PI * index) / boxes.length
      : (Math.PI * (fromTop + 0.5)) / (isRight ? onRight : -onLeft);
    return {
      x: (size.width - width) * (0.5 + 0.5 * Math.sin(angle)),
      y: (size.height - height) * (0.5 - 0.5 * Math.cos(angle)),
    };
  });
}
