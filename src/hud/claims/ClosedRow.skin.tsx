/*
 * The look of a claimed row: a tick and one line of title on a jade strip. `closeRow` folds the
 * strip down to no height, so the group clips what no longer fits.
 */
import { Group, Image, Label, Rectangle, Skin } from '#engine/skin/parts';
import { plates } from '#widgets/look/index';

export default (
  <Skin>
    <Rectangle
      fill
      radius={8}
      color={0x1f5a50}
      colorTo={0x17443f}
      lineColor={plates.jade.from}
      lineWidth={1.5}
    />
    <Group fill clip>
      <Image source="bar_json.check_mark_png" width={22} height={22} left={14} verticalCenter={0} />
      <Label
        id="titleLab"
        style="heading"
        size={20}
        textColor={0xdff5ea}
        left={46}
        right={14}
        verticalCenter={0}
        maxLines={1}
      />
    </Group>
  </Skin>
);
