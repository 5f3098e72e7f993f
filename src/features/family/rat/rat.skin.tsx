/*
 * Lays out the screens, popups, list rows and map panels of the gold rat as skin data. The record
 * at the end ties each layout to the name of its view, and the ids within are the names under
 * which views reach their parts, such as timeLab or rewardList. The bar of what was knocked out is
 * one shared piece, used on the map and in the closing popup.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartProps,
  ProgressBar,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, CardGround, color, Frame, familyColor, MainAction, Popup, RowList } from '#widgets/look/index';
import { familyPlace } from '../ranking/ranking.skin.tsx';

/**
 * The list ends 112 above the bottom, because the row with the tries and the own rank reaches up
 * to 68 + 38 = 106.
 */
const frame = (
  <Frame
    family="festival"
    titleKey="rat_title"
    height={760}
    scene={{
      view: 'dusk-rock-crystal-burrow',
      height: 220,
      beast: 'boss_goldrat',
      nameKey: 'rat_name',
    }}
  >
    <Label style="text" textKey="rat_hammer" width={440} textAlign="center" left={0} top={0} />
    <RowList id="rankList" itemRenderer="GoldRatRankItem" gap={7} virtual top={32} bottom={112} />
    <Group left={0} right={0} bottom={68} height={38}>
      <Group left={0} verticalCenter={0} layout={columns({ gap: 8, align: 'middle' })}>
        <Label id="countLab" style="text" />
        <Button id="addBtn" kind="round" label="+" />
      </Group>
      <Label id="myRankLab" style="gold" right={4} verticalCenter={0} />
    </Group>
    <MainAction id="atkBtn">
      <Button id="rewardBtn" kind="small" labelKey="107" width={122} />
    </MainAction>
    <Button id="prepareBtn" kind="main" left={136} right={0} bottom={4} />
  </Frame>
);

/**
 * The rows are 436 wide, which leaves 36 of the popup's 472 for its edges.
 */
const rewards = (
  <Popup family="festival" width={472}>
    <List id="rewardList" itemRenderer="GoldRatRewardItem" layout={rows({ gap: 8 })} />
  </Popup>
);

/**
 * Button and check mark share the lower right corner: at its least width the button's middle lies
 * 62 from the edge, the mark's 60. Visible together, they would overlap.
 */
const reward = (
  <Skin width={436} height={112}>
    <Card fill />
    <Label id="descLab" style="text" size={17} left={14} top={8} />
    <List id="goodsList" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 10 })} left={14} top={34} />
    <Button id="getBtn" kind="smallPrimary" minWidth={100} right={12} bottom={24} />
    <Image
      id="gotImg"
      source="icons/sign/check-mark.png"
      tint={color.good}
      width={44}
      height={44}
      right={38}
      bottom={24}
    />
  </Skin>
);

/** What was knocked out of it, beside the purse that it runs with. */
const Knocked = (place: PartProps<'Group'>) => (
  <Group width={300} height={64} {...place}>
    <Part is="ImageIcon" id="boxImg" width={60} height={60} left={0} verticalCenter={0} />
    <Label id="nameLab" style="text" bold textColor={color.title} left={72} top={4} />
    <Label id="culProLab" style="count" size={18} right={4} top={4} />
    <ProgressBar id="culPro" kind="gold" left={72} right={4} bottom={12} />
  </Group>
);

/**
 * The shared piece measures 300 by 64, so centring leaves 12 at either side and 6 above and below.
 */
const onMap = (
  <Skin width={324} height={76}>
    <Group fill palette="festival">
      <CardGround radius={12} fillAlpha={0.82} lineColor={color.title} lineWidth={1.5} />
      <Knocked horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Skin>
);

/**
 * A fixed box with a centred label, so the panel keeps its size while the time runs down.
 */
const time = (
  <Skin width={150} height={44}>
    <CardGround radius={10} fillAlpha={0.78} lineColor={color.title} />
    <Label id="timeLab" style="text" bold horizontalCenter={0} verticalCenter={0} />
  </Skin>
);

/**
 * The shared piece gets no place of its own here, unlike on the map, where it is centred.
 */
const over = (
  <Popup family="festival" titleKey="rat_over" width={420}>
    <Label id="levelLab" style="title" size={40} textColor={familyColor.accent} />
    <Knocked />
    <Label style="text" textKey="rat_dropped" />
    <List
      id="goodsList"
      itemRenderer="GoodsItemRenderer"
      layout={tiles({ columns: 4, gap: 14, align: 'center' })}
    />
    <Button id="confirmBtn" kind="primary" minWidth={160} />
  </Popup>
);

/**
 * Ranking rows borrow the look of the family ranking, so a change over there shows here too.
 */
export const skins: Record<string, SkinData> = {
  GoldRatFrame: frame,
  GoldRatRewardPopUi: rewards,
  GoldRatRewardItem: reward,
  GoldRatRankItem: familyPlace,
  GoldRatBossHpView: onMap,
  GoldRatTimeView: time,
  GoldRatOverPopUi: over,
};
