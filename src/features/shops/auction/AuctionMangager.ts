import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { isopen } from '#core/gates/switches';
import { ConfigConst } from '#core/tables/ConfigConst';
import { AuctionMsgProxy } from './AuctionMsgProxy.ts';
import { type Hours, hoursOf, stateAt, windowsOf } from './hours.ts';
import { type Lot, MarketOp, type Sellable, VenDueVo, WAR } from './records.ts';

const AUCTIONS = 1084;

/** The auctions of the families, and the market between players. */
export class AuctionMangager {
  /** The lots by the kinds of auctions. */
  auctionData: Record<number, Lot[] | undefined> = {};
  /** Whether the player may bid in the auction that is on. */
  canJoin = 0;
  readonly vendueVo = new VenDueVo();

  init(): void {
    AuctionMsgProxy.sendVendueData(MarketOp.LIST, 1, 1, { v: 0, n: 1, q: 0, s: 0, r: 0 });
  }

  // Auctions

  checkAuctionOpen(kind: number): boolean {
    return isopen(AUCTIONS) && this.checkAuctionStart(kind) > 0 && App.family.info.isJoin;
  }

  /** The number of the window that is open, counted from 1; 0 for none. */
  checkAuctionStart(kind: number): number {
    const { number, left } = this.stateOf(kind);
    // Whoever asks is asked again when it opens or closes.
    App.clock.hasCome(App.clock.serverSecond + left);
    return number;
  }

  /** Seconds of the day. */
  getStartTime(kind: number): readonly number[] | undefined {
    return this.getConfig(ConfigConst.AUCTION_OPEN_TIME)[kind];
  }

  getEndTime(kind: number): readonly number[] | undefined {
    return this.getConfig(ConfigConst.AUCTION_END_TIME)[kind];
  }

  getConfig(name: 'AUCTION_OPEN_TIME' | 'AUCTION_END_TIME'): Hours {
    return hoursOf(App.config.getDataByName(name) ?? []);
  }

  /** Whether an auction is on, and how many seconds that lasts. */
  stateOf(kind: number) {
    return stateAt(windowsOf(this.getStartTime(kind), this.getEndTime(kind)), App.clock.todaySecond);
  }

  addAuctionData(kind: number, lots: readonly Lot[]): void {
    this.auctionData[kind] = [...lots];
  }

  getWarAuctionData(): Lot[] {
    return this.auctionData[WAR] ?? [];
  }

  // The market

  get vendueMinVip(): number {
    return App.config.getDataByName(ConfigConst.VENDUE_CONFIG)?.[0] ?? 0;
  }

  get vendueCrossMinVip(): number {
    return App.config.getDataByName(ConfigConst.VENDUE_CONFIG)?.[1] ?? 0;
  }

  /** Whether the player has a hand in the market: as a seller, or with the highest bid. */
  get isShowVenDue(): boolean {
    const own = String(App.playerVo.uid);
    return Object.values(this.vendueVo.auctiondict).some(
      ({ curruser, selleruid }) => String(curruser) === own || String(selleruid) === own,
    );
  }

  /** What the player can sell: all of it, gear (1) or fairy items (2). */
  getVendueBagListByType(type = 0): Sellable[] {
    const { yj, jpe } = this.vendueVo;
    return { 0: [...yj, ...jpe], 1: jpe, 2: yj }[type] ?? [];
  }

  /** The better goods first. */
  vendueGoodsSort(a: { tid: number }, b: { tid: number }): number {
    const [one, other] = [a, b].map(({ tid }) => TemplateManager.getGoodsTempsById(tid));
    return (other?.qua ?? 0) - (one?.qua ?? 0) || (Number(other?.p2) || 0) - (Number(one?.p2) || 0);
  }
}
