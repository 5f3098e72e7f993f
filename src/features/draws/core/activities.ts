/*
 * Describes the lucky draw as data: its page, its costs, its records, its ladder and its ranking.
 * `LuckyDrawView` hands this row to `DrawPage`, so a change here alters the draw without touching
 * the view.
 */
import type { Activity } from '#activities/Activity';
import type { DrawData } from '#activities/draws/DrawData';
import type { DrawRules } from '#activities/draws/DrawRules';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    luckyDrawData: DrawData;
  }
}

/** The pond of luck: a koi swims from leaf to leaf. */
export const luckyDraw = {
  type: 20038,
  list: 'funnyList',
  // Loads the view on demand. A static import would make a circle, as the view imports `luckyDraw`
  // from here.
  page: () => import('./LuckyDrawView.ts'),
  draw: {
    data: 'luckyDrawData',
    event: GEvent.TREASURE_INFO_UPDATE,
    ticket: StaticData.TID_GOODS_19,
    money: { tid: StaticData.TID_POINT_ID, price: 150, lack: 'public017' },
    records: { own: 'LuckyDrawFrame', others: 'DialServerMsg1' },
    ladder: { kind: 104, needs: ConfigConst.TREASURE_STAGE_REWARD_LUCKY, preview: 56 },
    rank: RankType.lucky_turntable_rank,
  },
} satisfies Activity & { draw: DrawRules };
