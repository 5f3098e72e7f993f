/*
 * Lays out the snowman festival's screens as plain skin data: the frame, the main view, boxes and
 * their popup, shops, rankings and help. The record at the end gives each layout its name, and
 * lists point to their cells by such a name as a string. Views find the parts inside by their ids,
 * so an id is as binding as a name. Hill and the text width are shared between screens, while the
 * figure of the snowman is drawn once, in coordinates of its own, 200 by 300.
 */
import { BagPanel, WorthPanel } from '#activities/look/index';
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartChildren,
  type PartData,
  Path,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { Card, Frame, MainAction, PictureButton, Popup, RowList } from '#widgets/look/index';

/**
 * Texts wrap at this width. The paths of the hill run to x = 444 as well, but have the number
 * written into them, so a change here doesn't widen the drawing.
 */
const WIDTH = 444;

const frame = (
  <Frame
    family="festival"
    scene={{
      view: 'frost-pavilion-pine-snow',
      hours: ['frost', 'aurora', 'dawn', 'dusk', 'mist', 'noon', 'frost'],
      height: 150,
      relic: 'snowman',
    }}
    titleKey="snowman_title"
    height={760}
    tabs
  />
);

// The snow man, 200 wide and 300 high

const SNOW = { color: 0xffffff, colorTo: 0xb4cfe8, lineColor: 0x7fa3c4, lineWidth: 2 } as const;
const COAL = 0x2b2a33;

/**
 * Centred on x = 100, the middle of the figure. Size 138 gives x = 31, and with top 162 it ends at
 * 300, on the ground. The next ball ends at 88 + 106 = 194 and so covers 32 of the lowest one. The
 * bright spot is measured in shares of the size and moves along when a ball is resized.
 */
const Ball = ({ size, top }: { size: number; top: number }): PartData => (
  <Group x={100 - size / 2} y={top} width={size} height={size}>
    <Rectangle fill radius={size / 2} {...SNOW} />
    <Rectangle
      x={size * 0.18}
      y={size * 0.14}
      width={size * 0.3}
      height={size * 0.2}
      radius={size * 0.1}
      color={0xffffff}
      fillAlpha={0.9}
    />
  </Group>
);

/**
 * Places are the centres of the dots, not their corners: size 9 at [84, 60] is drawn from 79.5,
 * 55.5.
 */
const Dots = ({
  places,
  size,
}: {
  places: readonly (readonly [x: number, y: number])[];
  /**
   * One diameter for the whole group, which is why face and buttons are two groups: 9 and 11.
   */
  size: number;
}): PartData => (
  <Group width={200} height={300}>
    {places.map(([x, y]) => (
      <Rectangle
        x={x - size / 2}
        y={y - size / 2}
        width={size}
        height={size}
        radius={size / 2}
        color={COAL}
      />
    ))}
  </Group>
);

/**
 * Gives paths a layer as large as the figure, so that their coordinates count from its upper left
 * corner. It also binds what belongs together into one piece: the hat has two paths and the
 * lantern several parts, yet each is a single child of the snowman. Without it there would be more
 * pieces than the ten that come in order.
 */
const Drawn = ({ children }: { children: PartChildren }): PartData => (
  <Group width={200} height={300}>
    {children}
  </Group>
);

/** In the order in which they come. */
const snowMan = (
  <Group
    id="snowManGroup"
    width={200}
    height={300}
    horizontalCenter={0}
    bottom={14}
    touchEnabled={false}
    touchChildren={false}
  >
    <Ball size={138} top={162} />
    <Ball size={106} top={88} />
    <Ball size={82} top={26} />
    <Dots
      size={9}
      places={[
        [84, 60],
        [114, 60],
        [82, 82],
        [91, 88],
        [101, 89],
        [111, 86],
      ]}
    />
    <Drawn>
      <Path d="M98 66 L134 74 L98 80 Q92 73 98 66 Z" color={0xf08a35} lineColor={0x9c4d16} lineWidth={2} />
    </Drawn>
    <Dots
      size={11}
      places={[
        [100, 128],
        [100, 150],
        [100, 172],
      ]}
    />
    <Drawn>
      <Path
        d="M54 138 L18 104 M30 116 L12 120 M26 111 L28 92 M146 138 L182 108 M170 118 L188 124 M174 114 L172 94"
        lineColor={0x6b4630}
        lineWidth={6}
      />
    </Drawn>
    <Drawn>
      <Path
        d="M62 96 Q100 120 138 96 L142 110 Q132 118 126 120 L132 158 L112 160 L110 125 Q82 126 58 110 Z"
        color={0xd0493c}
        lineColor={0x7c2336}
        lineWidth={2}
      />
    </Drawn>
    <Drawn>
      <Path
        d="M40 50 Q100 66 160 50 L104 4 Q100 0 96 4 Z"
        color={0xe0b25c}
        lineColor={0x7c5512}
        lineWidth={2}
      />
      <Path d="M100 4 L72 54 M100 4 L100 58 M100 4 L128 54" lineColor={0x9c7430} lineWidth={1.5} />
    </Drawn>
    <Drawn>
      <Rectangle x={148} y={104} width={68} height={68} radius={34} color={0xffd36a} fillAlpha={0.28} />
      <Path d="M182 108 V120" lineColor={0x3b2a22} lineWidth={2} />
      <Rectangle
        x={164}
        y={120}
        width={36}
        height={38}
        radius={14}
        color={0xff8a4a}
        colorTo={0xd0382e}
        lineColor={0xf6d583}
        lineWidth={2}
      />
      <Path d="M182 158 V172" lineColor={0xf6d583} lineWidth={3} />
    </Drawn>
  </Group>
);

