/*
 * Describes the three seasonal draws and the activities that carry the prizes of their rankings.
 * Each draw names the field its data stands in, the event that tells of changes, its ticket and
 * price, and its ladder of rewards. The ranking activities stand apart, with types and lists of
 * their own, and `rankingsOf` ties them to a draw by its type. The rank frame reads that table to
 * decide on its tabs.
 */
import type { Activity } from '#activities/Activity';
import type { DrawData } from '#activities/draws/DrawData';
import type { DrawRanking } from '#activities/draws/DrawRankView';
import type { DrawRules } from '#activities/draws/DrawRules';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';

/**
 * The names must match the strings in `data` and `list` below, since those say where the records
 * stand.
 */
declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    treasureData: DrawData;
    treasureDataNew: DrawData;
    xianYuData: DrawData;
    /** What the places of their rankings bring: of players, and of servers. */
    yuanBaoPersonalRank: FunnyVo[];
    yuanBaoAreaRank: FunnyVo[];
    xianYuPersonalRank: FunnyVo[];
    xianYuAreaRank: FunnyVo[];
    /**
     * Supplied by feature.ts, which returns the lists of the same name.
     */
    getYuanBaoPersonalRankFunny(): FunnyVo[];
    getYuanBaoAreaRankFunny(): FunnyVo[];
    getXianYuPersonalRankFunny(): FunnyVo[];
    getXianYuAreaRankFunny(): FunnyVo[];
  }
}

/**
 * Makes the draw rules a must. A ranking may be missing among them, as it is for the mill.
 */
type Draw = Activity & { draw: DrawRules };

/**
 * For draws paid in points. Spring is paid in jade and has no `lack` text of its own, so it writes
 * its price out.
 */
const gold = (price: number) => ({ tid: StaticData.TID_POINT_ID, price, lack: 'public017' as const });

/** The trail of autumn: a deer follows it from leaf to leaf. */
export const autumn = {
  type: 20065,
  list: 'funnyList',
  // Loaded on demand. The page itself imports this module for its row, so a plain import here
  // would close a circle. The ladder's `preview` of 62 is the first half of the keys in
  // content.ts: the reward at 50 points is found under 62_50.
  page: () => import('./FunnyTreasureView.ts'),
  draw: {
    data: 'treasureData',
    event: GEvent.YUANBAO_INFO_UPDATE,
    ticket: StaticData.TID_304201601,
    money: gold(70),
    records: { own: 'DialPeopleMsg6', others: 'DialServerMsg6' },
    ladder: { kind: 17, needs: ConfigConst.TREASURE_STAGE_REWARD_SKY, preview: 62 },
    rank: RankType.yuanbao_personal_rank,
  },
} satisfies Draw;

/** The tree of spring: a crane flies from branch to branch. */
export const spring = {
  type: 20062,
  list: 'funnyList',
  // As above, with 61 as the first half of the reward keys. `kind` is what a claim sends to the
  // server, and differs from draw to draw.
  page: () => import('./XianYuView.ts'),
  draw: {
    data: 'xianYuData',
    event: GEvent.XIANYU_INFO_UPDATE,
    ticket: StaticData.TID_303901601,
    money: { tid: StaticData.TID_JADE_ID, price: 30 },
    records: { own: 'DialPeopleMsg5', others: 'DialServerMsg5' },
    ladder: { kind: 16, needs: ConfigConst.TREASURE_STAGE_REWARD_THREE, preview: 61 },
    rank: RankType.xianyu_personal_rank,
  },
} satisfies Draw;

/** The water mill, which an ox helps along. */
export const mill = {
  type: 20026,
  list: 'funnyList',
  // This page has no ranking button, and the draw has neither a `rank` nor an entry in
  // `rankingsOf`.
  page: () => import('./FunnyTreasureViewNew.ts'),
  draw: {
    data: 'treasureDataNew',
    event: GEvent.TREASURE_INFO_UPDATE,
    ticket: StaticData.TID_GOODS_13,
    money: gold(60),
    records: { own: 'DialPeopleMsg3', others: 'DialServerMsg3' },
    ladder: { kind: 102, needs: ConfigConst.TREASURE_STAGE_REWARD, preview: 102 },
  },
} satisfies Draw;

/**
 * These four have no page and no draw. They are there for their lists, whose first record gives
 * the prizes of a ranking.
 */
export const autumnPlayers: Activity = { type: 20066, list: 'yuanBaoPersonalRank' };
export const autumnAreas: Activity = { type: 20067, list: 'yuanBaoAreaRank' };
export const springPlayers: Activity = { type: 20063, list: 'xianYuPersonalRank' };
export const springAreas: Activity = { type: 20064, list: 'xianYuAreaRank' };

/** The rankings of draws that have them, by the draw's type: of players, and of servers. */
export const rankingsOf: Record<number, readonly DrawRanking[] | undefined> = {
  [autumn.type]: [
    {
      rank: RankType.yuanbao_personal_rank,
      limit: autumnPlayers.type,
      // A function, so the list is read when a ranking is shown and not when this module loads.
      // With an empty list it gives undefined.
      prizes: () => App.funny.getYuanBaoPersonalRankFunny()[0],
    },
    {
      rank: RankType.yuanbao_area_rank,
      limit: autumnAreas.type,
      areas: true,
      // The rank frame calls this to decide on its tabs: without a record here, the whole row of
      // tabs is hidden.
      prizes: () => App.funny.getYuanBaoAreaRankFunny()[0],
    },
  ],
  [spring.type]: [
    {
      rank: RankType.xianyu_personal_rank,
      limit: springPlayers.type,
      // `limit` above takes its type from the same activity whose list is read here; the two
      // belong together.
      prizes: () => App.funny.getXianYuPersonalRankFunny()[0],
    },
    {
      rank: RankType.xianyu_area_rank,
      limit: springAreas.type,
      areas: true,
      // Decides on the tabs of spring in the same way.
      prizes: () => App.funny.getXianYuAreaRankFunny()[0],
    },
  ],
  // The pond of luck
  20038: [{ rank: RankType.lucky_turntable_rank, limit: 20038 }],
};
