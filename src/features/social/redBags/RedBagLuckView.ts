/*
 * Lists the player's own finds and shows the sum of both totals, totalOrd and totalSpec, in the
 * scene. It only reads what App.chat.redbagInfo holds, and fills itself again whenever the counts
 * are updated.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';

/** What the player has found in red bags. */
export class RedBagLuckView extends BaseUI {
  declare recordList: List;
  readonly isShort = true;
  private readonly lines = new ArrayCollection<string>();

  override initView(): void {
    this.recordList.dataProvider = this.lines;
  }

  override initEvent(): void {
    this.listen(GEvent.RED_BAG_COUNT_UPDATE, this.update);
  }

  /**
   * Sends no request: what is already held is shown at once, and later counts come by the event.
   */
  override initData(): void {
    this.update();
  }

  private update(): void {
    const { myRecords, totalOrd, totalSpec } = App.chat.redbagInfo;
    this.lines.replaceAll(myRecords);
    setScene(this, {
      relic: 'chest',
      name: Language.getString('bags_luck'),
      note: Language.getString('bags_won'),
      value: totalOrd + totalSpec,
    });
  }
}
