/*
 * Contributes the templates, pictures and German phrases made in the sample, and the text with
 * which the pill popup names the next number of stars.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { advanceAttributes, advanceTemplates, wakePhrases, wakePictures } from './sample.ts';

const texts = defineTexts({
  en_us: { companions_more_pills: '{} stars raise the limit' },
  de_de: { companions_more_pills: '{} Sterne heben die Grenze' },
});

/**
 * Adds the keys of `texts` to the known text keys, so that a misspelt one fails to compile.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates: { upgradetemp: advanceTemplates, attrtemp: advanceAttributes },
  pictures: wakePictures,
  phrases: { de_de: wakePhrases },
});
