/*
 * Tells, for a goods id, where a player can get it. Each value holds one or more places joined by
 * `|`; a place is its words and, after a comma, the view to open, sometimes with a further
 * argument. The strings shared by several goods stand above the table, and so do the ways borrowed
 * from the tasks. A place without a comma, as for gold, is only words.
 */
import { ANY_BOSS } from '#content/outputs';
import { StaticData as Known } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { way } from '#core/tasks/sample/ways';

/**
 * Other code can name the same place through this export.
 */
export const supplies = 'Supplies,PropsShopView';
const backyard = 'Backyard,BlackShopView';
/**
 * The part after the comma comes from `way`, so a change there reaches both goods of the family.
 */
const family = `Tasks and gifts of the family,${way.family}`;

/** Where general goods and the money of shops come from, in the notation of `outsrc`, beside what foes of the road leave. */
export const sources: Record<number, string> = {
  [Known.TID_GOLD_ID]: 'Chapters and their bosses',
  101301601: backyard,
  101501601: family,
  [Known.TID_GOODS_104001601]: family,
  [Known.TID_GOODS_22]: 'Couple arena,CpArenaView',
  [Known.GOLD_BEAN]: 'Beans for today,GoldBeanTaskView',
  [Known.TIPS_GOODS_102401601]: `Festivals,${UIConst.ACTIVITY_ENTRY}`,
  [Known.TID_GOODS_16]: `Sharing the game,${way.sharing}|${backyard}`,
  [Known.TID_GOODS_18]: 'Goals of the first days,GoalView',
  [Known.TID_GOODS_20]: backyard,
  [Known.TIPS_GOODS_301901603]: backyard,
  [Known.TIPS_GOODS_302501601]: `Material trials,MaterialFrame|${backyard}`,
  [Known.TIPS_GOODS_302502601]: backyard,
  301901619: `Martial tower,WushenTowerFrame|${backyard}`,

  [Known.TID_FASHION_ID]: supplies,
  [Known.TID_MOUNT]: supplies,

  [Known.TID_HORN_ID]: supplies,
  [Known.TID_GOODS_13]: supplies,
  [Known.TID_GOODS_19]: backyard,
  [Known.KILL_BOSS_TOKEN]: 'Some each day at the palace,PalaceBossFrame',
  [Known.SACRIFICIAL_COINS]: 'Offerings of the family,FamilyOfferFrame',
  [Known.TID_CLOCK_29]: ANY_BOSS,
  [Known.GUI_XU_LUCK_COST]: ANY_BOSS,
  [Known.TID_GOODS_DRAGON]: ANY_BOSS,
  [Known.TID_GOODS_SHOP]: 'Calling the dragon,HoardDragonFrame',
  318601601: `Packs with coins,GodLuckFrame,2|${ANY_BOSS}`,
  318801601: ANY_BOSS,
};
