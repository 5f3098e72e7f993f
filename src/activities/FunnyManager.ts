import { App } from '#core/App';
import { contributions } from '#core/contributions';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { isReduced } from '#core/gates/isReduced';
import { amountsOf } from '#core/goods/enough';
import { heldCount } from '#core/goods/held';
import { ObjectUtil } from '#core/ObjectUtil';
import { GEvent } from '#core/tables/GEvent';
import { DateUtil } from '#core/text/DateUtil';
import { type Activity, isOf } from './Activity.ts';
import { DrawData, mayDraw } from './draws/DrawData.ts';
import { goodsOf } from './FunnyBagData.ts';
import { FunnyVo } from './FunnyVo.ts';
import type { OneTwelfthData } from './OneTwelfthData.ts';
import type { ActivityProgress, ActivityRecord } from './records.ts';

/**
 * The members of `App.funny` that features add: the records of their activities under the names in their rows, and in
 * the field `funny` what else others ask there.
 */
export interface FunnyRecords {
  /** The activities that come in groups: packs, exchanges, holidays, draws. */
  funnyList: FunnyVo[];
}

declare module '#core/contributions' {
  interface Feature {
    /** What `App.funny` has of this feature beside the records: its state, and questions that others ask. */
    funny?: () => Partial<FunnyRecords>;
  }
}

/** The gift for the first minutes online. */
interface FreeGiftInfo {
  /** The player's seconds online, as the server counts them. */
  onlineTime: number;
  /** Set when the gift can be claimed. */
  charp?: number;
  /** The server second at which the time is complete. */
  firstTime: number;
  freeCharge?: number;
}

/** Kinds of which each day has an activity of its own, and where they are kept. */
const DAILY: Record<number, string | undefined> = {
  20048: 'luckyEggsVo',
  20051: 'luckyEggsRewardVo',
  20069: 'cumuRechargeFunny',
  20073: 'integralShopFunny',
  20083: 'one_twelfthFunny',
  20086: 'dragonList',
  20088: 'dragonShops',
  20098: 'turnBrandFunny',
};

/** All timed activities, as the server last told of them. They are filed by the rows that features bring. */
export class FunnyManager {
  allList: FunnyVo[] = [];
  allDict: Record<number, FunnyVo | undefined> = {};
  /** Exchanges of which the player doesn't want to hear, by their bags. */
  readonly hookInfo: Record<number, number | undefined> = {};
  /** What the wheel for every twelfth recharge shows. */
  oneTwelfthData: OneTwelfthData | null = null;
  readonly freeGiftInfo: FreeGiftInfo = { onlineTime: 0, firstTime: 0 };

  // Counters of single activities
  readonly numericalDict: Record<string, number | undefined> = {};
  goldBeanNum = 0;
  goldBeanCount = 0;
  totalGold = 0;
  rozErLuckItemNum = 0;

  /** What there was before the last delivery. Popups that were opened with a record still have the same one afterwards. */
  private former: FunnyManager['allDict'] = {};
  private readonly rows = contributions('activities');
  private readonly rowsByType = new Map<number, Activity[]>();
  /** The records that have settled since the last frame. */
  private readonly settled = new Set<FunnyVo['id']>();
  /** How those that hang on goods stood when they were told of last. */
  private readonly goodsStates = new WeakMap<FunnyVo, string>();

  constructor() {
    for (const row of this.rows) {
      this.rowsByType.set(row.type, [...(this.rowsByType.get(row.type) ?? []), row]);
      if (row.slot) this.members[row.slot] = null;
      if (row.draw) this.members[row.draw.data] = new DrawData(row, row.draw);
    }
    this.clear();
    for (const add of contributions('funny'))
      Object.defineProperties(this, Object.getOwnPropertyDescriptors(add()));
  }

  init(): void {
    for (const event of new Set(this.rows.flatMap(({ settleOn = [] }) => settleOn)))
      DispatcherManager.addListener(event, () => this.settleAfter(event), this);
  }

  /** Forgets all activities for a new delivery. What stands alone in a slot stays, and so does what is the player's. */
  clear(): void {
    this.allList = [];
    this.former = this.allDict;
    this.allDict = {};
    this.members.funnyList = [];
    for (const { list = [], table, lists } of this.rows) {
      for (const name of [list].flat()) this.members[name] = [];
      if (table) this.members[table] = {};
      if (lists) this.members[lists] = {};
    }
  }

  /** Takes the definition of an activity, a new one or that of a known one. */
  take(fields: ActivityRecord): void {
    const record = this.findFunnyVoById(fields.id) ?? this.former[fields.id] ?? new FunnyVo();
    const { bagList } = record;
    ObjectUtil.oto(fields, record);
    record.updateData(bagList);
    record.sortBagList();
    this.addFunnyVoData(record);
  }

  addFunnyVoData(record: FunnyVo): void {
    const row = this.rowOf(record);
    if (this.allDict[record.id] !== record) {
      this.allDict[record.id] = record;
      this.allList.push(record);
    }
    if (!row) return;
    const { slot, list = [], table, lists, key = ({ type }) => type } = row;
    if (slot) this.members[slot] = record;
    for (const name of [list].flat()) join(this.members[name] as FunnyVo[], record);
    if (table) (this.members[table] as Record<string, FunnyVo>)[key(record)] = record;
    if (lists) {
      const byKey = this.members[lists] as Record<string, FunnyVo[]>;
      byKey[key(record)] ??= [];
      join(byKey[key(record)], record);
    }
    row.settle?.(record);
  }

