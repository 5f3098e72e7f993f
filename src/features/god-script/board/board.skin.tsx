/*
 * Describes the look of the script's frame, board, task list, manuals and popups as skin data, and
 * exports them by component name. The classes find their parts by id and the lists find their rows
 * by the itemRenderer name, so both kinds of string have to agree with the code. Parts that depend
 * on the game's state start empty, hidden or with a default here, and the classes fill them in.
 * The skins link and river aren't exported, since the board hands them directly to its buttons.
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
  ProgressBar,
  Rectangle,
  ring,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import {
  Card,
  Chosen,
  color,
  Frame,
  familyColor,
  Laurels,
  MainAction,
  Popup,
  RowList,
  RowOfGoods,
} from '#widgets/look/index';

const frame = (
  <Frame
    family="realm"
    scene={{ view: 'rain-river-pavilion-script' }}
    titleKey="script_title"
    height={768}
    tabs
  />
);

/** A lit or dark disc with the picture of a feature, and its name. */
const link = (
  <Skin width={84} height={84}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Rectangle
      width={60}
      height={60}
      horizontalCenter={0}
      radius={30}
      color={familyColor.accentFrom}
      colorTo={familyColor.accentShade}
      lineColor={color.edge}
      lineWidth={2}
      states={{
        dark: { color: color.card, colorTo: color.card, lineColor: color.cardLine },
        down: { color: familyColor.accentShade },
      }}
    />
    <Image id="bgImg" width={36} height={36} top={12} horizontalCenter={0} />
    <Group horizontalCenter={0} top={58} height={24}>
      <Rectangle fill radius={12} color={familyColor.accentInk} fillAlpha={0.9} />
      <Group layout={columns({ align: 'middle', padding: { left: 8, right: 8 } })} verticalCenter={0}>
        <Label id="labelDisplay" style="text" size={16} states={{ dark: { textColor: color.quiet } }} />
      </Group>
    </Group>
    <Image id="iconDisplay" width={16} height={16} horizontalCenter={24} top={0} />
  </Skin>
);

/**
 * A round button, 150 across. The picture is 272 wide and starts at -61, as (272 - 150) / 2 = 61,
 * so its middle shows through the round clip. The edge comes after the picture to lie on top of
 * it. The name plate hangs 6 below the button and therefore has to stay outside the clipped group.
 */
const river = (
  <Skin width={150} height={150}>
    <Group fill clipRadius={75}>
      <Image id="landImg" source="scene/moon-river-pavilion-script.jpg" width={272} height={150} x={-61} />
    </Group>
    <Rectangle fill radius={75} lineColor={color.edge} lineWidth={3} />
    <Group horizontalCenter={0} bottom={-6} height={28}>
      <Rectangle fill radius={14} color={familyColor.accentInk} lineColor={color.edge} />
      <Group layout={columns({ align: 'middle', padding: { left: 14, right: 14 } })} verticalCenter={0}>
        <Label id="labelDisplay" style="text" textKey="script_river" />
      </Group>
    </Group>
  </Skin>
);

/**
 * Size of the area that holds both the drawn ellipse and the ring of link buttons.
 */
const RING = { width: 444, height: 404 };
/**
 * 42 is half of a link's 84, so a button centred on the ellipse just fits into the area. The radii
 * come to 222 - 42 = 180 and 202 - 42 = 160.
 */
const [RX, RY] = [RING.width / 2 - 42, RING.height / 2 - 42];

/**
 * The path starts at the left end of the ellipse, at (42, 202), and goes 360 to the right and back
 * in two arcs, because a single SVG arc that ends where it starts draws nothing. The ids of the
 * link buttons are the names that RiverModView looks up through links. nextLab has no bottom here,
 * as RiverModView sets it according to the level.
 */
