import { BaseUI } from '#widgets/base/BaseUI';
import type { CellLook } from '#widgets/growth/GrowthCell';

/** How much of the frame the ring of slots takes. */
export const RING_HEIGHT = 316;
const GAP = 10;

/** A way of the forge, for the slot that is chosen in its frame. */
export abstract class ForgeView extends BaseUI {
  /** The key of the master who rewards this way. */
  readonly master: string = '';
  /** The slots stand above it. A view without them has the whole room. */
  readonly hasSlots: boolean = true;
  private slot = 0;

  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, bottom: 0, top: this.hasSlots ? RING_HEIGHT + GAP : 0 });
  }

  /** The kind of gear that belongs into the slot, 2001 to 2010. */
  get equipType(): number {
    return this.slot;
  }

  set equipType(slot: number) {
    this.slot = slot;
    this.redraw();
  }

  override initData(): void {
    this.redraw();
  }

  /** After whatever may have changed. */
  redraw(): void {
    if (this.initFinish && this.slot) this.updateView();
  }

  protected abstract updateView(): void;

  /** The fighting power that this way adds, without its master. */
  get power(): number {
    return 0;
  }

  /** Where only some slots have anything to do: the one to begin with. */
  begin(): number | undefined {
    return undefined;
  }

  /** Has its frame look at the slots again, and begin anew. */
  beginAgain: () => void = () => {};

  /** What the cell of a slot says about this way. */
  slotLook(_slot: number): Pick<CellLook, 'grade' | 'dot'> {
    return {};
  }
}
