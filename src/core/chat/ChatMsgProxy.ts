/*
 * Carries chat traffic between the game and the server. Static senders put a player's action on
 * App.socket, while the handlers registered in addEvent write what arrives into App.chat, its
 * redbagInfo or App.player, and most then dispatch an event. The class declares no state of its
 * own, so listeners read those records, which are changed before the matching event goes out. An
 * incoming chat line is borrowed from the manager's pool, filled and checked, then kept or given
 * back.
 */
import { App } from '../App.ts';
import { contributedTable } from '../contributions.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { standing } from '../gates/standing.ts';
import { isopen } from '../gates/switches.ts';
import { msgTip, usable } from '../globals.ts';
import { neighbour } from '../neighbours.ts';
import { stateMessages } from '../net/stateMessages.ts';
import { ObjectUtil } from '../ObjectUtil.ts';
import type { ChatVO } from '../player/ChatVO.ts';
import { CpRingVO } from '../player/CpRingVO.ts';
import { OtherPlayerVo } from '../player/OtherPlayerVo.ts';
import { GEvent } from '../tables/GEvent.ts';
import { Incoming, Outgoing } from '../tables/messages.ts';
import { Language } from '../text/Language.ts';
import { isTyped } from './bulletins.ts';
import type { ChatManager } from './ChatManager.ts';
import { Channel, SEEN } from './channels.ts';
import type { ItemShow } from './ItemShow.ts';
import type { RedBag, RedBagResult } from './RedBagInfo.ts';

const { ChatMsgProxy: In } = Incoming;
const { ChatMsgProxy: Out } = Outgoing;

/** The settings that the server keeps. What it doesn't name stays as it was. */
export interface SettingsMessage {
  /** 1 leaves out speakers below VIP 2. */
  fbid?: number | null;
  /** 1 leaves out speakers below level 200. */
  pb200?: number | null;
  /** All who are blocked. */
  blacklist?: readonly (Blocked | null)[] | null;
  /** Emblems on cards. */
  option?: number | null;
  /** Skills are cast by themselves. */
  ult?: number | null;
  cstatus?: number | null;
  /** Invitations to teams are accepted. */
  auto_agree?: number | null;
}

interface Blocked {
  uid: number | string;
  name: string;
}

/** What another player lets others see, section by section. */
interface OtherInfoMessage extends Record<string, unknown> {
  clickuserid?: number | string;
  player?: object;
  marry?: object;
  intime?: number;
}

const DAILY_TASKS = 2;
/** Switches that keep lines of low VIP grades, and of low levels, from the platform. */
const VIP_ONLY = 76;
const LEVEL_ONLY = 78;
/**
 * Measured against the player's own level before his words are reported. What he hides of others
 * goes by LOW_LEVEL in the manager.
 */
const REPORTED_LEVEL = 200;

const platform = neighbour('tavrelSDK', {
  is4399Game: (): boolean => false,
  reportChat: (_text: string, _channel: number): void => {},
});
const notice = neighbour('chatNotice', { show: ({ text }: ChatVO): void => msgTip(text) });
const couple = neighbour('cp', { addOtherRingInfo: (_uid: number | string, _ring: CpRingVO): void => {} });
/**
 * A function, because the table in the extends clause below is built while the module loads and
 * should not have to read App.chat itself.
 */
const chat = (): ChatManager => App.chat;

/** What the messages of red bags change, and what the game hears of it. */
const RED_BAGS = [
  [In.redbagInfo, 'takeOne', GEvent.RED_BAG_UPDATE],
  [In.allRedBagInfo, 'takeAll', GEvent.RED_BAG_UPDATE],
  [In.redBagCount, 'takeCounts', GEvent.RED_BAG_COUNT_UPDATE],
  [In.openRedBag, 'takeResult', GEvent.RED_BAG_OPEN_UPDATE],
  [In.redBagRecord, 'takeRecords', ''],
  [In.redBagNoticesUpdate, 'takeNotices', GEvent.RED_BAG_NOTICS_UPDATE],
  [In.sendRedBagResult, 'takeSent', ''],
  [In.sendRedBagRecordUpdate, 'takeSentRecords', ''],
  [In.redbagVipNoticeUpdate, 'takeVipNotices', GEvent.RED_BAG_VIP_NOTICS_UPDATE],
] as const;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.resultinstall]: SettingsMessage;
    [In.otherInfo]: OtherInfoMessage;
    [In.sealResult]: Pick<ChatVO, 'name'>;
    [In.gmOrder]: Pick<ChatVO, 'text'>;
    [In.redbagInfo]: RedBag;
    [In.allRedBagInfo]: readonly RedBag[];
    [In.openRedBag]: RedBagResult;
    [In.redBagRecord]: readonly Partial<ChatVO>[];
    [In.redBagNoticesUpdate]: readonly Partial<ChatVO>[];
    [In.redbagVipNoticeUpdate]: readonly Partial<ChatVO>[];
    [In.sendRedBagResult]: { code: number };
    [In.chatHorn]: Pick<ChatManager, 'horn'>;
    [In.gmInfo]: { GmInfo: readonly ChatManager['GmInfo'][number][] };
    [In.chatInfo]: readonly Partial<ChatVO>[];
  }
}

