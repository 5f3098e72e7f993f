import { GEvent } from '#core/tables/GEvent';

// What may open or close ways into features, beside the events that bring every bar up to date. Whatever else a single
// way depends on stands in its own row.

export const COLUMN_EVENTS = [
  GEvent.FREE_GIFT_UPDATE,
  GEvent.FUNNY_TEMP_UPDATE,
  GEvent.FUNNY_USER_UPDATE,
  GEvent.HIDE_IN_IOS,
  GEvent.SEND_OVER,
  GEvent.TENYUAN_USER_UPDATE,
];

export const GRID_EVENTS = [
  GEvent.ACTIVE_PEAK,
  GEvent.CALL_GOD_ITEM,
  GEvent.EVERYDAYBTN_RED,
  GEvent.FEED_BACK_UPDATE,
  GEvent.FFM_INFO,
  GEvent.FIGHT_DRAW_ALL,
  GEvent.FIGHT_DRAW_SING,
  GEvent.FREE_GIFT_UPDATE,
  GEvent.FUNNY_TEMP_UPDATE,
  GEvent.FUNNY_USER_UPDATE,
  GEvent.FU_DEVIL_RETURN,
  GEvent.FU_LI_GUAN,
  GEvent.GOBACK_INFO,
  GEvent.GOD_WILL_CALL_INFO,
  GEvent.GOLD_MOUSE_UPDATA,
  GEvent.GROUP_PURCHASE_UPDATE,
  GEvent.HIDE_IN_IOS,
  GEvent.INDULGE_UPDATE,
  GEvent.LUCKYDRAW_TIME_UPDATE,
  GEvent.MARRY_GIFT_STATE,
  GEvent.PRIVILEGE_REWARD_UPDATE,
  GEvent.RECHARGE_CARD_UPDATE,
  GEvent.REMOVE_CALL_GOD,
  GEvent.SCENE_SWITCH,
  GEvent.SEND_OVER,
  GEvent.SUPREME_CARD_UPDATE,
  GEvent.TREASURE_HEAVEN,
  GEvent.VENDUE_BAG_UPDATE,
];
