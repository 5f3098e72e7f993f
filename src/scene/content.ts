import { defineContent } from '#content/define';

export default defineContent({
  texts: {
    en_us: { map_not_loaded: 'The way there is closed. Please try again.' },
    de_de: { map_not_loaded: 'Der Weg dorthin ist versperrt. Bitte versuche es noch einmal.' },
  },
});
