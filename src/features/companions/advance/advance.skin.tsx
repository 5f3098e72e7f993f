/*
 * Lays out the advance page, the cell of a waking skill and the extra labels of the percent pill
 * popup. The ids are the fields that the view classes declare, and the keys of `skins` are the
 * names of those classes.
 */
import {
  columns,
  Group,
  Label,
  List,
  Part,
  ProgressBar,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { PillLook } from '#widgets/growth/looks/index';
import { MainAction } from '#widgets/look/index';

/**
 * Heights that the positions below are reckoned from, so that a change of one moves its neighbours
 * along.
 */
const LINEUP = 88;
const ACTION = 74;
const SKILL = 62;
/** Five skills share the line. */
const SHARE = 88;

/**
 * The bar runs behind the middle of the skills: with 62 for a skill it starts at 24 and is 14
 * high, which centres it on 31.
 */
const advance = (
  <Skin>
    <Part is="LookLineup" id="itemList" left={0} right={0} top={2} />
    <Group height={90} horizontalCenter={0} top={LINEUP + 34}>
      <ProgressBar id="wakeProgress" left={0} right={0} height={14} top={SKILL / 2 - 7} />
      <List id="skillGroup" itemRenderer="ImmortalAdvanSkillItem" layout={columns()} />
    </Group>
    <Part is="NowNext" id="nowNext" left={0} right={0} bottom={ACTION + 42} height={72} />
    <Group
      left={0}
      right={0}
      bottom={ACTION}
      height={32}
      layout={rows({ align: 'center', justify: 'middle' })}
    >
      <Part is="CostLine" id="costGroup" />
      <Label id="activDesc" style="gold" />
      <Label id="actLab1" style="quiet" size={17} />
    </Group>
    <MainAction is="RaiseButton" id="advancedBtn" labelKey="imm98" />
  </Skin>
);

/**
 * The fixed width spaces the cells evenly, whatever the size of the cell inside: five take 440.
 */
const skill = (
  <Skin width={SHARE}>
    <Group horizontalCenter={0}>
      <Part is="GrowthCell" id="cell" />
    </Group>
  </Skin>
);

export const skins: Record<string, SkinData> = {
  ImmAdvancedView: advance,
  ImmortalAdvanSkillItem: skill,
  ImmortalPctPillView: PillLook(
    'looks_pills',
    <Group layout={rows({ gap: 5, align: 'center' })}>
      <Label id="starlvLab" style="gold" />
      <Label id="limitLab1" style="text" />
    </Group>,
  ),
};
