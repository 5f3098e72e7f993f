/*
 * Draws a panel that stretches with its popup and keeps the buttons 13 from its top left, the
 * margin ButtonPopup counts into its width.
 */
import { Group, type PartChildren, Skin, type SkinData } from '#engine/skin/parts';
import { PanelGround } from '#widgets/look/index';

/** The ground ends above the button below it. */
export function Grid({ children }: { children?: PartChildren }): SkinData {
  return (
    <Skin>
      <Group left={0} right={0} top={0} bottom={24}>
        <PanelGround />
      </Group>
      <Group id="btnGroup" left={13} top={13}>
        {children}
      </Group>
    </Skin>
  );
}

export default <Grid />;
