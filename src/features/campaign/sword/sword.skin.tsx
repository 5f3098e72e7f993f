/*
 * Lays out the tower's page, its popups, the countdown and the seat of a team member. The ids are
 * the names under which the view classes declare their parts, so the two must change together. The
 * table at the end links each layout to the name of its class.
 */
import { spots } from '#engine/skin/layouts';
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  ProgressBar,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, Popup, Road } from '#widgets/look/index';

/** From below to above, on the land of the road. */
const FLOORS = [356, 366, 142, 292, 346, 190];
/** Their boxes stand beside them, where the land begins at the upper edge. */
const BOXES = [264, 276, 52, 200, 254, 100];

/**
 * Both arrays above hold three pairs of coordinates, one for each floor on a page, so PAGE cannot
 * grow without more pairs here. A pair in BOXES belongs to the pair at the same place in FLOORS.
 * The view shows either teamBtn or finishLab, which is why both sit in the same row.
 */
const view = (
  <Skin>
    <Road family="realm" view="dusk-pagoda-pine-sword" id="floorList" top={-12} height={322} stops={FLOORS} />
    <List
      id="boxList"
      itemRenderer="StepBox"
      left={-14}
      top={-12}
      width={472}
      height={322}
      layout={spots(BOXES)}
    />
    <Button id="rankBtn" kind="pill" labelKey="teamcopy10" left={0} top={0} />
    <Card left={0} right={0} top={320} height={66} padding={[12, 6]}>
      <Label id="rewardTitle" style="text" left={0} top={2} />
      <ProgressBar id="progress" kind="family" left={0} width={262} top={32} />
      <Label id="progressLab" style="count" size={16} left={270} top={29} />
      <Part is="StepBox" id="rewardBox" right={0} top={-8} />
    </Card>
    <Label id="record" style="quiet" left={0} top={394} />
    <Label id="popular" style="quiet" left={0} top={416} />
    <Group right={0} top={394} height={44} layout={columns({ gap: 6, align: 'middle' })}>
      <Label id="countLab" style="text" />
      <Button id="addBtn" kind="round" label="+" />
    </Group>
    <Group
      left={0}
      right={0}
      bottom={0}
      height={62}
      layout={columns({ gap: 10, align: 'middle', justify: 'center' })}
    >
      <Button id="wipeBtn" kind="plain" labelKey="sword36" />
      <Button id="teamBtn" kind="main" labelKey="sword1" />
      <Label id="finishLab" style="gold" textKey="sword32" />
    </Group>
  </Skin>
);

/**
 * The card is 6 lower than the skin, which leaves a gap beneath each seat in the list.
 */
const seat = (
  <Skin width={392} height={84}>
    <Card left={0} right={0} top={0} height={78} padding={[12, 6]}>
      <Part is="HeadCell" id="headCell" width={56} height={56} left={0} verticalCenter={0} />
      <Label id="nameLab" style="text" left={70} top={2} />
      <Label id="familyLab" style="quiet" left={70} top={25} />
      <Label id="powerLab" style="quiet" left={70} top={45} />
      <Button id="inviteBtn" kind="small" right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * The itemRenderer is found by the name that parts.ts registers.
 */
const team = (
  <Popup titleKey="sword1">
    <List id="seatList" itemRenderer="SwordRaidsTeamItem" layout={rows()} />
    <Button id="startBtn" kind="primary" labelKey="213" />
  </Popup>
);

/**
 * The group has no size and stands at 60, 60, the middle of the 120 by 120 skin, with the label
 * centred on it. Scaling the group therefore shrinks the number around its middle; with a size of
 * its own it would shrink towards a corner.
 */
const wait = (
  <Skin width={120} height={120}>
    <Group id="numberGroup" x={60} y={60} width={0} height={0}>
      <Label
        id="numberLab"
        style="number"
        size={96}
        textColor={color.title}
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Group>
  </Skin>
);

/**
 * Button and label are both laid out here, and updateView leaves one of them visible.
 */
const wipe = (
  <Popup titleKey="107">
    <Label id="descLab" style="text" width={360} textAlign="center" />
    <Part is="PreviewList" id="previewList" width={80} />
    <Button id="wipeBtn" kind="primary" labelKey="sword36" />
    <Label id="takenLab" style="gold" textKey="sword38" />
  </Popup>
);

/**
 * The two boards fill the same 436 by 470 group and so lie on top of each other; they are meant to
 * be seen one at a time.
 */
const rank = (
  <Popup titleKey="renown14" width={468}>
    <Group layout={columns({ gap: 10 })}>
      <Button id="crossBtn" kind="pill" labelKey="sword_floors" />
      <Button id="moodsBtn" kind="pill" labelKey="sword_merit" />
    </Group>
    <Group width={436} height={470}>
      <Part is="RankBoard" id="crossBoard" fill />
      <Part is="RankBoard" id="moodsBoard" fill />
    </Group>
  </Popup>
);

/**
 * The keys have to match the class names exactly, SwordRaidsTeamItem included.
 */
export const skins: Record<string, SkinData> = {
  SwordRaidsView: view,
  SwordRaidsTeamItem: seat,
  SwordRaidsTeamPopui: team,
  SwordRaidsWaitView: wait,
  SwordRaidsWipePopui: wipe,
  SwordRaidsRankPopui: rank,
};
