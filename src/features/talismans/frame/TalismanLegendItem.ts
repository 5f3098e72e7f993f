/*
 * Draws one row in the list of legends from the template in its data. dataChanged fills the whole
 * row and runs again when the legends change; updateDot refreshes only the red point, which goods
 * and the standing events can change as well. The class is registered by name at the end, and the
 * legend page imports the module for that effect alone.
 */
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { canRaise } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { type DisplayObject, type Image, type Label, parseMarkup, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { showPart } from '#widgets/dialogs/showPart';
import { legendSkill } from './legendSkill.ts';
import { conditionOf, legends } from './legends.ts';
import { STANDING_EVENTS } from './talismanTabs.ts';

/** A talisman of legend: what it does, or what it still waits for. */
export class TalismanLegendItem extends BaseItemRenderer<UpgradeTemp> {
  declare qualityImg: Image;
  declare item: ImageIcon;
  declare shadeImg: DisplayObject;
  declare lockImg: DisplayObject;
  declare nameLab: Label;
  declare desc: Label;
  declare needLab: Label;
  declare redPointImg: DisplayObject;

  override initEvent(): void {
    this.listen(GEvent.TALISMAN_LEGEND_INFO_UPDATE, this.dataChanged);
    this.listen([GEvent.GOODS_UPDATE, ...STANDING_EVENTS], this.updateDot);
  }

  override dataChanged(): void {
    const { data } = this;
    // Data can come before the parts are ready, and a row can be without data; in both cases
    // nothing is drawn.
    if (!this.initFinish || !data) return;
    const isLocked = legends.grade(legends.state(), this.legend) <= 0;
    const goods = TemplateManager.getGoodsTempsById(Number(data.cost));
    this.item.source = goods ? IconManager.getGoodsIconURL(goods.icon) : null;
    this.qualityImg.source = GoodsQuality.getQualityTexture(data.qua ?? 1);
    this.lockImg.visible = this.shadeImg.visible = isLocked;
    this.nameLab.text = data.name ?? '';
    this.nameLab.textColor = GoodsQuality.getColorByQuality(data.qua ?? 1);
    this.desc.textFlow = parseMarkup(legendSkill(data).effect);
    // Set for awake legends as well, since the next line hides the label for them.
    this.needLab.text = Language.getString('talisman03', conditionOf(this.legend)?.desc ?? '');
    showPart(this.needLab, isLocked);
    this.updateDot();
  }

  private get legend(): number {
    return UpgradeTemplate.getSubTypeByTid(this.data?.tid ?? 0);
  }

  /**
   * Runs on events as well as from dataChanged, so it has to cope with a row that has no data: the
   * dot is off then, and canRaise isn't asked.
   */
  private updateDot(): void {
    this.redPointImg.visible = !!this.data && canRaise(legends, this.legend);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    TalismanLegendItem: TalismanLegendItem;
  }
}

registerPart('TalismanLegendItem', TalismanLegendItem);
