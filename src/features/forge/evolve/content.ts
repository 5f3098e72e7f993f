/*
 * Joins the sample rows of evolution, its master and the golden pieces with their texts into one
 * content definition.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import {
  evolutionAttributes,
  evolutionTemplates,
  goldenAttributes,
  goldenPieces,
  masterAttributes,
  masterTemplates,
} from './sample.ts';

const texts = defineTexts({
  en_us: {
    forge_evolve: 'Evolve',
  },
  de_de: {
    forge_evolve: 'Entwickeln',
  },
});

/**
 * Takes the keys from texts itself, so a new text needs no second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Keys are the English phrases of the sample rows, with {} where numbers stand: 'Attack +15, HP
 * +150' matches the third.
 */
const de_de = {
  Evolution: 'Entwicklung',
  'Evolution Master': 'Entwicklungsmeister',
  'Attack +{}, HP +{}': 'Angriff +{}, Leben +{}',
  Golden: 'Golden',
};

export default defineContent({
  templates: {
    upgradetemp: [...evolutionTemplates, ...masterTemplates],
    attrtemp: [...evolutionAttributes, ...masterAttributes, ...goldenAttributes],
    itemtemp: goldenPieces,
  },
  frames: ['game_json.evolution_master_png'],
  texts,
  phrases: { de_de },
});
