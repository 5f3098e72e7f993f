import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { foodTemplate } from './recipes.ts';
import './BlastFurnacePopItem.ts';

/** The family at the furnace: what its members bring, and whom the player can help. */
export class BlastFurnacePopUi extends PopUI {
  declare foodLab: Label;
  declare helperList: List;

  protected override draw(food?: UpgradeTemp): void {
    const { sonType, list } = App.godScript.godScriptInfo;
    // Whatever was tapped, the family helps with one food.
    const { name = '' } = foodTemplate(sonType) ?? food ?? {};
    this.foodLab.text = Language.getString('furnace_for', name);
    this.helperList.dataProvider = new ArrayCollection(list);
  }

  override initEvent(): void {
    this.listen(GEvent.GOD_SCRIPT_HELP_UPDATE, this.redraw);
  }
}
