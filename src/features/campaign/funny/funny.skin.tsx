/*
 * Describes how the raid screens, popups and list rows look, as plain data without behaviour. Each
 * constant is one tree of parts, and `skins` at the end hands them out by name. The ids are the
 * handles by which code and tests reach a part, as in `currView.soloBtn`, so renaming one breaks
 * whoever asks for it. Lists name their rows through `itemRenderer`, and most of those rows have
 * their skin here too. Sizes are fixed numbers that depend on each other across constants.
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
  ToggleButton,
  tiles,
} from '#engine/skin/parts';
import { Card, color, Frame, familyColor, GALLERY, Popup, RowList } from '#widgets/look/index';

/**
 * Just the shell around the tabs: the three pages have skins of their own, `page`, `speed` and
 * `luck`.
 */
const frame = (
  <Frame
    family="battle"
    scene={{ view: 'stupa-banner-raids', hours: ['noon', 'dusk', 'dawn'] }}
    titleKey="raids_title"
    height={768}
    tabs
  />
);

/**
 * The blocks are placed by hand from top to bottom, so a higher one means moving all below it. The
 * bosses end at -6 + 146 = 140, where the tries begin; the trophies reach from 188 to 290, the
 * prizes from 300 to 412. Only the buttons hang on the bottom edge. The scroller reaches 6 beyond
 * the page on three sides, and the list's padding of 6 brings the first cell back in line with the
 * page.
 */
const page = (
  <Skin>
    <Scroller id="bossScroller" left={-6} right={-6} top={-6} height={146} vertical="off">
      <List
        id="bossList"
        itemRenderer="GalleryCell"
        requireSelection
        layout={columns({ gap: GALLERY.gap, padding: 6 })}
      />
    </Scroller>
    <Part is="TriesView" id="triesView" left={0} width={230} top={140} />
    <Group right={0} top={138} height={40} layout={columns({ gap: 8, align: 'middle' })}>
      <Button id="InvitationBtn" kind="pill" labelKey="raids_invites" />
      <Button id="supBtn" kind="pill" labelKey="revivie8" />
      <Button id="helpBtn" kind="round" label="?" />
    </Group>
    <Group left={0} right={0} top={188} height={102}>
      <Card fill />
      <Label style="gold" textKey="raids_speed" left={12} top={7} />
      <List
        id="awardGroup"
        itemRenderer="SpeedTrophyItem"
        layout={columns({ gap: 10 })}
        horizontalCenter={0}
        top={30}
      />
    </Group>
    <Group left={0} right={0} top={300} height={112}>
      <Card fill />
      <Label id="rewardLab" style="text" left={12} top={7} />
      <Group right={12} top={4} height={28} layout={columns({ gap: 4, align: 'middle' })}>
        <Label style="quiet" textKey="raids_double" />
        <Part is="NumberView" id="numView" width={20} height={28} />
      </Group>
      <Part is="PreviewList" id="itemGroup" left={10} right={10} top={34} />
    </Group>
    <Group
      left={0}
      right={0}
      bottom={0}
      height={62}
      layout={columns({ gap: 12, align: 'middle', justify: 'center' })}
    >
      <Button id="teamBtn" kind="plain" labelKey="funny_copy2" minWidth={150} />
      <Button id="soloBtn" kind="main" labelKey="213" />
    </Group>
  </Skin>
);

/**
 * The first group needs its own width and height because its children are placed by `left` and
 * `right` inside it. Both main buttons are part of the skin: creatBtn serves a player without a
 * team, startBtn one whose team is ready.
 */
const team = (
  <Popup family="battle" width={472}>
    <Group width={444} height={40}>
      <Part is="TriesView" id="triesView" left={0} width={230} top={0} />
      <Group right={0} top={0} height={40} layout={columns({ gap: 8, align: 'middle' })}>
        <Button id="InvitationBtn" kind="pill" labelKey="raids_invites" />
        <Button id="chatBtn" kind="pill" labelKey="seat_chat" />
      </Group>
    </Group>
    <Part is="TeamPanel" id="teamPanel" width={444} height={230} />
    <Button id="creatBtn" kind="main" labelKey="funny_copy2_1" />
    <Button id="startBtn" kind="main" labelKey="funny_copy4" />
  </Popup>
);

/**
 * The rows are 432 wide, the same as the skin `invite`. Three of them take 3 × 66 + 2 × 6 = 210 of
 * the 260, so a fourth shows in part and hints at more to scroll.
 */
