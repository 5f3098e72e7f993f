/*
 * Describes the looks of the top bar, the column at the right and the popup of a button group.
 * Code reaches the parts by their ids, so an id can't be renamed here alone. The export ties each
 * skin to the name of its component.
 */
import { Group, Rectangle, rows, Skin, type SkinData, ToggleButton, tiles } from '#engine/skin/parts';
import { color, edgeHandle, familyColor } from '#widgets/look/index';
import { largeEntry } from '../base/TopToolsBaseBtn.skin.tsx';

const CELL = 62;
/** Up to the buttons of the column, which a press on their edge shall hit. */
const BESIDE_COLUMN = 31;
/**
 * Six cells of 62 make a row 372 wide. Both containers share this layout, so a change moves both.
 */
const grid = tiles({ columns: 6, columnWidth: CELL, rowHeight: CELL });

/**
 * The column and the toggle stand outside bigGroup, so they can stay in sight when the grid folds
 * away.
 */
const top = (
  <Skin width={496}>
    <Group id="bigGroup">
      <Group id="container_1" layout={grid} />
      <Group id="container_2" layout={grid} />
    </Group>
    <Group id="columnGroup" layout={rows()}>
      <Group id="dailyGroup" layout={rows()} />
      <Group id="realmGroup" layout={rows()} />
    </Group>
    <ToggleButton
      id="swithBtn"
      skinName={edgeHandle}
      width={BESIDE_COLUMN}
      selIcon="bar_json.arrow_left_png"
      unselIcon="bar_json.arrow_right_png"
    />
  </Skin>
);

/**
 * When crowded, five buttons need 4 pixels of gaps instead of 36.
 */
const column = (
  <Skin width={82}>
    <Group
      id="btnGroup"
      left={0}
      right={0}
      layout={rows({ gap: 9, align: 'center' })}
      states={{ crowded: { layout: rows({ gap: 1, align: 'center' }) } }}
    />
  </Skin>
);

/** The lacquer has the colour of the group; the notch points at its plaque. */
const group = (
  <Skin>
    <Rectangle
      id="notchImg"
      width={18}
      height={18}
      y={-12.7}
      rotation={45}
      color={familyColor.lacquerFrom}
      lineColor={color.edge}
      lineWidth={2}
    />
    <Rectangle
      fill
      radius={12}
      color={familyColor.lacquerFrom}
      colorTo={familyColor.lacquerTo}
      lineColor={color.edge}
      lineWidth={2}
    />
    <Group id="btnGroup" x={9} y={9} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  TopToolsBar: top,
  TopRightBar: column,
  TopRightBtn: largeEntry,
  TopButtonGroup: group,
};
