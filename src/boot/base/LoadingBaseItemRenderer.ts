import { Events, ItemRenderer } from '#engine';
import { type View, viewHooks } from './viewHooks.ts';

// The type of the data passes through the mixin.
const Row = viewHooks(ItemRenderer) as unknown as new <T>() => View<ItemRenderer<T>>;

/**
 * A row of a list, or a cell that stands by itself. It ends when it is taken from its place: lists never use such a row
 * again. With the view around it it leaves the stage and comes back, as tabs do.
 */
export class LoadingBaseItemRenderer<T = unknown> extends Row<T> {
  /** The last state seen. */
  currStates = '';
  /** The selection last told to `selectedChange`. */
  preSelected = false;

  constructor() {
    super();
    this.addEventListener(Events.REMOVED_FROM_STAGE, () => {
      if (!this.parent) this.release(this);
    });
  }

  override init(): void {
    super.init();
    // A row can be selected before it has parts to show it.
    this.invalidateState();
  }

  /** Shows the record, once there are both the record and the parts, and whenever there is another one. */
  protected draw(_data: T): void {}

  override dataChanged(): void {
    if (this.initFinish && this.data) this.draw(this.data);
  }

  /** Shows the data that came before the parts. */
  override initData(): void {
    this.dataChanged();
  }

  /** Runs when the selection has changed and no finger is on the row. */
  selectedChange(): void {}

  override invalidateState(): void {
    super.invalidateState();
    this.currStates = this.getCurrentState();
    const settled = this.currStates === 'up' || this.currStates === 'upAndSelected';
    if (!this.initFinish || !settled || this.selected === this.preSelected) return;
    this.preSelected = this.selected;
    this.selectedChange();
  }
}
