import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type DisplayObject, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import './parts.ts';

/** The fights of the family, to be watched again. */
export class BattleshipReportPopUi extends PopUI {
  declare reportList: List;
  declare emptyLab: DisplayObject;

  override initEvent(): void {
    this.listen(GEvent.BATTLESHIP_ATK, this.__closeHandler);
    // Another officer has sent the ship into a fight.
    this.listen(GEvent.BATTLESHIP_UPDATE, this.initData);
  }

  override initData(): void {
    const { battleshipList } = App.battleahip;
    this.reportList.dataProvider = new ArrayCollection(battleshipList);
    showPart(this.emptyLab, !battleshipList.length);
  }
}
