/*
 * Lays out the screens of the halls as skins and hands them out by name in the table at the end.
 * Ids in the markup are the fields that the view classes declare, and the states reached and own
 * are those that the rows set as skinState, so a name can be changed only on both sides at once.
 * Small helpers build the skins that differ in a few values, such as the gift lists and the doors.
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
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { GiftParts } from '#widgets/gifts/index';
import {
  Card,
  color,
  Empty,
  Frame,
  familyColor,
  Laurels,
  MainAction,
  Popup,
  RedDot,
  RowList,
  RowOfGoods,
} from '#widgets/look/index';

/**
 * Width of the content, into which boxes go in pairs: 217 + 10 + 217 = 444.
 */
const WIDTH = 444;
/**
 * Shared by the diamond and the Wanba frame; the hall has its own, lower height.
 */
const HEIGHT = 726;

/**
 * The relic is that of the first tab; QQHallFrame sets it anew for the tab shown.
 */
const hall = (
  <Frame
    family="clan"
    scene={{ view: 'pagoda-lantern-gate-hall', hours: ['dawn', 'dusk', 'aurora'], relic: 'gate' }}
    titleKey="gamehall_title"
    height={640}
    tabs
  />
);

const diamond = (
  <Frame
    family="realm"
    scene={{
      view: 'crystal-peaks-blue',
      hours: ['aurora', 'frost', 'mist', 'dusk'],
      relic: 'blue-diamond',
      height: 250,
    }}
    titleKey="gamehall_diamond_title"
    height={HEIGHT}
    tabs="row"
  />
);

/** Gifts, all of them for members if there is a note that says so. */
const list = (row: PartProps<'List'>['itemRenderer'], note?: 'gamehall_members_only'): SkinData => (
  <Skin>
    {note && <Label textKey={note} style="text" horizontalCenter={0} top={2} />}
    <RowList
      id="itemList"
      itemRenderer={row}
      gap={8}
      padding={4}
      left={-4}
      right={-4}
      top={note ? 28 : 0}
      scrollerId="scroller"
    />
    <Empty />
  </Skin>
);

/**
 * One row for all three kinds of gift. The title ends at 18 + 150 = 168 and the goods begin at
 * 178; the right group begins at 444 - 12 - 110 = 322, which leaves 144 for the goods. Button and
 * taken label share that group because GiftRow shows just one of them at a time.
 */
const gift = (
  <Skin width={WIDTH} height={84}>
    <Card fill />
    <Rectangle
      width={5}
      left={0}
      top={10}
      bottom={10}
      radius={2.5}
      color={color.cardLine}
      states={{ reached: { color: familyColor.accent } }}
    />
    <Label id="titleTxt" style="text" left={18} width={150} verticalCenter={0} maxLines={2} />
    <RowOfGoods id="itemGroup" itemRenderer="GoodsItemRenderer" left={178} verticalCenter={0} />
    <Group right={12} width={110} top={0} bottom={0}>
      <Button id="getBtn" kind="smallPrimary" right={0} verticalCenter={0} minWidth={100} />
      <Label id="getImg" textKey="gift_taken" style="gold" right={10} verticalCenter={0} />
    </Group>
  </Skin>
);

/** A present of the hall, unpacked. */
const welcome = (
  <Skin width={WIDTH} height={320}>
    <Card width={WIDTH} height={220}>
      <Image source="relic/gift.png" width={170} height={170} left={24} verticalCenter={0} />
      <List
        id="goodsList"
        itemRenderer="GoodsNameRenderer"
        layout={columns({ gap: 16 })}
        left={210}
        verticalCenter={10}
      />
    </Card>
    <MainAction id="getBtn" />
    <Laurels id="getImg" textKey="gift_taken" horizontalCenter={0} bottom={24} />
  </Skin>
);

/**
 * At their least width the two buttons take 200 + 12 + 200 = 412 of the 444.
 */
