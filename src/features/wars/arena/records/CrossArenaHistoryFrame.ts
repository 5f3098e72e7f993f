import { App } from '#core/App';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** The player's own fights on the ladder, the last one first. */
export class CrossArenaHistoryFrame extends PopUI {
  declare logList: List;

  override initData(): void {
    this.logList.dataProvider = new ArrayCollection(App.arena.crossArenaVo.log ?? []);
  }
}
