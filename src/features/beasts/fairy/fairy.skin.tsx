/*
 * Describes the look of the fairy views, rows and popups as trees of parts and exports them in one
 * table by skin name. The ids tie a tree to its class: a field such as sureBtn is declared there
 * under the same name, so both sides must be renamed together. Shared measures are constants, and
 * small functions build the pieces that recur with another size, place or child.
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
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  spots,
  ToggleButton,
  tiles,
} from '#engine/skin/parts';
import {
  Card,
  CardGround,
  Chosen,
  color,
  Empty,
  Frame,
  GoodsGround,
  MainAction,
  NextArrow,
  Popup,
  RedDot,
} from '#widgets/look/index';

/**
 * The height of the scene in the frame and of the groups laid over it; both must change together.
 */
const LAND = 300;
/** From the land to the tabs, and from there to the views. */
const UNDER_LAND = 16;
/**
 * Counts twice: the views begin this far below the tab row, and SKY has to climb back over it. Its
 * top is -(300 + 16 + 56) = -372.
 */
const TABS = 56;
/** The upper left corner of the frame, as the views see it. */
const SKY = { left: -14, top: -(LAND + UNDER_LAND + TABS), width: 472, height: LAND } as const;

/**
 * The title comes from a text key of this feature, and viewGroup fills the frame's whole content
 * area.
 */
const frame = (
  <Frame
    family="companions"
    scene={{ view: 'willow-bush-fairies', height: LAND }}
    titleKey="fairy_title"
    height={776}
  >
    {/* There is but one, which needs no tab to be seen. */}
    <Group id="viewGroup" fill />
  </Frame>
);

/**
 * The ground picture lies outside viewGroup, which begins 56 lower. Its top is therefore -372 + 56
 * = -316, the same height on the screen as SKY seen from inside a view.
 */
const view = (
  <Skin>
    <Image
      id="bgImg"
      left={SKY.left}
      top={SKY.top + TABS}
      width={SKY.width}
      height={SKY.height}
      touchEnabled={false}
    />
    <Group id="tabGroup" palette="companions" left={0} top={0} layout={columns({ gap: 7 })} />
    <Group id="viewGroup" left={0} right={0} top={TABS} bottom={0} />
  </Skin>
);

/** The feet of the toadstools, around the player. */
const RING = [122, 138, 236, 108, 350, 138, 56, 198, 416, 198];

/**
 * The seats stand symmetrically around x 236, half of the 472 that SKY is wide, and the player's
 * figure stands on that middle. In the card, the text for empty seats shares its room with the two
 * attribute columns, so they would overlap if shown together.
 */
const battle = (
  <Skin>
    <Group {...SKY}>
      <List id="seatList" fill layout={spots(RING)} />
      <Part is="SubjectView" id="ownView" x={236} y={284} tall={112} />
    </Group>
    <Label id="descLabel" style="quiet" size={17} horizontalCenter={0} top={0} maxLines={1} />
    <Part is="PowerView" id="fightView" horizontalCenter={0} top={32} />
    <Card left={0} right={0} top={80} bottom={78} padding={[18, 14]}>
      <Label id="attrLab1" style="text" size={20} left={0} width={205} top={0} lineSpacing={14} />
      <Label id="attrLab2" style="text" size={20} left={210} width={205} top={0} lineSpacing={14} />
      <Label
        id="emptyLab"
        style="text"
        size={19}
        textKey="fairy_seats_empty"
        left={10}
        right={10}
        verticalCenter={0}
        textAlign="center"
        lineSpacing={6}
      />
    </Card>
    <MainAction id="bestBtn" labelKey="fairy_best" />
  </Skin>
);

/**
 * The figure stands at x 50, the middle of the 100 wide seat. The plus sign lies in the same area,
 * as the mark of a free seat. The text of the power plate shrinks once it would pass 92.
 */
const seat = (
  <Skin width={100} height={170}>
    <Image id="seatImg" width={96} height={110} horizontalCenter={0} bottom={0} />
    <Part is="SubjectView" id="itemView" x={50} y={72} tall={60} />
    <Label
      id="freeImg"
      style="title"
      size={38}
      textColor={0xffffff}
      stroke={2}
      text="+"
      horizontalCenter={0}
      top={28}
    />
    <Group id="capGroup" horizontalCenter={0} top={98} height={22}>
      <Rectangle fill radius={11} color={0x15211f} fillAlpha={0.82} />
      <Label
        id="capLab"
        style="button"
        size={14}
        left={9}
        right={9}
        verticalCenter={0}
        maxLines={1}
        shrinks
        maxWidth={92}
      />
    </Group>
    <RedDot id="dotImg" right={18} top={24} />
  </Skin>
);

