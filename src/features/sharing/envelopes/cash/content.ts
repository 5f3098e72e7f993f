/*
 * Supplies the texts of the cash envelopes in English and German, and maps three picture names to
 * the files used for them. Other code refers to a text by its key, as the tabs do with
 * `cash_days`, and the keys are added to the shared key type so that such names can be checked.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * Each {} stands for a value passed by the caller, so both languages need the same order:
 * `cash_packs` has the bought packs first and the total second. In `cash_later` the pair after the
 * number holds singular and plural: 1 day, 3 days.
 */
const texts = defineTexts({
  en_us: {
    qqCou_3: "<font color='#ffe9c2'>Today's envelope</font>",
    cash_entry: 'Cash',
    cash_code: 'Code',
    cash_title: 'Cash Envelopes',
    cash_scene: 'Seven days, seven envelopes',
    cash_days: 'Days',
    cash_pack: 'Daily pack',
    cash_pack_entry: 'Day Pack',
    cash_day: 'Day {}',
    cash_open_day: 'Open Day {}',
    cash_later: 'This one opens in {} {day|days}',
    cash_missed: 'Its day is over',
    cash_play: 'Play money: here nobody pays, and nobody is paid.',
    cash_pretended: '{} yuan of play money went nowhere. It is only a game.',
    cash_packs: 'Packs bought: {} of {}',
    cash_how: 'Each pack costs ¥1. The first one brings this envelope with it.',
    cash_open: 'Tap to open',
    cash_way: 'To the envelopes',
    cash_scan: 'Scan it and open your red bag',
  },
  de_de: {
    qqCou_3: "<font color='#ffe9c2'>Der Umschlag von heute</font>",
    cash_entry: 'Bargeld',
    cash_code: 'Code',
    cash_title: 'Geldumschläge',
    cash_scene: 'Sieben Tage, sieben Umschläge',
    cash_days: 'Tage',
    cash_pack: 'Tagespaket',
    cash_pack_entry: 'Tagpaket',
    cash_day: 'Tag {}',
    cash_open_day: 'Tag {} öffnen',
    cash_later: 'Dieser öffnet sich in {} {Tag|Tagen}',
    cash_missed: 'Sein Tag ist vorbei',
    cash_play: 'Spielgeld: Hier zahlt niemand, und niemand wird ausgezahlt.',
    cash_pretended: '{} Yuan Spielgeld gingen nirgendwohin. Es ist nur ein Spiel.',
    cash_packs: 'Gekaufte Pakete: {} von {}',
    cash_how: 'Jedes Paket kostet 1 ¥. Mit dem ersten kommt dieser Umschlag.',
    cash_open: 'Tippen zum Öffnen',
    cash_way: 'Zu den Umschlägen',
    cash_scan: 'Scanne ihn und öffne deinen roten Beutel',
  },
});

/**
 * Derived from the table above, so a new text adds its key here without further work.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  pictures: {
    'icons/redbag/bg_kelb_vek.png': 'scene/peach-lanterns-gate-code.jpg',
    'icons/redbag/code_kelb_vek.png': 'icons/attention/code_redbag.png',
    'icons/redbag/btn_kelb_vek.png': 'icons/sign/cancel.png',
  },
  texts,
});
