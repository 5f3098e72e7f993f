/*
 * Gathers what the encounters add to the game's content: words in two languages, and the goods,
 * pictures, map and setting that sample.ts builds. The declaration merges the keys of the texts
 * into TextKeys, so that they are checked wherever a text is named.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { fairyConfig, fairyGoods, fairyMap, fairyPictures } from './sample.ts';

/**
 * The braces take the value, and the pair behind them holds singular and plural: 7 gives "Envoy
 * for 7 more encounters".
 */
const texts = defineTexts({
  en_us: {
    meet_title: 'Ask the Fairy',
    meet_left: 'Encounters left today',
    meet_next: 'The next one comes in {}',
    meet_game: 'Show a hand',
    meet_draw: 'The same! Once more',
    meet_envoy: 'Envoy of the chapter',
    meet_envoy_for: 'Envoy for {} more {encounter|encounters}',
  },
  de_de: {
    meet_title: 'Frag die Fee',
    meet_left: 'Begegnungen heute übrig',
    meet_next: 'Die nächste kommt in {}',
    meet_game: 'Zeig eine Hand',
    meet_draw: 'Gleich! Noch einmal',
    meet_envoy: 'Bote des Kapitels',
    meet_envoy_for: 'Bote für noch {} {Begegnung|Begegnungen}',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates: { previewtemp: fairyGoods },
  config: fairyConfig,
  maps: { [StaticData.ASK_TYPE_2_MAPID]: fairyMap },
  pictures: fairyPictures,
});
