/*
 * Heads the smelting window with the furnace's name and power. The scene is filled when the data
 * is set and again on each furnace update, so it follows the grade while batches go in.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { TabFrame } from '#widgets/base/TabFrame';
import { setScene } from '#widgets/figure/SceneView';
import { furnaceTemplate } from './furnace.ts';

/** The furnace, and the tables beside it where goods are taken apart and put together. */
export class SmeltingFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.FURNACE_UPDATE, this.showFurnace);
  }

  override initData(): void {
    super.initData();
    this.showFurnace();
  }

  private showFurnace(): void {
    // Grade 0 carries the name of grade 1, since furnaceTemplate raises it.
    const { furnaceGrade, furnaceCap } = App.player;
    setScene(this, {
      name: furnaceTemplate(furnaceGrade)?.name ?? '',
      note: Language.getString('forge_power'),
      value: furnaceCap,
    });
  }
}
