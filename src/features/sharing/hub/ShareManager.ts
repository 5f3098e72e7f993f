import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { shareGame } from '#widgets/platform/shareGame';
import {
  DogzShareVo,
  GodFriendVo,
  type Invited,
  type Rebate,
  type RedExcract,
  readRebates,
  type ShareProgress,
  type ShareRedbag,
  ShareVo,
} from './records.ts';
import { ShareMsgProxy } from './ShareMsgProxy.ts';

/** The channels that share in their own way, and tell the game nothing of it. */
const OWN_WAYS = ['isXinYue', 'isAWY', 'is4399Game', 'isHuoShu', 'isFKGame', 'isTolvane'] as const;

interface Options {
  /** The kind of the share, where it is not a plain one. */
  type?: number;
  /** On channels that share in their own way it counts at once. */
  shortcut?: boolean;
}

/** Sharing the game, the friends who come by it, and what both bring. */
export class ShareManager {
  readonly vo = new ShareVo();
  readonly godFriendVo = new GodFriendVo();
  readonly dogzShareVo = new DogzShareVo();
  // With a list stands when it came, by `GApp.timer`
  readonly redbagList: { list?: ShareRedbag[]; utime?: number } = {};
  readonly shareTasks: { tasks: ShareProgress; utime?: number } = { tasks: { task: {}, finish: {} } };
  readonly redExcractVo: RedExcract = {};
  /** The first friends who help. */
  payerArr: Invited[] = Array.from({ length: 5 }, () => ({}));
  /** Friends as the gold bean event shows them. */
  goldBeanData: Invited[] | undefined;
  private rebates: Map<number, Rebate> | undefined;

  static get instance(): ShareManager {
    return instanceOf(ShareManager);
  }

  /** Whether the game runs on a channel that shares in its own way. */
  get isShare(): boolean {
    return OWN_WAYS.some((channel) => App.tavrelSDK[channel]());
  }

  /** Whether there is anybody to share with. */
  get canShare(): boolean {
    return this.isShare || App.tavrelSDK.isOpenShare();
  }

  /** Shares the game. Once it has gone out, `SHARED_SUCCESS` tells of it. */
  share({ type, shortcut }: Options = {}): void {
    if (!shortcut || !this.isShare) shareGame({ type });
    else if (type === undefined) DispatcherManager.dispatch(GEvent.SHARED_SUCCESS);
    else DispatcherManager.dispatch(GEvent.SHARED_SUCCESS, { shareType: type, shareUID: App.playerVo.uid });
  }

  /** What a friend's recharge brings. */
  getRebateByMoney(money: number): Rebate | undefined {
    this.rebates ??= readRebates();
    return this.rebates.get(money);
  }

  // Requests

  /** Claims a goal of the day. */
  getReward(index: number): void {
    ShareMsgProxy.getReward(null, index);
  }

  /** Claims the reward for all goals of the day. */
  getDayShareReward(): void {
    ShareMsgProxy.getDayShareReward();
  }

  /** Claims the beast. */
  getDogzShareReward(): void {
    ShareMsgProxy.getDogzShareReward();
  }

  /** Asks for the shares of the day. */
  requestUpdateCount(): void {
    ShareMsgProxy.requestUpdateCount(null);
  }
}
