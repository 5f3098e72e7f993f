/*
 * Fills a popup with a beast's figure and its fighting power and then shows it, unless it has a
 * parent already. Without a model it draws nothing and stays closed.
 */
import { StaticData } from '#core/tables/StaticData';
import { PopUI } from '#widgets/base/PopUI';
import type { PowerView } from '#widgets/base/PowerView';
import type { SubjectView } from '#widgets/figure/SubjectView';

/** Somebody or something from near, with its fighting power. */
export class DogzShowPopUi extends PopUI {
  declare figureView: SubjectView;
  declare powerView: PowerView;

  protected override draw(model = '', fightNum = 0): void {
    if (!model) return;
    this.powerView.update(fightNum);
    this.figureView.show({ beast: `${model}${StaticData.SEX_BOY}` });
    if (!this.parent) this.show();
  }
}
