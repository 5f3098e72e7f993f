/*
 * Supplies the texts for combining in English and German, and the three lists of cards that decide
 * which kind a card belongs to. The lists are built from the samples of other features, so a card
 * added there can be combined without a change here.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { cardGoods, chaosGoods } from '../../talismans/cards/sample.ts';
import { knightGoods } from '../knights/sample.ts';

/**
 * Each `{}` takes the next value, and `{card|cards}` follows the number: 4 and 2 give "4 cards
 * become 2". Both languages need the values in the same order.
 */
const texts = defineTexts({
  en_us: {
    combine_aids: 'Talismans',
    combine_all: 'All Pairs',
    combine_choose: 'Choose a quality',
    combine_count: '{} {card|cards} become {}',
    combine_demons: 'Chaos',
    combine_get: 'Get Cards',
    combine_heroes: 'Knights',
    combine_none: 'No card to spare.\nTwo of one quality become a new one.',
    combine_no_pair: 'There is no pair',
    combine_rule: 'Two cards become another one, now and then a better one',
    combine_title: 'Combine Cards',
    combine_two: 'Lay down two cards first',
  },
  de_de: {
    combine_aids: 'Talismane',
    combine_all: 'Alle Paare',
    combine_choose: 'Wähle eine Güte',
    combine_count: 'Aus {} {Karte|Karten} werden {}',
    combine_demons: 'Chaos',
    combine_get: 'Karten holen',
    combine_heroes: 'Ritter',
    combine_none: 'Keine Karte übrig.\nAus zweien einer Güte wird eine neue.',
    combine_no_pair: 'Es gibt kein Paar',
    combine_rule: 'Aus zwei Karten wird eine andere, ab und zu eine bessere',
    combine_title: 'Karten verbinden',
    combine_two: 'Leg erst zwei Karten hin',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const idsOf = (goods: readonly { tid?: unknown }[]) => goods.map(({ tid }) => Number(tid));
const chaos = new Set<unknown>(chaosGoods);

/**
 * Chaos cards are kept out of the first list because `kindOf` takes the first kind that lists a
 * card. Otherwise they would count as talismans and pair by quality.
 */
export default defineContent({
  texts,
  config: {
    COMBINE_SUPPAS_CARD: idsOf(cardGoods.filter(({ tid }) => !chaos.has(tid))),
    COMBINE_HERO_CARD: idsOf(knightGoods),
    COMBINE_DEMON_CARD: [...chaosGoods],
  },
});
