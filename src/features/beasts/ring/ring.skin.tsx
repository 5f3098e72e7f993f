/*
 * Describes the look of the cloak screens as layout data, without behaviour of its own. The frame
 * sets aside a strip of scenery with a body below it, and the main view counts its heights from
 * the top of that body, so what stands in the scenery has a negative top. Ids, part names and the
 * renderer name tie these skins to the code that fills them, so a renamed one has to change on
 * both sides.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Path,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { RaiseLook } from '#widgets/growth/looks/index';
import { Card, Frame, familyColor, Laurels, MainAction, RedDot, Strip } from '#widgets/look/index';

/**
 * Heights of the scenery and of the body under it. The frame comes to 404 + 16 + 312 + 16 = 748,
 * and TOP to -420.
 */
const [LAND, BODY] = [404, 312];
/** From the room below the edge up to the top of the land. */
const TOP = -(LAND + 16);
const legible = { stroke: 2, strokeColor: 0x2a1a22 } as const;

/**
 * Four cloaks with gaps of 8 take 4 * 104 + 3 * 8 = 440 of the width. The card with the attributes
 * starts 8 below them, at 52 + 116 + 8 = 176.
 */
const HOOK = { width: 104, height: 116 } as const;
/** Cloaks hang from a rod. */
const ROD = 52;

/**
 * The hook's path starts at x 52, the middle of an item 104 wide, but as a fixed number: a new
 * width has to move it too. Grade and lock share one place at the lower edge.
 */
const cloak = (
  <Skin {...HOOK}>
    <Rectangle
      left={2}
      right={2}
      top={4}
      bottom={0}
      radius={10}
      color={familyColor.accentShade}
      lineColor={0xffffff}
      lineWidth={2}
      showIn="selected"
    />
    <Path d="M52 2 v6 a5 5 0 1 0 5 5" lineColor={0xe8c27a} lineWidth={3} />
    <Part is="SubjectView" id="subjectView" x={HOOK.width / 2} y={98} tall={78} broad={82} />
    <Rectangle id="groundRect" width={64} height={5} radius={2.5} horizontalCenter={0} bottom={6} />
    <Group id="gradeGroup" horizontalCenter={0} bottom={2} height={20} minWidth={34}>
      <Rectangle fill radius={10} color={0x17131a} fillAlpha={0.9} />
      <Label id="gradeLab" style="gold" size={15} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Image
      id="lockImg"
      source="goods_json.cell_lock_png"
      width={20}
      height={20}
      horizontalCenter={0}
      bottom={2}
    />
    <Image id="wornImg" source="goods_json.cell_worn_png" width={20} height={20} right={10} top={26} />
    <RedDot id="redPointImg" right={6} top={10} />
  </Skin>
);

/**
 * The list comes after the rod and has the same top, so the hooks are drawn over the wood and not
 * behind it.
 */
const view = (
  <Skin>
    <Part is="BackView" id="_avater" x={262} y={TOP + LAND - 34} scaleX={1.36} scaleY={1.36} />
    <Card left={-4} top={TOP + 36} width={256} height={64} padding={[8, 0]}>
      <Image source="relic/power-ring.png" width={46} height={46} left={0} verticalCenter={0} />
      <Group left={54} width={86} verticalCenter={0} layout={rows({ gap: 3 })}>
        <Label id="upgTxt" style="gold" size={17} />
        <Part is="LevelBar" id="upgBar" width={86} />
      </Group>
      <Part is="RaiseButton" id="upgBtn" kind="small" labelKey="cloaks_polish" right={0} verticalCenter={0} />
    </Card>
    <Group right={-4} top={TOP + 40} layout={rows({ gap: 4 })}>
      <Button id="skillCmp" kind="entry" />
      <Button id="wearBtn" kind="entry" />
      <Button id="buyBtn" kind="entry" />
    </Group>
    <Group left={2} bottom={BODY + 22} width={170} layout={rows({ gap: 5 })}>
      <Label
        id="nameTxt"
        style="title"
        size={25}
        textColor={0xf8f2e2}
        width={170}
        maxLines={3}
        {...legible}
      />
      <Label id="descLab" style="text" size={15} width={160} maxLines={3} {...legible} />
      <Part is="PowerView" id="fightView" />
    </Group>
    <Strip id="btnList" top={-4} />
    <Rectangle
      left={-2}
      right={-2}
      top={ROD}
      height={6}
      radius={3}
      color={0xa06a3c}
      colorTo={0x5c3620}
      lineColor={0x231620}
    />
    <List
      id="partList"
      itemRenderer="LordOfRingPartItem"
      requireSelection
      horizontalCenter={0}
      top={ROD}
      layout={columns({ gap: 8 })}
    />
    <Card left={0} right={0} top={ROD + HOOK.height + 8} height={62} padding={[14, 0]}>
      <Label id="attrLab" style="text" size={17} lineSpacing={4} left={0} verticalCenter={0} />
      <Label id="eatTxt" style="quiet" size={16} right={112} verticalCenter={0} />
      <Part is="RaiseButton" id="eatBtn" kind="small" labelKey="cloaks_feed" right={-4} verticalCenter={0} />
    </Card>
    <Laurels id="maxLab" textKey="cloaks_done" horizontalCenter={0} bottom={22} />
    <MainAction id="upStarBtn">
      <Part is="CostLine" id="costLine" />
    </MainAction>
  </Skin>
);

/**
 * The list in the main view asks for its renderer as LordOfRingPartItem, so that string and the
 * key here have to stay the same.
 */
export const skins: Record<string, SkinData> = {
  LordOfRingFrame: (
    <Frame
      family="battle"
      scene={{ view: 'dawn-pine-gate-cloaks', height: LAND }}
      titleKey="cloaks_title"
      height={LAND + 16 + BODY + 16}
    >
      <Group id="viewGroup" fill />
    </Frame>
  ),
  LordOfRingView: view,
  LordOfRingPartItem: cloak,
  LordOfRingStarVew: RaiseLook({ titleKey: 'cloaks_star', family: 'battle', view: 'dawn-pavilion-wardrobe' }),
};
