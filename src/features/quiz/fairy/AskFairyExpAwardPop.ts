/*
 * Lists the chapters whose envoy was bought, or shows a label when there are none. The list is
 * made once on opening; the rows follow later changes themselves.
 */
import { App } from '#core/App';
import { ConfigConst } from '#core/tables/ConfigConst';
import { ArrayCollection, type DisplayObject, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';

/** The awards of all chapters that have an envoy. */
export class AskFairyExpAwardPop extends PopUI {
  declare itemList: List;
  declare noneLab: DisplayObject;

  override initData(): void {
    // A missing or unreadable number becomes 0 and gives an empty list. With 3 the chapters 1, 2
    // and 3 are tested.
    const total = Number(App.config.getDataByName(ConfigConst.ASKED_TOTAL_CHAPTER)) || 0;
    const chapters = Array.from({ length: total }, (_, index) => index + 1).filter((chapter) =>
      App.askFairy.getIsBuy(chapter),
    );
    this.itemList.dataProvider = new ArrayCollection(chapters);
    showPart(this.noneLab, !chapters.length);
  }
}
