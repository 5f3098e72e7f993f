import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { heldCount } from '#core/goods/held';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';

/** A message as it came: counters by keys that end in ids. */
type Counters = Record<string, number | undefined>;

/** The player's eggs, as the server last told of them. */
export interface GoldEggs {
  goldEggsmash: Counters;
  goldEggScore: number;
  goldEggShell: number;
  goldEggBagBuyCount: Counters;
  /** Floors of the treasury that lie behind the player. */
  goldeggsTeasuryLayer: number;
  goldeggsTeasuryBuyCount: Counters;
  /** What was last asked for there. */
  goldeggsTeasuryId: number;
}

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    goldEggsVo: FunnyVo | null;
    goldEggsAwardVo: FunnyVo | null;
    goldEggsBagVo: FunnyVo | null;
    goldEggsTeasuryVo: FunnyVo | null;
    goldEggsHammerVo: FunnyVo | null;
    goldeggsvo: GoldEggs;
  }
}

export const freshEggs = (): GoldEggs => ({
  goldEggsmash: {},
  goldEggScore: 0,
  goldEggShell: 0,
  goldEggBagBuyCount: {},
  goldeggsTeasuryLayer: 0,
  goldeggsTeasuryBuyCount: {},
  goldeggsTeasuryId: 0,
});

/** Eggs of three metals in a nest, each with a hammer of its own. */
export const goldEggs: Activity = { type: 20159, slot: 'goldEggsVo' };
/** Rewards for so many blows. */
export const eggAwards: Activity = { type: 31522, slot: 'goldEggsAwardVo' };
/** Packs with hammers. */
export const eggPacks: Activity = {
  type: 20162,
  slot: 'goldEggsBagVo',
  price: ({ conditionList: [condition] }) => ({ money: condition.value }),
  worth: ({ conditionList: [condition] }) => condition.p1,
};
/** A tower of treasures for the shells. */
export const eggTreasury: Activity = { type: 20163, slot: 'goldEggsTeasuryVo' };
/** What brings hammers without money. */
export const eggHammers: Activity = { type: 31523, slot: 'goldEggsHammerVo' };

export const kindOf = ({ conditionList }: FunnyBagData): number => conditionList[0]?.value ?? 0;
export const hammerOf = ({ conditionList }: FunnyBagData): number => conditionList[0]?.p1 ?? 0;

const hasCome = () =>
  DateUtil.getDayNumber2() >= StaticData.GOLD_EGGS_OPEN_DAY &&
  standing.chapter() >= StaticData.GOLD_EGGS_CHAPTER;

export function shellEggRedPoint(): boolean {
  const { goldEggsVo } = App.funny;
  return (
    !!goldEggsVo?.isProcessing && hasCome() && goldEggsVo.bagList.some((bag) => heldCount(hammerOf(bag)) > 0)
  );
}

// The treasury: each floor has some goods, and a great prize for whoever has bought all of them.

export const boughtOf = ({ id }: FunnyBagData): number =>
  Number(App.funny.goldeggsvo.goldeggsTeasuryBuyCount[`goldEggTreasureGetCount_${id}`]) || 0;
export const leftOf = (bag: FunnyBagData): number => (bag.conditionList[0].p2 ?? 0) - boughtOf(bag);
export const shellsFor = ({ conditionList }: FunnyBagData): number => conditionList[0].p3 ?? 0;

const STALL = 1;

export interface Floor {
  stall: FunnyBagData[];
  big: FunnyBagData | undefined;
  /** The great prize can be taken. */
  isGet: boolean;
}

export function floorOf(treasury: FunnyVo | null): Floor {
  const floor = App.funny.goldeggsvo.goldeggsTeasuryLayer + 1;
  const bags = (treasury?.bagList ?? []).filter((bag) => kindOf(bag) === floor);
  const stall = bags.filter(({ conditionList }) => conditionList[0].p1 === STALL);
  const big = bags.findLast((bag) => !stall.includes(bag));
  return { stall, big, isGet: !!big && leftOf(big) > 0 && stall.every((bag) => leftOf(bag) <= 0) };
}

/** The floors above the player's, from the top on, each with its great prize. */
export function floorsAhead(treasury: FunnyVo): { floor: number; big: FunnyBagData }[] {
  const bags = treasury.bagList.filter(({ conditionList }) => conditionList[0].p1 !== STALL);
  return bags
    .map((big) => ({ floor: kindOf(big), big }))
    .filter(({ floor }) => floor > App.funny.goldeggsvo.goldeggsTeasuryLayer + 1)
    .reverse();
}

export function eggShopRedPoint(): boolean {
  const { goldEggsTeasuryVo: treasury, goldeggsvo } = App.funny;
  if (!treasury?.isProcessing || !hasCome()) return false;
  const { stall, isGet } = floorOf(treasury);
  return isGet || stall.some((bag) => leftOf(bag) > 0 && goldeggsvo.goldEggShell >= shellsFor(bag));
}

/** How far the player is with the rewards for blows on eggs of a kind. */
export function awardOf(kind: number) {
  const { goldEggsVo, goldEggsAwardVo, goldeggsvo } = App.funny;
  const bags = (goldEggsAwardVo?.bagList ?? []).filter((bag) => kindOf(bag) === kind);
  const open = bags.find(({ haveGet }) => !haveGet);
  const shown = open ?? bags.find(({ conditionList }) => conditionList[0].p1 === AWARDS);
  const smashed = Number(goldeggsvo.goldEggsmash[`goldEggHammer_${goldEggsVo?.id}_${kind}`]) || 0;
  const need = shown?.conditionList[0].p2 ?? 0;
  return { bag: shown, isCome: !!open, need, smashed, isReached: !!shown && smashed >= need };
}

/** So many rewards has each kind; the last one stands for all once they are claimed. */
export const AWARDS = 10;

export const isAwardWaiting = (): boolean =>
  (App.funny.goldEggsVo?.bagList ?? []).some((bag) => {
    const { isCome, isReached } = awardOf(kindOf(bag));
    return isCome && isReached;
  });
