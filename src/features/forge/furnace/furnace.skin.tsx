/*
 * Lays out the furnace's window, tabs and popups as skin data. The ids are how a view reaches its
 * parts: smeltBtn here is the smeltBtn that SmeltingView declares, so a renamed id must change on
 * both sides. The map at the end joins the layouts to the names of the views.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, Empty, Frame, Gallery, MainAction, Popup, Ring, Strip } from '#widgets/look/index';

/**
 * The name and power in the scene are not set here; SmeltingFrame fills them in at run time.
 */
const frame = (
  <Frame
    family="forge"
    scene={{ view: 'pagoda-rock-lamp', height: 130, relic: 'furnace' }}
    titleKey="forge_furnace"
    height={740}
    tabs
  />
);

/**
 * The furnace is a child of the ring, so it moves with the places around it. The ring ends at 38 +
 * 330 = 368, which leaves 12 above the row with the grade and its bar.
 */
const smelting = (
  <Skin>
    <Strip id="qualityList" right={0} top={-10} />
    <Ring id="slotList" top={38} height={330}>
      <Part is="SubjectView" id="furnaceView" tall={180} horizontalCenter={0} bottom={70} />
    </Ring>
    <Group left={4} right={4} top={380} height={22} layout={columns({ gap: 10, align: 'middle' })}>
      <Label id="gradeLab" style="gold" />
      <Part is="LevelBar" id="levelBar" percentWidth={100} />
      <Label id="nextLab" style="text" />
    </Group>
    <Label textKey="smelting22" style="quiet" top={414} horizontalCenter={0} />
    <MainAction id="smeltBtn" labelKey="smelting8">
      <Label id="countLab" style="quiet" width={126} />
    </MainAction>
  </Skin>
);

/**
 * Six cells to a row. A virtual list makes cells just for what is in sight and uses them again
 * while scrolling, so a cell must not keep state of its own.
 */
const grid = tiles({ columns: 6, gap: 5, padding: { top: 4, left: 2 }, virtual: true });

/**
 * Serves the furnace tab and the bag tab alike, so a change here shows in both. The list stops 146
 * above the lower edge to leave room for the count picker at 94, and the gain card below reaches
 * up to 2 + 76 = 78.
 */
const resolving = (
  <Skin>
    <Strip id="tabList" width={220} top={-10} />
    <Strip id="stepList" left={222} right={0} top={-10} />
    <Group id="recipeGroup" left={0} right={0} top={36} bottom={146}>
      <Scroller fill horizontal="off">
        <List id="recipeList" itemRenderer="RingCell" layout={grid} />
      </Scroller>
      <Empty id="emptyLab" textKey="forge_sorted" />
    </Group>
    <Part is="CountPicker" id="countPicker" horizontalCenter={0} bottom={94} />
    <Card id="gainGroup" left={0} width={232} bottom={2} height={76} padding={[8, 4]}>
      <Label textKey="forge_gains" style="quiet" left={4} verticalCenter={0} />
      <List id="gainList" itemRenderer="RingCell" left={70} verticalCenter={0} layout={columns({ gap: 4 })} />
    </Card>
    <Button id="resolveBtn" kind="main" labelKey="forge_resolve" left={244} right={0} bottom={8} />
  </Skin>
);

/**
 * Stacked from the lower edge: the picker at 72, the cost at 120, and the gallery ends at 150. A
 * taller part needs the ones above it moved as well.
 */
const compounding = (
  <Skin>
    <Strip id="tabList" right={0} top={-10} />
    <Gallery id="recipeList" top={40} bottom={150} />
    <Part is="CostLine" id="costLine" horizontalCenter={0} bottom={120} />
    <Part is="CountPicker" id="countPicker" horizontalCenter={0} bottom={72} />
    <MainAction id="compoundBtn" labelKey="smelting36" />
  </Skin>
);

/**
 * The buttons composeBtn and suitBtn lie on the same spot, so the view has to show one at a time.
 */
const composing = (
  <Skin>
    <Group
      left={0}
      right={0}
      top={0}
      height={124}
      layout={columns({ gap: 16, align: 'middle', justify: 'center' })}
    >
      <Part is="GrowthCell" id="pieceCell" scaleX={1.35} scaleY={1.35} />
      <Group width={300} layout={rows({ gap: 3 })}>
        <Group layout={columns({ gap: 10, align: 'middle' })}>
          <Label id="nameLab" style="gold" />
          <Label id="stepLab" style="quiet" />
        </Group>
        <Label id="attrLab" style="text" size={16} width={300} />
        <Label id="needLab" style="quiet" width={300} />
      </Group>
    </Group>
    <Part is="CostLine" id="costLine" horizontalCenter={0} top={132} />
    <Button id="seeBtn" labelKey="store108" left={0} width={150} bottom={9} />
    <Button id="composeBtn" kind="main" labelKey="forge_make_piece" left={162} right={0} bottom={0} />
    <Button id="suitBtn" kind="main" labelKey="forge_god_suit" left={162} right={0} bottom={0} />
  </Skin>
);

/**
 * Shared by the two popups below.
 */
const line = { gap: 12, align: 'middle' } as const;

/**
 * The jade label sits in a group of its own because SmeltingPopup hides that group when no jade
 * came out. The other rows stay.
 */
const summary = (
  <Popup titleKey="smelting34">
    <Group width={368} height={120}>
      <Part is="SubjectView" id="furnaceView" tall={120} horizontalCenter={0} bottom={0} />
    </Group>
    <Card width={368} padding={[18, 14]} layout={rows({ gap: 8 })}>
      <Label id="expLab" style="text" />
      <Label id="moneyLab" style="text" />
      <Label id="strLab" style="text" />
      <Group id="jadeGroup" layout={columns(line)}>
        <Label id="jadeLab" style="gold" />
      </Group>
    </Card>
    <Button id="confirmBtn" kind="primary" labelKey="7" />
  </Popup>
);

/**
 * Shows a furnace with its name, grade, attributes and power. SmeltingView opens this popup with
 * the player's present grade.
 */
const next = (
  <Popup titleKey="forge_furnace">
    <Group width={368} height={170}>
      <Part is="SubjectView" id="furnaceView" tall={160} horizontalCenter={0} bottom={0} />
    </Group>
    <Group layout={columns(line)}>
      <Label id="nameLab" style="heading" />
      <Label id="gradeLab" style="gold" />
    </Group>
    <Label id="attrLab" style="text" />
    <Part is="PowerView" id="fightView" />
  </Popup>
);

/**
 * The keys are the names under which feature.ts registers the window, tabs and popups. Two of them
 * point to the same layout object.
 */
export const skins: Record<string, SkinData> = {
  SmeltingFrame: frame,
  SmeltingView: smelting,
  SmeltingAnalysisView: resolving,
  ResolveBagView: resolving,
  SmeltingCompoundView: compounding,
  CompositeView: composing,
  SmeltingPopup: summary,
  SmeltPrePopui: next,
};
