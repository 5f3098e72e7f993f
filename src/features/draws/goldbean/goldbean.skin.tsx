/*
 * Lays out the bean frame, its four tabs and the red packet popup. Each layout is built once as a
 * constant and then entered in `skins` under the name of the class it belongs to. The ids are the
 * link to the code: a view declares fields of the same names, so renaming one here means renaming
 * it there.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Path,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Frame, Land, Popup, RowList, RowOfGoods } from '#widgets/look/index';

/**
 * The size of the landscape and of the ring upon it. The list below starts 8 under it, at 308, so
 * a new height moves all three.
 */
const SKY = { width: 444, height: 300 };
/** Pods at both sides of the stalk, from the ground up. */
const PODS = '60,262,150,232,258,262,352,238,402,176,300,176,198,166,96,156,46,92,146,84,250,92,352,66';

/** The stalk in its outline, with light on it. */
const BARK = [
  [0x17301a, 17],
  [0x4f9440, 11],
  [0x8fce62, 4],
] as const;
/**
 * Each entry is x, y and rotation in degrees.
 */
const LEAVES = [
  [112, 212, 0],
  [318, 222, 20],
  [254, 144, -30],
  [138, 140, 10],
  [196, 60, -20],
  [300, 52, 30],
] as const;

/**
 * The three paths share one outline and are drawn from the widest to the narrowest, so each leaves
 * a rim of the one beneath: dark 17, green 11, light 4. The leaves come after them and lie on top.
 * `PODS` holds twelve pairs, one for each entry of `pods` in the same order, and `great` names
 * places 9 and 11, the two marked great there. A pod added there needs a pair here.
 */
const stalk = (
  <Skin>
    <Land
      scene="bamboo-pavilion-beanstalk"
      height={SKY.height}
      ground={[
        ...BARK.map(([lineColor, lineWidth]) => (
          <Path
            d="M30 310 C110 200 200 290 300 256 S450 210 390 168 S180 190 96 150 S20 60 140 84 S300 110 352 60 S392 20 420 -10"
            lineColor={lineColor}
            lineWidth={lineWidth}
          />
        )),
        ...LEAVES.map(([x, y, rotation]) => (
          <Image source="relic/oak-leaf.png" width={34} height={34} x={x} y={y} rotation={rotation} />
        )),
      ]}
    >
      <Part
        is="PrizeRing"
        id="machine"
        {...SKY}
        places={PODS}
        cell={56}
        great="9,11"
        large="11"
        runner="rabbit_3"
        runnerTall={56}
      />
      <Button id="rulesBtn" kind="small" label="?" left={6} top={6} width={36} />
    </Land>
    <Scroller left={0} right={0} top={SKY.height + 8} bottom={92} horizontal="off">
      <List id="itemList" layout={rows({ gap: 2 })} />
    </Scroller>
    <Group left={0} right={0} bottom={0} height={88} layout={columns({ justify: 'center', align: 'bottom' })}>
      <Part is="DrawButton" id="luckyBtn" broad={230} />
    </Group>
  </Skin>
);

const tasks = (
  <Skin>
    <RowList id="taskList" />
  </Skin>
);

/**
 * The seats are `itemList` at the top, and the tasks are `itemGroup`, which starts at 136 to leave
 * them room.
 */
const friends = (
  <Skin>
    <List id="itemList" layout={columns({ gap: 6 })} horizontalCenter={0} top={0} />
    <RowList id="itemGroup" top={136} />
  </Skin>
);

/**
 * The shelf ends 60 above the bottom; the button takes 48 of that, which leaves a gap of 12.
 */
const shop = (
  <Skin>
    <Label textKey="shop43" style="quiet" horizontalCenter={0} top={0} />
    <Part is="ShopShelf" id="shelf" left={0} right={0} top={26} bottom={60} />
    <Button
      id="getBtn"
      kind="gold"
      labelKey="bean_packet"
      width={300}
      height={48}
      horizontalCenter={0}
      bottom={0}
    />
  </Skin>
);

/**
 * `goodsList` and `goBtn` are both present here; the popup shows or hides them by what the server
 * told.
 */
const packet = (
  <Popup family="shop" titleKey="bean_packet_name" width={360}>
    <Part is="ImageIcon" source="relic/envelope.png" width={110} height={110} />
    <Label id="wordsLab" style="quiet" width={300} textAlign="center" />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" />
    <Button id="goBtn" kind="main" labelKey="bean_packet_go" width={220} />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  GoldBeanFrame: (
    <Frame
      family="shop"
      titleKey="bean_title"
      scene={{ view: 'dawn-willow-house-beans', height: 150 }}
      height={800}
      tabs
    />
  ),
  GoldBeanLuckyView: stalk,
  GoldBeanTaskView: tasks,
  GoldBeanShareView: friends,
  GoldBeanShopView: shop,
  GoldBeanRedPopUi: packet,
};
