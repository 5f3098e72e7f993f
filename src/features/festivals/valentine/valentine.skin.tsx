/*
 * Describes the looks of the festival's screen, its board cell, its two kinds of list rows and its
 * popups as data, without behaviour. Small helpers draw what repeats: `Face` and `Disc` build the
 * dial, `Goods` the three prize slots. The table at the end hands every skin out by name. Ids in
 * the skins are the link to the view classes, so they have to agree with the fields declared
 * there.
 */
import {
  Button,
  Group,
  Image,
  Label,
  Part,
  type PartData,
  Path,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  CardGround,
  Frame,
  Laurels,
  OwnPlace,
  PlaceGround,
  PlaceMark,
  Popup,
  RowList,
  RowOfGoods,
} from '#widgets/look/index';
import { FACES } from './board.ts';
import { LAND, landOf } from './lands.ts';

// The dial: six faces around a heart, over which a hand turns

const DIAL = { x: 247, y: 675, radius: 62 };
/**
 * Edge length of a face, and below it how far its middle lies from the middle of the dial.
 */
const FACE = 26;
const FACE_AT = 42;
/**
 * Pips of each face on a grid from -1 to 1 around its middle. Index 0 is the face with one pip.
 */
const PIPS: readonly (readonly (readonly [x: number, y: number])[])[] = [
  [[0, 0]],
  [
    [-1, -1],
    [1, 1],
  ],
  [
    [-1, -1],
    [0, 0],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [0, 0],
    [-1, 1],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [-1, 0],
    [1, 0],
    [-1, 1],
    [1, 1],
  ],
];

/**
 * `face` counts from 0 here, like `FACES` and `PIPS`, while the server rolls from 1. Pips are set
 * 6.5 apart and moved back by half their width: at x = -1 one starts at 13 - 6.5 - 2.5 = 4. The
 * faces with one and four pips are red.
 */
const Face = ({ face }: { face: number }): PartData => {
  // The angle runs clockwise from straight down, the way the hand points when unturned. A rotation
  // of 0 puts the face's corner at 234, 704, below the heart; 180 puts it at 234, 620, above.
  // Because the hand uses the same rotations, changing `FACES` moves both together.
  const turn = (FACES[face].rotation * Math.PI) / 180;
  return (
    <Group
      x={DIAL.x - FACE_AT * Math.sin(turn) - FACE / 2}
      y={DIAL.y + FACE_AT * Math.cos(turn) - FACE / 2}
      width={FACE}
      height={FACE}
    >
      <Rectangle fill radius={6} color={0xfffaf0} colorTo={0xe9d7c0} lineColor={0x8a3a52} lineWidth={1.5} />
      {PIPS[face].map(([x, y]) => (
        <Rectangle
          x={FACE / 2 + 6.5 * x - 2.5}
          y={FACE / 2 + 6.5 * y - 2.5}
          width={5}
          height={5}
          radius={3}
          color={face === 0 || face === 3 ? 0xd0383e : 0x38252d}
        />
      ))}
    </Group>
  );
};

/**
 * A circle around the middle of the dial, made of a square whose corner radius is half its side.
 * For radius 62 it starts at 185, 613 and is 124 wide. Without a line colour the line width is 0.
 */
const Disc = ({
  radius,
  ...look
}: {
  radius: number;
  color: number;
  colorTo?: number;
  lineColor?: number;
}): PartData => (
  <Rectangle
    x={DIAL.x - radius}
    y={DIAL.y - radius}
    width={2 * radius}
    height={2 * radius}
    radius={radius}
    lineWidth={look.lineColor ? 3 : 0}
    {...look}
  />
);

/**
 * The inner group is shifted by `LAND`, so everything in it uses the same screen coordinates as
 * `CELLS` and `FACES`. The land's corner at 12, 108 falls on -2, 0, just where the back image
 * lies. Moving one without the other would set the cells beside the road. Within the dial the
 * order of the parts is the order of drawing: disc, light, faces, hand, then the heart over the
 * hand's root. `turnBack` and `endLab` share the bottom edge, and the button is hidden once the
 * gate is open.
 */
const frame = (
  <Frame family="festival" titleKey="valentines_title" height={778}>
    <Group left={-12} top={-34} width={468} height={640} clipRadius={12}>
      <Image id="back" source={landOf(1)} x={-2} y={0} width={472} height={640} />
      <Group x={-LAND.x - 2} y={-LAND.y} width={496} height={760}>
        <Group id="gridGroup" width={496} height={760} />
        <Part is="SubjectView" id="token" tall={74} />
        <Disc radius={DIAL.radius} color={0xb8456a} colorTo={0x6f2344} lineColor={0xf6d583} />
        <Group id="shine" width={33} height={48} touchEnabled={false}>
          <Rectangle fill radius={9} color={0xffe28a} fillAlpha={0.9} />
        </Group>
        {FACES.map((_, face) => (
          <Face face={face} />
        ))}
        <Group id="pointer" width={6} height={18} touchEnabled={false}>
          <Path d="M-6 -6 L12 -6 L3 18 Z" color={0xffffff} lineColor={0x3b1526} lineWidth={2} />
        </Group>
        <Disc radius={15} color={0xfff0f4} colorTo={0xf2a9bf} lineColor={0xf6d583} />
        <Image source="relic/heart.png" x={DIAL.x - 11} y={DIAL.y - 11} width={22} height={22} />
        <Group x={24} y={628} width={150} height={94}>
          <CardGround radius={10} fillAlpha={0.72} lineColor={0xf8a5cc} lineWidth={1} />
          <Label textKey="valentines_layer" style="gold" size={19} left={14} top={12} />
          <Group id="layerGroup" left={96} top={9} width={40} height={28} />
          <Label id="countTxt" style="text" left={14} top={40} />
          <Label
            id="leftTimeTxt"
            style="quiet"
            size={14}
            left={14}
            top={66}
            maxLines={1}
            shrinks
            maxWidth={128}
          />
        </Group>
      </Group>
    </Group>
    <Button id="rulesBtn" kind="small" label="?" width={40} right={0} top={20} />
    <Button id="rewardBtn" kind="small" labelKey="valentines_rewards" left={0} bottom={66} width={140} />
    <Button
      id="rankBtn"
      kind="small"
      labelKey="valentines_ranking"
      horizontalCenter={0}
      bottom={66}
      width={140}
    />
    <Button id="outputBtn" kind="small" labelKey="valentines_dice" right={0} bottom={66} width={140} />
    <Button id="turnBack" kind="main" left={0} width={290} bottom={2} />
    <Group right={0} width={140} bottom={2} height={58}>
      <Button id="morePlayBtn" kind="small" labelKey="valentines_more" left={0} right={0} top={0} />
      <Label
        id="costTxt"
        style="quiet"
        size={13}
        horizontalCenter={0}
        bottom={0}
        maxLines={1}
        shrinks
        maxWidth={140}
      />
    </Group>
    <Laurels id="endLab" textKey="valentines_end" horizontalCenter={0} bottom={8} />
  </Frame>
);

