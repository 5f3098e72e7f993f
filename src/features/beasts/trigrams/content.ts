/*
 * Gathers the words, template rows, pictures and sources of the paintings into one contribution to
 * the game's content. The rows come ready from sample.ts, and only the interface texts are written
 * here.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import {
  paintingAttributes,
  paintingGoods,
  paintingOutputs,
  paintingPhrases,
  paintingPictures,
  paintingTemplates,
  restorerGoods,
} from './sample.ts';

/**
 * Both languages need the same keys, with the gaps in the same order, because callers fill them by
 * position: paintings_covered takes the name first and the level second.
 */
const texts = defineTexts({
  en_us: {
    paintings_behind: 'Find all its pieces first',
    paintings_complete: 'Complete',
    paintings_covered: 'First complete "{}": all its pieces at Lv.{}.',
    paintings_found: 'Everybody is back.',
    paintings_more: 'at Lv.{}: +{}',
    paintings_piece: 'Piece of a Painting',
    paintings_restorer: 'The Restorer',
    paintings_seek: 'Find',
    paintings_tab: 'Paintings',
    paintings_trade: 'Trade',
  },
  de_de: {
    paintings_behind: 'Finde erst alle Teile',
    paintings_complete: 'Vollständig',
    paintings_covered: 'Vollende zuerst „{}“: alle Teile auf St. {}.',
    paintings_found: 'Alle sind wieder da.',
    paintings_more: 'ab St. {}: +{}',
    paintings_piece: 'Teil eines Gemäldes',
    paintings_restorer: 'Der Restaurator',
    paintings_seek: 'Suchen',
    paintings_tab: 'Gemälde',
    paintings_trade: 'Tauschen',
  },
});

declare module '#core/text/textKeys' {
  // Adds these keys to the known text keys, so that the compiler accepts them elsewhere.
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates: {
    upgradetemp: paintingTemplates,
    attrtemp: paintingAttributes,
    itemtemp: paintingGoods,
    shoptemp: restorerGoods,
  },
  json: { output_json: paintingOutputs },
  pictures: paintingPictures,
  phrases: { de_de: paintingPhrases },
});
