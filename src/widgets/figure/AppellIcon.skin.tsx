/*
 * Lays the name over the picture. `AppellIcon` inserts its animation at index 1, between these
 * two, so their order matters.
 */
import { Label, Part, Skin } from '#engine/skin/parts';

export default (
  <Skin>
    <Part is="ImageIcon" id="appIcon" width={150} height={42} />
    <Label
      id="nameLab"
      style="button"
      size={16}
      textColor={0xfff3cf}
      shadow={2}
      horizontalCenter={15}
      verticalCenter={0}
    />
  </Skin>
);