/**
 * One cell of the board. Its side of 70 belongs to the `MIDDLE` of 35 in lands.ts, which draws the
 * road through the middle of the cells. `stoneImg` is an outline only, since its fill is
 * transparent, and reaches 2 beyond the cell.
 */
const cell = (
  <Skin width={70} height={70}>
    <Rectangle
      left={1}
      right={1}
      top={1}
      bottom={1}
      radius={16}
      color={0xfdf1f4}
      colorTo={0xd9a7b7}
      lineColor={0x7a3b50}
      lineWidth={2}
    />
    <Rectangle
      id="stoneImg"
      left={-2}
      right={-2}
      top={-2}
      bottom={-2}
      radius={18}
      fillAlpha={0}
      lineColor={0xffe28a}
      lineWidth={5}
    />
    <Part is="GoodsItemView" id="item" width={56} height={56} horizontalCenter={0} verticalCenter={0} />
    <Image id="signImg" width={62} height={62} horizontalCenter={0} verticalCenter={0} touchEnabled />
  </Skin>
);

/**
 * Three slots of 58 at 0, 67 and 134, which end exactly at the group's width of 192. The ids
 * become `goodsView1` to `goodsView3`. `ValentinesSortItem` fills the second one first, so a
 * single prize stands in the middle.
 */
const Goods = ({ left }: { left: number }): PartData => (
  <Group left={left} verticalCenter={0} width={192} height={58}>
    {[1, 2, 3].map((place) => (
      <Part
        is="GoodsItemView"
        id={`goodsView${place}`}
        width={58}
        height={58}
        x={67 * (place - 1)}
        includeInLayout={false}
      />
    ))}
  </Group>
);

/**
 * `getBtn` and `getImg` take the same spot at the right.
 */
const reward = (
  <Skin width={444} height={112}>
    <Card left={0} right={0} top={0} bottom={8}>
      <Label id="titleLab" style="text" left={14} top={8} />
      <Group left={0} right={0} top={34} bottom={4}>
        <Goods left={14} />
      </Group>
      <Button id="getBtn" kind="smallPrimary" labelKey="104" right={14} width={122} verticalCenter={0} />
      <Label id="getImg" textKey="activity_claimed" style="quiet" right={34} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * The goods start at 246 and end at 438, which leaves 6 to the edge; names and progress have the
 * room between 60 and 246.
 */
const place = (
  <Skin width={444} height={68}>
    <PlaceGround />
    <PlaceMark size={44} left={8} />
    <Label id="nameLab" style="text" left={60} top={12} />
    <Label id="valueLab" style="quiet" left={60} top={36} />
    <Goods left={246} />
  </Skin>
);

const rewards = (
  <Popup titleKey="valentines_rewards" width={472}>
    <RowList id="itemList" itemRenderer="ValentinesRewardItem" width={444} height={560} gap={0} />
  </Popup>
);

/**
 * The list stops 54 above the bottom to leave room for the player's own place.
 */
const ranking = (
  <Popup titleKey="valentines_ranking" width={472}>
    <Group width={444} height={590}>
      <RowList id="itemList" itemRenderer="ValentinesSortItem" gap={7} bottom={54} virtual />
      <OwnPlace />
    </Group>
  </Popup>
);

const many = (
  <Popup titleKey="valentines_more" width={400}>
    <Part is="CountPicker" id="countPicker" />
    <Button id="sureBtn" kind="primary" labelKey="valentines_roll" width={200} />
  </Popup>
);

const tips = (
  <Popup titleKey="107" width={400}>
    <Label id="descLab" style="gold" size={20} />
    <RowOfGoods id="rewardList" itemRenderer="GoodsItemRenderer" gap={15} />
    <Button id="getBtn" kind="primary" labelKey="104" width={200} />
  </Popup>
);

/**
 * The keys are names of view classes such as `ValentinesSortFrame`. A skin and its class have to
 * be renamed together.
 */
export const skins: Record<string, SkinData> = {
  ValentinesFrame: frame,
  ValentinesGrid: cell,
  ValentinesRewardItem: reward,
  ValentinesSortItem: place,
  ValentinesRewardFrame: rewards,
  ValentinesSortFrame: ranking,
  ValentinesAlert: many,
  ValentinesRewardTips: tips,
};
