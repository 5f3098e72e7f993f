/*
 * Holds the words of the direct offers and cash packs in English and German, and the help page
 * that the cash popup opens. The keys of the text table are merged into the global TextKeys, so a
 * key used elsewhere is checked by the type system.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { HelpType } from '#core/tables/HelpType';

/**
 * Both languages carry the same keys. Those for victor, smith and friend are put together in
 * world.ts as direct_ plus the name, with _desc for the detail, so a search for the whole key does
 * not find that use.
 */
const texts = defineTexts({
  en_us: {
    direct_entry: 'Deals',
    direct_cash_entry: 'Cash',
    direct_title: 'For You, Now',
    direct_cash: 'Cash Packs',
    direct_week_card: 'Week card: so much each day, under Privileges, Time cards',
    direct_victor: "Victor's Spoils",
    direct_victor_desc: 'A chapter has fallen to you. The merchants saw it and came running.',
    direct_smith: "Smith's Parcel",
    direct_smith_desc: 'The smith has watched you hammer, and packed what you will need next.',
    direct_friend: 'Picnic Basket',
    direct_friend_desc: 'Your companions have smelled it already.',
  },
  de_de: {
    direct_entry: 'Rabatte',
    direct_cash_entry: 'Bares',
    direct_title: 'Jetzt für dich',
    direct_cash: 'Umschlagpakete',
    direct_week_card: 'Wochenkarte: so viel am Tag, unter Vorrechte, Zeitkarten',
    direct_victor: 'Siegerbeute',
    direct_victor_desc: 'Ein Kapitel ist dir zugefallen. Die Händler haben es gesehen und kamen gerannt.',
    direct_smith: 'Schmiede',
    direct_smith_desc:
      'Der Schmied hat dir beim Hämmern zugesehen und packte ein, was du als Nächstes brauchst.',
    direct_friend: 'Picknickkorb',
    direct_friend_desc: 'Deine Gefährten haben ihn schon gerochen.',
  },
});

declare module '#core/text/textKeys' {
  // Takes its keys from the table above, so a new text needs no second entry here.
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The help texts are filed under HelpType.DIRECT_CRASH, the same value that the help button hands
 * to HelpDescFrame.
 */
export default defineContent({
  texts,
  json: {
    desc_json: {
      [HelpType.DIRECT_CRASH]:
        'Buy a pack, claim what is in it, and open the red envelope that came along.\nThe week card has an envelope, too.',
    },
    'desc_json@de_de': {
      [HelpType.DIRECT_CRASH]:
        'Kaufe ein Paket, hole ab, was darin ist, und öffne den roten Umschlag, der dabei lag.\nAuch die Wochenkarte hat einen Umschlag.',
    },
  },
});
