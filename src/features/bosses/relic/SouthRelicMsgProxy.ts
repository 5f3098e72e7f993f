/*
 * Carries messages between the server and App.southRelic for both relics. What arrives is stored
 * first and an event is dispatched afterwards, because the listeners read the stored state and not
 * the message. The common and the higher relic have message ids of their own but share most
 * events, so a screen may redraw for news of the other relic.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RelicOp } from './rules.ts';

const { SouthRelicMsgProxy: In } = Incoming;
const { SouthRelicMsgProxy: Out } = Outgoing;

/** The second value is the player's place where a reward is claimed, the last one a boss. */
type Question = [op: RelicOp, place?: number | null, none?: null, boss?: number];

/** What follows when the server has done as it was asked. */
const DONE: Partial<Record<RelicOp, string>> = {
  [RelicOp.STATE]: GEvent.SOUTH_RELIC_NODATA,
  [RelicOp.SUMMON]: GEvent.SOUTH_RELIC_BOSS_SUCCESS,
  [RelicOp.HELP]: GEvent.SOUTH_RELIC_CHALLENGE,
  [RelicOp.FIGHT]: GEvent.SOUTH_RELIC_CHALLENGE,
  [RelicOp.CLAIM]: GEvent.SOUTH_RELIC_AWARD,
};

declare module '#core/net/bodies' {
  interface Bodies {
    [In.southRelicDone]: { op: RelicOp };
    [In.southRelicInfo]: Partial<typeof App.southRelic.bossInfo>;
    [In.southRelicPlayerInfo]: Partial<typeof App.southRelic.southRelicInfo>;
    [In.southRelicInfo3]: Partial<typeof App.southRelic.higherInfo.bossInfo>;
    [In.southRelicInfo2]: { addTime?: number; helpTime?: number };
  }
}

export class SouthRelicMsgProxy extends stateMessages({
  [In.southRelicInfo]: { record: () => App.southRelic.bossInfo, event: GEvent.SOUTH_RELIC_INFO },
  [In.southRelicPlayerInfo]: {
    record: () => App.southRelic.southRelicInfo,
    event: GEvent.SOUTH_RELIC_PLAYER_INFO,
  },
  [In.southRelicInfo3]: { record: () => App.southRelic.higherInfo.bossInfo, event: GEvent.SOUTH_RELIC_INFO },
}) {
  protected override addEvent(): void {
    super.addEvent();
    // The higher relic names its time differently, so `{ addTime: 500, count: 2 }` is stored as `{
    // count: 2, time: 500 }`. Without an addTime the time becomes 0.
    this.hear(In.southRelicInfo2, ({ addTime = 0, ...counts }: { addTime?: number }) => {
      this.oto({ ...counts, time: addTime }, App.southRelic.higherInfo);
      DispatcherManager.dispatch(GEvent.SOUTH_RELIC_INFO);
    });
    for (const id of [In.southRelicDamageRank, In.southRelicDamageRank2])
      this.hear(id, (ranking: typeof App.southRelic.damageList) => {
        // Replaced as a whole, so no striker of a boss asked for earlier remains.
        App.southRelic.damageList = ranking;
        DispatcherManager.dispatch(GEvent.SOUTH_RELIC_DAMAGE_RANK);
      });
    for (const id of [In.southRelicEnd, In.southRelicEnd2])
      this.hear(id, ({ time }: { time: number }) => {
        App.southRelic.lastTime = time;
        DispatcherManager.dispatch(GEvent.SOUTH_RELIC_END);
      });
    this.hear(In.southRelicDone, ({ op }: { op: RelicOp }) => {
      // Operations without an entry in DONE, such as BUY and RANK, dispatch nothing here; their
      // results show through other messages.
      const event = DONE[op];
      if (event) DispatcherManager.dispatch(event);
    });
  }

  static readonly southRelicBoss = request<Question>(Out.southRelicBoss);
  static readonly southRelicHigherInfo = request<Question>(Out.southRelicHigherInfo);
  /** Opens the next level of the shop, or begins with the first one again. */
  static readonly southRelicShop = request<[level: number]>(Out.southRelicShop);
}
