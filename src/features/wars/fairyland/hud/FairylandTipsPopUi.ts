/*
 * Shows a head, a name and a line of text above the battle for two seconds, then disposes of
 * itself. preData puts the role, the style and the text into fields and calls initData, which
 * fills the skin and starts the timer. While the skin isn't ready initData does nothing, and the
 * fields keep the values for a later call.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { later } from '#core/time/later';
import type { Label } from '#engine';
import type { RoleRecord } from '#scene/battle/records';
import { BaseUI } from '#widgets/base/BaseUI';
import type { HeadCell } from '#widgets/base/HeadCell';

const SHOWN = 2000;

/** A word about somebody, which leaves by itself. */
export class FairylandTipsPopUi extends BaseUI {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare descLab: Label;
  private role: RoleRecord | null = null;
  private style = 1;
  private text = '';

  constructor() {
    super('FairylandTipsPopUi');
    this.horizontalCenter = 0;
    this.verticalCenter = -300;
    // The fight goes on below it.
    this.touchEnabled = this.touchChildren = false;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.STAGE_TOP);
  }

  override preData(role: RoleRecord | null = null, style = 1, text = ''): void {
    Object.assign(this, { role, style, text });
    this.initData();
  }

  override initView(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameLab);
  }

  override initData(): void {
    const { role, style, text } = this;
    if (!this.initFinish) return;
    const { head, hfrm, sex, name }: Partial<RoleRecord> = role ?? {};
    this.skinState = style === 2 ? 'blue' : 'red';
    // A missing head gives NaN, which fails the comparison, so the cell is cleared. A frame of 0
    // or none becomes 1.
    if (Number(head) > 0) this.headCell.setData(Number(head), 0, hfrm || 1, 0, sex);
    else this.headCell.clear();
    this.nameLab.text = name || '--';
    this.descLab.text = text;
    later(this, SHOWN, () => GObj.disposeObject(this));
  }

  override dispose(): void {
    if (this.disposed) return;
    // The label goes back to the SDK before the base class disposes of the rest. The check on
    // nameLab covers a popup that goes before its skin is there.
    if (this.nameLab) App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameLab);
    super.dispose();
  }
}
