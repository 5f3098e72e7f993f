/*
 * Draws the figure, power and growth that a kind of evolution would have one level above the
 * present one. SpiritUpView opens it with the kind as its data, and only while the top is not
 * reached.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import { setScene } from '#widgets/figure/SceneView';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import { shapeAt } from './shapes.ts';

/** What a spirit will look like with the next level of its evolution. */
export class SpiritUpPreView extends PopUI {
  declare cell: GrowthCell;
  declare numView: Label;

  protected override draw(kind: number): void {
    // The same raised level picks both the shape and the icon: at level 2 the popup shows what
    // level 3 brings.
    const level = App.imm.getSpiritEvoLv(kind) + 1;
    const shape = shapeAt(kind, level);
    if (!shape) return;
    const { temp, power, growth, figure } = shape;
    setScene(this, {
      name: temp.name ?? '',
      note: Language.getString('power_preview'),
      value: power,
      figure,
    });
    this.cell.look = { icon: IconManager.getSpiritEvoIcon(kind, level), quality: temp.qua };
    this.numView.text = Language.getString('spirit_growth', growth);
  }
}
