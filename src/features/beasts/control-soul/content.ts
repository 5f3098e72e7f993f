/*
 * Gathers the texts of the kites in two languages, and joins them with the sample templates,
 * outputs, pictures and phrases into one content definition.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import {
  kiteAttributes,
  kiteGoods,
  kiteOutputs,
  kitePhrases,
  kitePictures,
  kiteTemplates,
} from './sample.ts';

/**
 * Both languages carry the same eight keys. Other files use them as plain strings, such as
 * kites_behind in growth.ts and kites_build in feature.ts, so a key can't be renamed here alone.
 */
const texts = defineTexts({
  en_us: {
    kites_behind: 'All its pieces need more stars first',
    kites_build: 'Kites',
    kites_left: 'Draws left',
    kites_look: 'Look up',
    kites_piece: 'Piece of a Kite',
    kites_title: 'Soul Kites',
    kites_turned: 'The wind has turned. Other things hang in it now.',
    kites_wind: 'Windfall',
  },
  de_de: {
    kites_behind: 'Erst brauchen alle Teile mehr Sterne',
    kites_build: 'Drachen',
    kites_left: 'Ziehungen übrig',
    kites_look: 'Hochschauen',
    kites_piece: 'Teil eines Drachens',
    kites_title: 'Seelendrachen',
    kites_turned: 'Der Wind hat gedreht. Jetzt hängt anderes darin.',
    kites_wind: 'Windglück',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates: { upgradetemp: kiteTemplates, attrtemp: kiteAttributes, itemtemp: kiteGoods },
  json: { output_json: kiteOutputs },
  pictures: kitePictures,
  phrases: { de_de: kitePhrases },
});
