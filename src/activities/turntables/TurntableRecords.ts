import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { TurntableRecord, TurntableVO } from './turntables.ts';

/** What the player has won at a wheel of that which comes with a card or by post. */
export abstract class TurntableRecords extends PopUI {
  declare titleLab: Label;
  declare itemList: List;
  private readonly rows = new ArrayCollection<TurntableRecord>();

  protected abstract readonly state: TurntableVO;
  protected abstract readonly event: string;

  override initView(): void {
    this.itemList.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.listen(this.event, this.showRecords);
  }

  override initData(): void {
    this.showRecords();
  }

  private showRecords(): void {
    const { state } = this;
    this.rows.replaceAll(state.records ?? []);
    if (state.records) state.seen = state.records.length;
  }
}
