/*
 * Lays out the arrow's bubble: a plate set in from the edges, two lines of text stacked on it, and
 * four signs in the strip left free around the plate. All four signs are laid out at once, one at
 * the middle of each side, so which of them is seen has to be settled through `visible`.
 */
import {
  Group,
  Image,
  Label,
  type PartData,
  type PartProps,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { color } from '#widgets/look/index';

/** Around the bubble there is room for the sign that leads from it to the target. */
const MARGIN = 14;

/**
 * A sign is 14 high and, for the lower one, 2 from the edge, so it reaches 16 inwards: 2 past the
 * plate's edge, over its line.
 */
function Sign(options: PartProps<'Image'>): PartData {
  return <Image width={MARGIN} height={MARGIN} {...options} />;
}

/**
 * The ids are the names by which the view's parts are reached, as the arrow's tests do with
 * `plate` and `waitTxt`.
 */
const view = (
  <Skin>
    <Group id="tipGroup">
      <Group id="txtGroup">
        <Rectangle
          id="plate"
          left={MARGIN}
          right={MARGIN}
          top={MARGIN}
          bottom={MARGIN}
          radius={10}
          color={color.panel[0]}
          colorTo={color.panel[1]}
          lineColor={color.panelLine}
          lineWidth={2}
        />
        <Group
          left={MARGIN + 16}
          right={MARGIN + 16}
          top={MARGIN + 10}
          bottom={MARGIN + 10}
          layout={rows({ gap: 2 })}
        >
          <Label id="msgTxt" style="text" maxWidth={220} />
          <Label id="waitTxt" style="text" />
        </Group>
        <Sign id="downArrowImg" source="guide_json.tip_arrow_down_png" horizontalCenter={0} bottom={2} />
        <Sign id="upArrowImg" source="guide_json.tip_arrow_up_png" horizontalCenter={0} top={2} />
        <Sign id="leftArrowImg" source="guide_json.tip_arrow_left_png" verticalCenter={0} left={2} />
        <Sign id="rightArrowImg" source="guide_json.tip_arrow_right_png" verticalCenter={0} right={2} />
      </Group>
    </Group>
  </Skin>
);

export const skins: Record<string, SkinData> = { NoviceArrowView: view };
