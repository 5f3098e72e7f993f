/*
 * Lays out the recharge and VIP screens, their pop-ups and their list rows as skin data, without
 * behaviour. The map at the end files each layout under a name. A list names its row by that same
 * string, so the two must agree. Ids are how code reaches a part: the tests read vipGradeView1 or
 * gpTxt straight off a view. Text without a textKey or labelKey is filled in from code. Several
 * sizes depend on each other, above all on WIDTH and SUM, so a change to one number has to be
 * followed through its rows.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartData,
  type PartProps,
  ProgressBar,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { GradeAction } from '#widgets/gifts/index';
import {
  Card,
  CardGround,
  color,
  Frame,
  familyColor,
  GoodsGround,
  Laurels,
  MainAction,
  Popup,
  RedDot,
  RowList,
} from '#widgets/look/index';

/**
 * Inner width that cards and rows are reckoned from. Four tiles of 105 with three gaps of 8 fill
 * it exactly: 420 + 24 = 444. A row in a card with 14 of padding on either side gets 444 - 28 =
 * 416.
 */
const WIDTH = 444;

/**
 * Draws only the surroundings and the tabs; the pages have skins of their own, which the map below
 * files separately.
 */
const frame = (
  <Frame
    family="realm"
    scene={{
      view: 'pagoda-gate-crystal-treasury',
      hours: ['frost', 'aurora', 'dusk', 'dawn'],
      relic: 'strongbox',
    }}
    titleKey="recharge_title"
    height={772}
    tabs
  />
);

/** A coin with a VIP grade in it. */
const Medal = ({ id, ...place }: PartProps<'Group'> & { id: string }): PartData => (
  <Group width={64} height={64} {...place}>
    <Rectangle fill radius={32} color={0xf3cf7c} colorTo={0x9a6a22} lineColor={0xfff0c8} lineWidth={2} />
    <Rectangle left={6} right={6} top={6} bottom={6} radius={26} color={0x6b4310} colorTo={0x3a2408} />
    <Label id={id} style="number" textColor={0xffe7a8} horizontalCenter={0} verticalCenter={0} />
  </Group>
);

/**
 * Height of the card for the day's gift before the 26 by which its gift column is moved down under
 * the heading: 112 + 26 = 138.
 */
const DAYS = 112;

/**
 * Parts that exclude each other share a place here. descGroup and maxImg both start at the top
 * beside the medal, and at the top grade descGroup is hidden. emptyLab lies centred over the tile
 * list. The list area is 292 high, so two rows of tiles fit (140 + 8 + 140 = 288) and further ones
 * scroll. In the day card, 420 remains inside the padding, of which the gift column takes 100 and
 * the step bar 300, leaving 20 between them.
 */
const recharge = (
  <Skin>
    <Group layout={rows({ gap: 12 })} width={WIDTH}>
      <Card width={WIDTH} height={84} padding={[12, 10]}>
        <Medal id="vipGradeView1" />
        <Group left={80} right={0} top={4}>
          <Group id="descGroup" layout={columns({ gap: 6, align: 'middle' })}>
            <Label id="needGoldView" style="number" size={24} textColor={familyColor.accent} />
            <Label id="descImg" textKey="recharge_more" style="text" />
            <Label id="levelupView" style="number" size={24} />
          </Group>
          <Label id="maxImg" textKey="vip_top" style="gold" />
          <ProgressBar id="gpProgBar" kind="gold" left={0} right={0} top={34} />
          <Label id="gpTxt" style="quiet" size={15} right={0} top={8} />
        </Group>
      </Card>
      <Group width={WIDTH} height={292}>
        <Scroller id="buygoldScroller" fill horizontal="off">
          <List id="buygoldList" itemRenderer="RechargeItem" layout={tiles({ columns: 4, gap: 8 })} />
        </Scroller>
        <Label
          id="emptyLab"
          textKey="indulge22_1"
          style="text"
          width={320}
          textAlign="center"
          horizontalCenter={0}
          verticalCenter={0}
        />
      </Group>
      <Card width={WIDTH} height={DAYS + 26} padding={[12, 8]}>
        <Label textKey="recharge_day_gift" style="quiet" size={15} />
        <Group left={0} top={26} width={100} layout={rows({ gap: 4, align: 'center' })}>
          <List
            id="todayList"
            itemRenderer="GoodsItemRenderer"
            layout={columns({ gap: 4 })}
            scaleX={0.78}
            scaleY={0.78}
          />
          <Button id="todayBtn" labelKey="104" kind="small" width={92} />
        </Group>
        <Part is="StepBar" id="dayBar" right={0} top={28} width={300} />
      </Card>
    </Group>
  </Skin>
);

/**
 * The bare button comes last and fills the tile, so it lies over picture and price and a tap
 * anywhere on the tile buys. From top to bottom, the picture ends at 76, the amount starts at 78
 * and the price strip runs from 103 to 133.
 */
