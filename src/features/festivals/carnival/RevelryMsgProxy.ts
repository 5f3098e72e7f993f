/*
 * Stores what the server tells about the carnival in App.revelry, announces it to the views, and
 * sends the player's claims. An info message is matched against a table: each row knows how to
 * store the value under its key and which events follow. State is written before its events go
 * out, so a listener can read App.revelry at once. The marks of claimed levels come in a message
 * of their own and are replaced as a whole.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { RevelryManager } from './RevelryManager.ts';

const { revelryInfo, upgradeAwardStateHnadler } = Incoming.RevelryMsgProxy;

type Numbers = Record<string, number>;
/**
 * Picks the manager's function members by their shape, so that a row naming a dictionary or a
 * plain counter doesn't compile.
 */
type Setter = {
  [Name in keyof RevelryManager]: RevelryManager[Name] extends (key: number, value: number) => void
    ? Name
    : never;
}[keyof RevelryManager];
type Total = 'revelryPointCnt' | 'revelryJadeCnt' | 'revelryTresureCnt';

/** What a key of the message changes, and who hears of it. */
interface Row {
  /** Answers false when there is nothing to tell. */
  take(value: unknown, state: RevelryManager): unknown;
  events: readonly string[];
}

/**
 * Entries are merged: { 61001: 2 } changes that goal and leaves the others. The result is
 * undefined, not false, so the events go out even for an empty object.
 */
const each = (set: Setter, ...events: string[]): Row => ({
  take: (values, state) => {
    for (const [id, value] of Object.entries(values as Numbers)) state[set](Number(id), value);
  },
  events,
});

/**
 * A 0 is no news: it keeps the stored state, so a 2 survives it, and the answer false holds back
 * both events.
 */
const win = (field: 'martailState' | 'harryState', event: string): Row => ({
  take: (value, state) => {
    if (value) state[field] = value as number;
    return !!value;
  },
  events: [event, GEvent.REVELRY_REDPOINT_UPDATE],
});

/**
 * The total is replaced, not added to, and a message without num sets it to 0. Stages are merged,
 * so those that aren't named keep their state.
 */
const stages = (set: Setter, total: Total): Row => ({
  take: (value, state) => {
    const { le, num = 0 } = value as { le?: Numbers; num?: number };
    for (const [stage, claimed] of Object.entries(le ?? {})) state[set](Number(stage), claimed);
    state[total] = num;
  },
  events: [GEvent.REVELRY_STAGEREW_UPDATE],
});

/**
 * Object.entries yields the whole-number keys first, so states from 1 are stored and told before
 * the counts from 1_key. The shared event then goes out a second time, with both in place.
 */
const rows: Record<string, Row> = {
  1: each('setbossState', GEvent.FRISTKILLBOSS_UPDATE),
  2: each('setEquipState', GEvent.EQUIPCOLLECT_STATE_UPDATE),
  3: each('setGodsuitState', GEvent.EQUIPCOLLECT_STATE_UPDATE),
  4: each('setSkinState', GEvent.SKINSCOLLECT_UPDATE),
  5: win('martailState', GEvent.MARTAIL_FRISTWIN_UPDATE),
  6: win('harryState', GEvent.HARRY_FRISTWIN_UPDATE),
  7: each('setRevelryBossState', GEvent.REVELRY_BOSS_UPDATE),
  '1_key': each('setbossAwardCount', GEvent.FRISTKILLBOSS_UPDATE),
  '2_key': each('setEquipAwardCount', GEvent.EQUIPCOLLECT_UPDATE),
  '3_key': each('setGodsuitAwardCount', GEvent.EQUIPCOLLECT_UPDATE),
  _multiboss: {
    // Here 0 is a real count and overwrites the old one, unlike the 0 of a first win.
    take: (count, state) => {
      if ((count as number) >= 0) state.killMultiBossCount = count as number;
    },
    events: [GEvent.REVELRY_BOSS_UPDATE],
  },
  '8_key': stages('setPointRewStateDict', 'revelryPointCnt'),
  '9_key': stages('setJadeRewStateDict', 'revelryJadeCnt'),
  '10_key': stages('setTresureRewStateDict', 'revelryTresureCnt'),
};

declare module '#core/net/bodies' {
  interface Bodies {
    [upgradeAwardStateHnadler]: { get_status_0: number; get_status_1: number };
  }
}

export class RevelryMsgProxy extends MessageProxy {
  /** Claims a goal by its kind and number. The first wins have none. */
  static readonly sendgetAward = request<[kind: number, id?: number]>(Outgoing.RevelryMsgProxy.sendgetAward);

  /** Claims the rewards of all levels that the player has reached. */
  static readonly sendUpgradeAward = request(Outgoing.RevelryMsgProxy.sendUpgradeAward);

  protected override addEvent(): void {
    this.hear(revelryInfo, this.__revelryInfoHandler);
    this.hear(upgradeAwardStateHnadler, this.__upgradeAwardStateHnadler);
  }

  /** It carries only what has changed. */
  private __revelryInfoHandler(message: Record<string, unknown>): void {
    // The table leads, not the message: keys without a row are ignored.
    for (const [key, { take, events }] of Object.entries(rows)) {
      const value = message[key];
      // A 0 is let through, since its row decides what it means. Only an exact false from take
      // skips the events.
      if (value === undefined || value === null || take(value, App.revelry) === false) continue;
      for (const event of events) DispatcherManager.dispatch(event);
    }
    // Sent for every info message, even when no row took anything.
    DispatcherManager.dispatch(GEvent.REVELRY_REDPOINT_UPDATE);
  }

  /**
   * A mark that the message leaves out becomes 0: { get_status_0: 5 } ends as 5 and 0, whatever
   * stood there before.
   */
  private __upgradeAwardStateHnadler(marks: { get_status_0?: number; get_status_1?: number }): void {
    const { get_status_0: award_state_0 = 0, get_status_1: award_state_1 = 0 } = marks;
    App.revelry.upgradeRewStateDict = { award_state_0, award_state_1 };
    DispatcherManager.dispatch(GEvent.REVELRY_UPGRADE_AWARD);
  }
}
