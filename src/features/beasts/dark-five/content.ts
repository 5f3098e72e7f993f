/*
 * Registers the feature's texts in two languages together with the templates, goods and phrases of
 * its sample.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { darkFiveAttributes, darkFiveItems, darkFivePhrases, darkFiveTemplates } from './sample.ts';

/**
 * The braces are filled in order, so a translation has to keep it: dark_five_waits gets the stage,
 * the elements there and their total.
 */
const texts = defineTexts({
  en_us: {
    dark_five_behind: 'All five elements must reach stage {} first',
    dark_five_bonus: 'All elements give {}% more',
    dark_five_step: 'Next Stage',
    dark_five_waits: 'Elements at stage {}: {}/{}',
    dark_five_wheel: 'Wheel of Five',
  },
  de_de: {
    dark_five_behind: 'Erst müssen alle fünf Elemente Etappe {} erreichen',
    dark_five_bonus: 'Alle Elemente geben {}% mehr',
    dark_five_step: 'Nächste Etappe',
    dark_five_waits: 'Elemente auf Etappe {}: {}/{}',
    dark_five_wheel: 'Rad der Fünf',
  },
});

/**
 * Derives the permitted keys from the texts above, so a misspelt one fails to compile.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates: { upgradetemp: darkFiveTemplates, attrtemp: darkFiveAttributes, itemtemp: darkFiveItems },
  phrases: { de_de: darkFivePhrases },
});
