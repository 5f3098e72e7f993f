import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { neighbour } from '#core/neighbours';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { type Counter, ruleOf } from './counters.ts';
import type { DrawMessage } from './draws/DrawData.ts';
import { OneTwelfthData } from './OneTwelfthData.ts';
import type { ActivityProgress, ActivityRecord } from './records.ts';

const In = Incoming.FunnyMsgProxy;
const Out = Outgoing.FunnyMsgProxy;

/** The seconds online that bring the free gift. */
const FREE_GIFT_SECONDS = 600;

interface Delivery {
  allAct?: ActivityRecord[];
  /** The first batch, 0, replaces all activities; further ones add to it. */
  index?: number;
  /** The server's time. */
  secs?: number;
}

interface OneTwelfth {
  CanGetAward?: number;
  totalMoney?: number;
  Count?: number;
  Award?: number;
  p2?: number;
  ChangeMap?: Record<string, number | string>;
}

interface FreeGift {
  onlineTime?: number;
  charp?: number;
  freeCharge?: number;
}

const rewardHall = neighbour('rewardHall', { fristAwardTime: 0, fristAward: 0 });

declare module '#core/net/bodies' {
  interface Bodies {
    [In.funnyTemp]: Delivery;
    [In.oneTwelfth]: OneTwelfth;
    [In.freeGiftInfo]: FreeGift;
    [In.goldBeanCode]: Counter;
    [In.funnyUserUpdate]: ActivityProgress;
    [In.hookInfo]: Record<number, number>;
    [In.drawInfo]: DrawMessage;
  }
}

