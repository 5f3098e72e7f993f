/*
 * Describes the look of the frame, its pages, two kinds of rows and the popup after a dig as plain
 * data. `page` builds four of the pages from one pattern, while the trail is drawn by itself. The
 * ids are the contract with the code that uses the skins: the tests, for one, press
 * `itemList.0.getBtn` and `digBtn` by these names. The painted ground of the trail and the places
 * of its prizes belong together and must change together.
 */
import {
  Button,
  Group,
  Image,
  Label,
  Part,
  type PartChildren,
  type PartData,
  type PartProps,
  Path,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, Frame, MainAction, Popup, RowList, RowOfGoods } from '#widgets/look/index';
import { alongLine } from '#widgets/prizes/places';

const frame = (
  <Frame
    family="festival"
    titleKey="returning_title"
    scene={{
      view: 'house-lantern-willow-return',
      hours: ['dusk', 'mist', 'dawn', 'noon', 'aurora'],
      beast: 'fox',
      nameKey: 'returning_fox',
    }}
    height={784}
    tabs
  />
);

/** What a page is for, how long it lasts, and its rows. */
const page = (
  textKey: PartProps<'Label'>['textKey'],
  itemRenderer: PartProps<'List'>['itemRenderer'],
  {
    top = 54,
    emptyKey,
    children,
  }: { top?: number; emptyKey?: 'returning_done'; children?: PartChildren } = {},
): SkinData => (
  <Skin>
    <Label id="descLab" style="gold" textKey={textKey} left={4} top={0} maxWidth={436} maxLines={1} shrinks />
    <Part is="TimeLabel" id="timeLab" style="quiet" left={4} top={24} />
    {children}
    <RowList
      id="itemList"
      scrollerId="itemScroller"
      itemRenderer={itemRenderer}
      top={top}
      emptyKey={emptyKey}
    />
  </Skin>
);

/**
 * The rope takes the full `ROW.height`, while the card stops 10 above the bottom: there is a gap
 * between the cards, and the rope runs on through it.
 */
const ROW = { width: 436, height: 88 };
/**
 * The card's colours in the state `lit`; otherwise `color.card` and `color.cardLine` hold. The
 * same labels lie on both.
 */
const LIT = { lineColor: 0xf0c674, color: 0x4a3326, colorTo: 0x2b2130 };

/** Lanterns hang on one rope, all the way home. */
const day = (
  <Skin {...ROW}>
    <Rectangle
      x={34}
      y={0}
      width={3}
      height={ROW.height}
      color={0x6b5a48}
      states={{ lit: { color: 0xf0c674 } }}
    />
    <Rectangle
      left={66}
      right={0}
      top={0}
      bottom={10}
      radius={12}
      color={color.card}
      lineColor={color.cardLine}
      states={{ lit: LIT }}
    />
    <Rectangle
      x={6}
      y={8}
      width={60}
      height={60}
      radius={30}
      color={0xffc766}
      fillAlpha={0.35}
      showIn="lit"
    />
    <Image
      source="relic/lantern.png"
      x={10}
      y={12}
      width={52}
      height={52}
      alpha={0.45}
      states={{ lit: { alpha: 1 } }}
    />
    <Label id="descLab" style="text" size={17} left={80} top={28} width={100} />
    <RowOfGoods id="goodsList" gap={8} itemRenderer="GoodsItemRenderer" left={178} top={8} />
    <Button id="getBtn" kind="smallPrimary" labelKey="104" right={12} top={20} width={104} />
    <Label id="getImg" textKey="activity_claimed" style="quiet" right={26} top={30} />
  </Skin>
);

/** A parcel with its ribbon, and what it saves. */
const pack = (
  <Skin width={436} height={112}>
    <Rectangle
      left={0}
      right={0}
      top={0}
      bottom={10}
      radius={10}
      color={0x6e2f3c}
      colorTo={0x41202c}
      lineColor={0xd9a441}
    />
    <Rectangle x={30} y={1} width={16} height={100} color={0xd9a441} fillAlpha={0.5} />
    <Image source="relic/gift.png" x={10} y={20} width={56} height={56} />
    <Label id="descLab" style="gold" size={17} left={80} top={8} maxWidth={270} maxLines={1} shrinks />
    <RowOfGoods id="goodsList" gap={8} itemRenderer="GoodsItemRenderer" left={80} top={32} />
    <Image id="rateImg" width={52} height={52} right={142} top={42} touchEnabled={false} />
    <Button id="buyBtn" kind="gold" right={12} top={48} width={124} height={38} />
    <Label id="buyImg" textKey="returning_bought" style="quiet" right={34} top={56} />
  </Skin>
);

