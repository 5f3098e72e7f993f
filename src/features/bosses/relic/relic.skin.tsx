/*
 * Lays out the relic's windows and rows as data, without any behaviour. `depth` builds both boss
 * windows from one layout, the other constants are single skins, and `skins` at the end assigns
 * each to the name of the class that wears it. The ids are the link to the code: views and tests
 * reach the elements through them. Several elements deliberately share a place, so the code that
 * fills a skin has to decide which of them is visible.
 */
import { BonusStrip, StrikersLook } from '#activities/called/index';
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  ProgressBar,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import {
  Card,
  DarkPlate,
  type FamilyName,
  Frame,
  PlaceGround,
  Popup,
  RowList,
  Showcase,
  Veil,
} from '#widgets/look/index';

/**
 * Width of a boss row and of the shop's action area, which fits inside the shop popup of 472.
 */
const WIDTH = 444;
/**
 * Height of the scene at the top. What lies below is placed from it: the bonus strip begins at 214
 * + 8 = 222.
 */
const SCENE = 214;
/**
 * Room kept for the bonus strip. It ends at 222 + 72 = 294, and the list begins at 214 + 72 + 16 =
 * 302, which leaves a gap of 8 on either side of the strip.
 */
const STRIP = 72;
/**
 * Space that the list leaves free at the bottom. The group there is 8 lower than this, 120 in all,
 * so the last row never touches it.
 */
const FOOT = 128;

/**
 * The points in which the two boss windows differ. Everything else in `depth` applies to both, so
 * a change there shows in both windows.
 */
interface Depth {
  titleKey: 'relic_title' | 'relic_higher';
  /** Whose land it is, and what stands there. */
  land: FamilyName;
  view: string;
  /**
   * Name of the row class for the list. It has to be registered in `parts.ts`, since the list
   * finds it by this string.
   */
  item: 'SouthRelicBossItem' | 'SouthRelicHigherItem';
}

/** Water, and whoever a light brings up from it. */
const depth = ({ titleKey, land, view, item }: Depth): SkinData => (
  <Frame family="battle" titleKey={titleKey} height={812}>
    <Showcase family={land} view={view} height={SCENE} top={0}>
      <Label id="funnyTimeLab" style="text" left={14} top={12} stroke={3} strokeColor={0x17121f} />
      <Group right={8} top={6} layout={columns({ gap: 6, align: 'middle' })}>
        <Button id="rankBtn" kind="pill" labelKey="familyghost35" />
        <Group id="haveGroup1" layout={columns({ gap: 6, align: 'middle', padding: { left: 8 } })}>
          <DarkPlate fill radius={18} lineWidth={1} includeInLayout={false} />
          <Part is="ImageIcon" id="icon1" width={26} height={26} />
          <Label id="haveLab1" style="number" size={20} stroke={3} strokeColor={0x17121f} />
          <Button id="exchangeBtn" kind="pill" labelKey="southrelic19" />
        </Group>
        <Button id="explainBtn" kind="round" label="?" />
      </Group>
    </Showcase>
    <BonusStrip star="SouthRelicStarItem" top={SCENE + 8} />
    <RowList
      id="bossList"
      itemRenderer={item}
      gap={8}
      virtual
      top={SCENE + STRIP + 16}
      bottom={FOOT}
      emptyKey="relic_quiet"
    />
    <Group left={0} right={0} bottom={0} height={FOOT - 8}>
      <Label id="timeLab" style="text" left={4} top={6} />
      <Label id="recoverLab" style="quiet" left={190} top={8} />
      <Button id="addBtn" kind="round" label="+" right={0} top={-4} />
      <Label id="rewardLab" style="quiet" left={4} top={30} />
      <Label id="helpLab" style="quiet" right={48} top={30} maxLines={1} shrinks maxWidth={200} />
      <Group id="haveGroup" left={4} bottom={10} layout={columns({ gap: 8, align: 'middle' })}>
        <Part is="ImageIcon" id="image1" width={40} height={40} />
        <Label id="haveLab" style="number" size={20} />
      </Group>
      <Button id="summonBtn" kind="main" labelKey="southrelic20" left={130} right={0} bottom={0} />
      <Button id="helpBtn" kind="main" labelKey="southrelic21" left={52} right={52} bottom={0} />
    </Group>
  </Frame>
);

/**
 * `challengeBtn`, `helpBtn` and `getBtn` lie on exactly the same spot, so a row should show one of
 * them at a time. The life bar in `bossGroup` and the `rewardList` overlap as well: one belongs to
 * a boss who still stands, the other to what he leaves.
 */
const boss = (
  <Skin width={WIDTH} height={104}>
    <Card fill />
    <Part is="SubjectView" id="bossIcon" tall={84} broad={96} x={58} y={96} />
    <Label id="levelLab" style="heading" size={19} left={116} top={8} maxLines={1} shrinks maxWidth={184} />
    <Label id="nameLab" style="quiet" size={15} left={116} top={32} maxLines={1} shrinks maxWidth={200} />
    <Group id="bossGroup" left={116} top={56} width={196} height={40}>
      <ProgressBar id="proBar" kind="life" left={0} right={42} top={0} />
      <Label id="proLab" style="count" size={15} right={0} top={-4} />
    </Group>
    <List
      id="rewardList"
      itemRenderer="SouthRelicGoodItemRenderer"
      left={116}
      top={52}
      layout={columns({ gap: 5 })}
    />
    <Label id="lastTimeLab" style="quiet" size={15} left={116} bottom={6} maxLines={1} />
    <Button id="rankLab" kind="pill" labelKey="familyghost35" height={30} left={232} bottom={5} />
    <Button id="rewardPreBtn" kind="pill" labelKey="relic_spoils" right={10} top={8} />
    <Button id="challengeBtn" kind="smallPrimary" labelKey="37" width={104} right={10} bottom={10} />
    <Button id="helpBtn" kind="smallPrimary" labelKey="southrelic23" width={104} right={10} bottom={10} />
    <Button id="getBtn" kind="smallPrimary" labelKey="104" width={104} right={10} bottom={10} />
  </Skin>
);

