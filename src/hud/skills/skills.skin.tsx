/*
 * Builds the skins of the skill buttons and their rows, keyed by name in one record. Ordinary
 * skills share a square cell, while special ones get a round plate. Both hold a shade and a lock
 * that start hidden, and a label for the seconds, so the code behind a button has to find these by
 * id and switch them on.
 */
import {
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartProps,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { GoodsGround, RoundPlate } from '#widgets/look/index';

const SIZE = 55;
const EDGE = 2;

function Shade(props: PartProps<'Rectangle'>) {
  // The edge is taken off both sides: 55 - 2 * 2 leaves 51.
  const inner = SIZE - 2 * EDGE;
  // The caller's props are spread last, so an id, a radius or visible={false} is added to these
  // values or replaces them.
  return (
    <Rectangle x={EDGE} y={EDGE} width={inner} height={inner} color={0x0a0f14} fillAlpha={0.66} {...props} />
  );
}

/** A skill in its cell: a shade lies over it while it cools down, and one with a lock while it is closed. */
function SkillCell({ seconds = 'cdLab', quality }: { seconds?: string; quality?: number }): SkinData {
  // The id of the label is a parameter because SkillToolItem has its seconds in cdTxt, while
  // BsSkillToolItem keeps the default cdLab.
  return (
    <Skin width={SIZE} height={SIZE}>
      <GoodsGround quality={quality} />
      <Part
        is="ImageIcon"
        id="iconView"
        urgent
        percentWidth={82}
        percentHeight={82}
        horizontalCenter={0}
        verticalCenter={0}
      />
      <Shade id="coverBmp" visible={false} />
      <Group id="lockImg" fill visible={false}>
        <Shade />
        <Image source="goods_json.cell_lock_png" width={16} height={16} right={5} top={5} />
      </Group>
      <Label
        id={seconds}
        style="button"
        stroke={2}
        strokeColor={0x0a0f14}
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Skin>
  );
}

/** A skill that another feature gives: a disc in a ring of gold. */
const special = (
  <Skin width={SIZE} height={SIZE}>
    <RoundPlate lineColor={0xf0d59a} lineWidth={2.5} />
    <Part
      is="ImageIcon"
      id="iconView"
      urgent
      percentWidth={80}
      percentHeight={80}
      horizontalCenter={0}
      verticalCenter={0}
    />
    <Shade id="coverBmp" radius={SIZE} visible={false} />
    <Group id="lockImg" fill visible={false}>
      <Shade radius={SIZE} />
      <Image
        source="goods_json.cell_lock_png"
        width={18}
        height={18}
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Group>
    <Label
      id="cdLab"
      style="heading"
      size={26}
      textColor={0xffffff}
      stroke={2}
      strokeColor={0x0a0f14}
      horizontalCenter={0}
      verticalCenter={0}
    />
  </Skin>
);

/**
 * The width of SkillToolView is 6 * 55 + 50 = 380, which is six cells with five gaps of 10. The
 * other two rows set no width and leave the spacing to their columns.
 */
export const skins: Record<string, SkinData> = {
  SkillToolItem: <SkillCell seconds="cdTxt" />,
  BaseSkillBtn: special,
  BsSkillToolItem: <SkillCell quality={4} />,
  SkillToolView: <Skin width={SIZE * 6 + 50} height={SIZE} />,
  MainSkillPopUI: (
    <Skin height={SIZE}>
      <Group id="skillGroup" layout={columns({ gap: 7 })} />
    </Skin>
  ),
  BsSkillToolView: (
    <Skin height={SIZE}>
      <List id="skillList" itemRenderer="BsSkillToolItem" layout={columns({ gap: 8 })} />
    </Skin>
  ),
};
