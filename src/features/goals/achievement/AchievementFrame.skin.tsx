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
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { TRACK } from '#widgets/goals/measures';
import { Actions, Card, Frame, Popup } from '#widgets/look/index';

const HEADER = 90;
const BUTTONS = 54;
const heading = columns({ gap: 5, align: 'middle', justify: 'center' });

const frame = <Frame titleKey="achievement_title" height={776} tabs />;

const rewards = (
  <Skin>
    <Card left={0} right={0} top={0} height={HEADER}>
      <Group layout={columns({ gap: 8 })}>
        <Label id="captionLab" textKey="track_grade" style="heading" />
        <Label id="gradeLab" style="heading" />
      </Group>
      <Part is="TimeLabel" id="countTimeLab" style="quiet" right={0} top={4} />
      <ProgressBar id="proBar" kind="thin" left={0} right={0} top={35} />
      <Label id="getTaskLab" textKey="achievement_earn" style="quiet" left={0} bottom={0} />
      <Label id="proLab" style="quiet" right={0} bottom={0} />
      <Button id="getTaskBtn" kind="bare" left={0} width={180} height={40} bottom={-10} />
    </Card>
    <Group x={TRACK.free} width={TRACK.line} top={HEADER + 10} layout={heading}>
      <Label id="descLab1" textKey="achievement1" style="quiet" size={15} />
    </Group>
    <Group x={TRACK.paid} width={TRACK.line} top={HEADER + 10} layout={heading}>
      <Label id="descLab2" textKey="achievement2" style="quiet" size={15} />
      <Image id="elevateImg" source="goods_json.cell_lock_png" width={16} height={16} />
    </Group>
    <Button id="elevateBtn" kind="bare" x={TRACK.paid} width={TRACK.line} height={40} top={HEADER} />
    <Part is="RewardTrack" id="track" left={0} right={0} top={HEADER + 36} bottom={BUTTONS} />
    <Actions>
      <Button id="elevateBtn1" labelKey="achievement3" kind="gold" />
      <Button id="oneKeyBtn" labelKey="elim5" kind="primary" />
    </Actions>
  </Skin>
);

const tasks = (
  <Skin>
    <Scroller fill horizontal="off">
      <List id="taskList" itemRenderer="ClaimRow" layout={rows({ virtual: true })} />
    </Scroller>
  </Skin>
);

const ranking = (
  <Skin>
    <Scroller left={0} right={0} top={0} bottom={34} horizontal="off">
      <List id="rankList" itemRenderer="RankRow" layout={rows({ virtual: true })} />
    </Scroller>
    <Label id="myRankLab" style="gold" horizontalCenter={0} bottom={4} />
  </Skin>
);

const offer = (
  <Popup titleKey="achievement2" width={435}>
    <Label id="descLab" style="text" width={380} textAlign="center" />
    <List
      id="goodsList"
      itemRenderer="GoodsItemRenderer"
      layout={tiles({ columns: 5, gap: 12, align: 'center' })}
    />
    <Button id="buyBtn" kind="gold" />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  AchievementFrame: frame,
  AchievementRewardView: rewards,
  AchievementTaskView: tasks,
  AchievementRankView: ranking,
  AchievementElevatePopUI: offer,
};
