/*
 * Supplies the draws with English and German texts, notices and German versions of phrases, and
 * adds the text keys to the shared key type.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { notices } from './notices.ts';

/**
 * `{}` takes the number passed in: with 7 of 10 points, `draw_more` gets 3 and reads '3 more'.
 */
const texts = defineTexts({
  en_us: {
    draw_chances: 'Chances',
    draw_more: '{} more',
    draw_nobody: 'Who will be the first to win something great?',
    draw_rates: 'Drop Rates',
    draw_records: 'Your Prizes',
    place_from: 'From {} {point|points}',
  },
  de_de: {
    draw_chances: 'Chancen',
    draw_more: 'noch {}',
    draw_nobody: 'Wer gewinnt als Erster etwas Großes?',
    draw_rates: 'Gewinnchancen',
    draw_records: 'Deine Preise',
    place_from: 'Ab {} {Punkt|Punkten}',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates: { noticetemp: notices },
  phrases: {
    de_de: {
      'You drew [gid] x[count].': 'Du hast [gid] x[count] gezogen.',
      '[name] drew [gid] x[count]!': '[name] hat [gid] x[count] gezogen!',
    },
  },
});
