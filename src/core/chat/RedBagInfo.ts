import { App } from '../App.ts';
import { parseNotation } from '../data/notation.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { GApp } from '../GApp.ts';
import type { ChatVO } from '../player/ChatVO.ts';
import { ConfigConst } from '../tables/ConfigConst.ts';
import { recordMarkup } from './bulletins.ts';

/** Who puts up a red bag. */
export const RedBagType = { SYSTEM: 1, PLAYER: 2 } as const;

/** Points that were put up for all, each of whom may open it for a share. */
export interface RedBag {
  id: number;
  type: number;
  /** Points that somebody must hold to open a player's bag. */
  consume?: number;
  /** How often the player has opened it. */
  maon?: number;
  /** Who has put it up, and his words; nobody for a bag of the house. */
  uid?: number | string;
  name?: string;
  sex?: number;
  head?: number;
  hfrm?: number;
  words?: string;
  /** The server's second at which it was put up. */
  time: number;
  /** All shares, and those that nobody has taken yet. */
  shares?: number;
  left?: number;
  /** What the first few have won. */
  firsts?: { name: string; count: number }[];
  /** The VIP grade for which the rest of the player's share waits. */
  waits?: number;
}

/** What the server counts of the bags that the player opens. */
export interface RedBagCounts {
  /** Bags of the house that were opened today. */
  redosrpn?: number | null;
  apn?: number | null;
  /** Points won in all: the usual ones, and those for higher VIP grades. */
  totalOrd?: number | null;
  totalSpec?: number | null;
  isReceiveOrd?: unknown;
  isReceiveSpec?: unknown;
}

/** How an attempt to open a bag went: 1 to 3 have won points, others say why not. */
export interface RedBagResult {
  state: number;
  /** The points won. */
  msg?: number | string;
  /** The VIP grade that the share asks for. */
  vipGrade?: number;
}

const DEFAULTS = {
  RED_BAG: '10,5',
  RED_BAG_TIME: '1800,3600,3600,5400',
  RED_BAG_NUM: '2000,80,100|5000,160,125|10000,160,250|20000,320,250',
} as const;
/** The VIP privilege of putting up red bags: so many a day. */
const SENDING = 23;

/** The red bags of the chat, and what the player has had of them. */
export class RedBagInfo {
  /** All that are known, by their ids. */
  redBagList: Record<string, RedBag> = {};

  sysCount = 0;
  apn = 0;
  totalOrd = 0;
  totalSpec = 0;
  isReceiveOrd = false;
  isReceiveSpec = false;

  // How the last one went
  state = 0;
  msg = '0';
  vipGrade = 0;

  /** What players have won, as markup: much, and with their VIP grade. They are filled anew in place. */
  readonly notices: string[] = [];
  readonly vipNotices: string[] = [];
  /** `GApp.timer` when the first were last asked for, and when the others came. */
  crossTime: number | undefined = undefined;
  vipTime: number | undefined = undefined;

  /** How putting up a bag went, and whether it stands. */
  code = 0;
  isSend = false;
  /** What the player has won, as markup, and the bags that he has put up. */
  myRecords: string[] = [];
  message: unknown[] = [];

  getOneRedBagById(id: number | string): RedBag | undefined {
    return this.redBagList[id];
  }

  setOneRedBagById(id: number | string, bag: RedBag): void {
    if (Math.trunc(Number(id)) > 0) this.redBagList[id] = bag;
  }

  // What the server tells

  takeOne(bag: RedBag): void {
    this.setOneRedBagById(bag.id, bag);
  }

  takeAll(bags: readonly RedBag[]): void {
    this.redBagList = Object.fromEntries(bags.map((bag) => [bag.id, bag]));
  }

  takeCounts({ redosrpn, apn, totalOrd, totalSpec, isReceiveOrd, isReceiveSpec }: RedBagCounts): void {
    this.sysCount = redosrpn ?? this.sysCount;
    this.apn = apn ?? this.apn;
    this.totalOrd = totalOrd ?? this.totalOrd;
    this.totalSpec = totalSpec ?? this.totalSpec;
    this.isReceiveOrd = !!isReceiveOrd;
    this.isReceiveSpec = !!isReceiveSpec;
  }

