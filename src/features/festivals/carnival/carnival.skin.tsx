/*
 * Describes how the carnival's window and its views are laid out, and exports the layouts by name.
 * The ids tie a layout to its view, which declares fields of the same names, so the two have to be
 * renamed together. Blocks that recur, such as the claim area and the ladder of steps, are
 * functions that build new parts for each skin. Many positions are plain numbers that follow from
 * the heights above them, so changing one height means moving what comes next.
 */
import { ladderStep } from '#activities/look/index';
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartData,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import {
  Card,
  Chosen,
  Frame,
  Gallery,
  Laurels,
  Lineup,
  MainAction,
  NameStrip,
  OnShow,
  PaidBar,
  RedDot,
  RowList,
  RowOfGoods,
} from '#widgets/look/index';

const frame = (
  <Frame
    family="festival"
    scene={{
      view: 'dusk-gate-lantern-opening',
      hours: ['dusk', 'noon', 'aurora', 'dawn', 'rain', 'mist', 'dusk', 'dawn', 'aurora', 'noon', 'mist'],
      height: 190,
    }}
    titleKey="revelry_title"
    height={720}
    tabs
  />
);

/**
 * Shared by the boss cell and the line that holds it, so that the line stays as tall as its cells.
 */
const CELL = { width: 104, height: 112 };

const Rewards = ({ top }: { top: number }): PartData => (
  <Card left={0} right={0} top={top} height={104} padding={[14, 8]}>
    <Label style="gold" textKey="107" />
    <Label id="awardLab" style="quiet" right={0} top={2} />
    <RowOfGoods id="awardGroup" itemRenderer="GoodsItemRenderer" top={28} />
  </Card>
);

/**
 * Button and claimed mark are both part of the skin. The view has to show one and hide the other,
 * as RevelrySkinCollectView does by the state of the goal.
 */
const Claim = (): PartData[] => [
  <MainAction id="getBtn" />,
  <Group id="getedImg" left={0} right={0} bottom={0} height={62}>
    <Laurels textKey="goal_claimed" horizontalCenter={0} verticalCenter={0} />
  </Group>,
];

/**
 * The line of bosses ends at 28 + 112 = 140, the card reaches from 156 to 226, and the rewards
 * follow at 236.
 */
const firstKill = (
  <Skin>
    <Label id="timeLab" style="quiet" horizontalCenter={0} top={0} />
    <Lineup itemRenderer="RevelryFristKillItem" right={0} top={28} height={CELL.height} />
    <Card left={0} right={0} top={156} height={70} padding={[14, 10]}>
      <Label id="fristLab" style="gold" />
      <Label id="gradeLab" style="text" bottom={0} />
    </Card>
    <Rewards top={236} />
    {Claim()}
  </Skin>
);

/**
 * The order of the parts is their depth: the dark layer covers the head, while name, selection and
 * dot stay above it. The head stands at half the cell's width, 52.
 */
const boss = (
  <Skin {...CELL}>
    <OnShow />
    <Part is="SubjectView" id="headImg" x={CELL.width / 2} y={84} tall={68} broad={92} />
    <Rectangle id="darkImg" fill radius={9} color={0x0f0b0c} fillAlpha={0.66} />
    <NameStrip id="gradeTxt" size={16} />
    <Chosen />
    <RedDot id="redPointImg" right={-4} top={-4} />
  </Skin>
);

/**
 * Two lines of text at 0 and 24 take the space above the list, which starts at 52.
 */
const collection = (
  <Skin>
    <Label id="descLab" style="text" horizontalCenter={0} top={0} />
    <Label id="timeLab" style="quiet" horizontalCenter={0} top={24} />
    <RowList id="itemList" itemRenderer="RevelryEquipCollectItem" top={52} />
  </Skin>
);

/**
 * The lower part is measured from the bottom: the card takes 72 to 154 and the gallery ends at
 * 162, which leaves a gap of 8. The 72 below the card hold the claim area, whose mark is 62 high.
 */
