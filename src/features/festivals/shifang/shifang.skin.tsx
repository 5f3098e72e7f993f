/*
 * Lays out the pagoda window, its doors and its popups as skin data without behaviour. Constants
 * set the shared measures, small helpers draw roofs, leaves and studs, and the finished skins are
 * filed by name in the record at the end. Lists name their item renderer as a string, and four of
 * these renderers have their skin in that same record. Other code reaches an element through its
 * id, so a renamed id or key has to be renamed there too.
 */
import {
  Button,
  CheckBox,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartData,
  Path,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  spots,
  ToggleButton,
  tiles,
} from '#engine/skin/parts';
import {
  Chosen,
  color,
  Frame,
  familyColor,
  OwnPlace,
  Popup,
  RedDot,
  RowList,
  RowOfGoods,
} from '#widgets/look/index';

/**
 * Door, threshold and board all take their size from here. Leaves, studs and rings are set in
 * fixed pixels for 102 by 118 and don't follow a change.
 */
const DOOR = { width: 102, height: 118 };
const GAP = 8;
/**
 * Four columns and three rows with the gaps between them: 4 * 102 + 3 * 8 = 432 wide and 3 * 118 +
 * 2 * 8 = 370 high. The list of doors gets exactly this size, so a change to the number of doors
 * has to change these factors and the columns of its tiles.
 */
const BOARD = { width: 4 * DOOR.width + 3 * GAP, height: 3 * DOOR.height + 2 * GAP };

/** Tiles, as they lie on all roofs here. */
const roof = (width: number, top: number): PartData => (
  <Path
    d={`M-6 ${top + 18} Q8 ${top + 14} 16 ${top} H${width - 16} Q${width - 8} ${top + 14} ${width + 6} ${top + 18} Z`}
    color={0x2f6f72}
    lineColor={0x17383c}
    lineWidth={2}
  />
);

/** An empty place that waits for a prize. */
const plus = (
  <Skin width={66} height={66}>
    <Rectangle fill radius={8} color={0x1c1016} fillAlpha={0.7} lineColor={0xf0c674} lineWidth={2} />
    <Path d="M33 18 V48 M18 33 H48" lineColor={0xf0c674} lineWidth={5} />
    <RedDot id="redPointImg" />
  </Skin>
);

/**
 * In the shrine `goodsView` and `addImg` take the same 66 by 66 place, so just one of them should
 * be visible: the plus until a prize is chosen, the prize afterwards. `effectGroup` has no size
 * and sits at the middle of that place, so effects added to it spread from there, and with touch
 * off they don't take the tap from the button.
 */
const frame = (
  <Frame
    family="festival"
    titleKey="shifang_title"
    scene={{ view: 'pagoda-stupa-lantern-doors', hours: ['dawn', 'noon', 'dusk', 'aurora'], height: 172 }}
    height={722}
  >
    <Group left={0} right={0} top={-180} height={160}>
      {/* The shrine of the prize. */}
      <Group right={12} top={8} width={132} height={150}>
        <Rectangle
          left={6}
          right={6}
          top={18}
          bottom={0}
          radius={8}
          color={0x5a2530}
          colorTo={0x2f1620}
          lineColor={0xd9a441}
          lineWidth={2}
        />
        {roof(132, 4)}
        <Label textKey="shifang_prize" style="gold" size={15} horizontalCenter={0} top={26} />
        <Group
          id="effectGroup"
          x={66}
          y={82}
          width={0}
          height={0}
          touchEnabled={false}
          touchChildren={false}
        />
        <Part is="GoodsItemView" id="goodsView" width={66} height={66} horizontalCenter={0} top={48} />
        <Button id="addImg" skinName={plus} horizontalCenter={0} top={48} />
        <Button
          id="resetBtn"
          kind="small"
          labelKey="shifang_change"
          horizontalCenter={0}
          bottom={-12}
          width={100}
          height={36}
        />
      </Group>
    </Group>
    <Group left={0} right={0} top={0} height={40} layout={columns({ gap: 8, align: 'middle' })}>
      <ToggleButton id="shiBtn" kind="festivalTab" labelKey="shifang_doors" minWidth={120} />
      <Button id="preBtn" kind="small" labelKey="107" width={128} />
      <Button id="rankBtn" kind="small" labelKey="shifang9" width={122} />
      <Button id="aboutBtn" kind="small" label="?" width={40} />
    </Group>
    <Label id="descTxt" style="gold" left={4} top={54} maxWidth={270} maxLines={1} shrinks />
    <Label id="timeTxt" style="text" size={15} right={4} top={55} />
    <List
      id="itemGroup"
      itemRenderer="ShiFangItem"
      {...BOARD}
      horizontalCenter={0}
      top={86}
      layout={tiles({ columns: 4, gap: GAP })}
    />
    <Group left={4} bottom={0} height={40} layout={columns({ gap: 6, align: 'middle' })}>
      <Part is="ImageIcon" id="costImg" width={38} height={38} />
      <Label id="costTxt" style="number" size={22} />
    </Group>
    <Label id="scoreTxt" style="text" right={6} bottom={10} />
  </Frame>
);

