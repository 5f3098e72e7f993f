/*
 * Lays out the frame, the three pages and the small rows of the big skills, and registers each
 * layout under the name of the class that uses it. The ids are the link to the code: they match
 * the fields the view classes declare, so an id and its field have to be renamed together. The
 * pages share the list of skills at the top and a strip for actions at the bottom, and place their
 * middle part by the constants below.
 */
import { Button, columns, Group, Label, List, Part, rows, Skin, type SkinData } from '#engine/skin/parts';
import { PillLook } from '#widgets/growth/looks/index';
import { Card, Chosen, Frame, Laurels, MainAction } from '#widgets/look/index';

const SCENE = 236;
const CELL = 80;
const ACTION = 70;
/**
 * The list starts at 4 and a cell is 80 high, so it ends at 84; content from 94 on leaves a gap of
 * 10.
 */
const UNDER_LIST = CELL + 14;
const PILLS = 84;

const frame = (
  <Frame
    family="battle"
    scene={{ view: 'peaks-banner-arts', hours: ['dusk', 'aurora', 'mist'], height: SCENE }}
    titleKey="arts_title"
    height={776}
    tabs
  />
);

/** All big skills side by side. */
const Arts = () => (
  <List
    id="itemList"
    itemRenderer="BigSkillSkinItem"
    requireSelection
    layout={columns({ gap: 11 })}
    left={0}
    top={4}
  />
);

/**
 * Uses the same CELL size that UNDER_LIST is computed from, so a larger cell pushes the content of
 * all three pages down with it.
 */
const item = (
  <Skin width={CELL} height={CELL}>
    <Group left={3} top={3}>
      <Part is="GrowthCell" id="cell" scaleX={1.19} scaleY={1.19} />
    </Group>
    <Chosen radius={11} />
  </Skin>
);

/** A kind of pills: how many were eaten, and what they have added. */
const Pills = ({ index }: { index: 1 | 2 }) => (
  <Card width={217} height={PILLS} padding={[8, 6]}>
    <Button id={`soulBtn${index}`} kind="entry" left={0} verticalCenter={0} />
    <Group left={72} right={0} verticalCenter={0} layout={rows({ gap: 4 })}>
      <Label id={`soulLab${index}`} style="text" size={17} maxLines={1} />
      <Label id={`soulAttrLab${index}`} style="quiet" maxLines={1} />
    </Group>
  </Card>
);

/**
 * The bottom parts are stacked from below: the pill cards stand at 78 and are 84 high, so they end
 * at 162, and the description card stops at 170, which leaves 8 between them. The deploy button,
 * the mark and the source text lie on top of each other in gotoGroup, with openBtn over the whole
 * group; BigSkillView decides which one is visible.
 */
const overview = (
  <Skin>
    <Arts />
    <Card left={0} right={0} top={UNDER_LIST} bottom={ACTION + PILLS + 16} padding={[14, 12]}>
      <Group left={2} top={4}>
        <Part is="GrowthCell" id="artCell" scaleX={1.62} scaleY={1.62} touchEnabled={false} />
      </Group>
      <Group left={122} top={2} layout={rows({ gap: 8 })}>
        <Label id="artNameLab" style="heading" size={21} maxLines={1} shrinks maxWidth={294} />
        <Group layout={columns({ gap: 10, align: 'middle' })}>
          <Label id="skillDesc3" style="quiet" />
          <Label id="skillDesc4" style="quiet" />
        </Group>
        <Label id="skillDesc1" style="text" size={18} width={294} lineSpacing={4} />
        <Label id="skillDesc2" style="quiet" />
      </Group>
      <Button id="playBtn" kind="small" labelKey="arts_play" right={0} bottom={0} />
    </Card>
    <Group left={0} bottom={ACTION + 8} layout={columns({ gap: 10 })}>
      <Pills index={1} />
      <Pills index={2} />
    </Group>
    <Group id="gotoGroup" left={0} right={0} bottom={0} height={62}>
      <Button id="gotoFight" kind="main" left={52} right={52} bottom={0} />
      <Laurels id="tofightImg" textKey="arts_deployed" size={20} horizontalCenter={0} verticalCenter={0} />
      <Label id="sourceDescTxt" style="text" size={18} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Part is="RaiseButton" id="openBtn" kind="main" left={52} right={52} bottom={0} />
  </Skin>
);

