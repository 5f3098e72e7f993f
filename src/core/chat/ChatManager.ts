import { App } from '../App.ts';
import { msgTip } from '../globals.ts';
import { ChatVO } from '../player/ChatVO.ts';
import type { OtherPlayerVo } from '../player/OtherPlayerVo.ts';
import { Language } from '../text/Language.ts';
import { expandNotice, isTyped, lineMarkup, renderToken } from './bulletins.ts';
import { ChatInput } from './ChatInput.ts';
import { ChatMsgProxy } from './ChatMsgProxy.ts';
import { type ChatTab, CIRCLES, tabOf } from './channels.ts';
import { Emoticons } from './emoticons.ts';
import { describeShow, type ItemShow } from './ItemShow.ts';
import { RedBagInfo } from './RedBagInfo.ts';

/** A command of the server that game masters can run. */
export interface GmScript {
  id: number | string;
  name?: string;
  /** With a place for each value that it asks for. */
  script?: string;
}

const FEW = [1, 3, 7, 9, 16];
const SOME = [2, 8, 10, 12, 13, 14, 15];
/** What tells lines apart. */
const MARKS = ['rtime', 'text', 'uid', 'name', 'gid', 'count'] as const;
/** Below these, speakers can be left out. */
const LOW_VIP = 2;
const LOW_LEVEL = 200;

/** What is said in the chat, and what the player wants to hear of it. */
export class ChatManager {
  /** How many lines a tab keeps, by the channel that speaks; a game master sees more. */
  static readonly MAX_NUM = 50;
  static readonly MAX_NUM_10 = 10;
  static readonly MAX_NUM_20 = 20;
  static readonly MAX_NUM_GM = 200;

  /** The VIP grade from which the platform hears what is said, where it asks for one. */
  readonly MAX_GRADE = 1;

  /** The chat server of the log-in. */
  ip = '';
  port = 0;

  // The lines of the tabs, the oldest first
  readonly chatList: ChatVO[] = [];
  readonly localChatList: ChatVO[] = [];
  readonly familyChatList: ChatVO[] = [];
  readonly apprentChatList: ChatVO[] = [];
  readonly marryList: ChatVO[] = [];
  readonly martialArtList: ChatVO[] = [];
  readonly systemList: ChatVO[] = [];
  readonly secretNewsList: ChatVO[] = [];

  /** Names of the blocked, by their ids. */
  readonly blacklist: Record<string, string> = {};
  /** 1 while speakers below VIP 2, and those below level 200, are left out. */
  closeUnderVip2State = 0;
  closeUnder200State = 0;
  /** How the player wants to see the emblems of families on cards: 0 not at all, 1 large, 2 small. */
  emblemStatus = 0;
  /** A line has gone to the world in this run. */
  alreadySendOnceChat = false;

  /** Pictures may come again, but as seldom as words, whichever panel sends them. */
  readonly emoticonInput = new ChatInput(true);

  /** Horns that the player owns. */
  horn = 0;
  /** The second at which the player last showed something to the world, and how many must pass before the next. */
  islt = 0;
  send_cd = 0;
  /** When the ranking of the knight cards was last asked for. */
  isRank = 0;

  /** What others have let the player see of them, by their ids. */
  readonly playerInfoList: Record<string, OtherPlayerVo> = {};
  readonly redbagInfo = new RedBagInfo();
  GmInfo: GmScript[] = [];

  /** The last lines that had no more room: some may be of the same second as the oldest that a tab still has. */
  private readonly pushedOut: ChatVO[] = [];
  /** Lines that are free to be used again. */
  private readonly pool = new Set<ChatVO>();
  private emoticons?: Emoticons;

  get blacklistNum(): number {
    return Object.keys(this.blacklist).length;
  }

  // Lines

  getOneChatVo(): ChatVO {
    const [line] = this.pool;
    if (!line) return new ChatVO();
    this.pool.delete(line);
    line.reset();
    return line;
  }

  /** Takes back a line that nobody shows or keeps any more. */
  addChatVoToPools(line: ChatVO): void {
    this.pool.add(line);
  }

  /**
   * Whether a line has come already: each log-in brings the latest ones. Some of them may have left their tab by now,
   * pushed out by others, and must not come back as the newest.
   */
  isKnown(line: ChatVO): boolean {
    const tab = tabOf(line.op);
    if (!tab || !line.rtime) return false;
    const lines = this[tab];
    if (lines.length >= this.mostLines(line.op) && line.rtime < lines[0].rtime) return true;
    const pushedOut = this.pushedOut.filter(({ op }) => tabOf(op) === tab);
    return [...lines, ...pushedOut].some((known) => MARKS.every((field) => known[field] === line[field]));
  }