const invites = (
  <Popup family="battle" titleKey="raids_invites" width={460}>
    <RowList
      id="teamList"
      itemRenderer="FunnyCopyInviteInfoItem"
      gap={6}
      width={432}
      height={260}
      emptyKey="campaign27"
    />
  </Popup>
);

/**
 * The name is held to one line of 200, so a long one can't run into the buttons. Refusing sits 112
 * from the right edge, which is all the room the other button has.
 */
const invite = (
  <Skin width={432} height={66}>
    <Card fill padding={[14, 6]}>
      <Label id="nameLab" style="text" left={0} top={2} width={200} maxLines={1} shrinks />
      <Label id="powerLab" style="gold" left={0} top={27} />
      <Label id="countLab" style="quiet" left={150} top={27} />
      <Button id="refuseBtn" kind="small" labelKey="raids_refuse" right={112} verticalCenter={0} />
      <Button id="acceptBtn" kind="smallPrimary" labelKey="seat_join" right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * The card of 92 leaves 10 above and 10 below its row of trophies, which are 72 high. The two
 * buttons switch between the rewards for solo play and for teams, the same two modes that
 * isRewardDue() knows.
 */
const speed = (
  <Skin>
    <Group left={0} right={0} top={0} height={92}>
      <Card fill />
      <List
        id="awardList"
        itemRenderer="FirstAwardItem"
        layout={columns({ gap: 14 })}
        horizontalCenter={0}
        top={10}
      />
    </Group>
    <Group left={0} right={0} top={104} layout={columns({ gap: 12, justify: 'center' })}>
      <ToggleButton id="singleBtn" kind="battleTab" labelKey="funny_copy1" minWidth={160} />
      <ToggleButton id="manyBtn" kind="battleTab" labelKey="funny_copy2" minWidth={160} />
    </Group>
    <RowList id="bagList" itemRenderer="FunnyCopyRankViewItem" virtual top={160} />
  </Skin>
);

/**
 * The labels of speedTrophy and firstAward are placed right below this height, at 45 and 49, and
 * have to move if it grows.
 */
const TROPHY = 44;

/**
 * Centred unless a `left` is given. The test is for undefined, so that 0 still counts as a
 * position, and just one of the two props is ever set, so they can't pull against each other.
 */
const Trophy = ({ left }: { left?: number }) => (
  <Image
    id="awardImg"
    width={TROPHY}
    height={TROPHY}
    top={0}
    {...(left === undefined ? { horizontalCenter: 0 } : { left })}
  />
);

/**
 * With the gap of 2 in trophyRow, one of these takes 32 of the width.
 */
const award = (
  <Skin width={30} height={30}>
    <Image id="awardImg" width={28} height={28} horizontalCenter={0} verticalCenter={0} />
  </Skin>
);

/**
 * At 68 high it fits the group on the page, where the list begins at 30 of 102.
 */
const speedTrophy = (
  <Skin width={92} height={68}>
    <Trophy />
    <Label id="timeLab" style="text" size={17} horizontalCenter={0} top={45} />
  </Skin>
);

const firstAward = (
  <Skin width={88} height={72}>
    <Trophy />
    <Label id="nameLab" style="text" size={16} horizontalCenter={0} top={49} />
  </Skin>
);

/**
 * The text has a fixed width and wraps, so a long one grows downwards and not beyond the popup.
 */
const awardShow = (
  <Popup family="battle" titleKey="raids_speed" close={false}>
    <Image id="awardImg" width={128} height={128} />
    <Label id="descLab" style="text" width={360} textAlign="center" wordWrap />
  </Popup>
);

/**
 * Rank and head, shared by both kinds of rows so that they stand in one line when the two lists
 * follow each other in `fastest`. It comes after the card in each row, or the card would cover it.
 */
const Fast = () => (
  <Group fill>
    <Label id="rankLab" style="gold" left={4} verticalCenter={0} width={34} textAlign="center" />
    <Part is="HeadCell" id="headCell" width={38} height={38} left={44} verticalCenter={0} />
  </Group>
);

/**
 * The card is 4 lower than the row, which makes the space between rows; that is why rankList has
 * no gap. The middle of the card is at 23 and that of the row at 25, hence the -2 of the labels.
 */
const fastRow = (
  <Skin width={436} height={50}>
    <Card left={0} right={0} top={0} height={46} />
    <Fast />
    <Label id="nameLab" style="text" left={94} verticalCenter={-2} />
    <Label id="vipLab" style="count" textColor={color.title} left={270} verticalCenter={-2} />
    <Label id="timeLab" style="quiet" right={14} verticalCenter={-2} />
  </Skin>
);

/**
 * rankImg takes the very place of rankLab in Fast, so a row should show one or the other. The
 * awards end 66 from the right edge, which leaves 52 for the time.
 */
const trophyRow = (
  <Skin width={436} height={58}>
    <Card left={0} right={0} top={0} height={54} />
    <Fast />
    <Image id="rankImg" width={34} height={34} left={4} verticalCenter={-2} />
    <Label id="nameLab" style="text" left={94} top={5} />
    <Label id="vipLab" style="count" textColor={color.title} left={94} top={30} />
    <List
      id="awardList"
      itemRenderer="FunnyCopyAwardItem"
      layout={columns({ gap: 2 })}
      right={66}
      verticalCenter={-2}
    />
    <Label id="timeLab" style="gold" right={14} verticalCenter={-2} />
  </Skin>
);

/**
 * Both lists share one scroller and so move as one. The player's own rank and time stand outside
 * it and stay in view however far the lists are scrolled.
 */
const fastest = (
  <Popup family="battle" width={470}>
    <Scroller width={440} height={510} horizontal="off">
      <Group layout={rows({ gap: 4 })}>
        <List id="trophyList" itemRenderer="FunnyCopyTrophyViewItem" layout={rows({ gap: 2 })} />
        <List id="rankList" itemRenderer="FunnyCopyFastRankItem" layout={rows({ gap: 0 })} />
      </Group>
    </Scroller>
    <Group width={430} height={26}>
      <Label id="myRankLab" style="gold" left={6} />
      <Label id="myTimeLab" style="text" right={6} />
    </Group>
  </Popup>
);

/**
 * Four cells of 100 with gaps of 4 make the grid 412 wide. Three rows need 3 × 88 + 2 × 4 = 272,
 * which fits into the card of 290 below the 8 at the top; a fourth would stick out.
 */
const luck = (
  <Skin>
    <Label style="gold" textKey="raids_great" left={0} top={0} />
    <Button id="refreshBtn" kind="pill" right={0} top={36} />
    <Part is="PreviewList" id="bigList" left={0} width={230} top={26} />
    <Group left={0} right={0} top={104} height={290}>
      <Card fill />
      <List
        id="awardList"
        itemRenderer="FunnyCopyLuckCell"
        layout={tiles({ columns: 4, gap: 4, align: 'center' })}
        horizontalCenter={0}
        top={8}
      />
    </Group>
    <Group
      left={0}
      right={0}
      bottom={0}
      height={92}
      layout={columns({ gap: 12, align: 'bottom', justify: 'center' })}
    >
      <Part is="DrawButton" id="oneBtn" />
      <Part is="DrawButton" id="tenBtn" />
    </Group>
  </Skin>
);

/**
 * The order is the order of drawing: the light lies behind the item, the crown over its upper left
 * corner. The crown takes no touches, so a tap on it reaches what lies beneath.
 */
const luckCell = (
  <Skin width={100} height={88}>
    <Rectangle
      id="lightRect"
      fill
      radius={8}
      color={familyColor.accent}
      fillAlpha={0.5}
      lineColor={0xffffff}
      lineWidth={2}
    />
    <Part is="BaseItemView" id="item" width={58} height={58} horizontalCenter={0} top={4} />
    <Image
      id="greatImg"
      source="icons/seat/crown.png"
      tint={color.title}
      width={24}
      height={24}
      left={8}
      top={0}
      touchEnabled={false}
    />
    <Label id="leftLab" style="quiet" size={15} horizontalCenter={0} top={65} />
  </Skin>
);

/**
 * The keys are the names of views and rows as used elsewhere, such as in `itemRenderer`. With
 * plain strings as keys, the type checker doesn't notice a misspelt one.
 */
export const skins: Record<string, SkinData> = {
  FunnyCopyFrame: frame,
  FunnyCopyView: page,
  FunnyCopyTeamPopui: team,
  FunnyCopyInviteInfoView: invites,
  FunnyCopyInviteInfoItem: invite,
  FunnyCopyRankView: speed,
  FunnyCopyAwardItem: award,
  SpeedTrophyItem: speedTrophy,
  FirstAwardItem: firstAward,
  FunnyCopyAwardShowView: awardShow,
  FunnyCopyFastRankItem: fastRow,
  FunnyCopyTrophyViewItem: trophyRow,
  FunnyCopyFastRankPopUi: fastest,
  FunnyCopyLuckView: luck,
  FunnyCopyLuckCell: luckCell,
};
