/*
 * Describes the looks of all views, popups and list rows of magic practice as data, gathered in
 * `skins` under the names of their classes. The ids are the link to the code: a class such as
 * SeparateItem declares fields with the same names and fills or hides those parts. Texts that
 * never change are given here by key, while labels with an id alone get theirs at run time. Sizes
 * shared by several looks stand as constants at the top.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartChildren,
  type PartData,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { PillLook, SceneButtons, smallCard } from '#widgets/growth/looks/index';
import { Card, CardGround, Frame, Lineup, MainAction, Message, Popup, RowList } from '#widgets/look/index';

/**
 * Height of the scene above the pages. Frame and scene buttons both get it, and the ranking uses
 * it to reach up into the scene.
 */
const LAND = 320;
/**
 * Room for the row of choices; what lies below them starts here.
 */
const LINE = 48;
/** The round tabs at the foot of the scene. */
const DISCS = 76;
/**
 * Width of the contents of a popup, shared so that cards, list and rows line up.
 */
const POPUP = 392;

const frame = (
  <Frame
    family="realm"
    scene={{ view: 'pagoda-pine-practice', hours: ['rain', 'dawn'], height: LAND }}
    titleKey="practice_title"
    height={776}
    tabs
  />
);

/**
 * Ids count from 1 though the index starts at 0: `stageBtn` with a count of 5 gives `stageBtn1` to
 * `stageBtn5`. Five buttons of 84 with four gaps of 6 take 444 across, and the four of 104 in the
 * ranking take 434.
 */
const choices = (id: string, count: number, width: number): PartData => (
  <Group horizontalCenter={0} top={0} layout={columns({ gap: 6 })}>
    {Array.from({ length: count }, (_, index) => (
      <ToggleButton id={`${id}${index + 1}`} kind="choice" width={width} />
    ))}
  </Group>
);

/**
 * `pageGroup` is left empty here and takes all the room below the choices.
 */
const stages = (
  <Skin>
    {choices('stageBtn', 5, 84)}
    <Group id="pageGroup" left={0} right={0} top={LINE} bottom={0} />
  </Skin>
);

/** Reiki at hand, beside the button that it feeds. */
const Practise = (): PartData => (
  <MainAction is="RaiseButton" id="upGradeBtn" labelKey="practice_hold" holds>
    <Group layout={rows({ gap: 0 })}>
      <Label style="quiet" textKey="practice_reiki" />
      <Label id="reikiLab" style="number" size={22} />
    </Group>
  </MainAction>
);

/**
 * The ten places of the star row stand for the ten stars of a stage, and its two pictures are the
 * frames named in content.ts. The parts below are placed by fixed distances from the top, so a
 * taller one means moving those after it.
 */
const mainPath = (
  <Skin>
    <SceneButtons land={LAND} paged>
      <Button id="attrPillBtn" kind="entry" />
      <Button id="transmitBtn" kind="entry" />
      <Button id="attrBtn" kind="entry" labelKey="practice_attributes" />
      <Button id="descBtn" kind="entry" labelKey="practice_rules_btn" />
      <Button id="separateBtn" kind="entry" />
      <Part is="WarOrderButton" id="advanceBtn" warOrder={14} />
    </SceneButtons>
    <Part
      is="StarRow"
      id="starGroup"
      places={10}
      size={42}
      lit="magicpractice_json.mp_fire_bright_png"
      dark="magicpractice_json.mp_fire_dark_png"
      horizontalCenter={0}
      top={24}
    />
    <Part is="LevelBar" id="progress" left={8} right={8} top={88} />
    <Label id="descLab" style="quiet" size={16} horizontalCenter={0} top={126} />
    <Part is="NowNext" id="nowNext" left={0} right={0} top={166} height={104} />
    <Practise />
  </Skin>
);

/**
 * The type of `textKey` admits just the two headings in use; a third one has to be added there.
 */
const caption = (textKey: 'practice_skills' | 'practice_lesson', children: PartChildren): PartData => (
  <Group layout={rows({ gap: 3 })}>
    <Label style="quiet" textKey={textKey} />
    {children}
  </Group>
);

/**
 * `upGradeGroup` and `costGroup` cover the same area from 196 down, and `fightDescLab` at 222 lies
 * within it. They would overlap if shown together, so the view has to choose between practising a
 * layer, activating one and the plain text.
 */
const branch = (
  <Skin>
    <SceneButtons land={LAND} paged>
      <Button id="illusionBtn" kind="entry" labelKey="practice_show" />
      <Button id="attrBtn" kind="entry" labelKey="practice_attributes" />
    </SceneButtons>
    <Lineup itemRenderer="MagicStageItem" left={46} width={352} height={88} top={4} />
    <Group horizontalCenter={0} top={102} layout={columns({ gap: 26 })}>
      {caption(
        'practice_skills',
        <List id="skillDataGroup" itemRenderer="MagicSkillItem" layout={columns({ gap: 8 })} />,
      )}
      {caption(
        'practice_lesson',
        <List id="passiveSkillGroup" itemRenderer="MagicPassiveSkillItem" layout={columns({ gap: 8 })} />,
      )}
    </Group>
    <Group id="upGradeGroup" left={0} right={0} top={196} bottom={0}>
      <Part is="LevelBar" id="progress" left={8} right={8} top={0} />
      <Part is="NowNext" id="nowNext" left={0} right={0} top={34} height={74} />
      <Practise />
    </Group>
    <Group id="costGroup" left={0} right={0} top={196} bottom={0}>
      <MainAction is="RaiseButton" id="actBtn" labelKey="475">
        <Part is="CostLine" id="costLine" />
      </MainAction>
    </Group>
    <Label id="fightDescLab" style="text" left={10} right={10} top={222} textAlign="center" />
    <Label id="actDescLab" style="gold" size={19} horizontalCenter={0} bottom={60} />
  </Skin>
);

