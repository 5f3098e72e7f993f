import { App } from '#core/App';
import { wornBag } from '#core/goods/bags';
import { ArrayCollection, Events, type List, motion } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import { ownFigure } from '#widgets/figure/ownFigure';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { slotArt } from '../../character/role/slots.ts';

const SWELL = { look: { scale: 1.16 }, ms: 320 };

/** Ten slots around the player's figure, one of them chosen. */
export class SlotGrid extends BaseUI {
  declare slotList: List;
  declare ownView: SubjectView;
  /** Runs when the player chooses another slot. */
  onChoose: (slot: number) => void = () => {};
  /** Runs when the chosen slot is tapped once more. */
  onLook: (slot: number) => void = () => {};
  private readonly looks = new ArrayCollection<CellLook>();
  private slots: readonly number[] = [];
  private lookOf: (slot: number) => CellLook = pieceLook;

  /** The chosen slot. */
  get slot(): number {
    return this.slots[Math.max(this.slotList?.selectedIndex ?? 0, 0)] ?? 0;
  }

  set slot(slot: number) {
    this.slotList.selectedIndex = this.slots.indexOf(slot);
  }

  /** Takes its slots, in their order, and how each looks. */
  show(slots: readonly number[], lookOf: (slot: number) => CellLook = pieceLook): void {
    Object.assign(this, { slots, lookOf });
    this.refresh();
  }

  /** Where the same is on show as before, cells whose grade has changed swell for a moment. */
  refresh(isSame = false): void {
    const looks = this.slots.map(this.lookOf);
    const risen = looks.flatMap(({ grade }, place) =>
      isSame && this.looks.getItemAt(place)?.grade !== grade ? [place] : [],
    );
    this.looks.replaceAll(looks);
    for (const place of risen) {
      const cell = this.slotList.getRendererAt(place);
      if (cell) motion.pulse(cell, SWELL.look, SWELL);
    }
  }

  override initView(): void {
    this.slotList.dataProvider = this.looks;
    this.ownView.show({ figure: ownFigure() });
  }

  override initEvent(): void {
    let hasChanged = false;
    this.slotList.addEventListener(Events.CHANGE, () => {
      hasChanged = true;
      this.onChoose(this.slot);
    });
    this.slotList.addEventListener(Events.ITEM_TAP, () => {
      if (!hasChanged) this.onLook(this.slot);
      hasChanged = false;
    });
  }
}

/** The worn piece of a slot, or the shape of what belongs there. */
export function pieceLook(slot: number): CellLook {
  const [piece] = App.goods.getGoodsListByBagAndType(wornBag(slot), slot);
  return piece
    ? { icon: IconManager.getGoodsIconURL(piece.icon), quality: piece.quality }
    : { icon: slotArt[2000 + (((slot - 1) % 10) + 1)] };
}
