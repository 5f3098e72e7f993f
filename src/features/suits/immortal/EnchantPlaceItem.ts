/*
 * Draws one place of a part, either with the quality and attribute of its enchantment or with the
 * place's number and a text for empty. Whether held is set decides between the two, while the red
 * dot depends on isRed alone.
 */
import { GoodsQuality } from '#core/data/GoodsQuality';
import { Language } from '#core/text/Language';
import { type DisplayObject, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { Enchantment } from '../core/SuperSuitRecord.ts';
import { attributeText, qualityName } from './enchanting.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    EnchantPlaceItem: EnchantPlaceItem;
  }
}

export interface EnchantPlace {
  place: number;
  held?: Enchantment;
  isRed: boolean;
}

/** A place of a part, with its enchantment. */
export class EnchantPlaceItem extends BaseItemRenderer<EnchantPlace> {
  declare qualityLab: Label;
  declare attrLab: Label;
  declare dotImg: DisplayObject;

  protected override draw({ place, held, isRed }: EnchantPlace): void {
    this.dotImg.visible = isRed;
    this.qualityLab.text = held ? qualityName(held.qt) : Language.getString('immortal_place', place);
    // The colour table is asked one higher than qualityName: a qt of 4 takes the colour of quality
    // 5.
    if (held) this.qualityLab.textColor = GoodsQuality.getColorByQuality(held.qt + 1);
    this.attrLab.text = held ? attributeText(held.et, held.ev) : Language.getString('immortal_empty');
  }
}

registerPart('EnchantPlaceItem', EnchantPlaceItem);
