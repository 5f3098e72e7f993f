import { words } from '#activities/words';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { RacePage } from './RacePage.ts';
import { cloudRace, type Race } from './races.ts';
import { SoaringRewView } from './SoaringRewView.ts';

/** The race to the clouds. */
export class SoaringRankView extends RacePage {
  protected override readonly race: Race = cloudRace;
  protected override readonly stagePopup: new () => SoaringRewView = SoaringRewView;

  protected override help(): void {
    const { describe, detail } = this.race.record() ?? {};
    App.ui.popup(UIConst.SOARING, CelebrityPopup, words(describe), words(detail));
  }

  protected override ended(): void {
    App.ui.close(UIConst.SOARING);
  }
}
