/*
 * Gathers the market's data and wording into one contribution: sample goods, the letters that tell
 * of a sale's end, a constant for the quality filter, and texts in two languages. Short texts are
 * found by a key, while the letters are translated by their whole English wording.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letters, QUALITIES, vendueRows } from './sample/wares.ts';

/**
 * Both languages carry the same keys. A {} marks where the value given to Language.getString goes,
 * so with 120 trade_bid reads 'Bid 120 jade'. German may put it elsewhere in the sentence.
 */
const texts = defineTexts({
  en_us: {
    trade_tab: 'Market',
    trade_name: 'Fair Scales',
    trade_note: 'From players, for players',
    trade_empty: 'Nobody sells anything like that',
    trade_own: 'Yours',
    trade_leading: 'You lead',
    trade_look: 'Bid',
    trade_stall: 'My Stall',
    trade_on_sale: 'On sale',
    trade_no_sales: 'Your stall is empty',
    trade_take: 'Recall',
    trade_has_bid: 'Has a bid',
    trade_highest: 'Highest bid: {} jade',
    trade_from: 'Bids from {} jade on',
    trade_bid: 'Bid {} jade',
    trade_buy: 'Buy at once: {} jade',
    trade_listed: 'On sale now',
    trade_gone: 'Somebody was faster',
    trade_outbid: 'Somebody has bid more on the market. Your jade is back.',
    trade_full: 'Your stall has room for {}',
    trade_bag_full: 'Your bag is full',
  },
  de_de: {
    trade_tab: 'Markt',
    trade_name: 'Ehrliche Waage',
    trade_note: 'Von Spielern für Spieler',
    trade_empty: 'So etwas verkauft gerade niemand',
    trade_own: 'Deins',
    trade_leading: 'Du führst',
    trade_look: 'Bieten',
    trade_stall: 'Mein Stand',
    trade_on_sale: 'Im Angebot',
    trade_no_sales: 'Dein Stand ist leer',
    trade_take: 'Zurück',
    trade_has_bid: 'Hat ein Gebot',
    trade_highest: 'Höchstes Gebot: {} Jade',
    trade_from: 'Gebote ab {} Jade',
    trade_bid: '{} Jade bieten',
    trade_buy: 'Sofort kaufen: {} Jade',
    trade_listed: 'Jetzt im Angebot',
    trade_gone: 'Jemand war schneller',
    trade_outbid: 'Jemand hat auf dem Markt mehr geboten. Deine Jade ist zurück.',
    trade_full: 'An deinem Stand ist Platz für {}',
    trade_bag_full: 'Deine Tasche ist voll',
  },
});

/**
 * Merges the keys above into the shared list of text keys, so the compiler knows them wherever a
 * text is asked for.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The English sentence is itself the key, so a change to its wording has to be made here as well,
 * down to the full stop.
 */
const de_de = {
  'Sold on the market': 'Auf dem Markt verkauft',
  'Your goods have found a buyer. Here is what he has paid.':
    'Deine Ware hat einen Käufer gefunden. Das hat er bezahlt.',
  'Bought on the market': 'Auf dem Markt gekauft',
  'Nobody has offered more. The goods lie in your bag, or come as soon as it has room.':
    'Niemand hat mehr geboten. Die Ware liegt in deiner Tasche, oder kommt, sobald dort Platz ist.',
  'Back from the market': 'Zurück vom Markt',
  'Nobody wanted your goods this time. They lie in your bag again, or come as soon as it has room.':
    'Diesmal wollte niemand deine Ware. Sie liegt wieder in deiner Tasche, oder kommt, sobald dort Platz ist.',
};

/**
 * The 0 in front gives the quality filter its choice for everything.
 */
export default defineContent({
  templates: { venduetemp: vendueRows, noticetemp: letters },
  constants: { StaticData: { VENDUE_EQUIP_CONFIG: [0, ...QUALITIES] } },
  texts,
  phrases: { de_de },
});
