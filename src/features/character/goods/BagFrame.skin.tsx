/*
 * Lays out the bag: a tabbed frame, and the page shown inside it. The page draws a fixed grid of
 * empty cells first and the scrolling list over it, so goods cover the cells. The ids are the
 * names under which `BagView` declares its parts.
 */
import { Group, Label, List, Rectangle, Scroller, Skin, type SkinData, tiles } from '#engine/skin/parts';
import { CELL_SIZE } from '#widgets/goods/qualityBorders';
import { Actions, color, Frame } from '#widgets/look/index';

const frame = (
  <Frame
    family="forge"
    scene={{ view: 'pagoda-deadTree-crystal', relic: 'bag', height: 134 }}
    titleKey="bag_title"
    height={590}
    tabs
  />
);

/**
 * Shared by the empty cells and the list; they line up only while both use the same measures.
 */
const cells = {
  columns: 6,
  columnWidth: CELL_SIZE,
  rowHeight: CELL_SIZE,
  gap: 12,
  padding: { left: 2, top: 4, bottom: 4 },
};
/** As many rows as fit. */
const ROWS = 4;
/**
 * Four rows with their gaps come to four cell sizes plus 48, and 8 more keep the label below them.
 */
const UNDER_CELLS = ROWS * (CELL_SIZE + cells.gap) + 8;

const page = (
  <Skin>
    <Group id="cellGroup" left={0} right={0} top={0} layout={tiles(cells)}>
      {Array.from({ length: cells.columns * ROWS }, () => (
        <Rectangle
          width={CELL_SIZE}
          height={CELL_SIZE}
          radius={8}
          color={color.card}
          fillAlpha={0.5}
          lineColor={color.cardLine}
        />
      ))}
    </Group>
    <Scroller left={0} right={0} top={0} bottom={56} horizontal="off">
      <List id="itemList" itemRenderer="BagItem" layout={tiles({ ...cells, virtual: true })} />
    </Scroller>
    <Label id="emptyLab" textKey="list_empty" style="quiet" horizontalCenter={0} top={UNDER_CELLS} />
    <Label id="countLab" style="quiet" left={2} bottom={12} />
    <Actions id="actionGroup" horizontalCenter={undefined} right={0} />
  </Skin>
);

export const skins: Record<string, SkinData> = { BagFrame: frame, BagView: page };