const newDiamond = (
  <Skin>
    <Group width={WIDTH} layout={rows({ gap: 18, align: 'center' })}>
      <GiftParts descKey="gamehall_diamond_note" />
      <Group layout={columns({ gap: 12 })}>
        <Button id="buyBlueYearBtn" kind="gold" labelKey="gamehall_diamond_year" minWidth={200} />
        <Button id="buyBlueNormalBtn" kind="gold" labelKey="gamehall_diamond_month" minWidth={200} />
      </Group>
    </Group>
  </Skin>
);

/**
 * Two doors and the gap between them fill WIDTH, and two rows of them are 196 + 10 + 196 = 402
 * high.
 */
const DOOR = { width: 217, height: 196 };

/** A large button with the picture of what lies behind it. */
const door = (relic: string): SkinData => (
  <Skin {...DOOR}>
    <Rectangle
      fill
      radius={12}
      color={familyColor.accentShade}
      colorTo={familyColor.accentInk}
      gradient="out"
      lineColor={color.edge}
      lineWidth={1.5}
    />
    <Image source={`relic/${relic}.png`} width={128} height={128} horizontalCenter={0} top={12} />
    <Label id="labelDisplay" style="button" size={20} horizontalCenter={0} bottom={14} />
    <RedDot id="iconDisplay" />
  </Skin>
);

/**
 * BlueDiamondView gives dots to the first three only, and hides moreGiftBtn if there is no address
 * to open.
 */
const doors = (
  <Skin>
    <Group width={WIDTH} layout={tiles({ columns: 2, gap: 10 })}>
      <Button id="newGiftBtn" skinName={door('gift')} labelKey="gamehall_new" />
      <Button id="dayGiftBtn" skinName={door('calendar')} labelKey="gamehall_today" />
      <Button id="gradeGiftBtn" skinName={door('pagoda')} labelKey="gamehall_grow" />
      <Button id="moreGiftBtn" skinName={door('blue-diamond')} labelKey="gamehall_diamond_more" />
    </Group>
  </Skin>
);

/**
 * The picture gets its source from QQHallTip, and both tips are shown in this one size.
 */
const tip = (
  <Skin width={220} height={96}>
    <Image id="tipImg" width={220} height={96} />
  </Skin>
);

/**
 * The two columns need 4 + 217 + 10 + 217 + 4 = 452 with their padding, 8 more than WIDTH. The
 * scroller's -4 on the left and right makes up for that, so the boxes line up with the texts
 * above.
 */
const wanba = (
  <Frame
    family="festival"
    scene={{ view: 'dusk-lantern-pavilion-honours', relic: 'laurels', nameKey: 'gamehall_wanba_name' }}
    titleKey="gamehall_wanba_title"
    height={HEIGHT}
  >
    <Label id="descLab" style="text" width={WIDTH} textAlign="center" />
    <Group horizontalCenter={0} top={28} layout={columns({ gap: 10, align: 'middle' })}>
      <Label textKey="gamehall_wanba_level" style="quiet" />
      <Label id="vipLab" style="number" textColor={familyColor.accent} />
    </Group>
    <Scroller id="scroller" left={-4} right={-4} top={68} bottom={0} horizontal="off">
      <List id="itemList" itemRenderer="WanbaPriItem" layout={tiles({ columns: 2, gap: 10, padding: 4 })} />
    </Scroller>
  </Frame>
);

/** A box for each level. The player's own shines. */
const wanbaGift = (
  <Skin width={217} height={166}>
    <Card fill />
    <Rectangle
      fill
      radius={8}
      color={familyColor.accentShade}
      lineColor={familyColor.accent}
      lineWidth={2}
      showIn="own"
      touchEnabled={false}
    />
    <Group left={12} top={10} layout={columns({ gap: 6, align: 'middle' })}>
      <Label text="VIP" style="gold" />
      <Label id="vipLab" style="number" size={24} />
    </Group>
    <Label id="descLab" style="quiet" size={15} right={12} top={14} />
    <List
      id="dataGroup"
      itemRenderer="GoodsItemRenderer"
      layout={columns({ gap: 10 })}
      horizontalCenter={0}
      top={42}
    />
    <Button id="getBtn" kind="smallPrimary" horizontalCenter={0} bottom={8} minWidth={120} />
    <Laurels id="getImg" textKey="gift_taken" horizontalCenter={0} bottom={16} />
  </Skin>
);

