import { Group, Image, Rectangle, rows, Skin, type SkinData, ToggleButton, tiles } from '#engine/skin/parts';
import { color } from '#widgets/look/index';
import { Grid } from '../base/ButtonPopup.skin.tsx';
import { RoundEntry } from '../base/TopToolsBaseBtn.skin.tsx';

const CELL = 62;
const grid = tiles({ columns: 6, columnWidth: CELL, rowHeight: CELL });

/** Grows out of the screen's edge. A finger needs more room than there is to see. */
export const handle = (
  <Skin width={40} height={48}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Rectangle
      left={-12}
      width={36}
      top={0}
      bottom={0}
      radius={12}
      color={0x2c3b48}
      colorTo={0x141c24}
      lineColor={color.panelLine}
      lineWidth={1.5}
    />
    <Image id="seleletDisplay" width={16} height={16} left={3} verticalCenter={0} />
    <Image id="iconDisplay" left={16} top={-5} />
  </Skin>
);

const top = (
  <Skin width={496}>
    <Group id="bigGroup">
      <Group id="container_1" layout={grid} />
      <Group id="container_2" layout={grid} />
    </Group>
    <ToggleButton
      id="swithBtn"
      skinName={handle}
      selIcon="bar_json.arrow_left_png"
      unselIcon="bar_json.arrow_right_png"
    />
  </Skin>
);

const column = (
  <Skin width={86}>
    <Group id="btnGroup" left={0} right={0} layout={rows({ gap: 2, align: 'center' })} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  TopToolsBar: top,
  TopRightBar: column,
  TopRightBtn: <RoundEntry room={80} icon={52} />,
  TopButtonGroup: <Grid />,
};
