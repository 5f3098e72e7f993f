/*
 * Describes how the rose feast looks: its frame, pages, list rows and popups. The ids are the
 * names by which the view classes reach their parts, so renaming one here breaks the field
 * declared there. Vip, Garden and Line are small builders shared by several skins. The last table
 * names each skin for the component that wears it, and drawing order follows the order of the
 * children.
 */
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
  type PartProps,
  Rectangle,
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
  MainAction,
  PlaceGround,
  PlaceMark,
  Popup,
  RowList,
  RowOfGoods,
  Showcase,
} from '#widgets/look/index';

/**
 * Shared by the pages and their rows, so that a row fills its list; the popups measure 452 outside
 * and 420 inside.
 */
const WIDTH = 444;
/**
 * Height of the picture strip on the ranking page, from which the lists below it are placed.
 */
const SHOW = 214;

const frame = <Frame family="festival" titleKey="charm_title" height={790} tabs />;

/** The VIP grade of somebody, on his head. */
const Vip = (place: PartProps<'Group'>): PartData => (
  <Group id="vipGroup" width={40} height={15} touchEnabled={false} touchChildren={false} {...place}>
    <Rectangle fill radius={7} color={color.card} fillAlpha={0.85} />
    <Label text="VIP" style="count" size={12} textColor={color.title} left={5} verticalCenter={0} />
    <Part is="NumberView" id="vipView" x={23} y={1} scaleX={0.5} scaleY={0.5} />
  </Group>
);

/**
 * The picture is larger than its strip: 472 against 444 leaves 14 over at either side, and y = 214
 * - 260 = -46 puts its lower edge on that of the strip. The clipped group cuts off the rest. The
 * fans start at 222 and the ranking at 294, which leaves 72 for a row of fans 62 high. The bottom
 * 70 are kept free for the main action.
 */
const ranking = (
  <Skin>
    <Group width={WIDTH} height={SHOW}>
      <Group fill clipRadius={10} touchEnabled={false}>
        <Part is="ImageIcon" id="bgImg" width={472} height={260} x={-14} y={SHOW - 260} />
      </Group>
      <Part is="FirstPlace" id="firstPlace" left={0} right={0} top={0} bottom={8} />
      <Group left={8} top={6} layout={columns({ gap: 6 })}>
        <Button id="clickImg" kind="entry" labelKey="charm_rewards" />
        <Button id="callUpBtn" kind="entry" labelKey="charm_call" />
        <Button id="lookBtn" kind="entry" labelKey="charm_records" />
      </Group>
    </Group>
    <List id="fansList" top={SHOW + 8} layout={columns({ gap: 8 })} />
    <RowList id="rankList" gap={6} virtual top={SHOW + 80} bottom={70} emptyKey="list_empty" />
    <MainAction id="sendBtn" labelKey="charm25">
      <Group layout={rows({ gap: 0 })}>
        <Label id="myRankLab" style="gold" size={16} maxLines={1} shrinks maxWidth={128} />
        <Label id="myValueLab" style="text" size={16} maxLines={1} shrinks maxWidth={128} />
        <Part is="TimeLabel" id="timeLab" style="quiet" size={14} maxLines={1} shrinks maxWidth={128} />
      </Group>
    </MainAction>
  </Skin>
);

/**
 * Two fans fill the page: 218 + 8 + 218 = 444. The grade comes after the head so that it is drawn
 * over it.
 */
const fan = (
  <Skin width={218} height={62}>
    <Card fill />
    <Part is="HeadCell" id="headCell" width={46} height={46} left={8} verticalCenter={0} />
    <Vip left={12} bottom={2} />
    <Label id="nameLab" style="text" size={17} left={64} top={10} width={150} lineSpacing={3} />
  </Skin>
);

/**
 * Laid out from the left without overlap: the mark ends at 48, the head spans 58 to 104 and the
 * name 116 to 326, which leaves the right end to the button. The name label also holds further
 * lines, such as the score that a vacant place asks for.
 */
const place = (
  <Skin width={WIDTH} height={62}>
    <Card fill />
    <PlaceMark size={40} left={8} />
    <Part is="HeadCell" id="headCell" width={46} height={46} left={58} verticalCenter={0} />
    <Vip left={62} bottom={2} />
    <Label id="nameLab" style="text" size={18} left={116} top={9} width={210} lineSpacing={3} />
    <Button id="roseBtn" kind="small" labelKey="charm_give" right={10} verticalCenter={0} />
  </Skin>
);

/** The name, the picture and the time left of an activity, over a garden of roses. */
const Garden = ({ children }: { children: PartChildren }): SkinData => (
  <Skin>
    <Showcase family="festival" view="gate-bush-roses" width={WIDTH} height={170} />
    <Group left={0} right={0} top={178} bottom={0}>
      {children}
    </Group>
  </Skin>
);

/**
 * The list stops 48 above the bottom: 40 for the card with the player's own standing and 8 between
 * them.
 */
const sending = (
  <Garden>
    <RowList id="rankList" gap={7} virtual bottom={48} emptyKey="list_empty" />
    <Card left={0} right={0} bottom={0} height={40} padding={[14, 0]}>
      <Label id="myRankLab" style="gold" verticalCenter={0} />
      <Label id="myScoreLab" style="text" right={0} verticalCenter={0} />
    </Card>
  </Garden>
);

/**
 * The bare button has no look of its own and lies over the name and the value, from 56 to 214, to
 * catch the tap; it must stay after the labels. The background lets touches through. In the vacant
 * state the name turns quiet.
 */
