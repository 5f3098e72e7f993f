import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: { copy_double: 'Double Loot' },
  de_de: { copy_double: 'Doppelte Beute' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  // The dark cave is there before the other realm's level.
  constants: { StaticData: { DARK_HIJACKING_LEVEL: 0 } },
  texts,
});