const board = (
  <Skin>
    <Group {...RING} horizontalCenter={0} top={0}>
      <Path
        d={`M42 ${RING.height / 2} a${RX} ${RY} 0 1 0 ${2 * RX} 0 a${RX} ${RY} 0 1 0 ${-2 * RX} 0`}
        lineColor={familyColor.accent}
        lineWidth={1.5}
        lineAlpha={0.4}
      />
      <Button id="riverBtn" skinName={river} horizontalCenter={0} verticalCenter={0} />
      <Group fill layout={ring()}>
        <Button id="polySpiritBtn" skinName={link} labelKey="script_array" />
        <Button id="blastFurnaceBtn" skinName={link} labelKey="script_furnace" />
        <Button id="teacherBtn" skinName={link} labelKey="script_teacher" />
        <Button id="totemBtn" skinName={link} labelKey="script_totem" />
        <Button id="trialBtn" skinName={link} labelKey="script_trial" />
        <Button id="aSurnameBtn" skinName={link} labelKey="script_practice" />
        <Button id="battleBigBtn" skinName={link} labelKey="script_battle" />
        <Button id="zedlingBtn" skinName={link} labelKey="script_swords" />
        <Button id="marriageBtn" skinName={link} labelKey="script_marriage" />
        <Button id="sonBtn" skinName={link} labelKey="script_children" />
      </Group>
    </Group>
    <Laurels id="nextLab" size={20} horizontalCenter={0} />
    <MainAction id="readBtn" labelKey="script_read" />
  </Skin>
);

/**
 * endGroup starts hidden and lies over the caption and the list, so it can't be shown together
 * with them without overlap. openedLab has a fixed width to make its text wrap inside the card:
 * 444 - 2 × 18 = 408. The lower 70 of the view stay free of the list for the buttons.
 */
const tasks = (
  <Skin>
    <Card id="captionGroup" left={0} right={0} top={0} height={46} padding={[14, 0]}>
      <Label id="captionLab" style="heading" verticalCenter={0} />
      <Label id="opensLab" style="gold" right={0} verticalCenter={0} />
    </Card>
    <Scroller left={0} right={0} top={56} bottom={70} horizontal="off">
      <List id="taskList" itemRenderer="GodScriptItem" layout={rows({ padding: { left: 4 } })} />
    </Scroller>
    <Group
      id="endGroup"
      left={0}
      right={0}
      top={10}
      visible={false}
      layout={rows({ gap: 24, align: 'center' })}
    >
      <Image source="relic/scrolls.png" width={132} height={132} />
      <Laurels size={20} textKey="script_read_whole" />
      <Card width={444} padding={[18, 14]} layout={rows({ gap: 8 })}>
        <Label style="heading" size={20} textKey="script_has_opened" />
        <Label id="openedLab" style="text" width={408} lineSpacing={7} />
      </Card>
      <Label style="quiet" textKey="script_manuals_next" width={400} textAlign="center" />
    </Group>
    <Button id="manualBtn" kind="main" left={52} right={52} bottom={4} labelKey="script_to_manuals" />
    <MainAction id="actBtn" />
  </Skin>
);

/**
 * Both groups start empty. ManualView adds the toggle buttons to the first and stretches the
 * current view over the second.
 */
const manual = (
  <Skin>
    <Group id="selectBtnGroup" horizontalCenter={0} top={0} layout={columns({ gap: 8 })} />
    <Group id="viewGroup" left={0} right={0} top={50} bottom={0} />
  </Skin>
);

const overview = (
  <Skin>
    <Label id="levelLab" style="gold" size={20} horizontalCenter={0} top={6} />
    <List id="itemList" itemRenderer="ManualAllItem" left={0} right={0} top={44} layout={rows({ gap: 10 })} />
    <MainAction id="rewardBtn" labelKey="godscript_29" />
  </Skin>
);

/**
 * The texts start at 100, which is the icon's 18 + 64 plus another 18, so the icon has the same
 * space on both sides.
 */
const category = (
  <Skin width={444} height={104}>
    <Card fill>{null}</Card>
    <Part is="ImageIcon" id="typeImg" width={64} height={64} left={18} verticalCenter={0} />
    <Group left={100} right={18} verticalCenter={0} layout={rows({ gap: 10, align: 'justify' })}>
      <Group height={24}>
        <Label id="nameLab" style="heading" size={21} />
        <Label id="progressTxt" style="text" right={0} bottom={0} />
      </Group>
      <ProgressBar id="progressBar" kind="family" />
    </Group>
  </Skin>
);

