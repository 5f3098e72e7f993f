/*
 * A box of fixed width with one centred text, which grows from 120 high with its lines.
 */
import { Group, Label, Skin } from '#engine/skin/parts';
import { FrameGround } from '#widgets/look/index';

export default (
  <Skin width={374} minHeight={120}>
    <FrameGround />
    <Group left={28} right={28} top={28} bottom={28}>
      <Label
        id="contextLab"
        style="text"
        left={0}
        right={0}
        verticalCenter={0}
        textAlign="center"
        lineSpacing={4}
      />
    </Group>
  </Skin>
);
