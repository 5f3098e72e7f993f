/*
 * Brings together the texts of the merge feature and the sample letters, previews and German
 * phrases, and exports them as one piece of content.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letters, phrases, previews } from './sample.ts';

const texts = defineTexts({
  en_us: {
    merge_entry: 'Merged',
    merge_title: 'One Server',
    merge_gifts: 'Gifts',
    merge_back: 'Your jade comes back by mail tomorrow.',
    merge_rank: 'Ranking',
    merge_rank_note: 'Bosses beaten',
  },
  de_de: {
    merge_entry: 'Vereint',
    merge_title: 'Ein Server',
    merge_gifts: 'Geschenke',
    merge_back: 'Deine Jade kommt morgen mit der Post zurück.',
    merge_rank: 'Rangliste',
    merge_rank_note: 'Besiegte Bosse',
  },
});

/**
 * The keys are derived from the texts above, so a new text needs no second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  templates: { noticetemp: letters, previewtemp: previews },
  phrases: { de_de: phrases },
  texts,
});
