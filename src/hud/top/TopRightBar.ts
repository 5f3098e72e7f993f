import { neighbour } from '#core/neighbours';
import { instanceOf } from '#core/services';
import type { Group } from '#engine';
import { besideColumn } from '#widgets/base/besideColumn';
import { BarView } from '../base/BarView.ts';
import type { EntryBtn } from '../base/EntryBtn.ts';
import { EntryButtons } from '../base/EntryButtons.ts';
import { entriesOf } from '../base/entries.ts';
import { COLUMN_EVENTS } from './events.ts';
import { TopRightBtn } from './TopRightBtn.ts';

const TOP = 97;
/** So many large buttons leave room for the places to fight at below them. */
const FEW = 2;

const rightBar = neighbour('rightToolsBar', { makeRoom: (): void => {} });

/** A short column of large buttons at the right edge. It stays when the grid beside it is folded away. */
export class TopRightBar extends BarView {
  declare btnGroup: Group;
  private buttons: EntryButtons | null = null;

  static get instance(): TopRightBar {
    return instanceOf(TopRightBar);
  }

  override initView(): void {
    this.top = TOP;
    besideColumn(this, 'right', 82);
  }

  override initData(): void {
    const entries = entriesOf('topRight').map((entry) => ({ button: TopRightBtn, ...entry }));
    this.buttons = new EntryButtons({
      owner: this,
      entries,
      place: () => this.btnGroup,
      placed: () => this.placed(),
    });
    this.placed();
    this.listen(COLUMN_EVENTS, () => this.buttons?.updateSoon());
  }

  /** Where the edge of the screen is free again, on the stage. */
  get lowerEdge(): number {
    return this.btnGroup?.numChildren ? TOP + this.btnGroup.height : TOP;
  }

  /** A button on show; of several with one type the last. */
  getBtnByType(type: string): EntryBtn | undefined {
    return this.buttons?.allBtns[type];
  }

  /** Asks again which buttons there are: all, or those of one type. */
  update(type?: string): void {
    this.buttons?.update(type);
  }

  private placed(): void {
    const { children } = this.btnGroup;
    const isCrowded = children.length > FEW;
    this.skinState = isCrowded ? 'crowded' : undefined;
    for (const button of children) if (button instanceof TopRightBtn) button.isSmall = isCrowded;
    this.layoutNow();
    rightBar.makeRoom();
  }
}