/**
 * Left upper corners in the hill's coordinates. The size follows from the place in the list, 4, 6,
 * 8 and again 4, so a flake put in between changes those after it. They all end above the white
 * ground: the lowest, at 206, is 6 high and reaches 212.
 */
const FLAKES = [
  [40, 40],
  [96, 22],
  [150, 62],
  [214, 14],
  [300, 34],
  [352, 70],
  [404, 24],
  [120, 120],
  [330, 138],
  [90, 190],
  [366, 206],
] as const;

/** A snowy hill by night. */
const Hill = (): PartData => (
  <Group fill clipRadius={14} touchChildren={false}>
    <Rectangle fill color={0x2c4a78} colorTo={0x8fb3d6} />
    <Path
      d="M0 190 L70 120 L130 176 L210 96 L300 180 L370 130 L444 190 V470 H0 Z"
      color={0x5d83ad}
      fillAlpha={0.6}
    />
    {FLAKES.map(([x, y], place) => (
      <Rectangle
        x={x}
        y={y}
        width={4 + (place % 3) * 2}
        height={4 + (place % 3) * 2}
        radius={4}
        color={0xffffff}
        fillAlpha={0.8}
      />
    ))}
    <Path d="M0 262 Q110 226 222 246 T444 252 V470 H0 Z" color={0xeaf3fb} />
    <Path d="M0 300 Q140 270 260 296 T444 292 V470 H0 Z" color={0xd3e4f3} />
  </Group>
);

/**
 * The same for both columns, so that boxes left and right stand level. With cells 66 high, five in
 * a column take 5 × 66 + 4 × 4 = 346.
 */
const BOX_GAP = 4;

/**
 * The picture leaves 110 free at the bottom for both labels, the bar and the button, which are
 * placed from the lower edge. Within the picture the order matters: hill, snowman, then the lists,
 * so that the boxes lie over the figure.
 */
const man = (
  <Skin>
    <Group left={0} right={0} top={0} bottom={110}>
      <Hill />
      {snowMan}
      <List
        id="leftList"
        itemRenderer="SnowManRewardBox"
        left={8}
        bottom={8}
        layout={rows({ gap: BOX_GAP })}
      />
      <List
        id="rightList"
        itemRenderer="SnowManRewardBox"
        right={8}
        bottom={8}
        layout={rows({ gap: BOX_GAP })}
      />
    </Group>
    <Label id="proLab" style="gold" size={17} left={6} bottom={82} />
    <Label id="nextLab" style="quiet" right={6} bottom={83} />
    <ProgressBar id="proBar" kind="thin" left={4} right={4} bottom={68} />
    <MainAction id="throwBtn">
      <Part is="CostLine" id="costLine" />
    </MainAction>
  </Skin>
);

/**
 * The mark of a fetched box lies on the chest's lower right corner: it covers x 34 to 58, the
 * chest 6 to 56. It takes no touches, so a tap there still reaches the button beneath.
 */
const box = (
  <Skin width={62} height={66}>
    <PictureButton id="rewardBtn" source="relic/chest.png" size={50} horizontalCenter={0} top={0} />
    <Image
      id="hadGetImg"
      source="goods_json.cell_worn_png"
      width={24}
      height={24}
      right={4}
      top={26}
      touchEnabled={false}
    />
    <Label id="needLab" style="count" stroke={4} strokeColor={0x1c3354} horizontalCenter={0} bottom={0} />
  </Skin>
);

/**
 * Button and claimed label are both part of the layout, but exclude each other: the button stands
 * there until the claim has succeeded, then the words take over. The popup has to switch them by
 * the status of the box.
 */
const boxPopup = (
  <Popup titleKey="107" width={400}>
    <Label id="descLab" style="text" width={350} textAlign="center" />
    <List id="rewardList" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 15 })} />
    <Label id="alertTxt" textKey="snow11" style="quiet" />
    <Button id="getBtn" labelKey="104" kind="primary" width={200} />
    <Label id="getImg" textKey="activity_claimed" style="gold" />
  </Popup>
);

