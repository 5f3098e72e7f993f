/*
 * Lays out three components as markup: the skin popup, the star page and one cell of that page's
 * skill list. The map at the end ties each layout to a component name. The star page's list names
 * `ImmorStarSkillItem` as its renderer, so that key and the `itemRenderer` have to stay the same.
 * Code reaches the parts by their ids, as the tests do with `starBtn`, `doBtn` and `conLab`, so a
 * renamed id has to change there too.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { LAND_HEIGHT, SceneButtons } from '#widgets/growth/looks/index';
import { Frame, Gallery, MainAction } from '#widgets/look/index';

/**
 * The rows below the lineup are placed from here: the stars start at 88 + 18 = 106, the skills at
 * 88 + 76 = 164 and, being 86 high, end at 250.
 */
const LINEUP = 88;
const ACTION = 84;

const stars = (
  <Skin>
    <SceneButtons lined>
      <Button id="renameBtn" kind="entry" labelKey="companions_rename" />
      <Button id="showBtn" kind="entry" labelKey="looks_show" />
    </SceneButtons>
    <Part is="LookLineup" id="itemList" left={0} right={0} top={2} />
    <Part is="StarRow" id="starGroup" places={5} size={44} horizontalCenter={0} top={LINEUP + 18} />
    <List
      id="skillGroup"
      itemRenderer="ImmorStarSkillItem"
      layout={columns({ gap: 26, justify: 'center' })}
      left={0}
      right={0}
      top={LINEUP + 76}
      height={86}
    />
    <Part is="NowNext" id="nowNext" left={0} right={0} bottom={ACTION} height={84} />
    <MainAction is="RaiseButton" id="upstarBtn">
      <Part is="CostLine" id="costItem" />
    </MainAction>
  </Skin>
);

const skill = (
  <Skin width={72}>
    <Group horizontalCenter={0}>
      <Part is="GrowthCell" id="cell" />
    </Group>
  </Skin>
);

/**
 * `doBtn` stands outside `upstarGroup`, so hiding that group leaves it in place; it and `starBtn`
 * both begin 118 from the left. The content stops 74 above the bottom, which keeps it 12 clear of
 * the group's height of 62.
 */
const wardrobe = (
  <Frame
    family="companions"
    scene={{ view: 'frost-pavilion-willow-gathering', height: LAND_HEIGHT }}
    titleKey="imm1"
    height={776}
  >
    <SceneButtons>
      <Button id="attrBtn" kind="entry" labelKey="imm37" />
      <Button id="skillBtn" kind="entry" labelKey="imm133" />
    </SceneButtons>
    <Group left={0} right={0} top={0} bottom={74} layout={rows({ gap: 8, align: 'center' })}>
      <Group id="btnContent" percentWidth={100} layout={columns({ gap: 7 })}>
        <ToggleButton id="pageBtn1" kind="companionsTab" percentWidth={100} />
        <ToggleButton id="pageBtn2" kind="companionsTab" percentWidth={100} />
        <ToggleButton id="pageBtn3" kind="companionsTab" percentWidth={100} />
      </Group>
      <Part is="StarRow" id="starGroup" places={10} size={28} />
      <Label id="conLab" style="quiet" size={16} maxLines={1} shrinks maxWidth={436} />
      <Group percentWidth={100} percentHeight={100}>
        <Gallery id="itemList" />
      </Group>
    </Group>
    <Group id="upstarGroup" left={0} right={0} bottom={0} height={62}>
      <Group left={4} width={112} verticalCenter={-2} layout={columns({ align: 'middle' })}>
        <Part is="CostLine" id="upstarGoods" />
      </Group>
      <Part is="RaiseButton" id="starBtn" kind="main" left={118} right={0} top={0} />
    </Group>
    <Button id="doBtn" kind="plain" left={118} width={126} bottom={8} labelKey="imm2" />
  </Frame>
);

export const skins: Record<string, SkinData> = {
  ImmortalSkinView: wardrobe,
  ImmorStarView: stars,
  ImmorStarSkillItem: skill,
};