/**
 * A bare wrapper of the same 46 by 46 as the part inside, which lets a list use that part as its
 * row.
 */
const good = (
  <Skin width={46} height={46}>
    <Part is="SouthRelicGoodItemView" id="item" width={46} height={46} />
  </Skin>
);

const tiers = (
  <Popup titleKey="relic_spoils" width={460}>
    <List id="tierList" itemRenderer="SouthRelicRewardPreItem" layout={rows({ gap: 7 })} />
  </Popup>
);

/**
 * The title ends at 12 + 104 = 116 and the rewards run from 122 to 418, which leaves 6 between
 * them and 6 to the right edge. A wider title would run into the rewards.
 */
const tier = (
  <Skin width={424} height={76}>
    <PlaceGround fill />
    <Label id="titleLab" style="gold" size={17} left={12} width={104} maxLines={2} verticalCenter={0} />
    <Part is="PreviewList" id="rewardList" left={122} width={296} verticalCenter={0} />
  </Skin>
);

/**
 * In `actionGroup` the claim button and `nextGroup` cover the same area: first the great reward is
 * claimed, and then the next level can be unlocked. `descLab2` shrinks to at most 210 from the
 * left 4, so it ends at 214, just before `unLockBtn` at 220.
 */
const shop = (
  <Popup family="shop" titleKey="southrelic19" width={472}>
    <Showcase family="companions" view="dusk-rain-stupa-relicshop" height={132}>
      <Label id="levelLab" style="title" size={30} left={14} top={14} stroke={3} strokeColor={0x17121f} />
      <Label style="text" textKey="southrelic5" left={14} top={50} stroke={3} strokeColor={0x17121f} />
      <Label
        style="text"
        size={15}
        textKey="relic_week"
        left={14}
        top={70}
        stroke={3}
        strokeColor={0x17121f}
      />
      <Group left={12} bottom={8} layout={columns({ gap: 6, align: 'middle' })}>
        <Part is="ImageIcon" id="haveIcon" width={30} height={30} />
        <Label id="haveLab" style="digits" size={26} stroke={3} strokeColor={0x17121f} />
      </Group>
      <Part is="GoodsItemView" id="itemView" width={62} height={62} right={16} top={14} />
      <ProgressBar id="proBar" kind="family" width={190} right={16} bottom={16} />
      <Label id="proLab" style="text" size={16} right={16} bottom={31} stroke={3} strokeColor={0x17121f} />
    </Showcase>
    <List id="bigRewardGroup" itemRenderer="SouthRelicBigRewardItem" layout={columns({ gap: 14 })} />
    <List id="shopGroup" itemRenderer="SouthRelicShopItem" layout={tiles({ columns: 3, gap: 0 })} />
    <Group id="actionGroup" width={WIDTH} height={60}>
      <Button id="getBtn" kind="main" labelKey="104" left={52} right={52} />
      <Group id="nextGroup" fill>
        <Group left={4} verticalCenter={-12} layout={columns({ gap: 5, align: 'middle' })}>
          <Label id="descLab1" style="text" />
          <Part is="ImageIcon" id="icon" width={26} height={26} />
        </Group>
        <Label id="descLab2" style="text" left={4} bottom={4} maxLines={1} shrinks maxWidth={210} />
        <Button id="unLockBtn" kind="main" left={220} right={0} />
      </Group>
    </Group>
  </Popup>
);

/**
 * The icon of 62 is centred in 74, which leaves 6 on each side, and the 28 below it hold the
 * level. `hasImg` comes after the icon's group and therefore lies over it.
 */
const great = (
  <Skin width={74} height={92}>
    <Group width={62} height={62} horizontalCenter={0} top={2}>
      <Part is="GoodsItemView" id="itemView" fill />
      <Veil id="maskImg" sign="goods_json.cell_lock_png" size={24} />
    </Group>
    <Image id="hasImg" source="goods_json.cell_worn_png" width={24} height={24} right={2} top={0} />
    <Label id="levelLab" style="count" size={16} horizontalCenter={0} bottom={0} />
  </Skin>
);

/**
 * The keys are plain strings, so the type checker does not notice a misspelled one. They have to
 * repeat the class names letter by letter, `SouthRelicRwardPrePopUI` included.
 */
export const skins: Record<string, SkinData> = {
  SouthRelicBossView: depth({
    titleKey: 'relic_title',
    land: 'companions',
    view: 'rain-gate-stupa-southrelic',
    item: 'SouthRelicBossItem',
  }),
  SouthRelicHigherView: depth({
    titleKey: 'relic_higher',
    land: 'realm',
    view: 'aurora-pagoda-crystal-deeprelic',
    item: 'SouthRelicHigherItem',
  }),
  SouthRelicBossItem: boss,
  SouthRelicGoodItemRenderer: good,
  SouthRelicDamageRankView: <StrikersLook />,
  SouthRelicRwardPrePopUI: tiers,
  SouthRelicRewardPreItem: tier,
  SouthRelicShopView: shop,
  SouthRelicBigRewardItem: great,
};
