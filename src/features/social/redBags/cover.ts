import { type RedBag, RedBagType } from '#core/chat/RedBagInfo';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import type { HeadCell } from '#widgets/base/HeadCell';

/** After these a red bag, or who may open it, is another one. */
export const RED_BAG_EVENTS = [
  GEvent.RED_BAG_UPDATE,
  GEvent.RED_BAG_NUM_UPDATE,
  GEvent.RED_BAG_COUNT_UPDATE,
  GEvent.VIP_INFO_UPDATE,
];

/** What a red bag shows of itself, in a list and as an envelope. */
interface Cover {
  headCell: HeadCell;
  houseImg: DisplayObject;
  nameLab: Label;
  wordsLab: Label;
  leftLab: Label;
}

/** Whose bag it is, what stands on it, and what is left of it. Other people's words stay as they were typed. */
export function showCover({ headCell, houseImg, nameLab, wordsLab, leftLab }: Cover, bag: RedBag): void {
  const { type, name, sex, head, hfrm, words, left = 0, shares = 0 } = bag;
  const isHouse = type === RedBagType.SYSTEM;
  houseImg.visible = isHouse;
  headCell.visible = !isHouse;
  headCell.setData(head || 1, 0, hfrm || 1, 0, sex || 1);
  nameLab.text = isHouse || !name ? Language.getString('bags_house') : name;
  wordsLab.text = words || Language.getString('bags_wish');
  leftLab.text = Language.getString('bags_shares', left, shares);
}
