/*
 * Receives the achievement record from the server and sends the claims for rewards.
 */
import { App } from '#core/App';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { Claim } from './AchievementVo.ts';

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.AchievementMsgProxy.achievementInfo]: Partial<typeof App.achievement.achievementVo>;
  }
}

export class AchievementMsgProxy extends stateMessages({
  [Incoming.AchievementMsgProxy.achievementInfo]: {
    // A function, so that the record is looked up when a message needs it and not while this
    // module loads.
    record: () => App.achievement.achievementVo,
    event: GEvent.ACHIEVEMENT_INFO,
  },
}) {
  /**
   * A single claim must name its grade and line; claiming all takes neither.
   */
  static readonly sendReward = request<
    [op: typeof Claim.ONE, grade: number, line: number] | [op: typeof Claim.ALL]
  >(Outgoing.AchievementMsgProxy.sendReward);
}
