/*
 * Carries rune traffic between the server and the shared state in App.rune. addEvent binds four
 * incoming messages to handlers, which write a reply into that state first and then dispatch a
 * GEvent, so listeners read finished values. The static senders change no local state; they place
 * their arguments in fixed positions and hand them to the socket. Whatever a request brings about
 * returns later as a message.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { applyFields, type FieldRules } from '#core/net/applyFields';
import { MessageProxy } from '#core/net/MessageProxy';
import { SocketManager } from '#core/net/SocketManager';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { ComposedAttribute, RuneManager } from './RuneManager.ts';

const { RuneMsgProxy: In } = Incoming;
const { RuneMsgProxy: Out } = Outgoing;

/** Where the rune lies that a request is about. */
export const Place = { BAG: 1, SLOT: 2 } as const;

/** The server tells how many are used up. */
const A_DAY = 10;

/**
 * Each field is optional because one message may bring just a part of the state; what is absent
 * leaves the old value standing.
 */
interface RuneReply {
  rune?: number;
  r?: number;
  p?: number;
  /** By slot, the kind of the rune there. */
  po?: Record<string, number>;
  cap?: number;
  mar2?: number;
}

const ENGRAVED: FieldRules<keyof RuneManager & string> = {
  1: { to: 'engraved1', except: 'zero' },
  2: { to: 'engraved2', except: 'zero' },
  3: { to: 'engraved3', except: 'zero' },
  4: { to: 'engraved4', except: 'zero' },
};

/**
 * Computed keys in an interface need literal or unique symbol types, so the entries of Incoming
 * must stay constants for the compiler.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [In.rune]: RuneReply;
    [In.runeSynthesis]: { runes?: readonly { id: number }[] };
    [In.engravedGrade]: Record<string, number>;
    [In.runeComposeResult]: { changeAttr?: readonly ComposedAttribute[]; itemId?: number };
  }
}

export class RuneMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(In.rune, this.__runeHandler);
    this.hear(In.runeSynthesis, this.__runeSynthesisHandler);
    this.hear(In.engravedGrade, this.__engravedGradeHandler);
    this.hear(In.runeComposeResult, this.__runeComposeResultHandler);
  }

  // Requests. A position that says nothing is sent empty.

  /** Makes runes of a quality out of chips. */
  static sendSynthesis(quality: number, count: number): void {
    SocketManager.instance.sendArgs(Out.sendSynthesis, undefined, quality, count);
  }

  /**
   * The first position stays empty here, unlike in the requests that name a place.
   */
  static sendInlayRune(id: number, slot: number): void {
    SocketManager.instance.sendArgs(Out.sendInlayRune, undefined, id, slot);
  }

  static sendUpstar(place: number, id: number, materials: readonly number[]): void {
    SocketManager.instance.sendArgs(Out.sendUpstar, place, id, undefined, materials);
  }

  static sendUpGrade(place: number, id: number, materials: readonly number[]): void {
    SocketManager.instance.sendArgs(Out.sendUpGrade, place, id, undefined, materials);
  }

  /**
   * The ids go into the fourth position, where strengthening puts its materials; the position for
   * a single id stays empty.
   */
  static sendBind(place: number, ids: readonly number[]): void {
    SocketManager.instance.sendArgs(Out.sendBind, place, undefined, undefined, ids);
  }

  static sendUnlocked(place: number, ids: readonly number[]): void {
    SocketManager.instance.sendArgs(Out.sendUnlocked, place, undefined, undefined, ids);
  }

  static composeGoleRune(place: number, first: number, second: number): void {
    SocketManager.instance.sendArgs(Out.composeGoleRune, place, first, second);
  }

  // Answers

  private __runeHandler({ rune, r, p, po, cap, mar2 }: RuneReply): void {
    const state = App.rune;
    if (rune) state.runegrade = rune;
    // Zero is a real value here, hence the test for undefined: r = 0 gives 10, r = 10 gives 0.
    if (r !== undefined) state.runeCount = A_DAY - r;
    if (p !== undefined) state.pointCount = A_DAY - p;
    if (po) {
      // Merged, not replaced: slots that the message leaves out keep their kind.
      Object.assign(state.setRunes, po);
      // Slots count from 1 and the array from 0, so { 3: 7004 } lands in setSymbol[2].
      for (const [slot, kind] of Object.entries(po)) state.setSymbol[Number(slot) - 1] = kind;
      DispatcherManager.dispatch(GEvent.RUNE_SITE);
    }
    if (cap) state.cap = cap;
    // A message with both po and mar2 raises RUNE_SITE twice, and RUNE_SYNTHESIS once at the end.
    if (mar2) {
      state.openGoldRuneNum = mar2;
      DispatcherManager.dispatch(GEvent.RUNE_SITE);
    }
    DispatcherManager.dispatch(GEvent.RUNE_SYNTHESIS);
  }

  private __runeSynthesisHandler({ runes }: { runes?: readonly { id: number }[] }): void {
    // Without a list nothing is announced; an empty list still raises the event.
    if (!runes) return;
    for (const rune of runes) App.rune.addRuneGoods(rune);
    DispatcherManager.dispatch(GEvent.RUNE_SYNTHESIS_LIST);
  }

  private __engravedGradeHandler(grades: Record<string, number>): void {
    applyFields(grades, App.rune, ENGRAVED);
    DispatcherManager.dispatch(GEvent.ENGRAVED_UPDATE);
  }

  /**
   * The defaults clear the former result: a reply without changeAttr leaves an empty list, not the
   * attributes of the rune before.
   */
  private __runeComposeResultHandler({
    changeAttr = [],
    itemId = 0,
  }: {
    changeAttr?: readonly ComposedAttribute[];
    itemId?: number;
  }): void {
    Object.assign(App.rune, { composeRuneAttrs: changeAttr, itemId });
    DispatcherManager.dispatch(GEvent.UPDATE_COMPOSE_HIGH_RUNE);
  }
}
