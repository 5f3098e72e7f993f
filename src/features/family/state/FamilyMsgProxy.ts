/*
 * Carries the family's messages between client and server. The static members send requests; what
 * comes of them arrives as messages, which are written into the records of `App.family` or the
 * ranking of the hunt. Messages that merely fill one record stand in the table given to
 * `stateMessages`; those that need a conversion, a comparison or several steps have a handler,
 * bound in `addEvent`. The handlers write first and dispatch afterwards, because their events
 * carry no data and listeners have to read the records.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { neighbour } from '#core/neighbours';
import { request } from '#core/net/request';
import { stateMessages } from '#core/net/stateMessages';
import { ObjectUtil } from '#core/ObjectUtil';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { FamilyInfo } from './FamilyInfo.ts';
import type { FamilyWarShipInfo } from './FamilyWarShipInfo.ts';
import { type OfferInfo, waresByLine } from './offerings.ts';
import { type Applicant, type CardWish, type FamilyEntry, type Member, Op } from './protocol.ts';

const { FamilyMsgProxy: In } = Incoming;
const { FamilyMsgProxy: Out } = Outgoing;

const hunt = neighbour('familyHunter', { rankData: {} });

/**
 * Shared by three messages that each bring a part of the same record. `record` is a function, so
 * `App.family` is looked up when it is called and not while this module loads.
 */
const info = { record: () => App.family.info, event: GEvent.FAMILY_INFO_UPDATE };
/** Lists come whole. */
const ship = {
  record: () => App.family.shipInfo,
  fields: { '*': {} },
  event: GEvent.FAMILY_WAR_SHIP_INFO,
};