  takeResult({ state, msg = 0, vipGrade = 0 }: RedBagResult): void {
    Object.assign(this, { state, msg: String(msg), vipGrade });
  }

  takeNotices(lines: readonly Partial<ChatVO>[]): void {
    this.notices.splice(0, this.notices.length, ...lines.map(recordMarkup));
  }

  takeVipNotices(lines: readonly Partial<ChatVO>[]): void {
    this.vipNotices.splice(0, this.vipNotices.length, ...lines.map(recordMarkup));
    this.vipTime = GApp.timer;
  }

  takeRecords(lines: readonly Partial<ChatVO>[]): void {
    this.myRecords = lines.map(recordMarkup);
  }

  takeSent({ code }: { code: number }): void {
    this.code = code;
    this.isSend = code === 1;
  }

  takeSentRecords(records: unknown[]): void {
    this.message = records;
  }

  // What the player can open

  /** Why the player can't open a bag, as the key of a text. */
  obstacle(bag: RedBag) {
    const { id, type, time, maon = 0, left, consume = 0 } = bag;
    const isSystem = type === RedBagType.SYSTEM;
    const count = this.sysMaxCount - this.sysCount;
    const overdue = App.clock.hasCome(time + this.showEndTime(type));
    const playerCount = this.oneMaxCount;
    const lastCount = playerCount - maon;
    // To fetch the rest of a share, which waited for a VIP grade, doesn't count as opening another bag.
    if (isSystem && count <= 0 && !bag.waits) return 'redbag17';
    if (overdue || !this.getOneRedBagById(id)) return 'redbag16';
    if (isSystem && maon) return 'redbag18';
    if (left === 0 && !bag.waits) return 'redbag19';
    if (isSystem) return undefined;
    if (App.playerVo.point < consume) return 'redbag20';
    return lastCount <= 0 ? 'redbag21' : undefined;
  }

  /** The VIP grade that the rest of the player's share waits for; 0 once he has it. */
  vipNeed({ waits = 0 }: RedBag): number {
    return waits > App.vip.vipInfo.vipGrade ? waits : 0;
  }

  /** Whether a bag has something for the player, who hasn't opened it yet. */
  isWaiting(bag: RedBag): boolean {
    return !bag.maon && !this.obstacle(bag) && !this.vipNeed(bag);
  }

  /** One that waits. */
  get closedBag(): RedBag | undefined {
    return Object.values(this.redBagList).find((bag) => this.isWaiting(bag));
  }

  // What the configuration says

  /** How many bags of the house a player may open a day. */
  get sysMaxCount(): number {
    return numbers('RED_BAG')[0];
  }

  /** How often he may open the same bag of a player. */
  get oneMaxCount(): number {
    return numbers('RED_BAG')[1];
  }

  /** For how many seconds a bag is there. */
  showEndTime(type: number): number {
    const [, system, , player] = numbers('RED_BAG_TIME');
    if (type === RedBagType.SYSTEM) return system || 3600;
    return type === RedBagType.PLAYER ? player || 5400 : 1;
  }

  /** The points that a player can put up. */
  get sendPointArr(): string[] {
    return parseNotation(textOf('RED_BAG_NUM'), 'fields').map(([points]) => points);
  }

  /** The VIP grade from which players put up bags of their own. */
  get sendVipGrade(): number {
    return App.vip.getMinVipGradeByType(SENDING);
  }

  /** How many the player may put up. */
  get sendCount(): number {
    return App.vip.getPrivilegeByVipGradeAndType(App.vip.vipInfo.vipGrade, SENDING);
  }

  /** Bags of players that are there. */
  get playerRedbBagCount(): number {
    return Object.values(this.redBagList).filter(({ type }) => type === RedBagType.PLAYER).length;
  }
}

function textOf(name: keyof typeof DEFAULTS): string {
  return TemplateManager.getConfigValue(ConfigConst[name]) || DEFAULTS[name];
}

function numbers(name: keyof typeof DEFAULTS): number[] {
  return parseNotation(textOf(name), 'numbers');
}