/**
 * Size of both the painted ground and the `PrizeRing` over it. If they differed, the prizes could
 * lie beside their holes.
 */
const TRAIL = { width: 444, height: 372 };
/** From the upper left corner to the house at the lower right one. */
const BENDS = [52, 70, 220, 48, 390, 76, 384, 160, 230, 176, 70, 196, 60, 290, 210, 316, 392, 300];
/**
 * The 10 matches the ten entries of `buried`, where a prize's place is its index. `great="0"`
 * below names the first, the same one that world.ts marks as great.
 */
const HOLES = alongLine(10, BENDS);

/**
 * The string of places holds x and y in turn, so only even indexes start a hole and odd ones yield
 * nothing. A place at 52,70 gets a hole from 12 to 92 across and from 78 to 112 down, centred on x
 * and a little lower than the place itself.
 */
const holes = (): PartData[] => {
  const at = HOLES.split(',').map(Number);
  return at.flatMap((x, index) =>
    index % 2 ? (
      []
    ) : (
      <Rectangle x={x - 40} y={at[index + 1] + 8} width={80} height={34} radius={17} color={0x3a2a22} />
    ),
  );
};

/**
 * The pale path is `BENDS` once more, written as curves. Whoever moves a bend has to move the
 * curve too, or the prizes leave the path.
 */
const trail = (
  <Skin>
    <Group left={0} right={0} top={0} {...TRAIL} clipRadius={12}>
      <Rectangle fill color={0x6b7f56} colorTo={0x3f5a48} />
      <Path
        d="M-20 20 Q120 -30 240 14 T470 10 V-20 H-20 Z M-20 250 Q40 220 110 250 T200 262 Q100 280 -20 270 Z"
        color={0x8fa468}
        fillAlpha={0.5}
      />
      <Path
        d="M52 70 Q220 20 390 76 Q440 130 384 160 Q230 190 70 196 Q10 240 60 290 Q210 340 392 300"
        lineColor={0xd8c08a}
        lineWidth={12}
        lineAlpha={0.35}
      />
      {holes()}
    </Group>
    <Part
      is="PrizeRing"
      id="machine"
      left={0}
      top={0}
      {...TRAIL}
      places={HOLES}
      great="0"
      cell={58}
      runner="fox"
      runnerTall={58}
    />
    <Label
      textKey="returning_trail_rules"
      style="quiet"
      horizontalCenter={0}
      top={380}
      width={430}
      textAlign="center"
    />
    <Label id="digsLab" style="gold" horizontalCenter={0} bottom={70} />
    <MainAction id="digBtn" labelKey="returning_dig" />
  </Skin>
);

const result = (
  <Popup titleKey="funny23" width={320}>
    <Part is="GoodsItemView" id="item" width={76} height={76} />
    <Button id="confirmBtn" kind="primary" labelKey="7" width={180} />
  </Popup>
);

/**
 * The card with the step bar reaches from 52 to 140, so the list starts at 150 instead of the
 * usual 54.
 */
const tasks = page('returning_turned_in', 'GoBackTaskItem', {
  top: 150,
  emptyKey: 'returning_done',
  children: (
    <Card left={0} right={8} top={52} height={88}>
      <Part is="StepBar" id="stepBar" left={0} top={0} width={410} />
    </Card>
  ),
});

/**
 * Besides the frame and the popup, the keys are the names that feature.ts gives its views and
 * parts.ts its rows, and have to stay equal to them.
 */
export const skins: Record<string, SkinData> = {
  GoBackFrame: frame,
  GoBackLoginView: page('goback3', 'GoBackLoginItem'),
  GoBackLoginItem: day,
  GoBackTaskView: tasks,
  GoBackChargeView: page('goback5', 'GoBackChargeItem'),
  GoBackBuyView: page('goabck13', 'GoBackBuyItem'),
  GoBackBuyItem: pack,
  GoBackTreasureView: trail,
  GoBackTreasureResultFrame: result,
};
