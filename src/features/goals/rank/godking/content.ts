/*
 * Brings the texts of the contest in two languages, the letter that goes with a prize, and the
 * German wording of that letter.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letters } from './sample.ts';

const texts = defineTexts({
  en_us: {
    godking_entry: 'Throne',
    godking_title: 'Throne of the God-King',
    godking_tab: 'God Ranking',
    godking_detail: 'Every foe that you defeat counts. Prizes come by mail.',
  },
  de_de: {
    godking_entry: 'Thron',
    godking_title: 'Thron des Gottkönigs',
    godking_tab: 'Götterrang',
    godking_detail: 'Jeder besiegte Feind zählt. Die Preise kommen mit der Post.',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The keys under `phrases` repeat the sentences of sample.ts word for word, so a change of wording
 * has to be made in both places.
 */
export default defineContent({
  texts,
  templates: { noticetemp: letters },
  phrases: {
    de_de: {
      'The throne of the god-king': 'Der Thron des Gottkönigs',
      'The contest is over, and yours is place {0}. This comes with it.':
        'Der Wettstreit ist vorbei, und dir gehört Platz {0}. Das hier kommt damit.',
    },
  },
});
