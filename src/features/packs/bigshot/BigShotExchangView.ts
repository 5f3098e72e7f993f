import { ActivityPage } from '#activities/ActivityPage';
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';

/** What the points of today bring. At midnight they begin anew. */
export class BigShotExchangView extends ActivityPage {
  declare scoreLab: Label;
  protected override readonly time = { until: 'endTime', left: 'bigshot12', over: 'public035' } as const;

  protected override draw(): void {
    this.scoreLab.text = Language.getString('bigshot11', App.funny.bigShotData.getExchangScore());
  }
}
