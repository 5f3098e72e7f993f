/*
 * Lays out the nursery: its frame, four of its pages, the bookbinding popup and the rows in it.
 * The pages share the line of children at the top and measure what lies below it from BODY, while
 * their buttons hang from the bottom edge. Views reach the parts by id, so an id here has to match
 * the field in the class, as letterImg and upBtn do in ChildUpGradeView. The table at the end ties
 * each layout to a name.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { SceneButtons, SMALL_CARD, smallCard } from '#widgets/growth/looks/index';
import { Card, Frame, Lineup, NextArrow, Popup } from '#widgets/look/index';
import { LAND } from './land.ts';

const HEIGHT = 758;
/** Under the line of children, and over the buttons. */
const BODY = SMALL_CARD.height + 20;
/**
 * Height of the bottom strip. The growth page also counts from it: its linkLab sits 76 - 12 = 64
 * above the bottom edge.
 */
const ACTION = 76;

/**
 * The scene takes its height from the same LAND as the SceneButtons of the pages, so both follow a
 * change in land.ts.
 */
const frame = (
  <Frame
    family="companions"
    scene={{ view: 'dawn-pavilion-nursery', height: LAND }}
    titleKey="children_title"
    height={HEIGHT}
    tabs
  />
);

/**
 * One element that four pages use, so a change here reaches all of them. It ends 2 below the top
 * plus the card's height, which leaves 18 free before BODY.
 */
const children = <Lineup right={0} top={2} height={SMALL_CARD.height} itemRenderer="ChildHeadItem" />;

/**
 * Has two raise buttons and therefore its own bottom strip instead of Action. The widths follow on
 * from each other: the cost ends at 4 + 92 = 96, cultureBtn runs from 102 to 228, and oneKeyBtn
 * takes the rest from 238. Widening one means moving the next.
 */
const ages = (
  <Skin>
    <SceneButtons land={LAND} lined>
      <Button id="attrBtn" kind="entry" />
      <Button id="talentBtn" kind="entry" />
      <Button id="battleBtn" kind="entry" />
      <Button id="nutritionBtn" kind="entry" />
    </SceneButtons>
    {children}
    <Card left={0} right={0} top={BODY} height={84} padding={[16, 12]}>
      <Label id="levelLab" style="heading" size={22} horizontalCenter={0} top={-2} />
      <Part is="LevelBar" id="levelBar" left={0} right={0} bottom={0} />
    </Card>
    <Part is="NowNext" id="nowNext" left={0} right={0} top={BODY + 94} />
    <Group left={4} bottom={16} width={92}>
      <Part is="CostLine" id="costLine" />
    </Group>
    <Part
      is="RaiseButton"
      id="cultureBtn"
      kind="plain"
      labelKey="child23"
      left={102}
      width={126}
      bottom={12}
    />
    <Part is="RaiseButton" id="oneKeyBtn" kind="main" labelKey="child24" left={238} right={0} bottom={4} />
  </Skin>
);

/**
 * The cost beside a single raise button. The cost's id is fixed as costLine, so a page can hold
 * only one Action without repeating an id; the button's id comes from the page, as its view
 * expects it. The label may be left out when the view sets it.
 */
const Action = ({ id, label }: { id: string; label?: 'public098' | 'public008' }) => (
  <Group left={0} right={0} bottom={0} height={ACTION}>
    <Group left={4} width={126} bottom={16}>
      <Part is="CostLine" id="costLine" />
    </Group>
    <Part is="RaiseButton" id={id} kind="main" labelKey={label} left={136} right={0} bottom={4} />
  </Group>
);

/**
 * Gives its Action no label, because ChildUpGradeView picks the text by grade. The letter ends at
 * 10 + 98 = 108, and the texts beside it start at 122.
 */
const looks = (
  <Skin>
    <SceneButtons land={LAND} lined>
      <Button id="renameBtn" kind="entry" labelKey="children_rename" />
    </SceneButtons>
    {children}
    <Image id="letterImg" left={10} top={BODY} width={98} height={111} />
    <Group left={122} right={0} top={BODY} height={108} layout={rows({ gap: 10, justify: 'middle' })}>
      <Label id="titleLab" style="gold" size={22} width={316} maxLines={2} shrinks />
      <Label id="descLab" style="quiet" size={17} width={316} maxLines={2} />
    </Group>
    <Part is="NowNext" id="nowNext" left={0} right={0} top={BODY + 116} />
    <Action id="upBtn" />
  </Skin>
);

