/*
 * Lays out the pages, popups and rows of the gods as skins, which are looked up by class name in
 * the table at the end. The ids are the link to the code: a view reaches a part through the field
 * of the same name, so renaming one side alone breaks it. Several parts share the same space on
 * purpose, and the view shows the one that fits. Sizes that more than one part depends on are
 * constants at the top.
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
import { Card, Frame, MainAction, Popup, Showcase } from '#widgets/look/index';

/**
 * Height kept for the row of gods. What lies below is placed from it: the groom page starts at 88
 * + 12 = 100, the steps page at 88 + 18 = 106.
 */
const LINEUP = 88;
/**
 * Height of the gear card. The culture row starts at 100 + 12 = 112 and is 40 high, so it ends at
 * 152; the comparison below starts at 164, again 12 further down.
 */
const GEAR = 100;

/**
 * activateGroup and noneGroup fill the same area, and GroomView shows one by the god's grade.
 * noneGroup starts hidden, so the two don't overlap before the first god is shown.
 */
const groom = (
  <Skin>
    <SceneButtons lined>
      <Button id="skillBtn" kind="entry" labelKey="gods_skill" />
      <Button id="attrBtn" kind="entry" labelKey="imm37" />
      <Button id="masteBtn" kind="entry" />
      <Button id="artifactBtn" kind="entry" labelKey="god_artifact1" />
    </SceneButtons>
    <Part is="LookLineup" id="itemList" left={0} right={0} top={2} />
    <Group id="activateGroup" left={0} right={0} top={LINEUP + 12} bottom={0}>
      <Card left={0} right={0} height={GEAR} padding={[12, 12]}>
        <List
          id="equipList"
          itemRenderer="EquipItem"
          layout={columns({ gap: 8 })}
          horizontalCenter={0}
          verticalCenter={0}
          height={62}
        />
      </Card>
      <Group left={4} right={4} top={GEAR + 12} height={40}>
        <Label id="lvLab" style="gold" size={17} left={0} verticalCenter={0} />
        <Part is="LevelBar" id="progressBar" left={150} right={98} verticalCenter={0} />
        <Part
          is="RaiseButton"
          id="cultureBtn"
          kind="small"
          right={0}
          verticalCenter={0}
          width={88}
          labelKey="gods_once"
          holds
        />
      </Group>
      <Part is="NowNext" id="nowNext" left={0} right={0} top={GEAR + 64} height={84} />
      <MainAction is="RaiseButton" id="oneKeyCultureBtn" labelKey="gods_teach">
        <Part is="CostLine" id="costLine" partly />
      </MainAction>
    </Group>
    <Group id="noneGroup" left={0} right={0} top={LINEUP + 12} bottom={0} visible={false}>
      <Card left={20} right={20} top={60} padding={[24, 24]} layout={rows({ align: 'center' })}>
        <Label id="noneLab" style="text" size={19} width={350} textAlign="center" lineSpacing={6} />
      </Card>
      <MainAction is="RaiseButton" id="activateBtn" labelKey="godwill04" />
    </Group>
  </Skin>
);

/**
 * The middle group ends 76 above the bottom, which leaves room for the main button and its cost
 * line. Its rows are stretched to the full width and centred in what height remains.
 */
const steps = (
  <Skin>
    <SceneButtons lined>
      <Button id="previewBtn" kind="entry" labelKey="gods_form" />
    </SceneButtons>
    <Part is="LookLineup" id="itemList" left={0} right={0} top={2} />
    <Group
      left={0}
      right={0}
      top={LINEUP + 18}
      bottom={76}
      layout={rows({ gap: 14, align: 'justify', justify: 'middle' })}
    >
      <Group height={36}>
        <Part is="StarRow" id="stepRow" places={10} size={36} horizontalCenter={0} />
      </Group>
      <Part is="NowNext" id="nowNext" height={92} />
      <Card id="infoBtn" height={84} padding={[14, 8]}>
        <Part is="ImageIcon" id="skillIcon" width={56} height={56} left={0} verticalCenter={0} />
        <Group left={72} right={0} verticalCenter={0} layout={rows({ gap: 3 })}>
          <Label id="skillName" style="gold" size={17} />
          <Label id="skillLab" style="text" size={16} width={338} maxLines={2} />
        </Group>
      </Card>
    </Group>
    <MainAction is="RaiseButton" id="stepBtn">
      <Part is="CostLine" id="costLine" />
    </MainAction>
  </Skin>
);

/**
 * The seats start at 82, which is the 70 of the card and a gap of 12. The skill texts end 110
 * before the right edge, so the button of 100 has its place beside them.
 */
