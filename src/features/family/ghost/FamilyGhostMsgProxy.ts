/*
 * Carries the messages about the boss. What the server says of its state goes into
 * App.familyGhost.info and is announced as FAMILY_GHOST_UPDATE, on which the screens redraw.
 * Inspirations are passed on as an event without being stored, and a call to the boss opens a
 * popup. The static functions send the player's requests.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { isopen } from '#core/gates/switches';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { FamilyGhostAlertsPopUi, type GhostCall } from './FamilyGhostAlertsPopUi.ts';
import { GHOST_MAP } from './scene.ts';

const { FamilyGhostMsgProxy: In } = Incoming;
const { FamilyGhostMsgProxy: Out } = Outgoing;

const GHOST_SWITCH = 1079;

/**
 * No message and {} both count as empty; { content: '' } doesn't, since it has a key.
 */
const isEmpty = (message: object | undefined): boolean => !message || !Object.keys(message).length;

/**
 * An update of the state may carry just some of the fields, hence Partial.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [In.familyGhostInspireUpdate]: object;
    [In.message915]: GhostCall;
    [In.familyGhostUpdate]: Partial<typeof App.familyGhost.info>;
  }
}

export class FamilyGhostMsgProxy extends stateMessages({
  [In.familyGhostUpdate]: { record: () => App.familyGhost.info, event: GEvent.FAMILY_GHOST_UPDATE },
}) {
  /**
   * A field with an arrow function, so that it can be handed on without its class, as
   * FamilyGhostView does for buying attacks.
   */
  static readonly sendBuyCount = (): void => App.socket.sendArgs(Out.sendBuyCount, 0);
  static readonly sendInspire = (kind: number): void => App.socket.sendArgs(Out.sendInspire, 0, kind);
  /** Asks for a ranking by its key. */
  static readonly sendOneRank = (key: string, page = 1): void =>
    App.socket.sendArgs(Out.sendOneRank, null, page, null, key);
  static readonly sendCallInfo = request(Out.sendCallInfo);

  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.familyGhostInspireUpdate, this.__inspireHandler);
    this.hear(In.message915, this.__callHandler);
  }

  private __inspireHandler(message?: object): void {
    if (!isEmpty(message)) DispatcherManager.dispatch(GEvent.FAMILY_GHOST_INSPIRE_UPDATE, message);
  }

  /** Whoever is there already needs no invitation. */
  private __callHandler(message?: GhostCall): void {
    // The player is there with the boss screen open or while in the boss's map. The popup would
    // only lead to that same screen.
    const isThere = !!App.ui.getUIById(UIConst.MONSTER) || App.scene.sceneType === GHOST_MAP;
    if (isEmpty(message) || !isopen(GHOST_SWITCH) || isThere) return;
    App.ui.popup(null, FamilyGhostAlertsPopUi, null, message);
  }
}
