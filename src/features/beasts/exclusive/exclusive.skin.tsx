/*
 * Describes how the frames, views, rows and popups of the cards look, and exports them by name at
 * the end. The ids are the link to the code: a class declares a field such as cardList, and the
 * part with that id fills it. Parts without an id are mere decoration or layout. Sizes used in
 * several places are constants at the top, so that parts which touch each other stay in step.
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
import { SceneButtons } from '#widgets/growth/looks/index';
import {
  Card,
  Chosen,
  color,
  Empty,
  Frame,
  familyColor,
  Laurels,
  MainAction,
  OnShow,
  PageAreaLook,
  PlaceGround,
  Popup,
  RedDot,
  RowList,
  Showcase,
} from '#widgets/look/index';
import { SIGN_TABS, SignTabs, signTab } from '../signTab.tsx';

/**
 * Height of the scene in the frame. The buttons that lie on the scene get the same number, so both
 * change together.
 */
const LAND = 210;
/**
 * Common width of the contents of both popups, for raising a card and for its fans.
 */
const ROOM = 392;
/**
 * Four cards across take 4 * 105 + 3 * 8 + 2 * 6 = 456. That is the 444 of the rows in the other
 * views plus the 6 by which the scroller reaches out on either side, so a wider card would no
 * longer fit.
 */
const CARD = { width: 105, height: 128 } as const;
/**
 * Dark writing for the light paper of a saying, used for the card's name and its owner.
 */
const INK = 0x4a2f12;

/**
 * The group around the grade is named vipGroup in every use, so a skin can hold only one of these.
 * With onPaper a ground is drawn and the padding gives it room around the text; without it both
 * fall away.
 */
interface VipProps {
  /**
   * Has to match the field of the class that uses the skin: numView in ExclusiveView, vipView in
   * the rows.
   */
  id: string;
  /**
   * Scales the number directly and the word beside it by its font size, rounded to whole pixels:
   * 0.5 gives 13, 0.55 gives 14 and 0.7 gives 18.
   */
  scale: number;
  /** Light enough to need a ground of its own. */
  onPaper?: true;
}

/** A VIP grade, which code writes. */
const Vip = ({ id, scale, onPaper }: VipProps) => (
  <Group id="vipGroup">
    {onPaper && <Rectangle fill radius={8} color={color.card} />}
    <Group layout={columns({ gap: 3, align: 'middle', padding: onPaper && { left: 7, right: 7, top: 1 } })}>
      <Label text="VIP" style="count" size={Math.round(26 * scale)} textColor={0xe0a23c} />
      <Part is="NumberView" id={id} scaleX={scale} scaleY={scale} />
    </Group>
  </Group>
);

/**
 * viewGroup is an empty place for the view of the chosen tab and begins 10 below the tabs. The
 * entry buttons of the card view count back by the same distance, so that 10 is needed in both
 * places.
 */
const frame = (
  <Frame
    family="clan"
    scene={{ view: 'pavilion-willow-portraits', height: LAND }}
    titleKey="exclusive_group1"
    height={806}
  >
    <SignTabs id="groupList" itemRenderer="ExclusiveBtn" />
    <Group id="viewGroup" left={0} right={0} top={SIGN_TABS + 10} bottom={0} />
  </Frame>
);

/**
 * Height kept free for the details of the chosen card. The box itself is 102 - 6 = 96 high and
 * begins 66 + 2 = 68 above the bottom, so it ends at 164; the scroller stops at 170, which leaves
 * a gap of 6.
 */
const DETAILS = 102;
/**
 * Height kept free below the details for the raise button. The laurels for a card at its top use
 * the same room, which works because updateShow shows just one of the two.
 */
const ACTION = 66;

/**
 * The entry buttons belong to this view but lie above it on the scene. Their negative top climbs
 * over the gap of 10 and the tabs, then 50 more. They are labelled here, though the wear button
 * gets a new text whenever its card or looks change. upBtn has no text here because its wording
 * depends on the grade.
 */
