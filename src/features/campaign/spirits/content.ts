/*
 * Contributes the texts, template tables, maps and German boss names of both team dungeons to the
 * game's content. The tables are built in sample.ts; the keys under phrases repeat the English
 * boss names from there, so a boss renamed in one place has to be renamed in the other.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { spiritBosses, spiritMaps, spiritPowers, spiritPrizes } from './sample.ts';

const texts = defineTexts({
  en_us: {
    cave_tab: 'Cave',
    spirit_horns: 'Horns: {}',
    spirit_sets_off: 'Your team sets off. Leave this map and go along?',
    spirit_tab: 'Spirits',
  },
  de_de: {
    cave_tab: 'Höhle',
    spirit_horns: 'Hörner: {}',
    spirit_sets_off: 'Dein Team bricht auf. Diese Karte verlassen und mitgehen?',
    spirit_tab: 'Geister',
  },
});

/**
 * Merges the keys of the table above into TextKeys, so a text added there extends the type without
 * a second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  templates: { ...spiritBosses, attrtemp: spiritPowers, previewtemp: spiritPrizes },
  maps: spiritMaps,
  phrases: {
    de_de: {
      'White Breath': 'Weißer Atem',
      'First Thunder': 'Erster Donner',
      'Shell of Ages': 'Panzer der Zeitalter',
      'Dawn Without Night': 'Morgen ohne Nacht',
      'Unborn Cloud': 'Ungeborene Wolke',
      'Source of Rivers': 'Quell der Flüsse',
      'Pale Cap': 'Bleicher Hut',
      'Weaver Below': 'Weberin der Tiefe',
      'Cold Whisper': 'Kaltes Flüstern',
      'Coil of Roots': 'Wurzelschlinge',
      'Standing Stone': 'Wandernder Stein',
      'Last Ember': 'Letzte Glut',
    },
  },
  texts,
});