const tile = (
  <Skin width={105} height={140}>
    <GoodsGround quality={5} radius={10} />
    <Image id="jadeImg" width={70} height={70} horizontalCenter={0} top={6} touchEnabled={false} />
    <Group horizontalCenter={0} top={78} layout={columns({ gap: 4, align: 'middle' })}>
      <Image source="game_json.icon_jade_png" width={18} height={18} />
      <Label id="jadeLab" style="button" size={18} />
    </Group>
    <Group left={8} right={8} bottom={7} height={30}>
      <Rectangle fill radius={7} color={0xd9a441} colorTo={0x9a6a22} lineColor={0xf4dba4} />
      <Label
        id="priceLab"
        style="button"
        size={18}
        textColor={0xfff6e2}
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Group>
    <Button id="buyBtn" kind="bare" fill />
  </Skin>
);

/** A thing that the grade allows, behind its mark. */
const Line = ({ place }: { place: 1 | 2 | 3 }): PartData => (
  <Group height={30} width={WIDTH - 28}>
    <Rectangle
      id={`img${place}`}
      width={11}
      height={11}
      radius={3}
      left={6}
      color={0xf3cf7c}
      colorTo={0x9a6a22}
      verticalCenter={0}
    />
    <Label id={`lab${place}`} style="text" left={30} verticalCenter={0} width={380} maxLines={1} />
  </Group>
);

/**
 * The middle card is pinned at both ends and takes whatever height is left. The gift group below
 * reaches 72 + 126 = 198 from the bottom and the card stops at 208, so 10 stays free; a taller
 * gift group needs a larger bottom here. The three fixed lines and vipDescList share one scroller,
 * so they move together however many rows the list gets.
 */
const honours = (
  <Skin>
    <Group horizontalCenter={0} width={430} layout={rows({ gap: 3, align: 'center' })}>
      <Label id="descTxt" style="text" width={430} textAlign="center" maxLines={2} />
      <ProgressBar id="vipGpBar" kind="gold" width={300} />
      <Label id="vipGpTxt" style="quiet" size={15} />
    </Group>
    <Button id="preGradeBtn" kind="round" label="‹" left={0} top={80} />
    <Button id="nextGradeBtn" kind="round" label="›" right={0} top={80} />
    <Label id="vipGradeView" style="title" size={34} horizontalCenter={0} top={78} />
    <Card left={0} right={0} top={126} bottom={208} padding={[14, 10]}>
      <Scroller fill horizontal="off">
        <Group layout={rows({ gap: 2 })}>
          <Line place={1} />
          <Line place={2} />
          <Line place={3} />
          <List id="vipDescList" itemRenderer="VipUpItem" layout={rows({ gap: 2 })} />
        </Group>
      </Scroller>
    </Card>
    <Group left={0} right={0} bottom={72} height={126}>
      <Label textKey="vip_gift" style="gold" left={4} top={8} />
      <Button id="seeBtn" kind="small" labelKey="vip_see" right={0} top={0} />
      <List
        id="rewardGroup"
        itemRenderer="GoodsItemRenderer"
        layout={columns({ gap: 14 })}
        horizontalCenter={0}
        top={50}
      />
    </Group>
    <GradeAction go="recharge_go" />
  </Skin>
);

/**
 * Has the same size and the same text column as Line, so that rows of vipDescList continue the
 * three fixed lines above them without a step. The text ends at 30 + 380 = 410 of 416.
 */
const line = (
  <Skin width={WIDTH - 28} height={30}>
    <Rectangle width={5} height={5} radius={2.5} left={8} color={color.quiet} verticalCenter={0} />
    <Label id="dexcLab" style="text" left={30} verticalCenter={0} width={380} maxLines={1} />
  </Skin>
);

/**
 * Shared by the row and by the page around it: the card beside the list starts at 158 + 8 = 166.
 * Four sums, as many as the activity has bags, take 4 × 110 + 3 × 8 = 464 in height.
 */
const SUM = { width: 158, height: 110, gap: 8 };

/** The sums one under the other, and beside them what the chosen one brings. */
const today = (
  <Skin>
    <List id="bagList" itemRenderer="TodayTotalItem" layout={rows({ gap: SUM.gap })} />
    <Card
      left={SUM.width + SUM.gap}
      right={0}
      top={0}
      bottom={84}
      layout={rows({ gap: 18, align: 'center', justify: 'middle' })}
    >
      <Image source="relic/gift.png" width={120} height={120} touchEnabled={false} />
      <Group width={240} height={96}>
        <List
          id="goodsList"
          itemRenderer="GoodsItemRenderer"
          layout={columns({ gap: 14 })}
          scaleX={1.5}
          scaleY={1.5}
          x={16}
        />
      </Group>
      <ProgressBar id="proBar" kind="gold" width={220} />
      <Label id="proLab" style="text" />
    </Card>
    <MainAction id="getBtn" />
    <Laurels id="getImg" textKey="gift_taken" horizontalCenter={0} bottom={20} />
  </Skin>
);

