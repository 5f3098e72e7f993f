/*
 * Adds the couple's deeds to the game's content: their tasks, the previews of their reward boxes,
 * and the texts around them in English and German. The rows themselves come from `sample.ts`.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { deedBoxes, deedTasks } from './sample.ts';

const texts = defineTexts({
  en_us: {
    deeds_name: 'Deeds of Two',
    deeds_done: 'Done',
    deeds_today: 'Today',
    deeds_complete: 'Done',
    deeds_tomorrow: 'Only time brings this one',
  },
  de_de: {
    deeds_name: 'Taten zu zweit',
    deeds_done: 'Vollbracht',
    deeds_today: 'Heute',
    deeds_complete: 'Vollbracht',
    deeds_tomorrow: 'Das bringt nur die Zeit',
  },
});

/**
 * Takes the keys from `texts` itself, so a text added above is known to the type checker without a
 * second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The deeds are translated by their whole English sentence, numbers and commas included. If a
 * title changes in its row, its key has to change here as well.
 */
export default defineContent({
  templates: { tasktemp: deedTasks, previewtemp: deedBoxes },
  phrases: {
    de_de: {
      'Defeat 300 foes, the two of you': 'Besiegt zu zweit 300 Gegner',
      'Win 6 boss fights, the two of you': 'Gewinnt zu zweit 6 Bosskämpfe',
      'Win 40 boss fights, the two of you': 'Gewinnt zu zweit 40 Bosskämpfe',
      'Be married for 3 days': 'Seid 3 Tage verheiratet',
      'Hold the bridge for 10 waves': 'Haltet die Brücke 10 Wellen lang',
      'Bring the ring to grade 5': 'Bringt den Ring auf Grad 5',
      'Raise all tokens to level 20': 'Hebt alle Pfänder auf Stufe 20',
      'Leave 100 chapters behind, each of you': 'Lasst jeder 100 Kapitel hinter euch',
      'Defeat 20,000 foes, the two of you': 'Besiegt zu zweit 20.000 Gegner',
      'Be married for 30 days': 'Seid 30 Tage verheiratet',
    },
  },
  texts,
});
