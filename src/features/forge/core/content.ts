/*
 * Gathers what the forge adds to the program's content and exports it as one object. The rows are
 * computed by the sample modules for masters and god suit while those load; here they are only
 * assigned to their tables. Button labels go by key in `texts`, while the names and sentences
 * inside the rows are translated through `de_de` by their English wording.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { godSuitAttributes, godSuitPieces, godSuitRecipes } from './sample/godSuit.ts';
import { masterAttributes, masterPhases } from './sample/masters.ts';

/**
 * Both languages carry the same eight keys. Seven of them are the labels in `storeTabs`, so
 * renaming one means changing it there too.
 */
const texts = defineTexts({
  en_us: {
    forge_strengthen: 'Strengthen',
    forge_gems: 'Gems',
    forge_golden_stars: 'Golden Stars',
    forge_compose: 'God Pieces',
    forge_casting: 'Casting',
    forge_evolution: 'Evolution',
    forge_stars: 'Stars',
    forge_power: 'Power',
  },
  de_de: {
    forge_strengthen: 'Verstärken',
    forge_gems: 'Edelsteine',
    forge_golden_stars: 'Goldsterne',
    forge_compose: 'Götterstücke',
    forge_casting: 'Guss',
    forge_evolution: 'Entwicklung',
    forge_stars: 'Sterne',
    forge_power: 'Kampfkraft',
  },
});

/**
 * Derives the typed keys from `texts`, so a new label needs no second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Keys repeat the English of the sample rows, with `{}` where a row has a number: 'Gem Master 3'
 * belongs to 'Gem Master {}'. Rewording a row there means rewording its key here.
 */
const de_de = {
  'Morning Star': 'Morgenstern',
  'Cloud Sea': 'Wolkenmeer',
  'Jade Moon': 'Jademond',
  'Iron Sun': 'Eisensonnen',
  'Star River': 'Sternenfluss',
  'Storm Throne': 'Sturmthron',
  'Snow Lotus': 'Schneelotus',
  Firebird: 'Feuervogel',
  'Deep Sky': 'Tiefhimmel',
  'Gold Dragon': 'Golddrachen',
  'White Void': 'Weißleere',
  'Endless Light': 'Lichtmeer',
  'The gods wore it, and left it behind.': 'Die Götter trugen es und ließen es zurück.',
  'Made in the forge': 'In der Schmiede gefertigt',
  'Strengthen Master {}': 'Verstärkungsmeister {}',
  'Gem Master {}': 'Edelsteinmeister {}',
  'Star Master {}': 'Sternenmeister {}',
  'Suit Master {}': 'Rüstungsmeister {}',
  'Casting Master {}': 'Gussmeister {}',
  'Soul Year Master {}': 'Meister der Seelenjahre {}',
  'All ten slots at +{}': 'Alle zehn Plätze auf +{}',
  'All gems together at grade {}': 'Alle Edelsteine zusammen auf Grad {}',
  'All ten slots at star {}': 'Alle zehn Plätze auf Stern {}',
  'All ten pieces of the god suit at step {}': 'Alle zehn Teile der Göttertracht auf Stufe {}',
  'All ten pieces of the god suit cast to {}': 'Alle zehn Teile der Göttertracht auf Guss {}',
  'All souls together {} years old': 'Alle Seelen zusammen {} Jahre alt',
};

/**
 * Both attribute lists share `attrtemp`; their ids stay apart because each module reserves its own
 * block with `reserveIds`.
 */
export default defineContent({
  templates: {
    upgradetemp: masterPhases,
    attrtemp: [...masterAttributes, ...godSuitAttributes],
    itemtemp: godSuitPieces,
    composetemp: godSuitRecipes,
  },
  texts,
  phrases: { de_de },
});