/**
 * Here x is the middle of the slot, so half of its width of 120 is taken off: 116 gives a left
 * edge of 56. The place number becomes part of the ids, as in goodsItem1 and selBtn2, so one
 * function serves both sides.
 */
const Slot = ({ place, x }: { place: 1 | 2; x: number }): PartData => (
  <Group x={x - 60} y={70} width={120} height={220}>
    <Image source="prop/bluebell.png" width={120} height={130} top={44} touchEnabled={false} />
    <Part is="BaseItemView" id={`goodsItem${place}`} width={72} height={72} horizontalCenter={0} top={0} />
    <Label
      id={`selectImg${place}`}
      style="title"
      size={40}
      text="+"
      horizontalCenter={0}
      top={14}
      touchEnabled={false}
    />
    <Label id={`lockLab${place}`} style="count" size={16} stroke={3} horizontalCenter={0} top={134} />
    <Button id={`selBtn${place}`} kind="small" horizontalCenter={0} top={156} />
  </Group>
);

/** Two of a quality, and one of the next. */
const pair = (
  <Group id="noImg" left={0} right={0} top={40} height={170}>
    <Group horizontalCenter={0} top={20} layout={columns({ gap: 16, align: 'middle' })}>
      {[2, 2, 0, 4].map((quality, index) =>
        quality ? (
          <Group width={72} height={72}>
            <GoodsGround quality={quality} />
            <Image
              source={`relic/${['clover', 'feather', '', 'lantern'][index]}.png`}
              width={56}
              height={56}
              horizontalCenter={0}
              verticalCenter={0}
            />
          </Group>
        ) : (
          <NextArrow size={30} />
        ),
      )}
    </Group>
    <Label style="text" size={18} textKey="fairy_pair" horizontalCenter={0} top={114} />
  </Group>
);

/**
 * The picture of the pair and the scrolling list take up the same area, and mergeBtn and checkBtn
 * are both main actions, so which of them are visible has to be decided in code. The slots at 116
 * and 356 lie 120 to either side of the merged item in the middle. The spelling of itemScorller is
 * part of the id.
 */
const merge = (
  <Skin>
    <Group {...SKY}>
      <Slot place={1} x={116} />
      <Slot place={2} x={356} />
      <Part is="BaseItemView" id="mergeItem" width={100} height={100} horizontalCenter={0} top={88} />
      <Label id="mergeLab" style="title" stroke={3} horizontalCenter={0} top={194} />
    </Group>
    <Label id="descLabel" style="quiet" size={17} horizontalCenter={0} top={0} maxLines={1} />
    {pair}
    <Scroller id="itemScorller" left={0} right={0} top={34} bottom={110} horizontal="off">
      <List id="itemList" layout={tiles({ columns: 2, gap: 8 })} />
    </Scroller>
    <Group
      id="costGroup"
      horizontalCenter={0}
      bottom={74}
      height={28}
      layout={columns({ gap: 8, align: 'middle' })}
    >
      <Label id="costLabel" style="quiet" />
      <Image id="costImg" source="game_json.icon_jade_png" width={24} height={24} />
      <Label id="costTxt" style="gold" size={20} />
    </Group>
    <MainAction id="mergeBtn">
      <Button id="autoBtn" width={126} labelKey="fairy_auto" />
    </MainAction>
    <MainAction id="checkBtn" />
  </Skin>
);

/**
 * Two such rows and the gap of 8 in the merge list make 2 * 218 + 8 = 444, the width that the item
 * lists use too.
 */
const LINE = { width: 218, height: 46 } as const;

/**
 * The text begins at 44 and may take the width less 74: 144 in a row of 218, 306 in one of 380.
 * That keeps 30 free at the right edge. The children come last and so lie on top.
 */
const attribute = (width: number, children?: PartData): SkinData => (
  <Skin width={width} height={LINE.height}>
    <CardGround />
    <Part is="ImageIcon" id="iconImg" width={28} height={28} left={9} verticalCenter={0} />
    <Label
      id="textLab"
      style="text"
      size={18}
      left={44}
      verticalCenter={0}
      maxLines={1}
      shrinks
      maxWidth={width - 74}
    />
    {children}
  </Skin>
);

