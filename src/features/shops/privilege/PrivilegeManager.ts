import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { hasBit } from '#core/hasBit';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { isSold } from '#platform/game/isSold';
import { openSdk } from '#platform/game/openSdk';
import { roleReport } from '#platform/game/reports';
import { FightOffers } from './offers/FightOffers.ts';
import { ChildAloneVo } from './places/ChildAloneVo.ts';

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

/** The first attributes of a run are there, or others. */
const ATTRIBUTES = 2;

/** Gifts that a link to the game can name are numbered in hundreds, by their kinds. */
const ofKind = (kind: number) => (gift: number) => Math.floor(gift / 100) === kind;

/** What the platform's perks and the privilege cards have brought the player. The proxies of the player fill it. */
export class PrivilegeManager extends FightOffers {
  // Perks of the platform by their types. The first is bit 0 of `rewardState`, and so on.
  static readonly TYPE_1 = 1;
  static readonly TYPE_2 = 2;
  static readonly TYPE_3 = 3;
  static readonly TYPE_4 = 4;
  static readonly TYPE_5 = 5;
  static readonly TYPE_9 = 9;
  static readonly TYPE_10 = 10;
  static readonly TYPE_11 = 11;
  static readonly TYPE_12 = 12;
  static readonly TYPE_13 = 13;
  static readonly TYPE_14 = 14;
  static readonly TYPE_15 = 15;
  static readonly TYPE_16 = 16;
  static readonly TYPE_17 = 17;
  static readonly TYPE_21 = 21;
  static readonly TYPE_22 = 22;
  static readonly TYPE_23 = 23;
  static readonly TYPE_24 = 24;
  static readonly TYPE_26 = 26;
  static readonly TYPE_27 = 27;
  static readonly TYPE_28 = 28;
  static readonly TYPE_29 = 29;
  static readonly TYPE_30 = 30;
  static readonly TYPE_9997 = 9997;
  static readonly TYPE_9998 = 9998;
  static readonly TYPE_9999 = 9999;
  // Those of the second set, `rewardState2`.
  static readonly TYPE2_1 = 1;
  static readonly TYPE2_2 = 2;
  static readonly TYPE2_3 = 3;
  static readonly TYPE2_5 = 5;
  // What they bring: keys of previews, whose numbers are not those of the types.
  static readonly PRE_REWARD_1 = '997_1';
  /** On XinYue. */
  static readonly PRE_REWARD_1_1 = '997_1_1';
  /** For newcomers. */
  static readonly PRE_REWARD_5 = '997_5';
  static readonly PRE_REWARD_7 = '997_7';
  /** What the places of the invitation ranking bring. */
  static readonly PRE_REWARD_9 = '997_9';
  static readonly PRE_REWARD_10 = '997_10';
  static readonly PRE_REWARD_11 = '997_11';
  static readonly PRE_REWARD_12 = '997_12';
  static readonly PRE_REWARD_13 = '997_13';
  static readonly PRE_REWARD_14 = '997_14';
  static readonly PRE_REWARD_15 = '997_15';
  static readonly PRE_REWARD_16 = '997_16';
  static readonly PRE_REWARD_17 = '997_17';
  static readonly PRE_REWARD_18 = '997_18';
  static readonly PRE_REWARD_19 = '997_19';
  static readonly PRE_REWARD_20 = '997_20';
  static readonly PRE_REWARD_21 = '997_21';
  static readonly PRE_REWARD_22 = '997_22';
  static readonly PRE_REWARD_27 = '997_27';
  static readonly PRE_REWARD_28 = '997_28';
  static readonly PRE_REWARD_29 = '997_29';
  static readonly PRE_REWARD_30 = '997_30';
  static readonly PRE_REWARD_31 = '997_31';
  static readonly PRE_REWARD_32 = '997_32';
  static readonly PRE_REWARD_33 = '997_33';
  static readonly PRE_REWARD_36 = '997_36';
  // Rows of gifts, their goods joined by "_"
  static readonly PRE_REWARD_96 = '997_96';
  static readonly PRE_REWARD_97 = '997_97';
  static readonly PRE_REWARD_98 = '997_98';
  /** For following the game's account. */
  static readonly PRE_REWARD_1204_1 = '1204_1';
  /** For downloading the client. */
  static readonly PRE_REWARD_3000_1 = '3000_1';

  /** The screens of perks that others open by their types. */
  private static readonly frames: Record<number, string | undefined> = {
    [PrivilegeManager.TYPE_1]: UIConst.WANBACOLLECTION,
    [PrivilegeManager.TYPE_3]: UIConst.SHARE,
    [PrivilegeManager.TYPE_4]: UIConst.MINI_CLIENT,
    [PrivilegeManager.TYPE_5]: 'EnterGameGiftFrame',
    [PrivilegeManager.TYPE_9]: 'CertificationFrame',
    [PrivilegeManager.TYPE_10]: UIConst.SHARE,
  };

  /** Whose screen `openFrame` opens. */
  currType = 0;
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
  /** The grade of the peak privilege, and the points that its holder has earned. */
  peakPrivilegeVo: { grade: number; gp: number } | null = null;

  /** Places in which children train alone, by `type_1` and on. The bare types lead there, too, but are not listed. */
  readonly childAlone: Record<string, ChildAloneVo | undefined> = {};
  childAloneList: ChildAloneVo[] = [];

  private isReported = false;

  checkWanbaDayGift = ofKind(1);
  checkWanbaGalaGift = ofKind(2);
  checkWanbaNewPlayerGift = ofKind(3);
  checkWanbaGift_1 = ofKind(4);
  checkWanbaGift_2 = ofKind(5);
  checkWanbaAppointmentGift = ofKind(6);
  checkWanbaSpaceGift = ofKind(7);
  checkWanbaVipGift = ofKind(8);
  checkWanbaScoreGift = ofKind(9);

  init(): void {
    DispatcherManager.addListener(KsEvent.HEARTBEAT, () => this.updatePrivilege());
  }

  placeOf(type: number): ChildAloneVo {
    let place = this.childAlone[type];
    if (!place) {
      place = new ChildAloneVo(type);
      this.childAlone[`type_${type}`] = place;
      Object.defineProperty(this.childAlone, type, { value: place });
      this.childAloneList.push(place);
    }
    return place;
  }

  openFrameByType(type: number): void {
    this.currType = type;
    this.openFrame();
  }

  openFrame(): void {
    const frame = PrivilegeManager.frames[this.currType];
    if (frame) App.ui.openMain(frame);
  }

  /** Tells the platform who plays, once all of the player's record is there. */
  reportedLogin(kind: number): void {
    if (kind !== ATTRIBUTES || this.isReported) return;
    this.isReported = true;
    openSdk().reportUserLogin(roleReport());
  }

  /** The left bar beckons to the hall until the player holds a card. */
  checkPrivilege(): boolean {
    const { isSilver, isGold, isPoint } = App.supreme.supremeVO;
    const { weekDays, monthTimeDays, foreverDays } = App.player.rechargeCardInfo;
    const hasAny = isSilver || isGold || isPoint || weekDays || monthTimeDays || foreverDays;
    return isSold() && !hasAny && App.playerVo.chapter >= StaticData.TEN_PRIVILEGE_CHAPTER;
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
