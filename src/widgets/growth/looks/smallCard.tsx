import { columns, Group, Image, Label, Part, Rectangle, Skin } from '#engine/skin/parts';
import { Chosen, color, OnShow, RedDot } from '../../look/index.ts';

/** Five fill the line of a frame. */
export const SMALL_CARD = { width: 82, height: 88 } as const;

/** The look of a `GalleryCell` with room for the figure alone. */
export const smallCard = (
  <Skin width={SMALL_CARD.width} height={SMALL_CARD.height}>
    <OnShow id="groundRect" />
    <Part
      is="SubjectView"
      id="subjectView"
      x={SMALL_CARD.width / 2}
      y={SMALL_CARD.height - 14}
      tall={62}
      broad={74}
    />
    <Group id="gradeGroup" left={4} top={4} height={20} minWidth={22}>
      <Rectangle fill radius={5} color={0x17131a} fillAlpha={0.8} />
      <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 5, right: 5 } })}>
        <Label id="gradeLab" style="digits" size={15} textColor={color.text} />
      </Group>
    </Group>
    <Image id="lockImg" source="goods_json.cell_lock_png" width={20} height={20} left={5} top={5} />
    <Image id="wornImg" source="goods_json.cell_worn_png" width={20} height={20} right={5} bottom={5} />
    <Chosen />
    <RedDot id="redPointImg" />
  </Skin>
);
