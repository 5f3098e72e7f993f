/*
 * Gives the pool its texts and tells where its pearl can be had. Both ways lead to activities that
 * the hall's events define, opened under the pool's own group.
 */
import type { Activity } from '#activities/Activity';
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { UIConst } from '#core/tables/UIConst';
import { goals, market } from '../../events/hall/activities.ts';
import { PEARL, POOL } from './activities.ts';

/**
 * The 9 in festival_group_9 is the value of POOL, so the two belong together.
 */
const texts = defineTexts({
  en_us: {
    festival_group_9: 'Pool of the Gods',
    pool: 'Pool',
    pool_bath: 'Hot Spring',
    pool_bath_rules: 'Throw in a pearl, and see what floats up.',
    pool_bosses: 'Defeat bosses',
    pool_tasks: 'Pearl Divers',
    pool_wares: 'Bathhouse',
  },
  de_de: {
    festival_group_9: 'Teich der Götter',
    pool: 'Teich',
    pool_bath: 'Heiße Quelle',
    pool_bath_rules: 'Wirf eine Perle hinein und sieh, was auftaucht.',
    pool_bosses: 'Besiege Bosse',
    pool_tasks: 'Perlentaucher',
    pool_wares: 'Badehaus',
  },
});

/**
 * Lets the keys above pass as text keys.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * One way to the goods: a label, the frame to open, and the tab within it by type and group.
 */
const page = (name: string, { type }: Activity) => ({ name, frame: UIConst.FUNNY, tab: [type, true, POOL] });

/**
 * The labels of the two ways are English wording, not text keys. Their German is found under
 * phrases by that same wording.
 */
export default defineContent({
  texts,
  json: { output_json: { [PEARL]: { way: [page('Pearls for bosses', goals), page('Bathhouse', market)] } } },
  phrases: {
    de_de: {
      'Pearls for bosses': 'Perlen für Bosse',
      Bathhouse: 'Badehaus',
      'Spring Pearl': 'Quellperle',
      'Thrown into the pool, it comes back as something else.':
        'In den Teich geworfen, kommt sie als etwas anderes zurück.',
    },
  },
});
