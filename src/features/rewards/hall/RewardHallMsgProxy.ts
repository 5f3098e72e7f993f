/*
 * Receives the state of the reward hall and writes it into App.rewardHall, naming for each field
 * the event that tells the views. Progress on the stones arrives under a message of the player and
 * goes into the nested stone record. Two requests for rewards are sent from here as well.
 */
import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';

const { RewardHallMsgProxy: Out } = Outgoing;

declare module '#core/net/bodies' {
  interface Bodies {
    /**
     * Partial, as a body need not carry every field of the record.
     */
    [Incoming.RewardHallMsgProxy.continueLandUpdate]: Partial<typeof App.rewardHall>;
  }
}

export class RewardHallMsgProxy extends stateMessages({
  [Incoming.RewardHallMsgProxy.continueLandUpdate]: {
    // A function, so that App.rewardHall is looked up when it is called and not while this module
    // loads.
    record: () => App.rewardHall,
    event: {
      cldays: GEvent.CONTINUE_LAND_UPDATE,
      claward: GEvent.CONTINUE_LAND_UPDATE,
      isWeeklyCard: GEvent.WEEKLY_CARD_UPDATE,
      weekDay: GEvent.WEEKLY_CARD_UPDATE,
      receive: GEvent.WEEKLY_CARD_UPDATE,
      bankbuy: GEvent.BANK_GET_UPDATE,
      bankgold: GEvent.BANK_GET_UPDATE,
      bankgrow: GEvent.BANK_GET_UPDATE,
      bankgrow1: GEvent.BANK_GET_UPDATE,
      logindays: GEvent.SEVEN_LOGIN_GET_UPDATE,
      loginaward: GEvent.SEVEN_LOGIN_GET_UPDATE,
      onlinetime: GEvent.ONLINE_TIME_GET_UPDATE,
      onlineaward: GEvent.ONLINE_TIME_GET_UPDATE,
      signCount: GEvent.DAY_SIGN_UPDATE,
      todaySign: GEvent.DAY_SIGN_UPDATE,
    },
  },
  [Incoming.PlayerMsgProxy.exorcismUpdate]: {
    // steps('wealth') reads this same object, so it must be filled in place.
    record: () => App.rewardHall.stone,
    fields: { bosses: {}, stones: {} },
    event: { bosses: GEvent.WEALTHSTONE_UPDATE, stones: GEvent.WEALTHSTONE_UPDATE },
  },
}) {
  static readonly sendContinueLandReward = request<[day: number]>(Out.sendContinueLandReward);
  static readonly receiveWeeklyCardReward = request(Out.receiveWeeklyCardReward);
}
