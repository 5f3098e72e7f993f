/*
 * A centred line of text on a rounded panel. Its contentGroup moves and fades as one, inside a
 * skin of fixed height.
 */
import { Group, Label, Rectangle, Skin } from '#engine/skin/parts';
import { color } from '#widgets/look/index';

export default (
  <Skin height={80}>
    <Group id="contentGroup" horizontalCenter={0}>
      <Rectangle fill radius={8} color={color.panel[1]} fillAlpha={0.88} lineColor={color.panelLine} />
      <Group left={20} right={20} top={9} bottom={9}>
        <Label id="msgTxt" style="text" maxWidth={400} textAlign="center" />
      </Group>
    </Group>
  </Skin>
);
