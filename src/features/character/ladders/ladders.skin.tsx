/*
 * Lays out the hub's frame and the realm's page within it. The frame shows a scene with a button
 * on it, and the page stands below that scene. Parts of the page with a negative top, reckoned
 * from SCENE_TOP, therefore lie over the scene, while the bar, the trials and the buttons follow
 * from the page's own top downwards. The ids are the names by which the views reach their parts.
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
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { SceneButtons } from '#widgets/growth/looks/index';
import { Card, Frame, RowOfGoods } from '#widgets/look/index';
import { BAR, SCENE, SCENE_TOP } from './scene.ts';

/**
 * The scene and the buttons on it take the same height, SCENE, from which the page's offsets are
 * reckoned too. Change it there, so that all three stay in step.
 */
const frame = (
  <Frame
    family="realm"
    scene={{ view: 'pine-cultivation', hours: ['noon', 'dusk', 'mist'], height: SCENE }}
    titleKey="realm_title"
    height={776}
    tabs
  >
    <SceneButtons land={SCENE}>
      <Button id="achievementBtn" kind="entry" />
    </SceneButtons>
  </Frame>
);

const WIDTH = 480;
const SIDE = 22;
/**
 * SCENE_TOP is -316, so the large sign begins at -220 and ends at -104, wholly over the scene.
 */
const SIGN = { x: 84, y: SCENE_TOP + 96, size: 116 };
/**
 * The small signs start at x 200, where the large one ends. The mark is 18 wide and set in by 6,
 * which centres it on their 30.
 */
const SMALL_SIGN = 30;
/**
 * Both arrows keep this distance from their edge. The heading between them gets 480 - 2 * (96 +
 * 48) = 192 at most and shrinks beyond that, so a long name does not run into the arrows.
 */
const ARROW = 96;
/**
 * The height of the card at the top. The list of trials begins 8 below it, at 100, so a taller
 * card pushes the list down.
 */
const WAY = 92;

/** The grade on view with its signs, and the best that it brings, over the scene and beside its tabs. */
const grade = [
  <Button id="leftBtn" kind="round" x={ARROW} top={SCENE_TOP + 34} label="‹" />,
  <Button id="rightBtn" kind="round" right={ARROW} top={SCENE_TOP + 34} label="›" />,
  <Label
    id="gradeLab"
    style="heading"
    size={26}
    shadow={4}
    maxLines={1}
    shrinks
    maxWidth={WIDTH - 2 * (ARROW + 48)}
    horizontalCenter={0}
    top={SCENE_TOP + 34}
  />,
  <Label
    id="nextLab"
    textKey="turnupc26"
    style="text"
    shadow={4}
    horizontalCenter={0}
    top={SCENE_TOP + 64}
  />,
  <Part is="ImageIcon" id="gradeImg" x={SIGN.x} y={SIGN.y} width={SIGN.size} height={SIGN.size} />,
  <Part is="ImageIcon" id="signImg1" x={SIGN.x + SIGN.size} width={SMALL_SIGN} height={SMALL_SIGN} />,
  <Part is="ImageIcon" id="signImg2" x={SIGN.x + SIGN.size} width={SMALL_SIGN} height={SMALL_SIGN} />,
  <Image id="markImg" source="turnup_json.lotus_png" x={SIGN.x + SIGN.size + 6} width={18} height={18} />,
  <Part is="ImageIcon" id="bestImg" x={323} y={SCENE_TOP + 84} width={58} height={58} />,
  <Group x={258} top={SCENE_TOP + 147} width={188} layout={rows({ gap: 2, align: 'center' })}>
    <Label id="nameLab" style="text" bold stroke={3} maxLines={1} shrinks maxWidth={188} />
    <Part is="PowerView" id="fightView" />
  </Group>,
];

/** How far it is, and what waits there. */
const way = [
  <Card left={SIDE} right={SIDE} top={0} height={WAY} />,
  <Label id="statusLab" style="text" x={SIDE + 14} top={10} maxLines={1} shrinks maxWidth={278} />,
  <ProgressBar id="proBar" kind="thin" x={BAR.start} width={BAR.length} y={40} />,
  <Image id="lightImg" source="turnup_json.sparkles_png" width={12} height={12} y={40} />,
  <Group x={SIDE + 14} top={58} layout={columns({ gap: 4, align: 'middle' })}>
    <Image source="turnup_json.culture_png" width={18} height={18} />
    <Label id="proLab" style="quiet" />
  </Group>,
  <Label id="descLab" style="gold" size={16} x={SIDE + 138} top={59} maxLines={1} shrinks maxWidth={146} />,
  <Group right={SIDE + 12} top={16}>
    <RowOfGoods id="rewardList" gap={8} itemRenderer="GoodsItemRenderer" />
  </Group>,
];

/**
 * The points' picture stands outside the groups with a layout, so none of them moves it.
 */
const realm = (
  <Skin width={WIDTH}>
    {grade}
    {way}
    <Group left={SIDE} right={SIDE} top={WAY + 8} bottom={0} layout={rows({ gap: 8, align: 'center' })}>
      <Scroller percentWidth={100} percentHeight={100} horizontal="off">
        <List id="taskList" itemRenderer="ClaimRow" layout={rows({ virtual: true })} />
      </Scroller>
      <Group percentWidth={100} height={62} layout={columns({ gap: 10, align: 'middle' })}>
        <Button id="rewardBtn" width={112} />
        <Button id="hijackingBtn" width={112} />
        <Part is="RaiseButton" id="actionBtn" labelKey="public012" kind="main" percentWidth={100} />
        <Button id="goBtn" kind="main" labelKey="realm_next_trial" percentWidth={100} />
      </Group>
    </Group>
    <Image id="culImg" source="turnup_json.culture_png" width={24} height={24} />
  </Skin>
);

/**
 * The keys are the names of the two view modules that the feature loads. They are plain strings
 * here, so the type check does not notice a misspelled one.
 */
export const skins: Record<string, SkinData> = { TurnpAllFrame: frame, TurnupFrame: realm };
