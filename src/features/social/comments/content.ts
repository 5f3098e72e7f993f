import { defineContent } from '#content/define';
import { IN_A_ROW } from './streaks.ts';

const words = '[name] has won [count] fights in a row';

export default defineContent({
  templates: { noticetemp: [{ tid: IN_A_ROW, text: words }] },
  phrases: { de_de: { [words]: '[name] hat [count] Kämpfe in Folge gewonnen' } },
});
