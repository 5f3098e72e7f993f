/*
 * Lays out the attic from top to bottom: the chest with the orbit, the card of possible finds, the
 * box for skipping the cards, and the three draw buttons. The ids are the field names
 * DragonSummonView declares, so they must change together. The view places things around the
 * origin of orbitGroup, so with its radii of 168 and 44 they range from x 54 to 390 and from y 134
 * to 222.
 */
import {
  CheckBox,
  columns,
  Group,
  Image,
  Label,
  Part,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, familyColor } from '#widgets/look/index';

const view = (
  <Skin>
    <Rectangle
      left={0}
      right={0}
      top={0}
      height={268}
      radius={10}
      color={familyColor.accentShade}
      colorTo={familyColor.accentInk}
      gradient="out"
      lineColor={familyColor.accent}
    />
    <Image source="relic/chest.png" width={150} height={150} horizontalCenter={0} top={62} />
    <Group id="orbitGroup" x={222} y={178} touchChildren={false} />
    <Card left={0} right={0} top={280} height={110} />
    <Label
      style="gold"
      size={17}
      textKey="mines_summon_hint"
      left={14}
      top={288}
      width={416}
      maxLines={1}
      shrinks
    />
    <Part is="PreviewList" id="previewList" rolling left={12} width={420} top={314} />
    <CheckBox id="effctChecbox" labelKey="mines_summon_quick" right={4} top={402} />
    <Group
      left={0}
      right={0}
      bottom={0}
      height={96}
      layout={columns({ gap: 12, justify: 'center', align: 'bottom' })}
    >
      <Part is="DrawButton" id="oneBtn" />
      <Part is="DrawButton" id="oneGlodBtn" />
      <Part is="DrawButton" id="tenBtn" />
    </Group>
  </Skin>
);

export const skins: Record<string, SkinData> = { DragonSummonView: view };
