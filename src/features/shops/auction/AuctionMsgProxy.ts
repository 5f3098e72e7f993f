import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { Lot, MarketFilter, Sellable, VenDueVo } from './records.ts';

const { AuctionMsgProxy: In } = Incoming;
const { AuctionMsgProxy: Out } = Outgoing;

/** Lots by the kinds of auctions, and whether the player may bid. */
type LotsMessage = Record<number, readonly Lot[]> & { join?: number };

/** Some of the goods that can be sold. The first message of a list says so, and the last one. */
interface BagMessage {
  start?: unknown;
  yj?: Sellable[];
  jpe?: Sellable[];
  end?: unknown;
}

const WHOLE = /^\d+$/;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.vendueBagUpdate]: BagMessage;
    [In.auctionUpdateData]: LotsMessage;
    [In.vendueUpdate]: Partial<VenDueVo>;
    [In.vendueSaleUpdate]: Partial<VenDueVo>;
    [In.vendueCode2]: { op: number; id: number | string; curruser?: number | string; currprice?: number };
  }
}

export class AuctionMsgProxy extends MessageProxy {
  /** So many frames the bag waits for the rest of its list. */
  private readonly _dispatchTime = 120;
  private _curTime = 0;

  protected override addEvent(): void {
    this.hear(In.auctionUpdateData, this.__lotsHandler);
    this.hear<Partial<VenDueVo>>(In.vendueUpdate, (body) => {
      App.auction.vendueVo.auctiondict = {};
      this.take(body, GEvent.VENDUE_UPDATE);
    });
    this.hear<Partial<VenDueVo>>(In.vendueSaleUpdate, (body) => {
      App.auction.vendueVo.saledict = {};
      this.take(body, GEvent.VENDUE_SALE_UPDATE);
    });
    this.hear(In.vendueBagUpdate, this.__bagHandler);
    this.hear<{ op: number }>(In.vendueCode2, (body) => {
      const event = { 3: GEvent.VENDUE_CODE_2, 4: GEvent.VENDUE_BUY }[body.op];
      if (event) DispatcherManager.dispatch(event, body);
    });
  }

  private __lotsHandler({ join, ...lots }: LotsMessage): void {
    for (const [kind, list] of Object.entries(lots))
      if (WHOLE.test(kind)) App.auction.addAuctionData(Number(kind), list);
    if (join !== undefined && join !== null) App.auction.canJoin = join;
    DispatcherManager.dispatch(GEvent.AUCTION_UPDATE_DATA);
  }

  private take(body: Partial<VenDueVo>, event: string): void {
    this.oto(body, App.auction.vendueVo);
    DispatcherManager.dispatch(event);
  }

  private __bagHandler({ start, yj = [], jpe = [], end }: BagMessage): void {
    const { vendueVo } = App.auction;
    if (start) {
      Object.assign(vendueVo, { yj: [], jpe: [] });
      App.enterFrame.registeEnterFrame(this.waitForRest, this);
    }
    vendueVo.yj.push(...yj);
    vendueVo.jpe.push(...jpe);
    if (end) this.endBag();
  }

  /** What has come by then is shown without the rest. */
  private waitForRest(): void {
    if (++this._curTime >= this._dispatchTime) this.endBag();
  }

  private endBag(): void {
    this._curTime = 0;
    App.enterFrame.unRegisteEnterFrame(this.waitForRest, this);
    DispatcherManager.dispatch(GEvent.VENDUE_BAG_UPDATE);
  }

  /** 1 bids for a lot. */
  static sendAuctionRequst(op: 1, price: number, lot: number): void {
    App.socket.sendArgs(Out.sendAuctionRequst, op, price, null, lot);
  }

  /** Asks for what `Wanted` names. */
  static readonly sendAuctionData = request<[what: number]>(Out.sendAuctionData);

  /**
   * What `MarketOp` names: with the goods and a price, and for a list with its filter, for goods to sell with the price
   * at which they can be had at once.
   */
  static readonly sendVendueData = request<
    [op: number, goods: number, price?: number, more?: MarketFilter | number]
  >(Out.sendVendueData);
}
