/*
 * Carries the hijacking messages between the server and `App.hijacking`. Each handler first stores
 * what has come and then dispatches an event, so that listeners read the new state from the
 * manager. One message may bring only part of the state, and fields that are absent leave the
 * stored ones alone. The static methods send the requests; climbing and raising a skill share one
 * of them and differ in the operation number.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { zup } from '#core/zup';
import { LadderOp } from './rules.ts';

/**
 * `Tell` names what comes in, `Ask` what goes out.
 */
const { HijackingMsgProxy: Tell } = Incoming;
const { HijackingMsgProxy: Ask } = Outgoing;

/** The stages climbed on each level, by its number, and all of them under 0; what else there is has other names. */
export interface OutlawMessage {
  [level: number]: number;
  /** What failures have added to the player's luck. */
  gp_1?: number;
  skills?: Record<number, number>;
  /** Bosses whose spoils the player can still carry off today. */
  hauls?: number;
  /** 1 in the answer to a challenge. */
  act?: number;
}

export interface DrawMessage {
  /**
   * 0 while today's jade draw is still to be had.
   */
  is_first_comsume: number;
  /** What a draw has brought. */
  won?: readonly { tid: number; count: number }[];
}

/** Whose the bosses are has changed. */
export const BELONG_STORED = 'HIJACKING_BELONG_STORED';

declare module '#core/net/bodies' {
  interface Bodies {
    [Tell.hijacking]: OutlawMessage;
    [Tell.hijackingShop]: DrawMessage;
    [Tell.bossBelong]: object;
    [Tell.hiJackingFirst]: object;
    [Tell.updateBossHp]: readonly string[];
  }
}

export class HijackingMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Tell.hijacking, this.__hijackingHandler);
    this.hear(Tell.hijackingShop, this.__hijackingShop);
    this.hear(Tell.bossBelong, this.__bossBelongHandler);
    this.hear(Tell.hiJackingFirst, (first: object) => this.oto(first, App.hijacking.firstPlayer));
    this.hearSignal(Tell.updateBossHp, this.__updateBossHp);
  }

  private __hijackingHandler(message: OutlawMessage): void {
    // An unreadable message is only logged. The event and the button below still follow, so views
    // are redrawn from whatever was stored before the error.
    try {
      this.takeState(message);
    } catch (error) {
      zup.warn('The state of the hijacking could not be read.', error);
    }
    DispatcherManager.dispatch(GEvent.HIJACKING_INFO);
    App.resourcesBar.initHijackingBtn();
  }

  private takeState(message: OutlawMessage): void {
    const { hijacking } = App;
    const { gp_1, skills, hauls, act } = message;
    hijacking.hijackingData = message;
    // Compared with undefined, not tested for truth, because 0 is a real value here and for
    // `hauls`: luck spent, or nothing more to carry.
    if (gp_1 !== undefined) hijacking.curBlessingNum = gp_1;
    if (skills) hijacking.skills = skills;
    if (hauls !== undefined) hijacking.haulsLeft = hauls;
    // Ladder levels are the keys made of digits alone, which leaves out names such as `gp_1`.
    const levels = Object.keys(message)
      .filter((name) => /^\d+$/.test(name))
      .map(Number);
    // A message { 0: 12, 1: 9, 2: 3 } means progress 12, level 2 and stage 3. The total under 0 is
    // among the keys too, but can't win against a real level.
    const progress = message[0] ?? 0;
    const level = Math.max(0, ...levels);
    // Without a level of 1 or more the ladder stays as it was, and no result of a challenge is
    // told. Luck, skills and hauls have been taken over by then.
    if (level < 1) return;
    // Has to come before `serverLv` is overwritten, as the old progress decides the result: from
    // 12 to 13 is a win, 12 again is a failure.
    if (act === 1) DispatcherManager.dispatch(GEvent.HIJACKING_STATUS, progress !== hijacking.serverLv);
    hijacking.curHjLevel = level;
    hijacking.serverLv = progress;
    if (message[level] >= 0) hijacking.curIndexLevel = message[level];
  }

  private __hijackingShop({ is_first_comsume, won }: DrawMessage): void {
    // The flag is turned round here: 0 from the server becomes true, meaning that the draw is
    // left.
    App.hijacking.isFirstPurchaseToday = is_first_comsume === 0;
    DispatcherManager.dispatch(GEvent.HIJACKING_DRAW, won);
  }

  private __bossBelongHandler(owners: object): void {
    this.oto(owners, App.hijacking.curBelong);
    DispatcherManager.dispatch(BELONG_STORED);
  }

  private __updateBossHp(states?: readonly string[]): void {
    // Without states the last ones are kept, but both events go out all the same.
    if (states) App.hijacking.boss_hp = states;
    DispatcherManager.dispatch(GEvent.HIJACKING_BOSS_HP);
    DispatcherManager.dispatch(GEvent.HIJACK_BOSS_RELIFE);
  }

  /**
   * The second number is a level for CLIMB and a skill for SKILL.
   */
  private static readonly climb = request<[op: number, level: number]>(Ask.hijackingRequest);
  static hijackingRequest(level: number): void {
    HijackingMsgProxy.climb(LadderOp.CLIMB, level);
  }
  static requestSkill(skill: number): void {
    HijackingMsgProxy.climb(LadderOp.SKILL, skill);
  }
  static readonly hijackingDraw = request<[kind: number, count: number]>(Ask.hijackingDraw);
  static mapBuyBorn(): void {
    App.socket.sendArgs(Ask.mapBuyBorn, 3);
  }
  static hijackingHp(): void {
    App.socket.sendArgs(Ask.hijackingHp, '');
  }
}
