/*
 * Lays out the couple's deeds: a page with a shop scene on top and a scrolling list below, and the
 * row which that list makes for each deed. The two are joined by name alone, as the list asks for
 * CpAchievementItem and the table at the end hands that skin out under the same key. The ids are
 * what code and tests find the parts by.
 */
import {
  Button,
  Group,
  Image,
  Label,
  type PartData,
  type PartProps,
  ProgressBar,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, RowList, Showcase } from '#widgets/look/index';

const SCENE = 158;

const view = (
  <Skin>
    <Showcase family="shop" view="dusk-pavilion-broadleaf-lantern-deeds" height={SCENE}>
      <Group left={16} bottom={46} touchEnabled={false}>
        <Label textKey="deeds_name" style="scene" size={30} />
      </Group>
    </Showcase>
    <RowList id="deedList" itemRenderer="CpAchievementItem" gap={7} top={SCENE + 8} />
  </Skin>
);

const BARS = 88;

/**
 * One bar of the row with its caption. In a row 444 wide it spans 444 - 88 - 122 = 234, and the
 * bar itself takes the 180 that remain after the caption's 54.
 */
const Share = ({
  id,
  textKey,
  top,
}: {
  id: string;
  textKey: PartProps<'Label'>['textKey'];
  top: number;
}): PartData => (
  <Group left={BARS} right={122} top={top} height={18}>
    <Label textKey={textKey} style="quiet" size={14} verticalCenter={0} />
    <ProgressBar id={id} left={54} right={0} top={0} height={18} />
  </Group>
);

/**
 * Both box pictures lie on the same spot, so a row should show one at a time. The bare button over
 * them is larger than either, 70 against 50, and takes the tap.
 */
const deed = (
  <Skin width={444} height={96}>
    <Card fill />
    <Rectangle
      left={10}
      top={15}
      width={66}
      height={66}
      radius={10}
      color={0x463227}
      colorTo={0x261a16}
      lineColor={0xa9854c}
    />
    <Image id="boxImg0" source="relic/chest.png" width={50} height={50} left={18} top={23} />
    <Image id="boxImg1" source="relic/gift.png" width={50} height={50} left={18} top={23} />
    <Button id="boxBtn" kind="bare" left={8} top={13} width={70} height={70} />
    <Label id="descLab" style="text" size={17} bold left={BARS} top={9} maxWidth={250} maxLines={1} shrinks />
    <Label id="dailyLab" style="gold" size={14} textKey="deeds_today" right={14} top={11} />
    <Share id="ownBar" textKey="Cp1" top={40} />
    <Share id="otherBar" textKey="Cp2" top={65} />
    <Button id="goBtn" kind="small" right={10} width={100} bottom={13} />
    <Label id="completeImg" style="gold" textKey="deeds_complete" right={22} bottom={26} />
  </Skin>
);

export const skins: Record<string, SkinData> = { CpAchievementView: view, CpAchievementItem: deed };
