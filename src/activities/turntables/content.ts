/*
 * Gives the spin button its label in two languages and makes the key known to `TextKeys`.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: { turntable_spin: 'Spin' },
  de_de: { turntable_spin: 'Drehen' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
