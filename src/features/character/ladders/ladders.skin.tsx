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
import { Actions, Card, Frame, RowOfGoods } from '#widgets/look/index';
import { SCENE, SCENE_TOP } from './scene.ts';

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
const SIGN = { x: 76, size: 34 };
const ARROW = 96;
const WAY = 60;

/** The grade on view and what it brings, over the scene and beside its tabs. */
const grade = [
  <Button id="leftBtn" kind="round" x={ARROW} top={SCENE_TOP + 30} label="‹" />,
  <Button id="rightBtn" kind="round" right={ARROW} top={SCENE_TOP + 30} label="›" />,
  <Label id="gradeLab" style="heading" shadow={4} horizontalCenter={0} top={SCENE_TOP + 34} />,
  <Label id="statusLab" style="text" shadow={4} horizontalCenter={0} top={SCENE_TOP + 60} />,
  <Label id="descLab" style="text" shadow={4} x={SIDE} top={-46} maxWidth={172} maxLines={2} shrinks />,
  <Part is="ImageIcon" id="gradeImg" x={SIGN.x} y={SCENE_TOP + 98} width={SIGN.size} height={SIGN.size} />,
  <Part is="ImageIcon" id="signImg1" x={SIGN.x} width={SIGN.size} height={SIGN.size} />,
  <Part is="ImageIcon" id="signImg2" x={SIGN.x} width={SIGN.size} height={SIGN.size} />,
  <Image id="markImg" source="turnup_json.lotus_png" x={SIGN.x + 8} width={18} height={18} />,
  <Part is="ImageIcon" id="bestImg" x={173} y={SCENE_TOP + 124} width={72} height={72} />,
  <Group x={270} top={SCENE_TOP + 86} width={188} layout={rows({ gap: 6 })}>
    <Label id="nameLab" style="text" shadow={4} maxLines={1} shrinks maxWidth={188} />
    <Part is="PowerView" id="fightView" />
    <RowOfGoods id="rewardList" gap={8} itemRenderer="GoodsItemRenderer" />
  </Group>,
];

/** How far it is. */
const way = [
  <Card left={SIDE} right={SIDE} top={0} height={WAY} />,
  <Label id="nextLab" textKey="turnupc26" style="gold" x={SIDE + 14} top={8} />,
  <Group horizontalCenter={0} top={10} layout={columns({ gap: 4, align: 'middle' })}>
    <Image source="turnup_json.culture_png" width={18} height={18} />
    <Label id="proLab" style="quiet" />
  </Group>,
  <ProgressBar id="proBar" kind="thin" x={74} width={333} y={38} />,
  <Image id="lightImg" source="turnup_json.sparkles_png" width={12} height={12} y={38} />,
];

const realm = (
  <Skin width={WIDTH}>
    {grade}
    {way}
    <Group left={SIDE} right={SIDE} top={WAY + 8} bottom={0} layout={rows({ gap: 8, align: 'center' })}>
      <Scroller percentWidth={100} percentHeight={100} horizontal="off">
        <List id="taskList" itemRenderer="ClaimRow" layout={rows({ virtual: true })} />
      </Scroller>
      <Actions>
        <Button id="rewardBtn" />
        <Part is="RaiseButton" id="actionBtn" labelKey="public012" kind="primary" />
        <Button id="hijackingBtn" />
      </Actions>
    </Group>
    <Image id="culImg" source="turnup_json.culture_png" width={24} height={24} />
  </Skin>
);

export const skins: Record<string, SkinData> = { TurnpAllFrame: frame, TurnupFrame: realm };