/**
 * The card starts 4 above BODY and is 104 high, so it ends at BODY + 100, just 4 before nowNext.
 */
const growth = (
  <Skin>
    {children}
    <Card left={0} right={0} top={BODY - 4} height={104} padding={[14, 8]}>
      <Label id="descLab" style="text" size={18} left={0} width={236} verticalCenter={0} lineSpacing={5} />
      <List
        id="skillList"
        itemRenderer="ChildSkillItem"
        right={0}
        verticalCenter={0}
        layout={columns({ gap: 12 })}
      />
    </Card>
    <Part is="NowNext" id="nowNext" left={0} right={0} top={BODY + 104} />
    <Label id="linkLab" style="quiet" left={10} bottom={ACTION - 12} />
    <Action id="upBtn" label="public098" />
  </Skin>
);

/**
 * Width of one column in the skill card: two of them take 392 of the 416 that the full-width texts
 * use, leaving 24 between.
 */
const HALF = 196;

/**
 * effectLab spans both columns from 49 down, where currAttrLab and nextAttrLab have their place
 * too. Text in it together with text in those would overlap.
 */
const skills = (
  <Skin>
    <SceneButtons land={LAND} lined>
      <Button id="mergeBtn" kind="entry" />
    </SceneButtons>
    {children}
    <Group left={0} right={0} top={BODY} height={86}>
      <Part is="ChildTalentItem" id="talentItem" left={0} top={0} />
      <List
        id="skillList"
        itemRenderer="ChildSkillItem"
        requireSelection
        right={0}
        top={0}
        layout={columns({ gap: 10 })}
      />
    </Group>
    <Card left={0} right={0} top={BODY + 90} height={108} padding={[14, 8]}>
      <Label id="tipsLab" textKey="childage32" style="quiet" size={15} left={0} bottom={-2} />
      <Label id="skillName" style="heading" size={19} maxLines={1} shrinks maxWidth={416} />
      <Group left={0} top={28} layout={rows({ gap: 2 })}>
        <Label textKey="child26" style="quiet" size={15} />
        <Label id="currAttrLab" style="text" size={16} width={HALF} maxLines={2} shrinks />
      </Group>
      <Label id="effectLab" style="text" size={16} left={0} top={49} width={416} maxLines={2} shrinks />
      <Group right={0} top={28} width={HALF} layout={rows({ gap: 2 })}>
        <Label id="nextTitleLab" textKey="childage17" style="quiet" size={15} />
        <Label id="nextAttrLab" style="gold" size={16} width={HALF} maxLines={2} shrinks />
      </Group>
    </Card>
    <Action id="cultureBtn" label="public008" />
  </Skin>
);

const compose = (
  <Popup titleKey="children_merge_title">
    <List id="recipeList" itemRenderer="ChildComposeItem" layout={rows({ gap: 8 })} />
  </Popup>
);

/**
 * One row of recipeList. With its height of 84 and the list's gap of 8, a new row begins every 92.
 * The arrow ends at 112 + 26 = 138, 16 before the finished book.
 */
const recipe = (
  <Skin width={392} height={84}>
    <Card fill padding={[10, 9]}>
      <Group left={0} verticalCenter={0}>
        <Part is="CostLine" id="costLine" />
      </Group>
      <NextArrow size={26} left={112} verticalCenter={0} />
      <Part is="GoodsItemView" id="item" left={154} verticalCenter={0} />
      <Button id="mergeBtn" kind="plain" width={132} right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * ChildHeadItem and ChildComposeItem are also the names that the lists above give as itemRenderer
 * and under which parts.ts registers the classes, so renaming one means changing all three places.
 */
export const skins: Record<string, SkinData> = {
  ChildAgeFrame: frame,
  ChildHeadItem: smallCard,
  ChildAgeView: ages,
  ChildUpGradeView: looks,
  ChildGrowUpView: growth,
  ChildSkillView: skills,
  ChildSkillComposePop: compose,
  ChildComposeItem: recipe,
};
