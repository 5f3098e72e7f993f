import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import { FAMILIES, GROUPS } from '../base/families.ts';

/** Everybody needs them daily, or lessons and bubbles point at them, which find no button in a group. */
const ALONE: readonly string[] = [
  Type.SHOP_TOP,
  Type.WEALTH_DISH,
  Type.REWARD_HALL,
  Type.TX_AWARD,
  Type.MINI_CLIENT,
  Type.ACHIEVEMENT,
  Type.WEALTH_MORA,
];
/** The column at the right has these. */
const COLUMN: readonly string[] = [
  Type.ACTIVITY_ENTRY,
  Type.FREE_GIFT,
  Type.GOAL,
  Type.HARRY2,
  Type.HARRY3,
  Type.PRACTICE_FAIRY,
  Type.SOARING,
  Type.SOARING_TWO,
  Type.TEN_YUAN_GIFT,
];
const isGrouped = (type: string) => !ALONE.includes(type) && !COLUMN.includes(type);
const groups = Object.entries(GROUPS);

const texts = defineTexts({
  en_us: {
    top_achievement: 'Deeds',
    top_battle_all: 'Battle',
    top_client: 'Client',
    top_companions_all: 'Spirits',
    top_holiday_vip_all: 'Festival',
    top_realm_all: 'Fame',
    top_wanba_all: 'Friends',
    top_zhigou_all: 'Offers',
  },
  de_de: {
    top_achievement: 'Taten',
    top_battle_all: 'Kampf',
    top_client: 'Client',
    top_companions_all: 'Geister',
    top_holiday_vip_all: 'Feste',
    top_realm_all: 'Ruhm',
    top_wanba_all: 'Freunde',
    top_zhigou_all: 'Angebote',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  constants: {
    StaticData: {
      TOPTOOL_BAR_BTN_GROUP: {
        matchRelation: Object.fromEntries(
          groups.map(([group, families]) => [
            group,
            families.flatMap((family) => FAMILIES[family].filter(isGrouped)),
          ]),
        ),
      },
      // The groups have a row of their own, and so each keeps its place.
      TOPTOOL_BAR_CONF: Object.fromEntries(groups.map(([group]) => [group, { isSpec: true }])),
    },
  },
  texts,
});
