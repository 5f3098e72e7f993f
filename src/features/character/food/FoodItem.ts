/*
 * Draws one food in the gallery of FoodFrame and opens FoodUseView for it when tapped. The record
 * brings the template, and the number of the food is taken from its tid; that number is the key
 * for the icon, the count eaten and the popup alike.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { standing, turnOf } from '#core/gates/standing';
import { canRaise } from '#core/growth/raiseState';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { Events } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { foods } from './food.ts';

export interface FoodRecord {
  info: UpgradeTemp;
  index: number;
}

/** A food, and how many of it were eaten. A tap serves it. */
export class FoodItem extends GalleryCell<FoodRecord> {
  private get food(): number {
    return UpgradeTemplate.getSubTypeByTid(this.data.info.tid);
  }

  override initEvent(): void {
    super.initEvent();
    this.addEventListener(
      Events.TOUCH_TAP,
      () => void App.ui.popupByName('FoodFrame', 'FoodUseView', this.food),
    );
  }

  /**
   * A count of 0 is shown as an empty text. The lock uses the same rebirth and needgrade as the
   * sorting in FoodFrame, and a food without needgrade is open from the start.
   */
  protected override lookOf({ info }: FoodRecord): GalleryLook {
    const { cost, qua, needgrade = 0 } = info;
    return {
      relic: IconManager.getFoodIconById(this.food),
      name: TemplateManager.getGoodsTempsById(Number(cost))?.name ?? '',
      quality: qua,
      grade: App.food.eatFoodInfos[this.food] || '',
      locked: standing.rebirth() < needgrade,
      owned: Language.getString('food07', turnOf(needgrade)),
      dot: canRaise(foods, this.food, 1),
    };
  }
}
