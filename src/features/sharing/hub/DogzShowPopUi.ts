import { StaticData } from '#core/tables/StaticData';
import { PopUI } from '#widgets/base/PopUI';
import type { PowerView } from '#widgets/base/PowerView';
import type { SubjectView } from '#widgets/figure/SubjectView';

/** Somebody or something from near, with its fighting power. */
export class DogzShowPopUi extends PopUI {
  declare figureView: SubjectView;
  declare powerView: PowerView;
  private model = '';
  private fightNum = 0;

  override preData(model = '', fightNum = 0): void {
    this.model = model;
    this.fightNum = fightNum;
    this.initData();
  }

  override initData(): void {
    if (!this.initFinish || !this.model) return;
    this.powerView.update(this.fightNum);
    this.figureView.show({ beast: `${this.model}${StaticData.SEX_BOY}` });
    if (!this.parent) this.show();
  }
}
