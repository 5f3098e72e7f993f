import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import type { RankKey } from '#core/ranks/records';
import { RankType } from '#core/tables/RankType';

/** A race: whoever has spent most of some goods stands highest, and everybody has rewards along the way. */
export interface Race {
  rank: RankKey;
  /** Names its goods, its title and its time. */
  record: () => FunnyVo | null | undefined;
  /** Under whose id its ranking stands. */
  ranked?: () => FunnyVo | null | undefined;
  /** The rewards along the way, in their order. */
  stages: () => readonly FunnyBagData[];
  /** Where the records of a race say it in fields of their own: how far the player is, what a reward needs, and who has it. */
  have?: () => number;
  needOf?: (bag: FunnyBagData) => number;
  isTaken?: (bag: FunnyBagData) => boolean;
  claim: (bag: number) => void;
  /** What a place brings, where the ranking itself doesn't say. */
  prize?: (place: number) => readonly GoodsInfo[] | undefined;
}

const goodsOf = (rewards: readonly { tid: number; count: number }[] = []): GoodsInfo[] =>
  rewards.map(({ tid, count }) => Object.assign(GObj.create(GoodsInfo), { tid, count }));

const today = () => App.player.week;

export const cloudRace: Race = {
  rank: RankType.cross_fly_rank,
  record: () => App.funny.findCurrSoaringFunny(),
  stages: () => App.funny.findCurrSoaringFunny()?.bagList ?? [],
  claim: FunnyMsgProxy.sendReceiveReward,
};

export const dayRace: Race = {
  rank: RankType.cross_fly_2_rank,
  record: () => App.funny.newFeiSheng,
  ranked: () => App.funny.newFeiShengReward,
  // Each day has its own.
  stages: () =>
    (App.funny.newFeiShengReward?.bagList ?? []).filter(
      ({ conditionList: [first] }) => first?.value === today(),
    ),
  needOf: ({ conditionList: [first], totalFinish }) => first?.p1 ?? totalFinish,
  claim: FunnyMsgProxy.sendReceiveReward,
  prize: (place) => goodsOf(App.rank.getRankData(today(), place)),
};

/** The great race, and on other days that of the day. */
export const presentRace = (): Race => (App.funny.hasSoaringGift ? cloudRace : dayRace);

export const secondRace: Race = {
  rank: RankType.SOARING_RANK_TWO,
  record: () => App.funny.soaringTwoVo,
  stages: () => App.funny.soaringTwoRewVo?.bagList ?? [],
  have: () => Number(App.funny.soaringTwoRewVo?.p1) || 0,
  isTaken: ({ haveGet }) => haveGet > 0,
  claim: FunnyMsgProxy.sendbuySoaringReward,
  prize: (place) => App.funny.getSoaringTwoData(place)?.getGoods(),
};

export interface Stage {
  bag: FunnyBagData;
  have: number;
  need: number;
  isReached: boolean;
  isTaken: boolean;
}

/** The first reward that wasn't taken; after all of them the last one. */
export function stageOf(race: Race): Stage | undefined {
  const { isTaken = ({ status }) => status === BagStatus.DONE, needOf } = race;
  const bags = race.stages();
  const open = bags.find((bag) => !isTaken(bag));
  const bag = open ?? bags.at(-1);
  if (!bag) return undefined;
  const have = race.have?.() ?? bag.haveFinish;
  const need = needOf?.(bag) ?? bag.totalFinish;
  return { bag, have, need, isReached: !!open && have >= need, isTaken: !open };
}

export const isStageDue = (race: Race): boolean => !!stageOf(race)?.isReached;

/** What a place brings, by the race or by its ranking. */
export function prizesOf(race: Race, place: number): readonly GoodsInfo[] {
  if (race.prize) return race.prize(place) ?? [];
  const standing = App.rank.getGeneralRankByType(race.rank, race.record()?.id);
  return goodsOf(standing?.rank.find(({ rank }) => rank === place)?.award);
}
