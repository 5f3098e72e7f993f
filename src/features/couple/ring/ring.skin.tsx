/*
 * Lays out the ring's popup, one skill cell and one block of attributes. The classes beside it
 * reach the parts by their ids, so an id changed here must change in the field of the same name
 * there. The lists name their item renderers by the names under which these were registered.
 */
import { Group, Label, List, Part, rows, Skin, type SkinData } from '#engine/skin/parts';
import { Card, Popup, Ring } from '#widgets/look/index';

const WIDTH = 440;

/**
 * The grade and the ring's figure are children of the skill list, so they stand in the middle of
 * the skills.
 */
const popup = (
  <Popup width={WIDTH + 28} titleKey="ring_title">
    <Ring
      id="skillList"
      itemRenderer="CpRingItem"
      requireSelection={false}
      width={WIDTH}
      height={300}
      crowned
    >
      <Part is="SubjectView" relic="rings" tall={104} x={WIDTH / 2} y={180} />
      <Label id="gradeLab" style="heading" size={24} horizontalCenter={0} top={186} />
    </Ring>
    <Group width={WIDTH} height={48}>
      <Part is="ProgressBar" id="luckBar" left={40} right={40} top={0} />
      <Label
        textKey="ring_grows"
        style="quiet"
        size={15}
        horizontalCenter={0}
        bottom={0}
        maxLines={1}
        shrinks
        maxWidth={WIDTH}
      />
    </Group>
    <Card width={WIDTH} padding={[14, 10]}>
      <List
        id="attributeList"
        itemRenderer="CpRingAttributeRenderer"
        left={0}
        right={0}
        layout={rows({ gap: 6 })}
      />
    </Card>
  </Popup>
);

/**
 * The label starts at 66 in a cell 68 high, so the grade hangs out below the cell.
 */
const skill = (
  <Skin width={68} height={68}>
    <Group left={3} top={3}>
      <Part is="GrowthCell" id="cell" />
    </Group>
    <Label id="gradeLab" style="count" horizontalCenter={0} top={66} />
  </Skin>
);

/**
 * The left edge of contentLab is only a start: the renderer sets it to 60 where there are pictures
 * and to 30 where there are none.
 */
const attributes = (
  <Skin width={412}>
    <Label id="titleLab" style="quiet" size={17} left={0} top={0} />
    <Group id="iconGroup" left={0} top={24} layout={rows({ gap: 0 })} />
    <Label id="contentLab" style="text" size={17} lineSpacing={5} left={30} top={24} width={380} />
  </Skin>
);

/**
 * The keys are the names of the classes that wear these skins.
 */
export const skins: Record<string, SkinData> = {
  CpRingPopUi: popup,
  CpRingItem: skill,
  CpRingAttributeRenderer: attributes,
};
