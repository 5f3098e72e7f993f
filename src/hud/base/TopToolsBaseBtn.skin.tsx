import { Group, Label, Part, Rectangle, Skin } from '#engine/skin/parts';
import { color, RedDot } from '#widgets/look/index';

const ICON = 42;

/** A round icon with its text below. */
export default (
  <Skin width={62} height={62}>
    <Group id="contentGroup" width={ICON} height={ICON} horizontalCenter={0} states={{ wide: { width: 56 } }}>
      <Rectangle
        fill
        radius={ICON / 2}
        color={0x2c3b48}
        colorTo={0x10171e}
        gradient="out"
        lineColor={color.panelLine}
        lineWidth={1.5}
      />
      <Part
        is="ImageIcon"
        id="iconView"
        percentWidth={72}
        percentHeight={72}
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Group>
    <Label id="labelTxt" style="count" horizontalCenter={0} top={ICON + 1} />
    <Label id="nameTxt" style="count" />
    <Part is="TimeLabel" id="timeTxt" style="count" />
    <RedDot id="redPointImg" right={8} top={0} />
  </Skin>
);
