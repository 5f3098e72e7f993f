/*
 * Supplies the draw's texts in two languages, its prize pools as preview templates, and the two
 * config values that rules.ts reads back.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { HarmonyGoods } from '../state/goods.ts';
import { pools, poolTiers } from './sample.ts';

/**
 * The four in a hundred of the rules is plain text. It holds while the weights in sample.ts add up
 * to 100 and end in 4, so new weights need new words in both languages.
 */
const texts = defineTexts({
  en_us: {
    harmony_draw: 'Melody',
    harmony_line: 'Line {} of {}',
    harmony_lines: 'All lines',
    harmony_one: 'Play a note',
    harmony_ten: 'Play ten',
    harmony_at_once: 'At once',
    harmony_draw_hint: 'Every second note or so climbs to a richer line. Ten always do.',
    harmony_draw_rules:
      'The crane hops to the note that you win.\nA single note has an even chance to lift the melody to the next line, whose prizes are better. Ten notes always lift it.\nAfter the highest line the melody begins again at the first.\nEach note brings {} {point|points} for the treasure.\nOn every line the first notes sound most often, and the last one in four of a hundred cases.',
  },
  de_de: {
    harmony_draw: 'Melodie',
    harmony_line: 'Linie {} von {}',
    harmony_lines: 'Alle Linien',
    harmony_one: 'Ein Ton',
    harmony_ten: 'Zehn Töne',
    harmony_at_once: 'Sofort',
    harmony_draw_hint: 'Etwa jeder zweite Ton steigt auf eine reichere Linie. Zehn tun es immer.',
    harmony_draw_rules:
      'Der Kranich hüpft zu dem Ton, den du gewinnst.\nEin einzelner Ton hebt die Melodie mit gleicher Chance auf die nächste Linie, deren Preise besser sind. Zehn Töne heben sie immer.\nNach der höchsten Linie beginnt die Melodie wieder auf der ersten.\nJeder Ton bringt {} {Punkt|Punkte} für den Schatz.\nAuf jeder Linie erklingen die ersten Töne am häufigsten, der letzte in vier von hundert Fällen.',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * drawCosts reads these rows by position and skips their first number: row 0 is 1 REED for one
 * note, row 1 is 9 for ten. Swapping the rows would swap the prices.
 */
export default defineContent({
  texts,
  templates: { previewtemp: pools },
  config: {
    HARMONY_DRAW: [
      [1, HarmonyGoods.REED, 1],
      [10, HarmonyGoods.REED, 9],
    ],
    HARMONY_TEMP_COUNT: poolTiers,
  },
});
