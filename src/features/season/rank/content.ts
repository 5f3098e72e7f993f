/*
 * Supplies the season rank with its words in English and German, and with the rows of its letter.
 * The keys of `texts` also widen TextKeys, so a key added there is known to the type checker at
 * once.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letters } from './sample.ts';

const texts = defineTexts({
  en_us: {
    season_rank_damage: 'Damage {}',
    season_rank_likes: 'Liked by {}',
    season_rank_like: 'Like',
    season_rank_prize: 'For the throne:',
  },
  de_de: {
    season_rank_damage: 'Schaden {}',
    season_rank_likes: 'Gefällt: {}',
    season_rank_like: 'Gefällt mir',
    season_rank_prize: 'Für den Thron:',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The phrase keys repeat the English letters of sample.ts word for word, so change both together.
 */
export default defineContent({
  templates: { noticetemp: letters },
  phrases: {
    de_de: {
      'The season is over': 'Die Saison ist vorbei',
      'Place {0} is yours among all who fought the beast. It has left this for you, and a scratch on the door.':
        'Platz {0} gehört dir unter allen, die gegen die Bestie gekämpft haben. Sie hat dir das hier dagelassen, und einen Kratzer an der Tür.',
    },
  },
  texts,
});
