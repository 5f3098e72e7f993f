import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { neighbour } from '#core/neighbours';
import { isRoadFree } from '#core/player/onFreeRoad';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';

const DOWNLOAD_REWARD = 4;

const privileges = neighbour('privilege', { isGetReward2: (_reward: number): boolean => false });
const hasReward = () => privileges.isGetReward2(DOWNLOAD_REWARD);

/**
 * Invites the player, once, to a partner's own client: on the first day at a certain level, later some minutes after
 * the start. Whoever has the reward for it already is left alone.
 */
export class LumbeDownloadManager {
  readonly limitLV = 20;
  /** Seconds from the start to the invitation. */
  readonly TIME = 300;
  /** The second of the invitation, once it is known. It waits until the player has nothing else open. */
  JUMPTIME = 0;
  hasInit = false;

  static get instance(): LumbeDownloadManager {
    return instanceOf(LumbeDownloadManager);
  }

  /** Runs once, however often it is called. */
  init(): void {
    if (this.hasInit) return;
    this.hasInit = true;
    DispatcherManager.addListener(GEvent.PRIVILEGE_REWARD_UPDATE, this.__rewardHandler, this);
    if (App.playerVo.days <= 1) {
      DispatcherManager.addListener(GEvent.LEVEL_CHANGE, this.__levelHandler, this);
      this.__levelHandler();
    } else this.JUMPTIME = App.clock.serverSecond + this.TIME;
    DispatcherManager.addListener(KsEvent.HEARTBEAT, this.__heartbeatHandler, this);
  }

  private get isAtLevel(): boolean {
    return App.playerVo.grade === this.limitLV;
  }

  private __rewardHandler(): void {
    if (hasReward()) this.stop();
  }

  private __levelHandler(): void {
    if (!this.isAtLevel || this.JUMPTIME) return;
    this.JUMPTIME = App.clock.serverSecond;
    this.__heartbeatHandler();
  }

  private __heartbeatHandler(): void {
    if (this.JUMPTIME && App.clock.serverSecond >= this.JUMPTIME && this.invite()) this.stop();
  }

  private invite(): boolean {
    if (hasReward() || !isRoadFree()) return false;
    App.ui.open(UIConst.MINI_CLIENT188);
    return true;
  }

  private stop(): void {
    this.JUMPTIME = 0;
    DispatcherManager.removeListener(GEvent.PRIVILEGE_REWARD_UPDATE, this.__rewardHandler, this);
    DispatcherManager.removeListener(GEvent.LEVEL_CHANGE, this.__levelHandler, this);
    DispatcherManager.removeListener(KsEvent.HEARTBEAT, this.__heartbeatHandler, this);
  }
}
