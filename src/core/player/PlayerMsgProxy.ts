import { App } from '../App.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { int } from '../globals.ts';
import { neighbour } from '../neighbours.ts';
import { applyFields } from '../net/applyFields.ts';
import { request } from '../net/request.ts';
import { stateMessages } from '../net/stateMessages.ts';
import type { DarkOp } from '../tables/DarkOp.ts';
import { GEvent } from '../tables/GEvent.ts';
import { MasterType } from '../tables/MasterType.ts';
import { Incoming, Outgoing } from '../tables/messages.ts';
import type { VipManager } from '../vip/VipManager.ts';
import { announce } from './announce.ts';
import { changesOf } from './changes.ts';
import { lookRecord, showFashionActiveView, showMountTip, takeGrades, takeLooks } from './looks.ts';
import { welcomeNewcomer } from './newcomer.ts';
import type { Grades } from './PlayerManager.ts';
import type { PlayerVO } from './PlayerVO.ts';
import { sendCreatCharge, sendDirectCrash, senRedEnvelopesSignin } from './purchases.ts';
import { forwardValues } from './values.ts';

const { PlayerMsgProxy: In } = Incoming;
const { PlayerMsgProxy: Out } = Outgoing;

const flash = neighbour('flash', { using: false });
const task = neighbour('task', { validateTurnMainTask: (): void => {} });
const companions = neighbour('imm', {
  immMaxUpLv: 0,
  updateImmMaxUpLv: (_rebirth: number): number => 0,
  fashionCaps: 0 as number | undefined,
});
const indulge = neighbour('indulge', { checkTotalTimeLimit: (): void => {} });
const privilege = neighbour('privilege', {
  reportedLogin: (_kind: number): void => {},
  rewardState: 0,
  rewardState2: 0,
  preShareTime: 0,
  lastRewarCount: 0,
  microStatus: 0,
  downClient: 0,
  qqcode: '',
  birthday: '',
  qqcode2: '',
  birthday2: '',
  platformMoney: 0,
  secure: 0,
  tvDlAlert: 0,
});

const dispatch = DispatcherManager.dispatch;

type VipMessage = Partial<
  Pick<PlayerVO, 'vipGrade' | 'vipGp' | 'vipaward'> &
    Pick<VipManager, 'hasFirstCharge' | 'firsrtChargeState' | 'firstChargeTime'>
>;

type Pills = [op: 1, kind: 1, count: number, subType: number] | [op: 1, kind: 2, count?: number];

declare module '#core/net/bodies' {
  interface Bodies {
    [In.superequipInfoHandker]: Grades;
    [In.fashionInfoHandker]: Grades;
    [In.mountInfoHandker]: Grades;
    [In.vipInfo]: VipMessage;
    [In.initPlayerInfo]: Partial<PlayerVO>;
    [In.playerModel]: Partial<PlayerVO>;
    [In.playerAttrUpdate]: Record<string, number>;
    [In.typeValueUpdate]: Record<string, unknown>;
    [In.turnupInfo]: Record<string, number>;
    [In.revolveLifeInfoo]: Record<string, number>;
    [In.privilegeReward]: Record<string, unknown>;
    [In.offLineUpdate]: Partial<typeof App.player._offlineRevenueInfo>;
    [In.themeUpdate]: Partial<typeof App.playerVo>;
    /** Several features have a part of it. */
    [In.exorcismUpdate]: {
      rechargeCardInfo?: typeof App.player.rechargeCardInfo;
      todayPlayNum?: number;
    };
  }
}

/**
 * What the server tells of the player, and requests of a dozen features: the protocol counts them all as the player's
 * own. A new feature has a proxy of its own.
 */
