/*
 * Draws one row of the list of missed things: a picture, a name, how often it could have been
 * done, and the goods it would have brought. The picture and the name both follow from the type.
 */
import { goodsList } from '#core/data/goodsList';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { FindBack } from './FindBackManager.ts';

/** Something that the player missed, and what it would have brought. */
export class FindBackItem extends BaseItemRenderer<FindBack> {
  declare iconImg: ImageIcon;
  declare nameLab: Label;
  declare countLab: Label;
  declare rewardList: List;

  /**
   * A new type needs a text under retrieval_kind_ with its number, besides a picture.
   */
  protected override draw({ type, reward, htc }: FindBack): void {
    this.iconImg.source = IconManager.getFindBackIcon(type);
    this.nameLab.text = Language.getString(`retrieval_kind_${type}`);
    this.countLab.text = Language.getString('findback11', htc);
    // goodsList() is given the goods as text, so 2 of 7 and 1 of 9 become "7,2|9,1".
    const goods = reward.map(({ tid, count }) => `${tid},${count}`).join('|');
    this.rewardList.dataProvider = new ArrayCollection(goodsList(goods));
  }
}

/**
 * Lets the type checker know the part by the same name under which it is registered below.
 */
declare module '#engine/ui/parts' {
  interface PartKinds {
    FindBackItem: FindBackItem;
  }
}

registerPart('FindBackItem', FindBackItem);
