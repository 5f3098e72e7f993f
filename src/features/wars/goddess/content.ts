/*
 * Joins the texts of the feature in two languages with the rows, pictures and phrases built in
 * sample.ts, and exports them as one content definition. The screen texts are looked up by key,
 * while the names of things are written in English in the rows and get their German by phrase.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import {
  goddessAttributes,
  goddessGoods,
  goddessPhrases,
  goddessPictures,
  goddessTemplates,
} from './sample.ts';

/**
 * Both languages carry the same keys. A {} takes a value from the caller: the skill's gate puts in
 * its level plus 1.
 */
const texts = defineTexts({
  en_us: {
    goddess_title: 'Goddesses',
    goddess_done: 'Day and night belong to her',
    goddess_level: 'Level {}',
    goddess_next: 'Her next look',
    goddess_offer: 'Offer',
    goddess_offer_all: 'Offer All',
    goddess_piece: 'Her Adornment',
    goddess_show: 'Show the World',
    goddess_skill_waits: 'All her adornments must reach stage {} first',
    goddess_waits: 'Her adornments must reach the next step first',
    goddess_waits_short: 'Waits for her adornments',
  },
  de_de: {
    goddess_title: 'Göttinnen',
    goddess_done: 'Tag und Nacht gehören ihr',
    goddess_level: 'Stufe {}',
    goddess_next: 'Ihr nächstes Gewand',
    goddess_offer: 'Opfern',
    goddess_offer_all: 'Alles opfern',
    goddess_piece: 'Ihr Schmuck',
    goddess_show: 'Allen zeigen',
    goddess_skill_waits: 'Erst muss all ihr Schmuck Rang {} erreichen',
    goddess_waits: 'Erst muss ihr Schmuck die nächste Stufe erreichen',
    goddess_waits_short: 'Wartet auf ihren Schmuck',
  },
});

/**
 * Adds these keys to the shared type, so that code using them is checked by the compiler.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates: { upgradetemp: goddessTemplates, attrtemp: goddessAttributes, itemtemp: goddessGoods },
  pictures: goddessPictures,
  phrases: { de_de: goddessPhrases },
});
