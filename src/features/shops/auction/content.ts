/*
 * Registers what the auction adds to the game's data: its texts in English and German, the help
 * page with the rules, the templates for preview and letters, and the chapter for its frame. The
 * keys of the texts also become part of the type of known text keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { HelpType } from '#core/tables/HelpType';
import { UIConst } from '#core/tables/UIConst';
import { letters, SPOILS_KEY, spoilsPreview } from './sample.ts';

/**
 * Entered for the auction's frame in FRAME_CHAPTER_CHECK below. The tests with a server start at
 * chapters 31 and 80, both above it.
 */
const FROM_CHAPTER = 30;

const texts = defineTexts({
  en_us: {
    auction_title: 'Auction House',
    auction_entry: 'Auction',
    auction_name: 'Going, going…',
    auction_lots: 'Lots',
    auction_highest: 'Highest bid',
    auction_from: 'Begins at',
    auction_leading: 'You lead with',
    auction_next: 'The next auction begins in',
    auction_rules: 'Rules',
    auction_outbid: 'Somebody has offered more. Your jade is back.',
  },
  de_de: {
    auction_title: 'Auktionshaus',
    auction_entry: 'Auktion',
    auction_name: 'Zum Ersten …',
    auction_lots: 'Lose',
    auction_highest: 'Höchstes Gebot',
    auction_from: 'Beginnt bei',
    auction_leading: 'Du führst mit',
    auction_next: 'Die nächste Auktion beginnt in',
    auction_rules: 'Regeln',
    auction_outbid: 'Jemand hat mehr geboten. Deine Jade ist zurück.',
  },
});

declare module '#core/text/textKeys' {
  // Merges the keys into the shared interface, so a key added to the texts is known there without
  // a second list.
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Here the English sentence itself is the key, so a change in its wording has to be made here too.
 */
const de_de = {
  'Sold to you': 'An dich verkauft',
  'Nobody has offered more. It is yours now.': 'Niemand hat mehr geboten. Jetzt gehört es dir.',
};

/**
 * The help page tells players that bids are paid at once, given back when outbid, and that lots
 * come by mail. If the server's rules change, both languages have to follow.
 */
export default defineContent({
  templates: { previewtemp: { [SPOILS_KEY]: spoilsPreview }, noticetemp: letters },
  constants: { StaticData: { FRAME_CHAPTER_CHECK: { [UIConst.AUCTION]: FROM_CHAPTER } } },
  json: {
    desc_json: {
      [HelpType.AUCTION_INFO]:
        'What families bring home from their wars is sold twice a day. The members of all families bid for the same lots.<br/>A bid is paid at once. Whoever is outbid gets it back, and the last bid of all wins the lot. It comes by mail.',
    },
    'desc_json@de_de': {
      [HelpType.AUCTION_INFO]:
        'Was Familien aus ihren Kriegen heimbringen, wird zweimal am Tag verkauft. Die Mitglieder aller Familien bieten um dieselben Lose.<br/>Ein Gebot wird sofort bezahlt. Wer überboten wird, bekommt es zurück, und das letzte Gebot gewinnt das Los. Es kommt per Post.',
    },
  },
  texts,
  phrases: { de_de },
});
