/*
 * Describes how the frame of the pass, its two pages, their rows and the sale popup look, as data
 * keyed by class name. The pages for tasks and rewards are lists above the same foot. Lists name
 * their renderer by a string, which has to match both a key of `skins` and a registered part. The
 * ids are the names by which the rest of the program finds a part, as in the path
 * `itemList.0.bannerBtn`.
 */
import { BagPanel } from '#activities/look/index';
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
} from '#engine/skin/parts';
import { Card, Frame, Laurels, MainAction, Popup, RedDot, RowList, RowOfGoods } from '#widgets/look/index';

const frame = (
  <Frame
    family="shop"
    scene={{ view: 'dawn-gate-bridge-pass', hours: ['dawn', 'dusk'], height: 210, relic: 'ticket' }}
    height={760}
    tabs
  />
);

/**
 * The foot of both pages: the button that leads to the pass, and the words for those who own it.
 * It is a function so that each skin gets elements of its own. The lists above end 72 from the
 * bottom, which leaves 10 over the 62 of this group.
 */
const Way = () => [
  <MainAction id="gotoBtn" kind="gold" height={54} labelKey="pass_get" />,
  <Group left={0} right={0} bottom={0} height={62}>
    <Laurels id="ownedLab" textKey="pass_owned" horizontalCenter={0} verticalCenter={0} />
  </Group>,
];

const tasks = (
  <Skin>
    <RowList
      id="itemList"
      itemRenderer="PrivilegeBuyTaskItem"
      scrollerId="itemScroller"
      gap={0}
      bottom={72}
    />
    <Button id="upBtn" kind="round" label="⌃" horizontalCenter={0} top={-8} />
    <Button id="downBtn" kind="round" label="⌄" horizontalCenter={0} bottom={64} />
    {Way()}
  </Skin>
);

/**
 * Only the header counts towards the height of 72: a card of 66 and a gap of 6. The tasks of the
 * group start right below it, at 72. The bare button spans the whole card, so a tap anywhere on
 * the header reaches it.
 */
const group = (
  <Skin width={444} height={72}>
    <Card left={0} right={0} top={0} height={66} />
    <Group left={14} top={7} layout={columns({ gap: 14, align: 'middle' })}>
      <Image id="bannerImg" width={52} height={52} />
      <Label id="titleLab" style="heading" size={21} />
    </Group>
    <Label id="countLab" style="gold" right={22} top={22} />
    <RedDot id="redImg" right={6} top={6} />
    <Button id="bannerBtn" kind="bare" left={0} right={0} top={0} height={66} />
    <Group id="openGroup" left={0} right={0} top={72}>
      <List id="itemList" itemRenderer="PrivilegeBuyTaskVoItem" layout={rows({ gap: 0 })} />
    </Group>
  </Skin>
);

/**
 * The ground ends 7 above the bottom, which makes the gap between two rows, as the list itself
 * sets none.
 */
const task = (
  <Skin width={444} height={107}>
    <Image id="groundImg" left={10} right={10} top={0} bottom={7} />
    <Label id="titleLab" style="text" left={24} top={5} width={230} maxLines={1} />
    <Label id="proLab" style="quiet" right={24} top={5} />
    <ProgressBar id="proBar" kind="thin" right={24} top={79} width={112} />
    <Label id="rewardLab" visible={false} />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" x={24} y={31} />
    <Part is="CostLine" id="costLine" visible={false} />
    <Button id="actionBtn" kind="small" right={24} y={35} width={112} />
    <Label id="getImg" textKey="activity_claimed" style="quiet" right={44} y={50} />
  </Skin>
);

const rewards = (
  <Skin>
    <Label id="descLab" style="quiet" width={444} textAlign="center" />
    <RowList id="bagList" itemRenderer="PrivilegeBuyRewardItem" top={30} bottom={72} />
    {Way()}
  </Skin>
);

/**
 * Button and laurels stand for the two states of the pass: once it is paid, the button is gone and
 * `receiveImg` is there.
 */
const sale = (
  <Popup family="shop" titleKey="pass_name" width={420}>
    <Image source="relic/ticket.png" width={130} height={130} />
    <Label id="descLab" textKey="privilege_buy_11" style="text" width={360} textAlign="center" />
    <Part is="PreviewList" id="goodsList" maxWidth={360} />
    <Button id="rechargeBtn" kind="gold" width={240} height={52} />
    <Group id="receiveImg" height={64}>
      <Laurels textKey="pass_owned" horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Popup>
);

/**
 * Renaming a renderer means changing its key here, the `itemRenderer` that names it and its
 * registration together.
 */
export const skins: Record<string, SkinData> = {
  PrivilegeBuyFrame: frame,
  PrivilegeBuyTaskView: tasks,
  PrivilegeBuyTaskItem: group,
  PrivilegeBuyTaskVoItem: task,
  PrivilegeBuyRewardView: rewards,
  PrivilegeBuyRewardItem: <BagPanel />,
  PrivilegeBuyPopui: sale,
};
