/*
 * Supplies the tomb's texts in English and German and adds their keys to the known text keys, so
 * that code asking for them is checked by the compiler.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * Both languages need the same keys and the same placeholders. A value fills the braces, and the
 * pair after it offers one form for one and another for more: 3 gives "In 3 draws".
 */
const texts = defineTexts({
  en_us: {
    tomb_choose: 'Choose prizes',
    tomb_empty: 'Nothing yet. The door is heavy, but not that heavy.',
    tomb_entry: 'Tomb',
    tomb_free: 'Free ({})',
    tomb_more: 'In {} {draw|draws}',
    tomb_rules:
      'Choose what stands in the niches, tier by tier. Each key brings one of these prizes home, and the niches stay as they are. Bosses carry keys, and each day begins with a draw for nothing.',
    tomb_title: 'The Old Tomb',
  },
  de_de: {
    tomb_choose: 'Preise wählen',
    tomb_empty: 'Noch nichts. Die Tür ist schwer, aber so schwer auch wieder nicht.',
    tomb_entry: 'Grab',
    tomb_free: 'Umsonst ({})',
    tomb_more: 'In {} {Zug|Zügen}',
    tomb_rules:
      'Wähle Rang für Rang, was in den Nischen steht. Jeder Schlüssel bringt einen dieser Preise heim, und die Nischen bleiben, wie sie sind. Bosse tragen Schlüssel bei sich, und jeder Tag beginnt mit einem Zug umsonst.',
    tomb_title: 'Das alte Grab',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * These phrases are keyed by the English wording itself, so a change there has to be made here
 * too.
 */
export default defineContent({
  texts,
  phrases: {
    de_de: {
      'Tomb Key': 'Grabschlüssel',
      'The door has waited a thousand years for it.': 'Tausend Jahre hat die Tür auf ihn gewartet.',
    },
  },
});