/**
 * These three messages have no handler below; the table names their record, fields and event.
 * `islt` and `send_cd` arrive without an event, as mayShowItem reads them when it is asked.
 */
export class ChatMsgProxy extends stateMessages({
  [In.chatHorn]: { record: chat, fields: { horn: {} }, event: GEvent.CHAT_HORN },
  [In.itemShowTime]: { record: chat, fields: { islt: {}, send_cd: {} } },
  [In.gmInfo]: { record: chat, fields: { GmInfo: {} }, event: GEvent.GM_UPDATE },
}) {
  protected override addEvent(): void {
    super.addEvent();
    // One handler serves all three ids, because the tab follows from each line's `op` and not from
    // the message that brought it.
    for (const id of [In.chatInfo, In.chatInfo2, In.chatMarryInfo]) this.hear(id, this.__chatInfoHandler);
    this.hear(In.resultinstall, this.__resultinstallHandler);
    this.hear(In.otherInfo, this.__otherInfoHandler);
    this.hear(In.sealResult, this.__sealResultHandler);
    this.hear(In.gmOrder, this.__gmOrderHandler);
    // The signal is handled as settings that name only an empty blacklist: the list is cleared,
    // the other settings stay, and CHAT_FILTER_CHANGE goes out.
    this.hearSignal(In.chatClearShield, () => this.__resultinstallHandler({ blacklist: [] }));
    for (const [id, take, event] of RED_BAGS) {
      // `take` may be any of several methods with different parameters, so only `never` fits them
      // all. A row whose event is the empty text stores its data silently.
      this.hear(id, (body: never) => {
        App.chat.redbagInfo[take](body);
        if (event) DispatcherManager.dispatch(event);
      });
    }
  }

  // Senders

  static sendChatMsg(channel: number, text: string): void {
    const isWorld = channel === Channel.WORLD;
    const worldId = platform.is4399Game() ? Out.sendChatMsg2 : Out.sendChatMsg3;
    // The text must stay the fourth argument, behind the two nulls. Only world lines choose
    // between two ids; other channels share sendChatMsg.
    App.socket.sendArgs(isWorld ? worldId : Out.sendChatMsg, channel, null, null, text);
    if (isWorld) {
      // Dispatched before the flag is set, so a listener that runs during the first dispatch still
      // reads `alreadySendOnceChat` as false.
      DispatcherManager.dispatch(GEvent.CHAT_SEND);
      App.chat.alreadySendOnceChat = true;
      contributedTable('rules').checkDailyRedpoint?.(DAILY_TASKS);
    }
    if (isReported()) platform.reportChat(text, channel);
  }

  /** The player has seen what a circle has said. */
  static sendSeen(channel: number): void {
    App.socket.sendArgs(SEEN, channel);
  }

  static sendItemShow(record: ItemShow): void {
    App.socket.sendArgs(Out.sendItemShow, record);
  }

  static sendAddBlackList({ uid, name }: Blocked): void {
    // Picks out the two fields, so a caller may pass a larger object without sending the rest. The
    // local blacklist changes only when the settings handler receives a new one.
    App.socket.sendArgs(Out.sendAddBlackList, { uid, name });
  }

  static sendRemoveBlackList(uid: number | string): void {
    App.socket.sendArgs(Out.sendRemoveBlackList, uid);
  }

  /** Forbids somebody the chat. For game masters. */
  static sendSealPlayer(uid: number | string, openid: string): void {
    App.socket.sendArgs(Out.sendSealPlayer, uid, openid);
  }

  /** Puts up a red bag of one of the amounts in `sendPointArr`, with some words. */
  static sendRedBag(points: number, words: string): void {
    App.socket.sendArgs(Out.sendRedBag, points, words);
  }

  static sendOpenRedBag(id: number | string): void {
    App.socket.sendArgs(Out.sendOpenRedBag, id);
  }

  static sendGmInfo(): void {
    App.socket.sendArgs(Out.sendGmInfo);
  }

  static __sendGmOrder(order: string): void {
    App.socket.sendArgs(Out.sendGmOrder, order);
  }

  /** The player has seen the reminder of a recharge card. */
  static __sendCardTip(seen: { cstatus: number }): void {
    App.socket.sendArgs(Out.sendCardTip, seen);
  }

  // Handlers

  private __chatInfoHandler(lines: readonly Partial<ChatVO>[]): void {
    for (const said of lines) {
      const line = App.chat.getOneChatVo();
      // The line is new or was reset, so fields that the message leaves out hold no values of an
      // earlier speaker.
      ObjectUtil.oto(said, line);
      // Needs `uid`, so it follows the copying, and must precede isKnown: kept lines hold the
      // expanded text. If notice "12" was kept as its words, a repeat still reading "12" would not
      // match and would be shown twice.
      if (!isTyped(line)) App.chat.checkACChat(line);
      if (App.chat.isKnown(line)) {
        // Can be reused at once, since no tab has kept it and no event has carried it.
        App.chat.addChatVoToPools(line);
        continue;
      }
      App.chat.addOneChatVo(line);
      // Sent line by line, after storing, so a listener already finds the line in its tab.
      DispatcherManager.dispatch(GEvent.CHAT_UPDATE, line);
    }
  }

  private __resultinstallHandler(settings: SettingsMessage): void {
    const { fbid, pb200, blacklist, option, ult, cstatus, auto_agree } = settings;
    if (usable(fbid)) App.chat.closeUnderVip2State = fbid;
    if (usable(pb200)) App.chat.closeUnder200State = pb200;
    if (usable(blacklist)) {
      // Emptied in place because the field is readonly. The message holds the whole list, so [{
      // uid: 7, name: 'A' }, null] leaves just the entry 7, whoever was blocked before.
      ObjectUtil.clearObjectKey(App.chat.blacklist);
      for (const blocked of blacklist) if (blocked) App.chat.blacklist[blocked.uid] = blocked.name;
    }
    if (usable(option)) App.chat.emblemStatus = option;
    if (usable(ult)) {
      App.player.isAuto = !!ult;
      DispatcherManager.dispatch(GEvent.SKILL_AUTO);
    }
    if (usable(cstatus)) App.player.cstatus = cstatus;
    if (usable(auto_agree)) App.player.isTeam = !!auto_agree;
    // Goes out after any settings message, even one that brought only `option`.
    DispatcherManager.dispatch(GEvent.CHAT_FILTER_CHANGE);
  }

  private __otherInfoHandler(reply: OtherInfoMessage): void {
    const { clickuserid: uid, player, marry } = reply;
    if (!usable(uid)) return;
    // Takes a copy of the section, because the whole reply, `marry` included, is still handed to
    // the player's record below.
    if (marry) couple.addOtherRingInfo(uid, new CpRingVO().take({ ...marry }));
    const { playerInfoList } = App.chat;
    // Created at the first reply about a player; later replies go into the same object, so
    // references to it stay valid.
    playerInfoList[uid] ??= new OtherPlayerVo();
    playerInfoList[uid].take(reply);
    // Events wait until the record is filled. This one carries the raw section; the last goes out
    // whichever sections came.
    if (player) DispatcherManager.dispatch(GEvent.OTHER_CP_OTHER_INFO, player);
    if (marry) DispatcherManager.dispatch(GEvent.OTHER_CP_RING_INFO);
    DispatcherManager.dispatch(GEvent.UPDATE_OTHER_INFO);
  }

  private __sealResultHandler({ name }: Pick<ChatVO, 'name'>): void {
    msgTip(Language.getString('chat_sealed', name));
  }

  /** What the server has to say to a game master's command may take a while to read. */
  private __gmOrderHandler(answer: Pick<ChatVO, 'text'>): void {
    // Only shown: the line enters no tab and is not checked for repeats.
    notice.show(Object.assign(App.chat.getOneChatVo(), answer));
  }
}

/** Whether the platform hears what the player says. */
function isReported(): boolean {
  if (App.playerVo.isforb) return false;
  // Each switch adds a condition, and with both on both must hold: VIP 1 at level 199 is not
  // reported, VIP 1 at level 200 is.
  if (isopen(VIP_ONLY) && standing.vip() < App.chat.MAX_GRADE) return false;
  return !isopen(LEVEL_ONLY) || standing.level() >= REPORTED_LEVEL;
}
