/*
 * Holds the abyss texts in English and German, with the same five keys in both, and adds these
 * keys to TextKeys for typed lookups. The braces in abyss_layer stand for the number that
 * RozerLuckView passes in, so layer 3 reads 'Layer 3'.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    abyss_big: 'At the bottom of each layer',
    abyss_entry: 'Abyss',
    abyss_layer: 'Layer {}',
    abyss_rules:
      'Each cast brings something up, and some luck with it. Whoever has the best prize of a layer has emptied it. Jade opens the next one, which is richer.',
    abyss_title: 'Nets in the Abyss',
  },
  de_de: {
    abyss_big: 'Am Grund jeder Schicht',
    abyss_entry: 'Abgrund',
    abyss_layer: 'Schicht {}',
    abyss_rules:
      'Jeder Wurf bringt etwas herauf, und ein wenig Glück dazu. Wer den besten Preis einer Schicht hat, hat sie geleert. Jade öffnet die nächste, und die ist reicher.',
    abyss_title: 'Netze im Abgrund',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
