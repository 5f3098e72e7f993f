/*
 * Carries messages between the server and the dark world. What comes in is first stored in
 * `App.darkWorldManager` and then announced by an event, so listeners can read the new state from
 * there. News of a single boss that has come back may also lead to an offer to take the player to
 * it. The static methods send the requests.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { DARK_FIGHT, type FloorBoss } from './DarkWorldManager.ts';
import { DARK_MAP, DarkOp, INVITE } from './rules.ts';

const { DarkWorldMsgProxy: Tell } = Incoming;
const { DarkWorldMsgProxy: Ask } = Outgoing;

/** Bosses by their floors. The answer to a question has a `type`; without one it is news. */
export type FloorBosses = Record<number, FloorBoss> & { type?: number };

/** The tip that leads to a boss which has come back. */
const TIP = 221;
const PAID_REVIVAL = 25;

declare module '#core/net/bodies' {
  interface Bodies {
    [Tell.darkReward]: { goods?: Record<number, number> };
    [Tell.darkPlayerCount]: object;
    [Tell.darkBoss]: object;
    [Tell.darkBossHp]: FloorBosses;
    [Tell.boxData]: { s?: number };
  }
}

export class DarkWorldMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(Tell.darkReward, this.__darkRewardHandler);
    this.hear(Tell.darkPlayerCount, this.__darkPlayerCountHandler);
    this.hear(Tell.darkBoss, this.__darkBossHandler);
    this.hear(Tell.darkBossHp, this.__darkBossHpHandler);
    this.hear(Tell.boxData, this.__boxDataHandler);
  }

  private __darkRewardHandler(reward: { goods?: Record<number, number> }): void {
    App.darkWorldManager.saveRewardData(reward);
    DispatcherManager.dispatch(GEvent.DARK_BOSS_REWARD, reward);
  }

  private __darkPlayerCountHandler(counts: object): void {
    this.oto(counts, App.darkWorldManager.playerCount);
    DispatcherManager.dispatch(GEvent.DARK_PLAYER_COUNT);
  }

  private __darkBossHandler(owners: object): void {
    this.oto(owners, App.darkWorldManager.bossBelong);
    DispatcherManager.dispatch(GEvent.DARK_BOSS_BELONG);
  }

  /**
   * `type` is taken out first, or it would be stored among the floors.
   */
  private __darkBossHpHandler({ type, ...bosses }: FloorBosses): void {
    this.oto(bosses, App.darkWorldManager.bossHp);
    const floors = Object.entries<FloorBoss>(bosses);
    // Only news of exactly one living boss counts as a return. { 3: { h: 500, i: 500, r: 0 } }
    // offers floor 3; the same with a `type` is an answer and is merely stored.
    if (type === undefined && floors.length === 1 && floors[0][1].h > 0) this.offer(Number(floors[0][0]));
    DispatcherManager.dispatch(GEvent.DARK_ENTER_BOSS_HP_UPDATE);
  }

  /** A boss has come back: whoever wants to is taken there. */
  private offer(floor: number): void {
    const { darkWorldManager: dark, common, privilege, ui } = App;
    // Empty unless the player has chosen this fight and may go there now.
    if (!dark.getIndexGotoData(floor)) return;
    common.tipsGoto = TIP;
    DispatcherManager.dispatch(GEvent.TIPS_GOTO_UPDATE);
    privilege.privilegeId = DARK_FIGHT;
    // The tip above is set in any case, but the window opens only if no earlier offer is waiting.
    // `AutoDarkWorldBoss` sets `autoBoss` back to 0.
    if (!dark.isDarkWorldOpen || dark.autoBoss) return;
    dark.autoBoss = floor;
    void ui.popupByName(null, 'PrivilegePopUi', `privilege_desc3_${DARK_FIGHT}`, DARK_FIGHT);
  }

  private __boxDataHandler({ s, ...boxes }: { s?: number }): void {
    const { boxData, disableBoxId } = App.darkWorldManager;
    this.oto(boxes, boxData);
    // `s` is a box that has been opened. Its id is kept once, and `getBoxDatasByIndex` then leaves
    // it out.
    if (s !== undefined && !disableBoxId.includes(s)) disableBoxId.push(s);
    DispatcherManager.dispatch(GEvent.DARK_BOX_DATA);
  }

  static requestBossHp(kind: number): void {
    App.socket.sendArgs(Ask.requestBossHp, kind);
  }
  static requestIndexBossHp(floor: number): void {
    App.socket.sendArgs(Ask.requestIndexBossHp, DarkOp.FLOOR, floor);
  }
  static requestOpenBox(box: number): void {
    App.socket.sendArgs(Ask.requestOpenBox, DarkOp.BOX, 0, '', box);
  }
  static inviteDarkWorldMap(map: number): void {
    App.socket.sendArgs(Ask.inviteDarkWorldMap, INVITE, map);
  }
  static requestReborn(uid: number | string): void {
    App.socket.sendArgs(Ask.requestReborn, PAID_REVIVAL, uid, DARK_MAP);
  }
}
