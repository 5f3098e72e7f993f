/*
 * Defines the texts of the seats in English and German and exports them as content. Both languages
 * hold the same keys, which are also merged into `TextKeys`, so that `Language.getString` accepts
 * them.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    seats_best: 'Send the strongest',
    seats_free: 'Empty',
    seats_leave: 'Take out',
    seats_nobody: 'Nobody is free',
    seats_placed: 'Already in battle',
    seats_strongest: 'Your strongest are in battle',
  },
  de_de: {
    seats_best: 'Die Stärksten aufstellen',
    seats_free: 'Leer',
    seats_leave: 'Entfernen',
    seats_nobody: 'Niemand ist frei',
    seats_placed: 'Schon im Kampf',
    seats_strongest: 'Deine Stärksten sind schon im Kampf',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
