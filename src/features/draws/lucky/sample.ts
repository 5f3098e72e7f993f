import { StaticData as Known } from '#core/tables/StaticData';

/** What the mimic has eaten: fourteen things around it, as the ring shows them. */
export const prizes = [
  { goods: `${Known.TID_STAR_1},3`, weight: 2, great: true },
  { goods: `${Known.TID_GOODS_2},15`, weight: 16 },
  { goods: `${Known.IMM_41},2`, weight: 10 },
  { goods: `${Known.TID_GOLD_ID},15000`, weight: 14 },
  { goods: `${Known.ENCHANT_STONE},2`, weight: 5 },
  { goods: `${Known.TID_GOODS_10},1`, weight: 4 },
  { goods: `${Known.TID_GOODS_1},8`, weight: 12 },
  { goods: `${Known.EUQIP_EVO},2`, weight: 2, great: true },
  { goods: `${Known.IMM_45},2`, weight: 10 },
  { goods: `${Known.TID_HORN_ID},3`, weight: 10 },
  { goods: `${Known.JUE_STORE},2`, weight: 6 },
  { goods: `${Known.TID_FASHION_ID},4`, weight: 12 },
  { goods: `${Known.TIPS_GOODS_102401601},20`, weight: 12 },
  { goods: `${Known.TID_MOUNT},4`, weight: 12 },
];
