/*
 * Lays out the altar window, the shop popup and the four kinds of rows in their lists. The ids are
 * how the classes reach their parts, so an id and the field of that name must change together. The
 * itemRenderer strings likewise have to match the names registered in parts.ts. Visibility, texts
 * and dots that depend on the state are set by the classes, not here.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import {
  CardGround,
  Chosen,
  color,
  Empty,
  Frame,
  familyColor,
  GALLERY,
  MainAction,
  NameStrip,
  OnShow,
  Popup,
  RedDot,
  RowList,
} from '#widgets/look/index';

const SCENE = 330;
/**
 * Shared by the two panels that lie on the same spot and by the row beneath them, which starts at
 * 222 + 12 = 234. A change here moves all three together.
 */
const PANEL = 222;

/** Paper on which the family writes down what was brought. */
const PAPER = { color: 0xead9b0, colorTo: 0xcfb57f, lineColor: 0x7d5a2c, lineWidth: 1.5 } as const;
/**
 * Dark writing for labels on the light paper; the labels on the card ground of the members' panel
 * keep the colour of their style.
 */
const INK = 0x3a2415;

/**
 * The panels lineGroup and memberGroup overlap completely, and FamilyOfferFrame shows one of them
 * at a time. Each has its own change button, labelled with the name of the other panel. The group
 * around noneLab covers the list of lines and takes no touches, so that it doesn't get in the way
 * of scrolling. The label countLab gets a line spacing because its text is two lines, a caption
 * and the count.
 */
const altar = (
  <Frame
    family="clan"
    titleKey="offer_title"
    height={728}
    scene={{ view: 'dusk-lantern-gate-stupa-lantern-offerings', height: SCENE }}
  >
    <Group id="lineGroup" left={0} right={0} top={0} height={PANEL}>
      <Rectangle fill radius={8} {...PAPER} />
      <Label textKey="offer_lines" style="heading" size={20} textColor={INK} left={18} top={13} />
      <RowList
        id="lineList"
        itemRenderer="FamilyOfferInfoItemView"
        gap={6}
        left={18}
        right={14}
        top={48}
        bottom={8}
      />
      <Group left={18} right={14} top={48} bottom={8} touchEnabled={false}>
        <Label
          id="noneLab"
          textKey="offer_first"
          style="text"
          size={20}
          textColor={INK}
          horizontalCenter={0}
          verticalCenter={0}
        />
      </Group>
      <Button id="changeBtn" kind="small" labelKey="offer_members" right={10} top={8} />
    </Group>
    <Group id="memberGroup" left={0} right={0} top={0} height={PANEL}>
      <CardGround />
      <Label textKey="offer_members" style="heading" size={20} left={18} top={13} />
      <Scroller id="memberScroller" left={10} right={10} top={50} bottom={8} horizontal="off">
        <List
          id="memberList"
          itemRenderer="FamilyOfferMemberItem"
          layout={tiles({ columns: 2, gap: 8, padding: 2 })}
        />
      </Scroller>
      <Button id="changeBtn2" kind="small" labelKey="offer_lines" right={52} top={8} />
      <Button id="arrowBtn" kind="round" label="⌄" right={8} top={6} />
    </Group>
    <Group left={0} right={0} top={PANEL + 12} height={30} layout={columns({ gap: 12, align: 'middle' })}>
      <Button id="shopBtn" kind="small" labelKey="family_offer_8" minWidth={150} />
      <Label id="worthLab" style="gold" size={19} maxLines={1} shrinks maxWidth={270} />
    </Group>
    <MainAction id="offerBtn" labelKey="family_offer_3">
      <Label id="countLab" style="text" size={17} lineSpacing={3} textAlign="center" width={124} />
    </MainAction>
  </Frame>
);

/**
 * The text starts at 26, which leaves 8 beside the 18 wide sign, and may grow to 374. That ends at
 * 400 of 404, and a longer sentence shrinks instead of wrapping, as the row has height for one
 * line only.
 */
const line = (
  <Skin width={404} height={24}>
    <Image
      source="icons/sign/incense.png"
      width={18}
      height={18}
      left={0}
      verticalCenter={0}
      tint={0x8a5a2c}
    />
    <Label
      id="textLab"
      style="text"
      size={17}
      textColor={INK}
      left={26}
      verticalCenter={0}
      maxLines={1}
      shrinks
      maxWidth={374}
    />
  </Skin>
);

/**
 * The places add up tightly: the name runs from 54 to at most 138, and the sign begins at 204 - 42
 * - 24 = 138. A wider name would run under the sign. Two such rows with a gap of 8 and a padding
 * of 2 on both sides take 420.
 */
const member = (
  <Skin width={204} height={52}>
    <CardGround fillAlpha={0.7} />
    <Part
      is="HeadCell"
      id="headCell"
      width={40}
      height={40}
      left={6}
      verticalCenter={0}
      touchEnabled={false}
    />
    <Label
      id="nameLab"
      style="text"
      size={16}
      left={54}
      verticalCenter={0}
      maxLines={1}
      shrinks
      maxWidth={84}
    />
    <Image
      id="hasImg"
      source="icons/sign/incense.png"
      width={24}
      height={24}
      right={42}
      verticalCenter={0}
      tint={color.title}
    />
    <Button id="checkBtn" kind="round" label="›" right={2} verticalCenter={0} />
  </Skin>
);

