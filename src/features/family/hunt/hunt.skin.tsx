/*
 * Describes the look of the hunt's screen, popups, map panel and list rows, and gathers them in
 * one record under the names of the classes they belong to. The ids tie the look to the code: a
 * view declares a field of the same name, such as huntBtn, and fills it. An id can therefore be
 * renamed only together with that field.
 */
import {
  Button,
  Group,
  Label,
  List,
  Part,
  ProgressBar,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, CardGround, Frame, Gallery, MainAction, Popup, RowList } from '#widgets/look/index';
import { familyPlace } from '../ranking/ranking.skin.tsx';

/**
 * The parts stand at fixed heights, so nothing moves up when themeGroup is hidden. The gallery
 * starts at 120 and is 146 high; it ends at 266, ten above the drops. The noteKey is a first
 * wording that showTime replaces through setScene.
 */
const frame = (
  <Frame
    family="battle"
    titleKey="hunt_title"
    height={734}
    scene={{
      view: 'dawn-broadleaf-rock-bush-hunt',
      height: 214,
      beast: 'boss_tiger_5',
      nameKey: 'hunt_name',
      noteKey: 'hunt_opens',
    }}
  >
    <Group id="themeGroup" left={0} right={0} top={0} height={76}>
      <Card fill />
      <Part is="ImageIcon" id="themeIcon" width={58} height={58} left={10} verticalCenter={0} />
      <Label id="themeLab" style="gold" size={20} left={80} top={12} />
      <Label id="effectLab" style="text" size={16} left={80} top={42} />
      <Label style="text" text="›" size={30} right={14} verticalCenter={-2} />
    </Group>
    <Label style="text" textKey="hunt_quarry" horizontalCenter={0} top={90} />
    <Gallery id="beastList" top={120} bottom={undefined} height={146} />
    <Part is="PreviewList" id="dropList" left={6} width={432} top={276} />
    <Label style="quiet" textKey="hunt_rules" width={430} textAlign="center" horizontalCenter={0} top={364} />
    <MainAction id="huntBtn" labelKey="hunt_go">
      <Button id="rankBtn" kind="small" labelKey="familyghost35" minWidth={118} />
    </MainAction>
    <Button id="prepareBtn" kind="main" left={136} right={0} bottom={4} />
  </Frame>
);

/**
 * The reader's rank and score share one line by holding on to its opposite edges.
 */
const ranking = (
  <Popup family="battle" width={472}>
    <Label id="timeLab" style="text" />
    <RowList id="rankList" itemRenderer="FamilyObiterRankItem" gap={7} width={440} height={470} />
    <Group width={436} height={26}>
      <Label id="myRankLab" style="gold" left={6} />
      <Label id="myScoreLab" style="text" right={6} />
    </Group>
  </Popup>
);

/**
 * The layout stacks the three parts in the order written here, 3 apart, so they need no positions
 * of their own.
 */
const left = (
  <Skin>
    <Group layout={rows({ gap: 3, padding: { left: 4 } })}>
      <Part is="TimeLabel" id="timeLab" style="count" size={18} />
      <Button id="bossBtn" kind="pill" width={132} />
      <Part is="FighterItem" id="bossItem" />
    </Group>
  </Skin>
);

/**
 * The rows are named by text, and that name must be a key of skins below.
 */
const bosses = (
  <Popup family="battle" width={444}>
    <List id="itemGroup" itemRenderer="FamilyBossItem" layout={rows({ gap: 7 })} />
  </Popup>
);

/**
 * The life bar runs from 74 to 284. The label ends 132 before the right edge of 416, which is 284
 * too, so both finish on the same line.
 */
const boss = (
  <Skin width={416} height={74}>
    <CardGround />
    <Part is="SubjectView" id="beastView" tall={62} broad={60} x={38} y={66} />
    <Label id="nameLab" style="text" bold left={74} top={12} />
    <ProgressBar id="hpProgress" kind="life" left={74} width={210} bottom={14} />
    <Label id="progressLab" style="text" size={16} right={132} bottom={26} />
    <Button id="gotoBtn" kind="smallPrimary" right={10} verticalCenter={0} />
  </Skin>
);

/**
 * Four goods fit in a row and rows are centred: of five, the last stands alone in the middle.
 */
const rewards = (
  <Popup family="battle">
    <Label id="descLab" style="text" />
    <List
      id="goodsList"
      itemRenderer="GoodsItemRenderer"
      layout={tiles({ columns: 4, gap: 14, align: 'center' })}
    />
    <Button id="confirmBtn" kind="primary" />
  </Popup>
);

/**
 * The rows of the hunt's ranking borrow familyPlace from the family ranking, so a change to that
 * skin shows here as well.
 */
export const skins: Record<string, SkinData> = {
  FamilyObiterFrame: frame,
  FamilyObiterRank: ranking,
  FamilyObiterRankItem: familyPlace,
  FamilyMapLeftView: left,
  FamilyMapPopui: bosses,
  FamilyBossItem: boss,
  FamilyMapRewardPopui: rewards,
};
