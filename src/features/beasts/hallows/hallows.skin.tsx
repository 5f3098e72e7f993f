/*
 * Lays out the screens of the hallows: the frame with its scene, the page that goes into it, the
 * popup with the attributes and the look of a light. The constants at the top form one geometry,
 * measured from the top of the land, and the path, the halo and the four lights are placed by it.
 * The page has its zero 16 below the land, so whatever lies over the scene gets a negative y
 * through TOP, while the skill, the bar and the buttons follow from zero down.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  type PartData,
  Path,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { RaiseLook, smallCard } from '#widgets/growth/looks/index';
import { Card, Frame, familyColor, Laurels, Lineup, Popup, RedDot } from '#widgets/look/index';

/**
 * The height of the scene. The frame, TOP and the two parts at the foot of the land reckon with
 * it, but the middles of the lights are counted from the top and do not stretch with it.
 */
const LAND = 400;
/** From the room below the edge up to the top of the land. */
const TOP = -(LAND + 16);
/** The middles of the hallow and its lights. */
const [MIDDLE, HIGH, LOW, ASIDE] = [222, 92, 340, 162];
/**
 * Halfway between the upper and the lower light: (92 + 340) / 2 = 216. The side lights and the
 * halo sit at this height.
 */
const HEART = (HIGH + LOW) / 2;

/**
 * Half of this is taken off both coordinates of a light, so that places can be given as middles.
 */
const DISH = 78;
/**
 * A dark outline for labels that lie straight on the scene, without a card behind them.
 */
const legible = { stroke: 2, strokeColor: 0x2a1a22 } as const;

/** A light on its dish. */
const light = (
  <Skin width={DISH} height={DISH + 12}>
    <Rectangle id="groundRect" width={DISH} height={DISH} radius={DISH / 2} gradient="out" lineWidth={2} />
    <Part is="SubjectView" id="subjectView" x={DISH / 2} y={DISH - 14} tall={52} broad={56} />
    <Group id="gradeGroup" horizontalCenter={0} bottom={0} height={22} minWidth={30}>
      <Rectangle fill radius={11} color={0x17131a} fillAlpha={0.9} lineColor={familyColor.accent} />
      <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 8, right: 8 } })}>
        <Label id="gradeLab" style="button" size={15} />
      </Group>
    </Group>
    <Image
      id="lockImg"
      source="goods_json.cell_lock_png"
      width={22}
      height={22}
      horizontalCenter={0}
      bottom={0}
    />
    <Image id="wornImg" visible={false} />
    <RedDot id="redPointImg" right={4} top={2} />
  </Skin>
);

/**
 * Turns a middle on the land into the upper left corner of the part. The top light gets x = 222 -
 * 39 = 183 and y = -416 + 92 - 39 = -363. The 12 by which the skin is taller than the dish are
 * left out, so that the dish is centred and the grade hangs below it.
 */
const Light = ({ id, x, y }: { id: string; x: number; y: number }): PartData => (
  <Part is="HallowsItemRenderer" id={id} skinName={light} x={x - DISH / 2} y={TOP + y - DISH / 2} />
);

/**
 * `remainNum` and `activateBtn` take the same room as `cultivateGrop`, and within that group
 * `maxLab` lies over the place of the cost and the buttons. The skin does not choose between them:
 * the code of the page has to show one set and hide the other.
 */
