/*
 * Sends claims and draws for the dish, and turns three server messages into pool state and events.
 * Both update messages run through one walk over the pools, which finds each state in
 * App.wealthDish, and they dispatch their event only after the walk, so listeners read every pool
 * of a message at once. Ten prizes aren't kept in that state: they go on as an event or as cards.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { CardDrawEffect } from '#widgets/prizes/CardDrawEffect';
import type { DishNotice, DishPrize, WealthDishVO } from './WealthDishManager.ts';

const In = Incoming.WealthDishMsgProxy;
const Out = Outgoing.WealthDishMsgProxy;

/** Ten prizes by their places. */
export type TenPrizes = Record<number, DishPrize>;

/** So many notices stand there at a time. */
const NOTICES = 10;

/** Raised when ten prizes have come, also where nothing else tells of the draw. */
export const TEN_CAME = 'wealthTenCame';

/**
 * A place whose tid is 0 yields nothing, so the list can be shorter than the record. With {1:
 * {tid: 5, count: 2}, 2: {tid: 0, count: 0}} only "5,2" reaches goodsList.
 */
export const prizesOf = (prizes: TenPrizes): GoodsInfo[] =>
  Object.values(prizes).flatMap(({ tid, count }) => (tid ? goodsList(`${tid},${count}`) : []));

declare module '#core/net/bodies' {
  interface Bodies {
    [In.wealthDishUpdate]: Record<string, Partial<WealthDishVO> | null>;
    [In.wealthDishNoticeUpdate]: Record<string, DishNotice[] | Partial<WealthDishVO> | null>;
    [In.wealthTenPreview]: TenPrizes;
  }
}

export class WealthDishMsgProxy extends MessageProxy {
  /** Claims the next reward for points in a pool. */
  static getStageAward(pool: number): void {
    App.socket.sendArgs(Out.getStageAward, pool);
  }

  static sendDraw(pool: number, way: number, count: number): void {
    App.socket.sendArgs(Out.message31045, pool, way, count);
  }

  protected override addEvent(): void {
    this.hear(In.wealthDishUpdate, (pools: Record<string, Partial<WealthDishVO> | null>) => {
      this.eachPool(pools, (state, news) => this.oto(news, state));
      DispatcherManager.dispatch(GEvent.WEALTH_DISH_UPDATE);
    });
    this.hear(
      In.wealthDishNoticeUpdate,
      (pools: Record<string, DishNotice[] | Partial<WealthDishVO> | null>) => {
        // An array holds notices alone; anything else holds fields of the state and is handled as
        // in the update above.
        this.eachPool(pools, (state, news) => {
          if (Array.isArray(news))
            state.notices = [...news, ...lastOf(state.notices, NOTICES - news.length)].slice(0, NOTICES);
          else this.oto(news, state);
        });
        DispatcherManager.dispatch(GEvent.WEALTH_DISH_NOTICE_UPDATE);
      },
    );
    this.hear(In.wealthTenPreview, (ten: TenPrizes) => {
      // Who isn't at the dish has it in the bag already.
      if (!App.ui.hasUI(UIConst.WEALTH_DISH)) return;
      if (App.wealthDish.skipTenEffect) DispatcherManager.dispatch(GEvent.WEALTH_TEN_PREVIEW, ten);
      else new CardDrawEffect(prizesOf(ten)).show();
      // Comes after either branch, so a listener needn't know whether cards are shown. Without the
      // dish on screen the early return skips this too.
      DispatcherManager.dispatch(TEN_CAME);
    });
  }

  /**
   * Keys arrive as strings and are parsed to find the state. An unknown pool or null news is
   * passed over and leaves hasInfo as it was; an empty array still counts as news.
   */
  private eachPool<News>(
    pools: Record<string, News | null>,
    take: (state: WealthDishVO, news: News) => void,
  ): void {
    for (const [pool, news] of Object.entries(pools)) {
      const state = App.wealthDish.getWealthdishVO(Number.parseInt(pool, 10));
      if (!state || !news) continue;
      take(state, news);
      state.hasInfo = true;
    }
  }
}

/**
 * The test for zero is needed because slice(-0) would return the whole list. A negative count, as
 * when twelve notices come at once, gives an empty list too.
 */
const lastOf = <Item>(list: readonly Item[], count: number): Item[] => (count > 0 ? list.slice(-count) : []);
