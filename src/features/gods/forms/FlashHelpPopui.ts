/*
 * Lets the player pick the helpers of one form, by single taps or all at once with the best
 * button. Each choice goes to the server as a complete list, not as a change, and nothing is
 * altered locally beforehand. When FLASH_UP arrives, update refills the helper places and the
 * power text, while the candidate rows redraw their own ticks.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { FlashMsgProxy } from '../core/FlashMsgProxy.ts';
import { FormOp } from '../core/growth/forms.ts';
import './FlashUpHelpItem.ts';
import type { Candidate } from './FlashUpSeleItem.ts';
import './FlashUpSeleItem.ts';
import { HELPERS, helpSlots } from './helpers.ts';

/** Chooses who helps a form. Each tap counts at once. */
export class FlashHelpPopui extends PopUI {
  declare helpList: List;
  declare powerLab: Label;
  declare itemList: List;
  declare bestBtn: Button;
  private readonly helpers = new ArrayCollection<number>([]);
  private readonly candidates = new ArrayCollection<Candidate>([]);
  private form = 0;

  override initView(): void {
    this.helpList.dataProvider = this.helpers;
    this.itemList.dataProvider = this.candidates;
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.ITEM_TAP, () => this.toggle(this.itemList.selectedIndex));
    this.bestBtn.addEventListener(Events.TOUCH_TAP, this.__bestHandler, this);
    this.listen(GEvent.FLASH_UP, this.update);
  }

  protected override draw(form: number): void {
    this.form = form;
    const others = App.flash.getBetterHelpList(form);
    // Filled only when a form is drawn, so rows keep their places while helpers are being picked.
    // Each candidate carries the form as mainType, because its row needs it to look up the tick.
    this.candidates.replaceAll(others.map(({ subType }) => ({ subType, mainType: form })));
    this.update();
  }

  private update(): void {
    this.helpers.replaceAll(helpSlots(this.form));
    this.powerLab.text = Language.getString('forms_help_power', App.flash._helpCap);
  }

  private toggle(index: number): void {
    // Clears the list's own selection, as the tick shows the choice instead. The index was passed
    // in before this, so the lookup below still works.
    this.itemList.selectedIndex = -1;
    const candidate = this.candidates.getItemAt(index);
    if (!candidate) return;
    const helpers = App.flash.getHelpList(this.form);
    // With helpers 3 and 5, a tap on 5 leaves [3], which is shorter, so 5 is dismissed. A tap on 7
    // leaves both, so 7 is added unless HELPERS places are already taken.
    const others = helpers.filter((helper) => helper !== candidate.subType);
    if (others.length < helpers.length) this.choose(others);
    else if (helpers.length >= HELPERS) msgTip(Language.getString('forms_help_full', HELPERS));
    else this.choose([...helpers, candidate.subType]);
  }

  private __bestHandler(): void {
    const best = App.flash.getMaxHelpList(this.form);
    if (best.length) this.choose(best);
    else msgTip(Language.getString('forms_help_none'));
  }

  private choose(helpers: readonly number[]): void {
    sendOnce(this, () => FlashMsgProxy.sendForm(FormOp.HELPERS, this.form, helpers), GEvent.FLASH_UP);
  }
}
