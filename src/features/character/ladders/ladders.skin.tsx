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
import { Actions, Card, Frame, RowOfGoods } from '#widgets/look/index';

const frame = (
  <Frame titleKey="realm_title" height={776} tabs>
    <Button id="achievementBtn" kind="entry" left={-8} top={-101} />
  </Frame>
);

const WIDTH = 480;
const SIDE = 22;
const SIGN = 34;
const GRADE = 238;
const WAY = 70;

/** The grade on view and what it brings. */
const grade = [
  <Card picture="turnup_json.realm_scene_png" left={SIDE} right={SIDE} top={0} height={GRADE} />,
  <Button id="leftBtn" kind="round" x={SIDE + 6} top={6} label="‹" />,
  <Button id="rightBtn" kind="round" right={SIDE + 6} top={6} label="›" />,
  <Label id="gradeLab" style="heading" horizontalCenter={0} top={8} />,
  <Label id="statusLab" style="text" horizontalCenter={0} top={34} />,
  <Label id="descLab" style="quiet" horizontalCenter={0} top={GRADE - 25} />,
  <Part is="ImageIcon" id="gradeImg" x={70} y={72} width={SIGN} height={SIGN} />,
  <Part is="ImageIcon" id="signImg1" x={70} width={SIGN} height={SIGN} />,
  <Part is="ImageIcon" id="signImg2" x={70} width={SIGN} height={SIGN} />,
  <Image id="markImg" source="turnup_json.lotus_png" x={78} width={18} height={18} />,
  <Part is="ImageIcon" id="bestImg" x={173} y={100} width={72} height={72} />,
  <Group x={286} top={56} width={160} layout={rows({ gap: 6 })}>
    <Label id="nameLab" style="text" width={160} />
    <Part is="PowerView" id="fightView" />
    <RowOfGoods id="rewardList" gap={8} itemRenderer="GoodsItemRenderer" />
  </Group>,
];

/** How far it is. */
const way = [
  <Card left={SIDE} right={SIDE} top={GRADE + 8} height={WAY} />,
  <Label id="nextLab" textKey="turnupc26" style="gold" x={SIDE + 14} top={GRADE + 16} />,
  <Group horizontalCenter={0} top={GRADE + 18} layout={columns({ gap: 4, align: 'middle' })}>
    <Image source="turnup_json.culture_png" width={18} height={18} />
    <Label id="proLab" style="quiet" />
  </Group>,
  <ProgressBar id="proBar" kind="thin" x={74} width={333} y={284} />,
  <Image id="lightImg" source="turnup_json.sparkles_png" width={12} height={12} y={284} />,
];

const realm = (
  <Skin width={WIDTH}>
    {grade}
    {way}
    <Group
      left={SIDE}
      right={SIDE}
      top={GRADE + WAY + 16}
      bottom={0}
      layout={rows({ gap: 8, align: 'center' })}
    >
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
