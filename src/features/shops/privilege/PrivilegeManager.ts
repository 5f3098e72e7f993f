import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { hasBit } from '#core/hasBit';
import { KsEvent } from '#core/tables/KsEvent';
import { FightOffers } from './offers/FightOffers.ts';

/** The card of the ten privileges. Who never had one sees what it would bring. */
export class TenPrivilegeVo {
  /** The server's second of its end. */
  endTime = 0;
  grade = 0;
  /** Goods by their places from 1 on, and how many are left today. */
  goodsMap: Record<number, { tid: number; count: number } | undefined> = {};

  get isOver(): boolean {
    return this.endTime < App.clock.serverSecond;
  }
}

/** What the platform's perks and the privilege cards have brought the player. The proxies of the player fill it. */
export class PrivilegeManager extends FightOffers {
  // Perks of the platform by their types. The first is bit 0 of `rewardState`, and so on.
  static readonly TYPE_5 = 5;
  static readonly TYPE_29 = 29;
  /** What the places of the invitation ranking bring. */
  static readonly PRE_REWARD_9 = '997_9';
  /** What a perk brings: the key of its preview. */
  static readonly PRE_REWARD_29 = '997_29';

  /** Perks that were taken, the first set and the second. */
  rewardState = 0;
  rewardState2 = 0;
  /** By the name of a list: what the player wants done without asking. */
  privilegeCheckDict: Record<string, Record<number, 1>> = {};
  /** Lights the privilege hall until it was opened. */
  privilegePointStatus = false;
  /** The reward for a secured account is taken. */
  secure: boolean | number = false;

  // What the player left for the service of high VIP grades
  qqcode = '';
  birthday = '';
  qqcode2 = '';
  birthday2 = '';

  // The platform's own client
  microStatus = 0;
  downClient = 0;
  clientStatus = 0;
  isOpenDownLoadMicro = false;
  isApp188 = false;
  isBindPhone188 = false;
  /** 1 when the game was opened from its floating window. */
  enterWithFloat = 0;

  platformMoney = 0;
  /** The second of the last share. */
  preShareTime = 0;
  lastRewarCount = 0;
  tvDlAlert = 0;
  attentionTime = 0;
  friend_list: { uid: number | string; give?: number }[] = [];

  tenPrivilegeVo: TenPrivilegeVo | null = null;
  /** The peak privilege grows with the points that its holder earns. */
  peakPrivilegeVo: { grade: number; gp: number } | null = null;

  init(): void {
    DispatcherManager.addListener(KsEvent.HEARTBEAT, () => this.updatePrivilege());
  }

  /** The ten privileges are in force. */
  checkTenPrivilege(): boolean {
    return !!this.tenPrivilegeVo && !this.tenPrivilegeVo.isOver;
  }

  /** Whether a perk of the first set is taken. */
  isTaken(type: number): boolean {
    return hasBit(this.rewardState, type - 1);
  }

  /** Whether a perk of the second set is taken. It is named by its mask. */
  isGetReward2(mask: number): boolean {
    return (this.rewardState2 & mask) === mask;
  }
}
