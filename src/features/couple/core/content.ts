/*
 * Brings the letters about a parting and the couple's short texts into the game's content, in
 * English and German. The letters are translated by their English sentence, so whoever rewords one
 * in `letters` must change its key here too.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letters } from './sample/letter.ts';

const texts = defineTexts({
  en_us: {
    couple_left: '{} has left you',
    couple_wed: '{} and you are married now',
    couple_parted: 'You are single again',
  },
  de_de: {
    couple_left: '{} hat dich verlassen',
    couple_wed: '{} und du seid jetzt verheiratet',
    couple_parted: 'Du bist wieder ledig',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  templates: { noticetemp: letters },
  texts,
  phrases: {
    de_de: {
      'You are single again': 'Du bist wieder ledig',
      '{0} has left you. The road goes on.': '{0} hat dich verlassen. Der Weg geht weiter.',
    },
  },
});
