/*
 * Supplies the two messages, in English and German, for a screen whose code does not load and for
 * a game that was updated meanwhile, and merges their keys into `TextKeys`.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    screen_not_loaded: 'This screen could not be loaded. Please try again.',
    page_too_old: 'The game has been updated. Start it again to open this screen?',
  },
  de_de: {
    screen_not_loaded: 'Diese Ansicht konnte nicht geladen werden. Bitte versuche es noch einmal.',
    page_too_old: 'Das Spiel wurde aktualisiert. Neu starten, um diese Ansicht zu öffnen?',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