/**
 * Order matters: the mark of the chosen row covers the card but stays under the text and the red
 * dot. It takes no touches, so that a tap still reaches the row.
 */
const sum = (
  <Skin width={SUM.width} height={SUM.height}>
    <Card fill />
    <Rectangle
      id="selectImg"
      fill
      radius={8}
      color={familyColor.accentShade}
      lineColor={familyColor.accent}
      lineWidth={2}
      touchEnabled={false}
    />
    <Label
      id="pointLabel"
      style="text"
      width={130}
      textAlign="center"
      horizontalCenter={0}
      verticalCenter={0}
    />
    <RedDot id="redImg" right={2} top={2} />
  </Skin>
);

/**
 * A frame apart from that of recharging, with its own title and scene, and 60 lower.
 */
const early = (
  <Frame
    family="realm"
    scene={{ view: 'gate-stupa-early', hours: ['noon', 'dusk'], relic: 'key', nameKey: 'vip_early_name' }}
    titleKey="vip_early_title"
    height={712}
    tabs
  />
);

/**
 * The rows must touch, because each draws its own piece of the road from top to bottom and a gap
 * would break it. The space between cards comes from the 10 left free under entryGroup instead.
 * The medal is raised by 5, half of that, to stay level with the middle of the card.
 */
const earlyList = (
  <Skin>
    <RowList id="gradeList" itemRenderer="VipOpenItemView" gap={0} scrollerId="gradeScroller" />
  </Skin>
);

/** The medals lie on a road, and beside each stands what it opens. */
const earlyGrade = (
  <Skin width={WIDTH}>
    <Rectangle left={34} width={4} top={0} bottom={0} color={color.edge} />
    <Medal id="numView" left={4} verticalCenter={-5} />
    <Group id="entryGroup" left={78} right={0} top={0} bottom={10}>
      <CardGround states={{ selected: { lineColor: familyColor.accent, lineWidth: 2 } }} />
      <List id="entryList" itemRenderer="VipOpenSmallItemView" top={4} layout={rows()} />
    </Group>
  </Skin>
);

/**
 * Fills the column beside the road: entryGroup starts at 78, so 444 - 78 = 366 is left. Both
 * places must use the same 78.
 */
const earlyEntry = (
  <Skin width={WIDTH - 78} height={60}>
    <Part is="ImageIcon" id="imageIcon" width={46} height={46} left={12} verticalCenter={0} />
    <Group left={72} verticalCenter={0} layout={rows({ gap: 1 })}>
      <Label id="vipLab" style="text" bold />
      <Label id="limitLab" style="quiet" size={15} />
    </Group>
  </Skin>
);

/**
 * The bare button is the last child of the card and fills it, so the whole row answers a tap, and
 * not just the number in it.
 */
const guide = (
  <Popup family="realm" titleKey="recharge_guide_title">
    <Label id="noteLab" style="text" width={370} textAlign="center" />
    <Button id="copyBtn" labelKey="rechargeguide1" kind="primary" />
    <Card width={380} height={64} padding={[14, 0]}>
      <Label textKey="recharge_guide_who" style="quiet" verticalCenter={0} />
      <Label id="qqLab" style="gold" right={0} verticalCenter={0} />
      <Button id="qqBtn" kind="bare" fill />
    </Card>
  </Popup>
);

/**
 * The text is exactly as wide as its scroller and wraps, so a long one scrolls upwards within the
 * 48 and never sideways.
 */
const tip = (
  <Popup family="realm" titleKey="5">
    <Scroller id="contentScroller" width={370} height={48} horizontal="off">
      <Label id="contextLab" textKey="rechargeguide6" style="text" width={370} textAlign="center" />
    </Scroller>
    <Button id="yesBtn" labelKey="7" kind="primary" />
  </Popup>
);

/**
 * Ids need to be unique only within one skin: goodsList also stands in the page of the day's sums.
 * The tests recognise this pop-up by receiveBtn.
 */
const welcome = (
  <Popup family="realm" titleKey="vip_welcome_title">
    <Label style="text" textKey="vip_welcome" width={360} textAlign="center" />
    <List
      id="goodsList"
      itemRenderer="GoodsItemRenderer"
      layout={tiles({ columns: 4, gap: 14, align: 'center' })}
    />
    <Button id="receiveBtn" kind="primary" labelKey="104" />
    <Label style="quiet" textKey="vip_welcome_left" />
  </Popup>
);

/**
 * The keys are looked up as strings, so a misspelt one is not caught by the type, which accepts
 * any name.
 */
export const skins: Record<string, SkinData> = {
  VipFrame: frame,
  RechargeView: recharge,
  RechargeItem: tile,
  VipView: honours,
  VipUpItem: line,
  TodayTotalView: today,
  TodayTotalItem: sum,
  VipOpenFrame: early,
  VipOpenView: earlyList,
  VipOpenItemView: earlyGrade,
  VipOpenSmallItemView: earlyEntry,
  RechargeGuideFrame: guide,
  QQIosTipPopUi: tip,
  NewComerGetVipPopui: welcome,
};
