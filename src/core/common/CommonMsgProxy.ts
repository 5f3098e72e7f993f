/*
 * Turns the server's game-wide messages into shared state, events and notices, and offers common
 * requests as static functions. Messages that only fill a record are declared in the class
 * heading, with the record and, for most, the event that follows; those that need more have a
 * handler registered in addEvent. Handlers that store something and then dispatch keep to that
 * order, so listeners read the new state. Three messages end play with a text. Other features are
 * reached through neighbour, each named with a default object. Requests need no instance, and what
 * they ask for arrives as separate messages.
 */
import { App } from '../App.ts';
import { ConfigManager } from '../data/ConfigManager.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { msgTip } from '../globals.ts';
import { neighbour } from '../neighbours.ts';
import { request } from '../net/request.ts';
import { stateMessages } from '../net/stateMessages.ts';
import { whenConnected } from '../net/whenConnected.ts';
import { ComConst } from '../tables/ComConst.ts';
import { GEvent } from '../tables/GEvent.ts';
import { Incoming, Outgoing } from '../tables/messages.ts';
import { Language } from '../text/Language.ts';
import type { TextKey } from '../text/TextTable.ts';
import { ClockManager } from '../time/ClockManager.ts';
import { endPlay } from './endPlay.ts';
import type {
  AlertForm,
  FaultMessage,
  OperateResult,
  ResultMessage,
  ServerAlert,
  SwitchMessage,
  TimeMessage,
} from './messages.ts';
import { updateStaticDate } from './switchedConstants.ts';
import { WORD } from './word.ts';

const { CommonMsgProxy: In } = Incoming;
const { CommonMsgProxy: Out } = Outgoing;

const YES = 1;
/** Seconds by which the clock may differ from the server's before a heartbeat corrects it. */
const DRIFT = 2;

/**
 * This default shows the text as a tip and drops the title and the flag.
 */
const alert = neighbour('alert', {
  show: (text: string, _title?: string, _flag?: number): void => msgTip(text),
});
const login = neighbour('login', { getMsgPrompt: (_code: number): string => '' });
const offlineRevenue = neighbour('offlineRevenue', { state: false as boolean });
const controlSoul = neighbour('controlSoulManager', { isAutoFlash: false as boolean });
const mountain = neighbour('ffm', { ffmListDic: {} as Record<string, unknown> });
const scene = neighbour('scene', { avatarHide: false as boolean });

/**
 * Three messages share this entry, so each adds its fields to the same record: a score brought by
 * one stays when the next brings only the map.
 */
const eliminate = { record: () => App.common.eliminateInfo, event: GEvent.ELIMINATE_INFO };

/** Alerts that are shown in the words of another text. */
const otherTexts: Record<string, TextKey> = { s15: 'rewardhal29', s23: 'shop49' };

