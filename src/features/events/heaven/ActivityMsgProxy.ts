import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { stateMessages } from '#core/net/stateMessages';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const In = Incoming.ActivityMsgProxy;
const Out = Outgoing.ActivityMsgProxy;

const NOTICE = 'HigherUpsBehaviorPopUi';

/** The state of the race: what all share, and what is the player's own. */
interface Race {
  share?: { wave: number; state: number; str: number; rounds: number };
  user?: Record<string, number>;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [In.treasureHeavenInfo]: Race;
    [In.higherUpsBehaviorInfo]: object;
    [In.dayliyChg]: Partial<typeof App.activity.evDayReChgVO>;
    [In.marryGiftInfo]: { receive: number };
  }
}

export class ActivityMsgProxy extends stateMessages({
  [In.dayliyChg]: { record: () => App.activity.evDayReChgVO, event: GEvent.ACTIVITY_DAYLY },
  [In.timeActivity]: {
    record: () => App.activity,
    fields: { time: 'timeActivityList' },
    event: GEvent.TIME_ACTIVITY,
  },
  [In.marryGiftInfo]: {
    record: () => App.activity,
    fields: { receive: 'marryGiftState' },
    event: GEvent.MARRY_GIFT_STATE,
  },
}) {
  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.treasureHeavenInfo, this.__treasureHeavenInfoHandler);
    // The state message tells of a taken box, too.
    this.hear(In.treasureHeavenReward, () => {});
    this.hear(In.higherUpsBehaviorInfo, this.__higherUpsBehaviorInfoHandler);
  }

  private __treasureHeavenInfoHandler({ share, user = {} }: Race): void {
    const { treasureHeavenVO: race } = App.activity;
    if (share) {
      const { wave, state: status, str: endTime, rounds } = share;
      Object.assign(race, { wave, status, endTime, rounds });
    }
    for (const key of Object.keys(user)) if (key.includes('reward_')) race.rewardState[key] = user[key];
    DispatcherManager.dispatch(GEvent.TREASURE_HEAVEN);
  }

  private __higherUpsBehaviorInfoHandler(message: object): void {
    if (App.ui.hasPopup(NOTICE)) void App.ui.popupByName(null, NOTICE, message);
  }

  /** The reward of a day with a recharge. */
  static getAward(): void {
    App.socket.sendArgs(Out.getAward, 1);
  }

  /** The box for so many days with a recharge. */
  static getDayCount(box: number): void {
    App.socket.sendArgs(Out.getDayCount, 2, box);
  }

  /** Redeems a gift code. */
  static takeGift(code: string): void {
    App.socket.sendArgs(Out.takeGift, null, null, null, code);
  }

  /** How the race goes comes by itself; who is ahead is asked for. */
  static refreshTreasure(): void {
    RankMsgProxy.sendTreasureHeavenRank();
  }

  static getMarryGift(tier: number): void {
    App.socket.sendArgs(Out.getMarryGift, null, tier);
  }
}