const battle = (
  <Skin>
    <Card left={0} right={0} top={0} height={70} padding={[14, 6]}>
      <Group left={0} right={110} verticalCenter={0} layout={rows({ gap: 3 })}>
        <Label id="skillName" style="gold" size={17} />
        <Label id="skillLab" style="text" size={16} width={300} maxLines={2} />
      </Group>
      <Part is="RaiseButton" id="skillBtn" kind="small" right={0} verticalCenter={0} width={100} />
    </Card>
    <Part is="BattleSeats" id="battleGroup" left={0} right={0} top={82} bottom={0} />
  </Skin>
);

/**
 * Only the arrows need ids here. Name, note, value and figure reach the showcase through setScene
 * in GodWillPreviewFrame.
 */
const preview = (
  <Popup titleKey="gods_form" width={440}>
    <Showcase family="realm" view="pagoda-rocks-form" width={404} height={260}>
      <Button id="btn_left" kind="round" label="‹" left={4} verticalCenter={0} />
      <Button id="btn_right" kind="round" label="›" right={4} verticalCenter={0} />
    </Showcase>
  </Popup>
);

/** Seven stairs, from the lower left to the gate at the top. */
const STAIRS = [80, 350, 228, 330, 380, 296, 398, 190, 250, 204, 100, 180, 206, 96];
/**
 * The stops above are pairs of x and y, measured within this band: the first is at 80, 350 and the
 * seventh at 206, 96. A lower band would have to keep room for the first stop.
 */
const BAND = 420;

/**
 * Skill card and tasks overlap, from 72 and from 58 down, so GodWillCallFrame shows the tasks only
 * in the phase 'called' and the card otherwise. The three main buttons lie exactly on top of each
 * other. They start hidden, and since each belongs to a different phase, no two are visible
 * together; 'called' and 'closed' show none.
 */
const calls = (
  <Frame
    family="companions"
    scene={{
      view: 'heaven-gate-pine',
      height: BAND,
      road: { id: 'callList', itemRenderer: 'GodWillCallItem', stops: STAIRS, requireSelection: true },
    }}
    titleKey="gods_call_title"
    height={732}
  >
    <Group left={4} right={4} top={0} layout={rows({ gap: 2 })}>
      <Label id="nameLab" style="heading" size={24} />
      <Label id="descLab" style="text" size={17} width={430} maxLines={2} />
    </Group>
    <Card id="skillCard" left={0} right={0} top={72} height={96} padding={[16, 10]}>
      <Part is="ImageIcon" id="skillIcon" width={64} height={64} left={0} verticalCenter={0} />
      <Group left={82} right={0} verticalCenter={0} layout={rows({ gap: 4 })}>
        <Label id="skillName" style="gold" size={19} />
        <Label id="skillLab" style="text" size={17} width={320} maxLines={2} />
      </Group>
    </Card>
    <Group id="taskScroller" left={0} right={0} top={58} bottom={0}>
      <Scroller fill horizontal="off">
        <List id="taskList" itemRenderer="GodCallTaskItem" layout={rows({ padding: { left: 4 } })} />
      </Scroller>
    </Group>
    <Button id="startBtn" kind="main" left={52} right={52} bottom={4} labelKey="gods_call" visible={false} />
    <Part
      is="RaiseButton"
      id="activateBtn"
      kind="main"
      left={52}
      right={52}
      bottom={4}
      labelKey="godwill04"
      visible={false}
    />
    <Button id="goBtn" kind="main" left={52} right={52} bottom={4} labelKey="gods_visit" visible={false} />
  </Frame>
);

/** A task in one line: all three have room below the stairs. */
const task = (
  <Skin width={436} height={72}>
    <Image id="groundImg" left={0} right={0} top={0} bottom={8} />
    <Group left={14} right={14} top={0} bottom={8} layout={columns({ gap: 14, align: 'middle' })}>
      <Group percentWidth={100} layout={rows({ gap: 6, align: 'justify' })}>
        <Group height={20}>
          <Label id="titleLab" style="text" size={17} />
          <Label id="proLab" style="quiet" right={0} />
        </Group>
        <ProgressBar id="proBar" kind="thin" />
      </Group>
      <Label id="rewardLab" visible={false} includeInLayout={false} />
      <List id="goodsList" />
      <Button id="actionBtn" kind="small" />
      <Label id="getImg" textKey="goal_claimed" style="quiet" />
    </Group>
  </Skin>
);

/**
 * The keys have to match the names of the classes that wear the skins, such as GroomView. A new
 * view needs its entry here as well as its registration elsewhere.
 */
export const skins: Record<string, SkinData> = {
  GroomView: groom,
  AdvancedView: steps,
  GodBattleView: battle,
  GodWillPreviewFrame: preview,
  GodWillCallFrame: calls,
  GodCallTaskItem: task,
};
