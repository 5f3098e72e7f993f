/*
 * Bundles what the bosses of tales need as data: rows for the templates, their maps, and texts in
 * English and German. The rows are built in the sample, and this module only sorts them under the
 * tables that read them.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { LIMITED } from '../../campaign/hub/activity.ts';
import { DROPS } from './rules.ts';
import { limited, taleBosses, taleMaps, talePowers, taleSpoils } from './sample.ts';

/**
 * Both languages carry the same keys. A {} marks where a value goes in, such as the time left in
 * shura_restore.
 */
const texts = defineTexts({
  en_us: {
    shura_tab: 'Shura',
    shura_from: 'Rebirth',
    shura_usual: 'First tale',
    shura_tales: 'Tales',
    shura_hard: 'Last tale',
    shura_life: 'Life',
    shura_read: 'Read on',
    shura_rare: 'Drops',
    shura_video: 'Watch a Video',
    shura_tries: 'Challenges',
    shura_restore: 'One more in {}',
    shura_sweep: 'Beat {} at once',
    shura_card: 'Holders of the point card win at once',
  },
  de_de: {
    shura_tab: 'Shura',
    shura_from: 'Wiedergeburt',
    shura_usual: 'Erste Sage',
    shura_tales: 'Sagen',
    shura_hard: 'Letzte Sage',
    shura_life: 'Leben',
    shura_read: 'Weiterlesen',
    shura_rare: 'Beute',
    shura_video: 'Video ansehen',
    shura_tries: 'Versuche',
    shura_restore: 'Einer mehr in {}',
    shura_sweep: 'Sofort besiegen: {}',
    shura_card: 'Mit der Punktekarte siegst du sofort',
  },
});

/**
 * Adds the keys above to the known text keys, so a new text needs no second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The limited drops share the preview table with the spoils, whose keys look like 3_61001.
 */
export default defineContent({
  templates: {
    multiboss: taleBosses,
    attrtemp: talePowers,
    previewtemp: { ...taleSpoils, [`${LIMITED}_${DROPS}`]: limited },
  },
  maps: taleMaps,
  phrases: {
    de_de: {
      'Defeat a boss of tales': 'Besiege einen Boss der Sagen',
      'Drowned General': 'Ertrunkener General',
      'Silk Mother': 'Seidenmutter',
      'Bone Empress': 'Knochenkaiserin',
      'Blood Phoenix': 'Blutphönix',
    },
  },
  texts,
});