/**
 * Three cards of 141 with two gaps of 10 make 443, about the width of the two pill cards on the
 * first page (444). The height also positions what lies below the orbs.
 */
const ORB = { width: 141, height: 126 };

/**
 * The lower block starts at 94 + 126 + 8 = 228, and its bar and comparison are placed relative to
 * that. The digit in each orb's ids runs from 1 to 3 and has to match the fields that orbParts
 * lists in the same order.
 */
const cultivate = (
  <Skin>
    <Arts />
    <Group left={0} top={UNDER_LIST} layout={columns({ gap: 10 })}>
      {([1, 2, 3] as const).map((orb) => (
        <Card {...ORB} padding={[6, 6]}>
          <Part is="ImageIcon" id={`goodsImg${orb}`} width={50} height={50} horizontalCenter={0} top={0} />
          <Label id={`goodsLab${orb}`} style="text" size={16} horizontalCenter={0} top={52} />
          <Part is="RaiseButton" id={`goodsBtn${orb}`} kind="small" horizontalCenter={0} bottom={0} />
        </Card>
      ))}
    </Group>
    <Group left={0} right={0} top={UNDER_LIST + ORB.height + 8}>
      <Group left={0} top={0} layout={columns({ gap: 10, align: 'middle' })}>
        <Label id="descTxt" style="text" />
        <Label id="lvTxt" style="heading" size={20} />
      </Group>
      <Part is="LevelBar" id="levelBar" left={0} right={0} top={36} />
      <Part is="NowNext" id="nowNext" left={0} right={0} top={62} />
    </Group>
    <Group left={0} bottom={0} height={62} layout={columns({ gap: 8, align: 'middle' })}>
      <Label id="costdescTxt" style="quiet" />
      <Part is="GoodsItemView" id="goodItemView" scaleX={0.8} scaleY={0.8} />
      <Button id="cultivateBtn" />
    </Group>
    <Button id="oneKeycultivateBtn" kind="main" left={244} right={0} bottom={0} />
  </Skin>
);

/**
 * The parts below the stars have fixed places: the value line at 136, the comparison at 166, the
 * card at 236. The line is 24 high and ends at 160, so there is room for just the one row that the
 * page supplies; a second would run into the comparison.
 */
const stars = (
  <Skin>
    <Arts />
    <Part is="StarRow" id="starGroup" places={10} size={34} horizontalCenter={0} top={UNDER_LIST} />
    <List
      id="pillList"
      itemRenderer="BigSkillPillItemView"
      layout={rows({ gap: 2 })}
      horizontalCenter={0}
      top={UNDER_LIST + 42}
    />
    <Part is="NowNext" id="nowNext" left={0} right={0} top={UNDER_LIST + 72} />
    <Card left={0} right={0} top={UNDER_LIST + 142} bottom={ACTION + 6} padding={[14, 8]}>
      <List id="skillGroup" itemRenderer="BigSkillPasvSkillItem" layout={rows({ gap: 4 })} />
    </Card>
    <MainAction id="upStarBtn" labelKey="arts_up_star">
      <Part is="GoodsItemView" id="goodItemView" scaleX={0.8} scaleY={0.8} />
      <Label id="countLab" style="text" />
    </MainAction>
  </Skin>
);

/**
 * The two labels share one row from opposite edges, so the attribute text has to stay on a single
 * line.
 */
const passive = (
  <Skin width={416} height={26}>
    <Label id="attrLab" style="text" size={16} verticalCenter={0} />
    <Label id="stateLab" style="quiet" right={0} verticalCenter={0} />
  </Skin>
);

/**
 * The second label gets no horizontal place here, because the renderer sets its x from the
 * measured width of the name.
 */
const value = (
  <Skin width={380} height={24}>
    <Label id="nameLab" style="text" size={16} verticalCenter={0} />
    <Label id="countLab" style="text" size={16} verticalCenter={0} />
  </Skin>
);

/**
 * Keys are class names and have to follow a renamed class. The two list rows and the skill cell
 * are also named as itemRenderer above, so those strings belong to the same change.
 */
export const skins: Record<string, SkinData> = {
  BigSkillFrame: frame,
  BigSkillSkinItem: item,
  BigSkillView: overview,
  BigSkillCultivateView: cultivate,
  BigSkillUpStarView: stars,
  BigSkillPasvSkillItem: passive,
  BigSkillPillItemView: value,
  BigSkillPillView: PillLook('arts_pills'),
};
