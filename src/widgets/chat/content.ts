import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: { chat_celebrities: 'Only celebrities have these' },
  de_de: { chat_celebrities: 'Die haben nur Berühmtheiten' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
