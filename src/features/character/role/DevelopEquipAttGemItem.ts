/*
 * Draws one gem hole of a worn piece: the gem's name in the colour of its quality with its
 * attributes, or a quiet text when the hole is empty. The icon depends on the row's position, not
 * on the gem.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { color } from '#widgets/look/index';

const LOW = 30;
const HIGH = 50;
/** What fits beside a gem. */
const LINES = 2;

/** A gem of a worn piece, by its hole; or an empty hole. */
export class DevelopEquipAttGemItem extends BaseItemRenderer<GoodsInfo | null> {
  declare gemIcon: ImageIcon;
  declare nameLab: Label;
  declare attrLab: Label;

  override dataChanged(): void {
    // Data may be set before the row has its parts; there is nothing to write to then.
    if (!this.gemIcon) return;
    const gem = this.data;
    const lines = AttributeUtil.getAttrAsArrayByAttrId(Number(gem?.templateInfo?.p1)) ?? [];
    this.gemIcon.source = IconManager.getGemIcon(this.itemIndex + 1);
    this.nameLab.text = gem?.name ?? Language.getString('role7');
    this.nameLab.textColor = gem ? GoodsQuality.getColorByQuality(gem.quality) : color.quiet;
    this.attrLab.text = lines.slice(0, LINES).join('  ');
    // Without attributes the row is 30 high, with one or more 50, as no more than two are written
    // and they share a line.
    this.height = lines.length ? HIGH : LOW;
  }
}