/**
 * Merges into the shared Bodies interface and exists only for the type checker. The keys must be
 * constants with literal types, or they could not name members of an interface.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [In.heartbeat]: TimeMessage;
    [In.switch]: SwitchMessage;
    [In.alertForm]: AlertForm;
    [In.operateResult]: OperateResult;
    [In.renameResult]: ResultMessage;
    [In.composeResult]: ResultMessage;
    [In.time]: TimeMessage;
    [In.configTemp]: Record<string, string>;
    [In.serverAlert]: ServerAlert;
    [In.wanbaVip]: { vipLevel: number };
    [In.avatarShow]: { status: number };
    [In.redPointInfo]: Partial<typeof App.common.redPointInfo>;
    [In.bulletinInfo]: Partial<typeof App.common.bulletinInfo>;
    [In.everyDayWelfare]: Partial<typeof App.common.everyDayWelfare>;
    [In.eliminateInfo]: Partial<typeof App.common.eliminateInfo>;
  }
}

/** What concerns the whole game: time, switches, notices, the end of the connection, and requests that many share. */
export class CommonMsgProxy extends stateMessages({
  [In.redPointInfo]: { record: () => App.common.redPointInfo, event: GEvent.RED_POINT_CHANGE },
  [In.bulletinInfo]: { record: () => App.common.bulletinInfo, event: GEvent.BULLETIN_INFO },
  [In.everyDayWelfare]: { record: () => App.common.everyDayWelfare },
  [In.eliminateInfo]: eliminate,
  [In.eliminateGrid]: eliminate,
  [In.eliminateBag]: eliminate,
  [In.ffmInfo]: { record: () => mountain.ffmListDic, fields: { 'die_#': {} }, event: GEvent.FFM_INFO },
  [In.tipsGo]: {
    // The record is the whole of App.common, of which only tipsGoto is named as a field.
    record: () => App.common,
    fields: { tipsGoto: {} },
    event: GEvent.TIPS_GOTO_UPDATE,
  },
}) {
  /**
   * The messages declared in the class heading have no line here; they are left to the base class,
   * so the super call must stay.
   */
  protected override addEvent(): void {
    super.addEvent();
    this.hear(In.time, this.__timeHandler);
    this.hear(In.heartbeat, this.__heartbeatHandler);
    this.hear(In.switch, this.__switchHandler);
    this.hear(In.configTemp, this.__configTempHandler);
    this.hearSignal(In.sendOver, this.__sendOverHandler);

    // These three end play and can come without a body; only the last looks into one, if there is
    // one.
    this.hearSignal(In.gameReplace, this.__gameReplaceHandler);
    this.hearSignal(In.gameCompelOff, this.__gameCompelOffHandler);
    this.hearSignal(In.gameFault, this.__gameFaultHandler);

    this.hear(In.serverAlert, this.__serverAlertHandler);
    // A second message with the same handler, so its body too must be a key followed by values.
    this.hear(WORD, this.__serverAlertHandler);
    this.hear(In.alertForm, this.__alertFormHandler);
    this.hear(In.operateResult, this.__operateResultHandler);
    this.hear(In.renameResult, this.__renameResultHandler);
    this.hear(In.composeResult, this.__composeResultHandler);
    this.hear(In.wanbaVip, this.__wanbaVipHandler);
    this.hear(In.avatarShow, this.__avatarShowHandler);
  }

  // Time, switches, settings of the deployment

  private __timeHandler({ t }: TimeMessage): void {
    // The message counts in seconds, serverTime in milliseconds.
    ClockManager.instance.serverTime = t * 1000;
  }

  /** The clock stands still while a device sleeps. */
  private __heartbeatHandler(time: TimeMessage): void {
    // With the clock at second 100, a heartbeat of 101 changes nothing and one of 102 sets the
    // clock. Setting it for less would throw away the milliseconds within the second at each
    // heartbeat.
    if (Math.abs(time.t - ClockManager.instance.serverSecond) >= DRIFT) this.__timeHandler(time);
  }

  /**
   * The order matters: the switches change first, then the constants that depend on them, and only
   * then do listeners hear the ids. Dispatching earlier would let a listener read a new switch
   * beside an old constant.
   */
  private __switchHandler(changes: SwitchMessage): void {
    const ids = TemplateManager.changeSwitches(changes);
    updateStaticDate(ids);
    DispatcherManager.dispatch(GEvent.SWITCH_CHANGE, ids);
  }

  /**
   * The event does not say which texts changed, so listeners have to read again what they use.
   */
  private __configTempHandler(texts: Record<string, string>): void {
    ConfigManager.instance.update(texts);
    DispatcherManager.dispatch(GEvent.CONFIG_TEMP_UPDATE);
  }

  /**
   * The flag is set before the event, so a listener that checks it finds it true. Nothing in this
   * class sets it back.
   */
  private __sendOverHandler(): void {
    App.common.sendOver = true;
    DispatcherManager.dispatch(GEvent.SEND_OVER);
  }

  // The end of the connection

  private __gameReplaceHandler(): void {
    // Set before endPlay, so whatever runs while play ends can already tell a replaced log-in from
    // other endings.
    ComConst.GAME_REPLACE = true;
    endPlay(Language.getString('connection_replaced'));
  }

  private __gameCompelOffHandler(): void {
    endPlay(Language.getString('connection_ended'));
  }

  /**
   * No body, code 0 and a code for which the log-in gives an empty text all end in the general
   * refusal.
   */
  private __gameFaultHandler(fault?: FaultMessage): void {
    const reason = fault?.c && login.getMsgPrompt(fault.c);
    endPlay(reason || Language.getString('connection_refused'));
  }

  // Notices and results

  private __serverAlertHandler([key, ...values]: ServerAlert): void {
    if (key === 's13') offlineRevenue.state = true;
    else if (key === 's21' || key === 's22') controlSoul.isAutoFlash = key === 's21';
    else msgTip(Language.getString(otherTexts[key] ?? (key as TextKey), ...values));
  }

  /**
   * A missing title is passed on as it is instead of being looked up.
   */
  private __alertFormHandler({ text, title }: AlertForm): void {
    alert.show(TemplateManager.getNoticetempStr(text), title && TemplateManager.getNoticetempStr(title), YES);
  }

  /**
   * The code c picks the operation and r its result. For c 3 only result 2 is announced; result 1
   * fails every test and passes in silence, as does an unknown c. For c 6, result 1 shows
   * platform22_1 and any other platform22_2.
   */
  private __operateResultHandler({ c, r }: OperateResult): void {
    if (c === 3 && r === 2) DispatcherManager.dispatch(GEvent.UPSTAR_FAIL, r);
    else if (c === 4) DispatcherManager.dispatch(GEvent.GET_CASTSOUL_INFO, r);
    else if (c === 5) DispatcherManager.dispatch(GEvent.SMELTING_PROMPT, r);
    else if (c === 6) alert.show(Language.getString(`platform22_${r === 1 ? 1 : 2}`), '', YES);
  }

  /**
   * The event goes out whatever the code, so a waiting screen always learns the outcome: 105 shows
   * rename105 and reports false, 1 shows nothing and reports true, 50 shows nothing and reports
   * false.
   */
  private __renameResultHandler({ res }: ResultMessage): void {
    const refusal = renameRefusal(res);
    if (refusal) alert.show(refusal, '', YES);
    DispatcherManager.dispatch(GEvent.RENAME_RES_UI, res === 1);
  }

  private __composeResultHandler({ res }: ResultMessage): void {
    DispatcherManager.dispatch(GEvent.COMPOSE_RESULT, res);
  }

  /**
   * The event carries the level as it stands in the record, so the copying has to come first.
   */
  private __wanbaVipHandler(body: { vipLevel: number }): void {
    const { wbInfo } = App.common;
    this.oto(body, wbInfo);
    DispatcherManager.dispatch(GEvent.WANBA_VIP_UPDATE, wbInfo.vipLevel);
  }

  /**
   * Any status other than 1 shows the players again.
   */
  private __avatarShowHandler({ status }: { status: number }): void {
    scene.avatarHide = status === 1;
  }

  // Requests

  /** Asks for the data of a screen. They come as a message of its feature. */
  static getUiData(key: string, first: number | null = null, second: number | null = null): void {
    // The key must be the fourth value, so numbers that were left out are sent as null to hold
    // their places.
    whenConnected(() => App.socket.sendArgs(Out.getUiData, null, first, second, key));
  }

  /** Claims a staged reward. Most kinds have several, by their index. */
  static readonly receiveStageBoxReward = request<[kind: number, index?: number]>(Out.receiveStageBoxReward);
  /**
   * The arguments follow the message id in the order of the tuple, and optional ones left out are
   * not sent: receiveStageBoxReward(12) goes out as [30061, 12]. Changing the order in a tuple
   * changes what the server reads.
   */
  static readonly getBox = request<[boxType: number, boxId: number]>(Out.getBox);
  static readonly getTreasureHeaven = request<[progress: number]>(Out.getTreasureHeaven);
  static readonly sendBulletinInfo = request(Out.sendBulletinInfo);
  /** Hides the other players on the map (1), or shows them again (0). */
  static readonly sendAvatarStatus = request<[hide: 0 | 1]>(Out.sendAvatarStatus);
  /** The player has seen the first-run scene. */
  static newbie(): void {
    whenConnected(() => App.socket.sendArgs(Out.newbie));
  }
  static readonly headAndSex = request<[head: number]>(Out.headAndSex);
  static readonly frameAndSex = request<[frame: number]>(Out.frameAndSex);
  /** Renames the player, or without a name stores the settings. */
  static readonly reNameAndSex = request<[kind: number, name?: string | null, settings?: object]>(
    Out.reNameAndSex,
  );
  static readonly displayHideMark = request<[mark: 1 | 2, shown: 0 | 1]>(Out.displayHideMark);
  /** Buys goods that are missing, for gold (1) or jade (2). */
  static readonly conversionGoods = request<[price: number, tid: number, money: 1 | 2]>(Out.conversionGoods);
  static readonly uploadWxSubCount = request(Out.uploadWxSubCount);
  static readonly sendPalaceBuy = request(Out.sendPalaceBuy);
  /** Claims a reward of the match-three game, counted from 1. */
  static readonly eliminateAward = request<[index: number]>(Out.eliminateAward);
  static readonly eliminateSwap = request<[one: number, other: number]>(Out.message31048);
  static readonly eliminateBuy = request(Out.message31049);
}

/** Why a name was not changed: a code of the log-in, or one of the game. */
function renameRefusal(code: number): string {
  // Codes 2 to 7 take the log-in's text, or rename100 if that is empty; 100 to 111 have their own,
  // so 105 gives rename105. Codes outside both ranges, success among them, give no text, and the
  // caller then shows no alert.
  if (code >= 2 && code <= 7) return login.getMsgPrompt(code) || Language.getString('rename100');
  return code >= 100 && code <= 111 ? Language.getString(`rename${code}`) : '';
}
