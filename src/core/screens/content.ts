import { defineContent } from '#content/define';

export default defineContent({
  texts: {
    en_us: { screen_not_loaded: 'This screen could not be loaded. Please try again.' },
    de_de: { screen_not_loaded: 'Diese Ansicht konnte nicht geladen werden. Bitte versuche es noch einmal.' },
  },
});