/**
 * The first place sits in the scene, above the page's own top: it starts at -336 and is 224 high,
 * so it ends at -112 and leaves the foot of the scene to the round tabs. The list stops 66 above
 * the bottom, which is the card's 58 and a gap of 8.
 */
const ranking = (
  <Skin>
    <Part
      is="FirstPlace"
      id="firstPlace"
      left={-13}
      right={-13}
      top={-LAND - 16}
      height={LAND - DISCS - 20}
    />
    {choices('rankBtn', 4, 104)}
    <RowList id="rankList" itemRenderer="RankRow" virtual top={LINE + 4} bottom={66} emptyKey="list_empty" />
    <Card left={0} right={0} bottom={0} height={58} padding={[14, 0]}>
      <Label id="myRankLab" style="gold" top={8} />
      <Label id="lessLabel" style="quiet" bottom={8} />
      <Label id="myRankValLab" style="text" right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

const layer = smallCard;

/**
 * One cell serves active and passive skills alike; their item classes differ, their look does not.
 */
const skill = (
  <Skin>
    <Part is="GrowthCell" id="cell" />
  </Skin>
);

/** A heading, and lines of attributes below it. */
const block = (titleId: string, titleKey: 'magic_practice05' | 'magic_practice22', id: string): PartData => (
  <Card width={POPUP} padding={[16, 14]} layout={rows({ gap: 8 })}>
    <Label id={titleId} style="heading" textKey={titleKey} />
    <Label id={id} style="text" lineSpacing={6} />
  </Card>
);

const gifts = (
  <Popup titleKey="practice_gifts">
    <Message source="icons/aura.png" textKey="practice_gifts_text" />
    <Label id="waitingLab" style="heading" />
    <Label id="bonusLab" style="quiet" />
    <Button id="collectBtn" kind="main" width={260} labelKey="practice_collect" />
  </Popup>
);

/**
 * The height fits four rows exactly: 4 × 72 for the rows and 3 × 8 for the gaps make 312.
 * SeparatePopUI fills four places, so a change to their number, the gap or the row's height
 * changes this sum.
 */
const separations = (
  <Popup titleKey="magic_practice07">
    <Label style="quiet" textKey="practice_selves" width={POPUP} textAlign="center" />
    <RowList
      id="itemList"
      itemRenderer="SeparateItem"
      gap={8}
      width={POPUP}
      height={312}
      scrollerId="itemScroller"
    />
  </Popup>
);

/**
 * State, mark and button share the right side of the row. That works because SeparateItem shows at
 * most one of them at a time.
 */
const separation = (
  <Skin width={POPUP} height={72}>
    <CardGround />
    <Label id="nameLab" style="heading" left={16} top={12} />
    <Label id="bonusLab" style="quiet" left={16} bottom={12} />
    <Label id="stateLab" style="gold" right={24} verticalCenter={0} />
    <Image
      id="doneImg"
      source="goods_json.cell_worn_png"
      width={28}
      height={28}
      right={30}
      verticalCenter={0}
    />
    <Part
      is="RaiseButton"
      id="separateBtn"
      kind="primary"
      width={130}
      right={12}
      verticalCenter={0}
      labelKey="practice_separate"
    />
  </Skin>
);

/**
 * A key has to equal the name of the class that wears the look. Two keys may share one object, as
 * both kinds of skill items do, so a change to `skill` reaches both.
 */
export const skins: Record<string, SkinData> = {
  MagicPracticeFrame: frame,
  MagicPracticeSwitchView: stages,
  MagicPracticeView: mainPath,
  MagicStageView: branch,
  MagicPracticeRankView: ranking,
  MagicStageItem: layer,
  MagicSkillItem: skill,
  MagicPassiveSkillItem: skill,
  MagicPracticePillPopUI: PillLook('magic_practice22'),
  MagicPracticeAttrPopUI: (
    <Popup titleKey="magic_practice01">
      {block('baseAttrTitleLab', 'magic_practice05', 'baseAttrLab')}
      {block('pillAttrTitleLab', 'magic_practice22', 'pillAttrLab')}
    </Popup>
  ),
  MagicPracticeStageAttrPopUI: (
    <Popup titleKey="magic_practice01">{block('baseAttrTitleLab', 'magic_practice05', 'baseAttrLab')}</Popup>
  ),
  TransmitPopUI: gifts,
  SeparatePopUI: separations,
  SeparateItem: separation,
};
