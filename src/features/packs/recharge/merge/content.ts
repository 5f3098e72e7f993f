import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letters, phrases, previews } from './sample.ts';

const texts = defineTexts({
  en_us: {
    merge_entry: 'Merged',
    merge_title: 'One Server',
    merge_gifts: 'Gifts',
    merge_back: 'Your jade comes back by mail tomorrow.',
    merge_pack_1: 'Starter Pack',
    merge_pack_2: 'Growth Pack',
    merge_pack_3: 'Battle Pack',
    merge_pack_4: 'Immortal Pack',
    merge_rank: 'Ranking',
    merge_rank_note: 'Bosses beaten',
  },
  de_de: {
    merge_entry: 'Vereint',
    merge_title: 'Ein Server',
    merge_gifts: 'Geschenke',
    merge_back: 'Deine Jade kommt morgen mit der Post zurück.',
    merge_pack_1: 'Zum Anfangen',
    merge_pack_2: 'Zum Wachsen',
    merge_pack_3: 'Zum Kämpfen',
    merge_pack_4: 'Für Unsterbliche',
    merge_rank: 'Rangliste',
    merge_rank_note: 'Besiegte Bosse',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  // By the keys of their texts.
  config: { FREE_PURCHAS_TITLE: [1, 2, 3, 4].map((gift) => `merge_pack_${gift}`) },
  templates: { noticetemp: letters, previewtemp: previews },
  phrases: { de_de: phrases },
  texts,
});