const CODE = 220;

/**
 * The frame is only a shell: its content is the part AttentionRewardView, which has the skin
 * called code below.
 */
const follow = (
  <Frame
    family="companions"
    scene={{ view: 'mist-willow-bush-follow', beast: 'crane', nameKey: 'gamehall_follow_name' }}
    titleKey="gamehall_follow_title"
    layout={rows({ align: 'center' })}
  >
    <Part is="AttentionRewardView" />
  </Frame>
);

/**
 * The 24 beyond CODE leave a margin of 12 on each side of a centred picture, 244 in all.
 */
const Paper = ({ children }: { children: PartData }): PartData => (
  <Group width={CODE + 24} height={CODE + 24}>
    <Rectangle fill radius={12} color={0xfbf6e6} lineColor={color.edge} lineWidth={2} />
    {children}
  </Group>
);

/**
 * The skin has no layout of its own, so bgImg and codeGroup lie over each other, while the group
 * stacks its parts in rows.
 */
const code = (
  <Skin width={WIDTH}>
    <Image id="bgImg" width={WIDTH} height={420} />
    <Group id="codeGroup" width={WIDTH} layout={rows({ gap: 16, align: 'center' })}>
      <Paper>
        <Image id="codeImg" width={CODE} height={CODE} horizontalCenter={0} verticalCenter={0} />
      </Paper>
      <Label textKey="gamehall_follow_note" style="text" width={400} textAlign="center" />
      <List id="rewardData" itemRenderer="GoodsNameRenderer" layout={columns({ gap: 24 })} />
    </Group>
  </Skin>
);

/**
 * openFollow comes to this popup last, when the SDK has nothing to show and no code is found, so
 * the skin has no button that leads to one.
 */
const followReward = (
  <Popup family="companions" titleKey="gamehall_follow_title">
    <Image id="bgImg" width={388} height={200} />
    <Label textKey="gamehall_follow_ask" style="text" width={380} textAlign="center" />
    <List id="rewardData" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 14 })} />
  </Popup>
);

/**
 * For platforms that show a code themselves. Its picture has the id bgIcon, not bgImg as in the
 * skin above, so one can't stand in for the other.
 */
const followCode = (
  <Popup family="companions" titleKey="gamehall_follow_title">
    <Image id="bgIcon" width={388} height={200} />
    <Label textKey="gamehall_follow_ask" style="text" width={380} textAlign="center" />
    <List id="rewardData" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 14 })} />
    <Button id="sureBtn" kind="main" labelKey="gamehall_follow_show" minWidth={260} />
  </Popup>
);

/**
 * The keys are names that other places use too: the frames and popups in feature.ts, the
 * itemRenderer strings above and the part inside follow. The three gift rows share one skin, while
 * each list has its own, as it names its row.
 */
export const skins: Record<string, SkinData> = {
  QQHallFrame: hall,
  BlueDiamondFrame: diamond,
  QQHallGiftView: welcome,
  GrowGiftView: list('GrowGiftItem'),
  GradeGiftView: list('GradeGiftItem', 'gamehall_members_only'),
  DayGiftView: list('DayGiftItem', 'gamehall_members_only'),
  GrowGiftItem: gift,
  GradeGiftItem: gift,
  DayGiftItem: gift,
  NewPlayerGiftView: newDiamond,
  BlueDiamondView: doors,
  QQHallTip: tip,
  WanbaPriFrame: wanba,
  WanbaPriItem: wanbaGift,
  AttentionRewardFrame: follow,
  AttentionRewardView: code,
  AttentionRewardSyPopUi: followReward,
  AttentionRewardXMPopUi: followCode,
};