const suits = (
  <Skin>
    <Label id="timeLab" style="quiet" horizontalCenter={0} top={0} />
    <Gallery id="itemList" itemRenderer="RevelrySkinCollectItem" top={26} bottom={162} />
    <Card left={0} right={0} bottom={72} height={82} padding={[10, 8]}>
      <Group layout={columns({ gap: 8 })} verticalCenter={0}>
        <Part is="GrowthCell" id="preview1" />
        <Part is="GrowthCell" id="preview2" />
        <Part is="GrowthCell" id="preview3" />
      </Group>
      <RowOfGoods id="awardGroup" itemRenderer="GoodsItemRenderer" right={0} verticalCenter={0} />
    </Card>
    {Claim()}
  </Skin>
);

/**
 * Rewards wrap after five in a row. The block starts at a fixed top, and its rows are stacked by
 * the layout instead of by numbers.
 */
const firstWin = (
  <Skin>
    <Group left={0} right={0} top={64} layout={rows({ gap: 24, align: 'center' })}>
      <Label id="descTitleLab" style="text" size={20} width={400} textAlign="center" />
      <Label id="timeLab" style="quiet" />
      <Card width={444} padding={[14, 18]} layout={rows({ gap: 12, align: 'center' })}>
        <Label style="gold" textKey="107" />
        <List
          id="awardGroup"
          itemRenderer="GoodsItemRenderer"
          layout={tiles({ columns: 5, gap: 14, align: 'center' })}
        />
      </Card>
    </Group>
    {Claim()}
  </Skin>
);

/** The next goal in words, and all of them on their way. */
const steps = (row: 'RevelryBossItem' | 'RevelryCostPointItem', top: number): PartData[] => [
  <Label id="goalLab" style="text" bold left={2} top={top} />,
  <RowList id="itemList" itemRenderer={row} itemRendererSkinName={ladderStep} gap={0} top={top + 30} />,
];

/**
 * With the goal's line at 28 the list starts at 58, since steps puts it 30 lower.
 */
const kills = (
  <Skin>
    <Label id="timeLab" style="quiet" horizontalCenter={0} top={0} />
    {steps('RevelryBossItem', 28)}
  </Skin>
);

/**
 * Time and button fill the top, so the goal's line moves down to 42 and the list to 72.
 */
const stage = (
  <Skin>
    <Part is="TimeLabel" id="leftTime" style="text" left={4} top={9} />
    <Button id="strategyBtn" kind="pill" right={0} top={0} />
    {steps('RevelryCostPointItem', 42)}
  </Skin>
);

/**
 * The bar of the gold card starts where the track ends, at 30 + 222 = 252. The track itself is
 * given only its top, so this height has to be kept equal to the one it really takes.
 */
const TRACK = { top: 30, height: 222 };

const levels = (
  <Skin>
    <Label id="timeLab" style="quiet" horizontalCenter={0} top={0} />
    <Part is="RewardTrack" id="track" left={0} right={0} top={TRACK.top} />
    <PaidBar top={TRACK.top + TRACK.height}>
      <Image source="relic/crown.png" width={32} height={32} />
      <Label style="gold" textKey="revelry_gold_card" />
      <Group />
      <Button id="cardBtn" kind="gold" height={42} labelKey="103" />
    </PaidBar>
    <MainAction id="getBtn" labelKey="elim5" />
  </Skin>
);

/**
 * The keys are the names of the classes that use the skins. The frame and the boss cell are listed
 * beside the views.
 */
export const skins: Record<string, SkinData> = {
  NewRevelryFrame: frame,
  RevelryFristKillView: firstKill,
  RevelryFristKillItem: boss,
  RevelryEquipCollectView: collection,
  RevelrySkinCollectView: suits,
  RevelryFristWinView: firstWin,
  RevelryBossView: kills,
  RevelryCostPointView: stage,
  RevelryUpgradeView: levels,
};
