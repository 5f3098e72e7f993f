/*
 * Contributes the boss tables and the texts around a fight, in English and German. The keys of
 * these texts also extend TextKeys, so the type follows the definition.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { bossAttributes, bosses } from './sample.ts';

/**
 * Both languages hold the same keys, and fight_wounds keeps its {} for the damage in each.
 */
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
  },
  texts,
});
