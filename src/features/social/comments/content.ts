/*
 * Gives the two reserved notice ids their English sentences, and the German ones under those same
 * sentences as keys, with the bracketed places kept.
 */
import { defineContent } from '#content/define';
import { AHEAD, IN_A_ROW } from './streaks.ts';

const words = '[name] has won [count] fights in a row';
const praise = '[name] strikes the hardest';

export default defineContent({
  templates: {
    noticetemp: [
      { tid: IN_A_ROW, text: words },
      { tid: AHEAD, text: praise },
    ],
  },
  phrases: {
    de_de: {
      [words]: '[name] hat [count] Kämpfe in Folge gewonnen',
      [praise]: '[name] trifft am härtesten',
    },
  },
});
