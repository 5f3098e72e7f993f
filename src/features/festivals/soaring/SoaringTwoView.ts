/*
 * Binds `RacePage` to the second race, with a request of its own and a longer pause between
 * requests. That pause holds for the heartbeat and for the refresh button alike.
 */
import { App } from '#core/App';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { HelpType } from '#core/tables/HelpType';
import { UIConst } from '#core/tables/UIConst';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';
import { RacePage } from './RacePage.ts';
import { secondRace } from './races.ts';
import { SoaringTwoRewView } from './SoaringTwoRewView.ts';

/** The second race. */
export class SoaringTwoView extends RacePage {
  protected override readonly pause = 120_000;

  protected override get race() {
    return secondRace;
  }

  protected override get stagePopup() {
    return SoaringTwoRewView;
  }

  protected override ask(): void {
    const { id } = this.race.record() ?? {};
    // This request names the record as well as the ranking, so without a record nothing is sent.
    if (id) RankMsgProxy.sendGeneralRankSoringTwo(id, this.race.rank);
  }

  protected override help(): void {
    App.ui.popup(UIConst.SOARINGTWO, HelpDescFrame, null, HelpType.SOARINGTWO);
  }
}
