import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { ResultFrame } from '#widgets/results/ResultFrame';

/** The end of a visit to the south relic. */
export class ResoultSouthRelicFrame extends ResultFrame {
  static openResultsLoseFrame(): void {
    App.ui.popup(null, ResoultSouthRelicFrame, {
      title: Language.getString('fight_lost'),
      text: ' ',
      next: () => App.scene.resultsReturn(),
    });
  }

  override initView(): void {
    this.confirmBtn.label = Language.getString('7');
  }

  protected override showSeconds(seconds: number): void {
    this.descLab.text = Language.getString('fightinglose002', seconds);
  }
}
