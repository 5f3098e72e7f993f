/*
 * Gathers the texts and tables for packs and coupons: strings in two languages, the coupon's item
 * template, the chapter set for its button and frame, and where coupons come from. The default
 * export hands all of it to defineContent at once. COUPON ties the item to its output entry, and
 * COUPONS_CHAPTER is shared by the way, the button and the frame, so the three can't drift apart.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { TopButtonType } from '#core/tables/TopButtonType';
import type { Output } from '#widgets/dialogs/outputs';
import { COUPON, COUPONS_CHAPTER } from './sample.ts';

/**
 * Both languages carry the same keys. The {} marks take the arguments of getString in order:
 * packs_times gets the count first and then the full price, so 20 packs at 30 jade put 20 and 600
 * there. A translation that needs the price first would mix up the two numbers.
 */
const texts = defineTexts({
  en_us: {
    packs_first_entry: 'Gifts',
    packs_title: 'Packs',
    packs_vip: 'VIP {}',
    packs_each: 'In every pack',
    packs_former: 'instead of {}',
    packs_discount: '−{}%',
    packs_all: 'Buy many',
    packs_done: 'All of them are yours',
    packs_times: '{}× for {} Jade',
    packs_time: 'Hour of Luck',
    packs_time_desc: 'For two days, the night market opens its trunks. Some things are there twice.',
    packs_rare: 'Rare Finds',
    packs_rare_desc: 'One of each, as long as the cart stands here.',
    packs_dawn: 'Dawn Market',
    packs_dawn_desc: 'Open for one day: the first carts, before anybody has haggled.',
    packs_counter: 'Little Counter',
    packs_counter_desc: 'Small things at small prices. New ones every week.',
    packs_falling: 'Falling Price',
    packs_boxes: 'Hundred Boxes',
    packs_boxes_desc: 'A box opens on the way, and the last one is worth all of them.',
    packs_charge: 'Thank You',
    packs_charge_desc: 'Whoever recharges this week finds something here.',
    packs_first: 'First Gifts',
    packs_first_desc: 'One is free, the other almost.',
    packs_only: 'Only for You',
    packs_only_desc: 'One offer after the other. The best is the last.',
    coupons_entry: 'Coupons',
    coupons_packs: 'Coupon Packs',
    coupons_exchange: 'Exchange',
    coupons_get: 'Get Coupons',
  },
  de_de: {
    packs_first_entry: 'Geschenke',
    packs_title: 'Pakete',
    packs_vip: 'VIP {}',
    packs_each: 'In jedem Paket',
    packs_former: 'statt {}',
    packs_discount: '−{}%',
    packs_all: 'Viele kaufen',
    packs_done: 'Sie gehören alle dir',
    packs_times: '{}× für {} Jade',
    packs_time: 'Glücksstunde',
    packs_time_desc: 'Zwei Tage lang öffnet der Nachtmarkt seine Truhen. Manches gibt es zweimal.',
    packs_rare: 'Seltene Funde',
    packs_rare_desc: 'Von jedem eines, solange der Karren hier steht.',
    packs_dawn: 'Frühmarkt',
    packs_dawn_desc: 'Einen Tag lang offen: die ersten Karren, bevor jemand gefeilscht hat.',
    packs_counter: 'Kleine Theke',
    packs_counter_desc: 'Kleine Dinge zu kleinen Preisen. Jede Woche neue.',
    packs_falling: 'Fallender Preis',
    packs_boxes: 'Hundert Kisten',
    packs_boxes_desc: 'Unterwegs öffnet sich Kiste um Kiste, und die letzte ist so viel wert wie alle.',
    packs_charge: 'Dankeschön',
    packs_charge_desc: 'Wer diese Woche auflädt, findet hier etwas.',
    packs_first: 'Erste Geschenke',
    packs_first_desc: 'Eines ist umsonst, das andere beinahe.',
    packs_only: 'Nur für dich',
    packs_only_desc: 'Ein Angebot nach dem anderen. Das beste kommt zuletzt.',
    coupons_entry: 'Coupons',
    coupons_packs: 'Couponpakete',
    coupons_exchange: 'Tausch',
    coupons_get: 'Coupons holen',
  },
});

/**
 * Adds the keys of texts to TextKeys by declaration merging, so a new string needs no second list.
 * It serves the type checker alone and does nothing at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Keyed by the tid of the item. The frame is given by name, which has to stay the key under which
 * feature.ts registers it.
 */
const outputs: Record<number, Output> = {
  [COUPON]: {
    desc: 'Bosses beaten while the coupons are there bring some',
    way: [{ name: 'Coupons for bosses', frame: 'CashCouponFrame', chapter: COUPONS_CHAPTER }],
  },
};

/**
 * The keys repeat the English texts of the item and its output word for word. Whoever rewords one
 * of those has to change the key here too, or the new wording has no German entry.
 */
const de_de = {
  'Paper Coupon': 'Papiercoupon',
  'Coupons for bosses': 'Coupons für Bosse',
  'A corner is missing. The merchant says that this is the security feature.':
    'Eine Ecke fehlt. Der Händler sagt, das sei das Sicherheitsmerkmal.',
  'Bosses beaten while the coupons are there bring some':
    'Bosse, die man besiegt, solange es die Coupons gibt, bringen welche',
};

export default defineContent({
  templates: {
    itemtemp: [
      {
        tid: COUPON,
        name: 'Paper Coupon',
        icon: 'ticket',
        qua: 4,
        desc: 'A corner is missing. The merchant says that this is the security feature.',
      },
    ],
  },
  constants: {
    StaticData: {
      TOPTOOL_BAR_CONF: { [TopButtonType.CASH_COUPON]: { chapter: COUPONS_CHAPTER } },
      FRAME_CHAPTER_CHECK: { CashCouponFrame: COUPONS_CHAPTER },
    },
  },
  json: { output_json: outputs },
  texts,
  phrases: { de_de },
});