/**
 * Three gallery cells and the two gaps between them. With cells of 100 and gaps of 10 this would
 * be 320, and the popup 356 wide.
 */
const ROOM = 3 * GALLERY.width + 2 * GALLERY.gap;

/**
 * The scroller of the goods reaches 6 beyond the room at the left, right and top, and its list has
 * a padding of 6, so the cells still line up with the room while whatever sticks out at their
 * edges isn't cut off. Both lists require a selection, which suits the code behind them, as it
 * works from selectedIndex. The tabs' scroller is inset by 26 to leave space for the arrows. The
 * label goodsNameLab stands outside costGround because it stays when the price is hidden.
 */
const shop = (
  <Popup titleKey="family_offer_8" width={ROOM + 36}>
    <Group width={ROOM} height={46}>
      <Scroller id="tabScroller" left={26} right={26} top={0} height={46} vertical="off">
        <List
          id="tabList"
          itemRenderer="FamilyOfferTotalItem"
          requireSelection
          layout={columns({ gap: 8, padding: { top: 7, left: 5, right: 8 } })}
        />
      </Scroller>
      <Button id="leftBtn" kind="round" label="‹" left={-10} verticalCenter={0} />
      <Button id="rightBtn" kind="round" label="›" right={-10} verticalCenter={0} />
    </Group>
    <Group width={ROOM} height={292}>
      <Scroller left={-6} right={-6} top={-6} bottom={0} horizontal="off">
        <List
          id="goodsList"
          itemRenderer="FamilyOfferShopGoodsItem"
          requireSelection
          layout={tiles({ columns: 3, gap: GALLERY.gap, padding: 6 })}
        />
      </Scroller>
      <Empty />
    </Group>
    <Group width={ROOM} height={74}>
      <Rectangle fill radius={8} {...PAPER} />
      <Group id="costGround" left={10} verticalCenter={0} width={54} height={54}>
        <Rectangle fill radius={27} color={familyColor.accentShade} lineColor={0x7d5a2c} lineWidth={1.5} />
        <Part is="ImageIcon" id="goodsImg" width={40} height={40} horizontalCenter={0} verticalCenter={0} />
      </Group>
      <Group left={76} verticalCenter={0} layout={rows({ gap: 4 })}>
        <Label
          id="goodsNameLab"
          style="text"
          size={19}
          bold
          textColor={INK}
          maxLines={1}
          shrinks
          maxWidth={210}
        />
        <Group height={26} layout={columns({ gap: 6, align: 'middle' })}>
          <Part is="ImageIcon" id="costImg" width={24} height={24} />
          <Label id="needLab" style="number" size={20} />
        </Group>
      </Group>
      <Button
        id="chooseBtn"
        kind="primary"
        labelKey="southrelic7"
        right={10}
        verticalCenter={0}
        minWidth={130}
      />
    </Group>
  </Popup>
);

/**
 * Has no fixed width: the label and its padding of 12 on each side set it, but never below 56. A
 * label of 50 makes a tab of 74, one of 20 still gets 56.
 */
const tab = (
  <Skin height={32} minWidth={56}>
    <CardGround fillAlpha={0.7} />
    <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 12, right: 12 } })}>
      <Label id="nameLab" style="text" size={17} />
    </Group>
    <Chosen radius={8} />
    <RedDot id="dotImg" />
  </Skin>
);

/**
 * FamilyOfferShopGoodsItem declares no parts of its own, so these ids serve its base class
 * GalleryCell. The group gradeGroup shows coins beside the number, because lookOf hands over the
 * tribute price as the grade. The images lockImg and wornImg are given no source here.
 */
const ware = (
  <Skin width={GALLERY.width} height={GALLERY.height}>
    <OnShow id="groundRect" />
    <Part is="SubjectView" id="subjectView" x={GALLERY.width / 2} y={101} tall={70} broad={110} />
    <NameStrip />
    <Group id="gradeGroup" left={5} top={5} height={26} minWidth={52}>
      <Rectangle fill radius={13} color={0x17131a} fillAlpha={0.8} />
      <Group fill layout={columns({ gap: 4, align: 'middle', padding: { left: 6, right: 9 } })}>
        <Image source="icons/coins-pile.png" width={20} height={20} />
        <Label id="gradeLab" style="button" size={18} />
      </Group>
    </Group>
    <Image id="lockImg" width={24} height={24} />
    <Image id="wornImg" width={24} height={24} />
    <Chosen />
    <RedDot id="redPointImg" />
  </Skin>
);

/**
 * Each key is the name of the class that wears the skin. For the rows it is also the name under
 * which parts.ts registers them, so a renamed class needs its key changed as well.
 */
export const skins: Record<string, SkinData> = {
  FamilyOfferFrame: altar,
  FamilyOfferInfoItemView: line,
  FamilyOfferMemberItem: member,
  FamilyOfferShopPopui: shop,
  FamilyOfferTotalItem: tab,
  FamilyOfferShopGoodsItem: ware,
};
