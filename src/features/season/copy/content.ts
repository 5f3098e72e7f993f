/*
 * Registers the climb's bosses, attributes, prizes and map, with German names for the bosses. The
 * phrases are keyed by the English names in sample.ts, so a boss renamed there needs its key
 * changed here.
 */
import { defineContent } from '#content/define';
import { copyBosses, copyMaps, copyPowers, copyPrizes } from './sample.ts';

export default defineContent({
  templates: { seasoncopyboss: copyBosses, attrtemp: copyPowers, previewtemp: copyPrizes },
  maps: copyMaps,
  phrases: {
    de_de: {
      'Drizzle Fox': 'Nieselfuchs',
      'Gust Crane': 'Böenkranich',
      'Hail Boar': 'Hageleber',
      'Haze Snake': 'Dunstschlange',
      'Lightning Herald': 'Blitzherold',
      'Mother of Mist': 'Mutter des Nebels',
      'Old Rain': 'Der alte Regen',
      'Lord of Hail': 'Herr des Hagels',
      Hurricane: 'Orkan',
      'The Clear Sky': 'Der klare Himmel',
    },
  },
});
