/*
 * Draws a small head with a name, a life bar and a mark for the selected one, either for a person
 * or for the throne. The owner hands over data or sets a flag; both are stored first and then
 * drawn by initData.
 */
import type { DisplayObject, Label, Rectangle } from '#engine';
import type { BattleAttr } from '#scene/battle/BattleAttr';
import { BaseUI } from '#widgets/base/BaseUI';
import type { HeadCell } from '#widgets/base/HeadCell';

/** What such a head shows of somebody, or of the throne. */
export interface Headed {
  id?: number | string;
  sex?: number;
  head?: number | string;
  name?: string;
  attr?: Pick<BattleAttr, 'lefthp' | 'maxhp'>;
}

/**
 * The width of the bar at full life.
 */
const BAR = 65;

/** An enemy close to what is fought for, or the throne itself. */
export class HarryHeadMapBtn extends BaseUI {
  declare headCell: HeadCell;
  declare guardImg: DisplayObject;
  declare nameLab: Label;
  declare barRect: Rectangle;
  declare selImg: DisplayObject;
  data: Headed | null = null;
  private guards = false;
  private chosen = false;

  get isGuard(): boolean {
    return this.guards;
  }

  set isGuard(guards: boolean) {
    this.guards = guards;
    this.initData();
  }

  get selected(): boolean {
    return this.chosen;
  }

  set selected(chosen: boolean) {
    this.chosen = chosen;
    this.initData();
  }

  updateData(role: Headed): void {
    this.data = role;
    this.initData();
    this.showLife(role, 1);
  }

  /** The throne may have more life than at first. */
  updateGuard(node: Headed): void {
    this.isGuard = true;
    this.showLife(node, Number.POSITIVE_INFINITY);
  }

  override initData(): void {
    // The setters may be called before the parts exist. What they stored is kept, and only the
    // drawing is left out.
    if (!this.initFinish) return;
    const { sex = 1, head = 1, name = '' } = this.data ?? {};
    this.headCell.visible = !this.guards;
    this.guardImg.visible = this.guards;
    this.selImg.visible = this.chosen;
    this.headCell.setHeadData(Number(head) || 1, 0, sex);
    this.nameLab.text = name;
  }

  private showLife({ attr }: Headed, most: number): void {
    this.completeSkin();
    // Without a maxhp the bar keeps its width, which also avoids a division by zero. A person's
    // share is capped at 1, the throne's isn't: 150 of 100 gives a bar of 97.5 instead of 65.
    if (attr?.maxhp) this.barRect.width = BAR * Math.min(attr.lefthp / attr.maxhp, most);
  }
}
