/*
 * Hands the texts, templates, star costs, pictures and German phrases of the cards to the game as
 * one piece of content. The tables come from the sample; just the words of the page are written
 * here.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { cardAttributes, cardGoods, cardPhrases, cardPictures, cardTemplates, starCosts } from './sample.ts';

/**
 * The three gaps in cards_progress take a colour, the sum of levels and the sum asked for, as in
 * 6/25.
 */
const texts = defineTexts({
  en_us: {
    cards_alone: 'These keep no order: each of them rises alone',
    cards_behind: 'Raise the cards of this kind further',
    cards_combine: 'Combine',
    cards_levels: 'Levels',
    cards_progress: "All card levels: <font color='{}'>{}/{}</font>",
  },
  de_de: {
    cards_alone: 'Sie halten keine Ordnung: Jede steigt für sich',
    cards_behind: 'Werte die Karten dieser Art weiter auf',
    cards_combine: 'Verbinden',
    cards_levels: 'Stufen',
    cards_progress: "Alle Kartenstufen: <font color='{}'>{}/{}</font>",
  },
});

/**
 * Adds these keys to the known text keys, so that the type check accepts them elsewhere.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates: { upgradetemp: cardTemplates, attrtemp: cardAttributes, itemtemp: cardGoods },
  config: { INCARNATION_STAR_COST: starCosts },
  pictures: cardPictures,
  phrases: { de_de: cardPhrases },
});