const gather = (
  <Skin>
    <Scroller id="cardScroller" left={-6} right={-6} top={-6} bottom={DETAILS + ACTION + 2} horizontal="off">
      <List
        id="cardList"
        itemRenderer="ExclusiveItem"
        requireSelection
        layout={tiles({ columns: 4, gap: 8, padding: 6, virtual: true })}
      />
    </Scroller>
    <Card left={0} right={0} bottom={ACTION + 2} height={DETAILS - 6} padding={[8, 8]}>
      <Part is="GoodsItemView" id="headItem" verticalCenter={0} />
      <Group left={74} verticalCenter={0} layout={rows({ gap: 2 })}>
        <Label id="nameLab" style="gold" size={18} maxLines={1} shrinks maxWidth={190} />
        <Group layout={columns({ gap: 8, align: 'middle' })}>
          <Label id="nameTxt" style="text" size={16} />
          <Vip id="numView" scale={0.5} />
        </Group>
        <Part is="PowerView" id="fightView" />
      </Group>
      <Label
        id="attrLab"
        style="text"
        size={16}
        lineSpacing={4}
        right={8}
        verticalCenter={0}
        textAlign="right"
      />
    </Card>
    <MainAction id="upBtn" />
    <Laurels id="maxLab" horizontalCenter={0} bottom={22} />
    <Group left={0} top={-SIGN_TABS - 10 - 50}>
      <SceneButtons land={LAND}>
        <Button id="fansBtn" kind="entry" labelKey="exclusive_fans" />
        <Button id="welfareBtn" kind="entry" labelKey="exclusive_welfare" />
        <Button id="adornBtn" kind="entry" labelKey="exclusive_wear" />
      </SceneButtons>
    </Group>
  </Skin>
);

/**
 * The name band covers the bottom 27.5 of the card's 128 and ignores touches. A long name is
 * shrunk to 105 - 8 = 97 instead of running over the edge. lockImg and gradeGroup lie in the same
 * corner, so showing both at once would cover one with the other.
 */
const card = (
  <Skin width={CARD.width} height={CARD.height}>
    <OnShow id="groundRect" />
    <Part is="SubjectView" id="subjectView" x={CARD.width / 2} y={98} tall={84} broad={98} />
    <Group left={1.5} right={1.5} bottom={1.5} height={26} touchEnabled={false}>
      <Rectangle fill radius={8} round="bottom" color={0x17131a} fillAlpha={0.86} />
      <Label
        id="ownerLab"
        style="text"
        size={15}
        bold
        maxLines={1}
        shrinks
        maxWidth={CARD.width - 8}
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Group>
    <Group id="gradeGroup" left={4} top={4} height={22} minWidth={26}>
      <Rectangle fill radius={5} color={0x17131a} fillAlpha={0.8} />
      <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 5, right: 5 } })}>
        <Label id="gradeLab" style="button" size={16} />
      </Group>
    </Group>
    <Image id="lockImg" source="goods_json.cell_lock_png" width={22} height={22} left={5} top={5} />
    <Image id="wornImg" source="goods_json.cell_worn_png" width={22} height={22} right={5} bottom={30} />
    <Chosen />
    <RedDot id="redPointImg" />
  </Skin>
);

/**
 * The renderer is found by its name, which has to be the one that ExclusiveRankItem registers.
 */
const ranking = (
  <Skin>
    <RowList id="rankList" itemRenderer="ExclusiveRankItem" gap={8} />
    <Empty />
  </Skin>
);

/**
 * Place, portrait and names are measured from the left, the grade from the right, so a longer
 * grade grows towards the middle. Names and VIP grade sit in a row layout, which lets the grade
 * follow directly after a name of any length.
 */
const place = (
  <Skin width={444} height={84}>
    <PlaceGround />
    <Label
      id="placeLab"
      style="number"
      size={28}
      textColor={familyColor.accent}
      left={18}
      verticalCenter={0}
    />
    <Part is="SubjectView" id="subjectView" x={92} y={80} tall={74} broad={80} />
    <Group left={146} verticalCenter={0} layout={rows({ gap: 4 })}>
      <Group layout={columns({ gap: 8, align: 'middle' })}>
        <Label id="nameLab" style="heading" size={21} textColor={color.text} />
        <Vip id="vipView" scale={0.55} />
      </Group>
      <Label id="cardLab" style="quiet" size={16} />
    </Group>
    <Label id="gradeLab" style="gold" size={17} right={16} verticalCenter={0} />
  </Skin>
);

/**
 * The list reaches 6 beyond the view on both sides and at the top, and its padding of 6 brings the
 * rows back in line. That leaves room within the list for what is drawn at the edge of a row. A
 * selection is required because the scene shows the chosen card.
 */