/**
 * With a width of 20 and a margin of 6 it needs 26 of the 30 that the row keeps free of text.
 */
const keptSign = (
  <Image id="lockImg" source="goods_json.cell_lock_png" width={20} height={20} right={6} verticalCenter={0} />
);

/**
 * Four cells with three gaps of 7 are 441 wide, or 445 with the padding of 2 on both sides. The
 * scroller has 448, as it reaches 2 beyond its group of 444 at either edge. A wider cell would no
 * longer fit four times.
 */
const CELL = { width: 105, height: 120 } as const;

/**
 * The see-through rectangle spans the full 36, while the visible box measures 26. An open lock
 * still shows its sign faintly at 0.25; the selected state brings it to full strength and colours
 * the border.
 */
const lockLook = (
  <Skin width={36} height={36}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Rectangle
      width={26}
      height={26}
      horizontalCenter={0}
      verticalCenter={0}
      radius={6}
      color={0x0d141a}
      lineColor={0x4a5763}
      lineWidth={1.5}
      states={{ selected: { lineColor: color.title } }}
    />
    <Image
      source="goods_json.cell_lock_png"
      width={20}
      height={20}
      horizontalCenter={0}
      verticalCenter={0}
      alpha={0.25}
      states={{ selected: { alpha: 1 } }}
    />
  </Skin>
);

/**
 * The picture ends at 5 + 62 = 67, the lock begins at 105 - 36 = 69 and the check box at 73. They
 * must stay apart, because taps on the picture and the lock are handled separately from taps on
 * the row.
 */
const item = (
  <Skin {...CELL}>
    <CardGround />
    <Part is="BaseItemView" id="item" width={62} height={62} left={5} top={6} />
    <CheckBox id="checkBox" width={30} right={2} top={0} />
    <ToggleButton id="lockBox" skinName={lockLook} right={0} top={36} />
    <Label
      id="goodsName"
      style="text"
      size={15}
      horizontalCenter={0}
      bottom={24}
      maxLines={1}
      shrinks
      maxWidth={CELL.width - 8}
    />
    <Label
      id="capLab"
      style="quiet"
      size={14}
      horizontalCenter={0}
      bottom={7}
      maxLines={1}
      shrinks
      maxWidth={CELL.width - 8}
    />
    <Chosen />
  </Skin>
);

/** The same in the bag, where none is the chosen one. */
const Items = ({ height }: { height?: number }): PartData => (
  <Group left={0} right={0} width={444} height={height}>
    <Scroller left={-2} right={-2} top={-4} bottom={0} horizontal="off">
      <List
        id="itemList"
        layout={tiles({
          columns: 4,
          gap: 7,
          padding: { top: 4, left: 2, right: 2, bottom: 4 },
          virtual: true,
        })}
      />
    </Scroller>
    <Empty />
  </Group>
);

/**
 * The name lies over the check box, which stretches across the card. As the label takes no
 * touches, a tap on the name reaches the box below it.
 */
const quality = (
  <Skin width={126} height={40}>
    <CardGround />
    <CheckBox id="ckBtn" left={8} right={0} top={0} />
    <Label
      id="quaLabel"
      style="text"
      size={16}
      left={40}
      verticalCenter={0}
      touchEnabled={false}
      maxLines={1}
      shrinks
      maxWidth={82}
    />
  </Skin>
);

/**
 * Three qualities take 3 * 126 + 2 * 7 = 392 and fit into 444; a fourth makes it 525, so the row
 * scrolls sideways. The top is optional, since in a popup the row is placed without one.
 */
const Qualities = ({ top }: { top?: number }): PartData => (
  <Scroller left={0} right={0} width={444} top={top} height={42} vertical="off">
    <List id="quaList" layout={columns({ gap: 7 })} />
  </Scroller>
);

/**
 * The previewed item comes after the cauldron and so is drawn over it. Below, the qualities end at
 * 28 + 42 = 70, and the list begins at 78 and stops 70 above the bottom to leave room for the
 * button.
 */
