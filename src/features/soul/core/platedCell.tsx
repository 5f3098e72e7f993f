import { columns, Group, Label, Part, Rectangle, Skin, type SkinData } from '#engine/skin/parts';
import { Chosen, color } from '#widgets/look/index';

const PLATE = 22;

/** The look of a `RingCell` with a few words on a plate over its foot. `chosen` marks the one that is chosen. */
export const platedCell = (chosen = false): SkinData => (
  <Skin width={68} height={68}>
    <Group left={3} top={3}>
      <Part is="GrowthCell" id="cell" />
    </Group>
    {chosen && <Chosen radius={11} />}
    <Group id="levelBackImg" horizontalCenter={0} bottom={-8} height={PLATE} touchEnabled={false}>
      <Rectangle fill radius={PLATE / 2} color={0x141c2e} fillAlpha={0.92} lineColor={color.cardLine} />
      <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 8, right: 8 } })}>
        <Label id="levelLab" style="text" size={14} />
      </Group>
    </Group>
  </Skin>
);