const sender = (
  <Skin width={WIDTH} height={80}>
    <PlaceGround />
    <Image id="bgImg" fill touchEnabled={false} />
    <PlaceMark size={46} left={8} />
    <Group left={64} verticalCenter={0} layout={rows({ gap: 3 })}>
      <Label id="nameLab" style="text" size={20} states={{ vacant: { textColor: color.quiet } }} />
      <Label id="valueLab" style="text" size={17} />
    </Group>
    <Button id="nameBtn" kind="bare" left={56} width={158} height={70} verticalCenter={0} />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" gap={8} right={10} verticalCenter={0} />
  </Skin>
);

/**
 * Sideways scrolling is off, as three columns share the width; the top 28 are left to the
 * description.
 */
const shop = (
  <Garden>
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
    <Scroller left={0} right={0} top={28} bottom={0} horizontal="off">
      <List id="bagList" itemRenderer="FunnyShopItem" layout={tiles({ columns: 3, gap: 0 })} />
    </Scroller>
  </Garden>
);

/**
 * The given properties are spread last, so a caller can override the defaults as well as set the
 * id. At most 170 wide, a line fits the card, which has 196 - 2 × 6 = 184 inside.
 */
const Line = (label: PartProps<'Label'>): PartData => (
  <Label style="text" size={17} maxLines={1} shrinks maxWidth={170} {...label} />
);

/** At the left who gets the roses, at the right how many. */
const giving = (
  <Popup titleKey="charm25" width={452}>
    <Label textKey="charm32" style="quiet" />
    <Group width={420} height={196}>
      <Card width={196} height={196} layout={rows({ gap: 2, align: 'center', padding: 6 })}>
        <Group width={64} height={64}>
          <Part is="HeadCell" id="headCell" width={54} height={54} horizontalCenter={0} top={2} />
          <Vip horizontalCenter={0} bottom={0} />
        </Group>
        <Line id="nameLab" />
        <Line id="familyLab" />
        <Line id="levelLab" />
        <Line id="capLab" />
        <Line id="rankLab" />
      </Card>
      <List id="choiceList" requireSelection right={0} layout={columns({ gap: 10 })} />
    </Group>
    <Group width={420} height={52}>
      <Label
        id="effectLab"
        style="text"
        width={420}
        textAlign="center"
        wordWrap
        lineSpacing={4}
        verticalCenter={0}
      />
      <Group id="buyGroup" fill>
        <Part is="CountPicker" id="countPicker" horizontalCenter={0} verticalCenter={0} />
      </Group>
    </Group>
    <Label id="ownLab" style="gold" />
    <Button id="sendBtn" kind="main" labelKey="wanbagift4" />
  </Popup>
);

/**
 * As tall as the card beside it in the giving popup. Two of them take 102 + 10 + 102 = 214 of the
 * 224 that the card leaves free.
 */
const choice = (
  <Skin width={102} height={196}>
    <Image id="bgImg" fill />
    <Part is="ImageIcon" id="flowerImg" width={88} height={88} horizontalCenter={0} top={38} />
    <Label id="countLab" style="number" horizontalCenter={0} bottom={14} />
    <Chosen />
  </Skin>
);

/**
 * Grows with its rewards up to 480, then scrolls: four rows take 4 × 112 + 3 × 8 = 472, so a fifth
 * no longer fits.
 */
const scores = (
  <Popup titleKey="dragoncraft12" width={452}>
    <Label id="descLab" style="gold" />
    <Scroller width={420} maxHeight={480} horizontal="off">
      <List id="scoreList" layout={rows({ gap: 8 })} />
    </Scroller>
  </Popup>
);

/**
 * The button and the claimed label share the lower right corner, so the renderer must show just
 * one of them at a time.
 */
const score = (
  <Skin width={420} height={112}>
    <Card fill />
    <Label id="titleLab" style="text" left={14} top={9} />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" gap={8} left={14} top={38} />
    <Button id="getBtn" kind="smallPrimary" labelKey="104" right={12} bottom={18} />
    <Label id="getImg" textKey="activity_claimed" style="quiet" right={22} bottom={28} />
  </Skin>
);

/**
 * The choices name their renderer here, while recordList gets its own from the popup's code. A
 * choice is required, since the popup fills the list by the chosen index.
 */
const records = (
  <Popup titleKey="charm_records" width={452}>
    <List
      id="choiceList"
      itemRenderer="ChoiceCell"
      requireSelection
      layout={columns({ gap: 10 })}
      height={36}
    />
    <RowList id="recordList" gap={6} virtual width={420} height={360} emptyKey="list_empty" />
  </Popup>
);

/**
 * The words shrink to stay within 246, ending at 258, and the time is set from the right, ending
 * 96 before the edge, so the button has that end to itself and hiding it moves nothing.
 */
const record = (
  <Skin width={420} height={54}>
    <Card fill />
    <Label id="wordsLab" style="text" left={12} maxLines={1} shrinks maxWidth={246} verticalCenter={0} />
    <Label id="timeLab" style="quiet" size={15} right={96} verticalCenter={0} />
    <Button id="roseBtn" kind="small" labelKey="charm_give" right={8} verticalCenter={0} />
  </Skin>
);

/**
 * A key has to match the component's name exactly. CharmRankEffect gets an empty skin, so whatever
 * it shows does not come from here.
 */
export const skins: Record<string, SkinData> = {
  CharmFrame: frame,
  CharmRankView: ranking,
  CharmRankFansItem: fan,
  CharmPlaceItem: place,
  CharmRankEffect: <Skin />,
  CharmSendView: sending,
  CharmSendRankItem: sender,
  CharmShopView: shop,
  CharmRankPopUi: giving,
  CharmRankSelectItem: choice,
  CharmScorePopUi: scores,
  CharmScoreItem: score,
  CharmRecordPopUi: records,
  CharmRecordItem: record,
};
