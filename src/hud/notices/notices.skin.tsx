import { Group, Image, Label, Rectangle, Skin, type SkinData } from '#engine/skin/parts';
import { color } from '#widgets/look/index';

const bulletin = (
  <Skin width={390} height={30}>
    <Rectangle fill radius={15} color={color.card} fillAlpha={0.72} lineColor={color.panelLine} />
    <Image source="bar_json.megaphone_png" width={18} height={18} left={11} verticalCenter={0} />
    <Group id="contentGroup" left={36} right={14} top={0} bottom={0} clip>
      <Label id="msgTxt" style="text" size={17} verticalCenter={0} />
    </Group>
  </Skin>
);

export const skins: Record<string, SkinData> = { TopBulletinBar: bulletin };
