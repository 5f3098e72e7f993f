import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    abyss_big: 'At the bottom of each layer',
    abyss_entry: 'Abyss',
    abyss_layer: 'Layer {}',
    abyss_title: 'Nets in the Abyss',
  },
  de_de: {
    abyss_big: 'Am Grund jeder Schicht',
    abyss_entry: 'Abgrund',
    abyss_layer: 'Schicht {}',
    abyss_title: 'Netze im Abgrund',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
