/*
 * Lays out the popup in which rewards are chosen, and the one cell that both of its lists use.
 * `ChoicePopup` fills the lists by their ids: `selGroup` is a single row with the places of the
 * tier, `itemList` a scrolling grid of what is offered. Five cells of 72 with four gaps of 8 take
 * 392, which fits the 404 that the scroller has between its margins.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Rectangle,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { CardGround, familyColor, Popup, Strip } from '#widgets/look/index';

/** The places above, on a shelf of their own; what there is to choose below. */
const popup = (
  <Popup titleKey="optionalgem4" width={452}>
    <Strip id="tierList" width={424} />
    <Group width={424} height={122}>
      <Rectangle
        fill
        radius={10}
        color={familyColor.accentShade}
        colorTo={familyColor.accentInk}
        lineColor={familyColor.accent}
        lineAlpha={0.5}
      />
      <Label textKey="optionalbuy7" style="quiet" left={14} top={8} />
      <Label id="countLab" style="text" right={14} top={8} />
      <List
        id="selGroup"
        itemRenderer="OptionalBuySelectItem"
        layout={columns({ gap: 8 })}
        horizontalCenter={0}
        top={36}
      />
    </Group>
    <Group width={424} height={308}>
      <CardGround radius={10} />
      <Label textKey="optionalbuy8" style="quiet" left={14} top={8} />
      <Scroller left={10} right={10} top={36} bottom={8} horizontal="off">
        <List
          id="itemList"
          itemRenderer="OptionalBuySelectItem"
          layout={tiles({ columns: 5, gap: 8, align: 'center' })}
        />
      </Scroller>
    </Group>
    <Button id="receiveBtn" kind="primary" labelKey="7" width={220} />
  </Popup>
);

/**
 * Plus and check lie over the goods, and `OptionalBuySelectItem` shows each as needed: the plus
 * where no goods stand, the check on an offered reward that has a place.
 */
const cell = (
  <Skin width={72} height={72}>
    <Part is="BaseItemView" id="item" fill />
    <Label id="plusImg" text="+" style="title" size={34} horizontalCenter={0} verticalCenter={-2} />
    <Image
      id="useImg"
      source="icons/sign/check.png"
      width={34}
      height={34}
      horizontalCenter={0}
      verticalCenter={0}
      touchEnabled={false}
    />
  </Skin>
);

/**
 * The popup stands under the name of the abstract class, as `OptionalGemPopUi` adds nothing to it.
 */
export const skins: Record<string, SkinData> = {
  ChoicePopup: popup,
  OptionalBuySelectItem: cell,
};
