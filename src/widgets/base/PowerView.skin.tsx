/*
 * The look of `PowerView`, which fills the labels by their ids and moves `capGroup` sideways; the
 * radius of 17 is half the height, so the ends are round.
 */
import { columns, Group, Label, Rectangle, Skin } from '#engine/skin/parts';
import { color } from '../look/index.ts';

export default (
  <Skin minWidth={160} height={34}>
    <Rectangle id="bgImg" fill radius={17} color={color.card} fillAlpha={0.6} lineColor={color.cardLine} />
    <Group
      id="capGroup"
      layout={columns({ gap: 8, align: 'middle', padding: { left: 16, right: 16 } })}
      horizontalCenter={0}
      verticalCenter={0}
    >
      <Label id="captionLab" style="quiet" />
      <Label id="capView" style="heading" />
    </Group>
  </Skin>
);
