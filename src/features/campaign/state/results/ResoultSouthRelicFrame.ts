import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { ResultFrame } from '#widgets/results/ResultFrame';

const SECONDS = 10;

/** The end of a visit to the south relic. */
export class ResoultSouthRelicFrame extends ResultFrame {
  static openResultsLoseFrame(): void {
    App.ui.popup(null, ResoultSouthRelicFrame, {
      title: Language.getString('fight_lost'),
      text: Language.getString('fightinglose002', SECONDS),
      seconds: SECONDS,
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