const selfhood = (
  <Skin>
    <RowList
      id="cardList"
      itemRenderer="ExclusiveSelfhoodItem"
      requireSelection
      gap={12}
      padding={6}
      left={-6}
      right={-6}
      top={-6}
    />
    <Empty />
  </Skin>
);

/**
 * paperRect has an id because its line takes the colour of the card's quality; the width of the
 * line is fixed here. The saying is cut at two lines, since owner and buttons follow below it at
 * the bottom. The VIP grade needs onPaper on this light ground.
 */
const saying = (
  <Skin width={444} height={132}>
    <Rectangle id="paperRect" fill radius={8} color={0xfbf2d9} colorTo={0xe6d2a4} lineWidth={2.5} />
    <Label id="nameLab" style="heading" size={19} textColor={INK} left={18} top={12} />
    <Label id="gradeLab" style="text" size={16} textColor={0x8a5a2c} right={18} top={16} />
    <Label
      id="sayingLab"
      style="text"
      size={19}
      italic
      textColor={0x6b4a22}
      left={18}
      right={18}
      top={40}
      maxLines={2}
    />
    <Group left={18} bottom={14} layout={columns({ gap: 8, align: 'middle' })}>
      <Label id="ownerLab" style="text" size={17} bold textColor={INK} />
      <Vip id="vipView" scale={0.5} onPaper />
    </Group>
    <Group right={14} bottom={10} layout={columns({ gap: 8 })}>
      <Button id="fansBtn" kind="small" labelKey="exclusive_fans" />
      <Button id="upBtn" kind="smallPrimary" />
    </Group>
    <Chosen radius={8} />
  </Skin>
);

/**
 * The title is the text that upBtn carries once a card has a grade, so the popup has the same
 * heading for a first activation too.
 */
const raise = (
  <Popup titleKey="public103">
    <Showcase family="clan" view="pavilion-willow-portraits" width={ROOM} height={196}>
      <Image id="stepImg" width={34} height={34} left={10} top={10} />
    </Showcase>
    <Part is="GainsView" id="gainsView" />
    <Group layout={columns({ gap: 10, align: 'middle' })}>
      <Part is="GoodsItemView" id="costItem" />
      <Label id="costLab" style="button" size={20} />
    </Group>
    <Laurels id="maxLab" />
    <Part is="RaiseButton" id="upgradeBtn" kind="main" width={260} />
  </Popup>
);

/**
 * Two columns of text stand side by side with different sizes. Size and spacing add up to the same
 * in both, 18 + 5 = 23 and 16 + 7 = 23, which keeps their lines level. Whoever changes one of the
 * four numbers has to adjust another.
 */
const fans = (
  <Popup titleKey="exclusive_fans">
    <Label id="descLab" style="text" size={17} width={ROOM} textAlign="center" />
    <Group layout={columns({ gap: 8, align: 'middle' })}>
      <Label id="nameLab" style="heading" size={24} />
      <Vip id="vipView" scale={0.7} />
    </Group>
    <Card width={ROOM} padding={[14, 12]}>
      <Group left={0} right={0} layout={columns({ justify: 'center', gap: 40 })}>
        <Label id="attrLab" style="text" size={18} lineSpacing={5} />
        <Label id="oneLab" style="quiet" size={16} lineSpacing={7} />
      </Group>
    </Card>
    <Part is="PowerView" id="fightView" />
    <Label id="moreLab" style="quiet" size={16} width={ROOM} textAlign="center" lineSpacing={4} />
  </Popup>
);

/**
 * The frame sets only scene, title, height and tabs. Its class adds nothing to TabFrame either, so
 * what stands in the tabs is decided elsewhere.
 */
const shop = (
  <Frame
    family="shop"
    scene={{ view: 'tree-pavilion-painter', beast: 'crane', nameKey: 'exclusive_shop_title' }}
    titleKey="exclusive_shop_title"
    height={806}
    tabs
  />
);

/**
 * The hint at the top is fixed and the scroller begins 22 below the edge, so it does not scroll
 * away. Three goods across take 3 * 141 + 2 * 10 + 2 * 6 = 455. The list is virtual, so rows are
 * used again for other goods, and their draw has to write every part anew.
 */
