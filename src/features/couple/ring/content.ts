/*
 * Hands the game the ring's sample templates, picture frames and texts in English and German. Rows
 * come from sample.ts; only their wording is translated here.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { ringAttributes, ringFrames, ringGoods, ringTemplates } from './sample.ts';

/**
 * Each {} takes the next value given to Language.getString, so ring_luck needs the luck first and
 * the goal second, in both languages.
 */
const texts = defineTexts({
  en_us: {
    ring_title: 'Ring of Two',
    ring_grade: 'Grade {}',
    ring_luck: 'Luck {}/{}',
    ring_luck_top: 'Luck {}',
    ring_grows: 'Each day together and each fight side by side brings it luck.',
    ring_gives: 'The Ring',
    ring_skills: 'Its Skills',
  },
  de_de: {
    ring_title: 'Ring für zwei',
    ring_grade: 'Grad {}',
    ring_luck: 'Glück {}/{}',
    ring_luck_top: 'Glück {}',
    ring_grows: 'Jeder gemeinsame Tag und jeder Kampf Seite an Seite bringt ihm Glück.',
    ring_gives: 'Der Ring',
    ring_skills: 'Seine Künste',
  },
});

/**
 * Makes the keys above part of TextKeys, so a key added to the texts is known there without a
 * second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Phrases are keyed by the English wording itself. A name or description changed in sample.ts must
 * be changed here too, or its German no longer matches.
 */
export default defineContent({
  templates: { upgradetemp: ringTemplates, attrtemp: ringAttributes, itemtemp: ringGoods },
  frames: ringFrames,
  phrases: {
    de_de: {
      'One Breath': 'Ein Atem',
      'Joined Hands': 'Hand in Hand',
      'Back to Back': 'Rücken an Rücken',
      'Two Heartbeats': 'Zwei Herzschläge',
      'One Cut of Two Blades': 'Ein Schnitt, zwei Klingen',
      'Cultivation for Two': 'Kultivierung zu zweit',
      'Twin Lotus': 'Zwillingslotus',
      'Two blossoms on one stalk. Those who share it go further together.':
        'Zwei Blüten an einem Stiel. Wer ihn teilt, kommt gemeinsam weiter.',
      'Red Thread': 'Roter Faden',
      'It ties what belongs together, and never tangles.':
        'Er bindet, was zusammengehört, und verheddert sich nie.',
    },
  },
  texts,
});