export class PlayerMsgProxy extends stateMessages({
  [In.offLineUpdate]: { record: () => App.player._offlineRevenueInfo, event: GEvent.OFF_LINE_UPDATE },
  [In.fairyInfo]: {
    record: () => App.player,
    fields: {
      xcap: 'fairyCp',
      1: { to: 'fairyGrade', except: 'zero' },
      2: { to: 'godSealGrade', except: 'zero' },
      3: { to: 'dragon', except: 'zero' },
      4: { to: 'tiger', except: 'zero' },
      5: { to: 'rosefinchGrade', except: 'zero' },
      6: { to: 'xuanwuGrade', except: 'zero' },
      scap: { to: 'godSealCap', except: 'zero' },
      ak: { to: 'cumulativeKill', except: 'zero' },
      // Falls back to 0 every day.
      dk: 'todayKill',
    },
    event: GEvent.FAIRY_UPDATE,
  },
  [In.suitUpdate]: {
    record: () => App.player,
    fields: {
      suitInfo: { merge: true },
      speciaEquipInfo: { merge: true },
      mountGroupInfo: { merge: true },
      pinionInfo: { merge: true },
      artifactInfo: { merge: true },
    },
    event: {
      suitInfo: GEvent.SUIT_UPDATE,
      speciaEquipInfo: GEvent.SPECIAL_EQUIP_UPDATE,
      mountGroupInfo: GEvent.MOUNT_GROUP_UPDATE,
      pinionInfo: GEvent.MOUNT_GROUP_UPDATE,
      artifactInfo: GEvent.MOUNT_GROUP_UPDATE,
    },
  },
  [In.themeUpdate]: {
    record: () => App.playerVo,
    event: {
      head: GEvent.UPDATEHEAD_INFO,
      frame: GEvent.UPDATEHEAD_INFO,
      currentHead: GEvent.UPDATEHEAD_INFO,
      currentFrame: GEvent.UPDATEHEAD_INFO,
      chatBubble: GEvent.CHAT_BUBBLE_UPDATE,
      currBubble: GEvent.CHAT_BUBBLE_UPDATE,
      theme: GEvent.THEME_UPDATE,
      curTheme: GEvent.THEME_UPDATE,
    },
  },
  [In.exorcismUpdate]: {
    record: () => App.player,
    fields: { exorcismOpen: {}, exorcismExp: {}, exorcismKillBOSS: {}, rechargeCardInfo: { merge: true } },
    event: {
      exorcismOpen: GEvent.EXORCISM_UPDATE,
      exorcismExp: GEvent.EXORCISM_UPDATE,
      exorcismKillBOSS: GEvent.EXORCISM_UPDATE,
      rechargeCardInfo: GEvent.RECHARGE_CARD_UPDATE,
    },
  },
}) {
  /** What a log-in lists is nothing new to the player. */
  private superequipFirst = true;
  private fashionFirst = true;
  private mountFirst = true;

  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.initPlayerInfo, this.__playerInfoHandler);
    this.hear(In.playerModel, this.__playerModelHandler);
    this.hear(In.playerAttrUpdate, this.__playerAttrUpdateHandler);
    this.hear(In.typeValueUpdate, this.__typeValueUpdateHandler);
    this.hear(In.turnupInfo, this.__turnupInfoHandler);
    this.hear(In.revolveLifeInfoo, this.__revolveLifeInfooHandler);
    this.hear(In.superequipInfoHandker, this.__superequipInfoHandker);
    this.hear(In.fashionInfoHandker, this.__fashionInfoHandker);
    this.hear(In.mountInfoHandker, this.__mountInfoHandker);
    this.hear(In.privilegeReward, this.__privilegeRewardHandler);
    this.hear(In.vipInfo, this.__vipInfoHandler);
  }

  // The record

  private __playerInfoHandler(body: Partial<PlayerVO>): void {
    this.takeRecord(body);
    App.playerVo.init();
  }

  private takeRecord(body: Partial<PlayerVO>): void {
    const events = changesOf(body, App.playerVo);
    this.oto(body, App.playerVo);
    if (events.includes(GEvent.ONLINE_TIME)) indulge.checkTotalTimeLimit();
    for (const event of events) dispatch(event);
  }

  private __playerModelHandler(body: Partial<PlayerVO>): void {
    const player = App.playerVo;
    const changes = (field: keyof PlayerVO) => field in body && body[field] !== player[field];
    const title = changes('apid') && Number(body.apid) >= 0;
    const partner = changes('partnerName');
    const companion = changes('petName') || changes('fereName') || changes('fireName');
    this.oto(body, player);
    dispatch(GEvent.PLAYER_MODEL_CHANGE);
    if (title) dispatch(GEvent.WEAR_APPELL_CHANGE);
    if (partner) dispatch(GEvent.CP_PARTNER_UPINFO);
    if (companion) dispatch(GEvent.IMM_NAME_UPDATE);
  }

  private __playerAttrUpdateHandler(body: Record<string, number>): void {
    const attributes = App.player.playerAttrsInfo;
    if ('bs' in body && attributes.isbs) flash.using = false;
    const gained = body.cap ? int(body.cap - attributes.cap) : 0;
    this.oto(body, attributes);
    if (gained) dispatch(GEvent.TOTAL_FIGHT_CHANGE, gained);
    privilege.reportedLogin(2);
    dispatch(GEvent.PLAYER_ATTR_UPDATE);
  }

  /** Boxes of staged rewards come under `seg_<box>` and `seg_<box>_<part>`; all else is the player's. */
  private __typeValueUpdateHandler(body: Record<string, unknown>): void {
    const boxes = applyFields(body, App.player, {
      'seg_#': { into: 'stageBoxState' },
      'seg_#_#': { into: 'stageBoxState' },
    });
    const values = Object.fromEntries(Object.entries(body).filter(([name]) => !boxes.includes(name)));
    this.takeRecord(values);
    forwardValues(values, App.playerVo, () => {
      const numbers = boxes.map((name) => Number(name.split('_')[1]));
      if (numbers.length) dispatch(GEvent.STAGE_BOX_STATE_UPDATE, numbers);
    });
  }

  // Realm and rebirths

  private __turnupInfoHandler(body: Record<string, number>): void {
    const { turnupInfo, playerAttrsInfo } = App.player;
    const { grade, coinSum, coinStatu } = turnupInfo;
    applyFields(body, turnupInfo, {
      1: { to: 'grade', except: 'zero', whole: true },
      point_num: { to: 'coinSum', except: 'zero' },
      award_num: { to: 'coinStatu', except: 'zero' },
      cap: { except: 'zero' },
    });
    if (body[1]) {
      playerAttrsInfo.rgrade = turnupInfo.grade;
      if (grade && turnupInfo.grade > grade) announce(MasterType.TURN_UP, 1, turnupInfo.grade);
      task.validateTurnMainTask();
    }
    if (turnupInfo.coinSum > coinSum || turnupInfo.coinStatu > coinStatu) dispatch(GEvent.REWARD_GET_UPDATE);
    dispatch(GEvent.TURNUP_GRADE_UPDATE);
  }

  private __revolveLifeInfooHandler(body: Record<string, number>): void {
    const info = App.player.revolveLifeInfo;
    const taken = applyFields(body, info, {
      1: { to: 'grade', whole: true },
      cap: { except: 'zero' },
      v1: { to: 'cond_prog_1', except: 'negative' },
      v2: { to: 'cond_prog_2', except: 'negative' },
      v3: { to: 'cond_prog_3', except: 'negative' },
      v4: { to: 'cond_prog_4', except: 'negative' },
    });
    if (taken.includes('1')) companions.immMaxUpLv = companions.updateImmMaxUpLv(info.grade);
    info.inited = true;
    const hasPeak = applyFields(body, App.player, { peak: 'isPeak' }).length > 0;
    App.player.isPeak = !!App.player.isPeak;
    dispatch(GEvent.REVOLVELIFE_UPDATE);
    if (hasPeak) dispatch(GEvent.ACTIVE_PEAK);
  }

  // Looks and gear

  private __superequipInfoHandker(body: Grades): void {
    const fresh = takeGrades(body, App.player.superEquipInfo);
    applyFields(body, App.player, { use: 'superEquipUse' });
    if (!this.superequipFirst)
      for (const subType of fresh) announce(MasterType.FEATURE_BATTLE_SKILL, subType);
    this.superequipFirst = false;
    dispatch(GEvent.SUPEREQUIP_UPDATE);
  }

  private __fashionInfoHandker(body: Grades): void {
    const line = lookRecord(MasterType.FASHION);
    if (!line) return;
    const fresh = takeGrades(body, App.player.fashionInfo);
    takeLooks(body, line);
    applyFields(body, App.player, { use: 'fashionUse' });
    companions.fashionCaps = body.cap;
    if (!this.fashionFirst) for (const subType of fresh) showFashionActiveView(subType, App.playerVo);
    this.fashionFirst = false;
    dispatch(GEvent.FASHION_UPDATE, body);
  }

  private __mountInfoHandker(body: Grades): void {
    const line = lookRecord(MasterType.MOUNT);
    if (!line) return;
    const fresh = takeGrades(body, App.player.mountInfo);
    takeLooks(body, line);
    applyFields(body, line, { use: { except: 'zero' } });
    applyFields(body, App.player, { use: 'mountUse', war_cap: 'tenMountCap', mount_cap: {} });
    if (!this.mountFirst) for (const subType of fresh) showMountTip(subType, line);
    dispatch(GEvent.MOUNT_UPDATE);
    if (this.mountFirst) welcomeNewcomer(App.player);
    this.mountFirst = false;
  }

  // The platform

  private __privilegeRewardHandler(body: Record<string, unknown>): void {
    const taken = applyFields(body, privilege, {
      rv: 'rewardState',
      rv1: 'rewardState2',
      lst: { to: 'preShareTime', except: 'zero' },
      hlrt: { to: 'lastRewarCount', except: 'zero' },
      microStatus: { except: 'zero' },
      downClient: { except: 'zero' },
      qqcode: { except: 'zero' },
      birthday: { except: 'zero' },
      qqcode2: { except: 'zero' },
      birthday2: { except: 'zero' },
      qqMiniStar: { to: 'platformMoney', except: 'zero' },
      cheat: 'secure',
      tvDlAlert: {},
    });
    applyFields(body, App.playerVo, { wxSubCount: {} });
    if (taken.includes('qqMiniStar')) dispatch(GEvent.PLATFORM_MONEY);
    dispatch(GEvent.PRIVILEGE_REWARD_UPDATE);
  }

  // VIP

  /** Grade, points and rewards taken belong to the record; the first recharge does not. */
  private __vipInfoHandler({ vipGrade, vipGp, vipaward, ...first }: VipMessage): void {
    const values = Object.entries({ vipGrade, vipGp, vipaward }).filter(([, value]) => value !== undefined);
    this.oto(first, App.vip);
    this.takeRecord(Object.fromEntries(values));
    if (Object.keys(first).length) dispatch(GEvent.FIRST_CHARGE_INFO);
  }

  // Requests

  static readonly sendCreatCharge = sendCreatCharge;
  static readonly sendDirectCrash = sendDirectCrash;
  static readonly senRedEnvelopesSignin = senRedEnvelopesSignin;

  static readonly sendFashionActionOrUp = request<[subType: number]>(Out.sendFashionActionOrUp);
  static readonly sendFashionUse = request<[subType: number]>(Out.sendFashionUse);
  static readonly sendFashionNotUse = request(Out.sendFashionNotUse);
  /** Eats pills: 1 those of one fashion, 2 those of all together. */
  static readonly sendFashionSoul = request<Pills>(Out.sendFashionSoul);
  static readonly sendMountActive = request<[subType: number]>(Out.sendMountActive);
  static readonly sendMountActiveUse = request<[subType: number]>(Out.sendMountActiveUse);
  static readonly sendMountUpState = request<[subType: number, count?: number]>(Out.sendMountUpState);
  static readonly sendMountPill = request<Pills>(Out.sendMountPill);
  static readonly sendDarkSuitUp = request<[op: DarkOp, part: number, place?: number]>(Out.sendDarkSuitUp);
  static readonly sendDarkSkill = request<[subType: number]>(Out.sendDarkSkill);
  static readonly sendRevolveLife = request<[op: 1 | 2]>(Out.sendRevolveLife);
  static readonly specialEuipAdvance = request<[subType: number]>(Out.specialEuipAdvance);

  static readonly sendGetActReward = request<[bagId: number]>(Out.sendGetActReward);
  static readonly sendGetBigAward = request<[bagId: number]>(Out.sendGetBigAward);
  static readonly sendFunnyCopyLuck = request<[count: 1 | 10, bagId: number]>(Out.sendFunnyCopyLuck);
  static readonly sendArchery = request<[activityId: number, value: number]>(Out.sendArchery);
  static readonly sendUnLock = request<[bagId: number, options: { op: 1 | 2 }]>(Out.sendUnLock);
  static readonly teamAddCount = request(Out.teamAddCount);

  static readonly sendPrivilegeReward = request<[type: number, value?: number]>(Out.sendPrivilegeReward);
  static readonly sendReciveReward2 = request<[type: number, value?: 0 | 1]>(Out.sendReciveReward2);
  static readonly sendTenPrivilege = request<[index: number]>(Out.sendTenPrivilege);
  static readonly sendWanbaGift = request<[giftId: number, gift: object]>(Out.sendWanbaGift);
  /** The partner's client was installed (1) or removed (2). */
  static readonly sendMicroReward = request<[change: 1 | 2]>(Out.sendMicroReward);
  static readonly sendPlayerAgeStatus = request<[status: number]>(Out.sendPlayerAgeStatus);
  static readonly sendSubmitSuperVip2 = request<[qq: string, birthday: string]>(Out.sendSubmitSuperVip2);
}
