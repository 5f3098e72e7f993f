/*
 * Lets one page serve two races by choosing anew at each read of `race`. Popup, help and ranking
 * follow that choice, so they change together when the great race ends.
 */
import { words } from '#activities/words';
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { NewSoaringRewView } from './NewSoaringRewView.ts';
import { RacePage } from './RacePage.ts';
import { cloudRace, presentRace, type Race } from './races.ts';
import { SoaringRewView } from './SoaringRewView.ts';

/** The race to the clouds, and the race of the day once that is over. */
export class SoaringRankView extends RacePage {
  protected override get race(): Race {
    return presentRace();
  }

  protected override get stagePopup(): new () => SoaringRewView {
    // Compares the object itself, so a copy of `cloudRace` would open the popup of the day.
    return this.race === cloudRace ? SoaringRewView : NewSoaringRewView;
  }

  protected override help(): void {
    const { describe, detail } = this.race.record() ?? {};
    App.ui.popup(UIConst.SOARING, CelebrityPopup, words(describe), words(detail));
  }
}
