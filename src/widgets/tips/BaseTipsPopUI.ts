import type { DisplayObject, Group, Label, ProgressBar } from '#engine';
import type { ImageIcon } from '../base/ImageIcon.ts';
import { PopUI } from '../base/PopUI.ts';
import type { Laurels } from '../bodies/Laurels.ts';
import type { CostLine } from '../dialogs/CostLine.ts';
import type { RaiseButton } from '../growth/RaiseButton.ts';

/**
 * Explains one skill or stage: what it is, what it does now and next, and what raising it costs. Subclasses lay out the
 * parts in `updateView` and fill them in `updateData`; `Vo` is the record that they are opened with. The progress bar and
 * the word for the top grade are hidden until a subclass shows them.
 */
export class BaseTipsPopUI<Vo = unknown> extends PopUI {
  declare popGroup: Group;
  declare headGroup: Group;
  declare quilityImg: ImageIcon;
  declare itemIcon: ImageIcon;
  declare skillName: Label;
  declare capLabel: Label;
  declare centerGroup: Group;
  declare currGroup: Group;
  declare currLab: Label;
  declare currAttrLab: Label;
  declare nextGroup: Group;
  declare nextLab: Label;
  declare nextAttrLab: Label;
  declare maxLabel: Laurels;
  declare desc: Label;
  declare proGroup: Group;
  declare skillProBar: ProgressBar;
  declare skillProLab: Label;
  declare bottomGroup: Group;
  declare gradeTxt: Label;
  declare costGroup: Group;
  declare costImg: ImageIcon;
  declare costTxt: Label;
  declare costLine: CostLine;
  declare upBtn: RaiseButton;

  protected _skillVo: Vo | undefined;

  protected override draw(record?: unknown, ..._more: unknown[]): void {
    if (record !== undefined) this._skillVo = record as Vo;
    this.initData();
  }

  override initData(): void {
    if (!this.initFinish || this._skillVo === undefined) return;
    this.updateView();
    this.updateData();
    this.closeGaps();
  }

  updateView(): void {
    this.quilityImg.source = null;
  }

  updateData(): void {}

  /** What is hidden, and texts that stayed empty, leave no gap. */
  protected closeGaps(): void {
    for (const group of [this.popGroup, this.centerGroup, this.currGroup, this.nextGroup, this.bottomGroup]) {
      for (const part of group.children) part.includeInLayout = part.visible && !isEmptyText(part);
    }
  }
}

function isEmptyText(part: DisplayObject): boolean {
  return 'textFlow' in part && (part as Label).text === '';
}
