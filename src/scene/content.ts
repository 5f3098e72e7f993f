import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: { map_not_loaded: 'The way there is closed. Please try again.' },
  de_de: { map_not_loaded: 'Der Weg dorthin ist versperrt. Bitte versuche es noch einmal.' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