/**
 * The bar ends 70 before the right edge to leave room for progressTxt. The scroller has an id
 * because its position is reached from code.
 */
const tasksOfCategory = (
  <Skin>
    <ProgressBar id="progressBar" kind="family" left={0} right={70} top={8} />
    <Label id="progressTxt" style="text" right={4} top={4} />
    <Scroller id="scroller" left={0} right={0} top={34} bottom={0} horizontal="off">
      <List id="itemList" itemRenderer="ManualItem" layout={rows({ padding: { left: 4 } })} />
    </Scroller>
  </Skin>
);

/**
 * Only the height is fixed, so the width can follow the icon and the length of the count.
 */
const smallGoods = (
  <Skin height={40}>
    <Group height={40} layout={columns({ gap: 4, align: 'middle' })}>
      <Part is="ImageIcon" id="iconImg" width={30} height={30} />
      <Label id="iconLabel" style="text" />
    </Group>
  </Skin>
);

/**
 * The list is as wide as its rows, 424. Four rows with their gaps take 4 × 108 + 3 × 8 = 456 of
 * the height of 470; further ones have to be scrolled to.
 */
const rewards = (
  <Popup titleKey="godscript_29" width={452}>
    <RowList id="itemList" itemRenderer="ManualPopItem" gap={8} width={424} height={470} />
  </Popup>
);

/**
 * getBtn and getImg share the right side; ManualPopItem shows one of them at a time.
 */
const reward = (
  <Skin width={424} height={108}>
    <Card fill>{null}</Card>
    <Label id="titleLab" style="text" left={14} top={8} />
    <RowOfGoods id="itemGroup" itemRenderer="GoodsItemRenderer" left={14} top={34} />
    <Button id="getBtn" kind="smallPrimary" labelKey="104" right={14} verticalCenter={8} />
    <Label id="getImg" style="quiet" textKey="goal_claimed" right={20} verticalCenter={8} />
  </Skin>
);

/**
 * requireSelection keeps a tap on the selected river from clearing the selection. Two tiles of 210
 * and the gap of 12 take 432 of the width of 472.
 */
const rivers = (
  <Popup titleKey="script_river" width={472}>
    <List
      id="riverList"
      itemRenderer="RiverItem"
      requireSelection
      layout={tiles({ columns: 2, gap: 12, align: 'center' })}
    />
  </Popup>
);

/**
 * The dark rectangle lies behind the picture and shows through when RiverItem lowers the picture's
 * alpha. The lock, the border and the mark of the chosen river come after the clipped group, so
 * the picture can't cover them.
 */
const riverItem = (
  <Skin width={210} height={118}>
    <Group fill clipRadius={9}>
      <Rectangle fill color={0x0d141a} />
      <Image id="landImg" width={214} height={118} />
      <Group left={0} right={0} bottom={0} height={30}>
        <Rectangle fill color={0x17131a} fillAlpha={0.8} />
        <Label id="nameLab" style="text" bold horizontalCenter={0} verticalCenter={0} />
      </Group>
    </Group>
    <Image
      id="lockImg"
      source="goods_json.cell_lock_png"
      width={30}
      height={30}
      horizontalCenter={0}
      top={30}
    />
    <Rectangle fill radius={9} lineColor={color.edge} lineWidth={1.5} />
    <Chosen />
  </Skin>
);

/**
 * A key has to equal the name of the component that wears the skin; renaming a class means
 * renaming its key.
 */
export const skins: Record<string, SkinData> = {
  GodScriptFrame: frame,
  RiverModView: board,
  GodScriptTaskView: tasks,
  ManualView: manual,
  ManualAllView: overview,
  ManualAllItem: category,
  ManualOtherView: tasksOfCategory,
  ManualVoItem: smallGoods,
  ManualPopUi: rewards,
  ManualPopItem: reward,
  RiverModPopUi: rivers,
  RiverItem: riverItem,
};
