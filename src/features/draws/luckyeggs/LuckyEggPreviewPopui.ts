/*
 * Shows the goods of one quality at a time. A change of tab looks up the preview key for its index
 * and gives the list a new collection.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { ArrayCollection, Events, type List, type ToggleButton, ToggleButtonGroup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** What the egg may give, by quality, the best first. */
export class LuckyEggPreviewPopui extends PopUI {
  declare quaBtn1: ToggleButton;
  declare quaBtn2: ToggleButton;
  declare quaBtn3: ToggleButton;
  declare quaBtn4: ToggleButton;
  declare quaBtn5: ToggleButton;
  declare goodsList: List;
  private readonly tabs = new ToggleButtonGroup();

  override initEvent(): void {
    const { tabs } = this;
    // The order sets the index: quaBtn5 gets 0 and so key 83_1, quaBtn1 gets 4 and 83_5.
    for (const button of [this.quaBtn5, this.quaBtn4, this.quaBtn3, this.quaBtn2, this.quaBtn1])
      tabs.addToggleButton(button);
    tabs.addEventListener(Events.CHANGE, () => {
      const goods = TemplateManager.getPreviewGInfoByKey(`83_${tabs.selectedIndex + 1}`);
      this.goodsList.dataProvider = new ArrayCollection(goods);
    });
    // Comes after the listener, so that this first choice can fill the list.
    tabs.selectedIndex = 0;
  }
}
