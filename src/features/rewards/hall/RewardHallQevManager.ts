import { App } from '#core/App';
import type { RewardSteps } from '#core/growth/rewardSteps';
import { type LadderName, stepsOf } from './ladders.ts';
import { RewardHallInfo } from './RewardHallInfo.ts';
import { RewardHallQevMsgProxy } from './RewardHallQevMsgProxy.ts';

/** The state of the reduced hall, found as `App.rewardHallQev`. */
export class RewardHallQevManager {
  signCount = 0;
  todaySign = 0;
  resignCount = 0;
  otherGet = 0;
  /** Of the first seven days: which were taken, and how many there were. */
  award = 0;
  days = 0;
  /** Seconds of today that the client's own count does not have. */
  onleaward = 0;
  onlineaward = 0;
  loginaward = 0;
  logindays = 0;
  dayaward = 0;
  /** Of the parcel: 1 once today's is taken. */
  get?: number;

  /** A log-in reward may be taken now. */
  get isGet(): boolean {
    return this.isLit('login');
  }

  getTodayState(): boolean {
    return this.get === 0;
  }

  steps(name: LadderName): RewardSteps {
    const { signCount, todaySign, loginaward, logindays, onlineaward, days, award } = this;
    const own = { signCount, todaySign, loginaward, logindays, onlineaward };
    const online = this.onleaward + App.clock.onlineTime;
    const info = Object.assign(new RewardHallInfo(), own);
    const stone = { bosses: 0, stones: 0 };
    return stepsOf(name, { info, stone, days, award, online, grade: 0, feats: 0, config: () => '' });
  }

  isLit(name: LadderName): boolean {
    return this.steps(name).claimable.length > 0;
  }

  claim(name: LadderName, index: number): void {
    if (name === 'login') RewardHallQevMsgProxy.sendgetSevenLoginReward(index + 1, 0);
    else if (name === 'online') RewardHallQevMsgProxy.sendGetOnlineTimeAward(index + 1, 0);
    else if (name === 'sign') RewardHallQevMsgProxy.sendDaySign(index + 1, 0);
    else if (name === 'landing') RewardHallQevMsgProxy.sendReceiveSevenDayReward(index + 1, 0);
  }
}
