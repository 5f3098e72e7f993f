/*
 * Supplies sample data for these dialogs: where goods come from, what can be bought, and the texts
 * in two languages. The ways are shared constants that several goods list, and OutputItem reads
 * their fields when it draws a row or follows a tap. The default export hands over the tables and
 * texts together.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData as Known } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { way } from '#core/tasks/sample/ways';
import type { Output, Way } from './outputs.ts';

/**
 * Has a `skipType` in place of a frame, so OutputItem follows it through `gotoByGoodsOperateType`.
 */
const road: Way = { name: 'Foes of the road', skipType: way.road };
const palace: Way = { name: 'Jade Palace', frame: 'PalaceBossFrame', chapter: Known.PALACEBOSS_CH };
/**
 * Below chapter 10 the row shows what is lacking, and a tap gives the same text as a notice.
 */
const copies: Way = { name: 'Material dungeons', frame: 'MaterialFrame', chapter: 10 };
const furnace: Way = { name: 'Gear for the furnace', frame: UIConst.SMELTING, chapter: Known.SMELTING_CH };
const stones: Way = { name: 'Spirit stones to sell', frame: 'ItemBagView' };
const shop: Way = { name: 'Supplies', frame: 'PropsShopView' };
/**
 * With `needfamily`, a player who is in no family is led to the choice of one instead of to this
 * frame.
 */
const hunts: Way = { name: 'Hunts of the family', frame: UIConst.FAMILY, needfamily: true };
const raids: Way = { name: 'Raids', frame: UIConst.FUNNY_COPY, chapter: 20 };

/** Whetstones, sold in bundles outside all shops. */
const WHETSTONES = 990001;

/**
 * Keyed by the id of the goods. `desc` becomes the popup's title for goods shown without a
 * picture; where it is missing, the title is the goods' name. A `shopid` also hides the heading
 * over the ways. The whetstones' `shopid` is the `tid` of the row in `shoptemp` below, and the
 * price of 30 stands in both places.
 */
const outputs: Record<number, Output> = {
  [Known.TID_EXP_ID]: { desc: 'Ways to gain experience', way: [road] },
  [Known.TID_GOLD_ID]: { desc: 'Ways to earn coins', way: [furnace, copies, stones] },
  [Known.TID_POINT_ID]: { desc: 'Ways to earn gold', way: [hunts, raids] },
  [Known.TID_JADE_ID]: { desc: 'Ways to earn jade', way: [{ name: 'Recharge', frame: UIConst.VIP, tab: 0 }] },
  [Known.TID_GOODS_2]: { shopid: WHETSTONES, price: 30, way: [copies] },
  [Known.EUQIP_EVO]: { way: [palace, hunts] },
  [Known.IMM_41]: { way: [copies, shop] },
  [Known.IMM_45]: { way: [shop] },
};

const texts = defineTexts({
  en_us: {
    box_ahead: 'Not reached yet',
    box_progress: 'Reached: {} of {}',
    connection_lost: 'The connection was lost.\nTrying to reach the server again…',
    connection_reload: 'Start again',
    event_close: 'Close',
    event_over_mail: 'This event has ended. What you had earned there and not claimed comes by mail.',
    event_to_mail: 'To my mail',
    log_entries: 'Entries',
    log_title: 'Log',
    look_activated: 'Now yours!',
    look_evolved: 'Evolved!',
  },
  de_de: {
    box_ahead: 'Noch nicht erreicht',
    box_progress: 'Erreicht: {} von {}',
    connection_lost: 'Die Verbindung ist abgebrochen.\nDer Server wird wieder gesucht …',
    connection_reload: 'Neu starten',
    event_close: 'Schließen',
    event_over_mail:
      'Dieses Ereignis ist vorbei. Was du dort verdient und nicht abgeholt hast, kommt mit der Post.',
    event_to_mail: 'Zur Post',
    log_entries: 'Einträge',
    log_title: 'Protokoll',
    look_activated: 'Jetzt deins!',
    look_evolved: 'Weiterentwickelt!',
  },
});

/**
 * Adds the keys of the table above to the known text keys, so a new text needs no second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  json: { output_json: outputs },
  config: {
    EXCHANGE_MATERIAL: [
      [Known.TIPS_GOODS_102401601, 100, 0],
      [Known.TIPS_GOODS_300255001, 0, 20],
      [Known.TIDS_GOODS_301901601, 500, 50],
      [Known.IMM_41, 40, 4],
      [Known.IMM_45, 40, 4],
      [Known.TID_VALENTINES_ID1, 0, 30],
    ],
  },
  templates: {
    shoptemp: [{ tid: WHETSTONES, type: 0, itemid: Known.TID_GOODS_2, count: 5, price: 30, moneytype: 2 }],
  },
  texts,
});
