/*
 * Lays out the three screens of the climb: the road, the popup before a fight and the popup for
 * the sweep. The ids are the link to the view classes, which fill these parts by name. The road's
 * width of 472 is also the figure the mirrored stops are counted back from, so both have to change
 * together.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, Popup } from '#widgets/look/index';

/** Under the scene of its frame it goes without its sky. */
const ROAD = { width: 472, height: 640, y: -96 };

/** The road fills the frame from side to side; its buttons stand below it. */
const view = (
  <Skin>
    <Group left={-14} width={ROAD.width} top={-12} bottom={72}>
      <Group fill clip>
        <Image id="bgImg" {...ROAD} />
      </Group>
      <List id="levelList" itemRenderer="FairySuitCamLevelView" {...ROAD} />
      <Rectangle left={0} right={0} bottom={-2} height={2} color={color.edge} />
    </Group>
    <Group
      left={0}
      right={0}
      bottom={0}
      height={62}
      layout={columns({ gap: 12, align: 'middle', justify: 'center' })}
    >
      <Button id="sweepBtn" kind="plain" labelKey="boss1" />
      <Button id="challengeBtn" kind="main" />
      <Button id="nextBtn" kind="main" labelKey="climb_next" />
    </Group>
  </Skin>
);

/**
 * The boss stands at x 190, half the width of its 380 wide stage. Name and power labels have no
 * text key here, as they change with the level.
 */
const challenge = (
  <Popup family="realm" titleKey="climb_title">
    <Group width={380} height={170}>
      <Rectangle fill radius={8} color={0x2b3a63} colorTo={0x141c2e} gradient="out" />
      <Part is="SubjectView" id="bossView" tall={130} x={190} y={152} />
    </Group>
    <Label id="nameLab" style="heading" />
    <Card percentWidth={100} padding={[16, 10]} layout={rows({ gap: 4, align: 'center' })}>
      <Label id="powerLab" style="text" />
      <Label id="ownLab" style="text" />
    </Card>
    <Part is="PreviewList" id="previewList" maxWidth={360} />
    <Button id="challengeBtn" kind="main" labelKey="213" />
  </Popup>
);

/**
 * Text and spoils share the width of 360, so they line up under each other.
 */
const raid = (
  <Popup family="realm" titleKey="boss1">
    <Label id="descLab" style="text" width={360} textAlign="center" />
    <Part is="PreviewList" id="previewList" maxWidth={360} />
    <Button id="sweepBtn" kind="primary" />
  </Popup>
);

/**
 * Keyed by the name of the view class. A class renamed without its key here no longer matches its
 * skin.
 */
export const skins: Record<string, SkinData> = {
  FairySuitCamView: view,
  FairySuitCamChallengeView: challenge,
  FairySuitCamRaidFrame: raid,
};
