/*
 * Carries the tower's messages between client and server: static senders for the requests, and
 * handlers that turn what comes in into events. Progress is kept in App.society, while the number
 * in a reward message just travels along with its event.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { SocietyMsgProxy: In } = Incoming;
const { SocietyMsgProxy: Out } = Outgoing;

declare module '#core/net/bodies' {
  interface Bodies {
    /**
     * Either field may be missing, as may info as a whole; the event goes out even then.
     */
    [In.societyBossInfo]: { info?: Partial<{ gr: number; sweepCount: number }> };
    [In.demonRewardInfo]: { c?: number };
  }
}

export class SocietyMsgProxy extends MessageProxy {
  /** See `TowerOp`. */
  static readonly sendSocietyData = request<[op: number, floor?: number]>(Out.sendSocietyData);
  /** The next box along the way. */
  static readonly sendReceiveReward = request<[none?: null]>(Out.sendReceiveReward);
  static readonly sendBuyChallenge = request<[none?: null]>(Out.sendBuyChallenge);

  protected override addEvent(): void {
    this.hearSignal(In.societyRewardInfo, () => DispatcherManager.dispatch(GEvent.SOCIETY_REWARD_INFO));
    this.hear(In.societyBossInfo, ({ info }: { info?: Partial<{ gr: number; sweepCount: number }> }) => {
      this.oto(info ?? {}, App.society);
      // Comes after the copying, because listeners such as the tower's page read gr and sweepCount
      // from App.society.
      DispatcherManager.dispatch(GEvent.SOCIETY_BOSS_INFO);
    });
    this.hear(In.demonRewardInfo, (passed: { c?: number }) =>
      DispatcherManager.dispatch(GEvent.DEMON_REWARD_INFO, passed),
    );
  }
}
