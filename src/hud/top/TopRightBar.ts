import { instanceOf } from '#core/services';
import type { Group } from '#engine';
import { BarView } from '../base/BarView.ts';
import { besideColumn } from '../base/besideColumn.ts';
import type { EntryBtn } from '../base/EntryBtn.ts';
import { EntryButtons } from '../base/EntryButtons.ts';
import { entriesOf } from '../base/entries.ts';
import { COLUMN_EVENTS } from './events.ts';
import { TopRightBtn } from './TopRightBtn.ts';

/** A short column of large buttons at the right edge. It stays when the grid beside it is folded away. */
export class TopRightBar extends BarView {
  declare btnGroup: Group;
  private buttons: EntryButtons | null = null;

  static get instance(): TopRightBar {
    return instanceOf(TopRightBar);
  }

  constructor() {
    super('TopRightBar');
  }

  override initView(): void {
    this.top = 97;
    besideColumn(this, 'right', 82);
  }

  override initData(): void {
    const entries = entriesOf('topRight').map((entry) => ({ button: TopRightBtn, ...entry }));
    this.buttons = new EntryButtons({ owner: this, entries, place: () => this.btnGroup });
    this.listen(COLUMN_EVENTS, () => this.buttons?.updateSoon());
  }

  /** A button on show; of several with one type the last. */
  getBtnByType(type: string): EntryBtn | undefined {
    return this.buttons?.allBtns[type];
  }

  /** Asks again which buttons there are: all, or those of one type. */
  update(type?: string): void {
    this.buttons?.update(type);
  }
}
