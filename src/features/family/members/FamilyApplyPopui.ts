/*
 * Lists the requests to join and lets an officer set two terms for newcomers: the power they need,
 * and whether they are taken without a question. Family news refill the list each time, but the
 * two fields are rewritten only when the terms themselves have changed. Saving sends both terms
 * together and closes the popup.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type Button, type CheckBox, Events, type List, type TextInput } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import type { Applicant } from '../state/protocol.ts';
import './parts.ts';

/** Who would like to join, and whom the family takes without being asked. */
export class FamilyApplyPopui extends PopUI {
  declare applyList: List;
  declare limitInput: TextInput;
  declare autoCheck: CheckBox;
  declare saveBtn: Button;
  private readonly people = new ArrayCollection<Applicant>([]);
  /** Those on show; another officer may change them. */
  private terms = '';

  override initView(): void {
    this.applyList.dataProvider = this.people;
  }

  override initEvent(): void {
    this.saveBtn.addEventListener(Events.TOUCH_TAP, this.__saveHandler, this);
    this.listen(GEvent.FAMILY_INFO_UPDATE, this.update);
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    this.people.replaceAll(App.family.requestList);
    const { limitCap, autoPermit } = App.family.info;
    // One string covers both terms: 5000 and 1 give '5000/1'. The empty string at the start equals
    // no such pair, so the first update fills the fields.
    const terms = `${limitCap}/${autoPermit}`;
    // Other news leave alone what the player is writing.
    if (terms === this.terms) return;
    this.terms = terms;
    // A limit of 0 leaves the field empty, and __saveHandler reads an empty field back as 0.
    this.limitInput.text = String(limitCap || '');
    this.autoCheck.selected = autoPermit > 0;
  }

  private __saveHandler(): void {
    // An empty field parses to NaN, which becomes 0; '-50' is raised to 0, and '12abc' counts as
    // 12.
    const power = Math.max(0, Number.parseInt(this.limitInput.text, 10) || 0);
    FamilyMsgProxy.sendTerms(power, this.autoCheck.selected ? 1 : 0);
    this.__closeHandler();
  }
}