const view = (
  <Skin>
    {/* The hallow among its lights */}
    <Path
      d={`M${MIDDLE} ${HIGH} L${MIDDLE + ASIDE} ${HEART} L${MIDDLE} ${LOW} L${MIDDLE - ASIDE} ${HEART} Z`}
      y={TOP}
      lineColor={familyColor.accent}
      lineWidth={2}
      lineAlpha={0.45}
    />
    <Rectangle
      id="haloImg"
      x={MIDDLE - 90}
      y={TOP + HEART - 90}
      width={180}
      height={180}
      radius={90}
      color={0xffd98a}
      colorTo={0x7a3f2a}
      gradient="out"
      fillAlpha={0.4}
    />
    <Part is="SubjectView" id="hallowView" tall={128} broad={150} x={MIDDLE} y={TOP + HEART + 62} />
    <Light id="topItem" x={MIDDLE} y={HIGH} />
    <Light id="bottomItem" x={MIDDLE} y={LOW} />
    <Light id="leftItem" x={MIDDLE - ASIDE} y={HEART} />
    <Light id="rightItem" x={MIDDLE + ASIDE} y={HEART} />
    <Group left={2} top={TOP + 38} layout={rows({ gap: 2 })}>
      <Label
        id="immName"
        style="title"
        size={26}
        textColor={0xf8f2e2}
        width={150}
        maxLines={2}
        {...legible}
      />
      <Label id="lvLab" style="gold" size={20} {...legible} />
    </Group>
    <Card right={-2} top={TOP + 40} padding={[10, 7]} layout={rows({ gap: 2 })}>
      <Label id="attrTitleLab" style="quiet" size={15} textKey="hallows_in_all" />
      <Label id="attrLab" style="text" size={16} lineSpacing={3} />
    </Card>
    <Part is="PowerView" id="fightView" left={0} top={TOP + LAND - 50} />
    <Button id="attrBtn" kind="entry" right={-4} top={TOP + LAND - 76} labelKey="hallows_alone" />
    <Lineup itemRenderer="HallowsItemRenderer" left={40} width={364} height={88} top={0} />
    <Card left={0} right={0} top={98} height={88} padding={[12, 0]}>
      <Part is="GrowthCell" id="skillBtn" left={0} verticalCenter={0} />
      <Group left={76} right={0} verticalCenter={0} layout={rows({ gap: 2 })}>
        <Group layout={columns({ gap: 10, align: 'middle' })}>
          <Label id="skillNameLab" style="gold" size={19} />
          <Label id="skillLvLab" style="quiet" size={16} />
        </Group>
        <Label id="skillInfoLabel" style="text" size={16} width={334} maxLines={1} shrinks />
        <Label id="skillDetailLab" style="quiet" size={15} width={334} maxLines={2} shrinks />
      </Group>
    </Card>
    <Label id="remainNum" style="heading" size={20} horizontalCenter={0} top={198} />
    <Part is="RaiseButton" id="activateBtn" kind="main" labelKey="ha_1" left={52} right={52} bottom={4} />
    <Group id="cultivateGrop" left={0} right={0} top={198} bottom={0}>
      <Part is="LevelBar" id="culPro" left={0} right={0} top={0} />
      <Laurels id="maxLab" textKey="hallows_done" horizontalCenter={0} bottom={22} />
      <Part is="CostLine" id="costLine" left={4} bottom={20} />
      <Part
        is="RaiseButton"
        id="singUpBtn"
        kind="plain"
        labelKey="ha_2"
        holds
        left={112}
        width={130}
        bottom={10}
      />
      <Part is="RaiseButton" id="autoUpBtn" kind="main" labelKey="ha_3" left={252} right={0} bottom={4} />
    </Group>
  </Skin>
);

/**
 * `attrsLab` has no text here and is left for the code of the popup to fill.
 */
const attributes = (
  <Popup titleKey="hallows_title" width={340}>
    <Card width={308} padding={[14, 12]} layout={rows({ gap: 8 })}>
      <Label id="roleAttrLab" style="gold" textKey="hallows_alone" />
      <Label id="attrsLab" style="text" lineSpacing={5} />
    </Card>
  </Popup>
);

/**
 * `HallowsItemRenderer` stands for the small card here, while the four lights hand the same part
 * the look `light` through `skinName`, so its class has to get along with both. The frame is 400 +
 * 16 + 290 + 16 = 722 high.
 */
export const skins: Record<string, SkinData> = {
  HallowsFrame: (
    <Frame
      family="forge"
      scene={{ view: 'dusk-stupa-lantern-hallows', height: LAND }}
      titleKey="hallows_title"
      height={LAND + 16 + 290 + 16}
    >
      <Group id="viewGroup" fill />
    </Frame>
  ),
  HallowsView: view,
  HallowsItemRenderer: smallCard,
  HallowsAttrPopui: attributes,
  HallowLightPopup: RaiseLook({ titleKey: 'hallows_light', family: 'forge', view: 'dusk-lantern-light' }),
};
