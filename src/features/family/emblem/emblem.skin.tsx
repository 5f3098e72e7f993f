/*
 * Lays out the family emblem popup in three skins that nest: the popup frames a single part, that
 * part is the view, and the view's two lists draw their entries with the item skin. The export at
 * the end gives each skin the name by which the others ask for it.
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
import { Chosen, color, familyColor, Popup } from '#widgets/look/index';

/**
 * Shared by the view and the part that holds it, so both stay 416 wide; the popup adds 28 and
 * comes to 444.
 */
const WIDTH = 416;

const popup = (
  <Popup titleKey="famadmin18" width={WIDTH + 28}>
    <Part is="FamilyUpdateEmblemView" width={WIDTH} height={520} />
  </Popup>
);

/**
 * Condition, caption, price and both buttons share the strip at the bottom and overlap: useBtn
 * spans 70 to 346, activeBtn 146 to 416. They have to be shown in turns, not all together.
 */
const view = (
  <Skin width={WIDTH} height={520}>
    <Group left={6} top={0} width={160} height={214} touchChildren={false}>
      <Path d="M-4 4 H164" lineColor={0xb07a45} lineWidth={5} />
      <Path d="M6 8 H154 V176 L80 206 L6 176 Z" color={0x6b4f9e} lineColor={0xe8c27a} lineWidth={2.5} />
      <Path d="M14 16 H146 V171 L80 197 L14 171 Z" lineColor={0xe8c27a} lineWidth={1} lineAlpha={0.5} />
      <Image id="badgeImg" width={116} height={116} horizontalCenter={0} top={38} />
    </Group>
    <Group left={186} top={12} layout={rows({ gap: 8 })}>
      <Label id="nameLab" style="heading" size={26} maxLines={1} shrinks maxWidth={226} />
      <Label id="powerLab" style="gold" size={20} />
      <Label id="attrLab" style="text" lineSpacing={4} />
    </Group>
    <Label textKey="emblem_of_grade" style="quiet" left={2} top={222} />
    <List id="levelList" left={0} top={246} itemRenderer="FamilyEmblemItem" layout={columns({ gap: 9 })} />
    <Label textKey="emblem_of_money" style="quiet" left={2} top={338} />
    <List id="buyList" left={0} top={362} itemRenderer="FamilyEmblemItem" layout={columns({ gap: 9 })} />
    <Label id="condLab" style="text" horizontalCenter={0} bottom={18} />
    <Label id="usedImg" textKey="emblem_used" style="heading" size={22} horizontalCenter={0} bottom={16} />
    <Group id="priceGroup" left={4} bottom={18} layout={columns({ gap: 6, align: 'middle' })}>
      <Image id="priceImg" width={30} height={30} />
      <Label id="priceLab" style="text" size={21} bold />
    </Group>
    <Button id="activeBtn" kind="gold" labelKey="familyEmblem03" right={0} bottom={4} width={270} />
    <Button id="useBtn" kind="main" labelKey="familyEmblem04" left={70} right={70} bottom={0} />
  </Skin>
);

/**
 * Five of these with the lists' gap of 9 fill the view exactly: 5 * 76 + 4 * 9 = 416. Later parts
 * lie on top, so the lock's dark veil covers the badge but not the check mark.
 */
const item = (
  <Skin width={76} height={76}>
    <Rectangle
      fill
      radius={9}
      color={familyColor.accentShade}
      colorTo={familyColor.accentInk}
      lineColor={color.cardLine}
      lineWidth={1.5}
    />
    <Image id="badgeImg" width={58} height={58} horizontalCenter={0} verticalCenter={0} />
    <Group id="lockImg" fill>
      <Rectangle fill radius={9} color={0x0d0a12} fillAlpha={0.62} />
      <Image source="goods_json.cell_lock_png" width={24} height={24} right={5} bottom={5} />
    </Group>
    <Image
      id="usedImg"
      source="icons/sign/check-mark.png"
      width={22}
      height={22}
      left={5}
      top={5}
      tint={color.good}
    />
    <Chosen />
  </Skin>
);

/**
 * The keys must stay equal to the strings in `is` and `itemRenderer` above.
 */
export const skins: Record<string, SkinData> = {
  FamilyEmblemPopui: popup,
  FamilyUpdateEmblemView: view,
  FamilyEmblemItem: item,
};
