import type { DisplayObject, Label, Rectangle } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { Subject, SubjectView } from '#widgets/figure/SubjectView';

/** A storey as the screen shows it. */
export interface Storey extends Subject {
  floor: number;
  state: 'passed' | 'next' | 'locked';
  /** Something special waits there. */
  great: boolean;
}

/** A storey of the tower: its lamp burns once its demon has been beaten. */
export class DemonFloorItem extends BaseItemRenderer<Storey> {
  declare lampRect: Rectangle;
  declare subjectView: SubjectView;
  declare floorLab: Label;
  declare doneImg: DisplayObject;
  declare greatImg: DisplayObject;
  declare nextRect: DisplayObject;

  protected override draw({ floor, state, great, ...subject }: Storey): void {
    this.floorLab.text = String(floor);
    this.lampRect.visible = state !== 'locked';
    this.nextRect.visible = state === 'next';
    this.doneImg.visible = state === 'passed';
    this.greatImg.visible = great && state !== 'passed';
    this.subjectView.visible = state !== 'passed';
    this.subjectView.tint = state === 'locked' ? 0x6a5a70 : 0xffffff;
    this.subjectView.show(subject);
  }
}
