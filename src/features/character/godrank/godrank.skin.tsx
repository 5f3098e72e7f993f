/*
 * Lays out the frame of the god ranks, its two kinds of list items and the skill popup. The ids
 * are the link to the classes: each view reads its parts by them, and the record at the end ties
 * each skin to its class by name. Sizes that several places depend on are constants, so the blocks
 * of the frame move together.
 */
import {
  columns,
  Group,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  Chosen,
  color,
  Frame,
  familyColor,
  MainAction,
  Popup,
  RedDot,
  Ring,
} from '#widgets/look/index';

/**
 * The heights add up from the top: the ring takes 356, the card begins at 362 and ends at 420, and
 * there the row of skills begins.
 */
const RING = 356;
const RANK = 62;
const SKILL = 56;
const CARD = 58;
const WIDTH = 368;

/**
 * The disc behind the figure is a square of 210 with half of that as radius. It takes no touches,
 * so it can't catch taps meant for the ranks. The skill row gets 44 more than an item's height, of
 * which 18 are padding above.
 */
const frame = (
  <Frame
    family="realm"
    scene={{ view: 'frost-gate-stars-godrank', height: 150, relic: 'pagoda', noteKey: 'godrank_power' }}
    titleKey="godrank_title"
    height={780}
  >
    <Ring id="itemList" itemRenderer="GodRankItem" requireSelection top={0} height={RING}>
      <Rectangle
        width={210}
        height={210}
        radius={105}
        horizontalCenter={0}
        verticalCenter={-6}
        color={familyColor.accent}
        fillAlpha={0.14}
        gradient="out"
        touchEnabled={false}
      />
      <Part is="SubjectView" id="ownView" tall={180} x={222} y={268} />
    </Ring>
    <Card left={0} right={0} top={RING + 6} height={CARD} padding={[12, 6]}>
      <Group horizontalCenter={0} verticalCenter={0} layout={rows({ gap: 2, align: 'center' })}>
        <Label id="rankLab" style="heading" size={20} />
        <Label id="attrLab" style="text" size={16} />
      </Group>
    </Card>
    <Scroller left={0} right={0} top={RING + CARD + 6} height={SKILL + 44} vertical="off">
      <List
        id="skillList"
        itemRenderer="GodRankSkillItem"
        layout={columns({ gap: 14, align: 'middle', padding: { left: 10, right: 10, top: 18 } })}
      />
    </Scroller>
    <MainAction is="RaiseButton" id="ascendBtn" labelKey="godrank_ascend">
      <Label id="realmLab" style="text" size={17} />
    </MainAction>
  </Frame>
);

/**
 * The order is the order of drawing: the dark cover lies over the icon but under the number and
 * the red dot, which stay readable on ranks not yet reached.
 */
const item = (
  <Skin width={RANK} height={RANK}>
    <Rectangle
      fill
      radius={11}
      color={familyColor.accentShade}
      colorTo={familyColor.accentInk}
      gradient="out"
      lineColor={color.edge}
      lineWidth={1.5}
    />
    <Part is="ImageIcon" id="iconImg" width={44} height={44} horizontalCenter={0} top={7} />
    <Rectangle id="maskImg" fill radius={11} color={0x0a0f14} fillAlpha={0.6} touchEnabled={false} />
    <Label id="nameLab" style="count" size={19} right={5} bottom={1} />
    <Chosen radius={11} />
    <RedDot id="redPointImg" />
  </Skin>
);

/**
 * A radius of half the size makes the square a disc. The inner ring is inset by 3 on each side, so
 * its radius is 3 less: 25 instead of 28. GodRankSkillItem hides bgImg and tipImg for the first
 * skill.
 */
const skill = (
  <Skin width={SKILL} height={SKILL}>
    <Rectangle
      id="bgImg"
      fill
      radius={SKILL / 2}
      color={familyColor.accentShade}
      lineColor={color.edge}
      lineWidth={1.5}
    />
    <Part is="ImageIcon" id="iconImg" width={48} height={48} horizontalCenter={0} verticalCenter={0} />
    <Rectangle
      id="tipImg"
      left={3}
      right={3}
      top={3}
      bottom={3}
      radius={SKILL / 2 - 3}
      lineColor={familyColor.accent}
      lineAlpha={0.6}
      touchEnabled={false}
    />
  </Skin>
);

/**
 * Text begins at 84, which leaves 16 between it and the icon of 68. The labels below take their
 * height from their content.
 */
const popup = (
  <Popup titleKey="godrank06">
    <Card width={WIDTH} height={92}>
      <Part is="ImageIcon" id="iconImg" width={68} height={68} left={0} verticalCenter={0} />
      <Group left={84} right={0} verticalCenter={0} layout={rows({ gap: 4 })}>
        <Label id="currLab" style="quiet" />
        <Label id="skillName" style="heading" />
      </Group>
    </Card>
    <Label id="currAttrLab" style="text" width={WIDTH} textAlign="center" />
    <Label id="skillTypeLab" style="gold" />
    <Label id="descLab" style="quiet" />
  </Popup>
);

/**
 * The keys must equal the class names, and for the two items also the names under which they are
 * registered.
 */
export const skins: Record<string, SkinData> = {
  GodRankFrame: frame,
  GodRankItem: item,
  GodRankSkillItem: skill,
  GodRankSkillView: popup,
};