const melting = (
  <Skin>
    <Group {...SKY}>
      <Image
        source="relic/cauldron.png"
        width={190}
        height={190}
        horizontalCenter={0}
        bottom={14}
        touchEnabled={false}
      />
      <Part is="BaseItemView" id="preItem" width={84} height={84} horizontalCenter={0} top={34} />
    </Group>
    <Label id="descLabel" style="quiet" size={17} horizontalCenter={0} top={0} maxLines={1} />
    <Qualities top={28} />
    <Group left={0} right={0} top={78} bottom={70}>
      <Scroller left={-2} right={-2} top={0} bottom={0} horizontal="off">
        <List
          id="itemList"
          layout={tiles({ columns: 4, gap: 7, padding: { left: 2, right: 2 }, virtual: true })}
        />
      </Scroller>
    </Group>
    <MainAction id="melBtn" />
  </Skin>
);

/**
 * The pieces inside are 444 wide, which leaves 28 for the two sides together.
 */
const WIDE = 472;

/**
 * The button has no text here, because FairySelectPopUI names it anew whenever the choice changes.
 */
const choice = (
  <Popup width={WIDE} titleKey="fairy_choose">
    <Items height={420} />
    <Button id="sureBtn" kind="main" width={260} />
  </Popup>
);

/**
 * Has the ids quaList and itemList through the two shared pieces. The list is 38 lower than in the
 * choice popup, as the note and the row of qualities need room as well.
 */
const automatic = (
  <Popup width={WIDE} titleKey="fairy_auto">
    <Label style="text" width={430} textAlign="center" lineSpacing={3} textKey="fairy_auto_note" />
    <Qualities />
    <Items height={382} />
    <Button id="sureBtn" kind="main" width={290} labelKey="fairy_auto_now" />
  </Popup>
);

/**
 * The text is 380 wide, the same as the rows of FaiyLockItem, so both have the same edges.
 */
const locks = (
  <Popup titleKey="fairy_09">
    <Label id="descLabel" style="text" width={380} textAlign="center" lineSpacing={3} />
    <List id="itemList" layout={rows({ gap: 8 })} />
    <Button id="sureBtn" kind="primary" labelKey="7" />
  </Popup>
);

/**
 * The head and both sections share this width. Text inside a section gets 384 - 28 = 356, which
 * takes off a padding of 14 on either side.
 */
const TIPS = 384;

/**
 * The heading and content arguments become the ids of the two labels; the content id is the one
 * through which FairyTipsPopUi fills in the lines.
 */
const section = (title: 'store043' | 'public124', heading: string, content: string): PartData => (
  <Card width={TIPS} padding={[14, 10]} layout={rows({ gap: 6 })}>
    <Label id={heading} style="gold" textKey={title} />
    <Label id={content} style="text" width={TIPS - 28} lineSpacing={4} />
  </Card>
);

/**
 * The title ground starts at 44 and the icon ends at 88, so they overlap; the icon comes later and
 * lies on top. The name may reach 104 + 270 = 374, just within the 384.
 */
const tips = (
  <Popup titleKey="fairy_title">
    <Group width={TIPS} height={92}>
      <Image id="quaImg" left={44} right={0} top={4} height={46} />
      <Part is="BaseItemView" id="itemIcon" width={84} height={84} left={4} top={4} />
      <Label
        id="nameLabel"
        style="heading"
        size={22}
        left={104}
        top={13}
        maxLines={1}
        shrinks
        maxWidth={270}
      />
      <Label id="capLabel" style="text" size={18} left={104} top={58} />
    </Group>
    {section('store043', 'currLab', 'currAttrLab')}
    {section('public124', 'nextLab', 'nextAttrLab')}
  </Popup>
);

/**
 * The names must match those the classes go by, odd spellings such as FaiyLockItem included. Three
 * entries come from the same attribute function: a plain row, one with the lock sign, and a wide
 * one with a check box whose id FaiyLockItem declares.
 */
export const skins: Record<string, SkinData> = {
  FairyFrame: frame,
  FairyView: view,
  FairyHelpView: battle,
  FairyBattleItem: seat,
  FairyMergeView: merge,
  FairyMelthingView: melting,
  FairyStyleItem: item,
  FairyQuaItem: quality,
  RanAttrUI: attribute(LINE.width),
  FairyAttrItem: attribute(LINE.width, keptSign),
  FaiyLockItem: attribute(380, <CheckBox id="ckBtn" width={32} right={4} verticalCenter={0} />),
  FairySelectPopUI: choice,
  FairyAutoPopUI: automatic,
  FairyLockAttrPopUI: locks,
  FairyTipsPopUi: tips,
};
