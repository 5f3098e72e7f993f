import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    map_not_loaded: 'The way there is closed. Please try again.',
    fight_over_meanwhile: 'Your fight ended while you were away',
  },
  de_de: {
    map_not_loaded: 'Der Weg dorthin ist versperrt. Bitte versuche es noch einmal.',
    fight_over_meanwhile: 'Dein Kampf endete, während du fort warst',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
