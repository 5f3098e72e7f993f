/*
 * Lists the best fighters out of the scores held in App.harry, and refills the list on each score
 * update without asking the server.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import '../parts.ts';
import type { HarryPlace } from './HarryJoinFrame.ts';

/** Who does most in the war that is on. */
export class HarryTotalFrame extends PopUI {
  declare rankList: List;
  private readonly places = new ArrayCollection<HarryPlace>();

  override initView(): void {
    this.rankList.dataProvider = this.places;
  }

  override initEvent(): void {
    this.listen(GEvent.HARRY_SCORE_UPDATE, this.initData);
  }

  override initData(): void {
    const { top = [] } = App.harry.harryScoreVo;
    // The entries carry no rank. They come sorted by falling score, so index 0 becomes rank 1.
    this.places.replaceAll(top.map((one, index) => ({ ...one, rank: index + 1 })));
  }
}