/**
 * Half of a closed door. `place` is spread last and sets the side: 13 from the left or right edge
 * of a 102 wide door, two leaves of 37 leave a slit of 2 in the middle, where the light shows.
 */
const leaf = (id: string, place: object): PartData => (
  <Rectangle
    id={id}
    top={28}
    bottom={4}
    width={37}
    color={0xb8402f}
    lineColor={0x3d1512}
    lineWidth={2}
    {...place}
  />
);

/**
 * Two columns, 16 apart, in four rows. With x = 20 they lie at 20 and 36, on the left leaf (13 to
 * 50); with x = 61 at 61 and 77, on the right one (52 to 89). The jump from row 56 to row 90
 * leaves room for the ring at 68.
 */
const studs = (x: number): PartData[] =>
  [40, 56, 90, 104].flatMap((y) =>
    [x, x + 16].map((at) => <Rectangle x={at} y={y} width={5} height={5} radius={3} color={0xf0c674} />),
  );

/** All of a door takes the tap. */
const threshold = (
  <Skin {...DOOR}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Image id="iconDisplay" width={18} height={18} right={4} top={18} />
  </Skin>
);

/**
 * The order of the children is the order of drawing: light, then leaves over it, then roof and
 * goods, and last the button that covers everything and takes the tap. Hiding `closedGroup`
 * therefore opens the door, as leaves, studs and rings go together and the light stays.
 */
const door = (
  <Skin {...DOOR}>
    <Rectangle
      left={3}
      right={3}
      top={14}
      bottom={0}
      radius={6}
      color={0x7a4a36}
      colorTo={0x4c2c24}
      lineColor={0x2b1814}
      lineWidth={2}
      states={{ prize: { color: 0xd9a441, colorTo: 0x8f6224 } }}
    />
    {/* Behind it light is on. */}
    <Rectangle
      left={13}
      right={13}
      top={28}
      bottom={4}
      color={0xffd98a}
      colorTo={0x5c3a22}
      gradient={'out' as const}
    />
    <Group id="closedGroup" fill touchEnabled={false} touchChildren={false}>
      {leaf('leftLeaf', { left: 13 })}
      {leaf('rightLeaf', { right: 13 })}
      {studs(20)}
      {studs(61)}
      <Rectangle x={39} y={68} width={11} height={11} radius={6} lineColor={0xf0c674} lineWidth={3} />
      <Rectangle x={52} y={68} width={11} height={11} radius={6} lineColor={0xf0c674} lineWidth={3} />
    </Group>
    {roof(DOOR.width, 0)}
    <Part is="GoodsItemView" id="goodsView" width={62} height={62} horizontalCenter={0} bottom={14} />
    <Button id="doorBtn" skinName={threshold} fill />
  </Skin>
);

/** The box for the tick has room for a dot. */
const tick = (
  <Skin width={62} height={40}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Rectangle
      width={26}
      height={26}
      horizontalCenter={0}
      verticalCenter={0}
      radius={6}
      color={0x0d141a}
      lineColor={color.cardLine}
      lineWidth={1.5}
      states={{ selected: { lineColor: familyColor.accent } }}
    />
    <Rectangle
      width={14}
      height={14}
      horizontalCenter={0}
      verticalCenter={0}
      radius={4}
      color={familyColor.accent}
      showIn="selected"
    />
    <Image id="iconDisplay" width={15} height={15} right={12} top={2} />
  </Skin>
);