/** Activities: what runs, how far the player is, and everything that is claimed, bought or drawn there. */
export class FunnyMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(In.funnyTemp, this.__funnyTempHandler);
    this.hear(In.funnyUserUpdate, (changes: ActivityProgress) => App.funny.progress(changes));
    this.hear(In.oneTwelfth, this._oneTwelfthHandler);
    this.hear(In.freeGiftInfo, this.__freeGiftInfoHandler);
    this.hear(In.goldBeanCode, this.__goldBeanCodeHandler);
    this.hear(In.hookInfo, this.__hookInfoHandler);
    this.hear(In.drawInfo, (news: DrawMessage) => App.funny.drawsOf(news.type)?.take(news));
  }

  private __funnyTempHandler({ allAct, index, secs }: Delivery): void {
    if (App.funny.hideAll() || !allAct) return;
    if (!index) App.funny.clear();
    for (const fields of allAct) App.funny.take(fields);
    if (secs) App.clock.serverTime = secs * 1000;
    // A delivery may come in many batches: the game hears of it once, when it is complete.
    const { FUNNY_TEMP_UPDATE } = GEvent;
    App.rq.addQueue(FUNNY_TEMP_UPDATE, () => DispatcherManager.dispatch(FUNNY_TEMP_UPDATE));
  }

  private _oneTwelfthHandler({ CanGetAward, totalMoney, Count, Award, p2, ChangeMap }: OneTwelfth): void {
    const won = Object.entries(ChangeMap ?? {}).map(
      ([tid, count]) => [Number.parseInt(tid, 10), Number.parseInt(String(count), 10)] as const,
    );
    App.funny.oneTwelfthData ??= new OneTwelfthData();
    Object.assign(App.funny.oneTwelfthData, {
      canGetAward: CanGetAward || 0,
      totalMoney: totalMoney || 0,
      count: Count || 0,
      award: Award || -1,
      eachMoney: p2 || 100,
      packageIDList: Object.fromEntries(won.filter(([tid]) => !Number.isNaN(tid))),
    });
    DispatcherManager.dispatch(GEvent.ONE_TWELFTH_UPDATE);
  }

  private __freeGiftInfoHandler(gift: FreeGift): void {
    const { freeGiftInfo } = App.funny;
    this.oto(gift, freeGiftInfo);
    const loggedIn = App.clock.serverSecond - freeGiftInfo.onlineTime;
    const [firstAward = 0] = parseNotation(
      TemplateManager.getConfigValue(ConfigConst.FREE_CHARGE),
      'numbers',
    );
    freeGiftInfo.firstTime = loggedIn + FREE_GIFT_SECONDS;
    rewardHall.fristAwardTime = loggedIn + firstAward;
    rewardHall.fristAward = gift.freeCharge ?? 0;
    DispatcherManager.dispatch(GEvent.FREE_GIFT_UPDATE);
  }

  private __goldBeanCodeHandler(counter: Counter): void {
    const { take, event } = ruleOf(counter);
    take(counter);
    DispatcherManager.dispatch(event);
  }

  private __hookInfoHandler(reminders: Record<number, number>): void {
    this.oto(reminders, App.funny.hookInfo);
    DispatcherManager.dispatch(GEvent.EXCHANGE_HOOK_UPDATE);
    // What lights a dot may have changed, too.
    DispatcherManager.dispatch(GEvent.FUNNY_USER_UPDATE);
  }

  // Claims and purchases

  /** Claims a bag, buys it with the game's own money, or draws; then the second value is how often. */
  static readonly sendReceiveReward = request<[bag: number, count?: number, options?: object]>(
    Out.sendReceiveReward,
  );
  /** Takes a bag that costs nothing out of a list of purchases. */
  static readonly sendWorkFunny = request<[bag: number]>(Out.sendWorkFunny);
  static readonly sendActivePackage = request<[bag: number, zero: 0]>(Out.sendActivePackage);
  static readonly sendbuySoaringReward = request<[bag: number]>(Out.sendbuySoaringReward);
  static readonly sendGetPeakPrivilege = request<[bag: number]>(Out.sendGetPeakPrivilege);
  static readonly sendGetcureReward = request(Out.sendGetcureReward);
  static readonly sendDirectGift = request<[box: 2]>(Out.sendDirectGift);
  static readonly sendMouseBless = request<[bag: number]>(Out.sendMouseBless);
  static readonly sendUseRebateRew = request<[threshold: number]>(Out.sendUseRebateRew);
  /** The slots count from 1. */
  static readonly sendMergeAreaFreeGift = request<[slot: number]>(Out.sendMergeAreaFreeGift);
  static readonly sendSeasonWar = request<
    [bag: number, options: { op: number; [field: string]: number | string | undefined }]
  >(Out.sendSeasonWar);
  static readonly sendOptionalGemSel = request<[bag: number, choice: number | object]>(
    Out.sendOptionalGemSel,
  );
  /** Switches the reminder of an exchange off or on. */
  static readonly sendHook = request<[bag: number, off: 0 | 1]>(Out.sendHook);

  // Draws: by the first bag of their activity unless a name says otherwise

  static readonly sendPracticeFairy = request<[count: 1 | 10, bag: number]>(Out.sendPracticeFairy);
  static readonly sendQixiDial = request<[count: 1 | 10, bag: number]>(Out.sendQixiDial);
  static readonly sendOnetwelfth = request<[bag: number, one: 1]>(Out.sendOnetwelfth);
  static readonly sendComposeLuck = request<[bag: number]>(Out.sendComposeLuck);
  static readonly sendComposeFunnyLuck = request<[bag: number]>(Out.sendComposeFunnyLuck);
  static readonly sendCumulativeRecharge = request<[bag: number]>(Out.sendCumulativeRecharge);
  static readonly sendCornucopia = request<[bag: number]>(Out.sendCornucopia);
  static readonly sendHolidayTurntable = request<[bag: number]>(Out.sendHolidayTurntable);
  static readonly sendSuperTurn = request<[bag: number, kind?: number]>(Out.sendSuperTurn);
  static readonly sendSuperTurn2 = request<[bag: number, kind?: number]>(Out.sendSuperTurn2);
  static readonly sendTreasireTomb = request<[bag: number, count: number]>(Out.sendTreasireTomb);

  // What only a screen needs

  /** Asks for what the activities of some types keep beside their records. */
  static readonly sendFunnyData = request<[types: readonly number[]]>(Out.sendFunnyData);
  static readonly sendRealRechargeTurn = request(Out.sendRealRechargeTurn);
  static readonly sendOptionalGrand = request<
    [what: 'own_choice_grid_1' | 'own_choice_all' | 'own_choice_person_1']
  >(Out.sendOptionalGrand);
  static readonly sendGodWealthRecord = request<[one: 1]>(Out.sendGodWealthRecord);
  static readonly sendLotteryRecord = request<[bag: number]>(Out.sendLotteryRecord);
  static readonly sendSuperTurnRecord = request<[activity: number, all: 0 | 1]>(Out.sendSuperTurnRecord);
  static readonly sendSuperTurnRecord2 = request<[activity: number, all: 0 | 1]>(Out.sendSuperTurnRecord2);

  static sendSharevideoRecord(kind = 0, key = 'txtv_dial_log', activity?: number): void {
    App.socket.sendArgs(Out.sendSharevideoRecord, kind, key, activity);
  }

  /** Where a prize that has to be posted goes. */
  static readonly sendEntityPost = request<[address: { qqcode: string; phone: string; levelId?: number }]>(
    Out.sendEntityPost,
  );
  /** Gives goods to another player, by their template ids. */
  static readonly sendGoodsToOther = request<
    [one: 1, giver: number, taker: number, goods: Record<number, number>]
  >(Out.sendGoodsToOther);
}