  /** Takes what has changed for the player, and tells the game. */
  progress(changes: ActivityProgress): void {
    for (const [id, { bags = {}, actData, ...fields }] of Object.entries(changes)) {
      const record = this.findFunnyVoById(id);
      if (!record) continue;
      ObjectUtil.oto(fields, record);
      ObjectUtil.oto(actData, record.actData);
      for (const bag of record.bagList) ObjectUtil.oto(bags[bag.id], bag);
      this.rowOf(record)?.settle?.(record);
    }
    DispatcherManager.dispatch(GEvent.FUNNY_USER_UPDATE, Object.keys(changes).map(Number));
  }

  private settleAfter(event: string): void {
    const settled = this.allList.filter((record) => {
      const row = this.rowOf(record);
      if (!row?.settleOn?.includes(event)) return false;
      row.settle?.(record);
      return event !== GEvent.GOODS_UPDATE || this.hasOtherGoods(record, row);
    });
    for (const { id } of settled) this.settled.add(id);
    if (settled.length) App.enterFrame.addDelay(this);
  }

  /** Fights bring goods every second, and hardly ever such as an activity takes. */
  private hasOtherGoods(record: FunnyVo, { price }: Activity): boolean {
    const held = record.bagList.map((bag) => {
      const cost = price?.(bag);
      const goods = cost && 'goods' in cost ? cost.goods : undefined;
      return [bag.status, ...amountsOf(goods).map(({ tid }) => heldCount(tid))];
    });
    const state = JSON.stringify([this.isRecordLit(record), held]);
    const isNews = this.goodsStates.get(record) !== state;
    this.goodsStates.set(record, state);
    return isNews;
  }

  /** A burst of messages settles the same records again and again; every bar hears of it once, on the next frame. */
  $delayExecute(): void {
    const ids = [...this.settled];
    this.settled.clear();
    DispatcherManager.dispatch(GEvent.FUNNY_USER_UPDATE, ids);
  }

  // By the rows

  /** The row of a record. One that names the record's group comes before one for all of its type. */
  rowOf(record: FunnyVo): Activity | undefined {
    const rows = (this.rowsByType.get(record.type) ?? []).filter((row) => isOf(row, record));
    return rows.find(({ group }) => group !== undefined) ?? rows[0];
  }

  /** Whether all that it has is for what was recharged. */
  isInMoney(record: FunnyVo): boolean {
    const { inMoney } = this.rowOf(record) ?? {};
    return typeof inMoney === 'function' ? inMoney(record) : !!inMoney;
  }

  /** The records of a kind that are on show now. */
  running(row: Activity): FunnyVo[] {
    return this.allList.filter((record) => isOf(row, record) && record.isExist);
  }

  /** Whether something of a kind waits for the player. */
  isLit(row: Activity): boolean {
    return this.running(row).some((record) => this.isRecordLit(record));
  }

  isRecordLit(record: FunnyVo): boolean {
    const row = this.rowOf(record);
    return record.hasReceiveBag || !!row?.dot?.(record) || !!(row?.draw && mayDraw(row.draw, record));
  }

  /** The same for the pages of a group. Some activities that bear its number, too, have a way of their own. */
  isGroupLit(group: number): boolean {
    const pages = this.members.funnyList as FunnyVo[];
    return pages.some((record) => Number(record.p3) === group && record.isExist && this.isRecordLit(record));
  }

  /** The player's state in the draws of a type. */
  drawsOf(type: number): DrawData | undefined {
    const row = this.rowsByType.get(type)?.find(({ draw }) => draw);
    return row?.draw && (this.members[row.draw.data] as DrawData);
  }

  // By type, group and id

  findFunnyVoById(id: number | string): FunnyVo | undefined {
    return this.allDict[Number(id)];
  }

  getFunnyListType(type: number): FunnyVo[] {
    return this.allList.filter((record) => record.type === type);
  }

  getFunnyDataByType(type: number): FunnyVo | undefined {
    return this.allList.find((record) => record.type === type);
  }

  getFunnyP3Type(group: number, type: number): FunnyVo | undefined {
    return this.getFunnyListType(type).find(({ p3 }) => Number(p3 ?? 0) === group);
  }

  getaddFunnyList(group: number): FunnyVo[] {
    return this.allList.filter(({ p3 }) => Number(p3) === group);
  }

  /** Of a kind whose activities take turns by the day, the one of today. */
  getToDayFunnyListVo(type: number): FunnyVo | undefined {
    const today = DateUtil.curDateZero();
    const records = this.members[DAILY[type] ?? ''] as FunnyVo[] | undefined;
    return records?.find(({ startTime, endTime }) => startTime <= today && endTime >= today);
  }

  /** The goods that an activity's shop takes, with how many the player has. */
  getFunnyGoods(type: number): GoodsInfo | undefined {
    const record = this.getFunnyDataByType(type);
    const bag = record?.bagList[0];
    const price = bag && this.rowOf(record)?.price?.(bag);
    const [amount] = price && 'goods' in price ? amountsOf(price.goods) : [];
    return amount && goodsOf(amount.tid, heldCount(amount.tid));
  }

  /** Whether activities are hidden altogether. */
  hideAll(): boolean {
    return isReduced();
  }

  /** Whether the player has switched off the reminder of an exchange. */
  getHook(bag: number): boolean {
    return !!this.hookInfo[bag];
  }

  /** The members that rows name. */
  private get members(): Record<string, unknown> {
    return this as unknown as Record<string, unknown>;
  }
}

/** A record that comes again stands there once. */
function join(records: FunnyVo[], record: FunnyVo): void {
  if (!records.includes(record)) records.push(record);
}
