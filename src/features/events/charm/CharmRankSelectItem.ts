/*
 * Draws one choice of the rose dialog: a background, a flower and a number, with one look for a
 * single rose and another for more.
 */
import { toChars } from '#core/globals';
import type { Image, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';

/** A way to give roses: what kind, and how many. */
export interface CharmVo {
  tid: number;
  num: number;
  type: 1;
}

export class CharmRankSelectItem extends BaseItemRenderer<CharmVo | undefined> {
  declare bgImg: Image;
  declare flowerImg: ImageIcon;
  declare countLab: Label;

  protected override draw({ num }: CharmVo): void {
    // A count of 1 takes the second background and flower2; a count of 99 takes the first
    // background and flower1.
    const isSingle = num === 1;
    this.bgImg.source = `charmrankp_json.charmrankp_item${isSingle ? 2 : 1}_png`;
    this.flowerImg.source = IconManager.getCharmIcon(isSingle ? 'flower2' : 'flower1');
    this.countLab.text = `×${toChars(num)}`;
  }
}
