/*
 * Holds the words for the box popups and the warehouse in English and German, and the German
 * phrases for some chests. Texts are found by key, phrases by their English wording, so a changed
 * English phrase needs its key changed here as well.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * Each pair of braces takes the next argument: 1 and 200 make 'Stored 1/200'. Both languages have
 * to keep the same order.
 */
const texts = defineTexts({
  en_us: {
    boxes_carried: 'Bag {}/{}',
    boxes_choose: 'Choose {} first',
    boxes_content: 'What is in it',
    boxes_hand_out: 'Hand Out',
    boxes_mystery: 'Mystery Box',
    boxes_open: 'Open',
    boxes_red_bag: 'Red Bag',
    boxes_stored: 'Stored {}/{}',
    boxes_warehouse: 'Warehouse',
  },
  de_de: {
    boxes_carried: 'Tasche {}/{}',
    boxes_choose: 'Wähle erst {}',
    boxes_content: 'Inhalt',
    boxes_hand_out: 'Verteilen',
    boxes_mystery: 'Wunderkiste',
    boxes_open: 'Öffnen',
    boxes_red_bag: 'Roter Beutel',
    boxes_stored: 'Gelagert {}/{}',
    boxes_warehouse: 'Lager',
  },
});

/**
 * Adds these keys to the shared type, so other code can name them with type checks.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  phrases: {
    de_de: {
      'Chest of Two Wishes': 'Truhe der zwei Wünsche',
      'It grants two wishes, and laughs about the third.':
        'Sie erfüllt zwei Wünsche und lacht über den dritten.',
      'Jade-Bound Chest': 'Jadebeschlagene Truhe',
      'The spirit in the lock takes jade, and gives no change.':
        'Der Geist im Schloss nimmt Jade und gibt nichts heraus.',
      'Chest for the Grown': 'Truhe für Große',
      'It opens for whoever is tall enough to see over it.':
        'Sie öffnet sich dem, der über sie hinwegsehen kann.',
      'Chest of the Realm': 'Truhe des Reichs',
      'Its lid weighs as much as your doubts.': 'Ihr Deckel wiegt so viel wie deine Zweifel.',
    },
  },
  texts,
});