/** Words above, rows below. */
const list = (itemRenderer: 'SnowManGiftItem' | 'SnowDirectItem'): SkinData => (
  <Skin>
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
    <RowList id="bagList" itemRenderer={itemRenderer} gap={0} top={30} />
  </Skin>
);

/**
 * The goods of this panel use the cell that can be chosen, named as in the record below.
 */
const gift = <BagPanel cell="SnowManGoodsItem" />;

/** The whole cell chooses. */
const choice = (
  <Skin width={62} height={62}>
    <Part is="GoodsItemView" id="item" width={62} height={62} touchEnabled={false} touchChildren={false} />
    <Rectangle fill color={0} fillAlpha={0} />
    <Group id="tagImg" fill touchEnabled={false} touchChildren={false}>
      <Rectangle
        left={-3}
        right={-3}
        top={-3}
        bottom={-3}
        radius={12}
        fillAlpha={0}
        lineColor={0xffffff}
        lineWidth={3}
      />
      <Image source="goods_json.cell_worn_png" width={22} height={22} right={-4} top={-4} />
    </Group>
  </Skin>
);

/** Both counts, what there is to buy, and the way to where they grow. */
export const together = (itemRenderer: 'SnowManGroupBuyItem' | 'HolidayGroupBuyItem'): SkinData => (
  <Skin>
    <Card left={0} right={0} top={0} height={76} padding={[14, 10]}>
      <Label id="totalCount" style="gold" size={20} left={0} top={0} />
      <Label id="myCount" style="quiet" left={0} top={30} />
    </Card>
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" top={84} />
    <RowList id="bagList" itemRenderer={itemRenderer} gap={0} top={112} bottom={68} />
    <MainAction id="goBtn" />
  </Skin>
);

/**
 * The lock lies over the panel's upper right corner, 150 by 36. It is an additional child, so the
 * panel itself stays as it is for other bags.
 */
export const groupBag = (
  <BagPanel>
    <Group id="lockGroup" right={14} top={8} height={36} width={150}>
      <Rectangle fill radius={9} color={0} fillAlpha={0.35} />
      <Label id="lockLab" style="quiet" horizontalCenter={0} verticalCenter={0} />
    </Group>
  </BagPanel>
);

/**
 * Both boards fill the same area below the buttons, so one of them has to be hidden while the
 * other is shown.
 */
const ranks = (
  <Skin>
    <Group horizontalCenter={0} top={0} layout={columns({ gap: 8 })}>
      <ToggleButton id="personBtn" kind="choice" labelKey="snow1" minWidth={140} />
      <ToggleButton id="serverBtn" kind="choice" labelKey="snow2" minWidth={140} />
    </Group>
    <Part is="RankBoard" id="personBoard" left={0} right={0} top={48} bottom={0} />
    <Part is="RankBoard" id="serverBoard" left={0} right={0} top={48} bottom={0} />
  </Skin>
);

/**
 * Picture names without folder and ending, from left to right. Four of 84 with three gaps of 16
 * take 384 and fit into 444; a fifth would need 484.
 */
const STEPS = ['snowflake-1', 'snowman', 'chest', 'gift'];

/**
 * The hill has just 150 in height here. Its white ground begins further down than that, so sky and
 * distant hills form the background of the pictures. The text is 36 narrower than usual for the
 * card's padding of 18 on either side.
 */
const help = (
  <Skin>
    <Group left={0} right={0} top={0} height={150}>
      <Hill />
      <Group fill layout={columns({ gap: 16, align: 'middle', justify: 'center' })} touchChildren={false}>
        {STEPS.map((relic) => (
          <Image source={`relic/${relic}.png`} width={84} height={84} />
        ))}
      </Group>
    </Group>
    <Card left={0} right={0} top={162} padding={[18, 16]}>
      <Label id="aboutTxt" style="text" width={WIDTH - 36} lineSpacing={10} />
    </Card>
  </Skin>
);

/**
 * The keys are looked up as strings: SnowManRewardBox, for one, is named by both lists of the main
 * view. Whoever renames a key must also change the itemRenderer or cell that names it, odd
 * spellings included.
 */
export const skins: Record<string, SkinData> = {
  SnowManFrame: frame,
  SnowManView: man,
  SnowManRewardBox: box,
  SnowManRewardPopui: boxPopup,
  SnowManGiftView: list('SnowManGiftItem'),
  SnowManGiftItem: gift,
  SnowManGoodsItem: choice,
  SnowDirectView: list('SnowDirectItem'),
  SnowDirectItem: <WorthPanel />,
  SnowManGroupBuyView: together('SnowManGroupBuyItem'),
  SnowManGroupBuyItem: groupBag,
  SnowManRankView: ranks,
  SnowManHelpView: help,
};
