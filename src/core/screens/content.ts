import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: { screen_not_loaded: 'This screen could not be loaded. Please try again.' },
  de_de: { screen_not_loaded: 'Diese Ansicht konnte nicht geladen werden. Bitte versuche es noch einmal.' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
