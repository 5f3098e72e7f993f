/*
 * Turns a script into a form and sends it once filled. Opening makes an OrderForm and lists its
 * inputs; the rows write into those same objects, and the button has the form put them into the
 * command. Nothing is cleared after sending, so the values stay for the next run.
 */
import { words } from '#activities/words';
import type { GmScript } from '#core/chat/ChatManager';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { GMOrderListItem } from './GMOrderListItem.ts';
import { OrderForm, type OrderInput } from './OrderForm.ts';

/** A command with a field for each value that it takes. It stays open to be run again. */
export class GMOrderPopUi extends PopUI {
  declare titleLab: Label;
  declare inputList: List;
  declare sureBtn: Button;
  protected readonly inputs = new ArrayCollection<OrderInput>();
  private form: OrderForm | null = null;

  protected override draw(script: GmScript): void {
    // A new form for each script, so values typed for another command don't carry over.
    this.form = new OrderForm(script);
    this.titleLab.text = words(script.name);
    this.inputs.replaceAll(this.form.inputs);
  }

  override initView(): void {
    this.inputList.itemRenderer = GMOrderListItem;
    this.inputList.dataProvider = this.inputs;
  }

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__sureHandler, this);
  }

  private __sureHandler(): void {
    const order = this.form?.fill();
    // Compared with undefined on purpose: an empty script fills to an empty text, which is still
    // sent. Undefined means that a value holds a quote.
    if (order === undefined) msgTip(Language.getString('gm_no_quotes'));
    else ChatMsgProxy.__sendGmOrder(order);
  }
}