/**
 * One prize with its tick below: 62 for the goods and 40 for the tick fit into the height of 104
 * without overlapping.
 */
const choice = (
  <Skin width={78} height={104}>
    <Part is="GoodsItemView" id="item" width={62} height={62} horizontalCenter={0} top={0} />
    <CheckBox id="pickBox" skinName={tick} horizontalCenter={0} bottom={0} />
  </Skin>
);

/**
 * A floor with its prizes in one row. Four choices of 78 with gaps of 2 take 318, so from 104 they
 * end at 422 of 430; a fifth would not fit. The card ends 8 above the bottom of the row, which
 * keeps the floors apart, and the label is moved up by 4 to stay in the middle of the card.
 */
const floor = (
  <Skin width={430} height={124}>
    <Rectangle
      left={0}
      right={0}
      top={0}
      bottom={8}
      radius={10}
      color={color.card}
      fillAlpha={0.6}
      lineColor={color.cardLine}
      states={{ here: { color: familyColor.accentShade, fillAlpha: 1, lineColor: familyColor.accent } }}
    />
    <Label id="floorLab" style="gold" left={14} width={86} verticalCenter={-4} maxLines={1} shrinks />
    <RowOfGoods id="goodsList" gap={2} itemRenderer="ShiFangGoodsSelItem" left={104} top={8} />
  </Skin>
);

/**
 * The gap is 0 because each floor already brings its own space below the card.
 */
const select = (
  <Popup titleKey="shifang8" width={464}>
    <List id="itemList" itemRenderer="ShiFangSelectItem" layout={rows({ gap: 0 })} />
  </Popup>
);

/**
 * The places in `TIERS` are 70 apart, so a height of 66 leaves 4 between two tiers.
 */
const TIER = { width: 132, height: 66 };

const tier = (
  <Skin {...TIER}>
    <Rectangle
      left={12}
      right={12}
      top={16}
      bottom={2}
      color={0x8f4034}
      colorTo={0x54231f}
      lineColor={0x2b1814}
      lineWidth={2}
    />
    {roof(TIER.width, 2)}
    <Label
      id="nameLab"
      style="text"
      bold
      horizontalCenter={0}
      bottom={13}
      maxWidth={104}
      maxLines={1}
      shrinks
    />
    <Chosen />
  </Skin>
);

/** The lowest floor stands at the bottom. */
const TIERS = [3, 2, 1, 0].flatMap((above) => [72, 44 + 70 * above]);

/**
 * The places run from the bottom up: the first entry of the list gets y = 254 and the fourth y =
 * 44. There are four places, one for each floor. A selection is required, so that the goods beside
 * the tower belong to some floor.
 */
const preview = (
  <Popup titleKey="22" width={464}>
    <Group width={436} height={292}>
      <List
        id="levelList"
        itemRenderer="ShiFangPreItem"
        requireSelection
        left={0}
        top={0}
        width={144}
        height={292}
        layout={spots(TIERS)}
      />
      <List
        id="goodsList"
        itemRenderer="GoodsItemRenderer"
        left={162}
        top={10}
        layout={tiles({ columns: 4, gap: 8 })}
      />
    </Group>
  </Popup>
);

/**
 * The rows start below the column heads and end 54 above the bottom, which keeps them clear of the
 * player's own place.
 */
const ranking = (
  <Popup titleKey="shifang9" width={472}>
    <Label id="descTxt" style="gold" />
    <Group width={440} height={520}>
      <Label textKey="38" style="quiet" left={18} top={0} />
      <Label textKey="dragon10" style="quiet" left={78} top={0} />
      <Label textKey="107" style="quiet" right={60} top={0} />
      <RowList id="rankList" itemRenderer="ShiFangRankItem" top={26} bottom={54} virtual />
      <OwnPlace />
    </Group>
  </Popup>
);

export const skins: Record<string, SkinData> = {
  ShiFangFrame: frame,
  ShiFangItem: door,
  ShiFangGoodsSelItem: choice,
  ShiFangSelectItem: floor,
  ShiFangSelectPop: select,
  ShiFangPreItem: tier,
  ShiFangPrePop: preview,
  ShiFangRankFrame: ranking,
};
