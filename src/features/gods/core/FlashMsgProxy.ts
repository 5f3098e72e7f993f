/*
 * Brings the server's changes to the player's forms into App.flash and offers the requests that
 * ask for such changes. One handler serves flashUp: RULES tells applyFields where each field of
 * the body belongs, and eventsOf turns the fields that were taken into events. Both are built on
 * FIELDS and TABLES, so a new field or table is entered there and needs no change here.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { applyFields } from '#core/net/applyFields';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { Incoming, Outgoing } from '#core/tables/messages';
import { FIELDS, TABLES } from './formMessage.ts';

const { FlashMsgProxy: In } = Incoming;
const { FlashMsgProxy: Out } = Outgoing;

const RULES = {
  ...Object.fromEntries(Object.keys(FIELDS).map((field) => [field, {}])),
  ...Object.fromEntries(Object.entries(TABLES).map(([prefix, [into]]) => [`${prefix}_#`, { into }])),
};

function eventsOf(field: string): readonly string[] {
  // Plain fields come first because `_helpCap` has an underscore too, and its split would give a
  // prefix that TABLES lacks. For `up_3` the prefix is `up`, and slice(1) drops `upInfo`, which
  // leaves FLASH_UP and ABHIJNANA_UPDATE.
  if (field in FIELDS) return FIELDS[field as keyof typeof FIELDS];
  return TABLES[field.split('_')[0]].slice(1);
}

declare module '#core/net/bodies' {
  interface Bodies {
    [In.flashUp]: object;
  }
}

export class FlashMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(In.flashUp, this.__flashInfoHandler);
  }

  private __flashInfoHandler(body: object): void {
    const taken = applyFields(body, App.flash, RULES);
    App.flash.updateMemories();
    // Runs last, so that listeners find the record after updateMemories. The Set sends an event
    // once per message: `up_3` and `help_1` both name FLASH_UP.
    for (const event of new Set(taken.flatMap(eventsOf))) DispatcherManager.dispatch(event);
  }

  /** Takes the form in use (1), or ends it (0). */
  static readonly useFlash = request<[op: 2, taken: 0 | 1]>(Out.useFlash);
  static readonly upGod = request<[form: number]>(Out.upGod);
  static readonly upGodItem = request<[part: number]>(Out.upGodItem);
  /** Raises the mastery of a form, or what one knows by itself. */
  static readonly upGradeMas = request<[subType: number]>(Out.upGradeMas);
  /** Once, or as often as leads to the next level. */
  static readonly upGradeTra = request<[op: 2 | 3, kind: number]>(Out.upGradeTra);
  static readonly upMainSkill = request<[skill: 1]>(Out.upMainSkill);
  /** All else, one of `FormOp`. */
  static readonly sendForm = request<[op: number, subType: number, helpers?: readonly number[]]>(
    Out.message31026,
  );
}
