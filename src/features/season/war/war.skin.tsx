/*
 * Lays out the war order's view and a row of its quest list. The view stacks banner, progress,
 * track, paid bar and quests from the top down, with offsets that build on each other. The ids are
 * the names by which the classes reach their parts, so renaming one here means renaming the field
 * there.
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
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, MainAction, PaidBar, Showcase } from '#widgets/look/index';

const SCENE = 136;
/**
 * Each offset includes the heights above it: the track starts at 180, the paid bar at 402 and the
 * quests at 466. A change to one height moves everything below.
 */
const TRACK_TOP = SCENE + 44;
const TRACK = 222;
const BAR = 54;
const QUESTS = TRACK_TOP + TRACK + BAR + 10;
const QUEST = { height: 48, gap: 5 };

/**
 * The list names its row by a string, which works only because parts.ts registers that name.
 */
const view = (
  <Skin>
    <Showcase family="battle" view="dusk-banner-gate-order" height={SCENE}>
      <Button id="changeSeasonBtn" kind="pill" labelKey="season_change" right={8} top={8} />
    </Showcase>
    <ProgressBar id="proBar" kind="family" left={0} right={0} top={SCENE + 8} />
    <Label id="proLab" style="text" left={0} top={SCENE + 21} />
    <Part is="TimeLabel" id="countTimeLab" style="quiet" right={0} top={SCENE + 22} />
    <Part is="RewardTrack" id="track" left={0} right={0} top={TRACK_TOP} />
    <PaidBar top={TRACK_TOP + TRACK}>
      <Image source="relic/crown.png" width={32} height={32} />
      <Label id="paidLab" style="gold" />
      <Group />
      <Group layout={columns({ gap: 8 })}>
        <Button id="accelerateBtn" kind="gold" height={42} labelKey="season_order_points" />
        <Button id="elevateBtn" kind="gold" height={42} labelKey="achievement3" />
      </Group>
    </PaidBar>
    <Group id="questGroup" left={0} right={0} top={QUESTS}>
      <List id="questList" itemRenderer="SeasonWarTaskItem" layout={rows({ gap: QUEST.gap })} />
    </Group>
    <MainAction id="oneKeyBtn" labelKey="elim5" />
  </Skin>
);

/**
 * Points and button share the right side without a gap: the points take 212 to 324, and the
 * button, 112 wide and 8 from the edge of 444, begins at 324.
 */
const quest = (
  <Skin width={444} height={QUEST.height}>
    <Card fill />
    <Label id="taskTitleTxt" style="text" size={17} left={12} top={5} maxWidth={210} maxLines={1} shrinks />
    <ProgressBar id="progressBar" kind="thin" left={12} top={31} width={130} />
    <Label id="progressTxt" style="quiet" size={15} left={150} top={25} />
    <Label
      id="taskValue"
      style="gold"
      size={18}
      left={212}
      width={112}
      textAlign="center"
      verticalCenter={0}
    />
    <Button id="submitBtn" kind="small" right={8} width={112} height={36} verticalCenter={0} />
  </Skin>
);

/**
 * Keyed by the names of the classes that wear them.
 */
export const skins: Record<string, SkinData> = {
  SeasonWarRewardView: view,
  SeasonWarTaskItem: quest,
};