  /** Keeps a line in its tab. What is pushed out may still be on the screen, so it is not used again. */
  addOneChatVo(line: ChatVO): void {
    const tab = tabOf(line.op);
    if (!tab) return;
    const lines = this[tab];
    if (lines.length >= this.mostLines(line.op)) this.pushedOut.push(lines.shift()!);
    if (this.pushedOut.length > ChatManager.MAX_NUM) this.pushedOut.shift();
    lines.push(line);
  }

  /** How many lines a tab holds when one of this channel comes in. */
  mostLines(channel: number): number {
    if (App.playerVo.isGM) return ChatManager.MAX_NUM_GM;
    if (FEW.includes(channel)) return ChatManager.MAX_NUM_10;
    return SOME.includes(channel) ? ChatManager.MAX_NUM_20 : ChatManager.MAX_NUM;
  }

  /** The player sees these lines. What few hear he may have missed until now: the server remembers it for him. */
  markSeen(lines: readonly ChatVO[]): void {
    const fresh = lines.filter((line) => !line.read);
    for (const line of fresh) line.read = true;
    const circles = fresh.filter((line) => CIRCLES.includes(line.op) && !this.isOwn(line));
    for (const channel of new Set(circles.map(({ op }) => op))) ChatMsgProxy.sendSeen(channel);
  }

  // What the player wants to hear

  /**
   * Whether the player has chosen not to see a line. The own ones, the server's and game masters' are always there, and
   * so are those of partner, family, school and sect, however low they stand, unless he has blocked the speaker.
   */
  checkIsInstall(line: ChatVO): boolean {
    if (!isTyped(line) || this.isOwn(line) || line.urt === 1 || line.urt === 2) return false;
    if (Object.hasOwn(this.blacklist, line.uid)) return true;
    if (CIRCLES.includes(line.op)) return false;
    return (
      (this.closeUnderVip2State === 1 && line.vip < LOW_VIP) ||
      (this.closeUnder200State === 1 && line.grade < LOW_LEVEL)
    );
  }

  filterList(lines: readonly ChatVO[]): ChatVO[] {
    return lines.filter((line) => !this.checkIsInstall(line));
  }

  isChatHaveUnreadMsg(): boolean {
    return this.hasUnread('chatList');
  }

  isLocalChatHaveUnreadMsg(): boolean {
    return this.hasUnread('localChatList');
  }

  isFamilyHaveUnreadMsg(): boolean {
    return this.hasUnread('familyChatList');
  }

  isApprentUnreadMsg(): boolean {
    return this.hasUnread('apprentChatList');
  }

  isMarryHaveUnreadMsg(): boolean {
    return this.hasUnread('marryList');
  }

  isSectHaveUnreadMsg(): boolean {
    return this.hasUnread('martialArtList');
  }

  private hasUnread(tab: ChatTab): boolean {
    return this[tab].some((line) => !line.read && !this.isOwn(line) && !this.checkIsInstall(line));
  }

  private isOwn({ uid }: ChatVO): boolean {
    return String(uid) === String(App.playerVo.uid);
  }

  // Texts

  /** Works out a text that the server sends as a notice or a record. Never for what a player typed. */
  checkACChat(line: ChatVO): void {
    expandNotice(line);
  }

  getReplaceString(token: string, line?: ChatVO): string {
    return renderToken(token, line);
  }

  /** The line as markup. */
  getFormatBulletinString(line: ChatVO): string {
    return lineMarkup(line);
  }

  getShowItemString(item?: ItemShow): string {
    return describeShow(item);
  }

  /** The picture that a line stands for; the empty text when it is words. */
  getEmoticonPathStr(line: ChatVO): string {
    return this.initConfig().pictureOf(line);
  }

  /** The emoticons, read when they are first needed. */
  initConfig(): Emoticons {
    this.emoticons ??= new Emoticons();
    return this.emoticons;
  }

  // Showing things

  /** Whether something may be shown to the world again. The player reads when it may not. */
  mayShowItem(): boolean {
    const isEarly = this.islt !== 0 && this.islt + this.send_cd > App.clock.serverSecond;
    if (isEarly) msgTip(Language.getString('knight036'));
    return !isEarly;
  }

  /** The player's grade of a head (1) or a head frame (2); 0 for one that isn't owned. */
  getGradeFromType(type: number, subType: number): number {
    const { head, frame } = App.playerVo;
    return (type === 1 ? head : frame)[subType] ?? 0;
  }
}
