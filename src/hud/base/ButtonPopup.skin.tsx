import { Group, Skin } from '#engine/skin/parts';
import { PanelGround } from '#widgets/look/index';

/** The ground ends above the button below it. */
export default (
  <Skin>
    <Group left={0} right={0} top={0} bottom={24}>
      <PanelGround />
    </Group>
    <Group id="btnGroup" left={13} top={13} />
  </Skin>
);
