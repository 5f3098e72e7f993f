/*
 * Supplies the mirror's texts, its set and its preview rows. They are built from the same sample
 * lists that the server draws and pays from, so what is shown and what is given stay together.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { ConfigConst } from '#core/tables/ConfigConst';
import { wholeLook } from '../../character/fashion/sample/fashions.ts';
import { letters } from './notices.ts';
import { prizes, set, tiers } from './sample.ts';

const texts = defineTexts({
  en_us: {
    honour_entry: 'Mirror',
    honour_title: "The Fairies' Mirror",
    honour_name: 'Bamboo Night',
    honour_way: 'One draw, one honour: with it the set becomes yours, piece by piece.',
  },
  de_de: {
    honour_entry: 'Spiegel',
    honour_title: 'Der Feenspiegel',
    honour_name: 'Bambusnacht',
    honour_way: 'Jede Ziehung bringt Ehre, und mit ihr wird das Gewand Stück für Stück dein.',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Each piece becomes "need,goods", joined by bars, the form that `treasures()` takes apart. The
 * four tiers become `2002_1` to `2002_4`, counted from 1 as `tierOf` does. The German phrases are
 * keyed by the full English sentence, so a letter's wording must change in both places.
 */
export default defineContent({
  texts,
  config: {
    [ConfigConst.WANXIAN_LOTTERY_SHOW]: set.map(([need, goods]) => `${need},${wholeLook(goods)}`).join('|'),
  },
  templates: {
    noticetemp: letters,
    previewtemp: {
      '2001_1': prizes.map(({ goods }) => goods).join('|'),
      ...Object.fromEntries(tiers.map((goods, index) => [`2002_${index + 1}`, goods])),
    },
  },
  phrases: {
    de_de: {
      'The mirror of the fairies': 'Der Spiegel der Feen',
      'The mirror has been carried home. Your name stands at place {0} in its frame. This comes with it.':
        'Der Spiegel ist heimgetragen. In seinem Rahmen steht dein Name an Stelle {0}. Das hier kommt damit.',
    },
  },
});