/**
 * Ties each message id to the type of its body, for the type checker alone: nothing here checks
 * what really arrives. The partial types mark bodies that may lack fields.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [In.familyOffer]: OfferInfo;
    [In.familyListInfo]: { list: FamilyEntry[] };
    [In.familyMemberListInfo]: { list: Member[] };
    [In.familyMemberAplly]: { list: Applicant[] };
    [In.familylarInfoUpdate]: Partial<Record<keyof typeof LAR, number>>;
    [In.familyOfferShop]: Record<string, unknown>;
    [In.familyHuntRank]: object;
    [In.familySkillInfo]: Partial<typeof App.family.familySkillInfo>;
    [In.familyInfoUpdate]: Partial<FamilyInfo>;
    [In.reward]: Partial<FamilyInfo>;
    [In.rewardNum]: Partial<FamilyInfo>;
    [In.familyWar]: Partial<FamilyWarShipInfo>;
    [In.shipPosition]: Partial<FamilyWarShipInfo>;
    [In.battleShip]: Partial<FamilyWarShipInfo>;
  }
}

export class FamilyMsgProxy extends stateMessages({
  [In.familySkillInfo]: { record: () => App.family.familySkillInfo, event: GEvent.FAMILY_SKILL_UPDATE },
  /** Today's welfare, a new notice, and the points of the offerings: parts of the family's record. */
  [In.reward]: info,
  [In.notice]: info,
  [In.rewardNum]: info,
  [In.monsterCamp]: { record: () => App.family, fields: { monsterCampTime: {} } },
  [In.familyWar]: ship,
  [In.shipPosition]: ship,
  [In.battleShip]: {
    ...ship,
    event: { awardCount: GEvent.BATTLE_SHIP_AWARD, slist: GEvent.FAMILY_WAR_SHIP_INFO },
  },
}) {
  /** Asks to join a family of the list. */
  static readonly joinFamily = request<[familyId: string]>(Out.joinFamily);
  static readonly sendAgree = request<[uid: number]>(Out.sendAgree);
  static readonly sendRefuse = request<[uid: number]>(Out.sendRefuse);
  static readonly sendExitFamily = request(Out.sendExitFamily);
  static readonly sendFamilyRecruit = request(Out.sendFamilyRecruit);
  static readonly sendNewNotice = request<[notice: string]>(Out.sendNewNotice);
  static readonly sendRename = request<[name: string]>(Out.sendRename);
  /** Uses an emblem that the family owns. */
  static readonly sendChangEmblem = request<[id: number]>(Out.sendChangEmblem);
  /** Buys one. */
  static readonly sendActiveEmblem = request<[id: number]>(Out.sendActiveEmblem);
  static readonly sendDayWelfar = request(Out.sendDayWelfar);
  /** Weekly rewards count from 1. */
  static readonly recevieFamilyWeekReward = request<[index: number, value: number]>(
    Out.recevieFamilyWeekReward,
  );

  /**
   * From here on the requests share one message and differ by the operation in front.
   * `sendOffice(42, office)` sends `Op.APPOINT, 42, office`, so the order of the arguments is part
   * of the protocol.
   */
  static readonly sendFound = (name: string): void => operate(Op.FOUND, name);
  static readonly sendGift = (gift: number): void => operate(Op.GIVE, gift);
  static readonly sendOffice = (uid: number, office: number): void => operate(Op.APPOINT, uid, office);
  static readonly sendExpel = (uid: number): void => operate(Op.EXPEL, uid);
  static readonly sendTerms = (power: number, auto: number): void => operate(Op.TERMS, power, auto);
  static readonly sendRaiseFamily = (): void => operate(Op.RAISE_FAMILY);
  static readonly sendRaiseAltar = (): void => operate(Op.RAISE_ALTAR);

  /** Calls the family to a map. */
  static readonly inviteMonsterCampPve = request<[mapId: number]>(Out.inviteMonsterCampPve);
  static readonly requestReborn = request<[uid: number]>(Out.requestReborn);

  /** Asks the family for a card of the five blessings; the second one says so in its chat. */
  static readonly seekHappiness = request<[tid: number]>(Out.message31035);
  static readonly seekHappinessChat = request<[tid: number]>(Out.message31036);
  static readonly getFamilyRedBagList = request(Out.getFamilyRedBagList);

  static readonly sendOfferInfo = request(Out.sendOfferInfo);
  /** Makes an offering. */
  static readonly sendOfferCost = request(Out.sendOfferCost);
  /** Asks what the shop of the offerings has. With goods it exchanges tribute for them. */
  static readonly sendOfferShopGoods = request<[goods?: number]>(Out.sendOfferShopGoods);
  /** What they do says `Stage` and `Store` of the war ship. */
  static readonly warShipStage = request<[op: number, a?: number, b?: number]>(Out.warShipStage);
  static readonly warShipStore = request<[op: number, value?: number]>(Out.warShipStore);

  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.familyInfoUpdate, this.__familyInfoUpdateHandler);
    this.hear(In.familyListInfo, this.__familyListInfo);
    this.hear(In.familyMemberListInfo, this.__familyMemberListInfo);
    this.hear(In.familyMemberAplly, this.__familyMemberAplly);
    this.hear(In.familylarInfoUpdate, this.__familylarInfoUpdateHandler);
    this.hear(In.familyOfferShop, this.__familyOfferShopHandler);
    this.hear(In.familyOffer, this.__familyOfferHandler);
    this.hear(In.familyHuntRank, this.__familyHuntRankHandler);
  }

  /** Whoever has no place is told none: nothing of the last answer stays. */
  private __familyHuntRankHandler(ranking: object): void {
    // Emptied and filled in place, so that whoever holds `rankData` sees the new ranking. Without
    // the first step, keys that the new answer lacks would survive the assignment.
    ObjectUtil.clearObjectKey(hunt.rankData);
    Object.assign(hunt.rankData, ranking);
    DispatcherManager.dispatch(GEvent.FAMILY_HUNTER_RANK);
  }

  private __familyOfferShopHandler(goods: Record<string, unknown>): void {
    // Only the keys count, as ids of goods; the values are dropped. A body with the keys 101 and
    // 205 gives `waresByLine([101, 205])`, and an empty one clears the shop.
    App.family.offerShopList = waresByLine(Object.keys(goods).map(Number));
    DispatcherManager.dispatch(GEvent.OFFER_SHOP_INFO);
  }

  private __familyOfferHandler(info: OfferInfo): void {
    App.family.familyOfferInfo = info;
    DispatcherManager.dispatch(GEvent.OFFER_INFO);
  }

  private __familyInfoUpdateHandler(body: { badges?: object; needRedBagmemberList?: CardWish[] }): void {
    // Both are taken before the body is merged. The merge puts a new `badges` object in place of
    // the old one, so `before` still holds the former emblems for the comparison below.
    const { badges: before, familyId } = App.family.info;
    Object.assign(App.family.info, body);
    // Another family has another place, and nobody without one has any.
    if (App.family.info.familyId !== familyId) App.rank.outdate();
    // Reads the merged record, as a body may leave `isJoin` out. It runs at each update while the
    // player has no family, not just at the moment of leaving, and before any listener hears of
    // the change.
    if (!App.family.info.isJoin) App.family.closeHouse();
    // Compares by content, since a message brings a new object even if nothing has changed. The
    // keys are numbers, which are written out in ascending order, so the order in the message
    // makes no difference.
    if (body.badges && JSON.stringify(before) !== JSON.stringify(body.badges))
      DispatcherManager.dispatch(GEvent.FAMILY_EMBLEM_UPDATE);
    // An empty list counts too, so screens also learn that the last wish is gone.
    if (body.needRedBagmemberList) DispatcherManager.dispatch(GEvent.FAMILY_MEMBER_REDBAG_LIST);
    DispatcherManager.dispatch(GEvent.FAMILY_INFO_UPDATE);
  }

  private __familyListInfo({ list }: { list: FamilyEntry[] }): void {
    App.family.applyList = list;
    DispatcherManager.dispatch(GEvent.FAMILY_LIST_UPDATE);
  }

  private __familyMemberListInfo({ list }: { list: Member[] }): void {
    // `membersNum` isn't touched here. While it differs from the length of this list,
    // `refreshMembers` asks again whenever a screen calls it, however fresh the list is.
    App.family.info.memberList = list;
    DispatcherManager.dispatch(GEvent.FAMILY_MEMBER_LIST);
  }

  private __familyMemberAplly({ list }: { list: Applicant[] }): void {
    App.family.requestList = list;
    // The count follows from the list, which keeps the two in step. It belongs to the family's
    // record, hence the general event below.
    App.family.info.joinMsgNum = list.length;
    DispatcherManager.dispatch(GEvent.FAMILY_INFO_UPDATE);
  }

  private __familylarInfoUpdateHandler(body?: Partial<Record<keyof typeof LAR, number>>): void {
    if (!body) return;
    // Goes through the known names and not through the body, so unknown keys are ignored and
    // fields that are left out keep their value. `{ wfc: 40 }` sets `weekOffer` to 40 and nothing
    // else. The test is for `undefined`, because 0 is a value that has to be written.
    for (const [key, field] of Object.entries(LAR)) {
      const value = body[key as keyof typeof LAR];
      if (value !== undefined) App.family.larInfo[field] = value;
    }
    DispatcherManager.dispatch(GEvent.FAMILYLAR_INFO_UPDATE);
  }
}

/** The altar's record, by the names that the server has for its fields. */
const LAR = {
  total_force: 'larForce',
  wfc: 'weekOffer',
  bg: 'larGrade',
  tg: 'numGrade',
  fc: 'offer',
  status: 'status',
} as const;

function operate(op: number, ...values: unknown[]): void {
  App.socket.sendArgs(Out.message31033, op, ...values);
}
