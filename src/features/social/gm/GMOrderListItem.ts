/*
 * Ties a text field to one value of a command. Each change is written straight into the input
 * object, which OrderForm reads when the command is run, so no step is needed to collect the
 * fields.
 */
import { words } from '#activities/words';
import { Events, type Label, type TextInput } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { OrderInput } from './OrderForm.ts';

/** A value of a command, to be typed. */
export class GMOrderListItem extends BaseItemRenderer<OrderInput | undefined> {
  declare nameLab: Label;
  declare keyLab: TextInput;

  override initEvent(): void {
    this.keyLab.addEventListener(Events.CHANGE, () => {
      if (this.data) this.data.key = this.keyLab.text;
    });
  }

  protected override draw(data: OrderInput): void {
    this.nameLab.text = words(data.name);
    this.keyLab.text = data.key;
  }
}
