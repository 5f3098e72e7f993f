/*
 * Describes the achievement window, its three tabs and the popup that sells the advanced track.
 * The frame carries the scene, and the rewards tab reaches up into it with a negative offset. The
 * view classes find their parts by the ids given here.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Frame, familyColor, Popup, RowList } from '#widgets/look/index';

/**
 * The height of the scene is used twice, for the frame and for `SCENE_ABOVE`, so that the caption
 * keeps its place when the scene grows.
 */
const SCENE = 162;
/** From the upper edge of the frame to its content. */
const SCENE_ABOVE = SCENE + 16;

const frame = (
  <Frame
    family="realm"
    scene={{ view: 'pavilion-pine-deeds', hours: ['dusk', 'dawn', 'aurora'], height: SCENE }}
    titleKey="achievement_title"
    height={590}
    tabs
  />
);

/**
 * Leaves room above the track for the progress bar and the line of text and countdown at 16 and
 * 17.
 */
const TRACK_TOP = 38;

/**
 * The caption's top is 44 - 178 = -134 from the content, which is 44 below the frame's upper edge.
 * Two bare buttons lie over texts to make them tappable: `getTaskBtn` over its label and
 * `elevateBtn` over the whole strip, 40 high on a strip of 26. The strip runs 14 past both sides,
 * and its inner group starts at 14 to line up with the rest again.
 */
const rewards = (
  <Skin>
    <Group left={6} top={44 - SCENE_ABOVE} layout={rows({ gap: 2 })} touchEnabled={false}>
      <Group layout={columns({ gap: 8, align: 'bottom' })}>
        <Label id="captionLab" textKey="track_grade" style="scene" size={30} />
        <Label id="gradeLab" style="title" size={36} shadow={5} />
      </Group>
      <Label id="proLab" style="number" size={24} textColor={familyColor.accent} shadow={5} />
    </Group>
    <ProgressBar id="proBar" kind="family" left={0} right={0} top={0} />
    <Label id="descLab1" textKey="achievement1" style="text" top={16} />
    <Label
      id="getTaskLab"
      textKey="achievement_earn"
      style="text"
      textColor={familyColor.accent}
      horizontalCenter={0}
      top={16}
    />
    <Button id="getTaskBtn" kind="bare" horizontalCenter={0} width={150} height={40} top={6} />
    <Part is="TimeLabel" id="countTimeLab" style="quiet" right={0} top={17} />
    <Part is="RewardTrack" id="track" left={0} right={0} top={TRACK_TOP} />
    <Group left={-14} right={-14} bottom={62} height={26}>
      <Rectangle fill color={0x2b2013} colorTo={0x1f170e} />
      <Group left={14} verticalCenter={0} layout={columns({ gap: 7, align: 'middle' })}>
        <Image id="elevateImg" source="goods_json.cell_lock_png" width={18} height={18} />
        <Label id="descLab2" textKey="achievement2" style="gold" />
      </Group>
      <Button id="elevateBtn" kind="bare" left={0} right={0} top={-6} height={40} />
    </Group>
    <Group
      left={0}
      right={0}
      bottom={0}
      height={58}
      layout={columns({ gap: 14, align: 'middle', justify: 'center' })}
    >
      <Button id="elevateBtn1" labelKey="achievement3" kind="gold" />
      <Button id="oneKeyBtn" labelKey="elim5" kind="main" percentWidth={100} />
    </Group>
  </Skin>
);

const tasks = (
  <Skin>
    <RowList id="taskList" itemRenderer="ClaimRow" virtual />
  </Skin>
);

/**
 * Holds nothing but the board; `AchievementRankView` tells it which ranking, places and goods to
 * show.
 */
const ranking = (
  <Skin>
    <Part is="RankBoard" id="board" fill />
  </Skin>
);

/**
 * The button has no label here because the price is known only when the popup opens.
 */
const offer = (
  <Popup family="realm" titleKey="achievement2" width={435}>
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
