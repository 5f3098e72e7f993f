/*
 * Lays out both festivals: a frame and a view for each, and the item that its list repeats. The
 * `id` of a part is the name by which the view's code finds it, and `itemRenderer` names a class
 * registered in parts.ts. Parts that share a place, such as `goBtn`, `getBtn` and `getedImg`, are
 * alternatives, and the view's code has to show one at a time.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, Frame, familyColor, Laurels, MainAction, Ring, RowList } from '#widgets/look/index';

/**
 * The ring starts at 48, below the two lines of the description, and so ends at 378.
 */
const RING = 330;
/**
 * Shared by the item's skin and its name label, so that both change together.
 */
const ITEM = { width: 92, height: 96 } as const;

/** The members of a seal around it. */
const seals = (
  <Skin>
    <Label
      id="descLab"
      style="quiet"
      size={16}
      horizontalCenter={0}
      top={2}
      width={430}
      textAlign="center"
      maxLines={2}
    />
    <Ring id="itemList" itemRenderer="SealOfGodsItem" top={48} width={414} height={RING}>
      <Image source="relic/wax-seal.png" width={200} height={200} horizontalCenter={0} verticalCenter={0} />
      <Label
        id="countLab"
        style="number"
        size={26}
        stroke={5}
        strokeColor={0x4a1410}
        horizontalCenter={0}
        verticalCenter={76}
      />
    </Ring>
    <Card left={0} right={0} bottom={74} height={82}>
      <Part is="PreviewList" id="rewardList" maxWidth={410} horizontalCenter={0} verticalCenter={0} />
    </Card>
    <Button id="goBtn" kind="main" width={260} labelKey="gods_visit" horizontalCenter={0} bottom={0} />
    <Button id="getBtn" kind="main" width={260} labelKey="seals_break" horizontalCenter={0} bottom={0} />
    <Laurels id="getedImg" textKey="seals_broken" horizontalCenter={0} bottom={4} visible={false} />
  </Skin>
);

/**
 * The name may be wider than the item: 92 + 24 = 116, just the width of the strip behind it, which
 * reaches 12 past each side. A longer name shrinks to stay on its one line. `maskImg` covers the
 * goods' picture as a dark veil.
 */
const member = (
  <Skin {...ITEM}>
    <Part is="GoodsItemView" id="goodsItem" horizontalCenter={0} top={0} />
    <Rectangle
      id="maskImg"
      width={66}
      height={66}
      radius={9}
      horizontalCenter={0}
      top={0}
      color={0x0c0a12}
      fillAlpha={0.66}
    />
    <Rectangle left={-12} right={-12} bottom={0} height={22} radius={7} color={familyColor.lacquerFrom} />
    <Label
      id="nameTxt"
      style="text"
      size={14}
      width={ITEM.width + 24}
      horizontalCenter={0}
      bottom={0}
      textAlign="center"
      maxLines={1}
      shrinks
    />
  </Skin>
);

/**
 * The list ends 166 above the bottom, and the card's upper edge is at 74 + 82 = 156, which leaves
 * 10 between them. Whoever makes the card higher has to move the list too.
 */
const call = (
  <Skin>
    <Label
      id="descLab"
      style="quiet"
      size={16}
      horizontalCenter={0}
      top={2}
      width={430}
      textAlign="center"
      maxLines={2}
    />
    <RowList id="itemList" itemRenderer="CallGodItem" gap={8} top={44} bottom={166} />
    <Card left={0} right={0} bottom={74} height={82}>
      <Part is="PreviewList" id="rewardList" maxWidth={410} horizontalCenter={0} verticalCenter={0} />
    </Card>
    <MainAction id="completeBtn" labelKey="callgod_call" />
    <Laurels id="cultivateImg" textKey="callgod_here" horizontalCenter={0} bottom={4} visible={false} />
  </Skin>
);

/**
 * The title ends at 88 + 220 = 308 and the button starts at 444 - 14 - 108 = 322, so a long title
 * shrinks before it reaches the button. `activeBtn` and `activeImg` sit in one group and stand for
 * a gift still wanted and one already given.
 */
const gift = (
  <Skin width={444} height={84}>
    <Card fill />
    <Part is="GoodsItemView" id="goodsItem" left={10} verticalCenter={0} />
    <Label id="titleTxt" style="text" size={18} left={88} top={16} width={220} maxLines={1} shrinks />
    <Label id="contentTxt" style="text" size={17} left={88} top={46} />
    <Group right={14} verticalCenter={0} layout={columns({ align: 'middle' })}>
      <Button id="activeBtn" kind="primary" width={108} labelKey="public012" />
      <Label id="activeImg" textKey="callgod_given" style="gold" size={20} visible={false} />
    </Group>
  </Skin>
);

/**
 * Skins are looked up by these names, so a key has to stay as the frame, view or item asks for it.
 * The two items differ here: one key ends in `Skin`, the other doesn't.
 */
export const skins: Record<string, SkinData> = {
  SealOfGodsFrame: (
    <Frame
      family="companions"
      scene={{ view: 'canyon-gate-pagoda-seals', hours: ['dusk', 'aurora', 'mist'] }}
      titleKey="seals_title"
      height={784}
      tabs
    />
  ),
  SealOfGodsView: seals,
  SealOfGodsItemSkin: member,
  CallGodFrame: (
    <Frame
      family="festival"
      scene={{ view: 'pavilion-lantern-peach-house', hours: ['dusk', 'dawn', 'rain'] }}
      titleKey="callgod_title"
      height={784}
      tabs
    />
  ),
  CallGodView: call,
  CallGodItem: gift,
};