const wares = (
  <Skin>
    <Label textKey="familylar14" style="quiet" size={16} horizontalCenter={0} />
    <Scroller left={-6} right={-6} top={22} bottom={0} horizontal="off">
      <List
        id="goodsList"
        itemRenderer="ExclusiveShopItem"
        layout={tiles({ columns: 3, gap: 10, padding: 6, virtual: true })}
      />
    </Scroller>
    <Empty />
  </Skin>
);

/** A portrait on its easel, and the price below. */
const ware = (
  <Skin width={141} height={216}>
    <OnShow bottom={44} />
    <Part is="SubjectView" id="subjectView" x={70} y={110} tall={92} roof={106} broad={126} />
    <Part is="GoodsItemView" id="itemView" width={44} height={44} left={5} top={5} />
    <Group left={1.5} right={1.5} top={112} height={60} touchEnabled={false}>
      <Rectangle fill radius={8} round="bottom" color={0x17131a} fillAlpha={0.9} />
      <Label
        id="ownerLab"
        style="text"
        size={16}
        bold
        maxLines={1}
        shrinks
        maxWidth={130}
        horizontalCenter={0}
        top={4}
      />
      <Label
        id="nameLab"
        style="quiet"
        size={14}
        maxLines={1}
        shrinks
        maxWidth={130}
        horizontalCenter={0}
        top={23}
      />
      <Label id="limitLab" style="gold" size={14} horizontalCenter={0} bottom={2} />
    </Group>
    <Button id="buyBtn" kind="gold" height={38} left={0} right={0} bottom={0} />
    <Part is="ImageIcon" id="moneyIcon" width={24} height={24} left={14} bottom={9} />
    <Label id="soldOutImg" style="quiet" size={17} horizontalCenter={0} bottom={10} />
  </Skin>
);

/**
 * No selection is required, unlike in the list of sayings: each bundle has its own button, and
 * nothing outside the row depends on a chosen one.
 */
const bundles = (
  <Skin>
    <RowList
      id="bundleList"
      itemRenderer="ExclusiveShopBItem"
      gap={8}
      padding={6}
      left={-6}
      right={-6}
      top={-6}
    />
    <Empty />
  </Skin>
);

/**
 * The title may be 258 wide from 172 on, so it ends at 430 of 444 and shrinks if it is longer.
 * buyBtn and boughtImg share the lower right corner: a purchase hides the button and shows the
 * mark.
 */
const bundle = (
  <Skin width={444} height={168}>
    <Rectangle fill radius={10} color={0x5a3a2a} colorTo={0x2a1d18} lineColor={color.edge} lineWidth={1.5} />
    <Part is="SubjectView" id="subjectView" x={82} y={156} tall={134} broad={150} />
    <Group left={172} top={10} layout={rows({ gap: 2 })}>
      <Label id="titleLab" style="heading" size={21} maxLines={1} shrinks maxWidth={258} />
      <Label id="timeLab" style="text" size={15} />
    </Group>
    <List id="goodsList" itemRenderer="GoodsItemRenderer" left={172} top={56} layout={columns({ gap: 8 })} />
    <Button id="buyBtn" kind="gold" right={12} bottom={7} height={38} />
    <Image id="boughtImg" source="goods_json.cell_worn_png" width={40} height={40} right={30} bottom={10} />
  </Skin>
);

/**
 * The keys are the names of the classes, and for rows also the names used as itemRenderer and in
 * registerPart. A class that is renamed needs its new name in all these places. ExclusiveBtn takes
 * the shared look of the sign tabs as it is.
 */
export const skins: Record<string, SkinData> = {
  ExclusiveFrame: frame,
  ExclusiveBtn: signTab,
  ExclusiveAllView: PageAreaLook('exclusive1', 'exclusive2'),
  ExclusiveView: gather,
  ExclusiveItem: card,
  ExclusiveRankView: ranking,
  ExclusiveRankItem: place,
  ExclusiveSelfhoodView: selfhood,
  ExclusiveSelfhoodItem: saying,
  ExclusivePopUi: raise,
  ExclusiveFansPopUi: fans,
  ExclusiveShopFrame: shop,
  ExclusiveShopView: wares,
  ExclusiveShopItem: ware,
  ExclusiveShopBView: bundles,
  ExclusiveShopBItem: bundle,
};
