import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { bossAttributes, bosses } from './sample.ts';

const { TID_GOLD_ID, TID_EXP_ID, TID_GOODS_2 } = StaticData;

const texts = defineTexts({
  en_us: {
    couple_copy_over: 'The trial is over',
    couple_copy_together: 'Side by side',
    fight_lost_advice: 'Grow stronger, and try again',
    fight_time_up: 'Time is Up',
    fight_wounds: 'The boss keeps its wounds. You have dealt {}.',
  },
  de_de: {
    couple_copy_over: 'Die Prüfung ist vorbei',
    couple_copy_together: 'Seite an Seite',
    fight_lost_advice: 'Werde stärker und versuche es noch einmal',
    fight_time_up: 'Die Zeit ist um',
    fight_wounds: 'Der Boss behält seine Wunden. Dein Schaden: {}.',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  templates: {
    ...bosses,
    attrtemp: bossAttributes,
    previewtemp: { '79_1': `${TID_EXP_ID},1|${TID_GOLD_ID},1|${TID_GOODS_2},1` },
  },
  texts,
});
